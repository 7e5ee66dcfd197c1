import type { ProviderToken } from '@angular/core';
import { ValueOf, valueSet } from '../models/value-set';

export const TraceChannel = valueSet('MOBILE', 'DESKTOP', 'BOTH');
export type TraceChannel = ValueOf<typeof TraceChannel>;

export const TraceEventName = {
  EVENT10: 'event10',
  EVENT11: 'event11',
  EVENT12: 'event12',
  EVENT13: 'event13',
  EVENT14: 'event14',
  EVENT15: 'event15',
} as const;
export type TraceEventName = ValueOf<typeof TraceEventName>;

/** What happened: a page shown, a pop-up shown, a click. Each is an event of the bus that carries a `Trace`. */
export const TraceEventType = valueSet('VIEW', 'POPIN_LOAD', 'ACTION', 'CUSTOM', 'API_RESPONSE');
export type TraceEventType = ValueOf<typeof TraceEventType>;

export const ClickType = {
  EMPTY: ' ',
  DOWNLOAD: 'download',
  NAVIGATION: 'navigation',
  ACTION: 'action',
  SORTIE: 'exit',
} as const;
export type ClickType = ValueOf<typeof ClickType>;

/** A fragment of the tag manager's data layer, under its own field names. */
export interface AnalyticsData {
  qrz: {
    page_site_section?: string;
    page_categorie?: string;
    page_sous_categorie?: string;
    event_site_section?: string;
    event_categorie?: string;
    event_sous_categorie?: string;
    env_langue?: string;
    env_canal?: string;
    user_id_client_pwz?: string;
  };
  /** `EVENT10` when a table says nothing; null sends none. */
  event_name?: TraceEventName | '' | null;
  page?: { pageType?: string; pageName?: string; 'pageName (web)'?: string; applicationName?: string };
  clic?: { libelle?: string; type?: ClickType };
  custom?: Record<string, unknown>;
  /** Payments deducted from the taxes were left out of a redemption, or not. */
  exclure_versements_deductibles?: string;
  inclure_versements_deductibles?: string;
  /** The tax question of a reblocking was answered, or not. */
  choix_versements_deductibles?: string | null;
  choix_versements_non_deductibles?: string | null;
  /** The code of the table entry; for debugging, never sent. */
  key?: string;
}

/** Writes the fragment from what a store holds at that moment. */
export interface AnalyticsDataProvider<S extends object = object> {
  storeType: ProviderToken<{ readonly state: S }>;
  /** A method, for bivariance: a definition can then hold the provider of any store. */
  provide(state: S): AnalyticsData | undefined;
  key?: string;
}

export type TraceTable<C extends string = string> = Record<C, AnalyticsData | AnalyticsDataProvider>;

export interface NavigationLog {
  featureCode: string;
}

export interface LogData {
  navigationLog?: NavigationLog;
  /** Posted also when the page before was outside the app. */
  forceNavigationLog?: boolean;
}

/** What a page records, as tables and route data describe it. */
export interface TraceDefinition {
  analyticsData?: AnalyticsData;
  analyticsDataProvider?: AnalyticsDataProvider;
  logData?: LogData;
}

/** What the event bus carries: a private copy, with its parameters filled in. */
export interface Trace {
  analyticsData?: AnalyticsData;
  logData?: LogData;
  traceChannel?: TraceChannel;
  /** The figures of the savings held elsewhere go with it. */
  withAggregatedSavings?: true;
}

export type TraceParams = Record<string, unknown>;
