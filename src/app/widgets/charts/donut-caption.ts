import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import type { DonutData, DonutModel } from './donut-model';
import type { PlacedCaptions } from './place-captions';

/** What a slice stands for, behind its colour or an icon. */
@Component({
  selector: 'app-donut-caption',
  imports: [ContextUnitPipe, Icon],
  host: {
    class: 'caption min-w-0',
    '[class]': 'data().captionClasses',
    '[class.justify-end]': "position() === 'LEFT'",
  },
  template: `
    @let entry = data();
    @if (isColor() && !entry.hideColor) {
      <span class="tq5-donuts-caption-color" [style.--c]="entry.color"></span>
    }
    <div
      class="flex min-w-0 flex-wrap gap-x-2"
      [class.flex-1]="direction() === 'row'"
      [style.flex-direction]="direction()"
      [style.justify-content]="alignment()[0]"
      [style.align-items]="alignment()[1]"
    >
      <span
        class="min-w-0"
        [class]="entry.libelleClasses"
        [style.color]="entry.libelleColor"
        [style.margin-block]="captionMargin()"
      >
        @if (entry.iconName && !entry.hideImage) {
          <app-icon
            size="xs"
            [name]="entry.iconName"
            [class]="entry.iconClasses"
            [class.tq5-donuts-caption-icon]="entry.showIconBackground ?? true"
            [style.color]="entry.iconColor"
          />
        }
        @if (hasMarkup()) {
          <span [innerHTML]="label()"></span>
        } @else {
          {{ label() }}
        }
      </span>
      @if (donut().typeUnit !== null && (entry.showAmountInCaption ?? true)) {
        <span
          class="amount"
          [class]="entry.amountClasses"
          [style.color]="entry.amountColor"
          [style.margin-block]="captionMargin()"
          >{{
            entry.amountInLabel ?? entry.amount ?? 0 | contextUnit: donut().typeUnit : '' : entry.digitInfo
          }}</span
        >
      }
    </div>
  `,
  styles: `
    .tq5-donuts-caption-icon {
      padding: 0.25rem;
      border-radius: 50%;
      background: var(--color-grey-A400);
      box-sizing: content-box;
    }
  `,
})
export class DonutCaption {
  readonly data = input.required<DonutData>();
  readonly donut = input.required<DonutModel>();
  readonly position = input.required<PlacedCaptions['position']>();
  readonly captionMargin = input('8px');

  private readonly translate = inject(TranslateService);

  protected readonly isColor = computed(() => !!this.data().color && !this.data().iconName);
  protected readonly label = computed(() => {
    const { libelle } = this.data();
    const formatters = this.donut().captionFormatPipes ?? [];
    const label = libelle ? String(this.translate.instant(libelle)) : '';
    return formatters.reduce((text, formatter) => formatter.transform(text), label);
  });

  /** Few have; reading it takes longer than drawing the whole ring. */
  protected readonly hasMarkup = computed(() => this.label().includes('<'));

  protected readonly direction = computed(() => {
    const { layout, displayInline } = this.data();
    return layout ?? (this.isColor() || displayInline ? 'row' : 'column');
  });
  /** Along the direction and across it. */
  protected readonly alignment = computed(() => {
    const { layoutAlign } = this.data();
    if (layoutAlign) return layoutAlign.split(' ');
    if (this.direction() === 'row') return ['space-between', 'baseline'];
    return ['center', this.position() === 'LEFT' ? 'end' : 'start'];
  });
}
