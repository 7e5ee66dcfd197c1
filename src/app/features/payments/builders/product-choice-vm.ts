/*
 * Turns catalogue plans into editable cards: plans are filtered by method, built one by one with
 * their lines, and grouped by code. An optional earlier demand travels down to the lines and
 * supplies their starting amounts. Scheme lines are built open and closed in a second pass over
 * the finished product, so that pass has to come last. The class keeps no state between calls;
 * separate methods derive the single tax question of a payment and the text of the amount bounds.
 */
import { inject, Injectable } from '@angular/core';
import { ObjectUtils } from '@core/helpers/object-utils';
import type {
  InvestmentAdditionalInformation,
  VoluntaryInvestmentOption as Option,
  VoluntaryInvestmentProduct as Plan,
} from '@core/models/payment';
import type { InvestmentCode, PaymentMode } from '@core/models/payment-values';
import { Texts } from '@design-system/formatters/texts';
import { FundViewModel } from '@features/funds/public';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { describeLocks, isHiddenScheme, isInsured } from '@widgets/savings/receiving-plan';
import type { CreateVoluntaryInvestmentDemand as Demand } from '../models/investment-demand';
import { allowsCard, allowsWithdrawal, type InvestmentMethod } from '../models/investment-method';
import {
  createAmountControl,
  type InvestmentOptionVm,
  type InvestmentProductVm,
  type TaxDeductibilityVm,
} from '../models/investment-product';
import { amountInfoLines } from './amount-info-label';

const BLOCKING = 'component.investment.product-choice.product-card.blocking-period';
const SCHEME = 'component.investment.fund-placement.directed-scheme';
/**
 * Options of other types get no line on the card.
 */
const OFFERED_TYPES: readonly InvestmentCode[] = ['FUND', 'DIRECTED_SCHEME', 'BCA'];

/** Turns the catalogue's plans into the cards and lines of the amounts step. Every call builds new form controls. */
@Injectable({ providedIn: 'root' })
export class ProductChoiceVM {
  private readonly funds = inject(FundViewModel);
  private readonly texts = inject(Texts);

  /**
   * The code and the label are joined, as in "PEE - Plan"; a displayable code without a label
   * stands alone, as in "PEG".
   */
  static buildTitle({ code, displayableCode, displayableLabel }: Plan): string {
    return ProductLabelHelper.formatProductTitle(code, displayableCode, displayableLabel);
  }

  /**
   * Also true for a plan without a scheme, so check that there is one before reading this as "not
   * joined".
   */
  static isDirectedSchemeDisabled({ directedScheme }: InvestmentProductVm): boolean {
    return !directedScheme?.subscribed;
  }

  /** The plans open to the method, by plan code. */
  buildInvestmentProducts(
    method: InvestmentMethod | null,
    plans: readonly Plan[],
    demand?: Demand,
  ): Map<string, InvestmentProductVm[]> {
    // A plan needs at least one option and one payment method of the chosen type. The means, card
    // or withdrawal, is not compared here; it only sets `cardOnly` and `mandateOnly` later.
    const products = plans
      .filter(
        (plan) => plan.investmentOptions?.length && plan.methods?.some(({ type }) => type === method?.type),
      )
      .map((plan) => this.buildInvestmentProduct(method, plan, demand));
    return ObjectUtils.groupBy(products, ({ code }) => code);
  }

  buildInvestmentProduct(method: InvestmentMethod | null, plan: Plan, demand?: Demand): InvestmentProductVm {
    const { id, code, displayableCode, partnerContractId, withdrawalRecurringDay, minimumInvestmentRules } =
      plan;
    // The first scheme found supplies the fields of the whole product, while each scheme option
    // still gets its own line.
    const scheme = plan.investmentOptions?.find(({ type }) => type === 'DIRECTED_SCHEME');
    // Spreads fill the optional parts: a tax opportunity lacking `status` or `types` gets false
    // and an empty list, and a plan without a scheme gets no scheme fields.
    const product: InvestmentProductVm = {
      id,
      code,
      displayableCode,
      partnerContractId,
      withdrawalRecurringDay,
      minimumInvestmentRules,
      title: ProductChoiceVM.buildTitle(plan),
      isInsurance: !!scheme && isInsured(plan),
      specialDisplaySubtype: scheme?.subtype === 'GRID' || scheme?.subtype === 'THIRD_PARTY',
      blockingPeriodLabel: this.buildBlockingPeriod(plan),
      investmentOptions: this.buildInvestmentOptions(plan, demand),
      taxFreeType: plan.taxFreeOpportunity && { status: false, types: [], ...plan.taxFreeOpportunity },
      mandateOnly: this.isOneTimeMethodOnly(method, plan, false),
      cardOnly: this.isOneTimeMethodOnly(method, plan, true),
      productDisabled: false,
      ...(scheme && this.schemeFields(scheme)),
    };
    // Must follow the construction, as it reads `directedScheme` and the lines and overwrites the
    // open defaults set above.
    if (scheme) this.manageDirectedSchemeDisabled(product);
    return product;
  }

