/*
 * What no page may show: a raw text key, "undefined", "NaN", "[object Object]", an unfilled "{{…}}", a sideways
 * scroll. Only a page at rest is judged (no request open, nothing moving), so a slow machine raises no alarm.
 */
import { globSync, readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from '@playwright/test';

/** What scrolls a page, a dialog or a sheet from top to bottom. Tab rows, tables and carousels may scroll sideways. */
export const SCROLLERS = `html, main, app-gallery, dialog, .ion-page, .overflow-y-auto,
  .mat-mdc-dialog-surface, .mat-mdc-dialog-content, app-dialog-container .content, .mat-bottom-sheet-container`;

const KEY_ROOTS = new Set(
  globSync('src/assets/i18n/**/fr.json').flatMap((file) =>
    Object.keys(JSON.parse(readFileSync(file, 'utf8')) as object).map((key) => key.split('.')[0]),
  ),
);
const KEY_ROOT = `(${[...KEY_ROOTS].join('|')})`;
const BAD_TEXT = [
  // Not within an e-mail address or a link.
  String.raw`(?<![\w@./-])${KEY_ROOT}(\.[\w-]+){2,}(?![\w.-]*@)`,
  String.raw`\b(undefined|NaN|Invalid Date)\b`,
  String.raw`\[object \w+\]`,
  String.raw`\{\{.*?\}\}`,
].join('|');

declare global {
  interface Window {
    /** Undefined while the page is not at rest. */
    findBlemishes?: () => string[] | undefined;
    reportBlemishes: (blemishes: string[]) => void;
  }
}

/** Runs in the browser, before the app. */
function watchInPage({ badText, scrollers }: { badText: string; scrollers: string }): void {
  if (window !== window.top) return;
  const bad = new RegExp(badText);
  let requests = 0;

  // The app needs a moment to draw what it has received.
  const finish = (): void => void setTimeout(() => requests--, 50);
  const fetch = window.fetch.bind(window);
  window.fetch = (...parameters) => {
    requests++;
    const answer = fetch(...parameters);
    answer.then((response) => response.clone().blob()).then(finish, finish);
    return answer;
  };
  window.XMLHttpRequest = class extends XMLHttpRequest {
    constructor() {
      super();
      this.addEventListener('loadstart', () => requests++);
      this.addEventListener('loadend', finish);
    }
  };

  const isMoving = ({ playState, effect }: Animation): boolean =>
    playState === 'running' && effect?.getComputedTiming().endTime !== Infinity;
  const isAtRest = (): boolean =>
    !requests && document.fonts.status === 'loaded' && !document.getAnimations().some(isMoving);
  const isShown = (element: Element): boolean =>
    element.checkVisibility({ visibilityProperty: true }) && !element.closest('.ion-page-invisible');

  const textsOf = (element: Element): (string | null)[] => [
    ...Array.from(element.childNodes, (node) => (node instanceof Text ? node.data : null)),
    // On the host of a component, such an attribute is an input and may well be a key.
    ...(element.localName.includes('-') ? [] : ['aria-label', 'alt', 'placeholder', 'title']).map((name) =>
      element.getAttribute(name),
    ),
    element instanceof HTMLInputElement && element.type === 'text' ? element.value : null,
  ];
  const findBadTexts = (): string[] =>
    Array.from(document.querySelectorAll('body *'))
      .flatMap((element) => textsOf(element).filter((text) => text && bad.test(text) && isShown(element)))
      .map((text) => `${location.pathname} shows "${text?.trim() ?? ''}"`);

  const findSidewaysScrolls = (): string[] =>
    Array.from(document.querySelectorAll(scrollers))
      .filter((element) => element.scrollWidth > element.clientWidth + 1 && isShown(element))
      .filter((element) => {
        const { overflowX, scrollSnapType } = getComputedStyle(element);
        // Slides snap, except while a mouse drags them.
        const hasSlides = scrollSnapType.startsWith('x') || element.hasAttribute('appDragToSlide');
        return element.matches('html') || (/auto|scroll/.test(overflowX) && !hasSlides);
      })
      .map(({ localName }) => `${location.pathname} scrolls sideways in <${localName}> at ${innerWidth} px`);

  const find = (): string[] | undefined =>
    isAtRest() ? [...findBadTexts(), ...findSidewaysScrolls()] : undefined;
  window.findBlemishes = find;

  const report = (blemishes: string[]): void => {
    if (blemishes.length) window.reportBlemishes(blemishes);
  };
  addEventListener('pointerdown', () => report(isAtRest() ? findBadTexts() : []), { capture: true });
  let earlier: string[] = [];
  setInterval(() => {
    const found = find() ?? [];
    report(found.filter((blemish) => earlier.includes(blemish)));
    earlier = found;
  }, 500);
}

/** Collects the blemishes of every page that a journey passes. */
export class Blemishes {
  readonly found = new Set<string>();

  constructor(private readonly page: Page) {}

  async watch(): Promise<void> {
    await this.page.exposeFunction('reportBlemishes', (blemishes: string[]) => this.add(blemishes));
    await this.page.addInitScript(watchInPage, { badText: BAD_TEXT, scrollers: SCROLLERS });
  }

  /** Judges the present page, which gets a second to correct itself, and to come to rest if `patient`. */
  async inspect({ patient = true } = {}): Promise<void> {
    let found: string[] | undefined;
    let sightings = 0;
    for (let attempt = 0; attempt < 20; attempt++) {
      // A page that is closed or being replaced shows nothing.
      found = await this.page
        .evaluate(() => (window.findBlemishes ? window.findBlemishes() : []))
        .catch(() => []);
      if (found ? !found.length : !patient) return;
      sightings = found ? sightings + 1 : 0;
      await pause(50);
    }
    if (sightings > 5) this.add(found ?? []);
  }

  private add(blemishes: string[]): void {
    for (const blemish of blemishes) this.found.add(blemish);
  }
}
