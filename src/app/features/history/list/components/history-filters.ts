/*
 * Binds three filter buttons to the facade's subjects, which hold the filters in force. Values
 * arrive from the subjects as signals, and choices go back through the update methods, which also
 * trace the type and the year. Two effects act without a click: one clears the year when no years
 * are left, the other applies the investment filter when the facade asks for it.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { TransactionKind } from '@core/models/transaction-values';
import type { BottomSheetOption } from '@design-system/pickers/bottom-sheet-options';
import { map } from 'rxjs';
import { HistoryTexts } from '../../builders/history-texts';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import { HistoryTraces } from '../data/history-traces';
import { HistoryFilter } from './history-filter';

/**
 * The keys are the option values as strings, with '' for no filter. These texts are for the
 * button; the rows of the sheet take theirs from finishedOptions.
 */
const FINISHED_TEXTS = { '': 'ALL-MOBILE', false: 'OPEN', true: 'CLOSE' } as const;
type FinishedOption = keyof typeof FINISHED_TEXTS;

/**
 * The three filters of the history. Their options are those of the listed cards, so they shrink with the filters in
 * force. Closing a sheet without a choice clears its filter.
 */
@Component({
  selector: 'app-history-filters',
  imports: [HistoryFilter],
  host: { class: 'flex flex-wrap justify-end gap-2 *:flex-auto md:*:min-w-40 md:*:flex-initial' },
  template: `
    <app-history-filter
      [name]="texts.get('status')"
      [value]="finished()"
      [text]="getFinishedOptionValue()"
      [sheetTitle]="texts.get('status-bottom-sheet-title')"
      [options]="finishedOptions"
      (closed)="updateFinishedOption($event)"
    />
    <app-history-filter
      [name]="getTransactionTypeLabel('ALL-MOBILE')"
      [value]="type()"
      [text]="getTransactionTypeLabel(type() || 'ALL-MOBILE')"
      [sheetTitle]="texts.get('type-bottom-sheet-title')"
      [options]="typeOptions()"
      (closed)="updateType($event)"
    />
    <app-history-filter
      [name]="texts.get('filters.year')"
      [value]="year()"
      [text]="year() || texts.get('filters.year')"
      [sheetTitle]="texts.get('type-bottom-sheet-title')"
      [options]="yearOptions()"
      (closed)="updateYear($event)"
    />
  `,
})
export class HistoryFilters {
  protected readonly texts = inject(HistoryTexts);
  private readonly facade = inject(TransactionHistoryFacade);
  private readonly traces = inject(HistoryTraces);

  /**
   * Null becomes '', but ?? keeps false, which turns into 'false' and stays distinct from no
   * filter. With requireSync, toSignal throws if the stream does not emit on subscription.
   */
  protected readonly finished = toSignal(
    this.facade.transactionFinished$.pipe(map((finished) => String(finished ?? '') as FinishedOption)),
    { requireSync: true },
  );
  protected readonly type = toSignal(this.facade.transactionType$.pipe(map((type) => type ?? '')), {
    requireSync: true,
  });
  /**
   * 0 and NaN are both falsy and give '', so either reads as no year chosen.
   */
  protected readonly year = toSignal(
    this.facade.transactionYear$.pipe(map((year) => (year ? String(year) : ''))),
    {
      requireSync: true,
    },
  );
  private readonly types = toSignal(this.facade.transactionTypesWithAmount$, { requireSync: true });
  private readonly years = toSignal(this.facade.transactionYearsWithAmount$, { requireSync: true });

  /**
   * Built once, from texts, which has to be declared above it.
   */
  protected readonly finishedOptions: BottomSheetOption<FinishedOption>[] = [
    { value: '', label: this.texts.get('finished-options.ALL') },
    { value: 'false', label: this.texts.get('finished-options.OPEN') },
    { value: 'true', label: this.texts.get('finished-options.CLOSE') },
  ];
  /**
   * The first entry, '', lifts the filter. It is labelled ALL in the sheet but ALL-MOBILE on the
   * button.
   */
  protected readonly typeOptions = computed(() =>
    ['' as const, ...this.types()].map((value) => ({
      value,
      label: this.getTransactionTypeLabel(value || 'ALL'),
    })),
  );
  protected readonly yearOptions = computed(() =>
    ['', ...this.years()].map((value) => ({ value, label: value || this.texts.get('all-history') })),
  );

  constructor() {
    // Effects, not subscriptions: a filter set during an emission would leave later subscribers with the older list.
    effect(() => {
      // The subject's value is not a signal, so this runs again only when years changes.
      // updateYear('') sets the value to 0, which keeps a further empty list from clearing and
      // tracing again.
      if (!this.years().length && this.facade.transactionYear$.value !== 0)
        untracked(() => this.updateYear(''));
    });
    effect(() => {
      // Read for the dependency alone: a new list of types gives applyInvestmentFilter another
      // try.
      this.types();
      untracked(() => this.applyInvestmentFilter());
    });
  }

  /**
   * A type without a translation shows as its code.
   */
  protected getTransactionTypeLabel(type: string): string {
    return this.texts.find(`transaction-type.${type}`) ?? type;
  }

  protected getFinishedOptionValue(): string {
    return this.texts.get(`finished-options.${FINISHED_TEXTS[this.finished()]}`);
  }

  /**
   * '' and undefined give null. 'false' is a non-empty string, so it passes the first test and
   * gives false.
   */
  protected updateFinishedOption(option?: FinishedOption): void {
    this.facade.transactionFinished$.next(option ? option === 'true' : null);
  }

  /**
   * Undefined means the sheet closed without a choice: the filter is cleared without a trace.
   * Choosing '' clears it too, but is traced.
   */
  protected updateType(type?: TransactionKind | ''): void {
    if (type !== undefined) this.traces.traceTypeFilterAction(type);
    this.facade.transactionType$.next(type ?? '');
  }

  /**
   * '2021' gives 2021 and '' gives 0, the value that the constructor's effect takes for no year.
   */
  protected updateYear(year?: string): void {
    if (year !== undefined) this.traces.traceDateFilterAction(year);
    this.facade.transactionYear$.next(Number(year));
  }

  private applyInvestmentFilter(): void {
    if (!this.facade.isInitFromInvestment() || !this.facade.hasInvestmentFilter()) return;
    // Lowered before the filter is set, so the new lists that follow find the flag down and the
    // trace goes out once.
    this.facade.setInitFromInvestment(false);
    this.traces.traceTypeFilterAction('INVESTMENT_DEMANDS');
    this.facade.showOnly({ type: 'INVESTMENT_DEMANDS' });
  }
}
