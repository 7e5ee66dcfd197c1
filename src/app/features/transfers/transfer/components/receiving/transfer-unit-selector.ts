/*
 * Lets the user pick the unit in which the transfer is expressed. The facade supplies both the
 * authorized units and the current one, and a pick goes back to it, so no selection is kept here.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ContextUnit } from '@core/models/context-unit';
import { UnitSelect } from '@widgets/placement/unit-select';
import { TransferableProductsFacade } from '../../data/transferable-products-facade';

/** Euros, percent or units. */
@Component({
  selector: 'app-transfer-unit-selector',
  imports: [UnitSelect],
  host: { class: 'block' },
  template: `
    <app-unit-select
      label="component.transferable-products.receiving.unit"
      [units]="units()"
      [selected]="selected()?.unit"
      (unitChange)="change($event)"
    />
  `,
})
export class TransferUnitSelector {
  private readonly facade = inject(TransferableProductsFacade);
  private readonly authorized = toSignal(this.facade.authorizedAllocationUnits$, { requireSync: true });

  protected readonly selected = toSignal(this.facade.selectedUnit$);
  protected readonly units = computed(() => this.authorized().map(({ unit }) => unit));

  protected change(unit: ContextUnit): void {
    // The select hands back a bare unit, while the facade takes the whole authorized entry; a unit
    // that isn't in the list changes nothing.
    const chosen = this.authorized().find((one) => one.unit === unit);
    if (chosen) this.facade.changeUnit(chosen);
  }
}
