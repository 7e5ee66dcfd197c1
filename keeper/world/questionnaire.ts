/*
 * Holds the adviser's questionnaire, checks the answers to it and turns them into an investor
 * profile. `questions` builds the list in the reader's language; `checkAnswers` and
 * `computeProfile` build it again for its ids, codes and choices, which do not depend on the
 * language. `computeProfile` refuses nothing itself, so answers from outside have to go through
 * `checkAnswers` first. The codes of the questions and the order of their choices tie the three
 * together.
 */
import type { ComputedProfile, ProfileAnswer, ProfileQuestion, ProfileTopic } from '@core/models/advice';
import { malformed } from '../http/failure';
import { day, list, number, oneOf } from '../http/shape';
import type { Say } from './cms';

/** What the adviser asks everybody before the first advice. */
export const questions = (say: Say): ProfileQuestion[] => {
  // Has to be created before the household topic, which takes it as its parent.
  const about: ProfileTopic = {
    code: 'SITUATION',
    label: say('Ma situation', 'My situation'),
    indications: [
      {
        label: say(
          'Votre foyer et la place de cette épargne.',
          'Your household, and what these savings mean to it.',
        ),
      },
    ],
  };
  const knowledge: ProfileTopic = {
    code: 'KNOWLEDGE',
    label: say('Mes connaissances', 'What I know'),
    indications: [{ label: say('Il n’y a pas de mauvaise réponse.', 'There are no wrong answers.') }],
  };
  const risk: ProfileTopic = {
    code: 'RISK',
    label: say('Mon rapport au risque', 'How I see risk'),
    indications: [{ label: say('Répondez comme vous agiriez vraiment.', 'Answer as you would really act.') }],
  };
  // A topic nested in the situation: the two questions on children belong here, while the one on
  // the share of savings hangs directly on the parent.
  const household: ProfileTopic = {
    code: 'HOUSEHOLD',
    label: say('Mon foyer', 'My household'),
    parent: about,
  };
  // Answers refer to a question by `id`, while the checks and the scoring look it up by `code`.
  // Renaming a code raises no error: its score falls to 0, or the comparison of children stops
  // working. The order of the choices carries meaning too, since the position is the score.
  return [
    {
      id: '1',
      code: 'children',
      label: say('Combien d’enfants avez-vous\u00a0?', 'How many children do you have?'),
      answerType: 'INTEGER',
      minimum: 0,
      maximum: 20,
      topic: household,
    },
    {
      id: '2',
      code: 'children_charge',
      label: say('Combien sont à votre charge\u00a0?', 'How many of them depend on you?'),
      indications: [
        {
          label: say(
            'Comptez les enfants rattachés à votre foyer fiscal.',
            'Count the children who are part of your tax household.',
          ),
        },
      ],
      answerType: 'INTEGER',
      minimum: 0,
      topic: household,
    },
    {
      id: '3',
      code: 'savings_share',
      label: say('Que représente cette épargne pour vous\u00a0?', 'How much of your savings is this?'),
      answerType: 'SINGLE_CHOICE',
      choices: [
        { code: 'ALL', label: say('Presque tout', 'Nearly everything') },
        { code: 'HALF', label: say('Environ la moitié', 'About half') },
        { code: 'LITTLE', label: say('Une petite part', 'A small part') },
      ],
      topic: about,
    },
    {
      id: '4',
      code: 'first_investment',
      label: say('Depuis quand investissez-vous\u00a0?', 'When did you start investing?'),
      answerType: 'DATE',
      topic: knowledge,
    },
    {
      id: '5',
      code: 'known_products',
      label: say('Quels placements connaissez-vous\u00a0?', 'Which investments do you know?'),
      answerType: 'MULTIPLE_CHOICE',
      choices: [
        { code: 'FUNDS', label: say('Les fonds', 'Funds') },
        { code: 'SHARES', label: say('Les actions', 'Shares') },
        {
          code: 'BONDS',
          label: say('Les obligations', 'Bonds'),
          indications: [
            {
              label: say(
                'Une obligation est un prêt à une entreprise ou à un État, qui verse des intérêts.',
                'A bond is a loan to a company or a state, which pays interest.',
              ),
            },
          ],
        },
      ],
      topic: knowledge,
    },
    {
      id: '6',
      code: 'loss',
      label: say(
        'Votre épargne perd 10\u00a0% en un mois. Que faites-vous\u00a0?',
        'Your savings lose 10% in a month. What do you do?',
      ),
      answerType: 'SINGLE_CHOICE',
      choices: [
        { code: 'SELL', label: say('Je vends tout', 'I sell everything') },
        { code: 'WAIT', label: say('J’attends', 'I wait') },
        { code: 'BUY', label: say('J’en profite pour acheter', 'I buy more') },
      ],
      topic: risk,
    },
    {
      id: '7',
      code: 'wish',
      label: say('Que préférez-vous\u00a0?', 'What do you prefer?'),
      answerType: 'SINGLE_CHOICE',
      choices: [
        { code: 'SAFE', label: say('Ne jamais perdre', 'Never losing money') },
        { code: 'BALANCE', label: say('Un peu des deux', 'A little of both') },
        { code: 'GAIN', label: say('Gagner plus à long terme', 'Earning more in the long run') },
      ],
      topic: risk,
    },
  ];
};

