/*
 * Drives `BlockingMessagesFacade` against Angular's HTTP testing backend. `load` and `fail` start
 * a load and answer its one request on the spot, while `ask` records what a feature code is told,
 * so a test sets the order of question, answer and failure itself. The last test goes through the
 * `BLOCKING_ALERTS` token instead, which has to agree with the facade.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { BLOCKING_ALERTS } from '@core/navigation/blocking-alerts';
import type { FeatureCode } from '@core/models/feature-code';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { BlockingMessagesFacade } from './blocking-messages-facade';
import { provideCms } from './provide-cms';

describe('a feature that the keeper closes', () => {
  let http: HttpTestingController;
  let facade: BlockingMessagesFacade;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideTestApp({ employeeId: '12-3' }), provideCms()],
    });
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(BlockingMessagesFacade);
  });

  // Null alerts stay null, while alerts without a blocking message give undefined, so an expected
  // `null` proves that there were no alerts at all.
  const titleOf = (alerts: ContributionAlerts | null) => alerts && alerts.blockingMessage?.title;
  // The returned array stays live: the subscription goes on, so answers that come after a later
  // `load` are still added to it.
  const ask = (code: FeatureCode) => {
    const answers: unknown[] = [];
    facade.loadBlockingAlerts(code).subscribe((alerts) => answers.push(titleOf(alerts)));
    return answers;
  };
  // `flush` answers synchronously, so the messages are in place when this returns. The title
  // doubles as the content.
  const load = (...messages: [type: string, title: string, features?: FeatureCode[]][]) => {
    facade.loadBlockingMessages();
    const items = messages.map(([type, title, features]) => ({ type, title, features, content: title }));
    http.expectOne(() => true).flush({ items });
  };

  const fail = () => {
    facade.loadBlockingMessages();
    http.expectOne(() => true).flush(null, { status: 500, statusText: '' });
  };

  it('is closed by the first blocking message that names it', () => {
    // The warning names EP_CO but does not block, and the next message names no feature. That
    // leaves 'first' ahead of 'second' for EP_CO, and nothing for EP_OP_HIS.
    load(
      ['WARNING', 'only a warning', ['EP_CO']],
      ['BLOCKING', 'names nothing'],
      ['BLOCKING', 'first', ['EP_GP_DOC', 'EP_CO']],
      ['BLOCKING', 'second', ['EP_CO']],
    );
    expect([ask('EP_CO'), ask('EP_OP_HIS')]).toEqual([['first'], [null]]);
  });

  it('holds back who asks before the sign-in has loaded the messages, each with an answer of their own', () => {
    const [closed, open] = [ask('EP_CO'), ask('EP_OP_HIS')];
    expect([closed, open]).toEqual([[], []]);
    load(['BLOCKING', 'closed', ['EP_CO']]);
    expect([closed.at(-1), open.at(-1)]).toEqual(['closed', null]);
  });

  it('tells the page that takes its place why, also when the messages cannot be loaded again', () => {
    const shown: unknown[] = [];
    facade.getCurrentAlerts().subscribe((alerts) => shown.push(titleOf(alerts)));
    load(['BLOCKING', 'closed', ['EP_CO']]);
    ask('EP_CO');
    fail();
    // The failed reload emits nothing, hence still two entries. Asking for an open feature then
    // resets the current alerts to null.
    expect(shown).toEqual([null, 'closed']);
    ask('EP_OP_HIS');
    expect(shown).toEqual([null, 'closed', null]);
  });

  it('is open when the messages cannot be loaded, and stays closed when they cannot be loaded again', () => {
    // With nothing loaded before, a failure leaves the feature open. After a successful load, it
    // leaves the earlier messages in force.
    fail();
    expect(ask('EP_CO')).toEqual([null]);
    load(['BLOCKING', 'closed', ['EP_CO']]);
    fail();
    expect(ask('EP_CO')).toEqual(['closed']);
  });

  it('is open when the messages never come', () => {
    // The fake clock has to be in place before the load and the question, or the facade's wait
    // would run on real time. The request is left unanswered on purpose.
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    facade.loadBlockingMessages();
    const answers = ask('EP_CO');
    vi.advanceTimersByTime(10_000);
    expect(answers).toEqual([null]);
  });

  it('stops the guard of its pages', () => {
    load(['BLOCKING', 'closed', ['EP_CO']]);
    const stops: boolean[] = [];
    const alertsOf = TestBed.inject(BLOCKING_ALERTS);
    for (const code of ['EP_CO', 'EP_OP_HIS'] as const) {
      alertsOf(code).subscribe((alerts) => stops.push(!!alerts?.length));
    }
    expect(stops).toEqual([true, false]);
  });
});
