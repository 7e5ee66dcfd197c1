import * as caseRules from './case-rules';
import * as constants from './constants';
import * as placementRules from './placement-rules';
import * as recapRules from './recap-rules';

/** The pure rules of a demand, and the feature's constants. */
export const RedemptionRules = { ...constants, ...placementRules, ...caseRules, ...recapRules } as const;
