/*
 * Shows a caption with one amount below it, formatted by the contextUnit pipe.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** The short form of an overview. */
@Component({
  selector: 'app-employer-contribution-received-amount',
  imports: [ContextUnitPipe, TranslatePipe],
  host: { class: 'block text-center font-bold' },
  template: `
    {{ 'component.employer-contribution.overview.already-taken' | translate }}
    <span class="amount-lg block text-secondary-600">{{ amount() | contextUnit }}</span>
  `,
})
export class ReceivedAmount {
  /**
   * The caller has to rule out undefined before it renders this component. A 0 passed in would be
   * shown as an amount.
   */
  readonly amount = input.required<number>();
}
