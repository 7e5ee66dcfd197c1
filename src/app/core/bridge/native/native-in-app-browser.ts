/// <reference types="cordova-plugin-inappbrowser" />
import { firstValueFrom, lastValueFrom, merge, timer } from 'rxjs';
import { BrowserPage, OutsidePage } from '../browser-page';
import { BrowserHandle, BrowserTarget, InAppBrowser } from '../ports';
import { nativeShell } from './native-phone';

declare global {
  interface InAppBrowser {
    /** The plug-in's own types leave out the listeners. */
    open(url: string, target: string, options: string, listeners?: unknown): InAppBrowser;
  }
}

/** Cordova puts the plug-in on `window`; there is nothing to import. */
declare const cordova: Cordova;
type PlugInPage = ReturnType<typeof cordova.InAppBrowser.open>;

/** WebKit's codes for a load that another one, or the app, has taken over. */
const CANCELLED = [-999, 102];
/** After "exit", Android still dismisses whichever page is there once an empty one has loaded. */
const CLEARING = 500;
const EXIT_PATIENCE = 2000;

/**
 * iOS gives its browser the bars of the first page, and keeps them until one that was on screen has closed. So every
 * page has a bar that suits the others, with the button to close it: an iPhone has no other.
 */
const withIosBar = (options: string): string =>
  `toolbarcolor=#5b244d,toolbartranslucent=no,closebuttoncolor=#FFFFFF,${options},toolbar=yes`;

const isIos = (): boolean => nativeShell()?.getPlatform() === 'ios';

/**
 * The plug-in has one browser for all pages and restarts. Its events go to the page opened last, and one that is still
 * closing takes the next with it. So each page waits until the last has gone.
 */
export class NativeInAppBrowser extends InAppBrowser {
  private static current?: NativePage;
  private static isFree = Promise.resolve();

  protected openPage(
    url: string,
    target: BrowserTarget,
    options: string,
    listeners?: unknown,
  ): BrowserHandle {
    if (target === '_system') {
      cordova.InAppBrowser.open(url, target, options, listeners);
      return new OutsidePage(url);
    }
    const allOptions = isIos() ? withIosBar(options) : options;
    const page = new NativePage(options.includes('hidden=yes'));
    NativeInAppBrowser.current?.close();
    NativeInAppBrowser.current = page;
    NativeInAppBrowser.isFree = NativeInAppBrowser.isFree.then(() =>
      page.run(() => cordova.InAppBrowser.open(url, target, allOptions, listeners)),
    );
    return page;
  }
}

class NativePage extends BrowserPage {
  private page?: PlugInPage;
  private isShown: boolean;

  constructor(private readonly isHidden: boolean) {
    super();
    this.isShown = !isHidden;
  }

  /** Resolves once the browser is free for the next page. */
  async run(open: () => PlugInPage): Promise<void> {
    if (!this.isOpen) return;
    const page = open();
    this.page = page;
    page.addEventListener('loadstart', ({ url }) => this.loadStart$.next({ url }));
    page.addEventListener('customscheme', ({ url }) => this.loadStart$.next({ url }));
    page.addEventListener('loadstop', ({ url }) => this.loadStop$.next({ url }));
    page.addEventListener('loaderror', ({ url, code, message }) => {
      if (!CANCELLED.includes(Number(code))) this.loadError$.next({ url, message });
    });
    page.addEventListener('message', ({ data }) => this.message$.next({ data }));
    const exit = new Promise<void>((resolve) => page.addEventListener('exit', () => resolve()));
    void exit.then(() => this.end());
    if (this.isHidden && this.isShown) page.show();

    await lastValueFrom(this.exit$, { defaultValue: undefined });
    if (this.isLeftLoaded()) return;
    await firstValueFrom(merge(exit, timer(EXIT_PATIENCE)));
    await firstValueFrom(timer(CLEARING));
  }

  show(): void {
    if (!this.isOpen || this.isShown) return;
    this.isShown = true;
    this.page?.show();
  }

  close(): void {
    if (!this.isOpen) return;
    if (!this.isLeftLoaded()) this.page?.close();
    this.end();
  }

  /** iOS cannot close a page that was never on screen: it would end the next one instead, which takes its place. */
  private isLeftLoaded(): boolean {
    return isIos() && !this.isShown;
  }
}
