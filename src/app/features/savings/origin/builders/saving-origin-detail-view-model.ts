/*
 * Derives from a saving the amounts held by origin, then the single lines behind them and the
 * options of a filter on origin. buildDetail is the source: it turns plans into compartments and
 * merges equal ones, and the lines, the options and the check for savings in a tab all start from
 * that detail. Merging works on copies, so the saving isn't changed, and the service keeps no
 * state of its own between calls.
 */
import { inject, Injectable } from '@angular/core';
import { sortBy } from 'es-toolkit';
import { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ProductHelper } from '@widgets/savings/product-helper';
import { Maybe, planTitle } from '../../builders/plans';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import { mergeBy } from '../../composition/builders/composition-merge';
import type { SavingDetailModel } from '../../models/saving-detail';
import type { CompartmentVm, ProductVm, SavingsVm } from '../../models/savings';
import type { ChipFilterOption } from '../models/chip-filter-option';
import type {
  SavingOriginCompartment,
  SavingOriginDetail,
  SavingOriginLine,
  SavingOriginSubCompartment,
} from '../models/saving-origin';
import { compartmentsOfTab } from './origin-entries';

/**
 * The option that starts out selected; only long lists have it.
 */
export const ALL_ORIGINS = 'all-origins';
/**
 * A heading above the sub-origins, passed along as an option that can't be chosen.
 */
export const VOLUNTARY_INVESTMENT_DISABLED = 'VOLUNTARY_INVESTMENT-disabled';
export const PERCO_INVESTMENTS_HAS_PER = 'PERCO_INVESTMENTS-ancien';
export const PERCO_INVESTMENTS_HAS_PER_OLD_VERSION = 'PERCO_INVESTMENTS-per-old-version';
export const PERCO_INVESTMENTS_HAS_PER_LIST = 'PERCO_INVESTMENTS-ancien-2';
/**
 * The same text as the origin itself, so calculateOriginLabel arrives at this key by returning the
 * origin unchanged.
 */
export const PERCO_INVESTMENTS_HAS_PER_LIST_OLD_VERSION = 'PERCO_INVESTMENTS';

const TEXTS = 'component.saving-investments.origin';
const VOLUNTARY = 'VOLUNTARY_INVESTMENT';
const PERCO = 'PERCO_INVESTMENTS';
/** More options than this make a list, with "all origins" and a heading. */
const MAX_SHORT_LIST = 4;
const SUB_ORIGINS = [
  'PEE_INVESTMENTS',
  PERCO,
  PERCO_INVESTMENTS_HAS_PER,
  'PER_INVESTMENTS',
  'ALLOWABLE_PAYMENTS',
];
/**
 * Options are sorted by their index in this list. A value missing here has index -1 and would come
 * before ALL_ORIGINS, so a new origin needs a place in it.
 */
const OPTION_ORDER = [
  ALL_ORIGINS,
  'EMPLOYEE_SAVINGS',
  'COMPULSORY_CONTRIBUTIONS',
  VOLUNTARY,
  VOLUNTARY_INVESTMENT_DISABLED,
  ...SUB_ORIGINS,
];

/** Explains where the savings come from: amounts by origin, their lines, and the options of the origin filter. */
@Injectable({ providedIn: 'root' })
export class SavingOriginDetailViewModel {
  private readonly products = inject(SavingProductViewmodel);

  /**
   * A saving without plans gives null, unlike the lookup of one product, which gives a detail
   * without compartments when no plan matches.
   */
  buildSavingOriginDetail(saving: Maybe<SavingsVm>): SavingOriginDetail | null {
    return saving?.items.length ? this.buildDetail(saving, saving.items) : null;
  }

  /** `key` is a plan's id, or the title that retirement plans share. */
  buildSavingOriginDetailForOneProduct(
    saving: Maybe<SavingsVm>,
    family: string,
    key: string,
  ): SavingOriginDetail | null {
    // A title counts for the retirement family only, and all plans that share it are taken
    // together. The family must match in either case, so a PEE plan answers to its id alone.
    const matches = (plan: ProductVm) =>
      plan.family === family &&
      (plan.id === key || (family === ProductHelper.PER && planTitle(plan) === key));
    return saving ? this.buildDetail(saving, saving.items.filter(matches)) : null;
  }

  hasSavingByOrigin(
    detail: Maybe<SavingOriginDetail>,
    tab: SavingTraceOrigin = SavingTraceOrigin.TOTAL,
  ): boolean {
    // One positive sub-origin is enough, even when the amount of its compartment is 0. Without a
    // detail the answer is false.
    return (detail ? compartmentsOfTab(detail, tab) : [])
      .flatMap((entry) => [entry, ...entry.subCompartments])
      .some(({ savingAmount }) => savingAmount > 0);
  }

