import type { CmsMessage } from '@core/models/cms';
import type { Account, ByAccount } from '../account';
import { closedFunds, closedSpace, fundReports, lateUnitValues, yearlyStatements, type Say } from '../cms';

export interface ContentData {
  readonly messages: readonly ((say: Say) => CmsMessage)[];
}

const MESSAGES: ByAccount<ContentData['messages']> = {
  camilleSecond: [closedFunds],
  ines: [yearlyStatements, fundReports, lateUnitValues],
  bruno: [closedSpace],
};

export const createContentData = ({ name }: Account): ContentData => ({ messages: MESSAGES[name] ?? [] });