/**
 * Throws on a bad value and returns nothing on a good one. The defaults stand in for what a
 * question leaves out: dependent children have no maximum of their own, because `checkAnswers`
 * compares them with the number of children.
 */
const checkValue = (
  { code, answerType, choices = [], minimum = 0, maximum = Infinity }: ProfileQuestion,
  value: unknown,
): void => {
  // Built for every type of answer but used by the two choice types alone; for the others the list
  // of codes is empty.
  const choice = oneOf(...choices.map((one) => one.code));
  if (answerType === 'SINGLE_CHOICE') choice(value, code);
  else if (answerType === 'MULTIPLE_CHOICE') list(choice)(value, code);
  else if (answerType === 'DATE') day(value, code);
  else {
    // Both bounds are allowed. For the number of children, 0 and 20 pass, while 21, -1 and 2.5 are
    // refused.
    const count = number(value, code);
    if (!Number.isInteger(count) || count < minimum || count > maximum)
      throw malformed(`${code} is no whole number within its bounds`);
  }
};

/** Refuses answers that the questionnaire could not have given. */
export const checkAnswers = (answers: readonly ProfileAnswer[]): void => {
  // The language is irrelevant here, as no label is read; English is just one way to satisfy the
  // parameter.
  const asked = questions((_, english) => english);
  // Collects the values by code for the comparison after the loop, which needs two answers at once
  // and cannot rely on their order.
  const given = new Map<string, unknown>();
  for (const { questionId, value } of answers) {
    const question = asked.find(({ id }) => id === questionId);
    if (!question) throw malformed(`there is no question ${questionId}`);
    checkValue(question, value);
    given.set(question.code, value);
  }
  // An unanswered question gives `Number(undefined)`, which is NaN, and a comparison with NaN is
  // false, so the rule applies once both numbers are there. Two dependants out of two children
  // pass; three out of two are refused. Missing answers are not an error in this function.
  if (Number(given.get('children_charge')) > Number(given.get('children')))
    throw malformed('there are more dependent children than children');
};

/**
 * Ordered from least to most risk, because `computeProfile` uses the sum of two scores as an
 * index. Two questions with three choices give sums from 0 to 4, one for each of the five
 * profiles. Adding a choice or a profile breaks that match.
 */
export const PROFILES = ['CAREFUL', 'MODERATED', 'BALANCED', 'DYNAMIC', 'OFFENSIVE'] as const;
export type ProfileType = (typeof PROFILES)[number];

/** A choice scores by its position: later ones accept more risk. */
export const computeProfile = (
  answers: readonly ProfileAnswer[],
): ComputedProfile & { type: ProfileType } => {
  const asked = questions((_, english) => english);
  // Gives the position of the chosen answer among the choices. An unanswered question or an
  // unknown value makes `findIndex` return -1, which `Math.max` lifts to 0, the most careful
  // score.
  const points = (code: string): number => {
    const question = asked.find((one) => one.code === code);
    const value = answers.find(({ questionId }) => questionId === question?.id)?.value;
    return Math.max(0, question?.choices?.findIndex((choice) => choice.code === value) ?? 0);
  };
  // Waiting after a loss scores 1 and wishing for gain scores 2, so the sum 3 gives DYNAMIC.
  // Selling and wishing for safety give 0, hence CAREFUL.
  const boldness = points('loss') + points('wish');
  // The share of savings sets the situation without touching the type: ALL is position 0 and gives
  // LIMITED, LITTLE is position 2 and gives ADVANCED. The wish counts twice, once in the type and
  // once in the risk.
  return {
    type: PROFILES[boldness] ?? 'BALANCED',
    situation: ['LIMITED', 'MEDIUM', 'ADVANCED'][points('savings_share')],
    risk: ['SECURITY', 'MEDIUM', 'PROFITABILITY'][points('wish')],
  };
};
