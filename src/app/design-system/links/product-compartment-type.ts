/*
 * Maps the three compartments that the web API knows to the five that pages tell apart. The
 * factory reads the source's type first and then the one flag that matters for it. The ranks give
 * the resulting types a fixed order.
 */
import { Injectable } from '@angular/core';
import { ValueOf, valueSet } from '@core/models/value-set';

/** The parts of a retirement plan as pages name them, in the order in which they show them. */
export const ProductCompartmentType = valueSet(
  'EMPLOYEE_SAVINGS',
  'EMPLOYEE_SAVINGS_OLD_VERSION',
  'COMPULSORY_CONTRIBUTIONS',
  'VOLUNTARY_INVESTMENT',
  'VOLUNTARY_INVESTMENT_TAX_FREE',
);
export type ProductCompartmentType = ValueOf<typeof ProductCompartmentType>;

/**
 * Repeats the order of the set above as numbers, so the two must change together. The `Record`
 * type makes the compiler demand a rank for each new type.
 */
export const ProductCompartmentOrder: Readonly<Record<ProductCompartmentType, number>> = {
  EMPLOYEE_SAVINGS: 0,
  EMPLOYEE_SAVINGS_OLD_VERSION: 1,
  COMPULSORY_CONTRIBUTIONS: 2,
  VOLUNTARY_INVESTMENT: 3,
  VOLUNTARY_INVESTMENT_TAX_FREE: 4,
};

/** The parts as the web API names them. */
export const CompartmentSourceType = valueSet(
  'EMPLOYEE_SAVINGS',
  'COMPULSORY_CONTRIBUTIONS',
  'VOLUNTARY_INVESTMENT',
);
export type CompartmentSourceType = ValueOf<typeof CompartmentSourceType>;

export interface CompartmentSource {
  type?: CompartmentSourceType | null;
  /**
   * Counts only for VOLUNTARY_INVESTMENT; a missing flag means false.
   */
  isFrenchTaxFreeOpportunity?: boolean;
  /**
   * Counts only for EMPLOYEE_SAVINGS, where true gives EMPLOYEE_SAVINGS_OLD_VERSION.
   */
  hasInvestmentOnOldVersion?: boolean;
}

@Injectable({ providedIn: 'root' })
export class ProductCompartmentTypeFactory {
  buildCompartmentType(source: CompartmentSource): ProductCompartmentType | undefined {
    switch (source.type) {
      case 'VOLUNTARY_INVESTMENT':
        return source.isFrenchTaxFreeOpportunity ? 'VOLUNTARY_INVESTMENT_TAX_FREE' : 'VOLUNTARY_INVESTMENT';
      case 'EMPLOYEE_SAVINGS':
        return source.hasInvestmentOnOldVersion ? 'EMPLOYEE_SAVINGS_OLD_VERSION' : 'EMPLOYEE_SAVINGS';
      default:
        // COMPULSORY_CONTRIBUTIONS has the same name on both sides and passes unchanged; null
        // becomes undefined.
        return source.type ?? undefined;
    }
  }
}