  /** The end of the origin's translation key. */
  calculateOriginLabel(origin: string, hasPER: Maybe<boolean>, oldVersion?: boolean): string {
    // Only PERCO_INVESTMENTS is ever renamed: with hasPER set and oldVersion unset, its key ends
    // in PERCO_INVESTMENTS-ancien-2.
    return origin === PERCO && hasPER && !oldVersion ? PERCO_INVESTMENTS_HAS_PER_LIST : origin;
  }

  buildMergedOriginLines(detail: Maybe<SavingOriginDetail>): SavingOriginLine[] {
    return this.mergeSavingOriginLines((detail?.savingOriginCompartments ?? []).flatMap(linesOfEntry));
  }

  mergeSavingOriginLines(lines: readonly SavingOriginLine[]): SavingOriginLine[] {
    // Lines are merged when all six fields agree. The line break keeps neighbouring fields apart:
    // without it, AB and C would give the same key as A and BC.
    const keyOf = (line: SavingOriginLine) =>
      [
        line.type,
        line.subType,
        line.originFamily,
        line.productLabel,
        line.productCode,
        line.investLabel,
      ].join('\n');
    // Transfers of merged lines are strung together as they come, so the dates are sorted once
    // merging is done.
    return mergeBy(lines, keyOf, (a, b) => ({
      ...a,
      amount: AmountHelper.sum([a.amount, b.amount]),
      units: AmountHelper.sum([a.units, b.units]),
      transferAvailabilities: [...a.transferAvailabilities, ...b.transferAvailabilities],
    })).map((line) => ({
      ...line,
      transferAvailabilities: sortBy(line.transferAvailabilities, ['availabilityDate']),
    }));
  }

  getOriginFilterOptions(
    hasPER: Maybe<boolean>,
    savingDetail: Maybe<Pick<SavingDetailModel, 'products'>>,
    detail: Maybe<SavingOriginDetail>,
    forceAllOrigins = false,
    oldVersion = false,
  ): ChipFilterOption[] {
    if (!savingDetail) return [];
    const families = familiesOf(savingDetail.products);
    // Entries of families that the products don't contain are dropped before they can become
    // options.
    const choices = originChoices(
      (detail?.savingOriginCompartments ?? []).filter(({ family }) => families.has(family)),
    );
    const hasHeading = choices.has(VOLUNTARY_INVESTMENT_DISABLED);
    // The heading is no choice and isn't counted: five values and a heading make a long list, four
    // values and a heading a short one.
    const isLongList = forceAllOrigins || choices.size - Number(hasHeading) > MAX_SHORT_LIST;
    // A short list has neither all origins nor a heading, so its sub-origins stand beside the
    // other values without an indent.
    if (isLongList) choices.set(ALL_ORIGINS, true);
    else choices.delete(VOLUNTARY_INVESTMENT_DISABLED);

    // An origin without money stays visible but disabled. In a short list PERCO_INVESTMENTS gets
    // the chip text whatever hasPER says; in a long one calculateOriginLabel decides.
    const options = Array.from(choices, ([value, isEnabled]) => ({
      value,
      displayName:
        value === PERCO && !isLongList
          ? this.getChipLabel(oldVersion, false)
          : `${TEXTS}.${this.calculateOriginLabel(value, hasPER, oldVersion)}`,
      disabled: !isEnabled,
      selected: value === ALL_ORIGINS,
      paddingLeft: isLongList && hasHeading && SUB_ORIGINS.includes(value),
      labelItalic: value === VOLUNTARY_INVESTMENT_DISABLED,
    }));
    return sortBy(options, [({ value }) => OPTION_ORDER.indexOf(value)]);
  }

  /** The translation key of the option for payments into the former retirement plan. */
  getChipLabel(oldVersion: boolean, isLongList: boolean): string {
    const [old, current] = isLongList
      ? [PERCO_INVESTMENTS_HAS_PER_LIST_OLD_VERSION, PERCO_INVESTMENTS_HAS_PER_LIST]
      : [PERCO_INVESTMENTS_HAS_PER_OLD_VERSION, PERCO_INVESTMENTS_HAS_PER];
    return `${TEXTS}.${oldVersion ? old : current}`;
  }

  private buildDetail(saving: SavingsVm, plans: readonly ProductVm[]): SavingOriginDetail {
    const entries = plans.flatMap((plan) =>
      plan.compartments.map((compartment) => ({
        ...originOf(compartment),
        family: plan.family,
        productCode: plan.code,
        displayableProductLabel: plan.displayableProductLabel,
        isInsuranceProduct: this.products.isInsuranceProduct(plan),
        subCompartments: compartment.subCompartments.map(originOf),
      })),
    );
    // Sub-compartments are only strung together here and merged by origin in the next step, once
    // all plans of the entry are in. Plans with another label stay separate entries. Fields that
    // aren't added up, such as isInsuranceProduct, come from the first plan.
    const merged = mergeBy<SavingOriginCompartment>(
      entries,
      (entry) => [entry.origin, entry.family, entry.productCode, entry.displayableProductLabel].join('\n'),
      (a, b) => ({ ...addCompartment(a, b), subCompartments: [...a.subCompartments, ...b.subCompartments] }),
    );
    return {
      validityDate: saving.additionalInformation.date,
      savingOriginCompartments: merged.map((entry) => ({
        ...entry,
        subCompartments: mergeBy(entry.subCompartments, ({ origin }) => origin, addCompartment),
      })),
    };
  }
}

