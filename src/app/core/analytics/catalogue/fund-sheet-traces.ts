/*
 * Builds the analytics traces of a fund sheet for whichever feature opened it. For the sheet
 * events, a builder method names the event and hands it with the sheet to create, which looks up
 * the sheet's origin in createByOrigin. The entry found there turns the event into that feature's
 * own code and calls that feature's trace builder. An origin without an entry and an event without
 * a code both end in an empty trace, not an error. No state is kept between calls.
 */
import { MobileLogFeatureCode } from '../log-feature-codes';
import type { Trace } from '../trace';
import { createTableTrace } from '../trace-table';
import { AggregatorTraceBuilder, AggregatorTraceCode } from './aggregator-traces';
import { FundMobileTraces, FundSheetOrigin, FundTraceCode, FundWebTraces } from './fund-traces';
import { InvestmentTraceBuilder, InvestmentTraceCode } from './investment-traces';
import { BoTraceBuilder, BoTraceCode, boTraceCode } from './profit-sharing-traces';
import { SavingTraceBuilder, SavingTraceCode, SavingTraceOrigin } from './saving-traces';
import { CetTraceBuilder, CetTraceCode } from './time-savings-traces';

/** From where, and for what, a fund sheet was opened. */
export interface FundSheet {
  /**
   * Passed on by every origin's entry except the aggregator's, whose builder takes no such flag.
   */
  isAppMobile: boolean;
  fundOrigin: FundSheetOrigin;
  /**
   * The savings, fund and BO entries pass it on as the product. The aggregator reports nothing
   * without it, and the investment and CET entries ignore it.
   */
  productLabel?: string;
  /**
   * Read only for sheets of origin SAVING, by their sheet events and by the donut trace.
   */
  savingOrigin?: SavingTraceOrigin;
  /** The voluntary payment is a one-time one. */
  isOneTime?: boolean;
  /** The profit sharing is the mandatory one. */
  isBoMandatory?: boolean;
}

/**
 * A feature may know one of these and not another: investment has no code for 'shown', and the
 * aggregator and CET have none for 'opened'.
 */
type SheetEvent = 'opened' | 'shown' | 'duration' | 'download' | 'video';
type CreateTrace = (event: SheetEvent, sheet: FundSheet, clicLabel?: string) => Trace;

/** Each feature reports the sheet in its own table; an event that it has no code for is not reported. */
const reportedBy =
  <C>(
    codes: Partial<Record<SheetEvent, C>>,
    create: (code: C, sheet: FundSheet, clicLabel?: string) => Trace,
  ): CreateTrace =>
  (event, sheet, clicLabel) => {
    // A code may also be a function, as for BO. It passes the test below like a string does, and
    // is called only later, by the entry's own create.
    const code = codes[event];
    return code ? create(code, sheet, clicLabel) : {};
  };

/**
 * ARBITRAGE and RELOCKING have no entry, hence the Partial. The arrow functions run only when a
 * trace is asked for, so the FUND entry can name FundSheetTraceBuilder although that class is
 * declared further down.
 */
