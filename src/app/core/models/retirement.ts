import type { Amount } from './common';
import type {
  ActionPlanSimulationMode,
  ActionPlanStatus,
  CareerCompleteness,
  EmploymentSector,
  EvolutionRate,
  PaymentFrequency,
  PlannedPaymentType,
  SalaryEvolution,
  SalaryType,
  TrackingOperationStatus,
  TrackingOperationType,
} from './retirement-values';

export interface SalaryRecord {
  amount?: Amount;
  type?: SalaryType;
  periodicity?: PaymentFrequency;
  evolutionRate?: SalaryEvolution;
}

export interface SaverRecord {
  birthDate?: string;
  childrenNumber?: number;
}

export interface WorkingPeriodRecord {
  startDate?: string;
  endDate?: string;
  status?: CareerCompleteness;
  sector?: EmploymentSector;
  incomeAmount?: Amount;
  employer?: string;
  /** Sent with a career that the app has estimated. */
  quarters?: number;
}

export interface CareerRecord {
  startDate?: string;
  inseeSocioprofessionalCategoryLabel?: string;
  currentSalary?: SalaryRecord;
  estimatedLastSalary?: SalaryRecord | null;
  /** Quarters of a year that count for the pension. */
  earnedQuarters?: number | null;
  missingQuarters?: number | null;
  workingPeriods?: WorkingPeriodRecord[] | null;
  /** Day of the career statement. */
  individualStatementSituationDate?: string;
  /** On the career statement, not on what the employee told. */
  basedOnRIS?: boolean;
}

export interface PensionPlanRecord {
  amount?: Amount;
  monthlyBonusAmount?: Amount;
  monthlyMalusAmount?: Amount;
  malusYears?: number;
}

/** The pension of those who stop at this age. */
export interface PensionAtAgeRecord {
  age: number;
  pensionAmount?: Amount;
  periodicity: PaymentFrequency;
  basicPlan?: PensionPlanRecord | null;
  complementaryPlan?: PensionPlanRecord | null;
}

export interface PensionSimulationRequest {
  saver: SaverRecord;
  careerInformation: CareerRecord;
  individualStatementSituationFileId?: string;
}

export interface PensionSimulationRecord {
  careerInformation: CareerRecord;
  legalRetirementAge: number;
  fullRateRetirementAge: number;
  pensionSimulations?: PensionAtAgeRecord[];
}

export interface LifeAnnuityRecord {
  amount?: Amount;
  periodicity: PaymentFrequency;
}

export interface PlannedPaymentRecord {
  type: PlannedPaymentType;
  amount?: Amount;
  periodicity: PaymentFrequency;
}

interface ActionPlanGoal {
  goalCapital?: Amount;
  /** Present when the employee aims at an income for life. */
  goalLifeAnnuities?: LifeAnnuityRecord | null;
  status?: ActionPlanStatus;
  hasSubscribedToNotifications?: boolean;
  savingsEvolutionRate?: EvolutionRate;
  /** What stays out of the plan. */
  unallocableSavings?: Amount | null;
}

export interface ActionPlanRequest extends ActionPlanGoal {
  effortToSave?: { employeeSaving: Amount; plannedPayments: PlannedPaymentRecord[] } | null;
}

export interface ProjectedValueRecord {
  projectedAmount?: Amount;
  projectedLifeAnnuity?: LifeAnnuityRecord;
}

export interface ActionPlanRecord extends ActionPlanGoal {
  effortToSave?: {
    employeeSavingProjectedValorisation?: ProjectedValueRecord;
    plannedPayments?: PlannedPaymentRecord[];
  };
  modificationDate?: string;
}

/** When and on how much the employee wants to retire, as they save it. */
export interface RetirementProjectRequest {
  saver: SaverRecord;
  careerInformation: CareerRecord;
  /** The age that they have chosen. */
  pensionSimulation?: PensionAtAgeRecord;
  actionPlan?: ActionPlanRequest | null;
}

export interface RetirementProjectRecord extends PensionSimulationRecord {
  saver: SaverRecord;
  pensionSimulation?: PensionAtAgeRecord;
  actionPlan?: ActionPlanRecord;
}

export interface ActionPlanSimulationRequest {
  actionPlan: ActionPlanRequest | null;
  retirementAge?: number;
  simulationMode?: ActionPlanSimulationMode | null;
}

/** What a plan will have brought by the day of retirement. */
export interface ActionPlanSimulationRecord {
  effortToSave?: {
    employeeSavingProjectedValorisation?: ProjectedValueRecord;
    plannedPaymentsProjectedValorisation?: ProjectedValueRecord;
    plannedPayments: Pick<PlannedPaymentRecord, 'amount' | 'periodicity'>[];
  };
  requiredMonthlyInvestment?: Amount;
}

export interface GoalCapitalRequest {
  retirementAge?: number;
  goalLifeAnnuities: LifeAnnuityRecord;
}

export interface RetirementSituation {
  savingsAmount?: Amount;
  lifeAnnuity?: { amount?: Amount };
  performanceAmount?: Amount;
  investmentsTotalAmount?: Amount;
}

/** Where a validated plan stands, beside where it should. */
export interface RetirementFollowUp {
  operations?: {
    type: TrackingOperationType;
    status: TrackingOperationStatus;
    currentAmount?: Amount;
    expectedAmount?: Amount;
  }[];
  situationsComparison?: { current?: RetirementSituation; expected?: RetirementSituation };
}

export interface RetirementDemandRequest {
  retirementDate?: string;
  fileId: string;
}

export interface RetirementDemand {
  id: string;
  date?: string;
  retirementDate?: string;
  status?: string;
  /** In Base64. */
  fileId?: string;
}

export interface LifeAnnuityProductRecord {
  displayableProductCode: string;
  accountManagerCompany?: { code: string };
  lifeAnnuityManagerCompany?: { code: string };
  partnerContractIds?: string[];
  documents?: { code: string; url: string }[];
}
