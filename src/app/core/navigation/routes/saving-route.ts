/*
 * Paths of the saving pages, relative under the plain key and complete under the `_LINK` one:
 * `AVAILABILITY_DATE_LINK` is `saving/availability/date`.
 */
import { fullPaths } from './full-paths';

/**
 * The three entries after the helper exist in one form only. `ORIGIN_ERROR` is relative and has no
 * `_LINK` key, unlike the other error pages; the company and retired details are complete and have
 * no relative key.
 */
export const SavingRoute = {
  ROOT: 'saving',
  ...fullPaths('saving', '_LINK', {
    ORIGIN: 'origin',
    COMPOSITION: 'composition',
    COMPOSITION_ERROR: 'composition/error',
    ESTIMATE: 'how-to-estimate',
    EVOLUTION: 'evolution',
    EVOLUTION_ERROR: 'evolution/error',
    AVAILABILITY: 'availability',
    AVAILABILITY_DATE: 'availability/date',
    AVAILABILITY_ERROR: 'availability/error',
    DETAIL_CONTENT: 'detail',
    ADHESION_FUNDS: 'adhesionFunds',
    DIRECTED_SCHEME: 'directed-scheme',
    INVESTMENTS: 'investments',
    HOW_TO_FUND_MY_ACCOUNT: 'how-to-fund-my-account',
    DOWNLOAD_STATEMENT: 'download-statement',
    BLOCKING_MESSAGES: 'blocking-messages',
    AGGREGATED_COMPANY_PRODUCT_INVESTMENTS: 'aggregated-company-product-investments',
    AGGREGATED_PRODUCT_INVESTMENTS: 'aggregated-product-investments',
    AGGREGATED_ACCOUNTS: 'aggregated-accounts',
  }),
  ORIGIN_ERROR: 'origin/error',
  DETAIL_CONTENT_COMPANY_LINK: 'saving/detail/company',
  DETAIL_CONTENT_RETIRED_LINK: 'saving/detail/retired',
} as const;
