/*
 * Moves savings between funds and plans, and locks released savings again. Both kinds of demand
 * end in register, which checks the lines, sets the money aside as claims, and records an
 * operation whose settle function moves the lots later. What can be offered or asked for is read
 * net of these claims, so two open demands cannot count on the same cents. Settling or removing a
 * demand closes it, and that drops its claims. Demands, claims and the last number are the state
 * kept here; lots and blocked accounts belong to the portfolio's ledger.
 */
import type { TaxDeductibility } from '@core/models/payment-values';
import type {
  AllocationUnit,
  CreatedTransfer,
  DisvestmentType,
  IssuingOption,
  ReceivingProduct,
  RelockableIssuingOptions,
  RelockableReceivingOption,
  RelockingDemandRequest,
  TransferableProducts,
  TransferDemandRequest,
  TransferIssuingOption,
  TransferRecord,
  TransferShare,
  TransferSimulation,
  TransferSimulationRequest,
} from '@core/models/transfer';
import type { TransferKind } from '@core/models/transfer-values';
import { Failure, malformed, notFound } from '../../http/failure';
import { addDays, at, timeNow, type Day } from '../day';
import { cents, euros, groupsOf, parts, sumOf, type Cents } from './amounts';
import { lockOf, managerOf, namesOf } from './answers/savings';
import { performancesOf, sharePriceOf, unitPriceOf, type Fund } from './funds';
import { compartmentOf, type Holding, type Lot, type Plan, type Scheme } from './ledger';
import {
  fundOf,
  hasReached,
  isShareholding,
  offerId,
  offersOf,
  receivingOptionOf,
  schemeOf,
  type Offer,
} from './offers';
import type { Payments } from './payments';
import { byAge, purchase, shareOut, type Portfolio } from './portfolio';
import { checkTaxAnswer, describeRelockOffer } from './reblocking';
import { checkShares } from './transfer-checks';

/**
 * Never empty by its type, so the first holding can be read without a check.
 */
type Held = readonly [Holding, ...Holding[]];

const worth = (held: readonly Holding[]): Cents => sumOf(held, (one) => one.cents);
const unitsOf = (held: readonly Holding[]): number => parts(sumOf(held, ({ units }) => units));
/**
 * The scheme goes before the fund: lots run by a scheme are shown and moved as that scheme,
 * although each also has a fund.
 */
const targetOf = ({ lot }: Holding): Fund | Scheme => lot.scheme ?? lot.fund;
/**
 * Holdings of one plan and one target share this id, which makes it the key for grouping them into
 * options.
 */
const issuingId = (holding: Holding): string => offerId(holding.lot.plan, targetOf(holding));
const isDeductible = ({ lot }: Holding): boolean => lot.subCompartment === 'ALLOWABLE_PAYMENTS';

/** What a demand takes from: at least one holding. */
const required = ([first, ...others]: readonly Holding[]): Held => {
  if (!first) throw malformed('nothing can leave that option');
  return [first, ...others];
};

const WITHOUT_UNITS: readonly AllocationUnit[] = [{ type: 'AMOUNT' }, { type: 'PERCENTAGE' }];
const UNITS: readonly AllocationUnit[] = [...WITHOUT_UNITS, { type: 'UNIT' }];

/** What a demand takes from: holdings of one fund or scheme, or a blocked account, which has none. */
interface Source {
  id: string;
  label: string;
  type: TransferIssuingOption['type'];
  plan: Plan;
  /**
   * Empty for a blocked account. Claiming, valuing and settling all rely on that to tell the two
   * cases apart.
   */
  held: readonly Holding[];
  /**
   * The most that a demand can ask for, already without what other open demands hold.
   */
  cents: Cents;
  allowed: readonly AllocationUnit[];
}

/**
 * Reads plan, target and scheme from the first holding alone, so the caller must pass holdings of
 * one option. Units are refused for a subscribed scheme, and for any scheme when relocking.
 */
const sourceOf = (held: Held, kind: 'TRANSFER' | 'RELOCKIN'): Source => {
  const [first] = held;
  const { plan, scheme } = first.lot;
  return {
    id: issuingId(first),
    label: targetOf(first).label,
    type: scheme ? 'DIRECTED_SCHEME' : 'FUND',
    plan,
    held,
    cents: worth(held),
    allowed: scheme && (scheme.subscribed || kind === 'RELOCKIN') ? WITHOUT_UNITS : UNITS,
  };
};

