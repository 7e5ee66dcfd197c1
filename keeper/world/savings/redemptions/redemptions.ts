/*
 * Takes a demand from its request to its payment, and keeps at most one in progress. A request is
 * checked and turned into lines, which give both the demand shown to the app and an operation
 * recorded in the portfolio. The two share an id, and status changes are written to both. The
 * operation carries a settle callback that pays the lines, or puts itself back while a document or
 * a price is awaited. Simulation follows the same narrowing of options but records nothing.
 */
import type { DemandAttachment } from '@core/models/demands';
import type {
  RedeemableSavings,
  RedemptionDemand,
  RedemptionDemandOption,
  RedemptionDemandRequest,
  RedemptionEvent,
  RedemptionSimulationRequest,
} from '@core/models/redemption';
import { Failure, malformed } from '../../../http/failure';
import { addDays, at, timeNow, type Day } from '../../day';
import { codeOfPaper, lacksPapers, requireCase } from '../../early-release';
import { cents, euros, sumOf, type Cents } from '../amounts';
import { hasReached } from '../offers';
import type { Portfolio } from '../portfolio';
import { eventsOf, PAYMENT_DAYS } from './events';
import { askedLine, describeLines, linesUpTo, namedOptions, payoutOf, wholeLines, type Line } from './lines';
import {
  availablePart,
  isAtKeeper,
  isDeductible,
  lockedPart,
  optionsOf,
  worthOfAll,
  type Option,
} from './options';
import {
  availableCeiling,
  redeemableSavings,
  releaseCeiling,
  type Conditions,
  type Terms,
} from './redeemable';

/**
 * Both sums are given in euros as text: 123456 cents become "1234.56".
 */
export const overLimit = (asked: Cents, maximum: Cents): Failure =>
  new Failure(400, 'REDEEMABLE_ASSETS_LIMIT', undefined, {
    askedAmount: String(asked / 100),
    maximumAmount: String(maximum / 100),
  });

/** A demand on available savings may name a case, which then counts for nothing. */
const conditionsOf = ({ type, locked }: RedemptionSimulationRequest): Conditions => {
  // Without a release, the options are not filtered by case and no personal contribution limits
  // the sum.
  if (type === 'AVAILABLE') return {};
  if (!locked) throw malformed('an early release needs its case');
  return { release: requireCase(locked.earlyReleaseId), personalContribution: locked.personalContribution };
};

/**
 * Products, compartments and options may each be missing from a demand; they then count as empty
 * lists.
 */
const optionsIn = ({ products = [] }: RedemptionDemand): RedemptionDemandOption[] =>
  products.flatMap(({ compartments = [] }) =>
    compartments.flatMap(({ investmentOptions = [] }) => investmentOptions),
  );

/**
 * A floor value whose deletion was asked stays on the option, but no longer counts here.
 */
const hasFloorValue = (demand: RedemptionDemand): boolean =>
  optionsIn(demand).some(({ floorValue, floorValueDeletionDate }) => floorValue && !floorValueDeletionDate);

/**
 * New documents start without error; wantPaper may mark the last one later.
 */
const received = (attachments: readonly DemandAttachment[], day: Day) =>
  attachments.map(({ documentId }) => ({
    documentId,
    code: codeOfPaper(documentId),
    creationDate: at(day),
    inError: false,
  }));

/** Redemptions: what can be redeemed, and the one demand that can be in progress. */
export class Redemptions {
  /**
   * Changed in place by the methods below, so whoever holds this object sees each change of status
   * or actions.
   */
  current?: RedemptionDemand;
  /** Demands that the keeper could not accept. */
  readonly declined: RedemptionDemand[] = [];
  /**
   * Grows with each demand and never goes back, so a replaced or declined demand does not share
   * its id with a later one. The first id ends in 7001.
   */
  private last = 0;

  constructor(
    private readonly portfolio: Portfolio,
    readonly terms: Terms,
  ) {}

  /**
   * Counts locked and blocked savings too, even if nothing can be taken out today.
   */
  get hasSavings(): boolean {
    return optionsOf(this.portfolio).length > 0;
  }

  redeemable(conditions: Conditions): RedeemableSavings {
    return redeemableSavings(this.portfolio, this.terms, conditions);
  }

