/*
 * Runs the redemption routes end to end through a Visitor signed in as one of several prepared
 * employees, on a fixed day. A typical test reads the savings, posts a demand, applies the
 * close-day action to the world and reads again, because money moves only when the day is closed.
 * The helpers at the top build request bodies with sensible defaults that each test overrides. The
 * refusals share one table, and the last tests follow a demand that lacks a document and a
 * simulation.
 */
import type { ItemsList } from '@core/models/common';
import type { PaymentDemandPayment, PaymentDemandRecord } from '@core/models/operation-records';
import type {
  RedeemableSavings,
  RedemptionDemand,
  RedemptionTimeline,
  RedemptionTimelineSimulation,
} from '@core/models/redemption';
import type { Savings } from '@core/models/saving';
import type { TransactionRecord } from '@core/models/transaction';
import { ACTIONS } from '../control/actions';
import { Visitor } from '../testing';

/**
 * Expected dates, such as the payment days in the simulation at the end, are counted from this
 * day.
 */
const TODAY = '2026-03-10';
const CURRENT = 'redemption.redemptionDemands/CURRENT';
const BALANCE = '1204-11.3103.EMPTY';

const enter = (name: string) => new Visitor({ today: TODAY }).signIn(name);
const euros = (value: number) => ({ value, currencyCode: 'EUR' });
const savings = async (visitor: Visitor) =>
  (await visitor.get<Savings>('saving.assets')).additionalInformation;
/**
 * Relies on the list having the newest transaction first.
 */
const latestOf = async (visitor: Visitor) =>
  (await visitor.get<ItemsList<TransactionRecord>>('transaction.transactions')).items[0];
const redeemable = (visitor: Visitor, query = {}) =>
  visitor.get<RedeemableSavings>('redemption.redeemableSavings', { query });
const optionsOf = ({ products = [] }: RedemptionDemand) =>
  products.flatMap(({ compartments = [] }) =>
    compartments.flatMap(({ investmentOptions = [] }) => investmentOptions),
  );
/**
 * The product id is a filler. Demands built with it are accepted for different funds, so what
 * counts in these tests is the id of each option.
 */
const detailed = (...investmentOptions: object[]) => ({
  inputMode: 'QUALIFIED',
  products: [{ id: 'plan', compartments: [{ type: 'EMPTY', investmentOptions }] }],
});
/**
 * The changes are spread last, so a test names just the fields that differ from a demand for
 * everything available. The raw answer is returned, which lets tests of refusals look at its
 * status.
 */
const post = (visitor: Visitor, changes: object) =>
  visitor.call('POST', 'redemption.redemptionDemands', {
    body: {
      type: 'AVAILABLE',
      inputMode: 'TOTAL',
      products: null,
      locked: null,
      taxExemptionDemand: false,
      ...changes,
    },
  });
/**
 * For demands that must succeed. Comparing status and complaints in one expectation makes a
 * failure show the reasons along with the status.
 */
const ask = async (visitor: Visitor, changes: object): Promise<RedemptionDemand> => {
  const answer = await post(visitor, changes);
  expect([answer.status, visitor.complaints]).toEqual([201, []]);
  return (await answer.json()) as RedemptionDemand;
};
/**
 * Puts a file straight into the world's store under the visitor's account, without going through
 * the upload route. The returned id is what an attachment refers to.
 */
const upload = ({ world, employeeId }: Visitor): string => {
  const owner = world.accounts.find(({ id }) => id === employeeId);
  const file = { name: 'acte.pdf', type: 'application/pdf', content: new Uint8Array(1) };
  return owner ? world.files.offer(owner, () => file) : '';
};
/**
 * The two documents are those that case 201 asks for. They are uploaded anew on each call, even
 * when the overrides replace the attachments, and they belong to the visitor passed in, so the
 * demand must be posted by that same visitor.
 */
const buyingHome = (visitor: Visitor, locked = {}) => ({
  type: 'LOCKED',
  socialSecurityNumber: '2790475111042',
  locked: {
    earlyReleaseId: 201,
    eventDate: TODAY,
    attachments: [20101, 20110].map((documentId) => ({ documentId, fileId: upload(visitor) })),
    ...locked,
  },
});
/**
 * Needs no upload, since this case is accepted with an empty list of attachments. That also makes
 * it fit for employees who should fail on something other than papers.
 */
