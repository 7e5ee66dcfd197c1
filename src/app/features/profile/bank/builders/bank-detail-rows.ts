/*
 * Turns an employee's bank details into labelled rows for display. The account's type selects
 * which values apply, and values that are missing or empty then drop out. The remaining names
 * become translation keys, and the two that describe a place are flagged.
 */
import { maskAccountNumber } from '@design-system/formatters/account-number-formatter-pipe';
import { IbanFormatterPipe } from '@design-system/formatters/iban-formatter-pipe';
import type { BankDetailsVM } from '@features/employee/public';

export interface BankDetailRow {
  /** Translation key. */
  label: string;
  /** May hold line breaks. */
  value: string;
  /** The bank's country or address. */
  isPlace: boolean;
}

/**
 * Trimming removes the space left over when either part is empty. If both are, the result is empty
 * and the row disappears.
 */
const parseIban = ({ ibanKey, bban }: BankDetailsVM): string =>
  `${ibanKey} ${new IbanFormatterPipe().transform(bban)}`.trim();

/**
 * Blank lines are skipped, so '1 Main Street', '' and 'Dakar' give two lines. Missing lines give
 * an empty text, which drops the row.
 */
const parseBankAddress = (lines: readonly string[] = []): string => lines.filter(Boolean).join('\n');

/**
 * The keys serve twice: their order is the order of the rows, and each is the end of a translation
 * key. Renaming one therefore changes the label that is looked up.
 */
function valuesOf(details: BankDetailsVM): Record<string, string | undefined> {
  const { bank, bic, currency } = details;
  // Masked before the type is looked at, so no case can return the plain account number:
  // '12345678' becomes '****5678'.
  const accountNumber = maskAccountNumber(details.accountNumber ?? '');
  const country = bank.countryLabel;
  // There is no default case, so with strict null checks a new type fails to compile until it gets
  // its own rows.
  switch (details.type) {
    case 'IBAN':
      return { iban: parseIban(details), bic, 'bank-country': country, currency };
    case 'ACCOUNT_NUMBER_WITH_BIC':
      return { 'account-number': accountNumber, 'bic-swift': bic, 'bank-country': country, currency };
    case 'ACCOUNT_NUMBER':
      return {
        'account-number': accountNumber,
        'bank-name': bank.name,
        'bank-address': parseBankAddress(bank.address),
        currency,
      };
    case 'UNKNOWN':
      return {};
  }
}

/** The rows of the account's format that have a value, with the account masked. */
export const buildBankDetailRows = (details: BankDetailsVM): BankDetailRow[] =>
  Object.entries(valuesOf(details)).flatMap(([name, value]) => {
    if (!value) return [];
    const isPlace = name === 'bank-country' || name === 'bank-address';
    return { label: `component.profile.bank-details.${name}`, value, isPlace };
  });
