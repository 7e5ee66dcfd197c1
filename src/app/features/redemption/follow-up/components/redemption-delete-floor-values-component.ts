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
    <fieldset class="mt-4 min-w-0 text-left">
      <legend class="font-semibold">{{ '${TEXTS}.select-floor-values-label' | translate }}</legend>
      @for (row of rows(); track $index) {
        @let option = row.option;
        <app-checkbox
          weight="medium"
          [control]="row.control"
          [label]="row.label"
          (change)="toggleInvestmentOptionId(option.id, row.control.value)"
        />
        <p class="soft tq5-theme-p2 -mt-2 pl-9">
          {{ '${TEXTS}.unit-value-label' | translate: { amount: option.lastValue | contextUnit } }}<br />
          {{ '${TEXTS}.floor-value-label' | translate: { amount: option.floorValue | contextUnit } }}
        </p>
      }
    </fieldset>
  `,
})
export class RedemptionDeleteFloorValuesComponent {
  readonly inProgressDemand = input.required<InProgressDemandVm>();

  private readonly facade = inject(RedemptionFacade);
  private readonly selection = toSignal(this.facade.investmentOptionIdsWithFloorValueToDelete$, {
    requireSync: true,
  });

  protected readonly rows = computed(() =>
    demandOptionsOf(this.inProgressDemand().products)
      .filter(({ floorValue }) => isNotNil(floorValue))
      .map((option) => ({ option, label: escapeHtml(option.label), control: new FormControl(false) })),
  );

  constructor() {
    effect(() => {
      for (const { option, control } of this.rows())
        control.setValue(this.isInvestmentOptionIdSelected(option.id), { emitEvent: false });
    });
  }

  protected toggleInvestmentOptionId(id: string, isTicked: boolean | null): void {
    const others = this.selection().filter((other) => other !== id);
    this.facade.setInvestmentOptionIdsWithFloorValueToDelete(isTicked ? [...others, id] : others);
  }

  private isInvestmentOptionIdSelected(id: string): boolean {
    return this.selection().includes(id);
  }
}
