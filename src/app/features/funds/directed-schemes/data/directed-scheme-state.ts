import type { Alert } from '@design-system/alerts/alert';
import type {
  DirectedSchemeVm,
  InsuranceRelatedDirectedSchemeVm,
  ProductDirectedSchemesVm,
  ProductInsuranceRelatedDirectedSchemesVm,
  RetirementDateChange,
  SchemeProductSelection,
  SchemeProductVm,
} from '../models/directed-scheme';

/** What the employee has done on the update screen, and how it ended. */
export interface DirectedSchemeChoice {
  selectedDirectedScheme: DirectedSchemeVm | undefined;
  selectedInsuranceRelatedDirectedScheme: InsuranceRelatedDirectedSchemeVm | undefined;
  /** The validate button is offered. */
  allowValidation: boolean;
  /** Every condition of the chosen option is ticked. */
  updateConditionsValidated: boolean;
  updateConditionsValidationError: Alert | undefined;
  updateSuccessAlerts: Alert | undefined;
  /** The last update failed. */
  unexpectedError: boolean;
}

export interface DirectedSchemeState extends DirectedSchemeChoice {
  dataLoaded: boolean;
  /** The load failed or found no product. */
  unavailableDirectedScheme: boolean;
  schemeProducts: readonly SchemeProductVm[];
  hasSingleProduct: boolean;
  hasOnlyPERProducts: boolean;
  selectedProduct?: SchemeProductSelection;
  /** Both maps are by product key. A choice shows in its product's entry before it is sent. */
  directedSchemeByProduct: ReadonlyMap<string, ProductDirectedSchemesVm>;
  insuranceRelatedDirectedSchemeByProduct: ReadonlyMap<string, ProductInsuranceRelatedDirectedSchemesVm>;
  /** Of each scheme that the last update gave a date. */
  savedRetirementDates: readonly RetirementDateChange[];
}

export const NO_CHOICE: DirectedSchemeChoice = {
  selectedDirectedScheme: undefined,
  selectedInsuranceRelatedDirectedScheme: undefined,
  allowValidation: false,
  updateConditionsValidated: false,
  updateConditionsValidationError: undefined,
  updateSuccessAlerts: undefined,
  unexpectedError: false,
};

export const NOT_LOADED = {
  dataLoaded: false,
  unavailableDirectedScheme: false,
  directedSchemeByProduct: new Map(),
  insuranceRelatedDirectedSchemeByProduct: new Map(),
} satisfies Partial<DirectedSchemeState>;

export const INITIAL_STATE: DirectedSchemeState = {
  ...NO_CHOICE,
  ...NOT_LOADED,
  schemeProducts: [],
  hasSingleProduct: false,
  hasOnlyPERProducts: false,
  savedRetirementDates: [],
};
