/*
 * Takes StyleProvider through its sources of colours: the computed style, the text of a style
 * element, a fetched sheet, and none at all. The colours are made-up words that name their own
 * shade or index, so an expected list shows directly which properties were read and in what order.
 */
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from './context-provider';
import { StyleProvider } from './style-provider';

const THEME = 'theme-of-the-company';
const DONUT = [900, 700, 500, 300, 100].map((shade) => `--tq5-style-for-ts-donut-${shade}: donut${shade};`);
const AREA = [0, 1, 2, 3].map(
  (index) => `--tq5-style-for-ts-array-colors-area-graph-${index}: area${index};`,
);
/**
 * Index 2 is left out on purpose, to show that reading stops at the first gap.
 */
const GAP = [0, 1, 3].map((index) => `--tq5-style-for-ts-array-colors-origin-donuts-${index}: o${index};`);

describe('StyleProvider', () => {
  const sheet = document.createElement('style');

  const start = (css: string): StyleProvider => {
    sheet.textContent = css;
    // The theme is set before the provider is injected, because the constructor already looks for
    // it.
    TestBed.inject(ContextProvider).theme = THEME;
    return TestBed.inject(StyleProvider);
  };
  const isDone = (styles: StyleProvider): boolean => {
    let done = false;
    // A finished provider emits during the subscribe call, so `done` is up to date when it is
    // returned.
    styles.initDone().subscribe((value) => (done = value));
    return done;
  };

  beforeEach(() => {
    // Fake timers have to be in place before the provider is created, since it starts its timeout
    // while it is being built.
    vi.useFakeTimers();
    document.head.append(sheet);
    document.body.className = THEME;
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    sheet.remove();
    document.head.querySelector('link')?.remove();
    document.body.className = '';
  });

  // With the quotes the computed style is used; without them the marker does not match and the
  // provider parses the text of the style element. Both ways must give the same colours.
  it.each(['"true"', 'true'])('finds the colours with the theme marked %s', (enabled) => {
    const styles = start(
      `.${THEME} { --tq5-style-for-ts-enable: ${enabled}; ${[...DONUT, ...AREA, ...GAP].join(' ')} } p { color: red }`,
    );
    expect(isDone(styles)).toBe(true);
    expect(styles.getDonutColors(1)).toEqual(['donut500']);
    // Three slices take shades 500, 700 and 300 from the list, which their ranks 2, 1 and 3 put in
    // the order 700, 500, 300.
    expect(styles.getDonutColors(3)).toEqual(['donut700', 'donut500', 'donut300']);
    // The list has ten entries, so asking for twelve gives ten. The accent shades are not declared
    // here and come back as empty strings.
    expect(styles.getDonutColors(12)).toHaveLength(10);
    expect(styles.getAreaColors(3)).toEqual(['area2', 'area1', 'area0']);
    expect(styles.readArrayColors('origin-donuts')).toEqual(['o0', 'o1']);
  });

  it('reads the text of a style sheet that the page has not applied yet', async () => {
    document.head.insertAdjacentHTML(
      'beforeend',
      '<link rel="stylesheet" media="print" href="/styles-1.css">',
    );
    const css = `.${THEME}{${DONUT.join('')}${AREA.join('')}}`;
    vi.stubGlobal('fetch', () => Promise.resolve(new Response(css)));
    const styles = start('');
    // The text arrives through promises, so the colours are not there yet when the provider is
    // returned.
    await vi.waitFor(() => expect(isDone(styles)).toBe(true));
    expect(styles.getAreaColors(2)).toEqual(['area1', 'area0']);
  });

  it('lets the pages open without colours when there is no theme', async () => {
    document.body.className = '';
    const styles = start('');
    // Without an element of the theme's class nothing is read, and only the timeout of 3000 ms
    // ends the wait.
    expect(isDone(styles)).toBe(false);
    await vi.advanceTimersByTimeAsync(3000);
    expect(isDone(styles)).toBe(true);
    expect(styles.getAreaColors(2)).toEqual([]);
  });
});