/** What an open demand has set aside, in a lot or in a plan's blocked account. */
interface Claim {
  demand: string;
  /**
   * Compared by identity, so it has to be the ledger's own object and not a copy.
   */
  on: Lot | Plan;
  cents: Cents;
}

/** Money on its way out of a fund, and where it goes. */
interface Move {
  kind: TransferKind;
  source: Source;
  /**
   * One entry for each line of the form; several may go to the same plan and are grouped by it in
   * the answer.
   */
  into: readonly { offer: Offer; share: TransferShare; tax?: TaxDeductibility }[];
  details?: Pick<TransferIssuingOption, 'floorValue' | 'availability' | 'frenchInvestmentCompartment'>;
}

/** Transfers between funds and plans, and reblocking. */
export class Transfers {
  /**
   * Newest first, and only the open ones: a demand leaves the list when it is settled or removed.
   */
  demands: TransferRecord[] = [];
  private claims: Claim[] = [];
  /**
   * Only ever goes up, so the number of a removed demand is not given again.
   */
  private last = 0;

  constructor(
    private readonly portfolio: Portfolio,
    private readonly payments: Payments,
    private readonly disvestmentType: DisvestmentType = 'FIFO',
  ) {}

  transferable(): TransferableProducts {
    const all = this.held();
    const accounts = this.blockedAccounts();
    // Needs open claims: holdings that cannot move for another reason do not lead to a refusal,
    // but are listed as unavailable options.
    const isAllAskedFor = this.claims.length > 0 && !all.some((one) => this.isMovable(one));
    if (!accounts.length && (!all.length || isAllAskedFor)) throw new Failure(403, 'TRANSFER_NOT_AVAILABLE');
    // Plans with only a blocked account have no holdings, so they are added from the accounts.
    const plans = new Set([...all.map(({ lot }) => lot.plan), ...accounts.map(({ plan }) => plan)]);
    return {
      additionalInformation: { disvestmentType: this.disvestmentType },
      items: [...plans].map((plan) => {
        const held = all.filter(({ lot }) => lot.plan === plan);
        const { code, label } = managerOf(plan);
        // Plans of other managers are listed as EXTERNAL, without options to take money from.
        const isOurs = code === 'KVO';
        return {
          ...namesOf(plan),
          type: isOurs ? 'INTERNAL' : 'EXTERNAL',
          blockingPeriod: lockOf(plan),
          hasInvestmentOnOldVersion: held.some(({ lot }) => lot.subCompartment === 'PERCO_INVESTMENTS'),
          accountManagerCompany: { code, label },
          partnerContractId: plan.contract,
          compartments: compartmentsOf(plan, held),
          ...(isOurs && {
            issuingInvestmentOptions: [
              ...groupsOf(held, issuingId).map(([, some]) => this.issuing(some)),
              ...accounts.filter((one) => one.plan === plan).map((one) => this.issuingAccount(one)),
            ],
          }),
        };
      }),
    };
  }

  private issuing(held: Held): IssuingOption {
    const [first] = held;
    const { plan, fund, scheme } = first.lot;
    const { valuationDay } = this.portfolio;
    // Two sets are in use below: the gains cover all holdings of the option, while amounts and
    // units that can be transferred count the movable ones alone. Availabilities put all available
    // money in one group and the rest in one group for each release day.
    const movable = held.filter((one) => this.isMovable(one));
    return {
      id: issuingId(first),
      label: targetOf(first).label,
      gainsOrLossesAmount: euros(sumOf(held, ({ gain }) => gain)),
      ...(scheme
        ? {
            type: 'DIRECTED_SCHEME',
            subscribed: scheme.subscribed,
            retirementDate: scheme.retirementDate,
          }
        : {
            type: 'FUND',
            ...figuresOf(fund, valuationDay),
            underlyingShare: shareBehind(fund, valuationDay),
          }),
      forbiddenFloorValue: !!scheme,
      authorizedAllocationUnits: [...UNITS],
      isInvestmentOptionAvailable: movable.length > 0,
      transferableSavingAmount: euros(worth(movable)),
      transferableUnits: unitsOf(movable),
      valorization: { periodicity: 'DAILY' },
      receivingProducts: this.receiving(sourceOf(held, 'TRANSFER')),
      ...(this.hasCompartments(plan)
        ? {
            frenchInvestmentCompartments: groupsOf(
              movable,
              (one) => `${compartmentOf(one.lot)} ${isDeductible(one)}`,
            ).map(([, some]) => ({
              type: compartmentOf(some[0].lot),
              isFrenchTaxFreeOpportunity: isDeductible(some[0]),
              savingAmount: euros(worth(some)),
              transferableUnits: unitsOf(some),
            })),
          }
        : {
            availabilities: groupsOf(movable, (one) => one.isAvailable || one.lot.release).map(
              ([, some]) => ({
                isAvailable: some[0].isAvailable,
                isBlockedUntilRetirement: some[0].lot.release === undefined,
                date: releaseOf(some[0]),
                amount: euros(worth(some)),
                transferableUnits: unitsOf(some),
              }),
            ),
          }),
    };
  }

