import { TitleCasePipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TraceLog } from '@core/analytics/directives/trace-log';
import { ContributionService } from '@core/api/services/contribution-service';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { LoggerService } from '@core/logging/logger-service';
import type { MenuId } from '@core/navigation/menu-id';
import type { MenuItem } from '@core/navigation/menu-item';
import { PageStack } from '@core/navigation/page-stack';
import { Icon } from '@design-system/text/icon';
import { ContributionStore } from '@features/content/public-sign-in';
import { TranslatePipe } from '@ngx-translate/core';
import { TabBarItems } from './menu-items';
import { UnreadCount } from './unread-count';

/** The tabs at the foot of the main pages; the last one opens the side menu. Made once somebody has signed in. */
@Component({
  selector: 'app-page-menu',
  imports: [Icon, TitleCasePipe, TraceLog, TranslatePipe, UnreadCount],
  template: `
    <nav class="tab-bar" [attr.aria-label]="'component.common.menu.main' | translate">
      @for (tab of tabs; track tab.menuId) {
        <button
          type="button"
          [class.tq5-component-page-menu-active]="tab.menuId === activeId()"
          [attr.aria-current]="tab.menuId === activeId() ? 'page' : null"
          [appTraceLog]="tab.logFeatureCode"
          (click)="open(tab)"
        >
          <app-icon [name]="tab.icon" />
          <span>{{ tab.label | translate | titlecase }}</span>
        </button>
      }
      <button type="button" aria-haspopup="dialog" (click)="toggleSideMenu()">
        <app-icon name="more_horiz" />
        <span>{{ 'component.common.more' | translate | titlecase }}</span>
        <app-unread-count [count]="unreadNews()" />
      </button>
    </nav>
  `,
})
export class PageMenu {
  private readonly bus = inject(EventBus);
  private readonly user = inject(UserProvider);
  private readonly contributions = inject(ContributionService);
  private readonly store = inject(ContributionStore);
  private readonly pages = inject(PageStack);
  private readonly logger = inject(LoggerService);

  readonly activeId = input<MenuId>();

  protected readonly tabs = TabBarItems.filter(
    ({ featureCodes }) => !featureCodes?.length || this.user.isAuthorizedForAnyOf(featureCodes),
  );
  protected readonly unreadNews = toSignal(this.store.select('newsUnread'), { initialValue: 0 });

  constructor() {
    this.loadNews();
  }

  protected open({ link }: MenuItem): void {
    if (link) void this.pages.forward(link, { animated: false });
  }

  protected toggleSideMenu(): void {
    this.bus.publish('OPEN');
  }

  private loadNews(): void {
    const { code } = AppEnvironment.config.apis.contribution.routes.news;
    this.contributions.getNews(this.user.requireEmployeeId(), code).subscribe({
      next: ({ items }) => this.store.setNews(items ?? []),
      error: () => {
        this.store.setNews([]);
        this.logger.warning('Impossible de charger les news');
      },
    });
  }
}
