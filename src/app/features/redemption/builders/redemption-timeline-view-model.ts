/*
 * Lays out the steps of a redemption demand as timeline rafters, with the wording that goes around
 * them. A received timeline is first reshaped into a simulated one, so both follow the same path
 * from there. The events are walked once, in the order received, against a single "now" that
 * decides which steps are past and where today stands. That order is not corrected here, so
 * today's place is right only if the events arrive by date.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { isNil } from 'es-toolkit';
import { DateHelper } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import type { TextParams } from '@core/helpers/escape-html';
import type { Amount } from '@core/models/common';
import type {
  RedemptionEvent,
  RedemptionTimeline,
  RedemptionTimelineSimulation,
} from '@core/models/redemption';
import type { RedemptionCode } from '@core/models/redemption-values';
import { Texts } from '@design-system/formatters/texts';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';
import type { RedemptionTimelineData, RedemptionTimelineItemList } from '../models/demand-views';

const TIMELINE = 'component.redemption.timeline';
const NAMED_BY_CODE: readonly RedemptionCode[] = [
  'SAVED',
  'UNDER_REVIEW',
  'PENDING_MISSING_DOCUMENT',
  'REQUEST_TO_BE_COMPLETED',
  'COMPLETED',
  'REVIEWED',
  'VALIDATED',
  'PENDING_VALUATION',
];
const WITH_SUB_LIST: readonly RedemptionCode[] = ['EXECUTED', 'PAYMENT_IN_PROGRESS', 'PENDING_VALUATION'];

/**
 * Compares moments, not days: an event dated later today is not past yet, and one without a date
 * never is.
 */
const isCurrentOrPast = ({ date }: RedemptionEvent, now: Dayjs): boolean =>
  !!date && now.isAfter(DateHelper.createDate(date));

/**
 * A missing date matches nothing, so two undated events in a row do not count as being on the same
 * day.
 */
const isSameDay = (a?: string, b?: string): boolean =>
  !!a && !!b && DateHelper.createDate(a).isSame(DateHelper.createDate(b), 'day');

/** The steps of a demand, received or simulated. Without events there is no timeline. */
@Injectable({ providedIn: 'root' })
export class RedemptionTimelineViewModel {
  private readonly texts = inject(Texts);

  /**
   * `items` becomes `events`, written after the spread so that it wins. A null answer ends up with
   * no events and thus gives no timeline.
   */
  buildRedemptionTimeLine(answer: Partial<RedemptionTimeline> | null): RedemptionTimelineData | undefined {
    return this.buildRedemptionTimeLineSimulation({
      ...answer?.additionalInformation,
      events: answer?.items,
    });
  }

  buildRedemptionTimeLineSimulation(
    answer: Partial<RedemptionTimelineSimulation> | null,
  ): RedemptionTimelineData | undefined {
    const { events, numberOfPayments, paymentMethod } = answer ?? {};
    if (!events?.length) return undefined;
    const awaitsValue = events.some(({ code }) => code === 'PENDING_VALUATION');
    return {
      paymentNumberLabel: this.buildPaymentNumberLabel(numberOfPayments),
      bankInfoWording: paymentMethod
        ? this.text(`in-progress-screen.payment-mode-info.${paymentMethod.method}`)
        : undefined,
      vlAlert: awaitsValue ? this.text('in-progress-screen.vl-alert') : undefined,
      timelineRafters: this.buildRafters(events, DateHelper.createDate()),
    };
  }

  /**
   * An unknown number gives no label, while 0 has a wording of its own; a plain truthiness test
   * would confuse the two.
   */
  private buildPaymentNumberLabel(number?: number): string | undefined {
    if (isNil(number)) return undefined;
    return this.text(`in-progress-screen.${number === 0 ? 'nb-reglements-no-number' : 'nb-reglements'}`, {
      number,
    });
  }

  /**
   * Today gets at most one rafter. On 10 June, events of 1, 12 and 20 June give 1 June, today, 12
   * June, 20 June. Had the first event been dated earlier on 10 June, it would itself carry
   * today's mark and nothing would be inserted. If the events are all past and none is from today,
   * today is not shown.
   */
  private buildRafters(events: readonly RedemptionEvent[], now: Dayjs): TimelineRafter[] {
    const rafters: TimelineRafter[] = [];
    for (const [index, event] of events.entries()) {
      const isPast = isCurrentOrPast(event, now);
      if (!isPast && !rafters.some(({ isTodayRafter }) => isTodayRafter)) {
        rafters.push({ ...this.markToday(now), hasBlueBackground: false, operationLabel: '' });
      }
      // The mark is spread first and the keys below complete it; an event of today thus gets its
      // label and blue background back. The comparison with the previous date uses the events, not
      // the rafters, so an inserted today does not disturb it.
      rafters.push({
        ...(isPast && now.isSame(event.date, 'day') ? this.markToday(now) : this.markDate(event, isPast)),
        label: this.buildLabel(event),
        hasBlueBackground: isPast,
        itemList: this.buildItemList(event),
        isSameDateAsPrevious: isSameDay(event.date, events[index - 1]?.date),
        isLastRafter: index === events.length - 1,
      });
    }
    return rafters;
  }

