/*
 * Turns a definition into a trace that belongs to the caller. The data comes from the definition
 * itself or from a provider that reads a store; it is cloned, completed with defaults and click
 * fields, and only then are the parameters written into its texts. The later steps change objects
 * in place, so they must run on the clone and not on a table entry.
 */
import type { Injector } from '@angular/core';
import type { ActivatedRouteSnapshot } from '@angular/router';
import { deburr } from 'es-toolkit/string';
import {
  AnalyticsData,
  AnalyticsDataProvider,
  Trace,
  TraceChannel,
  TraceDefinition,
  TraceEventName,
  TraceParams,
} from './trace';

/** Builds the trace to send from a table entry or route data. */
export class TraceBuilder {
  /** Only with an injector can the definition's data come from a store. */
  static createTrace(
    definition?: TraceDefinition | null,
    channel?: TraceChannel,
    params?: TraceParams,
    injector?: Injector,
  ): Trace {
    // A route without a trace ends here with an empty one.
    if (!definition) return {};
    const { analyticsData, analyticsDataProvider, logData } = definition;
    // Data in the definition wins; the provider is then not called at all.
    const data = analyticsData ?? (injector && provideData(injector, analyticsDataProvider));
    // Table entries are shared between calls, so cloning must come before completing and filling
    // in. The data must be cloneable: structuredClone throws on a function, for example.
    const trace: Trace = {
      ...(data && { analyticsData: complete(structuredClone(data)) }),
      ...(logData && { logData: structuredClone(logData) }),
      ...(channel && { traceChannel: channel }),
    };
    if (params) this.resolveTraceParams(trace, params);
    return trace;
  }

  static createTraceFromRoute(route: ActivatedRouteSnapshot, injector: Injector): Trace {
    return this.createTrace(route.data.trace as TraceDefinition | undefined, undefined, undefined, injector);
  }

  static resolveTraceParams(trace: Trace, params: TraceParams): void {
    // Formatting strips $, { and }, so a value filled in here cannot bring along a placeholder for
    // a later parameter.
    for (const [name, value] of Object.entries(params)) this.resolveTraceDataParams(trace, name, value);
  }

  /** Fills the first `${name}` of every text below the node; without a value the texts stay as they are. */
  static resolveTraceDataParams(node: object, name: string, value: unknown): void {
    if (value === undefined || value === null) return;
    const fields = node as Record<string, unknown>;
    for (const [field, content] of Object.entries(fields)) {
      if (typeof content === 'string') {
        // The callback runs only where the placeholder is found, and its result is inserted
        // literally, with no special meaning for $ patterns.
        fields[field] = content.replace(`\${${name}}`, () => this.formatParam(value));
      } else if (typeof content === 'object' && content) {
        // Arrays are walked like objects. The node must not contain a cycle, or the recursion
        // would not end.
        this.resolveTraceDataParams(content, name, value);
      }
    }
  }

  /** Lower case, without accents and without punctuation but `-`, `.`, `:` and `@`. */
  static formatParam(value: unknown): string {
    return deburr(String(value))
      .toLowerCase()
      .replace(/[!"#$%&'()*+,/;<=>?[\\\]^_`{|}~]/g, '');
  }
}

const provideData = (injector: Injector, provider?: AnalyticsDataProvider): AnalyticsData | undefined => {
  if (!provider) return undefined;
  // The lookup stands outside the try: a store that cannot be injected throws to the caller, while
  // a failing provider is only reported.
  const { state } = injector.get(provider.storeType);
  try {
    const data = provider.provide(state);
    if (!data) throw new Error(`No analytics data for ${provider.key ?? 'a trace'}`);
    // The spread copies the top level only; nested objects may still belong to the store until
    // createTrace clones them.
    return { ...data, key: provider.key ?? data.key };
  } catch (error) {
    console.error(error);
    return undefined;
  }
};

/**
 * Each pair holds a page field and the event field that receives its value on a click.
 */
const PLACES = [
  ['page_site_section', 'event_site_section'],
  ['page_categorie', 'event_categorie'],
  ['page_sous_categorie', 'event_sous_categorie'],
] as const;

/**
 * Writes into its argument, so it must be given a copy.
 */
const complete = (data: AnalyticsData): AnalyticsData => {
  const { qrz, clic } = data;
  data.event_name ||= TraceEventName.EVENT10;
  data.page ??= {};
  if (clic) {
    // A click takes its page's location.
    for (const [page, event] of PLACES) if (qrz[page] !== undefined) qrz[event] = qrz[page];
  }
  return data;
};
