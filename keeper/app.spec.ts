/*
 * Checks the assembled keeper from outside: that its route list covers the app's route table, and
 * that a damaged upload is answered with an error of the caller.
 */
import { createKeeper } from './app';
import { pathOf, ROUTE_NAMES, type RouteName } from './http/route-table';
import { Visitor } from './testing';

/** Routes that are never called, are reached through links, or belong to a third party. */
const ELSEWHERE: readonly RouteName[] = [
  'dataGouv.search',
  'profitsharing.profitSharingReply',
  'employee.situations',
  'auth.ostrina',
  'companies.companies',
  'investment.bankCardInvestmentDemands',
];

it('answers every route that the app calls', () => {
  const served = createKeeper().routes.map(({ path }) => path);
  const missing = ROUTE_NAMES.filter((name) => {
    // Routes are registered without a query, so "a/b?c=1" is looked up as "a/b".
    const path = pathOf(name).replace(/\?.*/, '');
    // A longer path counts too, since parameters follow the name: "/x/:id" serves "/x", but "/xy"
    // does not.
    return !served.some((one) => one === path || one.startsWith(`${path}/`));
  });
  // Compares order as well: `ELSEWHERE` must follow the order of `ROUTE_NAMES`, and an entry must
  // leave it once its route is served.
  expect(missing).toEqual(ELSEWHERE);
});

it.each([
  ['an upload', pathOf('file.postFile')],
  ['the sign-in', new Visitor().authorizeAddress()],
])('answers 400 to a broken multipart body of %s', async (_, address) => {
  const visitor = await new Visitor().signIn('camille');
  const headers = {
    'Accept-Language': 'fr',
    Authorization: `Bearer ${visitor.token}`,
    'Content-Type': 'multipart/form-data; boundary=x',
    'X-REQUEST-TYPE': 'API_UPLOAD',
  };
  // The body opens a part and never closes it.
  expect((await visitor.open(address, { method: 'POST', headers, body: '--x\r\nbroken' })).status).toBe(400);
});
