/*
 * Works out what can be redeemed from a portfolio and keeps the demand in progress, from its
 * registration until it is paid, declined or deleted. Reading and asking both start from the
 * ledger's holdings, which are grouped by plan, compartment and option; the option ids shown to
 * the user are the ones a demand must send back. A registered demand lives in two places under one
 * id: as current in this class and as an operation in the portfolio. Methods that end a demand
 * must update both. No savings are taken until the operation is settled.
 */
import type { LockedPart } from '@core/models/demands';
import type {
  RedeemableCompartment,
  RedeemableOption,
  RedeemableSavings,
  RedemptionDemand,
  RedemptionDemandOption,
  RedemptionDemandRequest,
  RedemptionEvent,
} from '@core/models/redemption';
import type { RedemptionAllocationCode } from '@core/models/redemption-values';
import { Failure } from '../../http/failure';
import { addDays, at, type Day } from '../day';
import { codeOfPaper, findCase } from '../early-release';
import { cents, euros, groupsOf, parts, sumOf, type Cents } from './amounts';
import { INCOME_RATE, managerOf, SOCIAL_RATE } from './answers/savings';
import { priceOf } from './funds';
import type { Holding, Lot, Plan } from './ledger';
import type { Portfolio } from './portfolio';

/**
 * The order of the tests matters. The plan's family comes first, so a voluntary payment into a PEE
 * plan is EMPTY as well. In the other plans the origin decides, and only VVO payments are then
 * divided by sub-compartment.
 */
const compartmentOf = ({ lot: { plan, origin, subCompartment } }: Holding): RedemptionAllocationCode => {
  if (plan.family === 'PEE') return 'EMPTY';
  if (origin === 'VOB') return 'MANDATORY_PAYMENTS';
  if (origin !== 'VVO') return 'EMPLOYEE_SAVINGS_PAYMENTS';
  // Anything but ALLOWABLE_PAYMENTS counts as non-deductible, including a voluntary payment with
  // no sub-compartment at all.
  return subCompartment === 'ALLOWABLE_PAYMENTS'
    ? 'DEDUCTIBLE_VOLUNTARY_PAYMENTS'
    : 'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS';
};

/** Names what a demand can ask for: a fund or scheme, in one compartment of one plan. */
const optionId = (holding: Holding): string =>
  [holding.lot.plan.id, holding.lot.scheme?.id ?? holding.lot.fund.id, compartmentOf(holding)].join('.');

const worth = (held: readonly Holding[]): Cents => sumOf(held, (one) => one.cents);
const open = (held: readonly Holding[]): Holding[] => held.filter(({ isAvailable }) => isAvailable);
/**
 * The locked amount is a difference, so the available and locked parts add up to the amount
 * exactly: of 10_000 cents with 4_000 available, 6_000 are locked.
 */
const amounts = (held: readonly Holding[]) => ({
  amount: euros(worth(held)),
  availableAmount: euros(worth(open(held))),
  lockedInAmount: euros(worth(held) - worth(open(held))),
});

/**
 * A condition that is left out does not filter, so an empty object selects all holdings.
 */
interface Conditions {
  earlyReleaseId?: string | number;
  manager?: string;
}

/** Redemptions: what can be redeemed, and the one demand that can be in progress. */
export class Redemptions {
  /**
   * Undefined when no demand is in progress. The object is changed in place by wantPaper, complete
   * and dropFloorValues, so whoever holds it sees those changes.
   */
  current?: RedemptionDemand;
  /** Demands that the keeper could not accept. */
  readonly declined: RedemptionDemand[] = [];
  /**
   * Counts the registered demands to make their ids unique: the first one gets 7001 at the end of
   * its id.
   */
  private last = 0;

  constructor(private readonly portfolio: Portfolio) {}

  get hasSavings(): boolean {
    return this.holdings({}).length > 0;
  }

