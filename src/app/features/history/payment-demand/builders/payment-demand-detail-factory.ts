/*
 * Turns the record of a payment demand into what its detail page shows: a title, a status, cards
 * and, from two cards on, a total. Each payment is split by plan and fund, and a payment or plan
 * without funds gets a card for the whole payment. Row builders add a group of figures only where
 * it can be assigned to the card, so amounts of a payment may be absent from its cards or repeated
 * on them. The total therefore goes back to the payments for everything but the gross amount. The
 * company name comes from the transaction selected in the history facade.
 */
import { inject, Injectable } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { formatPlainNumber } from '@core/helpers/format-number';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { Amount } from '@core/models/common';
import type {
  PaymentDemandInvestmentOption,
  PaymentDemandPayment,
  PaymentDemandProduct,
  PaymentDemandRecord,
} from '@core/models/operation-records';
import type { PayoutMethod } from '@core/models/redemption-values';
import type { TransactionKind } from '@core/models/transaction-values';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { negated, positive } from '../../builders/figures';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type {
  PaymentDemandDetail,
  PaymentDemandItem,
  PaymentDemandItemData,
  PaymentDemandItemHeader,
} from '../models/payment-demand-detail';

/**
 * Includes undefined so that a record's optional type can be passed to `includes` without a check
 * first.
 */
type Kinds = readonly (TransactionKind | undefined)[];

const PROFIT_SHARINGS: Kinds = ['MANDATORY_PROFIT_SHARING', 'COMPLEMENTARY_PROFIT_SHARING'];
/**
 * Types with a title of their own. Any other type, or none, takes the DEFAULT title.
 */
const TITLED: Kinds = [
  ...PROFIT_SHARINGS,
  'AVAILABLE_ASSETS_REDEMPTION',
  'MINISTRY_MEASURE_REDEMPTION',
  'EARLY_RELEASE',
  'PERCO_TO_KESTOR_VIE_ANNUITY',
  'RESPONSE_TO_AVAILABILITY',
  'RCI_BILLING',
  'ADMINISTRATIVE_DATA_UPDATE_BILLING',
];
const TOOLTIPS = 'payment-demand.tootips';

/**
 * Turns a null value into undefined and leaves 0 as it is; rows that should hide a zero apply
 * `positive` themselves.
 */
const valueOf = (amount?: Amount): number | undefined => amount?.value ?? undefined;
/**
 * Missing products or options count as none, so the length of the result is the number of funds in
 * the payment.
 */
const optionsOf = ({ products }: PaymentDemandPayment): PaymentDemandInvestmentOption[] =>
  (products ?? []).flatMap(({ investmentOptions }) => investmentOptions ?? []);

/** Splits a payment demand into one card per fund, each with the figures that belong to it alone. */
@Injectable({ providedIn: 'root' })
export class PaymentDemandDetailFactory {
  private readonly texts = inject(HistoryTexts);
  private readonly context = inject(ContextProvider);
  private readonly localDate = inject(LocalDateFormatPipe);
  private readonly transactionFacade = inject(TransactionHistoryFacade);

