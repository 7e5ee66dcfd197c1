/*
 * Holds the advice state and computes its next value for each action that concerns it. Records
 * from the backend are split into identity, answers and computed profiles, so that each success
 * overwrites just the parts it is meant to. The questionnaire is walked by two indexes, step and
 * question group, and the step index also points into the topic menu, which must therefore list
 * the topics in step order. Larger transitions are separate functions, and the small ones stand
 * inline in the reducer. State is never changed in place: a case returns a new object, or the same
 * one when nothing happens.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import type {
  AgreementDocument,
  ComputedProfile,
  InvestorProfileRecord,
  ProfileAnswer,
} from '@core/models/advice';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import { findQuestion, isUnanswered } from '../builders/find-question';
import { QuestionnaireFactory } from '../builders/questionnaire-factory';
import { toProject } from '../builders/to-project';
import type {
  AdvisableProduct,
  AdviceProject,
  ArbitrationAdvice,
  ArbitrationProject,
  ProductOrders,
  ProfitSharingAdviceView,
} from '../models/advice';
import type { AdvisableProductAlert } from '../models/advisable-product-alert';
import type { QuestionnaireStep, TopicMenuItem, TopicStatus } from '../models/questionnaire';
import {
  AdvisableProductActions,
  AdvisableProductAlertActions,
  AdvisedOrderActions,
  AdviceActions,
  AgreementDocumentActions,
  ArbitrationActions,
  ProfitSharingAdviceActions,
} from './advice-actions';

export interface AdviceState {
  /** False once the keeper has said that there is none. */
  hasAlreadyDefineInvestorProfile: boolean;
  /**
   * Null until a profile has been loaded, saved or computed.
   */
  profileId: string | null;
  profileStatus: string | null;
  profileAnswers: readonly ProfileAnswer[];
  /** The questionnaire with the answers being entered, and where the employee is in it. */
  formData: readonly QuestionnaireStep[] | null;
  /**
   * Zero-based index into formData and also into topicsMenuItems: topic i describes step i, and
   * the navigation relies on this.
   */
  currentStepIdx: number;
  /**
   * Zero-based index into the question groups of the current step. It has a meaning only together
   * with currentStepIdx.
   */
  currentQuestionGroupIdx: number;
  topicsMenuItems: readonly TopicMenuItem[];
  computedProfile: ComputedProfile | null;
  previousComputedProfile: ComputedProfile | null;
  lastProfileUpdate: string | null;
  adviceStatus: string | null;
  advisableProducts: readonly AdvisableProduct[];
  currentAdvisableProduct: AdvisableProduct | null;
  arbitrationAdvice: ArbitrationAdvice | null;
  /**
   * The alerts are held twice, here and on each product. A saved or deleted alert is written to
   * both places by replaceAlert.
   */
  advisableProductsAlerts: readonly AdvisableProductAlert[];
  projectId: string | null;
  /**
   * Shared by two flows: it is set by the validation of the consent and by the creation or update
   * of a profit sharing advice. The last one to succeed wins.
   */
  adviceId: string | null;
  /**
   * The address is parsed by new URL without a base, so it must be absolute. Otherwise the
   * constructor throws inside the reducer.
   */
  adviceIframe: { url: URL; body?: unknown } | null;
  selectedProject: AdviceProject | null;
  arbitrationProject: ArbitrationProject | null;
  currentProfitSharingAdvice: ProfitSharingAdviceView | null;
  /**
   * Each creation appends an entry, so a product can occur more than once.
   */
  productsOrders: readonly ProductOrders[];
  /** While it waits for the signature. */
  adviceAgreementDocument: AgreementDocument | null;
  /** Of the advices whose orders were created. */
  profitSharingAdviceIds: readonly string[];
}

/**
 * The flag starts as true although no profile is known. Together with the null id this means "not
 * loaded yet", which the selectors tell apart from "there is none".
 */
const initialState: AdviceState = {
  hasAlreadyDefineInvestorProfile: true,
  profileId: null,
  profileStatus: null,
  profileAnswers: [],
  formData: null,
  currentStepIdx: 0,
  currentQuestionGroupIdx: 0,
  topicsMenuItems: [],
  computedProfile: null,
  previousComputedProfile: null,
  lastProfileUpdate: null,
  adviceStatus: null,
  advisableProducts: [],
  currentAdvisableProduct: null,
  arbitrationAdvice: null,
  advisableProductsAlerts: [],
  projectId: null,
  adviceId: null,
  adviceIframe: null,
  selectedProject: null,
  arbitrationProject: null,
  currentProfitSharingAdvice: null,
  productsOrders: [],
  adviceAgreementDocument: null,
  profitSharingAdviceIds: [],
};

