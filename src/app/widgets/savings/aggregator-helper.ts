/*
 * Answers questions about the partners and additional products of an employee, and completes
 * partner links with the address of the current page. The methods are static and leave their input
 * unchanged; a missing list gives false or undefined. `getBudgetInsightAggregator` uses the two
 * URL builders, and the status check filters through `getAggregatedProducts` first.
 */
import {
  AdditionalProductId,
  AdviceStatus,
  type AggregatedAccountSource,
  type AggregatedDataSourceCode,
  AggregatorId,
} from '@core/models/aggregation-values';
import type { AdditionalProduct, AggregatorEntry } from '@core/models/distribution';

const RETURN_ADDRESS = 'redirect_uri=';

type Maybe<T> = readonly T[] | null | undefined;

/** Savings that the employee holds elsewhere and shows here, through partners. */
export class AggregatorHelper {
  /**
   * Also the filter of `getAggregatedProducts`: an id added here is let through there.
   */
  static readonly AGGREGATED_PRODUCT_ID = {
    ARTICLE83: AdditionalProductId.BRQAGGREGATION,
    BUDGET_INSIGHT: AdditionalProductId.AGGREGATION,
  } as const;

  /**
   * Partial, so a lookup can give undefined for a source without a code.
   */
  static readonly AGGREGATOR_CODE_FROM_SOURCE: Readonly<
    Partial<Record<AggregatedAccountSource, AggregatedDataSourceCode>>
  > = { BI: 'BI_WEALTH', BRQ: 'BRQ_ART83' };

  /** With addresses that lead back to the page on screen. */
  static getBudgetInsightAggregator(aggregators: Maybe<AggregatorEntry>): AggregatorEntry | undefined {
    const aggregator = aggregators?.find(({ id }) => id === AggregatorId.BUDGET_INSIGHT);
    if (!aggregator) return undefined;
    // Encoded, so that a `?` or `&` in the page's own address does not end the parameter.
    const here = encodeURIComponent(window.location.href);
    const { enrollmentUrl, modificationUrl } = aggregator;
    // A copy, since filling the same record twice would put the address into the modification link
    // twice.
    return {
      ...aggregator,
      enrollmentUrl: AggregatorHelper.buildEnrollmentUrl(enrollmentUrl, here),
      modificationUrl: AggregatorHelper.buildModificationUrl(modificationUrl, here),
    };
  }

  /** The partner insurer is there to be joined. */
  static hasBrqEnrollmentCard(aggregators: Maybe<AggregatorEntry>): boolean {
    // An `enrolled` that is missing counts as not enrolled here, unlike in `needsEnrollment`.
    return !!aggregators?.some(({ id, enrolled }) => id === AggregatorId.MORVANE && !enrolled);
  }

  static needsEnrollment(aggregators: Maybe<Partial<AggregatorEntry>>): boolean {
    // The length is checked because `every` is true for an empty list.
    return !!aggregators?.length && aggregators.every(({ enrolled }) => enrolled === false);
  }

  static getAggregatedProducts(products: Maybe<AdditionalProduct>): AdditionalProduct[] | undefined {
    const ids: readonly string[] = Object.values(AggregatorHelper.AGGREGATED_PRODUCT_ID);
    // An empty list gives undefined, while a list without a match gives an empty array.
    return products?.length ? products.filter(({ id }) => ids.includes(id)) : undefined;
  }

  static hasAggregatedProductsWithStatus(products: Maybe<AdditionalProduct>, status: AdviceStatus): boolean {
    return !!AggregatorHelper.getAggregatedProducts(products)?.some((product) => product.status === status);
  }

  static hasPartnerAggregatorEnrollment(products: Maybe<AdditionalProduct>): boolean {
    const { ARTICLE83 } = AggregatorHelper.AGGREGATED_PRODUCT_ID;
    return !!products?.some(({ id, status }) => id === ARTICLE83 && status === AdviceStatus.NOT_STARTED);
  }

  static buildEnrollmentUrl(url: string | undefined, encodedAddress: string): string | undefined {
    // Only a link that ends in the waiting parameter is completed; others, undefined included,
    // come back as they are.
    return url?.endsWith(`&${RETURN_ADDRESS}`) ? url + encodedAddress : url;
  }

  /** Parameters may follow the one that waits for the address. */
  static buildModificationUrl(url: string | null | undefined, encodedAddress: string): string {
    // The replacer function inserts the address literally, and only at the first match. A missing
    // link becomes an empty string.
    return (url ?? '').replace(RETURN_ADDRESS, (name) => name + encodedAddress);
  }
}
