/*
 * Unfolds a translated text below its translated title by means of the native `details` element,
 * which keeps the open state and handles the keyboard without any code here.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';

/** A text that opens below its title. What is placed inside stands before the title. */
@Component({
  selector: 'app-retirement-planning-career-history-expend-component',
  imports: [Icon, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <details class="group">
      <summary
        class="flex min-h-12 cursor-pointer list-none items-center gap-2 text-sm font-bold [&::-webkit-details-marker]:hidden"
      >
        <ng-content />
        <span class="min-w-0 flex-1">{{ title() | translate }}</span>
        <app-icon class="group-open:rotate-180" name="keyboard_arrow_down" color="primary" />
      </summary>
      <p class="soft pb-2 text-sm">{{ text() | translate }}</p>
    </details>
  `,
})
export class RetirementPlanningCareerHistoryExpendComponent {
  /**
   * A translation key. Written as a plain attribute it would also stay on the host as a browser
   * tooltip, which the null `attr.title` binding prevents.
   */
  readonly title = input.required<string>();
  readonly text = input.required<string>();
}
