/*
 * Checks the payment card and the time-savings card as their builders return them, with the real
 * English texts loaded. The payment tests freeze the clock to see which deadlines remain, and the
 * time-savings tests compare lines, footers and the id noted in the session storage.
 */
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { provideTestApp } from '@core/testing/test-app';
import common from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/operations/en.json';
import { CardCetViewModel, type CetCardInterrogation } from './card-cet-view-model';
import { CardPaymentFactory, type PaymentCardOrigin } from './card-payment-factory';

/**
 * Reduces the deadline text to its time, so that a line can be compared without the words around
 * it.
 */
const deadline = { component: { transaction: { common: { deadline: '{{time}}' } } } };
beforeEach(() =>
  TestBed.configureTestingModule({ providers: provideTestApp({ texts: [common, texts, deadline] }) }),
);
// Without this the frozen date would carry over into the tests that follow.
afterEach(() => void vi.useRealTimers());

describe('the payment card', () => {
  const remainder = (value: number): PaymentCardOrigin => ({
    origin: 'VOLUNTARY_INVESTMENT',
    remaining: { amount: { value } },
  });
  const global: PaymentCardOrigin = {
    origin: 'GLOBAL',
    withdrawalPaymentDeadline: '2026-12-18 00:00:00.000',
    creditCardPaymentDeadline: '2026-12-29 00:00:00.000',
  };
  // Gives a pair for each line of the card: the time and the last word of its note, 'time' or
  // 'times'. Undefined means that there is no card, an empty list that the card has no deadline
  // lines.
  const linesAt = (now: string, ...origins: PaymentCardOrigin[]) => {
    // The offset is that of Paris in winter, so the cases read as Paris time whatever the zone of
    // the machine. Only Date is faked; real timers go on running.
    vi.useFakeTimers({ now: new Date(`${now}+01:00`), toFake: ['Date'] });
    const [card] = TestBed.inject(CardPaymentFactory).buildCardPayment(origins);
    return card?.content?.map((line) => [line.primaryValueXs, line.secondaryValue?.split('-').at(-1)]);
  };
  // Accepts the 24-hour and the 12-hour form of each time.
  const [FIVE, MIDNIGHT] = [/^(17|5):00/, /^(23|11):59/].map((time): unknown => expect.stringMatching(time));

  // At 16:59 on the 18th both deadlines are ahead and the note on the last line is plural. At
  // 17:01 only the card deadline is left, with a singular note, and once the 29th is over the card
  // is gone.
  it.each([
    [
      '2026-12-18T16:59:00',
      [
        [FIVE, undefined],
        [MIDNIGHT, 'times'],
      ],
    ],
    ['2026-12-18T17:01:00', [[MIDNIGHT, 'time']]],
    ['2026-12-29T23:58:00', [[MIDNIGHT, 'time']]],
    ['2026-12-30T00:00:00', undefined],
  ])('keeps each deadline through its last day in Paris: %s', (now, lines) => {
    expect(linesAt(now, remainder(300), global)).toEqual(lines);
  });

  it('needs a remainder, but no deadline', () => {
    // Nothing left to pay in hides the card even with both deadlines ahead, while a remainder
    // without deadlines still gives a card, with no lines.
    expect(linesAt('2026-12-01T12:00:00', remainder(0), global)).toBeUndefined();
    expect(linesAt('2026-12-01T12:00:00', remainder(300))).toEqual([]);
  });
});

describe('the time-savings card', () => {
  // Starts from an interrogation without a reply and without an action; each test changes only
  // what it is about.
  const build = (changes: Partial<CetCardInterrogation>) =>
    TestBed.inject(CardCetViewModel).buildCardCet({ id: 12, status: 'ABSENT', ...changes }, false)[0];
  const type = 'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT';

  // The days-only type ignores its amount of 5. For the type with an amount, 0 is still an amount
  // and is shown, but no days or a missing amount removes the line.
  it.each<[Partial<CetCardInterrogation>, unknown[]]>([
    [{ type: 'RESTING_DAYS_WITH_DAYS_NO_AMOUNT', investableDays: 8, investableAmount: 5 }, ['8 days']],
    [{ type, investableDays: 8, investableAmount: 0 }, [expect.stringMatching(/^8 days, worth €?0\.00/)]],
    [{ type, investableDays: 0, investableAmount: 900 }, []],
    [{ type, investableDays: 8 }, []],
  ])('of %j has the lines %j', (interrogation, lines) => {
    expect(build(interrogation)?.content?.map(({ primaryValue }) => primaryValue)).toEqual(lines);
  });

  it('declines the days', () => {
    // Polish has a form of its own for fractions and writes a decimal comma, so 15.5 covers both
    // the number and the word.
    TestBed.inject(ContextProvider).currentLanguage$.next('pl');
    expect(build({ status: 'CREATED', daysToInvest: 15.5 })?.footer?.primaryIndicator).toBe('15,5 dnia');
  });

  it('notes a reply for the session, until it is deleted', () => {
    expect(build({ status: 'CREATED', daysToInvest: 3 })?.footer).toMatchObject({
      primaryIndicator: '3 days',
      redirect: false,
    });
    // The id is the number 12, but the storage holds text.
    expect(StorageHelper.getSessionStorage(StorageKey.CET)).toBe('12');
    build({ status: 'DELETED' });
    expect(StorageHelper.getSessionStorage(StorageKey.CET)).toBeNull();
  });
});
