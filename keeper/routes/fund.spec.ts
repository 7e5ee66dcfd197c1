/*
 * Tests the fund routes through a signed-in visitor: which funds can carry an alert, which
 * thresholds and expiry days are accepted, and which prices a fund's record and history may show.
 * The last test turns to directed schemes without free management. Days are fixed, since expiry,
 * prices and remaining units depend on them.
 */
import type { ItemsList } from '@core/models/common';
import type { FundAlert, FundAlertOption, FundHistoryPage, FundRecord } from '@core/models/fund';
import type { DirectedScheme, FundSynthesis } from '@core/models/saving';
import { Visitor } from '../testing';
import { FUNDS, type Fund } from '../world/savings/funds';

const signIn = (name = 'camille', today = '2026-03-10') => new Visitor({ today }).signIn(name);

describe('alerts', () => {
  it('can be set on every offered fund but the one outside the plan, under the same id', async () => {
    const camille = await signIn();
    const { availableProducts = [] } = await camille.get<FundSynthesis>('saving.availableProducts');
    const { items } = await camille.get<ItemsList<FundAlertOption>>('alert.fundAlertOptions');
    // Collects the offered funds that no alert option refers to. If the two answers used different
    // ids for the same fund, it would turn up here as well.
    const withoutOption = availableProducts
      .flatMap(({ funds }) => funds ?? [])
      .filter(({ id }) => !items.some(({ fundId }) => fundId === id));
    // Matching an array also fixes its length, so exactly one fund may be without an option.
    expect(withoutOption).toMatchObject([
      { planStatus: 'HORS_PE', percentagePerformance1year: { value: 0 } },
    ]);
  });

  it.each(['2026-01-02', '2026-08-17', '2027-12-31'])('show Camille four states on %s', async (today) => {
    const { items } = await (await signIn('camille', today)).get<ItemsList<FundAlert>>('alert.fundAlerts');
    expect(items.map(({ status }) => status)).toEqual(['ACTIVE', 'EXPIRED', 'TERMINATED', 'CANCELED']);
  });

  // A null threshold counts as absent: beside a 5 it does no harm, but alone it leaves the alert
  // without any. A 0 is a real value and is refused even beside a valid 5. The last row expires on
  // the visitor's own today, which is too early by one day.
  it.each([
    [{ higherValue: 5, lowerValue: null }, '2026-03-11', true],
    [{ higherValue: null }, '2026-03-11', false],
    [{ higherValue: 5, lowerValue: 0 }, '2026-03-11', false],
    [{ lowerValue: -5 }, '2026-03-11', false],
    [{ higherValue: 5 }, '2026-03-10', false],
  ])('with %j until %s are accepted: %s', async (thresholds, expiry, accepted) => {
    const camille = await signIn();
    const body = {
      channel: 'SMS',
      condition: { ...thresholds, unit: 'PERCENTAGE' },
      expirationDate: `${expiry}T00:00:00`,
    };
    const { status } = await camille.call('POST', 'alert.fundAlerts', {
      body: { ...body, fundId: FUNDS.money.id },
    });
    expect(status).toBe(accepted ? 201 : 400);
  });
});

describe('a fund’s record and history', () => {
  const read = async ({ id }: Fund) => {
    const camille = await signIn();
    const values = { fundId: String(id) };
    const record = await camille.get<FundRecord>('fund.fund', { values });
    const { content } = await camille.get<FundHistoryPage>('fund.fundHistory', {
      values,
      query: { page: '0' },
    });
    // Gathers the names of the price fields that are present at all, so a field the fund should
    // not have fails the test even if its value is empty.
    const dated = Object.keys(record).filter((field) => /^value|^lastValue/.test(field));
    return { dated, firstDay: content?.[0]?.date, lastDay: record.lastValue?.date };
  };

  // The history is asked for without a start, so it could reach back to the opening day; a fund
  // launched this year must still begin at its launch. The dormant fund keeps its last price of
  // 2018 although the visitor reads it in 2026. A fund priced once has no first day in its
  // history.
  it.each([
    [FUNDS.launchedThisYear, { dated: ['valueAtLaunch', 'lastValue'], firstDay: '2026-02-02' }],
    [FUNDS.dormant, { dated: ['valueAtLaunch', 'lastValue'], lastDay: '2018-12-31' }],
    [FUNDS.pricedOnce, { dated: ['lastValue'], firstDay: undefined }],
  ])('hold no value outside its life: $label', async (fund, expected) => {
    expect(await read(fund)).toMatchObject(expected);
  });
});

it('a plan without free management counts each board in its own unit, and cannot be left', async () => {
  const camille = await signIn();
  const { items } = await camille.get<ItemsList<DirectedScheme>>('saving.directedSchemes');
  const grids = items.filter(({ freeManagementAllowed }) => !freeManagementAllowed);
  // The unit is compared together with the number, because 30 months and 25 years mean little
  // without it.
  expect(
    grids.map((grid) => [grid.breakdownBoard?.unit, grid.retirement?.breakdownUnitsLeft?.value]),
  ).toEqual([
    ['YEAR', 25],
    ['MONTH', 30],
    ['YEAR', 1],
  ]);
  // Leaving is tried on one scheme by its id, and the refusal has to be a 400, not a silent
  // success.
  const values = { directedSchemeId: '1204-12-1' };
  const answer = await camille.call('PATCH', 'saving.directedScheme', {
    values,
    body: { subscribed: false },
  });
  expect(answer.status).toBe(400);
});
