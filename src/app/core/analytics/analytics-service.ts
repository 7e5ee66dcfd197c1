/*
 * Listens on the event bus for four kinds of trace and turns those that pass its checks into flat
 * records for the tag manager. `send` lays a trace over the blank data layer together with facts
 * about the session, flattens the result to dotted names and hands it over as a view or a link.
 * Traces are neither stored nor queued; the one mutable flag, `isTrackingAllowed`, is read anew at
 * each send.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PhonePlatform } from '../bridge/ports';
import { AppEnvironment } from '../config/app-environment';
import { ContextProvider } from '../context/context-provider';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { isRecord, mergeDeep } from '../helpers/merge-deep';
import { LoggerService } from '../logging/logger-service';
import { AggregatedSavingAnalyticsService } from './aggregated-saving-analytics-service';
import { TealiumUtagService } from './tealium-utag-service';
import type { Trace, TraceChannel } from './trace';

/**
 * The keys are the event names subscribed to on the bus; the values appear only in log titles, as
 * in `HOME - trackView`. A key added here is subscribed to as well, and `send` passes it on as a
 * link unless its test for views names it.
 */
const KINDS = {
  VIEW: 'trackView',
  ACTION: 'trackAction',
  CUSTOM: 'trackCustom',
  POPIN_LOAD: 'trackPopinLoad',
} as const;
type Kind = keyof typeof KINDS;

const blank = (...fields: string[]): Record<string, string> =>
  Object.fromEntries(fields.map((field) => [field, ' ']));

/** Every field of the data layer; those that a trace lacks are sent blank. */
const EMPTY_RECORD: Record<string, unknown> = {
  qrz: {
    ...blank('env_langue', 'env_canal', 'page_site_section', 'page_categorie', 'page_sous_categorie'),
    user_id_client_pwz: undefined,
    ...blank('event_site_section', 'event_categorie', 'event_sous_categorie'),
  },
  event_name: ' ',
  page: blank('pageType', 'pageName', 'applicationName'),
  clic: blank('libelle', 'type'),
  custom: blank(
    'nomApporteur',
    'codeEntreprise',
    'nomEntreprise',
    'nomOrganisation',
    'consentementSondage',
    'modeConnexion',
    'typeOperation',
    'choixReponseInteressement',
    'choixReponseParticipation',
    'typeVersement',
    'periodiciteVersement',
    'typeAlerte',
    'typeDocument',
    'documentsCommandables',
    'produitKVO',
    'produitAgrege',
    'encoursProduitKVO',
    'encoursProduitAgrege',
    'gestionnaire',
    'abondementRestant',
  ),
};

/** Sends what pages report of views and clicks to the tag manager. */
@Injectable({ providedIn: 'root' })
export class AnalyticsService {
  private readonly aggregatedSavings = inject(AggregatedSavingAnalyticsService);
  private readonly context = inject(ContextProvider);
  private readonly logger = inject(LoggerService);
  private readonly tagManager = inject(TealiumUtagService);
  private readonly user = inject(UserProvider);

  /** Where the system asks for tracking consent, nothing is sent before it is given. */
  isTrackingAllowed = !inject(PhonePlatform).isIos;

  /**
   * Both `inject` and `takeUntilDestroyed()` without an argument need an injection context, so the
   * subscriptions have to be made here and not in a later method.
   */
  constructor() {
    const bus = inject(EventBus);
    for (const kind of Object.keys(KINDS) as Kind[]) {
      bus
        .of(kind)
        .pipe(takeUntilDestroyed())
        .subscribe((trace) => this.send(kind, trace));
    }
  }

  /**
   * A trace without analytics data is dropped silently, which lets the builders return `{}` when
   * there is nothing to report. The channel is checked for `VIEW` only; the other kinds go out on
   * either platform.
   */
  private send(kind: Kind, trace: Trace): void {
    const { analyticsData, traceChannel } = trace;
    if (!analyticsData || (kind === 'VIEW' && !this.isForThisPlatform(traceChannel))) return;
    // The key serves the log title and is taken out here, so that it does not end up in the record
    // that is sent.
    const { key = '', ...data } = analyticsData;
    const title = `${key} - ${KINDS[kind]}`;
    // A trace that comes while tracking is off is logged and lost, not kept for later.
    if (!this.isTrackingAllowed) {
      this.logger.debug(`${title} - KO - Tracking disabled`);
      return;
    }
    // `EMPTY_RECORD` is shared by all sends, so the merge must not write into it.
    const nested = mergeDeep<Record<string, unknown>>(EMPTY_RECORD, data, this.describeSession(trace));
    const flat = flatten(nested);
    if (AppEnvironment.config.trace.tag) this.logger.debug(title, { nested, flat });
    if (kind === 'VIEW' || kind === 'POPIN_LOAD') this.tagManager.view(flat);
    else this.tagManager.link(flat);
  }

  /**
   * A trace that names no channel counts as meant for both.
   */
  private isForThisPlatform(channel: TraceChannel = 'BOTH'): boolean {
    return channel === 'BOTH' || channel === (this.context.isAppMobile ? 'MOBILE' : 'DESKTOP');
  }

  /**
   * Spreading `undefined` or `false` adds no fields, so without the flag or without user data
   * those entries are simply absent here.
   */
  private describeSession({ withAggregatedSavings }: Trace): Record<string, unknown> {
    const user = this.user.getUserData();
    return {
      qrz: {
        env_langue: this.context.currentLanguage,
        env_canal: this.context.isAppMobile ? 'application mobile' : 'site web',
        user_id_client_pwz: user?.serverCode,
      },
      page: { applicationName: 'Vizavu dedovevav' },
      custom: {
        ...(withAggregatedSavings && this.aggregatedSavings.getAggregationData()),
        ...(user && {
          nomApporteur: user.accountManagerCompanylabel,
          codeEntreprise: String(this.user.getCompanyNumber() ?? ''),
          nomEntreprise: user.companyLabel,
          nomOrganisation: user.organizationLabel,
          consentementSondage: user.polls ? 'OUI' : 'NON',
        }),
      },
    };
  }
}

/** `{ page: { pageName } }` becomes `{ 'page.pageName' }`. */
const flatten = (record: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).flatMap(([group, value]) =>
      isRecord(value)
        ? Object.entries(value).map(([field, text]) => [`${group}.${field}`, text])
        : [[group, value]],
    ),
  );
