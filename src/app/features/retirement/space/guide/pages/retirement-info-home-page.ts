/*
 * Lists the themes of the guide as navigation cards, with ghost cards as the skeleton. The load
 * first makes sure that the guide is in the store, then follows the tabs held there. A click
 * passes on the position of the card, which the theme page reads as the theme's id.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { map, switchMap } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { GhostCards } from '../../components/ghost-cards';
import { RetirementFacade } from '../../data/retirement-facade';

/**
 * A constant, so that the template below can be put together when Angular compiles it.
 */
const TEXTS = 'page.retirement.info';

@Component({
  selector: 'app-retirement-info-home-page',
  imports: [GhostCards, Heading, LoadState, NavigationCard, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <app-load-state [load]="tabs" emptyTitle="${TEXTS}.empty-title" emptyText="${TEXTS}.empty-text">
        <app-ghost-cards skeleton [count]="2" />
        <app-heading class="[&>*]:mt-1 [&>*]:mb-4" variant="h2">{{
          '${TEXTS}.heading' | translate
        }}</app-heading>
        <div class="grid gap-3">
          @for (tab of tabs.value(); track $index) {
            <app-navigation-card
              [card]="{ isDisplayed: true, label: tab.displayedLabel, icon: 'menu_book' }"
              (navClick)="openTheme($index)"
            />
          }
        </div>
      </app-load-state>
    </app-page-layout>
  `,
})
export class RetirementInfoHomePage {
  private readonly facade = inject(RetirementFacade);
  private readonly pages = inject(PageStack);

  /**
   * The tabs are read only after the guide has emitted. When the guide fails, its stream completes
   * without a value, so no empty list is passed off as an answer.
   */
  protected readonly tabs = loadOnVisit(() =>
    this.facade.loadRetirementGuides().pipe(
      switchMap(() => this.facade.themesTabs$),
      map((tabs) => tabs?.tabsData ?? []),
    ),
  );

  /**
   * The id is the index in the guide's list: the second card opens the theme address ending in
   * `/1`.
   */
  protected openTheme(themeId: number): void {
    void this.pages.forward(`${RetirementRoute.RETIREMENT_INFO_THEME_FULL}/${themeId}`);
  }
}
