/*
 * Draws an expandable card whose header carries the texts and the total, and whose body is
 * whatever the parent projects. Content marked `footer` is placed after the rest, wherever the
 * parent wrote it.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Icon } from '@design-system/text/icon';

/** One destination of the bonus: its total, which opens on the detail. */
@Component({
  selector: 'app-bo-synthesis-item',
  imports: [ContextUnitPipe, ExpansionCard, Icon, InSentencePipe, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <app-expansion-card [expanded]="expanded()">
      <div app-expansion-card-header class="flex flex-wrap items-center gap-x-2 py-2">
        @if (title(); as title) {
          <span class="min-w-0 flex-[1_1_6rem] wrap-anywhere">
            <span class="font-semibold">{{ title | translate }}</span>
            @if (annotation(); as annotation) {
              <span class="text-grey-400">&nbsp;{{ annotation | translate }}</span>
            }
            @if (subtitle(); as subtitle) {
              <span class="text-grey-400">&nbsp;{{ subtitle | translate | inSentence }}</span>
            }
          </span>
        }
        @if (icon(); as icon) {
          <app-icon class="text-primary-600" [name]="icon" />
        }
        <span class="amount ml-auto text-lg font-bold text-primary-600">
          {{ amount() | contextUnit: unit() }}
        </span>
      </div>
      <div class="grid grid-cols-1 gap-3">
        <ng-content />
        <ng-content select="[footer]" />
      </div>
    </app-expansion-card>
  `,
})
export class BoSynthesisItem {
  /**
   * Annotation and subtitle are rendered inside the title's block, so without a title neither
   * appears. The host removes its own `title` attribute, since a title written as a plain
   * attribute would otherwise also show as the browser's tooltip.
   */
  readonly title = input<string>();
  readonly annotation = input<string>();
  readonly subtitle = input<string>();
  /**
   * Independent of the title: an item can have an icon alone.
   */
  readonly icon = input<string>();
  readonly amount = input<number>();
  /**
   * Must match the unit in which `amount` was entered, because the header formats the number
   * without converting it. Left out, it means euros.
   */
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  /** At the start. */
  readonly expanded = input(false);
}
