import { Subject } from 'rxjs';
import type { BrowserHandle } from './ports';

/** Base of the native and frame implementations: the streams of one page, which complete with `exit$`. */
export abstract class BrowserPage implements BrowserHandle {
  readonly loadStart$ = new Subject<{ url: string }>();
  readonly loadStop$ = new Subject<{ url: string }>();
  readonly loadError$ = new Subject<{ url: string; message?: string }>();
  readonly message$ = new Subject<{ data: unknown }>();
  readonly exit$ = new Subject<void>();
  protected isOpen = true;

  abstract show(): void;
  abstract close(): void;

  /** Tells the app that the page is gone, whoever closed it. */
  end(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.exit$.next();
    for (const stream of [this.loadStart$, this.loadStop$, this.loadError$, this.message$, this.exit$]) {
      stream.complete();
    }
  }
}

/** A page opened in the system browser, which counts as loaded: nothing more is heard of it. */
export class OutsidePage extends BrowserPage {
  constructor(url: string) {
    super();
    queueMicrotask(() => this.loadStop$.next({ url }));
  }

  show(): void {
    // It is on screen already.
  }
  close(): void {
    // The app cannot close what is not its own.
  }
}
