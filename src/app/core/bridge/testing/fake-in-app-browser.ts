import { BrowserPage } from '../browser-page';
import { BrowserHandle, BrowserTarget, InAppBrowser } from '../ports';

/** An in-app browser without a screen: the test plays the pages. */
export class FakeInAppBrowser extends InAppBrowser {
  readonly pages: FakePage[] = [];

  /** The page opened last. */
  get page(): FakePage {
    const page = this.pages.at(-1);
    if (!page) throw new Error('No page has been opened');
    return page;
  }

  protected openPage(url: string, target: BrowserTarget, options: string): BrowserHandle {
    const page = new FakePage(url, target, options);
    this.pages.push(page);
    return page;
  }
}

export class FakePage extends BrowserPage {
  isShown = false;

  constructor(
    readonly url: string,
    readonly target: BrowserTarget,
    readonly options: string,
  ) {
    super();
  }

  get isClosed(): boolean {
    return !this.isOpen;
  }

  show(): void {
    this.isShown = true;
  }

  close(): void {
    this.end();
  }
}
