/*
 * Shows the totals of the available and the blocked savings, each as a card that opens onto its
 * plans. It loads nothing: the figures come from the donut that the home page has put in the
 * store, with titles and amounts ready to print. A new donut there redraws the cards.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { RedemptionFacade } from '../../data/redemption-facade';

/** What is available and what is blocked, plan by plan. */
@Component({
  selector: 'app-redemption-home-donut-component',
  imports: [ExpansionCard, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (donut(); as donut) {
      <p class="soft tq5-theme-p2 px-1">{{ donut.title }}</p>
    }
    @for (part of parts(); track part.label) {
      <app-expansion-card [leftBorderColor]="part.color">
        <div app-expansion-card-header class="py-1">
          <p class="soft">{{ part.label | translate }}</p>
          <p class="amount-lg">{{ part.total }}</p>
        </div>
        <dl class="rows border-t border-(--app-line) pt-2 md:mt-2">
          @for (line of part.lines; track $index) {
            <div>
              <dt>{{ line.productLabel }}</dt>
              <dd class="amount">{{ line.productAmount }}</dd>
            </div>
          }
        </dl>
      </app-expansion-card>
    }
  `,
})
export class RedemptionHomeDonutComponent {
  protected readonly donut = toSignal(inject(RedemptionFacade).donutData$);
  /**
   * A part without lines is dropped, so no card opens onto nothing: three available plans and an
   * empty blocked list give the blue card alone. Before the first donut both lists are undefined
   * and no card is shown.
   */
  protected readonly parts = computed(() => {
    const donut = this.donut();
    return [
      {
        label: 'component.redemption.redemption-home.donut.available-saving',
        color: 'blue' as const,
        total: donut?.availableTotal,
        lines: donut?.availableSaving,
      },
      {
        label: 'component.redemption.redemption-home.donut.blocked-saving',
        color: 'purple' as const,
        total: donut?.blockedTotal,
        lines: donut?.blockedSaving,
      },
    ].filter(({ lines }) => lines?.length);
  });
}
