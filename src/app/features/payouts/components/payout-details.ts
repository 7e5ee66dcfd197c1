/*
 * Renders label and value pairs as a description list, shared by the address and the bank account.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The label is a translation key and also tracks the row, so it must be unique within one list.
 * The value is printed untranslated.
 */
export type PayoutDetail = readonly [label: string, value: string | undefined];

/** Each label above its value. A pair without a value is left out. */
@Component({
  selector: 'app-payout-details',
  imports: [TranslatePipe],
  template: `
    <dl class="m-0 divide-y divide-(--app-line)">
      @for (detail of details(); track detail[0]) {
        @if (detail[1]) {
          <div class="py-2.5 first:pt-0 last:pb-0">
            <dt class="soft text-sm">{{ detail[0] | translate }}</dt>
            <dd class="m-0 font-semibold wrap-anywhere">{{ detail[1] }}</dd>
          </div>
        }
      }
    </dl>
  `,
})
export class PayoutDetails {
  readonly details = input.required<readonly PayoutDetail[]>();
}
