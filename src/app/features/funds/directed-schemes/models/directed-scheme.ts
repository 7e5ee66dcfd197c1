import type { DirectedSchemeTraceParams } from '@core/analytics/catalogue/directed-scheme-traces';
import type { DirectedScheme, DirectedSchemeUpdate } from '@core/models/saving';
import type { SavingFamily } from '@core/models/saving-values';
import type { DocumentItem } from '@design-system/links/document-item';
import type { BreakdownBoardVm } from './breakdown-board';

export type { RetirementDateChange } from '@widgets/placement/directed-scheme-selection';

export type DirectedSchemeRecord = DirectedScheme;
export type DirectedSchemeUpdateRequest = DirectedSchemeUpdate;

export interface DirectedSchemeUpdateRequestInfo {
  readonly directedSchemeId: string;
  readonly directedSchemeUpdateRequest: DirectedSchemeUpdateRequest;
}

/** How a host names the product whose schemes are to be shown. */
export interface SchemeProductSelection {
  /** The displayable code. */
  code?: string;
  partnerContractId?: string | null;
  isInsurance?: boolean;
}

/** A product that has directed schemes. */
export interface SchemeProductVm {
  code: string;
  fullLabel: string;
  family?: SavingFamily;
  partnerContractId?: string;
  /** Kept by a partner insurer. */
  isInsurance: boolean;
  containsGenerationalFundsOrOpenGrids: boolean;
  traceParams: DirectedSchemeTraceParams;
}

export interface UpdateConditionVm {
  /** A translation key, or a translated text for an insurer's scheme. */
  label: string;
  checked: boolean;
}

/** What the employee can choose: a scheme, or free management, which has neither id nor amount. */
export interface ManagementOption {
  id?: string;
  label: string;
  /** Saved in the scheme, in euros. */
  amount?: number;
  isFreeManagement: boolean;
  /** The current option when loaded, the chosen one after a choice. */
  subscribed: boolean;
  /** The product's current scheme when loaded; absent under free management. */
  subscribedDirectedSchemeId?: string;
  /** To be accepted before changing to this option. */
  updateConditions: UpdateConditionVm[];
}

export interface DirectedSchemeVm extends ManagementOption {
  /** "YYYY-MM-DD" */
  retirementDate?: string;
  /** The date was set on the screen. */
  isRedated?: boolean;
  isSelectable: boolean;
  breakdownBoard?: BreakdownBoardVm;
}

export interface ProductDirectedSchemesVm {
  /** Every scheme has one. */
  haveRetirementDate: boolean;
  directedSchemes: DirectedSchemeVm[];
  freeManagementDirectedScheme?: DirectedSchemeVm;
  containsGenerationalFundsOrOpenGrids: boolean;
  traceParams: DirectedSchemeTraceParams;
}

export interface InsuranceRelatedDirectedSchemeVm extends ManagementOption {
  /** In upper case. */
  accountManagerCompanyCode: string;
  document?: DocumentItem;
  automaticReallocation: boolean;
}

export interface ProductInsuranceRelatedDirectedSchemesVm {
  schemeProduct: SchemeProductVm;
  freeManagementDirectedScheme?: InsuranceRelatedDirectedSchemeVm;
  profiledDirectedScheme: InsuranceRelatedDirectedSchemeVm[];
  exclusiveDirectedScheme: InsuranceRelatedDirectedSchemeVm[];
  traceParams: DirectedSchemeTraceParams;
}

/** Choosing this option would leave the product's current one. Under free management both ids are absent. */
export const differsFromSubscription = ({ id, subscribedDirectedSchemeId }: ManagementOption): boolean =>
  id !== subscribedDirectedSchemeId;

/** The scheme that an update addresses: free management is chosen by unsubscribing from the current one. */
export const addressedSchemeId = (option: ManagementOption): string | undefined =>
  option.isFreeManagement ? option.subscribedDirectedSchemeId : option.id;
