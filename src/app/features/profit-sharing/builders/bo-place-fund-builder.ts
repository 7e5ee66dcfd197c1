/*
 * Turns one investment option of a plan into the fund line of the placement form. The display part
 * comes from FundViewModel, the rule and share figures are copied from the option, and extra
 * fields are merged in for a directed scheme or an employer contribution. Each call returns a new
 * object, so two builds of one option are matched by investmentId, not by identity.
 */
import { inject, Injectable } from '@angular/core';
import { DirectedSchemeSubtype } from '@core/models/payment-values';
import type { ProfitSharingInvestmentOption, ProfitSharingProduct } from '@core/models/profit-sharing';
import { ProfitSharingOptionKind } from '@core/models/profit-sharing-values';
import { Texts } from '@design-system/formatters/texts';
import { FundViewModel } from '@features/funds/public';
import type { BoPlaceFund } from '../models/bo-place';
import { BoPlaceUtils } from './bo-place-utils';

function contributionMark(option: ProfitSharingInvestmentOption): Partial<BoPlaceFund> {
  // Tested first, so an option with both flags gets the increased mark.
  if (option.increasedEmployerContribution)
    return {
      employerContributionLabel: 'component.transaction.bo.fund.additional-increased',
      employerContributionClass: 'tq5-component-bo-place-product-fund-employer-not-contrib',
    };
  if (option.employerContribution)
    return {
      employerContributionLabel: 'component.transaction.bo.fund.additional-available',
      employerContributionClass: 'tq5-component-bo-place-product-fund-employer-contrib',
    };
  return {};
}

@Injectable({ providedIn: 'root' })
export class BoPlaceFundBuilder {
  private readonly texts = inject(Texts);
  private readonly lines = inject(FundViewModel);

  build(option: ProfitSharingInvestmentOption, product: ProfitSharingProduct): BoPlaceFund {
    const isAccount = option.type === ProfitSharingOptionKind.BCA;
    const isDirectedScheme = option.type === ProfitSharingOptionKind.DIRECTED_SCHEME;
    const line = this.lines.buildFundsByFcpForBo(option, product);
    // An account takes a fixed title over the one of its line, and it alone keeps its interest
    // distribution; other kinds get an empty list, so readers need no null check. For a plain fund
    // the scheme spread receives false and adds nothing.
    return {
      investmentId: option.id,
      byFcp: isAccount ? { ...line, title: this.texts.get('component.saving-bca-detail.title') } : line,
      shareHolding: option.shareholding,
      shareValue: option.shareValue,
      shareType: option.shareType,
      employerContribution: option.employerContribution,
      allocationRule: option.allocationRule,
      allocationInShares: option.allocationInShares,
      interestDistribution: (isAccount ? option.interestDistribution : undefined) ?? [],
      isDirectedScheme,
      ...(isDirectedScheme && this.schemeFields(option, product)),
      ...contributionMark(option),
    };
  }

  private schemeFields(
    option: ProfitSharingInvestmentOption,
    product: ProfitSharingProduct,
  ): Partial<BoPlaceFund> {
    const { retirementDate, horizonType, subtype, managementType, subscribed, type, directedSchemeId } =
      option;
    // The horizon subtype wins over horizonType and selects the PROJECT text. Without either there
    // is no aim, and the label stays empty instead of asking for a text under an undefined key.
    const aim = subtype === DirectedSchemeSubtype.HORIZON ? 'PROJECT' : horizonType;
    const directedSchemeLabel =
      aim &&
      this.texts.get('component.transaction.bo.fund.directed-scheme', {
        productCode: BoPlaceUtils.getDisplayableProductCode(product),
        finLibelle: this.texts.get(`component.transaction.bo.fund.${aim}`),
      });
    return {
      retirementDate,
      horizonType,
      subtype,
      managementType,
      subscribed,
      type,
      directedSchemeId,
      directedSchemeLabel,
    };
  }
}
