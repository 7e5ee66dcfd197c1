/*
 * Checks the chatbot address with and without a visitor service, removing the stubbed global after
 * each test.
 */
import { chatbotAddress } from './chatbot-address';

afterEach(() => vi.unstubAllGlobals());

it('names the scenario and the company, and the visitor where the page knows one', () => {
  expect(chatbotAddress('start', null)).toContain('?event=start&buttonOnce=true&nent=null&analytics=true&');
  // The stub answers with a leading "?", which has to come out as "&".
  vi.stubGlobal('Visitor', { getInstance: () => ({ appendVisitorIDsTo: () => '?mc=A%7C1' }) });
  expect(chatbotAddress('cas-deblocage', 123)).toContain('&nent=123&mc=A%7C1&analytics=true&');
});
