import { DestroyRef, inject } from '@angular/core';
import { PhonePlatform } from '../bridge/ports';
import { injectHostPage } from './host-page';

/** Below dialogs, above the handler that leaves the page. */
const BACK_BUTTON_PRIORITY = 5;

/** For a menu or a list that a page opens over itself: the phone's back button closes it, and leaves the page after. */
export function closeOnBack(isOpen: () => boolean, close: () => void): void {
  const page = injectHostPage();
  const endWatch = inject(PhonePlatform).onBackButton(BACK_BUTTON_PRIORITY, (next) => {
    // A covered page may have left it open.
    if (isOpen() && page.isInFront()) close();
    else next();
  });
  inject(DestroyRef).onDestroy(endWatch);
}
