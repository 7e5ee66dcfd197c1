import { ASSETS_CLASS_COLOR_KEYS } from '@core/models/assets-class-color-keys';

interface Holder<O> {
  investmentOptions?: readonly O[] | null;
}
interface Compartment<O> extends Holder<O> {
  subCompartments?: readonly Holder<O>[] | null;
}
/** A plan whose compartments hold options themselves, or split into sub-compartments that do. */
export interface ProductWithOptions<O> {
  compartments?: readonly Compartment<O>[] | null;
}

interface Option {
  type?: string;
}
interface WithAvailabilities<A> {
  availabilities?: readonly A[] | null;
}
interface OptionWithAvailabilities<A> extends Option, WithAvailabilities<A> {
  /** Of a directed scheme. */
  adhesionFundList?: readonly WithAvailabilities<A>[] | null;
}
const isDirectedScheme = ({ type }: Option): boolean => type === 'DIRECTED_SCHEME';

/** Traverses plans, always in the keeper's order. */
export class ProductHelper {
  static readonly RSP = 'RSP';
  static readonly PEE = 'PEE';
  static readonly PEE_LT = 'PEE LT';
  static readonly PEI = 'PEI';
  static readonly PER = 'PER';
  static readonly PERCO = 'PERCO';
  static readonly PERCOL = 'PERCOL';
  static readonly PERCOI = 'PERCOI';
  static readonly PEAG = 'PEAG';
  static readonly PEG = 'PEG';
  static readonly BCA = 'BCA';
  /** Stands where interest-bearing holdings, which are no fund, would have the id of one. */
  static readonly BCA_ID = 0;

  /** Without a filter all options, else directed schemes only or all others. */
  static getFundsFromProducts<O extends Option>(
    products: readonly ProductWithOptions<O>[] | null | undefined,
    directedSchemes?: boolean,
  ): O[] {
    return (products ?? [])
      .flatMap(({ compartments }) => compartments ?? [])
      .flatMap((compartment) => [compartment, ...(compartment.subCompartments ?? [])])
      .flatMap(({ investmentOptions }) => investmentOptions ?? [])
      .filter((option) => directedSchemes === undefined || isDirectedScheme(option) === directedSchemes);
  }

  /** Every option but directed schemes with its plan. A compartment that is split gives what its parts hold. */
  static getFundsWithProductFromProducts<O extends Option, P extends ProductWithOptions<O>>(
    products: readonly (P & ProductWithOptions<O>)[] | null | undefined,
  ): { product: P; fund: O }[] {
    return (products ?? []).flatMap((product) =>
      (product.compartments ?? [])
        .flatMap((compartment): readonly Holder<O>[] =>
          compartment.subCompartments?.length ? compartment.subCompartments : [compartment],
        )
        .flatMap(({ investmentOptions }) => investmentOptions ?? [])
        .filter((fund) => !isDirectedScheme(fund))
        .map((fund) => ({ product, fund })),
    );
  }

  static getAvailabilitiesFromSaving<A>(
    saving: { items?: readonly ProductWithOptions<OptionWithAvailabilities<A>>[] | null } | null | undefined,
  ): A[] {
    return ProductHelper.getAvailabilitiesFromProducts(saving?.items);
  }

  static getAvailabilitiesFromProducts<A>(
    products: readonly ProductWithOptions<OptionWithAvailabilities<A>>[] | null | undefined,
  ): A[] {
    return ProductHelper.getAvailabilitiesFromFunds(ProductHelper.getFundsFromProducts(products));
  }

  /** Those of a directed scheme's funds stand in for its own. */
  static getAvailabilitiesFromFunds<A>(
    options: readonly OptionWithAvailabilities<A>[] | null | undefined,
  ): A[] {
    return (options ?? [])
      .flatMap((option) => (option.availabilities?.length ? [option] : (option.adhesionFundList ?? [])))
      .flatMap(({ availabilities }) => availabilities ?? []);
  }

  static getAssetsClassColorKeys(): typeof ASSETS_CLASS_COLOR_KEYS {
    return ASSETS_CLASS_COLOR_KEYS;
  }

  /** An interest-bearing account that the company keeps, and nothing else. */
  static productIsBCA(product: (ProductWithOptions<Option> & { code?: string }) | null | undefined): boolean {
    const options = product?.compartments?.[0]?.investmentOptions;
    return product?.code === 'RSP' && options?.length === 1 && options[0]?.type === 'BCA';
  }

  static isMonoProduct(products: readonly { code?: string }[] | null | undefined): boolean {
    return !!products?.length && products.every(({ code }) => code === products[0]?.code);
  }
}
