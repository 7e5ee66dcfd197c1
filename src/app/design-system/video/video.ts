import { Component, input } from '@angular/core';
import { VidataPlayer } from './vidata-player';
import { YoutubePlayer } from './youtube-player';

/** An embedded YouTube or Vidata video. */
@Component({
  selector: 'app-video',
  imports: [VidataPlayer, YoutubePlayer],
  host: { class: 'block' },
  template: `
    @switch (type()) {
      @case ('youtube') {
        <app-youtube-player [src]="src()" [height]="height()" [autoplay]="autoplay()" />
      }
      @case ('vidata') {
        <app-vidata-player [src]="src()" [height]="height()" />
      }
    }
  `,
})
export class Video {
  readonly type = input<string>();
  readonly src = input<string | null>();
  /** In pixels. */
  readonly height = input<number>();
  /** Asks desktops for a dialog. Phones and tablets play in place. */
  readonly modal = input(false);
  /** Without sound. */
  readonly autoplay = input(false);
}
