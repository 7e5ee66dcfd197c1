/*
 * Tests the fund dialog as a whole, from its HTTP requests to the rendered sheet: stepping between
 * funds, the alert button, the chart and the CSV link. The clock is fixed, because the periods are
 * counted back from the current day. `open` renders the dialog and returns helpers to step, choose
 * a period and read the chart, while the answer functions reply to pending requests. A test thus
 * decides the order in which the fund and its history arrive. Requests have to be answered before
 * their effect is read, as the helpers wait for the page to settle but answer nothing.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { DateRangeAllowDaysPicker } from '@widgets/dates/date-range-allow-days-picker';
import dayjs from 'dayjs';
import common from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/funds/sheet/en.json';
import { FundAlertStore } from '../../alerts/data/fund-alert-store';
import { unitValue } from '../../testing/records';
import type { FundDialogData } from '../models/fund-dialog-data';
import { FundDetailEvolutionGraph } from './fund-detail-evolution-graph';
import { FundDialog } from './fund-dialog';

const FAILURE = { status: 500, statusText: 'Failure' };
/**
 * One day for each stretch of time, seen from 10 March 2026: over five years ago, then within five
 * years, three years and one year, and since January. `DAYS.slice(1)` is therefore what five years
 * should show, and `DAYS.slice(3)` one year.
 */
const DAYS = ['2015-06-01', '2022-06-01', '2024-06-03', '2025-06-02', '2026-02-02'];
const DATED = { valueAtLaunch: unitValue('2015-06-01', 10), lastValue: unitValue('2026-03-09', 20) };

let http: HttpTestingController;
beforeEach(() => {
  // With this day, one year starts on 2025-03-10, the date expected in the CSV request.
  vi.setSystemTime('2026-03-10T12:00:00');
  TestBed.configureTestingModule({
    providers: [provideTestApp({ employeeId: '7', texts: [common, texts] })],
  });
  http = TestBed.inject(HttpTestingController);
  // The default for these tests; the CSV block sets it back to false.
  TestBed.inject(ContextProvider).isAppMobile = true;
});
afterEach(() => vi.useRealTimers());

/**
 * The end of the pattern keeps fund 1 from matching `/funds/12` or the history address below
 * `/funds/1/`. `expectOne` fails unless exactly one request matches.
 */
const fundRequest = (id: number) => http.expectOne(({ url }) => new RegExp(`/funds/${id}(\\?|$)`).test(url));
/**
 * The JSON history and the CSV file share an address and differ in their Accept header. `match`
 * also takes the requests it returns off the pending list, so a second call does not find them
 * again.
 */
const historyRequests = (id: number, accept = 'application/json') =>
  http.match(
    ({ url, headers }) => url.includes(`/${id}/unitValuesHistory`) && headers.get('accept') === accept,
  );
const answerFund = (id: number, fields: object = DATED) =>
  fundRequest(id).flush({ id, label: `Fund ${id}`, ...fields });
/**
 * Answers with a single, last page. If no history request is waiting, it does nothing and the test
 * goes on.
 */
const answerHistory = (id: number, days = DAYS) =>
  historyRequests(id)[0]?.flush({
    content: days.map((day) => unitValue(day, 10)),
    last: true,
    totalPages: 1,
  });