const endOfContract = { type: 'LOCKED', locked: { earlyReleaseId: 101, eventDate: TODAY, attachments: [] } };

let camille: Visitor;
// A new visitor for each test keeps demands, switches and closed days of one test from reaching
// the next.
beforeEach(async () => (camille = await enter('camille')));

describe('what can be redeemed', () => {
  it('is what is available without a case, and with one is capped by the contribution', async () => {
    const { availableAmount } = await savings(camille);
    const now = (await redeemable(camille)).additionalInformation;
    expect(now?.amount).toEqual(availableAmount);
    expect(now?.maximumAvailableAmount?.value).toBeLessThan(availableAmount?.value ?? 0);
    expect(now?.inputModesAvailable).not.toContain('TOTAL_LOCKED');

    // Query values travel as text, and the half euro shows that the contribution is not rounded to
    // whole euros on its way to maximumAmount.
    const { additionalInformation, items } = await redeemable(camille, {
      earlyReleaseId: '201',
      personalContribution: '9000.5',
    });
    const compartments = items.flatMap((plan) => plan.compartments ?? []);
    expect(additionalInformation?.maximumAmount).toEqual(euros(9000.5));
    expect(additionalInformation?.inputModesAvailable).toContain('TOTAL_LOCKED');
    // This case does not release mandatory payments, so their compartment must be missing
    // altogether.
    expect(compartments.map(({ type }) => type)).not.toContain('MANDATORY_PAYMENTS');
    expect(compartments.at(-1)?.investmentOptions).toMatchObject([{ type: 'BCA', amount: euros(2350.5) }]);
  });

  it('is refused for a case that is not open', async () => {
    const answer = await camille.call('GET', 'redemption.redeemableSavings', {
      query: { earlyReleaseId: '1001' },
    });
    expect(await answer.json()).toEqual({
      errors: [{ code: 'UNAUTHORIZED_EARLY_RELEASE', additionalInformation: { earlyReleaseId: '1001' } }],
    });
  });
});

