/*
 * Renders `ProfilePage` in the test app and checks that its cards follow a later change of the
 * warnings, and that a tap on a card publishes its log event.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { ProfilePage } from './profile-page';

// The catch-all route lets the navigation after a tap succeed without a real page behind it.
beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [provideTestApp({ employeeId: '12-3' }), provideRouter([{ path: '**', children: [] }])],
  }),
);

it('drops a warning when its reload ends after the return to the page', async () => {
  const user = TestBed.inject(UserProvider);
  user.authorizations = [{ featureCode: 'EP_OP_RIB', authorized: true }];
  user.profileWarnings = [{ reason: 'NO_BANK_DETAIL' }];
  const { fixture, element } = await render(ProfilePage);
  expect(element.textContent).toContain('page.profile.home.to-check');

  // Plays the reload that ends while the page is already open. No new visit takes place, so the
  // change itself has to rebuild the cards.
  user.profileWarnings = [];
  await fixture.whenStable();
  expect(element.textContent).not.toContain('page.profile.home.to-check');
});

it('logs the way to the investor profile at the tap', async () => {
  TestBed.inject(UserProvider).authorizations = [{ featureCode: 'EP_OP_OPT_NEW', authorized: true }];
  const seen = vi.fn();
  TestBed.inject(EventBus).of('VIEW').subscribe(seen);
  const { element } = await render(ProfilePage);
  // The investor profile comes first among the cards for this right, so the first button is the
  // one to tap. If it were missing, `?.` would skip the click and the expectation below would
  // fail.
  element.querySelector<HTMLElement>('app-manage-profile-card-component button')?.click();
  expect(seen).toHaveBeenCalledExactlyOnceWith({
    logData: { navigationLog: { featureCode: 'SC_EP_OP_OPT_NEW' } },
  });
});
