/*
 * Offers one file as an icon or as a text and picks the route by which it opens. Files of the web
 * API and all files in the phone app get a button, whose `press` publishes the request on the
 * event bus. Otherwise an anchor leaves the download to the browser. Both share the same content
 * template, look and accessible name.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';
import { isOutsideAddress } from './outside-address';

/** A download as an icon or as a text. Files of the web API are fetched by the app, others open outside of it. */
@Component({
  selector: 'app-download-link',
  imports: [Icon, NgTemplateOutlet, TranslatePipe],
  host: { class: 'inline-block max-w-full' },
  template: `
    <ng-template #content>
      @if (!isIconLink()) {
        {{ linkLabel() ?? '' | translate }}
      } @else if (svgIcon() || icon(); as name) {
        <app-icon [name]="name" />
      } @else {
        <app-icon class="rotate-180" name="tq5:download" />
      }
    </ng-template>
    @if (fromApi() || media.isAppMobile()) {
      <button type="button" [class]="look()" [attr.aria-label]="name() | translate" (click)="press()">
        <ng-container [ngTemplateOutlet]="content" />
      </button>
    } @else {
      <a
        rel="noopener"
        [href]="url()"
        [target]="urlTarget()"
        [attr.download]="fileName()"
        [class]="look()"
        [attr.aria-label]="name() | translate"
        (click)="!isIconLink() && downloadEvent.emit()"
        ><ng-container [ngTemplateOutlet]="content"
      /></a>
    }
  `,
})
export class DownloadLink {
  readonly url = input<string>('');
  /**
   * Applies to the anchor only; a button has no target.
   */
  readonly urlTarget = input('_self');
  /**
   * Travels only with `DOWNLOAD_FROM_API`, for whoever fetches the file.
   */
  readonly mimeType = input<string>();
  readonly isIconLink = input(true);
  readonly linkLabel = input<string>();
  /**
   * Wins over `icon` when both are set. With neither, an icon link shows the turned default icon.
   */
  readonly svgIcon = input<string>();
  readonly icon = input<string>();
  /**
   * Suggests a name to the browser through the anchor's `download` attribute, and goes along with
   * the request for files of the web API.
   */
  readonly fileName = input('download');
  /** The address belongs to the web API. */
  readonly fromApi = input(false);
  /**
   * The button emits it at each press; the anchor emits it only when shown as a text, not as an
   * icon.
   */
  readonly downloadEvent = output();

  protected readonly media = inject(MediaProvider);
  private readonly bus = inject(EventBus);
  protected readonly look = computed(() =>
    this.isIconLink()
      ? 'tq5-design-icon-button'
      : 'tq5-component-link-native easy-target max-w-full text-left',
  );
  /** An icon needs one. */
  protected readonly name = computed(() => this.linkLabel() ?? 'component.common.download');

  protected press(): void {
    this.downloadEvent.emit();
    const url = this.url();
    // Has to be asked first: a path of the web API such as "/files/1" starts with a slash, so
    // `isOutsideAddress` would accept it too and it would be opened outside the app. Any other
    // address that is not accepted is dropped after `downloadEvent` has gone out.
    if (this.fromApi())
      this.bus.publish('DOWNLOAD_FROM_API', { url, fileName: this.fileName(), mimeType: this.mimeType() });
    else if (isOutsideAddress(url)) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', url);
  }
}
