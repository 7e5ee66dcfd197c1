/*
 * Shows the chatbot's page in an iframe while load is true, and hands the messages which that page
 * posts to the parent component. The frame's address is recomputed when the event input changes.
 * While the frame is shown, the document behind it is marked so that styles can stop it from
 * scrolling. Messages come in through the window and pass a check of their origin before they go
 * out as inAppRedirect.
 */
import { Component, computed, DOCUMENT, effect, inject, input, output } from '@angular/core';
import { fromEvent } from 'rxjs';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { onEachVisit } from '@core/page/on-each-visit';
import { SafeResourceUrlPipe } from '@design-system/formatters/safe-resource-url-pipe';
import { chatbotAddress } from '../builders/chatbot-address';
import type { ChatbotMessage } from '../models/chatbot-message';

@Component({
  selector: 'app-chatbot-container',
  imports: [SafeResourceUrlPipe],
  host: { class: 'block' },
  template: `
    @if (load()) {
      <iframe
        class="block border-0"
        title="Chatbot"
        width="100%"
        height="100%"
        [src]="address() | safeResourceUrl"
      ></iframe>
    }
  `,
})
export class ChatbotContainer {
  readonly load = input(false);
  /** The scenario that the chatbot opens with. */
  readonly event = input<string | null>();
  readonly inAppRedirect = output<ChatbotMessage>();

  private readonly user = inject(UserProvider);
  /**
   * Null and undefined both fall back to 'start', so a route without a scenario still gets an
   * address.
   */
  protected readonly address = computed(() =>
    chatbotAddress(this.event() ?? 'start', this.user.getCompanyNumber()),
  );

  constructor() {
    const { body, documentElement } = inject(DOCUMENT);
    effect((onCleanup) => {
      const mark = (isOn: boolean) => {
        // The second argument sets the class instead of flipping it, so marking twice with the
        // same value changes nothing.
        for (const { classList } of [body, documentElement]) classList.toggle('prevent-scroll', isOn);
      };
      mark(this.load());
      // Runs before the effect runs again and when the component is destroyed; without it the
      // class would stay on the document after leaving.
      onCleanup(() => mark(false));
    });
    onEachVisit(() => fromEvent<MessageEvent<unknown>>(window, 'message')).subscribe((message) =>
      this.onChatbotMessage(message),
    );
  }

  private onChatbotMessage({ origin, data }: MessageEvent<unknown>): void {
    // Other windows can post here too, so the sender's origin is compared with that of the
    // configured link, whose path and query play no part.
    const isFromChatbot = origin === new URL(AppEnvironment.config.links.chatbot).origin;
    // The last test is for null, whose typeof is 'object' as well. The fields are passed on
    // unchecked.
    if (isFromChatbot && typeof data === 'object' && data) this.inAppRedirect.emit({ ...data });
  }
}
