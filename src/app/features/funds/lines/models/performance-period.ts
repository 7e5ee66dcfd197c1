import type { FundPerformances } from '../../models/fund-by-fcp';

/** The periods of past performance, in years, in the order shown. */
export const PERFORMANCE_PERIODS = ['one', 'three', 'five'] as const;
export type PerformancePeriod = (typeof PERFORMANCE_PERIODS)[number];

/** In percent; a period without a value has no performance. */
export type PerformanceValues = Partial<Record<PerformancePeriod, number | null>>;

export const performanceValuesOf = (performances: FundPerformances | undefined): PerformanceValues => ({
  one: performances?.percentagePerformance1year,
  three: performances?.percentagePerformance3years,
  five: performances?.percentagePerformance5years,
});
