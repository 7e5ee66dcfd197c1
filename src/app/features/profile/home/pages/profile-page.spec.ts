import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { UserProvider } from '@core/context/user-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { ProfilePage } from './profile-page';

it('drops a warning when its reload ends after the return to the page', async () => {
  TestBed.configureTestingModule({
    providers: [provideTestApp({ employeeId: '12-3' }), provideRouter([])],
  });
  const user = TestBed.inject(UserProvider);
  user.authorizations = [{ featureCode: 'EP_OP_RIB', authorized: true }];
  user.profileWarnings = [{ reason: 'NO_BANK_DETAIL' }];
  const { fixture, element } = await render(ProfilePage);
  expect(element.textContent).toContain('page.profile.home.to-check');

  user.profileWarnings = [];
  await fixture.whenStable();
  expect(element.textContent).not.toContain('page.profile.home.to-check');
});
