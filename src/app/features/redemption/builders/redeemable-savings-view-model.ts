/*
 * Converts the keeper's savings records into two results: overall totals and a tree of savings,
 * compartments and investment options. The redemption type decides which amounts count as the
 * reference, and that choice is handed down through the tree as isBlocked. Taxation comes from the
 * separate information record and is matched to compartments by type. The options are built
 * without asked amounts or units, so buildProducts finds nothing to send until those are filled
 * in.
 */
import { inject, Injectable } from '@angular/core';
import { pick } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import type {
  RedeemableCompartment,
  RedeemableOption,
  RedeemableSavings,
  RedeemableSaving as SavingRecord,
} from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type {
  RedeemableInvestmentOption,
  RedeemableSaving,
  RedeemableSavingCompartment,
  RedeemableSavingData,
  RedeemableSavingsAmounts,
  SavingsAccountManagerCompany,
  UnderlyingShare,
} from '../models/redeemable-savings';
import type { RedemptionType } from '../models/redemption-values';
import { UNDERLYING_SHARE_LABELS } from '../rules/constants';
import { isDeductible, isVoluntary, optionsOf } from '../rules/savings-tree';

type Information = RedeemableSavings['additionalInformation'];
type Taxations = NonNullable<Information>['compartmentTaxations'];

/** The `version` of a plan from before origins were told apart. */
const SAVING_OLD_VERSION = 1;
const ORIGIN_TITLE = 'component.redemption.origin-place.title';

/**
 * Missing amounts read as 0, so totals and comparisons need no null checks of their own.
 */
const valueOf = (amount?: Amount): number => amount?.value ?? 0;

/**
 * With an amount of 100 of which 40 is available, the reference is 100 when blocked and 40
 * otherwise. Callers pass true for any type but AVAILABLE, so an undefined type also uses the full
 * amount.
 */
const referenceOf = (holding: { amount?: Amount; availableAmount?: Amount }, isBlocked: boolean): number =>
  valueOf(isBlocked ? holding.amount : holding.availableAmount);

const managerOf = ({ accountManagerCompany }: Partial<SavingRecord>) => accountManagerCompany;

/** The keeper gives some plans no short name. */
const shortNameOf = ({ displayableProductCode, displayableProductLabel }: SavingRecord): string =>
  displayableProductCode || displayableProductLabel || '';

/** Turns the keeper's redeemable savings into their totals and into the tree that a demand is written into. */
@Injectable({ providedIn: 'root' })
export class RedeemableSavingsViewModel {
  private readonly texts = inject(Texts);

  buildRedeemableSavingsAmounts(
    information: Information,
    items: readonly SavingRecord[],
    type?: RedemptionType,
  ): RedeemableSavingsAmounts {
    // Compartments are pooled across the savings, so the deductible sum below covers the whole
    // list and not one plan.
    const deductible = items.flatMap(({ compartments }) => compartments ?? []).filter(isDeductible);
    return {
      amount: valueOf(information?.amount),
      netAmount: valueOf(information?.netAmount),
      maximumAmount: valueOf(information?.maximumAmount),
      availableAmount: valueOf(information?.availableAmount),
      maximumAvailableAmount: valueOf(information?.maximumAvailableAmount),
      lockedInAmount: valueOf(information?.lockedInAmount),
      kvoSavingsAccountManagerCompany: this.buildSavingsAccountManagerCompany(
        information,
        items,
        (code) => code === 'KVO',
      ),
      insurerSavingsAccountManagerCompany: this.buildSavingsAccountManagerCompany(
        information,
        items,
        (code) => code !== 'KVO',
      ),
      deductibleVoluntaryPaymentsAmount: AmountHelper.sum(
        deductible.map((origin) => referenceOf(origin, type !== 'AVAILABLE')),
      ),
      withoutDeductibleVoluntaryPaymentsAmount: valueOf(
        information?.withoutDeductibleVoluntaryPaymentsAmount,
      ),
      excludedMandatoryPaymentsCompartment: information?.excludedMandatoryPaymentsCompartment,
    };
  }

