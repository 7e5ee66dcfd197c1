/*
 * Groups questions into steps with one screen each, merges in the saved answers, and later turns
 * the edited steps back into answers to save. The steps are plain data held by the caller:
 * `updateFormValues` returns a changed copy, and `buildAnswers` reads that copy. For a multiple
 * choice, an empty saved list means "none of these"; inside the steps it is the extra choice
 * `NONE`, added on the way in and removed on the way out.
 */
import { inject, Injectable } from '@angular/core';
import { type ValidatorFn, Validators } from '@angular/forms';
import type { ProfileAnswer, ProfileQuestion, ProfileTopic } from '@core/models/advice';
import { Texts } from '@design-system/formatters/texts';
import {
  NONE,
  type QuestionChoice,
  type QuestionItem,
  type QuestionnaireStep,
  type TopicMenuItem,
} from '../models/questionnaire';
import { findQuestion, isUnanswered, questionsOf } from './find-question';

/**
 * Start of the translation keys used here, for the question count and for the "none" choice.
 */
const TEXTS = 'component.advice.questionnaire';

/** What the form of a screen holds, by the code of the question. */
export type QuestionnaireFormValues = Readonly<Record<string, unknown>>;

/** Turns the API's questions into steps and screens, and the entered values back into answers. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireFactory {
  private readonly texts = inject(Texts);

  static getValidators({ answerType, minimum, maximum }: ProfileQuestion): ValidatorFn[] {
    // Applies to every type. Zero passes, while null, an empty text and an empty list fail.
    const validators: ValidatorFn[] = [(control) => Validators.required(control)];
    if (answerType !== 'INTEGER') return validators;
    // Digits only, so a sign or a decimal point is refused even where the value lies within the
    // bounds.
    validators.push(Validators.pattern('^[0-9]*$'));
    // Tested by type, not truthiness, so that a bound of 0 is kept.
    if (typeof minimum === 'number') validators.push(Validators.min(minimum));
    if (typeof maximum === 'number') validators.push(Validators.max(maximum));
    return validators;
  }

  /** Takes over what has been entered on one screen. */
  static updateFormValues(
    steps: readonly QuestionnaireStep[],
    stepIdx: number,
    questionGroupIdx: number,
    values: QuestionnaireFormValues,
  ): QuestionnaireStep[] {
    return steps.map((step, i) => {
      // Untouched steps and screens keep their identity; only the path to the edited screen is
      // copied.
      if (i !== stepIdx) return step;
      const questionGroups = step.questionGroups.map((group, j) => {
        if (j !== questionGroupIdx) return group;
        return { ...group, items: group.items.map((item) => ({ ...item, answerValue: read(item, values) })) };
      });
      return { ...step, questionGroups };
    });
  }

  /** One screen per question. Steps are matched by their label, not by their code. */
  buildFormData(
    questions: readonly ProfileQuestion[],
    answers: readonly ProfileAnswer[],
  ): QuestionnaireStep[] {
    const steps: QuestionnaireStep[] = [];
    // Carried over from one question to the next, so the order of the questions matters. A first
    // question without a topic serves as its own topic.
    let topic: ProfileTopic | undefined;
    for (const question of questions) {
      // One without a topic joins the question before it: the profile needs every answer.
      topic = question.topic ?? topic ?? question;
      // The menu shows the parent where there is one, so several child topics can share a step.
      const menuTopic = topic.parent ?? topic;
      const group = { indications: labelsOf(topic), items: [buildItem(question, answers)] };
      // Searches all steps so far, not just the last, so questions of one topic need not be
      // adjacent.
      const step = steps.find(({ menuTopicLabel }) => menuTopicLabel === menuTopic.label);
      // The first screen of a step is titled by its topic, later ones by their question. Pushing
      // is fine here because the steps were created in this call.
      if (step) step.questionGroups.push({ ...group, label: question.label });
      else
        steps.push({
          questionGroups: [{ ...group, label: topic.label }],
          menuTopicLabel: menuTopic.label,
          menuTopicCode: menuTopic.code,
          menuTopicIndication: labelsOf(menuTopic).join(',') || undefined,
        });
    }
    return steps;
  }

  buildStepItemsFromTopics(
    steps: readonly QuestionnaireStep[],
    answers: readonly ProfileAnswer[],
  ): TopicMenuItem[] {
    return steps.map((step, stepIdx) => {
      const questions = questionsOf(step);
      // Counts what is in `answers`, not the values held in the steps: an entry changes the rate
      // only once it is in the list passed in.
      const answered = questions.filter(({ id }) => answers.some(({ questionId }) => questionId === id));
      // Multiplied before dividing to stay exact: 29 of 50 gives 58. Rounding down keeps 100 for a
      // topic with no question left, so 2 of 3 gives 66. A step from `buildFormData` has at least
      // one question, so the divisor is not 0.
      const rate = Math.floor((answered.length * 100) / questions.length);
      const status = rate === 100 ? 'COMPLETED' : rate > 0 ? 'IN_PROGRESS' : 'DISABLED';
      const count = `${TEXTS}.menu.questions-number-${questions.length > 1 ? 'plural' : 'singular'}`;
      return {
        label: step.menuTopicLabel,
        description: this.texts.get(count, { number: questions.length }),
        status,
        value: step.menuTopicCode,
        indication: step.menuTopicIndication,
        completionRate: {
          completionRateForTopic: rate,
          stepIdx,
          questionGroupIdx: status === 'IN_PROGRESS' ? resumeGroupOf(step, answers) : 0,
        },
      };
    });
  }

  buildAnswers(steps: readonly QuestionnaireStep[]): ProfileAnswer[] {
    // Unanswered questions are left out rather than sent as null. A list holding `NONE` becomes
    // empty, the form in which `buildItem` recognises it again.
    return steps
      .flatMap(questionsOf)
      .filter((item) => !isUnanswered(item))
      .map(({ id, answerValue }) => ({
        questionId: id,
        value: Array.isArray(answerValue) && answerValue.includes(NONE) ? [] : answerValue,
      }));
  }
}

