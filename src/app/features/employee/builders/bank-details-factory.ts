/*
 * Translates bank details into a view for display and editing, and the view into the body of a
 * change. The view joins the IBAN's country code and key into one text, which is cut apart again
 * on the way back. After an accepted change, a fresh view is built from what was sent, and only
 * the change request is carried over from the current one.
 */
import type { BankDetails, BankDetailsUpdate } from '@core/models/employee-details';
import { type CountryVM, FRANCE_COUNTRY_ID } from '@features/reference/public';
import {
  BankDetailsChangeRequestAction,
  type BankDetailsChangeRequestVM,
  BankDetailsType,
  type BankDetailsVM,
  ChangeRequestStatus,
} from '../models/bank-details';

/**
 * Parsing turns values outside the known sets into UNKNOWN; absent actions become an empty list.
 */
const buildChangeRequestVM = ({ changeRequest }: BankDetails): BankDetailsChangeRequestVM => ({
  status: ChangeRequestStatus.parse(changeRequest?.status),
  actions: (changeRequest?.actions ?? []).map((action) => BankDetailsChangeRequestAction.parse(action)),
});

/**
 * The same bban fills both number fields, so an edit form can bind either one. Missing IBAN parts
 * count as empty text.
 */
const viewOf = (details: BankDetails): BankDetailsVM => ({
  type: BankDetailsType.parse(details.type),
  changeRequest: buildChangeRequestVM(details),
  bban: details.bban,
  ibanKey: `${details.ibanCountryCode ?? ''}${details.ibanKey ?? ''}`,
  bic: details.bic,
  accountNumber: details.bban,
  bank: {
    name: details.bankName,
    country: details.country?.id,
    countryLabel: details.country?.label,
    address: details.bankAddress?.lines,
  },
  currency: details.currency,
});

/** The body of a change; null for a format that the API doesn't know. */
function buildBankDetailsUpdate(view: BankDetailsVM | null): BankDetailsUpdate | null {
  if (!view) return null;
  const { type, currency, bank, bic, ibanKey } = view;
  const common = { countryId: bank.country, type, currency };
  switch (type) {
    case 'IBAN':
      // With ibanKey "DE89" the first slice gives "DE" and the second "89". The BIC is dropped
      // when the bank is in France.
      return {
        ...common,
        bban: view.bban,
        bic: bank.country === FRANCE_COUNTRY_ID ? undefined : bic,
        ibanCountryCode: ibanKey.slice(0, 2),
        ibanKey: ibanKey.slice(2, 4),
      };
    case 'ACCOUNT_NUMBER':
      // The number comes from accountNumber here, not bban, so edits to the latter have no effect
      // on this format. An absent address stays undefined instead of becoming an object without
      // lines.
      return {
        ...common,
        bban: view.accountNumber,
        bankName: bank.name,
        bankAddress: bank.address && { lines: bank.address },
      };
    case 'ACCOUNT_NUMBER_WITH_BIC':
      return { ...common, bban: view.accountNumber, bic };
    case 'UNKNOWN':
      return null;
  }
}

export const BankDetailsFactory = {
  buildChangeRequestVM,
  buildBankDetailsUpdate,

  buildBankDetailsVM: (details?: BankDetails | null): BankDetailsVM | null =>
    details ? viewOf(details) : null,

  /** The view after an accepted change. */
  updateBankDetailsVM: (
    current: BankDetailsVM | null,
    sent: BankDetailsUpdate,
    country?: CountryVM | null,
  ): BankDetailsVM =>
    viewOf({ ...sent, country: country ?? undefined, changeRequest: current?.changeRequest }),
};
