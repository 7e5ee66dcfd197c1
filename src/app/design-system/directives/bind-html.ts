import { effect, ElementRef, inject, Injectable, PendingTasks, signal, untracked } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { CONSENT_LINK_ID } from '@core/helpers/consent-link';
import type { HtmlCleaner } from '@core/helpers/html-cleaner';
import { MenuIdHelper } from '@core/helpers/menu-id-helper';
import { isOutsideAddress } from '../links/outside-address';

const MARKUP = /[<&]/;

/** Loads the cleaner with the first text that has markup: it would add 10 kB to the first bundle. */
@Injectable({ providedIn: 'root' })
class LazyCleaner {
  private readonly tasks = inject(PendingTasks);
  private readonly loaded = signal<typeof HtmlCleaner | undefined>(undefined);

  /** Reactive; nothing until the chunk has arrived. */
  get(): typeof HtmlCleaner | undefined {
    const cleaner = this.loaded();
    if (!cleaner) untracked(() => this.load());
    return cleaner;
  }

  private load(): void {
    import('@core/helpers/html-cleaner')
      .then((chunk) => this.loaded.set(chunk.HtmlCleaner))
      // Without the chunk, texts stay readable as plain text.
      .catch(() => undefined)
      .finally(this.tasks.add());
  }
}

/**
 * Keeps a directive's host filled with a cleaned HTML text, whose links never navigate the phone app away.
 * While the text is `undefined` the host stays as it is.
 */
export function bindHtml(html: () => string | undefined): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const media = inject(MediaProvider);
  const bus = inject(EventBus);
  const lazyCleaner = inject(LazyCleaner);

  effect(() => {
    const text = html();
    if (text === undefined) return;
    const cleaner = MARKUP.test(text) ? lazyCleaner.get() : undefined;
    if (!cleaner) {
      host.textContent = plainText(text);
      return;
    }
    host.innerHTML = cleaner.clean(text);
    if (media.isAppMobile()) for (const link of host.querySelectorAll('a')) takeOver(link, bus);
  });
}

/** A parsed document is inert: it runs no script and loads no image. */
function plainText(html: string): string {
  return MARKUP.test(html) ? new DOMParser().parseFromString(html, 'text/html').body.textContent : html;
}

function takeOver(link: HTMLAnchorElement, bus: EventBus): void {
  const address = link.getAttribute('href') ?? '';
  link.removeAttribute('href');
  link.removeAttribute('target');
  // Also keeps a link within a checkbox's label from ticking the box.
  link.addEventListener('click', (event) => event.preventDefault());

  const menuId = MenuIdHelper.getMenuId(address);
  // The legal notices answer the click on this link themselves, and know it by its id and its "#".
  if (link.id === CONSENT_LINK_ID && address.includes('#')) link.setAttribute('href', '#');
  else if (menuId) onPress(link, () => bus.publish('EXTERNAL_LINKS_NAVIGATE', menuId));
  else if (isOutsideAddress(address)) onPress(link, () => bus.publish('DOWNLOAD_FROM_APP_MOBILE', address));
}

/** Without an address an anchor has neither role nor tab stop. */
function onPress(link: HTMLAnchorElement, open: () => void): void {
  link.setAttribute('role', 'link');
  link.tabIndex = 0;
  link.addEventListener('click', open);
  link.addEventListener('keydown', (event) => {
    if (event.key !== 'Enter') return;
    event.preventDefault();
    link.click();
  });
}