  /** Registers a demand, or says why it cannot be. The savings stay as they are until the keeper's day ends. */
  ask(request: RedemptionDemandRequest, today = this.portfolio.today): RedemptionDemand {
    const { type, inputMode, locked, taxExemptionDemand: isTaxExempt } = request;
    // A demand that can be edited does not stand in the way: the new one replaces it further down.
    if (this.current && !this.current.availableActions?.includes('EDIT'))
      throw new Failure(409, 'DEMAND_IN_PROGRESS');
    // All checks on the request happen in here, before anything is changed, so a refused request
    // leaves the earlier demand in place.
    const lines = this.linesOf(request);
    const { gross, levies } = payoutOf(lines, isTaxExempt);
    const id = `PAYMENT_DEMANDS-${7_000 + ++this.last}`;
    const status = type === 'LOCKED' ? 'UNDER_REVIEW' : 'SAVED';
    // A demand dated on another day gets a fixed time, since the present time only fits today.
    const askedAt = at(today, today === this.portfolio.today ? timeNow() : '10:12:00');
    const demand: RedemptionDemand = {
      id,
      type,
      inputMode,
      status,
      creationDate: askedAt,
      receiptDate: askedAt,
      paymentMethod: request.paymentMethod ?? 'TRANSFER',
      amount: euros(gross),
      availableActions: ['DELETE'],
      products: describeLines(lines, this.portfolio.valuationDay),
    };
    // A demand that waits for a price can be changed meanwhile.
    if (hasFloorValue(demand)) demand.availableActions = ['EDIT', 'DELETE', 'DELETE_FLOOR_VALUE'];
    // The request is copied with its documents marked as received today, and the code of the case
    // is added as the label.
    if (type === 'LOCKED' && locked) {
      const earlyReleaseLabelCode = requireCase(locked.earlyReleaseId).code;
      demand.locked = { ...locked, earlyReleaseLabelCode, attachments: received(locked.attachments, today) };
    }
    // Has to come before the new demand is set: remove forgets the operation of whatever is
    // current.
    this.remove();
    this.current = demand;
    this.portfolio.record({
      id,
      kind: 'PAYMENT_DEMANDS',
      askedOn: today,
      status,
      nature: type === 'LOCKED' ? 'EARLY_RELEASE' : 'AVAILABLE_ASSETS_REDEMPTION',
      asked: { cents: gross, levies },
      isTaxExempt,
      place: 'redemption.redemptionDemands/CURRENT',
      // The callback keeps the lines as they were valued now, so a later payment takes these
      // amounts and not newly computed ones.
      settle: (day) => this.pay(id, lines, day),
    });
    return demand;
  }

  /** The keeper could not use the last document of an early release: the employee has to send another one. */
  wantPaper(comment: string, reasonIds = [4]): void {
    const { current } = this;
    const attachment = current?.locked?.attachments?.at(-1);
    // Does nothing on a demand for available savings or on one without documents.
    if (!current?.locked || !attachment) return;
    attachment.inError = true;
    current.locked.decline = { reasonIds, comment: { comment } };
    // Without EDIT, a new demand is refused until this one is completed and settled, declined or
    // deleted.
    current.availableActions = ['COMPLETE', 'DELETE'];
    // This status is also what holds the payment back in isAwaiting.
    this.moveTo('REQUEST_TO_BE_COMPLETED');
  }

  complete(attachments: readonly DemandAttachment[]): void {
    const { current } = this;
    if (!current?.locked || !current.availableActions?.includes('COMPLETE'))
      throw malformed('this demand awaits no document');
    // Documents in error are dropped and the good ones kept, so only what was refused has to be
    // sent again.
    const kept = (current.locked.attachments ?? []).filter(({ inError }) => !inError);
    const all = [...kept, ...received(attachments, this.portfolio.today)];
    // At least one new document is needed, and kept and new ones together have to cover the case.
    // A failure here leaves the demand as it was.
    if (!attachments.length || lacksPapers(requireCase(current.locked.earlyReleaseId), all))
      throw malformed('a document is still missing');
    current.locked = { ...current.locked, attachments: all, decline: undefined };
    current.availableActions = ['DELETE'];
    this.moveTo('UNDER_REVIEW');
  }

