/**
 * The same path as `ProfileRoute.TAX_INFORMATION_LINK`; change both together.
 */
export const TaxInformationRoute = { TAX_INFORMATION: 'tax-information' } as const;
