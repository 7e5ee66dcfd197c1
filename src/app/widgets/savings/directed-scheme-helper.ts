import type { TranslateService } from '@ngx-translate/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper, DateInput } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import type { Amount } from '@core/models/common';
import type { FundAlertOption } from '@core/models/fund';
import { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { SavedFund } from '@core/models/saving';
import { ValueOf, valueSet } from '@core/models/value-set';

/** What the date of a directed scheme stands for. */
export const DirectedSchemeHorizonType = valueSet('PROJECT', 'RETIREMENT', 'HORIZON', 'WITHDRAWAL');
export type DirectedSchemeHorizonType = ValueOf<typeof DirectedSchemeHorizonType>;

const AMOUNTS = ['amount', 'availableAmount', 'lockedInAmount'] as const;
/** What can be sold has another name in the funds of a scheme. */
const UNITS = ['units', 'availableUnits', 'availableSavingUnits', 'lockedInUnits'] as const;

/** What somebody has of a fund or of a scheme. */
type Holding = Partial<
  Record<(typeof AMOUNTS)[number] | 'gainsOrLossesAmount', Amount> & Record<(typeof UNITS)[number], number>
>;
type HeldFund = Holding & { id: string | number };
type Scheme = Holding & { directedSchemeId?: string; adhesionFundList?: readonly HeldFund[] };
type List<T> = readonly T[] | null | undefined;

/** In the savings model a fund's value and period are always there, but may be empty. */
type SchemeFund = Omit<SavedFund, 'lastValue' | 'minimumInvestmentPeriod' | 'availabilities'> & {
  lastValue?: Partial<SavedFund['lastValue']>;
  minimumInvestmentPeriod?: Partial<SavedFund['minimumInvestmentPeriod']>;
};
interface AlertOption {
  lastValuationDate?: DateInput;
  lastValuationAmount?: Amount | null;
}

/** A fund of a directed scheme, as the lists of funds show it; `O` is the caller's record of an alert option. */
export interface DirectedSchemeFundLine<O = FundAlertOption> {
  id: number;
  order: number;
  title: string;
  fundAlertFormFundTitle: string;
  valuePart?: { amount?: number; date?: string };
  fundAlertFormPartValue: string;
  assetsClass?: AssetClass;
  levelOfRisk?: number;
  /** In percent. */
  performances: Pick<
    SavedFund,
    'percentagePerformance1year' | 'percentagePerformance3years' | 'percentagePerformance5years'
  >;
  minimumInvestmentPeriod?: number;
  minimumInvestmentPeriodLabel?: string;
  periodUnit?: InvestmentPeriodUnit;
  amount: number;
  shares: number;
  gainOrLoss: number | null;
  fundAlertOption?: O;
  esgAllocationCode?: string;
  isBlocked: boolean;
}

export interface AssetsClassGroup {
  assetsClass?: AssetClass;
  fundIds: number[];
  amount: number;
}

type Translator = Pick<TranslateService, 'instant'>;
interface AmountFormatter {
  transform(value: number | null | undefined): string;
}

/** Managed allocations whose funds the keeper chooses. */
export class DirectedSchemeHelper {
  /** The employee's own date ("my retirement date") unless `generic`. */
  static getRetirementDateLabelKey(horizonType?: string | null, generic = false): string | undefined {
    if (!horizonType || !(horizonType in DirectedSchemeHorizonType)) return undefined;
    return `component.directed-scheme.${generic ? '' : 'my-'}${horizonType.toLowerCase()}-date`;
  }

  /** One scheme that is held in several places. */
  static mergeDirectedScheme<S extends Scheme>(a: S, b: S): S {
    const adhesionFundList = DirectedSchemeHelper.mergeFunds(a.adhesionFundList, b.adhesionFundList);
    return { ...addHolding(a, b), adhesionFundList };
  }

  /** The funds of both lists, those of the first one first. */
  static mergeFunds<F extends HeldFund>(a: List<F>, b: List<F>): F[] {
    const funds = new Map((a ?? []).map((fund) => [fund.id, fund]));
    for (const fund of b ?? []) {
      const known = funds.get(fund.id);
      funds.set(fund.id, known ? addHolding({ ...known, gainsOrLossesAmount: gainOf(known) }, fund) : fund);
    }
    return [...funds.values()];
  }

  static buildInvestmentOptionsByDirectedSchemesIds<S extends Scheme>(
    options: readonly S[],
  ): Map<string | undefined, S> {
    const schemes = new Map<string | undefined, S>();
    for (const option of options) {
      const known = schemes.get(option.directedSchemeId);
      const scheme = known ? DirectedSchemeHelper.mergeDirectedScheme(known, option) : option;
      schemes.set(option.directedSchemeId, scheme);
    }
    return schemes;
  }

  /** The scheme "123-45-9" belongs to the plan "123-45". */
  static getDSByProductId<S extends Pick<Scheme, 'directedSchemeId'>>(
    productId: string,
    schemes: readonly S[],
  ): S[] {
    return schemes.filter(
      ({ directedSchemeId }) => directedSchemeId?.split('-').slice(0, 2).join('-') === productId,
    );
  }

  /** The funds as lines of a list, and what they are worth by asset class. */
  static byFcpAndByAssetClassesFromAdhesionFundList<O extends AlertOption>(
    funds: List<SchemeFund>,
    alertOptions: ReadonlyMap<number, O>,
    translate: Translator,
    contextUnit: AmountFormatter,
  ): { byFcps: DirectedSchemeFundLine<O>[]; byAssetClasses: AssetsClassGroup[] } {
    const byFcps = (funds ?? []).map((fund) => buildLine(fund, alertOptions, translate, contextUnit));
    const groups = new Map<AssetClass | undefined, AssetsClassGroup>();
    for (const { id, assetsClass, amount } of byFcps) {
      const { fundIds, amount: sum } = groups.get(assetsClass) ?? { fundIds: [], amount: 0 };
      groups.set(assetsClass, {
        assetsClass,
        fundIds: [...new Set([...fundIds, id])],
        amount: AmountHelper.sum([sum, amount]),
      });
    }
    return { byFcps, byAssetClasses: [...groups.values()] };
  }
}

const gainOf = ({ gainsOrLossesAmount }: Holding): Amount => gainsOrLossesAmount ?? { value: 0 };

/** What is missing in `b` adds nothing, what is missing in `a` counts as nothing. */
function addHolding<H extends Holding>(a: H, b: Holding): H {
  const sum: Holding = {};
  for (const key of AMOUNTS) sum[key] = AmountHelper.sum2Amounts(a[key], b[key]);
  for (const key of UNITS) sum[key] = b[key] ? AmountHelper.sum([a[key], b[key]]) : a[key];
  // A gain of 0 says nothing where no gain is known.
  if (b.gainsOrLossesAmount?.value)
    sum.gainsOrLossesAmount = AmountHelper.sum2Amounts(a.gainsOrLossesAmount, b.gainsOrLossesAmount);
  return { ...a, ...sum };
}

function buildLine<O extends AlertOption>(
  fund: SchemeFund,
  alertOptions: ReadonlyMap<number, O>,
  translate: Translator,
  contextUnit: AmountFormatter,
): DirectedSchemeFundLine<O> {
  const id = parseInt(String(fund.id), 10);
  const option = alertOptions.get(id);
  const { label, lastValue, minimumInvestmentPeriod: period, gainsOrLossesAmount: gain } = fund;
  return {
    id,
    order: 0,
    title: label,
    fundAlertFormFundTitle: String(
      translate.instant('component.fund-alert-management.form.fund-name', { fundName: escapeHtml(label) }),
    ),
    valuePart: lastValue?.amount && { amount: lastValue.amount.value ?? undefined, date: lastValue.date },
    // Without its day a value says nothing.
    fundAlertFormPartValue: option?.lastValuationDate
      ? String(
          translate.instant('component.fund-alert-management.form.part-value-info', {
            date: DateHelper.createDate(option.lastValuationDate).format('L'),
            partValue: contextUnit.transform(option.lastValuationAmount?.value),
          }),
        )
      : '',
    assetsClass: fund.assetClass && AssetClass[fund.assetClass],
    levelOfRisk: fund.levelOfRisk,
    performances: {
      percentagePerformance1year: fund.percentagePerformance1year,
      percentagePerformance3years: fund.percentagePerformance3years,
      percentagePerformance5years: fund.percentagePerformance5years,
    },
    minimumInvestmentPeriod: period?.value,
    minimumInvestmentPeriodLabel: period?.unit,
    periodUnit: period?.unit && InvestmentPeriodUnit[period.unit],
    amount: fund.amount?.value ?? 0,
    shares: fund.units ?? 0,
    gainOrLoss: gain?.value === null ? null : (gain?.value ?? 0),
    fundAlertOption: option,
    esgAllocationCode: fund.esgAllocationCode,
    isBlocked: false,
  };
}
