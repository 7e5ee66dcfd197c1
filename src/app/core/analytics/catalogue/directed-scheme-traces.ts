/*
 * Describes the clicks made while choosing how a plan's savings are managed: picking the product,
 * setting the retirement date and consulting the management modes. The three pages have names with
 * placeholders for the product and the context, and `under` repeats that name as the last part of
 * the place. The builder takes the code and the parameters and looks the code up in one table,
 * whichever platform it is told.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import type { Trace, TraceParams } from '../trace';
import { at, click, createTableTrace, page, traceTable } from '../trace-table';

/**
 * The last code has a value that differs from its name, so it must be taken from this object and
 * not written out as a string after its name.
 */
export const DirectedSchemeTraceCode = Object.assign(
  valueSet(
    'DIRECTED_SCHEME_PRODUCT_CHOICE_CHATBOT_NAVIGATION',
    'DIRECTED_SCHEME_PRODUCT_CHOICE_NAVIGATION',
    'DIRECTED_SCHEME_RETIREMENT_DATE_MANAGEMENT_MODE_SELECTION_NAVIGATION',
    'DIRECTED_SCHEME_RETIREMENT_DATE_VALIDATION_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_CHATBOT_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_RETIREMENT_DATE_MODIFICATION_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_RETIREMENT_DATE_APPLY_ALL_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_RETIREMENT_DATE_PREVIEW_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_SELECTION_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_VALIDATE_MODIFICATION_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_INVESTMENT_NAVIGATION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_PRODUCT_SHEET_DOWNLOAD',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_C3_DOWNLOAD',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_C3_CONTACT_MAIL_BV_ACTION',
    'DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_C3_BRQ_MANAGEMENT_ACTION',
  ),
  {
    DIRECTED_SCHEME_RETIREMENT_DATE_CHATBOT_NAVIGATION: 'DIRECTED_SCHEME_RETIREMENT_DATE_CHOICE',
  } as const,
);
export type DirectedSchemeTraceCode = ValueOf<typeof DirectedSchemeTraceCode>;

/**
 * These three stay plain strings, and their placeholders are filled for a particular trace. They
 * are used twice per page, as page name and as last part of the place, so one constant keeps the
 * two alike.
 */
const PRODUCT_CHOICE = 'modes de gestion - choix du produit - ${context}';
/**
 * With `PEE` and `OUVERTE` this reads `définition de la date de retraite - PEE - ouverte`.
 */
const RETIREMENT_DATE = 'définition de la date de retraite - ${selectedProduct} - ${context}';
const CONSULTATION = 'consultation modes de gestion - ${selectedProduct} - ${context}';

/** All in one place of the reports, with the name of the page as its last part. */
const under = (pageName: string) => at('votre epargne', 'modes de gestion du plan epargne', pageName);

/**
 * Contains clicks only, no page views. The pages also pass `gestion` before their entries, an
 * argument that pages with a `view` entry elsewhere in the catalogue do without. The same label
 * can stand on two pages: `selection mode de gestion` is told apart by the page it belongs to, so
 * both entries are needed.
 */
export const DirectedSchemeTraces = traceTable(
  page(under(PRODUCT_CHOICE), PRODUCT_CHOICE, 'gestion', {
    DIRECTED_SCHEME_PRODUCT_CHOICE_NAVIGATION: click(
      'navigation',
      'Modes de gestion - choix du ${selectedProduct}',
    ),
    DIRECTED_SCHEME_PRODUCT_CHOICE_CHATBOT_NAVIGATION: click('navigation', 'chatbot - ${chatbotQuestion}'),
  }),
  page(under(RETIREMENT_DATE), RETIREMENT_DATE, 'gestion', {
    DIRECTED_SCHEME_RETIREMENT_DATE_MANAGEMENT_MODE_SELECTION_NAVIGATION: click(
      'navigation',
      'selection mode de gestion',
    ),
    DIRECTED_SCHEME_RETIREMENT_DATE_VALIDATION_NAVIGATION: click('navigation', 'validation de la date'),
  }),
  page(under(CONSULTATION), CONSULTATION, 'gestion', {
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_CHATBOT_NAVIGATION: click(
      'navigation',
      'chatbot - ${chatbotQuestion}',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_RETIREMENT_DATE_MODIFICATION_NAVIGATION: click(
      'navigation',
      'modification de la date de retraite',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_RETIREMENT_DATE_APPLY_ALL_NAVIGATION: click(
      'navigation',
      'popin - application de la date à tous les modes',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_RETIREMENT_DATE_PREVIEW_NAVIGATION: click(
      'navigation',
      'popin - previsualisation changement date',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_SELECTION_NAVIGATION: click(
      'navigation',
      'selection mode de gestion',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_VALIDATE_MODIFICATION_NAVIGATION: click(
      'navigation',
      'validation des modifications',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_INVESTMENT_NAVIGATION: click(
      'navigation',
      'je realise un versement',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_PRODUCT_SHEET_DOWNLOAD: click(
      'download',
      'telechargement fiche produit',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_C3_DOWNLOAD: click(
      'download',
      'cartouche C3 - telechargement ${documentName}',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_C3_CONTACT_MAIL_BV_ACTION: click(
      'action',
      'cartouche C3 - contact mail brevalt',
    ),
    DIRECTED_SCHEME_MANAGEMENT_MODE_CONSULTATION_C3_BRQ_MANAGEMENT_ACTION: click(
      'action',
      'cartouche C3 - gestion BRQ',
    ),
  }),
);

/** How a plan's savings may be managed, as the traces call it. */
export const DirectedSchemeTraceContext = {
  OUVERTE: 'ouverte',
  SEMI_OUVERT: 'semi-ouvert',
  EXCLUSIVE: 'exclusive',
  GENERATIONNEL: 'generationnel',
  PROFILEE: 'profilee',
  HORIZON: 'horizon',
} as const;
/**
 * The union of the values, so code passes `semi-ouvert` or the constant for it, but not the name
 * `SEMI_OUVERT`.
 */
export type DirectedSchemeTraceContext = ValueOf<typeof DirectedSchemeTraceContext>;

/**
 * The names are those of the placeholders in the page names and labels; renaming one here means
 * renaming it in the texts as well.
 */
export interface DirectedSchemeTraceParams extends TraceParams {
  /** The displayable code of the plan. */
  selectedProduct?: string;
  /**
   * Ends the page name on all three pages, so it matters for every code in the table.
   */
  context?: DirectedSchemeTraceContext;
  /**
   * Only the `C3` download uses it, as the end of its label.
   */
  documentName?: string;
}

/** The phone app and the web front share this table. */
export class DirectedSchemeTraceBuilder {
  /**
   * Unlike the builders that fix the platform to `false`, this one passes the caller's platform
   * on. It makes no difference to which entry is found, since both sides are the same table.
   */
  static createCompleteTrace(
    isAppMobile: boolean,
    code: DirectedSchemeTraceCode,
    params?: DirectedSchemeTraceParams,
  ): Trace {
    // Should the platforms ever need different texts, this is the place to give them separate
    // tables; the callers already say which one they are on.
    const tables = { mobile: DirectedSchemeTraces, web: DirectedSchemeTraces };
    return createTableTrace(tables, isAppMobile, code, params);
  }
}
