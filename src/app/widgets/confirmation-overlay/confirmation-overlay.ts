import { afterRenderEffect, Component, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { PhonePlatform } from '@core/bridge/ports';
import { Icon } from '@design-system/text/icon';

const OVERLAY_CLASS = 'tq5-mobile-page-notification-backdrop';
/** Above the kit's own overlays and menus, which answer the phone's back button at 100 and below. */
const BACK_BUTTON_PRIORITY = 200;

let count = 0;

/**
 * The centred card over a dimmed page in which the app tells or asks something that cannot wait. It stands above
 * every dialog, holds the focus and closes only through its buttons: the page that opens it also closes it.
 */
@Component({
  selector: 'app-confirmation-overlay',
  imports: [Icon],
  styleUrl: './confirmation-overlay.css',
  template: `
    <dialog
      #dialog
      class="${OVERLAY_CLASS}"
      role="alertdialog"
      closedby="none"
      tabindex="-1"
      [attr.aria-labelledby]="title() ? titleId : messageId"
      [attr.aria-describedby]="title() ? messageId : null"
      (cancel)="$event.preventDefault()"
      (keydown.escape)="dismissed.emit()"
    >
      <ng-content select="img" />
      @if (icon(); as name) {
        <span class="mark"><app-icon [name]="name" size="lg" /></span>
      }
      @if (title(); as text) {
        <h2 class="tq5-component-heading" [id]="titleId">{{ text }}</h2>
      }
      <div class="message" aria-live="polite" [id]="messageId"><ng-content /></div>
      <div class="actions"><ng-content select="app-button" /></div>
    </dialog>
  `,
})
export class ConfirmationOverlay {
  private readonly phone = inject(PhonePlatform);
  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');
  private readonly number = ++count;

  readonly open = input(false);
  /** Translated by the caller. */
  readonly title = input('');
  readonly icon = input('');
  /** The employee turned away without choosing a button; to be taken as "cancel" where there is one. */
  readonly dismissed = output();

  protected readonly titleId = `overlay-title-${this.number}`;
  protected readonly messageId = `overlay-message-${this.number}`;

  constructor() {
    afterRenderEffect((onCleanup) => {
      if (!this.open()) return;
      const dialog = this.dialog().nativeElement;
      dialog.showModal();
      // Not on a button: nothing is to be confirmed by a key that was meant for the page below.
      dialog.focus();
      keepOrder(dialog);
      const release = this.phone.onBackButton(BACK_BUTTON_PRIORITY, () => this.dismissed.emit());
      onCleanup(() => {
        release();
        dialog.close();
      });
    });
  }
}

/** The browser puts the overlay opened last on top; the app wants the one that stands last in the page. */
const keepOrder = (opened: HTMLDialogElement): void => {
  for (const other of document.querySelectorAll<HTMLDialogElement>(`dialog.${OVERLAY_CLASS}[open]`)) {
    if (!(opened.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING)) continue;
    other.close();
    other.showModal();
  }
};
