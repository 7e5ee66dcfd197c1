/*
 * Connects the filter controls to `PlanInvestments`, which holds the choices. User input goes to
 * the plan through `chooseOrigin`, `chooseDate` and `chooseUnit`, and the chosen date comes back
 * through an effect. While the plan's `showAt` is set, a button that resets the date takes the
 * place of the origin list. A unit toggle that reports no value is ignored.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';
import { DateField } from '@widgets/dates/date-field';
import { ALL_ORIGINS } from '../../origin/builders/saving-origin-detail-view-model';
import { archiveBounds } from '../builders/archive-bounds';
import { PlanInvestments } from '../data/plan-investments';

/** Chooses the origin, the day and the unit of the investments page. */
@Component({
  selector: 'app-investments-filters',
  imports: [Button, DateField, Select, ToggleButton, ToggleButtonGroup, TranslatePipe],
  providers: [provideDatePicker(DayDateFormats)],
  host: { class: 'flex flex-wrap items-start gap-3' },
  template: `
    @if (plan.showAt()) {
      <app-button
        class="grid min-h-13 w-full md:mt-6.5 md:w-auto md:flex-1"
        variant="outline"
        icon="today"
        label="component.saving-investments.reset-date"
        (click)="plan.resetDate()"
      />
    } @else {
      @let label = 'component.saving-investments.filters.origin' | translate;
      <app-select
        class="w-full md:w-auto md:flex-1"
        itemValueProperty="value"
        placeholder="component.saving-investments.origin.all-origins"
        [control]="origin"
        [items]="origins()"
        [label]="label"
        [sheetTitle]="label"
        [disableHintAndError]="true"
      />
    }
    <app-date-field
      class="min-w-0 flex-[1_1_9rem] md:max-w-48"
      label="component.saving-investments.filters.date"
      [control]="date"
      [min]="bounds.minDate"
      [max]="bounds.maxDate"
      (dateChange)="onDateChange()"
    />
    <app-toggle-button-group
      class="mt-6.5 min-h-13"
      [attr.aria-label]="'component.fund.unit-switch' | translate"
      [value]="plan.selectedUnit()"
      (valueChange)="$event && plan.chooseUnit($event)"
    >
      <app-toggle-button [value]="units.EUR">{{ 'component.common.euros' | translate }}</app-toggle-button>
      <app-toggle-button [value]="units.PART">{{ 'component.common.parts' | translate }}</app-toggle-button>
    </app-toggle-button-group>
  `,
})
export class InvestmentsFilters {
  private readonly texts = inject(Texts);
  protected readonly plan = inject(PlanInvestments);

  protected readonly units = ContextUnit;
  /**
   * Worked out once, when the component is created; the limits do not move while it stays open.
   */
  protected readonly bounds = archiveBounds();
  /**
   * Belongs to the class and not to the select, so the choice survives while the reset button
   * replaces the list.
   */
  protected readonly origin = new FormControl(ALL_ORIGINS, { nonNullable: true });
  protected readonly date = new FormControl<Dayjs | null>(null);
  /**
   * Turns the plan's options into what the select expects, with the names already translated; runs
   * again when the options change.
   */
  protected readonly origins = computed(() =>
    this.plan.filterOptions().map(({ value, displayName, disabled, paddingLeft, labelItalic }) => ({
      value,
      label: this.texts.get(displayName),
      disabled,
      indented: paddingLeft,
      heading: labelItalic,
    })),
  );

  constructor() {
    // `valueChanges` does not emit the initial value, so the plan hears of an origin only after a
    // change. `takeUntilDestroyed` without an argument needs the injection context of the
    // constructor.
    this.origin.valueChanges.pipe(takeUntilDestroyed()).subscribe((value) => this.plan.chooseOrigin(value));
    // Keeps the field in step when the date changes elsewhere, for example through the reset
    // button.
    effect(() => this.showChosenDate());
  }

  protected onDateChange(): void {
    const { value, invalid } = this.date;
    // A day that is malformed or refused by the field's validation stays visible and the plan
    // keeps its former date.
    if (invalid) return;
    // Emptying the field does not clear the choice: the plan's date is put back. This needs a
    // direct call, as the effect does not run while `chosenDate` stays the same.
    if (value) this.plan.chooseDate(value);
    else this.showChosenDate();
  }

  private showChosenDate(): void {
    this.date.setValue(this.plan.chosenDate() ?? null);
  }
}
