import type { RedemptionDemand } from '@core/models/redemption';
import { type ValueOf, valueSet } from '@core/models/value-set';

/** The course: available savings, or blocked ones that are released early. */
export type RedemptionType = RedemptionDemand['type'];

/** How a part of the savings is asked: as one amount, or fund by fund. */
export const RedemptionMode = { SIMPLIFIED: 0, DETAILED: 1 } as const;
export type RedemptionMode = ValueOf<typeof RedemptionMode>;

export const RedemptionDemandAction = valueSet('EDIT', 'COMPLETE', 'DELETE', 'DELETE_FLOOR_VALUE');
export type RedemptionDemandAction = ValueOf<typeof RedemptionDemandAction>;
