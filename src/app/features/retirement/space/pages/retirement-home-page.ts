/*
 * Builds the menu of the retirement space. On a visit it asks the facade to initialise the life
 * annuity products, and each list the facade emits is turned into a full set of cards. The user's
 * rights decide whether most cards are displayed, while the annuity card depends on the products.
 * The template shows ghost cards until the first list arrives, then either the visible cards or an
 * empty state.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { PartnerServiceType } from '@core/models/choice-values';
import { FeatureCode } from '@core/models/feature-code';
import { PageStack } from '@core/navigation/page-stack';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { EmptyState } from '@design-system/feedback/empty-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { GhostCards } from '../components/ghost-cards';
import { RetirementFacade } from '../data/retirement-facade';

/**
 * The link is both the target of a click and the key by which the template tracks cards, so it has
 * to be unique within the menu.
 */
type MenuCard = NavigationCardModel & { link: string };

const TEXTS = 'page.retirement.home';

@Component({
  selector: 'app-retirement-home-page',
  imports: [EmptyState, GhostCards, Heading, NavigationCard, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      @if (isEmpty()) {
        <app-empty-state class="py-8" title="${TEXTS}.empty-title" text="${TEXTS}.empty-text" />
      } @else {
        <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">{{
          '${TEXTS}.heading' | translate
        }}</app-heading>
        @if (menuCards(); as cards) {
          <div class="grid gap-3">
            @for (card of cards; track card.link) {
              @if (card.isDisplayed) {
                <app-navigation-card [card]="card" (navClick)="onMenuItemSelect($index)" />
              }
            }
          </div>
        } @else {
          <app-ghost-cards [count]="loadingCount" />
        }
      }
    </app-page-layout>
  `,
})
export class RetirementHomePage {
  private readonly facade = inject(RetirementFacade);
  private readonly pages = inject(PageStack);
  private readonly user = inject(UserProvider);

  protected readonly loadingCount = 3;
  /**
   * Stays undefined until products are first emitted, which is what sends the template to the
   * ghost cards.
   */
  protected readonly menuCards = toSignal(
    onEachVisit(() => {
      this.facade.initializeLifeAnnuityProducts();
      return this.facade.lifeAnnuityProducts$.pipe(
        map((products) => this.createMenuCards(products.length > 0)),
      );
    }),
  );
  /**
   * Undefined while the cards are loading, which counts as not empty, so the empty state cannot
   * flash before the ghost cards. It becomes true only when all cards are hidden.
   */
  protected readonly isEmpty = computed(() => this.menuCards()?.every(({ isDisplayed }) => !isDisplayed));

  /**
   * The index counts hidden cards too, because the template loops over the full list and hides
   * cards inside the loop. If the first card is hidden, the planning card still arrives as index 1
   * and is found at menuCards()[1]. Filtering the list in the template alone would open the wrong
   * page.
   */
  protected onMenuItemSelect(index: number): void {
    const card = this.menuCards()?.[index];
    if (card) void this.pages.forward(card.link);
  }

  /**
   * Returns the cards in display order and keeps those the user may not see, marked with
   * isDisplayed false. Rights are read again on each call, so a new emission of products also
   * picks up changed rights. An empty product list hides only the annuity card.
   */
  private createMenuCards(hasLifeAnnuities: boolean): MenuCard[] {
    return [
      {
        label: 'page.retirement.info.title',
        suffix: `${TEXTS}.info-hint`,
        icon: 'menu_book',
        link: RetirementRoute.RETIREMENT_INFO_HOME_FULL,
        isDisplayed: this.user.isAuthorized(FeatureCode.EP_RT_INFO),
      },
      {
        label: 'page.retirement.planning.title',
        suffix: `${TEXTS}.planning-hint`,
        icon: 'flag',
        link: RetirementPlanningRoute.INTRO_FULL,
        isDisplayed: this.user.isAuthorized(FeatureCode.EP_RT_EPARGNER),
      },
      {
        label: 'page.pensevia.mobile-title',
        labelIcon: 'tq5:pensevia',
        suffix: `${TEXTS}.pensevia-hint`,
        icon: 'forum',
        link: `${PartnerServiceRoute.HOME_FULL}/${PartnerServiceType.PENSEVIA}`,
        isDisplayed: this.user.isAuthorized(FeatureCode.EP_RT_PENSEVIA),
      },
      {
        label: 'page.retirement.notice.title',
        suffix: `${TEXTS}.notice-hint`,
        icon: 'event_available',
        link: RetirementRoute.RETIREMENT_NOTICE_REDIRECT_FULL,
        isDisplayed: this.user.isAuthorized(FeatureCode.EP_RT_DECLA),
      },
      {
        label: 'page.retirement.life-annuity.title',
        suffix: `${TEXTS}.life-annuity-hint`,
        icon: 'event_repeat',
        link: RetirementRoute.RETIREMENT_LIFE_ANNUITY_FULL,
        isDisplayed: hasLifeAnnuities,
      },
    ].map((card) => ({ ...card, useTile: true }));
  }
}
