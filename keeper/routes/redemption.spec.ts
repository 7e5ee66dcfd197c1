import type { ItemsList } from '@core/models/common';
import type { RedeemableSavings, RedemptionDemand } from '@core/models/redemption';
import type { Savings } from '@core/models/saving';
import type { TransactionRecord } from '@core/models/transaction';
import { Visitor } from '../testing';

const total = async (visitor: Visitor): Promise<number> =>
  (await visitor.get<Savings>('saving.assets')).additionalInformation.amount?.value ?? 0;
const ask = (visitor: Visitor, changes: object) =>
  visitor.call('POST', 'redemption.redemptionDemands', {
    body: {
      type: 'AVAILABLE',
      inputMode: 'PARTIAL',
      products: null,
      locked: null,
      taxExemptionDemand: false,
      ...changes,
    },
  });

describe('taking savings out', () => {
  let camille: Visitor;
  beforeEach(async () => (camille = await new Visitor({ today: '2026-03-10' }).signIn('camille')));

  it('leaves them alone until the day is closed, then shows everywhere', async () => {
    const before = await total(camille);
    const demand = await ask(camille, { amount: { value: 1500, currencyCode: 'EUR' } });
    expect(demand.status).toBe(201);
    expect(await total(camille)).toBe(before);
    expect(await camille.get('redemption.redemptionDemands/CURRENT')).toMatchObject({
      amount: { value: 1500 },
    });

    const [latest] = (await camille.get<ItemsList<TransactionRecord>>('transaction.transactions')).items;
    expect(latest).toMatchObject({
      type: 'PAYMENT_DEMANDS',
      finished: false,
      amounts: { net: { value: 1500 } },
    });
    expect(latest?._links?.self?.href).toContain('redemptionDemands/CURRENT');

    camille.world.people[0]?.accounts[0].portfolio.closeDay();

    expect(await total(camille)).toBeCloseTo(before - 1500, 1);
    expect((await camille.call('GET', 'redemption.redemptionDemands/CURRENT')).status).toBe(404);
  });

  it('waits for a paper that could not be read, and goes on with another one', async () => {
    const georges = await new Visitor().signIn('georges');
    const read = () => georges.get<RedemptionDemand>('redemption.redemptionDemands/CURRENT');
    const { id, locked, availableActions } = await read();
    expect(availableActions).toContain('COMPLETE');
    const refused = locked?.attachments.find(({ inError }) => inError);
    await georges.answer('PATCH', 'redemption.redemptionDemands/:demandId', {
      values: { demandId: id },
      body: { attachments: [{ documentId: refused?.documentId, fileId: 'sent' }] },
    });
    const { status, locked: now } = await read();
    expect(status).toBe('UNDER_REVIEW');
    expect(now?.attachments.map(({ inError }) => inError)).toEqual([false, false]);
  });

  it('refuses more than there is, and a second demand beside the first', async () => {
    const answer = await ask(camille, { amount: { value: 9_999_999, currencyCode: 'EUR' } });
    expect(await answer.json()).toMatchObject({ errors: [{ code: 'REDEEMABLE_ASSETS_LIMIT' }] });
    await ask(camille, { inputMode: 'TOTAL' });
    expect((await ask(camille, { inputMode: 'TOTAL' })).status).toBe(409);
  });

  it('takes from the funds that were chosen, at their price', async () => {
    const { items } = await camille.get<RedeemableSavings>('redemption.redeemableSavings');
    const [plan] = items;
    const option = plan?.compartments[0]?.investmentOptions.find(
      ({ availableAmount }) => availableAmount.value,
    );
    const chosen = {
      id: option?.id,
      allocationUnitType: 'AMOUNT',
      amount: { value: 200, currencyCode: 'EUR' },
    };
    const products = [{ id: plan?.id, compartments: [{ type: 'EMPTY', investmentOptions: [chosen] }] }];
    const demand = (await (
      await ask(camille, { inputMode: 'QUALIFIED', products })
    ).json()) as RedemptionDemand;
    expect(demand.amount?.value).toBe(200);
    expect(demand.products[0]?.compartments[0]?.investmentOptions).toHaveLength(1);
    await camille.answer('DELETE', 'redemption.redemptionDemands/:demandId', {
      values: { demandId: demand.id },
    });
    expect((await camille.call('GET', 'redemption.redemptionDemands/CURRENT')).status).toBe(404);
  });
});
