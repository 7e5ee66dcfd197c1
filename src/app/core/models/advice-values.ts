import { ValueOf, valueSet } from './value-set';

export const AdviceType = valueSet('PORTFOLIO', 'PROFIT_SHARING', 'VOLUNTARY_PAYMENT');
export type AdviceType = ValueOf<typeof AdviceType>;

/** The answer type of a question of the investor questionnaire. */
export const AnswerType = valueSet('SINGLE_CHOICE', 'MULTIPLE_CHOICE', 'INTEGER', 'DATE');
export type AnswerType = ValueOf<typeof AnswerType>;