async function open(datas: Partial<FundDialogData> = {}) {
  const announced: (number | undefined)[] = [];
  const bus = TestBed.inject(EventBus);
  // Subscribed before the dialog is rendered, so that the events of its creation are recorded too.
  // An event without a model is noted as undefined.
  bus.of('ALERT_FAB_BUTTON').subscribe((model) => announced.push(model?.fund.id));
  const views = vi.fn();
  bus.of('VIEW').subscribe(views);
  const { fixture, component, element } = await render(FundDialog, {
    datas: { fundId: 1, fundIds: [1, 2, 3], fundOrigin: FundSheetOrigin.FUND, ...datas },
  });
  element.scrollIntoView = vi.fn();
  const titles: string[] = [];
  component.updateTitle.subscribe((title) => titles.push(title));
  const find = async (selector: string) => {
    await fixture.whenStable();
    return element.querySelector<HTMLElement>(selector);
  };
  const child = <T>(type: new () => T) =>
    fixture.debugElement.query(By.directive(type)).componentInstance as T;
  const periods = () => Array.from(element.querySelectorAll<HTMLElement>('[role=radiogroup] label'));
  return {
    fixture,
    announced,
    views,
    titles,
    find,
    child,
    // Makes the moves in one go and then lets a second pass, so that they all fall within the same
    // slide.
    async step(...moves: ('nextFund' | 'previousFund')[]) {
      // Faking just the interval and the date leaves the other timers real, so that waiting for
      // the fixture still works.
      vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'], now: Date.now() });
      moves.forEach((move) => component[move]());
      vi.advanceTimersByTime(1000);
      const now = Date.now();
      vi.useRealTimers();
      // Going back to real timers also drops the fixed date, so it is set again, one second
      // further on.
      vi.setSystemTime(now);
      await fixture.whenStable();
    },
    // Picks a toggle by its visible text, through the change event of its radio button. A text
    // that is not offered is passed over silently, and the test then sees the period unchanged.
    async choose(period: string) {
      await fixture.whenStable();
      periods()
        .find((label) => label.textContent.trim() === period)
        ?.querySelector('input')
        ?.dispatchEvent(new Event('change'));
      await fixture.whenStable();
    },
    // Reads the points handed to the graph, not what is drawn. While the chip replaces the
    // toggles, `offered` is empty.
    async chart() {
      const selected = (await find('input:checked'))?.parentElement?.textContent.trim();
      const days = child(FundDetailEvolutionGraph)
        .graphModel()
        .map(({ date }) => date.format('YYYY-MM-DD'));
      return { offered: periods().map((label) => label.textContent.trim()), selected, days };
    },
  };
}

describe('stepping', () => {
  it('takes one step per slide, and shows a fund seen before without a request', async () => {
    const sheet = await open();
    answerFund(1);
    // Three moves, one step: there is no fund before the first, the next move goes to fund 2, and
    // the last comes while that slide still runs.
    await sheet.step('previousFund', 'nextFund', 'nextFund');
    answerFund(2);
    await sheet.step('previousFund');
    expect(sheet.titles).toEqual(['Fund 1', 'Fund 2', 'Fund 1']);
    // Each fund is preceded by an undefined, which withdraws the one before it. Fund 1 comes back
    // without a second answer from the server.
    expect(sheet.announced).toEqual([undefined, 1, undefined, 2, undefined, 1]);
    expect(sheet.views).toHaveBeenCalledTimes(3);
  });

  it.each(['answers', 'fails'])(
    'steps on from a first fund that still loads and then %s',
    async (outcome) => {
      const sheet = await open({ fundId: 2 });
      await sheet.step('nextFund');
      answerFund(3);
      // Flushing a cancelled request would throw, so this also shows that stepping on leaves the
      // request of fund 2 running. Its late outcome must change neither the title nor the sheet of
      // fund 3.
      if (outcome === 'fails') fundRequest(2).flush(null, FAILURE);
      else answerFund(2);
      expect(await sheet.find('nav').then((nav) => nav?.textContent)).toContain('Fund 3 of 3');
      expect(await sheet.find('[role=alert]')).toBeNull();
      expect(sheet.titles).toEqual(['Fund 3']);
    },
  );

  it('drops its requests when it closes', async () => {
    const sheet = await open();
    const requests = [fundRequest(1), ...historyRequests(1)];
    sheet.fixture.destroy();
    expect(requests.map(({ cancelled }) => cancelled)).toEqual([true, true]);
    // The second undefined comes from closing, as the fund was not yet there to be announced.
    expect(sheet.announced).toEqual([undefined, undefined]);
  });
});

it.each([
  [FundSheetOrigin.FUND, 1, true],
  [FundSheetOrigin.SAVING, 1, true],
  [FundSheetOrigin.FUND, 2, false],
  [FundSheetOrigin.INVESTMENT, 1, false],
])(
  'from origin %s, with an alert option on fund %s, offers an alert: %s',
  async (fundOrigin, fundId, isOffered) => {
    // The options are loaded before the dialog opens. The sheet shows fund 1, so an option on fund
    // 2 offers nothing, and neither does a matching option when the origin is an investment.
    TestBed.inject(FundAlertStore).loadFundAlertOptions().subscribe();
    http.expectOne(({ url }) => url.includes('fundAlertOptions')).flush({ items: [{ fundId }] });
    const sheet = await open({ fundOrigin });
    answerFund(1);
    expect(!!(await sheet.find('app-button'))).toBe(isOffered);
  },
);

