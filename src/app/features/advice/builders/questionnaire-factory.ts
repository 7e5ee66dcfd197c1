import type { QuestionItem, QuestionnaireStep } from '../models/questionnaire';

/** What the form of a screen holds, by the code of the question. */
export type QuestionnaireFormValues = Readonly<Record<string, unknown>>;

export class QuestionnaireFactory {
  /** Takes over what has been entered on one screen. */
  static updateFormValues(
    steps: readonly QuestionnaireStep[],
    stepIdx: number,
    questionGroupIdx: number,
    values: QuestionnaireFormValues,
  ): QuestionnaireStep[] {
    return steps.map((step, i) => {
      if (i !== stepIdx) return step;
      const questionGroups = step.questionGroups.map((group, j) => {
        if (j !== questionGroupIdx) return group;
        return { ...group, items: group.items.map((item) => ({ ...item, answerValue: read(item, values) })) };
      });
      return { ...step, questionGroups };
    });
  }
}

/** A question with several choices has a box for each, in their order. */
const read = ({ code, type, choices = [] }: QuestionItem, values: QuestionnaireFormValues): unknown => {
  const value = values[code];
  if (type !== 'multiple_choice' || !Array.isArray(value)) return value;
  return choices.filter((_, i) => value[i] === true).map((choice) => choice.code);
};
