/*
 * Finds a source for the theme's custom properties, keeps it as one `read` function and lets the
 * other methods ask through it. The source is the computed style if the sheet is applied, else the
 * text of a style element, else the fetched sheet. Each way ends in `finish`, which fills the
 * colour arrays and releases those who wait; a timeout does the same if no source turns up.
 */
import { DestroyRef, DOCUMENT, inject, Injectable } from '@angular/core';
import { AsyncSubject, Observable } from 'rxjs';
import { EventBus } from '../events/event-bus';
import { ContextProvider } from './context-provider';

type Palette = 'primary' | 'accent' | 'donut';
export type ColorArrayName = 'available-donuts' | 'blocked-donuts' | 'origin-donuts' | 'area-graph';

/** Pages wait for the colours, but no longer than this. */
const PATIENCE = 3000;
/** The more slices, the further down this list; those drawn stand in the order of their ranks. */
const DONUT_PALETTE: readonly [Palette, shade: number, rank: number][] = [
  ['donut', 500, 2],
  ['donut', 700, 1],
  ['donut', 300, 3],
  ['donut', 900, 0],
  ['donut', 100, 4],
  ['accent', 500, 7],
  ['accent', 700, 6],
  ['accent', 300, 8],
  ['accent', 900, 5],
  ['accent', 100, 9],
];

/** Reads the theme's colours from the style sheet, for charts and other code that draws. */
@Injectable({ providedIn: 'root' })
export class StyleProvider {
  /**
   * Both the names that are looked up and the pattern that parses a sheet's text are built from
   * this prefix, so the style sheet has to use exactly the same one.
   */
  static readonly PREFIX = '--tq5-style-for-ts-';

  private readonly document = inject(DOCUMENT);
  private readonly context = inject(ContextProvider);
  private readonly bus = inject(EventBus);
  private readonly done = new AsyncSubject<true>();
  /**
   * Runs from the creation of the provider and is not restarted by a later initStyleProvider. A
   * sheet that arrives after it still fills the colours, because readFrom calls finish again.
   */
  private readonly patience = setTimeout(() => this.finish(), PATIENCE);
  /**
   * Answers null until a source is found, so early reads give no colour instead of failing.
   */
  private read: (property: string) => string | null = () => null;