  /** Only an early release is told why. */
  decline(comment = ''): void {
    const { current: demand } = this;
    const operation = demand && this.portfolio.operation(demand.id);
    // Nothing to decline without a current demand whose operation is still known.
    if (!operation) return;
    if (demand.locked) demand.locked.decline = { reasonIds: [12], comment: { comment } };
    // A copy goes on the list, so emptying its actions does not touch the original.
    this.declined.push({ ...demand, availableActions: [] });
    const place = 'transaction.redemptionDemand/:demandId';
    // Nothing is withheld from what is not paid.
    const asked = { cents: cents(demand.amount ?? 0) };
    // Clearing settle keeps a declined demand from being paid, and the new place points to a
    // demand looked up by its id.
    Object.assign(operation, { status: 'INVALID_REQUEST', place, asked, settle: undefined });
    this.current = undefined;
  }

  remove(): void {
    // The operation goes with the demand, so a deleted demand leaves no payment behind.
    if (this.current) this.portfolio.forget(this.current.id);
    this.current = undefined;
  }

  dropFloorValues(ids: readonly string[]): void {
    const { current } = this;
    const options = (current ? optionsIn(current) : []).filter(
      ({ id, floorValue }) => ids.includes(id) && floorValue,
    );
    // All or nothing: an unknown id, an option without a floor value or an id given twice makes
    // the lengths differ. Two mentions of one id find one option against two ids, and no deletion
    // is marked.
    if (!current || !ids.length || options.length !== ids.length)
      throw malformed('an option has no floor value to delete');
    // The app also offers those whose deletion was asked already.
    for (const option of options) option.floorValueDeletionDate ??= at(this.portfolio.today, timeNow());
    // EDIT remains although no price is awaited any more; only the deletion of floor values is
    // withdrawn.
    if (!hasFloorValue(current)) current.availableActions = ['EDIT', 'DELETE'];
  }

  /** What would happen after a demand made today. The request names no sums, so only a total has an amount. */
  simulate(request: RedemptionSimulationRequest): RedemptionEvent[] {
    const { type, inputMode, products } = request;
    const offered = this.offeredTo(request);
    // Run in every input mode, so a wrong name is refused even where the names are not used
    // afterwards.
    const named = namedOptions(products, offered);
    // Options kept by an insurer or worth nothing would not be paid from here, so they are not
    // shown in the steps.
    const own = offered.filter((option) => isAtKeeper(option) && worthOfAll([option]) > 0);
    const isTotal = inputMode === 'TOTAL' || inputMode === 'TOTAL_LOCKED';
    const { today } = this.portfolio;
    // The status SAVED means that no document is awaited, so only a floor value can leave the
    // steps undated. For a total, the lines are cut to the personal contribution first, so gross
    // and levies match what would be paid.
    const course = {
      type,
      status: 'SAVED' as const,
      askedOn: today,
      options: inputMode === 'QUALIFIED' ? named.map(([option]) => option) : own,
      hasFloorValue: named.some(([, { floorValue }]) => floorValue),
      payout: isTotal
        ? payoutOf(linesUpTo(wholeLines(own), releaseCeiling(worthOfAll(own), conditionsOf(request))))
        : undefined,
    };
    return eventsOf(course, today);
  }

  eventsOf(demand: RedemptionDemand): RedemptionEvent[] {
    // The day is the first ten characters of the creation time. Levies are read from the recorded
    // operation and count as zero where it has none, as after a decline. The call below reaches
    // the imported function, not this method.
    const course = {
      ...demand,
      askedOn: demand.creationDate.slice(0, 10),
      options: optionsIn(demand),
      hasFloorValue: hasFloorValue(demand),
      payout: {
        gross: cents(demand.amount ?? 0),
        levies: this.portfolio.operation(demand.id)?.asked?.levies ?? 0,
      },
    };
    return eventsOf(course, this.portfolio.today);
  }

  /** Each option, reduced to what this kind of demand can take of it. */
  private offeredTo(request: RedemptionSimulationRequest): Option[] {
    // Reading the conditions also checks the case, so an early release without one fails before
    // any option is listed.
    const options = optionsOf(this.portfolio, conditionsOf(request).release);
    if (request.type === 'LOCKED')
      return request.inputMode === 'TOTAL_LOCKED' ? options.map(lockedPart) : options;
    // Available parts hold nothing locked, so this mode could only give an empty result here.
    if (request.inputMode === 'TOTAL_LOCKED') throw malformed('locked savings need an early release');
    return options.map(availablePart);
  }