  /**
   * Gives undefined for a missing or empty record, so callers must expect no detail at all.
   */
  buildDetail(record: PaymentDemandRecord | null | undefined): PaymentDemandDetail | undefined {
    if (!record || ObjectUtils.isEmpty(record)) return undefined;
    const payments = record.payments ?? [];
    const products = payments.flatMap((payment) => payment.products ?? []);
    // Counted over all payments, because one fund in the entire demand is the condition for
    // putting a payment's fees on a fund card.
    const optionCount = payments.flatMap(optionsOf).length;
    const items = payments.flatMap((payment) => this.buildItems(payment, optionCount === 1, record.type));
    // Missing methods are dropped before the comparison: TRANSFER, TRANSFER and none leave one
    // shared method, while TRANSFER and CHECK leave two and so no shared one.
    const methods = [...new Set(payments.flatMap(({ method }) => method ?? []))];
    const sharedMethod = methods.length === 1 ? methods[0] : undefined;
    // Plans are counted by distinct id, so a plan paid out in two payments counts once; funds are
    // counted as often as they occur. Both counts fall back to 1 when nothing was sent.
    // `hasAlreadyDisplayedPaymentMethod` follows the shared code and not its text, so it is true
    // for SPECIAL even though `paymentMethod` is then undefined.
    return {
      dataTitle: this.buildTitle(record),
      demandeDate: record.date,
      detailStatus: this.buildStatus(record),
      companyName: this.transactionFacade.selectedTransaction?.companyName,
      paymentsItems: items,
      hasNoProductAndNoFund: !products.length,
      paymentProductInvestmentOptionNumber: this.texts.productsAndFunds(
        new Set(products.map(({ id }) => id)).size || 1,
        optionCount || 1,
      ),
      hasAlreadyDisplayedPaymentMethod: !!sharedMethod,
      paymentMethod: this.buildPaymentMethod(sharedMethod),
      totalBlock: items.length > 1 ? this.buildTotalBlock(payments, items) : undefined,
      pfuInfo: !!record.taxExemptionDemand,
      pfuLabel: record.taxExemptionDemand ? this.buildPfuLabel(record) : undefined,
    };
  }

  private buildTitle({ type }: PaymentDemandRecord): string {
    return this.texts.get(`nature-label.PAYMENT_DEMANDS.${type && TITLED.includes(type) ? type : 'DEFAULT'}`);
  }

  /**
   * PAID has a text of its own for payment demands and falls back to the bare code if that text is
   * not found. Without a status there is none to show.
   */
  private buildStatus({ status }: PaymentDemandRecord): string | undefined {
    if (status === 'PAID') return this.texts.find('payment-method.status') ?? status;
    return status && this.texts.status('PAYMENT_DEMANDS', status);
  }

  /** SPECIAL and OTHER have no text, and so no row. */
  private buildPaymentMethod(method?: PayoutMethod): string | undefined {
    return method && this.texts.find(`payment-method.methods.${method}`);
  }

  private buildPfuLabel({ containsVolontaryPaymentsPaid: contains }: PaymentDemandRecord): string {
    return this.texts.get(
      `payment-demand.pfu.${contains ? 'contains' : 'dont-contains'}-voluntary-payment-paid`,
    );
  }

  /**
   * `withPaymentFees` is decided for the whole demand, the net amount for this payment alone. With
   * two payments of one fund each, the cards show their net amounts but no folder fee.
   */
  private buildItems(
    payment: PaymentDemandPayment,
    withPaymentFees: boolean,
    type?: TransactionKind,
  ): PaymentDemandItem[] {
    const withNetAmount = optionsOf(payment).length === 1;
    // This card stands for no single fund, so it carries all fees and the net amount whatever the
    // caller passed. It is used for a payment without products and for each product without
    // options.
    const wholePayment = (): PaymentDemandItem => ({
      header: this.buildPaymentItemHeaderWithNoProduct(),
      datas: this.buildPaymentItemData(payment, undefined, true, true, type),
    });
    if (!payment.products?.length) return [wholePayment()];
    return payment.products.flatMap((product) =>
      product.investmentOptions?.length
        ? product.investmentOptions.map((option) => ({
            header: this.buildPaymentItemHeader(product, option),
            datas: this.buildPaymentItemData(payment, option, withPaymentFees, withNetAmount, type),
          }))
        : [wholePayment()],
    );
  }

  /**
   * The blocked account is named by a text rather than by its own label. Empty parts are left out,
   * so a plan without a code gives 'Bonds' and not 'Bonds ()'.
   */
  private buildPaymentItemHeader(
    { displayableCode }: PaymentDemandProduct,
    { type, label }: PaymentDemandInvestmentOption,
  ): PaymentDemandItemHeader {
    const name = type === 'BCA' ? this.texts.findKey('component.saving-detail.compte-courant-bloque') : label;
    return { mobileTitleHeader: [name, displayableCode && `(${displayableCode})`].filter(Boolean).join(' ') };
  }

