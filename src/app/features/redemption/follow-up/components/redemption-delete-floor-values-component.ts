/*
 * Offers a checkbox for each option of the demand that has a floor value, and keeps the ticked ids
 * in the facade. Rows and their form controls are derived from the demand, while the store holds
 * the actual choice. A tick is written to the store, and an effect copies the stored choice back
 * into the controls.
 */
import { Component, computed, effect, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { isNotNil } from 'es-toolkit';
import { escapeHtml } from '@core/helpers/escape-html';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { demandOptionsOf } from '../../builders/in-progress-demand-view-model';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { InProgressDemandVm } from '../../models/demand-views';

const TEXTS = 'component.redemption.redemption-in-progress-demand.delete-floor-values-dialog';

/** Chooses the floor values to delete. The choice is in the store, so it outlives the overlay. */
@Component({
  selector: 'app-redemption-delete-floor-values-component',
  imports: [Checkbox, ContextUnitPipe, TranslatePipe],
  template: `
    <p>{{ '${TEXTS}.info' | translate }}</p>
    <fieldset class="m-0 mt-4 min-w-0 border-0 p-0 text-left">
      <legend class="p-0 font-semibold">{{ '${TEXTS}.select-floor-values-label' | translate }}</legend>
      @for (row of rows(); track $index) {
        @let option = row.option;
        <app-checkbox
          class="mt-3 *:-my-2.5 *:py-2.5"
          weight="medium"
          [control]="row.control"
          [label]="row.label"
          (change)="toggleInvestmentOptionId(option.id, row.control.value)"
        />
        <p class="soft tq5-theme-p2 pl-9">
          {{ row.plan }}<br />
          {{ '${TEXTS}.unit-value-label' | translate: { amount: option.lastValue | contextUnit } }}<br />
          {{ '${TEXTS}.floor-value-label' | translate: { amount: option.floorValue | contextUnit } }}
        </p>
      }
    </fieldset>
  `,
})
export class RedemptionDeleteFloorValuesComponent {
  /**
   * The rows are rebuilt when this changes. Only null and undefined floor values are filtered out,
   * so an option whose floor value is 0 still gets a row.
   */
  readonly inProgressDemand = input.required<InProgressDemandVm>();

  private readonly facade = inject(RedemptionFacade);
  private readonly selection = toSignal(this.facade.investmentOptionIdsWithFloorValueToDelete$, {
    requireSync: true,
  });

  /** The same fund may be held in several plans. */
  protected readonly rows = computed(() =>
    this.inProgressDemand().products.flatMap((product) =>
      demandOptionsOf([product])
        .filter(({ floorValue }) => isNotNil(floorValue))
        .map((option) => ({
          option,
          label: escapeHtml(option.label),
          plan: product.displayableLabel,
          control: new FormControl(false),
        })),
    ),
  );

  /**
   * Rebuilt rows start with fresh controls set to false, and the effect restores their ticks from
   * the store. It also reruns when the selection changes, so two rows with the same option id,
   * from different plans, stay ticked or unticked together.
   */
  constructor() {
    effect(() => {
      // `emitEvent: false` updates the checkbox without emitting on the control's `valueChanges`,
      // as this is a copy of the store and not a choice by the user.
      for (const { option, control } of this.rows())
        control.setValue(this.isInvestmentOptionIdSelected(option.id), { emitEvent: false });
    });
  }

  /**
   * With A and B selected, ticking A gives B, A and unticking A gives B. A null value counts as
   * unticked.
   */
  protected toggleInvestmentOptionId(id: string, isTicked: boolean | null): void {
    // Removing the id first keeps it from being stored twice when it is ticked again.
    const others = this.selection().filter((other) => other !== id);
    this.facade.setInvestmentOptionIdsWithFloorValueToDelete(isTicked ? [...others, id] : others);
  }

  /**
   * Reads the selection signal, which is how the effect comes to depend on it.
   */
  private isInvestmentOptionIdSelected(id: string): boolean {
    return this.selection().includes(id);
  }
}
