/*
 * Builds the placement that the form shows from the option offered by the API. Product records are
 * grouped by code, each is turned into a plan with its funds and scheme fields, and the
 * shareholding rule is then applied with the simulation's contributions at hand. Flags of the
 * whole place are derived from the finished plans, so that step has to come last. The simulation
 * and the advisable list are optional, and the place can be built without them.
 */
import { inject, Injectable } from '@angular/core';
import { isNil } from 'es-toolkit';
import { DirectedSchemeSubtype } from '@core/models/payment-values';
import type {
  ProfitSharingInvestmentOption,
  ProfitSharingOption,
  ProfitSharingProduct,
} from '@core/models/profit-sharing';
import { ProfitSharingInputMode, ProfitSharingOptionKind } from '@core/models/profit-sharing-values';
import { Texts } from '@design-system/formatters/texts';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { describeLocks, isClosedByScheme, isInsured } from '@widgets/savings/receiving-plan';
import { BoGlobalContribution, MUTUAL } from '../models/bo-contribution';
import type { BoPlace, BoPlaceProduct } from '../models/bo-place';
import { BoPlaceFundBuilder } from './bo-place-fund-builder';
import { BoShareholdingRule, ceilingValues } from './bo-shareholding-rule';
import { buildDonationProduct } from './donation-product';
import { groupByCode } from './group-by-code';

/**
 * Options of other kinds get no line in the form.
 */
const PLACEABLE: readonly string[] = [
  ProfitSharingOptionKind.FUND,
  ProfitSharingOptionKind.DIRECTED_SCHEME,
  ProfitSharingOptionKind.BCA,
];

/** While shares can still be bought, their ceilings call for entries in euros. */
function unitOf({ allocationUnit, globalShareholdingCeilings }: ProfitSharingOption): ProfitSharingInputMode {
  // With a ceiling of 1,000 and 400 left, a choice of both units narrows to euros. With 0 left, or
  // no positive ceiling, the option's own unit stands, and percentage-only is never overridden.
  const { whole, left } = ceilingValues(globalShareholdingCeilings);
  return whole > 0 && left > 0 && allocationUnit !== ProfitSharingInputMode.PERCENTAGE_ONLY
    ? ProfitSharingInputMode.AMOUNT_ONLY
    : allocationUnit;
}

@Injectable({ providedIn: 'root' })
export class BoPlaceViewmodel {
  private readonly texts = inject(Texts);
  private readonly funds = inject(BoPlaceFundBuilder);
  private readonly shareholding = inject(BoShareholdingRule);

  buildPlace(
    option: ProfitSharingOption,
    simulation?: BoGlobalContribution | null,
    advisable?: readonly { id: string }[],
  ): BoPlace {
    // The contribution and advice are set before the rule runs, so it receives the complete plan.
    // Without a list of advisable plans, isAdvisable stays undefined, which differs from false.
    const build = (record: ProfitSharingProduct): BoPlaceProduct => {
      const product = {
        ...this.buildProduct(record),
        contribution: simulation?.products?.get(record.productCode),
        isAdvisable: advisable?.some(({ id }) => id === record.id),
      };
      return this.shareholding.apply(product, record, option.globalShareholdingCeilings, simulation);
    };
    // A plan without options is removed, but its group stays as an empty array, so readers must
    // not count on a first element.
    const productsGroupByCode = groupByCode(option.products ?? []).map((group) =>
      group.filter(({ investmentOptions }) => investmentOptions?.length).map(build),
    );
    const charities = (option.charities ?? []).map(({ id, label, summary, logo, _links }) => ({
      id,
      label,
      summary,
      logo: logo?.href,
      associationUrl: _links?.self?.href,
    }));
    // buildProduct starts shareHolding at false, so the place's flag has to be read from the plans
    // after the rule was applied. The contribution under the MUTUAL key belongs to the place,
    // while those under product codes go to the plans.
    return {
      id: option.id,
      profitSharingId: option.profitSharingId,
      maximumPayment: option.maximumPayment,
      mutuallyExclusiveProductCodes: option.mutuallyExclusiveProductCodes,
      processing: option.processing,
      type: option.type,
      validityDate: option.validityDate,
      allocationUnit: unitOf(option),
      productsGroupByCode,
      shareHolding: productsGroupByCode.flat().some(({ shareHolding }) => shareHolding),
      contribution: simulation?.products?.get(MUTUAL),
      donationProduct: buildDonationProduct(charities, this.texts),
    };
  }