  private buildPaymentItemHeaderWithNoProduct(): PaymentDemandItemHeader {
    return { mobileTitleHeader: this.texts.get('nature-label.PAYMENT_DEMANDS.DEFAULT') };
  }

  /**
   * Merges the row groups that apply to this card; spreading false or undefined adds nothing, so a
   * group that does not apply leaves its fields out. The folder fee loses a zero before its sign
   * is turned: 12.5 becomes -12.5, and 0 becomes undefined.
   */
  private buildPaymentItemData(
    payment: PaymentDemandPayment,
    option: PaymentDemandInvestmentOption | undefined,
    withPaymentFees: boolean,
    withNetAmount: boolean,
    type?: TransactionKind,
  ): PaymentDemandItemData {
    return {
      ...(option && this.optionRows(option)),
      ...this.socialContributionRows(payment, withPaymentFees),
      ...this.mandatoryContributionRows(payment, withPaymentFees),
      ...(withPaymentFees && {
        costOnPurchaseFees: negated(valueOf(payment.costOnPurchase)),
        payrollDeductionFees: valueOf(payment.payrollDeduction),
        folderFees: negated(positive(valueOf(payment.fee))),
        phoneOrderFee: valueOf(payment.phoneOrderFee),
        faxOrderFee: valueOf(payment.faxOrderFee),
        heldVat: valueOf(payment.heldVat),
      }),
      ...(withNetAmount && this.netRows(payment, type)),
      paymentDate: payment.date,
      paymentMethod: this.buildPaymentMethod(payment.method),
    };
  }

  /**
   * Units are given for the type FUND alone. The tooltip of the unit value exists to tell its
   * date, so without a date both of its texts are left out.
   */
  private optionRows({
    type,
    gross,
    units,
    disvestmentValue,
  }: PaymentDemandInvestmentOption): PaymentDemandItemData {
    const date = this.localDate.transform(disvestmentValue?.date);
    return {
      grossDisinvestedAmount: valueOf(gross),
      unitsNumber: type === 'FUND' ? units : undefined,
      unitsValue: valueOf(disvestmentValue?.amount),
      ...(date && {
        unitsTooltipHeader: this.texts.get(`${TOOLTIPS}.unit-value.header`),
        unitsTooltipContent: this.texts.get(`${TOOLTIPS}.unit-value.content`, { date }),
      }),
    };
  }

  /** Contributions with a rate stand on every card of the payment, each time with its whole amount. */
  private socialContributionRows(
    { socialContributions: levy }: PaymentDemandPayment,
    withPaymentFees: boolean,
  ): PaymentDemandItemData {
    // A levy with rate 0 is shown only where the payment's fees are, as it cannot be split between
    // funds. One of 5 at 17.2 appears as -5 on both cards of a two-fund payment.
    if (!levy || !(withPaymentFees || levy.rate > 0)) return {};
    const socialContributionsFees = negated(valueOf(levy.amount));
    // The single debit brings its own tooltip, which takes the place of the one with the rate,
    // even when a rate is present.
    if (levy.isSingleStandardDebit) return { socialContributionsFees, ...this.singleStandardDebit() };
    return {
      socialContributionsFees,
      ...(levy.rate > 0 && {
        hasSocialContributionsFeesTooltip: true,
        socialContributionsFeesHeader: this.texts.get(`${TOOLTIPS}.social-contribution-fees.header`),
        socialContributionsFeesContent: this.rateText('social-contribution-fees', levy.rate),
      }),
    };
  }

