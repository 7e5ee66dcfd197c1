import type { Amount } from '@core/models/common';
import type { TaxInformationDocumentType } from '@core/models/transaction';
import { ValueOf, valueSet } from '@core/models/value-set';

export const TaxInformationTransactionType = valueSet(
  'PROFIT_SHARINGS',
  'GATEWAY_TIME_OR_EMPLOYER_CONTRIBUTION_INVESTMENT',
  'GATEWAY_TIME_INVESTMENT',
  'EMPLOYER_CONTRIBUTION_INVESTMENT',
  'DEDUCTIBLE_INVESTMENT',
  'CAPITAL_REDEMPTION',
  'BENEFITS_REDEMPTION',
  'DISTRIBUTED_DIVIDENDS',
  'CCB_INTERESTS',
  'SAVINGS_PLAN_EXCLUDED_ASSETS',
);
export type TaxInformationTransactionType = ValueOf<typeof TaxInformationTransactionType>;

export interface TaxInformationYear {
  year: number;
  label: string;
  taxInformationDocumentProfitSharings?: TaxInformationDocument;
  taxInformationDocumentPerco?: TaxInformationDocument;
  /** The single annual tax form. */
  taxInformationDocumentIfu?: TaxInformationDocument;
}

export interface TaxInformationDocument {
  id: string;
  type: TaxInformationDocumentType;
  transactions: TaxInformationTransaction[];
  files: TaxInformationFile[];
}

export interface TaxInformationTransaction {
  /** A `TaxInformationTransactionType`, or one that the API has added since. */
  type: string;
  label: string;
  /** The boxes of the tax forms that the amount goes to. */
  correspondenceCodes: string[];
  amount?: Amount;
  order?: number;
}

export interface TaxInformationFile {
  id: string;
  /** Translated; a file of an unknown type has none. */
  label?: string;
  url: string;
}

export const documentsOf = (year?: TaxInformationYear): TaxInformationDocument[] =>
  [
    year?.taxInformationDocumentIfu,
    year?.taxInformationDocumentProfitSharings,
    year?.taxInformationDocumentPerco,
  ].filter((document) => !!document);
