/*
 * Checks the payout display from raw payout methods to rendered text, running the real factory,
 * resolvers and component together with the English texts. Only the employee facade and the dialog
 * helper are replaced. Small builders make the payout methods, `show` sets up the user, builds the
 * view model and renders it, and the tables then compare text and number of controls. The last
 * tests click actions and answer the shared `request` by hand to see what follows success and
 * failure.
 */
import { TestBed } from '@angular/core/testing';
import { HttpErrorResponse } from '@angular/common/http';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { PaymentMethod } from '@core/models/transaction';
import { provideTestApp, render } from '@core/testing/test-app';
import type { ConfirmDialogData } from '@design-system/dialogs/confirm-dialog-component';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { EmployeeFacade } from '@features/employee/public';
import { of, Subject } from 'rxjs';
import common from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/payouts/en.json';
import { PaymentMethodsFactory } from '../builders/payment-methods-factory';
import { PaymentMethods } from './payment-methods';

type Fields = Partial<PaymentMethod>;
type Mobile = 'has one' | 'may add one' | 'none';

const fee = (value: number): Fields => ({
  administrativeFees: { employeeSupported: { includingTaxAmount: { value } } },
});
/**
 * The plainest payout that the employee can act on: enabled, self-service and without an account
 * or a fee. Later fields win, so each test names only what differs.
 */
const transfer = (fields?: Fields): PaymentMethod => ({
  isEnabled: true,
  method: 'TRANSFER',
  methodFamily: 'TRANSFER',
  sender: 'VELMORA_QUILLANE',
  recipient: { type: 'EMPLOYEE' },
  bankAccountModificationChannel: 'SELF_SERVICE',
  ...fields,
});
/**
 * A method that is on offer but not in use. It still counts for the highest fee of its family.
 */
const other = (fields?: Fields) => transfer({ isEnabled: false, ...fields });
/**
 * `address` changes single fields of the default address, while an `address` inside `fields` would
 * replace it whole. The tag in the address line shows whether it is treated as text or as markup.
 */
const check = (address?: Partial<PaymentMethod['address']>, fields?: Fields) =>
  transfer({
    method: 'CHECK',
    methodFamily: 'CHECK',
    address: { lines: ['1 <b> road'], status: 'VALID', modificationChannel: 'SELF_SERVICE', ...address },
    ...fields,
  });
const ACCOUNT = { bankAccount: { type: 'IBAN', bban: '1234-5678901' } };
/**
 * The assertion keeps the channel a literal type, which the spread into `Fields` needs.
 */
const LOCKED = { bankAccountModificationChannel: 'CUSTOMER_SERVICE' } as const;

/**
 * Stands for the answer to both address requests and stays open until a test sends a value or an
 * error.
 */
let request: Subject<null>;
/**
 * Confirms at once, so a click goes straight on to the request.
 */
const showConfirmDialog = vi.fn((data: ConfirmDialogData) => of(!!data));

beforeEach(() => {
  // A subject that has failed or completed cannot emit again, so each test gets its own.
  request = new Subject();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ texts: [common, texts] }),
      {
        provide: EmployeeFacade,
        useValue: { validAddress: () => request, cancelAddressChangeRequest: () => request },
      },
      { provide: DialogHelper, useValue: { showConfirmDialog } },
    ],
  });
});

/**
 * The user is set before `create`, because the resolvers read the mobile number and the right to
 * add one at that moment. Both "may add one" and "none" mean that there is no number; they differ
 * only in that right.
 */
async function show(items: PaymentMethod[], mobile: Mobile = 'has one') {
  const user = TestBed.inject(UserProvider);
  user.profileWarnings = mobile === 'has one' ? [] : [{ reason: 'NO_MOBILE_NUMBER' }];
  user.authorizations = [{ featureCode: 'EP_OP_MOBILE', authorized: mobile === 'may add one' }];
  const paymentMethods = TestBed.inject(PaymentMethodsFactory).create(items);
  const { element, component } = await render(PaymentMethods, { paymentMethods });
  const reload = vi.fn();
  component.loadPaymentMethods.subscribe(reload);
  const controls = () => Array.from(element.querySelectorAll<HTMLElement>('button, a'));
  // A label that is not found is passed over silently, so a missing button shows up only in the
  // expectations that follow.
  const press = (label: string) =>
    controls()
      .find((control) => control.textContent.includes(label))
      ?.click();
  // The replacement also turns non-breaking spaces into plain ones, so the expected texts can be
  // typed normally. The text is a snapshot, while `controls` looks again at each call.
  return { text: element.textContent.replace(/\s/g, ' '), controls, press, reload };
}

