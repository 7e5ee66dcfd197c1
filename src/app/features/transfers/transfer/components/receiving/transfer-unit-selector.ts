import { Component, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ContextUnit } from '@core/models/context-unit';
import { Select } from '@design-system/pickers/select';
import { TransferableProductsFacade } from '../../data/transferable-products-facade';

/** Euros, percent or units. A change empties all figures, so choosing the current unit again does nothing. */
@Component({
  selector: 'app-transfer-unit-selector',
  imports: [Select, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let label = 'component.transferable-products.receiving.unit' | translate;
    <app-select
      class="field-row"
      dataTestId="unit"
      itemValueProperty="unit"
      [label]="label"
      [sheetTitle]="label"
      [items]="items()"
      [control]="control"
      (selectionChange)="onUnitChange()"
    />
  `,
})
export class TransferUnitSelector {
  private readonly facade = inject(TransferableProductsFacade);
  private readonly translate = inject(TranslateService);
  private readonly units = toSignal(this.facade.authorizedAllocationUnits$, { requireSync: true });
  private readonly selected = toSignal(this.facade.selectedUnit$);

  protected readonly control = new FormControl<ContextUnit | undefined>(undefined);
  protected readonly items = computed(() =>
    this.units().map(({ unit }) => ({ unit, label: String(this.translate.instant(unit)).trim() })),
  );

  constructor() {
    effect(() => this.control.reset({ value: this.selected()?.unit, disabled: this.units().length < 2 }));
  }

  protected onUnitChange(): void {
    const chosen = this.units().find(({ unit }) => unit === this.control.value);
    if (chosen && chosen.unit !== this.selected()?.unit) this.facade.changeUnit(chosen);
  }
}
