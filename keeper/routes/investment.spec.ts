/*
 * Plays through paying in as Camille: by withdrawal, by card and into the blocked account, along
 * with the checks on amounts, mandates and bank accounts. Every test starts from a new visitor on
 * the same day. A payment does not show in the total when it is made, so tests read the total,
 * pay, close the day and read again.
 */
import type { ItemsList } from '@core/models/common';
import type {
  BankCardPayment,
  EmployerContributionSimulation,
  InvestmentProductList,
  Mandate,
} from '@core/models/payment';
import type { Savings } from '@core/models/saving';
import { Visitor } from '../testing';

const euro = (value: number) => ({ value, currencyCode: 'EUR' });

describe('paying in', () => {
  let camille: Visitor;
  let products: object[];
  beforeEach(async () => {
    camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    const { items } = await camille.get<InvestmentProductList>(
      'investment.voluntaryProductInvestmentOptions',
    );
    const [plan] = items;
    // Ids come from the offered options, so these tests use whatever plan is listed first. The 300
    // euros are the basis of the 450 expected below.
    products = [
      { id: plan?.id, investmentOptions: [{ id: plan?.investmentOptions?.[0]?.id, amount: euro(300) }] },
    ];
  });

  const total = async () =>
    (await camille.get<Savings>('saving.assets')).additionalInformation.amount?.value ?? 0;
  // Closes the day directly in the world, not through a route. It takes the first person's first
  // account, which must be the one Camille is signed in to.
  const closeDay = () => camille.world.people[0]?.accounts[0].portfolio.closeDay();

  it('adds what the employer gives once the day is closed', async () => {
    const before = await total();
    const { items } = await camille.get<ItemsList<Mandate>>('investment.mandates');
    await camille.answer('POST', 'investment.withdrawalInvestmentDemands', {
      body: { type: 'ONE_TIME', products, mandateId: items[0]?.id, periodicity: 0 },
    });
    expect(await total()).toBe(before);
    closeDay();
    // Of the 450, 300 are the payment and 150 come from the employer. A precision of 1 allows a
    // difference below 0.05.
    expect(await total()).toBeCloseTo(before + 450, 1);
  });

  it('waits for the card vendor, and recognises an expired saved card', async () => {
    const before = await total();
    // Without an alias the spread adds nothing, and the answer carries a form token for the
    // vendor; with one, a saved card is used.
    const pay = (alias?: string) =>
      camille.call('POST', 'investment.bankCardInvestmentDemand', {
        body: { type: 'ONE_TIME', products, ...(alias && { alias }) },
      });
    const { formToken = '' } = (await (await pay()).json()) as BankCardPayment;
    // Closing the day before the vendor has confirmed must not book the payment, or money would
    // appear that nobody has paid yet.
    closeDay();
    expect(await total()).toBe(before);
    expect((await camille.open(formToken, { method: 'POST' })).status).toBe(204);
    // The token works once. A repeated confirmation finds nothing, so the total grows by 450 and
    // not by 900.
    expect((await camille.open(formToken, { method: 'POST' })).status).toBe(404);
    closeDay();
    expect(await total()).toBeCloseTo(before + 450, 1);

    expect(await (await pay('card-2')).json()).toMatchObject({ errors: [{ code: 'PAYMENT_TOKEN_PURGED' }] });
  });

  // Builds the products from fixed ids, because the table below is evaluated before beforeEach has
  // filled "products". Passing an option of another plan gives a mismatched pair on purpose.
  const into = (id: string, value: number, option = `${id}.3101`) => ({
    products: [{ id, investmentOptions: [{ id: option, amount: euro(value) }] }],
  });
  // The fields come last and so override the valid defaults, which lets each case spoil a single
  // thing. A demand id turns the creation into a change of that demand.
  const withdraw = (fields: object, demandId?: string) => {
    const body = { type: 'ONE_TIME', products, mandateId: 'mandate-1', periodicity: 0, ...fields };
    return demandId
      ? camille.call('PUT', 'investment.withdrawalInvestmentDemands/:demandId', {
          body,
          values: { demandId },
        })
      : camille.call('POST', 'investment.withdrawalInvestmentDemands', { body });
  };
  const MONTHLY = { type: 'RECURRING', periodicity: 1 };

  // Rows come in pairs around a rule. 49.99 is refused as a single payment but accepted monthly.
  // 3,000 needs an origin: a donation is enough by its code, an inheritance also needs proof. Type
  // and period have to agree, so a one-time payment with period 1 fails, and so does a recurring
  // one with period 4.
  it.each([
    ['a plan without options', { products: [{ id: '1204-11', investmentOptions: [] }] }, 400],
    ['an option of another plan', into('1204-11', 100, '1204-21.3101'), 400],
    ['three decimals', into('1204-11', 100.005), 400],
    ['a plan under its rule', into('1204-11', 49.99), 400],
    ['the same amount each month', { ...into('1204-11', 49.99), ...MONTHLY }, 201],
    ['a plan for cards only', into('1204-12', 100), 400],
    ['a period that is not offered', { ...MONTHLY, periodicity: 4 }, 400],
    ['a type against the period', { periodicity: 1 }, 400],
    ['an unusable mandate', { mandateId: 'mandate-2' }, 400],
    ['3,000 without an origin', into('1204-11', 3000), 400],
    [
      'an inheritance without proof',
      { ...into('1204-11', 3000), paymentOrigin: { codes: ['INHERITANCE'] } },
      400,
    ],
    ['3,000 with an origin', { ...into('1204-11', 3000), paymentOrigin: { codes: ['DONATION'] } }, 201],
  ])('answers a withdrawal with %s', async (_, fields, status) => {
    expect((await withdraw(fields)).status).toBe(status);
  });

  it('changes a known recurring payment, but never into a single one', async () => {
    expect((await withdraw({}, 'demand-4')).status).toBe(400);
    expect((await withdraw(MONTHLY, 'demand-0')).status).toBe(404);
    // The same mandate is refused for demand-4 and accepted for demand-9, so the outcome depends
    // on the demand being changed and not on the mandate alone.
    const unlisted = { ...MONTHLY, mandateId: 'mandate-forgotten' };
    expect((await withdraw(unlisted, 'demand-4')).status).toBe(400);
    expect((await withdraw(unlisted, 'demand-9')).status).toBe(200);
    expect(await (await withdraw(MONTHLY, 'demand-4')).json()).toMatchObject({
      status: 'IN_PROGRESS',
      amount: euro(300),
    });
  });

  it('promises two plans of one family no more than their common ceiling', async () => {
    // Both plans have to be in one request, since the ceiling is shared out within it: the first
    // plan takes all 900 and leaves 0 for the second, although each is paid 2,000.
    const answer = await camille.answer<EmployerContributionSimulation>(
      'POST',
      'investment.investmentEmployerContributionSimulations',
      { body: { products: ['1204-21', '1204-22'].flatMap((id) => into(id, 2000).products) } },
    );
    const amounts = answer.simulationProductFamilies?.map(({ amount }) => amount?.value);
    expect(amounts).toEqual([900, 0]);
  });

  it('puts money into the blocked account once the day is closed', async () => {
    const before = await total();
    // The option is named here because this plan does not use the default suffix.
    await withdraw(into('1204-31', 100, '1204-31.0'));
    closeDay();
    // A precision of -1 allows a difference below 5, which is still tight enough to show that no
    // sizeable employer contribution was added to the 100.
    expect(await total()).toBeCloseTo(before + 100, -1);
  });

  // The second account fails as an IBAN, while the third is turned down with a different code, as
  // not eligible. A row without a code expects success.
  it.each([
    ['20041010050500046K02671', 5, undefined],
    ['30004000031234567890143', 7, 'INVALID_IBAN'],
    ['99001000010000001234507', 76, 'ACCOUNT_NOT_ELIGIBLE'],
  ])('checks the account %s with the key %i', async (bban, ibanKey, code) => {
    const answer = await camille.call('POST', 'investment.mandates', {
      body: { bban, ibanKey, bic: 'BRVLFRPP', ibanCountryCode: 'FR' },
    });
    // Success is recognised by the address of a PDF, whose exact value does not matter here.
    expect(await answer.json()).toMatchObject(
      code ? { errors: [{ code }] } : { pdfUrl: expect.any(String) as string },
    );
  });
});
