/*
 * Tests what becomes of a text shown as HTML by the two directives and the alert, with the phone
 * app switched on. `show` renders a page with an earlier text, swaps in the one under test, and
 * returns the host, its links and a list that fills with whatever the links publish on the bus.
 * The tests then use the links and compare that list, or the markup left in the host, with what
 * they expect.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import { escapeHtml } from '@core/helpers/escape-html';
import { provideTestApp, render } from '@core/testing/test-app';
import { AlertComponent } from '../alerts/alert-component';
import { ExternalLinks } from './external-links';
import { JaliosParagraph } from './jalios-paragraph';

@Component({
  imports: [AlertComponent, ExternalLinks, JaliosParagraph],
  template: `
    <div id="text" [appExternalLinks]="html()"></div>
    <div id="paragraphs" [appJaliosParagraph]="html()"></div>
    <app-alert id="alert" [text]="html()" />
  `,
})
class Page {
  /**
   * Has a link of its own, so that a leftover from the earlier text would show up among the links
   * or in the markup.
   */
  readonly html = signal('<a href="https://earlier.example">Earlier</a>');
}

/** Shows a text in place of an earlier one. */
async function show(html: string, place = '#text') {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  // Links are taken over only in the phone app. Set before the render, so that the first text is
  // treated that way too.
  TestBed.inject(ContextProvider).isAppMobile = true;
  const opened: string[] = [];
  const bus = TestBed.inject(EventBus);
  // Both events write to one list, which thus keeps the order of the clicks.
  bus.of('EXTERNAL_LINKS_NAVIGATE').subscribe((menuId) => opened.push(menuId));
  bus.of('DOWNLOAD_FROM_APP_MOBILE').subscribe((url) => opened.push(url));
  const { fixture } = await render(Page);
  fixture.componentInstance.html.set(html);
  // Also waits for the cleaner, whose import is registered as a pending task. Until it arrives the
  // host holds plain text, without links to find.
  await fixture.whenStable();
  const host = (fixture.nativeElement as HTMLElement).querySelector(place) as HTMLElement;
  return { host, links: [...host.querySelectorAll('a')], opened };
}

describe('a text shown as HTML', () => {
  it.each(['#text', '#paragraphs', '#alert'])(
    'in %s leads to pages of the app or to the phone’s browser, and to nothing else',
    async (place) => {
      const { host, links, opened } = await show(
        `<a href="/ep?dfMenuId=SC_EP_OP_HIS&x=1">History</a>
         <a href="https://site.example/?dfMenuId=" target="_top" class="fixed inset-0">Site</a>
         <a href="/gl/files/guide.pdf">Guide</a>
         <a href="javascript:alert(1)">Script</a><a href="intent://pay">Other app</a><a href="">Reload</a>
         <img src="x" onerror="alert(1)">`,
        place,
      );
      for (const link of links) link.click();

      // The first link goes by its menu id. The second has an empty `dfMenuId` and so counts as an
      // outside address, as does the path of the file. The script, intent and empty addresses
      // publish nothing.
      expect(opened).toEqual(['SC_EP_OP_HIS', 'https://site.example/?dfMenuId=', '/gl/files/guide.pdf']);
      // Links that do open something have no `href` either, since a click handler opens them. The
      // class `fixed` has to go because, with `inset-0`, it would stretch a link over the whole
      // screen.
      expect(host.innerHTML).not.toMatch(/href|target|onerror|fixed/);
    },
  );

  it('has links that the keyboard reaches and opens', async () => {
    const { links, opened } = await show('<a href="tel:+33100000000">Call</a>');
    expect(links.map((link) => [link.getAttribute('role'), link.getAttribute('tabindex')])).toEqual([
      ['link', '0'],
    ]);
    // Enter is turned into a click on the link, so keyboard and mouse share one path and the
    // address is published once.
    links[0]?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    expect(opened).toEqual(['tel:+33100000000']);
  });

  it('leaves the consent link to the page, and never lets it navigate', async () => {
    const { host, links, opened } = await show(
      '<a id="lien-parametre" href="https://site.example/#">Cookies</a>',
    );
    const heard = vi.fn();
    host.addEventListener('click', heard);
    // `dispatchEvent` returns false once a handler has prevented the default, which takes a
    // cancelable event. It has to bubble to reach the listener on the host.
    const isFollowed = links[0]?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));

    // No role or tab stop is added here: the bare `#` keeps the anchor a real link.
    expect(host.innerHTML).toBe('<a id="lien-parametre" href="#">Cookies</a>');
    expect([isFollowed, heard.mock.calls.length, opened]).toEqual([false, 1, []]);
  });

  it('shows escaped values as they are', async () => {
    // The entity and the tag are meant literally: `R&amp;D` must not turn into `R&D`, nor the tag
    // into a link. The quotes matter because the value also goes into an attribute. A null adds no
    // text.
    const name = `R&amp;D <a href="https://site.example">'5 ans'</a>`;
    const values = escapeHtml({ name, missing: null });
    const { host, links } = await show(`<b title="${values.name}">${values.name}${values.missing}</b>`);
    expect([host.textContent, host.querySelector('b')?.title, links]).toEqual([name, name, []]);
  });

  it('has no line break between paragraphs of the CMS', async () => {
    // The second paragraph has an attribute because the pattern looks ahead for `<p`, not for a
    // complete `<p>`.
    const { host } = await show('<p>One</p>\r\n<p title="x">Two</p>', '#paragraphs');
    expect(host.innerHTML).toBe('<p>One</p><p title="x">Two</p>');
  });
});