  buildInvestmentOptions(plan: Plan, demand?: Demand): InvestmentOptionVm[] {
    return (plan.investmentOptions ?? [])
      .filter(({ type }) => OFFERED_TYPES.includes(type))
      .map((option) => this.buildInvestmentOption(option, plan, demand));
  }

  buildInvestmentOption(option: Option, plan: Plan, demand?: Demand): InvestmentOptionVm {
    const { id, type, retirementDate, horizonType, subtype, managementType, subscribed } = option;
    const fund = this.funds.buildFundByFcpForInvestments(option, plan);
    // The scheme fields are spread in for scheme lines only, so a fund line has no
    // `isDirectedScheme`. Closing the lines and the plan relies on that difference.
    return {
      investmentOptionId: id,
      fundDetailByFcp:
        type === 'BCA' ? { ...fund, title: this.texts.get('component.saving-bca-detail.title') } : fund,
      employerContribution: option.employerContribution,
      formControl: createAmountControl(
        demand ? (this.getPreviousAmountValue(plan, option, demand) ?? null) : '',
      ),
      shareHolding: !!option.specificities?.includes('SHAREHOLDING'),
      valorization: option.valorization,
      ...(type === 'DIRECTED_SCHEME' && {
        type,
        retirementDate,
        horizonType,
        subtype,
        managementType,
        subscribed,
        isDirectedScheme: true,
        isDirectedSchemeDisabled: false,
        directedSchemeId: id,
        directedSchemeLabel: this.buildDirectedSchemeLabel(option, plan),
      }),
    };
  }

  /**
   * Undefined when the demand lacks the plan or the line. An amount of 0 is returned as such, and
   * the caller's `??` keeps it.
   */
  getPreviousAmountValue(plan: Plan, option: Option, demand: Demand): number | undefined {
    const lines = demand.products.find(({ id }) => id === plan.id)?.investmentOptions;
    return lines?.find(({ investmentOptionId }) => investmentOptionId === option.id)?.amount;
  }

  /** One question for all plans of the payment: open if any of them leaves a choice. */
  buildTaxDeductibility(plans: readonly Plan[], { products }: Demand): TaxDeductibilityVm | null {
    // A product asks only if its status is set and it has at least one type.
    const asking = products.filter(({ taxFreeType }) => taxFreeType?.status && taxFreeType.types.length);
    // More than one type leaves a choice, and such a product wins over those before it: with
    // STANDARD first and STANDARD plus MADELIN_LAW second, the second sets the question and it
    // stays open.
    const open = asking.find(({ taxFreeType }) => taxFreeType && taxFreeType.types.length > 1);
    const { id, taxFreeType } = open ?? asking[0] ?? {};
    if (!taxFreeType) return null;
    // A saved payment that is being changed only knows its answer.
    const offered = plans.find((plan) => plan.id === id)?.taxFreeOpportunity?.types ?? taxFreeType.types;
    // Without an open product the question is blocked and its answer is the first type of the
    // first product asking. An open question preselects nothing.
    return {
      madelin: offered.includes('MADELIN_LAW'),
      standard: offered.includes('STANDARD'),
      blocked: !open,
      selectedDeductibilityType: open ? undefined : taxFreeType.types[0],
    };
  }

  /** HTML. */
  buildAmountInfoLabel(
    type: InvestmentCode,
    amount?: number | null,
    information?: InvestmentAdditionalInformation,
  ): string | undefined {
    // A null amount counts as not entered, whereas 0 is passed on as an amount.
    const lines = information ? amountInfoLines(this.texts, type, amount ?? undefined, information) : [];
    return lines.length ? lines.join('</br>') : undefined;
  }

