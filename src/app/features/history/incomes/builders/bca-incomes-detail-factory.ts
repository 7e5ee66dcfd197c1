/*
 * Turns an income record into the view model of its detail screen: a title, a status label, blocks
 * of yearly figures and, when a year was paid, a payment block. Tax years are sorted first, then
 * their distinct statuses decide the layout: one shared status gives a single block, with a total
 * ahead of the years if there are several; otherwise each year gets its own titled block. Years
 * and totals go through the same mapping, so they blank the same rows for the same status. The
 * injected services supply wording, dates and the company name.
 */
import { inject, Injectable } from '@angular/core';
import type { Amount } from '@core/models/common';
import type {
  BcaIncomesRecord,
  BcaTaxYear,
  IncomeAmounts,
  IncomePayment,
  PaymentFee,
} from '@core/models/operation-records';
import type { TransactionKind, TransactionStatus } from '@core/models/transaction-values';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { findFee, negated, positive, valueOrZero } from '../../builders/figures';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type {
  BcaIncomesDataDetailVm,
  BcaIncomesDetailVm,
  BcaIncomeYearExerciceVm,
  BcaRegulationBlockVm,
} from '../models/bca-incomes-detail-vm';

/** 202204 for April 2022. An unreadable start sorts last. */
function monthOf({ start }: BcaTaxYear): number {
  // Only the year and month prefix is read, so 2021-03-20 and 2021-03-01 both give 202103. Month
  // 13 or free text fails the match, and the empty array leaves year undefined.
  const [, year, month] = /^(\d{4})-(0[1-9]|1[0-2])/.exec(start ?? '') ?? [];
  return year ? Number(year) * 100 + Number(month) : Number.MAX_SAFE_INTEGER;
}

/**
 * Only an amount above zero becomes a deduction: 12.5 gives -12.5, while 0, a negative or a
 * missing amount gives null.
 */
const withheld = (amount: Amount | undefined): number | null => negated(positive(amount?.value)) ?? null;

function exerciceOf(
  title: string,
  amounts: IncomeAmounts,
  status: TransactionStatus,
): BcaIncomeYearExerciceVm {
  // The rows on capitalisation apply only to reinvested interest. For another status they are
  // null, whereas a reinvested year without a previous income still shows 0.
  const ifReinvested = (value: number | null) => (status === 'REINVESTED' ? value : null);
  return {
    title,
    initialAmount: valueOrZero(amounts.initialSaving),
    alreadyCapitalizedInterests: ifReinvested(valueOrZero(amounts.previousIncome)),
    newCalculatedGrossInterests: ifReinvested(valueOrZero(amounts.grossIncome)),
    socialContributions: ifReinvested(withheld(amounts.socialContribution)),
    withholdingTax: ifReinvested(withheld(amounts.mandatoryContribution)),
    newNetInterests: valueOrZero(amounts.netIncome),
    totalAmountAfterInterestCalculation: ifReinvested(valueOrZero(amounts.saving)),
  };
}

/**
 * An empty list yields undefined too, so a record without tax years is handled like one with mixed
 * statuses.
 */
const onlyOne = (statuses: readonly TransactionStatus[]) => (statuses.length === 1 ? statuses[0] : undefined);

@Injectable({ providedIn: 'root' })
export class BcaIncomesDetailFactory {
  private readonly texts = inject(HistoryTexts);
  private readonly transactionFacade = inject(TransactionHistoryFacade);
  private readonly datePipe = inject(LocalDateFormatPipe);

  builBcaIncomesDetail(record: BcaIncomesRecord | null | undefined): BcaIncomesDetailVm | null {
    if (!record) return null;
    // The copy matters because sort works in place and would reorder the record's own array. The
    // sort is stable, so years of the same month keep their incoming order.
    const taxYears = [...(record.taxYears ?? [])].sort((a, b) => monthOf(a) - monthOf(b));
    const statuses = [...new Set(taxYears.map(({ status }) => status))];
    const status = onlyOne(statuses);
    // Tax years of several statuses read as paid.
    const shownStatus = status ?? 'PAID';
    const count = taxYears.length > 1 ? 'my-assets-count' : 'my-asset-count';
    // One paid year among several is enough to show a payment, and only the first payment is used.
    const payment = statuses.includes('PAID') ? record.payments?.[0] : undefined;
    return {
      title: this.buildPageTitle(statuses),
      requestDate: record.cutoffDate,
      issuingCount: this.texts.get(`bca-incomes.fields.${count}`, { nbAssets: taxYears.length }),
      companyName: this.transactionFacade.selectedTransaction?.companyName ?? null,
      statusLabel: this.texts.find(`bca-incomes.status.${shownStatus}`) ?? shownStatus,
      isMultiStatus: !status,
      dataDetails: status
        ? [this.buildSharedBlock(record, taxYears, status)]
        : taxYears.map((year) => this.buildYearBlock(year)),
      regulationBlock: payment ? this.buildRegulationBlock(payment) : undefined,
    };
  }

