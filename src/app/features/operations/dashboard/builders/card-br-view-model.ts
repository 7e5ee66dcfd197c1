/*
 * Builds a card for each availability response, in the order received and up to an optional
 * maximum. Whether the last reply is complete decides both the state and which of two footers is
 * used; the link to the reply page is then added to either. Fixed texts stay translation keys,
 * while those that hold a date are translated here.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { ParisTime } from '@core/helpers/paris-time';
import type { AvailabilityReplyChoice, AvailabilityResponse } from '@core/models/dashboard';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import {
  type CardFooter,
  CardState,
  CardType,
  type DashboardCard,
} from '@widgets/dashboard-card/dashboard-card';

const KEY = 'component.transaction.card-br';
const COMMON = 'component.transaction.common';
/**
 * The element type includes undefined so that a response without a reply can be looked up. Such a
 * response counts as not answered, and so does 'PARTIALLY_RESPONDED', which is not in the list.
 */
const COMPLETE_REPLIES: readonly (AvailabilityReplyChoice | undefined)[] = [
  'INVEST_ALL',
  'RECEIVE_ALL',
  'MAINTAIN_ALL',
  'MIXED',
];

/** The cards of availability interrogations. */
@Injectable({ providedIn: 'root' })
export class CardBrViewModel {
  private readonly texts = inject(CardTexts);

  buildCardBr(responses: readonly AvailabilityResponse[], maximum?: number): DashboardCard[] {
    // Without a maximum, slice keeps the whole list; a maximum of 0 gives no card.
    return responses.slice(0, maximum).map((response) => {
      const isAnswered = COMPLETE_REPLIES.includes(response.lastReplyChoice);
      return {
        type: CardType.BR,
        id: String(response.id),
        state: isAnswered ? CardState.ANSWERED : CardState.NOT_ANSWERED_NO_WARNING,
        header: { title: `${KEY}.title`, titleXs: `${KEY}.title` },
        content: [this.texts.deadlineLine(response.replyDeadlineTime)],
        footer: {
          ...(isAnswered ? this.buildAnswered(response) : this.buildOpen(response)),
          navigationUrl: AppEnvironment.config.links.availabilityResponse,
          redirect: true,
        },
      };
    });
  }

  /**
   * A complete reply without a time still gets this footer, with '-' in place of the date.
   */
  private buildAnswered({ lastReplyTime }: AvailabilityResponse): CardFooter {
    const date = lastReplyTime ? ParisTime.format(lastReplyTime, 'L') : '-';
    const answered = this.texts.get(`${COMMON}.answer`, { date });
    return {
      footerColor: this.texts.colour('green'),
      primaryIndicator: `${KEY}.validated-choice`,
      primaryIndicatorXs: answered,
      secondaryIndicator: answered,
      actionLabel: 'component.common.modify',
      actionRaised: false,
    };
  }

  /**
   * Serves both an absent reply and a partial one: 'PARTIALLY_RESPONDED' offers to complete the
   * reply, anything else to answer.
   */
  private buildOpen({ lastReplyChoice }: AvailabilityResponse): CardFooter {
    const isBegun = lastReplyChoice === 'PARTIALLY_RESPONDED';
    return {
      footerColor: this.texts.colour('blue'),
      defaultIndicator: `${COMMON}.${isBegun ? 'partial-answer' : 'no-answer'}`,
      actionLabel: isBegun ? `${KEY}.complete` : 'component.common.answer',
      actionRaised: true,
    };
  }
}
