/*
 * Serves the bonus part of the API: listing bonuses, taking replies, offering options, drawing
 * timelines and estimating matching contributions. The handlers are thin. They check the request,
 * then hand over to employee.bonuses, which holds the bonuses and replies, so a reply posted here
 * is what later reads work from. One switch on the world changes two routes together, refusing
 * replies and turning timelines into overdue ones. The marginal tax rate is the exception, as it
 * is worked out here from two query values and a table.
 */
import type { Amount } from '@core/models/common';
import type {
  MatchingContributionRequest,
  ProfitSharingReplyRequest,
  ProfitSharingShare,
} from '@core/models/profit-sharing';
import type { BcaInterestMode } from '@core/models/saving-values';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { pathOf } from '../http/route-table';
import { flag, list, number, oneOf, optional, record, text } from '../http/shape';
import { id, money, positive } from '../http/shape-common';
import { cents } from '../world/savings/amounts';
import { deadlinePassed } from '../world/savings/bonuses/bonuses';
import { defineSwitch } from '../world/switches';

const refusesReplies = defineSwitch(
  'bonusDeadlinePassed',
  'Bonuses: replies come after the deadline, and timelines are closed',
);

const share = record<ProfitSharingShare>({
  id: text,
  amount: optional(positive),
  shares: optional(number),
  rate: optional(number),
  interestDistribution: optional(oneOf<BcaInterestMode>('CAPITALIZATION', 'DISTRIBUTION')),
  shareholdingTermsRead: optional(flag),
  adviceId: optional(id),
});
const reply = record<ProfitSharingReplyRequest>({
  payment: optional(record({ amount: optional(positive), rate: optional(number) })),
  products: optional(list(record({ id: text, investmentOptions: list(share) }))),
  charities: optional(list(record({ id: number, amount: positive }))),
});

/**
 * The world code knows nothing of URLs, so the link to a charity is passed in as a callback that
 * it can call with each charity id.
 */
const optionsOf = ({ employee, say }: Call) =>
  employee.bonuses.options(say, (charityId) =>
    pathOf('contribution.charity', { employeeId: employee.id, charityId }),
  );

/** Income tax by what one share of the household earns in a year. */
const TAX: readonly (readonly [above: number, rate: number])[] = [
  [181_917, 45],
  [84_577, 41],
  [29_579, 30],
  [11_600, 11],
];

/** Profit sharing and the employee's response. */
export const addProfitSharingRoutes = (api: Api): void => {
  api.get('profitsharing.profitSharing', ({ employee }) => ({
    items: employee.bonuses.list(),
    additionalInformation: { isSeizure: employee.hasSeizure },
  }));
  api.get('profitsharing.profitSharingReplies', ({ employee }) => ({ items: employee.bonuses.replies }));
  api.post(
    'profitsharing.postProfitSharing',
    (call) => {
      // This comes before answer is called, so a refused reply leaves the bonuses as they were.
      if (refusesReplies(call.world)) throw deadlinePassed();
      const taken = call.employee.bonuses.answer(call.param('profitSharingId'), call.body);
      return Response.json(taken, { status: 201 });
    },
    { body: reply },
  );
  api.get('profitsharing.profitSharingOptions', (call) => ({ items: optionsOf(call) }));
  api.get('profitsharing.profitSharingOption', (call) => {
    // Goes through the same list as the plural route, so both show an option alike and an unknown
    // id ends as not found.
    const option = optionsOf(call).find((one) => one.profitSharingId === call.param('profitSharingId'));
    if (!option) throw notFound('there is no such bonus');
    return option;
  });
  api.get('profitsharing.defaultInvestments', (call) =>
    call.employee.bonuses.defaults(call.param('profitSharingId')),
  );
  api.get('profitsharing.profitSharingTimeLine', (call) => {
    const { employee } = call;
    const values = { employeeId: employee.id, profitSharingId: call.param('profitSharingId') };
    // The links come after the spread, so they would replace a _links entry of the timeline
    // itself.
    return {
      ...(refusesReplies(call.world)
        ? employee.bonuses.overdueTimeline(values.profitSharingId)
        : employee.bonuses.timeline(values.profitSharingId)),
      _links: {
        paymentMethods: { href: `${pathOf('transaction.paymentMethods', values)}?nature=COMPLEMENTARY` },
        defaultInvestments: { href: pathOf('profitsharing.defaultInvestments', values) },
      },
    };
  });
  api.get('profitsharing.marginalTaxRate', (call) => {
    const [income, shares] = ['taxRevenue', 'numberOfTaxShares'].map((name) => Number(call.required(name)));
    // The comparisons are negated as a whole because NaN fails both of them, so text that is not a
    // number is refused here too. Shares must be above zero since they divide the income.
    if (!(Number(income) >= 0 && Number(shares) > 0)) throw malformed('income and shares must be numbers');
    const share = Number(income) / Number(shares);
    // The first bracket below the share wins, so TAX must stay in descending order. An income of
    // 60,000 with 2 shares gives 30,000, which is above 29,579 and yields 30. The comparison is
    // strict: exactly 11,600 matches no bracket and yields 0.
    return { value: TAX.find(([above]) => share > above)?.[1] ?? 0 };
  });
  api.delete('profitsharing.profitSharingOrders', (call) => {
    call.employee.bonuses.dropOrders(call.param('profitSharingId'));
    return undefined;
  });

  api.post(
    'profitsharing.globalMatchingContributionSimulations',
    (call) =>
      call.employee.bonuses.estimate(call.param('profitSharingId'), cents(call.body.investmentAmount)),
    { body: record<{ investmentAmount: Amount }>({ investmentAmount: money }) },
  );
  api.post(
    'profitsharing.matchingContributionSimulations',
    (call) => call.employee.bonuses.simulate(call.param('profitSharingId'), call.body),
    {
      body: record<MatchingContributionRequest>({
        products: list(record({ id: text, investmentOptions: list(record({ id: text, amount: money })) })),
      }),
    },
  );
};
