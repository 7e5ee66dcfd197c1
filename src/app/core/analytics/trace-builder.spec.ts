/*
 * Exercises TraceBuilder from its text formatting up to traces whose data comes from a store. A
 * shared entry serves several tests, so they also depend on the builder working on a copy. The
 * store tests pass a definition through a minimal route and a real injector, and show that a
 * failing provider costs only the analytics part of the trace.
 */
import { Injectable, Injector } from '@angular/core';
import { ActivatedRouteSnapshot } from '@angular/router';
import { ObservableStore } from '../store/observable-store';
import { AnalyticsData, TraceChannel, TraceDefinition } from './trace';
import { TraceBuilder } from './trace-builder';

/**
 * Its accent and capital letter show whether a value read from the store was formatted on the way.
 */
@Injectable()
class ColourStore extends ObservableStore<{ colour: string }> {
  constructor() {
    super({ colour: 'Écru' });
  }
}

/**
 * The placeholder stands twice to show that one parameter fills one occurrence per text. The event
 * category differs from the page category, so a click that overwrites it can be noticed.
 */
const entry: AnalyticsData = {
  qrz: { page_site_section: 'fonds', page_categorie: 'je gere', event_categorie: 'autre' },
  page: { pageName: 'fiche de fonds ${product} ${product}' },
};

describe('TraceBuilder', () => {
  // Removed characters leave no space behind: "Fonds_Actions" closes up to "fondsactions", while
  // dropping the & between two spaces leaves both of them. Ligatures become two letters, as in
  // "oeuvre" and "strasse".
  it.each([
    ["Plan d'Épargne Retraite", 'plan depargne retraite'],
    ['Fonds_Actions (ISR)', 'fondsactions isr'],
    ['Mise-à-jour: 1.5', 'mise-a-jour: 1.5'],
    ['Œuvre & Straße @ [x]\\^`{|}~', 'oeuvre  strasse @ x'],
    ['${x}', 'x'],
    [12.5, '12.5'],
    [false, 'false'],
  ])('writes %s as %s', (value, text) => {
    expect(TraceBuilder.formatParam(value)).toBe(text);
  });

  it('fills the first placeholder of each text without mutating the table', () => {
    // Formatting strips $ and & but keeps the space after them, hence two spaces before the 0. The
    // undefined colour is skipped.
    const trace = TraceBuilder.createTrace({ analyticsData: entry }, TraceChannel.MOBILE, {
      product: '$& 0',
      colour: undefined,
    });
    expect(trace.analyticsData?.page?.pageName).toBe('fiche de fonds  0 ${product}');
    expect(trace.traceChannel).toBe('MOBILE');
    expect(entry.page?.pageName).toBe('fiche de fonds ${product} ${product}');
  });

  it('fills in 0 and false, but nothing without a value', () => {
    const definition = { logData: { navigationLog: { featureCode: '${a}${b}${c}' } } };
    // Parameters are filled in one after the other: 0 and false count as values, whereas null
    // leaves its placeholder standing.
    const trace = TraceBuilder.createTrace(definition, undefined, { a: 0, b: false, c: null });
    expect(trace).toEqual({ logData: { navigationLog: { featureCode: '0false${c}' } } });
  });

  it('copies the page’s location to clicks only', () => {
    // Adding a clic is the only difference from the plain entry, so it alone triggers the copying:
    // "autre" gives way to "je gere".
    const click = { ...entry, clic: { libelle: 'voir' } };
    expect(TraceBuilder.createTrace({ analyticsData: click }).analyticsData?.qrz).toEqual({
      page_site_section: 'fonds',
      page_categorie: 'je gere',
      event_site_section: 'fonds',
      event_categorie: 'je gere',
    });
    expect(TraceBuilder.createTrace({ analyticsData: entry }).analyticsData?.qrz).toEqual(entry.qrz);
  });

  describe('with data from a store', () => {
    const injector = Injector.create({ providers: [{ provide: ColourStore }] });
    const provider = (
      provide: (state: { colour: string }) => AnalyticsData | undefined,
    ): TraceDefinition => ({
      analyticsDataProvider: { storeType: ColourStore, provide, key: 'COLOUR' },
      logData: { navigationLog: { featureCode: 'COLOURS' } },
    });
    // The builder reads nothing but data.trace from a route, which is why this cast is enough.
    const route = (trace: TraceDefinition) => ({ data: { trace } }) as unknown as ActivatedRouteSnapshot;

    it('reads the store when the trace is built', () => {
      const trace = TraceBuilder.createTraceFromRoute(
        route(provider(({ colour }) => ({ qrz: {}, page: { pageName: colour }, event_name: '' }))),
        injector,
      );
      // The name keeps its accent and capital because formatting applies to parameters, not to the
      // data itself. The key comes from the provider.
      expect(trace.analyticsData).toEqual({
        qrz: {},
        page: { pageName: 'Écru' },
        event_name: 'event10',
        key: 'COLOUR',
      });
    });

    // A provider that returns undefined is turned into an error inside the builder, so both cases
    // end in the same catch and are reported once.
    it.each([
      ['fails', () => JSON.parse('')],
      ['gives nothing', () => undefined],
    ])('keeps the navigation log when the provider %s', (_, provide) => {
      const report = vi.spyOn(console, 'error').mockImplementation(() => undefined);
      const trace = TraceBuilder.createTraceFromRoute(route(provider(provide)), injector);
      expect(trace).toEqual({ logData: { navigationLog: { featureCode: 'COLOURS' } } });
      expect(report).toHaveBeenCalledOnce();
      report.mockRestore();
    });
  });
});
