/*
 * Checks and carries out the payments an employee makes into savings plans. A body first passes
 * its shape, then the handler checks rights, closed plans, the account or the origin of the money,
 * and only then touches the employee's payments, so a refusal thrown on the way leaves them as
 * they were. New and changed mandate demands meet in one function, which also decides whether the
 * amount puts them under review. Cards take a path of their own that ends in the address of a
 * payment page. Handlers change the employee's objects in place, so later calls see the result.
 */
import type {
  BankCardInvestmentDemand,
  BankCardPayment,
  EmployerContributionRequest,
  InvestmentDemandStatusChange,
  Mandate,
  MandateRequest,
  PaidOption,
  PaidProduct,
  PaymentOrigin,
  RegulatoryControlsRequest,
  VoluntaryInvestmentDemand,
} from '@core/models/payment';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { list, number, oneOf, optional, record, text, type Shape } from '../http/shape';
import { money, positive } from '../http/shape-common';
import { originOf } from '../identity/page';
import { cents, sumOf } from '../world/savings/amounts';
import { defineSwitch } from '../world/switches';
import { readAt, sendProofsTo } from './file';
import {
  checkAccount,
  controlsFor,
  controlsOfDemand,
  requireOrigin,
  UNDER_REVIEW_BRACKET,
  warnOfRepeat,
} from './payment-checks';
import { addTimeSavingsRoutes, daysSimulationRequest, isAboutDays } from './time-savings';
import { requireRight } from './rights';
import { addressOf, holderOf } from './transaction';

const closesRetirementPlans = defineSwitch(
  'closesRetirementPlans',
  'Payments: the retirement plans take no more money',
);
/**
 * True only while the switch is on and the employee's own ledger holds this plan with family PER.
 * An id that is not in the ledger counts as open here, so this is no check that the plan exists.
 */
const isClosed = ({ employee: { portfolio }, world }: Call<unknown>, planId: string): boolean =>
  closesRetirementPlans(world) &&
  portfolio.ledger.plans.some(({ id, family }) => id === planId && family === 'PER');

const paidOption = record<PaidOption>({ id: text, amount: positive });
const products = list(
  record<PaidProduct>({
    id: text,
    investmentOptions: list(paidOption),
    taxFreeOpportunity: optional(oneOf('NONE', 'STANDARD', 'MADELIN_LAW')),
  }),
);
const paymentOrigin = optional(record<PaymentOrigin>({ codes: list(text), idDocFNet: optional(text) }));
const demand = record<VoluntaryInvestmentDemand>({
  type: oneOf('ONE_TIME', 'RECURRING'),
  products,
  mandateId: text,
  periodicity: number,
  paymentOrigin,
});
/**
 * The key is a number and so loses a leading zero; checkAccount pads it back to two digits, 7
 * becoming "07", before it does the sum.
 */
const mandate = record<MandateRequest>({ bban: text, bic: text, ibanCountryCode: text, ibanKey: number });

/** A mandate signed on paper has no document. */
const describeMandate = (call: Call<unknown>, held: Mandate): Mandate => ({
  ...held,
  pdfUrl: held.digital
    ? addressOf(call, 'investment.mandates/:mandateId', { mandateId: held.id })
    : undefined,
});

/**
 * Looks only among the caller's own mandates, so the id of somebody else's mandate ends as not
 * found.
 */
const mandateOf = (call: Call<unknown>): Mandate => {
  const held = call.employee.payments.mandates.find((one) => one.id === call.param('mandateId'));
  if (!held) throw notFound('there is no such mandate');
  return held;
};

/** Takes a payment by mandate: a new one, or the change of a recurring one. */
const withdraw = (call: Call<VoluntaryInvestmentDemand>, replacedId?: string) => {
  const {
    employee: { payments },
    body,
  } = call;
  requireRight(call, 'EP_OP_VLIB_REGVVP');
  // One closed plan refuses the whole demand, before any part of it is booked.
  if (body.products.some(({ id }) => isClosed(call, id))) throw malformed('a plan takes no more money');
  // The bracket comes from the sum over all options of the demand. A total of 30,000.00 gives
  // bracket 8000 and passes, while 30,000.01 is above the limit and gives the review bracket, 1.
  const isReviewed = controlsOfDemand(call).bracketControl === UNDER_REVIEW_BRACKET;
  // A single payment is booked at once and answers with just an id and a status. As soon as an id
  // to replace is given, the demand goes through schedule instead, whatever its type.
  if (body.type === 'ONE_TIME' && !replacedId)
    return { id: payments.pay(body).id, status: isReviewed ? 'UNDER_REVIEW' : 'SAVED' };
  const saved = payments.schedule(body, replacedId);
  // The review needs the id that schedule has given, so it can only follow the saving. The demand
  // itself is returned, not a summary as for a single payment.
  if (isReviewed) payments.review(saved.id);
  return saved;
};

