/*
 * Declares the trace codes of the funds pages, the mobile and web tables that describe each code's
 * page and click, and the origins a fund sheet can have. The tables are keyed by the codes, so a
 * renamed code has to change in both.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import { at, click, page, traceTable, view } from '../trace-table';

export const FundTraceCode = valueSet(
  'FUND',
  'FUND_ACTION_PRODUCT_FILTER',
  'FUND_ACTION_CURRENCY_FILTER',
  'FUND_ACTION_VIEW_SHEET',
  'FUND_SHEET',
  'FUND_SHEET_ACTION_DURATION_FILTER',
  'FUND_SHEET_ACTION_FILE_DOWNLOAD',
  'FUND_SHEET_ACTION_VIDEO',
);
export type FundTraceCode = ValueOf<typeof FundTraceCode>;

/**
 * Mobile locations have one level and web ones two.
 */
const MOBILE = at('fonds');
const WEB = at('fonds', 'synthese des fonds');

/**
 * The quotes are plain ones, so ${clicLabel} and ${product} stay in the table as placeholder text
 * and are not evaluated here.
 */
export const FundMobileTraces = traceTable(
  page(MOBILE, 'tous les fonds', {
    FUND: view('consultation'),
    FUND_ACTION_PRODUCT_FILTER: click('navigation', '${clicLabel}'),
    FUND_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
    FUND_ACTION_VIEW_SHEET: click('navigation', 'voir fiche de fond'),
  }),
  page(MOBILE, 'fiche de fonds ${product}', {
    FUND_SHEET: view('consultation'),
    FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    FUND_SHEET_ACTION_FILE_DOWNLOAD: click('download', '${clicLabel}'),
    FUND_SHEET_ACTION_VIDEO: click('action', '${clicLabel}'),
  }),
);

/**
 * FUND_ACTION_VIEW_SHEET has its entry in the mobile table only.
 */
export const FundWebTraces = traceTable(
  page(WEB, 'synthese des fonds', {
    FUND: view('consultation'),
    FUND_ACTION_PRODUCT_FILTER: click('navigation', '${clicLabel}'),
    FUND_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
  }),
  page(WEB, 'fiche de fonds ${product}', {
    FUND_SHEET: view('consultation'),
    FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    FUND_SHEET_ACTION_FILE_DOWNLOAD: click('download', '${clicLabel}'),
    FUND_SHEET_ACTION_VIDEO: click('action', '${clicLabel}'),
  }),
);

/** The feature that opens a fund sheet. */
export const FundSheetOrigin = {
  SAVING: 0,
  FUND: 1,
  BO: 2,
  ARBITRAGE: 3,
  AGGREGATOR: 4,
  INVESTMENT: 5,
  CET: 6,
  RELOCKING: 7,
} as const;
export type FundSheetOrigin = ValueOf<typeof FundSheetOrigin>;
