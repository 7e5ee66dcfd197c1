/*
 * Draws a set of tabs and keeps one of them current. The current tab is derived from the tabs
 * input and may be overwritten by a click; after rendering, an effect writes it back into the
 * model and reports its value to the parent. Separately, scrolling the window fixes the strip to
 * the top and shrinks the room for the picture.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { Icon } from '../text/icon';
import type { LegacyTab, LegacyTabs } from './legacy-tabs';

/** Shorter pages keep the strip where it is. */
const SHORTEST_PAGE = 900;
/**
 * Scroll offset in pixels from which the strip is fixed; 200 itself counts.
 */
const FIXED_FROM = 200;
/**
 * Padding in pixels that lets the picture show below the tabs: the starting value of room and its
 * upper limit.
 */
const PICTURE_ROOM = 300;

/** Tabs as data: all in a row or, on a phone, one between two arrows. The page shows what belongs to the current one. */
@Component({
  selector: 'app-legacy-tabs',
  imports: [Icon],
  host: { class: 'block', '(window:scroll)': 'follow()' },
  template: `
    <div [class]="isFixed() ? 'fixed inset-x-0 top-0 z-10 shadow-sm' : ''">
      <div
        #background
        class="bg-cover bg-center"
        [style.background-image]="picture()"
        [style.padding-bottom.px]="picture() && room()"
      >
        @if (media.isMobile() && current(); as tab) {
          <div class="flex items-center justify-between bg-white px-1 font-semibold text-primary-600">
            <button
              type="button"
              class="grid size-12 place-items-center"
              [class.invisible]="!neighbour(-1)"
              [attr.aria-label]="neighbour(-1)?.displayedLabel"
              (click)="current.set(neighbour(-1))"
            >
              <app-icon name="keyboard_arrow_left" />
            </button>
            <span aria-live="polite">{{ tab.displayedLabel }}</span>
            <button
              type="button"
              class="grid size-12 place-items-center"
              [class.invisible]="!neighbour(1)"
              [attr.aria-label]="neighbour(1)?.displayedLabel"
              (click)="current.set(neighbour(1))"
            >
              <app-icon name="keyboard_arrow_right" />
            </button>
          </div>
        } @else if (list().length) {
          <div role="tablist" class="tabs white overflow-x-auto">
            @for (tab of list(); track $index) {
              <button
                type="button"
                role="tab"
                [attr.aria-selected]="tab === current()"
                (click)="current.set(tab)"
              >
                {{ tab.displayedLabel }}
              </button>
            }
          </div>
        }
      </div>
    </div>
  `,
})
export class LegacyTabsComponent<T> {
  readonly tabs = input<LegacyTabs<T> | null>();
  /** Leaves the strip where it is when the window scrolls. */
  readonly disableScroll = input(false);
  /** The value of the tab that has become current, the first one included. */
  readonly tabClick = output<T>();

  protected readonly media = inject(MediaProvider);
  protected readonly list = computed(() => this.tabs()?.tabsData ?? []);
  /**
   * Writable, yet derived again when the list changes: the first tab marked as selected, else the
   * first of all, else undefined for an empty list.
   */
  protected readonly current = linkedSignal<LegacyTab<T> | undefined>(
    () => this.list().find(({ isSelected }) => isSelected) ?? this.list()[0],
  );
  /**
   * JSON.stringify puts the address in quotes and escapes quotes inside it, so a parenthesis in
   * the address does not end url() early.
   */
  protected readonly picture = computed(() => {
    const picture = this.tabs()?.backgroundPicture;
    return picture ? `url(${JSON.stringify(picture)})` : null;
  });
  protected readonly isFixed = signal(false);
  protected readonly room = signal(PICTURE_ROOM);
  private readonly background = viewChild.required<ElementRef<HTMLElement>>('background');

  constructor() {
    // A page may respond by rebuilding its tabs, which must not emit again.
    let reported: T | undefined;
    // Runs after rendering when current changes. The tabs are read untracked, so that current
    // alone triggers it. The model is marked even if the value was already reported, because a
    // rebuilt set holds new tab objects.
    afterRenderEffect(() => {
      const tab = this.current();
      const tabs = untracked(this.tabs);
      if (!tab || !tabs) return;
      tabs.select(tab);
      if (tab.eventValue === reported) return;
      reported = tab.eventValue;
      this.tabClick.emit(reported);
    });
  }

  /**
   * Looks for the tab whose predecessor (step 1) or successor (step -1) is current. With A, B, C
   * and B current, step 1 finds C, as list[2 - 1] is B. Past either end it gives undefined, which
   * hides the arrow.
   */
  protected neighbour(step: 1 | -1): LegacyTab<T> | undefined {
    return this.list().find((_, index, list) => list[index - step] === this.current());
  }

  protected follow(): void {
    const { body, documentElement } = document;
    // The largest of six measures, since body and root element can differ in which of them carries
    // the full height.
    const height = Math.max(
      ...[body, documentElement].flatMap((page) => [page.scrollHeight, page.offsetHeight, page.clientHeight]),
    );
    if (this.disableScroll() || !this.tabs() || height <= SHORTEST_PAGE) return;
    const { top } = this.background().nativeElement.getBoundingClientRect();
    // With top at 400 the room is 300, at 100 it is 150, and at 0, as when fixed, it is 50. Below
    // -50 the last room is kept, so the padding does not turn negative.
    this.room.update((room) => (top + 50 < 0 ? room : Math.min(top + 50, PICTURE_ROOM)));
    this.isFixed.set(window.scrollY >= FIXED_FROM);
  }
}
