/*
 * Shows the useful links of the retirement product currently selected in the guide, grouped by
 * category. The guide supplies the product and the theme, and the categories are derived from that
 * product, so a change of product redraws the list. The type of a category decides how its
 * documents appear: a simulator card, a download button or an embedded video. Clicks on the first
 * two go through the methods below, which open or download the target and publish a trace; a video
 * plays in place and publishes nothing here.
 */
import { Component, computed, inject } from '@angular/core';
import { RetirementTraceBuilder } from '@core/analytics/catalogue/retirement-traces';
import { ClickType } from '@core/analytics/trace';
import { GoToWebsiteService } from '@core/device/go-to-website-service';
import { EventBus } from '@core/events/event-bus';
import { MenuIdRoutes } from '@core/navigation/menu-id-routes';
import { MenuNavigation } from '@core/navigation/menu-navigation';
import { DownloadButton } from '@design-system/buttons/download-button';
import { JaliosParagraph } from '@design-system/directives/jalios-paragraph';
import { LoadState } from '@design-system/feedback/load-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { PageLayout } from '@design-system/page/page-layout';
import { TitleLayout } from '@design-system/tabs/title-layout';
import { Heading } from '@design-system/text/heading';
import { Video } from '@design-system/video/video';
import { OtherProductButton } from '../components/other-product-button';
import { injectGuidePage } from '../data/guide-page';
import type { RetirementDocumentVm } from '../models/retirement-guide';

/**
 * Inserted while the template string is built, so Angular receives complete text keys and not
 * bindings. It has to stay a constant that can be resolved at build time.
 */
const TEXTS = 'page.retirement.info';
/**
 * Shared by the page view and by both click traces, so that they carry the same detail.
 */
const TRACE_DETAIL = 'liens utiles';

@Component({
  selector: 'app-retirement-info-useful-links-page',
  imports: [
    DownloadButton,
    Heading,
    JaliosParagraph,
    LoadState,
    NavigationCard,
    OtherProductButton,
    PageLayout,
    TitleLayout,
    Video,
  ],
  template: `
    <app-page-layout [stickyFooterContent]="guide.hasSeveralProducts() ? otherProduct : undefined">
      <app-load-state
        [load]="guide.theme"
        [isEmpty]="!categories().length"
        emptyTitle="${TEXTS}.empty-title"
        emptyText="${TEXTS}.empty-text"
      >
        <app-title-layout
          class="[&>*]:mt-1"
          title="${TEXTS}.useful-links"
          titleLayoutTemplate="BLUE_UNDERLINE_UPPERCASE"
        />
        @for (category of categories(); track category) {
          <section class="mb-7 grid gap-3">
            @if (category.title) {
              <app-heading class="[&>*]:my-0" variant="h2">{{ category.title }}</app-heading>
            }
            @for (document of category.documents; track document) {
              @switch (category.type) {
                @case ('SIMULATOR') {
                  <app-navigation-card
                    [card]="{
                      isDisplayed: true,
                      label: document.title,
                      actionLabel: document.label,
                      svgNavIcon: 'tq5:external_link',
                    }"
                    (navClick)="openSimulator(document)"
                  >
                    <div class="soft text-sm" [appJaliosParagraph]="document.description"></div>
                  </app-navigation-card>
                }
                @case ('DOCUMENT') {
                  <app-download-button
                    class="min-w-0!"
                    [label]="document.label ?? ''"
                    [type]="document.description"
                    (click)="download(document)"
                  />
                }
                @case ('VIDEO') {
                  <div>
                    <p class="mb-2 font-bold">{{ document.label }}</p>
                    <app-video
                      class="[&_iframe]:aspect-video [&_iframe]:h-auto"
                      type="youtube"
                      [src]="document.url"
                    />
                  </div>
                }
              }
            }
          </section>
        }
      </app-load-state>
    </app-page-layout>
    <ng-template #otherProduct><app-other-product-button /></ng-template>
  `,
})
export class RetirementInfoUsefulLinksPage {
  private readonly bus = inject(EventBus);
  private readonly menu = inject(MenuNavigation);
  private readonly website = inject(GoToWebsiteService);

  protected readonly guide = injectGuidePage({
    view: 'RETIREMENT_INFO_USEFUL_LINKS_LOAD',
    detailOf: () => TRACE_DETAIL,
    isBelowTheme: true,
  });
  /**
   * Categories without documents are dropped, so no heading stands above an empty section: links
   * with 2, 0 and 1 documents give two sections. With no product yet, or none of its categories
   * filled, the list is empty and the load state is told so.
   */
  protected readonly categories = computed(
    () => this.guide.product()?.links.filter(({ documents }) => documents.length > 0) ?? [],
  );

  /**
   * A simulator is either a screen of the app or a web page, and the url tells which. Only the web
   * page publishes a trace from here; the in-app branch returns before it.
   */
  protected openSimulator({ url, label }: RetirementDocumentVm): void {
    // Takes what follows the last "dfMenuId=", so a url ending in "dfMenuId=ABC" gives "ABC". The
    // id must therefore end the url. Without the marker, split returns the whole url, which then
    // matches no menu id and is opened as a web page.
    const menuId = url.split('dfMenuId=').at(-1) ?? url;
    // Only the table's own keys count; a plain lookup would also accept inherited names such as
    // "toString".
    if (Object.hasOwn(MenuIdRoutes, menuId)) {
      void this.menu.navigateTo(menuId);
      return;
    }
    this.website.openWebpage(url);
    this.bus.publish(
      'ACTION',
      RetirementTraceBuilder.createRetirementLinkTrace(
        ...this.clickPlace(),
        label,
        TRACE_DETAIL,
        ClickType.SORTIE,
      ),
    );
  }

  /**
   * The url goes out on the bus for whoever performs the download, then the click is traced with
   * the label of the document.
   */
  protected download({ url, label }: RetirementDocumentVm): void {
    this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', url);
    this.bus.publish(
      'ACTION',
      RetirementTraceBuilder.createRetirementDownloadTrace(...this.clickPlace(), label, TRACE_DETAIL),
    );
  }

  /**
   * The leading arguments that both traces share, read at the moment of the click. The const
   * assertion keeps them a tuple of fixed length, without which TypeScript would refuse to spread
   * them into separate parameters. Product label and theme title may be undefined.
   */
  private clickPlace() {
    return [
      'RETIREMENT_INFO_LINK_CLICK',
      this.guide.product()?.label,
      this.guide.theme.value()?.title,
    ] as const;
  }
}
