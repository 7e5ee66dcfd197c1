/*
 * Splits the shareholdings of a company into available and blocked ones and shows a card for each
 * entry under the matching heading. The blocks are derived from the input, so they follow it
 * without further calls.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AggregatedShareholdings } from '@features/savings/public';
import { ShareholdingCardComponent } from './shareholding-card-component';

@Component({
  selector: 'app-shareholdings-container-component',
  imports: [ShareholdingCardComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-7' },
  template: `
    @for (block of blocks(); track block.title) {
      <section>
        <h3 class="tq5-component-heading mx-1 mt-0 mb-3">{{ block.title | translate }}</h3>
        <div class="card-columns">
          @for (entry of block.entries; track $index) {
            <app-shareholding-card-component [shareholding]="entry" />
          }
        </div>
      </section>
    }
  `,
})
export class ShareholdingsContainerComponent {
  /**
   * The binding is compulsory but its value may be undefined, which gives no blocks at all.
   */
  readonly shareholdings = input.required<AggregatedShareholdings | undefined>();

  /**
   * Each title serves both as text key and as tracking key in the template, so titles must stay
   * distinct.
   */
  protected readonly blocks = computed(() => {
    const { acquired = [], acquisitionInProgress = [] } = this.shareholdings() ?? {};
    // Available shares come first. A block without entries is dropped so that no heading stands
    // alone.
    return [
      { title: 'component.aggregator.assets-composition.shareholding-element.available', entries: acquired },
      {
        title: 'component.aggregator.assets-composition.shareholding-element.blocked',
        entries: acquisitionInProgress,
      },
    ].filter(({ entries }) => entries.length);
  });
}
