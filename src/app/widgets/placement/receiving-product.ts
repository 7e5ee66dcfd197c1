import type { DateInput } from '@core/helpers/date-helper';

/** What the list of products reads of a plan that savings can be placed in. */
export interface ReceivingProduct {
  title: string;
  displayableCode?: string;
  /** Cannot receive anything now. */
  disabled?: boolean;
  /** Of all its options. */
  value: number;
  blockingPeriodYears?: number;
  blockingPeriodRetirement?: boolean;
  options: readonly PlacementOption[];
  directedSchemeId?: string;
  isInsurance?: boolean;
  /** The insurer keeps the retirement date. */
  insuranceDisplay?: boolean;
  retirementDate?: DateInput;
  retirementDateLabel?: string;
}

export interface PlacementOption {
  value: number;
  label?: string;
  /** Has the name when there is no label. */
  fundDetail?: { title: string };
}
