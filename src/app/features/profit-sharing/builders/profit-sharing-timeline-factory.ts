/*
 * Turns one profit-sharing event into the ordered steps of its timeline. buildDetail asks one
 * private builder per step, drops the steps that do not apply, sorts the rest by rafterSortDate
 * and then adds the flags common to them. The builders share dated and expected, which set both
 * the sort date and the displayed date, so a step cannot be sorted without going through them or
 * setting its own date as buildToday does. Wording comes from Texts, under keys that text prefixes
 * with the timeline path.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { duration } from '@core/helpers/durations';
import type { TextParams } from '@core/helpers/escape-html';
import { ParisTime } from '@core/helpers/paris-time';
import type { DefaultInvestments } from '@core/models/profit-sharing';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { PaymentSender } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { Texts } from '@design-system/formatters/texts';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';
import {
  type ProfitSharingEvent,
  type ProfitSharingTimelineDetail,
  TimelineAction,
} from '../models/profit-sharing-timeline';
import { NoResponseFactory } from './no-response-factory';

const { NO_RESPONDED, PAYMENT_REQUIRED, INVEST_ALL, RECEIVE_ALL, MIXED } = ProfitSharingReplyType;
const { INVEST_AND_DONATE, RECEIVE_AND_DONATE, MIXED_AND_DONATE } = ProfitSharingReplyType;
/**
 * A reply type listed both here and in PAYING, such as MIXED, can produce an expected investment
 * and an expected payment. NO_RESPONDED is here because an unanswered allocation can still have an
 * investment date.
 */
const INVESTING: readonly ProfitSharingReplyType[] = [
  INVEST_ALL,
  MIXED,
  NO_RESPONDED,
  INVEST_AND_DONATE,
  MIXED_AND_DONATE,
];
const PAYING: readonly ProfitSharingReplyType[] = [
  RECEIVE_ALL,
  PAYMENT_REQUIRED,
  MIXED,
  RECEIVE_AND_DONATE,
  MIXED_AND_DONATE,
];
/**
 * Origins with a text key of their own; buildPreviousReply maps others to OTHER.
 */
const CHANNELS = ['WEB', 'MOBILE', 'PAPER'];

const DATE = 'dddd L';
const DATE_TIME = 'dddd L, LT';
/** Puts an expected date that has passed after all other steps. */
const OUTDATED_YEARS = 20;

@Injectable({ providedIn: 'root' })
export class ProfitSharingTimelineFactory {
  private readonly texts = inject(Texts);
  private readonly noResponse = inject(NoResponseFactory);
  private readonly capitalize = inject(CapitalizePipe);

  /**
   * Undefined without an event. The payment method matters only for its sender, which decides the
   * wording of the expected payment.
   */
  buildDetail(
    event?: ProfitSharingEvent | null,
    defaultInvestments?: DefaultInvestments | null,
    paymentMethod?: Pick<PaymentMethod, 'sender'> | null,
  ): ProfitSharingTimelineDetail | undefined {
    if (!event) return undefined;
    // Each builder must set rafterSortDate, since a missing one would turn into NaN in the
    // comparison below. Order in this array matters only for equal dates, because the sort is
    // stable.
    const steps = [
      this.buildExpectedInvestment(event),
      this.buildExpectedPayment(event, paymentMethod?.sender),
      this.buildClosing(event),
      this.buildToday(event, defaultInvestments),
      this.buildPreviousReply(event),
      this.buildOpening(event),
    ]
      .filter((step) => step !== undefined)
      .sort((a, b) => Number(a.rafterSortDate) - Number(b.rafterSortDate));
    const operationLabel = this.getOperationLabel(event);
    // The common flags come before the spread of the step, so a step that sets isActualOrPast or
    // hasBlueBackground itself wins. The last rafter is found by identity, which works only after
    // filtering and sorting.
    return {
      id: event.id,
      dataTitle: this.buildDetailTitle(event),
      timelineRafters: steps.map((step) => ({
        isActualOrPast: true,
        hasBlueBackground: true,
        operationLabel,
        isLastRafter: step === steps.at(-1),
        ...step,
      })),
    };
  }

  private buildExpectedInvestment(event: ProfitSharingEvent): TimelineRafter | undefined {
    const date = event.investmentDemandExpectedDate;
    // Lower shares suppress this step, whereas the expected payment below is kept for them.
    if (!date || event.lowerShares || !INVESTING.includes(event.lastReplyType)) return undefined;
    const label = this.text('expected-investment-rafter.label');
    return { ...this.expected('expected-investment-rafter', date, true), label };
  }

