import { Component, DOCUMENT, ElementRef, inject, input } from '@angular/core';
import { VidataPlayer } from './vidata-player';
import { YoutubePlayer } from './youtube-player';

/** An embedded YouTube or Vidata video. A tap on it is a click, as on anything else. */
@Component({
  selector: 'app-video',
  imports: [VidataPlayer, YoutubePlayer],
  // A tap on the player's frame raises no click here: it only moves the focus out of the window and into the frame.
  host: { class: 'block', '(window:blur)': 'clickWhenEntered()' },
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

  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected clickWhenEntered(): void {
    if (this.host.contains(this.document.activeElement)) this.host.click();
  }
}
