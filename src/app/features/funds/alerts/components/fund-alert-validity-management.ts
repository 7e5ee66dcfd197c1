/*
 * Shows the chosen validity on a button and lets the employee pick another in a bottom sheet. The
 * choice is not stored here: it is emitted, and the button changes only once the parent passes the
 * new value back in. The parent also supplies the options, whose order the sheet receives
 * unchanged.
 */
import { Component, inject, input, output } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import {
  BottomSheetManagementOptions,
  BottomSheetManagementOptionsData,
} from '@design-system/pickers/bottom-sheet-management-options';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FundTexts } from '../../builders/fund-texts';
import type { FundAlertValidity } from '../models/fund-alert-validity';

const TITLE = 'component.alert-validity.title';

/** Shows the validity of an alert, and offers the others in a sheet. */
@Component({
  selector: 'app-fund-alert-validity-management',
  imports: [Icon, TranslatePipe],
  host: { class: 'field' },
  template: `
    @let selected = selectedManagementOption();
    <span class="label" id="alert-validity-label">{{
      'component.alert-validity.block-name' | translate
    }}</span>
    <button
      type="button"
      class="box w-full"
      id="alert-validity"
      aria-haspopup="dialog"
      aria-labelledby="alert-validity-label alert-validity"
      (click)="open()"
    >
      <span class="min-w-0 flex-1 py-3" [class.text-grey-100]="!selected">
        {{ selected ? labelOf(selected) : ('component.forms.choose' | translate) }}
      </span>
      <app-icon name="edit" color="primary" />
    </button>
  `,
})
export class FundAlertValidityManagement {
  readonly managementOptions = input.required<readonly FundAlertValidity[]>();
  /**
   * Empty until a validity is chosen; the button then shows the general prompt in grey.
   */
  readonly selectedManagementOption = input<FundAlertValidity | null>();
  readonly validityChoiceChanged = output<FundAlertValidity>();

  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly texts = inject(FundTexts);

  /**
   * Serves both the button and the sheet, so an option reads the same in either place.
   */
  protected labelOf(validity: FundAlertValidity): string {
    return this.texts.get(`component.alert-validity.values.${validity}`);
  }

  protected open(): void {
    const title = this.texts.get(TITLE);
    const options = this.managementOptions().map((value) => ({ value, label: this.labelOf(value) }));
    // Closing the sheet without a choice yields `undefined`, which is not emitted, so the earlier
    // validity stays. The stream ends after the dismissal and needs no unsubscribing.
    this.bottomSheet
      .open<unknown, BottomSheetManagementOptionsData, FundAlertValidity>(BottomSheetManagementOptions, {
        data: { title, options },
        ariaLabel: title,
      })
      .afterDismissed()
      .subscribe((validity) => validity && this.validityChoiceChanged.emit(validity));
  }
}
