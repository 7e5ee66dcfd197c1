/**
 * One path, a top-level segment with no children here.
 */
export const FundsRoute = { FUNDS: 'funds' } as const;
