/*
 * Describes the views and clicks around consolidated savings and builds traces from them. A caller
 * picks a code and passes what it knows, such as the view, the product or the account manager; the
 * builder turns this into the values that the table's placeholders name and looks the code up in
 * `AggregatorWebTraces`. The shorter builder methods all end in `createAggregatorCompleteTrace`,
 * which also flags the trace so that `AnalyticsService` adds the aggregation data. Alerts take a
 * detour through `codeFor`, because the home page has separate entries for them.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace } from '../trace';
import { at, click, createTableTrace, page, traceTable, view } from '../trace-table';

/**
 * The last two codes have a value that differs from their name, and the table is keyed by the
 * value. `AGGREGATOR_ACTION_ADD_BRQ_ACCOUNT`, for one, is found under `AGGREGATOR_ACTION_ADD_BRQ`.
 * Renaming either side alone breaks the lookup and the catalogue test.
 */
export const AggregatorTraceCode = Object.assign(
  valueSet(
    'AGGREGATOR_EMPTY_STATE',
    'AGGREGATOR_DETAIL',
    'AGGREGATOR_DETAIL_ACTION_MANAGE_ACCOUNTS',
    'AGGREGATOR_DETAIL_ACTION_INFO_BI',
    'AGGREGATOR_DETAIL_ACTION_AVAILABILITY_DATE',
    'AGGREGATOR_DETAIL_ACTION_CURRENCY_FILTER',
    'AGGREGATOR_DETAIL_ACTION_PERF_FILTER',
    'AGGREGATOR_DETAIL_CONTEXTUAL_MENU',
    'AGGREGATOR_DETAIL_ACTION_VIEW_FUNDS',
    'AGGREGATOR_DETAIL_FUND_SHEET',
    'AGGREGATOR_DETAIL_FUND_SHEET_ACTION_DURATION_FILTER',
    'AGGREGATOR_DETAIL_FUND_SHEET_ACTION_FILE_DOWNLOAD',
    'AGGREGATOR_DETAIL_FUND_SHEET_ACTION_VIDEO',
    'AGGREGATOR_ACCOUNT_MANAGER',
    'AGGREGATOR_ACCOUNT_MANAGER_ACTION_DELETE_ACCOUNT',
    'AGGREGATOR_ACCOUNT_MANAGER_POPIN_DELETE_ACCOUNT',
    'AGGREGATOR_ACCOUNT_MANAGER_POPIN_DELETE_ACCOUNT_ACTION_CONFIRM',
    'AGGREGATOR_INFO_BI',
    'AGGREGATOR_INFO_BI_ACTION_GO_TO_ACCOUNT_MANAGER',
    'AGGREGATOR_INFO_BI_ACTION_GO_TO_BI_SITE',
    'AGGREGATOR_DASHBOARD_ERROR',
    'AGGREGATOR_DASHBOARD_ACTION_ADD_BRQ_ACCOUNT',
    'AGGREGATOR_DASHBOARD_ALERT_ACTION_UPDATE_ID_MANAGER',
    'AGGREGATOR_DASHBOARD_ALERT_ACTION_GO_TO_MANAGER',
    'AGGREGATOR_DASHBOARD_ALERT_ACTION_DELETE_ACCOUNT',
    'AGGREGATOR_DASHBOARD_CARD_ACTION_DISCOVER',
    'AGGREGATOR_ALERT_ACTION_UPDATE_ID_MANAGER',
    'AGGREGATOR_ALERT_ACTION_GO_TO_MANAGER',
    'AGGREGATOR_ALERT_ACTION_DELETE_ACCOUNT',
    'AGGREGATOR_ACTION_SHOW_MANAGERS_LIST',
    'AGGREGATOR_ACTION_ADD_ACCOUNT',
    'AGGREGATOR_ACTION_INFO_BI',
    'AGGREGATOR_POPIN_COMPATIBLE_ACCOUNTS',
    'AGGREGATOR_ERROR',
    'AGGREGATOR_ERROR_BRQ_SSO',
  ),
  {
    AGGREGATOR_DETAIL_ACTION_CONTEXTUAL_MENU_OPTION: 'AGGREGATOR_DETAIL_ACTIONCONTEXTUAL_MENU_OPTION',
    AGGREGATOR_ACTION_ADD_BRQ_ACCOUNT: 'AGGREGATOR_ACTION_ADD_BRQ',
  } as const,
);
export type AggregatorTraceCode = ValueOf<typeof AggregatorTraceCode>;

