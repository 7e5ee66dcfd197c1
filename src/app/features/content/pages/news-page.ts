import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { EmptyState } from '@design-system/feedback/empty-state';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ContributionFacade } from '../data/contribution-facade';
import type { NewsVm } from '../models/content';

@Component({
  selector: 'app-news-page',
  imports: [EmptyState, Icon, LocalDateFormatPipe, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      @if (newsList().length) {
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
      } @else {
        <app-empty-state class="py-8" title="page.news.empty-title" text="page.news.empty-text" />
      }
    </app-page-layout>
  `,
})
export class NewsPage {
  private readonly facade = inject(ContributionFacade);
  private readonly pages = inject(PageStack);

  protected readonly newsList = toSignal(this.facade.news$, { requireSync: true });

  protected open(news: NewsVm): void {
    this.facade.openNews(news);
    void this.pages.forward(NewsRoute.NEWS_DETAIL_LINK);
  }
}