  /** The history shows the same status. */
  private moveTo(status: 'UNDER_REVIEW' | 'REQUEST_TO_BE_COMPLETED'): void {
    const operation = this.current && this.portfolio.operation(this.current.id);
    // The demand is changed even if its operation is no longer known.
    if (this.current) this.current.status = status;
    if (operation) operation.status = status;
  }

  private linesOf(request: RedemptionDemandRequest): Line[] {
    const { type, inputMode, products, amount } = request;
    const offered = this.offeredTo(request);
    const own = offered.filter(isAtKeeper);
    // Tested before the named options are looked at, so an account without money gets this failure
    // rather than one about an option.
    if (!worthOfAll(own)) throw new Failure(400, 'NO_AVAILABLE_ASSETS');
    const lines =
      inputMode === 'QUALIFIED'
        ? namedOptions(products, offered).map(([option, asked]) =>
            askedLine(option, asked, this.portfolio.valuationDay),
          )
        : wholeLines(own);
    // Only PARTIAL names a sum; the other modes ask for what their lines add up to.
    const wanted = inputMode === 'PARTIAL' ? cents(amount ?? 0) : sumOf(lines, (line) => line.amount);
    if (!wanted) throw malformed('nothing is asked for');

    // Whole options are never too much: they are paid up to the personal contribution.
    const isWhole = inputMode !== 'PARTIAL' && lines.every(({ unitType }) => unitType === 'TOTAL');
    // With 10,000 euros available and a ceiling of 75 percent, a partial demand for 8,000 is
    // refused because it exceeds 7,500. A total of 10,000 passes, since whole options skip the
    // test.
    const released = releaseCeiling(worthOfAll(own), conditionsOf(request));
    const ceiling = type === 'AVAILABLE' ? availableCeiling(released, this.terms) : released;
    if (!isWhole && wanted > ceiling) throw overLimit(wanted, ceiling);

    // The lines are still uncut here, so a partial demand needs the number as soon as a deductible
    // option holds money.
    const needsNumber =
      inputMode !== 'TOTAL_LOCKED' && lines.some((line) => line.amount && isDeductible(line.option));
    if (needsNumber && !request.socialSecurityNumber)
      throw malformed('the social security number is missing');
    // This is where a whole demand is limited: 10,000 euros asked with a contribution of 4,000
    // gives lines worth 4,000.
    return linesUpTo(lines, Math.min(wanted, released));
  }

  /** A document, or a price that is below its floor value. */
  private isAwaiting(lines: readonly Line[], day: Day): boolean {
    const { current } = this;
    // Read from the demand and not from the lines, because the deletion of a floor value is only
    // marked there. Zero stands for no floor.
    const floorOf = (optionId: string): number =>
      (current ? optionsIn(current) : []).find(
        ({ id, floorValueDeletionDate }) => id === optionId && !floorValueDeletionDate,
      )?.floorValue ?? 0;
    // One fund below its floor holds back the whole demand; options without a fund never wait for
    // a price.
    return (
      current?.status === 'REQUEST_TO_BE_COMPLETED' ||
      lines.some(({ option: { id, fund } }) => fund && !hasReached(floorOf(id), fund, day))
    );
  }

  private pay(id: string, lines: readonly Line[], day: Day): void {
    const operation = this.portfolio.operation(id);
    // A demand that was removed has no operation left, so a late call pays nothing.
    if (!operation) return;
    if (this.isAwaiting(lines, day)) {
      // Puts the payment back with the same lines, to be tried again with the day of the next
      // call.
      operation.settle = (later) => this.pay(id, lines, later);
      return;
    }
    for (const { option, amount } of lines) {
      if (option.type === 'BCA') {
        this.portfolio.takeBlocked(option.plan, amount);
        // This also decides what happens to the asked amount below: it is cleared only if no
        // blocked account was paid, since Object.assign ignores a source of false.
        operation.blocked = { plan: option.plan, cents: amount };
      } else {
        const lots = option.held.map(({ lot }) => lot);
        // The amount in cents decides what is taken, even for a line that was asked in units.
        this.portfolio.take(this.portfolio.successorsOf(lots), amount, day, 'RGT', id);
      }
    }
    // A blocked account has no ledger entries to give the amount.
    Object.assign(
      operation,
      { status: 'PAID', place: undefined, paidOn: addDays(this.portfolio.today, PAYMENT_DAYS) },
      !operation.blocked && { asked: undefined },
    );
    // Frees the place for the next demand, although the payment date itself still lies ahead.
    this.current = undefined;
  }
}
