import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

export const SavingTraceCode = valueSet(
  'SAVING',
  'SAVING_ACTION_TUTO',
  'SAVING_ACTION_NET',
  'SAVING_ACTION_ORIGIN',
  'SAVING_ACTION_FUNDS',
  'SAVING_ACTION_AVAILABILITY',
  'SAVING_ACTION_TOOLTIP_NET',
  'SAVING_ACTION_INVESTMENTS',
  'SAVING_DETAIL_TOTAL',
  'SAVING_FUND_COMPOSITION_MOB',
  'SAVING_FUND_COMPOSITION_ACTION_MOB',
  'SAVING_PRODUCT',
  'SAVING_FUND',
  'SAVING_FUND_ACTION_PRODUCT_FILTER',
  'SAVING_FUND_ACTION_CURRENCY_FILTER',
  'SAVING_FUND_ACTION_VIEW_SHEET',
  'SAVING_FUND_SHEET',
  'SAVING_FUND_SHEET_ACTION_DURATION_FILTER',
  'SAVING_FUND_SHEET_ACTION_FILE_DOWNLOAD',
  'SAVING_FUND_SHEET_ACTION_VIDEO',
  'SAVING_FUND_COMPOSITION',
  'SAVING_FUND_COMPOSITION_ACTION_DONUT_FILTER',
  'SAVING_FUND_COMPOSITION_ACTION_CURRENCY_FILTER',
  'SAVING_FUND_COMPOSITION_ACTION_PERF_FILTER',
  'SAVING_ESTIMATE',
  'SAVING_ESTIMATE_ITEM',
  'SAVING_ESTIMATE_ARCHIVE_TAXES',
  'SAVING_EVOLUTION',
  'SAVING_EVOLUTION_ACTION_DURATION_FILTER',
  'SAVING_EVOLUTION_MOVEMENT',
  'SAVING_AVAILABILITY',
  'SAVING_AVAILABILITY_AVAILABLE',
  'SAVING_AVAILABILITY_AVAILABLE_ACTION_PLACEMENT_FILTER',
  'SAVING_AVAILABILITY_AVAILABLE_ACTION_CURRENCY_FILTER',
  'SAVING_AVAILABILITY_BLOCKED',
  'SAVING_AVAILABILITY_BLOCKED_ACTION_PLACEMENT_FILTER',
  'SAVING_AVAILABILITY_BLOCKED_ACTION_CURRENCY_FILTER',
  'SAVING_AVAILABILITY_BLOCKED_ACTION_EARLY_RELEASE',
  'SAVING_ORIGIN',
  'SAVING_ORIGIN_ACTION_PLACEMENT_FILTER',
  'SAVING_ORIGIN_ACTION_CURRENCY_FILTER',
  'SAVING_ADHESION_FUNDS',
  'SAVING_DIRECTED_SCHEME',
);
export type SavingTraceCode = ValueOf<typeof SavingTraceCode>;

const BY_FUND = at('epargne', 'votre epargne en detail', 'votre epargne par fonds');
const WEB_VIEW = at('votre epargne', 'votre epargne en detail', '${pageSousCategorie}');

