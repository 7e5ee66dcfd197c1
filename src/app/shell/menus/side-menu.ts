/*
 * Builds the sliding menu late and ties it to Ionic's menu controller, the event bus and the page
 * stack. The markup appears after the first finished navigation or at the first OPEN event,
 * whichever comes sooner, and then stays. On opening, toggle() remembers the focused element;
 * Ionic's events then move the focus to the close button and, after closing, back to that element.
 * Choosing an entry forgets the element before the menu closes.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectorRef, Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { TraceLog } from '@core/analytics/directives/trace-log';
import { LoginHelper } from '@core/auth/login-helper';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { MenuId } from '@core/navigation/menu-id';
import type { MenuItem } from '@core/navigation/menu-item';
import { PageStack } from '@core/navigation/page-stack';
import { IsAuthorized } from '@design-system/directives/is-authorized';
import { Icon } from '@design-system/text/icon';
import { ContributionStore } from '@features/content/public-sign-in';
import { IonMenu } from '@ionic/angular/ion-menu';
import { MenuController } from '@ionic/angular/menu-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { animationFrameScheduler, delay, first } from 'rxjs';
import { SideMenuItems } from './menu-items';
import { UnreadCount } from './unread-count';

/** The secondary spaces of the app, and the way out of it. Made once somebody has signed in. */
@Component({
  selector: 'app-side-menu',
  imports: [CdkTrapFocus, Icon, IonMenu, IsAuthorized, TraceLog, TranslatePipe, UnreadCount],
  styleUrl: './side-menu.css',
  template: `
    @if (isBuilt()) {
      <ion-menu
        type="overlay"
        side="end"
        menuId="menu"
        contentId="content"
        [swipeGesture]="false"
        [attr.aria-label]="'component.common.menu.title' | translate"
        (ionDidOpen)="closeButton.focus()"
        (ionDidClose)="restoreFocus()"
      >
        <!-- Ionic's own focus trap sends Tab from the last entry back to the last entry. -->
        <div cdkTrapFocus class="flex min-h-0 flex-1 flex-col pr-[env(safe-area-inset-right)]">
          <header>
            <p class="soft text-sm">
              {{ 'component.common.menu.last-connection' | translate: lastConnection }}
            </p>
            <button
              #closeButton
              type="button"
              [attr.aria-label]="'component.common.menu.close' | translate"
              (click)="close()"
            >
              <app-icon name="close" />
            </button>
          </header>
          <ul>
            @for (entry of entries; track entry.menuId) {
              <li *appIsAuthorized="entry.featureCodes">
                <button
                  type="button"
                  class="entry"
                  [appTraceLog]="entry.logFeatureCode"
                  (click)="open(entry)"
                >
                  <span class="ring-icon"><app-icon [name]="entry.icon" /></span>
                  <span class="label">{{ entry.label | translate }}</span>
                  @if (entry.menuId === newsId) {
                    <app-unread-count [count]="unreadNews()" />
                  }
                </button>
              </li>
            }
          </ul>
          <footer>
            <button type="button" class="button ghost wide" (click)="login.askToLogout()">
              <app-icon name="input" />
              {{ 'component.common.disconnect' | translate }}
            </button>
          </footer>
        </div>
      </ion-menu>
    }
  `,
})
export class SideMenu {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly user = inject(UserProvider);
  private readonly menus = inject(MenuController);
  private readonly pages = inject(PageStack);
  protected readonly login = inject(LoginHelper);

  /** The first page shows sooner when the menu is built after it. */
  protected readonly isBuilt = signal(false);

  /**
   * The element that had the focus before the menu opened; null when there is nothing to give it
   * back to.
   */
  private opener: HTMLElement | null = null;

  protected readonly entries = SideMenuItems;
  protected readonly newsId = MenuId.INFO;
  protected readonly unreadNews = toSignal(inject(ContributionStore).select('newsUnread'), {
    initialValue: 0,
  });

  /**
   * Calls a method that uses `user`, so this field must stay below that one. It is read once, at
   * creation, and does not follow later changes.
   */
  protected readonly lastConnection = this.readLastConnection();

  constructor() {
    // An animation frame callback runs before the paint, so the second delay adds a task that
    // falls after it. With takeUntilDestroyed last, destroying the component also cancels a delay
    // that is still pending.
    inject(Router)
      .events.pipe(
        first((event) => event instanceof NavigationEnd),
        // Until that page is painted.
        delay(0, animationFrameScheduler),
        delay(0),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.isBuilt.set(true));
    // The same event closes the menu when it is already open.
    inject(EventBus)
      .of('OPEN')
      .pipe(takeUntilDestroyed())
      .subscribe(() => void this.toggle());
  }

  protected open({ link }: MenuItem): void {
    // The page that opens takes the focus.
    this.opener = null;
    if (link) void this.pages.forward(link);
    // Does not wait for the navigation, and also runs for an entry without a link.
    this.close();
  }

  /**
   * The id must match the menuId in the template, here as in toggle().
   */
  protected close(): void {
    void this.menus.close('menu');
  }

  /**
   * With no opener the focus stays where it is. The field is read inside the microtask, so its
   * value at that moment counts.
   */
  protected restoreFocus(): void {
    // Ionic releases its focus trap only after this event.
    queueMicrotask(() => this.opener?.focus());
  }

  /**
   * L and LT are moment's date and time formats for the current locale. The keys `date` and `time`
   * are the parameter names that the translated text can refer to.
   */
  private readLastConnection(): { date: string; time: string } {
    const moment = DateHelper.createMoment(this.user.getUserConnection()?.lastConnectionDateTime);
    return { date: moment.format('L'), time: moment.format('LT') };
  }

  private async toggle(): Promise<void> {
    // Must be read before the menu opens, since opening moves the focus to the close button.
    const focused = document.activeElement as HTMLElement | null;
    // If the focus is already inside the menu, the earlier opener is kept; otherwise closing would
    // try to focus a button of the closed menu.
    if (!focused?.closest('ion-menu')) this.opener = focused;
    // The event can arrive before the delayed build. Setting the signal is not enough, as
    // rendering would come later: detectChanges() puts the menu in the page now, so that the
    // controller can find it by its id.
    this.isBuilt.set(true);
    this.changes.detectChanges();
    // Ionic does not open a disabled menu, so enabling has to finish before the toggle.
    await this.menus.enable(true, 'menu');
    await this.menus.toggle('menu');
  }
}
