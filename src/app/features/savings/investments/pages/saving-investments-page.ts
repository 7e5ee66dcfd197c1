/*
 * Lays out one plan's investments: a band with its title and amount, the filters, the directed
 * schemes and then the other funds. Nearly all the figures and flags come from `PlanInvestments`,
 * which recomputes them when the origin, unit or day changes. Actions that lead to another page
 * first leave what that page needs in a shared facade, then push the route.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { Alerts } from '@design-system/alerts/alerts';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { DirectedSchemeFacade, FundAlertOpener, injectFundAlertNotice } from '@features/funds/public';
import { isDirectedScheme } from '../../builders/plans';
import { KEEPER_ID } from '../../builders/saving-product-viewmodel';
import { SavingFacade } from '../../data/saving-facade';
import { SavingDirectedScheme } from '../../directed-schemes/components/saving-directed-scheme';
import type { SchemeReference } from '../../directed-schemes/models/scheme-reference';
import type { ProductVm } from '../../models/savings';
import { HoldingBand } from '../components/holding-band';
import { InvestmentsFilters } from '../components/investments-filters';
import { SavingInvestmentsMobileFundList } from '../components/saving-investments-mobile-fund-list';
import { PlanInvestments } from '../data/plan-investments';

/**
 * `PlanInvestments` is provided here, so each page has its own and the components in the template
 * can inject that same one. On a past day the empty text changes from the "today" key to the
 * "past" one, and fund links are switched off. The fund list gets its heading only when directed
 * schemes are shown above it.
 */
@Component({
  selector: 'app-saving-investments-page',
  imports: [
    Alerts,
    HoldingBand,
    InvestmentsFilters,
    LoadState,
    PageLayout,
    SavingDirectedScheme,
    SavingInvestmentsMobileFundList,
    TranslatePipe,
  ],
  providers: [PlanInvestments],
  template: `
    <app-page-layout [fullWidth]="true">
      <app-holding-band
        [name]="plan.composition()?.title"
        [amount]="plan.composition()?.amount"
        [isLoading]="plan.load.status() === 'loading'"
        ><app-investments-filters
      /></app-holding-band>
      <app-load-state
        class="page-column py-5"
        emptyTitle="component.saving-investments.empty.title"
        [emptyText]="'component.saving-investments.empty.' + (plan.showAt() ? 'past' : 'today')"
        [load]="plan.load"
        [isEmpty]="isEmpty()"
      >
        @if (plan.composition(); as composition) {
          <div class="grid grid-cols-1 gap-7">
            <app-alerts class="empty:hidden" [alerts]="alertNotice()" />
            @if (hasArchivedSchemes()) {
              <p class="soft">{{ 'component.saving-investments.archived-schemes' | translate }}</p>
            }
            <app-saving-directed-scheme
              [composition]="composition"
              [mobile]="true"
              [showCash]="plan.showCash()"
              [showShares]="plan.showShares()"
              [showGainOrLoss]="plan.showGainOrLoss()"
              (navRetirementDateChange)="changeRetirementDate($event)"
              (navAdhesionFundList)="openAdhesionFunds($event)"
            />
            <app-saving-investments-mobile-fund-list
              [composition]="composition"
              [enableFundLink]="!plan.showAt()"
              [selectedUnit]="plan.selectedUnit()"
              [showShares]="plan.showShares()"
              [showAt]="plan.showAt()"
              [showGainOrLoss]="plan.showGainOrLoss()"
              [hideFundsHeader]="composition.showDirectedScheme"
              (createOrUpdateAlert)="alertForm.open($event)"
            />
          </div>
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class SavingInvestmentsPage {
  private readonly pages = inject(PageStack);
  private readonly savings = inject(SavingFacade);
  private readonly schemes = inject(DirectedSchemeFacade);
  protected readonly plan = inject(PlanInvestments);
  protected readonly alertForm = inject(FundAlertOpener);
  private readonly frame = viewChild.required(PageLayout);
  /**
   * Takes the query signal itself, which has no value until the view has been created.
   */
  protected readonly alertNotice = injectFundAlertNotice(this.frame);

  /**
   * An amount of 0 or none is not enough to call the page empty: a plan with no money but with a
   * directed scheme still has that scheme to show. Without a composition the result is true.
   */
  protected readonly isEmpty = computed(() => {
    const composition = this.plan.composition();
    return !composition?.amount && !composition?.showDirectedScheme;
  });
  /** They count in the total of a past day, but are not listed. */
  protected readonly hasArchivedSchemes = computed(() =>
    this.plan
      .composition()
      ?.products.some(({ investmentOptions }) => investmentOptions?.some(isDirectedScheme)),
  );

  /**
   * The product is selected before the move, so that the scheme page finds it when it opens.
   */
  protected changeRetirementDate(product: ProductVm): void {
    this.schemes.selectProduct({
      code: product.displayableProductCode,
      partnerContractId: product.partnerContractId,
      // Unlike `isInsuranceProduct`, a plan without a company counts as an insurer's here.
      isInsurance: product.accountManagerCompany.id !== KEEPER_ID,
    });
    void this.pages.forward(SavingRoute.DIRECTED_SCHEME_LINK);
  }

  /**
   * The plans must be stored before the move, because the next page reads them once, as it is
   * created. They are today's plans, narrowed to the chosen origin.
   */
  protected openAdhesionFunds({ directedSchemeId = '' }: SchemeReference): void {
    this.savings.setFilteredProducts(this.plan.filteredComposition()?.products ?? []);
    // Follows the parameter order of the route. The id is encoded because a slash in it would add
    // a segment: "A/B" in euros with gains gives "A%2FB/false/true".
    const segments = [
      encodeURIComponent(directedSchemeId),
      this.plan.showShares(),
      this.plan.showGainOrLoss(),
    ];
    void this.pages.forward([SavingRoute.ADHESION_FUNDS_LINK, ...segments].join('/'));
  }
}
