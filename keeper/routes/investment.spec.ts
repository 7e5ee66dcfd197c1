import type { ItemsList } from '@core/models/common';
import type { BankCardPayment, InvestmentProductList, Mandate } from '@core/models/payment';
import type { Savings } from '@core/models/saving';
import type { DaysInterrogation, DaysInterrogationOptions } from '@core/models/time-savings';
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
    products = [
      { id: plan?.id, investmentOptions: [{ id: plan?.investmentOptions[0]?.id, amount: euro(300) }] },
    ];
  });

  const total = async () =>
    (await camille.get<Savings>('saving.assets')).additionalInformation.amount?.value ?? 0;
  const closeDay = () => camille.world.people[0]?.accounts[0].portfolio.closeDay();

  it('adds what the employer gives once the day is closed', async () => {
    const before = await total();
    const { items } = await camille.get<ItemsList<Mandate>>('investment.mandates');
    await camille.answer('POST', 'investment.withdrawalInvestmentDemands', {
      body: { type: 'ONE_TIME', products, mandateId: items[0]?.id, periodicity: 0 },
    });
    expect(await total()).toBe(before);
    closeDay();
    expect(await total()).toBeCloseTo(before + 450, 1);
  });

  it('waits for the card vendor, and recognises an expired saved card', async () => {
    const before = await total();
    const pay = (alias?: string) =>
      camille.call('POST', 'investment.bankCardInvestmentDemand', {
        body: { type: 'ONE_TIME', products, ...(alias && { alias }) },
      });
    const { formToken = '' } = (await (await pay()).json()) as BankCardPayment;
    closeDay();
    expect(await total()).toBe(before);
    expect((await camille.open(formToken, { method: 'POST' })).status).toBe(204);
    expect((await camille.open(formToken, { method: 'POST' })).status).toBe(404);
    closeDay();
    expect(await total()).toBeCloseTo(before + 450, 1);

    expect(await (await pay('card-2')).json()).toMatchObject({ errors: [{ code: 'PAYMENT_TOKEN_PURGED' }] });
  });

  it('turns days off into savings, and takes the answer back', async () => {
    const [asked] = (
      await camille.get<ItemsList<DaysInterrogation>>('investment.transferableDaysInvestmentInterrogations')
    ).items;
    const options = await camille.get<DaysInterrogationOptions>(
      'investment.transferableDaysInvestmentInterrogationOptions/:interrogationId',
      { values: { interrogationId: String(asked?.id) } },
    );
    const [plan] = options.products;
    const reply = (days: number) =>
      camille.call('POST', 'investment.transferableDaysInvestmentInterrogationReplies', {
        body: {
          totalDaysToInvest: days,
          daysTypes: [{ id: options.investableDaysTypes[0]?.id, quantity: days }],
          products: [
            { id: plan?.id, investmentOptions: [{ id: plan?.investmentOptions[0]?.id, daysToInvest: days }] },
          ],
        },
      });
    expect((await reply(99)).status).toBe(400);
    expect((await reply(3)).status).toBe(201);
    const before = await total();
    const place = 'investment.transferableDaysInvestmentInterrogationReplies/CURRENT';
    expect((await camille.call('DELETE', place)).status).toBe(204);
    closeDay();
    expect(await total()).toBe(before);
  });
});
