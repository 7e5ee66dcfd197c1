/*
 * Offers a text filter and a choice of period for the documents. The text is applied here, to the
 * rows passed in, and the result goes back to the parent. A new period goes to the facade instead,
 * and the rows it loads come back through the documents input, where the current text filters them
 * again.
 */
import { Component, effect, inject, input, output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { MediaProvider } from '@core/context/media-provider';
import { Button } from '@design-system/buttons/button';
import { Texts } from '@design-system/formatters/texts';
import { Input } from '@design-system/inputs/input';
import { Select } from '@design-system/pickers/select';
import { TranslatePipe } from '@ngx-translate/core';
import { documentFieldsContainsResearch } from '../builders/document-search';
import { TransactionDocumentsFacade } from '../data/transaction-documents-facade';
import type { TransactionDocument } from '../models/transaction-document';

/** In years back from today. */
const PERIODS = [
  { value: 1, label: 'component.documents.periodicity-current-year' },
  { value: 3, label: 'component.documents.periodicity-last-3-years' },
  { value: 5, label: 'component.documents.periodicity-last-5-years' },
  { value: 10, label: 'component.documents.periodicity-last-10-years' },
];

/** The text narrows the rows that are loaded; the period loads others. */
@Component({
  selector: 'app-transaction-documents-search-component',
  imports: [Button, Input, Select, TranslatePipe],
  host: { class: 'flex flex-col gap-3 md:flex-row md:flex-wrap md:items-end', role: 'search' },
  template: `
    <app-input
      class="min-w-0 md:flex-[3_1_14rem]"
      label="component.documents.filters.text"
      autocomplete="off"
      [placeHolder]="'component.documents.filters.text-placeholder' | translate"
      [control]="text"
      [disableHintAndError]="true"
    />
    <app-select
      class="min-w-0 md:flex-[2_1_12rem]"
      itemValueProperty="value"
      [label]="'component.documents.filters.periods' | translate"
      [sheetTitle]="'component.documents.filters.periods' | translate"
      [items]="searchByPeriodicityValues"
      [control]="period"
      [disableHintAndError]="true"
    />
    @if (media.isTablet()) {
      <app-button
        class="[&>button]:min-h-13"
        variant="outline"
        label="component.documents.filters.i-apply"
        (click)="refreshDocumentsWithPeriod()"
      />
    }
  `,
})
export class TransactionDocumentsSearchComponent {
  readonly documents = input.required<readonly TransactionDocument[]>();
  /** Emits when the text or the documents change. */
  readonly filteredDocuments = output<readonly TransactionDocument[]>();
  /** Emits just before another period is loaded. */
  readonly resetDocuments = output();

  private readonly facade = inject(TransactionDocumentsFacade);
  private readonly texts = inject(Texts);
  protected readonly media = inject(MediaProvider);

  /**
   * The labels are translated once, when the component is created; the select receives finished
   * texts.
   */
  protected readonly searchByPeriodicityValues = PERIODS.map(({ value, label }) => ({
    value,
    label: this.texts.get(label),
  }));
  protected readonly text = new FormControl<string | null>('');
  /**
   * Public because the list reads it when it asks for the first page.
   */
  readonly period = new FormControl(1, { nonNullable: true });

  constructor() {
    // Undefined until the first input, and null if the control is reset, hence the empty text
    // below, which lets the rows through unfiltered.
    const text = toSignal(this.text.valueChanges);
    // Runs again for new rows as well as new text, so a page that has just been loaded is filtered
    // too.
    effect(() =>
      this.filteredDocuments.emit(
        this.documents().filter((row) => documentFieldsContainsResearch(row, text() ?? '')),
      ),
    );
    // takeUntilDestroyed() without an argument needs the injection context of the constructor. The
    // control already holds the new value when valueChanges emits, so the refresh can read it
    // there.
    this.period.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      this.resetDocuments.emit();
      this.refreshDocumentsWithPeriod();
    });
  }

  /**
   * Also called by the tablet button, which asks again for the period already chosen.
   */
  protected refreshDocumentsWithPeriod(): void {
    this.facade.changePeriod(this.period.value);
  }
}