  /**
   * The plan's own lock comes before those of its funds, and retirement before a number of years.
   * Missing or zero years lead to the funds.
   */
  buildBlockingPeriod(plan: Plan): string | undefined {
    const { retirement, years } = plan.blockingPeriod ?? {};
    if (retirement) return this.texts.get(`${BLOCKING}.available-at-retirement`);
    return years
      ? this.texts.get(`${BLOCKING}.blocked-n-years`, { years })
      : this.buildMultipleBlockingYearsLabel(plan);
  }

  buildMultipleBlockingYearsLabel({ investmentOptions }: Plan): string | undefined {
    // Funds locked until retirement or without years are left out. Repeats remain in the list: 5,
    // 3 and 5 go to `describeLocks`, and the label reads "3 or 5 years".
    const durations = (investmentOptions ?? []).flatMap(({ blockingPeriod: period }) =>
      period?.years && !period.retirement ? [period.years] : [],
    );
    return describeLocks(durations, (key, params) => this.texts.get(`${BLOCKING}.${key}`, params));
  }

  buildDirectedSchemeLabel(option: Option, { code, displayableCode }: Plan): string {
    const productCode = displayableCode?.length ? displayableCode : code;
    // The context may be empty, and trimming then removes the space it would leave at the end.
    return this.texts.get(`${SCHEME}.prefix`, { productCode, context: this.schemeContext(option) }).trim();
  }

  /**
   * Works on a built line instead of a catalogue option; both carry the two fields that
   * `schemeContext` needs.
   */
  buildDisabledDirectedSchemeLabel(line: InvestmentOptionVm): string {
    return this.texts.get(`${SCHEME}.disabled-prefix`, { context: this.schemeContext(line) });
  }

  /** Closes the scheme lines of a plan whose scheme the employee has not joined. */
  manageDirectedSchemeDisabled(product: InvestmentProductVm): void {
    // Changes the product in place. For a joined scheme it returns here, leaving the hidden flag
    // and the message undefined.
    if (!ProductChoiceVM.isDirectedSchemeDisabled(product)) return;
    const hide = !!product.directedScheme && isHiddenScheme(product.directedScheme);
    for (const line of product.investmentOptions.filter(({ isDirectedScheme }) => isDirectedScheme)) {
      line.isDirectedSchemeDisabled = true;
      line.isDirectedSchemeHide = hide;
      line.directedSchemeDisabledMessage = this.buildDisabledDirectedSchemeLabel(line);
    }
    // Only a hidden scheme with no fund line beside it closes the plan, since nothing would be
    // left to show. One fund is enough to keep it open, and so is a scheme that is closed but
    // visible.
    product.productDisabled =
      hide && product.investmentOptions.every(({ isDirectedScheme }) => isDirectedScheme);
  }

  /** Whether the plan takes only the card, or only the mandate, of a method that has both. */
  isOneTimeMethodOnly(method: InvestmentMethod | null, plan: Plan | null, card: boolean): boolean {
    // With a single means in the method there is nothing to tell apart, so neither mark is set.
    if (!plan || !allowsCard(method) || !allowsWithdrawal(method)) return false;
    const takes = (wanted: PaymentMode) =>
      plan.methods?.some(({ type, mean }) => type === 'ONE_TIME' && mean === wanted);
    // For a plan taking the card alone, `card` true gives true and `card` false gives false. A
    // plan taking both fails the second test or the first, and one without `methods` yields
    // undefined, which equals neither value.
    return takes('BANK_CARD') === card && takes('BANK_WITHDRAWAL') !== card;
  }

  /**
   * The retirement date is filled in for a joined scheme only, but its label follows the horizon
   * either way.
   */
  private schemeFields(scheme: Option): Partial<InvestmentProductVm> {
    const labelKey = DirectedSchemeHelper.getRetirementDateLabelKey(scheme.horizonType);
    return {
      directedScheme: scheme,
      directedSchemeId: scheme.directedSchemeId,
      retirementDate: scheme.subscribed ? scheme.retirementDate : undefined,
      retirementDateLabel: labelKey && this.texts.get(labelKey),
    };
  }

  /** Empty for a scheme without a known horizon. */
  private schemeContext({ subtype, horizonType = '' }: Pick<Option, 'subtype' | 'horizonType'>): string {
    // A HORIZON scheme takes the PROJECT text whatever its `horizonType` says.
    return this.texts.find(`${SCHEME}.${subtype === 'HORIZON' ? 'PROJECT' : horizonType}`) ?? '';
  }
}