  buildRedeemableSavingData(
    items: readonly SavingRecord[],
    information: Information,
    type?: RedemptionType,
  ): RedeemableSavingData {
    // May be undefined; the lookups further down then find no taxation, and hasIncomeTax is false.
    const taxations = information?.compartmentTaxations;
    const redeemableSavings = items.map((saving) =>
      this.buildRedeemableSaving(saving, taxations, type !== 'AVAILABLE'),
    );
    // One option that does not forbid floor values is enough for hasFloorValueManagement, and an
    // option that leaves the flag out counts as allowing them. With no options at all it is false.
    return {
      redeemableSavings,
      hasFloorValueManagement: optionsOf(redeemableSavings).some((option) => !option.forbiddenFloorValue),
      hasVoluntaryInvestments: redeemableSavings.some(
        (saving) => saving.hasDeductibleVoluntaryPaymentsCompartment,
      ),
      estimationAt: this.texts.get('component.redemption.eligible-savings-results.estimation-date', {
        date: this.texts.day(information?.date),
      }),
      hasIncomeTax: !!taxations?.find(isDeductible)?.incomeTax,
      socialSecurityNumberRequired: information?.socialSecurityNumberRequired,
      retirementLegalAge: information?.retirementLegalAge,
    };
  }

  /**
   * The same predicate selects the savings and the amount from the information record, so both
   * describe the same side of the KVO split. A saving without a manager has an undefined code and
   * therefore lands on the insurer side.
   */
  private buildSavingsAccountManagerCompany(
    information: Information,
    items: readonly SavingRecord[],
    isManager: (code?: string) => boolean,
  ): SavingsAccountManagerCompany | undefined {
    const savings = items.filter((saving) => isManager(managerOf(saving)?.code));
    const [first] = savings;
    // Without a matching saving there is no company to show, even if the information record lists
    // an amount for it.
    if (!first) return undefined;
    const manager = managerOf(first);
    const isBRQ = manager?.code === 'BRQ';
    // Label and contract reference come from the first matching saving, whereas the product labels
    // cover all matching ones. The amount is the first match in the information record, not a sum
    // over the savings.
    return {
      label: isBRQ ? this.texts.get('component.redemption.manager-choice.BRQ') : manager?.label,
      amount: valueOf(information?.accountManagerCompanyAmounts?.find(({ code }) => isManager(code))?.amount),
      contractReference: first.partnerContractId,
      productDisplayableLabels: savings.map((saving) =>
        saving.displayableProductCode === 'RSP'
          ? this.texts.get('component.redemption.manager-choice.RSP')
          : shortNameOf(saving),
      ),
      isBrevalt: manager?.code === 'BRV',
      isBRQ,
    };
  }

  private buildRedeemableSaving(
    saving: SavingRecord,
    taxations: Taxations,
    isBlocked: boolean,
  ): RedeemableSaving {
    const { compartments = [] } = saving;
    // Two different tests: holding looks at the full amount whatever the type, redeemable at the
    // reference amount. For an AVAILABLE redemption, a mandatory compartment with 500 in total and
    // 0 available still requires the origin selection step, while a deductible one with those
    // figures does not set the deductible flag.
    const holding = compartments.filter(({ amount }) => valueOf(amount) > 0);
    const redeemable = compartments.filter((one) => referenceOf(one, isBlocked) > 0);
    // Just the first compartment is examined for hasCompartments, which is false for an EMPTY one
    // or for an empty list. An EMPTY compartment still stays in the tree, where it carries the
    // plan's own title.
    return {
      id: saving.id,
      title: ProductLabelHelper.getFundDetailProductLabel(saving),
      productCode: shortNameOf(saving),
      referenceAmount: referenceOf(saving, isBlocked),
      availableAmount: valueOf(saving.availableAmount),
      lockedInAmount: valueOf(saving.lockedInAmount),
      compartments: compartments.map((one) =>
        this.buildRedeemableSavingCompartment(one, saving, taxations, isBlocked),
      ),
      hasCompartments: (compartments[0]?.type ?? 'EMPTY') !== 'EMPTY',
      hasDeductibleVoluntaryPaymentsCompartment: redeemable.some(isDeductible),
      requireOriginSelectionStep: holding.some(
        (one) => isVoluntary(one) || one.type === 'MANDATORY_PAYMENTS',
      ),
    };
  }

