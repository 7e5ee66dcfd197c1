/*
 * Embeds the partner's form and turns its window messages into events for the parent. The address
 * follows from the two inputs through the factory. An incoming message is first matched against
 * the partner's origin and then read by the event factory. Height events are used up here to size
 * the frame, while downloads and steps are passed on through the output.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { fromEvent } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import { SafeResourceUrlPipe } from '@design-system/formatters/safe-resource-url-pipe';
import { PageLayout } from '@design-system/page/page-layout';
import { EventFactory, type PartnerMessage } from '../builders/event-factory';
import { PenseviaFactory } from '../builders/pensevia-factory';
import type { PenseviaIframeEvent } from '../models/pensevia-event';

const TEXTS = 'page.pensevia.home.pensevia';

/** The partner's booking form in a frame that grows with it. */
@Component({
  selector: 'app-pensevia-appointment-container-component',
  imports: [SafeResourceUrlPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    <iframe
      id="tq5-component-pensevia-iframe"
      class="tq5-theme-layer-xs block w-full border-0"
      title="pensevia"
      data-testid="pensevia-iframe"
      [class.min-h-96]="!height()"
      [style.height.px]="height()"
      [src]="address() | safeResourceUrl"
    ></iframe>
    <div class="soft mt-4 grid gap-1 text-xs font-bold">
      <p>{{ '${TEXTS}.note-1' | translate }}</p>
      <p>{{ '${TEXTS}.note-2' | translate }}</p>
      <p>{{ '${TEXTS}.note-3' | translate }}</p>
    </div>
  `,
})
export class PenseviaAppointmentContainerComponent {
  /** With `token`: a booked appointment to change. */
  readonly id = input<string>();
  readonly token = input<string>();
  readonly iframeEvent = output<PenseviaIframeEvent>();

  private readonly events = inject(EventFactory);
  private readonly factory = inject(PenseviaFactory);
  /**
   * Null when no page layout surrounds the component, in which case nothing is scrolled.
   */
  private readonly frame = inject(PageLayout, { optional: true });

  protected readonly address = computed(() => this.factory.getFormUrl(this.id(), this.token()));
  /**
   * Undefined until the partner sends a height; until then the frame has a minimum height from a
   * class.
   */
  protected readonly height = signal<number | undefined>(undefined);

  constructor() {
    // A frame posts to the window of its parent, where messages from other senders arrive too, so
    // the handler has to sort them.
    onEachVisit(() => fromEvent<MessageEvent>(window, 'message')).subscribe((message) =>
      this.onPostMessage(message),
    );
  }

  private onPostMessage(message: PartnerMessage): void {
    // The origin comes first, so data from another sender is not even read.
    const event = message.origin === this.factory.origin && this.events.create(message);
    if (!event) return;
    if (event.eventType === 'IFRAME_HEIGHT') {
      this.height.set(event.height);
      this.frame?.scrollSmoothlyToTop();
    } else {
      this.iframeEvent.emit(event);
    }
  }
}
