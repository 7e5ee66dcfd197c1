import { Directive, ElementRef, inject, input, OnInit } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { HtmlCleaner } from '@core/helpers/html-cleaner';
import { MenuIdHelper } from '@core/helpers/menu-id-helper';
import { isOutsideAddress } from '../links/outside-address';

/**
 * Shows a text of the CMS. In the phone app its links open pages of the app or, outside of it, the phone's browser.
 * The text is read once: create the host when there is one.
 */
@Directive({
  selector: '[appExternalLinks]',
  host: { class: 'cms-text', '(click)': 'follow($event)' },
})
export class ExternalLinks implements OnInit {
  readonly appExternalLinks = input.required<string | null | undefined>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly media = inject(MediaProvider);
  private readonly bus = inject(EventBus);

  ngOnInit(): void {
    this.host.innerHTML = HtmlCleaner.clean(this.appExternalLinks());
  }

  protected follow(event: Event): void {
    if (!this.media.isAppMobile()) return;
    const address = (event.target as Element).closest('a')?.getAttribute('href');
    if (!address) return;
    event.preventDefault();
    const menuId = MenuIdHelper.getMenuId(address);
    if (menuId) this.bus.publish('EXTERNAL_LINKS_NAVIGATE', menuId);
    else if (isOutsideAddress(address)) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', address);
  }
}