/**
 * Serves compartments and sub-compartments alike; a missing amount counts as 0. The list of
 * options is still the saving's own array.
 */
const originOf = ({ type, amount, investmentOptions }: CompartmentVm): SavingOriginSubCompartment => ({
  origin: type,
  savingAmount: amount?.value ?? 0,
  investmentOptions,
});

/**
 * Returns a new object with a new array of options. Pushing onto the first array instead would
 * make the saving itself grow, since originOf shares that array with it.
 */
const addCompartment = <C extends SavingOriginSubCompartment>(a: C, b: C): C => ({
  ...a,
  savingAmount: AmountHelper.sum([a.savingAmount, b.savingAmount]),
  investmentOptions: [...a.investmentOptions, ...b.investmentOptions],
});

type LineHead = Pick<SavingOriginLine, 'type' | 'subType' | 'productLabel' | 'productCode'>;

function linesOfEntry(entry: SavingOriginCompartment): SavingOriginLine[] {
  const head = {
    type: entry.origin,
    productLabel: entry.displayableProductLabel,
    productCode: entry.productCode,
  };
  // Once there are sub-compartments, the lines come from them alone and carry their origin as
  // subType; the compartment's own options are then left out, so nothing is counted at both
  // levels.
  if (!entry.subCompartments.length) return buildCompartmentLine(head, entry);
  return entry.subCompartments.flatMap((part) =>
    buildSubCompartmentLine({ ...head, subType: part.origin }, part),
  );
}

/** An empty sub-origin still gets a line, so that its tab exists. */
const buildSubCompartmentLine = (head: LineHead, part: SavingOriginSubCompartment): SavingOriginLine[] =>
  part.investmentOptions.length
    ? buildCompartmentLine(head, part)
    : [{ ...head, amount: 0, units: 0, transferAvailabilities: [] }];

/** The funds of a directed scheme count under the scheme's label. */
const buildCompartmentLine = (
  head: LineHead,
  { investmentOptions }: SavingOriginSubCompartment,
): SavingOriginLine[] =>
  investmentOptions.flatMap((option) =>
    [option, ...option.adhesionFundList]
      .flatMap(({ availabilities }) => availabilities)
      .flatMap(({ origins }) => origins)
      .map(({ originFamily, amount, units, transferAvailabilities }) => ({
        ...head,
        originFamily,
        investLabel: option.label,
        amount: amount?.value ?? 0,
        units: units ?? 0,
        transferAvailabilities: transferAvailabilities.filter(({ availabilityDate }) => availabilityDate),
      })),
  );

function familiesOf(plans: readonly { family?: string; code: string }[]): Set<string> {
  const families = new Set<string>();
  for (const { family, code } of plans) {
    if (family && !families.has(family)) families.add(family);
    else if (code === ProductHelper.RSP) families.add(code);
  }
  return families;
}

/** The values of the filter, each with whether it can be chosen. */
function originChoices(entries: SavingOriginCompartment[]): Map<string, boolean> {
  const choices = new Map<string, boolean>();
  // Split entries come first: once the heading exists, a lone sub-origin goes under it too.
  for (const entry of sortBy(entries, [({ subCompartments }) => -subCompartments.length])) {
    const parts = entry.subCompartments;
    const isVoluntary = entry.origin === VOLUNTARY;
    if (isVoluntary && parts.length > 1) choices.set(VOLUNTARY_INVESTMENT_DISABLED, false);
    // A lone voluntary sub-origin is shown as VOLUNTARY_INVESTMENT, unless another entry has
    // already opened the heading; then it's listed under its own name.
    const isSplit =
      parts.length > 1 || (parts.length === 1 && isVoluntary && choices.has(VOLUNTARY_INVESTMENT_DISABLED));
    for (const { origin, savingAmount } of isSplit ? parts : [entry]) {
      // Compulsory contributions of 0 add no option, whereas another origin of 0 stays in the list
      // as a disabled one.
      if (origin === 'COMPULSORY_CONTRIBUTIONS' && savingAmount === 0) continue;
      // Once an entry with money has enabled an origin, a later one without money can't disable
      // it: amounts of 1 and then 0 leave true.
      choices.set(origin, !!choices.get(origin) || savingAmount !== 0);
    }
  }
  return choices;
}
