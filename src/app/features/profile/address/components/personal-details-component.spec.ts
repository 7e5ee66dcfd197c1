/*
 * Checks which cards, buttons and notices the personal details show for given rights, address
 * states and birth data. `show` sets up the user, renders the component and answers its requests,
 * then returns a finder that keeps the marks present in the HTML. Marks are mostly parts of
 * translation keys, which works because the tests render keys in place of sentences. The finder
 * keeps the order of the list it gets, so expected lists must follow that order.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import type { PostalAddress } from '@core/models/employee';
import { provideTestApp, render } from '@core/testing/test-app';
import { EmployeeStore } from '@features/employee/public';
import { PersonalDetailsComponent } from './personal-details-component';

/**
 * Counts in whole days of 24 hours back from now, so four days are at least the 96 hours after
 * which the letter counts as sent.
 */
const daysAgo = (days: number): string => new Date(Date.now() - days * 86_400_000).toISOString();

const invalidAddress = (status: string, days: number): PostalAddress => ({
  lines: ['OLD STREET'],
  status: 'INVALID',
  changeRequest: { status, actions: [], creationDate: daysAgo(days), address: { lines: ['NEW STREET'] } },
});

/**
 * Rights and user data have to be in place before the render, since the components read the rights
 * once, when they are created.
 */
async function show(rights: string[], address?: PostalAddress, birth: object = { gender: 'MALE' }) {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  const user = TestBed.inject(UserProvider);
  vi.spyOn(user, 'isAuthorized').mockImplementation((code) => rights.includes(code));
  user.setUserData({ address });
  TestBed.inject(EmployeeStore).patchState({ employeeDataLoadStatus: 'SUCCESS' });
  const { fixture, element } = await render(PersonalDetailsComponent);
  // Answers whatever the render has asked for: the tax address gets a body of its own, any other
  // request the birth details.
  for (const call of TestBed.inject(HttpTestingController).match(() => true)) {
    call.flush(
      call.request.url.includes('taxAddresses') ? { lines: [], taxAddressSameAsAddress: true } : birth,
    );
  }
  await fixture.whenStable();
  return (marks: string[]) => marks.filter((mark) => element.innerHTML.includes(mark));
}

const EDIT = 'personal-detail.edit';
const CONFIRM = 'validation.button';
const WARNING = 'invalid-postal-address';
const PENDING = ['NEW STREET', 'cancel-button', 'changeRequest.info'];

// At 4 days the age is 96 hours and the letter has left; at 3 days it is 72 and the request is
// still ongoing. Without a request, 2 days still allow the confirm button and 5 don't. A PENDING
// status is neither ongoing nor free, so the old address shows without an edit button.
it.each([
  ['ONGOING', 4, [...PENDING, 'alerts.sent']],
  ['ONGOING', 3, [...PENDING, 'alerts.ongoing']],
  ['NO_REQUEST', 2, ['OLD STREET', EDIT, WARNING, CONFIRM]],
  ['NO_REQUEST', 5, ['OLD STREET', EDIT, WARNING]],
  ['PENDING', 5, ['OLD STREET', WARNING]],
])('an invalid address whose request is %s and %i days old', async (status, days, shown) => {
  const find = await show(['EP_OP_ADR'], invalidAddress(status, days));
  expect(find([...PENDING, 'alerts.sent', 'alerts.ongoing', 'OLD STREET', EDIT, WARNING, CONFIRM])).toEqual(
    shown,
  );
});

it.each([
  ['EP_OP_ADR', 'empty-postal-address'],
  ['EP_OP_IFU', 'tax-address-same-as-address'],
  ['EP_OP_DDNA', 'birth-detail.title'],
])('the right %s shows its card alone', async (right, card) => {
  const find = await show([right]);
  expect(find(['empty-postal-address', 'tax-address-same-as-address', 'birth-detail.title'])).toEqual([card]);
});

// Morocco needs no department, so nothing is missing in the first case. An unknown gender gives
// one gap, and France without a department gives another, under its own label. City and number are
// absent throughout and never marked.
it.each([
  [{ gender: 'MALE', place: { country: { id: '350', label: 'Maroc' } } }, []],
  [{ gender: 'OTHER', place: { country: { id: '350', label: 'Maroc' } } }, ['toFill']],
  [{ gender: 'MALE', place: { country: { id: '001', label: 'France' } } }, ['toFill', 'birthState']],
])('marks what is missing in the birth details %j', async (birth, shown) => {
  const find = await show(['EP_OP_DDNA'], undefined, { givenName: 'Petit', date: '1990-09-01', ...birth });
  expect(find(['toFill', 'birthState', 'birthCity', 'socialSecurityNumber'])).toEqual(shown);
});