  redeemable(conditions: Conditions): RedeemableSavings {
    const held = this.holdings(conditions);
    const { valuationDay } = this.portfolio;
    const deductible = held.filter((one) => compartmentOf(one) === 'DEDUCTIBLE_VOLUNTARY_PAYMENTS');
    // Gains and losses are set off against each other first, and only the result is floored at 0.
    // With a gain of 5_000 and a loss of 8_000 there are no social contributions, and the net
    // amount equals the total; without the floor, a loss would raise the net amount above it.
    const gain = Math.max(
      sumOf(held, (one) => one.gain),
      0,
    );
    const total = worth(held);
    return {
      additionalInformation: {
        ...amounts(held),
        inputModesAvailable: ['TOTAL', 'PARTIAL', 'QUALIFIED'],
        netAmount: euros(total - Math.round((gain * SOCIAL_RATE) / 100)),
        maximumAmount: euros(total),
        maximumAvailableAmount: euros(worth(open(held))),
        withoutDeductibleVoluntaryPaymentsAmount: euros(total - worth(deductible)),
        accountManagerCompanyAmounts: groupsOf(held, ({ lot }) => lot.plan.manager).map(([code, ofOne]) => ({
          code,
          amount: euros(worth(ofOne)),
        })),
        excludedMandatoryPaymentsCompartment: conditions.earlyReleaseId === '201',
        compartmentTaxations: groupsOf(held, compartmentOf).map(([type]) => ({
          type,
          contributionsRate: 0,
          socialContributionsRate: SOCIAL_RATE,
          pfuRate: INCOME_RATE,
          incomeTax: type === 'DEDUCTIBLE_VOLUNTARY_PAYMENTS',
        })),
        // What was deducted from taxes is told to the tax office when it leaves early.
        socialSecurityNumberRequired: !!conditions.earlyReleaseId && deductible.length > 0,
        retirementLegalAge: 64,
        date: valuationDay,
      },
      items: groupsOf(held, ({ lot }) => lot.plan).map(([plan, ofPlan]) => {
        const { code, label } = managerOf(plan);
        return {
          id: plan.id,
          displayableProductCode: plan.shownCode,
          displayableProductLabel: plan.label,
          ...amounts(ofPlan),
          accountManagerCompany: { code, label },
          partnerContractId: plan.contract,
          version: plan.version,
          hasInvestmentOnOldVersion: ofPlan.some(({ lot }) => lot.subCompartment === 'PERCO_INVESTMENTS'),
          compartments: groupsOf(ofPlan, compartmentOf).map(([type, part]): RedeemableCompartment => ({
            type,
            ...amounts(part),
            socialSecurityNumberRequired: type === 'DEDUCTIBLE_VOLUNTARY_PAYMENTS',
            investmentOptions: groupsOf(part, optionId).map(([id, option]) => this.option(id, option)),
          })),
        };
      }),
    };
  }

  /**
   * The holdings share one option id, so they agree on plan, compartment and scheme or fund, and
   * the first can speak for the rest. A scheme can spread over several funds and has no single
   * price: its last value and the choice to ask in units are left out. Gains are given only for
   * plans managed by KVO.
   */
  private option(id: string, held: readonly [Holding, ...Holding[]]): RedeemableOption {
    const [{ lot }] = held;
    const { fund, scheme } = lot;
    // Prices are taken on the valuation day and count ten-thousandths of a euro, hence the
    // division below: 125_000 is 12.5 euros.
    const day = this.portfolio.valuationDay;
    const { amount, availableAmount } = amounts(held);
    return {
      id,
      label: scheme?.label ?? fund.label,
      type: scheme ? 'DIRECTED_SCHEME' : 'FUND',
      amount,
      availableAmount,
      ...(lot.plan.manager === 'KVO' && { gainsOrLossesAmount: euros(sumOf(held, ({ gain }) => gain)) }),
      units: parts(sumOf(held, ({ units }) => units)),
      availableUnits: parts(sumOf(open(held), ({ units }) => units)),
      ...(!scheme && {
        lastValue: { amount: { value: priceOf(fund, day) / 10_000, currencyCode: 'EUR' }, date: day },
      }),
      authorizedAllocationUnits: [
        { type: 'AMOUNT', decimalPlaces: 2 },
        ...(scheme ? [] : [{ type: 'UNIT' as const, decimalPlaces: 4 }]),
      ],
      numberDecimalToDisplay: 4,
      specificities: [...(fund.tags ?? [])],
      forbiddenFloorValue: !!scheme,
    };
  }

