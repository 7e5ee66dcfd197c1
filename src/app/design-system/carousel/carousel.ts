import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  signal,
  TemplateRef,
  viewChild,
} from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { GestureController } from '@ionic/angular/gesture-controller';
import { TranslatePipe } from '@ngx-translate/core';

/** The speed, in pixels per millisecond, from which a flick turns the page. */
const FLICK = 1;
/** The distance, in pixels, from which a slow swipe turns it; divided among the items. */
const SWIPE = 25;

/**
 * A row of items to swipe through page by page. The template inside it draws them all: it gets the whole list and puts
 * one element per item into the row.
 */
@Component({
  selector: 'app-carousel',
  imports: [NgTemplateOutlet, TranslatePipe],
  styleUrl: './carousel.css',
  template: `
    @if (isEnabled()) {
      <div
        #row
        role="group"
        class="row *:shrink-0 *:basis-(--item) *:not-first:pl-1.5 *:not-last:pr-1.5"
        [class.dragged]="dragged() !== undefined"
        [style.--item.%]="itemWidth()"
        [style.translate.px]="offset() + (dragged() ?? 0)"
        [attr.tabindex]="pages().length > 1 ? 0 : null"
        [attr.aria-label]="'component.common.pagination' | translate: getPagination()"
        (keydown.arrowLeft)="turn($event, -1)"
        (keydown.arrowRight)="turn($event, 1)"
        (focusin)="bringIntoView($event)"
      >
        <ng-container [ngTemplateOutlet]="content" />
      </div>
      @if (!disablePagination()) {
        <div class="dots">
          @for (page of pages(); track page) {
            <button
              type="button"
              [attr.aria-current]="isActive(page)"
              [attr.aria-label]="
                'component.common.pagination' | translate: { current: page + 1, total: pages().length }
              "
              (click)="goToItem(page)"
            ></button>
          }
        </div>
      }
    } @else {
      <div class="grid gap-3"><ng-container [ngTemplateOutlet]="content" /></div>
    }
    <ng-template #content>
      <ng-container [ngTemplateOutlet]="template()" [ngTemplateOutletContext]="{ $implicit: items() }" />
    </ng-template>
  `,
})
export class Carousel {
  readonly items = input<readonly unknown[] | null>();
  /** Items per page. */
  readonly showCount = input(1);
  /** How much of the width a page takes, so that its neighbours show. */
  readonly pageRatio = input(0.8);
  /** The same for pages of several items, whose neighbours show less the more they are. */
  readonly singlePageRatio = input(0.8);
  /** Fewer items than a page holds are as wide as on a full page, instead of sharing the whole width. */
  readonly resizeEvenIfCountLessThanShowCount = input(false);
  /** Tablets get the items one below the other. */
  readonly disableTablet = input(false);
  readonly disablePagination = input(true);

  private readonly media = inject(MediaProvider);
  private readonly row = viewChild<ElementRef<HTMLElement>>('row');
  protected readonly template = contentChild.required<TemplateRef<unknown>>(TemplateRef);
  protected readonly isEnabled = computed(() => !(this.disableTablet() && this.media.isTablet()));

  private readonly itemCount = computed(() => this.items()?.length ?? 0);
  private readonly ratio = computed(() => {
    const [count, single] = [this.showCount(), this.singlePageRatio()];
    return count > 1 ? single + (1 - single) / count : this.pageRatio();
  });
  /** In percent of the row. An item whose words or amounts need more, such as with large texts, gets it. */
  protected readonly itemWidth = computed(() => {
    const [items, perPage] = [this.itemCount(), this.showCount()];
    if (items > perPage) return (100 * this.ratio()) / perPage;
    return 100 / (this.resizeEvenIfCountLessThanShowCount() ? perPage : items);
  });
  protected readonly pages = computed(() => [
    ...Array(Math.ceil(this.itemCount() / this.showCount())).keys(),
  ]);

  /** Resets when the items change. */
  private readonly page = linkedSignal({
    source: () => [this.items(), this.showCount()],
    computation: () => 0,
  });
  /** The row's offset in pixels, and the current drag. */
  protected readonly offset = signal(0);
  protected readonly dragged = signal<number | undefined>(undefined);

  constructor() {
    afterRenderEffect((onCleanup) => {
      const row = this.row()?.nativeElement;
      if (!row) return;
      this.place(row);
      // Also when the phone is turned, or a tab that was hidden opens.
      const observer = new ResizeObserver(() => this.place(row));
      observer.observe(row);
      onCleanup(() => observer.disconnect());
    });

    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const gestures = inject(GestureController);
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      let hasMoved = false;
      const swipe = gestures.create({
        el: host,
        gestureName: 'carousel',
        threshold: 5,
        canStart: () => this.isEnabled() && this.pages().length > 1,
        onStart: () => {
          hasMoved = true;
        },
        onMove: ({ deltaX }) => this.dragged.set(deltaX),
        onEnd: ({ deltaX, velocityX }) => {
          this.drop(deltaX, velocityX);
          setTimeout(() => (hasMoved = false));
        },
      });
      swipe.enable();
      destroyRef.onDestroy(() => swipe.destroy());
      // The click that ends a swipe must not reach the card.
      host.addEventListener('click', (event) => hasMoved && event.stopPropagation(), { capture: true });
    });
  }

  goToItem(page: number): void {
    this.page.set(Math.max(0, Math.min(page, this.pages().length - 1)));
  }

  prev(): void {
    this.goToItem(this.page() - 1);
  }

  next(): void {
    this.goToItem(this.page() + 1);
  }

  isActive(page: number): boolean {
    return page === this.page();
  }

  getPagination(): { current: number; total: number } {
    return { current: this.page() + 1, total: this.pages().length };
  }

  /** The number of the first item on the page. */
  getCurrentIndex(): number {
    return 1 + this.page() * this.showCount();
  }

  /** The number of the last one. */
  getCurrentDisplayedCount(): number {
    return Math.min((this.page() + 1) * this.showCount(), this.itemCount());
  }

  protected turn(event: Event, by: number): void {
    // Not for a field or a button inside of an item.
    if (event.target === event.currentTarget) this.goToItem(this.page() + by);
  }

  /** Somebody reached an item with the keyboard. */
  protected bringIntoView({ target, currentTarget }: FocusEvent): void {
    const focused = target as HTMLElement;
    if (focused === currentTarget || !focused.matches(':focus-visible')) return;
    const index = Array.from((currentTarget as HTMLElement).children).findIndex((item) =>
      item.contains(focused),
    );
    this.goToItem(Math.floor(index / this.showCount()));
  }

  /**
   * Centres the page, as far as the row reaches: the first one stands at its start and the last one at its end. A page
   * wider than the screen shows from its start.
   */
  private place(row: HTMLElement): void {
    const items = Array.from(row.children) as HTMLElement[];
    const first = items[this.page() * this.showCount()];
    const last = items[this.getCurrentDisplayedCount() - 1];
    if (!first || !last) return;
    const centre = (first.offsetLeft + last.offsetLeft + last.offsetWidth) / 2;
    const excess = row.scrollWidth - row.clientWidth;
    this.offset.set(-Math.max(0, Math.min(centre - row.clientWidth / 2, first.offsetLeft, excess)));
  }

  private drop(deltaX: number, velocityX: number): void {
    const distance = SWIPE / this.itemCount();
    this.dragged.set(undefined);
    if (velocityX > FLICK) this.prev();
    else if (velocityX < -FLICK || deltaX <= -distance) this.next();
    else if (deltaX >= distance) this.prev();
  }
}
