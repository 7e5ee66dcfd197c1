/*
 * Checks BankDetailsForm without a template: the country it starts with, which entries are valid
 * for a country and format, when it counts as changed, and how the address lines open. Each test
 * opens a fresh form on the same French record, sometimes with fields replaced, and drives it
 * through its controls.
 */
import { BankDetailsFactory, type BankDetailsVM } from '@features/employee/public';
import type { CountryVM } from '@features/reference/public';
import { BankDetailsForm } from './bank-details-form';

const country = (
  id: string,
  code: string,
  euroMandatory: boolean,
  ...accountFormats: string[]
): CountryVM => ({ id, code, label: code, bankSetting: { euroMandatory, accountFormats } });
/**
 * The US has two formats, and the form proposes the first. Italy has none, so its type stays
 * UNKNOWN.
 */
const COUNTRIES = [
  country('001', 'FR', true, 'IBAN'),
  country('109', 'DE', true, 'IBAN'),
  country('404', 'US', false, 'ACCOUNT_NUMBER_WITH_BIC', 'ACCOUNT_NUMBER'),
  country('999', 'IT', true),
];
const RECORDED: BankDetailsVM = {
  type: 'IBAN',
  changeRequest: { status: 'NO_REQUEST', actions: [] },
  ibanKey: 'FR73',
  bban: '30004008250001234567843',
  bank: { country: '001' },
  currency: 'EUR',
};
const GERMAN_IBAN = 'DE89 3704 0044 0532 0130 00';

/**
 * The merge is shallow: bank: {} removes the recorded country as well.
 */
const open = (record: Partial<BankDetailsVM> = {}) =>
  new BankDetailsForm({ ...RECORDED, ...record }, COUNTRIES);

it.each<[string, Partial<BankDetailsVM>, string | null]>([
  ['the bank', { bank: { country: '109' } }, '109'],
  ['the IBAN', { bank: {}, ibanKey: 'DE89' }, '109'],
  ['France', { bank: {}, ibanKey: '', bban: undefined, type: 'UNKNOWN' }, '001'],
  ['nothing, when it is not listed', { bank: { country: '555' } }, null],
])('takes its first country from %s', (_, record, id) => {
  const form = open(record);
  expect([form.controls.bankCountry.value, form.hasFormChanges]).toEqual([id, false]);
});

// The third row fails for want of a BIC, the fourth because a DE IBAN doesn't fit France. The
// fifth passes without a BIC, as that control is off for France. The last can't be valid whatever
// is typed, because the country has no format.
it.each([
  ['109', GERMAN_IBAN, 'BRVLDEFF', true],
  ['109', GERMAN_IBAN, 'BRVLFRPP', false],
  ['109', GERMAN_IBAN, '', false],
  ['001', GERMAN_IBAN, '', false],
  ['001', 'FR76 3000 6000 0112 3456 7890 189', '', true],
  ['999', 'IT60 X054 2811 1010 0000 0123 456', 'BRVLITMM', false],
])('in country %s, "%s" with BIC "%s" is valid: %s', (bankCountry, iban, bic, isValid) => {
  const { group } = open();
  // The country goes in first, since changing it resets the other entries.
  group.patchValue({ bankCountry });
  group.patchValue({ iban, bic });
  expect(group.valid).toBe(isValid);
});

it('is unchanged after a visit to another country, or with other blanks', () => {
  const form = open();
  form.controls.bankCountry.setValue('109');
  expect(form.hasFormChanges).toBe(true);
  form.controls.bankCountry.setValue('001');
  expect(form.hasFormChanges).toBe(false);
  // The recorded IBAN was filled in with blanks between its groups; here it comes without them.
  form.controls.iban.setValue('FR7330004008250001234567843');
  expect(form.hasFormChanges).toBe(false);
});

it('opens the address lines one by one, and keeps the entries across formats', () => {
  const form = open();
  const { first, second, third } = form.address;
  form.controls.bankCountry.setValue('404');
  form.group.patchValue({ accountNumber: '1234', bic: 'BRVLUS33', currency: 'USD' });
  form.group.patchValue({ type: 'ACCOUNT_NUMBER', bankName: 'First Bank' });
  expect([second.enabled, form.group.valid]).toEqual([false, false]);
  first.setValue('1 Main Street');
  expect([second.enabled, third.enabled, form.group.valid]).toEqual([true, false, true]);
  // The BIC typed under the earlier format is still in the form, but a request for ACCOUNT_NUMBER
  // leaves it out.
  expect(BankDetailsFactory.buildBankDetailsUpdate(form.getBankDetails())).toEqual({
    countryId: '404',
    type: 'ACCOUNT_NUMBER',
    currency: 'USD',
    bban: '1234',
    bankName: 'First Bank',
    bankAddress: { lines: ['1 Main Street'] },
  });
  // One character over the limit of 35: the line counts as filled, so the third opens, but the
  // form is invalid.
  second.setValue('x'.repeat(36));
  expect([third.enabled, form.group.valid]).toEqual([true, false]);
});