/**
 * Any record received proves that a profile exists, so the flag is set back to true even if an
 * earlier load had cleared it.
 */
const identityOf = ({ id, status, lastUpdateDate }: InvestorProfileRecord) => ({
  hasAlreadyDefineInvestorProfile: true,
  profileId: id,
  profileStatus: status,
  lastProfileUpdate: lastUpdateDate ?? null,
});

/**
 * Keeps just the question id and the value of each answer. A record without answers empties the
 * held list.
 */
const answersOf = ({ answers }: InvestorProfileRecord) => ({
  profileAnswers: (answers ?? []).map(({ questionId, value }) => ({ questionId, value })),
});

/**
 * A record without these fields yields null and clears what was held. That is why a saved
 * questionnaire, whose record may lack them, is not passed through here.
 */
const computedProfilesOf = ({ profile, previousProfile }: InvestorProfileRecord) => ({
  computedProfile: profile ?? null,
  previousComputedProfile: previousProfile ?? null,
});

/**
 * Returns a new array in which the topics that are not meant keep their object identity.
 */
const withStatus = (
  topics: readonly TopicMenuItem[],
  status: TopicStatus,
  isMeant: (topic: TopicMenuItem, index: number) => boolean,
): TopicMenuItem[] => topics.map((topic, i) => (isMeant(topic, i) ? { ...topic, status } : topic));

/** The held position, unless the new questions have no screen there. */
const positionWithin = (
  formData: readonly QuestionnaireStep[],
  { currentStepIdx, currentQuestionGroupIdx }: AdviceState,
) => {
  // Read from the new questions but with the old indexes. The optional access covers a
  // questionnaire that now has fewer steps.
  if (formData[currentStepIdx]?.questionGroups[currentQuestionGroupIdx])
    return { currentStepIdx, currentQuestionGroupIdx };
  // Otherwise the screen with an unanswered question is opened. If there is none, both indexes
  // fall back to 0.
  const open = findQuestion(formData, isUnanswered);
  return { currentStepIdx: open?.stepIdx ?? 0, currentQuestionGroupIdx: open?.questionGroupIdx ?? 0 };
};

const goToNextQuestions = (state: AdviceState): AdviceState => {
  const { formData, currentStepIdx, currentQuestionGroupIdx, topicsMenuItems } = state;
  const step = formData?.[currentStepIdx];
  // Without a questionnaire or a step at this position, the same object is returned, so the store
  // sees no change.
  if (!step) return state;
  // There is a further group in this step. With 2 groups, index 0 is less than 1 and moves to 1.
  // The topic becomes IN_PROGRESS only if it was DISABLED, so a COMPLETED topic that is visited
  // again keeps its status.
  if (currentQuestionGroupIdx < step.questionGroups.length - 1) {
    return {
      ...state,
      currentQuestionGroupIdx: currentQuestionGroupIdx + 1,
      topicsMenuItems: withStatus(
        topicsMenuItems,
        'IN_PROGRESS',
        ({ status }, i) => i === currentStepIdx && status === 'DISABLED',
      ),
    };
  }
  // On the last screen of the last step there is nowhere to go. The topic of that step is not
  // marked COMPLETED here.
  if (currentStepIdx === formData.length - 1) return state;
  // Leaving a step completes its topic, whatever its status was. The topic of the step being
  // entered is untouched: from [0, 1] in a step of 2 groups the result is [1, 0], with topic 0
  // COMPLETED and topic 1 as before.
  return {
    ...state,
    currentStepIdx: currentStepIdx + 1,
    currentQuestionGroupIdx: 0,
    topicsMenuItems: withStatus(topicsMenuItems, 'COMPLETED', (_, i) => i === currentStepIdx),
  };
};

const goToPreviousQuestions = (state: AdviceState): AdviceState => {
  const { formData, currentStepIdx, currentQuestionGroupIdx } = state;
  // Index 0 is falsy, so this branch is for every group but the first.
  if (currentQuestionGroupIdx) {
    return { ...state, currentQuestionGroupIdx: currentQuestionGroupIdx - 1 };
  }
  // On the first step the index is -1, which gives undefined, and the state is returned as it is.
  const previousStep = formData?.[currentStepIdx - 1];
  if (!previousStep) return state;
  // Goes to the last screen of the previous step: from [1, 0], with 2 groups in step 0, to [0, 1].
  // The topic statuses stay as they are.
  return {
    ...state,
    currentStepIdx: currentStepIdx - 1,
    currentQuestionGroupIdx: previousStep.questionGroups.length - 1,
  };
};

