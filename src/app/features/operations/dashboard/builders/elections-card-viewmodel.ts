/*
 * Builds the card that invites to vote, or an empty list when there is no election. The number of
 * days left is computed once and decides the state of the card, its footer text and its colour.
 * The texts are translated here and not passed on as keys.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { SupervisoryBoardElection } from '@core/models/dashboard';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import { CardState, CardType, type DashboardCard } from '@widgets/dashboard-card/dashboard-card';

const KEY = 'component.elections.card';
/**
 * The highest number of days left at which the card warns.
 */
const WARNING_DAYS = 3;

@Injectable({ providedIn: 'root' })
export class ElectionsCardViewmodel {
  private readonly countKey = inject(CountKeyPipe);
  private readonly texts = inject(CardTexts);

  /** Of the first election only. */
  buildSupervisoryBoardElectionsCard([election]: readonly SupervisoryBoardElection[]): DashboardCard[] {
    if (!election) return [];
    const title = this.texts.inCapitals(this.texts.get(`${KEY}.title`));
    // The difference drops the part of a day, and the added 1 counts the day that has begun: 2
    // days and 5 hours left give 3, a warning, while 3 days and 1 hour give 4.
    const days = ParisTime.instant(election.endDate).diff(DateHelper.createDate(), 'day') + 1;
    const isUrgent = days <= WARNING_DAYS;
    // Only the warning needs a singular, as the other text starts at 4 days.
    const key = isUrgent
      ? this.countKey.transform(`${KEY}.indicator-warning`, days)
      : `${KEY}.indicator-info`;
    const indicator = this.texts.get(key, { days });
    // In the content, the shared deadline line is spread first, so that the label and the note on
    // Paris time after it replace its own. The other order would bring the shared ones back.
    return [
      {
        type: CardType.VOTE,
        state: isUrgent ? CardState.NOT_ANSWERED_WITH_WARNING : CardState.NOT_ANSWERED_NO_WARNING,
        header: { title, titleXs: title },
        content: [
          {
            ...this.texts.deadlineLine(election.endDate, `${KEY}.deadline`),
            label: this.texts.get(`${KEY}.deadline-label`),
            secondaryValue: this.texts.get(`${KEY}.paris-time`),
          },
        ],
        footer: {
          ...(isUrgent ? { warningIndicator: indicator } : { defaultIndicator: indicator }),
          footerColor: this.texts.colour(isUrgent ? 'orange' : 'blue'),
          actionLabel: this.texts.get(`${KEY}.action-label`),
          navigationUrl: election.supervisoryBoardElectionsURL,
          navigationUrlTarget: '_blank',
          redirect: true,
        },
      },
    ];
  }
}
