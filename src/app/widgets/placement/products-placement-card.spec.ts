/*
 * Renders the placement card in three situations, clicks its buttons and links, and compares the
 * number of amounts shown and the outputs that fired.
 */
import { TestBed } from '@angular/core/testing';
import { MediaProvider } from '@core/context/media-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { ProductsPlacementCard } from './products-placement-card';

// A contribution of 0 still counts as an amount on a desktop, while undefined does not. Reset is
// expected just in the row with a desktop and an amount above zero.
it.each([
  { isDesktop: false, amount: 300, contributionAmount: 150, amounts: 0, emitted: ['continue'] },
  { isDesktop: true, amount: 300, contributionAmount: 0, amounts: 2, emitted: ['continue', 'reset'] },
  { isDesktop: true, amount: 0, contributionAmount: undefined, amounts: 1, emitted: ['continue'] },
])(
  'the placement card of $amount, on a desktop: $isDesktop',
  async ({ isDesktop, amount, contributionAmount, ...expected }) => {
    const media = { isAppMobile: () => true, isDesktop: () => isDesktop };
    TestBed.configureTestingModule({
      providers: [provideTestApp(), { provide: MediaProvider, useValue: media }],
    });
    const { component, element } = await render(ProductsPlacementCard, { amount, contributionAmount });
    const emitted: string[] = [];
    // Subscribed before the clicks, because an output does not replay what it has emitted.
    component.continue.subscribe(() => emitted.push('continue'));
    component.resetPlacement.subscribe(() => emitted.push('reset'));
    // Controls are clicked in document order and the emitted names are compared in order, so
    // swapping the two controls in the template would fail the second row.
    for (const control of element.querySelectorAll<HTMLElement>('app-button button, app-link a'))
      control.click();
    expect({ amounts: element.querySelectorAll('app-product-amount').length, emitted }).toEqual(expected);
  },
);
