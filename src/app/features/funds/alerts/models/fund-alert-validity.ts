import { ValueOf, valueSet } from '@core/models/value-set';

/** How long an alert lasts, in the order offered. */
export const FundAlertValidity = valueSet('ONE_MONTH', 'THREE_MONTH', 'SIX_MONTH', 'YEAR', 'CUSTOM');
export type FundAlertValidity = ValueOf<typeof FundAlertValidity>;