describe('a demand', () => {
  it('leaves the savings alone until the day is closed, then shows everywhere', async () => {
    // Read before the demand is posted, as it serves twice: unchanged right after the demand, and
    // 1,500 higher than the balance once the day is closed.
    const before = (await savings(camille)).amount?.value ?? 0;
    await ask(camille, { inputMode: 'PARTIAL', amount: euros(1500) });
    expect((await savings(camille)).amount?.value).toBe(before);
    expect(await camille.get(CURRENT)).toMatchObject({ amount: { value: 1500 } });
    const latest = await latestOf(camille);
    expect(latest).toMatchObject({ type: 'PAYMENT_DEMANDS', finished: false });
    expect(latest?._links?.self?.href).toContain('redemptionDemands/CURRENT');

    ACTIONS['close-day'].apply(camille.world);

    // One decimal means a difference below 0.05, which leaves room for rounding when amounts are
    // turned into units.
    expect((await savings(camille)).amount?.value).toBeCloseTo(before - 1500, 1);
    // A paid demand is no longer the current one, so the route finds nothing.
    expect((await camille.call('GET', CURRENT)).status).toBe(404);
  });

  it('announces the amount that it pays, after levies', async () => {
    const { id } = await ask(camille, { inputMode: 'PARTIAL', amount: euros(1500) });
    const { items } = await camille.get<RedemptionTimeline>('redemption.getRedemptionTimeline', {
      values: { redemptionDemandId: id },
    });
    // The amounts are read from the last event of the timeline, the one that stands for the
    // payment.
    const { grossAmount, totalCost, netAmount } = items.at(-1) ?? {};
    expect(grossAmount).toEqual(euros(1500));
    expect(totalCost?.value).toBeGreaterThan(0);
    // Net and costs must add up to the gross amount to within half a cent, so no levy may be
    // missing from the total.
    expect((netAmount?.value ?? 0) + (totalCost?.value ?? 0)).toBeCloseTo(1500, 2);
    expect((await latestOf(camille))?.amounts?.net).toEqual(netAmount);

    ACTIONS['close-day'].apply(camille.world);

    const paid = await latestOf(camille);
    expect(paid).toMatchObject({ id, status: 'PAID' });
    // Payment may differ slightly from the announcement, hence one decimal here, while the two
    // announcements above must be equal.
    expect(paid?.amounts?.net?.value).toBeCloseTo(netAmount?.value ?? 0, 1);
  });

  it('pays deducted payments after income tax, unless the employee is exempt from advancing it', async () => {
    // Signs in anew for each run, so the taxed and the exempt demand start from the same savings
    // and differ by the exemption alone.
    const pay = async (taxExemptionDemand: boolean): Promise<PaymentDemandPayment | undefined> => {
      const visitor = await enter('camille');
      const { netAmount } =
        (await redeemable(visitor, { earlyReleaseId: '201' })).additionalInformation ?? {};
      // The query above names no contribution, so this one has to be larger than all that the case
      // releases. Otherwise it would cap the demand and the net amounts could not match.
      const home = buyingHome(visitor, { personalContribution: 500_000 });
      await ask(visitor, { ...home, taxExemptionDemand });
      const announced = (await latestOf(visitor))?.amounts?.net;
      // The redeemable savings count the tax in, so their net amount is comparable only when no
      // exemption is asked.
      if (!taxExemptionDemand) expect(announced).toEqual(netAmount);
      ACTIONS['close-day'].apply(visitor.world);
      const operationId = (await latestOf(visitor))?.id ?? '';
      const { payments = [] } = await visitor.get<PaymentDemandRecord>(
        'transaction.paymentDemands/:operationId',
        { values: { operationId } },
      );
      expect(payments[0]?.net?.value).toBeCloseTo(announced?.value ?? 0, 1);
      return payments[0];
    };
    // The awaits inside the array run one after the other, taxed first.
    const [taxed, exempt] = [await pay(false), await pay(true)];
    expect(taxed?.mandatoryContributions).toMatchObject({ rate: 12.8 });
    expect(exempt?.mandatoryContributions).toBeUndefined();
    const tax = taxed?.mandatoryContributions?.amount?.value ?? 0;
    // The exemption must change nothing but the advance on income tax. On a base of 1,000 the rate
    // of 12.8 would make 128, and the exempt payment would have to be 128 higher.
    expect((exempt?.net?.value ?? 0) - (taxed?.net?.value ?? 0)).toBeCloseTo(tax, 2);
  });

  it('for all that is locked empties the blocked account too, and leaves what is available', async () => {
    const before = await savings(camille);
    const { amount } = await ask(camille, { ...endOfContract, inputMode: 'TOTAL_LOCKED' });
    ACTIONS['close-day'].apply(camille.world);
    const after = await savings(camille);
    // Closing the day takes the locked part only, so the available amount must be identical and
    // not merely close.
    expect(after.availableAmount).toEqual(before.availableAmount);
    expect(after.amount?.value).toBeCloseTo((before.amount?.value ?? 0) - (amount?.value ?? 0), 2);
    // Asks again with the same case: a zero here shows that the blocked account went too, not just
    // the funds.
    const left = await redeemable(camille, { earlyReleaseId: '101' });
    expect(left.additionalInformation?.lockedInAmount).toEqual(euros(0));
  });

  it('for everything is paid up to the personal contribution', async () => {
    // The default input mode is TOTAL, and the case would release more than 9,000, so the amount
    // equal to the contribution shows the cap at work.
    const { amount } = await ask(camille, buyingHome(camille, { personalContribution: 9000 }));
    expect(amount).toEqual(euros(9000));
  });

  it('keeps how each option was asked, and takes an empty one as nothing', async () => {
    const demand = await ask(
      camille,
      detailed(
        { id: BALANCE, allocationUnitType: 'AMOUNT', amount: euros(200) },
        { id: '1204-11.3101.EMPTY', allocationUnitType: 'UNIT', units: 1.25 },
        { id: '1204-31.BCA.EMPTY', allocationUnitType: 'TOTAL' },
      ),
    );
    // Matching an array also compares its length, so two entries prove that the third option,
    // asked as TOTAL but holding nothing, was dropped.
    expect(optionsOf(demand)).toMatchObject([
      { allocationUnitType: 'AMOUNT', amount: euros(200) },
      { allocationUnitType: 'UNIT', units: 1.25 },
    ]);
    await camille.answer('DELETE', 'redemption.redemptionDemands/:demandId', {
      values: { demandId: demand.id },
    });
    expect((await camille.call('GET', CURRENT)).status).toBe(404);
  });

  it('takes the place of one that can be changed, never insurer savings, and is refused beside another', async () => {
    const ines = await enter('ines');
    const first = await ines.get<RedemptionDemand>(CURRENT);
    // This employee starts with a demand under way, and only its third option carries a date at
    // which the floor value lapses.
    expect(optionsOf(first).map(({ floorValueDeletionDate }) => !!floorValueDeletionDate)).toEqual([
      false,
      false,
      true,
    ]);
    ACTIONS['close-day'].apply(ines.world);
    // Closing the day normally pays a demand. This one must keep its id, as it still waits for its
    // floor values.
    expect((await ines.get<RedemptionDemand>(CURRENT)).id, 'its floor values are not reached').toBe(first.id);
    // The order matters: the first amount is what the account manager itself holds, the second
    // what an insurer holds.
    const [own, insured] = (await redeemable(ines)).additionalInformation?.accountManagerCompanyAmounts ?? [];
    expect(insured?.amount.value).toBeGreaterThan(0);

    // An empty change asks for everything available, yet the amount equals the first part alone,
    // so insurer savings stay out.
    expect((await ask(ines, {})).amount).toEqual(own?.amount);
    const { items } = await ines.get<ItemsList<TransactionRecord>>('transaction.transactions');
    // The earlier demand must be replaced and not kept beside the new one.
    expect(items.map(({ id }) => id)).not.toContain(first.id);
    // The new demand cannot be changed any more, so another one conflicts with it instead of
    // taking its place.
    expect((await post(ines, {})).status).toBe(409);
  });

  // Each row gives the employee, a text expected in the refusal and a function for the changes. It
  // is a function because uploads need the visitor, who exists only once the test runs. Rows are
  // built to fail on one point: 500.01 against a contribution of 500, for instance, is a single
  // cent too much.
  it.each<[string, string, (visitor: Visitor) => object]>([
    ['camille', 'REDEEMABLE_ASSETS_LIMIT', () => ({ inputMode: 'PARTIAL', amount: euros(9_999_999) })],
    [
      'camille',
      'REDEEMABLE_ASSETS_LIMIT',
      (visitor) => ({
        ...buyingHome(visitor, { personalContribution: 500 }),
        inputMode: 'PARTIAL',
        amount: euros(500.01),
      }),
    ],
    [
      'camille',
      'holds less',
      () => detailed({ id: BALANCE, allocationUnitType: 'AMOUNT', amount: euros(99_999) }),
    ],
    ['camille', 'fewer units', () => detailed({ id: BALANCE, allocationUnitType: 'UNIT', units: 9_999 })],
    [
      'camille',
      'cannot be asked by AMOUNT',
      () => detailed({ id: '1204-11.3101.EMPTY', allocationUnitType: 'AMOUNT', amount: euros(1) }),
    ],
    [
      'ines',
      'kept by an insurer',
      () => detailed({ id: '3307-22.3307-22-1.MANDATORY_PAYMENTS', allocationUnitType: 'TOTAL' }),
    ],
    ['camille', 'needs its case', () => ({ type: 'LOCKED' })],
    ['camille', 'must be a number', (visitor) => buyingHome(visitor, { earlyReleaseId: '201' })],
    ['camille', 'date of the event', (visitor) => buyingHome(visitor, { eventDate: null })],
    ['camille', 'date of the event', (visitor) => buyingHome(visitor, { earlyReleaseId: 107 })],
    ['camille', 'document is missing', (visitor) => buyingHome(visitor, { attachments: [] })],
    [
      'camille',
      'document is missing',
      (visitor) => buyingHome(visitor, { earlyReleaseId: 303, attachments: [] }),
    ],
    [
      'camille',
      'has been sent',
      (visitor) =>
        buyingHome(visitor, { earlyReleaseId: 801, attachments: [{ documentId: 80100, fileId: 'none' }] }),
    ],
    ['camille', 'INVALID_NEW_NAME', (visitor) => buyingHome(visitor, { newName: 'R2' })],
    ['camille', 'social security', (visitor) => ({ ...buyingHome(visitor), socialSecurityNumber: null })],
    ['hugo', 'needs the right', () => endOfContract],
    ['lucie', 'NO_AVAILABLE_ASSETS', () => ({})],
  ])('of %s is refused: %s', async (name, reason, changes) => {
    const visitor = await enter(name);
    const answer = await post(visitor, changes(visitor));
    expect(answer.status).toBe(400);
    // Some reasons are codes in the answer's body and others are found among the visitor's
    // complaints, so both are joined before the search.
    expect(`${await answer.text()} ${visitor.complaints.join()}`).toContain(reason);
  });

  it('is refused once by the switch for the next demand', async () => {
    // The switch is used up by the first demand, which is why the same demand succeeds on the next
    // line.
    camille.world.switches.add('refusesNextDemandMULTIPLE_FLOOR_VALUES');
    expect(await (await post(camille, {})).text()).toContain('MULTIPLE_FLOOR_VALUES');
    await ask(camille, {});
  });

  it('waits for a document that could not be read, and goes on with another one', async () => {
    const georges = await enter('georges');
    const { id, locked, amount } = await georges.get<RedemptionDemand>(CURRENT);
    const plan = '2210-21';
    // Moves savings between two funds of the plan while the demand is waiting. The last
    // expectation then shows that payment still takes the full amount, wherever the money is by
    // then.
    await georges.answer('POST', 'transfer.postTransfer', {
      body: {
        issuingProduct: { id: plan, issuingInvestmentOption: { id: `${plan}.3103` } },
        receivingProduct: { id: plan, receivingInvestmentOptions: [{ id: `${plan}.3102`, rate: 100 }] },
      },
    });
    // Looks the demand up by id, since the transfer is in the list as well and may come first.
    const listed = async () =>
      (await georges.get<ItemsList<TransactionRecord>>('transaction.transactions')).items.find(
        (item) => item.id === id,
      )?.status;
    expect(await listed()).toBe('REQUEST_TO_BE_COMPLETED');
    const documentId = locked?.attachments?.find(({ inError }) => inError)?.documentId;
    // Returns just the status, and always names the document that was in error at the start, even
    // after it has been replaced.
    const complete = async (fileId: string) => {
      const options = { values: { demandId: id }, body: { attachments: [{ documentId, fileId }] } };
      return (await georges.call('PATCH', 'redemption.redemptionDemands/:demandId', options)).status;
    };
    ACTIONS['close-day'].apply(georges.world);
    expect(await listed(), 'nothing is paid without the document').toBe('REQUEST_TO_BE_COMPLETED');
    const before = (await savings(georges)).amount?.value ?? 0;
    // An unknown file must leave the demand waiting, or the valid upload on the next line would no
    // longer be accepted.
    expect(await complete('never sent')).toBe(400);
    expect(await complete(upload(georges))).toBe(200);
    const { status, locked: now } = await georges.get<RedemptionDemand>(CURRENT);
    // The demand and the list of transactions must tell the same status.
    expect([status, await listed()]).toEqual(['UNDER_REVIEW', 'UNDER_REVIEW']);
    expect(now?.attachments?.map(({ inError }) => inError)).toEqual([false, false]);
    // The file itself exists this time. The refusal comes from the demand, which no longer waits
    // for a document.
    expect(await complete(upload(georges))).toBe(400);
    ACTIONS['close-day'].apply(georges.world);
    expect(await listed()).toBe('PAID');
    const left = (await savings(georges)).amount?.value ?? 0;
    // Zero decimals allow a difference below 0.5, wide enough for rounding over several funds.
    expect(before - left, 'also what was moved meanwhile').toBeCloseTo(amount?.value ?? 0, 0);
  });

  it('in detail is simulated without an amount', async () => {
    // The option carries an id and nothing else: no unit type, units or amount. The shape of the
    // body allows that, and the timeline depends on the fund alone.
    const { events } = await camille.answer<RedemptionTimelineSimulation>(
      'POST',
      'redemption.postRedemptionTimelineSimulation',
      { body: { type: 'AVAILABLE', locked: null, ...detailed({ id: BALANCE }) } },
    );
    // Today is a Tuesday. The fund is valued four working days later, on Monday the 16th, and the
    // payment event without options follows on the 17th.
    expect(events?.slice(-2)).toEqual([
      {
        code: 'PAYMENT_IN_PROGRESS',
        date: '2026-03-16',
        valorization: 'NET_ASSET_VALUE',
        investmentOptions: [{ type: 'FUND', label: 'Quillane Équilibre' }],
      },
      { code: 'PAYMENT_IN_PROGRESS', date: '2026-03-17' },
    ]);
  });
});
