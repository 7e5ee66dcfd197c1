/*
 * Wraps the step menu in a dialog with a close button. The opener's data goes to the menu
 * unchanged, and the value of a clicked item becomes the dialog's result.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogRef } from '@angular/material/dialog';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { StepMenuItem } from '../models/questionnaire';
import { StepMenu } from './step-menu';

export interface StepMenuDialogData {
  title: string;
  subtitle: string;
  information: string;
  /**
   * Counts from 0, as the menu compares it with the position in its list.
   */
  currentItemIdx: number;
  items: readonly StepMenuItem[];
}

/** The full step menu, as a dialog that closes with the value of the chosen item. */
@Component({
  selector: 'app-step-menu-dialog',
  imports: [Icon, StepMenu, TranslatePipe],
  host: { class: 'block h-full overflow-y-auto pt-[env(safe-area-inset-top)]' },
  template: `
    <div class="page-column pt-2 pb-6">
      <button
        type="button"
        class="-mr-3 ml-auto grid size-12 place-items-center text-grey-900"
        [attr.aria-label]="'component.advice.questionnaire.menu.close' | translate"
        (click)="dialog.close()"
      >
        <app-icon name="close" />
      </button>
      <app-step-menu
        [title]="data.title"
        [subtitle]="data.subtitle"
        [information]="data.information"
        [currentItemIdx]="data.currentItemIdx"
        [items]="data.items"
        (itemClicked)="dialog.close($event)"
      />
    </div>
  `,
})
export class StepMenuDialog {
  protected readonly data = inject<StepMenuDialogData>(MAT_DIALOG_DATA);
  /**
   * The string is the type of the result: choosing an item closes with its value, while the close
   * button gives undefined, and that is how the opener tells a choice from a dismissal.
   */
  protected readonly dialog = inject<MatDialogRef<StepMenuDialog, string>>(MatDialogRef);
}
