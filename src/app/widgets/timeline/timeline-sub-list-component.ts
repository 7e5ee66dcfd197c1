/*
 * Shows the amount and fee lines of a step, then its items in a native `details` element that
 * opens and closes without any state kept here. The two lines stand outside that element, so they
 * remain visible while it is closed and also when there are no items.
 */
import { Component, input } from '@angular/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { TimelineItemList } from './timeline-rafter';

@Component({
  selector: 'app-timeline-sub-list-component',
  imports: [ExternalLinks, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let list = datas();
    @if (list.grossAmountLabel; as amount) {
      <p class="amount-info" [appExternalLinks]="amount"></p>
    }
    @if (list.feesLabel; as fees) {
      <p class="amount-info" [appExternalLinks]="fees"></p>
    }
    @if (list.itemList.length) {
      <details>
        <summary
          class="flex min-h-11 w-fit max-w-full cursor-pointer list-none items-center gap-1 text-primary-600"
        >
          <span class="tq5-component-link-native min-w-0">{{ list.header | translate }}</span>
          <app-icon name="keyboard_arrow_down" size="sm" />
        </summary>
        <ul class="pb-1 text-grey-400">
          @for (item of list.itemList; track $index) {
            <li>{{ item }}</li>
          }
        </ul>
      </details>
    }
  `,
  styles: `
    summary::-webkit-details-marker {
      display: none;
    }
    [open] app-icon {
      rotate: 180deg;
    }
  `,
})
export class TimelineSubListComponent {
  /**
   * An empty `itemList` leaves out the whole fold, header included. The header is a translation
   * key, whereas the items are shown as they come; tracking them by index lets the same text
   * appear twice.
   */
  readonly datas = input.required<TimelineItemList>();
}
