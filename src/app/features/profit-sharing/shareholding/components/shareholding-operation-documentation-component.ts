/*
 * Shows the documents attached to the current share offer in three sections: downloads, videos and
 * links. One list from the operation is split by type into three computed signals, and a section
 * with no entry is not rendered. Clicks are traced through one shared tracer; a download also goes
 * through the facade, whereas videos and links are opened by their own components. The lists
 * follow the operation signal, so a newly loaded operation refreshes all three.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { DownloadButton } from '@design-system/buttons/download-button';
import { Link } from '@design-system/links/link';
import { Video } from '@design-system/video/video';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import { type ShareholdingDocument, ShareholdingDocumentType } from '../../models/shareholding';
import { injectClickTracer } from '../data/shareholding-clicks';

const TEXTS = 'component.ostrina.operation.documents';
/**
 * Taken out as constants because the three filters below must agree on them: the first excludes
 * exactly what the other two select.
 */
const { LINK, VIDEO } = ShareholdingDocumentType;

@Component({
  selector: 'app-shareholding-operation-documentation-component',
  imports: [DownloadButton, Link, TranslatePipe, Video],
  host: { class: 'grid grid-cols-1 gap-6' },
  template: `
    @if (documents().length) {
      <section>
        <h2 class="tq5-component-heading">{{ '${TEXTS}.documentation' | translate }}</h2>
        @for (document of documents(); track $index) {
          <app-download-button [label]="document.label" (click)="onDownloadDocument(document)" />
        }
      </section>
    }
    @if (videos().length) {
      <section>
        <h2 class="tq5-component-heading">{{ '${TEXTS}.videos' | translate }}</h2>
        @for (video of videos(); track $index) {
          <figure class="m-0 max-w-md">
            <app-video
              type="youtube"
              [src]="video.url"
              [modal]="true"
              [height]="media.isMobile() ? 188 : 208"
              (click)="onVideoClick(video)"
            />
            <figcaption class="mt-1 text-sm text-grey-400">{{ video.label }}</figcaption>
          </figure>
        }
      </section>
    }
    @if (links().length) {
      <section>
        <h2 class="tq5-component-heading">{{ '${TEXTS}.links' | translate }}</h2>
        @for (link of links(); track $index) {
          <app-link
            icon="tq5:link"
            target="_blank"
            variant="p1"
            [href]="link.url"
            (click)="onLinkClick(link)"
          >
            {{ link.label }}
          </app-link>
        }
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 0.5rem;
    }
    h2 {
      margin: 0;
      font-size: var(--app-h3);
      line-height: var(--app-h3-line);
    }
  `,
})
export class ShareholdingOperationDocumentationComponent {
  protected readonly media = inject(MediaProvider);
  private readonly facade = inject(ShareholdingFacade);
  /**
   * Called in a field initializer because it injects the trace service, which needs an injection
   * context; the click handlers run outside one.
   */
  private readonly traceClick = injectClickTracer();

  private readonly operation = toSignal(this.facade.currentOperation$);
  /**
   * Falls back to an empty list while there is no operation or it has no documents, so the filters
   * need no check of their own.
   */
  private readonly all = computed(() => this.operation()?.documents ?? []);
  /**
   * Defined by exclusion, so a type that is neither link nor video lands here and no entry is
   * lost. With types LINK, VIDEO and one other, each of the three lists gets one entry.
   */
  protected readonly documents = computed(() =>
    this.all().filter(({ type }) => type !== LINK && type !== VIDEO),
  );
  protected readonly videos = computed(() => this.all().filter(({ type }) => type === VIDEO));
  protected readonly links = computed(() => this.all().filter(({ type }) => type === LINK));

  /**
   * The click is traced first, whether or not the download follows. The download needs the
   * operation's id, so it is skipped when the operation is gone by the time of the click.
   */
  protected onDownloadDocument(document: ShareholdingDocument): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_DOWNLOAD_DOCUMENT', { documentLabel: document.label });
    const operation = this.operation();
    if (operation) this.facade.downloadDocument(document, operation.id);
  }

  /**
   * Traces the click and nothing more; app-video receives the address and handles the playing.
   */
  protected onVideoClick({ label }: ShareholdingDocument): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_VIDEO', { videoLabel: label });
  }

  /**
   * Traces the click and leaves the navigation to app-link, which has the address and its target.
   */
  protected onLinkClick({ label }: ShareholdingDocument): void {
    this.traceClick('SHAREHOLDING_OPERATION_CLICK_LINK', { linkLabel: label });
  }
}
