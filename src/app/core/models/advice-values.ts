import { ValueOf, valueSet } from './value-set';

export const AdviceType = valueSet('PORTFOLIO', 'PROFIT_SHARING', 'VOLUNTARY_PAYMENT');
export type AdviceType = ValueOf<typeof AdviceType>;

/** What kind of answer a question about the employee's way to invest takes. */
export const AnswerType = valueSet('SINGLE_CHOICE', 'MULTIPLE_CHOICE', 'INTEGER', 'DATE');
export type AnswerType = ValueOf<typeof AnswerType>;