/**
 * The quotes are plain ones, so `${...}` stays in the text as a placeholder and is not evaluated
 * here. Its name must match a value that `createAggregatorCompleteTrace` passes on.
 */
const PRODUCT = at('votre epargne', 'votre epargne consolidee', '${produitAgrege}');
/**
 * For entries that can occur on several pages: the caller's view supplies the last part through
 * `PAGES`.
 */
const ANY_VIEW = at('votre epargne', 'votre epargne consolidee', '${pageSousCategorie}');

/**
 * Entries under a fixed page need no view, whereas those whose place is `ANY_VIEW` do, since their
 * place has a part left open. The alert clicks exist twice, once for the home page and once for
 * the other views, with click types that partly differ, so a change to one does not carry over to
 * the other.
 */
export const AggregatorWebTraces = traceTable(
  page(
    at('votre epargne', 'votre epargne consolidee', 'presentation'),
    'votre epargne consolidee empty state',
    {
      AGGREGATOR_EMPTY_STATE: view('operation'),
      AGGREGATOR_ACTION_INFO_BI: click('navigation', 'budget insight'),
    },
  ),
  page(at('votre epargne', 'votre epargne consolidee'), 'votre epargne consolidee', {
    AGGREGATOR_DETAIL: view('consultation'),
    AGGREGATOR_DETAIL_ACTION_MANAGE_ACCOUNTS: click('navigation', 'je gere mes comptes'),
    AGGREGATOR_DETAIL_ACTION_INFO_BI: click('navigation', 'budget insight'),
    AGGREGATOR_DETAIL_ACTION_AVAILABILITY_DATE: click('navigation', 'dates de disponibilite'),
    AGGREGATOR_DETAIL_ACTION_CURRENCY_FILTER: click('navigation', '${clicLabel}'),
    AGGREGATOR_DETAIL_ACTION_PERF_FILTER: click('navigation', '${clicLabel}'),
    AGGREGATOR_DETAIL_ACTION_VIEW_FUNDS: click('navigation', 'afficher tous les fonds'),
  }),
  page(PRODUCT, 'menu contextuel epargne consolidee', {
    AGGREGATOR_DETAIL_CONTEXTUAL_MENU: view('consultation'),
    AGGREGATOR_DETAIL_ACTIONCONTEXTUAL_MENU_OPTION: click('navigation', '${clicLabel}'),
  }),
  page(PRODUCT, 'fiche de fonds', {
    AGGREGATOR_DETAIL_FUND_SHEET: view('consultation'),
    AGGREGATOR_DETAIL_FUND_SHEET_ACTION_DURATION_FILTER: click('navigation', '${clicLabel}'),
    AGGREGATOR_DETAIL_FUND_SHEET_ACTION_FILE_DOWNLOAD: click('download', '${clicLabel}'),
    AGGREGATOR_DETAIL_FUND_SHEET_ACTION_VIDEO: click('action', '${clicLabel}'),
  }),
  page(at('votre epargne', 'votre epargne consolidee', 'gestion des comptes'), 'gestion des comptes', {
    AGGREGATOR_ACCOUNT_MANAGER: view('consultation'),
    AGGREGATOR_ACCOUNT_MANAGER_ACTION_DELETE_ACCOUNT: click('navigation', 'supprimer compte ${gestionnaire}'),
  }),
  page(
    at('votre epargne', 'votre epargne consolidee', 'suppression compte'),
    'popin suppresion compte ${gestionnaire}',
    {
      AGGREGATOR_ACCOUNT_MANAGER_POPIN_DELETE_ACCOUNT: view('information'),
      AGGREGATOR_ACCOUNT_MANAGER_POPIN_DELETE_ACCOUNT_ACTION_CONFIRM: click(
        'action',
        'je supprime mon compte ${gestionnaire}',
      ),
    },
  ),
  page(at('votre epargne', 'votre epargne consolidee', 'budget insight'), 'budget insight', {
    AGGREGATOR_INFO_BI: view('consultation'),
    AGGREGATOR_INFO_BI_ACTION_GO_TO_ACCOUNT_MANAGER: click('navigation', 'gestion des comptes'),
    AGGREGATOR_INFO_BI_ACTION_GO_TO_BI_SITE: click('exit', 'le site de budget insight'),
  }),
  page(at('accueil'), '${pageName}', { AGGREGATOR_DASHBOARD_ERROR: view('erreur') }),
  page(at('accueil'), 'accueil', {
    AGGREGATOR_DASHBOARD_ACTION_ADD_BRQ_ACCOUNT: click('navigation', 'ajouter compte morvane'),
    AGGREGATOR_DASHBOARD_ALERT_ACTION_UPDATE_ID_MANAGER: click(
      'action',
      'je mets a jour mes identifiants ${gestionnaire}',
    ),
    AGGREGATOR_DASHBOARD_ALERT_ACTION_GO_TO_MANAGER: click('action', 'aller sur le site ${gestionnaire}'),
    AGGREGATOR_DASHBOARD_ALERT_ACTION_DELETE_ACCOUNT: click(
      'action',
      'je supprime mon compte ${gestionnaire}',
    ),
    AGGREGATOR_DASHBOARD_CARD_ACTION_DISCOVER: click('navigation', 'je decouvre l epargne consolidee'),
  }),
  page(ANY_VIEW, '${pageName}', {
    AGGREGATOR_ALERT_ACTION_UPDATE_ID_MANAGER: click(
      'action',
      'je mets a jour mes identifiants ${gestionnaire}',
    ),
    AGGREGATOR_ALERT_ACTION_GO_TO_MANAGER: click('exit', 'aller sur le site ${gestionnaire}'),
    AGGREGATOR_ALERT_ACTION_DELETE_ACCOUNT: click('navigation', 'je supprime mon compte ${gestionnaire}'),
    AGGREGATOR_ACTION_SHOW_MANAGERS_LIST: click(
      'navigation',
      'consulter liste gestionnaires de comptes compatibles',
    ),
    AGGREGATOR_ACTION_ADD_BRQ: click('navigation', 'ajouter compte morvane'),
    AGGREGATOR_ACTION_ADD_ACCOUNT: click('navigation', 'j ajoute un compte'),
    AGGREGATOR_ERROR: view('erreur'),
  }),
  page(ANY_VIEW, 'liste des comptes compatibles', {
    AGGREGATOR_POPIN_COMPATIBLE_ACCOUNTS: view('consultation'),
  }),
  page(at('votre epargne', 'votre epargne consolidee', 'brq sso'), 'brq sso', {
    AGGREGATOR_ERROR_BRQ_SSO: view('erreur'),
  }),
);

