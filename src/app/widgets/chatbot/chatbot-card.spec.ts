/*
 * Checks which links the chatbot card shows for a combination of language, permission and section
 * switch. Each case sets the language and the mocked permission before rendering, then compares
 * the link texts in order.
 */
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { ChatbotCard } from './chatbot-card';

const questions = [
  { label: 'asked', chatbotKey: 'a', isDisplay: true },
  { label: 'hidden', chatbotKey: 'b', isDisplay: false },
];

describe('ChatbotCard', () => {
  // Questions need both French and the right, whereas the section depends on its own switch alone.
  // The question with `isDisplay` false is in no expected list.
  it.each([
    ['fr', true, true, ['asked', 'simulator']],
    ['en', true, true, ['simulator']],
    ['fr', false, true, ['simulator']],
    ['en', true, false, []],
  ] as const)('in %s, right %s, section %s: %j', async (language, hasRight, isDisplay, links) => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    TestBed.inject(ContextProvider).currentLanguage$.next(language);
    vi.spyOn(TestBed.inject(UserProvider), 'isAuthorized').mockReturnValue(hasRight);
    const additionalSection = { title: 'more', isDisplay, items: [{ label: 'simulator' }] };
    const { element } = await render(ChatbotCard, { questions, additionalSection });
    expect(
      [...element.querySelectorAll('a > span:first-child')].map(({ textContent }) => textContent.trim()),
    ).toEqual(links);
    // Without links the whole card must be gone, not just its lists.
    expect(!!element.querySelector('aside')).toBe(links.length > 0);
  });
});
