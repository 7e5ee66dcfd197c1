import type { ValueOf } from '../../models/value-set';
import { AnalyticsData, Trace, TraceChannel } from '../trace';
import { TraceBuilder } from '../trace-builder';
import { at } from '../trace-table';
import { SavingMobileTraces } from './saving-traces';

export const SavingDetailTraceCode = { SAVING_DETAIL: 0, SAVING_DETAIL_DEFAULT_TAG: 1 } as const;
export type SavingDetailTraceCode = ValueOf<typeof SavingDetailTraceCode>;

const DETAIL = at('votre epargne', 'votre epargne en detail', 'epargne totale');

export const SavingDetailWebTraces: Readonly<Record<SavingDetailTraceCode, AnalyticsData>> = {
  [SavingDetailTraceCode.SAVING_DETAIL]: {
    qrz: DETAIL,
    page: { pageName: 'epargne totale', pageType: 'consultation' },
  },
  [SavingDetailTraceCode.SAVING_DETAIL_DEFAULT_TAG]: { qrz: DETAIL, page: { pageName: 'epargne totale' } },
};

interface SavingDetailPage {
  pageName: string;
  pageSousCategorie: string;
}

const PAGES: Readonly<Record<string, SavingDetailPage | undefined>> = {
  TOTALE: { pageName: 'epargne totale', pageSousCategorie: 'epargne totale' },
  ENTREPRISE: { pageName: 'plan epargne entreprise', pageSousCategorie: 'plan epargne entreprise' },
  RETRAITE: { pageName: 'plans epargne retraite', pageSousCategorie: 'plans epargne retraite' },
};

/** Clicks on the savings in detail, with the web front's labels. */
export class SavingDetailTraceBuilder {
  static getPageNameAndPageSousCategorieFromCurrentSavingTab(tab: string): SavingDetailPage {
    return PAGES[tab] ?? { pageName: '', pageSousCategorie: '' };
  }

  /** Without a page, the click happens where its entry says. */
  static createSavingDetailContextualTrace(
    code: SavingDetailTraceCode,
    clicLabel: string,
    shown?: SavingDetailPage,
  ): Trace {
    const { qrz, page } = SavingDetailWebTraces[code];
    const analyticsData: AnalyticsData = {
      qrz: shown ? { ...qrz, page_sous_categorie: shown.pageSousCategorie } : qrz,
      page: shown ? { pageName: shown.pageName } : page,
      clic: { libelle: clicLabel, type: 'navigation' },
    };
    return TraceBuilder.createTrace({ analyticsData }, TraceChannel.DESKTOP);
  }
}

/** The same clicks on the phone. */
export class SavingDetailMobileTraceBuilder {
  static createSavingDetailContextualTrace(code: keyof typeof SavingMobileTraces, clicLabel: string): Trace {
    const analyticsData: AnalyticsData = {
      ...SavingMobileTraces[code],
      clic: { libelle: clicLabel, type: 'navigation' },
    };
    return TraceBuilder.createTrace({ analyticsData }, TraceChannel.MOBILE);
  }
}
