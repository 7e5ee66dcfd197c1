/*
 * Renders a question as a link that starts the chatbot through the event bus instead of
 * navigating. The component knows nothing of the chatbot itself: it publishes `OPEN_CHATBOT` with
 * the key.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Trace } from '@core/analytics/trace';
import { EventBus } from '@core/events/event-bus';
import { Link } from '@design-system/links/link';

/** A question that opens the chatbot on its scenario. */
@Component({
  selector: 'app-chatbot-link',
  imports: [Link, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-link
      class="block wrap-anywhere [&_a]:flex [&_a]:items-center [&_a]:justify-between [&_a]:gap-2"
      [inline]="true"
      icon="insert_comment"
      [trace]="trace()"
      (click)="openChatbot($event)"
    >
      {{ label() | translate }}
    </app-link>
  `,
})
export class ChatbotLink {
  readonly label = input.required<string>();
  /** Without one the chatbot opens on its general entry. */
  readonly chatbotKey = input<string | null>();
  readonly trace = input<Trace>();

  private readonly bus = inject(EventBus);

  protected openChatbot(click: Event): void {
    // Keeps the browser from following the link, which here only acts as a button.
    click.preventDefault();
    // A null key becomes undefined, so listeners have one form of absence to handle.
    this.bus.publish('OPEN_CHATBOT', { event: this.chatbotKey() ?? undefined });
  }
}
