/*
 * Offers the saver guide as a video, a PDF or both, depending on what the content facade provides.
 * The two streams are independent, so either part can appear without the other.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { TraceLog } from '@core/analytics/directives/trace-log';
import { DownloadButton } from '@design-system/buttons/download-button';
import { Heading } from '@design-system/text/heading';
import { Video } from '@design-system/video/video';
import { ContributionFacade } from '@features/content/public';

/**
 * The heading needs at least one of the two. With neither, the host has no content and
 * `empty:hidden` takes it out of the layout.
 */
@Component({
  selector: 'app-saver-guide-component',
  imports: [DownloadButton, Heading, TraceLog, TranslatePipe, Video],
  host: { class: 'grid grid-cols-1 gap-3 empty:hidden' },
  template: `
    @if (video() || pdf()) {
      <app-heading class="[&>*]:mb-0" variant="h3">
        {{ 'component.contribution.documentation.saver-guide.title' | translate }}
      </app-heading>
    }
    @if (video(); as video) {
      <app-video
        type="vidata"
        appTraceLog="EP_GP_DOC_GUIDE_VIDEO"
        [src]="video.publicationId"
        [height]="218"
        [modal]="true"
      />
    }
    @if (pdf()) {
      <app-download-button
        appTraceLog="EP_GP_DOC_GUIDE_PDF"
        [label]="'component.contribution.documentation.saver-guide.document-label' | translate"
        (click)="content.downloadCurrentSaverGuide()"
      />
    }
  `,
})
export class SaverGuideComponent {
  /**
   * Must stay above the two signals, whose initialisers read it. The template also calls it for
   * the download.
   */
  protected readonly content = inject(ContributionFacade);
  protected readonly pdf = toSignal(this.content.saverGuidePdf$);
  protected readonly video = toSignal(this.content.saverGuideVideo$);

  /**
   * Runs after the field initialisers, so both signals are already subscribed when the load
   * starts.
   */
  constructor() {
    this.content.loadSaverGuides();
  }
}
