/*
 * Tests transfers between funds and plans, and the reblocking of available savings, from the offer
 * through the demand to the result. The usual path is to read what can be moved, post a demand
 * built from that answer, close the day, and compare savings or history with what they were.
 * Nothing moves before `closeDay`, so checks on open demands have to come before it and checks on
 * results after it. The shared `post` helper sends shorter demands for the rules that refuse or
 * accept one.
 */
import type { ItemsList } from '@core/models/common';
import type { PaymentDemandRecord } from '@core/models/operation-records';
import type { Savings } from '@core/models/saving';
import type { TransactionRecord } from '@core/models/transaction';
import type {
  CreatedTransfer,
  RelockableIssuingOptions,
  RelockableReceivingOption,
  TransferableProducts,
  TransferRecord,
} from '@core/models/transfer';
import { ACTIONS } from '../control/actions';
import { Visitor } from '../testing';

describe('moving savings', () => {
  let camille: Visitor;
  // A new world for each test keeps open demands and closed days from leaking into the next one.
  // The date is fixed because some results depend on it.
  beforeEach(async () => (camille = await new Visitor({ today: '2026-03-10' }).signIn('camille')));

  const savings = () => camille.get<Savings>('saving.assets');
  // Works on the world directly and relies on the signed-in visitor being its first person.
  const closeDay = () => camille.world.people[0]?.accounts[0].portfolio.closeDay();

  it('moves a fund at the end of the day, and loses nothing on the way', async () => {
    const { items } = await camille.get<TransferableProducts>('transfer.transferableProducts', {
      query: { type: 'BOTH' },
    });
    const [plan] = items;
    // Takes the first option that has something to move: an amount of 0 is passed over like a
    // missing one.
    const option = plan?.issuingInvestmentOptions?.find(
      ({ transferableSavingAmount }) => transferableSavingAmount?.value,
    );
    const [first, second] = option?.receivingProducts?.[0]?.receivingInvestmentOptions ?? [];
    // The uneven rates of 33 and 67 add up to 100, so the whole fund is moved although neither
    // part is a round share of it.
    const demand = {
      issuingProduct: { id: plan?.id, issuingInvestmentOption: { id: option?.id } },
      receivingProduct: {
        id: option?.receivingProducts?.[0]?.id,
        receivingInvestmentOptions: [
          { id: first?.id, rate: 33 },
          { id: second?.id, rate: 67 },
        ],
      },
    };
    const before = (await savings()).additionalInformation.amount?.value ?? 0;
    const created = await camille.answer<CreatedTransfer>('POST', 'transfer.postTransfer', { body: demand });
    // The demand must be valued at exactly the amount that the offer named, since all of it was
    // asked for.
    expect(created.issuingProduct.issuingInvestmentOption.amount).toEqual(option?.transferableSavingAmount);
    const waiting = await camille.get<ItemsList<TransferRecord>>('transfer.transfersV2', {
      query: { status: 'SAVED,IN_PROGRESS' },
    });
    // The list of open demands holds this one and no other, so the result after closing can only
    // come from it.
    expect(waiting.items.map(({ id }) => id)).toEqual([created.id]);

    closeDay();

    const done = await camille.get<TransferRecord>('transfer.transferV2', {
      values: { transferId: created.id },
    });
    expect(done).toMatchObject({ status: 'COMPLETED', issuingProducts: [{ id: plan?.id }] });
    // Units are rounded when a fund is sold and bought, so the total is compared to within 5
    // cents.
    expect((await savings()).additionalInformation.amount?.value).toBeCloseTo(before, 1);
    const left = await camille.get<TransferableProducts>('transfer.transferableProducts', {
      query: { type: 'BOTH' },
    });
    // Nothing is left in the fund, so it must no longer be offered as a source.
    expect(left.items[0]?.issuingInvestmentOptions?.map(({ id }) => id)).not.toContain(option?.id);
  });

  it('reblocks available savings and adds the employer contribution', async () => {
    const { items } = await camille.get<RelockableIssuingOptions>(
      'transfer.relockableIssuingInvestmentOptions',
    );
    const [from] = items;
    // What can receive the money depends on where it comes from, so the id of the issuing option
    // has to be read first.
    const into = await camille.get<ItemsList<RelockableReceivingOption>>(
      'transfer.relockableReceivingInvestmentOptions',
      { values: { relockableIssuingInvestmentOptionId: from?.id ?? '' } },
    );
    const target = into.items.find(
      ({ receivingInvestmentProduct }) => receivingInvestmentProduct.family === 'PER',
    );
    const before = (await savings()).additionalInformation;
    await camille.answer('POST', 'transfer.relockingInvestments', {
      body: {
        issuingProduct: { id: from?.issuingProduct?.id, issuingInvestmentOption: { id: from?.id } },
        receivingProducts: [
          {
            id: target?.receivingInvestmentProduct.id,
            frenchTaxFreeOpportunity: 'NONE',
            receivingInvestmentOptions: [
              { id: target?.receivingInvestmentOption.id, amount: { value: 400, currencyCode: 'EUR' } },
            ],
          },
        ],
      },
    });
    closeDay();
    const after = (await savings()).additionalInformation;
    // The 400 euros are blocked again and so leave the available amount, but they stay in the
    // total. The total grows only by the employer's 200.
    expect(after.availableAmount?.value).toBeCloseTo((before.availableAmount?.value ?? 0) - 400, 1);
    expect(after.amount?.value).toBeCloseTo((before.amount?.value ?? 0) + 200, 1);

    // The history lists the newest operation first, so its first line is the reblocking that was
    // just carried out.
    const [latest] = (await camille.get<ItemsList<TransactionRecord>>('transaction.transactions')).items;
    expect(latest?.amounts?.netAdditionalInvestment?.value).toBeCloseTo(200, 1);
    const done = await camille.get<TransferRecord>('transfer.transferV2', {
      values: { transferId: latest?.id ?? '' },
    });
    // The defaults at each level turn a missing part into undefined, so that the expectations
    // below fail with a clear message and the destructuring does not throw.
    const [{ receivingInvestmentOptions: [moved] = [], additionalInvestments: [added] = [] } = {}] =
      done.receivingProducts ?? [];
    // The rate covers the employee's own money only. If the contribution were counted in, 400 out
    // of 600 euros would come to about 67 percent.
    expect(moved).toMatchObject({ rate: 100 });
    expect(moved?.amount?.value).toBeCloseTo(400, 1);
    expect(added?.additionalInvestmentOptions[0]?.amount?.value).toBeCloseTo(200, 1);
  });

  // Sends a transfer and returns the raw response, so that refusals can be checked as well.
  // `option` is spread after the default id, so a row can replace the fund or add a field such as
  // `floorValue`. The last parameter names the two plans, both the company plan by default.
  const post = (lines: object[], option: object = {}, [from, into] = ['1204-11', '1204-11']) =>
    camille.call('POST', 'transfer.postTransfer', {
      body: {
        issuingProduct: { id: from, issuingInvestmentOption: { id: `${from}.3103`, ...option } },
        receivingProduct: { id: into, receivingInvestmentOptions: lines },
      },
    });
  const bonds = '1204-11.3102';
  // Seven funds and one scheme make the eight lines. The scheme is added after the mapping because
  // its id is joined with a hyphen and not with a dot.
  const eight = [3101, 3102, 3103, 3104, 3106, 3109, 3113]
    .map((fund) => `1204-12.${fund}`)
    .concat('1204-12-1');

  // Each row gives a label and then the arguments of `post`, which the type takes from the
  // function itself. Rows leave out what they do not need to change. Only the status is compared,
  // so a new row should break a single rule, or it could pass for the wrong reason.
  it.each<[string, ...Parameters<typeof post>]>([
    ['no figure', [{ id: bonds }]],
    ['two figures', [{ id: bonds, rate: 10, unit: 1 }]],
    ['a fraction of a percent', [{ id: bonds, rate: 12.5 }]],
    ['a fifth decimal of a unit', [{ id: bonds, unit: 1.00001 }]],
    ['units of a subscribed scheme', [{ id: bonds, unit: 1 }], { id: '1204-11-1' }],
    ['a floor value on a scheme', [{ id: bonds, rate: 10 }], { id: '1204-11-1', floorValue: 30 }],
    ['the fund that it leaves', [{ id: '1204-11.3103', rate: 10 }]],
    ['a scheme that is not subscribed', [{ id: '1204-11-2', rate: 10 }]],
    ['retirement savings into the company plan', [{ id: bonds, rate: 10 }], {}, ['1204-21', '1204-11']],
    ['eight lines', eight.map((id) => ({ id, rate: 1 })), {}, ['1204-11', '1204-12']],
  ])('refuses a transfer with %s', async (_, ...demand) => {
    expect((await post(...demand)).status).toBe(400);
  });

  it('sets the money of an open demand aside until it is deleted, which is too late once it is done', async () => {
    const all = [{ id: bonds, rate: 100 }];
    // Reads the id from the answer to the demand, so it fails if that demand was refused. A body
    // can be read only once, so each response can be passed in a single time.
    const remove = async (created: Response) => {
      const { id } = (await created.json()) as CreatedTransfer;
      return (await camille.call('DELETE', 'transfer.transfers/:transferId', { values: { transferId: id } }))
        .status;
    };
    const first = await post(all);
    // The first demand already claims the whole fund, so an identical one finds nothing left. Once
    // the first is deleted, the money is free again.
    expect((await post(all)).status).toBe(400);
    expect(await remove(first)).toBeLessThan(300);
    const second = await post(all);
    closeDay();
    // The demand was carried out when the day closed. It still exists, so deleting it is a
    // conflict and not a missing record.
    expect(await remove(second)).toBe(409);
  });

  // Each row gives the percentage withdrawn, then the final status and the rates of the transfer.
  // `end` gathers the last two so that one comparison covers both.
  it.each([
    [60, 'COMPLETED', [25, 75]],
    [100, 'CANCELED', []],
  ])('ends, beside a withdrawal of %d %%, as %s, and spreads the rest as asked', async (part, ...end) => {
    const lines = [
      { id: bonds, rate: 25 },
      { id: '1204-11.3101', rate: 75 },
    ];
    // The transfer asks for available savings, as the withdrawal below does, so both draw on the
    // same money.
    const answer = await post(lines, { availability: { isAvailable: true } });
    const { id, issuingProduct } = (await answer.json()) as CreatedTransfer;
    const whole = issuingProduct.issuingInvestmentOption.amount?.value ?? 0;
    // Multiplying by a percentage gives a number of cents, which is rounded and then divided by
    // 100. For 123.45 euros and 60 percent that is 7407 cents, or 74.07 euros.
    const amount = { value: Math.round(whole * part) / 100, currencyCode: 'EUR' };
    const investmentOptions = [{ id: '1204-11.3103.EMPTY', allocationUnitType: 'AMOUNT', amount }];
    await camille.answer('POST', 'redemption.redemptionDemands', {
      body: {
        type: 'AVAILABLE',
        inputMode: 'QUALIFIED',
        products: [{ id: '1204-11', compartments: [{ type: 'EMPTY', investmentOptions }] }],
        locked: null,
        taxExemptionDemand: false,
      },
    });
    closeDay();
    const { items } = await camille.get<ItemsList<TransactionRecord>>('transaction.transactions');
    const transfer = await camille.get<TransferRecord>('transfer.transferV2', {
      values: { transferId: id },
    });
    // The rates are rounded because they are worked out from what was really moved. They stay at
    // 25 and 75 although only 40 percent of the money is left, and a cancelled transfer has none.
    const rates = transfer.receivingProducts?.flatMap(({ receivingInvestmentOptions = [] }) =>
      receivingInvestmentOptions.map(({ rate = 0 }) => Math.round(rate)),
    );
    expect([items.find((one) => one.id === id)?.status, rates]).toEqual(end);
    // The withdrawal is paid in full in both rows. It comes first, and the transfer gets what
    // remains or is cancelled if nothing does.
    const paid = await camille.get<PaymentDemandRecord>('transaction.paymentDemands/:operationId', {
      values: { operationId: items.find(({ type }) => type === 'PAYMENT_DEMANDS')?.id ?? '' },
    });
    expect(paid.payments?.[0]?.products?.[0]?.investmentOptions?.[0]?.gross?.value).toBeCloseTo(
      amount.value,
      1,
    );
  });

  it('takes all that it offers, also in units over three funds', async () => {
    const { items } = await camille.get<TransferableProducts>('transfer.transferableProducts', {
      query: { type: 'BOTH' },
    });
    // Keeps the id of the plan beside each option, since a demand needs both. Schemes are left out
    // because they cannot be moved in units.
    const funds = items
      .flatMap(({ id, issuingInvestmentOptions = [] }) =>
        issuingInvestmentOptions.map((option) => ({ plan: id, ...option })),
      )
      .filter(({ type }) => type === 'FUND');
    // The loop would pass without checking anything if the list were empty, so the number of funds
    // is checked first.
    expect(funds.length).toBeGreaterThan(3);
    for (const { plan, id, transferableUnits, transferableSavingAmount, receivingProducts } of funds) {
      // The units are counted in whole ten-thousandths, rounded down so as not to ask for more
      // than is offered. The first line takes what the other two leave: 10 units are 100,000
      // parts, split into 33,334, 33,333 and 33,333. This needs three receiving funds, or the
      // lines would not add up to everything.
      const all = Math.floor(transferableUnits * 10_000);
      const third = Math.round(all / 3);
      const [into] = receivingProducts ?? [];
      const lines = into?.receivingInvestmentOptions
        ?.filter((option) => option.type === 'FUND')
        .slice(0, 3)
        .map((option, index) => ({ id: option.id, unit: (index ? third : all - 2 * third) / 10_000 }));
      const created = await camille.answer<CreatedTransfer>('POST', 'transfer.postTransfer', {
        body: {
          issuingProduct: { id: plan, issuingInvestmentOption: { id } },
          receivingProduct: { id: into?.id, receivingInvestmentOptions: lines },
        },
      });
      // Asking for all the units must give the same amount as the offer, without a cent lost to
      // the split.
      expect(created.issuingProduct.issuingInvestmentOption.amount).toEqual(transferableSavingAmount);
    }
  });

  it.each([
    ['camille', 'FIFO'],
    ['ines', 'LIFO'],
  ])('sells the payments of %s in the order that it tells: %s', async (name, order) => {
    const visitor = await new Visitor({ today: '2026-03-10' }).signIn(name);
    const { additionalInformation, items } = await visitor.get<TransferableProducts>(
      'transfer.transferableProducts',
      { query: { type: 'BOTH' } },
    );
    expect(additionalInformation?.disvestmentType).toBe(order);
    // The account is found by the employee's id, because the test runs for two visitors who are
    // not at the same place in the world.
    const portfolio = visitor.world.accounts.find(({ id }) => id === visitor.employeeId)?.portfolio;
    const plan = items.find(({ type }) => type === 'INTERNAL');
    const option = plan?.issuingInvestmentOptions?.find(({ type }) => type === 'FUND');
    const into = option?.receivingProducts?.[0];
    const created = await visitor.answer<CreatedTransfer>('POST', 'transfer.postTransfer', {
      body: {
        issuingProduct: { id: plan?.id, issuingInvestmentOption: { id: option?.id } },
        receivingProduct: {
          id: into?.id,
          receivingInvestmentOptions: [{ id: into?.receivingInvestmentOptions?.[0]?.id, rate: 50 }],
        },
      },
    });
    portfolio?.closeDay();
    // Collects the days of the lots that this demand sold, in the order in which the ledger
    // recorded the sales.
    const days = (portfolio?.ledger.exits ?? []).flatMap(({ operation, lot }) =>
      operation === created.id ? [lot.day] : [],
    );
    // With a single day both orders would look the same, so the sale has to reach lots of at least
    // two days.
    expect(new Set(days).size).toBeGreaterThan(1);
    // `sort` changes its array in place, so it works on copies and leaves the recorded order
    // untouched for the comparison.
    expect(days).toEqual(order === 'FIFO' ? [...days].sort() : [...days].sort().reverse());
  });

  it('locks what goes into the plan of eight years for that long', async () => {
    // The action adds the plan to the world and has to run before the transfer that names it.
    ACTIONS['add-eight-year-plan'].apply(camille.world);
    expect((await post([{ id: '1204-14.3102', rate: 100 }], {}, ['1204-11', '1204-14'])).ok).toBe(true);
    closeDay();
    const { items } = await camille.get<TransferableProducts>('transfer.transferableProducts', {
      query: { type: 'BOTH' },
    });
    // Eight years from 2026 lead to 2034, and the date falls on 1 June, not on the day of the
    // transfer. Arrays are matched by length too, so exactly one option with one date is expected.
    expect(items.find(({ id }) => id === '1204-14')).toMatchObject({
      blockingPeriod: { years: 8 },
      issuingInvestmentOptions: [{ availabilities: [{ date: '2034-06-01' }] }],
    });
  });

  it('moves a blocked account into a fund', async () => {
    const before = (await savings()).additionalInformation.amount?.value ?? 0;
    const account = { id: '1204-31.0' };
    expect((await post([{ id: bonds, rate: 100 }], account, ['1204-31', '1204-11'])).ok).toBe(true);
    closeDay();
    expect((await savings()).additionalInformation.amount?.value).toBeCloseTo(before, 1);
    // The same demand is refused the second time, because the first one emptied the account.
    expect((await post([{ id: bonds, rate: 100 }], account, ['1204-31', '1204-11'])).status).toBe(400);
  });

  // Plan 1204-21 needs an answer about tax, while 1204-11 must not be given one. "NONE" counts as
  // an answer too, so it is refused for the second plan.
  it.each([
    ['1204-21', 'MADELIN_LAW', true],
    ['1204-21', undefined, false],
    ['1204-11', undefined, true],
    ['1204-11', 'NONE', false],
  ])(
    'takes a reblocking into %s with the tax answer %s: %s',
    async (id, frenchTaxFreeOpportunity, isTaken) => {
      const answer = await camille.call('POST', 'transfer.relockingInvestments', {
        body: {
          issuingProduct: { id: '1204-11', issuingInvestmentOption: { id: '1204-11.3103' } },
          receivingProducts: [
            { id, frenchTaxFreeOpportunity, receivingInvestmentOptions: [{ id: `${id}.3102`, rate: 10 }] },
          ],
        },
      });
      expect(answer.ok).toBe(isTaken);
    },
  );

  it('says that there is nothing to move', async () => {
    const noe = await new Visitor().signIn('noe');
    const answer = await noe.call('GET', 'transfer.transferableProducts', { query: { type: 'BOTH' } });
    // Having nothing to move is reported as a refusal with its own code and not as an empty list.
    expect(answer.status).toBe(403);
    expect(await answer.json()).toMatchObject({ errors: [{ code: 'TRANSFER_NOT_AVAILABLE' }] });
  });
});
