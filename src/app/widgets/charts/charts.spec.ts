/*
 * Checks the charts on two levels: `cutRing` and `placeCaptions` as plain functions, and the donut
 * and the repartition bar as rendered components. Small helpers reduce each result to text or
 * numbers, so that an expectation reads as one line. Units appear in the expected texts as their
 * translation keys.
 */
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { LoggerService } from '@core/logging/logger-service';
import { Donut } from './donut';
import type { DonutData, DonutModel } from './donut-model';
import { cutRing } from './donut-slices';
import { HorizontalRepartitionBarComponent } from './horizontal-repartition-bar-component';
import { type PlacedCaptions, placeCaptions } from './place-captions';

// Has to run before a test injects or creates anything, since the testing module can't be
// configured once it is instantiated.
beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

describe('a ring', () => {
  const cut = (datas: DonutData[]) => cutRing(datas, { outer: 100, inner: 80, gap: 2 });

  it('begins with what should come first, then goes from small to large', () => {
    // Zero, negative and missing amounts get no slice, nor does one with `showInDonut: false`. Of
    // the rest, the entry with an `order` leads, although 3 is smaller than 5.
    const slices = cut([
      { amount: 9 },
      { amount: 5, order: 1 },
      { amount: 3 },
      { amount: 0 },
      { amount: -4 },
      {},
      { amount: 7, showInDonut: false },
    ]);
    expect(slices.map(({ data }) => data.amount)).toEqual([5, 3, 9]);
    // Shares are parts of what is drawn, here 5 + 3 + 9 = 17; the 7 that is left out doesn't count
    // towards the whole.
    expect(slices.reduce((sum, { share }) => sum + share, 0)).toBeCloseTo(1);
  });

  it('is empty without savings', () => {
    expect(cut([])).toEqual([]);
  });
});

describe('captions', () => {
  // Passing `more` replaces the default as a whole, so `{}` makes an entry without any amount.
  const entry = (libelle: string, more: DonutData = { amount: 1 }): DonutData => ({ libelle, ...more });
  // Only "3" asks to stand under the donut. The cases below show that this matters for `BEETWEEN`
  // alone; with the other positions it stays in line with the rest.
  const five = ['1', '2', '3', '4', '5'].map((name) =>
    entry(name, { amount: 1, displayUnderDonut: name === '3' }),
  );
  const places = (donut: DonutModel, isPhone: boolean, wrap = true, isCramped = false): object => {
    const { before, after, under } = placeCaptions(donut, { isPhone, wrap, isCramped });
    const write = (placed?: PlacedCaptions) =>
      placed && `${placed.position} ${placed.datas.map(({ libelle }) => libelle).join('')}`;
    // A place without captions is `undefined` here, which `toEqual` treats like an absent key.
    // That is why the expectations name only the places in use.
    return { before: write(before), after: write(after), under: write(under) };
  };

  // Without a position the captions go to the right. `BEETWEEN` deals them out in turn, 1 left, 2
  // right, 4 right, 5 left, and keeps both sides even on a phone.
  it.each<[DonutModel['donutCaptionsPosition'], string, boolean, boolean, object]>([
    ['LEFT', 'a tablet', false, true, { before: 'LEFT 12345' }],
    ['LEFT', 'a phone', true, true, { before: 'TOP 12345' }],
    ['LEFT', 'a phone with room', true, false, { before: 'LEFT 12345' }],
    [undefined, 'a tablet', false, true, { after: 'RIGHT 12345' }],
    ['RIGHT', 'a phone', true, true, { after: 'BOTTOM 12345' }],
    ['BEETWEEN', 'a tablet', false, true, { before: 'LEFT 15', after: 'RIGHT 24', under: 'BOTTOM 3' }],
    ['BEETWEEN', 'a phone', true, true, { before: 'LEFT 15', after: 'RIGHT 24', under: 'BOTTOM 3' }],
  ])(
    'that belong %s stand on %s where there is room',
    (donutCaptionsPosition, _, isPhone, wrap, expected) => {
      expect(places({ datas: five, donutCaptionsPosition }, isPhone, wrap)).toEqual(expected);
    },
  );

  it('share one side when two do not fit', () => {
    // The last argument is `isCramped`: the left side is given up and its captions join the right
    // one in their original order, while "3" stays below.
    expect(places({ datas: five, donutCaptionsPosition: 'BEETWEEN' }, true, true, true)).toEqual({
      after: 'RIGHT 1245',
      under: 'BOTTOM 3',
    });
  });

  it.each([
    { iconName: 'lock', isAppMobile: false, icons: 1 },
    { iconName: 'none', isAppMobile: false, icons: 0 },
    { iconName: 'lock', isAppMobile: true, icons: 0 },
  ])('lead with the icon "$iconName", in the app: $isAppMobile', async ({ iconName, isAppMobile, icons }) => {
    // Set before rendering, so that the first drawing already sees it. The captions don't stand on
    // the left here, which makes the icon a leading one, and that is dropped in the app.
    TestBed.inject(ContextProvider).isAppMobile = isAppMobile;
    const { element } = await render(Donut, { donut: { datas: [{ amount: 1, iconName }] } });
    expect(element.querySelectorAll('app-icon')).toHaveLength(icons);
  });

  it('tell of every amount there is, and of none when told so', () => {
    // Zero and `null` count as amounts to tell of, a missing one doesn't unless `showWhenEmpty` is
    // set, and a loss is left out.
    const datas = [
      entry('zero', { amount: 0 }),
      entry('null', { amount: null }),
      entry('missing', {}),
      entry('loss', { amount: -1 }),
      entry('wanted', { showWhenEmpty: true }),
      entry('hidden', { amount: 1, showInCaptions: false }),
    ];
    expect(places({ datas }, false)).toEqual({ after: 'RIGHT zeronullwanted' });
    expect(places({ datas, showCaptions: false }, false)).toEqual({});
  });
});

