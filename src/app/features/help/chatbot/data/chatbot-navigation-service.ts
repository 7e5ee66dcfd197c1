/*
 * Turns the link messages that the chatbot page puts on the event bus into navigation. An event
 * opens the contact form, with a topic set first for a claim; an address is republished as a menu
 * id or as an outside link. Values that fit neither are dropped without a sign.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { MenuIdHelper } from '@core/helpers/menu-id-helper';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { isOutsideAddress } from '@design-system/links/outside-address';
import { HelpFacade } from '../../data/help-facade';
import { HelpRequestTopic } from '../../models/help';
import { CHATBOT_IFRAME_LINK_EVENT, ChatbotEventValue, ChatbotLinkType } from '../models/chatbot-message';

/** Follows the chatbot's links, from the first opening of its page on. */
@Injectable({ providedIn: 'root' })
export class ChatbotNavigationService {
  private readonly bus = inject(EventBus);
  private readonly help = inject(HelpFacade);
  private readonly pages = inject(PageStack);

  constructor() {
    this.bus
      .of(CHATBOT_IFRAME_LINK_EVENT)
      .pipe(takeUntilDestroyed())
      .subscribe(({ type, value }) => {
        if (typeof value !== 'string') return;
        if (type === ChatbotLinkType.EVENT) this.openForm(value);
        else if (type === ChatbotLinkType.URL) this.openAddress(value);
      });
  }

  private openForm(event: string): void {
    // The topic is set before the form opens. 'reclamation' sets it and opens the form, 'contact'
    // opens the form and leaves the topic as it was, and 'other' returns without doing either.
    if (event === ChatbotEventValue.RECLAMATION)
      this.help.setContactFormTopic({ main: HelpRequestTopic.CLAIM });
    else if (event !== ChatbotEventValue.CONTACT) return;
    void this.pages.forward(HelpRoute.HELP_MESSAGES_NEW_LINK);
  }

  private openAddress(address: string): void {
    const menuId = MenuIdHelper.getMenuId(address);
    if (menuId) this.bus.publish('EXTERNAL_LINKS_NAVIGATE', menuId);
    else if (isOutsideAddress(address)) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', address);
  }
}
