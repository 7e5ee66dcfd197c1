/*
 * Paths of the transferable products operation, relative and, with `_FULL`, complete. Keys and
 * segments can differ slightly: `ISSUING_DETAILS_OPTION_CHOICE_FULL` ends in
 * `issuing-detailed-option-choice`, so take the path from the key and do not spell it out.
 */
import { fullPaths } from './full-paths';

export const TransferableProductsRoute = {
  ROOT: 'operations/transferable-products',
  ...fullPaths('operations/transferable-products', '_FULL', {
    HOME: 'home',
    ISSUING_PRODUCT_CHOICE: 'issuing-product-choice',
    ISSUING_OPTION_CHOICE: 'issuing-option-choice',
    ISSUING_DETAILS_OPTION_CHOICE: 'issuing-detailed-option-choice',
    FLOOR_VALUE: 'floor-value',
    FLOOR_VALUE_ABOUT: 'floor-value/about',
    RECEIVING_PRODUCT_CHOICE: 'receiving-product-choice',
    RECEIVING_OPTION_CHOICE: 'receiving-option-choice',
    DIRECTED_SCHEME: 'directed-scheme',
    SYNTHESIS: 'synthesis',
    END: 'end',
    BREVALT: 'brevalt',
  }),
} as const;
