/*
 * Maps issuing and receiving options from the core models to the view models of the transfer
 * feature. Both public builders start from fundFiguresOf, then add what their side needs: units,
 * floor value limits and transferability for leaving, scheme details and a starting value of zero
 * for arriving. A missing price or horizon becomes null and a missing unit list becomes empty, so
 * gaps in these show up as plain values. No state is kept between calls.
 */
import { Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnit } from '@core/models/context-unit';
import type {
  AllocationUnit,
  AppliedValue,
  IssuingOption,
  ReceivingOption,
  TransferableProduct,
} from '@core/models/transfer';
import { InvestmentOptionType, RelockingKind } from '@core/models/transfer-values';
import { EsgAllocationFactory } from '@features/funds/public';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { isHiddenScheme } from '@widgets/savings/receiving-plan';
import type {
  IssuingInvestmentOptionVM,
  ReceivingInvestmentOptionVM,
  TransferableUnitVM,
} from '../models/transfer-options';

/**
 * Fallback for an allocation type that UNITS does not list, UNIT among them.
 */
const IN_UNITS = { unit: ContextUnit.PART, decimalPlaces: 4 };
const UNITS: Partial<Record<string, Required<TransferableUnitVM>>> = {
  AMOUNT: { unit: ContextUnit.EUR, decimalPlaces: 2 },
  PERCENTAGE: { unit: ContextUnit.PERCENT, decimalPlaces: 0 },
};

/** What a directed scheme's date stands for, by its horizon type. */
const DirectedSchemeDateTypeHelper: Record<string, ReceivingInvestmentOptionVM['directedSchemeDateType']> = {
  RETIREMENT: 'retirement',
  HORIZON: 'horizon',
  WITHDRAWAL: 'withdrawal',
  PROJECT: 'project',
};

/**
 * Tests for a number and not for truthiness, so a price of 0 is kept. Without a numeric amount the
 * whole result is null, even when a date is present.
 */
const priceOf = (price?: Partial<AppliedValue> | null) =>
  typeof price?.amount?.value === 'number'
    ? { amount: price.amount.value, date: price.date ? DateHelper.createDate(price.date) : undefined }
    : null;

const fundFiguresOf = (option: IssuingOption | ReceivingOption) => ({
  fundId: option.fundId,
  assetClass: option.assetClass,
  esgAllocation: EsgAllocationFactory.isKnown(option.esgAllocationCode)
    ? EsgAllocationFactory.build(option.esgAllocationCode)
    : null,
  gainOrLoss: option.gainsOrLossesAmount?.value,
  performances: {
    one: option.percentagePerformance1year,
    three: option.percentagePerformance3years,
    five: option.percentagePerformance5years,
  },
});

/** The options that savings can leave or go to. */
@Injectable({ providedIn: 'root' })
export class TransferableOptionFactory {
  /** A floor value this many times above or below the price is probably a slip. */
  static readonly FLOOR_VALUE_WARN_FACTOR = 2;

  /**
   * The flag removes the type UNIT alone; another type that UNITS does not list stays and gets the
   * PART fallback.
   */
  buildTransferableUnits(
    units: readonly AllocationUnit[] | null | undefined,
    withoutShares = false,
  ): TransferableUnitVM[] {
    return (units ?? [])
      .filter(({ type }) => !withoutShares || type !== 'UNIT')
      .map(({ type, decimalPlaces }) => {
        const usual = UNITS[type] ?? IN_UNITS;
        // A given precision wins, even 0: an AMOUNT with decimalPlaces 0 stays at 0, and without
        // one it gets 2.
        return { unit: usual.unit, decimalPlaces: decimalPlaces ?? usual.decimalPlaces };
      });
  }