/**
 * Serves both the saved and the deleted alert, with the alert that the success action carries.
 * Matching is by product id. Since both lists are mapped, neither changes its length: a product
 * that had no alert gets one, but the separate list gains no entry for it.
 */
const replaceAlert = (
  state: AdviceState,
  { advisableProductAlert: alert }: { advisableProductAlert: AdvisableProductAlert },
): AdviceState => ({
  ...state,
  advisableProducts: state.advisableProducts.map((product) =>
    product.id === alert.productId ? { ...product, alert } : product,
  ),
  advisableProductsAlerts: state.advisableProductsAlerts.map((held) =>
    held.productId === alert.productId ? alert : held,
  ),
});

/**
 * Removes every entry of the product, but forgets a single advice id, the one on the first order
 * of its first entry. If the product has no entry or that entry has no orders, the id is undefined
 * and the filter keeps all ids.
 */
const deleteOrders = (state: AdviceState, productId: string): AdviceState => {
  const adviceId = state.productsOrders.find((product) => product.productId === productId)?.orders[0]
    ?.adviceId;
  return {
    ...state,
    productsOrders: state.productsOrders.filter((product) => product.productId !== productId),
    profitSharingAdviceIds: state.profitSharingAdviceIds.filter((id) => id !== adviceId),
  };
};

/**
 * In each case the later spreads win over ...state, so their order matters. The arbitration case
 * uses this too: it spreads the last known profile and then writes the type over it. New questions
 * are combined with the position from the state before them. Loading a project or creating an
 * advice clears the held one at the request, not at the success, so a failure leaves null instead
 * of an older value. Advice ids pass through a Set, which keeps the first occurrence and its
 * order.
 */
