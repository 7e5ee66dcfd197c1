/*
 * Offers units in a select whose form control mirrors the parent's choice. `selected` flows into
 * the control through an effect, and a different choice by the user goes out through `unitChange`;
 * the parent has to pass it back as `selected`.
 */
import { Component, computed, effect, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { ContextUnit } from '@core/models/context-unit';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';

/**
 * The unit in which savings are shared out. Choosing the current unit again emits nothing, since a change empties
 * what was entered.
 */
@Component({
  selector: 'app-unit-select',
  imports: [Select, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let name = label() | translate;
    <app-select
      class="field-row"
      dataTestId="unit"
      itemValueProperty="unit"
      [label]="name"
      [sheetTitle]="name"
      [items]="items()"
      [control]="control"
    />
  `,
})
export class UnitSelect<U extends ContextUnit> {
  /** A translation key. */
  readonly label = input.required<string>();
  readonly units = input.required<readonly U[]>();
  /**
   * Undefined stands for no choice yet and becomes null in the control.
   */
  readonly selected = input.required<U | undefined>();
  readonly unitChange = output<U>();

  private readonly texts = inject(Texts);
  protected readonly control = new FormControl<U | null>(null);
  protected readonly items = computed(() =>
    this.units().map((unit) => ({ unit, label: this.texts.get(unit).trim() })),
  );

  constructor() {
    // `reset` also fires `valueChanges`, but with the value of `selected`, or null, and the check
    // below drops both. With fewer than two units there is nothing to choose, so the control is
    // disabled.
    effect(() => this.control.reset({ value: this.selected() ?? null, disabled: this.units().length < 2 }));
    // `takeUntilDestroyed` without an argument needs an injection context, which the constructor
    // provides.
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((unit) => {
      if (unit && unit !== this.selected()) this.unitChange.emit(unit);
    });
  }
}
