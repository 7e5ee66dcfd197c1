import { Component, inject } from '@angular/core';
import { MAT_BOTTOM_SHEET_DATA } from '@angular/material/bottom-sheet';
import { SheetChoice, SheetChoices } from './sheet-choices';

export interface BottomSheetManagementOptionsData<T = unknown> {
  title: string;
  /** Texts are shown as they are. */
  options: readonly { value: T; label: string; content?: string }[];
}

/** A few choices under a title. Closes with the chosen value, or with nothing. */
@Component({
  selector: 'app-bottom-sheet-management-options',
  imports: [SheetChoices],
  template: '<app-sheet-choices [title]="data.title" [choices]="choices" />',
})
export class BottomSheetManagementOptions {
  protected readonly data = inject<BottomSheetManagementOptionsData>(MAT_BOTTOM_SHEET_DATA);
  protected readonly choices = this.data.options.map(({ value, label, content }): SheetChoice => ({
    value,
    name: label,
    detail: content,
  }));
}
