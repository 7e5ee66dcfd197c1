/*
 * Plays answers to profit-sharing bonuses through the routes and checks what they leave in the
 * replies, the history and the savings. Visitors sign in on a fixed day, 2026-03-10, so that the
 * bonuses of the sample people are still open. An answer is only pending at first; tests that look
 * at its effect on savings or history close the day in between. Expected sums rest on the sample
 * amounts, such as 1234.56 for camille's bonus 3 and 1840.35 for her bonus 1, so changing those
 * samples means recalculating the tables here.
 */
import type { ItemsList } from '@core/models/common';
import type {
  GlobalMatchingContribution,
  ProfitSharingOption,
  ProfitSharingReply,
  ProfitSharings,
  ProfitSharingTimeline,
} from '@core/models/profit-sharing';
import { deployment } from '@core/config/deployment';
import type { EmployerContributionComputation } from '@core/models/payment';
import type { Savings } from '@core/models/saving';
import type { TransactionRecord } from '@core/models/transaction';
import { ACTIONS } from '../control/actions';
import { Visitor } from '../testing';
import { evolutionOf } from '../world/savings/answers/past';
import type { Portfolio } from '../world/savings/portfolio';

const euro = (value: number) => ({ value, currencyCode: 'EUR' });

describe('answering about a bonus', () => {
  let camille: Visitor;
  let id: string;
  let net: number;
  let option: ProfitSharingOption;
  // Finds the open bonus by its reply type and reads its amount, so this group does not depend on
  // the sample figures. With no open bonus the id would be empty and the amount zero.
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

  // The three parts add up to the whole bonus: net - 410 paid out, 400 invested and 10 given away.
  it('takes a part, gives a part, and invests the rest with what the employer adds', async () => {
    const [plan] = option.products ?? [];
    const [fund] = plan?.investmentOptions ?? [];
    // estimateOf is a const declared further down. This works because tests run only after the
    // whole module has been evaluated.
    const { employerContribution } = await estimateOf(camille, 1, 400);
    const before = await total();
    const reply = await answer({
      payment: { amount: euro(net - 410) },
      products: [{ id: plan?.id, investmentOptions: [{ id: fund?.id, amount: euro(400) }] }],
      charities: [{ id: option.charities?.[0]?.id, amount: euro(10) }],
    });
    expect(reply.status).toBe(201);
    const { items } = await camille.get<ProfitSharings>('profitsharing.profitSharing');
    expect(items.find((one) => one.profitSharingId === id)?.replyType).toBe('MIXED_AND_DONATE');

    // Until the day is closed the savings do not show the investment, so the total is read again
    // only after this.
    camille.world.people[0]?.accounts[0].portfolio.closeDay();

    const added = employerContribution?.globalEstimatedAmount?.value ?? 0;
    // Pins the estimate at half of the 400 invested. Without it, an estimate of zero matched by a
    // contribution of zero would pass the next check too.
    expect(added).toBe(200);
    expect(await total()).toBeCloseTo(before + 400 + added, 1);
    const history = await camille.get<ItemsList<TransactionRecord>>('transaction.transactions');
    expect(history.items[0]).toMatchObject({ type: 'PAYMENT_DEMANDS', amounts: { net: euro(net - 410) } });
  });

  // Searches the history for the exact net amount. A payment made by mistake would show up as a
  // second entry beside the bonus itself.
  it('pays nothing out of a bonus that is given away', async () => {
    const gift = { id: option.charities?.[0]?.id, amount: euro(net) };
    expect((await answer({ charities: [gift] })).status).toBe(201);
    camille.world.people[0]?.accounts[0].portfolio.closeDay();
    const { items } = await camille.get<ItemsList<TransactionRecord>>('transaction.transactions');
    const shown = items.filter(({ amounts }) => amounts?.net?.value === net);
    expect(shown.map(({ type, status }) => [type, status])).toEqual([['PROFIT_SHARINGS', 'CLOSED']]);
  });

  // The second answer succeeds, which shows that a refused one leaves the bonus open. It uses a
  // rate, so it covers the bonus whatever its amount.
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
    // A timeline's status is true as long as the bonus is not finished. The count below keeps an
    // empty history from passing, as two empty lists would be equal.
    expect(told.map(({ status }) => status)).toEqual(bonuses.map(({ finished }) => !finished));
    expect(told.length).toBeGreaterThan(5);
  });
});

/**
 * Numbers are those of the sample bonuses of 2025, and the same number stands for a different
 * bonus with each person.
 */
