/*
 * Renders a document's label, format and download icon as one pressable row and decides who opens
 * the address. With `fromApi` the row is a button and the page gets an event to fetch the file. In
 * the phone app it is also a button, but the address goes over the event bus. Elsewhere it is a
 * plain anchor that the browser follows into a new tab, while `press` merely informs the page.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { Icon } from '../text/icon';
import { DocumentItem, documentLabel } from './document-item';
import { isOutsideAddress } from './outside-address';

/** Names one document. A press anywhere opens it outside the app or, with `fromApi`, asks the page to fetch it. */
@Component({
  selector: 'app-document',
  imports: [Icon, NgTemplateOutlet, TranslatePipe],
  host: { class: 'block' },
  template: `
    <ng-template #content>
      <span class="min-w-0 flex-1">
        <span [class.sr-only]="!showLabel() && !fromApi()">
          <span class="block">{{ label() | translate: { type: document().typeDoc } }}</span>
          @if (showType() && document().format) {
            <span class="block text-xs text-grey-400">{{ document().format }}</span>
          }
        </span>
      </span>
      <span class="tq5-design-icon-button flex-none"
        ><app-icon class="rotate-180" name="tq5:download"
      /></span>
    </ng-template>
    @if (fromApi() || isAppMobile) {
      <button type="button" class="row" (click)="press()">
        <ng-container [ngTemplateOutlet]="content" />
      </button>
    } @else {
      <a class="row" target="_blank" rel="noopener" [href]="document().urlDocument" (click)="press()"
        ><ng-container [ngTemplateOutlet]="content"
      /></a>
    }
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      width: 100%;
      min-height: 3rem;
      padding-block: 0.25rem;
      font-size: var(--text-sm);
      line-height: var(--text-sm--line-height);
    }
  `,
})
export class DocumentRow {
  readonly document = input.required<DocumentItem>();
  /** Shows the format. */
  readonly showType = input(false);
  /**
   * Takes precedence over the phone app: `press` checks it first, so such a file is never
   * published on the bus.
   */
  readonly fromApi = input(false);
  /**
   * When false, the label and format are hidden from sight only, so that screen readers can still
   * name the link. With `fromApi` they stay visible regardless.
   */
  readonly showLabel = input(true);
  /** The label: the page fetches the document, or a browser opens it. */
  readonly downloadEvent = output<string>();
  /** The translated label, for the page's trace. */
  readonly traceActionEvent = output<string>();

  /**
   * Read once when the row is created; a later change in the context does not switch an existing
   * row between button and anchor.
   */
  protected readonly isAppMobile = inject(ContextProvider).isAppMobile === true;
  protected readonly label = computed(() => documentLabel(this.document()));
  private readonly translations = inject(TranslateService);
  private readonly bus = inject(EventBus);

  protected press(): void {
    const { typeDoc, urlDocument } = this.document();
    // The type fills {{type}} in the text, with the same parameters as in the template, so the
    // events carry what the row shows.
    const translated = String(this.translations.instant(this.label(), { type: typeDoc }));
    // Returns early, so a file fetched by the page emits no `traceActionEvent`.
    if (this.fromApi()) {
      this.downloadEvent.emit(translated);
      return;
    }
    // In a browser the anchor does the opening, and listeners get the untranslated title or key.
    // In the phone app an address that is not accepted is dropped, though the press is still
    // traced.
    if (!this.isAppMobile) this.downloadEvent.emit(this.label());
    else if (isOutsideAddress(urlDocument)) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', urlDocument);
    this.traceActionEvent.emit(translated);
  }
}
