import { Component, computed, inject, input } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { formatPlainNumber } from '@core/helpers/format-number';
import { ContextUnit } from '@core/models/context-unit';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { TranslatePipe } from '@ngx-translate/core';

const NUMBER_FORMATS = {
  amount: { unit: ContextUnit.EUR, digits: '1.2-2' },
  units: { unit: null, digits: '1.4-4' },
  unitValue: { unit: ContextUnit.EUR, digits: '1.5-5' },
  /** Euros with every decimal that the value carries. */
  exactAmount: { unit: ContextUnit.EUR, digits: '1.0-20' },
} as const;

export type DetailFormat = keyof typeof NUMBER_FORMATS | 'plain' | 'date' | 'text';

/** A label and its value, in a `dl` of the class `rows`. Without a value there is no row; 0 is a value. */
@Component({
  selector: 'div[appDetailRow]',
  imports: [Tooltip, TranslatePipe],
  host: { '[class.hidden]': '!isShown()' },
  template: `
    @if (isShown()) {
      <dt [class]="strong() ? 'font-bold text-grey-900' : ''" [class.basis-auto]="format() === 'text'">
        {{ label() | translate: labelParams() }}
        @if (tooltip(); as content) {
          <app-tooltip [title]="tooltipTitle() ?? label() | translate: labelParams()" [content]="content" />
        }
      </dt>
      <dd [class.amount]="format() !== 'text'" [class.font-bold]="strong()">{{ text() }}</dd>
    }
  `,
})
export class DetailRow {
  /** Translation key. */
  readonly label = input.required<string>();
  readonly labelParams = input<Record<string, unknown>>();
  /** A text is shown as it is. */
  readonly value = input.required<string | number | null | undefined>();
  readonly format = input<DetailFormat>('text');
  readonly strong = input(false);
  /** Keeps the row without a value too. */
  readonly always = input(false);
  /** A translation key or a translated text. */
  readonly tooltip = input<string | null>();
  /** By default the label. */
  readonly tooltipTitle = input<string>();

  private readonly context = inject(ContextProvider);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly localDate = inject(LocalDateFormatPipe);

  protected readonly text = computed(() => {
    const [value, format] = [this.value(), this.format()];
    if (format === 'text') return String(value ?? '');
    if (format === 'plain') return formatPlainNumber(value, this.context.currentLanguage);
    if (format === 'date') return this.localDate.transform(value);
    const { unit, digits } = NUMBER_FORMATS[format];
    return this.contextUnit.transform(value, unit, '', digits);
  });
  protected readonly isShown = computed(() => this.always() || !!this.text());
}
