/** In the order of the page's address. */
export const HOW_TO_FUND_FLAGS = [
  'hasMandatoryProfitSharing',
  'hasComplementaryProfitSharing',
  'hasAuthorization',
  'hasDayOff',
] as const;

/** The ways in which the employee can put money into an empty account. */
export type HowToFundMyAccountOptions = Record<(typeof HOW_TO_FUND_FLAGS)[number], boolean>;