  private issuingAccount(account: Source): IssuingOption {
    return {
      id: account.id,
      label: account.label,
      type: account.type,
      forbiddenFloorValue: true,
      authorizedAllocationUnits: [...account.allowed],
      isInvestmentOptionAvailable: true,
      transferableSavingAmount: euros(account.cents),
      transferableUnits: 0,
      receivingProducts: this.receiving(account),
    };
  }

  /** A retirement plan of the old kind, or one with released money, is told by availability instead. */
  private hasCompartments(plan: Plan): boolean {
    // Looks at free money net of claims, so the answer can change back to compartments once open
    // demands have set aside all that was released.
    return plan.version === 2 && !this.free().some(({ lot }) => lot.plan === plan);
  }

  /** Unlike a payment, a transfer may also buy the company's shares. */
  private transferOffers(source: Source): Offer[] {
    // Money from a plan locked until retirement may only enter a plan with the same lock; the
    // option it leaves is never offered as a target.
    const staysLocked = source.plan.lock === 'retirement';
    return offersOf(this.portfolio, true).filter(
      ({ id, plan }) =>
        id !== source.id && plan.manager === 'KVO' && (!staysLocked || plan.lock === 'retirement'),
    );
  }

  private receiving(source: Source): ReceivingProduct[] {
    return groupsOf(this.transferOffers(source), ({ plan }) => plan).map(([plan, ofPlan]) => ({
      ...namesOf(plan),
      blockingPeriod: lockOf(plan),
      receivingInvestmentOptions: ofPlan.map((offer) => receivingOptionOf(this.portfolio, offer)),
    }));
  }

  ask({ issuingProduct, receivingProduct }: TransferDemandRequest): CreatedTransfer {
    const { id, availability, frenchInvestmentCompartment, floorValue } =
      issuingProduct.issuingInvestmentOption;
    // Both filters are optional. Without them the demand takes from all movable holdings of the
    // option; with them, only from the group that transferable showed.
    const held = this.held().filter(
      (one) =>
        issuingId(one) === id &&
        this.isMovable(one) &&
        (!availability ||
          (availability.isAvailable === one.isAvailable && releaseOf(one) === availability.date)) &&
        (!frenchInvestmentCompartment ||
          (frenchInvestmentCompartment.type === compartmentOf(one.lot) &&
            !!frenchInvestmentCompartment.isFrenchTaxFreeOpportunity === isDeductible(one))),
    );
    // The blocked account has to be tried first: its id matches no holding, and required would
    // throw on the empty list. It is evaluated only when no account is found.
    const source =
      this.blockedAccounts().find((one) => one.id === id) ?? sourceOf(required(held), 'TRANSFER');
    if (source.plan.id !== issuingProduct.id) throw malformed(`"${id}" is not in "${issuingProduct.id}"`);
    // A floor is a condition on a fund's price, so neither a scheme nor a blocked account can have
    // one.
    if (floorValue !== undefined && source.type !== 'FUND') throw malformed(`"${id}" takes no floor value`);
    const offers = this.transferOffers(source);
    const into = receivingProduct.receivingInvestmentOptions.map((share) => ({
      offer: pick(offers, receivingProduct.id, share.id),
      share,
    }));
    // Staying within one plan makes it an ARBITRATION; only a change of plan makes it a TRANSFER.
    const kind = receivingProduct.id === source.plan.id ? 'ARBITRATION' : 'TRANSFER';
    const details = {
      floorValue,
      ...(availability && { availability }),
      ...(frenchInvestmentCompartment && { frenchInvestmentCompartment }),
    };
    const { common, product, option } = this.register({ kind, source, into, details });
    return { ...common, issuingProduct: { ...product, issuingInvestmentOption: option } };
  }

