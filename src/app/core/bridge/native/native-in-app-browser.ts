import { BrowserPage, OutsidePage } from '../browser-page';
import { BrowserHandle, BrowserTarget, InAppBrowser } from '../ports';

interface PlugInEvent {
  url: string;
  message?: string;
  data?: unknown;
}

interface PlugInPage {
  addEventListener(name: string, listener: (event: PlugInEvent) => void): void;
  show(): void;
  close(): void;
}

/** Cordova puts the plug-in on `window`; there is nothing to import. */
declare const cordova: {
  InAppBrowser: {
    open(url: string, target: BrowserTarget, options: string, listeners?: unknown): PlugInPage;
  };
};

export class NativeInAppBrowser extends InAppBrowser {
  /** The plug-in has one browser for all pages and restarts; `close` closes whichever page it shows. */
  private static current?: NativePage;

  protected openPage(
    url: string,
    target: BrowserTarget,
    options: string,
    listeners?: unknown,
  ): BrowserHandle {
    const page = cordova.InAppBrowser.open(url, target, options, listeners);
    if (target === '_system') return new OutsidePage(url);
    NativeInAppBrowser.current?.end();
    return (NativeInAppBrowser.current = new NativePage(page));
  }
}

class NativePage extends BrowserPage {
  constructor(private readonly page: PlugInPage) {
    super();
    page.addEventListener('loadstart', ({ url }) => this.loadStart$.next({ url }));
    page.addEventListener('customscheme', ({ url }) => this.loadStart$.next({ url }));
    page.addEventListener('loadstop', ({ url }) => this.loadStop$.next({ url }));
    page.addEventListener('loaderror', ({ url, message }) => this.loadError$.next({ url, message }));
    page.addEventListener('message', ({ data }) => this.message$.next({ data }));
    page.addEventListener('exit', () => this.end());
  }

  show(): void {
    if (this.isOpen) this.page.show();
  }

  /** Not every phone emits `exit` for a page that was never shown, so it counts as closed at once. */
  close(): void {
    if (!this.isOpen) return;
    this.page.close();
    this.end();
  }
}
