import type { ValidatorFn } from '@angular/forms';
import type { AnswerType } from '@core/models/advice-values';
import { ValueOf, valueSet } from '@core/models/value-set';

/** A topic of the menu, one screen per group. */
export interface QuestionnaireStep {
  questionGroups: QuestionGroup[];
  menuTopicLabel: string;
  menuTopicCode: string;
  menuTopicIndication?: string;
}

export interface QuestionGroup {
  label: string;
  indications: string[];
  items: QuestionItem[];
}

export interface QuestionItem {
  id: string;
  code: string;
  label: string;
  indications: string[];
  /** Null until answered. */
  answerValue: unknown;
  type: Lowercase<AnswerType>;
  validators: ValidatorFn[];
  choices?: QuestionChoice[];
}

export interface QuestionChoice {
  code: string;
  label: string;
  indications: string[];
}

/** The first choice of every multiple-choice question, which excludes the others. */
export const NONE = 'none';

/** The two questions that the app knows: dependent children cannot outnumber children. */
export const QuestionCode = { CHILDREN: 'children', DEPENDENT_CHILDREN: 'children_charge' } as const;

/** The statuses of a profile that the app tells apart; the API has more. */
export const ProfileStatus = valueSet('COMPLETED', 'SCORED', 'DISABLED');

export const TopicStatus = valueSet('DISABLED', 'IN_PROGRESS', 'COMPLETED');
export type TopicStatus = ValueOf<typeof TopicStatus>;

export interface TopicMenuItem {
  label: string;
  /** How many questions it asks. */
  description: string;
  status: TopicStatus;
  /** The code of the topic. */
  value: string;
  indication?: string;
  completionRate: TopicCompletion;
}

/** How much of a topic is answered, in whole percent, and where to go on. */
export interface TopicCompletion {
  completionRateForTopic: number;
  stepIdx: number;
  questionGroupIdx: number;
}

export type StepMenuItem = Pick<TopicMenuItem, 'label' | 'description' | 'status' | 'value'>;
