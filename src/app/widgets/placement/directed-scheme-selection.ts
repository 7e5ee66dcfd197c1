import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

/** A retirement date that the employee has changed. */
export interface RetirementDateChange {
  newRetirementDate: string;
  /** Without it the date holds for every scheme of the product. */
  specificDirectedSchemeIdToUpdate?: string | null;
}

export interface DirectedSchemeSelection {
  /** Those that the server has accepted, each for one scheme. */
  selectedRetirementDate$: Observable<RetirementDateChange>;
  /** Says whose directed scheme the employee is about to change. */
  selectProduct(product: { code?: string; partnerContractId?: string; isInsurance?: boolean }): void;
}

/** The directed schemes of the employee, which belong to a feature. */
export const DIRECTED_SCHEME_SELECTION = new InjectionToken<DirectedSchemeSelection>(
  'DIRECTED_SCHEME_SELECTION',
);
