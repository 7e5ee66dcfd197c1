/*
 * Builds the guards of the redemption pages in layers, each adding its own condition on the
 * store's state. The base layer names the address to fall back to, the step layer asks for a
 * chosen type and a demand that is not posted, and the tree layer also asks for loaded savings. A
 * condition may return the value itself, as only its truthiness counts. The stores are injected
 * inside the callbacks, so these must run in an injection context.
 */
import { inject } from '@angular/core';
import { requirePrepared } from '@core/navigation/require-prepared';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { RedemptionStore } from '../data/redemption-store';
import { EarlyReleaseStore } from '../early-release/data/early-release-store';
import type { RedemptionState } from '../models/redemption-state';

type Condition = (state: RedemptionState) => unknown;

/** A page that is opened by its address, without what the pages before it prepare, leads to the entry page. */
const requireState = (holds: Condition) =>
  requirePrepared(RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND, () => holds(inject(RedemptionStore).state));

const requireStep = (holds: Condition) =>
  requireState((state) => state.redemptionType && !state.isDemandPosted && holds(state));

const requireTree = (holds: Condition = () => true) =>
  requireStep((state) => state.redeemableSavingData && holds(state));

/**
 * A known answer of false passes as well as true; only undefined, the answer not yet there, is
 * refused.
 */
export const requireEntry = requireState(
  (state) => state.hasInProgressDemand !== undefined && !state.isDemandPosted,
);
export const requireCourse = requireStep((state) => state.redemptionType === 'LOCKED');
export const requireFamily = requireStep((state) => state.selectedRedemptionEarlyReleaseFamily);
export const requireSavings = requireTree();
export const requireCase = requireTree((state) => state.selectedRedemptionEarlyRelease);
export const requireInputMode = requireTree((state) => state.redemptionInputMode);
export const requirePlan = requireStep((state) => state.selectedRedeemableSaving);
export const requireOrigin = requireStep(
  (state) => state.selectedRedeemableSaving && state.selectedCompartment,
);
/**
 * Built on the base layer, because the step layer refuses a state whose demand is posted.
 */
export const requirePostedDemand = requireState((state) => state.isDemandPosted);
export const requireDemandToComplete = requireState((state) => state.inProgressCompletableDemand);

export const requireReason = requirePrepared(
  EarlyReleaseRoute.EARLY_RELEASE,
  () => inject(EarlyReleaseStore).state.chosenEarlyRelease,
);
