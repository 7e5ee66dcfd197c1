/*
 * Replays actions through the real reducer and compares the resulting state, without a store,
 * effects or mocks. Each test starts from the initial state with a few fields replaced, folds its
 * actions over it in order and looks at the fields that matter. Small builders make questions,
 * steps and topics, and the navigation cases are written as rows of positions and topic statuses.
 */
import type { Action } from '@ngrx/store';
import type { QuestionItem, QuestionnaireStep, TopicMenuItem, TopicStatus } from '../models/questionnaire';
import { adviceFeature, AdviceState } from './advice-slice';
import {
  AdvisableProductAlertActions,
  AdvisedOrderActions,
  AdviceActions,
  ArbitrationActions,
} from './advice-actions';

const { reducer } = adviceFeature;
/**
 * Calling the reducer with undefined and an action type that no case handles gives the initial
 * state. The changes are laid over it, then each action gets the state that the previous one left.
 */
const after = (changes: Partial<AdviceState>, ...actions: Action[]): AdviceState =>
  actions.reduce(reducer, { ...reducer(undefined, { type: '' }), ...changes });

/**
 * Id, code and label are the same text, and the question is unanswered unless the changes say
 * otherwise.
 */
const question = (code: string, changes: Partial<QuestionItem> = {}): QuestionItem => ({
  id: code,
  code,
  label: code,
  indications: [],
  answerValue: null,
  type: 'integer',
  validators: [],
  ...changes,
});
/**
 * Gives each question a group of its own, so the number of questions passed is the number of
 * screens in the step.
 */
const step = (...questions: QuestionItem[]): QuestionnaireStep => ({
  questionGroups: questions.map((item) => ({ label: item.label, indications: [], items: [item] })),
  menuTopicLabel: '',
  menuTopicCode: '',
});
const topic = (value: string, status: TopicStatus): TopicMenuItem => ({
  label: value,
  description: '',
  status,
  value,
  completionRate: { completionRateForTopic: 0, stepIdx: 0, questionGroupIdx: 0 },
});

