/*
 * Tests the message routes from outside, as a signed-in visitor who reads requests, writes to them
 * and uploads files. Each test starts with a fresh visitor, so closing a request in one leaves the
 * others alone. Requests are picked by a property such as their status instead of a fixed id,
 * which means the sample data must hold one of each kind asked for.
 */
import type { ItemsList } from '@core/models/common';
import type { HelpRequest } from '@core/models/help';
import { ACTIONS } from '../control/actions';
import { Visitor } from '../testing';

let camille: Visitor;
beforeEach(async () => (camille = await new Visitor().signIn('camille')));

const requests = async () => (await camille.get<ItemsList<HelpRequest>>('message.requests')).items;
/**
 * Takes the first match in the order the route lists them, and an empty id when there is none.
 */
const idOf = async (matches: (request: HelpRequest) => boolean) => ({
  requestId: (await requests()).find(matches)?.id ?? '',
});
/**
 * An upload takes two calls: the first answers with an address in its Location header, the second
 * sends the form there. No content type is set, because the multipart boundary has to come from
 * the form itself.
 */
const upload = async (name: string, size: number) => {
  const address = (await camille.call('POST', 'message.files', { body: {} })).headers.get('Location') ?? '';
  const body = new FormData();
  body.append('file', new File([new Uint8Array(size)], name));
  const headers = {
    Authorization: `Bearer ${camille.token}`,
    'Accept-Language': 'fr',
    'X-REQUEST-TYPE': 'API_UPLOAD',
  };
  return camille.open(address, { method: 'POST', headers, body });
};

it.each([
  ['AWAITING_PROCESSING', 201],
  ['ANSWERED', 201],
  ['UNDER_REVIEW', 400],
  ['CLOSED', 400],
])('a message to a request that is %s gets %i', async (status, expected) => {
  const values = await idOf((request) => request.status === status);
  expect((await camille.call('POST', 'message.messages', { values, body: { text: 'Hello' } })).status).toBe(
    expected,
  );
});

// The null attachment counts as absent, so the text alone makes a valid message. Sub-theme 91
// passes for one person and not for the other.
it.each([
  ['camille', '91', 201],
  ['camille', '14', 400],
  ['camille', '99', 400],
  ['hugo', '91', 400],
])('a request of %s under %s gets %i', async (name, subThemeId, expected) => {
  const visitor = await new Visitor().signIn(name);
  const body = { subThemeId, messages: [{ text: 'Hello', attachmentId: null }] };
  expect((await visitor.call('POST', 'message.postRequests', { body })).status).toBe(expected);
});

// The limit is inclusive, 5,000,000 bytes passing and one more failing, and the capitals in "GIF"
// do not matter. The refused attachment comes first, which shows that the file can still be used
// afterwards.
it('takes files of the known kinds and sizes, for a request that takes any', async () => {
  expect((await upload('notes.txt', 1)).status).toBe(400);
  expect((await upload('scan.pdf', 5_000_001)).status).toBe(400);
  const { id: attachmentId } = (await (await upload('scan.GIF', 5_000_000)).json()) as { id: string };
  const attach = async (isAuthorized: boolean) => {
    const values = await idOf(({ attachmentsAuthorized }) => attachmentsAuthorized === isAuthorized);
    return (await camille.call('POST', 'message.messages', { values, body: { attachmentId } })).status;
  };
  expect([await attach(false), await attach(true)]).toEqual([400, 201]);
});

// Closing the first request makes the action skip it and answer the second, which then becomes
// unread.
it('lets the employee change a status only by closing, and answers the newest request that is open', async () => {
  const values = await idOf(() => true);
  const change = async (status: string) =>
    (await camille.call('PATCH', 'message.requests/:requestId', { values, body: { status } })).ok;
  expect([await change('ANSWERED'), await change('CLOSED')]).toEqual([false, true]);
  ACTIONS['answer-request'].apply(camille.world);
  expect((await requests()).slice(0, 2)).toMatchObject([
    { status: 'CLOSED', isRead: true },
    { status: 'ANSWERED', isRead: false, lastMessageSender: 'KVO' },
  ]);
});
