/**
 * Complete paths under `alert`, which has no key of its own.
 */
export const FundAlertRoute = {
  CREATE_ALERT: 'alert/create',
  UPDATE_ALERT: 'alert/update',
  HELP_ALERT: 'alert/help',
} as const;
