import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MAT_BOTTOM_SHEET_DATA } from '@angular/material/bottom-sheet';
import { map, Observable } from 'rxjs';
import { ChoiceFlags, SheetChoice, SheetChoices } from './sheet-choices';

/** Texts are shown as they are. */
export interface BottomSheetOption<T = unknown> extends ChoiceFlags {
  value: T;
  /** Without one the value shows. */
  label?: string;
  title?: string;
}

export interface BottomSheetOptionsData<T = unknown> {
  title?: string;
  options: Observable<readonly BottomSheetOption<T>[]>;
  /** Marks the present choice. */
  isPresent?: (value: T) => boolean;
}

/** Choices, in a sheet that may fill the screen. Closes with the chosen value, or with nothing. */
@Component({
  selector: 'app-bottom-sheet-options',
  imports: [SheetChoices],
  template: '<app-sheet-choices [title]="data.title" [choices]="choices()" />',
})
export class BottomSheetOptions {
  protected readonly data = inject<BottomSheetOptionsData>(MAT_BOTTOM_SHEET_DATA);
  protected readonly choices = toSignal(
    this.data.options.pipe(map((options) => options.map((option) => this.show(option)))),
    { initialValue: [] },
  );

  private show({ value, label, title, heading, indented, disabled }: BottomSheetOption): SheetChoice {
    const text = label || String(value);
    const isPresent = this.data.isPresent?.(value);
    return { value, name: title || text, detail: title && text, isPresent, heading, indented, disabled };
  }
}
