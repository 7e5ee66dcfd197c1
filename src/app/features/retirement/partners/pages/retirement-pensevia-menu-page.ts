/*
 * Offers the retirement services as navigation cards and opens the chosen one. The card list is
 * fixed, and the template skips entries that are not displayed. A click comes back as a position
 * in that list, from which the address is looked up.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PartnerServiceType } from '@core/models/choice-values';
import { PageStack } from '@core/navigation/page-stack';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';

const TEXTS = 'page.pensevia.mobile-cards';

@Component({
  selector: 'app-retirement-pensevia-menu-page',
  imports: [Heading, NavigationCard, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
      <div class="grid gap-3">
        @for (card of menuCards; track card.link) {
          @if (card.isDisplayed) {
            <app-navigation-card [card]="card" (navClick)="onMenuItemSelect($index)" />
          }
        }
      </div>
    </app-page-layout>
  `,
})
export class RetirementPenseviaMenuPage {
  private readonly pages = inject(PageStack);

  /**
   * Ends each link in a partner type, the same values that the service's home page compares its
   * route parameter with. The links also identify the cards in the template's loop, so they must
   * differ.
   */
  protected readonly menuCards: readonly (NavigationCardModel & { link: string })[] = [
    {
      label: `${TEXTS}.sorvik-title`,
      link: `${PartnerServiceRoute.HOME_FULL}/${PartnerServiceType.SORVIK}`,
      isDisplayed: false,
      menuClass: 'tq5-pensevia-menu-card',
    },
    {
      label: `${TEXTS}.pensevia-title`,
      link: `${PartnerServiceRoute.HOME_FULL}/${PartnerServiceType.PENSEVIA}`,
      isDisplayed: true,
      svgIcon: 'tq5:pensevia',
      menuClass: 'tq5-pensevia-menu-card',
    },
  ];

  /**
   * The index counts hidden cards too, because the template tests `isDisplayed` inside the loop:
   * the PENSEVIA card is the only one visible, yet arrives as 1. Filtering the list beforehand in
   * the template alone would open the wrong card.
   */
  protected onMenuItemSelect(index: number): void {
    const card = this.menuCards[index];
    if (card) void this.pages.forward(card.link);
  }
}
