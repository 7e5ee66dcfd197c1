/*
 * Turns a publication id or a full player address into the address of a frame, and draws no frame
 * without one.
 */
import { Component, computed, input } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { SafeResourceUrlPipe } from '../formatters/safe-resource-url-pipe';

/** Plays a Vidata video, given its publication id or URL. */
@Component({
  selector: 'app-vidata-player',
  imports: [SafeResourceUrlPipe],
  host: { class: 'block' },
  template: `
    @if (address(); as address) {
      <iframe
        class="w-full rounded-md border-0"
        title="Vidata"
        allowfullscreen
        [tabIndex]="focusable() ? 0 : -1"
        [src]="address | safeResourceUrl"
        [height]="height()"
      ></iframe>
    }
  `,
})
export class VidataPlayer {
  /**
   * Read from the configuration once, when the class is defined.
   */
  static readonly PLAYER_BASE_URL = AppEnvironment.config.videos.vidata;

  readonly src = input<string | null>();
  readonly height = input<number>();
  readonly focusable = input(true);

  /**
   * An empty or null src is returned as it is and hides the frame. Anything not starting with the
   * base is encoded and appended: a/b becomes a%2Fb after the base.
   */
  protected readonly address = computed(() => {
    const src = this.src();
    if (!src || src.startsWith(VidataPlayer.PLAYER_BASE_URL)) return src;
    return VidataPlayer.PLAYER_BASE_URL + encodeURIComponent(src);
  });
}
