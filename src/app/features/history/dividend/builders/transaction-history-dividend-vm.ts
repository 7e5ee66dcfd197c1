/*
 * Turns a dividend record into the view model that the dividend components show.
 * buildDividendDetail is the entry and puts together the header texts, the card of the calculation
 * and, if there is a payment, the card of its settlement. Nearly everything is derived from the
 * record; the texts come from HistoryTexts and the company name from the transaction selected in
 * the facade.
 */
import { inject, Injectable } from '@angular/core';
import type { FundDividendRecord, IncomePayment } from '@core/models/operation-records';
import type { TransactionKind } from '@core/models/transaction-values';
import { deduction, findFee, negated, valueOrZero } from '../../builders/figures';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type { DividendCardVm, DividendDetailVm, RegulationCardVm } from '../models/dividend-detail-vm';

/** Only the first payment is shown. */
const paymentOf = (record: FundDividendRecord): IncomePayment | undefined =>
  record.paymentDemands?.[0]?.payment;

@Injectable({ providedIn: 'root' })
export class TransactionHistoryDividendVM {
  private readonly texts = inject(HistoryTexts);
  private readonly transactionFacade = inject(TransactionHistoryFacade);

  /**
   * The company name is read from the current selection, not from the record, so it is null when
   * nothing is selected.
   */
  buildDividendDetail(record: FundDividendRecord): DividendDetailVm {
    return {
      title: this.buildDividendDetailTitle(record),
      requestDate: record.couponDetachmentDate,
      statusLabel: this.buildDividendDetailStatusLabel(record),
      companyName: this.transactionFacade.selectedTransaction?.companyName ?? null,
      dividendCard: this.buildDividendCard(record),
      regulationCard: this.buildRegulationCard(record),
      paid: record.status === 'PAID',
    };
  }

  /**
   * Only REINVESTED and PAID have a title. Other statuses, such as PAID_BY_COMPANY, give null and
   * are told apart by the status label alone.
   */
  buildDividendDetailTitle({ status }: FundDividendRecord): string | null {
    if (status === 'REINVESTED') return this.texts.get('dividend.reinvested-label');
    return status === 'PAID' ? this.texts.get('dividend.paid-label') : null;
  }

  buildDividendDetailStatusLabel({ status }: FundDividendRecord): string {
    return this.texts.status('DIVIDENDS', status);
  }

  /**
   * Funds are compared by id, since two funds can share a label; without a receiving fund they
   * count as different. Contributions change sign: 12.5 becomes -12.5, while 0 becomes null and so
   * loses its row.
   */
  buildDividendCard(record: FundDividendRecord): DividendCardVm {
    const { issuingFund, receivingFund } = record;
    return {
      issuingFundLabel: issuingFund?.label ?? '',
      fundsAreTheSame: !!receivingFund && receivingFund.id === issuingFund?.id,
      receivingFundLabel: receivingFund?.label ?? null,
      initialUnits: record.initialUnits ?? null,
      dividendPerUnit: record.dividendPerUnit?.value ?? null,
      grossDividend: record.grossDividend?.value ?? null,
      // A contribution of 0 is none, unlike a fee of 0.
      socialContribution: deduction(record.socialContribution?.value) ?? null,
      mandatoryContribution: deduction(record.mandatoryContribution?.value) ?? null,
      netDividend: record.netDividend?.value ?? null,
      dividendUnits: record.dividendUnits ?? null,
      reinvested: record.status === 'REINVESTED',
    };
  }

  /**
   * Depends on the presence of a payment, not on the status. Fees change sign, so 3 becomes -3; a
   * missing fee is null but a fee of 0 stays 0. A missing net amount becomes 0. The date is kept
   * for one sender only, and null makes the card show the company-payment text instead.
   */
  buildRegulationCard(record: FundDividendRecord): RegulationCardVm | null {
    const payment = paymentOf(record);
    if (!payment) return null;
    const fee = (kind: TransactionKind) => negated(this.getFeeAmount(record, kind)) ?? null;
    return {
      costOnPurchase: fee('COST_ON_PURCHASE'),
      mandatoryContribution: fee('MANDATORY_CONTRIBUTION'),
      socialContribution: fee('SOCIAL_CONTRIBUTION'),
      processingFee: fee('PROCESSING_FEE'),
      netAmount: valueOrZero(payment.net),
      paymentDate: payment.sender === 'VELMORA_QUILLANE' ? (payment.date ?? null) : null,
      paymentMethod: this.buildPaymentMethod(record),
    };
  }

  /**
   * Null means that the payment has no fee of this kind; a fee that lacks an amount counts as 0.
   * With two fees of one kind, 3 and 4, the first is taken and the result is 3.
   */
  getFeeAmount(record: FundDividendRecord, kind: TransactionKind): number | null {
    const fee = findFee(paymentOf(record)?.fees, kind);
    return fee ? valueOrZero(fee.amount) : null;
  }

  /**
   * An empty method counts as none. CHECK is looked up as dividend.payment-methods.CHECK, so a new
   * method needs a text under that key.
   */
  buildPaymentMethod(record: FundDividendRecord): string | null {
    const method = paymentOf(record)?.method;
    return method ? this.texts.get(`dividend.payment-methods.${method}`) : null;
  }
}
