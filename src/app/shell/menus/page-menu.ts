/*
 * Draws a button for each permitted tab and a last one that publishes OPEN, which SideMenu answers
 * by toggling itself; neither component holds a reference to the other. Creating the bar starts
 * the loading of the news, and both components read the unread count from the same
 * ContributionStore.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TraceLog } from '@core/analytics/directives/trace-log';
import { start } from '@core/api/started';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { MenuId } from '@core/navigation/menu-id';
import type { MenuItem } from '@core/navigation/menu-item';
import { PageStack } from '@core/navigation/page-stack';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { Icon } from '@design-system/text/icon';
import { ContributionStore } from '@features/content/public-sign-in';
import { TranslatePipe } from '@ngx-translate/core';
import { TabBarItems } from './menu-items';
import { UnreadCount } from './unread-count';

/** The tabs at the foot of the main pages; the last one opens the side menu. Made once somebody has signed in. */
@Component({
  selector: 'app-page-menu',
  imports: [CapitalizePipe, Icon, TraceLog, TranslatePipe, UnreadCount],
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
          <span>{{ tab.label | translate | capitalize }}</span>
        </button>
      }
      <button type="button" aria-haspopup="dialog" (click)="toggleSideMenu()">
        <app-icon name="more_horiz" />
        <span>{{ 'component.common.more' | translate | capitalize }}</span>
        <app-unread-count [count]="unreadNews()" />
      </button>
    </nav>
  `,
})
export class PageMenu {
  private readonly bus = inject(EventBus);
  private readonly user = inject(UserProvider);
  private readonly store = inject(ContributionStore);
  private readonly pages = inject(PageStack);

  /**
   * When left undefined, no tab is marked as the current page.
   */
  readonly activeId = input<MenuId>();

  /**
   * Computed once, at creation, so the user's rights must be known by then and a later change does
   * not alter the tabs. Missing or empty featureCodes mean that everybody gets the tab.
   */
  protected readonly tabs = TabBarItems.filter(
    ({ featureCodes }) => !featureCodes?.length || this.user.isAuthorizedForAnyOf(featureCodes),
  );
  protected readonly unreadNews = toSignal(this.store.select('newsUnread'), { initialValue: 0 });

  constructor() {
    // SideMenu only reads the unread count and starts no loading itself.
    start(this.store.loadNews());
  }

  /**
   * Tabs switch without animation, unlike the entries of the side menu, which leave the stack's
   * default. A tab without a link does nothing.
   */
  protected open({ link }: MenuItem): void {
    if (link) void this.pages.forward(link, { animated: false });
  }

  protected toggleSideMenu(): void {
    this.bus.publish('OPEN');
  }
}
