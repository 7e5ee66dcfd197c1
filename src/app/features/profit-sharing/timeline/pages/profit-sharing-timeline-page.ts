/*
 * Loads the timeline of the transaction selected in the history and acts on the buttons of its
 * steps. The link of that transaction is the only way in: without it the page gives its place to
 * the history. With it, each load sets the header, asks for the messages and reads the detail,
 * whose title then replaces the one in the header. An action goes either to the full data of a
 * reply or to the opening of one.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, NEVER, type Observable, tap } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { FeatureCode } from '@core/models/feature-code';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { ContributionStore } from '@features/content/public';
import { TransactionHistoryFacade } from '@features/history/public';
import { BoFacade } from '../../data/bo-facade';
import { BoNavigationHelper } from '../../data/bo-navigation-helper';
import { injectReplyOpener } from '../../data/bo-reply-opener';
import { type ProfitSharingTimelineDetail, TimelineAction } from '../../models/profit-sharing-timeline';
import { ProfitSharingTimelineDetailComponent } from '../components/profit-sharing-timeline-detail';
import { ProfitSharingTimelineLoader } from '../data/profit-sharing-timeline-loader';

/** The steps of the allocation selected in the history, with the ways to answer it or to see the reply. */
@Component({
  selector: 'app-profit-sharing-timeline-page',
  imports: [CmsMessages, Icon, LoadState, PageLayout, ProfitSharingTimelineDetailComponent, TranslatePipe],
  template: `
    @let detail = timeline.value();
    <app-page-layout>
      <app-cms-messages [contributionAlerts]="contributionAlerts()" [spacing]="true">
        <app-load-state [load]="timeline">
          @if (detail) {
            <app-profit-sharing-timeline-detail
              [detail]="detail"
              (buttonClick)="onAction($event, detail.id)"
            />
          }
        </app-load-state>
      </app-cms-messages>
    </app-page-layout>
    @if (detail && !contributionAlerts()?.isBlocking) {
      <p aria-hidden="true" class="soft tq5-theme-p2 flex-none border-t border-grey-50 px-4 py-2 text-center">
        <app-icon class="rotate-90" name="call_made" size="xs" />
        {{ 'component.timeline.scroll-info' | translate }}
      </p>
    }
  `,
})
export class ProfitSharingTimelinePage {
  private readonly boFacade = inject(BoFacade);
  private readonly boNavigationHelper = inject(BoNavigationHelper);
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly loader = inject(ProfitSharingTimelineLoader);
  private readonly messages = inject(ContributionStore);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  /**
   * Read once, when the page is created, so a selection made later does not change what this
   * instance loads.
   */
  private readonly link = inject(TransactionHistoryFacade).selectedTransaction?.link;
  /**
   * Built in a field initialiser because it relies on the injection context. The callback runs for
   * the id given to openReply and prepares the navigation for it.
   */
  private readonly openReply = injectReplyOpener((id) =>
    this.boNavigationHelper.prepareProfitSharingNavigation(id),
  );

  /**
   * The explicit type is needed: enter reads this.timeline, so TypeScript could not infer the type
   * of the field from its own initialiser. For the same reason enter must not run before the
   * assignment is done.
   */
  protected readonly timeline: PageLoad<ProfitSharingTimelineDetail> = loadOnVisit(() => this.enter());
  /**
   * Undefined until the store emits, and also when it holds no message for the timeline. The
   * template reads isBlocking with that in mind and then shows the scroll hint.
   */
  protected readonly contributionAlerts = toSignal(
    this.messages.select('messages').pipe(map((messages) => messages.get(FeatureCode.timeline))),
  );

  /**
   * For WATCH, the facade receives the id before the navigation, as the address itself does not
   * carry it. Any other action opens the reply.
   */
  protected onAction(action: TimelineAction, profitSharingId: string): void {
    if (action === TimelineAction.WATCH) {
      this.boFacade.createBoWithProfitSharingId(profitSharingId);
      void this.pages.forward(ProfitSharingResponseRoute.DATA_FULL);
    } else this.openReply(profitSharingId);
  }

  private enter(): Observable<ProfitSharingTimelineDetail> {
    // The page is replaced rather than stacked, so going back does not return to a timeline
    // without a link. NEVER neither emits nor completes, which leaves the load pending during the
    // move instead of ending it without a value.
    if (!this.link) {
      void this.pages.replace(OperationHistoryRoute.OPERATION_HISTORY, { animated: false });
      return NEVER;
    }
    // On a later visit the title already loaded is used at once. On the first there is none, so
    // the default of setHeader applies until the detail arrives.
    this.setHeader(this.timeline.value()?.dataTitle);
    this.messages.loadSimpleMessagesAlerts(null, FeatureCode.timeline);
    // An unreadable record comes as undefined, not as an error: tap raises the notice, then filter
    // keeps the undefined from reaching the load as a value.
    return this.loader.loadDetail(this.link).pipe(
      tap((detail) => (detail ? this.setHeader(detail.dataTitle) : this.notices.pageUnavailable())),
      filter(Boolean),
    );
  }

  /**
   * The default title stands in for undefined only, so an empty title would be shown as it is.
   */
  private setHeader(title = 'component.common.operations'): void {
    this.breadcrumbs.setBreadcrumb(header({ title, back: OperationHistoryRoute.OPERATION_HISTORY }));
  }
}
