/*
 * Turns an investment record into the view model of its detail, and a retraction into an alert.
 * Each line becomes a card with the employee's figures and, where present, the employer's, both
 * built by the same method so that their rows match. Totals over the lines come from
 * buildInvestmentTotal. Codes for status, deductibility and retraction become texts here, with a
 * fallback or an empty string for values that have no wording of their own.
 */
import { inject, Injectable } from '@angular/core';
import type {
  InvestedLine,
  InvestmentDemandLine,
  InvestmentDemandRecord,
  InvestmentRetraction,
} from '@core/models/operation-records';
import { AlertFactory, type Alert, type AlertMessage } from '@design-system/alerts/alert';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { deduction } from '../../builders/figures';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type { InvestmentCard, InvestmentCardFigures, InvestmentDetail } from '../models/investment-detail';
import { buildInvestmentTotal } from './investment-totals';

/**
 * Both the product code and the fund must match. Two missing product codes count as equal, which
 * leaves the fund to decide.
 */
const isAdditionalInvestmentBasedOnSameProductAndFund = (line: InvestedLine, added: InvestedLine): boolean =>
  added.product?.code === line.product?.code && added.fundId === line.fundId;

/** One payment of the employee, for its detail and for its retraction. */
@Injectable({ providedIn: 'root' })
export class TransactionHistoryInvestmentViewModel {
  private readonly facade = inject(TransactionHistoryFacade);
  private readonly texts = inject(HistoryTexts);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly localDate = inject(LocalDateFormatPipe);

  /**
   * Missing investments become an empty list, so the cards and the count still work. The cards
   * show their own status only while the record as a whole is not INVESTED.
   */
  buildInvestmentDetail(record: InvestmentDemandRecord): InvestmentDetail {
    const { id, originLabel, date, status, retraction, investments = [] } = record;
    return {
      id,
      title: originLabel,
      requestDate: date,
      statusLabel: this.buildStatus(record),
      companyName: this.facade.selectedTransaction?.companyName,
      retraction,
      info: this.buildInfo(record),
      investmentCards: investments.map((line) => this.buildInvestmentCard(line, status !== 'INVESTED')),
      issuingCount: this.buildIssuingCount(investments),
      investmentTotal: buildInvestmentTotal(investments),
      deductibilityLabel: this.buildDeductibilityLabel(record),
    };
  }

  buildRetractionAlert(retraction?: InvestmentRetraction): Alert {
    // Callers get an alert object even without a retraction; its empty message list is what tells
    // them there is nothing to show.
    if (!retraction) return { alertMessages: [] };
    return { ...AlertFactory.warning([]), alertMessages: [this.getRetractionAlert(retraction)] };
  }

  /**
   * An applicable retraction has a title and its last day, a requested one just a text, and
   * another eligibility an empty text without a title.
   */
  getRetractionAlert({ eligibility, cutOff }: InvestmentRetraction): AlertMessage {
    if (eligibility !== 'APPLICABLE') {
      return { text: eligibility === 'REQUESTED' ? this.texts.get('warnings.in-progress') : '' };
    }
    const lastDay = this.localDate.transform(cutOff);
    return {
      title: this.texts.get('warnings.applicable-title'),
      text: lastDay ? this.texts.get('warnings.applicable-content', { cutOff: lastDay }) : '',
    };
  }

  /**
   * When the employer's money went into the same product and fund, the names come from the
   * employee's line, while amounts, dates and status remain those of the contribution. The gross
   * amount is added here because the employee's part does not show one.
   */
  private buildInvestmentCard(line: InvestmentDemandLine, hasStatusLabel: boolean): InvestmentCard {
    const added = line.additionalInvestment;
    return {
      investment: this.buildFigures(line),
      additionalInvestment: added
        ? {
            ...this.buildFigures(
              added,
              isAdditionalInvestmentBasedOnSameProductAndFund(line, added) ? line : added,
            ),
            gross: added.gross?.value ?? undefined,
          }
        : undefined,
      hasStatusLabel,
    };
  }

