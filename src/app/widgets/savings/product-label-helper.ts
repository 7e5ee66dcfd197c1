/**
 * Builds the title of a plan from its code and label; the label for a fund's details only picks
 * the fields and passes them on.
 */
type Text = string | null | undefined;

export class ProductLabelHelper {
  /** "PEE - Plan d’épargne entreprise", or what there is of it. */
  static formatProductTitle(code: Text, displayableCode: Text, displayableLabel: Text): string {
    // `||` rather than `??`, so an empty displayable code also falls back to `code`.
    const shownCode = displayableCode || code;
    if (shownCode && displayableLabel) return `${shownCode} - ${displayableLabel}`;
    return displayableLabel || shownCode || '';
  }

  static getFundDetailProductLabel(
    fund:
      | { productCode?: Text; displayableProductCode?: Text; displayableProductLabel?: Text }
      | null
      | undefined,
  ): string {
    return ProductLabelHelper.formatProductTitle(
      fund?.productCode,
      fund?.displayableProductCode,
      fund?.displayableProductLabel,
    );
  }
}