  /** Registers a demand, or says why it cannot be. The savings stay as they are until the keeper's day ends. */
  ask(request: RedemptionDemandRequest, today = this.portfolio.today): RedemptionDemand {
    const caseId = request.locked?.earlyReleaseId;
    const held = this.holdings({ earlyReleaseId: caseId });
    // An AVAILABLE demand may only draw on what is unlocked. Otherwise the locked holdings that
    // the early release case opens are offered too.
    const offered = request.type === 'AVAILABLE' ? open(held) : held;
    const limit = worth(offered);
    // Worked out before the checks, so a QUALIFIED demand that names an option outside the offer
    // fails here with invalid_request, even when nothing at all is available.
    const wanted = this.wantedOf(request, offered);
    // Has to come before the comparison: with nothing offered, a TOTAL demand wants 0 against a
    // limit of 0 and would pass it.
    if (!limit) throw new Failure(400, 'NO_AVAILABLE_ASSETS');
    if (wanted > limit) {
      throw new Failure(400, 'REDEEMABLE_ASSETS_LIMIT', undefined, {
        askedAmount: String(wanted / 100),
        maximumAmount: String(limit / 100),
      });
    }
    // A new name must not contain a digit. A missing name is read as an empty one and passes.
    if (/\d/.test(request.locked?.newName ?? '')) throw new Failure(400, 'INVALID_NEW_NAME');
    // Raised only after the checks, so a refused demand uses up no number.
    this.last += 1;
    const id = `PAYMENT_DEMANDS-${7_000 + this.last}`;
    // Made from the same offer as wanted, so the two agree. For a partial demand the limit check
    // above ensures that the whole amount finds a place. Within this method the name hides the
    // imported parts function.
    const parts = this.partsOf(request, offered);
    const demand: RedemptionDemand = {
      id,
      type: request.type,
      inputMode: request.inputMode,
      status: request.type === 'LOCKED' ? 'UNDER_REVIEW' : 'SAVED',
      creationDate: at(today, '10:12:00'),
      receiptDate: at(today, '10:12:00'),
      paymentMethod: request.paymentMethod ?? 'TRANSFER',
      amount: euros(wanted),
      availableActions: [
        'DELETE',
        ...(parts.some(({ floorValue }) => floorValue) ? (['DELETE_FLOOR_VALUE'] as const) : []),
      ],
      products: groupsOf(parts, ({ held: [{ lot }] }) => lot.plan).map(([plan, ofPlan]) => ({
        ...productOf(plan),
        compartments: groupsOf(ofPlan, ({ held: [first] }) => compartmentOf(first)).map(([type, some]) => ({
          type,
          investmentOptions: some.map(({ id: option, held: [{ lot }], amount, floorValue }) => ({
            id: option,
            ...nameOf(lot),
            fundId: lot.fund.id,
            allocationUnitType: 'AMOUNT',
            amount: euros(amount),
            unitValue: {
              amount: { value: priceOf(lot.fund, this.portfolio.valuationDay) / 10_000, currencyCode: 'EUR' },
              date: this.portfolio.valuationDay,
            },
            floorValue,
            decimalPlaces: 4,
          })),
        })),
      })),
      ...(request.locked && {
        locked: {
          ...request.locked,
          earlyReleaseLabelCode: findCase(request.locked.earlyReleaseId)?.code,
          attachments: this.received(request.locked.attachments, today),
        },
      }),
    };
    // The demand and the operation recorded next must carry the same id, since decline and settle
    // find the operation through it. Their statuses differ: a locked demand is UNDER_REVIEW here
    // while its operation is SAVED.
    this.current = demand;
    this.portfolio.record({
      id,
      kind: 'PAYMENT_DEMANDS',
      askedOn: today,
      status: 'SAVED',
      nature: request.type === 'LOCKED' ? 'EARLY_RELEASE' : 'AVAILABLE_ASSETS_REDEMPTION',
      asked: { cents: wanted },
      place: 'redemption.redemptionDemands/CURRENT',
      // Runs later, with the day it is given, on the lots and amounts fixed when the demand was
      // made. This is the step that takes the savings out.
      settle: (day) => {
        for (const { held: some, amount } of parts) {
          const lots = some.map(({ lot }) => lot);
          this.portfolio.take(lots, amount, day, 'RGT', id);
        }
        // The empty object stands in if the operation is no longer there, so the assignment then
        // has no effect. Clearing asked and place leaves the history entry as a finished payment
        // with no link to a demand in progress.
        const entry = this.portfolio.operation(id) ?? {};
        Object.assign(entry, { status: 'PAID', asked: undefined, place: undefined });
        this.current = undefined;
      },
    });
    return demand;
  }

  /**
   * Keeps only the document id from what was sent and builds the rest anew, so a paper that
   * arrives starts without an error, whatever the sender claimed.
   */
  private received(attachments: LockedPart['attachments'], day: Day) {
    return attachments.map(({ documentId }) => ({
      documentId,
      code: codeOfPaper(documentId),
      creationDate: at(day),
      inError: false,
    }));
  }

  /** The keeper could not use the last paper: the employee has to send another one. */
  wantPaper(comment: string): void {
    const { current } = this;
    // Only a locked demand has papers. With no demand, no locked part or an empty list, nothing
    // changes.
    const attachment = current?.locked?.attachments.at(-1);
    if (!current?.locked || !attachment) return;
    // This mark is what complete goes by when it decides which papers to drop.
    attachment.inError = true;
    current.locked.decline = { reasonIds: [4], comment: { comment } };
    Object.assign(current, { status: 'REQUEST_TO_BE_COMPLETED', availableActions: ['COMPLETE', 'DELETE'] });
  }

