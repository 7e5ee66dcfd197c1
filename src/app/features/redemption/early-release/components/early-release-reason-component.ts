/*
 * Presents one reason and reports what is read. Its videos, text and documents come from a single
 * input, and the family label goes as a parameter into the traces. One trace is sent after the
 * first render, another when a document row reports an opening, which is also passed to the
 * parent.
 */
import { afterNextRender, Component, inject, input, output } from '@angular/core';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceEventType } from '@core/analytics/trace';
import { TraceService } from '@core/analytics/trace-service';
import { MediaProvider } from '@core/context/media-provider';
import { JaliosParagraph } from '@design-system/directives/jalios-paragraph';
import { DocumentRow } from '@design-system/links/document-row';
import { PageLayout } from '@design-system/page/page-layout';
import { Video } from '@design-system/video/video';
import type { EarlyReleaseReason } from '../models/early-release-info';

/** The videos, explanation and documents of one reason. */
@Component({
  selector: 'app-early-release-reason',
  imports: [DocumentRow, JaliosParagraph, Video],
  host: { class: 'block' },
  template: `
    @if (reason(); as reason) {
      <div class="tq5-theme-layer-xs grid divide-y divide-(--app-line) px-[16px]">
        @if (reason.videos.length) {
          <div class="grid gap-3 py-4">
            @for (video of reason.videos; track $index) {
              <app-video
                class="overflow-hidden rounded-md"
                type="youtube"
                [src]="video.urlDocument"
                [height]="media.isMobile() ? 163 : 340"
              />
            }
          </div>
        }
        <div class="py-4" [appJaliosParagraph]="reason.content"></div>
        @for (document of reason.documents; track $index) {
          <app-document
            class="py-1"
            [document]="document"
            [showType]="!!document.format"
            (traceActionEvent)="traceDocument($event)"
          />
        }
      </div>
    }
  `,
})
export class EarlyReleaseReasonComponent {
  /** Not drawn here: the page puts it in the header bar. */
  readonly earlyReleaseTitle = input<string>();
  /**
   * Read at the time a trace is sent, so a later value applies to the document traces that follow.
   */
  readonly familyLabel = input<string>();
  /**
   * Without a reason nothing is drawn, yet the load trace is still sent.
   */
  readonly reason = input<EarlyReleaseReason>();
  /** The label of the document that was opened. */
  readonly traceActionEvent = output<string>();

  /**
   * Sets the height of the videos: 163 on a mobile, 340 elsewhere.
   */
  protected readonly media = inject(MediaProvider);
  private readonly traces = inject(TraceService);

  constructor() {
    // Optional, so the component also works outside a page layout, where this is null and the
    // scroll is skipped. It is resolved here because inject isn't available in the render
    // callback.
    const frame = inject(PageLayout, { optional: true });
    // Inputs aren't set yet while the constructor runs, so the family label would be missing from
    // a trace sent at once. The callback runs a single time per instance: giving this instance
    // another reason neither scrolls nor traces the load again.
    afterNextRender(() => {
      frame?.scrollToTop();
      this.traces.trace({
        analyticsData: RedemptionTraces.REDEMPTION_EARLY_RELEASE_INFO_LOAD,
        params: { reason: this.familyLabel() },
      });
    });
  }

  /**
   * The label goes two ways: to the parent as an event, and to the trace service together with the
   * reason's family.
   */
  protected traceDocument(documentLabel: string): void {
    this.traceActionEvent.emit(documentLabel);
    this.traces.trace({
      type: TraceEventType.ACTION,
      analyticsData: RedemptionTraces.REDEMPTION_EARLY_RELEASE_INFO_DOCUMENT_CLICK,
      params: { reason: this.familyLabel(), documentLabel },
    });
  }
}
