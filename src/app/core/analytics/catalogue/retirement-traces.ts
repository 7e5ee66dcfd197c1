import { ValueOf, valueSet } from '../../models/value-set';
import { type AnalyticsData, ClickType, type Trace, TraceChannel, TraceEventName } from '../trace';
import { TraceBuilder } from '../trace-builder';
import { at, click, page, traceTable, view } from '../trace-table';

export const RetirementTraceCode = valueSet(
  'RETIREMENT_INFO_HOME_LOAD',
  'RETIREMENT_INFO_THEME_LOAD',
  'RETIREMENT_INFO_TOPIC_LOAD',
  'RETIREMENT_INFO_USEFUL_LINKS_LOAD',
  'RETIREMENT_INFO_LINK_CLICK',
  'RETIREMENT_NOTICE_HOME_LOAD',
  'RETIREMENT_NOTICE_HOME_DETAIL_CLICK',
  'RETIREMENT_NOTICE_FORM_LOAD',
  'RETIREMENT_NOTICE_SYNTHESIS_LOAD',
  'RETIREMENT_NOTICE_END_LOAD',
);
export type RetirementTraceCode = ValueOf<typeof RetirementTraceCode>;
export type RetirementInfoTraceCode = Extract<RetirementTraceCode, `RETIREMENT_INFO_${string}`>;

export const LifeAnnuityTraceCode = valueSet('LIFE_ANNUITY_PAGE_LOAD', 'LIFE_ANNUITY_DOCUMENT_DOWNLOAD');
export type LifeAnnuityTraceCode = ValueOf<typeof LifeAnnuityTraceCode>;

const GUIDE = at('retraite', 'm informer');
const NOTICE = at('retraite', 'me declarer a la retraite');
const SEPARATOR = ' - ';

/** The pages below the guide's home take their names from its content: see `RetirementTraceBuilder`. */
export const RetirementInfoMobileTraces = traceTable<RetirementInfoTraceCode>(
  page(GUIDE, 'm informer', { RETIREMENT_INFO_HOME_LOAD: view('consultation') }),
  {
    RETIREMENT_INFO_THEME_LOAD: { qrz: GUIDE, ...view('consultation') },
    RETIREMENT_INFO_TOPIC_LOAD: { qrz: GUIDE, ...view('consultation') },
    RETIREMENT_INFO_USEFUL_LINKS_LOAD: { qrz: GUIDE, ...view('consultation') },
    RETIREMENT_INFO_LINK_CLICK: { qrz: GUIDE, page: {}, clic: {}, event_name: TraceEventName.EVENT10 },
  },
);

export const RetirementNoticeTraces = traceTable<Exclude<RetirementTraceCode, RetirementInfoTraceCode>>(
  page(NOTICE, '01_info - me declarer a la retraite', {
    RETIREMENT_NOTICE_HOME_LOAD: view('consultation'),
    RETIREMENT_NOTICE_HOME_DETAIL_CLICK: click('navigation', '${label}'),
  }),
  page(NOTICE, '02_saisie - date de depart et pieces justificatives', {
    RETIREMENT_NOTICE_FORM_LOAD: view('gestion'),
  }),
  page(NOTICE, '04_recapitulatif - detail de ma declaration', {
    RETIREMENT_NOTICE_SYNTHESIS_LOAD: view('gestion'),
  }),
  page(NOTICE, '05_confirmation - declaration retraite enregistree', {
    RETIREMENT_NOTICE_END_LOAD: view('confirmation'),
  }),
);

export const LifeAnnuityTraces = traceTable<LifeAnnuityTraceCode>(
  page(at('vos operations', 'je percois', 'liquidation en rente'), 'liquidation en rente', {
    LIFE_ANNUITY_PAGE_LOAD: view('consultation'),
    LIFE_ANNUITY_DOCUMENT_DOWNLOAD: click(
      'download',
      'liquidation en rente - telechargement ${documentLabel}',
    ),
  }),
);

export class RetirementTraceBuilder {
  static createRetirementTrace(
    code: RetirementInfoTraceCode,
    productLabel?: string,
    themeTitle?: string,
    detail?: string,
  ): Trace {
    return traceOf(entryOf(code, productLabel, themeTitle, detail));
  }

  static createRetirementLinkTrace(
    code: RetirementInfoTraceCode,
    productLabel: string | undefined,
    themeTitle: string | undefined,
    clickLabel: string | undefined,
    detail?: string,
    clickType: ClickType = ClickType.NAVIGATION,
  ): Trace {
    const entry = entryOf(code, productLabel, themeTitle, detail);
    return traceOf({ ...entry, clic: { libelle: clickLabel, type: clickType } });
  }

  static createRetirementDownloadTrace(
    code: RetirementInfoTraceCode,
    productLabel: string | undefined,
    themeTitle: string | undefined,
    documentLabel = '',
    detail?: string,
  ): Trace {
    const label = `telecharger${SEPARATOR}${documentLabel}`;
    return this.createRetirementLinkTrace(code, productLabel, themeTitle, label, detail, ClickType.DOWNLOAD);
  }
}

const traceOf = (analyticsData: AnalyticsData): Trace =>
  TraceBuilder.createTrace({ analyticsData }, TraceChannel.MOBILE);

function entryOf(
  code: RetirementInfoTraceCode,
  product?: string,
  theme?: string,
  detail?: string,
): AnalyticsData {
  const entry = RetirementInfoMobileTraces[code];
  if (!theme) return entry;
  return {
    ...entry,
    qrz: { ...entry.qrz, page_sous_categorie: theme },
    page: { ...entry.page, ...(product && { pageName: `${product}${SEPARATOR}${detail || theme}` }) },
  };
}
