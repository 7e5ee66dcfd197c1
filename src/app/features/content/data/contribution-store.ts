import { inject, Injectable } from '@angular/core';
import { map, Observable, tap } from 'rxjs';
import { ContributionService } from '@core/api/services/contribution-service';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { LoggerService } from '@core/logging/logger-service';
import type { Charity, NewsRecord } from '@core/models/cms';
import type { TosChannel } from '@core/models/cms-values';
import type { FeatureCode } from '@core/models/feature-code';
import { ObservableStore } from '@core/store/observable-store';
import {
  AuthenticationAlert,
  ContributionAlerts,
  ContributionAlertsViewModel,
} from '@design-system/alerts/contribution-alerts';
import { CmsViewModel } from '../builders/cms-view-model';
import type { CmsVm, NewsVm } from '../models/content';
import { NewsReadFlags } from './news-read-flags';

/** The messages of a page: the first code is the page's own, the others name wider features that concern it. */
export type FeatureCodeGroup = readonly [FeatureCode, ...FeatureCode[]];

export interface ContributionState {
  charities: readonly Charity[];
  news: readonly NewsRecord[];
  newsUnread: number;
  selectedNews?: NewsVm;
  /** By a page's own feature code; null while its messages load, and when it has none. */
  messages: ReadonlyMap<FeatureCode, ContributionAlerts | null>;
  authenticationMessages: readonly AuthenticationAlert[] | null;
  tos?: CmsVm;
  securityRules?: CmsVm;
  generalDataProtectionRegulation: CmsVm | null;
}

const countUnread = (news: readonly NewsRecord[]): number =>
  news.filter(({ id }) => !NewsReadFlags.has(id)).length;

/** What the keeper publishes for its savers, kept until the app starts again. */
@Injectable({ providedIn: 'root' })
export class ContributionStore extends ObservableStore<ContributionState> {
  private readonly service = inject(ContributionService);
  private readonly user = inject(UserProvider);
  private readonly logger = inject(LoggerService);
  private readonly alerts = inject(ContributionAlertsViewModel);
  /** Whose messages were last asked for by `getMessagesAlerts`. */
  private employeeId?: string | null;

  constructor() {
    super({
      charities: [],
      news: [],
      newsUnread: 0,
      messages: new Map(),
      authenticationMessages: null,
      generalDataProtectionRegulation: null,
    });
  }

  /** The tab bar loads them at sign-in, and the news page again while there are none. */
  loadNews(): Observable<readonly NewsRecord[]> {
    const { code } = AppEnvironment.config.apis.contribution.routes.news;
    return this.service.getNews(this.user.requireEmployeeId(), code).pipe(
      map(({ items }) => items ?? []),
      tap({
        next: (news) => this.setNews(news),
        error: () => this.logger.warning('Impossible de charger les news'),
      }),
    );
  }

  setNews(news: readonly NewsRecord[]): void {
    this.patchState({ news, newsUnread: countUnread(news) });
  }

  markNewsRead(id: string): void {
    NewsReadFlags.set(id);
    this.patchState({ newsUnread: countUnread(this.state.news) });
  }

  setSelectedNews(selectedNews: NewsVm): void {
    this.patchState({ selectedNews });
  }

  /** Loads them only while no page has: normally a page loads its own when it starts. */
  getMessages(code: FeatureCode): Observable<ContributionAlerts | null | undefined> {
    return this.state$.pipe(
      tap(({ messages }) => {
        if (!messages.size) this.getMessagesAlerts(null, code);
      }),
      map(({ messages }) => messages.get(code)),
    );
  }

  /** One call for the messages of several pages. */
  loadMessagesAlerts(groups: readonly FeatureCodeGroup[], organizationNumber?: string | null): void {
    this.setMessages(groups.map(([key]) => [key, null]));
    const codes = [...new Set(groups.flat())];
    this.service.getMessages(this.user.requireEmployeeId(), organizationNumber, ...codes).subscribe({
      next: ({ items }) => {
        this.setMessages(
          groups.map((group) => {
            const messages = (items ?? []).filter(({ features }) =>
              features?.some((code) => group.includes(code)),
            );
            return [group[0], this.alerts.buildContributionAlerts(messages)];
          }),
        );
      },
      error: () => this.logFailure(organizationNumber),
    });
  }

