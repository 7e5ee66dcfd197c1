/*
 * Builds the card with the number of unfinished operations. It reads nothing but the length of the
 * list, so choosing which transactions count as unfinished is up to the caller.
 */
import { inject, Injectable } from '@angular/core';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import { CardType, type DashboardCard } from '@widgets/dashboard-card/dashboard-card';

const KEY = 'component.card-operation-history';

/** The card that counts the operations in progress and leads to them. */
@Injectable({ providedIn: 'root' })
export class CardOperationHistoryViewmodel {
  private readonly texts = inject(CardTexts);

  /**
   * An empty list also gives a card, with a count of 0; a caller that wants none has to leave out
   * the call. The count is translated here because it has to be filled into the text, while the
   * titles stay keys.
   */
  buildCard(unfinishedTransactions: readonly unknown[]): DashboardCard {
    return {
      type: CardType.OPERATION_HISTORY,
      operationHistoryTemplate: true,
      header: { title: `${KEY}.title`, titleXs: `${KEY}.title-xs`, textCenter: true },
      content: [
        {
          primaryValue: this.texts.get(`${KEY}.count`, { count: unfinishedTransactions.length }),
          label: this.texts.get(`${KEY}.content-label`),
        },
      ],
      footer: {
        footerColor: this.texts.colour('blue'),
        actionLabel: this.texts.get(`${KEY}.button-label`),
        actionRaised: true,
        redirect: false,
      },
    };
  }
}
