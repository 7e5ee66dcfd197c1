/*
 * Offers the grouping and the unit of a savings detail in two select lists, and shows the lines
 * below them. The form controls hold what is picked in a list; the inherited signals, which the
 * lines follow, are updated when the list closes. Leaving the fund grouping takes the parts option
 * away and resets the unit in both places.
 */
import { Component, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Texts } from '@design-system/formatters/texts';
import { Select } from '@design-system/pickers/select';
import { AvailabilityType, AvailabilityUnit } from '../models/availability';
import { AvailabilityChoice, TYPE_LABELS, UNIT_LABELS } from './availability-choice';
import { AvailabilityDetailComponent } from './availability-detail';

/** A detail below two select lists, for its grouping and its unit. */
@Component({
  selector: 'app-availability-detail-select',
  imports: [AvailabilityDetailComponent, Select, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let typeLabel = 'component.saving.grouping' | translate;
    @let unitLabel = 'component.saving.unit' | translate;
    <div class="mb-4 flex flex-wrap gap-3 md:max-w-md">
      <app-select
        class="min-w-0 flex-[1_1_9rem]"
        [control]="type"
        [items]="[byFund, byProduct]"
        [label]="typeLabel"
        [sheetTitle]="typeLabel"
        [disableHintAndError]="true"
        (closed)="onTypeClosed()"
      />
      <app-select
        class="min-w-0 flex-[1_1_9rem]"
        [control]="unit"
        [items]="allowsParts() ? [euros, parts] : [euros]"
        [label]="unitLabel"
        [sheetTitle]="unitLabel"
        [disableHintAndError]="true"
        (closed)="onUnitClosed()"
      />
    </div>
    <app-availability-detail
      [availabilityDetail]="availabilityDetail()"
      [selectedType]="selectedType()"
      [selectedUnit]="selectedUnit()"
    />
  `,
})
export class AvailabilityDetailSelect extends AvailabilityChoice {
  /**
   * Has to stand above the options: fields are initialised in order, and option() already reads
   * the texts while they are built.
   */
  private readonly texts = inject(Texts);

  /**
   * The options are built once and kept, so that the controls' values are the same objects as the
   * entries in the lists. Their labels are looked up at that moment and not again.
   */
  protected readonly byFund = this.option(AvailabilityType.FUND, TYPE_LABELS);
  protected readonly byProduct = this.option(AvailabilityType.PRODUCT, TYPE_LABELS);
  protected readonly euros = this.option(AvailabilityUnit.EUROS, UNIT_LABELS);
  protected readonly parts = this.option(AvailabilityUnit.PARTS, UNIT_LABELS);
  protected readonly type = new FormControl(this.byFund, { nonNullable: true });
  protected readonly unit = new FormControl(this.euros, { nonNullable: true });

  protected onTypeClosed(): void {
    this.selectedType.set(this.type.value.choice);
    // Runs after the type is set, as allowsParts derives from it. Control and signal are both
    // reset, or the list would show parts while the amounts are in euros. This reset publishes no
    // unit trace.
    if (!this.allowsParts()) {
      this.unit.setValue(this.euros);
      this.selectedUnit.set(AvailabilityUnit.EUROS);
    }
    this.traceType();
  }

  /**
   * The choice is not compared with the one before, so a trace goes out each time this runs.
   */
  protected onUnitClosed(): void {
    this.selectedUnit.set(this.unit.value.choice);
    this.traceUnit();
  }

  private option<T extends number>(choice: T, labels: Readonly<Record<T, string>>) {
    return { choice, label: this.texts.get(labels[choice]) };
  }
}
