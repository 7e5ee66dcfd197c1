/*
 * Turns the price of an appointment scheduling into the text of a badge: free, a plain amount, or
 * the full price struck out before the discounted one. The text is a computed signal, so it
 * follows the input.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { Badge } from '@design-system/text/badge';
import type { AppointmentScheduling } from '../../models/appointment-scheduling';

@Component({
  selector: 'app-appointment-scheduling-price-component',
  imports: [Badge],
  host: { class: 'block' },
  template: '<app-badge color="secondary" [text]="label()" />',
})
export class AppointmentSchedulingPriceComponent {
  readonly appointmentSchedulingVm = input.required<AppointmentScheduling>();

  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly texts = inject(Texts);

  protected readonly label = computed(() => {
    const { priceAmount, priceCurrencyCode, discountPrice } = this.appointmentSchedulingVm();
    const format = (value?: number) => this.contextUnit.transform(value, priceCurrencyCode);
    const text = (name: string, value?: number) =>
      this.texts.get(`page.appointment-scheduling.card.price.${name}`, { amount: format(value) });

    // Also covers a missing price, and comes before the discount is looked at: a price of 0 with a
    // discount of 20 is simply free.
    if (!priceAmount || priceAmount < 0) return text('free');
    if (discountPrice === undefined || discountPrice === null) return text('with-amount', priceAmount);
    // The discount is a number here, so 0 is what selects discount-free. A price of 30 with a
    // discount of 20 gives 30 struck out, then the with-discount text for 20.
    return `<s>${format(priceAmount)}</s> ${text(discountPrice ? 'with-discount' : 'discount-free', discountPrice)}`;
  });
}