  /**
   * Serves the page with all distinct statuses, and a single year's block with just its own.
   */
  buildPageTitle(statuses: readonly TransactionStatus[]): string {
    const status = onlyOne(statuses);
    return this.texts.get(status ? `bca-incomes.title.${status}` : 'bca-incomes.multi-status-title');
  }

  /**
   * The title is whatever precedes the first hyphen: 2021 for 2021-03-20, the whole text if there
   * is no hyphen, empty if there is no start.
   */
  buildYearExercice(taxYear: BcaTaxYear): BcaIncomeYearExerciceVm {
    return exerciceOf(taxYear.start?.split('-')[0] ?? '', taxYear, taxYear.status);
  }

  /** The totals are the API's: nothing is summed here. */
  buildTotalExercice(record: BcaIncomesRecord, status: TransactionStatus): BcaIncomeYearExerciceVm {
    // The record carries the same amount fields as a tax year, so it can be passed as the amounts.
    return exerciceOf(this.texts.get('bca-incomes.fields.total'), record, status);
  }

  buildRegulationBlock(payment: IncomePayment): BcaRegulationBlockVm {
    // Unlike withheld, this keeps a fee of 0 as 0; null is left for a fee that is absent.
    const fee = (kind: TransactionKind) =>
      negated(this.getFeeAmountByType(payment.fees, kind)?.value) ?? null;
    // The method counts only for this sender. Otherwise the value is falsy and the row shows a
    // dash, even if the payment names a method.
    const method = payment.sender === 'VELMORA_QUILLANE' && payment.method;
    return {
      titleMobile: this.texts.get('bca-incomes.regulation.title.mobile'),
      grossAmount: valueOrZero(payment.gross),
      costOnPurchaseFees: fee('COST_ON_PURCHASE'),
      mandatoryContributionFees: fee('MANDATORY_CONTRIBUTION'),
      socialContributionFees: fee('SOCIAL_CONTRIBUTION'),
      processingFees: fee('PROCESSING_FEE'),
      netAmount: valueOrZero(payment.net),
      paymentMethod: method
        ? this.texts.get(`bca-incomes.regulation.fields.payment-method-values.${method}`)
        : '-',
      paymentDate: this.buildPaymentDate(payment),
    };
  }

  /**
   * When a kind occurs twice the first fee wins: 15 then 1 gives 15.
   */
  getFeeAmountByType(fees: readonly PaymentFee[] | undefined, kind: TransactionKind): Amount | null {
    return findFee(fees, kind)?.amount ?? null;
  }

  /**
   * The total must stay first, because the view marks the first of several entries as the total. A
   * single year gets none, as it would repeat the same figures.
   */
  private buildSharedBlock(
    record: BcaIncomesRecord,
    taxYears: readonly BcaTaxYear[],
    status: TransactionStatus,
  ): BcaIncomesDataDetailVm {
    const years = taxYears.map((year) => this.buildYearExercice(year));
    return {
      exercicesByYear: years.length > 1 ? [this.buildTotalExercice(record, status), ...years] : years,
    };
  }

  private buildYearBlock(taxYear: BcaTaxYear): BcaIncomesDataDetailVm {
    return {
      title: this.buildPageTitle([taxYear.status]),
      exercicesByYear: [this.buildYearExercice(taxYear)],
    };
  }

  /**
   * The sender decides what the row says: a real date, a fixed text for a company payment, or null
   * for another sender.
   */
  private buildPaymentDate({ sender, date }: IncomePayment): string | null {
    switch (sender) {
      case 'VELMORA_QUILLANE':
        return this.datePipe.transform(date);
      case 'COMPANY':
        return this.texts.get('bca-incomes.regulation.fields.payment-date-company-sender');
      default:
        return null;
    }
  }
}
