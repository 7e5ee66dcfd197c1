/*
 * Words several days as a titled list and a single day as a plain line. With no labels nothing is
 * rendered, and `empty:hidden` takes the host out of the layout, so it leaves no gap.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The days of the month on which a recurring payment is withdrawn. */
@Component({
  selector: 'app-withdrawal-days',
  imports: [TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (labels().length > 1) {
      <p>{{ 'component.investment.detail-investments.withdrawal' | translate }}</p>
      <ul class="tq5-theme-p2 list-disc pl-5">
        @for (label of labels(); track label) {
          <li>{{ label }}</li>
        }
      </ul>
    } @else if (labels().length) {
      <p>{{ labels()[0] }}</p>
    }
  `,
})
export class WithdrawalDays {
  readonly labels = input.required<readonly string[]>();
}
