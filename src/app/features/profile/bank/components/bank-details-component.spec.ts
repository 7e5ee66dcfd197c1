/*
 * Checks when the bank details can be edited, which reason is given when they are locked, and how
 * a recorded account is displayed. Each case fills the employee store and fakes the user's mobile
 * state before rendering the real component.
 */
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import type { BankDetails } from '@core/models/employee-details';
import { provideTestApp, render } from '@core/testing/test-app';
import { BankDetailsFactory, EmployeeDetailsStore } from '@features/employee/public';
import { BankDetailsComponent } from './bank-details-component';

/**
 * The store and both spies are set before rendering, so the first render already sees them. By
 * default the user has a mobile number whose code was not sent by post.
 */
async function show(details: BankDetails, hasMobile = true, isMobilePosted = false): Promise<HTMLElement> {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  vi.spyOn(TestBed.inject(UserProvider), 'hasMobileNumber').mockReturnValue(hasMobile);
  vi.spyOn(TestBed.inject(UserProvider), 'hasOtpMobilePosted').mockReturnValue(isMobilePosted);
  TestBed.inject(EmployeeDetailsStore).patchState({
    bankDetails: BankDetailsFactory.buildBankDetailsVM(details),
  });
  return (await render(BankDetailsComponent)).element;
}

// Editing needs all three conditions: a status of NO_REQUEST, a mobile number, and a code that was
// not posted. Each other row breaks just one of them; an undefined status means that the details
// carry no change request at all.
it.each([
  ['NO_REQUEST', true, false, true],
  ['ONGOING', true, false, false],
  [undefined, true, false, false],
  ['NO_REQUEST', false, false, false],
  ['NO_REQUEST', true, true, false],
])(
  'request %s, mobile %s, its code posted %s: editable %s',
  async (status, hasMobile, isPosted, isEditable) => {
    const element = await show(
      { type: 'UNKNOWN', changeRequest: status ? { status, actions: [] } : undefined },
      hasMobile,
      isPosted,
    );
    // The button and the notice about the phone number exclude each other, so each case checks
    // both.
    expect(element.querySelector('button') !== null).toBe(isEditable);
    expect(element.textContent.includes('no-phone-number-data')).toBe(!isEditable);
  },
);

// The third row breaks two conditions and shows that an ongoing change is named before a missing
// mobile number. Without a change request the reason is unknown, even with a mobile.
it.each([
  ['NO_REQUEST', true, undefined],
  ['NO_REQUEST', false, 'no-mobile'],
  ['ONGOING', false, 'change-ongoing'],
  [undefined, true, 'unknown'],
])(
  'a recorded account with the request %s and mobile %s is locked by %s',
  async (status, hasMobile, reason) => {
    const changeRequest = status ? { status, actions: [] } : undefined;
    const element = await show({ type: 'ACCOUNT_NUMBER', bban: '12345678', changeRequest }, hasMobile);
    // Captures the word after 'locked.' in the rendered text. An unlocked account has no match,
    // which gives the undefined expected in the first row.
    expect(/locked\.([\w-]+)/.exec(element.textContent)?.[1]).toBe(reason);
  },
);

// The details have no bank name and no currency, so of the four possible rows only two remain. The
// address lines come out in capitals, joined by a line break.
it('masks an account number, and leaves out the rows without a value', async () => {
  const element = await show({
    type: 'ACCOUNT_NUMBER',
    bban: '12345678',
    bankAddress: { lines: ['1 Main Street', 'Dakar'] },
  });
  expect(Array.from(element.querySelectorAll('dd'), (value) => value.textContent)).toEqual([
    '****5678',
    '1 MAIN STREET\nDAKAR',
  ]);
});
