/*
 * Runs the help facade with its real store against a fake HTTP backend, and checks the state that
 * the answers leave behind. Before each test the list is loaded with one unread request, which is
 * then opened. The tests decide when an answer arrives, and several depend on that order to cover
 * changes made while a load is under way.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { HelpMessage, HelpRequest } from '@core/models/help';
import { provideTestApp } from '@core/testing/test-app';
import { HelpFacade } from './help-facade';
import { HelpStore } from './help-store';

/**
 * It is unread, which lets readCurrentRequest send its PATCH.
 */
const REQUEST: HelpRequest = {
  id: '7',
  lastMessageSender: 'KVO',
  lastMessageType: 'TEXT',
  creationDate: '2026-03-01T09:00:00',
  lastModified: '2026-03-02T09:00:00',
  status: 'ANSWERED',
  summary: 'Answer',
  hasAttachments: false,
  subThemeId: '11',
  attachmentsAuthorized: true,
  isRead: false,
};
const message = (text: string, id?: string): HelpMessage => ({
  id,
  sender: 'EMPLOYEE',
  type: 'TEXT',
  creationDate: '2026-03-03T09:00:00',
  text,
});
const FAILURE = { status: 500, statusText: 'Failed' };

let facade: HelpFacade;
const state = () => TestBed.inject(HelpStore).state;
const texts = () =>
  state()
    .messages.get('7')
    ?.map(({ text }) => text);
/**
 * expectOne fails on no match and on several, and takes the match off the open calls. A later call
 * to the same address can therefore be matched again, and verify sees only what is left.
 */
const call = (method: string, end: string) =>
  TestBed.inject(HttpTestingController).expectOne((one) => one.method === method && one.url.endsWith(end));
const loadMessages = () => {
  // The load sends nothing until it is subscribed to. The empty handler keeps an intended failure
  // from surfacing as an unhandled error.
  facade.loadMessages('7').subscribe({ error: () => undefined });
  return call('GET', '/7/messages');
};

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  facade = TestBed.inject(HelpFacade);
  // Starts without a subscriber, unlike loadMessages.
  facade.loadRequests();
  call('GET', '/requests').flush({ items: [REQUEST] });
  facade.setCurrentRequest(REQUEST);
});

describe('the list of requests', () => {
  it('leaves the open request open when it fails', () => {
    facade.loadRequests();
    call('GET', '/requests').flush(null, FAILURE);
    expect(state()).toMatchObject({ requests: [], currentRequest: REQUEST, initPageDone: true });
  });

  it('does not bring back the dot of a request that was read while it loaded', () => {
    const unread: number[] = [];
    facade.unreadRequests$.subscribe(({ length }) => unread.push(length));
    facade.loadRequests();
    facade.readCurrentRequest();
    // The PATCH is answered before the list, so the request is no longer among those being read.
    // What keeps the old isRead: false of the list from winning is the change noted on the load
    // itself.
    call('PATCH', '/requests/7').flush(null);
    call('GET', '/requests').flush({ items: [REQUEST] });
    // One unread at first, none after the opening, and still none after the list has arrived.
    expect(unread).toEqual([1, 0, 0]);
    // The request is read by now, so this sends nothing, which verify confirms.
    facade.readCurrentRequest();
    TestBed.inject(HttpTestingController).verify();
  });

  it('counts a request as read from its opening on, unless the keeper refuses that', () => {
    const isRead = () => [state().requests[0]?.isRead, state().currentRequest?.isRead];
    facade.readCurrentRequest();
    // Here the load starts after the reading and while the PATCH is open, so it has to take over
    // the requests still being read.
    facade.loadRequests();
    call('GET', '/requests').flush({ items: [REQUEST] });
    expect(isRead()).toEqual([true, true]);
    call('PATCH', '/requests/7').flush(null, FAILURE);
    // The refusal undoes the mark in the list and in the open request alike.
    expect(isRead()).toEqual([false, false]);
  });
});

