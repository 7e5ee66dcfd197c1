/*
 * Shows a label and the current value as one wide button, and lets the user pick another value
 * from a bottom sheet. The card keeps no selection of its own: a click opens the sheet with the
 * current choices, the outcome goes out through `chosen`, and the shown text changes once the
 * parent passes a new `value` back in.
 */
import { Component, inject, input, output } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { Texts } from '@design-system/formatters/texts';
import {
  BottomSheetManagementOptions,
  BottomSheetManagementOptionsData,
} from '@design-system/pickers/bottom-sheet-management-options';
import { Icon } from '@design-system/text/icon';

/** A field whose value is chosen in a sheet. */
@Component({
  selector: 'app-choice-card',
  imports: [Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <button
      type="button"
      aria-haspopup="dialog"
      class="tq5-theme-layer-xs flex w-full items-center gap-3 py-3 pr-3 pl-4 text-left"
      (click)="open()"
    >
      <span class="grid min-w-0 flex-1 grid-cols-1">
        <span class="soft text-sm">{{ label() | translate }}</span>
        <span [class]="value() ? 'font-semibold' : 'soft italic'">
          {{ value()?.label ?? ('component.help.messages-form-page.not-given' | translate) }}
        </span>
      </span>
      <app-icon name="keyboard_arrow_right" color="primary" />
    </button>
  `,
})
export class ChoiceCard<T extends { label: string }> {
  readonly label = input.required<string>();
  readonly choices = input.required<readonly T[]>();
  readonly value = input<T>();
  /** Undefined when the sheet was closed without a choice. */
  readonly chosen = output<T | undefined>();

  private readonly sheets = inject(MatBottomSheet);
  private readonly texts = inject(Texts);

  protected open(): void {
    const title = this.texts.get(this.label());
    // Each choice travels as the `value` of its option, so the result is typed as the original
    // object and not its label: { id: '7', label: 'Pay' } becomes { value: that object, label:
    // 'Pay' }.
    const options = this.choices().map((value) => ({ value, label: value.label }));
    // afterDismissed() emits once and completes, so the subscription ends with the sheet and needs
    // no teardown.
    this.sheets
      .open<unknown, BottomSheetManagementOptionsData<T>, T>(BottomSheetManagementOptions, {
        data: { title, options },
        ariaLabel: title,
      })
      .afterDismissed()
      .subscribe((choice) => this.chosen.emit(choice));
  }
}
