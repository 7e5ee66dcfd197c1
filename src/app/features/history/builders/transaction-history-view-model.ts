/*
 * Builds one card from a record, and a second one for the donation that a payment may carry.
 * `buildTransactionCard` works out the figures, then asks the label methods for the texts and the
 * two predicates for the flags; `buildDonationCard` starts from its result and replaces what
 * differs. Labels go from the most specific text to a general one or to the bare code. Nothing is
 * kept between calls, and the texts enter a card as plain strings, so another language needs the
 * cards built again.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import type { TransactionRecord } from '@core/models/transaction';
import type { TransactionStatus } from '@core/models/transaction-values';
import type { TransactionCard } from '../models/transaction-card';
import { HistoryTexts } from './history-texts';

type Statuses = readonly TransactionStatus[];

/**
 * Used in two places with different effects: it makes a profit sharing count as completed and
 * gives an availability its tooltip. A status added here changes both.
 */
const REPLY_OPEN: Statuses = [
  'INTERROGATION_IN_PROGRESS',
  'WAITING_FOR_INVESTMENT',
  'WAITING_FOR_INVESTMENT_AND_PAYMENT',
  'WAITING_FOR_INVESTMENT_AND_PAYMENT_BY_COMPANY',
  'WAITING_FOR_PAYMENT',
  'WAITING_FOR_PAYMENT_BY_COMPANY',
];
/**
 * Sets `isByCompany` for every type. Two of its statuses are also in `REPLY_OPEN` and one is in
 * `INCOME_SETTLED`, so a new status may belong in several lists.
 */
const BY_COMPANY: Statuses = [
  'WAITING_FOR_PAYMENT_BY_COMPANY',
  'WAITING_FOR_INVESTMENT_AND_PAYMENT_BY_COMPANY',
  'PAYMENT_IN_PROGRESS_BY_COMPANY',
  'PAID_BY_COMPANY',
];
const TRANSFER_OPEN: Statuses = ['SAVED', 'IN_PROGRESS', 'DELETE_IN_PROGRESS'];
const INCOME_SETTLED: Statuses = ['PAID', 'PAID_BY_COMPANY', 'REINVESTED'];
/** The transfers that employees ask for themselves. */
const DEMAND_NATURES = ['ARBITRATION', 'REALLOCATION', 'TRANSFER', 'RELOCKIN'];

/** Turns the records of the history into its cards. */
@Injectable({ providedIn: 'root' })
export class TransactionHistoryViewModel {
  /**
   * A whole key, without the prefix that `HistoryTexts.get` adds, so it is looked up with
   * `findKey`. The key itself is shown when it has no text.
   */
  readonly noLabelKey = 'no.label';

  private readonly texts = inject(HistoryTexts);

  buildTransactionCard(record: TransactionRecord | null | undefined): TransactionCard | null {
    if (!record) return null;
    const { id, date, type, status, amounts, companyName, finished } = record;
    // A donation has a card of its own.
    const donation = type === 'INVESTMENT_DEMANDS' ? record.donation : undefined;
    // Takes the donation off a figure: 100 with a donation of 30 gives 70. The test on `amounts`
    // keeps a record without figures at null, where the donation would otherwise be taken off
    // nothing.
    const kept = (amount?: Amount): number | null =>
      amounts && donation
        ? AmountHelper.sum([amount?.value, -(donation.amount?.value ?? 0)])
        : (amount?.value ?? null);
    // Stays as received, since the donation lowers only amount and total.
    const contribution = amounts?.netAdditionalInvestment?.value ?? null;
    // `filterType` replaces `type` when cards are filtered, which lists card payments among the
    // `INVESTMENT_DEMANDS`; null means that the card's own type counts.
    return {
      id,
      date,
      type,
      filterType: type === 'CREDIT_CARD_INVESTMENT' ? 'INVESTMENT_DEMANDS' : null,
      amount: kept(amounts?.net),
      contribution: contribution === 0 ? null : contribution,
      total: kept(amounts?.netTotal),
      natureCode: record.nature?.code ?? null,
      natureLabel: this.buildNatureLabel(record),
      status,
      statusLabel: this.buildStatusLabel(record),
      statusSubLabel: this.buildStatusSubLabel(record),
      companyName,
      completed: this.isTransactionCompleted(record),
      displayTooltip: this.isTooltipDisplayed(record),
      link: record._links?.self ?? null,
      finished,
      isByCompany: BY_COMPANY.includes(status),
    };
  }

  /**
   * The type is not tested here, yet the texts are those of `INVESTMENT_DEMANDS`, so the caller
   * has to pass only such records. What is not replaced, such as `id`, `date` and `status`, is the
   * payment's: both cards share one `id`.
   */
  buildDonationCard(record: TransactionRecord | null | undefined): TransactionCard | null {
    const card = this.buildTransactionCard(record);
    if (!card || !record?.donation) return null;
    const { amount, charityLabel } = record.donation;
    return {
      ...card,
      amount: amount?.value ?? null,
      contribution: null,
      total: amount?.value ?? null,
      natureLabel: this.texts.get('nature-label.INVESTMENT_DEMANDS.DONATION', {
        donationLabel: charityLabel,
      }),
      statusLabel: this.texts.get('status-label.INVESTMENT_DEMANDS.INVESTED'),
      link: null,
    };
  }

