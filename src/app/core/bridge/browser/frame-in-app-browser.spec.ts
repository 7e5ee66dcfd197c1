/*
 * Checks the framed browser through what it leaves in the document: the iframe, its attributes and
 * the events of the returned handle. A helper opens a hidden page and collects its load starts,
 * and messages are simulated as window events with a chosen source. The tests share one document,
 * and since opening a page closes the one before, the helper's search for an iframe finds the new
 * one.
 */
import { AppEnvironment } from '../../config/app-environment';
import { EnvironmentHelper } from '../../helpers/environment-helper';
import { BrowserHandle } from '../ports';
import { FrameInAppBrowser } from './frame-in-app-browser';

describe('FrameInAppBrowser', () => {
  const open = (url: string): { page: BrowserHandle; frame: HTMLIFrameElement; started: string[] } => {
    const page = new FrameInAppBrowser().open(url, '_blank', 'hidden=yes');
    const frame = document.querySelector('iframe');
    if (!frame) throw new Error('No frame');
    const started: string[] = [];
    page.loadStart$.subscribe((event) => started.push(event.url));
    return { page, frame, started };
  };
  // `dispatchEvent` runs the listeners before it returns, so the results can be checked on the
  // next line.
  const say = (source: Window | null, data: unknown): boolean =>
    window.dispatchEvent(new MessageEvent('message', { source, data }));
  const report = { type: 'in-app-browser', event: 'loadstart', url: 'scheme://close' };

  it('accepts messages from its own frame only, and forwards its custom ones', () => {
    const { page, frame, started } = open(`${location.origin}/page`);
    const messages: unknown[] = [];
    page.message$.subscribe(({ data }) => messages.push(data));
    // The app's own window and a missing source send a well-formed report here, so only the source
    // can be the ground for ignoring it.
    say(window, report);
    say(null, report);
    expect(started).toEqual([]);
    say(frame.contentWindow, report);
    say(frame.contentWindow, { value: 1 });
    expect([started, messages]).toEqual([['scheme://close'], [{ value: 1 }]]);
  });

  it('keeps an inline document away from the app', () => {
    const { frame } = open(`data:text/html;base64,${btoa('<p>hello</p>')}`);
    expect(frame.srcdoc).toBe('<p>hello</p>');
    // Without `allow-same-origin` the document gets an opaque origin.
    expect(frame.getAttribute('sandbox')).toBe('allow-scripts allow-forms');
  });

  it('finds a path on the savers’ web site', () => {
    const { website } = AppEnvironment.config.links;
    EnvironmentHelper.initEnvironment({ config: { links: { website: 'https://savers.example' } } });
    // Restores the shared configuration even when the expectation below fails.
    onTestFinished(() => EnvironmentHelper.initEnvironment({ config: { links: { website } } }));
    expect(open('/gl/files/guide.pdf').frame.src).toBe('https://savers.example/gl/files/guide.pdf');
  });

  it('shows one page at a time and emits each exit once', () => {
    const first = open(`${location.origin}/a`).page;
    const exits = vi.fn();
    first.exit$.subscribe(exits);
    const second = open(`${location.origin}/b`).page;
    // Opening the second page has closed the first already; closing it again must neither emit
    // another exit nor touch the second.
    first.close();
    expect(exits).toHaveBeenCalledTimes(1);
    expect(document.querySelectorAll('iframe')).toHaveLength(1);
    second.close();
    expect(document.querySelectorAll('iframe')).toHaveLength(0);
  });
});
