/*
 * Shows one product of a theme: its description, a card for each topic and one for the useful
 * links. Theme and product come from `injectGuidePage`, which reads them from the address. When
 * the theme has several products, a toggle in the sticky footer switches between them without
 * leaving the page, and everything drawn follows the product signal.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { LoadState } from '@design-system/feedback/load-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { PageLayout } from '@design-system/page/page-layout';
import { injectGuidePage } from '../data/guide-page';

const TEXTS = 'page.retirement.info';

/**
 * The toggle's values are the product objects themselves, so the choice goes to `showProduct` as
 * it is, which also renews the trace and the header. The links card is drawn only when the product
 * has links.
 */
@Component({
  selector: 'app-retirement-info-theme-page',
  imports: [LoadState, NavigationCard, PageLayout, ToggleButton, ToggleButtonGroup, TranslatePipe],
  template: `
    @let product = guide.product();
    <app-page-layout [stickyFooterContent]="guide.hasSeveralProducts() ? productChoice : undefined">
      <app-load-state
        [load]="guide.theme"
        [isEmpty]="!product"
        emptyTitle="${TEXTS}.empty-title"
        emptyText="${TEXTS}.empty-text"
      >
        @if (product?.description; as description) {
          <p class="mt-1 mb-5 text-lg/7">{{ description }}</p>
        }
        <div class="grid gap-3">
          @for (topic of product?.topics; track topic) {
            <app-navigation-card
              [card]="{ isDisplayed: true, label: topic.title, icon: 'article' }"
              (navClick)="openTopic($index)"
            />
          }
          @if (product?.links?.length) {
            <app-navigation-card
              [card]="{ isDisplayed: true, label: '${TEXTS}.useful-links', icon: 'link' }"
              (navClick)="openUsefulLinks()"
            />
          }
        </div>
      </app-load-state>
    </app-page-layout>
    <ng-template #productChoice>
      <div class="flex flex-col items-center gap-2">
        <p class="soft text-sm" aria-hidden="true">{{ '${TEXTS}.mobile.product-choice' | translate }}</p>
        <app-toggle-button-group
          [attr.aria-label]="'${TEXTS}.mobile.product-choice' | translate"
          [value]="product"
          (valueChange)="guide.showProduct($event)"
        >
          @for (each of guide.theme.value()?.products; track each) {
            <app-toggle-button [value]="each">{{ each.label ?? '' | translate }}</app-toggle-button>
          }
        </app-toggle-button-group>
      </div>
    </ng-template>
  `,
})
export class RetirementInfoThemePage {
  private readonly pages = inject(PageStack);

  /**
   * Called in a field because it uses `inject`. No `exists` is given, so a kind of plan that the
   * theme lacks leaves the product undefined and shows the empty text, while an unknown theme
   * leads to the guide's home.
   */
  protected readonly guide = injectGuidePage({ view: 'RETIREMENT_INFO_THEME_LOAD' });

  /**
   * The address is built at the click, so it names the product chosen last. The third topic of a
   * product without a type, in theme 1, ends in `/1/-/2`.
   */
  protected openTopic(topicId: number): void {
    void this.pages.forward(`${this.guide.addressOf(RetirementRoute.RETIREMENT_INFO_TOPIC_FULL)}/${topicId}`);
  }

  protected openUsefulLinks(): void {
    void this.pages.forward(this.guide.addressOf(RetirementRoute.RETIREMENT_INFO_USEFUL_LINKS_FULL));
  }
}