  /**
   * Follows the same rule for being shown as the social levy, but the amount keeps its sign: 2
   * stays 2, where a social levy of 5 becomes -5.
   */
  private mandatoryContributionRows(
    { mandatoryContributions: levy }: PaymentDemandPayment,
    withPaymentFees: boolean,
  ): PaymentDemandItemData {
    if (!levy || !(withPaymentFees || levy.rate > 0)) return {};
    return {
      mandatoryContributionsFees: valueOf(levy.amount),
      ...(levy.rate > 0 && {
        hasMandatoryContributionsFeesTooltip: true,
        mandatoryContributionsFeesHeader: this.texts.get(`${TOOLTIPS}.mandatory-contribution-fees.header`),
        mandatoryContributionsFeesContent: this.rateText('mandatory-contribution-fees', levy.rate),
      }),
    };
  }

  /**
   * Belongs to the payment, not to a fund, so callers include it only when one card stands for the
   * payment. The two profit-sharing types also get a tooltip that explains the amount.
   */
  private netRows(payment: PaymentDemandPayment, type?: TransactionKind): PaymentDemandItemData {
    return {
      simpleInterest: valueOf(payment.simpleInterest),
      netAmount: valueOf(payment.net),
      ...(PROFIT_SHARINGS.includes(type) && {
        hasAmountTooltip: true,
        netAmountToolTipHeader: this.texts.get('payment-demand.fields.datas.amount'),
        netAmountToolTipContent: this.texts.get('payment-demand.fields.datas.amount-tooltip-content'),
      }),
    };
  }

  /**
   * Adding up the cards would be wrong for all but the gross amount: a social levy of 5 on a
   * payment with two funds stands on two cards and would count as 10. The gross amount belongs to
   * each fund, so it alone is taken from the cards.
   */
  private buildTotalBlock(payments: PaymentDemandPayment[], items: PaymentDemandItem[]): PaymentDemandItem {
    // Adds one amount over all payments, each counted once. A sum that is not above zero becomes
    // undefined, so a fee that no payment has gets no row in the total.
    const total = (amountOf: (payment: PaymentDemandPayment) => Amount | undefined) =>
      positive(AmountHelper.sum(payments.map((payment) => amountOf(payment)?.value)));
    return {
      header: { mobileTitleHeader: this.texts.findKey('component.transaction.bo.total') ?? '' },
      datas: {
        grossDisinvestedAmount: positive(
          AmountHelper.sum(items.map(({ datas }) => datas.grossDisinvestedAmount)),
        ),
        costOnPurchaseFees: negated(total((payment) => payment.costOnPurchase)),
        socialContributionsFees: negated(total((payment) => payment.socialContributions?.amount)),
        mandatoryContributionsFees: total((payment) => payment.mandatoryContributions?.amount),
        payrollDeductionFees: total((payment) => payment.payrollDeduction),
        folderFees: negated(total((payment) => payment.fee)),
        phoneOrderFee: total((payment) => payment.phoneOrderFee),
        faxOrderFee: total((payment) => payment.faxOrderFee),
        heldVat: total((payment) => payment.heldVat),
        simpleInterest: total((payment) => payment.simpleInterest),
        netAmount: total((payment) => payment.net),
        ...(payments.some((payment) => payment.socialContributions?.isSingleStandardDebit) &&
          this.singleStandardDebit()),
      },
    };
  }

  /**
   * Shared by the cards and the total. In the total, one payment with such a debit is enough to
   * show this tooltip.
   */
  private singleStandardDebit(): PaymentDemandItemData {
    return {
      containSingleStandardDebit: true,
      hasSocialContributionsFeesTooltip: true,
      socialContributionsFeesHeader: this.texts.get(`${TOOLTIPS}.single-contribution-fees.header`),
      socialContributionsFeesContent: this.texts.get(`${TOOLTIPS}.single-contribution-fees.content`),
    };
  }

  /**
   * `tooltip` is the part of the text key between the common prefix and `.content`. The rate is
   * written in the current language and escaped before it is put into the text.
   */
  private rateText(tooltip: string, value: number): string {
    const rate = formatPlainNumber(value, this.context.currentLanguage);
    return this.texts.get(`${TOOLTIPS}.${tooltip}.content`, escapeHtml({ rate }));
  }
}
