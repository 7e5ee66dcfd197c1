/** What the app keeps on the device, by name. */
export const StorageKey = {
  VISITED_ROUTE: 'ngx_visitedRoutes',
  ALLOW_BIOMETRICS: 'ngx_allowBiometrics',
  ONBOARDING_DONE: 'ngx_onBoardingDone',
  EMAIL_OR_SERVER_CODE: 'ngx_emailOrServerCode',
  COMPANY_NUMBER: 'ngx_companyNumber',
  CARD_REDIRECT: 'ngx_cardRedirect',
  TIMELINE_REDIRECT: 'ngx_timeline_id',
  LOGOUT: 'ngx_logout',
  /** The identity service may still know the employee who has logged out. */
  LOGOUT_PENDING: 'ngx_logout_pending',
  CHANGE_ACCOUNT: 'ngx_change_account',
  NEWS_READ: 'ngx_news_read',
  RATE_STORE: 'ngx_rate_store',
  INIT_TRANSACTIONS_FROM_INVESTMENT: 'ngx_init_transactions_from_investment',
  REDEMPTION: 'ngx_redemption',
  CET: 'ngx_cet',
  HELP_FIRST_REQUEST_ONBOARDING: 'request_created',
  CONTACT_FORM_TOPIC: 'contact_form_topic',
  OPERATION_HISTORY_FINISHED_FILTER: 'operation_finished_filter',
  LCBFT: 'ngx_lcbft',
  KYC: 'ngx_kyc',
} as const;
