/*
 * Opens a URL either in a browser tab or in an iframe inside a modal dialog, and reports its life
 * as the streams of a `BrowserPage`. Loading starts in the constructor, even for a hidden page.
 * Load starts come from messages that the framed page posts or, failing that, from the frame's
 * `load` event, which also decides between load stop and load error. Every way of closing ends in
 * the same `close()`, which completes the streams.
 */
import { BrowserPage, OutsidePage } from '../browser-page';
import { BrowserHandle, BrowserTarget, InAppBrowser } from '../ports';
import { renewHistoryEntries } from './browser-history';
import { openTab } from './open-tab';
import { phoneWords } from './phone-words';
import { isOnline } from './simulated-phone';

/** Shows pages in a frame over the app, one at a time as a phone does. */
export class FrameInAppBrowser extends InAppBrowser {
  /**
   * Static, so the limit of one page holds across all instances of this class.
   */
  private static current?: FramePage;

  protected openPage(url: string, target: BrowserTarget, options: string): BrowserHandle {
    if (target === '_system') {
      openTab(url);
      return new OutsidePage(url);
    }
    // The old page must go first, so that its exit is emitted before the new frame exists. Closing
    // a page that is closed already does nothing more.
    FrameInAppBrowser.current?.close();
    return (FrameInAppBrowser.current = new FramePage(url, new Map(readOptions(options))));
  }
}

/**
 * Turns "hidden=yes,closebuttoncaption=Done" into pairs for a map. Names and values are not
 * trimmed, and a later duplicate wins.
 */
const readOptions = (options: string): [name: string, value: string][] =>
  options.split(',').map((option) => {
    const [name = '', value = ''] = option.split('=');
    return [name, value];
  });

/**
 * The grid applies only to `[open]`: a `display` on the plain class would override the browser's
 * hiding of a closed dialog.
 */
const STYLE = `
  .in-app-browser {
    width: 100%; max-width: none; height: 100%; max-height: none; margin: 0; padding: 0; border: 0;
    background: var(--color-white);
  }
  .in-app-browser[open] { display: grid; grid-template-rows: auto 1fr; }
  .in-app-browser .nav-bar { padding-top: env(safe-area-inset-top); grid-template-columns: auto 1fr 3.5rem; }
  .in-app-browser button { display: flex; gap: 0.5rem; width: auto; min-width: 3.5rem; padding: 0 1rem; }
  .in-app-browser .title { overflow: hidden; text-overflow: ellipsis; white-space: nowrap; }
  .in-app-browser iframe { width: 100%; height: 100%; border: 0; }
`;
const CROSS = `<svg viewBox="0 0 24 24" width="24" height="24" fill="none" stroke="currentColor" stroke-width="2"
  stroke-linecap="round" aria-hidden="true"><path d="M6 6l12 12M18 6L6 18"/></svg>`;

/** What a framed page posts about itself, since its URL cannot be read from outside. */
interface Report {
  type: 'in-app-browser';
  event: 'loadstart';
  url: string;
}

/**
 * `typeof null` is "object", hence the `?.`. Whatever fails this test is forwarded to the app as a
 * custom message.
 */
const isReport = (data: unknown): data is Report =>
  typeof data === 'object' &&
  (data as Partial<Report> | null)?.type === 'in-app-browser' &&
  typeof (data as Partial<Report>).url === 'string';

/**
 * One framed page, from loading to closing. It cannot be reopened: `close()` takes the dialog out
 * of the document, and a new page needs a new instance. The URL must be absolute, since `new URL`
 * throws on a relative one while the bar is built.
 */
class FramePage extends BrowserPage {
  private readonly dialog = document.createElement('dialog');
  private readonly frame = document.createElement('iframe');
  private readonly title = document.createElement('p');
  private readonly listening = new AbortController();
  /** Of the page whose load was reported last. */
  private address?: string;

  constructor(
    private readonly url: string,
    options: ReadonlyMap<string, string>,
  ) {
    super();
    this.dialog.className = 'in-app-browser';
    this.dialog.append(this.buildBar(options), this.frame);
    this.dialog.addEventListener('close', () => this.close());
    this.frame.addEventListener('load', () => void this.loaded());
    window.addEventListener('message', (event) => this.hear(event), { signal: this.listening.signal });
    // Offline, the error waits for a timer, because a `Subject` does not replay and the caller can
    // subscribe only after the constructor has returned.
    if (isOnline()) this.load();
    else setTimeout(() => this.loadError$.next({ url }));
    // Outside the app's own element: a restart of the app closes no page.
    document.body.append(this.dialog);
    if (options.get('hidden') !== 'yes') this.show();
  }

