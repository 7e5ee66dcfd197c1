/** The steps of a transfer; each value is the key of its name. */
export const TransferableProductsStep = {
  CHOICE: 'page.transferable-products.steps.choice',
  ALLOCATION: 'page.transferable-products.steps.allocation',
  SYNTHESIS: 'page.transferable-products.steps.synthesis',
} as const;

export const TRANSFER_STEPS = Object.values(TransferableProductsStep).map((step) => ({
  id: step,
  label: step,
}));
