/*
 * Finds one item of the stored estimate by its type and gives it to the template, with its amounts
 * and tax tables. The parent passes the type alone, so the list must be in the store before there
 * is something to show; SavingEstimateBase puts it there.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { SavingFacade } from '../../data/saving-facade';
import type { SavingEstimateItemType } from '../models/saving-estimate';
import { SavingEstimateItemAmounts } from './saving-estimate-item-amounts';
import { SavingEstimateTables } from './saving-estimate-tables';

/** Explains which part of a plan bears which levy, for one item of the stored estimate. */
@Component({
  selector: 'app-saving-estimate-item',
  imports: [
    ContextNumberPipe,
    Link,
    LocalDateFormatPipe,
    NgTemplateOutlet,
    SavingEstimateItemAmounts,
    SavingEstimateTables,
    Tooltip,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './saving-estimate-item.html',
  styles: `
    h3 {
      margin-bottom: 0.25rem;
      font-weight: 700;
    }
    p + h3 {
      margin-top: 1.25rem;
    }
    p + p {
      margin-top: 0.5rem;
    }
  `,
})
export class SavingEstimateItemComponent {
  readonly type = input.required<SavingEstimateItemType>();
  /** A link to the past tax rates was pressed. */
  readonly archiveTaxesClick = output();

  /**
   * Undefined until the stream first emits, hence the optional call below.
   */
  private readonly items = toSignal(inject(SavingFacade).savingEstimateItems$);

  /**
   * Undefined when no list is stored or the list lacks this type. The first match wins, so a type
   * should occur once in the list.
   */
  protected readonly item = computed(() => this.items()?.find(({ type }) => type === this.type()));
  protected readonly releaseCases = [
    'death',
    'invalidity',
    'over-indebtedness',
    'unemployment',
    'liquidation',
  ];

  /**
   * Publishes no trace: the accordion and the item page each do so when they receive this output,
   * and one here would count the press twice.
   */
  protected onArchiveTaxesClick(): void {
    this.archiveTaxesClick.emit();
  }
}
