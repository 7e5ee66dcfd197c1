/*
 * Derives values from the advice slice with plain functions that take the whole state. They are
 * not built with createSelector, so each call computes its result again. Two of them first take a
 * code or a product id and return the function to run on the state.
 */
import { StoreFeatureKey } from '@core/store/store-feature-key';
import { createFeatureSelector } from '@ngrx/store';
import { findQuestion } from '../builders/find-question';
import type { AdvisedOrder } from '../models/advice';
import { ProfileStatus } from '../models/questionnaire';
import type { AdviceState } from './advice-slice';

export const selectAdviceState = createFeatureSelector<AdviceState>(StoreFeatureKey.ADVICE);

/**
 * Typed as unknown so that includes accepts profileStatus, which may be any string or null.
 */
const BANNER_STATUSES: readonly unknown[] = [
  ProfileStatus.SCORED,
  ProfileStatus.COMPLETED,
  ProfileStatus.DISABLED,
];
/** One list for all plans without orders, so that their streams don't emit at each action. */
const NO_ORDERS: readonly AdvisedOrder[] = [];

/** What is derived from the slice. Each gives a plain value or a held record, and so needs no memoization. */
export const AdviceSelectors = {
  // False at the start, where the id is null and the flag is true. It turns true when a profile
  // arrives or a failed load sets the flag to false.
  hasInvestorProfileLoaded: (state: AdviceState) =>
    state.profileId !== null || !state.hasAlreadyDefineInvestorProfile,
  showProfileBanner: ({ profileStatus }: AdviceState) => BANNER_STATUSES.includes(profileStatus),
  profileType: (state: AdviceState) => state.computedProfile?.type ?? state.previousComputedProfile?.type,
  // Null without a questionnaire, undefined when the position lies outside it.
  currentQuestionGroup: ({ formData, currentStepIdx, currentQuestionGroupIdx }: AdviceState) =>
    formData ? formData[currentStepIdx]?.questionGroups[currentQuestionGroupIdx] : null,
  // Also true before the questions are loaded, since both indexes start at 0.
  isFirstQuestion: (state: AdviceState) => state.currentStepIdx === 0 && state.currentQuestionGroupIdx === 0,
  // Without a questionnaire the length is undefined and the result is false. With steps of 2 and 1
  // groups, only position [1, 0] gives true: 1 + 1 is 2 and 0 + 1 is 1.
  isLastQuestion: ({ formData, currentStepIdx, currentQuestionGroupIdx }: AdviceState) =>
    currentStepIdx + 1 === formData?.length &&
    currentQuestionGroupIdx + 1 === formData[currentStepIdx]?.questionGroups.length,
  questionByCode:
    (code: string) =>
    ({ formData }: AdviceState) =>
      findQuestion(formData ?? [], (item) => item.code === code)?.item ?? null,
  // Without an arbitration advice the id compared is undefined, so no alert matches.
  alertOfArbitrationProduct: ({ advisableProductsAlerts, arbitrationAdvice }: AdviceState) =>
    advisableProductsAlerts.find(({ productId }) => productId === arbitrationAdvice?.productId),
  // When a product has several entries, the orders of the first one are returned.
  ordersByProductId:
    (productId: string) =>
    ({ productsOrders }: AdviceState) =>
      productsOrders.find((product) => product.productId === productId)?.orders ?? NO_ORDERS,
};