  simulate({ issuingProduct, receivingProducts }: TransferSimulationRequest): TransferSimulation {
    const { today } = this.portfolio;
    const { id, floorValue } = issuingProduct.issuingInvestmentOption;
    // Any holding of the option will do, since only its label is needed. Nothing is valued or set
    // aside here.
    const leaving = this.held().find((one) => issuingId(one) === id);
    const label = leaving
      ? targetOf(leaving).label
      : this.blockedAccounts().find((one) => one.id === id)?.label;
    if (!label) throw malformed('nothing can leave that option');
    return {
      transferDate: today,
      divestment: {
        ...this.sale(floorValue),
        issuingInvestmentOption: { label },
      },
      investments: [
        {
          ...this.purchase(floorValue),
          receivingInvestmentOptions: receivingProducts
            .flatMap(({ receivingInvestmentOptions }) => receivingInvestmentOptions)
            .map((option) => ({ label: this.offer(option.id).target.label })),
        },
      ],
    };
  }

  relockable(): RelockableIssuingOptions {
    // Only money that could be withdrawn now can be locked again; if there is none, the whole list
    // is refused.
    const free = this.free();
    if (!free.length) throw new Failure(403, 'TRANSFER_NOT_AVAILABLE');
    const { valuationDay } = this.portfolio;
    return {
      additionalInformation: { disvestmentType: this.disvestmentType },
      items: groupsOf(free, issuingId).map(([id, held]) => {
        const { plan, fund, scheme } = held[0].lot;
        return {
          id,
          issuingProduct: {
            ...namesOf(plan),
            conventionNumber: plan.convention,
            conventionDenomination: plan.label,
          },
          issuingInvestmentOption: {
            id,
            label: targetOf(held[0]).label,
            ...(scheme
              ? {
                  type: 'DIRECTED_SCHEME',
                  directedSchemeId: scheme.id,
                  subtype: scheme.subtype,
                  horizonType: scheme.horizonType,
                  retirementDate: scheme.retirementDate,
                  managementType: scheme.managementType,
                }
              : { type: 'FUND', ...figuresOf(fund, valuationDay) }),
            transferableSavingAmount: euros(worth(held)),
            transferableUnits: unitsOf(held),
            nextValorization: this.sale().date,
            authorizedAllocationUnits: [...UNITS],
          },
        };
      }),
    };
  }

  relockInto(id: string): RelockableReceivingOption[] {
    const from = this.free().find((one) => issuingId(one) === id);
    if (!from) throw notFound(`nothing can be locked again from "${id}"`);
    // The offers depend on the lock of the holding that was found, in the same way as in relock.
    return this.offers(from).map((offer) =>
      describeRelockOffer(this.portfolio, this.payments.catalogue, offer),
    );
  }

  relock({ issuingProduct, receivingProducts }: RelockingDemandRequest): TransferRecord {
    const { id } = issuingProduct.issuingInvestmentOption;
    const held = required(this.free().filter((one) => issuingId(one) === id));
    const offers = this.offers(held[0]);
    const into = receivingProducts.flatMap(
      ({ id: planId, receivingInvestmentOptions, frenchTaxFreeOpportunity: tax }) =>
        receivingInvestmentOptions.map((share) => ({ offer: pick(offers, planId, share.id), share, tax })),
    );
    // All answers on tax are checked before register runs, so one bad line leaves no claim and no
    // demand behind.
    for (const { offer, tax } of into) checkTaxAnswer(offer.plan, tax);
    return this.register({ kind: 'RELOCKIN', source: sourceOf(held, 'RELOCKIN'), into }).demand;
  }

