/*
 * Keeps, as an NgRx feature, the choices that a transfer timeline depends on, together with the
 * timeline itself. The update actions that the reducer handles replace one field and copy the
 * rest. Asking for a simulation empties the timeline, and a success, whether of a creation or of
 * an update, fills it again. The reducer sends no request: it only records what the actions bring.
 */
import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';
import type {
  ReblockingIssuingOptionVM,
  ReblockingIssuingProductVM,
  ReceivingGroups,
  RelockingInvestmentVM,
} from '../models/reblocking';

/** What the timeline beside a demand is made from, and the timeline. */
export interface ReblockingState {
  issuingProducts: readonly ReblockingIssuingProductVM[];
  receivingProducts: ReceivingGroups;
  selectedIssuingOptions: ReblockingIssuingOptionVM | null;
  timeline: readonly TimelineRafter[] | null;
}

/**
 * A null timeline stands both for one never asked for and for one still awaited, so the state
 * alone cannot tell the two apart.
 */
const initialState: ReblockingState = {
  issuingProducts: [],
  receivingProducts: [],
  selectedIssuingOptions: null,
  timeline: null,
};

/**
 * The field may be absent from a payload. The reducer then stores null, so a success without a
 * timeline clears the one held.
 */
type Timeline = Partial<Pick<ReblockingState, 'timeline'>>;

export const ReblockingActions = createActionGroup({
  source: 'Reblocking',
  events: {
    'Update selected issuing options': props<Partial<Pick<ReblockingState, 'selectedIssuingOptions'>>>(),
    'Update issuing products': props<Pick<ReblockingState, 'issuingProducts'>>(),
    'Update receiving products': props<Pick<ReblockingState, 'receivingProducts'>>(),
    'Select investment': props<{ investment?: RelockingInvestmentVM | null }>(),
  },
});

export const ReblockingApiActions = createActionGroup({
  source: 'Reblocking / API',
  events: { 'Transfer event simulation creation success': props<Timeline>() },
});

export const ReblockingTimelineActions = createActionGroup({
  source: 'Reblocking - Timeline',
  events: {
    'Transfer event simulation creation': emptyProps(),
    'Update success': props<Timeline>(),
  },
});

export const reblockingFeature = createFeature({
  name: 'Reblocking',
  reducer: createReducer(
    initialState,
    on(ReblockingActions.updateSelectedIssuingOptions, (state, { selectedIssuingOptions = null }) => ({
      ...state,
      selectedIssuingOptions,
    })),
    on(ReblockingActions.updateIssuingProducts, (state, { issuingProducts }) => ({
      ...state,
      issuingProducts,
    })),
    on(ReblockingActions.updateReceivingProducts, (state, { receivingProducts }) => ({
      ...state,
      receivingProducts,
    })),
    // Until the answer, the dates held are those of another choice.
    on(ReblockingTimelineActions.transferEventSimulationCreation, (state) => ({ ...state, timeline: null })),
    on(
      ReblockingApiActions.transferEventSimulationCreationSuccess,
      ReblockingTimelineActions.updateSuccess,
      (state, { timeline = null }) => ({ ...state, timeline }),
    ),
  ),
});
