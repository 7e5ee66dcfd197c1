/*
 * Loads the news on a visit and lists them, with a warning icon for items of type WARNING and a
 * bold title and badge for unread ones. The request and the rows take separate paths: the load
 * state component receives the load, while the items come from the facade's stream. A click gives
 * the item to the facade and moves on to the detail page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ContributionFacade } from '../data/contribution-facade';
import type { NewsVm } from '../models/content';

@Component({
  selector: 'app-news-page',
  imports: [Icon, LoadState, LocalDateFormatPipe, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <app-load-state [load]="load" emptyTitle="page.news.empty-title" emptyText="page.news.empty-text">
        <ul class="tq5-theme-layer-xs m-0 list-none divide-y divide-(--app-line) p-0">
          @for (news of newsList(); track news.id) {
            <li>
              <button
                type="button"
                class="flex w-full flex-wrap items-center gap-x-3.5 rounded-lg py-3.5 pr-3 pl-4 text-left"
                (click)="open(news)"
              >
                @if (news.type === 'WARNING') {
                  <span class="ring-icon bg-warning-200 bg-none text-warning-700">
                    <app-icon name="warning" [ariaLabel]="'page.news.warning' | translate" />
                  </span>
                } @else {
                  <span class="ring-icon"><app-icon name="access_time" /></span>
                }
                <span class="flex min-w-0 flex-[1_1_10rem] items-center gap-2">
                  <span class="min-w-0 flex-1" [class.font-bold]="!news.read">
                    <span class="soft flex flex-wrap items-center gap-x-2 text-sm">
                      {{ news.editionDate | localDateFormat }}
                      @if (!news.read) {
                        <span class="rounded-full bg-primary-A200 px-2 text-xs leading-5 text-primary-600">
                          {{ 'page.news.unread' | translate }}
                        </span>
                      }
                    </span>
                    {{ news.title }}
                  </span>
                  <app-icon name="keyboard_arrow_right" color="primary" />
                </span>
              </button>
            </li>
          }
        </ul>
      </app-load-state>
    </app-page-layout>
  `,
})
export class NewsPage {
  private readonly facade = inject(ContributionFacade);
  private readonly pages = inject(PageStack);

  protected readonly load = loadOnVisit(() => this.facade.loadNews());
  /**
   * With `requireSync` the signal never holds undefined, so the template can loop over it at once.
   * In return the stream must emit during subscription, otherwise `toSignal` throws while the page
   * is being created.
   */
  protected readonly newsList = toSignal(this.facade.news$, { requireSync: true });

  protected open(news: NewsVm): void {
    // This comes before the navigation because the detail page reads the facade's selected news a
    // single time, at its creation.
    this.facade.openNews(news);
    // `void` marks the result as dropped on purpose: nothing here waits for the navigation to end.
    void this.pages.forward(NewsRoute.NEWS_DETAIL_LINK);
  }
}
