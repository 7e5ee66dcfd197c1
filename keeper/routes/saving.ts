/*
 * Answers questions about savings: what is held now, what was held on a past day, how it moved,
 * and which directed schemes are chosen. The GET handlers read the options and dates of the query
 * and leave the sums to functions over the employee's portfolio. Accounts held elsewhere come from
 * `aggregation` and are passed in beside it. The PATCH route writes straight to the scheme objects
 * that `plansOf` returns, and the list of schemes reads the same objects, so a choice shows at
 * once.
 */
import type { DirectedSchemeUpdate } from '@core/models/saving';
import { pdf } from '../documents/pdf';
import { statementOf } from '../documents/savings';
import type { Api, Call } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { day, flag, optional, record } from '../http/shape';
import type { Day } from '../world/day';
import { addMonths, addYears } from '../world/day';
import { availableProductsOf, directedSchemesOf } from '../world/savings/answers/funds';
import { archiveOf, blockedAccountOf, evolutionOf, movementsOf } from '../world/savings/answers/past';
import { aggregatedSavingsOf, investmentsOf, productsOf } from '../world/savings/answers/products';
import { savingsOf } from '../world/savings/answers/savings';
import { readAt } from './file';
import { holderOf } from './transaction';

/** A scheme can be chosen in any plan that takes payments or days off. */
const plansOf = ({ payments, daysOff }: Call<unknown>['employee']) => [
  ...new Set([...payments.catalogue.plans(), ...daysOff.unopened]),
];

const FIRST_ARCHIVE: Day = '2018-11-01';

/**
 * Only the exact text `true` switches an option on. A missing option counts as off, and so does
 * any other value.
 */
const isSet = (call: Call, name: string): boolean => call.query(name) === 'true';

const archiveDay = (call: Call): Day => {
  const wanted = day(call.param('date'), 'date');
  const { portfolio } = call.employee;
  // The later of the two lower bounds decides: with today at 2026-03-10, five years back is
  // 2021-03-10, which is after the first archive. Both that day and today itself are accepted.
  if (wanted < FIRST_ARCHIVE || wanted < addYears(portfolio.today, -5) || wanted > portfolio.today) {
    throw new Failure(400, 'INVALID_DATE');
  }
  // Today may be later than the last valuation. A day that has no values yet is answered with the
  // last day that has them, so callers must use the returned day and not the one in the address.
  return wanted < portfolio.valuationDay ? wanted : portfolio.valuationDay;
};

/**
 * Gives the start and the end in the order in which `evolutionOf` and `movementsOf` take them,
 * since both calls spread the pair. The start has to be sent; the end falls back to today in the
 * world, not to the real date.
 */
const period = (call: Call): readonly [Day, Day] => {
  const from = day(call.required('fromDate'), 'fromDate');
  if (from < addMonths(call.world.today, -62)) throw malformed('"fromDate" is more than 61 months ago');
  return [from, day(call.query('toDate') ?? call.world.today, 'toDate')];
};

