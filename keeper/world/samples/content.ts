import type { CmsMessage } from '@core/models/cms';
import type { Account, ByAccount } from '../account';
import { closedSpace, yearlyStatements, type Say } from '../cms';

export interface ContentData {
  readonly messages: readonly ((say: Say) => CmsMessage)[];
}

const MESSAGES: ByAccount<ContentData['messages']> = { ines: [yearlyStatements], bruno: [closedSpace] };

export const createContentData = ({ name }: Account): ContentData => ({ messages: MESSAGES[name] ?? [] });
