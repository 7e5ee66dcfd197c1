/*
 * Shows one topic of a product, with its grouped contents, image, links and note. The address
 * names theme, product and topic; `injectGuidePage` resolves the first two, and this page picks
 * the topic by its index. The topic is drawn once the shared load has set the product. Opening a
 * link also publishes a trace that names the product, the theme, the link and the topic.
 */
import { Component, computed, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { RetirementTraceBuilder } from '@core/analytics/catalogue/retirement-traces';
import { GoToWebsiteService } from '@core/device/go-to-website-service';
import { EventBus } from '@core/events/event-bus';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { Shadow } from '@design-system/feedback/shadow';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { PageLayout } from '@design-system/page/page-layout';
import { TextLayout } from '@design-system/tabs/text-layout';
import { TitleLayout } from '@design-system/tabs/title-layout';
import { OtherProductButton } from '../components/other-product-button';
import { injectGuidePage } from '../data/guide-page';
import type { RetirementLinkVm } from '../models/retirement-guide';

/**
 * CARD_FORMAT is no layout of the text component, so those contents get a shadowed box with a
 * title of their own; the branch also narrows the type for the other case. Contents and note are
 * HTML and are handed to the external links directive instead of being printed as text. The footer
 * button appears only when the theme has another product to choose.
 */
@Component({
  selector: 'app-retirement-info-topic-page',
  imports: [
    ExternalLinks,
    LoadState,
    NavigationCard,
    OtherProductButton,
    PageLayout,
    Shadow,
    TextLayout,
    TitleLayout,
  ],
  template: `
    <app-page-layout [stickyFooterContent]="guide.hasSeveralProducts() ? otherProduct : undefined">
      <app-load-state [load]="guide.theme">
        @if (topic(); as topic) {
          <app-title-layout
            class="[&>*]:mt-1"
            [title]="topic.title"
            [titleLayoutTemplate]="topic.titleStyle"
          />
          <div class="grid gap-6 [&_h3]:mb-2">
            @for (group of topic.groupedContents; track group) {
              <div class="grid gap-3">
                @for (content of group.retirementProductTopicList; track content) {
                  @if (content.template === 'CARD_FORMAT') {
                    <app-shadow layerType="VERY_LIGHT">
                      <div class="p-4">
                        <app-title-layout
                          class="[&>*]:mt-0 [&>*]:mb-2 [&>*]:text-lg/7"
                          titleLayoutTemplate="BLUE"
                          [title]="content.title"
                        />
                        <div [appExternalLinks]="content.content"></div>
                      </div>
                    </app-shadow>
                  } @else {
                    <app-text-layout [templateLayout]="content.template" [title]="content.title">
                      <div [appExternalLinks]="content.content"></div>
                    </app-text-layout>
                  }
                }
              </div>
            }
            @if (topic.imageAsset; as image) {
              @if (image.displayOnMobile) {
                <img class="mx-auto max-w-full rounded-lg" [src]="image.assetName" [alt]="image.assetName" />
              }
            }
            @if (topic.links.length) {
              <div class="grid gap-3">
                @for (link of topic.links; track link) {
                  <app-navigation-card
                    [card]="{ isDisplayed: true, label: link.label, svgNavIcon: 'tq5:external_link' }"
                    (navClick)="openLink(link)"
                  />
                }
              </div>
            }
            @if (topic.note) {
              <div class="soft text-sm" [appExternalLinks]="topic.note"></div>
            }
          </div>
        }
      </app-load-state>
    </app-page-layout>
    <ng-template #otherProduct><app-other-product-button /></ng-template>
  `,
})
export class RetirementInfoTopicPage {
  private readonly bus = inject(EventBus);
  private readonly website = inject(GoToWebsiteService);
  /**
   * An index into the product's topics, counted from 0. Text that is no number gives NaN, which
   * finds no topic and so ends at the guide's home. It stands above `guide`, whose callbacks read
   * it.
   */
  private readonly topicId = Number(inject(ActivatedRoute).snapshot.paramMap.get('topicId'));

  protected readonly guide = injectGuidePage({
    view: 'RETIREMENT_INFO_TOPIC_LOAD',
    // Gives the view trace the topic's title beside the product's label.
    detailOf: (product) => product?.topics[this.topicId]?.title,
    // False for a missing product as well as for an index past the last topic: with three topics,
    // 3 is refused and 2 is shown. The shared load then goes back to the guide's home instead of
    // emitting a theme.
    exists: (product) => !!product?.topics[this.topicId],
    isBelowTheme: true,
  });
  /**
   * Undefined until the load has set the product, which keeps the template's block empty until
   * then.
   */
  protected readonly topic = computed(() => this.guide.product()?.topics[this.topicId]);

  /**
   * The link's label and the topic's title are separate arguments of the trace, so their order
   * matters.
   */
  protected openLink({ url, label }: RetirementLinkVm): void {
    this.website.openWebpage(url);
    // These are still signals after the destructuring, so the trace takes the values of the moment
    // of the click.
    const { product, theme } = this.guide;
    this.bus.publish(
      'ACTION',
      RetirementTraceBuilder.createRetirementLinkTrace(
        'RETIREMENT_INFO_LINK_CLICK',
        product()?.label,
        theme.value()?.title,
        label,
        this.topic()?.title,
      ),
    );
  }
}
