/*
 * Draws a native button with the switch role, whose look follows `aria-checked`. A click changes
 * nothing here: it only emits, and the switch moves once the page passes a new `checked`.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** A setting that takes effect at once. The page holds its state. */
@Component({
  selector: 'app-switch',
  imports: [TranslatePipe],
  host: { class: 'block' },
  template: `
    <button
      type="button"
      role="switch"
      class="group -my-2 flex min-h-12 w-full items-center justify-between gap-4 py-2 text-left font-bold"
      [attr.aria-checked]="checked()"
      (click)="toggled.emit()"
    >
      <span class="min-w-0 wrap-anywhere">{{ label() | translate }}</span>
      <span
        class="w-[52px] flex-none rounded-full bg-grey-100 p-[4px] transition-colors group-aria-checked:bg-primary-600"
      >
        <span
          class="block size-[24px] rounded-full bg-white transition-transform group-aria-checked:translate-x-[20px] motion-reduce:transition-none"
        ></span>
      </span>
    </button>
  `,
})
export class Switch {
  readonly label = input.required<string>();
  /**
   * Moves the knob by 20px: the 52px track less 4px padding on both sides leaves 44px, and the
   * knob takes 24px.
   */
  readonly checked = input(false);
  /**
   * Carries no value, so the page must work out the new state from its own.
   */
  readonly toggled = output();
}
