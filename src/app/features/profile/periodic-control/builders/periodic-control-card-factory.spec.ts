/*
 * Checks the cards that `PeriodicControlCardFactory` builds, with the real factory taken from the
 * test injector. The expectations look at the lines of the sections and at the warning, because
 * these two carry the masking, the missing values and the state of a change request. User data
 * goes in through `UserProvider`, while bank details and addresses are handed straight to the
 * builder methods.
 */
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import { provideTestApp } from '@core/testing/test-app';
import { AddressFactory, type BankDetailsVM } from '@features/employee/public';
import { PeriodicControlCardKind } from '../../models/contact';
import { PeriodicControlCardFactory } from './periodic-control-card-factory';

/**
 * Has no BIC, so no case may show a row for one. The key and the 23 characters of `bban` make 27
 * characters, shown in groups of four with the first and last four readable: `FR76`, then stars,
 * then `***0 189`.
 */
const ACCOUNT: Omit<BankDetailsVM, 'type'> = {
  changeRequest: { status: 'NO_REQUEST', actions: [] },
  ibanKey: 'FR76',
  bban: '30006000011234567890189',
  accountNumber: '12345678',
  bank: { name: 'Bank', countryLabel: 'France', address: ['1 Quay', 'Dakar'] },
  currency: 'EUR',
};

let factory: PeriodicControlCardFactory;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  factory = TestBed.inject(PeriodicControlCardFactory);
});

// The two-line bank address has to come back as two lines of one section, and an unknown type
// gives no section at all, only the warning.
it.each([
  ['IBAN', [['FR76 **** **** **** **** ***0 189'], ['France'], ['EUR']], undefined],
  ['ACCOUNT_NUMBER', [['****5678'], ['Bank'], ['1 Quay', 'Dakar'], ['EUR']], undefined],
  ['ACCOUNT_NUMBER_WITH_BIC', [['****5678'], ['France'], ['EUR']], undefined],
  ['UNKNOWN', [], 'component.common.not-specified'],
] as const)('masks an account of type %s and leaves out its missing BIC', (type, lines, warning) => {
  const { sections, warningMessage } = factory.buildBankDetailsCard({ ...ACCOUNT, type });
  expect(sections.map((section) => section.lines)).toEqual(lines);
  expect(warningMessage).toBe(warning);
});

it('shows a phone beside the warning of its posted code, and says which e-mail is missing', () => {
  const user = TestBed.inject(UserProvider);
  user.setUserData({
    phones: [{ type: 'PERSONAL', value: '0612' }],
    emails: [{ type: 'PERSONAL', value: 'a@b.fr' }],
  });
  user.profileWarnings = [{ reason: 'OTP_MOBILE_POSTED' }];
  // `Object.values` follows the order of declaration, so the expected rows are the phone, the
  // personal e-mail and the rescue e-mail.
  const cards = Object.values(PeriodicControlCardKind).map((kind) => factory.buildCard(kind));
  expect(cards.map(({ sections, warningMessage }) => [sections[0]?.lines, warningMessage])).toEqual([
    [['0612'], expect.stringContaining('otp-mobile-posted-undated')],
    [['a@b.fr'], undefined],
    [[], 'component.common.not-specified'],
  ]);
});

it.each([
  ['ONGOING', 'alerts.ongoing'],
  ['NO_REQUEST', 'invalid-postal-address'],
])('warns of an invalid address whose request is %s with %s', (status, warning) => {
  // The address is invalid in both cases. Only the status differs, which shows that an ongoing
  // request wins over the address's own error.
  const address = {
    ...TestBed.inject(AddressFactory).buildEmptyAddressVM(),
    isValid: false,
    changeRequest: { status, actions: [], addressVM: null },
  };
  expect(factory.buildAddressCard(address).warningMessage).toContain(warning);
});
