/*
 * Decides what someone who opens the retirement notice should see. On a visit it reads the user's
 * retirement date again, then loads the demands and looks for one under review. A known date wins
 * in the template, whatever the load gives; otherwise the demand is shown with its synthesis. When
 * there is neither, the page is replaced by the notice's introduction.
 */
import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { map, NEVER, type Observable, of, switchMap } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { PageLayout } from '@design-system/page/page-layout';
import { Badge } from '@design-system/text/badge';
import { Icon } from '@design-system/text/icon';
import { RetirementFacade } from '../../data/retirement-facade';
import { findDemandUnderReview, type RetirementDemand } from '../../models/retirement-demand';
import { RetirementNoticeSynthesisComponent } from '../components/retirement-notice-synthesis-component';

const TEXTS = 'page.retirement.notice.redirect';

/** Shows the retirement date that is known, or the demand under review. With neither it gives way to the notice. */
@Component({
  selector: 'app-retirement-notice-redirect-page',
  imports: [
    Badge,
    ExternalLinks,
    Icon,
    LoadState,
    LocalDateFormatPipe,
    PageLayout,
    RetirementNoticeSynthesisComponent,
    TranslatePipe,
  ],
  template: `
    <app-page-layout>
      @if (retirementDate(); as date) {
        <div class="tq5-theme-layer-xs flex flex-col items-center gap-4 px-5 py-8 text-center text-balance">
          <span class="ring-icon"><app-icon name="event_available" /></span>
          <p
            [appExternalLinks]="
              '${TEXTS}.retirement-date-already-saved' | translate: { retirementDate: date | localDateFormat }
            "
          ></p>
        </div>
      } @else {
        <app-load-state [load]="demand">
          <dl class="rows tq5-theme-layer-xs mb-6 px-4 pt-3 pb-4">
            <div>
              <dt>{{ '${TEXTS}.demand-date' | translate }}</dt>
              <dd>{{ demand.value()?.date | localDateFormat }}</dd>
            </div>
            <div>
              <dt>{{ '${TEXTS}.status' | translate }}</dt>
              <dd><app-badge color="secondary" [text]="'${TEXTS}.under-review' | translate" /></dd>
            </div>
          </dl>
          <app-retirement-notice-synthesis-component [isSent]="true" />
        </app-load-state>
      }
    </app-page-layout>
  `,
})
export class RetirementNoticeRedirectPage {
  private readonly facade = inject(RetirementFacade);
  private readonly pages = inject(PageStack);
  private readonly user = inject(UserProvider);

  /**
   * Set at creation so that a known date shows on the first render, without waiting for the
   * demands.
   */
  protected readonly retirementDate = signal(this.user.getUserData()?.retirement?.date);
  /**
   * The date is refreshed before the request starts, because decide relies on it once the demands
   * have arrived.
   */
  protected readonly demand = loadOnVisit(() => {
    this.retirementDate.set(this.user.getUserData()?.retirement?.date);
    // Not the held list: it may date from before the last notice was sent.
    return this.facade.loadRetirementDemands(this.user.requireEmployeeId()).pipe(
      map(findDemandUnderReview),
      this.pages.afterMove(),
      switchMap((demand) => this.decide(demand)),
    );
  });

  /**
   * Turns the search result into what the load state receives. A demand is passed on, while its
   * absence either leads away or leaves the known date on screen.
   */
  private decide(demand?: RetirementDemand): Observable<RetirementDemand> {
    if (demand) {
      // The synthesis component takes its date from the facade, not from the demand, so the facade
      // must be filled before the demand is emitted and the component appears. A demand without a
      // date clears any date held from an earlier entry.
      this.facade.setRetirementDate(
        demand.retirementDate ? DateHelper.createDate(demand.retirementDate) : null,
      );
      return of(demand);
    }
    // Replaces this page rather than stacking on it, so that going back does not run the same
    // decision again.
    if (!this.retirementDate())
      void this.pages.replace(RetirementRoute.RETIREMENT_NOTICE_HOME_FULL, { animated: false });
    // Emitting nothing keeps the load from delivering an undefined demand, which would render the
    // rows and the synthesis with no data behind them.
    return NEVER;
  }
}
