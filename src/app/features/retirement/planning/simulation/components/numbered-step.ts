import { Component, input } from '@angular/core';

/** One row of a list of steps, behind its number. */
@Component({
  selector: 'app-numbered-step',
  host: { role: 'listitem', class: 'flex items-baseline gap-3' },
  template: `
    <span
      class="grid size-8 flex-none place-items-center rounded-full bg-primary-A400 text-base font-bold text-primary-600"
      >{{ number() }}</span
    >
    <div class="min-w-0 flex-1"><ng-content /></div>
  `,
})
export class NumberedStep {
  readonly number = input.required<number>();
}