  /**
   * The meaning depends on the type. A profit sharing counts while its reply is open and no longer
   * once `CLOSED`; a payment demand counts as soon as it has a self link, whatever its status.
   */
  isTransactionCompleted({ type, status, nature, _links }: TransactionRecord): boolean {
    switch (type) {
      case 'PROFIT_SHARINGS':
        return REPLY_OPEN.includes(status);
      case 'INVESTMENT_DEMANDS':
        return true;
      case 'TRANSFERS':
        // An open transfer counts only if its nature is a demand: `ARBITRATION` in
        // `DELETE_IN_PROGRESS` gives true, `MERGER` in `SAVED` gives false until it is
        // `COMPLETED`.
        return (
          status === 'COMPLETED' ||
          (DEMAND_NATURES.includes(nature?.code ?? '') && TRANSFER_OPEN.includes(status))
        );
      case 'UNIT_ADJUSTMENTS':
        return status === 'COMPLETED';
      case 'DIVIDENDS':
      case 'INCOMES':
        return INCOME_SETTLED.includes(status);
      case 'PAYMENT_DEMANDS':
        return !!_links?.self;
      case 'GATEWAYTIME':
        return status === 'CLOSED' || status === 'INTERROGATION_IN_PROGRESS';
      default:
        return false;
    }
  }

  /**
   * Only profit sharings and payment demands show the tooltip exactly when they are not completed.
   * For transfers the two overlap: a saved `RELOCKIN` is completed and has a tooltip.
   */
  isTooltipDisplayed(record: TransactionRecord): boolean {
    const { type, status } = record;
    switch (type) {
      case 'CREDIT_CARD_INVESTMENT':
        return status === 'SAVED';
      case 'PROFIT_SHARINGS':
      case 'PAYMENT_DEMANDS':
        return !this.isTransactionCompleted(record);
      case 'TRANSFERS':
        return status === 'SAVED' || status === 'IN_PROGRESS';
      case 'AVAILABILITIES':
        return REPLY_OPEN.includes(status);
      default:
        return false;
    }
  }

  buildNatureLabel(record: TransactionRecord): string {
    const { type, status, nature, issuingFundLabel } = record;
    if (!nature) return this.noLabel();
    const code = nature.code ?? '';
    // Falls back to the code, which is an empty string when the nature has none.
    const natureText = (name: string): string => this.texts.find(`nature-label.${type}.${name}`) ?? code;

    switch (type) {
      case 'INVESTMENT_DEMANDS':
        // `||` lets an empty label fall back to the default text as well; `??` would leave the
        // title blank.
        return (nature.displayableLabel ?? '') || natureText('DEFAULT');
      case 'PROFIT_SHARINGS':
      case 'PAYMENT_DEMANDS': {
        // Here the displayable label acts as a marker and is not shown: it selects the text for a
        // cancellation in place of the one for `EARLY_RELEASE`.
        const isCancellation = code === 'EARLY_RELEASE' && nature.displayableLabel === 'CANCELLATION';
        return natureText(isCancellation ? 'CANCELLATION' : code || 'DEFAULT');
      }
      case 'TRANSFERS':
        return this.transferLabel(record, code) ?? code;
      case 'DIVIDENDS':
      case 'INCOMES': {
        // A status with a text of its own replaces the default title: `PAID` with fund "F" gives
        // "Dividends paid from the fund F", `ONGOING` gives "Dividends". The parts are joined
        // without a space, so the texts have to bring it.
        const hasOwnText = this.hasTranslation(`component.history.nature-label.${type}.${status}`);
        const fund =
          issuingFundLabel && this.texts.get('nature-label.from-fund', { fundLabel: issuingFundLabel });
        return natureText(hasOwnText ? status : 'DEFAULT') + (fund ?? '');
      }
      case 'AVAILABILITIES':
      case 'GATEWAYTIME':
      case 'UNIT_ADJUSTMENTS':
      case 'CREDIT_CARD_INVESTMENT':
        return this.texts.find(`transaction-type.${type}`) ?? code;
      default:
        return this.noLabel();
    }
  }

  /**
   * Profit sharings skip the fallback to the code, so each of their statuses needs a text or the
   * key is shown. An unanswered interrogation looks up `NO_RESPONDED` instead of its status.
   */
  buildStatusLabel({ type, status, replyStatus }: TransactionRecord): string {
    if (type !== 'PROFIT_SHARINGS') return this.texts.status(type, status);
    const awaitsReply = replyStatus === 'NO_RESPONDED' && status === 'INTERROGATION_IN_PROGRESS';
    return this.texts.get(`status-label.${type}.${awaitsReply ? replyStatus : status}`);
  }

  buildStatusSubLabel({ type, status }: TransactionRecord): string {
    return this.texts.find(`status-label.${type}.${status}-substatus`) ?? '';
  }

  hasTranslation(key: string): boolean {
    return this.texts.findKey(key) !== undefined;
  }

  /**
   * The order decides. `REALLOCATION` and `RELOCKIN` come first because their titles name no
   * source even when a fund is set; then a fund wins over a grid. With `id` "1-BCA" and a fund,
   * `ARBITRATION` looks up `bca.ARBITRATION`. A missing text gives undefined, for which the caller
   * shows the code; `DEFAULT` is tried only without fund and grid.
   */
  private transferLabel(record: TransactionRecord, code: string): string | undefined {
    const { id, issuingFundLabel: fund, issuingDirectedSchemeLabel: grid } = record;
    const text = (name: string, label?: string) =>
      this.texts.find(`nature-label.TRANSFERS.${name}`, { label });
    if (code === 'REALLOCATION' || code === 'RELOCKIN') return text(code);
    if (fund) return text(`${id.includes('BCA') ? 'bca' : 'fund'}.${code}`, fund);
    if (grid) return text(`grid.${code}`, grid);
    return text(code === 'ARBITRATION' ? code : 'DEFAULT');
  }

  private noLabel(): string {
    return this.texts.findKey(this.noLabelKey) ?? this.noLabelKey;
  }
}
