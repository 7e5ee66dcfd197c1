import type { Amount, HateoasLink, ItemsList } from './common';
import type { PostalAddress } from './employee';
import type { PaymentSender, PayoutFamily, PayoutMethod } from './redemption-values';
import type { ShareholdingEventType } from './shareholding-values';
import type {
  ContactChannel,
  OperationTransactionType,
  TransactionKind,
  TransactionStatus,
} from './transaction-values';
import { ValueOf, valueSet } from './value-set';

/** One line of the history of operations. */
export interface TransactionRecord {
  id: string;
  date: string;
  type: TransactionKind;
  status: TransactionStatus;
  /** Of a profit sharing: where the employee's answer stands. */
  replyStatus?: string;
  finished: boolean;
  nature?: { code?: string; displayableLabel?: string };
  amounts?: { net?: Amount; netTotal?: Amount; netAdditionalInvestment?: Amount };
  donation?: { amount?: Amount; charityLabel: string };
  issuingFundLabel?: string;
  issuingDirectedSchemeLabel?: string;
  companyName?: string;
  _links?: { self?: HateoasLink };
}

/** A way to pay money out; the enabled one will be used. */
export interface PaymentMethod {
  isEnabled: boolean;
  method: PayoutMethod;
  methodFamily: PayoutFamily;
  sender: PaymentSender;
  recipient?: { type: 'EMPLOYEE' | 'THIRD_PARTY_PAYMENT'; firstName?: string; lastName?: string };
  /** The employee cannot choose another one. */
  isImposed?: boolean;
  administrativeFees?: { employeeSupported?: { includingTaxAmount?: Amount } };
  bankAccountModificationChannel?: ContactChannel;
  bankAccount?: {
    bban?: string;
    bic?: string;
    countryCode?: string;
    key?: string;
    bankName?: string;
    type: string;
  };
  address?: Omit<PostalAddress, 'country'> & {
    country?: { label: string };
    modificationChannel?: ContactChannel;
  };
}

export interface DocumentsQuery {
  /** "YYYY-MM-DD" */
  startDate?: string | null;
  pageNumber?: number | null;
  pageSize?: number | null;
}

export interface DocumentRecords extends ItemsList<DocumentRecord> {
  additionalInformation?: { currentCompanyLabel?: string };
  page?: DocumentsPage;
}

export interface DocumentsPage {
  /** From 1. */
  pageNumber: number;
  totalPages: number;
  totalElements: number;
  pageSize: number;
}

/** What the keeper writes to its savers about their operations. */
export const TransactionDocumentType = valueSet(
  'ANNUAL_STATEMENT',
  'PROFIT_SHARING_NOTICE',
  'INVESTMENT_NOTICE',
  'REDEMPTION_NOTICE',
  'TRANSFER_NOTICE',
);
export type TransactionDocumentType = ValueOf<typeof TransactionDocumentType>;

export interface DocumentRecord {
  date: string;
  type?: TransactionDocumentType;
  /** Set on what came with savings that joined the account. */
  transferredAccountFrom?: { company?: { label?: string } };
  accountManagerCompany?: { label?: string };
  partnerContractId?: string;
  /** URLs that return the file's location; a memo explains the document. */
  _links?: { href: string; memoHref?: string }[];
}

export interface TaxInformationDocuments extends ItemsList<TaxInformationDocumentRecord> {
  additionalInformation?: { limitYear: number };
}

export const TaxInformationDocumentType = valueSet('PROFIT_SHARINGS_ATTESTATION', 'PERCO_ATTESTATION', 'IFU');
export type TaxInformationDocumentType = ValueOf<typeof TaxInformationDocumentType>;

export const TaxInformationFileType = valueSet('IFU', 'ATTFIS', 'C_PERC');
export type TaxInformationFileType = ValueOf<typeof TaxInformationFileType>;

/** A paper for the tax return of one year. */
export interface TaxInformationDocumentRecord {
  id: string;
  type: TaxInformationDocumentType;
  year: number;
  transactions?: TaxInformationTransactionRecord[];
  files?: TaxInformationFileRecord[];
}

export interface TaxInformationTransactionRecord {
  type: string;
  label: string;
  /** The boxes of the tax return that the amount goes to. */
  frenchAdministrationCorrespondenceCodes?: string[];
  amount?: Amount;
}

export interface TaxInformationFileRecord {
  id: string;
  type: TaxInformationFileType;
  url: string;
}

/** Where papers about a kind of operation are to be sent. */
export interface TransactionTypeContact {
  accountManagerCompanies?: {
    code: string;
    label?: string;
    emails?: string[];
    addresses?: { lines?: string[]; zipCode?: string; city?: string; country?: string }[];
  }[];
}

export interface ShareholdingContributionRecord {
  maximum?: Amount;
  received?: Amount;
  remaining?: { amount?: Amount; paymentNeeded?: Amount };
}

/** A period in which employees may buy shares of their company. */
export interface ShareholdingOperationRecord {
  operationId: string;
  operationName: string;
  employeeVisibilityEnabled: boolean;
  hasSocialShares: boolean;
  logoURIs?: string[];
  fileApiUrl?: HateoasLink;
  /** The page of the shareholding service for this operation. */
  ostrinaUrl?: HateoasLink;
  employeeCalendar?: {
    calendarPeriods?: {
      isCurrent: boolean;
      employeeDateVisibilityEnabled: boolean;
      startDate: string;
      endDate: string;
      type: ShareholdingEventType;
    }[];
  };
  transactionTypes?: { id: OperationTransactionType; label: string }[];
  employeeSubscriptionPrice?: Amount;
  documents?: { type: string; name: string; filename: string }[];
  videos?: { entitled: string; url: string }[];
}
