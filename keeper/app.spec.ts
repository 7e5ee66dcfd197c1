import { apiRoutes } from '@core/config/api-routes';
import { createKeeper } from './app';
import { pathOf, type RouteName } from './http/route-table';

/** Places of the table that nobody calls, that a link leads past, or that a stranger answers. */
const ELSEWHERE: readonly RouteName[] = [
  'saving.supervisoryBoardElections',
  'dataGouv.search',
  'profitsharing.profitSharingReply',
  'transaction.availabilityResponse',
  'transaction.payments',
  'contribution.teasing',
  'employee.situations',
  'auth.ostrina',
  'companies.companies',
  'investment.bankCardInvestmentDemands',
];

it('answers every route that the app calls', () => {
  const served = createKeeper().routes.map(({ path }) => path);
  const names = Object.entries(apiRoutes).flatMap(([group, entry]) =>
    typeof entry === 'string' ? [] : Object.keys(entry.routes).map((key) => `${group}.${key}` as RouteName),
  );
  const missing = names.filter((name) => {
    const path = pathOf(name).replace(/\?.*/, '');
    return !served.some((one) => one === path || one.startsWith(`${path}/`));
  });
  expect(missing).toEqual(ELSEWHERE);
});
