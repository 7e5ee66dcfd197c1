/*
 * Sorts allocations by urgency and turns each into a dashboard card. `buildStatus` derives the
 * state, colour and footer from the reply type and, for an unanswered allocation, from the time
 * left; `buildCardBo` merges that with the title, amount and deadline. The deadline helpers read
 * the current time at each call, so the order and the warnings hold for the moment of building.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { sortBy } from 'es-toolkit';
import { AppEnvironment } from '@core/config/app-environment';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import {
  ProfitSharingOptionKind,
  ProfitSharingReplyType,
  ProfitSharingType,
} from '@core/models/profit-sharing-values';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import {
  type CardContent,
  type CardFooter,
  CardState,
  CardType,
  type DashboardCard,
} from '@widgets/dashboard-card/dashboard-card';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';
import { BoTitleFactory } from './bo-title-factory';

interface Status {
  state?: CardState;
  colour?: 'orange' | 'green';
  footer?: CardFooter;
}

const { NO_RESPONDED, INVEST_ALL, RECEIVE_ALL, MIXED, PAYMENT_REQUIRED } = ProfitSharingReplyType;
const { COMPLEMENTARY_PROFIT_SHARING, MANDATORY_PROFIT_SHARING } = ProfitSharingOptionKind;
const KEY = 'component.transaction.card-bo';
/**
 * Compared with a count that includes the current day, so 3 covers a deadline less than three full
 * days away.
 */
const WARNING_DAYS = 3;

/** Advances, balances and no processing come before these. */
const PROCESSINGS: readonly unknown[] = [
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_COMPLEMENT,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_SUPPLEMENT,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP,
  ProfitSharingType.MANDATORY_PROFIT_SHARING_COMPLEMENT,
  ProfitSharingType.MANDATORY_PROFIT_SHARING_SUPPLEMENT,
  ProfitSharingType.MANDATORY_PROFIT_SHARING_PRIMEEXCEP,
];

/**
 * A value missing from the list ranks after the listed ones.
 */
const rankIn = (order: readonly unknown[], value: unknown): number =>
  order.includes(value) ? order.indexOf(value) : order.length;

/** Undefined without a readable one. */
function deadlineOf({ replyDeadline }: ProfitSharingVM): Dayjs | undefined {
  const deadline = replyDeadline ? ParisTime.instant(replyDeadline) : undefined;
  return deadline?.isValid() ? deadline : undefined;
}

/**
 * Without a readable deadline an allocation is not over.
 */
const isOver = (allocation: ProfitSharingVM): boolean =>
  !!deadlineOf(allocation)?.isBefore(DateHelper.createDate());

/** Whole days, cut toward zero. */
const daysTo = (allocation: ProfitSharingVM): number | undefined =>
  deadlineOf(allocation)?.diff(DateHelper.createDate(), 'day');

/**
 * Each criterion only breaks ties left by those before it. Allocations with `lowerShares` go last,
 * unanswered ones come first among the rest, then the nearest deadline; a missing deadline counts
 * as 0 days. The last line relies on `indexOf` giving -1 for unlisted processings, which puts them
 * ahead, the reverse of `rankIn`.
 */
const ORDER: ((allocation: ProfitSharingVM) => number)[] = [
  ({ lowerShares }) => (lowerShares ? 1 : 0),
  ({ replyType }) => rankIn([NO_RESPONDED, INVEST_ALL, RECEIVE_ALL, MIXED], replyType),
  (allocation) => daysTo(allocation) ?? 0,
  ({ type }) => rankIn([COMPLEMENTARY_PROFIT_SHARING, MANDATORY_PROFIT_SHARING], type),
  ({ processing }) => PROCESSINGS.indexOf(processing),
];

/**
 * Governs both the link and the deadline line, so a card that takes no reply has neither.
 */
const takesReply = ({ lowerShares, replyType }: ProfitSharingVM): boolean =>
  !lowerShares && replyType !== PAYMENT_REQUIRED;

/** The allocation cards of the home page and the operations tab, the most pressing first. */
@Injectable({ providedIn: 'root' })
export class CardBoViewModel {
  private readonly texts = inject(CardTexts);
  private readonly titles = inject(BoTitleFactory);

  /** These cards only report taps. */
  buildCardBoWithoutAction(allocations: readonly ProfitSharingVM[]): DashboardCard[] {
    return this.buildCardBo(allocations, false);
  }

