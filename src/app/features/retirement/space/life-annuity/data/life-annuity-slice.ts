/*
 * Defines the state of the life annuity feature, the actions that change it and the selectors that
 * read it. The load actions only start effects; the reducer reacts to the two successes. A failure
 * changes nothing, so values loaded earlier stay available.
 */
import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import type { LifeAnnuityAccountManager } from '@core/models/retirement-values';
import type { DocumentItem } from '@design-system/links/document-item';
import type { DocumentContact } from '@widgets/document-contact/document-contact';
import type { LifeAnnuityProduct } from '../models/life-annuity';

export interface LifeAnnuityState {
  documentContacts: readonly DocumentContact[];
  /** Decides what the employee is told. */
  mainAccountManagerCompany: LifeAnnuityAccountManager | null;
  products: readonly LifeAnnuityProduct[];
  usefulLinks: readonly DocumentItem[];
}

/**
 * A null manager means that no products have been loaded, because a load that finds none stores
 * OTHER.
 */
const initialState: LifeAnnuityState = {
  documentContacts: [],
  mainAccountManagerCompany: null,
  products: [],
  usefulLinks: [],
};

/**
 * NgRx derives the creator names from these phrases: "Load products" becomes loadProducts.
 */
export const LifeAnnuityActions = createActionGroup({
  source: 'Life annuity',
  events: {
    'Load products': emptyProps(),
    'Load document contacts': emptyProps(),
  },
});

/**
 * The payloads are cut from the state type, so a field added to the state also becomes required in
 * the products' success unless it is omitted there.
 */
export const LifeAnnuityApiActions = createActionGroup({
  source: 'Life annuity / API',
  events: {
    'Products load success': props<Omit<LifeAnnuityState, 'documentContacts'>>(),
    'Products load failure': emptyProps(),
    'Document contacts load success': props<Pick<LifeAnnuityState, 'documentContacts'>>(),
    'Document contacts load failure': emptyProps(),
  },
});

/**
 * Products, links and manager are replaced together, as they come from one answer. Cards built
 * from earlier products remain until the contacts are loaded again.
 */
export const lifeAnnuityFeature = createFeature({
  name: 'Life annuity',
  reducer: createReducer(
    initialState,
    on(
      LifeAnnuityApiActions.productsLoadSuccess,
      (state, { products, usefulLinks, mainAccountManagerCompany }) => ({
        ...state,
        products,
        usefulLinks,
        mainAccountManagerCompany,
      }),
    ),
    on(LifeAnnuityApiActions.documentContactsLoadSuccess, (state, { documentContacts }) => ({
      ...state,
      documentContacts,
    })),
  ),
});