  private markToday(now: Dayjs): TimelineRafter {
    return {
      rafterDate: this.texts.get('component.timeline.today-rafter.date-label', { date: this.texts.day(now) }),
      rafterSortDate: now,
      chipIcon: 'tq5:tltoday',
      chipIconSvg: true,
      isTodayRafter: true,
      isActualOrPast: false,
    };
  }

  /**
   * An undated event gets a fixed wording and no sort date. A future date is worded as an estimate
   * and has no icon, since the check or the cross is kept for what has happened.
   */
  private markDate({ code, date }: RedemptionEvent, isPast: boolean): TimelineRafter {
    if (!date) return { rafterDate: this.text('no-date'), isActualOrPast: false, chipIcon: 'none' };
    const day = this.texts.day(date);
    const pastIcon = code === 'REQUEST_TO_BE_COMPLETED' ? 'clear' : 'check';
    return {
      rafterDate: isPast ? day : this.text('estimated-date', { date: day }),
      rafterSortDate: DateHelper.createDate(date),
      isActualOrPast: isPast,
      chipIcon: isPast ? pastIcon : 'none',
    };
  }

  /**
   * Codes whose text depends on nothing else go first. An executed redemption shows its net
   * amount, and is left blank when the amount is missing, as is a code not handled here.
   */
  private buildLabel(event: RedemptionEvent): string {
    if (NAMED_BY_CODE.includes(event.code)) return this.text(`status.${event.code}`);
    if (event.code === 'PAYMENT_IN_PROGRESS') return this.buildPaymentLabel(event);
    return event.code === 'EXECUTED' ? (this.amountText('net-amount-to-redempt', event.netAmount) ?? '') : '';
  }

  /**
   * Only the first investment option decides the wording. With a valorization, a `FUND` names it
   * and other types give an empty label; without one, `BCA` and a missing type have texts of their
   * own as well.
   */
  private buildPaymentLabel({ valorization, investmentOptions }: RedemptionEvent): string {
    const type = investmentOptions?.[0]?.type;
    if (valorization) {
      const valo = escapeHtml(this.text(`valorization.${valorization}`));
      return type === 'FUND' ? this.text('status.FUND_WITH_VALO', { valo }) : '';
    }
    if (!type) return this.text('status.PAYMENT_IN_PROGRESS_PERIODICITY');
    if (type === 'BCA') return this.text('status.BCA');
    return type === 'FUND' ? this.text('status.FUND_NO_VALO') : '';
  }

  /**
   * Gross amount and fees are read for `EXECUTED` only; the other two codes can show just their
   * options. `BCA` options are not listed, and with neither amounts nor options there is no list
   * to open. `header` is a translation key, unlike the labels beside it.
   */
  private buildItemList(event: RedemptionEvent): RedemptionTimelineItemList | undefined {
    if (!WITH_SUB_LIST.includes(event.code)) return undefined;
    const paid = event.code === 'EXECUTED' ? event : undefined;
    const grossAmountLabel = this.amountText('gross-amount-to-redempt', paid?.grossAmount);
    const feesLabel = this.amountText('fees-label', paid?.totalCost);
    const itemList = (event.investmentOptions ?? [])
      .filter(({ type }) => type !== 'BCA')
      .map(({ label }) => label);
    if (!grossAmountLabel && !feesLabel && itemList.length === 0) return undefined;
    return { header: `${TIMELINE}.see-funds`, grossAmountLabel, feesLabel, itemList };
  }

  /**
   * Tests for null rather than truthiness, so that an amount of 0, such as zero fees, is still
   * shown.
   */
  private amountText(key: string, amount?: Amount): string | undefined {
    return isNil(amount?.value) ? undefined : this.text(key, { amount: this.texts.euros(amount.value) });
  }

  private text(key: string, params?: TextParams): string {
    return this.texts.get(`${TIMELINE}.${key}`, params);
  }
}
