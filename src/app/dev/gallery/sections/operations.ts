import { Component, inject } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { CardCetViewModel } from '@features/operations/builders/card-cet-view-model';
import { CardOperationHistoryViewmodel } from '@features/operations/builders/card-operation-history-viewmodel';
import { CardPaymentFactory } from '@features/operations/builders/card-payment-factory';
import { OperationsCarousel } from '@features/operations/components/operations-carousel';
import { CardBrViewModel } from '@features/operations/dashboard/builders/card-br-view-model';
import { ElectionsCardViewmodel } from '@features/operations/dashboard/builders/elections-card-viewmodel';
import { GalleryState } from '../state';

const inDays = (days: number): string =>
  DateHelper.createDate().add(days, 'day').format('YYYY-MM-DD [23:59]');

@Component({
  imports: [GalleryState, OperationsCarousel],
  template: `
    <app-gallery-state name="app-operations-carousel: payment, time savings and history">
      <app-operations-carousel [cards]="waiting" />
    </app-gallery-state>
    <app-gallery-state name="a single card: time savings with a reply">
      <app-operations-carousel [cards]="replied" />
    </app-gallery-state>
    <app-gallery-state name="an election and an availability interrogation">
      <app-operations-carousel [cards]="events" />
    </app-gallery-state>
  `,
})
export default class OperationsSection {
  private readonly timeSavings = inject(CardCetViewModel);
  private readonly days = {
    id: 1,
    type: 'RESTING_DAYS_WITH_DAYS_NO_AMOUNT',
    investableDays: 8,
    deadline: inDays(12),
  } as const;

  protected readonly waiting = [
    ...inject(CardPaymentFactory).buildCardPayment([
      { origin: 'VOLUNTARY_INVESTMENT', remaining: { amount: { value: 300 } } },
      { origin: 'GLOBAL', withdrawalPaymentDeadline: inDays(10), creditCardPaymentDeadline: inDays(20) },
    ]),
    ...this.timeSavings.buildCardCet({ ...this.days, status: 'ABSENT' }, false),
    inject(CardOperationHistoryViewmodel).buildCard([{}, {}, {}]),
  ];
  protected readonly replied = this.timeSavings.buildCardCet(
    { ...this.days, status: 'CREATED', daysToInvest: 5, amountToInvest: 912.5 },
    false,
  );
  protected readonly events = [
    ...inject(ElectionsCardViewmodel).buildSupervisoryBoardElectionsCard([
      { endDate: inDays(1), supervisoryBoardElectionsURL: 'https://velmora.example' },
    ]),
    ...inject(CardBrViewModel).buildCardBr([
      { id: 1, replyDeadlineTime: inDays(30), lastReplyChoice: 'PARTIALLY_RESPONDED' },
    ]),
  ];
}
