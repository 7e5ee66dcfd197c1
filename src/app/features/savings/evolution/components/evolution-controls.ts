/*
 * Shows the plan selector and the period controls, and hands each choice to the `EvolutionView` it
 * shares with the rest of the card. The period part appears only when the view says there is
 * something to choose. Choosing the custom range adds a date picker below the toggles; once both
 * dates are set, a removable chip takes the place of the toggles until it is removed.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { RemovableChip } from '@design-system/buttons/removable-chip';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';
import { DateRangePicker } from '@widgets/dates/date-range-picker';
import { periodLabel } from '../builders/evolution-periods';
import { EvolutionView } from '../data/evolution-view';
import type { SavingEvolutionFilterOption } from '../models/saving-evolution';

/** Chooses the plan and the period of the evolution chart. */
@Component({
  selector: 'app-evolution-controls',
  imports: [DateRangePicker, RemovableChip, Select, ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'flex flex-wrap items-end gap-x-6 gap-y-4' },
  template: `
    @let label = 'component.saving-evolution.filter.label' | translate;
    <app-select
      class="min-w-0 flex-[1_1_14rem]"
      [control]="filter"
      [items]="items()"
      [label]="label"
      [sheetTitle]="label"
      [disableHintAndError]="true"
      (selectionChange)="filter.value && view.onUpdateFilterOption(filter.value.option)"
    />
    @if (view.dateUnitDisplay()) {
      @if (view.dateRangeCompleted()) {
        <app-removable-chip [label]="view.dateRangeChipInfo()" (removed)="view.removeRange()" />
      } @else {
        <app-toggle-button-group
          class="w-full md:w-auto [&_label]:flex-auto max-md:[&_label]:px-1.5 max-md:[&_label]:text-sm"
          [attr.aria-label]="'component.saving-evolution.period' | translate"
          [value]="view.selectedValue()"
          (valueChange)="$event && view.onUnitToggleChange($event)"
        >
          @for (unit of view.dateUnitToggleList(); track unit) {
            <app-toggle-button [value]="unit">{{ periodLabel(unit) | translate }}</app-toggle-button>
          }
        </app-toggle-button-group>
      }
      @if (view.rangeSelected()) {
        <app-date-range-picker
          class="w-full"
          [attr.aria-label]="periodLabel('range') | translate"
          [minDate]="view.minDate"
          [maxDate]="view.maxDate"
          [value]="view.dateRange()"
          (valueChange)="view.onDateChanged($event)"
        />
      }
    }
  `,
})
export class EvolutionControls {
  private readonly texts = inject(Texts);
  /**
   * `EvolutionView` is not provided in root, so an element above this one must provide it; a
   * provider on this component would create a second state that the chart does not follow.
   */
  protected readonly view = inject(EvolutionView);

  /**
   * Templates reach only members of the class, so the imported function is exposed as a field.
   */
  protected readonly periodLabel = periodLabel;
  protected readonly filter = new FormControl<{ option: SavingEvolutionFilterOption } | null>(null);
  /**
   * Family headings and the total both have an empty value. `disabled` is what sets a heading
   * apart, and only real plan codes are indented.
   */
  protected readonly items = computed(() =>
    this.view.filterOptions().map((option) => ({
      option,
      label: this.texts.get(option.displayName),
      heading: option.disabled,
      indented: option.value !== '',
    })),
  );

  /**
   * `initialise` resets the chosen plan in the view by itself; this effect brings the form control
   * in line with it, or empties it when there are no options.
   */
  constructor() {
    // New options come with a new history, which starts on the total.
    effect(() => this.filter.setValue(this.items()[0] ?? null));
  }
}
