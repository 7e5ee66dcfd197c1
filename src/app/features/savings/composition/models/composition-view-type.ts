/** The two tabs of the composition page, and the route parameter that names one. */
export const CompositionViewType = { PRODUCT: 'product', FUND: 'fund', TYPE: 'type' } as const;
