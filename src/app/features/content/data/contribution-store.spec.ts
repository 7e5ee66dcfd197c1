/*
 * Tests `ContributionStore`, in places through the facade or the `CMS_MESSAGES` token, with HTTP
 * answered by the test. Much of it concerns the messages map: `answer` checks which feature codes
 * were requested and replies, and `held` shows the map as plain texts per page. The remaining
 * tests cover sign-in notices, news and charities. Answers are synchronous, so the state can be
 * read straight after them.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { LoggerService } from '@core/logging/logger-service';
import type { CmsMessage } from '@core/models/cms';
import type { FeatureCode } from '@core/models/feature-code';
import { CMS_MESSAGES } from '@design-system/alerts/cms-messages-token';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionFacade } from './contribution-facade';
import { ContributionStore } from './contribution-store';
import { provideCms } from './provide-cms';

/**
 * Without feature codes `features` is an empty array, not undefined. The bulk load has to cope
 * with both, so one test also writes a message without the field.
 */
const message = (content: string, ...features: FeatureCode[]): CmsMessage => ({
  type: 'INFORMATIVE',
  content,
  features,
});
/**
 * Null and undefined pass through unchanged, which keeps a page without messages apart from a page
 * without an entry.
 */
const textsOf = (alerts?: ContributionAlerts | null) =>
  alerts && alerts.informativeMessages?.alertMessages.map(({ text }) => text);