  /** False for a demand that never existed. */
  remove(id: string): boolean {
    const demand = this.demands.find((one) => one.id === id);
    // A settled demand is gone from the list, but its operation may still be known to the
    // portfolio. That case goes on to the 409 below, and only an unknown id gives false.
    if (!demand && this.portfolio.operation(id)?.kind !== 'TRANSFERS') return false;
    if (!demand?.isDeletable) throw new Failure(409, 'TRANSFER_NOT_DELETABLE', 'its deadline has passed');
    // The operation goes as well as the demand; left in place, it could still settle and move the
    // savings.
    this.portfolio.forget(id);
    this.close(id);
    return true;
  }

  private close(id: string): void {
    this.demands = this.demands.filter((one) => one.id !== id);
    // Dropping the claims is all it takes to free the money, because amounts are computed from
    // them at each read.
    this.claims = this.claims.filter(({ demand }) => demand !== id);
  }

  /** Sets the money aside, the oldest or the newest first, and returns the lots that it lies in. */
  private claim(demand: string, { plan, held }: Source, total: Cents): Lot[] {
    // A blocked account has no lots, so the claim is on the plan, and the list returned is empty.
    if (!held.length) this.claims.push({ demand, on: plan, cents: total });
    const direction = this.disvestmentType === 'FIFO' ? 1 : -1;
    let left = total;
    // Copied first, since sort would reorder the caller's list.
    return [...held]
      .sort((a, b) => direction * byAge(a.lot, b.lot))
      .flatMap(({ lot, cents: inLot }) => {
        // Fills one lot after the other: 400 cents from lots of 300 and 500 take 300 and then 100.
        // Lots that are not reached get no claim and are not returned.
        const taken = Math.min(left, inLot);
        if (!taken) return [];
        left -= taken;
        this.claims.push({ demand, on: lot, cents: taken });
        return [lot];
      });
  }

  private claimed(what: Lot | Plan): Cents {
    // Adds up over all open demands, since several can take from the same lot.
    return sumOf(this.claims, ({ on, cents: taken }) => (on === what ? taken : 0));
  }