describe('the questionnaire', () => {
  // A compact form of the navigation state: [0, 1, 'IN_PROGRESS', 'DISABLED', 'DISABLED'] is the
  // second screen of the first step, followed by the status of each topic in step order.
  type Place = [step: number, group: number, ...statuses: TopicStatus[]];
  // Builds steps of 2, 1 and 1 screens. The topics get the codes A, B and C by their index, so
  // topic i belongs to step i.
  const at = ([currentStepIdx, currentQuestionGroupIdx, ...statuses]: Place): Partial<AdviceState> => ({
    formData: [step(question('a1'), question('a2')), step(question('b1')), step(question('c1'))],
    currentStepIdx,
    currentQuestionGroupIdx,
    topicsMenuItems: statuses.map((status, i) => topic('ABC'.charAt(i), status)),
  });
  // The reverse of at, so that a whole row can be compared at once.
  const placeOf = (state: AdviceState): Place => [
    state.currentStepIdx,
    state.currentQuestionGroupIdx,
    ...state.topicsMenuItems.map(({ status }) => status),
  ];
  const next = AdviceActions.loadNextQuestions();
  const previous = AdviceActions.loadPreviousQuestions();
  const toTopic = (topicCode: string) => AdviceActions.loadTopic({ topicCode });
  const toGroup = (topicCode: string) => AdviceActions.loadQuestionGroup({ topicCode, questionGroupId: 1 });

  // The rows fix the edges of navigation. A step forward inside a step marks a DISABLED topic
  // IN_PROGRESS but leaves a COMPLETED one alone, and leaving the step completes it. From [2, 0],
  // the last screen, a step forward changes nothing, not even the status of C. Going back never
  // alters a status. A jump to a topic is refused for the DISABLED C and the unknown '?', while a
  // jump to a question group is accepted for C and completes A and B before it.
  it.each<[from: Place, Action, to: Place]>([
    [[0, 0, 'DISABLED', 'DISABLED', 'DISABLED'], next, [0, 1, 'IN_PROGRESS', 'DISABLED', 'DISABLED']],
    [[0, 0, 'COMPLETED', 'DISABLED', 'DISABLED'], next, [0, 1, 'COMPLETED', 'DISABLED', 'DISABLED']],
    [[0, 1, 'IN_PROGRESS', 'DISABLED', 'DISABLED'], next, [1, 0, 'COMPLETED', 'DISABLED', 'DISABLED']],
    [[2, 0, 'COMPLETED', 'COMPLETED', 'DISABLED'], next, [2, 0, 'COMPLETED', 'COMPLETED', 'DISABLED']],
    [[1, 0, 'COMPLETED', 'DISABLED', 'DISABLED'], previous, [0, 1, 'COMPLETED', 'DISABLED', 'DISABLED']],
    [[0, 1, 'IN_PROGRESS', 'DISABLED', 'DISABLED'], previous, [0, 0, 'IN_PROGRESS', 'DISABLED', 'DISABLED']],
    [[0, 0, 'DISABLED', 'DISABLED', 'DISABLED'], previous, [0, 0, 'DISABLED', 'DISABLED', 'DISABLED']],
    [
      [0, 1, 'COMPLETED', 'IN_PROGRESS', 'DISABLED'],
      toTopic('B'),
      [1, 0, 'COMPLETED', 'IN_PROGRESS', 'DISABLED'],
    ],
    [
      [0, 1, 'COMPLETED', 'IN_PROGRESS', 'DISABLED'],
      toTopic('C'),
      [0, 1, 'COMPLETED', 'IN_PROGRESS', 'DISABLED'],
    ],
    [
      [0, 1, 'COMPLETED', 'IN_PROGRESS', 'DISABLED'],
      toTopic('?'),
      [0, 1, 'COMPLETED', 'IN_PROGRESS', 'DISABLED'],
    ],
    [
      [0, 0, 'DISABLED', 'IN_PROGRESS', 'DISABLED'],
      toGroup('C'),
      [2, 1, 'COMPLETED', 'COMPLETED', 'DISABLED'],
    ],
    [
      [0, 0, 'DISABLED', 'IN_PROGRESS', 'DISABLED'],
      toGroup('?'),
      [0, 0, 'DISABLED', 'IN_PROGRESS', 'DISABLED'],
    ],
  ])('from %j by %j to %j', (from, action, to) => {
    expect(placeOf(after(at(from), action))).toEqual(to);
  });

  it('takes over the answers of the screen that is open, and of no other', () => {
    // The form holds a multiple choice as one boolean per choice, in this order, so [false, false,
    // true] stands for B.
    const choices = ['none', 'A', 'B'].map((code) => ({ code, label: code, indications: [] }));
    // The question age occurs in both steps, so a match by code alone, without regard to the
    // position, would fill too many answers.
    const formData = [
      step(question('age')),
      step(question('funds', { type: 'multiple_choice', choices }), question('age')),
    ];
    const save = AdviceActions.saveCurrentFormValue({
      currentFormValues: { funds: [false, false, true], age: 40 },
    });
    const answersOf = (state: AdviceState) =>
      state.formData?.map(({ questionGroups }) =>
        questionGroups.flatMap(({ items }) => items.map(({ answerValue }) => answerValue)),
      );
    // Position [1, 0] shows funds alone. It becomes ['B'], and the value 40 reaches neither age
    // question, as both are on other screens.
    expect(answersOf(after({ formData, currentStepIdx: 1 }, save))).toEqual([[null], [['B'], null]]);
    // Here the step index keeps its initial 0, so the first age gets 40 and the values for funds
    // are left out.
    expect(answersOf(after({ formData }, save))).toEqual([[40], [null, null]]);
  });
});

it('keeps the computed profiles when the questionnaire is saved, and the answers when a profile is computed', () => {
  const profile = {
    id: '1',
    status: 'SCORED',
    answers: [{ questionId: 'q', value: 1 }],
    profile: { type: 'DYNAMIC' },
  };
  // The saved record has no computed profile. If the save wrote that part too, the DYNAMIC type
  // from the load would be replaced by null.
  const state = after(
    {},
    AdviceActions.investorProfileLoadSuccess({ profile }),
    AdviceActions.saveQuestionnaireSuccess({
      profile: { id: '1', status: 'COMPLETED', answers: [{ questionId: 'q', value: 2 }] },
      topicsMenuItems: [],
      computeAfterSave: true,
    }),
  );
  expect(state).toMatchObject({ profileStatus: 'COMPLETED', computedProfile: { type: 'DYNAMIC' } });
  // The computed record still carries the answer 1, while the state holds the saved answer 2. The
  // 2 must survive, and the status must come from the computation.
  expect(after(state, AdviceActions.profileComputationSuccess({ investorProfile: profile }))).toMatchObject({
    profileStatus: 'SCORED',
    profileAnswers: [{ questionId: 'q', value: 2 }],
  });
});