export const addSavingRoutes = (api: Api): void => {
  api.get('saving.assets', (call) =>
    savingsOf(call.employee.portfolio, isSet(call, 'gainsOrLosses'), call.say),
  );
  api.get('saving.bcaDetails', ({ employee }) => blockedAccountOf(employee.portfolio));
  api.get('saving.products', (call) => {
    const { portfolio, aggregation } = call.employee;
    // An empty list stands for accounts that were not asked for, so `productsOf` needs no separate
    // case.
    const others = isSet(call, 'includeExternalAccounts') ? aggregation.outside : [];
    return productsOf(portfolio, others, isSet(call, 'includeGainsOrLosses'), call.employee.company.label);
  });
  api.get('saving.investments', (call) => {
    const { portfolio, aggregation } = call.employee;
    return investmentsOf(
      portfolio,
      isSet(call, 'includeExternalAccounts') ? aggregation.outside : [],
      call.employee.company.label,
      {
        pageNumber: call.whole('pageNumber'),
        pageSize: call.whole('pageSize'),
      },
    );
  });
  api.get('saving.aggregatedSavings', (call) => {
    const { portfolio, aggregation, company } = call.employee;
    return aggregatedSavingsOf(portfolio, aggregation.outside, { id: company.number, label: company.label });
  });

  api.get('saving.archivesSavings', (call) => {
    const wanted = archiveDay(call);
    const { portfolio } = call.employee;
    const archive = archiveOf(portfolio, wanted);
    // The JSON answer leaves here, before the check for an empty archive: a day without savings is
    // a valid JSON answer with no items, but there is no statement to print for it.
    if (call.context.req.header('accept') !== 'application/pdf') return archive;
    if (!archive.items.length) throw notFound(`nothing was held on ${wanted}`);
    // `wanted` has already been brought back to the valuation day, so the PDF and the JSON speak
    // of the same day. The statement is passed as a function, which leaves it to `readAt` when to
    // build it.
    return readAt(call, () => statementOf(portfolio, wanted, holderOf(call), call.say));
  });
  api.get('saving.savingEvolution', (call) => {
    const code = call.query('productCode');
    const points = evolutionOf(call.employee.portfolio, ...period(call));
    if (!code) return { items: points };
    // With a product code, the total of each point is replaced by the amount of that product. A
    // day on which the product was not held stays in the list with 0 instead of being dropped, so
    // the curve keeps all its days.
    return {
      items: points.map((point) => {
        const savingsPerProduct = (point.savingsPerProduct ?? []).filter(
          (one) => one.displayableProductCode === code,
        );
        return { ...point, savingsAmount: savingsPerProduct[0]?.savingsAmount ?? 0, savingsPerProduct };
      }),
    };
  });
  api.get('saving.movements', (call) => ({ items: movementsOf(call.employee.portfolio, ...period(call)) }));

  api.get('saving.availableProducts', ({ employee }) => availableProductsOf(employee.portfolio));
  api.get('saving.directedSchemes', ({ employee }) => ({
    items: directedSchemesOf(employee.portfolio, plansOf(employee)),
  }));
  api.patch(
    'saving.directedScheme',
    (call) => {
      const { body } = call;
      const plans = plansOf(call.employee);
      const id = call.param('directedSchemeId');
      // The plan is looked up as well as the scheme, because choosing a scheme affects its
      // neighbours in the same plan.
      const plan = plans.find(({ schemes }) => schemes?.some((one) => one.id === id));
      const scheme = plan?.schemes?.find((one) => one.id === id);
      if (!plan || !scheme) throw notFound(`there is no scheme "${id}"`);
      // Compared with `false` itself: an update that carries only a retirement date leaves
      // `subscribed` undefined and must not be refused here. This is the last check before
      // anything is written, so a refused request changes nothing.
      if (body.subscribed === false && plan.noFreeManagement)
        throw malformed('this plan allows no free management');
      // Choosing one gives up the others.
      if (body.subscribed) for (const other of plan.schemes ?? []) other.subscribed = false;
      // Has to follow the loop, which clears the chosen scheme along with the others: choosing
      // 1204-11-2 sets the whole plan to false, then this one back to true. `??` keeps the old
      // value when the field was left out, yet still lets `false` through.
      scheme.subscribed = body.subscribed ?? scheme.subscribed;
      scheme.retirementDate = body.retirement?.date ?? scheme.retirementDate;
      return undefined;
    },
    {
      body: record<DirectedSchemeUpdate>({
        subscribed: optional(flag),
        retirement: optional(record<{ date?: string }>({ date: optional(day) })),
      }),
    },
  );
  // The text is the same for everyone except for the holder's name. `say` takes the French wording
  // first and the English second.
  api.get('saving.advanceInformationDocument', (call) =>
    readAt(call, () =>
      pdf(
        call.say('Information avant versement.pdf', 'Information before a payment.pdf'),
        call.say('Avant de verser', 'Before you pay'),
        [
          holderOf(call),
          '',
          call.say('Frais d’entrée\u00a0: 0,50\u00a0% du versement.', 'Entry fee: 0.50 % of the payment.'),
          call.say(
            'Votre entreprise paie la tenue de votre compte.',
            'Your company pays for the keeping of your account.',
          ),
        ],
      ),
    ),
  );
};
