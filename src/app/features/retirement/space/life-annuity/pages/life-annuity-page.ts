/*
 * Shows the life annuity explanations once the products and the contacts have loaded, with a card
 * leading to the useful links. The page starts the load, while the component inside it reads the
 * results from the store through the same facade.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { PageLayout } from '@design-system/page/page-layout';
import { LifeAnnuityComponent } from '../components/life-annuity-component';
import { LifeAnnuityFacade } from '../data/life-annuity-facade';

@Component({
  selector: 'app-life-annuity-page',
  imports: [LifeAnnuityComponent, LoadState, NavigationCard, PageLayout],
  template: `
    <app-page-layout>
      <app-load-state [load]="load">
        <app-life-annuity-component />
        @if (hasUsefulLinks()) {
          <app-navigation-card class="mt-6" [card]="usefulLinksMenu" (navClick)="onClickUsefulLinksMenu()" />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class LifeAnnuityPage {
  private readonly facade = inject(LifeAnnuityFacade);
  private readonly pages = inject(PageStack);

  /**
   * Both loads belong to one stream, so the load state covers the contacts as well as the
   * products.
   */
  protected readonly load = loadOnVisit(() => this.facade.loadProductsWithContacts());
  /**
   * The links arrive with the products and need no request of their own. An empty list hides the
   * card, so it does not lead to an empty page.
   */
  protected readonly hasUsefulLinks = toSignal(
    this.facade.usefulLinks$.pipe(map((links) => links.length > 0)),
  );
  protected readonly usefulLinksMenu: NavigationCardModel = {
    isDisplayed: true,
    useTile: true,
    icon: 'link',
    actionLabel: 'component.retirement.life-annuity.useful-links.title',
  };

  /**
   * The navigation result is not needed here, hence the void.
   */
  protected onClickUsefulLinksMenu(): void {
    void this.pages.forward(RetirementRoute.RETIREMENT_LIFE_ANNUITY_USEFUL_LINKS_FULL);
  }
}