describe('a conversation', () => {
  it('learns from a refused message that its request was closed, and asks nothing after an outage', () => {
    // Only the 400 is a refusal that reloads the list. Had the 500 done so too, the single GET
    // expected below would find two.
    for (const status of [500, 400]) {
      facade.updateRequestMessages('7', message('Late')).subscribe({ error: () => undefined });
      call('POST', '/7/messages').flush(null, { ...FAILURE, status });
    }
    call('GET', '/requests').flush({ items: [{ ...REQUEST, status: 'CLOSED' }] });
    expect(state().currentRequest?.status).toBe('CLOSED');
  });

  it('stores nothing on a failure, and is loaded at each opening', () => {
    loadMessages().flush(null, FAILURE);
    // Undefined and not an empty array: a failed first load must not pass for a conversation
    // without messages.
    expect([texts(), state().initPageDone]).toEqual([undefined, true]);
    loadMessages().flush({ items: [message('First', '1')] });
    loadMessages().flush({ items: [message('First', '1'), message('Second', '2')] });
    expect(texts()).toEqual(['First', 'Second']);
  });

  it.each([
    ['lacks it', []],
    ['has it already', [message('Sent', '2')]],
  ])('shows once a message sent during a load that %s', (_, more) => {
    loadMessages().flush({ items: [message('First', '1')] });
    // This load is asked for while only 'First' is held; 'Sent' is added before its answer comes,
    // and must survive an answer that lacks it.
    const load = loadMessages();
    facade.updateRequestMessages('7', message('Sent')).subscribe();
    call('POST', '/7/messages').flush('2');
    load.flush({ items: [message('First', '1'), ...more] });
    expect(texts()).toEqual(['First', 'Sent']);
    // Sending also updates the request's entry in the list, without a new load of it.
    expect(state().requests).toMatchObject([{ status: 'AWAITING_PROCESSING', summary: 'Sent' }]);
  });

  it('counts a message as sent when the answer is no JSON', () => {
    facade.updateRequestMessages('7', message('Sent')).subscribe();
    // Imitates an answer with a success status whose body could not be parsed.
    call('POST', '/7/messages').error(new ProgressEvent('parse'), { status: 201 });
    expect(texts()).toEqual(['Sent']);
  });

  it('sends an upload’s id as it came, holds it plain, and deletes it by its encoded form', () => {
    const attachment = { id: 'YWJj', filename: 'w4l0w6kucGRm' };
    facade
      .updateRequestMessages('7', { ...message(''), type: 'ATTACHMENT', text: undefined, attachment })
      .subscribe();
    const post = call('POST', '/7/messages');
    // The id goes out as 'YWJj', is held as 'abc', and becomes 'YWJj' again in the address of the
    // DELETE.
    expect(post.request.body).toEqual({ attachmentId: 'YWJj' });
    post.flush('2');
    expect(state().messages.get('7')).toMatchObject([{ attachment: { id: 'abc', filename: 'Été.pdf' } }]);
    expect(state().currentRequest).toMatchObject({ hasAttachments: true, summary: undefined });

    facade.deleteRequestFile('7', 'abc').subscribe();
    call('DELETE', '/files/YWJj').flush(null);
    // Deleting a file reloads the list, and its answer puts the open request back to what the
    // server holds.
    call('GET', '/requests').flush({ items: [REQUEST] });
    expect([texts(), state().currentRequest]).toEqual([[], REQUEST]);
  });
});

it('offers active themes only, and keeps all for the old requests', () => {
  const theme = (id: string, active: boolean, ...subThemes: object[]) => ({
    id,
    label: id,
    active,
    subThemes,
  });
  const offered = vi.fn();
  facade.loadThemes().subscribe();
  call('GET', '/requestThemes').flush({
    items: [theme('1', true, theme('11', false), theme('12', true)), theme('2', false)],
  });
  facade.requestsActivesThemes$.subscribe(offered);
  // Theme 2 is inactive and drops out whole; theme 1 stays but loses its inactive sub-theme 11.
  expect(offered.mock.lastCall).toMatchObject([[{ id: '1', subThemes: [{ id: '12' }] }]]);
  expect(state().requestsThemes).toMatchObject([{ subThemes: [{}, {}] }, {}]);
});

it('asks for the FAQ again until it holds a question', () => {
  facade.loadFaq().subscribe();
  call('GET', '/faq').flush({ items: [{ theme: 'Empty', items: [] }] });
  // A theme without questions counts as no answer, so nothing is held and the next load asks
  // again.
  expect(state().faqUnavailable).toBe(true);
  facade.loadFaq().subscribe();
  call('GET', '/faq').flush({
    items: [{ theme: 'Savings', items: [{ question: 'When?', response: 'Soon' }] }],
  });
  facade.loadFaq().subscribe();
  // The third load is served from what is held and leaves no open call.
  TestBed.inject(HttpTestingController).verify();
  expect(state().faqUnavailable).toBe(false);
});