  complete(attachments: LockedPart['attachments']): void {
    const { current } = this;
    if (!current?.locked) return;
    const sent = this.received(attachments, this.portfolio.today);
    // Drops the papers in error and those sent again under the same id. With A kept, B in error
    // and C newly sent, the list becomes A, C; without the second test, a resent A would be listed
    // twice.
    const kept = current.locked.attachments.filter(
      ({ documentId, inError }) => !inError && !sent.some((one) => one.documentId === documentId),
    );
    // The decline is removed with the new papers, so the request for another paper does not stay
    // visible once the demand is back under review.
    current.locked = { ...current.locked, attachments: [...kept, ...sent], decline: undefined };
    Object.assign(current, { status: 'UNDER_REVIEW', availableActions: ['DELETE'] });
  }

  decline(comment: string): void {
    const { current: demand } = this;
    // Undefined if there is no demand or no operation with its id. In both cases the method stops
    // before it changes anything.
    const operation = demand && this.portfolio.operation(demand.id);
    if (!operation) return;
    // Set before the copy below is made, so that the declined demand carries the reason.
    if (demand.locked) demand.locked.decline = { reasonIds: [12], comment: { comment } };
    this.declined.push({ ...demand, availableActions: [] });
    const place = 'transaction.redemptionDemand/:demandId';
    // Clearing settle is essential, as the operation stays in the history: it must no longer take
    // savings for a demand that was turned down.
    Object.assign(operation, { status: 'INVALID_REQUEST', place, settle: undefined });
    this.current = undefined;
  }

  remove(id: string): boolean {
    // Only the demand in progress can be removed, and only by its own id. In contrast to decline,
    // the operation is forgotten altogether, so nothing remains in the history and nothing will be
    // settled.
    if (this.current?.id !== id) return false;
    this.portfolio.forget(id);
    this.current = undefined;
    return true;
  }

  /**
   * Puts a deletion date on the matching options and leaves the floor value itself in place. Ids
   * that match no option are ignored, and so is the call when no demand is in progress.
   */
  dropFloorValues(ids: readonly string[]): void {
    const options = this.current?.products.flatMap(({ compartments }) =>
      compartments.flatMap(({ investmentOptions }) => investmentOptions),
    );
    for (const option of options ?? []) {
      if (ids.includes(option.id)) option.floorValueDeletionDate = at(this.portfolio.today);
    }
  }

  /** What would happen after a demand made today. */
  simulate(request: Pick<RedemptionDemandRequest, 'type' | 'inputMode' | 'products' | 'locked'>) {
    // Uses the same holdings and sharing as ask, but registers nothing: the counter, current and
    // the operations stay as they are. An option that cannot be found still throws.
    const held = this.holdings({ earlyReleaseId: request.locked?.earlyReleaseId });
    const parts = this.partsOf(request, request.type === 'AVAILABLE' ? open(held) : held);
    const options = parts.map(({ held: [{ lot }] }) => nameOf(lot));
    return this.events(
      request.type,
      this.portfolio.today,
      options,
      sumOf(parts, ({ amount }) => amount),
    );
  }

  eventsOf({ type, creationDate, products, amount }: RedemptionDemand): RedemptionEvent[] {
    const options = products.flatMap(({ compartments }) =>
      compartments.flatMap(({ investmentOptions }) => investmentOptions),
    );
    // The creation date has a time, and its first ten characters are the day. Counting from there
    // and not from today keeps the dates the same whenever the events are read.
    return this.events(type, creationDate.slice(0, 10), options, cents(amount ?? 0));
  }

  private events(
    type: RedemptionDemand['type'],
    since: Day,
    options: readonly Pick<RedemptionDemandOption, 'type' | 'label'>[],
    amount: Cents,
  ): RedemptionEvent[] {
    // The days are counted from the start of the demand, not from the previous step. A locked
    // demand gets two more steps, but they fit in before day 5, so valuation, payment and
    // execution fall on the same days for both types.
    const steps: readonly (readonly [RedemptionEvent['code'], days: number])[] = [
      ['SAVED', 0],
      ...(type === 'LOCKED'
        ? ([
            ['UNDER_REVIEW', 1],
            ['VALIDATED', 4],
          ] as const)
        : []),
      ['PENDING_VALUATION', 5],
      ['PAYMENT_IN_PROGRESS', 6],
      ['EXECUTED', 8],
    ];
    // The options are listed from day 5 on, so VALIDATED on day 4 has none. Net and gross are
    // equal because the cost is 0.
    return steps.map(([code, days]) => ({
      code,
      date: addDays(since, days),
      ...(days > 4 && { investmentOptions: options.map(({ type: kind, label }) => ({ type: kind, label })) }),
      ...(code === 'PENDING_VALUATION' && { valorization: 'NET_ASSET_VALUE' }),
      ...(code === 'EXECUTED' && {
        netAmount: euros(amount),
        grossAmount: euros(amount),
        totalCost: euros(0),
      }),
    }));
  }

