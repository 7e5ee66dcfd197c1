/*
 * Tests paging, swiping and placing of the carousel without a real layout engine. `layOut` derives
 * the element sizes from the `--item` percentage that the carousel writes, and stubs capture the
 * gesture handlers and the resize callback so that tests can fire them by hand. `open` renders the
 * host page and returns readers that flush rendering before they measure.
 */
import { Component, signal, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { GestureController } from '@ionic/angular/gesture-controller';
import { provideTestApp } from '@core/testing/test-app';
import { Carousel } from './carousel';

interface Swipe {
  onStart(): void;
  onEnd(detail: { deltaX: number; velocityX: number }): void;
}

/** Every item is as wide as it is told to be. */
function layOut(rowWidth: () => number): void {
  // With a row of 1000 px and `--item` at 80%, an item is 800 px wide. The lookup by `closest`
  // works for the row as well as for its items.
  const itemWidth = (element: Element): number =>
    (parseFloat(element.closest<HTMLElement>('.row')?.style.getPropertyValue('--item') ?? '') * rowWidth()) /
    100;
  const indexOf = (element: Element): number =>
    Array.from(element.parentElement?.children ?? []).indexOf(element);

  vi.spyOn(Element.prototype, 'clientWidth', 'get').mockImplementation(rowWidth);
  // A plain function and not an arrow, since the getter needs the element as `this`.
  vi.spyOn(Element.prototype, 'scrollWidth', 'get').mockImplementation(function (this: Element) {
    return this.children.length * itemWidth(this);
  });
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockImplementation(function (this: Element) {
    return itemWidth(this);
  });
  vi.spyOn(HTMLElement.prototype, 'offsetLeft', 'get').mockImplementation(function (this: Element) {
    return indexOf(this) * itemWidth(this);
  });
}

@Component({
  imports: [Carousel],
  template: `
    <app-carousel
      [items]="items()"
      [showCount]="showCount()"
      [resizeEvenIfCountLessThanShowCount]="keepWidth()"
    >
      <ng-template let-items>
        @for (item of items; track item) {
          <button (click)="pressed.push(item)">{{ item }}</button>
        }
      </ng-template>
    </app-carousel>
  `,
})
class Page {
  readonly items = signal<number[]>([]);
  readonly showCount = signal(1);
  readonly keepWidth = signal(false);
  readonly pressed: number[] = [];
  readonly carousel = viewChild.required(Carousel);
}

describe('app-carousel', () => {
  let swipe: Swipe;
  let resize: () => void;
  let width: number;

  beforeEach(() => {
    width = 1000;
    layOut(() => width);
    vi.stubGlobal(
      'ResizeObserver',
      class {
        constructor(callback: () => void) {
          // Keeps the callback of the latest observer, which a test calls to play a change of
          // size.
          resize = callback;
        }
        observe = vi.fn();
        disconnect = vi.fn();
      },
    );
    // Hands the carousel's own handlers to the test; `enable` and `destroy` exist because the
    // carousel calls them.
    const create = (config: Swipe) => {
      swipe = config;
      return { enable: () => undefined, destroy: () => undefined };
    };
    TestBed.configureTestingModule({
      providers: [provideTestApp(), { provide: GestureController, useValue: { create } }],
    });
  });
  // The getters were replaced on shared prototypes, so they would leak into other tests if they
  // were not restored.
  afterEach(() => vi.restoreAllMocks().unstubAllGlobals());

  function open(count: number, showCount = 1, keepWidth = false) {
    const fixture = TestBed.createComponent(Page);
    const page = fixture.componentInstance;
    page.items.set([...Array(count).keys()]);
    page.showCount.set(showCount);
    page.keepWidth.set(keepWidth);
    // Renders and flushes the effects before each look, because the offset is set in an effect
    // that runs after rendering.
    const row = (): HTMLElement => {
      fixture.detectChanges();
      TestBed.tick();
      return (fixture.nativeElement as HTMLElement).querySelector('.row') as HTMLElement;
    };
    row();
    return {
      page,
      carousel: page.carousel(),
      item: (index: number) => row().children[index] as HTMLElement,
      offset: () => Math.round(parseFloat(row().style.translate)),
      // The percentage times ten equals pixels as long as the row is 1000 px wide.
      itemWidth: () => Math.round(parseFloat(row().style.getPropertyValue('--item')) * 10),
    };
  }

  // Five items of 800 px: the second page has its centre at 1200, less half the row gives 700. The
  // last would need 3100, but the row exceeds its frame by 3000 and stops there. With two of four
  // items per page the ratio is 0.8 + 0.2 / 2 = 0.9, hence 450 px each.
  it.each<[count: number, showCount: number, keepWidth: boolean, itemWidth: number, offsets: number[]]>([
    [5, 1, false, 800, [0, -700, -1500, -2300, -3000]],
    [4, 2, false, 450, [0, -800]],
    [3, 2, false, 450, [0, -350]],
    [3, 3, false, 333, [0]],
    [2, 3, false, 500, [0]],
    [2, 3, true, 333, [0]],
  ])(
    'puts %i items, %i per page (keeping their width: %s)',
    (count, showCount, keepWidth, itemWidth, offsets) => {
      const { carousel, offset, ...row } = open(count, showCount, keepWidth);
      expect(row.itemWidth()).toBe(itemWidth);
      const seen = [offset()];
      while (carousel.getPagination().current < carousel.getPagination().total) {
        carousel.next();
        seen.push(offset());
      }
      expect(seen).toEqual(offsets);
      // One step past the last page must change nothing.
      carousel.next();
      expect(offset()).toBe(offsets.at(-1));
    },
  );

  // With five items a slow swipe needs 25 / 5 = 5 px, so 6 turns the page and 4 does not. Above 1
  // px/ms the speed decides, even against the distance: -300 px at 1.5 goes back.
  it.each<[deltaX: number, velocityX: number, page: number]>([
    [-6, 0, 4],
    [-4, 0, 3],
    [6, 0, 2],
    [-300, 1.5, 2],
    [3, -1.5, 4],
  ])('a swipe of %i px at %f px/ms on page 3 of five leads to page %i', (deltaX, velocityX, page) => {
    const { carousel } = open(5);
    // Pages count from 0 here, but from 1 in `getPagination`.
    carousel.goToItem(2);
    swipe.onEnd({ deltaX, velocityX });
    expect(carousel.getPagination().current).toBe(page);
  });

  it('ignores the click that ends a swipe, but not later ones', async () => {
    const { page, item } = open(5);
    swipe.onStart();
    swipe.onEnd({ deltaX: -100, velocityX: 0 });
    item(1).click();
    expect(page.pressed).toEqual([]);
    // The carousel lifts its block on clicks in a timer started by `onEnd`; this later timer runs
    // after it.
    await new Promise((resolve) => setTimeout(resolve));
    item(1).click();
    expect(page.pressed).toEqual([1]);
  });

  it('finds its place when a hidden tab opens, and starts anew with other items', () => {
    // In a row without width all offsets are 0, yet the page still advances, so the resize alone
    // brings it to -700.
    width = 0;
    const { page, carousel, offset } = open(5);
    carousel.next();
    expect(offset()).toBe(0);
    width = 1000;
    resize();
    expect(offset()).toBe(-700);
    page.items.set([7, 8, 9]);
    expect(offset()).toBe(0);
    expect(carousel.getCurrentDisplayedCount()).toBe(1);
    // No item is left to measure, so the offset keeps the 0 it had.
    page.items.set([]);
    expect(offset()).toBe(0);
    expect(carousel.getPagination().total).toBe(0);
  });
});
