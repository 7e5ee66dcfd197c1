/*
 * Lists the slices of a donut as captions, each with a colour mark and a translated label, in the
 * order given. One computed flag chooses between a centred column and lines that wrap, and the
 * width of a caption counts only in the second case. Amounts appear only with `customCaption`,
 * which also forces the column.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { DonutData } from '@widgets/charts/donut-model';
import { FundDonutType } from '../models/fund-donut';

/** The captions of the fund donut, where the donut draws none itself. */
@Component({
  selector: 'app-fund-caption-component',
  imports: [ContextUnitPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    <ul class="flex gap-y-2" [class]="isColumn() ? 'mx-auto w-fit max-w-full flex-col' : 'flex-wrap'">
      @for (slice of datas(); track $index) {
        <li class="caption" [style.width.%]="isColumn() ? null : captionFlexPercent()">
          <span class="tq5-donuts-caption-color" [style.--c]="slice.color"></span>
          <span class="min-w-0 flex-1" [class]="slice.libelleClasses" [style.color]="slice.libelleColor">
            {{ slice.libelle ?? '' | translate }}
          </span>
          @if (customCaption()) {
            <span class="amount pl-2" [class]="slice.amountClasses" [style.color]="slice.amountColor">
              {{ slice.amount | contextUnit }}
            </span>
          }
        </li>
      }
    </ul>
  `,
})
export class FundCaptionComponent {
  /**
   * Captions are tracked by position, so a reordered list updates the existing items in place.
   */
  readonly datas = input<readonly DonutData[]>([]);
  /** Each caption shows its amount. */
  readonly customCaption = input(false);
  /** The width of a caption where they share lines. */
  readonly captionFlexPercent = input<string>();
  readonly isFullScreen = input(false);
  readonly selectedType = input<FundDonutType>();

  /**
   * One of the three conditions is enough. In a column the width binding gets null and is dropped;
   * otherwise a `captionFlexPercent` of "50" becomes a width of 50%.
   */
  protected readonly isColumn = computed(
    () => this.customCaption() || this.isFullScreen() || this.selectedType() === FundDonutType.FUND,
  );
}
