import type { Amount, HateoasLink, ItemsList } from './common';
import type { PaymentSender } from './redemption-values';
import type { TransactionKind, TransactionStatus } from './transaction-values';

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
  donation?: { amount: Amount; charityLabel: string };
  issuingFundLabel?: string;
  issuingDirectedSchemeLabel?: string;
  companyName?: string;
  _links?: { self?: HateoasLink };
}

/** An operation read through its link; its fields are the history's. */
export interface OperationRecord {
  id?: string;
}

export interface PaymentMethod {
  isEnabled?: boolean;
  sender?: PaymentSender;
}

export interface DocumentsQuery {
  /** "YYYY-MM-DD" */
  startDate?: string | null;
  pageNumber?: number | null;
  pageSize?: number | null;
}

export interface DocumentsPage extends ItemsList<DocumentRecord> {
  page?: { pageNumber?: number; totalPages?: number };
}

/** A statement or notice; its further fields are those of the pages that list them. */
export interface DocumentRecord {
  id?: string;
}

/** Where papers about a kind of operation are to be sent. */
export interface TransactionTypeContact {
  accountManagerCompanies: {
    code: string;
    label?: string;
    emails?: string[];
    addresses?: { lines: string[]; zipCode?: string; city?: string; country?: string }[];
  }[];
}

export interface ShareholdingContribution {
  maximum?: Amount;
  received?: Amount;
  remaining?: { amount?: Amount; paymentNeeded?: Amount };
}