  /** The savings move when the keeper's day ends, or on the first such day on which the price has reached the floor. */
  private register({ kind, source, into, details }: Move) {
    const { portfolio } = this;
    const { today, valuationDay } = portfolio;
    const { plan } = source;
    // Undefined for a blocked account. Settling uses this to choose between selling lots and
    // taking blocked money.
    const fund = source.held[0]?.lot.fund;
    const shares = into.map(({ share }) => share);
    // Comes before the conversion to cents, which counts on each line having one figure and all
    // lines having the same unit.
    checkShares(shares, source.allowed);
    const values = this.valuesOf(shares, source);
    const total = sumOf(values, (value) => value);
    // Refuses more than the source holds, and also a total that rounds to zero, which could not be
    // divided into portions later.
    if (!total || total > source.cents) throw new Failure(400, 'TRANSFERABLE_ASSETS_LIMIT');
    this.last += 1;
    const id = `TRANSFERS-${4_000 + this.last}`;
    // Nothing is changed before this group of lines except by reading: every check that can refuse
    // the demand stands above.
    const lots = this.claim(id, source, total);
    const option = {
      id: source.id,
      label: source.label,
      type: source.type,
      amount: euros(total),
      ...details,
      divestment: this.sale(details?.floorValue),
      nextValorization: this.sale().date,
    };
    const product = { ...namesOf(plan), conventionNumber: plan.convention };
    const common: Omit<TransferRecord, 'issuingProducts'> = {
      id,
      type: kind,
      status: 'SAVED',
      date: today,
      time: timeNow(),
      isDeletable: true,
      deadlineTime: at(today, '23:59:00'),
      receivingProducts: groupsOf(into, ({ offer }) => offer.plan).map(([target, some]) => ({
        ...namesOf(target),
        family: target.family,
        frenchTaxFreeOpportunity: some[0].tax,
        receivingInvestmentOptions: some.map(({ offer, share }) => ({
          ...share,
          label: offer.target.label,
          type: schemeOf(offer) ? 'DIRECTED_SCHEME' : 'FUND',
          fundId: fundOf(offer)?.id,
          investment: this.purchase(details?.floorValue),
        })),
      })),
    };
    const demand = { ...common, issuingProducts: [{ ...product, issuingInvestmentOptions: [option] }] };
    // Put in front to keep the newest demand first.
    this.demands.unshift(demand);

    const operation = portfolio.record({
      id,
      kind: 'TRANSFERS',
      askedOn: today,
      status: 'SAVED',
      nature: kind,
      asked: { cents: total, from: source.held[0] && targetOf(source.held[0]) },
      ...(kind === 'RELOCKIN' && { place: 'transfer.relockingInvestment' }),
    });
    const settle = (day: Day): void => {
      if (fund && !hasReached(details?.floorValue ?? 0, fund, valuationDay)) {
        // Puts itself back to be tried again. The demand stays open and its claims stay in force
        // while it waits.
        operation.settle = settle;
        return;
      }
      // A withdrawal may have taken a part meanwhile: the rest is spread as it was asked for.
      const left = fund ? Math.min(total, portfolio.worthOf(lots, day)) : total;
      // The weights are percentages of what was asked: lines of 300 and 100 cents weigh 75 and 25,
      // also when less than 400 is left.
      const portions = shareOut(
        left,
        values.map((value) => (value * 100) / total),
      );
      for (const [index, { offer }] of into.entries()) {
        const wanted = portions[index] ?? 0;
        // Blocked money has no lots to sell: it leaves the plan's account and buys new lots in the
        // target directly.
        if (!fund) {
          portfolio.takeBlocked(plan, wanted);
          const payment = { origin: 'RSB', cents: wanted, into: [[offer.target, 100]] } as const;
          portfolio.ledger.lots.push(...purchase(offer.plan, day, payment, id));
          continue;
        }
        // Takes from the claimed lots only, so the choice of oldest or newest made when asking
        // still holds on the day of settling.
        const exits = portfolio.take(lots, wanted, day, 'TRF', id);
        portfolio.reinvest(exits, [[offer.plan, offer.target, 100]], kind === 'RELOCKIN' ? 'renew' : 'keep');
        // An employer's match is added only when locking again, and only for offers that the
        // catalogue names as matched.
        if (kind === 'RELOCKIN' && this.payments.catalogue.isMatched(offer))
          portfolio.ledger.lots.push(...this.payments.match(offer, wanted, day, id));
      }
      // Nothing left means that the lots were emptied before this day, and the operation ends as
      // CANCELED instead of COMPLETED.
      Object.assign(
        operation,
        { place: undefined },
        left ? { status: 'COMPLETED', asked: undefined } : { status: 'CANCELED' },
      );
      // Closed last: until the money has moved, the claims keep it from being offered again.
      this.close(id);
    };
    // Set after record has returned, because settle itself writes to that operation.
    operation.settle = settle;
    return { demand, common, product, option };
  }

  /** Their sum is rounded, not each line: a whole source can be asked for in any number of parts. */
  private valuesOf(shares: readonly TransferShare[], { held, cents: whole }: Source): Cents[] {
    // A form takes four decimals.
    const units = Math.floor(sumOf(held, (one) => one.units) / 10) / 10_000;
    // Running sums, from which each line gets the difference. For 1,001 cents at 33, 33 and 34 %,
    // the sums 330, 661 and 1,001 give 330, 331 and 340; rounding each line alone would lose a
    // cent.
    let part = 0;
    let total = 0;
    return shares.map(({ amount, rate, unit = 0 }) => {
      // Amounts are exact already and skip the running sums. Lines are never mixed, as checkShares
      // allows one unit for all.
      if (amount) return cents(amount);
      part += rate === undefined ? unit / units : rate / 100;
      const before = total;
      total = Math.round(whole * part);
      return total - before;
    });
  }

  private offer(id: string): Offer {
    // Searches by option alone, without regard to the plan or to where the money comes from,
    // unlike pick.
    const offer = offersOf(this.portfolio, true).find((one) => one.id === id);
    if (!offer) throw malformed(`no plan takes money into "${id}"`);
    return offer;
  }

  /** What is locked until retirement can only go where it stays locked. */
  private offers({ lot }: Holding): Offer[] {
    // A release day on the lot means it is not bound to retirement, so it may go to any plan of
    // this manager.
    return offersOf(this.portfolio).filter(
      ({ plan }) => plan.manager === 'KVO' && (lot.release !== undefined || plan.lock === 'retirement'),
    );
  }

