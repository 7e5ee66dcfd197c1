import { ValueOf, valueSet } from './value-set';

/** Who plans the retirement with the employee: the keeper itself, or its partner. */
export const PartnerServiceType = valueSet('SORVIK', 'PENSEVIA');
export type PartnerServiceType = ValueOf<typeof PartnerServiceType>;

/** What an employee answers before choosing funds; the next step follows from it. */
export const InvestorProfileState = valueSet('HAS_NO_PROFILE', 'HAS_SCORED_PROFILE', 'HAS_NO_SCORED_PROFILE');
export type InvestorProfileState = ValueOf<typeof InvestorProfileState>;