const bonus = (number: number) => ({ values: { profitSharingId: `PROFIT_SHARINGS-2025-${number}` } });
const signIn = (name: string) => new Visitor({ today: '2026-03-10' }).signIn(name);
/** Entries by offer id; a bare number is an amount. */
const into = (entries: Record<string, number | object>) => ({
  products: Object.entries(entries).map(([id, entry]) => ({
    id: id.split('.')[0],
    investmentOptions: [{ id, ...(typeof entry === 'number' ? { amount: euro(entry) } : entry) }],
  })),
});
const take = (value: number) => ({ payment: { amount: euro(value) } });
const repliesOf = async (visitor: Visitor) =>
  (await visitor.get<ItemsList<ProfitSharingReply>>('profitsharing.profitSharingReplies')).items;

/**
 * The part before the dot is the plan, the rest the fund. FREE is in plan 1204-11, the other three
 * in 1204-12, so mixing them spreads a bonus over two plans.
 */
const [FREE, MANDATORY, MINIMUM, MAXIMUM] = ['1204-11.3101', '1204-12.3101', '1204-12.3102', '1204-12.3104'];
const [SHARES, USED_UP] = ['1204-11.3106', '1204-12.3106'];
/**
 * An entry in shares carries no amount; the terms count as read unless a row says otherwise.
 */
const bought = (shares: number, shareholdingTermsRead = true) => ({ shares, shareholdingTermsRead });
const RULE = 'ALLOCATION_RULE_BROKEN';

// Rows hold the person, the bonus number, the answer and the expected code, with undefined for an
// accepted answer. 40% of 1234.56 is 493.824, so 493.82 and 493.83 both pass for the MANDATORY
// fund while 493.81 breaks the rule. The share is taken of what is invested, not of the whole
// bonus: with 40% paid out, a rate of 24 is enough, being 40% of the remaining 60. Rows meant to
// break another rule still add up, so that AMOUNT_NOT_PLACED does not hide their code.
it.each<[string, number, object, string | undefined]>([
  ['camille', 3, into({ [MANDATORY]: 493.82, [FREE]: 740.74 }), undefined],
  ['camille', 3, into({ [MANDATORY]: 493.83, [FREE]: 740.73 }), undefined],
  ['camille', 3, into({ [FREE]: 1234.56 }), undefined],
  ['camille', 3, into({ [FREE]: 1234.55 }), 'AMOUNT_NOT_PLACED'],
  ['camille', 3, into({ [FREE]: { rate: 99.99 } }), 'AMOUNT_NOT_PLACED'],
  ['camille', 3, into({ [MANDATORY]: 493.81, [FREE]: 740.75 }), RULE],
  ['camille', 3, into({ [MINIMUM]: 1234.56 }), RULE],
  ['camille', 3, into({ [MANDATORY]: 493.82, [MAXIMUM]: 740.74 }), RULE],
  ['camille', 3, { ...take(1134.56), ...into({ [MANDATORY]: 40, [MINIMUM]: 49, [FREE]: 11 }) }, RULE],
  [
    'camille',
    3,
    { payment: { rate: 40 }, ...into({ [MANDATORY]: { rate: 24 }, [MINIMUM]: { rate: 36 } }) },
    undefined,
  ],
  ['camille', 3, { payment: { rate: 50 }, ...into({ [FREE]: 617.28 }) }, 'MIXED_UNITS'],
  ['camille', 3, into({ '1204-21.3101': 1000, '1204-22.3101': 234.56 }), 'EXCLUSIVE_PRODUCTS'],
  ['camille', 3, into({ '1204-31': 1234.56 }), 'INTEREST_MODE_MISSING'],
  ['camille', 3, { ...take(1230), charities: [{ id: 9, amount: euro(4.56) }] }, 'UNKNOWN_CHARITY'],
  ['camille', 3, into({ [SHARES]: 1234.56 }), 'invalid_request'],
  ['camille', 1, { ...take(1779.15), ...into({ [SHARES]: bought(3) }) }, undefined],
  ['camille', 1, { ...take(1779.15), ...into({ [SHARES]: bought(3, false) }) }, 'TERMS_NOT_READ'],
  ['camille', 1, { ...take(1789.35), ...into({ [SHARES]: bought(2.5) }) }, 'WHOLE_SHARES_REQUIRED'],
  ['camille', 1, { ...take(1779.15), ...into({ [USED_UP]: bought(3) }) }, 'SHARE_CEILING_EXCEEDED'],
  ['hugo', 1, into({ '3307-13.3108': { rate: 100, shareholdingTermsRead: true } }), 'SHARE_CEILING_EXCEEDED'],
  ['hugo', 1, take(614.8), 'SPLIT_NOT_ALLOWED'],
  ['ines', 1, { ...take(900), ...into({ '3307-11.3101': 50 }) }, 'SPLIT_NOT_ALLOWED'],
  ['ines', 2, { ...take(1200), ...into({ '3307-11.3101': 800 }) }, undefined],
  [
    'ines',
    2,
    { payment: { rate: 61 }, ...into({ '3307-11.3101': { rate: 39 } }) },
    'MAXIMUM_PAYMENT_EXCEEDED',
  ],
])('%s answers bonus %i with %j: %s', async (name, number, body, refusal) => {
  // Each row signs in anew, because an accepted answer would otherwise stand in the way of the
  // next row for the same bonus.
  const visitor = await signIn(name);
  const answer = await visitor.call('POST', 'profitsharing.postProfitSharing', { ...bonus(number), body });
  const { errors } = (await answer.json()) as { errors?: { code: string }[] };
  // Compares status and code together, so a refusal for the wrong reason fails as well.
  expect([answer.status, errors?.[0]?.code]).toEqual([refusal ? 400 : 201, refusal]);
});

