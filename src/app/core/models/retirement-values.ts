import { ValueOf, valueSet } from './value-set';

/** What a plan aims at: a sum on the day of retirement, or an income for life. */
export const ActionPlanSimulationMode = valueSet('CAPITAL', 'LIFE_ANNUITY');
export type ActionPlanSimulationMode = ValueOf<typeof ActionPlanSimulationMode>;

/** How well the savings are expected to do. */
export const EvolutionRate = valueSet('LOW', 'MEDIUM', 'HIGH');
export type EvolutionRate = ValueOf<typeof EvolutionRate>;

/** A validated plan is followed. */
export const ActionPlanStatus = valueSet('SAVED', 'VALIDATED');
export type ActionPlanStatus = ValueOf<typeof ActionPlanStatus>;

export const PaymentFrequency = valueSet('MONTHLY', 'YEARLY');
export type PaymentFrequency = ValueOf<typeof PaymentFrequency>;

/** In the order in which they are proposed. */
export const PlannedPaymentType = valueSet(
  'RECURRING_VOLUNTARY_PAYMENT',
  'MANDATORY_PROFIT_SHARING',
  'COMPLEMENTARY_PROFIT_SHARING',
  'TIME_SAVING_ACCOUNT',
  'ADDITIONAL_INVESTMENT',
  'COMPULSORY_CONTRIBUTIONS',
  'ONE_TIME_VOLUNTARY_PAYMENT',
);
export type PlannedPaymentType = ValueOf<typeof PlannedPaymentType>;

export const CareerCompleteness = valueSet('COMPLETE', 'NOT_COMPLETE', 'UNKNOWN');
export type CareerCompleteness = ValueOf<typeof CareerCompleteness>;

export const EmploymentSector = valueSet('PRIVATE', 'PUBLIC');
export type EmploymentSector = ValueOf<typeof EmploymentSector>;

export const RetirementPlanningProfessionalClass = valueSet(
  'FARMER',
  'CRAFTSMAN',
  'MERCHANT',
  'SENIOR_EXECUTIVE',
  'CIVIL_SERVANT',
  'EXECUTIVE_EMPLOYEE',
  'NON_EXECUTIVE_EMPLOYEE',
  'INACTIVE',
);
export type RetirementPlanningProfessionalClass = ValueOf<typeof RetirementPlanningProfessionalClass>;

export const SalaryType = valueSet('GROSS', 'NET');
export type SalaryType = ValueOf<typeof SalaryType>;

export const SalaryEvolution = valueSet('NO', 'MEDIUM', 'HIGH');
export type SalaryEvolution = ValueOf<typeof SalaryEvolution>;

export const TrackingOperationType = valueSet(
  'VOLUNTARY_PAYMENT',
  'MANDATORY_PROFIT_SHARING',
  'COMPLEMENTARY_PROFIT_SHARING',
  'ADDITIONAL_INVESTMENT',
  'TIME_SAVING_ACCOUNT',
  'COMPULSORY_CONTRIBUTION',
);
export type TrackingOperationType = ValueOf<typeof TrackingOperationType>;

export const TrackingOperationStatus = valueSet('INCOMPLETE', 'REMINDER', 'DONE');
export type TrackingOperationStatus = ValueOf<typeof TrackingOperationStatus>;

export const RetirementDemandStatus = valueSet('UNDER_REVIEW', 'VALIDATED', 'REFUSED');
export type RetirementDemandStatus = ValueOf<typeof RetirementDemandStatus>;

/** Who keeps a life-annuity product: the keeper, one of its two insurers, or somebody else. */
export const LifeAnnuityAccountManager = valueSet('KVO', 'BRQ', 'BRV', 'OTHER');
export type LifeAnnuityAccountManager = ValueOf<typeof LifeAnnuityAccountManager>;
