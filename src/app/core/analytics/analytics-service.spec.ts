import { TestBed } from '@angular/core/testing';
import { PhonePlatform } from '../bridge/ports';
import { ContextProvider } from '../context/context-provider';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { AggregatedSavingAnalyticsService } from './aggregated-saving-analytics-service';
import { AnalyticsService } from './analytics-service';
import type { Trace, TraceChannel } from './trace';
import { TraceBuilder } from './trace-builder';

/**
 * The application name here differs from the one expected in the record, which shows that a trace
 * cannot override it.
 */
const analyticsData = {
  qrz: { page_site_section: 'fonds' },
  page: { pageName: 'tous les fonds', applicationName: 'autre' },
  clic: { libelle: 'voir', type: 'navigation' },
  key: 'FUND',
} as const;

describe('AnalyticsService', () => {
  let sent: [kind: string, record: Record<string, unknown>][];

  // Must be the first use of TestBed in a test, since providers cannot be configured once
  // something has been injected. The mobile flag is set before the service is created.
  const start = ({ isIos = false } = {}): AnalyticsService => {
    TestBed.configureTestingModule({ providers: [{ provide: PhonePlatform, useValue: { isIos } }] });
    TestBed.inject(ContextProvider).isAppMobile = true;
    return TestBed.inject(AnalyticsService);
  };
  const publish = (kind: 'VIEW' | 'ACTION' | 'POPIN_LOAD', trace: Trace): void =>
    TestBed.inject(EventBus).publish(kind, trace);

  // Clears the session and the list, so that nothing stored or sent by one test shows up in the
  // next.
  beforeEach(() => {
    sessionStorage.clear();
    sent = [];
    window.utag = { data: {}, track: (kind, record) => sent.push([kind, record]) };
  });

  afterEach(() => delete window.utag);

  it('sends every field of the data layer, blank when the trace lacks it', () => {
    start();
    publish('ACTION', TraceBuilder.createTrace({ analyticsData }));

    // The default lets a test in which nothing was sent fail at the expectation below, not with an
    // error while destructuring.
    const [[kind, record] = []] = sent;
    expect(kind).toBe('link');
    expect(Object.keys(record ?? {})).toHaveLength(35);
    expect(record).toMatchObject({
      'qrz.env_langue': 'fr',
      'qrz.env_canal': 'application mobile',
      'qrz.page_site_section': 'fonds',
      'qrz.page_categorie': ' ',
      'qrz.event_site_section': 'fonds',
      event_name: 'event10',
      'page.pageName': 'tous les fonds',
      'page.applicationName': 'Vizavu dedovevav',
      'clic.type': 'navigation',
      'custom.nomEntreprise': ' ',
    });
  });

  // A row without a third value expects nothing to be sent. In the mobile app that holds for a
  // view meant for the desktop, while a pop-in or an action with the same channel still goes out.
  it.each<[kind: 'VIEW' | 'ACTION' | 'POPIN_LOAD', channel: TraceChannel | undefined, sentAs?: string]>([
    ['VIEW', undefined, 'view'],
    ['VIEW', 'BOTH', 'view'],
    ['VIEW', 'MOBILE', 'view'],
    ['VIEW', 'DESKTOP'],
    ['POPIN_LOAD', 'DESKTOP', 'view'],
    ['ACTION', 'DESKTOP', 'link'],
  ])('handles a %s for %s', (kind, traceChannel, sentAs) => {
    start();
    publish(kind, { analyticsData, traceChannel });
    expect(sent.map(([how]) => how)).toEqual(sentAs ? [sentAs] : []);
  });

  it('ignores traces that only hold a navigation log', () => {
    start();
    publish('VIEW', { logData: { navigationLog: { featureCode: 'ERROR' } } });
    expect(sent).toEqual([]);
  });

  it('says who the employee works for, and forgets it with the application', () => {
    start();
    const user = TestBed.inject(UserProvider);
    // The company code is the part before the first hyphen: 1234. The record carries it as text,
    // the tag manager's shared data as a number.
    user.setEmployeeId('1234-5678-90');
    user.setUserData({ serverCode: 'S1', companyLabel: 'Corvane', polls: false });
    TestBed.inject(EventBus).publish('USER_AUTHENTIFIED');
    publish('VIEW', { analyticsData });

    expect(sent[0]?.[1]).toMatchObject({
      'qrz.user_id_client_pwz': 'S1',
      'custom.codeEntreprise': '1234',
      'custom.nomEntreprise': 'Corvane',
      'custom.consentementSondage': 'NON',
    });
    expect(window.utag?.data).toEqual({ 'qrz.user_id_client_pwz': 'S1', 'custom.codeEntreprise': 1234 });

    // Resetting the module destroys the service. The keys may stay in the shared data, but their
    // values must be blank.
    TestBed.resetTestingModule();
    expect(Object.values(window.utag?.data ?? {}).filter(Boolean)).toEqual([]);
  });

  it('sends nothing on iOS before tracking is allowed', () => {
    const analytics = start({ isIos: true });
    publish('VIEW', { analyticsData });
    expect(sent).toEqual([]);

    analytics.isTrackingAllowed = true;
    publish('VIEW', { analyticsData });
    // One record, not two: the view published before permission is dropped, not kept for later.
    expect(sent).toHaveLength(1);
  });

  it('loads the library once for all records that wait for it, and again after a failure', async () => {
    delete window.utag;
    start();
    const scripts = () => document.head.querySelectorAll<HTMLScriptElement>('script[src*="/utag.js"]');
    publish('VIEW', { analyticsData });
    expect(scripts()).toHaveLength(1);
    // The test fires the script's events itself. The failed script stays in the page, so the next
    // attempt makes two, and the new one is at index 1.
    scripts()[0]?.dispatchEvent(new Event('error'));

    publish('VIEW', { analyticsData });
    publish('ACTION', { analyticsData });
    expect(scripts()).toHaveLength(2);
    // The library's object has to exist before the load event, because the waiting records are
    // sent through it. Three traces were published but two arrive: the first was lost with the
    // failed load.
    window.utag = { track: (kind, record) => sent.push([kind, record]) };
    scripts()[1]?.dispatchEvent(new Event('load'));
    await vi.waitFor(() => expect(sent.map(([how]) => how)).toEqual(['view', 'link']));
    // The page's head is shared by the tests of this file, so leftover scripts would upset later
    // counts.
    scripts().forEach((script) => script.remove());
  });

  it('adds the figures of savings held elsewhere to the traces that want them', () => {
    start();
    // Plain addition of 0.1 and 0.2 gives 0.30000000000000004; in cents, 10 + 20 = 30 gives "0.3".
    // The outside contract has no amounts and counts as 0.
    TestBed.inject(AggregatedSavingAnalyticsService).setAggregationData({
      items: [
        { source: 'KVO', displayableLabel: 'PEE', amounts: { total: { value: 0.1 } } },
        { source: 'KVO', displayableLabel: 'pee', amounts: { total: { value: 0.2 } } },
        {
          source: 'BI',
          displayableLabel: 'Contrat X',
          accountManagerCompany: { label: 'Caisse Émeraude' },
        },
      ],
    });
    publish('ACTION', { analyticsData, withAggregatedSavings: true });
    publish('ACTION', { analyticsData });

    expect(sent[0]?.[1]).toMatchObject({
      'custom.produitKVO': 'pee',
      'custom.produitAgrege': 'contrat x',
      'custom.encoursProduitKVO': '0.3',
      'custom.encoursProduitAgrege': '0',
      'custom.gestionnaire': 'caisse emeraude',
    });
    // The figures are still stored, but a trace that does not ask for them gets a blank.
    expect(sent[1]?.[1]['custom.produitKVO']).toBe(' ');
  });
});
