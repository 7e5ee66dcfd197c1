/*
 * Builds the option string for the in-app browser, opens the page with it and returns the handle
 * to the caller. Colour and caption are read at each call, so a page opened later picks up a
 * changed theme or language.
 */
import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { take } from 'rxjs';
import { BrowserHandle, InAppBrowser, PhonePlatform } from '../bridge/ports';
import { StyleProvider } from '../context/style-provider';

/** Opens external pages in the in-app browser, under a toolbar in the app's colours. */
@Injectable({ providedIn: 'root' })
export class GoToWebsiteService {
  private readonly browser = inject(InAppBrowser);
  private readonly phone = inject(PhonePlatform);
  private readonly styles = inject(StyleProvider);
  private readonly translate = inject(TranslateService);

  /** `external` leaves the page to the phone's own browser. */
  openWebpage(url: string, external = false, onExit?: () => void): BrowserHandle {
    const page = this.browser.open(url, external ? '_system' : '_blank', this.getOptions());
    // Subscribed before the page is shown, so that an early exit is not missed; `take(1)` limits
    // the callback to one run.
    page.exit$.pipe(take(1)).subscribe(onExit);
    page.show();
    return page;
  }

  private getOptions(): string {
    const onIos = this.phone.isIos;
    // `instant` does not wait for translations: before they are loaded, the key itself becomes the
    // caption.
    const caption = this.translate.instant('component.in-app-browser.close') as string;
    return [
      `location=${onIos ? 'no' : 'yes'}`,
      'closebuttoncolor=#FFFFFF',
      `toolbarcolor=${this.styles.readAccentPaletteProperty(700, true) ?? ''}`,
      `lefttoright=${onIos ? 'no' : 'yes'}`,
      'hidenavigationbuttons=yes',
      `closebuttoncaption=${caption}`,
      onIos ? 'usewkwebview=yes' : 'hideurlbar=yes',
    ].join(',');
  }
}
