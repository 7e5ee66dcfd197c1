import { Component, contentChildren, effect, input, output } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { Modal } from '@design-system/dialogs/modal';
import { Spinner } from '@design-system/feedback/spinner';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

let count = 0;

/**
 * The centred card over a dimmed page in which the app tells or asks something that cannot wait. It closes only
 * through its buttons: the page that opens it also closes it.
 */
@Component({
  selector: 'app-confirmation-overlay',
  imports: [Icon, Modal, Spinner, TranslatePipe],
  styleUrl: './confirmation-overlay.css',
  host: { '[attr.title]': 'null' },
  template: `
    <dialog
      class="tq5-mobile-page-notification-backdrop"
      role="alertdialog"
      [appModal]="open()"
      [attr.aria-labelledby]="title() ? titleId : messageId"
      [attr.aria-describedby]="title() ? messageId : null"
      [attr.aria-busy]="busy()"
      (dismissed)="dismiss()"
    >
      <ng-content select="img" />
      @if (icon(); as name) {
        <span class="mark" [class.deletion]="name === 'delete' && !busy()">
          @if (busy()) {
            <app-spinner size="md" />
          } @else {
            <app-icon [name]="name" size="lg" />
          }
        </span>
      }
      @if (title(); as text) {
        <h2 class="tq5-component-heading" [id]="titleId">{{ text | translate }}</h2>
      }
      <div class="message" aria-live="polite" [id]="messageId"><ng-content /></div>
      <div class="actions"><ng-content select="app-button" /></div>
    </dialog>
  `,
})
export class ConfirmationOverlay {
  private readonly number = ++count;

  readonly open = input(false);
  readonly title = input('');
  readonly icon = input('');
  /** What the employee chose is under way: until it has ended, nothing else can be chosen. */
  readonly busy = input(false);
  /** Dismissed without a button; treat it as "cancel" where there is one. */
  readonly dismissed = output();

  protected readonly titleId = `overlay-title-${this.number}`;
  protected readonly messageId = `overlay-message-${this.number}`;

  private readonly buttons = contentChildren(Button);

  constructor() {
    effect(() => {
      for (const button of this.buttons()) button.lock(this.busy());
    });
  }

  protected dismiss(): void {
    if (!this.busy()) this.dismissed.emit();
  }
}