export const SavingMobileTraces = traceTable(
  page(at('epargne'), 'votre epargne', { SAVING: view('home') }),
  page(at('epargne', 'votre epargne en detail', '${pageSousCategorie}'), '${pageName}', {
    SAVING_ACTION_TOOLTIP_NET: click('action', 'estimer epargne nette - infobulle'),
    SAVING_ACTION_INVESTMENTS: click('navigation', '${clicLabel}'),
    SAVING_FUND_COMPOSITION_MOB: click('navigation', '${clicLabel}'),
    SAVING_FUND_COMPOSITION_ACTION_MOB: click('action', '${clicLabel}'),
    SAVING_ESTIMATE: click('navigation', 'estimer mon epargne'),
  }),
  page(at('epargne', 'votre epargne en detail', 'epargne totale'), 'votre epargne', {
    SAVING_DETAIL_TOTAL: click('navigation', '${clicLabel}'),
  }),
  page(at('epargne', 'votre epargne en detail', 'votre epargne par produits'), 'votre epargne par produits', {
    SAVING_PRODUCT: view('consultation'),
  }),
  page(BY_FUND, 'votre epargne par fonds', {
    SAVING_FUND: view('consultation'),
    SAVING_FUND_ACTION_PRODUCT_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_ACTION_VIEW_SHEET: click('navigation', 'voir fiche de fond'),
  }),
  page(BY_FUND, 'fiche de fonds ${product}', 'consultation', {
    SAVING_FUND_SHEET: view(),
    SAVING_FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_SHEET_ACTION_FILE_DOWNLOAD: click('download', '${clicLabel}'),
    SAVING_FUND_SHEET_ACTION_VIDEO: click('action', '${clicLabel}'),
  }),
  page(BY_FUND, 'repartition de mon epargne', { SAVING_FUND_COMPOSITION: view('consultation') }),
  page(at('epargne', 'evolution de mon epargne'), 'evolution de mon epargne', {
    SAVING_EVOLUTION: view('consultation'),
    SAVING_EVOLUTION_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
  }),
  page(at('epargne', 'evolution de mon epargne'), 'volet detail operation', {
    SAVING_EVOLUTION_MOVEMENT: view('consultation'),
  }),
  page(at('epargne', 'votre epargne en detail', 'estimer epargne nette'), 'estimer epargne nette', {
    SAVING_ESTIMATE_ITEM: click('navigation', '${clicLabel}'),
    SAVING_ESTIMATE_ARCHIVE_TAXES: click('navigation', 'taux historique prelevement sociaux'),
  }),
  page(at('epargne', 'votre epargne en detail', 'epargne totale'), 'avoir disponibles', {
    SAVING_AVAILABILITY_AVAILABLE: view('consultation'),
  }),
  page(at('epargne', 'mon epargne disponible', 'avoir disponibles'), 'avoir disponibles', {
    SAVING_AVAILABILITY_AVAILABLE_ACTION_PLACEMENT_FILTER: click('navigation', '${clicLabel}'),
    SAVING_AVAILABILITY_AVAILABLE_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
  }),
  page(at('epargne', 'mon epargne disponible', 'avoirs bloques'), 'avoirs bloques', {
    SAVING_AVAILABILITY_BLOCKED: view('consultation'),
    SAVING_AVAILABILITY_BLOCKED_ACTION_PLACEMENT_FILTER: click('navigation', '${clicLabel}'),
    SAVING_AVAILABILITY_BLOCKED_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
    SAVING_AVAILABILITY_BLOCKED_ACTION_EARLY_RELEASE: click('navigation', 'cas deblocages anticipes'),
  }),
  page(at('epargne', 'origine de mon epargne'), 'origine de mon epargne ${origin}', {
    SAVING_ORIGIN: view('consultation'),
  }),
);

export const SavingWebTraces = traceTable(
  page(WEB_VIEW, '${pageName}', {
    SAVING: view('consultation'),
    SAVING_ACTION_TUTO: click('navigation', 'visite guidee de mon epargne'),
    SAVING_ACTION_NET: click('navigation', 'epargne nette'),
    SAVING_ACTION_FUNDS: click('navigation', 'visualisez fonds proposes'),
    SAVING_ACTION_ORIGIN: click('navigation', 'origine epargne en detail'),
    SAVING_ACTION_AVAILABILITY: click('navigation', 'toutes vos disponibilites'),
    SAVING_EVOLUTION_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_COMPOSITION_ACTION_DONUT_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_COMPOSITION_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_COMPOSITION_ACTION_PERF_FILTER: click('navigation', '${clicLabel}'),
  }),
  page(WEB_VIEW, 'fiche de fonds ${product}', {
    SAVING_FUND_SHEET: view(),
    SAVING_FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    SAVING_FUND_SHEET_ACTION_FILE_DOWNLOAD: click('download', '${clicLabel}'),
    SAVING_FUND_SHEET_ACTION_VIDEO: click('action', '${clicLabel}'),
  }),
  page(at('votre epargne', 'votre epargne en detail', 'epargne totale'), 'origine de votre epargne', {
    SAVING_ORIGIN: view('consultation'),
    SAVING_ORIGIN_ACTION_PLACEMENT_FILTER: click('navigation', '${clicLabel}'),
    SAVING_ORIGIN_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
  }),
  page(at('votre epargne', 'votre epargne en detail', 'mes disponibilites'), 'mes disponibilites', {
    SAVING_AVAILABILITY: view('consultation'),
    SAVING_AVAILABILITY_AVAILABLE_ACTION_PLACEMENT_FILTER: click(
      'navigation',
      'avoirs disponibles ${clicLabel}',
    ),
    SAVING_AVAILABILITY_AVAILABLE_ACTION_CURRENCY_FILTER: click(
      'navigation',
      'avoirs disponibles ${clicLabel}',
    ),
    SAVING_AVAILABILITY_BLOCKED_ACTION_PLACEMENT_FILTER: click('navigation', 'avoirs bloques ${clicLabel}'),
    SAVING_AVAILABILITY_BLOCKED_ACTION_CURRENCY_FILTER: click('navigation', 'avoirs bloques ${clicLabel}'),
    SAVING_AVAILABILITY_BLOCKED_ACTION_EARLY_RELEASE: click('navigation', 'cas de deblocage anticipe'),
  }),
  page(at('votre epargne', 'votre epargne en detail', 'estimer epargne nette'), 'estimer epargne nette', {
    SAVING_ESTIMATE: view('consultation'),
    SAVING_ESTIMATE_ITEM: click('navigation', '${clicLabel}'),
    SAVING_ESTIMATE_ARCHIVE_TAXES: click('navigation', 'taux historique prelevement sociaux'),
  }),
);

