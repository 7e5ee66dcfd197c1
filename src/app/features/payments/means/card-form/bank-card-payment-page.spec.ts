/*
 * Checks how the card payment page treats notices from its form while it is not the page in front.
 * The outlet is a stub, and the notices are triggered on the child directly, so no vendor form has
 * to fail.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { ActivatedRoute } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { EMPTY } from 'rxjs';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { render } from '@core/testing/test-app';
import { setUpPayments } from '../../testing/samples';
import { BankCardPayment } from './bank-card-payment';
import { BankCardPaymentPage } from './bank-card-payment-page';

it('tells what became of a payment also when another page has covered its form', async () => {
  setUpPayments();
  // No component is active in this outlet, so the page does not count as being in front.
  const outlet = { stackWillChange: EMPTY, activatedComponentRef: undefined };
  TestBed.configureTestingModule({
    providers: [
      { provide: IonRouterOutlet, useValue: outlet },
      { provide: ActivatedRoute, useValue: {} },
    ],
  });
  const tryLater = vi.spyOn(TestBed.inject(PageNotificationHelper), 'tryLater');
  const back = vi.spyOn(TestBed.inject(PageStack), 'back');
  const { fixture } = await render(BankCardPaymentPage);
  const form = fixture.debugElement.query(By.directive(BankCardPayment));
  // Without a message this only says that the form cannot be used, which a covered page keeps to
  // itself.
  form.triggerEventHandler('tryLater', { message: null, navigateBack: true });
  form.triggerEventHandler('tryLater', { message: LostAnswer.TEXT, navigateBack: true });
  // Exactly one call: the second notice was told, the first was not.
  expect(tryLater.mock.calls).toEqual([[LostAnswer.TEXT]]);
  expect(back).not.toHaveBeenCalled();
});
