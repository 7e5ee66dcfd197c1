import type { TaxDeductibility } from '@core/models/payment-values';
import type {
  AllocationUnit,
  CreatedTransfer,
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
import { Failure } from '../../http/failure';
import { addDays, at, type Day } from '../day';
import { cents, euros, groupsOf, parts, sumOf, type Cents } from './amounts';
import { lockOf, managerOf, namesOf } from './answers/savings';
import { performanceOver, priceOf, type Fund } from './funds';
import { compartmentOf, type Holding, type Scheme } from './ledger';
import { fundOf, offerId, offersOf, receivingOptionOf, schemeOf, type Offer } from './offers';
import type { Payments } from './payments';
import { shareOut, type Portfolio } from './portfolio';

type Held = readonly [Holding, ...Holding[]];

const worth = (held: readonly Holding[]): Cents => sumOf(held, (one) => one.cents);
const unitsOf = (held: readonly Holding[]): number => parts(sumOf(held, ({ units }) => units));
const targetOf = ({ lot }: Holding): Fund | Scheme => lot.scheme ?? lot.fund;
const issuingId = (holding: Holding): string => offerId(holding.lot.plan, targetOf(holding));
const isDeductible = ({ lot }: Holding): boolean => lot.subCompartment === 'ALLOWABLE_PAYMENTS';

/** What a demand takes from: at least one holding. */
const required = ([first, ...others]: readonly Holding[]): Held => {
  if (!first) throw new Failure(400, 'invalid_request', 'nothing can leave that option');
  return [first, ...others];
};

const UNITS: readonly AllocationUnit[] = [{ type: 'AMOUNT' }, { type: 'PERCENTAGE' }, { type: 'UNIT' }];

/** Money on its way out of a fund, and where it goes. */
interface Move {
  kind: TransferKind;
  held: Held;
  into: readonly { offer: Offer; share: TransferShare; tax?: TaxDeductibility }[];
  details?: Pick<TransferIssuingOption, 'floorValue' | 'availability' | 'frenchInvestmentCompartment'>;
}

/** Transfers between funds and plans, and reblocking. */
export class Transfers {
  demands: TransferRecord[] = [];
  private last = 0;

  constructor(
    private readonly portfolio: Portfolio,
    private readonly payments: Payments,
  ) {}

  transferable(): TransferableProducts {
    const all = this.held();
    if (!all.length) throw new Failure(403, 'TRANSFER_NOT_AVAILABLE');
    return {
      additionalInformation: { disvestmentType: 'FIFO' },
      items: groupsOf(all, ({ lot }) => lot.plan).map(([plan, held]) => {
        const { code, label } = managerOf(plan);
        const isOurs = code === 'KVO';
        return {
          ...namesOf(plan),
          type: isOurs ? 'INTERNAL' : 'EXTERNAL',
          blockingPeriod: lockOf(plan),
          hasInvestmentOnOldVersion: held.some(({ lot }) => lot.subCompartment === 'PERCO_INVESTMENTS'),
          accountManagerCompany: { code, label },
          partnerContractId: plan.contract,
          compartments: groupsOf(held, ({ lot }) => compartmentOf(lot)).map(([type]) => ({
            type: type === 'VOLUNTARY_INVESTMENT' ? 'PER_INVESTMENTS' : type,
            directedSchemeSubscription: false,
          })),
          ...(isOurs && {
            issuingInvestmentOptions: groupsOf(held, issuingId).map(([, some]) => this.issuing(some)),
          }),
        };
      }),
    };
  }

  private issuing(held: Held): IssuingOption {
    const [first] = held;
    const { plan, fund, scheme } = first.lot;
    const { valuationDay } = this.portfolio;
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
        : { type: 'FUND', ...figuresOf(fund, valuationDay) }),
      forbiddenFloorValue: !!scheme,
      authorizedAllocationUnits: [...UNITS],
      isInvestmentOptionAvailable: movable.length > 0,
      transferableSavingAmount: euros(worth(movable)),
      transferableUnits: unitsOf(movable),
      valorization: { periodicity: 'DAILY' },
      receivingProducts: this.receiving(first),
      ...(plan.family === 'PER'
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
            availabilities: groupsOf(movable, releaseOf).map(([date, some]) => ({
              isAvailable: date === undefined,
              isBlockedUntilRetirement: false,
              date,
              amount: euros(worth(some)),
              transferableUnits: unitsOf(some),
            })),
          }),
    };
  }

  private receiving(from: Holding): ReceivingProduct[] {
    const offers = this.offers(from).filter(({ target }) => target !== targetOf(from));
    return groupsOf(offers, ({ plan }) => plan).map(([plan, ofPlan]) => ({
      ...namesOf(plan),
      blockingPeriod: lockOf(plan),
      receivingInvestmentOptions: ofPlan.map((offer) => receivingOptionOf(this.portfolio, offer)),
    }));
  }

  ask({ issuingProduct, receivingProduct }: TransferDemandRequest): CreatedTransfer {
    const { id, availability, frenchInvestmentCompartment, floorValue } =
      issuingProduct.issuingInvestmentOption;
    const held = this.held().filter(
      (one) =>
        issuingId(one) === id &&
        this.isMovable(one) &&
        (!availability ||
          (availability.isAvailable ? one.isAvailable : releaseOf(one) === availability.date)) &&
        (!frenchInvestmentCompartment ||
          (frenchInvestmentCompartment.type === compartmentOf(one.lot) &&
            !!frenchInvestmentCompartment.isFrenchTaxFreeOpportunity === isDeductible(one))),
    );
    const leaving = required(held);
    const into = receivingProduct.receivingInvestmentOptions.map((share) => ({
      offer: this.offer(share.id),
      share,
    }));
    const kind = into.every(({ offer }) => offer.plan === leaving[0].lot.plan) ? 'ARBITRATION' : 'TRANSFER';
    const details = {
      floorValue,
      ...(availability && { availability }),
      ...(frenchInvestmentCompartment && { frenchInvestmentCompartment }),
    };
    const { common, product, option } = this.register({ kind, held: leaving, into, details });
    return { ...common, issuingProduct: { ...product, issuingInvestmentOption: option } };
  }

  simulate({ issuingProduct, receivingProducts }: TransferSimulationRequest): TransferSimulation {
    const { today } = this.portfolio;
    const { id } = issuingProduct.issuingInvestmentOption;
    const leaving = this.held().find((one) => issuingId(one) === id);
    return {
      transferDate: today,
      divestment: {
        ...this.sale(),
        issuingInvestmentOption: { label: leaving ? targetOf(leaving).label : '' },
      },
      investments: [
        {
          ...this.purchase(),
          receivingInvestmentOptions: receivingProducts
            .flatMap(({ receivingInvestmentOptions }) => receivingInvestmentOptions)
            .map((option) => ({ label: this.offer(option.id).target.label })),
        },
      ],
    };
  }

  relockable(): RelockableIssuingOptions {
    const free = this.free();
    if (!free.length) throw new Failure(403, 'TRANSFER_NOT_AVAILABLE');
    const { valuationDay } = this.portfolio;
    return {
      additionalInformation: { disvestmentType: 'FIFO' },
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
    if (!from) throw new Failure(404, 'NOT_FOUND', `nothing can be locked again from "${id}"`);
    return this.offers(from).map((offer) => {
      const { plan } = offer;
      const scheme = schemeOf(offer);
      return {
        receivingInvestmentProduct: {
          ...namesOf(plan),
          family: plan.family,
          frenchTaxFreeOpportunity: { status: plan.family === 'PER', types: ['STANDARD', 'NONE'] },
          blockingPeriod: lockOf(plan),
        },
        receivingInvestmentOption: {
          ...receivingOptionOf(this.portfolio, offer),
          employerContribution: plan.code !== 'RSP',
          availability: { type: plan.lock === 'retirement' ? 'RETIREMENT' : 'DATE' },
          blockingPeriod: lockOf(plan),
          specificities: scheme ? [] : [...(fundOf(offer)?.tags ?? [])],
        },
      };
    });
  }

  relock({ issuingProduct, receivingProducts }: RelockingDemandRequest): TransferRecord {
    const { id } = issuingProduct.issuingInvestmentOption;
    return this.register({
      kind: 'RELOCKIN',
      held: required(this.free().filter((one) => issuingId(one) === id)),
      into: receivingProducts.flatMap(({ receivingInvestmentOptions, frenchTaxFreeOpportunity: tax }) =>
        receivingInvestmentOptions.map((share) => ({ offer: this.offer(share.id), share, tax })),
      ),
    }).demand;
  }

  remove(id: string): boolean {
    const demand = this.demands.find((one) => one.id === id);
    if (!demand) return false;
    this.portfolio.forget(id);
    this.demands = this.demands.filter((one) => one !== demand);
    return true;
  }

  /** The savings move when the keeper's day ends, or on the first such day on which the price has reached the floor. */
  private register({ kind, held, into, details }: Move) {
    const { portfolio } = this;
    const { today, valuationDay } = portfolio;
    const { plan, fund } = held[0].lot;
    const values = this.valuesOf(
      into.map(({ share }) => share),
      held,
    );
    const total = sumOf(values, (value) => value);
    if (!total || total > worth(held)) throw new Failure(400, 'TRANSFERABLE_ASSETS_LIMIT');
    this.last += 1;
    const id = `TRANSFERS-${4_000 + this.last}`;
    const option = {
      id: issuingId(held[0]),
      label: targetOf(held[0]).label,
      type: held[0].lot.scheme ? ('DIRECTED_SCHEME' as const) : ('FUND' as const),
      amount: euros(total),
      ...details,
      divestment: this.sale(),
      nextValorization: this.sale().date,
    };
    const product = { ...namesOf(plan), conventionNumber: plan.convention };
    const common: Omit<TransferRecord, 'issuingProducts'> = {
      id,
      type: kind,
      status: 'SAVED',
      date: today,
      time: '10:15:00',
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
          investment: this.purchase(),
        })),
      })),
    };
    const demand = { ...common, issuingProducts: [{ ...product, issuingInvestmentOptions: [option] }] };
    this.demands.unshift(demand);

    const operation = portfolio.record({
      id,
      kind: 'TRANSFERS',
      askedOn: today,
      status: 'SAVED',
      nature: kind,
      asked: { cents: total, from: targetOf(held[0]) },
      ...(kind === 'RELOCKIN' && { place: 'transfer.relockingInvestment' }),
    });
    const settle = (day: Day): void => {
      if (priceOf(fund, valuationDay) < (details?.floorValue ?? 0) * 10_000) {
        operation.settle = settle;
        return;
      }
      for (const [index, { offer }] of into.entries()) {
        const wanted = values[index] ?? 0;
        const lots = held.map(({ lot }) => lot);
        const exits = portfolio.take(lots, wanted, day, 'TRF', id);
        portfolio.reinvest(exits, [[offer.plan, offer.target, 100]], kind === 'RELOCKIN' ? 'renew' : 'keep');
        if (kind === 'RELOCKIN') portfolio.ledger.lots.push(...this.payments.match(offer, wanted, day, id));
      }
      Object.assign(operation, { status: 'COMPLETED', asked: undefined, place: undefined });
      this.demands = this.demands.filter((one) => one !== demand);
    };
    operation.settle = settle;
    return { demand, common, product, option };
  }

  private valuesOf(shares: readonly TransferShare[], held: Held): Cents[] {
    const whole = worth(held);
    const rates = shares.map(({ rate }) => rate ?? 0);
    if (sumOf(rates, (rate) => rate) === 100) return shareOut(whole, rates);
    return shares.map(({ amount, rate, unit }) => {
      if (amount) return cents(amount);
      return Math.round(rate === undefined ? ((unit ?? 0) * whole) / unitsOf(held) : (whole * rate) / 100);
    });
  }

  private offer(id: string): Offer {
    const offer = offersOf(this.portfolio).find((one) => one.id === id);
    if (!offer) throw new Failure(400, 'invalid_request', `no plan takes money into "${id}"`);
    return offer;
  }

  /** What is locked until retirement can only go where it stays locked. */
  private offers({ lot }: Holding): Offer[] {
    return offersOf(this.portfolio).filter(
      ({ plan }) => plan.manager === 'KVO' && (lot.release !== undefined || plan.lock === 'retirement'),
    );
  }

  private held(): Holding[] {
    const { ledger, valuationDay, today } = this.portfolio;
    return ledger.holdingsAt(valuationDay, today);
  }

  private free(): Holding[] {
    return this.held().filter((one) => one.isAvailable && this.isMovable(one));
  }

  private isMovable({ lot }: Holding): boolean {
    return lot.plan.manager === 'KVO' && (!lot.transferFrom || lot.transferFrom <= this.portfolio.today);
  }

  private sale() {
    return { date: addDays(this.portfolio.today, 1), status: 'ESTIMATED' as const };
  }

  private purchase() {
    return { date: addDays(this.portfolio.today, 3), status: 'ESTIMATED' as const };
  }
}

/** Absent for money that can be taken out already. */
const releaseOf = ({ lot, isAvailable }: Holding): Day | undefined => (isAvailable ? undefined : lot.release);

const figuresOf = (fund: Fund, day: Day) => ({
  fundId: fund.id,
  assetClass: fund.assetClass,
  levelOfRisk: fund.risk,
  esgAllocationCode: fund.esg,
  percentagePerformance1year: performanceOver(fund, 1, day),
  percentagePerformance3years: performanceOver(fund, 3, day),
  percentagePerformance5years: performanceOver(fund, 5, day),
  lastValue: { amount: { value: priceOf(fund, day) / 10_000, currencyCode: 'EUR' }, date: day },
});
