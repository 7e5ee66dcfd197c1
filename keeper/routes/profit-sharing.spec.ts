import type { ItemsList } from '@core/models/common';
import type {
  GlobalMatchingContribution,
  ProfitSharingOption,
  ProfitSharings,
  ProfitSharingTimeline,
} from '@core/models/profit-sharing';
import type { Savings } from '@core/models/saving';
import type { TransactionRecord } from '@core/models/transaction';
import { Visitor } from '../testing';

const euro = (value: number) => ({ value, currencyCode: 'EUR' });

describe('answering about a bonus', () => {
  let camille: Visitor;
  let id: string;
  let net: number;
  let option: ProfitSharingOption;
  beforeEach(async () => {
    camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
    const { items } = await camille.get<ProfitSharings>('profitsharing.profitSharing');
    const open = items.find(({ replyType }) => replyType === 'NO_RESPONDED');
    id = open?.profitSharingId ?? '';
    net = open?.netAmountAllocated?.value ?? 0;
    option = await camille.get<ProfitSharingOption>('profitsharing.profitSharingOption', {
      values: { profitSharingId: id },
    });
  });

  const answer = (body: object) =>
    camille.call('POST', 'profitsharing.postProfitSharing', { values: { profitSharingId: id }, body });
  const total = async () =>
    (await camille.get<Savings>('saving.assets')).additionalInformation.amount?.value ?? 0;

  it('takes a part, gives a part, and invests the rest with what the employer adds', async () => {
    const [plan] = option.products;
    const [fund] = plan?.investmentOptions ?? [];
    const { employerContribution } = await camille.answer<GlobalMatchingContribution>(
      'POST',
      'profitsharing.globalMatchingContributionSimulations',
      { values: { profitSharingId: id }, body: { investmentAmount: euro(400) } },
    );
    const before = await total();
    const reply = await answer({
      payment: { amount: euro(net - 410) },
      products: [{ id: plan?.id, investmentOptions: [{ id: fund?.id, amount: euro(400) }] }],
      charities: [{ id: option.charities?.[0]?.id, amount: euro(10) }],
    });
    expect(reply.status).toBe(201);
    const { items } = await camille.get<ProfitSharings>('profitsharing.profitSharing');
    expect(items.find((one) => one.profitSharingId === id)?.replyType).toBe('MIXED_AND_DONATE');

    camille.world.people[0]?.accounts[0].portfolio.closeDay();

    const added = employerContribution?.globalEstimatedAmount?.value ?? 0;
    expect(added).toBe(200);
    expect(await total()).toBeCloseTo(before + 400 + added, 1);
  });

  it('refuses an answer that leaves money over', async () => {
    const refused = await answer({ payment: { amount: euro(net - 1) } });
    expect(await refused.json()).toMatchObject({ errors: [{ code: 'AMOUNT_NOT_PLACED' }] });
    expect((await answer({ payment: { rate: 100 } })).status).toBe(201);
  });

  it('gives the timeline of every bonus in the history', async () => {
    const { items } = await camille.get<ItemsList<TransactionRecord>>('transaction.transactions');
    const bonuses = items.filter(({ type }) => type === 'PROFIT_SHARINGS');
    const told = await Promise.all(
      bonuses.map((one) =>
        camille.get<ProfitSharingTimeline>('profitsharing.profitSharingTimeLine', {
          values: { profitSharingId: one.id },
        }),
      ),
    );
    expect(told.map(({ status }) => status)).toEqual(bonuses.map(({ finished }) => !finished));
    expect(told.length).toBeGreaterThan(5);
  });
});
