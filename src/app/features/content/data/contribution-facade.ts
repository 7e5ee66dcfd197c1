/*
 * Joins two sources of published content behind one injectable. `ContributionStore` holds news,
 * messages, charities and legal texts; the NgRx slice holds documentation, legal notices and saver
 * guides. Slice loads return nothing: they dispatch an action, an effect does the request, and the
 * result arrives through the streams declared here. Store loads that return an observable have to
 * be subscribed to before their result is kept.
 */
import { inject, Injectable } from '@angular/core';
import { combineLatest, filter, map, Observable, of } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import type { NewsRecord } from '@core/models/cms';
import type { TosChannel } from '@core/models/cms-values';
import type { FeatureCode } from '@core/models/feature-code';
import { injectStore } from '@core/store/inject-store';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { NewsViewModel } from '../builders/news-view-model';
import type { CmsVm, NewsVm } from '../models/content';
import { contributionEffects } from './contribution-effects';
import { ContributionActions, contributionFeature } from './contribution-slice';
import { ContributionStore } from './contribution-store';

@Injectable({ providedIn: 'root' })
export class ContributionFacade {
  private readonly store = inject(ContributionStore);
  private readonly slice = injectStore(contributionFeature, contributionEffects);
  private readonly user = inject(UserProvider);

  /** Silent until messages are held or on their way. */
  readonly contributionMessages$ = this.store
    .select('messages')
    .pipe(filter((messages) => messages.size > 0));
  /**
   * Silent while the list is empty, so a subscriber cannot learn from it that there are no
   * charities.
   */
  readonly associations$ = this.store.select('charities').pipe(filter((charities) => charities.length > 0));
  /**
   * Filled by `loadTOS`. A text fetched with `getTosByUrl` goes to its subscriber alone and does
   * not appear here.
   */
  readonly tos$ = this.store.select('tos');
  readonly generalDataProtectionRegulation$ = this.store.select('generalDataProtectionRegulation');

  /** Built again when the unread count changes, for the read flags. */
  readonly news$ = combineLatest([this.store.select('news'), this.store.select('newsUnread')]).pipe(
    map(([news]) => NewsViewModel.buildNews(news)),
  );

  /**
   * The slice streams start from its initial state, so `isLegalNoticesEmpty$` is true before the
   * first load as well as after one without content.
   */
  readonly documentation$ = this.slice.select(contributionFeature.selectDocumentation);
  readonly selectLegalNotices$ = this.slice.select(contributionFeature.selectLegalNotices);
  readonly isLegalNoticesEmpty$ = this.slice.select(contributionFeature.selectIsLegalNoticesEmpty);
  readonly saverGuidePdf$ = this.slice.select(contributionFeature.selectSaverGuidePdf);
  readonly saverGuideVideo$ = this.slice.select(contributionFeature.selectSaverGuideVideo);

  /**
   * A snapshot, not a stream: undefined until a news item has been selected.
   */
  get selectedNews(): NewsVm | undefined {
    return this.store.state.selectedNews;
  }

  /** Asks only while none are held. */
  loadNews(): Observable<readonly NewsRecord[]> {
    // A failed or empty load leaves the list empty, so the next call asks again.
    const { news } = this.store.state;
    return news.length ? of(news) : this.store.loadNews();
  }

  /** Marks it read and selects it for the detail page. */
  openNews(news: NewsVm): void {
    // The flag is set first, and the new unread count makes `news$` rebuild. The `news` passed in
    // was built before that, so the selected copy gets `read: true` by hand.
    this.store.markNewsRead(news.id);
    this.store.setSelectedNews({ ...news, read: true });
  }

  /** Like `loadLegalNotices`, it is cancelled when another page opens: call it on each visit. */
  loadDocumentation(): void {
    this.slice.dispatch(ContributionActions.loadDocumentation());
  }

  loadLegalNotices(): void {
    this.slice.dispatch(ContributionActions.loadLegalNotices());
  }

  /**
   * Not tied to a page: the request goes on when another one opens, and a failure leaves the
   * earlier guides in place.
   */
  loadSaverGuides(): void {
    this.slice.dispatch(ContributionActions.loadSaverGuides());
  }

  downloadCurrentSaverGuide(): void {
    this.slice.dispatch(ContributionActions.downloadCurrentSaverGuide());
  }

  /**
   * Subscribing starts a load only if the store holds no entry for any page. Once EP_CO is held,
   * asking for EP_GP_DOC sends nothing and gives undefined, whereas null means still loading or no
   * messages.
   */
  getMessages(code: FeatureCode): Observable<ContributionAlerts | null | undefined> {
    return this.store.getMessages(code);
  }

  /**
   * The first code is the key the messages are stored under; the others only widen the request.
   * Without codes nothing happens.
   */
  getMessagesAlerts(organizationNumber: string | null | undefined, ...codes: FeatureCode[]): void {
    this.store.getMessagesAlerts(organizationNumber, ...codes);
  }

  /**
   * Sends nothing without an employee id or when that charity is already held. A failure is
   * swallowed, and a later call tries again.
   */
  loadDonationFromLink(charityId: number, link: string): void {
    this.store.loadCharity(this.user.getEmployeeId(), charityId, link);
  }

  loadTOS(channel: TosChannel, employeeId?: string | null): Observable<CmsVm> {
    return this.store.loadTOS(channel, employeeId);
  }

  getTosByUrl(path: string): Observable<CmsVm> {
    return this.store.getTosByUrl(path);
  }

  loadSecurityRules(): Observable<CmsVm> {
    return this.store.loadSecurityRules();
  }

  /**
   * The emitted null only signals the end of the load; the text comes through
   * `generalDataProtectionRegulation$`.
   */
  loadGeneralDataProtectionRegulation(): Observable<null> {
    return this.store.loadGeneralDataProtectionRegulation();
  }
}
