import { inject, Injectable } from '@angular/core';
import { type BrowserHandle, InAppBrowser } from '@core/bridge/ports';

export interface ExternalNavigationOptions {
  /** The system's browser instead of the in-app one. */
  useExternalBrowser?: boolean;
  /** Called at the start of every page load. */
  loaded?: (load: { url: string }) => void;
  exit?: () => void;
}

/** Opens a partner's page, and holds the browser that was opened last. */
@Injectable({ providedIn: 'root' })
export class ExternalNavigation {
  private readonly browser = inject(InAppBrowser);
  private current?: BrowserHandle;

  open(address: string, { useExternalBrowser, loaded, exit }: ExternalNavigationOptions = {}): void {
    const page = this.browser.open(
      address,
      useExternalBrowser ? '_system' : '_blank',
      'location=no,hidden=yes,zoom=no',
    );
    this.current = page;
    if (loaded) page.loadStart$.subscribe(loaded);
    if (exit) page.exit$.subscribe(exit);
    page.show();
  }

  close(): void {
    this.current?.close();
    this.current = undefined;
  }
}
