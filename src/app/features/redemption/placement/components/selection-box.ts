/*
 * Draws a tick, a dash or an empty box from two inputs and turns a click into an event with the
 * opposite of `isAll`, so a click on a part asks for everything.
 */
import { Component, input, output } from '@angular/core';
import { ChoiceLabel } from '@design-system/inputs/choice-label';
import { Icon } from '@design-system/text/icon';

/** A check box for "all of it", partly ticked for a part. It only ever shows its inputs: a click is a request. */
@Component({
  selector: 'app-redemption-selection-box',
  imports: [ChoiceLabel, Icon],
  host: { class: 'block' },
  template: `
    <label appChoiceLabel class="relative py-3">
      <input
        #box
        type="checkbox"
        [checked]="isAll()"
        [indeterminate]="isPart() && !isAll()"
        [disabled]="disabled()"
        (change)="request(box)"
      />
      <span class="mark" [class]="disabled() && !isAll() && !isPart() ? 'bg-grey-A400 text-transparent' : ''"
        ><app-icon size="sm" [name]="isPart() && !isAll() ? 'remove' : 'check'"
      /></span>
      <span class="min-w-0 self-center"><ng-content /></span>
    </label>
  `,
})
export class SelectionBox {
  readonly isAll = input.required<boolean>();
  readonly isPart = input.required<boolean>();
  readonly disabled = input(false);
  readonly toggled = output<boolean>();

  protected request(box: HTMLInputElement): void {
    // By the time `change` fires, the browser has flipped the box and dropped the dash. Angular
    // rewrites a binding when its value changes, so without these two lines a request that is not
    // granted would leave the box out of step with its inputs.
    box.checked = this.isAll();
    box.indeterminate = this.isPart() && !this.isAll();
    this.toggled.emit(!this.isAll());
  }
}
