/*
 * Pairs each constant set of values with a type of the same name, so one import gives both the
 * values and the type that `PeriodicControlCardFactory.buildCard` switches on.
 */
import { ValueOf, valueSet } from '@core/models/value-set';

export const ConnectionAndSecurityAction = valueSet(
  'UPDATE_PERSONAL_EMAIL_CLICK',
  'UPDATE_RESCUE_EMAIL_CLICK',
  'UPDATE_SECURITY_CLICK',
  'UPDATE_MOBILE_CLICK',
  'UPDATE_PASSWORD_CLICK',
  'UPDATE_SECRET_QUESTION_CLICK',
);
export type ConnectionAndSecurityAction = ValueOf<typeof ConnectionAndSecurityAction>;

export const PeriodicControlCardKind = {
  PERSONAL_MOBILE_PHONE: 0,
  PERSONAL_EMAIL: 1,
  RESCUE_EMAIL: 2,
} as const;
export type PeriodicControlCardKind = ValueOf<typeof PeriodicControlCardKind>;
