/*
 * Shows the choices of salary evolution as cards that read and write a form control handed in by
 * the parent. The control is the only place where the choice is kept: a click changes it, and the
 * cards follow its value. The radio button inside each card is inert and only displays the state.
 */
import { Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { SalaryEvolution } from '@core/models/retirement-values';
import { fromControl } from '@design-system/inputs/from-control';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Icon } from '@design-system/text/icon';

const TEXTS = 'page.retirement.planning.form';

/**
 * The value goes into the control, the name completes the translation keys. HIGH repeats an icon,
 * so the template tracks icons by index.
 */
const CARDS = [
  { value: 'NO', name: 'stable', icons: ['tq5:arrow-right-large'] },
  { value: 'MEDIUM', name: 'average', icons: ['tq5:arrow-outward-large'] },
  { value: 'HIGH', name: 'high', icons: ['tq5:arrow-outward-large', 'tq5:arrow-outward-large'] },
] as const;

/** Radio cards whose choice can be withdrawn, which native radio buttons do not allow. */
@Component({
  selector: 'app-income-evolution-cards',
  imports: [Icon, RadioButton, TranslatePipe],
  host: { role: 'radiogroup', class: 'grid grid-cols-1 gap-2 md:grid-cols-3' },
  template: `
    @for (card of cards; track card.value) {
      <div
        role="radio"
        tabindex="0"
        class="choice framed flex-wrap focus-visible:outline-3 focus-visible:outline-offset-2 focus-visible:outline-secondary-600"
        [attr.aria-checked]="card.value === chosen()"
        (click)="toggleCard(card.value)"
        (keyup.enter)="toggleCard(card.value)"
      >
        <app-radio-button inert class="md:hidden" [checked]="card.value === chosen()" />
        <span class="min-w-0 flex-1 basis-24">
          <span class="block font-semibold">{{ '${TEXTS}.incomeEvolution.' + card.name | translate }}</span>
          <span class="soft block text-sm">{{ '${TEXTS}.income-evolution.' + card.name | translate }}</span>
        </span>
        <span class="flex -space-x-2">
          @for (icon of card.icons; track $index) {
            <app-icon color="primary" [name]="icon" />
          }
        </span>
      </div>
    }
  `,
})
export class IncomeEvolutionCards {
  readonly control = input.required<FormControl<SalaryEvolution | null>>();

  protected readonly cards = CARDS;
  /**
   * Gets the input signal itself, because a required input cannot be read yet while the fields are
   * initialized.
   */
  protected readonly chosen = fromControl(this.control, ({ value }) => value);

  protected toggleCard(value: SalaryEvolution): void {
    const control = this.control();
    // setValue does not mark a control as edited. Marking comes first so that listeners to the
    // value already see it as dirty.
    control.markAsDirty();
    // Choosing HIGH twice gives HIGH, then null.
    control.setValue(control.value === value ? null : value);
  }
}