// The last column counts buttons and links. In the fee row 1.50 is enabled and 2.00 is not, yet
// 2.00 is expected. The masked account keeps its last four digits: 1234-5678901 becomes "**** ***8
// 901". A fee of 0 is a known fee and reads "Free of charge" with its marker.
it.each<[string, PaymentMethod[], Mobile, texts: string[], controls: number]>([
  ['a mandate', [transfer({ method: 'MANDATE' })], 'has one', ['Your company will pay'], 0],
  [
    'a third party',
    [check({}, { recipient: { type: 'THIRD_PARTY_PAYMENT', firstName: 'A', lastName: 'B' } })],
    'has one',
    ['paid by check to A B.'],
    0,
  ],
  [
    'an account, with the highest fee of the family',
    [transfer({ ...ACCOUNT, ...fee(1.5) }), other(), other(fee(2))],
    'has one',
    ['by transfer(*) to', '**** ***8 901', '(*) Transfer fee charged to you: 2.00'],
    1,
  ],
  ['an account without a mobile number', [transfer(ACCOUNT)], 'none', ['first add a mobile number'], 0],
  [
    'a locked account',
    [transfer({ ...ACCOUNT, ...LOCKED, ...fee(0) })],
    'has one',
    ['(*) Free of charge'],
    0,
  ],
  ['no account', [transfer()], 'has one', ['To be paid by transfer, give'], 1],
  ['no account and no mobile number', [transfer()], 'may add one', ['first add a mobile number'], 0],
  [
    'a check with fees',
    [other(fee(0)), check({}, fee(12))],
    'has one',
    ['by check(*),', 'by transfer(**),', '(*) Check fee charged to you: 12.00', '(**) Free'],
    2,
  ],
  ['a check without fees', [other(fee(3)), check()], 'has one', ['To be paid by transfer, give'], 2],
  ['an imposed check', [other(), check({}, { isImposed: true })], 'has one', ['1 <b> road'], 1],
  ['an invalid address', [check({ status: 'INVALID' })], 'has one', ['does not reach'], 2],
  [
    'an invalid, locked address',
    [check({ status: 'INVALID', modificationChannel: 'CUSTOMER_SERVICE' })],
    'has one',
    ['does not reach'],
    0,
  ],
  [
    'a final change of address',
    [check({ changeRequest: { actions: [] } })],
    'has one',
    ['to be confirmed'],
    0,
  ],
])('describes %s', async (_, items, mobile, parts, controlCount) => {
  const { text, controls } = await show(items, mobile);
  for (const part of parts) expect(text).toContain(part);
  expect(controls()).toHaveLength(controlCount);
});

// Three ways to nothing: no resolver accepts the method, the channel is not self-service, or the
// mobile number is missing and may not be added.
it.each<[string, PaymentMethod, Mobile]>([
  ['a method that it does not know', transfer({ method: 'SPECIAL' }), 'has one'],
  ['an account that only the customer service can add', transfer({ ...LOCKED, ...fee(2) }), 'has one'],
  ['an account that cannot be added without a mobile number', transfer(), 'none'],
])('shows nothing for %s', async (_, item, mobile) => {
  // An empty text means that the title is gone too, although it is on by default.
  expect((await show([item], mobile)).text).toBe('');
});

it('refuses a list without an enabled method', () => {
  expect(() => TestBed.inject(PaymentMethodsFactory).create([other()])).toThrow();
});

it('asks before it abandons a change of address, once, and then for a reload', async () => {
  const { press, reload } = await show([check({ changeRequest: { actions: ['ABANDON'] } })]);
  press('Cancel the change');
  // The first request is still open here, so the second press must not open another dialog.
  press('Cancel the change');
  expect(showConfirmDialog).toHaveBeenCalledOnce();
  // The address must reach the dialog content with its tag escaped.
  expect(showConfirmDialog.mock.lastCall?.[0].content).toContain('1 &lt;b&gt; road');
  expect(reload).not.toHaveBeenCalled();
  // Only the answer to the request may lead to the reload.
  request.next(null);
  expect(reload).toHaveBeenCalledOnce();
});

it('tells when the address could not be confirmed', async () => {
  const { press, reload } = await show([check({ status: 'INVALID' })]);
  const notice = vi.fn();
  TestBed.inject(EventBus).of('ERROR_POPUP_EVENT').subscribe(notice);
  press('This address is correct');
  // A failure must give one error message and no reload, as the payout has not changed.
  request.error(new HttpErrorResponse({ status: 500 }));
  expect(notice).toHaveBeenCalledOnce();
  expect(reload).not.toHaveBeenCalled();
});
