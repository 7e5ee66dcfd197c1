/*
 * Pairs each menu code with the page placement, page name and event that get reported for it. The
 * views are read from the table as route data, while a click passes its code to the builder, which
 * wraps the matching entry in a trace for the mobile channel. There is no web table here, so the
 * builder has no channel to choose.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import { Trace, TraceChannel } from '../trace';
import { TraceBuilder } from '../trace-builder';
import { at, click, page, traceTable, view } from '../trace-table';

export const MenuTraceCode = valueSet(
  'MENU_NEWS',
  'MENU_SECURITY_SETTINGS',
  'MENU_SECURITY_SETTINGS_ACTION_BIOMETRICS',
  'MENU_HELP',
  'MENU_HELP_PHONE',
  'MENU_HELP_ADDRESS',
  'MENU_ABOUT',
  'MENU_ABOUT_LEGAL',
  'MENU_ABOUT_TOS',
  'MENU_ACTION_LOGOUT',
);
export type MenuTraceCode = ValueOf<typeof MenuTraceCode>;

/**
 * The strings are the reported values themselves, so correcting an accent or a spelling here
 * changes the data that is sent.
 */
export const MenuMobileTraces = traceTable(
  page(at('plus'), 'informations', { MENU_NEWS: view('informations') }),
  page(at('plus', 'profil', 'authentification biometrique'), 'authentification biometrique', {
    MENU_SECURITY_SETTINGS: view('profil'),
  }),
  page(at('plus'), 'parametres', {
    MENU_SECURITY_SETTINGS_ACTION_BIOMETRICS: click('action', 'activer la biométrie'),
  }),
  page(at('plus', 'aide'), 'aide', { MENU_HELP: view('aide') }),
  page(at('plus', 'aide'), 'telephone', { MENU_HELP_PHONE: view('aide') }),
  page(at('plus', 'aide'), '01_saisie - mise a jour de mon adresse postale', {
    MENU_HELP_ADDRESS: view('aide'),
  }),
  page(at('plus', 'a propos'), 'a propos', { MENU_ABOUT: view('a propos') }),
  page(at('plus', 'a propos'), 'mentions legales', { MENU_ABOUT_LEGAL: view('a propos') }),
  page(at('plus', 'a propos'), 'conditions generales', { MENU_ABOUT_TOS: view('a propos') }),
  page(at('plus', 'deconnexion'), 'menu plus', { MENU_ACTION_LOGOUT: click('action', 'deconnexion') }),
);

/** Clicks; the views are in the data of their routes. */
export class MenuTraceBuilder {
  static createMenuTraceMobile(code: MenuTraceCode): Trace {
    // The table has an entry for each menu code, so this lookup finds one for whatever the
    // parameter type accepts.
    return TraceBuilder.createTrace({ analyticsData: MenuMobileTraces[code] }, TraceChannel.MOBILE);
  }
}
