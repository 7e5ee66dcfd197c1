/*
 * Checks which frame address the video component ends up with, from the outside: inputs go in and
 * the src of the iframe is read back. The cases cover recognising YouTube addresses, showing
 * nothing for unusable input, choosing the host by consent, and keeping Vidata addresses on their
 * host.
 */
import { TestBed } from '@angular/core/testing';
import { AppEnvironment } from '@core/config/app-environment';
import { Video } from './video';

const { vidata, youtube, youtubeWithoutCookies } = AppEnvironment.config.videos;

describe('a video', () => {
  // Renders a fresh component and gives undefined when it drew no iframe.
  const play = (inputs: Record<string, unknown>): string | null | undefined => {
    const fixture = TestBed.createComponent(Video);
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).querySelector('iframe')?.getAttribute('src');
  };
  // The consent cases set this global, which would otherwise carry over into later tests.
  afterEach(() => delete window.utag);

  it.each([
    ['https://www.youtube.com/watch?v=a_B-1&t=30', 'a_B-1'],
    ['https://m.youtube.com/watch?feature=share&v=a_B-1', 'a_B-1'],
    ['https://www.youtube.com/embed/a_B-1?rel=0', 'a_B-1'],
    ['https://youtu.be/a_B-1?t=30', 'a_B-1'],
  ])('of YouTube is found in %s', (src, id) => {
    expect(play({ type: 'youtube', src })).toBe(youtubeWithoutCookies + id);
  });

  // In turn: a bare id matches none of the address forms, null and an absent src give no address,
  // and an unknown type matches no player.
  it.each([
    [{ type: 'youtube', src: 'a_B-1' }],
    [{ type: 'youtube', src: null }],
    [{ type: 'vidata' }],
    [{ type: 'other', src: 'https://youtu.be/a_B-1' }],
  ])('does not show for %o', (inputs) => {
    expect(play(inputs)).toBeUndefined();
  });

  // Only the last answer leads to the host with cookies; a c9 of 0 overrules the consent beside
  // it.
  it.each<[values: Record<string, string> | undefined, host: string]>([
    [undefined, youtubeWithoutCookies],
    [{}, youtubeWithoutCookies],
    [{ consent: 'true', c9: '0' }, youtubeWithoutCookies],
    [{ consent: 'true' }, youtube],
  ])('may keep cookies after the answer %o only if it says so', (values, host) => {
    window.utag = { track: () => undefined, gdpr: { getCookieValues: () => values } };
    expect(play({ type: 'youtube', src: 'https://youtu.be/x', autoplay: true })).toBe(
      `${host}x?autoplay=1&mute=1`,
    );
  });

  it('of Vidata stays on that host', () => {
    expect(play({ type: 'vidata', src: `${vidata}42` })).toBe(`${vidata}42`);
    // Contains the player's base, but not at the start, so it must be encoded and appended like an
    // id.
    const foreign = `https://other.example/?x=${vidata}`;
    expect(play({ type: 'vidata', src: foreign })).toBe(vidata + encodeURIComponent(foreign));
  });
});
