/*
 * Checks that closing the card payment announces a write, beyond the one the demand itself causes.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { render } from '@core/testing/test-app';
import { setUpPayments } from '../../testing/samples';
import { BankCardPayment } from './bank-card-payment';
import { CardVendorLoader } from './card-vendor';

it('outdates the history again once the form is closed: the vendor takes the money after the demand', async () => {
  setUpPayments();
  // A promise that never settles keeps the vendor's script out of the test.
  vi.spyOn(TestBed.inject(CardVendorLoader), 'load').mockReturnValue(new Promise(() => undefined));
  const http = TestBed.inject(HttpTestingController);
  const { fixture } = await render(BankCardPayment);
  http.expectOne(({ url }) => url.endsWith('/bankCardInvestmentDemand')).flush({ formToken: 'token' });

  // Listening starts after the demand was answered, so its own announcement is not counted and the
  // single call must come from the destroy.
  const outdated = vi.fn();
  TestBed.runInInjectionContext(() => injectOutdated('history')).subscribe(outdated);
  await fixture.whenStable();
  expect(outdated).not.toHaveBeenCalled();
  fixture.destroy();
  expect(outdated).toHaveBeenCalledOnce();
});
