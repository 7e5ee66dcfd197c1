import type { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { ValueOf, valueSet } from '@core/models/value-set';

/** Section names; `ProfileRoute.parse` gives the page of each. */
export const ProfileCardLink = valueSet(
  'PROFILE',
  'BANK_DETAILS',
  'PERSONAL_DETAILS',
  'CONNECTION_AND_SECURITY',
  'SUBSCRIPTIONS',
  'TAX_INFORMATION',
  'INVESTOR_PROFILE',
);
export type ProfileCardLink = ValueOf<typeof ProfileCardLink>;

export interface ProfileCard {
  icon: string;
  /** Translation key. */
  label: string;
  link: ProfileCardLink;
  hasWarning?: boolean;
  /** Logged at the tap; most pages log their own when they open. */
  logMobileFeatureCode?: MobileLogFeatureCode;
}