  getDirectedSchemeFromProduct(product: ProfitSharingProduct): ProfitSharingInvestmentOption | undefined {
    return product.investmentOptions?.find(({ type }) => type === ProfitSharingOptionKind.DIRECTED_SCHEME);
  }

  isProductDisabled(product: ProfitSharingProduct): boolean {
    const scheme = this.getDirectedSchemeFromProduct(product);
    return !!scheme && isClosedByScheme(scheme, product.investmentOptions ?? []);
  }

  private buildProduct(record: ProfitSharingProduct): BoPlaceProduct {
    const { id, productCode, displayableCode, displayableLabel, partnerContractId, blockingPeriod } = record;
    return {
      id,
      productCode,
      displayableCode,
      displayableLabel,
      partnerContractId,
      title: ProductLabelHelper.formatProductTitle(productCode, displayableCode, displayableLabel),
      subtitle: this.buildBlockingText(record),
      blockingPeriodRetirement: blockingPeriod?.retirement,
      blockingPeriodYears: blockingPeriod?.years,
      funds: (record.investmentOptions ?? [])
        .filter(({ type }) => PLACEABLE.includes(type))
        .map((option) => this.funds.build(option, record)),
      charities: [],
      shareHolding: false,
      ...this.schemeFields(record),
    };
  }

  private schemeFields(record: ProfitSharingProduct): Partial<BoPlaceProduct> {
    const scheme = this.getDirectedSchemeFromProduct(record);
    // Without a scheme, disabled is left undefined, not false.
    if (!scheme) return { isInsurance: false };
    const dateLabel = DirectedSchemeHelper.getRetirementDateLabelKey(scheme.horizonType);
    // The scheme is built again here, apart from its line in funds, so the two are different
    // objects with the same investmentId. A retirement date is passed on only once the scheme is
    // subscribed, though its label can be present before.
    return {
      isInsurance: isInsured(record),
      directedSchemeId: scheme.directedSchemeId,
      directedScheme: this.funds.build(scheme, record),
      disabled: this.isProductDisabled(record),
      retirementDate: scheme.subscribed ? scheme.retirementDate : undefined,
      retirementDateLabel: dateLabel && this.texts.get(dateLabel),
      specialDisplaySubtype:
        scheme.subtype === DirectedSchemeSubtype.GRID || scheme.subtype === DirectedSchemeSubtype.THIRD_PARTY,
    };
  }

  private buildBlockingText({ blockingPeriod, investmentOptions }: ProfitSharingProduct): string | undefined {
    const { texts } = this;
    if (blockingPeriod?.retirement) return texts.get('component.transaction.common.retirement-block');
    const years = blockingPeriod?.years;
    // Zero years set on the plan end the search without a text; a plain truthiness test would fall
    // through to the funds' periods.
    if (!isNil(years))
      return years ? texts.get('component.transaction.common.year-block', { years }) : undefined;

    // Reached when the plan itself gives no period. Funds locked until retirement and funds
    // without years add nothing, so years of 8, 5 and 5 are handed on as they are and described as
    // 5 or 8.
    const ofFunds = (investmentOptions ?? []).flatMap(({ blockingPeriod: period }) =>
      period?.retirement ? [] : (period?.years ?? []),
    );
    return describeLocks(ofFunds, (key, params) => texts.get(`component.transaction.common.${key}`, params));
  }
}
