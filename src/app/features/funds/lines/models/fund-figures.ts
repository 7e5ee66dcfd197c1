import { ContextUnit } from '@core/models/context-unit';
import type { FundByFcp } from '../../models/fund-by-fcp';

/** The employee's holding: its value in euros, or its units for any other unit. */
export const holdingIn = (
  unit: ContextUnit | undefined,
  fund: Partial<Pick<FundByFcp, 'amount' | 'shares'>> | null | undefined,
): number => (unit === ContextUnit.EUR ? fund?.amount : fund?.shares) ?? 0;

/** The steps of the regulatory risk scale. */
export const RISK_LEVELS: readonly number[] = [1, 2, 3, 4, 5, 6, 7];
export const HIGHEST_RISK_LEVEL = RISK_LEVELS.length;

export const isRiskLevel = (level: number | null | undefined): level is number =>
  typeof level === 'number' && level >= 1 && level <= HIGHEST_RISK_LEVEL;
