/*
 * Shows the video component once for each of two hosts, with a full address for YouTube and a bare
 * identifier for the other, at equal heights.
 */
import { Component } from '@angular/core';
import { Video } from '@design-system/video/video';
import { GalleryState } from '../state';

@Component({
  imports: [GalleryState, Video],
  template: `
    <app-gallery-state name="app-video of each host">
      <div class="grid gap-3 md:grid-cols-2">
        <app-video type="youtube" src="https://youtu.be/a-video" [height]="218" />
        <app-video type="vidata" src="42" [height]="218" />
      </div>
    </app-gallery-state>
  `,
})
export default class VideoSection {}
