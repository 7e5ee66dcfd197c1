/*
 * Runs bank details through the factory in both directions: record to view, then view to update
 * body. The comparisons with toEqual ignore properties that are undefined, so a field the factory
 * sets to undefined counts as not sent.
 */
import type { BankDetails } from '@core/models/employee-details';
import { BankDetailsFactory as factory } from './bank-details-factory';

/**
 * BURN is a value the view model doesn't know; it is there to show the fallback to UNKNOWN.
 */
const RECORD: BankDetails = {
  type: 'IBAN',
  changeRequest: { status: 'ONGOING', actions: ['RESEND', 'BURN'] },
  bban: '123',
  ibanCountryCode: 'DE',
  ibanKey: '89',
  bic: 'BIC',
  bankName: 'Bank',
  bankAddress: { lines: ['Street'] },
  country: { id: '109', label: 'Germany' },
  currency: 'EUR',
};
const COMMON = { countryId: '109', currency: 'EUR', bban: '123' };
const IBAN = { ...COMMON, type: 'IBAN', ibanCountryCode: 'DE', ibanKey: '89' };

// Each row changes a few fields of the record and gives the expected body. The French row keeps
// the DE prefix on purpose or not, but it shows that the bank's country, not the IBAN prefix,
// decides whether the BIC is sent.
it.each<[string, Partial<BankDetails>, object | null]>([
  ['a foreign IBAN, with its BIC', {}, { ...IBAN, bic: 'BIC' }],
  ['a French IBAN, without BIC', { country: { id: '001', label: 'France' } }, { ...IBAN, countryId: '001' }],
  [
    'a number with BIC',
    { type: 'ACCOUNT_NUMBER_WITH_BIC' },
    { ...COMMON, type: 'ACCOUNT_NUMBER_WITH_BIC', bic: 'BIC' },
  ],
  [
    'a number with its bank',
    { type: 'ACCOUNT_NUMBER' },
    { ...COMMON, type: 'ACCOUNT_NUMBER', bankName: 'Bank', bankAddress: { lines: ['Street'] } },
  ],
  [
    'a number whose bank has no address',
    { type: 'ACCOUNT_NUMBER', bankAddress: undefined },
    { ...COMMON, type: 'ACCOUNT_NUMBER', bankName: 'Bank' },
  ],
  ['nothing for an unknown format', { type: 'GIRO' }, null],
])('sends %s', (_, change, body) => {
  expect(factory.buildBankDetailsUpdate(factory.buildBankDetailsVM({ ...RECORD, ...change }))).toEqual(body);
});

// Without a key the joined value is just the country code, DE, with no "undefined" appended.
it('reads a record without key and with values that it does not know', () => {
  const changeRequest = { status: 'LOST', actions: ['RESEND', 'BURN'] };
  expect(factory.buildBankDetailsVM({ ...RECORD, ibanKey: undefined, changeRequest })).toMatchObject({
    ibanKey: 'DE',
    changeRequest: { status: 'UNKNOWN', actions: ['RESEND', 'UNKNOWN'] },
  });
});

// The old BIC, currency and bank name must not survive the change, since they were not part of
// what was sent. The bank equals an empty object because all its fields are undefined.
it('shows what was sent after a change, and keeps only the change request', () => {
  const sent = { type: 'IBAN', bban: '456', ibanCountryCode: 'FR', ibanKey: '76', countryId: '001' };
  const view = factory.updateBankDetailsVM(factory.buildBankDetailsVM(RECORD), sent, null);
  expect(view).toEqual({
    type: 'IBAN',
    bban: '456',
    accountNumber: '456',
    ibanKey: 'FR76',
    bank: {},
    changeRequest: { status: 'ONGOING', actions: ['RESEND', 'UNKNOWN'] },
  });
});
