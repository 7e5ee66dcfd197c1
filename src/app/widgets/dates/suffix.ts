/*
 * Renders the end of a field: a button to clear it, then its unit, each only if asked for. The
 * button sets the control to null directly, so the input and the control's listeners learn of it
 * as of any other change, and the host has no event to handle.
 */
import { Component, input } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';

/** The end of a field: its unit, and a way to empty it. */
@Component({
  selector: 'app-suffix',
  imports: [Icon, TranslatePipe],
  host: { class: 'tq5-component-suffix flex items-center gap-2' },
  template: `
    @if (clearable()) {
      <button
        type="button"
        class="tq5-component-suffix-clear -my-3 grid size-12 place-items-center"
        [attr.aria-label]="'component.forms.clear' | translate"
        (click)="control()?.setValue(null)"
      >
        <app-icon name="close" size="sm" />
      </button>
    }
    @if (unitLabel(); as unit) {
      <span class="tq5-theme-p-bold">{{ unit | translate }}</span>
    }
  `,
})
export class Suffix {
  /**
   * A translation key, not the text itself. Without it no unit is rendered.
   */
  readonly unitLabel = input<string>();
  /** What the cross empties. */
  readonly control = input<AbstractControl | null>();
  readonly clearable = input(false);
}