const estimateOf = (visitor: Visitor, number: number, amount: number) =>
  visitor.answer<GlobalMatchingContribution>('POST', 'profitsharing.globalMatchingContributionSimulations', {
    ...bonus(number),
    body: { investmentAmount: euro(amount) },
  });

// In both lines the employer adds half: 600 for 1200 and 900 for 1800. Each product name appears
// once, although several plans are on offer.
it('tells the best investment once for the plans that share a yearly ceiling', async () => {
  const { employerContribution } = await estimateOf(await signIn('camille'), 3, 1234.56);
  expect(employerContribution?.maximizations).toEqual([
    { product: 'PEE', investment: euro(1200), employerContribution: euro(600) },
    { product: 'PERCO', investment: euro(1800), employerContribution: euro(900) },
  ]);
});

// The 800 invested earns 400 of the 600 left for PEE, so a voluntary payment is promised only 200.
// The estimate for the bonus still gives the full 600, because a new answer would replace the
// pending one.
it('promises no payment what a pending answer has earned, but counts it again for the next answer', async () => {
  const camille = await signIn('camille');
  const left = async () => {
    const { ceilings } = await camille.answer<EmployerContributionComputation>(
      'POST',
      'investment.investmentGlobalVoluntaryInvestmentEmployerContributionSimulations',
      { body: {} },
    );
    return ceilings?.find(({ product }) => product === 'PEE')?.amount?.value;
  };
  expect(await left()).toBe(600);
  const body = { ...take(1040.35), ...into({ [FREE]: 800 }) };
  await camille.answer('POST', 'profitsharing.postProfitSharing', { ...bonus(1), body });
  expect(await left()).toBe(200);
  const { employerContribution } = await estimateOf(camille, 1, 1200);
  expect(employerContribution?.maximizations?.[0]?.employerContribution).toEqual(euro(600));

  ACTIONS['close-day'].apply(camille.world);
  // Still 200 once the day is closed: the contribution moves from pending to booked without being
  // counted twice.
  expect(await left()).toBe(200);
});

// The exact comparison also proves that neither an amount nor a list of maximizations is sent.
it('adds nothing to a bonus that can only be paid out', async () => {
  const estimate = await estimateOf(await signIn('georges'), 1, 480);
  expect(estimate).toEqual({ employerContribution: { ceilingType: 'NO_CONTRIBUTION' } });
});

// The savings hold nothing before this, so the total is exactly the 420 invested (399.99 + 20.01)
// plus the 210 announced. Any difference between estimate and booking would show.
it('adds what it has announced to the first investment of a newcomer', async () => {
  const noe = await signIn('noe');
  const { employerContribution } = await estimateOf(noe, 1, 420);
  await noe.call('POST', 'profitsharing.postProfitSharing', {
    ...bonus(1),
    body: into({ [MANDATORY]: 399.99, [MINIMUM]: 20.01 }),
  });
  ACTIONS['close-day'].apply(noe.world);
  const { additionalInformation } = await noe.get<Savings>('saving.assets');
  expect(employerContribution?.globalEstimatedAmount).toEqual(euro(210));
  expect(additionalInformation.amount).toEqual(euro(630));
});

