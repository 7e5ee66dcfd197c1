/*
 * Shows the connection and security lines and reports clicks to its parent, which decides where
 * they lead. While the page is visited, new user data or warnings rebuild the lines through the
 * factory, and a second stream brings the success left in ProfileFacade by another page. A click
 * carries an action name, which a table turns into the matching output. The end of a visit clears
 * the success both here and in the facade.
 */
import { Component, inject, output, OutputEmitterRef, signal } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { onEachVisit } from '@core/page/on-each-visit';
import type { Alert } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Button } from '@design-system/buttons/button';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, finalize } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import type { ConnectionAndSecurityAction } from '../../models/contact';
import { ConnectionAndSecurityDetailsFactory } from '../builders/connection-and-security-details-factory';
import type { ConnectionAndSecurityItem } from '../models/connection-and-security-item';

/** What the employee signs in and is reached with, each with a button to change it. */
@Component({
  selector: 'app-connection-and-security-details-component',
  imports: [Alerts, Button, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-alerts class="mb-4 empty:hidden" [alerts]="notification()" />
    <ul class="tq5-theme-layer-xs m-0 list-none divide-y divide-(--app-line) px-4 py-0">
      @for (item of items(); track item.click) {
        <li class="py-4">
          <div class="flex items-center gap-3">
            <div class="min-w-0 flex-1 wrap-anywhere">
              <p class="font-semibold">{{ item.title }}</p>
              @if (item.warningMessage) {
                <p class="mt-1 flex gap-1.5 text-sm text-warning-700">
                  <app-icon name="warning" size="sm" /><span class="min-w-0">{{ item.warningMessage }}</span>
                </p>
              } @else if (item.label) {
                <p class="soft">{{ item.label }}</p>
              }
            </div>
            @if (item.edit) {
              <button
                type="button"
                class="-my-2 -mr-2 grid size-[48px] flex-none place-items-center rounded-full text-primary-600 hover:bg-primary-A200"
                [attr.aria-label]="'component.profile.connection-and-security-details.edit' | translate: item"
                [attr.data-testid]="item.dataTestId"
                (click)="updateItemClick(item.click)"
              >
                <app-icon name="edit" />
              </button>
            }
          </div>
          @if (item.shouldDisplayOtpButton) {
            <app-button
              class="mt-3 w-full"
              variant="outline"
              label="component.profile.connection-and-security-details.otp-mobile-button"
              (click)="updateItemClick(item.click)"
            />
          }
        </li>
      }
    </ul>
  `,
})
export class ConnectionAndSecurityDetailsComponent {
  readonly updateMobile = output();
  readonly updatePersonalEmail = output();
  readonly updateRescueEmail = output();
  readonly updatePassword = output();
  readonly updateSecretQuestion = output();
  readonly updateSecurity = output();
  /**
   * Emitted after a rebuild in which at least one line has a warning, so it may fire several times
   * in one visit.
   */
  readonly setMissingInformation = output();

  private readonly facade = inject(ProfileFacade);
  private readonly factory = inject(ConnectionAndSecurityDetailsFactory);
  /**
   * The Record type makes a new action without an output a compile error. Field initializers run
   * in order, so this table must stay below the outputs it refers to.
   */
  private readonly outputs: Record<ConnectionAndSecurityAction, OutputEmitterRef<void>> = {
    UPDATE_MOBILE_CLICK: this.updateMobile,
    UPDATE_PERSONAL_EMAIL_CLICK: this.updatePersonalEmail,
    UPDATE_RESCUE_EMAIL_CLICK: this.updateRescueEmail,
    UPDATE_PASSWORD_CLICK: this.updatePassword,
    UPDATE_SECRET_QUESTION_CLICK: this.updateSecretQuestion,
    UPDATE_SECURITY_CLICK: this.updateSecurity,
  };

  protected readonly items = signal<ConnectionAndSecurityItem[]>([]);
  protected readonly notification = signal<Alert | null>(null);

  constructor() {
    const user = inject(UserProvider);
    // combineLatest waits until both streams have emitted, then rebuilds on each change of either.
    // The emitted values are ignored because the factory reads the same state from UserProvider
    // itself.
    onEachVisit(() => combineLatest([user.userData$, user.profileWarnings$])).subscribe(() =>
      this.buildConnectionAndSecurityDetails(),
    );
    // finalize runs when the subscription to the notification stream is torn down, which ties the
    // clearing to the end of the visit and not to a timer or a click.
    onEachVisit(() =>
      this.facade.connectionAndSecurityNotification$.pipe(finalize(() => this.clearNotification())),
    ).subscribe((alert) => {
      this.notification.set(alert);
      // Only a real alert clears the OTP success. Without the condition, a null from the stream
      // would wipe it as well.
      if (alert) this.facade.setOtpSuccessNotification(null);
    });
  }

  /**
   * The edit button and the OTP button both come here with the action of their line, so for the
   * mobile number they lead to the same place.
   */
  protected updateItemClick(action: ConnectionAndSecurityAction): void {
    this.outputs[action].emit();
  }

  private buildConnectionAndSecurityDetails(): void {
    this.items.set(this.factory.buildConnectionAndSecurityDetails());
    // Reads the signal just after it is set, so the check concerns the new lines. An empty warning
    // text counts as none.
    if (this.items().some(({ warningMessage }) => warningMessage)) this.setMissingInformation.emit();
  }

  /** A success shows during one visit only. */
  private clearNotification(): void {
    // The subscription has already ended at this point, so the null given to the facade does not
    // come back through it. The signal has to be emptied separately.
    this.notification.set(null);
    this.facade.setConnectionAndSecurityNotification(null);
  }
}