/** Where in the aggregation a trace comes from. */
export const AggregatorTraceView = { DETAIL: 0, EMPTY_STATE: 1, ACCOUNT_MANAGER: 2, DASHBOARD: 3 } as const;
/**
 * The numbers serve only as keys of `PAGES` and for comparison; they are not passed on to the
 * trace.
 */
export type AggregatorTraceView = ValueOf<typeof AggregatorTraceView>;

/**
 * What fills `${pageName}` and `${pageSousCategorie}` for a view. `DETAIL` has no third level and
 * gives a single space, the same blank that `EMPTY_RECORD` uses. `DASHBOARD` gives nothing,
 * because the home page's entries name their page themselves, apart from the error, whose name
 * comes from the caller.
 */
const PAGES: Readonly<Record<AggregatorTraceView, { pageName?: string; pageSousCategorie?: string }>> = {
  [AggregatorTraceView.DETAIL]: { pageName: 'votre epargne consolidee', pageSousCategorie: ' ' },
  [AggregatorTraceView.EMPTY_STATE]: {
    pageName: 'votre epargne consolidee empty state',
    pageSousCategorie: 'presentation',
  },
  [AggregatorTraceView.ACCOUNT_MANAGER]: {
    pageName: 'gestion des comptes',
    pageSousCategorie: 'gestion des comptes',
  },
  [AggregatorTraceView.DASHBOARD]: {},
};

/** Names of aggregated products, by their code; others stay unnamed. */
export const TraceProductLabel: Readonly<Record<string, string | undefined>> = {
  PEE: 'pee plan epargne entreprise',
  RSP: 'reserve speciale participation',
  ACTIONNARIAT_DIRECT: 'plans dactions gratuites et titres au nominatif',
  PERCO: 'perco plan epargne retraite collectif',
  ARTICLE83: 'article 83',
  PER: 'per plan epargne retraite',
};

export interface AggregatorTraceValues {
  /**
   * Needed for the codes placed at `ANY_VIEW`; elsewhere it can be left out.
   */
  view?: AggregatorTraceView;
  /**
   * The text of the clicked element, for entries whose label is only `${clicLabel}`.
   */
  clicLabel?: string;
  /** The one account manager that the click is about. */
  manager?: string;
  /**
   * Fills `${produitAgrege}`, the last part of the place for the contextual menu and the fund
   * sheet.
   */
  product?: string;
  /** Wins over the view's. */
  pageName?: string;
}

