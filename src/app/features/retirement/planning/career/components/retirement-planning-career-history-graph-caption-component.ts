/*
 * Explains the colours of the career graph, one entry per status of the legend. On mobile each
 * entry unfolds its description and nothing is emitted. Elsewhere the description is visible, and
 * pointing at an entry or focusing it emits its index, followed by null when the pointer or the
 * focus leaves.
 */
import { Component, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { captionItems, GRAPH_TEXTS } from '../builders/career-graph';
import { RetirementPlanningCareerHistoryExpendComponent } from './retirement-planning-career-history-expend-component';

@Component({
  selector: 'app-retirement-planning-career-history-graph-caption-component',
  imports: [RetirementPlanningCareerHistoryExpendComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 md:gap-3' },
  template: `
    @for (item of captionItems; track item) {
      @let texts = '${GRAPH_TEXTS}.completion.' + item.completion;
      @if (media.isMobile()) {
        <app-retirement-planning-career-history-expend-component
          [title]="texts + '.title'"
          [text]="texts + '.description'"
        >
          <span class="size-3 flex-none" [style.background-color]="item.color"></span>
        </app-retirement-planning-career-history-expend-component>
      } @else {
        <div
          class="tq5-component-graph-caption-item caption"
          tabindex="0"
          (pointerenter)="itemSelected.emit($index)"
          (focus)="itemSelected.emit($index)"
          (pointerleave)="itemSelected.emit(null)"
          (blur)="itemSelected.emit(null)"
        >
          <span class="size-3 flex-none" [style.background-color]="item.color"></span>
          <div>
            <p class="font-bold">{{ texts + '.title' | translate }}</p>
            <p class="soft">{{ texts + '.description' | translate }}</p>
          </div>
        </div>
      }
    }
  `,
})
export class RetirementPlanningCareerHistoryGraphCaptionComponent {
  /** The index of the entry that is pointed at. */
  readonly itemSelected = output<number | null>();

  /**
   * Its `isMobile` chooses the form of the entries, and so whether `itemSelected` can emit.
   */
  protected readonly media = inject(MediaProvider);
  /**
   * Must keep the order of the shared list: the emitted index is compared with the series of the
   * bars, which are numbered from that same list.
   */
  protected readonly captionItems = captionItems;
}