// One matched fund is enough to mark a plan. Plans without any give undefined or false from the
// lookup, so the flags have to arrive as real booleans for this comparison to hold.
it('marks only the funds to which the employer still adds', async () => {
  const camille = await signIn('camille');
  const { products } = await camille.get<ProfitSharingOption>('profitsharing.profitSharingOption', bonus(3));
  const isMatched = (id: string) =>
    products?.find((plan) => plan.id === id)?.investmentOptions?.some((fund) => fund.employerContribution);
  expect(['1204-11', '1204-12', '1204-21', '1204-31'].map(isMatched)).toEqual([true, false, true, false]);
});

// Three shares at 20.40 make 61.20, which with the 1779.15 paid out covers the 1840.35 of the
// bonus. The reply shows that amount in place of the number of shares.
it('keeps a reply in shares, as an amount, after the day is closed, and takes no other', async () => {
  const camille = await signIn('camille');
  const request = { ...bonus(1), body: { ...take(1779.15), ...into({ [SHARES]: bought(3) }) } };
  await camille.answer('POST', 'profitsharing.postProfitSharing', request);
  camille.world.people[0]?.accounts[0].portfolio.closeDay();

  const [reply] = await repliesOf(camille);
  expect(reply?.products?.[0]?.investmentOptions?.[0]?.amount).toEqual(euro(61.2));
  // Sends the very same request again, so that only the closed day can be the reason for the
  // refusal.
  const late = await camille.call('POST', 'profitsharing.postProfitSharing', request);
  expect(await late.json()).toMatchObject({ errors: [{ code: 'DEADLINE_PASSED' }] });
});

// The 14.80 for the blocked account and the 600 for the fund make up the bonus of 614.80. An
// amount left out of either view would show in the comparisons below.
it('counts money for a blocked account in the history and in the savings of the same day', async () => {
  const hugo = await signIn('hugo');
  const people = hugo.world.people.filter(({ signInName }) => signInName === 'hugo');
  const [portfolio] = people.map(({ accounts }) => accounts[0].portfolio) as [Portfolio];
  const account = { amount: euro(14.8), interestDistribution: 'DISTRIBUTION' };
  const answer = await hugo.call('POST', 'profitsharing.postProfitSharing', {
    ...bonus(1),
    body: into({ '3307-31': account, '3307-13.3101': 600 }),
  });
  expect(answer.status).toBe(201);
  portfolio.closeDay();

  const { items } = await hugo.get<ItemsList<TransactionRecord>>('transaction.transactions');
  expect(items.find(({ id }) => id === bonus(1).values.profitSharingId)?.amounts?.net).toEqual(euro(614.8));
  const { additionalInformation } = await hugo.get<Savings>('saving.assets');
  // The last point of the evolution is today's, so it has to equal the savings the route reports
  // after the closing.
  const evolution = evolutionOf(portfolio, '2026-01-01', portfolio.today);
  expect(evolution.at(-1)?.savingsAmount).toBe(additionalInformation.amount?.value);
});

// The latest reply was given in rates, 40 paid out and 60 invested, and keeps them; the older one
// is told as an amount.
it('tells how the bonuses of the past were answered', async () => {
  const [latest, ...older] = await repliesOf(await signIn('georges'));
  expect(latest).toMatchObject({ payment: { rate: 40 }, products: [{ investmentOptions: [{ rate: 60 }] }] });
  expect(older[0]?.profitSharingId).toContain('2023-05');
  expect(older[0]?.products?.[0]?.investmentOptions?.[0]?.amount).toEqual(euro(2100));
});

// Goes through the sign-in as the outside service would: an unknown return address is refused,
// while the known one receives its data in the hash. The callback found there already has a query,
// which is why the amount is appended with "&". The last call shows that the paid 102 was recorded
// under the operation named in the return address.
it('signs in to the shareholding service, and counts what is paid there', async () => {
  const camille = await signIn('camille');
  const authorize = (redirect_uri: string) =>
    camille.open(
      camille.authorizeAddress({
        client_id: deployment.ostrinaClientId,
        response_type: 'token',
        redirect_uri,
      }),
    );
  expect((await authorize('https://elsewhere.example/ostrina/')).status).toBe(400);

  const { hash } = Visitor.landing(await authorize('http://localhost:81/ostrina/operations/CORVANE-12'));
  const callback = new URLSearchParams(hash.slice(1)).get('callback') ?? '';
  await camille.open(`${callback}&amount=102`, { method: 'POST' });
  const values = { operationId: 'CORVANE-12' };
  expect(await camille.get('ostrina.subscription', { values })).toEqual({ totalAmount: 102 });
});
