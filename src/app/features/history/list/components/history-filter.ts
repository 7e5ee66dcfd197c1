/*
 * Keeps no filter state of its own: the parent passes in the value, its text and the options. A
 * click opens a Material bottom sheet, and its result goes out through closed as it comes, so the
 * button changes only when the parent sets new inputs.
 */
import { Component, DestroyRef, inject, input, output } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import {
  BottomSheetOptions,
  type BottomSheetOption,
  type BottomSheetOptionsData,
} from '@design-system/pickers/bottom-sheet-options';
import { Icon } from '@design-system/text/icon';

/** A button that shows a filter's value and opens its options in a sheet. Texts are shown as they are. */
@Component({
  selector: 'app-history-filter',
  imports: [Icon],
  host: { class: 'block max-w-full' },
  template: `
    <button
      type="button"
      class="select h-full w-full py-1 text-left whitespace-normal"
      aria-haspopup="dialog"
      [class.is-set]="value()"
      [attr.aria-label]="name() === text() ? null : name() + ', ' + text()"
      (click)="open()"
    >
      <span class="min-w-0">{{ text() }}</span>
      <app-icon name="expand_more" size="sm" />
    </button>
  `,
})
export class HistoryFilter<T extends string> {
  /**
   * Goes before the text in the aria-label, as in 'Status, Open'. When both are equal the label is
   * left off and the button's own text serves.
   */
  readonly name = input.required<string>();
  /** Empty while the filter lets everything through. */
  readonly value = input.required<T | ''>();
  readonly text = input.required<string>();
  readonly sheetTitle = input.required<string>();
  readonly options = input.required<readonly BottomSheetOption<T | ''>[]>();
  /** Without a value when the sheet was closed without a choice. */
  readonly closed = output<T | '' | undefined>();

  private readonly sheets = inject(MatBottomSheet);
  private readonly destroyRef = inject(DestroyRef);
  /**
   * A stream, so new options can reach a sheet that is already open. toObservable needs an
   * injection context, which a field has and a click handler has not.
   */
  private readonly options$ = toObservable(this.options);

  protected open(): void {
    const data: BottomSheetOptionsData<T | ''> = {
      title: this.sheetTitle(),
      options: this.options$,
      // Reads the signal at each call, so it compares with the value of that moment.
      isPresent: (value) => value === this.value(),
    };
    // The subscription ends with the component, since emitting on the output of a destroyed
    // component throws.
    this.sheets
      .open<BottomSheetOptions, typeof data, T | ''>(BottomSheetOptions, { data, ariaLabel: data.title })
      .afterDismissed()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((value) => this.closed.emit(value));
  }
}
