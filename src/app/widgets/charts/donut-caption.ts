/*
 * Draws one caption: a colour or an icon, the translated label and, if wanted, the amount with its
 * unit. The entry in `data` decides most of the look, while `donut` adds what its captions share,
 * namely the unit and the label formatters. A `typeUnit` of `null` removes the amount; `undefined`
 * does not. The length of the formatted amount is handed to the styles, which shrink a large one
 * to fit the screen.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TranslateService } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import type { DonutData, DonutModel } from './donut-model';
import type { PlacedCaptions } from './place-captions';

/** What a slice stands for, behind its colour or an icon. */
@Component({
  selector: 'app-donut-caption',
  imports: [ContextUnitPipe, ExternalLinks, Icon, NgTemplateOutlet],
  host: {
    class: 'caption',
    '[class]': 'data().captionClasses',
    '[class.left]': "position() === 'LEFT'",
  },
  template: `
    @let entry = data();
    <ng-template #icon>
      <app-icon
        size="xs"
        class="mx-1"
        [name]="entry.iconName"
        [class]="entry.iconClasses"
        [class.tq5-donuts-caption-icon]="entry.showIconBackground ?? true"
        [style.color]="entry.iconColor"
      />
    </ng-template>
    @if (isColor() && !entry.hideColor) {
      <span class="tq5-donuts-caption-color" [style.--c]="entry.color"></span>
    }
    <div
      class="texts"
      [class.column]="isColumn()"
      [style.justify-content]="alignment()[0]"
      [style.align-items]="alignment()[1]"
    >
      <span [class]="entry.libelleClasses" [style.color]="entry.libelleColor">
        @if (iconPlace() === 'leading') {
          <ng-container [ngTemplateOutlet]="icon" />
        }
        <span [appExternalLinks]="label()"></span>
        @if (iconPlace() === 'trailing') {
          <ng-container [ngTemplateOutlet]="icon" />
        }
      </span>
      @if (donut().typeUnit !== null && (entry.showAmountInCaption ?? true)) {
        @let amount =
          entry.amountInLabel ?? entry.amount | contextUnit: donut().typeUnit : '' : entry.digitInfo;
        <span
          class="amount"
          [class]="entry.amountClasses"
          [style.color]="entry.amountColor"
          [style.--length]="amount.length"
          >{{ amount }}</span
        >
      }
    </div>
  `,
  styles: `
    :host {
      flex: var(--caption-flex);
      min-width: 0;
      max-width: var(--caption-width);
    }
    .texts {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      column-gap: 0.5rem;
      min-width: 0;
    }
    .texts > * {
      min-width: 0;
      margin-block: var(--caption-margin);
    }
    /* whole on the narrowest phone, however long it is */
    .amount-lg {
      font-size: min(1.75rem, 10vw, 110vw / var(--length));
    }
    .column {
      flex: none;
      flex-flow: column;
      align-items: start;
      max-width: 100%;
    }
    /* towards the drawing */
    :host(.left) {
      justify-content: end;
    }
    :host(.left) .column {
      align-items: end;
      text-align: end;
    }
    .tq5-donuts-caption-icon {
      padding: 0.25rem;
      border-radius: 50%;
      background: var(--color-grey-A400);
      box-sizing: content-box;
    }
  `,
})
export class DonutCaption {
  /**
   * Its `layoutAlign` holds up to two words: "end center" justifies the texts to the end and
   * centres them across.
   */
  readonly data = input.required<DonutData>();
  readonly donut = input.required<DonutModel>();
  /**
   * Only `LEFT` makes a difference here: it turns the caption towards the drawing and moves the
   * icon behind the label.
   */
  readonly position = input.required<PlacedCaptions['position']>();

  private readonly translate = inject(TranslateService);
  private readonly media = inject(MediaProvider);

  /**
   * Any `iconName` rules out the colour, even "none". `hideColor` is left to the template, so an
   * entry that hides its colour still keeps the row layout of a coloured one.
   */
  protected readonly isColor = computed(() => !!this.data().color && !this.data().iconName);
  /** "none" asks for the layout of an icon caption without an icon. */
  protected readonly iconPlace = computed(() => {
    const { iconName, hideImage } = this.data();
    if (!iconName || iconName === 'none' || hideImage) return undefined;
    // The two sides give up the icon under different conditions: on the left `isMobile` decides,
    // everywhere else `isAppMobile`. A caption at the top or bottom counts as everywhere else.
    if (this.position() === 'LEFT') return this.media.isMobile() ? undefined : 'trailing';
    return this.media.isAppMobile() ? undefined : 'leading';
  });
  protected readonly label = computed(() => {
    const { libelle } = this.data();
    const formatters = this.donut().captionFormatPipes ?? [];
    // `instant` is asked only when there is a text, because it rejects an empty key.
    const label = libelle ? String(this.translate.instant(libelle)) : '';
    // Each formatter works on the result of the one before, so their order in the model matters.
    // They run on an empty label too.
    return formatters.reduce((text, formatter) => formatter.transform(text), label);
  });

  protected readonly isColumn = computed(() => {
    const { layout, displayInline } = this.data();
    // An explicit `layout` wins over everything. Without one, a coloured entry stays in a row, and
    // any other stacks its texts unless `displayInline` is set; so `iconName: 'none'` gives a
    // column with neither colour nor icon.
    return layout ? layout === 'column' : !this.isColor() && !displayInline;
  });
  /** Along the texts and across them, where they don't stand as usual. */
  protected readonly alignment = computed(() => this.data().layoutAlign?.split(' ') ?? []);
}
