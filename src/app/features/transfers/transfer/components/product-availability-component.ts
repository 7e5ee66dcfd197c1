/*
 * Picks one of three texts from two inputs. Availability is tested first, so a date passed along
 * with it is ignored.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateInput } from '@core/helpers/date-helper';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';

/** When savings can be taken out. Locked savings without a date wait for the retirement. */
@Component({
  selector: 'app-product-availability-component',
  imports: [LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (available()) {
      {{ 'component.common.available' | translate }}
    } @else if (date()) {
      {{ 'component.common.available-at' | translate: { date: date() | localDateFormat } }}
    } @else {
      {{ 'component.products-place-container.blocking-period.available-at-retirement' | translate }}
    }
  `,
})
export class ProductAvailabilityComponent {
  /**
   * With neither input bound, the false default and the missing date lead to the retirement text,
   * so available savings must be flagged explicitly.
   */
  readonly available = input(false);
  readonly date = input<DateInput>();
}