describe('app-donut', () => {
  const draw = (donut: DonutModel | null): HTMLElement => {
    const fixture = TestBed.createComponent(Donut);
    fixture.componentRef.setInput('donut', donut);
    // Only an element within the document can take the focus, which the arrow key test reads from
    // `document.activeElement`.
    document.body.append(fixture.nativeElement as HTMLElement);
    fixture.detectChanges();
    return fixture.nativeElement as HTMLElement;
  };

  it('says what a slice is, and lets the arrows reach all of them', () => {
    const datas = [
      { libelle: 'Actions <b>Monde</b>', amount: 30, order: 2 },
      { libelle: 'Monétaire', amount: 10, order: 1 },
      { amount: 5 },
    ];
    // Of 45 in all, 30 rounds to 67 percent and 10 to 22. The higher `order` comes first, markup
    // is stripped from the label, and a slice without a `libelle` gets none.
    const slices = [...draw({ datas, typeUnit: null }).querySelectorAll<SVGElement>('path')];
    expect(slices.map((slice) => slice.getAttribute('aria-label'))).toEqual([
      'Actions Monde 67component.common.percent',
      'Monétaire 22component.common.percent',
      null,
    ]);
    const press = (key: string): void => {
      // Bubbles, so that a listener on an element around the slices hears the key too.
      document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    };
    slices[0]?.focus();
    press('ArrowRight');
    expect(document.activeElement).toBe(slices[1]);
    // Goes from the second slice back to the first: the third has no label and is passed over, and
    // the arrows wrap around at both ends.
    press('ArrowRight');
    expect(document.activeElement).toBe(slices[0]);
    press('ArrowLeft');
    expect(document.activeElement).toBe(slices[1]);
  });

  // The smaller amount is measured against the larger, whichever comes first. Two zeros and a
  // single amount must give 0, not the result of a division by zero.
  it.each([
    [[100, 25], '25component.common.percent'],
    [[25, 100], '25component.common.percent'],
    [[0, 0], '0component.common.percent'],
    [[10], '0component.common.percent'],
  ])('fills a tank with %j', (amounts, percent) => {
    const datas = amounts.map((amount) => ({ amount }));
    const tank = draw({ datas, donutType: 'TANK', showCaptions: false });
    expect(tank.textContent.trim()).toBe(percent);
  });

  it('shows a 0 in the middle', () => {
    // Guards against a check for truthiness, which would take 0 for no amount.
    expect(draw({ datas: [], middleAmount: 0 }).textContent.trim()).toBe('0');
  });

  it('draws nothing without a model', () => {
    expect(draw(null).textContent).toBe('');
  });
});

describe('a repartition bar', () => {
  it('takes every split of a whole, and refuses more than that', () => {
    // Replaced by a mock that does nothing, so that the expected error doesn't reach the real
    // logger and the calls can be counted.
    const error = vi.spyOn(TestBed.inject(LoggerService), 'error').mockReturnValue();
    const fixture = TestBed.createComponent(HorizontalRepartitionBarComponent);
    // Feeds the same component again and again, so the last expectation also proves that it
    // recovers after refusing a set.
    const widths = (...ratios: number[]): string[] => {
      fixture.componentRef.setInput(
        'repartitionBars',
        ratios.map((ratio) => ({ ratio, bgColor: 'green' })),
      );
      fixture.detectChanges();
      const element = fixture.nativeElement as HTMLElement;
      return Array.from(element.querySelectorAll<HTMLElement>('.segment'), ({ style }) => style.width);
    };
    expect(widths(40, 30)).toEqual(['40%', '30%']);
    // In floating point these add up to a little more than 100.
    expect(widths(39.74, 43.34, 16.92)).toHaveLength(3);
    expect(widths(...Array<number>(7).fill(100 / 7))).toHaveLength(7);
    expect(error).not.toHaveBeenCalled();

    // 110 percent is too much: no segment is drawn at all, rather than a shortened one, and the
    // error is logged once.
    expect(widths(60, 50)).toEqual([]);
    expect(error).toHaveBeenCalledOnce();
    expect(widths(40, 60)).toEqual(['40%', '60%']);
  });
});