  /** Without what open demands have set aside. */
  private held(): Holding[] {
    const { ledger, valuationDay, today } = this.portfolio;
    return ledger.holdingsAt(valuationDay, today).flatMap((holding) => {
      // Units and gain shrink with the money: of 1,000 cents in 5,000 units, a claim of 400 leaves
      // 600 cents and 3,000 units. A holding claimed in full disappears, which also avoids
      // dividing by zero.
      const left = holding.cents - this.claimed(holding.lot);
      if (left <= 0) return [];
      const share = (whole: number) => Math.round((whole * left) / holding.cents);
      return [{ ...holding, cents: left, units: share(holding.units), gain: share(holding.gain) }];
    });
  }

  private blockedAccounts(): Source[] {
    const { ledger } = this.portfolio;
    return ledger.plans.flatMap((plan): Source[] => {
      const left = ledger.blockedIn(plan) - this.claimed(plan);
      // Made up from the plan, since the account has no target to build an id from. ask finds the
      // account by this same id.
      const id = `${plan.id}.0`;
      return left > 0
        ? [{ id, label: plan.label, type: 'BCA', plan, held: [], cents: left, allowed: WITHOUT_UNITS }]
        : [];
    });
  }

  private free(): Holding[] {
    return this.held().filter((one) => one.isAvailable && this.isMovable(one));
  }

  private isMovable({ lot }: Holding): boolean {
    // A lot without a first transfer day can move at once; otherwise that day itself already
    // counts.
    return lot.plan.manager === 'KVO' && (!lot.transferFrom || lot.transferFrom <= this.portfolio.today);
  }

  private sale(floorValue?: number) {
    return this.step(1, floorValue);
  }

  private purchase(floorValue?: number) {
    return this.step(3, floorValue);
  }

  /** Nobody knows when a floor value will be reached. */
  private step(inDays: number, floorValue?: number) {
    // A sale is dated one day ahead and a purchase three. With a floor value the date is left
    // undefined, though a floor of 0 counts as one too.
    const date = floorValue === undefined ? addDays(this.portfolio.today, inDays) : undefined;
    return { date, status: 'ESTIMATED' as const };
  }
}

function pick(offers: readonly Offer[], planId: string, id: string): Offer {
  const offer = offers.find((one) => one.id === id && one.plan.id === planId);
  // The option and the plan must both match, so an option named under the wrong plan is refused.
  if (!offer) throw malformed(`"${id}" of "${planId}" is not offered for this option`);
  // Compared with false on purpose: an offer of a fund has no scheme, gives undefined here and
  // passes.
  if (schemeOf(offer)?.subscribed === false) throw malformed(`the scheme "${id}" is not subscribed`);
  return offer;
}

/** A subscribed scheme also manages the voluntary part of an insurer's contract, even an empty one. */
function compartmentsOf({ schemes }: Plan, held: readonly Holding[]) {
  const scheme = schemes?.find(({ subscribed }) => subscribed);
  const types = new Set(held.map(({ lot }) => compartmentOf(lot)));
  // Added to a set, so it appears once whether or not a holding already brought it.
  if (scheme) types.add('VOLUNTARY_INVESTMENT');
  return [...types].map((type) => ({
    type: type === 'VOLUNTARY_INVESTMENT' ? 'PER_INVESTMENTS' : type,
    directedSchemeId: scheme?.id,
    directedSchemeSubscription: !!scheme,
  }));
}

/** The floor value of a company's fund is set on the price of its share. */
const shareBehind = (fund: Fund, day: Day): IssuingOption['underlyingShare'] =>
  isShareholding(fund)
    ? { lastValue: { type: 'CLOSING_PRICE', amount: euros(sharePriceOf(fund, day)), date: day } }
    : undefined;

/** Absent for money that can be taken out already, or only at retirement. */
const releaseOf = ({ lot, isAvailable }: Holding): Day | undefined => (isAvailable ? undefined : lot.release);

/**
 * Shared by the lists for transfers and for relocking, so that a fund shows the same figures in
 * both on the same valuation day.
 */
const figuresOf = (fund: Fund, day: Day) => ({
  fundId: fund.id,
  assetClass: fund.assetClass,
  levelOfRisk: fund.risk,
  esgAllocationCode: fund.esg,
  ...performancesOf(fund, day),
  lastValue: { amount: unitPriceOf(fund, day), date: day },
});
