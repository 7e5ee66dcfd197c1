/*
 * Converts saved recurring withdrawals into view models with titles, formatted amounts, menu card
 * and form controls. Each demand is joined to its mandate by id, and its products are built first
 * because the fund count is taken from them. The title and the suffix are assembled from
 * translated pieces, some of which may be empty. Nothing is kept between calls, and every build
 * creates new controls.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import type { Mandate, WithdrawalInvestmentDemand } from '@core/models/payment';
import type { TaxDeductibility } from '@core/models/payment-values';
import { type Alert, AlertFactory } from '@design-system/alerts/alert';
import { Texts } from '@design-system/formatters/texts';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { createAmountControl } from '../models/investment-product';
import { periodicityNameOf } from '../models/investment-values';
import {
  NO_DATE,
  type RecurringInvestmentProductVm,
  type RecurringInvestmentVm,
} from '../models/recurring-investment';
import { describeWithdrawalDays } from './withdrawal-days';

/**
 * `products` is optional on the demand, so undefined is stripped before taking the type of one
 * element.
 */
type Product = NonNullable<WithdrawalInvestmentDemand['products']>[number];

const CARD = 'component.investment.recurring-investments.card';
const PERIODICITY = 'component.investment.periodicity-choice';

@Injectable({ providedIn: 'root' })
export class RecurringInvestmentsViewModel {
  private readonly texts = inject(Texts);

  buildRecurringInvestments(
    demands: readonly WithdrawalInvestmentDemand[],
    mandates: readonly Mandate[],
  ): RecurringInvestmentVm[] {
    return demands.map((demand) => this.buildRecurringInvestment(demand, mandates));
  }

  buildSuccessAlert(key: string): Alert {
    return AlertFactory.create('VALID', 'check', [this.texts.get(key)]);
  }

  buildTitle({ periodicity: months }: WithdrawalInvestmentDemand): string {
    // The key needs lower case and a hyphen, so a name of the form A_B becomes a-b. Only the first
    // underscore is replaced.
    const name = periodicityNameOf(months)?.toLowerCase().replace('_', '-');
    const periodicity = name ? this.texts.get(`${CARD}.periodicity.${name}`) : '';
    // Without a known periodicity the placeholder is empty; collapsing and trimming the spaces
    // closes the gap it leaves in the sentence.
    return this.texts.get(`${CARD}.title-by-periodicity`, { periodicity }).replace(/ +/g, ' ').trim();
  }

  buildSuffix({ amount, validityDate, nextLevyDate, status }: WithdrawalInvestmentDemand): string {
    const suffix = this.texts.get(`${CARD}.suffix`, {
      amount: this.texts.euros(amount?.value),
      validityDate: this.texts.day(validityDate),
    });
    // The levy date is added only to a demand in progress whose date is still ahead; otherwise the
    // suffix ends with amount and validity date.
    const isLevyAhead =
      status === 'IN_PROGRESS' &&
      !!nextLevyDate &&
      DateHelper.createDate(nextLevyDate).isAfter(DateHelper.createDate());
    return isLevyAhead
      ? suffix + this.texts.get(`${CARD}.suffix-levy-date`, { nextLevyDate: this.texts.day(nextLevyDate) })
      : suffix;
  }

  buildInvestmentTitle({
    code,
    displayableCode,
    displayableLabel,
  }: Pick<Product, 'code' | 'displayableCode' | 'displayableLabel'>): string {
    return ProductLabelHelper.formatProductTitle(code, displayableCode, displayableLabel);
  }

  /** Null when the date of the next withdrawal says more, or none is to come. */
  buildWithdrawalDaysLabels({ nextLevyDate, status, products }: WithdrawalInvestmentDemand): string[] | null {
    // `NO_DATE` is a filled field that means no date, so it must be excluded by comparison and
    // does not suppress the day labels.
    if ((nextLevyDate && nextLevyDate !== NO_DATE) || status === 'SUSPENDED') return null;
    // The sentences read `title`, so each product is given the same title as on its card.
    return describeWithdrawalDays(
      (products ?? []).map((product) => ({ ...product, title: this.buildInvestmentTitle(product) })),
      this.texts,
    );
  }

  buildInvestmentTaxFreeOpportunityLabel(answer: TaxDeductibility | undefined): string | undefined {
    if (!answer) return undefined;
    // Every answer but NONE shares one text: MADELIN_LAW reads the STANDARD key.
    return this.texts.find(
      `component.investment.recap.deductibility-no-tns.${answer === 'NONE' ? 'NONE' : 'STANDARD'}`,
    );
  }

  private buildRecurringInvestment(
    demand: WithdrawalInvestmentDemand,
    mandates: readonly Mandate[],
  ): RecurringInvestmentVm {
    const { id, nextLevyDate, validityDate, suspensionDate, status, mandateId } = demand;
    // A demand whose mandate is not in the list is still shown, with null for the account number
    // and the document.
    const mandate = mandates.find((one) => one.id === mandateId);
    const title = this.buildTitle(demand);
    const products = (demand.products ?? []).map((product) => this.buildProduct(product));
    // The name keeps its original form for these keys, unlike in the title.
    const period = periodicityNameOf(demand.periodicity);
    // `nbFunds` counts lines over all products: plans with 2 and 1 lines give 3, and a fund held
    // in both plans counts twice. If an action type occurs twice, the last one sets its entry in
    // the map.
    return {
      id,
      nextLevyDate,
      validityDate,
      suspensionDate,
      status,
      mandateId,
      title,
      products,
      amount: demand.amount?.value ?? null,
      statusLabel: this.texts.find(`${CARD}.statuses.${status}`) ?? '',
      bban: mandate?.bban ?? null,
      pdfurl: mandate?.pdfUrl ?? null,
      menuCard: { label: this.texts.inCapitals(title), suffix: this.buildSuffix(demand), isDisplayed: true },
      periodicity: period ? this.texts.get(`${PERIODICITY}.periodicity.${period}`) : '',
      periodicityForDelete: period ? this.texts.get(`${PERIODICITY}.periodicityForDelete.${period}`) : '',
      originalPeriodicity: demand.periodicity,
      nbFunds: products.flatMap(({ investmentOptions }) => investmentOptions).length,
      withdrawalDaysLabels: this.buildWithdrawalDaysLabels(demand),
      actions: new Map((demand.actions ?? []).map(({ type, enabled }) => [type, enabled])),
    };
  }

  private buildProduct(product: Product): RecurringInvestmentProductVm {
    // A saved product knows one tax answer, not the types once offered. It becomes a list of one,
    // which `buildTaxDeductibility` treats as settled; without an answer the status is false and
    // the list empty.
    const { id, amount, taxFreeOpportunity: answer, withdrawalRecurringDay } = product;
    // A line without an amount counts as 0 in `amount`, while its control starts at null.
    return {
      id,
      title: this.buildInvestmentTitle(product),
      taxFreeOpportunityLabel: this.buildInvestmentTaxFreeOpportunityLabel(answer),
      taxFreeType: { status: !!answer, types: answer ? [answer] : [] },
      totalAmount: this.texts.euros(amount?.value),
      withdrawalRecurringDay,
      investmentOptions: (product.investmentOptionDto ?? []).map((option) => ({
        investmentOptionId: option.id,
        directedSchemeId: option.directedSchemeId,
        number: option.fundId,
        totalAmount: this.texts.euros(option.amount?.value),
        amount: option.amount?.value ?? 0,
        fundDetailByFcp: { title: option.label },
        type: option.type,
        formControl: createAmountControl(option.amount?.value ?? null),
        shareHolding: false,
      })),
    };
  }
}
