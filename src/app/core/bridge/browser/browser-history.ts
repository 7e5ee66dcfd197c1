/**
 * The app keeps two entries in the browser's history and stays on the upper one. The browser's back button lands on
 * the lower one, from where the app steps up again and treats the press as the phone's back button. So the history
 * never holds a page that the app has left, and both buttons do the same.
 */
const LOWER = 'app-lower';
const UPPER = 'app-upper';

let address = '';
let isSteppingUp = false;

export function showAddress(url: string): void {
  address = url;
  // The same listener is added only once, however often the app restarts.
  window.addEventListener('popstate', onPopState);
  if (history.state === UPPER) history.replaceState(UPPER, '', address);
  else renewHistoryEntries();
}

/** Also needed after an iframe has navigated: its entries would swallow presses of the back button. */
export function renewHistoryEntries(): void {
  if (!address) return;
  isSteppingUp = false;
  history.replaceState(LOWER, '', address);
  history.pushState(UPPER, '', address);
}

/** Closes what the phone itself would show over the app; the app only hears of it when there is nothing. */
export function pressBackButton(): void {
  const shown = document.querySelector<HTMLDialogElement>('body > dialog[open]');
  if (shown) shown.close();
  else document.dispatchEvent(new Event('backbutton'));
}

function onPopState({ state }: PopStateEvent): void {
  if (state === LOWER) {
    isSteppingUp = true;
    history.replaceState(LOWER, '', address);
    // Not `pushState`: Chrome's back button skips entries that a page adds without a user gesture.
    history.forward();
  } else if (state === UPPER && isSteppingUp) {
    isSteppingUp = false;
    pressBackButton();
  } else {
    renewHistoryEntries();
  }
}
