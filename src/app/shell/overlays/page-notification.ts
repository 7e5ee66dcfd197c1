import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { LoginHelper } from '@core/auth/login-helper';
import { UserProvider } from '@core/context/user-provider';
import type { AppEventType } from '@core/events/app-events';
import { EventBus } from '@core/events/event-bus';
import type { NotificationAction, NotificationData } from '@core/events/shell-events';
import { BootControl } from '@core/startup/boot-control';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfirmationOverlay } from '@widgets/confirmation-overlay/confirmation-overlay';

const ICONS: Readonly<Record<NotificationAction, string>> = {
  DEFAULT: 'info',
  CONFIRMATION: 'help_outline',
  CLOSE_APP: 'info',
  LOGOUT: 'logout',
  REDIRECT_LOGIN: 'lock',
};

/** The one notice that every screen shares: a later one takes the place of the one on screen. */
@Component({
  selector: 'app-page-notification',
  imports: [Button, ConfirmationOverlay, ExternalLinks, TranslatePipe],
  template: `
    @if (notice()) {
      <app-confirmation-overlay [open]="true" [icon]="icon()" (dismissed)="dismiss()">
        <p
          [class]="canCancel() ? 'tq5-component-heading text-lg' : ''"
          [appExternalLinks]="notice()?.content ?? '' | translate"
        ></p>
        @if (hasLostAnswer() && notice()?.action && notice()?.content !== lostAnswer) {
          <p class="mt-4">{{ lostAnswer | translate }}</p>
        }
        @if (notice()?.action) {
          <app-button [label]="notice()?.actionLabel || defaultLabel()" (click)="act()" />
        }
        @if (canCancel()) {
          <app-button variant="outline" label="component.common.cancel" (click)="close()" />
        }
      </app-confirmation-overlay>
    }
  `,
})
export class PageNotification {
  private readonly login = inject(LoginHelper);
  private isLoggingOut = false;

  protected readonly notice = signal<NotificationData | undefined>(undefined);
  protected readonly lostAnswer = LostAnswer.TEXT;
  /** Not yet read. A phone that wakes up may lose an answer, see a load fail and find the session over at once. */
  protected readonly hasLostAnswer = signal(false);
  protected readonly canCancel = computed(() => {
    const action = this.notice()?.action;
    return action === 'LOGOUT' || action === 'CONFIRMATION';
  });
  protected readonly icon = computed(() => ICONS[this.notice()?.action ?? 'DEFAULT']);
  protected readonly defaultLabel = computed(() =>
    this.notice()?.action === 'LOGOUT' ? 'notification.action.logout' : 'notification.action.understood',
  );

  constructor() {
    const bus = inject(EventBus);
    const user = inject(UserProvider);
    const heard = <K extends AppEventType>(type: K) => bus.of(type).pipe(takeUntilDestroyed());

    heard('NOTIFICATION').subscribe((notice) => this.show(notice));
    heard('HTTP_UNAUTHORIZED').subscribe(() => {
      if (user.getEmployeeId() === null) return;
      this.show({ content: 'component.login.notifications.session-expired', action: 'REDIRECT_LOGIN' });
    });
    heard('HTTP_OFFLINE').subscribe(() => this.nameCause('component.login.notifications.no-internet'));
    heard('HTTP_SERVER_OFFLINE').subscribe(() => this.nameCause('error.try-later'));
  }

  protected act(): void {
    const { action, callbackAction } = this.notice() ?? {};
    if (action === 'LOGOUT' || action === 'REDIRECT_LOGIN') this.logout();
    else if (action === 'CLOSE_APP') BootControl.getbootControl().restart();
    else this.close();
    callbackAction?.();
  }

  protected close(): void {
    this.notice.set(undefined);
    this.hasLostAnswer.set(false);
  }

  /** Back and Escape cancel a question and acknowledge a message; they never log out or restart. */
  protected dismiss(): void {
    if (this.canCancel()) this.close();
    else if (this.notice()?.action === 'DEFAULT') this.act();
  }

  private show(notice: NotificationData): void {
    if (notice.content === LostAnswer.TEXT) this.hasLostAnswer.set(true);
    if (this.isLeading() && (notice.action === 'DEFAULT' || notice.action === 'CONFIRMATION')) return;
    this.notice.set(notice);
  }

  /** Stands in place of the error that a missing network has caused, and leads where that one would have led. */
  private nameCause(content: string): void {
    const { action = 'DEFAULT', callbackAction, content: shown } = this.notice() ?? {};
    // "Try again" would be wrong advice for a demand that may have arrived.
    if (action === 'DEFAULT' && shown !== LostAnswer.TEXT) this.show({ content, action, callbackAction });
  }

  /** The way back to the sign-in is on screen: the errors that an ended session brings with it must not hide it. */
  private isLeading(): boolean {
    return this.isLoggingOut || this.notice()?.action === 'REDIRECT_LOGIN';
  }

  private logout(): void {
    this.isLoggingOut = true;
    this.notice.set({ content: 'component.login.notifications.logout-progress' });
    StorageHelper.setBooleanSessionStorage(StorageKey.LOGOUT, true);
    void this.login.logout();
  }
}
