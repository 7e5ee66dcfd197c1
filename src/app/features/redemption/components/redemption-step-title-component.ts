import { Component, input } from '@angular/core';

/** Names the early-release case above a step; without a title it takes no room. */
@Component({
  selector: 'app-redemption-step-title-component',
  host: { class: 'block empty:hidden', '[attr.title]': 'null' },
  template: `
    @if (title(); as title) {
      <p class="rounded-md bg-primary-A400 px-3 py-2 text-center font-bold text-primary-600 md:text-lg">
        {{ title }}
      </p>
    }
  `,
})
export class RedemptionStepTitleComponent {
  readonly title = input<string | null>();
}