it('writes the profile of an arbitration over the last one known', () => {
  const arbitration = ArbitrationActions.loadAdviceArbitrationSuccess({
    profileType: 'CAREFUL',
    arbitrationProject: { horizon: 5, displayableProductCode: 'PEE' },
    arbitrationAdvice: { type: 'PORTFOLIO', productId: '1', orders: [] },
  });
  // The risk is not part of the arbitration result. It can only come from this earlier profile,
  // because computedProfile is still null.
  const previousComputedProfile = { type: 'DYNAMIC', risk: 'MEDIUM' };
  expect(after({ previousComputedProfile }, arbitration).computedProfile).toEqual({
    type: 'CAREFUL',
    risk: 'MEDIUM',
  });
  // With no profile known, spreading null adds no fields and the type stands alone.
  expect(after({}, arbitration).computedProfile).toEqual({ type: 'CAREFUL' });
});

it('shows a changed alert on its product and in the list, without adding one', () => {
  const alert = (productId: string, threshold: number) => ({
    id: productId,
    productId,
    threshold,
    thresholdInPercent: threshold / 100,
    isActivated: true,
  });
  const product = (id: string) => ({
    id,
    family: '',
    code: '',
    displayableCode: '',
    label: '',
    amount: 0,
    alert: null,
  });
  // Product 1 has an alert in the list and product 2 has none, so the second save shows whether a
  // list entry is added.
  const state = after(
    { advisableProducts: [product('1'), product('2')], advisableProductsAlerts: [alert('1', 5)] },
    AdvisableProductAlertActions.advisableProductAlertSaveSuccess({ advisableProductAlert: alert('1', 7) }),
    AdvisableProductAlertActions.advisableProductAlertSaveSuccess({ advisableProductAlert: alert('2', 3) }),
  );
  // Both products show their alert, 7 and 3, but the list still has one entry, now with the
  // threshold 7.
  expect(state.advisableProducts.map((held) => held.alert?.threshold)).toEqual([7, 3]);
  expect(state.advisableProductsAlerts).toEqual([alert('1', 7)]);
});

it('forgets all orders of a product, and the advice that the first ones came from', () => {
  const create = (productId: string, adviceId: string) =>
    AdvisedOrderActions.createProfitSharingAdvisedOrdersSuccess({
      productOrders: {
        productId,
        orders: [{ fundId: '1', fundIdPrefix: '', fundLabel: '', amount: 10, adviceId }],
      },
      adviceId,
    });
  const ordersOf = (state: AdviceState) => [
    state.productsOrders.map(({ productId }) => productId),
    state.profitSharingAdviceIds,
  ];
  // PER is created twice with the same advice: both order entries are kept, while the id b is held
  // once. PEE gets orders from two advices, a and c.
  const state = after({}, create('PEE', 'a'), create('PER', 'b'), create('PER', 'b'), create('PEE', 'c'));
  expect(ordersOf(state)).toEqual([
    ['PEE', 'PER', 'PER', 'PEE'],
    ['a', 'b', 'c'],
  ]);
  const remove = AdvisedOrderActions.deleteProfitSharingAdvisedOrdersByProductId({ productId: 'PEE' });
  // Both PEE entries go, but of its advice ids only a is forgotten, since it is read from the
  // first entry. The id c stays.
  expect(ordersOf(after(state, remove))).toEqual([
    ['PER', 'PER'],
    ['b', 'c'],
  ]);
  // The second removal finds no PEE entry and so must leave both lists unchanged.
  expect(ordersOf(after(state, remove, remove))).toEqual([
    ['PER', 'PER'],
    ['b', 'c'],
  ]);
});
