import { afterRenderEffect, Directive, ElementRef, inject, input, output, signal } from '@angular/core';
import { PhonePlatform } from '@core/bridge/ports';

/** Above Ionic's overlays and menus, whose back button priorities are 100 and below. */
const BACK_BUTTON_PRIORITY = 200;

const shown = new Set<HTMLDialogElement>();
/** The element focused before the first modal. The browser only remembers the previous one, which may be gone. */
let opener: HTMLElement | null = null;

/**
 * Shows a `<dialog>` above everything else on the page, dialogs included, as long as its value is true. Of several,
 * the one that stands last in the page covers the others. The focus goes to no button: nothing is to be confirmed by
 * a key that was meant for the page below.
 */
@Directive({
  selector: 'dialog[appModal]',
  host: {
    tabindex: '-1',
    closedby: 'none',
    '(cancel)': '$event.preventDefault()',
    '(keydown.escape)': 'dismiss($event)',
  },
})
export class Modal {
  readonly appModal = input.required<boolean>();
  /** Escape or back was pressed; the opener decides whether to close. */
  readonly dismissed = output();

  private readonly dialog = inject<ElementRef<HTMLDialogElement>>(ElementRef).nativeElement;
  private readonly interruptions = signal(0);

  constructor() {
    const { dialog } = this;
    const phone = inject(PhonePlatform);
    afterRenderEffect((onCleanup) => {
      this.interruptions();
      if (!this.appModal()) return;
      // An open Material dialog sets `aria-hidden` on the whole page, this element included.
      const hidden = dialog.closest('[aria-hidden="true"]');
      hidden?.removeAttribute('aria-hidden');
      if (!shown.size) opener = document.activeElement as HTMLElement | null;
      show(dialog);
      shown.add(dialog);
      bringLaterOnesForward(dialog);
      const release = phone.onBackButton(BACK_BUTTON_PRIORITY, (next) => {
        // A notice below the waiting overlay must not go unread.
        if (isCovered(dialog)) next();
        else this.dismissed.emit();
      });
      onCleanup(() => {
        release();
        shown.delete(dialog);
        dialog.close();
        if (!shown.size) {
          const focused = document.activeElement;
          if (focused === document.body || dialog.contains(focused)) opener?.focus();
          // After a logout it would keep the pages of the last employee in memory.
          opener = null;
        }
        if (document.querySelector('.cdk-overlay-container [role$="dialog"]')) {
          hidden?.setAttribute('aria-hidden', 'true');
        }
      });
    });
  }

  /** Closes the dialog without waiting for the next render, which shows it again if its value is true by then. */
  interrupt(): void {
    this.dialog.close();
    this.interruptions.update((count) => count + 1);
  }

  protected dismiss(event: Event): void {
    // Otherwise a dialog below would handle the key too.
    event.stopPropagation();
    this.dismissed.emit();
  }
}

const show = (dialog: HTMLDialogElement): void => {
  dialog.showModal();
  // The browser has focused the first button, however far down.
  dialog.focus();
  dialog.scrollTop = 0;
};

const isBefore = (first: Node, last: Node): boolean =>
  (first.compareDocumentPosition(last) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0;

const isCovered = (dialog: HTMLDialogElement): boolean => [...shown].some((other) => isBefore(dialog, other));

/** The browser puts the one opened last on top. */
const bringLaterOnesForward = (opened: HTMLDialogElement): void => {
  const later = [...shown].filter((other) => isBefore(opened, other));
  for (const other of later.sort((a, b) => (isBefore(a, b) ? -1 : 1))) {
    other.close();
    show(other);
  }
};