  loadSimpleMessagesAlerts(organizationNumber: string | null | undefined, ...codes: FeatureCodeGroup): void {
    this.loadMessagesAlerts([codes], organizationNumber);
  }

  /** Loads a page's messages unless they are held or on their way. */
  getMessagesAlerts(organizationNumber: string | null | undefined, ...codes: FeatureCode[]): void {
    const [key] = codes;
    const employeeId = this.user.getEmployeeId();
    if (!key || (this.state.messages.has(key) && this.employeeId === employeeId)) return;
    this.service.getMessages(employeeId ?? '', organizationNumber, ...codes).subscribe({
      next: ({ items }) => {
        this.employeeId = employeeId;
        this.setMessages([[key, this.alerts.buildContributionAlerts(items ?? [])]]);
      },
      error: () => this.logFailure(organizationNumber),
    });
  }

  /** The messages held under a code. If it heads one of the groups, they are loaded unless held. */
  followMessages(
    groups: readonly FeatureCodeGroup[],
    code: FeatureCode,
  ): Observable<ContributionAlerts | null | undefined> {
    const group = groups.find(([key]) => key === code);
    if (group) this.getMessagesAlerts(null, ...group);
    return this.state$.pipe(map(({ messages }) => messages.get(code)));
  }

  loadCharity(employeeId: string | null, charityId: number, link: string): void {
    if (!employeeId || this.state.charities.some(({ id }) => id === charityId)) return;
    this.service.getCharity(employeeId, link).subscribe({
      next: (charity) => this.patchState({ charities: [...this.state.charities, charity] }),
      error: () => undefined,
    });
  }

  /** Without an employee id: the terms for everybody. */
  loadTOS(channel: TosChannel, employeeId?: string | null): Observable<CmsVm> {
    return this.service.getTOS(channel, employeeId).pipe(
      map(({ items }) => CmsViewModel.buildCmsFromTOS(items)),
      tap((tos) => this.patchState({ tos })),
    );
  }

  getTosByUrl(path: string): Observable<CmsVm> {
    return this.service.getTosByUrl(path).pipe(map(({ items }) => CmsViewModel.buildCmsFromTOS(items)));
  }

  /** The notices above the sign-in, for everybody. */
  loadAuthenticationMessages(): Observable<null> {
    return this.service.getCurrentMessages().pipe(
      map(({ items }) => {
        this.patchState({ authenticationMessages: this.alerts.buildAuthenticationAlerts(items ?? []) });
        return null;
      }),
    );
  }

  loadSecurityRules(): Observable<CmsVm> {
    return this.service.retrieveSecurityRules().pipe(
      map((rules) => CmsViewModel.buildCmsFromSecurityRules(rules)),
      tap((securityRules) => this.patchState({ securityRules })),
    );
  }

  loadGeneralDataProtectionRegulation(): Observable<null> {
    return this.service.retrieveGeneralDataProtectionRegulation().pipe(
      map(({ items }) => {
        const content = items.map((item) => item.content);
        this.patchState({ generalDataProtectionRegulation: { content } });
        return null;
      }),
    );
  }

  /** Other loads may have written their entries meanwhile: those stay. */
  private setMessages(entries: readonly (readonly [FeatureCode, ContributionAlerts | null])[]): void {
    this.patchState({ messages: new Map([...this.state.messages, ...entries]) });
  }

  private logFailure(organizationNumber?: string | null): void {
    const employeeId = this.user.getEmployeeId() ?? 'none';
    this.logger.error(
      `Fail to get message [employeeId]=${employeeId}, [profitSharingOrganizationNumber]=${organizationNumber ?? ''}`,
    );
  }
}