  /** An early release opens the plans that its case names; without one, everything is shown. */
  private holdings({ earlyReleaseId, manager }: Conditions): Holding[] {
    const { ledger, valuationDay, today } = this.portfolio;
    // With no case, or one that findCase does not know, plans is undefined and holdings of all
    // families pass.
    const plans = earlyReleaseId ? findCase(earlyReleaseId)?.plans : undefined;
    return ledger
      .holdingsAt(valuationDay, today)
      .filter(
        ({ lot }) =>
          (!plans || plans.includes(lot.plan.family)) && (!manager || lot.plan.manager === manager),
      );
  }

  private wantedOf(
    { inputMode, amount, products }: RedemptionDemandRequest,
    offered: readonly Holding[],
  ): Cents {
    if (inputMode === 'PARTIAL') return cents(amount ?? 0);
    // A QUALIFIED demand without products is treated like a TOTAL one. partsOf makes the same
    // choice, and the two have to agree, or the amount of the demand would differ from the sum of
    // its parts.
    if (inputMode !== 'QUALIFIED' || !products) return worth(offered);
    return sumOf(this.partsOf({ inputMode, products }, offered), (part) => part.amount);
  }

  /** The demand option by option: as it was asked, or shared out over everything offered. */
  private partsOf(
    { inputMode, amount, products }: Pick<RedemptionDemandRequest, 'inputMode' | 'amount' | 'products'>,
    offered: readonly Holding[],
  ) {
    // The groups keep whole holdings, not just sums, because settling needs their lots.
    const options = groupsOf(offered, optionId);
    if (inputMode === 'QUALIFIED' && products) {
      const asked = products.flatMap(({ compartments }) =>
        compartments.flatMap(({ investmentOptions }) => investmentOptions),
      );
      return asked.flatMap((one) => {
        const held = options.find(([id]) => id === one.id)?.[1];
        if (!held) throw new Failure(400, 'invalid_request', `nothing can be taken out of "${one.id}"`);
        const price = priceOf(held[0].lot.fund, this.portfolio.valuationDay);
        // The test is for undefined, so 0 units is an answer and does not fall back to the amount.
        // The price is in ten-thousandths of a euro, so dividing by 100 gives cents: 2.5 units at
        // 125_000 are 3_125 cents, or 31.25 euros. For a TOTAL allocation this value is set aside
        // for the full worth of the option.
        const value =
          one.units === undefined ? cents(one.amount ?? 0) : Math.round((one.units * price) / 100);
        return [
          {
            id: one.id,
            held,
            amount: one.allocationUnitType === 'TOTAL' ? worth(held) : value,
            floorValue: one.floorValue,
          },
        ];
      });
    }
    // Options are emptied in the order of their groups until nothing is left. A partial demand of
    // 10_000 over options worth 6_000, 7_000 and 2_000 takes 6_000, then 4_000, and leaves out the
    // third, as its share is 0. For a total demand, Infinity stays infinite after each
    // subtraction, so each option gives its full worth.
    let left = inputMode === 'PARTIAL' ? cents(amount ?? 0) : Infinity;
    return options.flatMap(([id, held]) => {
      const share = Math.min(left, worth(held));
      left -= share;
      return share > 0 ? [{ id, held, amount: share, floorValue: undefined }] : [];
    });
  }
}

/**
 * The scheme takes precedence over the fund, as it does in optionId, so type and label describe
 * what the id stands for.
 */
const nameOf = ({ scheme, fund }: Lot) => ({
  type: scheme ? ('DIRECTED_SCHEME' as const) : ('FUND' as const),
  label: scheme?.label ?? fund.label,
});

/**
 * Carries both codes, as they can differ: a plan made by per has the code PERCO but is shown as
 * PER.
 */
const productOf = (plan: Plan) => ({
  id: plan.id,
  code: plan.code,
  displayableCode: plan.shownCode,
  displayableLabel: plan.label,
});
