import { AggregatedDataSourceCode } from '@core/models/aggregation-values';
import type { ExternalAccount } from './aggregation';

export interface AccountDeletion {
  externalAccount: ExternalAccount;
  isLastAccount: boolean;
}

const brqDataSourceCode = AggregatedDataSourceCode.BRQ_ART83;

/** A source may be left without any account, and is then no longer enrolled. */
export const mayEndEnrollment = ({ externalAccount, isLastAccount }: AccountDeletion): boolean =>
  isLastAccount || externalAccount.id.includes(brqDataSourceCode);