  /**
   * `sortBy` returns a new array, so the caller's list keeps its order.
   */
  buildCardBo(allocations: readonly ProfitSharingVM[], withAction = true): DashboardCard[] {
    return sortBy(allocations, ORDER).map((allocation) => {
      const kind = allocation.type === MANDATORY_PROFIT_SHARING ? 'mandatory' : 'complementary';
      // Blue is the fallback for statuses that name no colour: no reply type, required payment,
      // and unanswered with time to spare.
      const { state, colour = 'blue', footer } = this.buildStatus(allocation);
      const redirect = withAction && takesReply(allocation);
      // The status footer is spread first, so the colour, the small-screen indicator and the
      // redirect set here take precedence.
      return {
        id: allocation.profitSharingId,
        type: CardType.BO,
        profitSharingReplyType: allocation.replyType,
        state,
        header: {
          title: `component.transaction.bo.title-${kind}`,
          titleXs: `${KEY}.title-${kind}-xs`,
          subtitle: this.titles.buildSubTitle(allocation),
        },
        content: [
          ...this.buildAmount(allocation),
          ...(takesReply(allocation) ? [this.texts.deadlineLine(allocation.replyDeadline)] : []),
        ],
        footer: {
          ...footer,
          footerColor: this.texts.colour(colour),
          defaultIndicatorXs: footer?.defaultIndicator,
          redirect,
          ...(redirect && {
            navigationUrl: AppEnvironment.config.links.profitSharing,
            redirectStorage: allocation.id,
          }),
        },
      };
    });
  }

  /**
   * No net amount means no line, whereas an amount object with a null value still gets one,
   * formatted from undefined.
   */
  private buildAmount({ netAmountAllocated: net }: ProfitSharingVM): CardContent[] {
    if (!net) return [];
    const value = this.texts.euros(net.value ?? undefined);
    return [{ label: `${KEY}.net-amount`, primaryValue: value, primaryValueXs: value, focusXs: true }];
  }

  /**
   * `lowerShares` is tested before the reply type and so overrides it. The final return serves the
   * remaining types, which are replies already given.
   */
  private buildStatus(allocation: ProfitSharingVM): Status {
    const { lowerShares, replyType, previousReply } = allocation;
    if (lowerShares) return warning({ warningIndicator: `${KEY}.lowershare` });
    if (!replyType) return {};
    if (replyType === NO_RESPONDED) return this.buildUnanswered(allocation);
    if (replyType === PAYMENT_REQUIRED) {
      const footer = { defaultIndicator: `${KEY}.answered`, additionalIndicator: `${KEY}.answered-pas` };
      return { state: CardState.NOT_ANSWERABLE, footer };
    }
    // A dash stands in when the date of the reply is unknown.
    const date = previousReply ? ParisTime.format(previousReply, 'L') : '-';
    const answered = this.texts.get('component.transaction.common.answer', { date });
    return {
      state: CardState.ANSWERED,
      colour: 'green',
      footer: {
        primaryIndicator: this.texts.get(`${KEY}.answer-type.${replyType}`),
        primaryIndicatorXs: answered,
        secondaryIndicator: answered,
        actionLabel: 'component.common.modify',
        actionIcon: 'edit',
        actionRaised: false,
      },
    };
  }

  private buildUnanswered(allocation: ProfitSharingVM): Status {
    // Must come before the day count: cut toward zero, a deadline two hours past and one two hours
    // ahead both give 0 days.
    if (isOver(allocation))
      return warning({ actionLabel: 'component.common.see-detail', warningIndicator: `${KEY}.over` });
    const action = { actionLabel: 'component.common.answer', actionRaised: true };
    // Adding 1 counts the current day. Five hours left gives 0 + 1 = 1, the last-day text; 50
    // hours gives 2 + 1 = 3, still a warning; 73 hours gives 3 + 1 = 4, no warning. A missing
    // deadline gives Infinity, hence no warning either.
    const days = (daysTo(allocation) ?? Infinity) + 1;
    if (days <= WARNING_DAYS) {
      const key = days > 1 ? `${KEY}.indicator` : `${KEY}.indicator-last-day`;
      return warning({ ...action, warningIndicator: this.texts.get(key, { days }) });
    }
    const footer = { ...action, defaultIndicator: 'component.transaction.common.no-answer' };
    return { state: CardState.NOT_ANSWERED_NO_WARNING, footer };
  }
}

/**
 * Declared after the class that uses it, which works because the methods run once the module is
 * fully loaded.
 */
const warning = (footer: CardFooter): Status => ({
  state: CardState.NOT_ANSWERED_WITH_WARNING,
  colour: 'orange',
  footer,
});