describe("the keeper's messages", () => {
  let http: HttpTestingController;
  let store: ContributionStore;
  const logger = { error: vi.fn(), warning: vi.fn() };

  beforeEach(() => {
    // The logger is shared by the tests, so calls recorded in an earlier one have to go.
    logger.error.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideTestApp({ employeeId: '7' }),
        provideCms(),
        { provide: LoggerService, useValue: logger },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    store = TestBed.inject(ContributionStore);
  });

  const held = () =>
    Object.fromEntries([...store.state.messages].map(([code, alerts]) => [code, textsOf(alerts)]));
  // The codes must match in order and number, as they end the URL. Leaving out `items` answers
  // without a list.
  const answer = (codes: string, items?: CmsMessage[]) => {
    http.expectOne(({ urlWithParams }) => urlWithParams.endsWith(`?featureCode=${codes}`)).flush({ items });
  };

  it('are loaded for several pages at once and shown on each that they concern', () => {
    store.loadMessagesAlerts([['EP_CO', 'EP'], ['EP_OP_HIS', 'EP'], ['EP_GP_DOC']]);
    // The entries are written as null before the answer arrives. EP has none, since it heads no
    // group.
    expect(held()).toEqual({ EP_CO: null, EP_OP_HIS: null, EP_GP_DOC: null });

    // EP belongs to two groups but is requested once.
    answer('EP_CO,EP,EP_OP_HIS,EP_GP_DOC', [
      message('a', 'EP_CO'),
      message('b', 'EP'),
      message('c'),
      { type: 'INFORMATIVE', content: 'd' },
    ]);
    // 'b' names EP and so reaches both pages of that feature. 'c' and 'd' name no feature and are
    // dropped, and a page left without messages gets null.
    expect(held()).toEqual({ EP_CO: ['a', 'b'], EP_OP_HIS: ['b'], EP_GP_DOC: null });
  });

  it('of one page are asked for once, and again after a failure', () => {
    const ask = () => store.getMessagesAlerts(null, 'EP_CO', 'EP');
    ask();
    // The failure stores nothing under EP_CO, so the next `ask` sends a new request.
    http.expectOne(() => true).flush(null, { status: 500, statusText: '' });
    expect(logger.error).toHaveBeenCalledWith(
      'Fail to get message [employeeId]=7, [profitSharingOrganizationNumber]=',
    );
    ask();
    // A single-page load keeps whatever the server returns, without filtering by feature, and
    // stores it under the first code.
    answer('EP_CO,EP', [message('only of the wider feature', 'EP')]);
    expect(held()).toEqual({ EP_CO: ['only of the wider feature'] });
    // The entry is now held for the same employee, so `verify` must find no open request.
    ask();
    http.verify();
  });

  it('stay when another load answers later', () => {
    store.loadMessagesAlerts([['EP_CO']]);
    store.loadMessagesAlerts([['EP_GP_DOC']]);
    // The answers come in reverse order. Each is merged into the map as it stands then, so the
    // later one does not wipe out the other page.
    answer('EP_GP_DOC', [message('b', 'EP_GP_DOC')]);
    answer('EP_CO', [message('a', 'EP_CO')]);
    expect(held()).toEqual({ EP_CO: ['a'], EP_GP_DOC: ['b'] });
  });

  it('load themselves for a page that nothing has been loaded for', () => {
    const heard: unknown[] = [];
    const facade = TestBed.inject(ContributionFacade);
    facade.getMessages('EP_CO').subscribe((alerts) => heard.push(textsOf(alerts)));
    answer('EP_CO', [message('a')]);
    // The first value is undefined because the stream emits the state before the load it triggers
    // has been answered.
    expect(heard).toEqual([undefined, ['a']]);
    // The map is no longer empty, so this second page does not trigger a load of its own.
    facade.getMessages('EP_GP_DOC').subscribe();
    http.verify();
  });

  it('are loaded by the page itself when its feature has not done so', () => {
    store.loadMessagesAlerts([['EP_CO', 'EP']]);
    answer('EP_CO,EP', [message('a', 'EP')]);
    const heard: unknown[] = [];
    const messagesOf = TestBed.inject(CMS_MESSAGES);
    messagesOf('EP_CO').subscribe();
    messagesOf('LISTEFONDSPROPOSES').subscribe((alerts) => heard.push(textsOf(alerts)));
    answer('LISTEFONDSPROPOSES', [message('b', 'LISTEFONDSPROPOSES')]);
    // Before the answer the token gives null, where `getMessages` gives undefined.
    expect(heard).toEqual([null, ['b']]);
  });

  it('for everybody stand above the sign-in, the most urgent first', () => {
    store.loadAuthenticationMessages().subscribe();
    // The titles are the positions in this list, so the expected order 1, 3, 0, 4, 2 shows the
    // sorting. The two informative notices keep their received order, and TEXT comes last with
    // neither alert type nor icon.
    const types = ['INFORMATIVE', 'BLOCKING', 'TEXT', 'WARNING', 'INFORMATIVE'] as const;
    http
      .expectOne(() => true)
      .flush({ items: types.map((type, i) => ({ type, title: `${i}`, content: type })) });
    expect(
      store.state.authenticationMessages?.map(({ title, alertType, icon }) => [title, alertType, icon]),
    ).toEqual([
      ['1', 'ERROR', 'report_problem'],
      ['3', 'WARNING', 'warning'],
      ['0', 'INFO', 'info'],
      ['4', 'INFO', 'info'],
      ['2', undefined, undefined],
    ]);
  });

  it('of the news page are asked for until some are held', () => {
    const load = () => {
      // `loadNews` passes the error on after logging it, so without a handler RxJS would report it
      // as unhandled.
      TestBed.inject(ContributionFacade)
        .loadNews()
        .subscribe({ error: () => undefined });
      // `match` may return an empty array where `expectOne` would throw, which the third call
      // needs.
      return http.match(({ url }) => url.endsWith('/news'));
    };
    load()[0]?.flush(null, { status: 500, statusText: 'Down' });
    load()[0]?.flush({ items: [{ id: 'a' }] });
    // The failure left the list empty, so the second call asked again; now one item is held and no
    // request goes out. It has no read flag, hence one unread.
    expect(load()).toEqual([]);
    expect(store.state.newsUnread).toBe(1);
  });

  it('about a charity are fetched once', () => {
    const load = () => TestBed.inject(ContributionFacade).loadDonationFromLink(3, '/cms/charity/c');
    load();
    http.expectOne(({ url }) => url.endsWith('/cms/charity/c')).flush({ id: 3, description: 'd' });
    // Charity 3 is already held, so this call returns before any request.
    load();
    http.verify();
    expect(store.state.charities).toEqual([{ id: 3, description: 'd' }]);
  });
});
