/*
 * Publishes chatbot messages on the event bus and checks what the navigation service does in
 * answer. The page stack and the help facade are stubs that write to the same array as two bus
 * listeners, so a row checks the order of the effects as well as their values.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { HelpFacade } from '../../data/help-facade';
import { CHATBOT_IFRAME_LINK_EVENT } from '../models/chatbot-message';
import { ChatbotNavigationService } from './chatbot-navigation-service';

// A row holds the type, the value and the expected effects; an empty array means that the message
// is ignored.
it.each<[unknown, unknown, unknown[]]>([
  ['event', 'contact', ['help/messages/new']],
  ['event', 'reclamation', [{ main: 'zepCATC0009e' }, 'help/messages/new']],
  ['event', 'other', []],
  ['url', 'https://a.example/?x=1&dfMenuId=SC_EP_CO', ['SC_EP_CO']],
  ['url', 'https://a.example/guide', ['https://a.example/guide']],
  ['url', 'javascript:alert(1)', []],
  ['url', 'intent://scan', []],
  ['url', ['https://a.example'], []],
  ['other', 'contact', []],
])('answers the %j message %j with %j', (type, value, expected) => {
  const done: unknown[] = [];
  const note = (what: unknown) => done.push(what);
  TestBed.configureTestingModule({
    providers: [
      { provide: PageStack, useValue: { forward: note } },
      { provide: HelpFacade, useValue: { setContactFormTopic: note } },
    ],
  });
  // The service subscribes in its constructor, so it has to exist before the message is published.
  TestBed.inject(ChatbotNavigationService);
  const bus = TestBed.inject(EventBus);
  bus.of('EXTERNAL_LINKS_NAVIGATE').subscribe(note);
  bus.of('DOWNLOAD_FROM_APP_MOBILE').subscribe(note);
  bus.publish(CHATBOT_IFRAME_LINK_EVENT, { type, value });
  expect(done).toEqual(expected);
});
