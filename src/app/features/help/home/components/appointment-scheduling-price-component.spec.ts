/*
 * Renders the price badge with a few short texts and compares its whole text, and the part that is
 * struck out, with what each pair of price and discount should give.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { AppointmentSchedulingFactory } from '../../builders/appointment-scheduling-factory';
import { AppointmentSchedulingPriceComponent } from './appointment-scheduling-price-component';

const price = {
  free: 'free',
  'discount-free': 'on us',
  'with-amount': 'for {{amount}}',
  'with-discount': 'now {{amount}}',
};
/**
 * Nested like the dotted keys the component asks for, down to the name of each price text.
 */
const TEXTS = {
  component: { common: { devise: '€' } },
  page: { 'appointment-scheduling': { card: { price } } },
};

// A discount of 0 is not the same as none: 30 with 0 reads "on us" after the struck price, while
// 30 with undefined keeps the plain price. A price of 0 is free whatever the discount.
it.each([
  [30, undefined, 'for 30.00€', undefined],
  [30, 20, '30.00€ now 20.00€', '30.00€'],
  [30, 0, '30.00€ on us', '30.00€'],
  [0, 20, 'free', undefined],
])('shows the price %d, discounted to %s, as "%s"', async (value, discount, shown, struck) => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [TEXTS] })] });
  const appointmentSchedulingVm = AppointmentSchedulingFactory.create({
    partnerUrl: '',
    price: { value, currencyCode: 'CHF' },
    discountPrice: discount === undefined ? undefined : { value: discount },
  });
  // With nothing struck out the query finds no element, and the optional access turns that into
  // the undefined expected above.
  const { element } = await render(AppointmentSchedulingPriceComponent, { appointmentSchedulingVm });
  expect([element.textContent.trim(), element.querySelector('s')?.textContent]).toEqual([shown, struck]);
});
