/// <reference types="cordova-plugin-inappbrowser" />

type Listener = (event: InAppBrowserEvent) => void;

class PlugInPage {
  private readonly listeners: [type: string, listener: Listener][] = [];

  constructor(private readonly plugIn: InAppBrowserPlugIn) {}

  addEventListener(type: string, listener: Listener): void {
    this.listeners.push([type, listener]);
  }

  hear(event: Partial<InAppBrowserEvent>): void {
    for (const [type, listener] of this.listeners) {
      if (type === event.type) listener(event as InAppBrowserEvent);
    }
  }

  show(): void {
    this.plugIn.show();
  }

  close(): void {
    this.plugIn.close();
  }
}

/**
 * What the plug-in's source says of its browser: there is one, shown and closed through any page, whose events go to
 * the page opened last. The test plays the sites and the employee.
 */
export abstract class InAppBrowserPlugIn {
  protected window?: { url: string; readonly options: string; isOnScreen: boolean };
  private listener?: PlugInPage;

  get onScreen(): string | undefined {
    return this.window?.isOnScreen ? this.window.url : undefined;
  }

  open(url: string, _target: string, options: string): PlugInPage {
    this.listener = new PlugInPage(this);
    this.load(url, options);
    if (!options.includes('hidden=yes')) this.show();
    return this.listener;
  }

  tell(event: Partial<InAppBrowserEvent>): void {
    this.listener?.hear(event);
  }

  show(): void {
    if (this.window) this.window.isOnScreen = true;
  }

  abstract close(): void;
  protected abstract load(url: string, options: string): void;

  protected exit(): void {
    this.tell({ type: 'exit' });
    this.listener = undefined;
  }
}

export class AndroidPlugIn extends InAppBrowserPlugIn {
  /** The window goes once an empty page has loaded; by then it may be that of the next page. */
  close(): void {
    this.exit();
    setTimeout(() => (this.window = undefined), 100);
  }

  protected load(url: string, options: string): void {
    this.window = { url, options, isOnScreen: false };
  }
}

export class IosPlugIn extends InAppBrowserPlugIn {
  /** Stays true when there is nothing on screen to close. */
  private isExiting = false;

  /** The window's bars are as the options of its first page want them. */
  get bars(): string | undefined {
    return this.window?.options;
  }

  close(): void {
    if (!this.window) return;
    this.isExiting = true;
    if (this.window.isOnScreen) setTimeout(() => this.disappear(), 400);
  }

  /** Also happens when something covers the whole screen, such as the camera. */
  disappear(): void {
    if (!this.isExiting) return;
    this.isExiting = false;
    this.exit();
    this.window = undefined;
  }

  protected load(url: string, options: string): void {
    if (this.window) {
      this.window.url = url;
      setTimeout(() => this.tell({ type: 'loaderror', url, code: -999 }));
    } else {
      this.window = { url, options, isOnScreen: false };
    }
  }
}