  init = false;
  availableDonutColors: string[] = [];
  blockedDonutColors: string[] = [];
  areaColors: string[] = [];

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.patience));
    this.initStyleProvider();
  }

  /** Reads the theme that the context names. The start calls it again once it has set the theme. */
  initStyleProvider(): void {
    const { theme } = this.context;
    const element = theme && this.document.getElementsByClassName(theme)[0];
    // Returns without finishing, so that a later call can still find the theme; until then only
    // the timeout ends the wait.
    if (!element) return;

    const style = getComputedStyle(element);
    this.read = (property) => style.getPropertyValue(property);
    // A computed custom property keeps its quotes, so they are part of the comparison. An empty
    // answer means that the sheet does not apply yet.
    if (this.readProperty('enable') === '"true"') {
      this.finish();
      return;
    }
    const blocks = Array.from(this.document.getElementsByTagName('style'), ({ textContent }) => textContent);
    // Both the theme and the prefix must occur, so that a style element which merely mentions the
    // theme's class is passed over.
    const text = blocks.find((block) => block.includes(theme) && block.includes(StyleProvider.PREFIX));
    if (text) this.readFrom(text, theme);
    else void this.fetchTheme(theme);
  }

  /** Emits once the colours are there, or will not come. */
  initDone(): Observable<true> {
    // An AsyncSubject hands its value to late subscribers too, so it does not matter whether they
    // come before or after the colours.
    return this.done.asObservable();
  }

  getDonutColors(count: number): string[] {
    // `slice` makes a copy, so the sort leaves the shared list alone. A count of 2 takes shades
    // 500 and 700 and returns them as 700, 500; a count above ten returns ten.
    return DONUT_PALETTE.slice(0, count)
      .sort(([, , a], [, , b]) => a - b)
      .map(([palette, shade]) => this.readPalette(palette, shade) ?? '');
  }

  getAreaColors(count: number): string[] {
    // At most four colours, last one first: a count of 3 returns indexes 2, 1, 0. Before `finish`
    // has run the list is empty.
    return this.areaColors.slice(0, Math.min(count, 4)).reverse();
  }

  /** With `variant`, the shades A100 to A700. */
  readPrimaryPaletteProperty(shade: number, variant = false): string | null {
    return this.readPalette('primary', shade, variant);
  }

  readAccentPaletteProperty(shade: number, variant = false): string | null {
    return this.readPalette('accent', shade, variant);
  }

  readDonutPaletteProperty(shade: number, variant = false): string | null {
    return this.readPalette('donut', shade, variant);
  }

  readMessagesColor(color: 'green' | 'orange' | 'blue' | 'purple' | 'red'): string | null {
    return this.readProperty(`messages-color-${color}`);
  }

  readMessagesColorGreen(): string | null {
    return this.readMessagesColor('green');
  }

  readMessagesColorOrange(): string | null {
    return this.readMessagesColor('orange');
  }

  readMessagesColorBlue(): string | null {
    return this.readMessagesColor('blue');
  }

  readMessagesColorPurple(): string | null {
    return this.readMessagesColor('purple');
  }

  readMessagesColorRed(): string | null {
    return this.readMessagesColor('red');
  }

  readAssetsClassColor(key: string): string | null {
    return this.readProperty(`assets-class-${key}`);
  }

  readAssetsClassBorderColor(key: string): string | null {
    return this.readProperty(`assets-class-border-${key}`);
  }

  readAssetsClassBackgroundColor(key: string): string | null {
    return this.readProperty(`assets-class-background-${key}`);
  }

  readArrayColors(name: ColorArrayName): string[] {
    const colors: string[] = [];
    for (;;) {
      const color = this.readProperty(`array-colors-${name}-${colors.length}`);
      // The length doubles as the next index, so the numbering must start at 0 and have no gap.
      // The test covers null as well as the empty string that a computed style gives for an
      // undeclared property.
      if (!color) return colors;
      colors.push(color);
    }
  }

  get availabilityDonutsSecondCircleColor(): string | null {
    return this.readProperty('availability-donuts-second-circle-color');
  }

  private readPalette(palette: Palette, shade: number, variant = false): string | null {
    // Shade 500 of `donut` is read as `donut-500`, and with the variant shade 100 of `primary` as
    // `primary-A100`.
    return this.readProperty(`${palette}-${variant ? 'A' : ''}${shade}`);
  }

  private readProperty(name: string): string | null {
    // Values keep the space after the colon of their declaration, hence the trim.
    return this.read(StyleProvider.PREFIX + name)?.trim() ?? null;
  }

  /** The style sheet may not be applied yet: parse its text instead. */
  private async fetchTheme(theme: string): Promise<void> {
    const sheet = this.document.querySelector<HTMLLinkElement>('link[rel~="stylesheet"][href*="styles"]');
    // A failed request becomes undefined and so ends in `finish` below, like a page without such a
    // link or an answer with an error status.
    const answer = sheet && (await fetch(sheet.href).catch(() => undefined));
    if (answer?.ok) this.readFrom(await answer.text(), theme);
    else this.finish();
  }

  private readFrom(text: string, theme: string): void {
    // Takes the first block that directly follows the theme's name and has no nested braces; if
    // there is none, the whole text is searched.
    const block = new RegExp(`${theme}\\s*\\{([^{}]*)\\}`).exec(text)?.[1] ?? text;
    // Splits `--tq5-style-for-ts-donut-500: red;` into the full name and the value up to the
    // semicolon. If a name occurs twice, the Map keeps the last value.
    const declarations = block.matchAll(new RegExp(`(${StyleProvider.PREFIX}[^:;]+):([^;]*)`, 'g'));
    const properties = new Map(Array.from(declarations, ([, name = '', value = '']) => [name, value]));
    this.read = (property) => properties.get(property) ?? null;
    this.finish();
  }

  /**
   * Can run more than once, for instance after the timeout and again when the sheet arrives. Each
   * run reads the arrays anew and publishes the event, while `done` ignores everything after its
   * first completion. `read` has to be set before the call, and the arrays are filled before
   * anyone is told.
   */
  private finish(): void {
    clearTimeout(this.patience);
    this.availableDonutColors = this.readArrayColors('available-donuts');
    this.blockedDonutColors = this.readArrayColors('blocked-donuts');
    this.areaColors = this.readArrayColors('area-graph');
    this.init = true;
    this.bus.publish('STYLES_INITIALIZED');
    this.done.next(true);
    this.done.complete();
  }
}
