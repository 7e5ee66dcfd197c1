import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY, filter, forkJoin, map, Observable } from 'rxjs';
import { Requests } from '@core/api/requests';
import { MediaProvider } from '@core/context/media-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { AdditionalProductId } from '@core/models/aggregation-values';
import { PageStack } from '@core/navigation/page-stack';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Button } from '@design-system/buttons/button';
import { EmptyState } from '@design-system/feedback/empty-state';
import { PageLayout } from '@design-system/page/page-layout';
import { DistributionFacade } from '@features/additional-products/public';
import { FundFacade } from '@features/funds/public';
import { TransactionHistoryFacade } from '@features/history/public';
import { OperationsCardsComponent } from '@features/operations/public-ui/operations-cards-component';
import {
  BoFacade,
  BoNavigationHelper,
  injectReplyOpener,
  OstrinaNavigationService,
  ShareholdingFacade,
} from '@features/profit-sharing/public';
import { ShareholdingDashboardCardComponent } from '@features/profit-sharing/public-ui/shareholding-dashboard-card-component';
import {
  type SavingDetailMobile,
  type SavingDetailType,
  SavingDetailViewModel,
  SavingFacade,
  SavingProductViewmodel,
} from '@features/savings/public';
import { DistributionCard } from '@features/savings/public-ui/distribution-card';
import { SavingDetailMobileComponent } from '@features/savings/public-ui/saving-detail-mobile-component';
import { CetFacade } from '@features/time-savings/public';
import { SavingMobileHeaderComponent } from '../components/saving-mobile-header-component';
import { NotifChainHelper } from '../data/notif-chain-helper';
import type { OwnSavings } from '../models/own-savings';

/** The home page. Its loads and its questions run at every visit; what may be kept, the stores keep. */
@Component({
  selector: 'app-saving-dashboard-page',
  imports: [
    Button,
    DistributionCard,
    EmptyState,
    OperationsCardsComponent,
    PageLayout,
    SavingDetailMobileComponent,
    SavingMobileHeaderComponent,
    ShareholdingDashboardCardComponent,
    TranslatePipe,
  ],
  templateUrl: './saving-dashboard-page.html',
  styles: `
    h3 {
      margin: 0 0.25rem 0.625rem;
    }
  `,
})
export class SavingDashboardPage {
  private readonly allocations = inject(BoFacade);
  private readonly boNavigationHelper = inject(BoNavigationHelper);
  private readonly cetFacade = inject(CetFacade);
  private readonly details = inject(SavingDetailViewModel);
  private readonly funds = inject(FundFacade);
  private readonly history = inject(TransactionHistoryFacade);
  private readonly media = inject(MediaProvider);
  private readonly ostrina = inject(OstrinaNavigationService);
  private readonly pages = inject(PageStack);
  private readonly products = inject(SavingProductViewmodel);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingFacade);
  private readonly shareholding = inject(ShareholdingFacade);

  protected readonly productsLoad = loadOnVisit(() =>
    this.savings.initializeProducts().pipe(filter(Boolean)),
  );
  protected readonly ownSavings = loadOnVisit(() => this.loadOwnSavings()).value;
  protected readonly shareOffer = toSignal(this.shareholding.currentOperation$);
  private readonly summary = toSignal(this.savings.savingDetailMobile$);

  protected readonly savingDetailMobile = computed((): SavingDetailMobile | undefined => {
    const summary = this.summary();
    const { cutoffDateOfSimpleInterests: cutoff, totalOfSimpleInterest } =
      this.ownSavings()?.bcaDetails ?? {};
    if (!summary || !cutoff) return summary;
    return {
      ...summary,
      totalOfSimpleInterest: totalOfSimpleInterest?.value ?? undefined,
      cutoffDateOfSimpleInterests: DateHelper.createDate(cutoff),
    };
  });

  protected readonly getShowDitributionCard = computed(
    () =>
      this.media.isTablet() &&
      !!this.ownSavings()?.savingCompositionMobile?.compositionsByFund.get('all')?.length,
  );

  protected readonly navigateToBOResponse = injectReplyOpener((id) =>
    this.boNavigationHelper.prepareProfitSharingNavigation(id),
  );

  constructor() {
    const chain = inject(NotifChainHelper);
    const distribution = inject(DistributionFacade);
    // For the chain's last step. Without a foundation the API answers with an error.
    onEachVisit(() =>
      distribution.loadAdditionalProduct(AdditionalProductId.DONLUMO).pipe(catchError(() => EMPTY)),
    ).subscribe();
    onEachVisit(() => chain.startNotificationChain()).subscribe();
  }

  protected navigateDetailContent(part: SavingDetailType): void {
    void this.pages.forward(`${SavingRoute.DETAIL_CONTENT_LINK}/${part}`);
  }

  protected navigateFund(): void {
    void this.pages.forward(FundsRoute.FUNDS);
  }

  protected onNavigateToDownloadStatement(): void {
    void this.pages.forward(SavingRoute.DOWNLOAD_STATEMENT_LINK);
  }

  protected navigateToShareholdingOperation(): void {
    void this.pages.forward(ShareholdingRoute.OPERATION_FULL);
  }

  protected goToOstrina(): void {
    this.ostrina.navigateToOstrina(this.shareOffer()?.manageUrl, () =>
      this.shareholding.loadCurrentOperation(true),
    );
  }

  private loadOwnSavings(): Observable<OwnSavings> {
    this.funds.loadInitialData();
    this.allocations.loadInitialData();
    this.history.loadTransactions();
    this.shareholding.loadCurrentOperation();
    this.cetFacade.initInterrogation();
    return forkJoin([this.savings.getSaving(true), this.savings.getBcaDetail()]).pipe(
      map(([saving, bcaDetails]) => ({
        saving,
        bcaDetails,
        savingDetailCompany: this.details.buildSavingCompany(saving, bcaDetails),
        savingDetailRetired: this.details.buildSavingRetired(saving),
        hasInsuranceProducts: this.products.hasInsuranceProduct(
          this.details.buildSavingTotal(saving, bcaDetails).products,
        ),
        savingCompositionMobile: this.savings.getComposition().savingCompositionMobile,
      })),
      this.requests.reportFailure('unavailable', { navigateBack: false }),
    );
  }
}
