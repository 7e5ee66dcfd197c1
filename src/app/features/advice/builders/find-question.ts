/*
 * Searches the questionnaire's nested steps and screens and tells where a question sits. The
 * indexes returned are positions in the very lists passed in.
 */
import type { QuestionItem, QuestionnaireStep } from '../models/questionnaire';

export interface FoundQuestion {
  item: QuestionItem;
  topicCode: string;
  stepIdx: number;
  questionGroupIdx: number;
}

export const questionsOf = ({ questionGroups }: QuestionnaireStep): QuestionItem[] =>
  questionGroups.flatMap(({ items }) => items);

/**
 * Only null counts: 0 and an empty list are answers.
 */
export const isUnanswered = ({ answerValue }: QuestionItem): boolean => answerValue === null;

/** The first question that matches, and the screen that asks it. */
export function findQuestion(
  steps: readonly QuestionnaireStep[],
  matches: (item: QuestionItem) => boolean,
): FoundQuestion | undefined {
  // Goes in display order and stops at the first match, so a later duplicate is never reached.
  for (const [stepIdx, { questionGroups, menuTopicCode }] of steps.entries()) {
    for (const [questionGroupIdx, { items }] of questionGroups.entries()) {
      const item = items.find(matches);
      if (item) return { item, topicCode: menuTopicCode, stepIdx, questionGroupIdx };
    }
  }
  return undefined;
}