  /** The keeper knows only the date of its own payments. */
  private buildExpectedPayment(
    event: ProfitSharingEvent,
    sender?: PaymentSender,
  ): TimelineRafter | undefined {
    const date = event.paymentDemandExpectedDate;
    if (!date || !PAYING.includes(event.lastReplyType)) return undefined;
    // An unknown sender makes both flags false: the general label is used, with no sublabel and no
    // future date.
    const byCompany = sender === PaymentSender.COMPANY;
    const byKeeper = !!sender && !byCompany;
    return {
      ...this.expected('expected-payment-rafter', date, byKeeper),
      label: this.text(`expected-payment-rafter.${byCompany ? 'company-label' : 'label'}`),
      ...(byKeeper && { hasSubLabel: true, subLabel: this.text('expected-payment-rafter.sublabel') }),
    };
  }

  /**
   * Date and wording of a step still to come. When showsDate is false, a future step keeps its
   * place in the order but shows no date; the outdated text appears whatever showsDate says.
   */
  private expected(step: string, date: string, showsDate: boolean): TimelineRafter {
    const instant = ParisTime.instant(date);
    const look = { chipIcon: 'none', hasBlueBackground: false, isActualOrPast: false };
    // A date equal to now already counts as passed.
    if (instant.isAfter(DateHelper.createDate()))
      return { ...look, rafterSortDate: instant, ...(showsDate && this.dated(step, date, DATE)) };
    const rafterDate = this.text(`${step}.out-dated-data`);
    // For example, an expected date of 1 March 2024 that has passed sorts as 1 March 2044, so it
    // stays below the closing and today steps instead of moving up among the completed ones.
    return { ...look, rafterSortDate: instant.add(OUTDATED_YEARS, 'year'), rafterDate };
  }

  private buildClosing(event: ProfitSharingEvent): TimelineRafter {
    // The event status, not the deadline, decides between open and closed, so icon, label and
    // flags change together.
    const isOpen = event.status;
    const operationLabel = this.getOperationLabel(event);
    return {
      ...this.dated('closing-rafter', event.replyDeadline, DATE_TIME),
      chipIcon: isOpen ? 'warning' : 'lock',
      label: this.text(`closing-rafter.${isOpen ? 'label' : 'past-label'}`, { operationLabel }),
      isClosingRafter: isOpen,
      isActualOrPast: !isOpen,
      hasDoubleSize: !isOpen,
    };
  }

  /**
   * Builds the marker for the present moment, and adds the tooltip, answer button and default
   * investments only while no reply was given.
   */
  private buildToday(event: ProfitSharingEvent, defaults?: DefaultInvestments | null): TimelineRafter {
    const { remainingDeadline, lowerShares } = event;
    const now = DateHelper.createDate();
    // This local constant hides the imported duration helper inside the method.
    const duration = this.getDurationLabel(remainingDeadline);
    const today: TimelineRafter = {
      rafterSortDate: now,
      rafterDate: this.text('today-rafter.date-label', { date: ParisTime.format(now, 'L') }),
      chipIcon: 'tq5:tltoday',
      chipIconSvg: true,
      label: duration && !lowerShares ? this.text('today-rafter.label', { duration }) : undefined,
      isTodayRafter: true,
      isActualOrPast: false,
      hasBlueBackground: ParisTime.instant(event.replyDeadline).isAfter(now),
    };
    // Whatever follows concerns an unanswered allocation only.
    if (event.lastReplyType !== NO_RESPONDED) return today;
    // When the status is falsy, spreading it adds nothing, so the tooltip remains without a
    // button. Lower shares also leave out the default investments, and a null from the factory
    // becomes undefined.
    return {
      ...today,
      hasToolTip: true,
      headerToolTip: this.text('today-rafter.tooltip-header', {
        operationLabel: this.getOperationLabel(event),
      }),
      ...(event.status && this.action(event, TimelineAction.ANSWER)),
      noResponseData: lowerShares ? undefined : (this.noResponse.buildNoResponseData(defaults) ?? undefined),
    };
  }

