/*
 * Hosts the chatbot as a page and puts the messages its container emits on the event bus, where
 * the navigation service picks them up.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { EventBus } from '@core/events/event-bus';
import { ChatbotContainer } from '../components/chatbot-container';
import { ChatbotNavigationService } from '../data/chatbot-navigation-service';
import { CHATBOT_IFRAME_LINK_EVENT, ChatbotMessage } from '../models/chatbot-message';

@Component({
  selector: 'app-help-chatbot-page',
  imports: [ChatbotContainer],
  template: `
    <main class="min-h-0 flex-1 bg-white">
      <app-chatbot-container class="h-full" [load]="true" [event]="event" (inAppRedirect)="follow($event)" />
    </main>
  `,
})
export class HelpChatbotPage {
  private readonly bus = inject(EventBus);
  /**
   * Read once from the snapshot, so a later change of the parameter is not followed. It is null
   * when the route has none.
   */
  protected readonly event = inject(ActivatedRoute).snapshot.paramMap.get('event');

  constructor() {
    // The instance is not kept: injecting it is enough to create it, and its constructor
    // subscribes to the bus before the first message can be published.
    inject(ChatbotNavigationService);
  }

  protected follow(message: ChatbotMessage): void {
    this.bus.publish(CHATBOT_IFRAME_LINK_EVENT, message);
  }
}
