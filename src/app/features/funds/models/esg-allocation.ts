import { ValueOf, valueSet } from '@core/models/value-set';

/** How far a fund heeds the environment and society: the article of the European rules that it falls under. */
export const EsgAllocation = valueSet('ARTICLE_6', 'ARTICLE_8', 'ARTICLE_9');
export type EsgAllocation = ValueOf<typeof EsgAllocation>;
