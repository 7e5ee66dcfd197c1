/*
 * A form control sits between the parent's unit and the select. The parent owns the unit: its
 * input resets the control, and a choice by the user goes back as `unitChange`.
 */
import { Component, computed, effect, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';
import type { BoUnit } from '../../models/bo-reply';

const UNIT = 'component.transaction.bo.place.unit';

/** Euros or percent. Choosing the current unit again emits nothing, since a change empties what was entered. */
@Component({
  selector: 'app-bo-unit-select',
  imports: [Select, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let label = '${UNIT}' | translate;
    <app-select
      class="field-row"
      dataTestId="unit"
      itemValueProperty="unit"
      [label]="label"
      [sheetTitle]="label"
      [items]="items()"
      [control]="control"
    />
  `,
})
export class BoUnitSelect {
  readonly availableUnits = input.required<readonly BoUnit[]>();
  readonly selectedUnit = input.required<BoUnit>();
  readonly unitChange = output<BoUnit>();

  private readonly texts = inject(Texts);
  protected readonly control = new FormControl<BoUnit | null>(null);
  protected readonly items = computed(() =>
    this.availableUnits().map((unit) => ({ unit, label: this.texts.get(unit).trim() })),
  );

  constructor() {
    // With fewer than two units there is nothing to choose, so the control is disabled. This reset
    // also fires `valueChanges`, but with the unit that the input already holds.
    effect(() =>
      this.control.reset({ value: this.selectedUnit(), disabled: this.availableUnits().length < 2 }),
    );
    // The comparison stops that echo. With euros selected, picking percent is emitted; when the
    // parent then passes percent down, the reset brings an equal value and nothing is sent.
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((unit) => {
      if (unit && unit !== this.selectedUnit()) this.unitChange.emit(unit);
    });
  }
}
