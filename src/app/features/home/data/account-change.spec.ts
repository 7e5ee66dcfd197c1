/*
 * Checks where a failed change of account leaves the employee, with the sign-in flow made to
 * reject. The page stack is replaced by a recorder of root paths, so the expected list shows both
 * the pages and their order.
 */
import { TestBed } from '@angular/core/testing';
import { LoginHelper } from '@core/auth/login-helper';
import { OAuth2Service } from '@core/auth/oauth2-service';
import { UserProvider } from '@core/context/user-provider';
import { PageStack } from '@core/navigation/page-stack';
import { AccountChange } from './account-change';

it.each([
  ['leads home', '1-2-3', ['logout', 'saving']],
  ['leaves the way to the sign-in after the end of the session', null, ['logout']],
])('a choice of account that is given up %s', async (_, employeeId, expected) => {
  // `LoginHelper` can stay empty, as a rejected flow returns before any of its methods is called.
  const opened: string[] = [];
  const pages = { root: (path: string) => Promise.resolve(opened.push(path)) };
  TestBed.configureTestingModule({
    providers: [
      { provide: LoginHelper, useValue: {} },
      {
        provide: OAuth2Service,
        useValue: { reinitMobileAuthFlow: () => Promise.reject(new Error('Closed')) },
      },
      { provide: PageStack, useValue: pages },
      { provide: UserProvider, useValue: { getEmployeeId: () => employeeId } },
    ],
  });
  await TestBed.inject(AccountChange).start();
  expect(opened).toEqual(expected);
});
