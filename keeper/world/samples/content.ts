import type { CmsMessage } from '@core/models/cms';
import type { TransactionDocumentType } from '@core/models/transaction';
import type { Account, ByAccount } from '../account';
import {
  closedContribution,
  closedDaysOff,
  closedFunds,
  closedHistory,
  closedReblocking,
  closedRecurringPayments,
  freePayments,
  yearEndPayments,
  closedReplies,
  closedRetirementPlan,
  closedSpace,
  fundReports,
  lateOperations,
  lateUnitValues,
  olderOperations,
  yearlyStatements,
  type Say,
} from '../cms';

export interface ContentData {
  readonly messages: readonly ((say: Say) => CmsMessage)[];
  /** Documents of this type were sent by post only, and have no link. */
  readonly paperOnly?: TransactionDocumentType;
  /** Where a tax year differs from the ledger, by its age: 1 is last year. */
  readonly taxYears?: Readonly<Partial<Record<number, 'withoutAmount' | 'timeSavingsOnly' | 'empty'>>>;
  /** Joined too recently to be offered a tax year. */
  readonly hasNoTaxYear?: boolean;
}

const MESSAGES: ByAccount<ContentData['messages']> = {
  camilleSecond: [closedFunds, closedDaysOff, closedContribution, closedRetirementPlan],
  lucie: [closedRecurringPayments, closedReblocking],
  ines: [
    yearlyStatements,
    fundReports,
    lateUnitValues,
    freePayments,
    yearEndPayments,
    olderOperations,
    lateOperations,
  ],
  noe: [closedHistory],
  georges: [closedReplies],
  bruno: [closedSpace],
};

const DOCUMENTS: ByAccount<Omit<ContentData, 'messages'>> = {
  camille: {
    paperOnly: 'TRANSFER_NOTICE',
    taxYears: { 1: 'withoutAmount', 4: 'timeSavingsOnly', 5: 'empty' },
  },
  noe: { hasNoTaxYear: true },
};

export const createContentData = ({ name }: Account): ContentData => ({
  messages: MESSAGES[name] ?? [],
  ...DOCUMENTS[name],
});