  show(): void {
    // `showModal()` throws on a dialog outside the document, which is where a closed page's dialog
    // is.
    if (!this.isOpen || this.dialog.open) return;
    this.dialog.showModal();
    this.focusPage();
  }

  /**
   * Runs twice when the app or the cross closes the page, as `dialog.close()` later fires the
   * event that calls this again. The second run finds `isOpen` false and emits nothing. Escape and
   * the back button close the dialog first and arrive here through that event.
   */
  close(): void {
    this.listening.abort();
    if (this.dialog.open) this.dialog.close();
    this.dialog.remove();
    // Must precede `end()`, which clears `isOpen`; the history is thus renewed once per page.
    if (this.isOpen) renewHistoryEntries();
    this.end();
  }

  private load(): void {
    const inline = /^data:text\/html;base64,(.*)$/.exec(this.url)?.[1];
    if (inline) {
      // Unless sandboxed it would share the app's origin.
      this.frame.setAttribute('sandbox', 'allow-scripts allow-forms');
      this.frame.srcdoc = decodeText(inline);
    } else {
      this.frame.src = this.url;
    }
  }

  private hear({ source, data }: MessageEvent<unknown>): void {
    // Any window may post to the app, so only the sender's identity tells this frame's messages
    // from others.
    if (source !== this.frame.contentWindow) return;
    if (isReport(data)) this.started(data.url);
    else this.message$.next({ data });
  }

  private started(url: string): void {
    // Kept so that `loaded()` does not announce the same start again.
    this.address = url;
    this.loadStart$.next({ url });
  }

  private async loaded(): Promise<void> {
    const address = this.readAddress();
    // The readable address is the surest, then the one the page reported, then the one first asked
    // for. A foreign page that reports nothing therefore counts as the opening URL: its first load
    // emits a start, and later ones do not, as the address is unchanged.
    const url = address ?? this.address ?? this.url;
    const title = this.frame.contentDocument?.title;
    // The title of another origin's page cannot be read.
    this.showName(title?.length ? title : new URL(this.url).host);
    if (this.dialog.open) this.focusPage();
    if (url !== this.address) this.started(url);
    // A readable address or an inline document proves that the page is there, so only the
    // remaining cases cost a request. If the page is closed during the wait, the completed streams
    // ignore the result.
    const isThere = address !== undefined || this.frame.srcdoc !== '' || (await answers(url));
    (isThere ? this.loadStop$ : this.loadError$).next({ url });
  }

  /** Undefined for a cross-origin page and for the browser's error page. */
  private readAddress(): string | undefined {
    try {
      return this.frame.contentWindow?.location.href;
    } catch {
      return undefined;
    }
  }

  /** The dialog would focus its close button, and a page that loads unseen gets no autofocus. */
  private focusPage(): void {
    this.frame.focus();
    this.frame.contentDocument?.querySelector<HTMLElement>('[autofocus]')?.focus();
  }

  private showName(name: string): void {
    this.dialog.ariaLabel = this.frame.title = this.title.textContent = name;
  }

  private buildBar(options: ReadonlyMap<string, string>): HTMLElement {
    const style = document.createElement('style');
    style.textContent = STYLE;
    const bar = document.createElement('header');
    bar.className = 'nav-bar on-brand';
    const close = document.createElement('button');
    close.type = 'button';
    close.innerHTML = CROSS;
    const caption = options.get('closebuttoncaption');
    // A caption replaces the title, which is then hidden; without one the cross needs a spoken
    // name, as its drawing is hidden from screen readers.
    if (caption) close.append(caption);
    else close.ariaLabel = phoneWords().close;
    close.addEventListener('click', () => this.close());
    this.title.className = 'title';
    this.title.hidden = !!caption;
    this.showName(new URL(this.url).host);
    bar.append(style, close, this.title);
    return bar;
  }
}

/**
 * `atob` yields one character per byte, so the bytes must still be read as UTF-8: the two bytes of
 * "é" would otherwise show as two characters.
 */
const decodeText = (base64: string): string =>
  new TextDecoder().decode(Uint8Array.from(atob(base64), (char) => char.charCodeAt(0)));

/** Probes the host: a frame cannot tell a cross-origin page from a failed load. */
const answers = (url: string): Promise<boolean> =>
  fetch(url, { method: 'HEAD', mode: 'no-cors' }).then(
    () => true,
    () => false,
  );
