import { Component, input } from '@angular/core';

/** An item of a list of steps, with its number in a bubble. */
@Component({
  selector: 'li[app-step-bubble]',
  host: { class: 'flex items-start gap-3' },
  template: `
    <span
      class="grid size-8 flex-none place-items-center rounded-full bg-secondary-A200 font-bold text-secondary-600"
      aria-hidden="true"
      >{{ code() }}</span
    >
    <div class="min-w-0 pt-1"><ng-content /></div>
  `,
})
export class StepBubble {
  readonly code = input.required<string | number>();
}
