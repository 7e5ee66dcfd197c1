import type { Dayjs } from 'dayjs';
import type { BcaInterestMode } from '@core/models/saving-values';

/** The interest of the blocked current account (BCA), in euros. */
export interface BcaDetailVm {
  bcaAmount: number;
  cutoffDateOfSimpleInterests: Dayjs;
  periods: BcaPeriodVm[];
  totalOfSimpleInterest?: number;
}

export interface BcaPeriodVm {
  interestsTreatment?: BcaInterestMode;
  /** 0 unless the interest is capitalised. */
  interestsAlreadyCapitalized: number;
  cutoffDateOfCapitalizedInterests?: string;
  cutoffDateOfSimpleInterests: Dayjs;
  interestRate?: number;
  amountOfSimpleInterests: number;
  initialCapital: number;
  /** "2021" or "2021/2022". */
  exerciceDate: string;
  total: number;
}
