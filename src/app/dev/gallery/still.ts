/*
 * Renders the content of a dialog or a bottom sheet in the flow of the page. It creates the given
 * component with an injector that supplies the data and references such content usually receives
 * from Angular Material, with close methods that do nothing.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, Injector, input, Type } from '@angular/core';
import { MAT_BOTTOM_SHEET_DATA, MatBottomSheetRef } from '@angular/material/bottom-sheet';
import { MAT_DIALOG_DATA, MatDialogRef } from '@angular/material/dialog';

const LOOKS = {
  dialog: 'bg-white',
  sheet: 'bg-white px-5 pt-2 pb-7',
  explanation: 'tq5-component-black-bottom-sheet bg-(--app-surface-dark) px-5 pt-2 pb-7 text-white',
} as const;

/** What a dialog or a sheet shows, without covering the page. */
@Component({
  selector: 'app-gallery-still',
  imports: [NgComponentOutlet],
  host: { class: 'block overflow-clip rounded-xl shadow-md', '[class]': 'looks[look()]' },
  template: '<ng-container [ngComponentOutlet]="component()" [ngComponentOutletInjector]="injector()" />',
})
export class GalleryStill {
  private readonly parent = inject(Injector);

  readonly look = input.required<keyof typeof LOOKS>();
  readonly component = input.required<Type<unknown>>();
  readonly data = input.required<object>();
  /** Only its actions close it. */
  readonly disableClose = input(false);

  protected readonly looks = LOOKS;
  /**
   * Provides the tokens of dialogs and of sheets together, so content written for either can be
   * created. New data or a new disableClose builds another injector, and the outlet then creates
   * the component afresh, losing its state. In the sheet's data the spread comes last, so a close
   * function passed in replaces the empty one.
   */
  protected readonly injector = computed(() => {
    const opened = { disableClose: this.disableClose(), close: () => undefined, dismiss: () => undefined };
    return Injector.create({
      parent: this.parent,
      providers: [
        { provide: MAT_DIALOG_DATA, useValue: this.data() },
        { provide: MatDialogRef, useValue: opened },
        { provide: MAT_BOTTOM_SHEET_DATA, useValue: { close: opened.close, ...this.data() } },
        { provide: MatBottomSheetRef, useValue: opened },
      ],
    });
  });
}
