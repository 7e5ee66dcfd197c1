/*
 * Tests the history of operations, the cancelling of a payment and the paging of documents through
 * the API. `historyOf` reads the list, and `follow` opens the link that a line carries, as the app
 * would. The cancellation test also closes the day in the world and looks into the ledger, because
 * an answer alone would not show that nothing was bought.
 */
import type { ItemsList } from '@core/models/common';
import type { InvestmentDemandRecord } from '@core/models/operation-records';
import type { TransactionRecord } from '@core/models/transaction';
import { Visitor } from '../testing';

const historyOf = async (visitor: Visitor) =>
  (await visitor.get<ItemsList<TransactionRecord>>('transaction.transactions')).items;
/**
 * The link is a complete address and not a route name, so the language and the token are passed by
 * hand.
 */
const follow = (visitor: Visitor, { _links }: TransactionRecord) =>
  visitor.open(_links?.self?.href ?? '', {
    headers: { 'Accept-Language': 'fr', Authorization: `Bearer ${visitor.token}` },
  });

describe('the history of operations', () => {
  it.each(['camille', 'ines', 'georges', 'hugo'])('opens every line of %s', async (name) => {
    const visitor = await new Visitor().signIn(name);
    for (const line of await historyOf(visitor)) {
      // The app leaves out lines that are worth nothing: only the cancelled dividend is meant to be one.
      expect(line.amounts?.net?.value === 0, line.id).toBe(
        line.type === 'DIVIDENDS' && line.status === 'CANCELED',
      );
      // A line may come without a link and is then skipped. One test covers a whole history, so
      // the id in the message tells which line failed.
      if (line._links) expect((await follow(visitor, line)).status, line.id).toBe(200);
    }
  });

  it('lists the last operation first, also of one day', async () => {
    const camille = await new Visitor().signIn('camille');
    // Both withdrawals are asked for on the same day, so the date cannot order them. The amounts
    // 101 and 102 only tell them apart.
    for (const value of [101, 102])
      await camille.answer('POST', 'investment.withdrawalInvestmentDemands', {
        body: {
          type: 'ONE_TIME',
          products: [{ id: '1204-11', investmentOptions: [{ id: '1204-11.3101', amount: { value } }] }],
          mandateId: 'mandate-1',
          periodicity: 0,
        },
      });
    const [last, former] = await historyOf(camille);
    expect([last?.amounts?.net?.value, former?.amounts?.net?.value]).toEqual([102, 101]);
  });

  it('shows what a payment will buy, until it is cancelled', async () => {
    const ines = await new Visitor().signIn('ines');
    // The cast assumes that this visitor's history holds a payment that is still waiting. Without
    // one, the following steps have nothing to open.
    const waiting = (await historyOf(ines)).find(
      ({ type, status }) => type === 'INVESTMENT_DEMANDS' && status === 'SAVED',
    ) as TransactionRecord;
    const read = async () => (await (await follow(ines, waiting)).json()) as InvestmentDemandRecord;
    const demand = await read();
    expect(demand.retraction?.eligibility).toBe('APPLICABLE');
    expect(demand.investments?.map(({ net }) => net?.value)).toEqual([300, 120]);

    const values = { investmentDemandId: waiting.id };
    await ines.answer('POST', 'investment.investmentDemandsRetraction', { values, body: {} });

    expect((await read()).retraction?.eligibility).toBe('REQUESTED');
    // A second cancellation is refused with its own error code, and the first one stays in force.
    const again = await ines.call('POST', 'investment.investmentDemandsRetraction', { values, body: {} });
    expect(again.status).toBe(403);
    expect(await again.json()).toMatchObject({ errors: [{ code: 'RETRACTION_IN_PROGRESS_CODE' }] });
    const { portfolio } = ines.world.people[1]?.accounts[0] ?? {};
    portfolio?.closeDay();
    // No lot may carry the id of the cancelled payment after the day has closed. A missing
    // portfolio would give undefined, not false, so the optional chaining cannot hide a failure.
    expect(portfolio?.ledger.lots.some(({ operation }) => operation === waiting.id)).toBe(false);
  });
});

it.each([
  ['5', '1', 200],
  ['20', '2', 200],
  ['10', '1', 400],
  ['5', '0', 400],
])('documents by %s, page %s: %i', async (pageSize, pageNumber, status) => {
  const camille = await new Visitor().signIn('camille');
  const answer = await camille.call('GET', 'transaction.documents', { query: { pageSize, pageNumber } });
  expect(answer.status).toBe(status);
});