  buildIssuingInvestmentOption(
    product: TransferableProduct,
    option: IssuingOption,
  ): IssuingInvestmentOptionVM {
    const { id, type, label, subscribed, retirementDate, levelOfRisk } = option;
    const { productCode, displayableCode, displayableLabel } = product;
    // A subscribed directed scheme cannot be left by number of shares. If UNIT was its one
    // authorized type, the list ends up empty and isTransferable is false, even for an available
    // option.
    const authorizedAllocationUnits = this.buildTransferableUnits(
      option.authorizedAllocationUnits,
      type === InvestmentOptionType.DIRECTED_SCHEME && subscribed,
    );
    // The type BCA forbids a floor value whatever the option itself says; for other types the
    // option decides.
    return {
      ...fundFiguresOf(option),
      ...this.buildFloorValueFields(option),
      id,
      selectionId: id,
      type,
      label,
      subscribed,
      retirementDate,
      levelOfRisk,
      productId: product.id,
      productCode: displayableCode || productCode,
      productTitle: ProductLabelHelper.formatProductTitle(productCode, displayableCode, displayableLabel),
      blockingPeriod: product.blockingPeriod?.years,
      lastValue: priceOf(option.lastValue),
      forbiddenFloorValue: type === InvestmentOptionType.BCA || option.forbiddenFloorValue,
      authorizedAllocationUnits,
      isTransferable: option.isInvestmentOptionAvailable && authorizedAllocationUnits.length > 0,
      amount: AmountHelper.cutToCents(AmountHelper.getAmountValue(option.transferableSavingAmount)),
      shares: option.transferableUnits,
      sharePeriodicity: option.valorization?.periodicity?.toLowerCase(),
      simulationTransferType: RelockingKind.ARBITRATION_TRANSFER,
    };
  }

  buildReceivingInvestmentOption(option: ReceivingOption): ReceivingInvestmentOptionVM {
    const { id, type, subtype, label, minimumInvestmentPeriod: period } = option;
    // The horizon depends on the unit: a period that has a value but no unit gives null.
    return {
      ...fundFiguresOf(option),
      ...this.buildReceivingDirectedSchemeFields(option),
      id,
      type,
      subtype,
      label,
      savingsAmount: option.savingAmount?.value ?? 0,
      riskLevel: option.levelOfRisk,
      horizon: period?.unit ? { type: period.unit.toLowerCase(), amount: period.value } : null,
      value: 0,
    };
  }

  private buildUnderlyingShareVm(share: IssuingOption['underlyingShare']) {
    const price = priceOf(share?.lastValue);
    // Null when the share has no numeric price, which lets the caller fall back to the option's
    // own price.
    return price && share?.lastValue ? { ...price, type: share.lastValue.type } : null;
  }

  private buildFloorValueFields(option: IssuingOption) {
    const underlyingShare = this.buildUnderlyingShareVm(option.underlyingShare);
    // The price of the underlying share takes precedence over that of the option. A reference of
    // 30 gives limits of 15 and 60. With neither price, spreading null adds no keys, so both
    // limits are absent and not zero.
    const reference = underlyingShare ?? priceOf(option.lastValue);
    const factor = TransferableOptionFactory.FLOOR_VALUE_WARN_FACTOR;
    return {
      underlyingShare,
      ...(reference && {
        lowerWarningAmount: reference.amount / factor,
        upperWarningAmount: reference.amount * factor,
      }),
    };
  }

  private buildReceivingDirectedSchemeFields(option: ReceivingOption) {
    const { type, subtype, horizonType, subscribed } = option;
    // Spreading undefined adds nothing, so these fields exist on directed schemes alone.
    if (type !== InvestmentOptionType.DIRECTED_SCHEME) return undefined;
    // The subtype HORIZON overrides the horizon type: with RETIREMENT it still gives 'project',
    // while another subtype with RETIREMENT gives 'retirement'. A horizon type missing from the
    // table leaves the date type undefined.
    return {
      directedSchemeDateType:
        DirectedSchemeDateTypeHelper[subtype === 'HORIZON' ? 'PROJECT' : (horizonType ?? '')],
      directedSchemeSubscribed: subscribed,
      directedSchemeHide: isHiddenScheme(option),
    };
  }
}