const createByOrigin: Readonly<Partial<Record<FundSheetOrigin, CreateTrace>>> = {
  [FundSheetOrigin.SAVING]: reportedBy<SavingTraceCode>(
    {
      opened: 'SAVING_FUND_ACTION_VIEW_SHEET',
      shown: 'SAVING_FUND_SHEET',
      duration: 'SAVING_FUND_SHEET_ACTION_DURATION_FILTER',
      download: 'SAVING_FUND_SHEET_ACTION_FILE_DOWNLOAD',
      video: 'SAVING_FUND_SHEET_ACTION_VIDEO',
    },
    (code, { isAppMobile, savingOrigin, productLabel: product }, clicLabel) =>
      SavingTraceBuilder.createSavingCompleteTrace(isAppMobile, code, { clicLabel, savingOrigin, product }),
  ),
  [FundSheetOrigin.FUND]: reportedBy<FundTraceCode>(
    {
      opened: 'FUND_ACTION_VIEW_SHEET',
      shown: 'FUND_SHEET',
      duration: 'FUND_SHEET_ACTION_DURATION_FILTER',
      download: 'FUND_SHEET_ACTION_FILE_DOWNLOAD',
      video: 'FUND_SHEET_ACTION_VIDEO',
    },
    (code, { isAppMobile, productLabel }, clicLabel) =>
      FundSheetTraceBuilder.createFundCompleteTrace(isAppMobile, code, clicLabel, productLabel),
  ),
  [FundSheetOrigin.BO]: reportedBy<(isMandatory?: boolean) => BoTraceCode>(
    {
      // The BO code depends on the sheet as well as on the event, so these entries are functions
      // that get isBoMandatory when the trace is built.
      opened: (isMandatory) => boTraceCode('BO_FUND_ACTION_VIEW_SHEET', isMandatory),
      shown: (isMandatory) => boTraceCode('BO_FUND_ACTION_VIEW_SHEET', isMandatory),
      duration: (isMandatory) => boTraceCode('BO_FUND_SHEET_ACTION_DURATION_FILTER', isMandatory),
      download: (isMandatory) => boTraceCode('BO_FUND_SHEET_ACTION_FILE_DOWNLOAD', isMandatory),
      video: () => 'BO_FUND_SHEET_ACTION_VIDEO',
    },
    (codeFor, { isAppMobile, isBoMandatory, productLabel: product }, clicLabel) =>
      BoTraceBuilder.createBoCompleteTrace(isAppMobile, codeFor(isBoMandatory), { clicLabel, product }),
  ),
  [FundSheetOrigin.AGGREGATOR]: reportedBy<AggregatorTraceCode>(
    {
      shown: 'AGGREGATOR_DETAIL_FUND_SHEET',
      duration: 'AGGREGATOR_DETAIL_FUND_SHEET_ACTION_DURATION_FILTER',
      download: 'AGGREGATOR_DETAIL_FUND_SHEET_ACTION_FILE_DOWNLOAD',
      video: 'AGGREGATOR_DETAIL_FUND_SHEET_ACTION_VIDEO',
    },
    (code, { productLabel: product }, clicLabel) =>
      product ? AggregatorTraceBuilder.createAggregatorCompleteTrace(code, { clicLabel, product }) : {},
  ),
  [FundSheetOrigin.INVESTMENT]: reportedBy<InvestmentTraceCode>(
    {
      opened: 'INVESTMENT_FUND_ACTION_VIEW_SHEET',
      duration: 'INVESTMENT_FUND_SHEET_ACTION_DURATION_FILTER',
      download: 'INVESTMENT_FUND_SHEET_ACTION_FILE_DOWNLOAD',
      video: 'INVESTMENT_FUND_SHEET_ACTION_VIDEO',
    },
    (code, { isAppMobile, isOneTime }, clicLabel) =>
      InvestmentTraceBuilder.createCompleteTrace(isAppMobile, code, { isOneTime, clicLabel }),
  ),
  [FundSheetOrigin.CET]: reportedBy<CetTraceCode>(
    {
      shown: 'CET_FUND_LOAD',
      duration: 'CET_FUND_DURATION_FILTER_ACTION',
      download: 'CET_FUND_FILE_DOWNLOAD_ACTION',
      video: 'CET_FUND_VIDEO_ACTION',
    },
    (code, { isAppMobile }, clicLabel) => CetTraceBuilder.createCetTrace(isAppMobile, code, clicLabel),
  ),
};

/** By the type of a fund's document. */
const DOCUMENT_LABELS: Readonly<Record<string, string | undefined>> = {
  FICHE: 'Fiche de fonds',
  RAPPORT: 'Rapport de gestion',
  NOTICE: 'Notice AMF DICI',
  REGLEMENT: 'Règlement',
  HISTO: 'historique des valeurs',
};

export class FundSheetTraceBuilder {
  /** For the page of all funds. */
  static createFundCompleteTrace(
    isAppMobile: boolean,
    code: FundTraceCode,
    clicLabel?: string,
    product?: string,
  ): Trace {
    const tables = { mobile: FundMobileTraces, web: FundWebTraces };
    return createTableTrace(tables, isAppMobile, code, { clicLabel, product });
  }

  /** The click that opens the sheet. */
  static createFundSheetOpenTrace(sheet: FundSheet): Trace {
    return create('opened', sheet);
  }

  /** The sheet's view; its navigation log is sent whatever the origin. */
  static createFundSheetTrace(sheet: FundSheet): Trace {
    const navigationLog = { featureCode: MobileLogFeatureCode.FONDS_DETAIL };
    // The spread comes first, so this logData replaces one set by the feature's builder. For an
    // investment sheet, which has no 'shown' code, the log is all that the trace holds.
    return { ...create('shown', sheet), logData: { navigationLog } };
  }

  static createFundSheetDurationTrace(sheet: FundSheet, clicLabel: string): Trace {
    return create('duration', sheet, clicLabel);
  }

  static createFundSheetDownloadTrace(sheet: FundSheet, documentType: string): Trace {
    // 'NOTICE' gives 'Notice AMF DICI'. A type that the labels lack gives undefined, and the trace
    // is then requested without a click label.
    return create('download', sheet, DOCUMENT_LABELS[documentType]);
  }

  static createFundSheetVideoTrace(sheet: FundSheet, videoUrl: string): Trace {
    return create('video', sheet, videoUrl);
  }

  /** Only the donuts of the savings are reported. */
  static createFundDonutTrace({ fundOrigin, savingOrigin }: FundSheet, clicLabel: string): Trace {
    // SAVING is 0, so the origin has to be compared by value; a truthiness test would take it for
    // a missing one.
    if (fundOrigin !== FundSheetOrigin.SAVING) return {};
    const code = SavingTraceCode.SAVING_FUND_COMPOSITION_ACTION_DONUT_FILTER;
    return SavingTraceBuilder.createSavingContextualTrace(savingOrigin, code, clicLabel);
  }
}

/**
 * Declared after the class that uses it, which works because the static methods read it only when
 * called, once the module has been evaluated.
 */
const create: CreateTrace = (event, sheet, clicLabel) =>
  createByOrigin[sheet.fundOrigin]?.(event, sheet, clicLabel) ?? {};
