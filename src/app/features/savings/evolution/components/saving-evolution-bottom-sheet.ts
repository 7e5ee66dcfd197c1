/*
 * Lists the movements of a marked day in a bottom sheet, each with its label, date and amount. The
 * content arrives ready-made through the data the sheet is opened with; the template only
 * translates and formats it. The title receives the number of lines as `count`.
 */
import { Component, inject } from '@angular/core';
import { MAT_BOTTOM_SHEET_DATA, MatBottomSheetRef } from '@angular/material/bottom-sheet';
import { TranslatePipe } from '@ngx-translate/core';
import { SheetHeader } from '@design-system/dialogs/sheet-header';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import type { SavingEvolutionGraphBottomSheet } from '../models/saving-evolution';

/** The operations of one day. */
@Component({
  selector: 'app-saving-evolution-bottom-sheet',
  imports: [ContextUnitPipe, Icon, LocalDateFormatPipe, SheetHeader, TranslatePipe],
  template: `
    <div class="flex items-start gap-3">
      <app-icon class="mt-3" color="primary" name="tq5:evolution_marker_all" />
      <app-sheet-header
        class="min-w-0 flex-1"
        [title]="model.title | translate: { count: model.movementsViewData.length }"
        (closed)="sheet.dismiss()"
      />
    </div>
    <ul class="divide-y divide-grey-50">
      @for (line of model.movementsViewData; track $index) {
        <li class="flex flex-wrap items-baseline gap-x-4 py-3">
          <div class="min-w-0 flex-[1_1_45%]">
            <p class="font-semibold">{{ line.title | translate }}</p>
            <p class="soft text-sm">{{ line.date | localDateFormat }}</p>
          </div>
          <p class="amount ml-auto">{{ line.value | contextUnit }}</p>
        </li>
      }
    </ul>
  `,
})
export class SavingEvolutionBottomSheet {
  /**
   * Used by the header's close event to dismiss the sheet.
   */
  protected readonly sheet = inject(MatBottomSheetRef);
  /**
   * The opener must wrap the model in an object under this very key, as `showMovements` does.
   * Otherwise `model` is undefined and the template fails when it reads the title. It is read
   * once, so an open sheet does not follow later changes.
   */
  protected readonly model = inject<{ savingEvolutionGraphBottomSheet: SavingEvolutionGraphBottomSheet }>(
    MAT_BOTTOM_SHEET_DATA,
  ).savingEvolutionGraphBottomSheet;
}
