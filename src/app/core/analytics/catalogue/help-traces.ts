/*
 * Describes the traces of the help pages and builds them with a French or international context.
 * The table holds the neutral entry of each code, and the builder adds the context to a copy at
 * each call. Mobile and web share this one table.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import { Trace, TraceChannel } from '../trace';
import { TraceBuilder } from '../trace-builder';
import { at, click, page, traceTable, view } from '../trace-table';

export const HelpTraceCode = valueSet(
  'HELP_CONTACT',
  'HELP_CONTACT_ACTION_ASK',
  'HELP_CONTACT_ACTION_FAQ',
  'HELP_CONTACT_ACTION_ACCESS_REQUESTS',
  'HELP_CONTACT_ACTION_DOC',
  'HELP_CONTACT_ACTION_CALL_HELPER',
  'HELP_CONTACT_ACTION_SEND_LETTER',
  'HELP_CONTACT_ACTION_FILL_A_REQUEST',
  'HELP_CONTACT_ACTION_CLAIM',
  'HELP_FORM',
  'HELP_FORM_ACTION_SEND',
  'HELP_FORM_POPIN',
  'HELP_MESSAGING',
  'HELP_MESSAGING_ACTION_FILL_A_REQUEST',
  'HELP_MESSAGING_POPIN',
  'HELP_MESSAGING_ACTION_ADD_PJ',
  'HELP_MESSAGING_ACTION_DEL_PJ',
  'HELP_MESSAGING_POPIN_DEL_PJ',
  'HELP_MESSAGING_ACTION_CONFIRM_DEL_PJ',
  'HELP_MESSAGING_ACTION_CANCEL_DEL_PJ',
);
export type HelpTraceCode = ValueOf<typeof HelpTraceCode>;

const HELP = at('besoin d aide');
/**
 * One view object serves the six help pages, so it must not be changed through any of them.
 */
const VIEW = view('contact');

/**
 * Each code sits under the page it is reported for; a popin counts as a page of its own, with its
 * own view.
 */
export const HelpTraces = traceTable<HelpTraceCode>(
  page(HELP, 'besoin d aide', {
    HELP_CONTACT: VIEW,
    HELP_CONTACT_ACTION_ASK: click('navigation', 'je pose une question'),
    HELP_CONTACT_ACTION_FAQ: click('navigation', 'je consulte la faq'),
    HELP_CONTACT_ACTION_ACCESS_REQUESTS: click('navigation', 'j accede a mes demandes'),
    HELP_CONTACT_ACTION_DOC: click('navigation', 'consulter la documentation'),
    HELP_CONTACT_ACTION_CALL_HELPER: click('navigation', 'appeler un conseiller'),
    HELP_CONTACT_ACTION_SEND_LETTER: click('navigation', 'envoyer un courrier postal'),
    HELP_CONTACT_ACTION_FILL_A_REQUEST: click('navigation', 'je saisis une demande'),
    HELP_CONTACT_ACTION_CLAIM: click('navigation', 'faire une reclamation'),
  }),
  page(HELP, 'formulaire de contact', {
    HELP_FORM: VIEW,
    HELP_FORM_ACTION_SEND: click('action', 'j envoie la demande'),
  }),
  page(HELP, 'formulaire de contact confirmation', { HELP_FORM_POPIN: VIEW }),
  page(HELP, 'messagerie', {
    HELP_MESSAGING: VIEW,
    HELP_MESSAGING_ACTION_FILL_A_REQUEST: click('navigation', 'je saisis une demande'),
  }),
  page(HELP, 'conversation conseiller', {
    HELP_MESSAGING_POPIN: VIEW,
    HELP_MESSAGING_ACTION_ADD_PJ: click('action', 'ajouter piece jointe'),
    HELP_MESSAGING_ACTION_DEL_PJ: click('action', 'supprimer piece jointe'),
  }),
  page(HELP, 'popin messagerie suppression pj', {
    HELP_MESSAGING_POPIN_DEL_PJ: VIEW,
    HELP_MESSAGING_ACTION_CONFIRM_DEL_PJ: click('action', 'confirmer suppression pj'),
    HELP_MESSAGING_ACTION_CANCEL_DEL_PJ: click('navigation', 'annuler suppression pj'),
  }),
);

export class HelpTraceBuilder {
  /** The reports tell the French help centre from the international one. */
  static createHelpContextualTrace(code: HelpTraceCode, isFrench: boolean): Trace {
    const context = isFrench ? 'france' : 'international';
    const entry = HelpTraces[code];
    // Both the entry and its qrz are copied, because the table is shared by later calls: writing
    // page_categorie into the entry itself would leave 'france' there. The page object is not
    // copied here.
    const analyticsData = { ...entry, qrz: { ...entry.qrz, page_categorie: context } };
    const trace = TraceBuilder.createTrace({ analyticsData }, TraceChannel.BOTH);
    const named = trace.analyticsData?.page;
    // Appending in place relies on createTrace returning a page object separate from the table's.
    // Otherwise a second call would add a second suffix to the same name. With isFrench true,
    // 'formulaire de contact' becomes 'formulaire de contact - contexte france'; a trace without a
    // page name is left as it is.
    if (named?.pageName) named.pageName += ` - contexte ${context}`;
    return trace;
  }
}