/** In the phone app, clicks use the web front's labels and views their own. */
export class AggregatorTraceBuilder {
  /**
   * Gathers the values under the names that the placeholders use, so `manager` becomes
   * `gestionnaire` and `product` becomes `produitAgrege`. The mobile table is empty and the
   * platform argument is fixed to `false`, so that codes are looked up among the web traces
   * wherever the call comes from.
   */
  static createAggregatorCompleteTrace(code: AggregatorTraceCode, values: AggregatorTraceValues = {}): Trace {
    const { view, clicLabel, manager, product, pageName } = values;
    // `DETAIL` is 0, so the test has to be against `undefined`; testing for a truthy view would
    // lose that page's names.
    const shown = view === undefined ? {} : PAGES[view];
    const trace = createTableTrace({ mobile: {}, web: AggregatorWebTraces }, false, code, {
      pageName: pageName ?? shown.pageName,
      pageSousCategorie: shown.pageSousCategorie,
      clicLabel,
      gestionnaire: manager,
      produitAgrege: product,
    });
    // The flag makes `AnalyticsService` add the aggregation data when it sends. A trace without
    // analytics data is returned as it came, since it will be dropped anyway.
    return trace.analyticsData ? { ...trace, withAggregatedSavings: true } : trace;
  }

  /**
   * Calls its sibling through `this`, as others below do, so it must be called on the class and
   * not passed around as a bare function.
   */
  static createAggregatorWebContextualTrace(code: AggregatorTraceCode, view: AggregatorTraceView): Trace {
    return this.createAggregatorCompleteTrace(code, { view });
  }

  /**
   * Gives no view, so it suits the entries under `PRODUCT` but not those at `ANY_VIEW`.
   */
  static createAggregatorWebWithProductTrace(code: AggregatorTraceCode, product?: string): Trace {
    return this.createAggregatorCompleteTrace(code, { product });
  }

  static createAggregatorWebWithProductAndClicTrace(
    code: AggregatorTraceCode,
    product?: string,
    clicLabel?: string,
  ): Trace {
    return this.createAggregatorCompleteTrace(code, { product, clicLabel });
  }

  /**
   * Without a manager the label would have a gap, so this and the next two methods then return an
   * empty trace, which is not sent.
   */
  static createAggregatorAlertGoToManagerTrace(view: AggregatorTraceView, manager?: string): Trace {
    return createAlertTrace('ALERT_ACTION_GO_TO_MANAGER', view, manager);
  }

  static createAggregatorAlertDeleteAccountTrace(view: AggregatorTraceView, manager?: string): Trace {
    return createAlertTrace('ALERT_ACTION_DELETE_ACCOUNT', view, manager);
  }

  static createAggregatorAlertUpdateIdTrace(view: AggregatorTraceView, manager?: string): Trace {
    return createAlertTrace('ALERT_ACTION_UPDATE_ID_MANAGER', view, manager);
  }

  /**
   * Errors need no manager and therefore bypass `createAlertTrace`. With `DETAIL` the code is
   * `AGGREGATOR_ERROR`, and the given page name replaces `votre epargne consolidee` while the
   * sub-category still comes from the view.
   */
  static createAggregatorAlertErrorTrace(view: AggregatorTraceView, pageName: string): Trace {
    return this.createAggregatorCompleteTrace(codeFor('ERROR', view), { view, pageName });
  }
}

/**
 * Every member must exist as a code under both prefixes that `codeFor` puts before it; the
 * compiler rejects one that lacks either.
 */
type Alert =
  'ALERT_ACTION_GO_TO_MANAGER' | 'ALERT_ACTION_DELETE_ACCOUNT' | 'ALERT_ACTION_UPDATE_ID_MANAGER' | 'ERROR';

/** The home page has codes of its own. */
const codeFor = (alert: Alert, view: AggregatorTraceView): AggregatorTraceCode =>
  view === AggregatorTraceView.DASHBOARD ? `AGGREGATOR_DASHBOARD_${alert}` : `AGGREGATOR_${alert}`;

/**
 * An empty manager name counts as none. `ALERT_ACTION_DELETE_ACCOUNT` on the dashboard leads to
 * `AGGREGATOR_DASHBOARD_ALERT_ACTION_DELETE_ACCOUNT`, and on any other view to
 * `AGGREGATOR_ALERT_ACTION_DELETE_ACCOUNT`.
 */
const createAlertTrace = (alert: Alert, view: AggregatorTraceView, manager?: string): Trace =>
  manager
    ? AggregatorTraceBuilder.createAggregatorCompleteTrace(codeFor(alert, view), { view, manager })
    : {};
