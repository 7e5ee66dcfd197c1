/*
 * Shows the date, the title and the HTML content of the news item that the contribution facade
 * holds as selected. It requests nothing itself, so without a selection only the empty layout
 * appears.
 */
import { Component, inject } from '@angular/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { ContributionFacade } from '../data/contribution-facade';

@Component({
  selector: 'app-news-detail-page',
  imports: [ExternalLinks, Heading, LocalDateFormatPipe, PageLayout, Paragraph],
  template: `
    <app-page-layout>
      @if (news) {
        <article class="tq5-theme-layer-xs p-4 md:p-6">
          <app-paragraph variant="p2" color="grey">{{ news.editionDate | localDateFormat }}</app-paragraph>
          <app-heading class="[&>*]:mt-1" variant="h1" color="primary">{{ news.title }}</app-heading>
          <div [appExternalLinks]="news.content"></div>
        </article>
      }
    </app-page-layout>
  `,
})
export class NewsDetailPage {
  /**
   * Read once, when the page is created. The selection has to be in place before the navigation,
   * and a later one does not reach a page that is already open.
   */
  protected readonly news = inject(ContributionFacade).selectedNews;
}
