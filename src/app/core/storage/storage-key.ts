/** The keys of local and session storage. */
export const StorageKey = {
  VISITED_ROUTE: 'ngx_visitedRoutes',
  ALLOW_BIOMETRICS: 'ngx_allowBiometrics',
  ONBOARDING_DONE: 'ngx_onBoardingDone',
  EMAIL_OR_SERVER_CODE: 'ngx_emailOrServerCode',
  COMPANY_NUMBER: 'ngx_companyNumber',
  CARD_REDIRECT: 'ngx_cardRedirect',
  TIMELINE_REDIRECT: 'ngx_timeline_id',
  LOGOUT: 'ngx_logout',
  /** From a logout until somebody signs in on the identity service's page: its cookie may have survived. */
  FRESH_SIGN_IN_REQUIRED: 'ngx_fresh_sign_in_required',
  /** State and code verifier of a redirect sign-in, while the page is away at the identity service. */
  SIGN_IN_PROOF: 'ngx_sign_in_proof',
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
  DONLUMO_DIALOG: 'donlumo_dialog',
} as const;

/** The session entries that belong to one account; a logout and an account change remove them. */
export const EMPLOYEE_FLAGS = [
  StorageKey.CARD_REDIRECT,
  StorageKey.KYC,
  StorageKey.LCBFT,
  StorageKey.CET,
  StorageKey.DONLUMO_DIALOG,
  StorageKey.HELP_FIRST_REQUEST_ONBOARDING,
] as const;
