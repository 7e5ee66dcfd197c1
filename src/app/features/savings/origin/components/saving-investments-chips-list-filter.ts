import { Component, computed, input, linkedSignal, OnChanges, output } from '@angular/core';
import type { ChipFilterOption } from '../models/chip-filter-option';
import { SavingInvestmentsChip } from './saving-investments-chip';

/** A row of chips of which at most one is chosen. The options given are not changed. */
@Component({
  selector: 'app-saving-investments-chips-list-filter',
  imports: [SavingInvestmentsChip],
  host: { class: 'block' },
  template: `
    <div id="chip-list" class="flex flex-wrap gap-2.5">
      @for (chip of options(); track $index) {
        <app-saving-investments-chip
          [id]="'chip-' + $index"
          [name]="chip.displayName"
          [value]="chip.value"
          [disabled]="chip.disabled"
          [selected]="chip.selected"
          [canBeRemoved]="canBeRemoved()"
          (click)="onClick($index)"
        />
      }
    </div>
  `,
})
export class SavingInvestmentsChipsListFilter implements OnChanges {
  readonly chips = input.required<readonly ChipFilterOption[]>();
  /** Acts as a tap at every change of the inputs: an option that is selected already is unselected. */
  readonly autoSelectedChip = input<string>();

  readonly currentSelectedChip = output<string | undefined>();

  protected readonly options = linkedSignal(this.chips);
  protected readonly canBeRemoved = computed(
    () => this.chips().filter(({ disabled }) => !disabled).length > 1,
  );
  private selected?: string;

  ngOnChanges(): void {
    this.chips().forEach(({ value }, index) => {
      if (value === this.autoSelectedChip()) this.changeSelection(index);
    });
  }

  protected onClick(index: number): void {
    if (this.canBeRemoved()) this.changeSelection(index);
  }

  private changeSelection(index: number): void {
    const chip = this.options()[index];
    if (chip && !chip.disabled) {
      this.selected = chip.selected ? undefined : chip.value;
      this.options.update((options) =>
        options.map((option) => ({ ...option, selected: option === chip && !chip.selected })),
      );
    }
    this.currentSelectedChip.emit(this.selected);
  }
}
