/*
 * Shows a postal address as labelled rows, with its lines joined by commas into one row.
 */
import { Component, computed, input } from '@angular/core';
import type { PaymentMethodAddressVm } from '../models/payment-methods';
import { PayoutDetail, PayoutDetails } from './payout-details';

const LABELS = 'component.payment-methods.check.details';

@Component({
  selector: 'app-address-component',
  imports: [PayoutDetails],
  template: '<app-payout-details [details]="details()" />',
})
export class AddressComponent {
  readonly address = input.required<PaymentMethodAddressVm>();

  /**
   * The lines "1 road" and "Flat 2" become "1 road, Flat 2". A missing city, zip code or country
   * may stay undefined, because the row list leaves it out.
   */
  protected readonly details = computed((): PayoutDetail[] => {
    const { lines, city, zipCode, country } = this.address();
    return [
      [`${LABELS}.address`, lines.join(', ')],
      [`${LABELS}.city`, city],
      [`${LABELS}.zip-code`, zipCode],
      [`${LABELS}.country`, country],
    ];
  });
}