const labelsOf = ({ indications }: Pick<ProfileQuestion, 'indications'>): string[] =>
  (indications ?? []).map(({ label }) => label);

function buildItem(question: ProfileQuestion, answers: readonly ProfileAnswer[]): QuestionItem {
  const { id, code, label, answerType } = question;
  const type = answerType.toLowerCase() as QuestionItem['type'];
  const isMultiple = type === 'multiple_choice';
  const saved = answers.find(({ questionId }) => questionId === id);
  // Tells "answered with nothing" from "not answered": a saved empty or null list ticks `NONE`,
  // while no saved answer leaves the value null.
  const isNone = isMultiple && saved && !(saved.value as unknown[] | null)?.length;
  const choices = (question.choices ?? []).map((choice): QuestionChoice => ({
    code: choice.code,
    label: choice.label,
    indications: labelsOf(choice),
  }));
  // Must stay the first choice, as the form treats the first box as the one that excludes the
  // others. Its label is a translation key, unlike the labels taken from the question.
  const none = { code: NONE, label: `${TEXTS}.form.nothing-answer`, indications: [] };
  // The saved value is tested with `??`, so 0 remains an answer. `choices` is absent when the
  // question has none, even for a multiple choice.
  return {
    id,
    code,
    label,
    indications: labelsOf(question),
    answerValue: isNone ? [NONE] : (saved?.value ?? null),
    type,
    validators: QuestionnaireFactory.getValidators(question),
    ...(choices.length > 0 && { choices: isMultiple ? [none, ...choices] : choices }),
  };
}

/** The screen after the last saved answer; past the topic's end, its first screen without an answer. */
function resumeGroupOf(step: QuestionnaireStep, answers: readonly ProfileAnswer[]): number {
  // "Last" is the end of the answers list, which need not be the furthest screen. If that answer
  // belongs to another topic, the topic starts at its first screen.
  const last = findQuestion([step], ({ id }) => id === answers.at(-1)?.questionId);
  if (!last) return 0;
  // With three screens, a last answer on index 1 resumes at 2. One on index 2 would give 3, past
  // the end, so the first unanswered screen is taken.
  const next = last.questionGroupIdx + 1;
  return next < step.questionGroups.length
    ? next
    : (findQuestion([step], isUnanswered)?.questionGroupIdx ?? 0);
}

/** A question with several choices has a box for each, in their order. */
const read = ({ code, type, choices = [] }: QuestionItem, values: QuestionnaireFormValues): unknown => {
  const value = values[code];
  if (type !== 'multiple_choice' || !Array.isArray(value)) return value;
  // Boxes and choices are matched by position. While "none" is ticked the form gives `[true]`, so
  // only the first choice, `NONE`, is read.
  return choices.filter((_, i) => value[i] === true).map((choice) => choice.code);
};
