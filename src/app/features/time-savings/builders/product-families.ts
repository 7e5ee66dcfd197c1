/*
 * Groups products into families, and rebuilds the tree of families, products and options with
 * other days, shares, dates or estimates. The `with…` and `without…` functions return new options
 * and leave those they are given untouched, so callers must use the result. Shares and dates go
 * through `mapProducts`, while estimates are handled family by family. `withEntriesOf` chains
 * `withDays` and `withShares`, and relies on `canBeFilled` to tell which lines may still take a
 * share.
 */
import { pick } from 'es-toolkit';
import { ObjectUtils } from '@core/helpers/object-utils';
import type {
  CetEstimates,
  CetInterrogationOption,
  CetInterrogationOptions,
  CetInterrogationProduct,
  CetInvestableDaysType,
  CetProductFamily,
} from '../models/cet';

/** Families come in the order of their first product. */
export const groupByFamily = (products: readonly CetInterrogationProduct[]): CetProductFamily[] =>
  Array.from(
    ObjectUtils.groupBy(products, ({ family }) => family),
    ([family, ofFamily]) => ({ family, products: ofFamily }),
  );

/**
 * Keeps the order and the number of families and products. `change` must return a product, since
 * nothing is filtered out here.
 */
export const mapProducts = (
  families: readonly CetProductFamily[],
  change: (product: CetInterrogationProduct) => CetInterrogationProduct,
): CetProductFamily[] => families.map((family) => ({ ...family, products: family.products.map(change) }));

/** The same product in other options. */
export const findProduct = (
  { productFamilies }: CetInterrogationOptions,
  { family, id }: CetInterrogationProduct,
): CetInterrogationProduct | undefined =>
  productFamilies.find((one) => one.family === family)?.products.find((one) => one.id === id);

/** An option for which `shareOf` gives nothing keeps its share. */
export const withShares = (
  options: CetInterrogationOptions,
  shareOf: (option: CetInterrogationOption, product: CetInterrogationProduct) => number | undefined,
): CetInterrogationOptions => ({
  ...options,
  productFamilies: mapProducts(options.productFamilies, (product) => ({
    ...product,
    options: product.options.map((option) => ({
      ...option,
      value: shareOf(option, product) ?? option.value,
    })),
  })),
});

/** A day type for which `daysOf` gives nothing keeps its days. */
export const withDays = (
  options: CetInterrogationOptions,
  daysOf: (daysType: CetInvestableDaysType) => number | undefined,
): CetInterrogationOptions => ({
  ...options,
  investableDaysTypes: options.investableDaysTypes.map((daysType) => {
    const quantityToTransfer = daysOf(daysType);
    // Only undefined means "nothing given": 0 is a real entry and replaces the days held.
    if (quantityToTransfer === undefined) return daysType;
    return {
      ...daysType,
      quantityToTransfer,
      card: daysType.card && { ...daysType.card, quantityToTransfer },
    };
  }),
});

/**
 * Days and shares laid over other options of the same interrogation. A share on a line that has closed since is left
 * out: it could be neither seen nor changed.
 */
export const withEntriesOf = (
  entered: CetInterrogationOptions,
  options: CetInterrogationOptions,
): CetInterrogationOptions => {
  // Days are matched by day type id. A type that was not in `entered` gives undefined and so keeps
  // the days of `options`.
  const withEnteredDays = withDays(
    options,
    ({ id }) => entered.investableDaysTypes.find((one) => one.id === id)?.quantityToTransfer,
  );
  // The line is judged by the new options, not by the entered ones. If 40 was entered on an option
  // that now has a `directedSchemeDisabledMessage`, the result is undefined and the value in
  // `options` stays.
  return withShares(withEnteredDays, (option, product) =>
    canBeFilled(option, product)
      ? findProduct(entered, product)?.options.find(({ id }) => id === option.id)?.value
      : undefined,
  );
};

/** A date given to a plan that its scheme doesn't manage: the API's options keep silent about it. */
export const withGivenDates = (
  held: CetInterrogationOptions,
  options: CetInterrogationOptions,
): CetInterrogationOptions => ({
  ...options,
  productFamilies: mapProducts(options.productFamilies, (product) => {
    const former = findProduct(held, product);
    // Managed means that one of the former options has a scheme id and no disabled message. A
    // product that was not held before counts as not managed.
    const wasManaged = former?.options.some(
      ({ directedSchemeId, directedSchemeDisabledMessage }) =>
        directedSchemeId && !directedSchemeDisabledMessage,
    );
    // A date in the new options wins over the held one, which only fills a gap.
    return wasManaged
      ? product
      : { ...product, retirementDate: product.retirementDate ?? former?.retirementDate };
  }),
});

/**
 * Limits the copy to these two estimates, so that spreading a held family can't bring back its old
 * products. The default covers a family that isn't held.
 */
const estimatesOf = (holder: CetEstimates = {}): CetEstimates =>
  pick(holder, ['globalEmployerContributionSimulation', 'computedEmployerContributionSimulation']);

/**
 * Lays the held estimates over fresh options, with families matched by name. The total is copied
 * even when it is undefined, so it then clears the one in `options`.
 */
export const withEstimatesOf = (
  held: CetInterrogationOptions,
  options: CetInterrogationOptions,
): CetInterrogationOptions => ({
  ...options,
  ...estimatesOf(held),
  totalEmployerContributionSimulationAmount: held.totalEmployerContributionSimulationAmount,
  productFamilies: options.productFamilies.map((family) => ({
    ...family,
    ...estimatesOf(held.productFamilies.find((one) => one.family === family.family)),
  })),
});

/**
 * Clears the global estimate on the options and on each family together, and leaves the computed
 * one and the total amount.
 */
export const withoutGlobalEstimates = (options: CetInterrogationOptions): CetInterrogationOptions => ({
  ...options,
  globalEmployerContributionSimulation: undefined,
  productFamilies: options.productFamilies.map((family) => ({
    ...family,
    globalEmployerContributionSimulation: undefined,
  })),
});

/**
 * The total amount is cleared along with the computed estimates, whereas `withoutGlobalEstimates`
 * keeps it.
 */
export const withoutComputedEstimates = (options: CetInterrogationOptions): CetInterrogationOptions => ({
  ...options,
  computedEmployerContributionSimulation: undefined,
  totalEmployerContributionSimulationAmount: undefined,
  productFamilies: options.productFamilies.map((family) => ({
    ...family,
    computedEmployerContributionSimulation: undefined,
  })),
});

/** Whether the options step draws a line for it. */
export const hasLine = ({ type, directedSchemeHide }: CetInterrogationOption): boolean =>
  type === 'FUND' || type === 'ART83' || (type === 'DIRECTED_SCHEME' && !directedSchemeHide);

/**
 * Stricter than `hasLine`: a scheme with a disabled message can still have its line drawn, but
 * takes no share. A disabled product closes all its options.
 */
export const canBeFilled = (option: CetInterrogationOption, product: CetInterrogationProduct): boolean =>
  !product.disabled && hasLine(option) && !option.directedSchemeDisabledMessage;
