/*
 * Shows operation cards in a carousel, two at a time when the media provider reports a tablet and
 * one otherwise, and hands a clicked card to the parent. The heading and its number come from the
 * same count, which leaves out history cards although these are swiped through like the others.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { Carousel } from '@design-system/carousel/carousel';
import { CardType, type DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { DashboardCardComponent } from '@widgets/dashboard-card/dashboard-card-component';

/** The history card only points to other operations. */
export const countOperations = (cards: readonly DashboardCard[]): number =>
  cards.filter(({ type }) => type !== CardType.OPERATION_HISTORY).length;

/** Operation cards to swipe through, under a heading that counts them. */
@Component({
  selector: 'app-operations-carousel',
  imports: [Carousel, DashboardCardComponent, TranslatePipe],
  host: { class: 'block' },
  template: `
    <h3 class="tq5-component-heading mx-1 mt-0 mb-2.5">
      {{ heading() | translate: { dealingsCount: count() } }}
    </h3>
    <app-carousel [items]="cards()" [showCount]="media.isTablet() ? 2 : 1">
      <ng-template>
        @for (card of cards(); track card.type + '/' + card.id) {
          <app-dashboard-card [card]="card" [clickableCard]="true" (cardClick)="cardClick.emit(card)" />
        }
      </ng-template>
    </app-carousel>
  `,
})
export class OperationsCarousel {
  /**
   * Type and id together must tell the cards apart, because the template tracks them by both. A
   * card without an id is keyed by its type and 'undefined', so a type can have only one of those.
   */
  readonly cards = input.required<readonly DashboardCard[]>();
  readonly cardClick = output<DashboardCard>();

  protected readonly media = inject(MediaProvider);
  protected readonly count = computed(() => countOperations(this.cards()));
  /**
   * Only a count of 1 takes the singular; 0 takes the plural key.
   */
  protected readonly heading = computed(() =>
    this.count() === 1 ? 'component.common.n-dealing-in-progress' : 'component.common.n-dealings-in-progress',
  );
}