  /**
   * Only the first previous reply is shown. Its date and channel come from that reply, but the
   * reply type and the amount come from the event.
   */
  private buildPreviousReply(event: ProfitSharingEvent): TimelineRafter | undefined {
    const { lastReplyType, netAmountAllocated: net } = event;
    const reply = event.previousReplies?.[0];
    if (!reply) return undefined;
    // Falling back to OTHER keeps an unexpected origin from forming a text key that is not planned
    // for.
    const origin = CHANNELS.includes(reply.origin) ? reply.origin : 'OTHER';
    const step: TimelineRafter = {
      ...this.dated('previous-reply-rafter', reply.date, DATE_TIME),
      chipIcon: 'check',
      label: this.text(`previous-reply-rafter.${net ? 'label' : 'label-without-amount'}`, {
        responseType: this.text(`previous-reply-rafter.reply-type.${lastReplyType}`),
        chanel: this.text(`previous-reply-rafter.chanel.${origin}`),
        amount: this.texts.euros(net?.value ?? undefined),
      }),
    };
    // These two types get no button, neither to modify nor to watch.
    if (lastReplyType === NO_RESPONDED || lastReplyType === PAYMENT_REQUIRED) return step;
    const action = this.action(event, event.status ? TimelineAction.MODIFY : TimelineAction.WATCH);
    // The double height makes room for the button, so it follows hasActionButton and is dropped
    // for lower shares.
    return { ...step, ...action, hasDoubleSize: action.hasActionButton };
  }

  /**
   * The processing, when present, is more specific than the type and selects the label, as in
   * getOperationLabel.
   */
  private buildOpening({ openingDateOfReply, processing, type }: ProfitSharingEvent): TimelineRafter {
    return {
      ...this.dated('opening-rafter', openingDateOfReply, DATE),
      chipIcon: 'check',
      label: this.text(`opening-rafter.label.${processing ?? type}`),
    };
  }

  /**
   * For lower shares the type and label are still filled in; only hasActionButton hides the
   * button.
   */
  private action(event: ProfitSharingEvent, type: TimelineAction): TimelineRafter {
    const actionButtonLabel = this.getButtonLabel(event, type);
    return { hasActionButton: !event.lowerShares, actionButtonType: type, actionButtonLabel };
  }

  /** A date that cannot be read is not shown, and sorts as now. */
  private dated(step: string, value: string | undefined, format: string): TimelineRafter {
    // The formats start with the weekday, so the formatted text is capitalized before it goes into
    // the label.
    const date = value && this.capitalize.transform(ParisTime.format(value, format));
    // The step then has no rafterDate at all, but still a valid sort date.
    if (!date) return { rafterSortDate: DateHelper.createDate() };
    return {
      rafterSortDate: ParisTime.instant(value),
      rafterDate: this.text(`${step}.date-label`, { date }),
    };
  }

  private buildDetailTitle(event: ProfitSharingEvent): string {
    return this.texts.get('component.data-title', { operationLabel: this.getOperationLabel(event) });
  }

  private getOperationLabel({ processing, type }: ProfitSharingEvent): string {
    return this.texts.get(`component.operation-label.${processing ?? type}`);
  }

  private getButtonLabel(event: ProfitSharingEvent, action: TimelineAction): string {
    return this.text(`action-button.${action}`, { operationLabel: this.getOperationLabel(event) });
  }

  /** Empty below one minute. */
  private getDurationLabel(remaining: ProfitSharingEvent['remainingDeadline']): string {
    // Day.js ignores the sign of an ISO duration.
    if (!remaining || String(remaining).includes('-')) return '';
    // Both branches make the same call; the test only narrows the union so that each call matches
    // one signature.
    const left = typeof remaining === 'number' ? duration(remaining) : duration(remaining);
    const minutes = Math.trunc(left.asMinutes());
    // The total is cut down to whole minutes first, then split. 1560 minutes give 1 day, 26 % 24 =
    // 2 hours and 0 minutes.
    const parts = {
      days: Math.trunc(minutes / 1440),
      hours: Math.trunc(minutes / 60) % 24,
      minutes: minutes % 60,
    };
    // Parts at zero are dropped, so 1560 minutes name only the day and the hours. Only days have a
    // singular key, and its parameter is still called days.
    return Object.entries(parts)
      .filter(([, count]) => count > 0)
      .map(([unit, count]) =>
        this.text(`today-rafter.duration.${unit === 'days' && count === 1 ? 'day' : unit}`, {
          [unit]: count,
        }),
      )
      .join(this.text('today-rafter.duration.separator'));
  }

  private text(key: string, params?: TextParams): string {
    return this.texts.get(`component.timeline.${key}`, params);
  }
}
