/*
 * Shows a label next to a cancel button whose accessible name contains that label, so that several
 * chips can be told apart by ear. A click is passed on as `removed`; the chip stays until its
 * parent stops rendering it.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';

/** A filter that is applied, with a button that removes it. */
@Component({
  selector: 'app-removable-chip',
  imports: [Icon, TranslatePipe],
  host: {
    class: 'on-brand inline-flex max-w-full items-center rounded-3xl bg-primary-600 pl-4 text-white',
  },
  template: `
    <span class="min-w-0 py-2 text-sm font-semibold">{{ label() }}</span>
    <button
      type="button"
      class="grid size-12 flex-none place-items-center rounded-full"
      [attr.aria-label]="'component.forms.remove-filter' | translate: { filter: label() }"
      (click)="removed.emit()"
    >
      <app-icon name="cancel" />
    </button>
  `,
})
export class RemovableChip {
  /** Shown as it is. */
  readonly label = input.required<string>();
  /**
   * Has no payload: the parent must know from its own template which filter the chip stands for.
   */
  readonly removed = output();
}
