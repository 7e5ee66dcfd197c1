import { Component, computed, input } from '@angular/core';
import { AnalyticsConsent } from '@core/analytics/analytics-consent';
import { AppEnvironment } from '@core/config/app-environment';
import { SafeResourceUrlPipe } from '../formatters/safe-resource-url-pipe';

/**
 * Plays a YouTube video, from the host without cookies unless they were agreed to. A plain frame: a player of YouTube's
 * own would be a script of theirs within the app.
 */
@Component({
  selector: 'app-youtube-player',
  imports: [SafeResourceUrlPipe],
  host: { class: 'block' },
  template: `
    @if (address(); as address) {
      <iframe
        class="w-full rounded-md border-0"
        title="YouTube"
        allow="autoplay; encrypted-media; picture-in-picture"
        referrerpolicy="strict-origin-when-cross-origin"
        allowfullscreen
        [tabIndex]="focusable() ? 0 : -1"
        [src]="address | safeResourceUrl"
        [height]="height() ?? 390"
      ></iframe>
    }
  `,
})
export class YoutubePlayer {
  static readonly REGEX_LONG = /youtube\.com\/.*[?&]v=([\w-]+)/;
  static readonly REGEX_EMBED = /youtube.*\/embed\/([\w-]+)/;
  static readonly REGEX_SHORTEN = /youtu\.?be.*\/([\w-]+)/;

  /** The address of the video, as its page, as a short link or for embedding. */
  readonly src = input<string | null>();
  readonly height = input<number>();
  readonly focusable = input(true);
  readonly autoplay = input(false);

  protected readonly address = computed(() => {
    const identifier = YoutubePlayer.identify(this.src());
    const { youtube, youtubeWithoutCookies } = AppEnvironment.config.videos;
    const host = AnalyticsConsent.allowsVideoCookies() ? youtube : youtubeWithoutCookies;
    return identifier && `${host}${identifier}${this.autoplay() ? '?autoplay=1&mute=1' : ''}`;
  });

  static identify(address?: string | null): string | undefined {
    const forms = [YoutubePlayer.REGEX_LONG, YoutubePlayer.REGEX_EMBED, YoutubePlayer.REGEX_SHORTEN];
    return forms.map((form) => form.exec(address ?? '')?.[1]).find(Boolean);
  }
}