/**
 * Looser than a demand, since a simulation may be asked before anything is chosen: products, their
 * options and the amount may all be absent. An option that is given still needs a positive amount.
 */
const contributionRequest = record<EmployerContributionRequest>({
  origin: optional(text),
  products: optional(list(record({ id: text, investmentOptions: optional(list(paidOption)) }))),
  investmentAmount: optional(money),
});

/**
 * Picks the shape by looking at the raw value, so that a faulty body is reported against the kind
 * of request it was meant to be.
 */
const simulationRequest: Shape<EmployerContributionRequest> = (value, path) =>
  (isAboutDays(value) ? daysSimulationRequest : contributionRequest)(value, path);

/** Voluntary payments, by card or mandate, single or recurring, and time savings (CET). */
export const addInvestmentRoutes = (api: Api): void => {
  api.get('investment.voluntaryProductInvestmentOptions', (call) => {
    const { employee } = call;
    const missing = employee.warnings.filter(({ reason }) => reason === 'KYC' || reason === 'WEALTH');
    const errors = missing.map(({ reason }) => ({ code: `${reason}_REQUIRED` }));
    // Built by hand because both reasons may apply at once: an employee with both warnings gets
    // KYC_REQUIRED and WEALTH_REQUIRED in one answer, where a Failure here carries a single code.
    if (errors.length) return Response.json({ errors }, { status: 403 });
    const { items, ...rest } = employee.payments.catalogue.describe();
    return { ...rest, items: items.filter(({ id }) => !isClosed(call, id)) };
  });
  api.post(
    'investment.paymentRegulatoryControls',
    (call) => controlsFor(call, cents(call.body.investmentAmount)),
    {
      body: record<RegulatoryControlsRequest>({
        investmentAmount: money,
        periodicity: optional(oneOf('MONTHLY', 'BIMONTHLY', 'QUARTERLY', 'BIANNUAL', 'ANNUAL')),
      }),
    },
  );
  api.post('investment.paymentOriginFiles', sendProofsTo);

  api.get('investment.mandates', (call) => ({
    items: call.employee.payments.mandates.map((one) => describeMandate(call, one)),
  }));
  api.post(
    'investment.mandates',
    (call) => {
      // Throws on a wrong key or a refused bank, so it has to come before the mandate is added.
      checkAccount(call.body);
      return describeMandate(call, call.employee.payments.addMandate(call.body));
    },
    { body: mandate },
  );
  api.put(
    'investment.mandates/:mandateId',
    (call) => {
      const held = mandateOf(call);
      checkAccount(call.body);
      // Overwrites the held mandate in place, which keeps its id and its position in the list. As
      // it becomes digital, the answer carries a document address even if the former mandate was
      // on paper.
      return describeMandate(
        call,
        Object.assign(held, call.body, { digital: true, unusableForInvestment: false }),
      );
    },
    { body: mandate },
  );
  api.delete('investment.mandates/:mandateId', (call) => {
    const { mandates } = call.employee.payments;
    // mandateOf throws for an unknown id before splice runs. Without that, indexOf would give -1
    // and splice would remove the last mandate instead.
    mandates.splice(mandates.indexOf(mandateOf(call)), 1);
    return undefined;
  });
  api.get('investment.mandates/:mandateId', (call) =>
    readAt(call, () =>
      pdf('Mandat.pdf', call.say('Mandat de prélèvement', 'Direct debit mandate'), [holderOf(call)]),
    ),
  );

  api.get('investment.withdrawalInvestmentDemands', ({ employee }) => ({
    items: employee.payments.recurring,
  }));
  api.post(
    'investment.withdrawalInvestmentDemands',
    (call) => {
      requireOrigin(call);
      const answer = withdraw(call);
      // Comes after withdraw, so a demand that was refused is not noted and may be sent again
      // without a warning.
      warnOfRepeat(call);
      return Response.json(answer, { status: 201 });
    },
    { body: demand },
  );
  // A change goes through the right, closed-plan and review checks of withdraw, but not through
  // requireOrigin, which is for new demands.
  api.put(
    'investment.withdrawalInvestmentDemands/:demandId',
    (call) => withdraw(call, call.param('demandId')),
    { body: demand },
  );
  api.patch(
    'investment.withdrawalInvestmentDemands/:demandId',
    (call) => {
      // Only the status is used; the shape requires products and a mandate id, but they change
      // nothing here.
      const status = call.body.status === 'SUSPENDED' ? 'SUSPENDED' : 'IN_PROGRESS';
      call.employee.payments.change(call.param('demandId'), status);
      return undefined;
    },
    {
      body: record<InvestmentDemandStatusChange>({
        products: list(text) as Shape<[]>,
        mandateId: text,
        status: oneOf('SUSPENDED', 'IN_PROGRESS'),
      }),
    },
  );
  api.delete('investment.withdrawalInvestmentDemands/:demandId', (call) => {
    const { payments } = call.employee;
    const held = payments.recurringDemand(call.param('demandId'));
    // Compares by identity with the demand just looked up, and replaces the list rather than
    // cutting it, so a list taken earlier stays as it was.
    payments.recurring = payments.recurring.filter((one) => one !== held);
    return undefined;
  });
  api.post('investment.investmentDemandsRetraction', (call) => {
    const operation = call.employee.portfolio.operation(call.param('investmentDemandId'));
    if (!operation) throw notFound('there is no such payment');
    // The refusals run in a fixed order, and the first that applies gives the code the app
    // receives. A canceled payment under a seizure is thus told that its retraction is in
    // progress, not that there is a seizure.
    if (!operation.planned) throw new Failure(403, 'RETRACTION_NOT_POSSIBLE');
    if (operation.status === 'CANCELED') throw new Failure(403, 'RETRACTION_IN_PROGRESS_CODE');
    if (call.employee.hasSeizure) throw new Failure(403, 'OPPOSITION_IN_PROGRESS_CODE');
    // An early release may take this very payment, which a demand on available savings cannot.
    if (call.employee.redemptions.current?.type === 'LOCKED')
      throw new Failure(403, 'TRANSACTION_IN_PROGRESS_CODE');
    // The operation stays in the portfolio with a new status, which is how a second retraction is
    // recognized above.
    operation.status = 'CANCELED';
    return undefined;
  });

  api.get('investment.savedBankCards', ({ employee }) => ({ items: employee.payments.cards }));
  api.delete('investment.savedBankCard', (call) => {
    const { payments } = call.employee;
    const held = payments.cards.find((card) => card.id === call.param('bankCardId'));
    if (!held) throw notFound('there is no such card');
    payments.cards = payments.cards.filter((card) => card !== held);
    return undefined;
  });
  api.post(
    'investment.bankCardInvestmentDemand',
    (call): BankCardPayment => {
      const { employee, world, context, body } = call;
      // The type may be absent, which counts as a single payment; only an explicit RECURRING is
      // refused.
      if (body.type === 'RECURRING') throw malformed('a card pays once');
      requireRight(call, 'EP_OP_VLIB_PONVCB');
      requireOrigin(call);
      const payment = employee.payments.payByCard(body.products, body.alias);
      // Only a demand that names an alias is noted as a possible repeat; the same body without one
      // can come again unremarked.
      if (body.alias) warnOfRepeat(call);
      // The world's name travels in the address, so the payment page can tell which world the
      // payment belongs to.
      return { formToken: `${originOf(context)}/card-payments/${payment}?world=${world.name}` };
    },
    {
      body: record<BankCardInvestmentDemand>({
        type: optional(oneOf('ONE_TIME', 'RECURRING')),
        products,
        alias: optional(text),
        paymentOrigin,
      }),
    },
  );

  api.post(
    'investment.investmentEmployerContributionSimulations',
    ({ employee: { payments, daysOff }, body }) => {
      if (isAboutDays(body)) return daysOff.estimate(body);
      // Options the catalogue does not know, or to which the employer adds nothing, count as zero.
      // A plan with 100.00 in a matched option and 50.00 in another is thus simulated with 10,000
      // cents.
      const matched = ({ id: optionId, amount }: PaidOption) => {
        const offer = payments.catalogue.offer(optionId);
        return offer && payments.catalogue.isMatched(offer) ? cents(amount) : 0;
      };
      // A body without products gives an empty list, and a product without options is still passed
      // on with an amount of zero.
      return payments.simulate(
        (body.products ?? []).map((one) => ({
          id: one.id,
          amount: sumOf(one.investmentOptions ?? [], matched),
        })),
      );
    },
    { body: simulationRequest },
  );
  // The body is checked for its shape but not read: the answer depends on the employee alone.
  api.post(
    'investment.investmentGlobalVoluntaryInvestmentEmployerContributionSimulations',
    ({ employee }) => employee.contributionBoard.simulation(),
    { body: contributionRequest },
  );

  addTimeSavingsRoutes(api);
};