  private buildRedeemableSavingCompartment(
    compartment: RedeemableCompartment,
    saving: SavingRecord,
    taxations: Taxations,
    isBlocked: boolean,
  ): RedeemableSavingCompartment {
    // A compartment whose type has no taxation entry keeps taxation undefined rather than zero
    // rates.
    const taxation = taxations?.find(({ type }) => type === compartment.type);
    // The id is generated anew on each build, so it cannot be used to find a compartment again
    // after the tree is rebuilt. Demand bodies identify compartments by type instead.
    return {
      id: crypto.randomUUID(),
      redeemableSavingId: saving.id,
      title: this.buildRedeemableSavingCompartmentTitle(compartment, saving, taxations),
      referenceAmount: referenceOf(compartment, isBlocked),
      availableAmount: valueOf(compartment.availableAmount),
      lockedAmount: valueOf(compartment.lockedInAmount),
      investmentOptions: (compartment.investmentOptions ?? []).map((option) =>
        this.buildInvestmentOption(option, isBlocked),
      ),
      type: compartment.type,
      taxation:
        taxation && pick(taxation, ['contributionsRate', 'socialContributionsRate', 'pfuRate', 'incomeTax']),
      socialSecurityNumberRequired: compartment.socialSecurityNumberRequired,
    };
  }

  private buildRedeemableSavingCompartmentTitle(
    { type }: RedeemableCompartment,
    saving: SavingRecord,
    taxations: Taxations,
  ): string {
    const isEmployeeSavings = type === 'EMPLOYEE_SAVINGS_PAYMENTS';
    // These cases take the plan's label and must be settled first, since the employee savings
    // branch below would otherwise catch old-version plans too.
    if (type === 'EMPTY' || (isEmployeeSavings && saving.version === SAVING_OLD_VERSION)) {
      return ProductLabelHelper.getFundDetailProductLabel(saving);
    }
    if (isEmployeeSavings) {
      const kind = saving.hasInvestmentOnOldVersion ? 'with-old-investment' : 'without-old-investment';
      return this.texts.get(`${ORIGIN_TITLE}.employee-savings.${kind}`);
    }
    // Without income tax all remaining origins take this title, mandatory payments too.
    const isUntaxed = taxations?.find(isDeductible)?.incomeTax === false;
    // The comparison with false is strict: when no deductible taxation is known, incomeTax is
    // undefined and the origin keeps the title of its own type.
    return this.texts.get(`${ORIGIN_TITLE}.${isUntaxed ? 'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS' : type}`);
  }

  private buildInvestmentOption(option: RedeemableOption, isBlocked: boolean): RedeemableInvestmentOption {
    const { lastValue, authorizedAllocationUnits: allocations = [] } = option;
    // The unit entry is kept, not just tested, because it also carries the number of decimals
    // allowed for units.
    const byUnits = allocations.find(({ type }) => type === 'UNIT');
    // Both allocation flags can be true together, and without authorised allocations both are
    // false. When the last value is missing, lastValue becomes 0 but floorValue stays undefined,
    // so an unknown price is not offered as a floor of 0. Units are passed on without a default.
    return {
      id: option.id,
      title: option.label,
      referenceAmount: referenceOf(option, isBlocked),
      referenceUnits: isBlocked ? option.units : option.availableUnits,
      amount: valueOf(option.amount),
      availableAmount: valueOf(option.availableAmount),
      moreoverAmount: valueOf(option.gainsOrLossesAmount),
      units: option.units,
      availableUnits: option.availableUnits,
      lastValue: valueOf(lastValue?.amount),
      lastValueDate: lastValue?.date,
      amountAllocation: allocations.some(({ type }) => type === 'AMOUNT'),
      unitAllocation: !!byUnits,
      unitDecimalPlaces: byUnits?.decimalPlaces,
      numberDecimalToDisplay: option.numberDecimalToDisplay,
      shareHolding: !!option.specificities?.includes('SHAREHOLDING'),
      forbiddenFloorValue: option.forbiddenFloorValue,
      floorValue: lastValue ? valueOf(lastValue.amount) : undefined,
      isCCB: option.type === 'BCA',
      underlyingShare: this.buildUnderlyingShare(option),
    };
  }

  private buildUnderlyingShare({ underlyingShare }: RedeemableOption): UnderlyingShare | undefined {
    const price = underlyingShare?.lastValue;
    // No price means no underlying share at all, rather than one with an empty amount.
    if (!price?.amount) return undefined;
    // A price type without a known label leaves the label unset, while the amount and date are
    // still returned.
    const kind = UNDERLYING_SHARE_LABELS[price.type];
    return {
      label:
        kind &&
        this.texts.get('component.redemption.fund-place.option.underlying-share-type.price') +
          this.texts.get(kind),
      amount: price.amount,
      date: this.texts.day(price.date),
    };
  }
}