/** The savings that a page shows: all, the company's plans, the plans for retirement. */
export const SavingTraceOrigin = { TOTAL: 0, ENTREPRISE: 1, RETRAITE: 2 } as const;
export type SavingTraceOrigin = ValueOf<typeof SavingTraceOrigin>;

const labelByOriginMobile: Readonly<Record<SavingTraceOrigin, string>> = {
  [SavingTraceOrigin.TOTAL]: 'epargne totale',
  [SavingTraceOrigin.ENTREPRISE]: 'plan epargne',
  [SavingTraceOrigin.RETRAITE]: 'plan epargne retraite',
};
const labelByOriginWeb: Readonly<Record<SavingTraceOrigin, string>> = {
  [SavingTraceOrigin.TOTAL]: 'epargne totale',
  [SavingTraceOrigin.ENTREPRISE]: 'plan epargne entreprise',
  [SavingTraceOrigin.RETRAITE]: 'plans epargne retraite',
};

export interface SavingTraceValues {
  clicLabel?: string;
  /** Names the page and its sub-category. */
  savingOrigin?: SavingTraceOrigin;
  product?: string;
  /** The origin of the money: what the employee or the company has paid. */
  origin?: string;
}

export class SavingTraceBuilder {
  static createSavingCompleteTrace(
    isAppMobile: boolean,
    code: SavingTraceCode,
    { savingOrigin, ...params }: SavingTraceValues = {},
  ): Trace {
    const labels = isAppMobile ? labelByOriginMobile : labelByOriginWeb;
    const label = savingOrigin === undefined ? undefined : labels[savingOrigin];
    const tables = { mobile: SavingMobileTraces, web: SavingWebTraces };
    return createTableTrace(tables, isAppMobile, code, {
      ...params,
      pageName: label,
      pageSousCategorie: label,
    });
  }

  static createSavingTrace(
    isAppMobile: boolean,
    code: SavingTraceCode,
    clicLabel?: string,
    product?: string,
  ): Trace {
    return this.createSavingCompleteTrace(isAppMobile, code, { clicLabel, product });
  }

  static createSavingMobileTrace(
    code: SavingTraceCode,
    clicLabel?: string,
    product?: string,
    origin?: string,
  ): Trace {
    return this.createSavingCompleteTrace(true, code, { clicLabel, product, origin });
  }

  /** With the web front's labels. */
  static createSavingContextualTrace(
    savingOrigin: SavingTraceOrigin | undefined,
    code: SavingTraceCode,
    clicLabel?: string,
  ): Trace {
    if (savingOrigin === undefined) return {};
    return this.createSavingCompleteTrace(false, code, { savingOrigin, clicLabel });
  }

  static createSavingMobileContextualTrace(
    savingOrigin: SavingTraceOrigin | undefined,
    code: SavingTraceCode,
    clicLabel?: string,
  ): Trace {
    return this.createSavingCompleteTrace(true, code, { savingOrigin, clicLabel });
  }

  /** The page has the title of the composition that it shows. */
  static createSavingInvestmentMobileTrace(
    savingOrigin: SavingTraceOrigin,
    code: SavingTraceCode,
    clicLabel?: string,
    pageName?: string,
  ): Trace {
    const tables = { mobile: SavingMobileTraces, web: {} };
    const pageSousCategorie = labelByOriginMobile[savingOrigin];
    return createTableTrace(tables, true, code, { clicLabel, pageSousCategorie, pageName });
  }
}
