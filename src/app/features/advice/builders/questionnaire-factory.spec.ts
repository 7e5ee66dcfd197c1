/*
 * Checks the way from the API's questions to steps, menu items, form and back to answers. The real
 * form builder is used, so the tests also hold the agreement between the order of the choices and
 * the order of the boxes.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { answers, question } from '../testing/records';
import { questionsOf } from './find-question';
import { buildQuestionForm, readQuestionForm } from './question-form';
import { QuestionnaireFactory } from './questionnaire-factory';

let factory: QuestionnaireFactory;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  factory = TestBed.inject(QuestionnaireFactory);
});

it('gathers questions by the label of their menu topic; one without a topic joins the one before', () => {
  const parent = { code: 'P', label: 'Parent', indications: [{ label: 'x' }, { label: 'y' }] };
  // Question c has the topic code Q but the label Parent, so it lands in the step with code P.
  // Question d has no topic and follows b into Other.
  const steps = factory.buildFormData(
    [
      question('a', '', { topic: { code: 'C', label: 'Child', parent } }),
      question('b', 'Other'),
      question('d', '', { topic: undefined }),
      question('c', '', { topic: { code: 'Q', label: 'Parent' } }),
    ],
    [],
  );
  expect(steps).toMatchObject([
    { menuTopicCode: 'P', menuTopicIndication: 'x,y', questionGroups: [{ label: 'Child' }, { label: 'c?' }] },
    {
      menuTopicCode: 'Other',
      menuTopicIndication: undefined,
      questionGroups: [{ label: 'Other' }, { label: 'd?' }],
    },
  ]);
});

// The answer "gone" belongs to no question: it adds nothing to the rate, and as the last answer it
// sends the user to screen 0. With a and c answered, c is the last screen, so the search falls
// back to b at index 1.
it.each([
  [{}, 0, 'DISABLED', 0],
  [{ a: 0, gone: 1 }, 33, 'IN_PROGRESS', 0],
  [{ a: 0, b: 0 }, 66, 'IN_PROGRESS', 2],
  [{ a: 0, c: 0 }, 66, 'IN_PROGRESS', 1],
  [{ a: 0, b: 0, c: 0 }, 100, 'COMPLETED', 0],
])('a topic with the answers %j is at %i percent, %s, and resumes at %i', (values, rate, status, group) => {
  const steps = factory.buildFormData([question('a'), question('b'), question('c')], answers(values));
  expect(factory.buildStepItemsFromTopics(steps, answers(values))).toMatchObject([
    { status, completionRate: { completionRateForTopic: rate, questionGroupIdx: group } },
  ]);
});

// Dividing first gives 0.58, and 0.58 * 100 falls just below 58 in floating point, which would be
// floored to 57.
it('counts 29 of 50 answers as 58 percent', () => {
  const questions = Array.from({ length: 50 }, (_, i) => question(`q${i}`));
  const saved = questions.slice(0, 29).map(({ id }) => ({ questionId: id, value: 1 }));
  const [topic] = factory.buildStepItemsFromTopics(factory.buildFormData(questions, saved), saved);
  expect(topic?.completionRate.completionRateForTopic).toBe(58);
});

// An empty list must survive as "none of these" and 0 as a real answer. The date goes through a
// date object and comes back as the same text.
it.each([
  ['INTEGER', 0],
  ['DATE', '2015-03-01'],
  ['SINGLE_CHOICE', 'none'],
  ['MULTIPLE_CHOICE', []],
  ['MULTIPLE_CHOICE', ['B']],
] as const)('sends the saved %s answer %j back unchanged through the form', (answerType, value) => {
  const choices = ['A', 'B'].map((code) => ({ code, label: code }));
  const steps = factory.buildFormData(
    [question('a', 'A', { answerType, choices }), question('b')],
    answers({ a: value }),
  );
  // Only the first question gets a form. Question b stays unanswered and must not appear among the
  // answers sent.
  const form = buildQuestionForm(steps.flatMap(questionsOf).slice(0, 1), null);
  expect(form.valid).toBe(true);
  const entered = QuestionnaireFactory.updateFormValues(steps, 0, 0, readQuestionForm(form));
  expect(factory.buildAnswers(entered)).toEqual(answers({ a: value }));
});

// The second column is the number of children, which caps the dependants: 1 of 0 fails although
// the question allows up to 10, and 2 of 2 passes. Null children set no cap. An empty field
// reports only `required`, since the other rules skip null.
it.each([
  [null, null, ['required']],
  [-1, null, ['pattern', 'min']],
  [1.5, null, ['pattern']],
  [12, null, ['max']],
  [10, null, []],
  [1, 0, ['max']],
  [2, 2, []],
])('%s dependants of %s children give the errors %j', (value, children, errors) => {
  const steps = factory.buildFormData([question('children_charge', 'A', { minimum: 0, maximum: 10 })], []);
  const form = buildQuestionForm(steps.flatMap(questionsOf), children);
  form.setValue({ children_charge: value });
  expect(Object.keys(form.get('children_charge')?.errors ?? {})).toEqual(errors);
});
