/*
 * Fits the tax table of an item to the width of the screen and remembers which column is active.
 * The table is derived from the item; on a wide screen its rows go to the template as built, on a
 * narrow one their spans are split first. The arrows change the active column, and widths, classes
 * and visible texts follow from it.
 */
import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  signal,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { Icon } from '@design-system/text/icon';
import {
  buildTaxTable,
  narrowColumnWidth,
  splitSpans,
  TABLE_TEXTS,
  type TaxCell,
} from '../builders/tax-table';
import type { SavingEstimateItem } from '../models/saving-estimate';
import { EstimateAmountPipe } from './estimate-amount-pipe';

/**
 * The levies on each kind of money in a PER. A narrow screen shows one column between strips of its neighbours; the
 * strips have no texts, so a screen reader hears each block once.
 */
@Component({
  selector: 'app-saving-estimate-tables',
  imports: [ContextNumberPipe, EstimateAmountPipe, Icon, TranslatePipe],
  templateUrl: './saving-estimate-tables.html',
  styleUrl: './saving-estimate-tables.css',
})
export class SavingEstimateTables {
  readonly item = input.required<SavingEstimateItem>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly media = inject(MediaProvider);

  protected readonly isNarrow = computed(() => this.media.isMobile());
  protected readonly activeColumn = signal(1);
  protected readonly table = computed(() => buildTaxTable(this.item()));
  /**
   * A block over several columns cannot be wide in one and a strip in the next, so a narrow screen
   * needs one cell per column: a block at column 1 with span 3 becomes three cells at columns 1, 2
   * and 3.
   */
  protected readonly rows = computed(() =>
    this.isNarrow() ? this.table().rows.map(splitSpans) : this.table().rows,
  );
  /**
   * The slice drops the compulsory column when the table has three, which keeps headers and rows
   * the same width. A header without a note keeps undefined and gets no key.
   */
  protected readonly headers = computed(() =>
    [
      { title: 'employee-savings', note: this.item().hasPercoInvestments ? 'old-perco' : undefined },
      { title: 'voluntary-investments', note: this.getDeductibilityLabel(true) },
      { title: 'voluntary-investments', note: this.getDeductibilityLabel(false) },
      { title: 'mandatory-investments' },
    ]
      .slice(0, this.table().numColumns)
      .map(({ title, note }, index) => ({
        column: index + 1,
        title: `${TABLE_TEXTS}.${title}`,
        note: note && `${TABLE_TEXTS}.${note}`,
      })),
  );

  /** In percent of the row. */
  protected getColWidth(column: number): number {
    // Four columns take 25 each on a wide screen; on a narrow one with column 2 active they take
    // 10, 80, 10 and 0.
    const { numColumns } = this.table();
    return this.isNarrow() ? narrowColumnWidth(column, this.activeColumn(), numColumns) : 100 / numColumns;
  }

  /**
   * A wide screen treats each column as selected. The distance is tested before isEmptyAsStrip, so
   * that flag matters only for a direct neighbour: with column 2 active, column 4 is hidden either
   * way.
   */
  protected getMobileColumnClass(column: number, isEmptyAsStrip = false): string {
    const offset = column - this.activeColumn();
    if (!this.isNarrow() || offset === 0) return 'selectedColumn';
    if (Math.abs(offset) > 1) return 'hiddenColumn';
    if (isEmptyAsStrip) return 'emptyColumn';
    return offset < 0 ? 'beforeSelectedColumn' : 'afterSelectedColumn';
  }

  protected showsText(column: number): boolean {
    return !this.isNarrow() || column === this.activeColumn();
  }

  /**
   * True when the row has no text to read at present. On a narrow screen this changes with the
   * active column: the "tax" row of a residence is an ornament while column 1 is active, and no
   * longer when column 2 is.
   */
  protected isOrnament(row: readonly TaxCell[]): boolean {
    return !row.some(({ kind, column }) => ['block', 'excluded'].includes(kind) && this.showsText(column));
  }

  protected onMobileNavigateNext(): void {
    this.move(1, '.afterSelectedColumn button');
  }

  protected onMobileNavigatePrevious(): void {
    this.move(-1, '.beforeSelectedColumn button');
  }

  /** The pressed arrow leaves with its strip: the focus goes on to the next one, at either end to the way back. */
  private move(step: number, arrow: string): void {
    // Clamped to the table: with three columns, a step on from 3 stays at 3 and a step back from 1
    // stays at 1.
    this.activeColumn.update((column) => Math.min(Math.max(column + step, 1), this.table().numColumns));
    // The strips get their new classes only with the next render, so an earlier query would find
    // the old arrow. The injector is passed because a click handler runs outside an injection
    // context.
    afterNextRender(
      () => (this.host.querySelector<HTMLElement>(arrow) ?? this.host.querySelector('button'))?.focus(),
      { injector: this.injector },
    );
  }

  /**
   * The first voluntary column is normally the deductible one and the second is not; for an
   * annuity reverseDeductibility swaps the two notes.
   */
  private getDeductibilityLabel(isDeductible: boolean): string {
    return isDeductible === this.table().reverseDeductibility ? 'no-deductible' : 'deductible';
  }
}
