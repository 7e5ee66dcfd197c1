import { Component, input } from '@angular/core';
import { Icon } from '@design-system/text/icon';

/** The sentence on what the employer may still add this year. */
@Component({
  selector: 'app-contribution-offer',
  imports: [Icon],
  host: { class: 'tq5-theme-p2 flex gap-2' },
  template: '<app-icon class="gain" name="tq5:abondement" size="sm" /><p class="min-w-0">{{ label() }}</p>',
})
export class ContributionOffer {
  readonly label = input.required<string>();
}
