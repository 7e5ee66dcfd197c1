/*
 * Holds the legal notices, documentation and saver guides in NgRx. The load and download actions
 * change no state here: they are commands for the effects, and the success actions each replace
 * one field. Failure has no action, so earlier content stays until a later load succeeds.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { StoreFeatureKey } from '@core/store/store-feature-key';
import type { CmsVm, DocumentationVm, SaverGuideVm } from '../models/content';

/** What the keeper has to say about the savings space as a whole: read anew at each visit, kept until then. */
export interface ContributionSliceState {
  legalNotices: CmsVm | null;
  documentation: readonly DocumentationVm[];
  /**
   * Kept in the order received, which decides the guide picked per format.
   */
  saverGuides: readonly SaverGuideVm[];
}

const initialState: ContributionSliceState = { legalNotices: null, documentation: [], saverGuides: [] };

/**
 * NgRx derives the creator names from these strings, as in 'Load saver guides' to
 * `loadSaverGuides`, so rewording one renames its creator.
 */
export const ContributionActions = createActionGroup({
  source: 'Contribution',
  events: {
    'Load Documentation': emptyProps(),
    'Documentation Load Success': props<{ documentation: DocumentationVm[] }>(),
    'Load Legal Notices': emptyProps(),
    'Legal Notices Load Success': props<{ legalNotices: CmsVm }>(),
    'Load saver guides': emptyProps(),
    'Saver guides Load Success': props<{ saverGuides: SaverGuideVm[] }>(),
    'Download current saver guide': emptyProps(),
  },
});

export const contributionFeature = createFeature({
  name: StoreFeatureKey.CONTRIBUTION,
  reducer: createReducer(
    initialState,
    on(ContributionActions.documentationLoadSuccess, (state, { documentation }) => ({
      ...state,
      documentation,
    })),
    on(ContributionActions.legalNoticesLoadSuccess, (state, { legalNotices }) => ({
      ...state,
      legalNotices,
    })),
    on(ContributionActions.saverGuidesLoadSuccess, (state, { saverGuides }) => ({ ...state, saverGuides })),
  ),
  // Notices that are null and notices with an empty `content` both count as empty. `find` takes
  // the first guide of a format and gives undefined if there is none.
  extraSelectors: ({ selectLegalNotices, selectSaverGuides }) => ({
    selectIsLegalNoticesEmpty: createSelector(selectLegalNotices, (notices) => !notices?.content.length),
    selectSaverGuidePdf: createSelector(selectSaverGuides, (guides) =>
      guides.find(({ format }) => format === 'PDF'),
    ),
    selectSaverGuideVideo: createSelector(selectSaverGuides, (guides) =>
      guides.find(({ format }) => format === 'VIDEO'),
    ),
  }),
});
