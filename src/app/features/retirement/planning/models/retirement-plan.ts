import type { Dayjs } from 'dayjs';
import type { Amount } from '@core/models/common';
import type {
  ActionPlanStatus,
  CareerCompleteness,
  EmploymentSector,
  EvolutionRate,
  PaymentFrequency,
  PlannedPaymentType,
  RetirementPlanningProfessionalClass,
  SalaryEvolution,
  SalaryType,
  TrackingOperationStatus,
  TrackingOperationType,
} from '@core/models/retirement-values';
import type { RetirementObjectiveType } from './retirement-values';

/** The employee's plan for their retirement. Plain numbers are euros. It grows with the steps that they pass. */
export interface RetirementProjectVM {
  saver?: SaverInformationVM;
  careerHistory?: CareerHistoryVM | null;
  retirementSimulation?: RetirementSimulationVM;
  /** The age that they chose to retire at. */
  pensionSimulation?: PensionSimulationVM | null;
  actionPlan?: ActionPlanVM | null;
}

export interface SaverInformationVM {
  birthDate?: Dayjs;
  childrenNumber?: number;
  careerStartDate?: Dayjs;
  socioprofessionalCategory?: RetirementPlanningProfessionalClass;
  salary?: SalaryVM;
  /** Worked out by the simulation. */
  estimatedLastSalary?: SalaryVM;
}

export interface SalaryVM {
  amount?: number;
  type?: SalaryType;
  periodicity?: PaymentFrequency;
  evolutionRate?: SalaryEvolution;
}

export interface CareerStatementVM {
  /** As the upload zone holds it. */
  fileModel?: { file: File };
  /** Once it has been sent. */
  fileId?: string;
}

export interface CareerHistoryVM {
  earnedQuarters?: number;
  missingQuarters?: number;
  periods: CareerPeriodVM[];
  statementDate?: Dayjs | null;
}

export interface CareerPeriodVM {
  startDate: Dayjs;
  endDate: Dayjs;
  status?: CareerCompleteness;
  sector?: EmploymentSector;
  incomeAmount?: Amount;
  employer?: string;
}

/** Fills the time of a period on the other sector's row of the career chart. */
export type CareerPeriodGraphVM = Pick<CareerPeriodVM, 'startDate' | 'endDate' | 'sector'>;

export interface RetirementSimulationVM {
  legalRetirementAge: number;
  fullRateRetirementAge: number;
  estimatedLastMonthSalary?: number;
  /** On the career statement. */
  basedOnRIS?: boolean;
  /** By rising age. */
  pensionSimulations?: PensionSimulationVM[];
  maxPensionAmount?: number;
}

export interface PensionSimulationVM {
  age: number;
  pension: PensionVM;
}

export interface PensionVM {
  amount: Amount;
  periodicity: PaymentFrequency;
  basicPlan?: PensionPlanVM | null;
  complementaryPlan?: PensionPlanVM | null;
}

export interface PensionPlanVM {
  amount?: Amount;
  /** A month. */
  bonusAmount?: Amount;
  malusAmount?: Amount;
  malusYears?: number;
}

/** What the employee aims at, and what they do for it. */
export interface ActionPlanVM {
  type?: RetirementObjectiveType;
  goalCapital?: number;
  goalLifeAnnuities?: AnnuityAmountVM;
  /** Absent while the plan is edited. */
  status?: ActionPlanStatus;
  hasSubscribedToNotifications?: boolean;
  effortToSave?: EffortToSaveVM | null;
  evolutionRate?: EvolutionRate;
  modificationDate?: Dayjs | null;
  /** What stays out of the plan. */
  unallocableSavingAmount?: number;
}

export interface AnnuityAmountVM {
  amount?: number;
  periodicity: PaymentFrequency;
}

export interface EffortToSaveVM {
  /** What the present savings will be worth. */
  savingAmount?: number;
  plannedPayments: PlannedPaymentVM[];
  yearlyInvestment: number;
}

/** The id of a payment that is still to be planned. */
export const NO_ID = -1;

export interface PlannedPaymentVM {
  /** Tells the payments of one plan apart; never sent. */
  id: number;
  type: PlannedPaymentType;
  amount: Amount;
  periodicity: PaymentFrequency;
  isPeriodicityEditable: boolean;
}

/** What a plan will have brought by the day of retirement. */
export interface ActionPlanSimulationVM {
  savingAmount?: number;
  savingLifeAnnuity?: AnnuityAmountVM;
  plannedPaymentsProjectedValorisation?: number;
  plannedPaymentsLifeAnnuity?: AnnuityAmountVM;
  /** What is still missing, a month. */
  requiredMonthlyInvestment?: number;
  /** A year. */
  plannedPaymentsAmount: number;
}

/** Proposes to aim at what the plan will reach. */
export interface ObjectiveAdjustmentRequest {
  objectiveType: RetirementObjectiveType;
  initialGoalAmount: number;
  projectedAmount: number;
  dialogOptions: { title: string; content: string; confirmLabel: string; declineLabel: string };
}

export interface ActionPlanFormValidation {
  unallocableValid: boolean;
  futureSavingValid: FutureSavingValidationState[];
}

export interface FutureSavingValidationState {
  /** Of a planned payment. */
  id: number;
  valid: boolean;
}

/** Where a validated plan stands, beside where it should. */
export interface RetirementProjectTrackingVM {
  actions: TrackedAction[];
  currentAmount?: number | null;
  currentLifeAnnuityAmount?: number | null;
  currentPerformanceAmount?: number | null;
  currentInvestedAmount?: number | null;
  expectedAmount?: number | null;
  expectedLifeAnnuityAmount?: number | null;
  expectedPerformanceAmount?: number | null;
  expectedInvestedAmount?: number | null;
}

export interface TrackedAction {
  type: TrackingOperationType;
  status: TrackingOperationStatus;
  currentAmount?: number | null;
  expectedAmount?: number | null;
}

export const getActionOfType = (
  { actions }: RetirementProjectTrackingVM,
  type: TrackingOperationType,
): TrackedAction | undefined => actions.find((action) => action.type === type);
