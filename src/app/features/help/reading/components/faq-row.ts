import { Component } from '@angular/core';
import { Icon } from '@design-system/text/icon';

/** A row of a list that leads one level deeper. Lists listen to its click. */
@Component({
  selector: 'app-faq-row',
  imports: [Icon],
  host: { class: 'block', role: 'listitem' },
  template: `
    <button type="button" class="flex min-h-14 w-full items-center gap-3 rounded-lg py-3 pr-3 pl-4 text-left">
      <span class="min-w-0 flex-1"><ng-content /></span>
      <app-icon name="keyboard_arrow_right" color="primary" />
    </button>
  `,
})
export class FaqRow {}