describe('the chart', () => {
  // A period without values of its own is missing: in the third case nothing falls between one and
  // three years ago, so "3 years" is not offered. In the last case the one value is older than
  // five years, which leaves no toggles and an empty chart.
  it.each([
    [DAYS, ['Start of the year', '1 year', '3 years', '5 years', 'Period'], ['2026-02-02']],
    [['2026-02-02'], ['Start of the year', 'Period'], ['2026-02-02']],
    [['2022-06-01', '2025-06-02'], ['1 year', '5 years', 'Period'], ['2025-06-02']],
    [['2015-06-01'], [], []],
  ])('over %j offers %j and starts with the first', async (history, offered, days) => {
    const sheet = await open();
    // The history arrives before the fund here, and after it in the next test; the chart has to
    // cope with both.
    answerHistory(1, history);
    answerFund(1);
    expect(await sheet.chart()).toEqual({ offered, selected: offered[0], days });
  });

  it('follows the period, a range with both its days, and falls back to one year without the range', async () => {
    const sheet = await open();
    answerFund(1);
    answerHistory(1);
    await sheet.choose('5 years');
    expect((await sheet.chart()).days).toEqual(DAYS.slice(1));

    await sheet.choose('Period');
    const picker = sheet.child(DateRangeAllowDaysPicker);
    // With one day missing, the chart must keep the five years shown before.
    picker.value.set({ endDate: dayjs('2022-06-01') });
    expect((await sheet.chart()).days).toEqual(DAYS.slice(1));
    // The start is at 18:00, yet the value of that day belongs to the result, because a range
    // covers whole days.
    picker.value.set({ startDate: dayjs('2015-06-01T18:00'), endDate: dayjs('2022-06-01') });
    expect(await sheet.chart()).toMatchObject({ offered: [], days: DAYS.slice(0, 2) });
    expect((await sheet.find('app-removable-chip'))?.textContent).toContain(
      'From 01 Jun 2015 to 01 Jun 2022',
    );

    (await sheet.find('app-removable-chip button'))?.click();
    // The picker's range is gone but "Period" is still selected, over the two values of the last
    // year.
    expect(await sheet.chart()).toMatchObject({ selected: 'Period', days: DAYS.slice(3) });
  });

  // In both cases the chart and its loading indicator have to go, while the list of values stays.
  it.each([
    ['the history fails', DATED, () => historyRequests(1)[0]?.flush(null, FAILURE)],
    ['only one value is dated', { ...DATED, valueAtLaunch: { date: DAYS[0] } }, () => answerHistory(1)],
  ])('is left out when %s', async (_, fields, answer) => {
    const sheet = await open();
    answerFund(1, fields);
    answer();
    expect(await sheet.find('app-fund-detail-evolution, [role=progressbar]')).toBeNull();
    expect(await sheet.find('app-fund-detail-value-parts')).not.toBeNull();
  });
});

describe('the CSV link, outside the phone app', () => {
  // Runs after the outer setup and before a dialog is opened, so the sheet is rendered with this
  // value.
  beforeEach(() => (TestBed.inject(ContextProvider).isAppMobile = false));

  it('holds the file of the period chosen last', async () => {
    const sheet = await open();
    answerFund(1);
    answerHistory(1);
    await sheet.choose('5 years');
    await sheet.choose('1 year');
    // The opening period and both choices each ask for a file. The CSV requests are collected in
    // one call, and a single one may still be live: the one for the last choice.
    const [latest, ...others] = historyRequests(1, 'text/csv').filter(({ cancelled }) => !cancelled);
    expect(others).toEqual([]);
    expect(latest?.request.urlWithParams).toContain('fromDate=2025-03-10&toDate=2026-03-10');
    // The link must wait for the answer, even though files for other periods were asked for
    // earlier.
    expect(await sheet.find('a[download]')).toBeNull();
    latest?.flush('Date;Value\n2025-06-02;10\n');
    // The link holds the file in base64, with the second column renamed from "Value" to the
    // translated "Unit value".
    expect((await sheet.find('a[download]'))?.getAttribute('href')).toContain(
      btoa('Date;Unit value\n2025-06-02;10\n'),
    );
  });

  it('starts at the launch when no fixed period has values', async () => {
    const sheet = await open();
    answerFund(1);
    // A single value, older than five years, leaves no fixed period. The file then starts on the
    // launch date of `DATED`.
    answerHistory(1, ['2015-06-01']);
    await sheet.fixture.whenStable();
    expect(historyRequests(1, 'text/csv')[0]?.request.urlWithParams).toContain('fromDate=2015-06-01');
  });
});
