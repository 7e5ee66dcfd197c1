import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';

/** One filter option. Hosts listen to its click, which a disabled chip lets through too. */
@Component({
  selector: 'app-saving-investments-chip',
  imports: [Icon, TranslatePipe],
  host: { class: 'block max-w-full' },
  template: `
    <button
      type="button"
      class="tq5-component-saving-investments-chip flex min-h-11 max-w-full items-center gap-2 rounded-3xl border px-4 py-1 text-left text-sm font-semibold"
      [class.selected]="selected()"
      [class.disabled]="disabled()"
      [class.clickable]="canBeRemoved()"
      [value]="value()"
      [attr.aria-pressed]="selected()"
      [attr.aria-disabled]="disabled() || !canBeRemoved()"
      [attr.aria-label]="
        canBeRemoved() ? ('component.forms.remove-filter' | translate: { filter: name() | translate }) : null
      "
    >
      <span class="min-w-0">{{ name() | translate }}</span>
      @if (canBeRemoved()) {
        <app-icon name="clear" size="sm" />
      }
    </button>
  `,
  styles: `
    button {
      border-color: var(--color-primary-50);
      background: var(--color-white);
      color: var(--color-primary-600);
    }
    .clickable:not(.disabled) {
      cursor: pointer;
    }
    .selected {
      border-color: transparent;
      background: var(--color-primary-600);
      color: var(--color-white);
    }
    .disabled {
      border-color: transparent;
      background: var(--color-grey-A400);
      color: var(--color-grey-400);
    }
  `,
})
export class SavingInvestmentsChip {
  readonly name = input.required<string>();
  readonly value = input('');
  readonly disabled = input(false);
  readonly selected = input(false);
  readonly canBeRemoved = input(true);
}