  /** The second line gives the names of the fund and of the plan. */
  private buildFigures(
    line: InvestedLine,
    { fundLabel, product }: InvestedLine = line,
  ): InvestmentCardFigures {
    // The product title skips empty strings as well as missing codes, which a plain ?? would not.
    // Units and unit value are blanked at exactly 0, and a BCA line has no share count whatever
    // its units say.
    return {
      title: fundLabel,
      productTitle: [product?.displayableCode, product?.code].find(Boolean) ?? '',
      availabilityDate: this.buildInvestmentAvailabilityDate(line),
      net: line.net?.value ?? undefined,
      fees: deduction(line.fees?.value),
      socialContributions: deduction(line.socialContributions?.value),
      netInvested: line.netInvested?.value ?? undefined,
      shareCount: line.type === 'BCA' || line.units === 0 ? undefined : line.units,
      shareValue: line.unitValue === 0 ? undefined : line.unitValue,
      investmentDate: this.localDate.transform(line.investmentDate),
      statusLabel: this.buildCardStatus(line),
    };
  }

  /**
   * Retirement blocking takes precedence, so a date given alongside it is not shown.
   */
  private buildInvestmentAvailabilityDate({ blockingPeriod, availabilityDate }: InvestedLine): string {
    return blockingPeriod?.retirement
      ? this.texts.get('investment.retirement')
      : this.localDate.transform(availabilityDate);
  }

  /**
   * INVESTED borrows the completed wording of transfers and falls back to the raw code. Without a
   * status the label stays undefined.
   */
  private buildStatus({ status }: Partial<InvestmentDemandRecord>): string | undefined {
    if (status === 'INVESTED') return this.texts.find('transfer.status.completed') ?? status;
    return status && this.texts.status('INVESTMENT_DEMANDS', status);
  }

  /**
   * An unknown or missing status finds no text and reads as in progress, so a card always has a
   * label.
   */
  private buildCardStatus({ status }: InvestedLine): string {
    return (
      this.texts.find(`status-label.INVESTMENT_DEMANDS.${status}`) ??
      this.texts.get('status-label.INVESTMENT_DEMANDS.IN_PROGRESS')
    );
  }

  /**
   * Two tax options share one wording. A missing or unlisted option gives an empty string, which
   * is distinct from the explicit NONE.
   */
  private buildDeductibilityLabel({ taxFreeOpportunity: tax }: InvestmentDemandRecord): string {
    if (tax === 'STANDARD' || tax === 'MADELIN_LAW') return this.texts.get('deductibility.standard');
    return tax === 'NONE' ? this.texts.get('deductibility.none') : '';
  }

  private buildInfo(record: InvestmentDemandRecord): string | undefined {
    const { investmentAmount, additionalInvestmentAmount, netTotalAmount } = record;
    // The sentence explains a sum of two parts, so both must be present. The amount objects are
    // tested, not their values: a part of 0 still counts as present.
    if (!investmentAmount || !additionalInvestmentAmount) return undefined;
    return this.texts.get('investment.info', {
      investmentAmount: this.contextUnit.transform(investmentAmount.value),
      additionalInvestmentAmount: this.contextUnit.transform(additionalInvestmentAmount.value),
      totalAmount: this.contextUnit.transform(netTotalAmount?.value),
    });
  }

  private buildIssuingCount(lines: readonly InvestmentDemandLine[]): string {
    // Products are counted once across both parts, funds once per line. Two lines of product A,
    // one with a contribution in product B, give 2 products and 2 funds. Missing codes are
    // filtered out so that they do not count as a product.
    const codes = lines.flatMap((line) => [line.product?.code, line.additionalInvestment?.product?.code]);
    return this.texts.productsAndFunds(new Set(codes.filter(Boolean)).size, lines.length);
  }
}
