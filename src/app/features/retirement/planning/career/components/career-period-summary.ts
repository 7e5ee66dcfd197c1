/*
 * Describes one career period in two or three lines of text. The status decides whether the
 * employer and the income are shown or only a notice of missing data, and the dates are there in
 * both cases. The dates and the income are escaped before they enter the translated sentences.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import type { CareerPeriodVM } from '../../models/retirement-plan';
import { GRAPH_TEXTS } from '../builders/career-graph';

const TEXTS = `${GRAPH_TEXTS}.tooltip`;
/**
 * Typed by any string, so that a currency code can be looked up directly; an unknown one gives
 * undefined.
 */
const UNITS: Readonly<Partial<Record<string, ContextUnit>>> = ContextUnit;

/** The employer, dates and income of a period; of one without record, only that and its dates. */
@Component({
  selector: 'app-career-period-summary',
  imports: [EscapeHtmlPipe, ExternalLinks, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let isUnknown = period().status === 'UNKNOWN';
    @let dates =
      {
        fromDate: period().startDate | localDateFormat: '-',
        toDate: period().endDate | localDateFormat: '-',
      };
    <p class="caps font-bold wrap-anywhere">
      @if (isUnknown) {
        {{ '${TEXTS}.missing-data' | translate }}
      } @else {
        {{ period().employer || ('${TEXTS}.unknown-employer' | translate) }}
      }
    </p>
    <p class="font-semibold" [appExternalLinks]="'${TEXTS}.date' | translate: (dates | escapeHtml)"></p>
    @if (!isUnknown) {
      <p
        [appExternalLinks]="'${TEXTS}.income' | translate: ({ incomeAmount: incomeAmount() } | escapeHtml)"
      ></p>
    }
  `,
})
export class CareerPeriodSummary {
  readonly period = input.required<CareerPeriodVM>();
  /** 1,234.50 in place of 1,234.5. */
  readonly padsCents = input(false);

  /**
   * Injected instead of used in the template, because `padsCents` chooses between them.
   */
  private readonly padded = inject(AmountContextUnitPipe);
  private readonly plain = inject(ContextUnitPipe);

  protected readonly incomeAmount = computed(() => {
    const { value, currencyCode } = this.period().incomeAmount ?? {};
    // Tests the type rather than truthiness, so an income of 0 is still written as a number.
    if (typeof value !== 'number') return '-';
    const unit = UNITS[currencyCode ?? ''] ?? null;
    // The format asks for at least one digit before the decimal mark and at most two after it.
    const text = (this.padsCents() ? this.padded : this.plain).transform(value, unit, '', '1.0-2');
    // Without a known unit, a dash stands after the number in its place.
    return unit ? text : `${text} -`;
  });
}
