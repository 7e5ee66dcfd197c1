/*
 * Gathers what the home page shows and turns its taps into navigation. Three loads, for the
 * products, the own savings and the profit sharings, run side by side; the own savings also feed
 * the evolution, the summary and the composition by fund through computed signals. Other cards
 * follow streams of the feature facades, which the calls at the start of loadOwnSavings() and the
 * subscriptions in the constructor set going. The fields depend on their order: services come
 * first, then the loads, then what is derived from them.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY, forkJoin, map, Observable, tap } from 'rxjs';
import { Requests } from '@core/api/requests';
import { MediaProvider } from '@core/context/media-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { AdditionalProductId } from '@core/models/aggregation-values';
import { PageStack } from '@core/navigation/page-stack';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { followed } from '@core/store/held';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { Button } from '@design-system/buttons/button';
import { EmptyState } from '@design-system/feedback/empty-state';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { PageLayout } from '@design-system/page/page-layout';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { DistributionFacade } from '@features/additional-products/public';
import { AggregatorMobileRootComponent } from '@features/aggregation/public-ui/aggregator-mobile-root-component';
import { EmployerContributionOverviewCard } from '@features/employer-contribution/public-ui/employer-contribution-overview-card';
import { FundFacade } from '@features/funds/public';
import { TransactionHistoryFacade } from '@features/history/public';
import { DashboardFacade } from '@features/operations/public';
import { OperationsCardsComponent } from '@features/operations/public-ui/operations-cards-component';
import {
  BoNavigationHelper,
  injectReplyOpener,
  OstrinaNavigationService,
  ShareholdingFacade,
} from '@features/profit-sharing/public';
import { ShareholdingDashboardCardComponent } from '@features/profit-sharing/public-ui/shareholding-dashboard-card-component';
import {
  AvailabilityFacade,
  SavingCompositionViewModel,
  type SavingDetailMobile,
  type SavingDetailType,
  SavingDetailViewModel,
  SavingFacade,
  SavingOriginDetailViewModel,
  SavingProductViewmodel,
} from '@features/savings/public';
import { AvailabilityCard } from '@features/savings/public-ui/availability-card';
import { DistributionCard } from '@features/savings/public-ui/distribution-card';
import { SavingDetailMobileComponent } from '@features/savings/public-ui/saving-detail-mobile-component';
import { SavingEvolutionComponent } from '@features/savings/public-ui/saving-evolution-component';
import { SavingOriginCard } from '@features/savings/public-ui/saving-origin-card';
import { CetFacade } from '@features/time-savings/public';
import { SavingMobileHeaderComponent } from '../components/saving-mobile-header-component';
import { injectFirstAnswers } from '../data/first-answers';
import { injectHomeEvolution } from '../data/home-evolution';
import { HomeTab, injectHomeTabs } from '../data/home-tabs';
import { NotifChainHelper } from '../data/notif-chain-helper';
import { SavingHowToFundMyAccountMobile } from '../how-to-fund/components/saving-how-to-fund-my-account-mobile';
import {
  HOW_TO_FUND_FLAGS,
  type HowToFundMyAccountOptions,
} from '../how-to-fund/models/how-to-fund-my-account-options';
import type { OwnSavings } from '../models/own-savings';

/** The home page. Its loads and its questions run at every visit; what may be kept, the stores keep. */
@Component({
  selector: 'app-saving-dashboard-page',
  imports: [
    AggregatorMobileRootComponent,
    AvailabilityCard,
    Button,
    CapitalizePipe,
    DistributionCard,
    EmployerContributionOverviewCard,
    EmptyState,
    InSentencePipe,
    NgTemplateOutlet,
    OperationsCardsComponent,
    PageLayout,
    SavingDetailMobileComponent,
    SavingEvolutionComponent,
    SavingHowToFundMyAccountMobile,
    SavingMobileHeaderComponent,
    SavingOriginCard,
    ShareholdingDashboardCardComponent,
    Tab,
    Tabs,
    TranslatePipe,
  ],
  templateUrl: './saving-dashboard-page.html',
  styles: `
    h3 {
      margin: 0 0.25rem 0.625rem;
    }

    /* A deferred card has no height for a frame or two after its placeholder has gone. */
    .chart {
      min-height: 13rem;
    }
  `,
})
export class SavingDashboardPage {
  /**
   * The injected services have to stay above the loads. Field initializers run from top to bottom,
   * and a load that starts at once would otherwise find its service undefined.
   */
  private readonly availability = inject(AvailabilityFacade);
  private readonly boNavigationHelper = inject(BoNavigationHelper);
  private readonly cetFacade = inject(CetFacade);
  private readonly compositions = inject(SavingCompositionViewModel);
  private readonly dashboard = inject(DashboardFacade);
  private readonly details = inject(SavingDetailViewModel);
  private readonly funds = inject(FundFacade);
  private readonly history = inject(TransactionHistoryFacade);
  private readonly media = inject(MediaProvider);
  private readonly origins = inject(SavingOriginDetailViewModel);
  private readonly ostrina = inject(OstrinaNavigationService);
  private readonly pages = inject(PageStack);
  private readonly products = inject(SavingProductViewmodel);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingFacade);
  private readonly shareholding = inject(ShareholdingFacade);
  /**
   * Exists only once the view has been built, and reading it earlier throws. Its one reader,
   * onAggregatorLoadSuccess(), answers an event from the view and so comes late enough.
   */
  private readonly layout = viewChild.required(PageLayout);

  protected readonly productsLoad = loadOnVisit(() => this.savings.initializeProducts());
  /**
   * Kept apart from the other two loads, so each has its own value and its own outcome.
   */
  protected readonly ownSavingsLoad = loadOnVisit(() => this.loadOwnSavings());
  protected readonly ownSavings = this.ownSavingsLoad.value;
  protected readonly allocationsLoad = loadOnVisit(() => this.dashboard.loadProfitSharings());
  protected readonly employeeProfitSharings = this.allocationsLoad.value;
  /**
   * The array is put together right here, so the three loads must be declared above; one moved
   * below would enter it as undefined.
   */
  protected readonly hasFirstAnswers = injectFirstAnswers([
    this.productsLoad,
    this.ownSavingsLoad,
    this.allocationsLoad,
  ]);
  /**
   * Passed on as a signal and not as a value, because the savings are still undefined at this
   * point and are replaced whenever ownSavings gets a new value.
   */
  protected readonly evolution = injectHomeEvolution(computed(() => this.ownSavings()?.saving));
  protected readonly tabs = injectHomeTabs();
  /**
   * No initial value is given to the signals made with toSignal, so they are undefined until their
   * stream emits. A reader has to treat undefined as "not known yet" and not as an answer.
   */
  protected readonly hasAvailability = toSignal(this.availability.hasAvailability$);
  protected readonly cetInterrogation = toSignal(this.cetFacade.cetInterrogation$);
  protected readonly shareOffer = toSignal(this.shareholding.currentOperation$);
  protected readonly employerContributionOpened = toSignal(
    this.dashboard.employerContributionOverviewOpened$,
  );
  protected readonly employerContributionOverview = toSignal(this.dashboard.dashboardOverview$);
  /**
   * The summary without the interest details; savingDetailMobile is the completed form that the
   * template can reach.
   */
  private readonly summary = toSignal(this.savings.savingDetailMobile$);

  /**
   * Joins two sources that arrive independently: the summary from the facade's stream and the
   * interest from the own savings. It is computed again when either changes, so their order of
   * arrival does not matter.
   */
  protected readonly savingDetailMobile = computed((): SavingDetailMobile | undefined => {
    const summary = this.summary();
    // The empty object lets the destructuring work before the own savings have arrived; both names
    // are then undefined.
    const { cutoffDateOfSimpleInterests: cutoff, totalOfSimpleInterest } =
      this.ownSavings()?.bcaDetails ?? {};
    // Without a summary the result is undefined. Without a cutoff date the summary goes out
    // unchanged, so the interest from the BCA details is added only together with the date it
    // refers to.
    if (!summary || !cutoff) return summary;
    // Builds a new object, since the summary belongs to the facade and must not be altered here. A
    // null interest becomes undefined, whereas an interest of 0 is kept.
    return {
      ...summary,
      totalOfSimpleInterest: totalOfSimpleInterest?.value ?? undefined,
      cutoffDateOfSimpleInterests: DateHelper.createDate(cutoff),
    };
  });

  /** Only tablets show it, and with many funds it takes long to build. */
  protected readonly savingCompositionMobile = computed(() => {
    const saving = this.ownSavings()?.saving;
    // Leaves before the costly build when there are no savings yet or the device is no tablet. The
    // result is then undefined, which getShowDitributionCard takes as a reason to hide the card.
    if (!saving || !this.media.isTablet()) return undefined;
    return this.compositions.buildSavingCompositionDetailMobile(saving.items);
  });

  /**
   * True only when the entry 'all' holds at least one composition. No composition built, no such
   * entry and an empty list all give false.
   */
  protected readonly getShowDitributionCard = computed(
    () => !!this.savingCompositionMobile()?.compositionsByFund.get('all')?.length,
  );

  /**
   * Set up while the page is being created; the callback runs later, with the id of the reply to
   * prepare.
   */
  protected readonly navigateToBOResponse = injectReplyOpener((id) =>
    this.boNavigationHelper.prepareProfitSharingNavigation(id),
  );

  /**
   * Starts the work that has no field of its own. inject() is allowed only during creation, so the
   * two services are fetched here and the callbacks keep them for later visits.
   */
  constructor() {
    const chain = inject(NotifChainHelper);
    // The error is caught inside the callback, on the single load: that load then ends without a
    // value. Caught outside, it would end the whole stream, and later visits would no longer load
    // the product.
    const distribution = inject(DistributionFacade);
    // For the chain's last step. Without a foundation the API answers with an error.
    onEachVisit(() =>
      distribution.loadAdditionalProduct(AdditionalProductId.DONLUMO).pipe(catchError(() => EMPTY)),
    ).subscribe();
    // Subscribed after the product load above, whose result the chain needs at its end.
    onEachVisit(() => chain.startNotificationChain()).subscribe();
    onEachVisit(() => this.dashboard.followEmployerContributionOrigins()).subscribe();
  }

  /** It must not move the first tab under the employee's finger. */
  protected onAggregatorLoadSuccess(): void {
    if (this.tabs.selectedTabIndex() === HomeTab.OUTSIDE_SAVINGS) this.layout().scrollToTop();
  }

  /**
   * The part becomes the last segment of the address, which tells the detail page what to show.
   */
  protected navigateDetailContent(part: SavingDetailType): void {
    void this.pages.forward(`${SavingRoute.DETAIL_CONTENT_LINK}/${part}`);
  }

  protected navigateEmployerContribution(): void {
    void this.pages.forward(EmployerContributionRoute.EMPLOYER_CONTRIBUTION);
  }

  protected navigateFund(): void {
    void this.pages.forward(FundsRoute.FUNDS);
  }

  protected navigateEvolution(): void {
    void this.pages.forward(SavingRoute.EVOLUTION_LINK);
  }

  protected navigateAvailability(): void {
    void this.pages.forward(SavingRoute.AVAILABILITY_LINK);
  }

  protected onNavigateOrigin(): void {
    void this.pages.forward(SavingRoute.ORIGIN_LINK);
  }

  protected onNavigateToProfitSharing(): void {
    void this.pages.forward(ProfitSharingResponseRoute.DATA_FULL);
  }

  protected onNavigateToHowToFundMyAccountList(options: HowToFundMyAccountOptions): void {
    // The fixed order of HOW_TO_FUND_FLAGS decides which segment stands for which flag, so the
    // route has to list its parameters in the same order. With only hasAuthorization set, the
    // flags are false, false, true, false.
    const flags = HOW_TO_FUND_FLAGS.map((flag) => options[flag]);
    // join() writes the booleans as words, so that example ends in /false/false/true/false. The
    // false ones must stay in, or the later flags would move into the wrong segments.
    void this.pages.forward([SavingRoute.HOW_TO_FUND_MY_ACCOUNT_LINK, ...flags].join('/'));
  }

  protected onNavigateToDownloadStatement(): void {
    void this.pages.forward(SavingRoute.DOWNLOAD_STATEMENT_LINK);
  }

  protected navigateToShareholdingOperation(): void {
    void this.pages.forward(ShareholdingRoute.OPERATION_FULL);
  }

  protected goToOstrina(): void {
    // Without a share offer the address passed on is undefined. The reload is handed over as a
    // callback, and it passes true to loadCurrentOperation(), unlike the call made at a visit.
    this.ostrina.navigateToOstrina(this.shareOffer()?.manageUrl, () =>
      this.shareholding.loadCurrentOperation(true),
    );
  }

  /**
   * Starts the loads of the other features and returns the own savings with everything derived
   * from them, so that the blocks of the page are built from one and the same answer.
   */
  private loadOwnSavings(): Observable<OwnSavings> {
    // The results of these four calls are not waited for and are not part of the returned value.
    // They stand outside load, so they run once for each call of this method and are not repeated
    // with load.
    this.funds.loadInitialData();
    this.history.loadTransactions();
    this.shareholding.loadCurrentOperation();
    this.cetFacade.initOpenInterrogation();
    // forkJoin emits when both requests have completed and fails as soon as one of them fails.
    // Savings and BCA details therefore appear together, and there is no state with only one of
    // them.
    const load = () => forkJoin([this.savings.getSaving(true), this.savings.getBcaDetail()]);
    // The availability is updated before the details are built, for each answer that comes
    // through. reportFailure stands last, so that it also receives an exception thrown while the
    // details are built, and not just a failed request; navigateBack: false keeps the employee on
    // the home page.
    return followed(load, this.savings.outdated$).pipe(
      tap(([saving]) => this.availability.updateAvailability(saving)),
      map(([saving, bcaDetails]) => ({
        saving,
        bcaDetails,
        savingDetailCompany: this.details.buildSavingCompany(saving, bcaDetails),
        savingDetailRetired: this.details.buildSavingRetired(saving),
        savingOriginDetail: this.origins.buildSavingOriginDetail(saving),
        hasInsuranceProducts: this.products.hasInsuranceProduct(
          this.details.buildSavingTotal(saving, bcaDetails).products,
        ),
      })),
      this.requests.reportFailure('unavailable', { navigateBack: false }),
    );
  }
}