export const adviceFeature = createFeature({
  name: StoreFeatureKey.ADVICE,
  reducer: createReducer(
    initialState,

    on(AdviceActions.investorProfileLoadSuccess, (state, { profile }) => ({
      ...state,
      ...identityOf(profile),
      ...answersOf(profile),
      ...computedProfilesOf(profile),
    })),
    on(AdviceActions.investorProfileLoadFailed, (state, { hasAlreadyDefineInvestorProfile }) => ({
      ...state,
      hasAlreadyDefineInvestorProfile,
    })),
    on(AdviceActions.saveQuestionnaireSuccess, (state, { profile, topicsMenuItems }) => ({
      ...state,
      ...identityOf(profile),
      ...answersOf(profile),
      topicsMenuItems,
    })),
    on(AdviceActions.profileComputationSuccess, (state, { investorProfile }) => ({
      ...state,
      ...identityOf(investorProfile),
      ...computedProfilesOf(investorProfile),
    })),

    on(AdviceActions.questionsLoadSuccess, (state, { formData, topicsMenuItems }) => ({
      ...state,
      formData,
      topicsMenuItems,
      ...positionWithin(formData, state),
    })),
    on(AdviceActions.saveCurrentFormValue, (state, { currentFormValues }) => ({
      ...state,
      formData:
        state.formData &&
        QuestionnaireFactory.updateFormValues(
          state.formData,
          state.currentStepIdx,
          state.currentQuestionGroupIdx,
          currentFormValues,
        ),
    })),
    on(AdviceActions.loadNextQuestions, goToNextQuestions),
    on(AdviceActions.loadPreviousQuestions, goToPreviousQuestions),
    on(AdviceActions.loadTopic, (state, { topicCode }) => {
      // An unknown code gives -1, and reading the menu at -1 gives undefined, so the check on
      // topic below covers that case as well.
      const currentStepIdx = state.topicsMenuItems.findIndex(({ value }) => value === topicCode);
      const topic = state.topicsMenuItems[currentStepIdx];
      if (!topic || topic.status === 'DISABLED') return state;
      // A topic is opened at its first group, and no status changes.
      return { ...state, currentStepIdx, currentQuestionGroupIdx: 0 };
    }),
    on(AdviceActions.loadQuestionGroup, (state, { topicCode, questionGroupId }) => {
      const currentStepIdx = state.topicsMenuItems.findIndex(({ value }) => value === topicCode);
      // Only an unknown code is refused here. Unlike loadTopic, this case also opens a DISABLED
      // topic.
      if (currentStepIdx < 0) return state;
      // All topics before the target become COMPLETED, and the target keeps its status. Going to
      // the topic at index 2 completes 0 and 1.
      return {
        ...state,
        currentStepIdx,
        currentQuestionGroupIdx: questionGroupId,
        topicsMenuItems: withStatus(state.topicsMenuItems, 'COMPLETED', (_, i) => i < currentStepIdx),
      };
    }),

    on(AdviceActions.updateAdviceStatusSuccess, (state, { status }) => ({ ...state, adviceStatus: status })),
    on(AdviceActions.validateConsentSuccess, (state, { adviceIframe: { id, iframe } }) => ({
      ...state,
      adviceId: id,
      adviceIframe: { url: new URL(iframe.url), body: iframe.body },
    })),

    on(AdvisableProductActions.advisableProductsLoadSuccess, (state, { advisableProducts }) => ({
      ...state,
      advisableProducts,
    })),
    on(AdvisableProductActions.setCurrentAdvisableProduct, (state, { advisableProduct }) => ({
      ...state,
      currentAdvisableProduct: advisableProduct,
    })),
    on(AdvisableProductActions.resetAdviceForCurrentAdvisableProduct, (state) => ({
      ...state,
      currentAdvisableProduct: null,
      adviceId: null,
      adviceIframe: null,
      adviceStatus: null,
    })),
    on(AdvisableProductActions.projectCreationSuccess, (state, { project }) => ({
      ...state,
      projectId: project.id,
      selectedProject: toProject(project),
    })),
    // The held project may be another plan's.
    on(AdvisableProductActions.loadCurrentProject, (state) => ({
      ...state,
      projectId: null,
      selectedProject: null,
    })),
    on(AdvisableProductActions.loadCurrentProjectSuccess, (state, { currentProject }) => ({
      ...state,
      projectId: currentProject?.id ?? null,
      selectedProject: currentProject ?? null,
    })),

    on(AdvisableProductAlertActions.loadSuccess, (state, { advisableProductsAlerts }) => ({
      ...state,
      advisableProductsAlerts,
    })),
    on(
      AdvisableProductAlertActions.advisableProductAlertDeleteSuccess,
      AdvisableProductAlertActions.advisableProductAlertSaveSuccess,
      replaceAlert,
    ),

    on(
      ArbitrationActions.loadAdviceArbitrationSuccess,
      (state, { profileType, arbitrationProject, arbitrationAdvice }) => ({
        ...state,
        computedProfile: { ...(state.computedProfile ?? state.previousComputedProfile), type: profileType },
        arbitrationProject,
        arbitrationAdvice,
      }),
    ),

    // After a failed creation, an update must not reach the advice of another plan.
    on(ProfitSharingAdviceActions.createProfitSharingAdvice, (state) => ({
      ...state,
      currentProfitSharingAdvice: null,
      adviceId: null,
    })),
    on(
      ProfitSharingAdviceActions.createProfitSharingAdviceSuccess,
      ProfitSharingAdviceActions.updateProfitSharingAdviceSuccess,
      (state, { currentProfitSharingAdvice }) => ({
        ...state,
        currentProfitSharingAdvice,
        adviceId: currentProfitSharingAdvice.id,
      }),
    ),

    on(AdvisedOrderActions.createProfitSharingAdvisedOrdersSuccess, (state, { productOrders, adviceId }) => ({
      ...state,
      productsOrders: [...state.productsOrders, productOrders],
      profitSharingAdviceIds: [...new Set([...state.profitSharingAdviceIds, adviceId])],
    })),
    on(AdvisedOrderActions.deleteAllProfitSharingAdvisedOrders, (state) => ({
      ...state,
      productsOrders: [],
      profitSharingAdviceIds: [],
    })),
    on(AdvisedOrderActions.deleteProfitSharingAdvisedOrdersByProductId, (state, { productId }) =>
      deleteOrders(state, productId),
    ),

    on(AgreementDocumentActions.documentToSignCreationSuccess, (state, { adviceAgreementDocument }) => ({
      ...state,
      adviceAgreementDocument,
    })),
    on(
      AgreementDocumentActions.documentStatusUpdateSuccess,
      AgreementDocumentActions.resetAdviceAgreementDocument,
      (state) => ({ ...state, adviceAgreementDocument: null }),
    ),
  ),
});
