/*
 * Offers the pages of a list as buttons between a previous and a next arrow. A press goes through
 * `changePage`, which marks the page at once in `chosen` and emits it; the parent is expected to
 * hand it back as `current`. The highlight follows `chosen` while the numbers follow `current`, so
 * the row only shifts once the parent has answered.
 */
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';

/**
 * Has to stay below 1: the template draws a button for entries above 0 and dots for the others.
 */
const ELLIPSIS = -1;

/**
 * Both ends are included: 4 to 8 gives five numbers. 1 to 0 gives an empty list, which is how a
 * total of 0 offers no pages.
 */
const range = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** The pages of a list, seven entries at most. The page that shows it loads what is chosen and passes it back. */
@Component({
  selector: 'app-pagination',
  imports: [Icon, TranslatePipe],
  host: { class: 'flex flex-wrap justify-center gap-1', role: 'group' },
  template: `
    <button
      type="button"
      class="button ghost"
      [attr.aria-disabled]="chosen() <= 1 || null"
      [attr.aria-label]="'component.pagination.previous-page' | translate"
      (click)="changePage(chosen() - 1)"
    >
      <app-icon name="keyboard_arrow_left" />
    </button>
    @for (page of pages(); track $index) {
      @if (page > 0) {
        <button
          type="button"
          class="button"
          [class]="page === chosen() ? 'solid' : 'outline'"
          [attr.aria-current]="page === chosen() ? 'page' : null"
          [attr.aria-label]="'component.pagination.go-to-page' | translate: { page }"
          (click)="changePage(page)"
        >
          {{ page }}
        </button>
      } @else {
        <span class="self-center text-center" aria-hidden="true">…</span>
      }
    }
    <button
      type="button"
      class="button ghost"
      [attr.aria-disabled]="chosen() >= total() || null"
      [attr.aria-label]="'component.pagination.next-page' | translate"
      (click)="changePage(chosen() + 1)"
    >
      <app-icon name="keyboard_arrow_right" />
    </button>
  `,
  styles: `
    button,
    span {
      min-width: 2rem;
      max-width: 3rem;
      flex: 1;
      padding-inline: 0;
      font-size: 0.875rem;
    }
  `,
})
export class Pagination {
  readonly current = input(1);
  readonly total = input(1);
  readonly currentChange = output<number>();

  /** Ahead of `current` until the page has loaded. */
  protected readonly chosen = linkedSignal(() => this.current());
  protected readonly pages = computed(() => Pagination.getPages(this.current(), this.total()));

  /** The page numbers to offer, -1 where some are left out. */
  static getPages(current: number, total: number): number[] {
    if (total <= 7) return range(1, total);
    // Has to come before the next check, because page 4 of 8 meets both: it shows 1 2 3 4 5 … 8,
    // which keeps the following page 5 in reach.
    if (current < 5) return [...range(1, 5), ELLIPSIS, total];
    // The last five pages stay together: from page 6 of 10 on, the row is 1 … 6 7 8 9 10.
    if (current >= total - 4) return [1, ELLIPSIS, ...range(total - 4, total)];
    // Only reached from page 5 up to `total - 5`, so the neighbours never coincide with the first
    // or the last page. Page 5 of 10 gives 1 … 4 5 6 … 10.
    return [1, ELLIPSIS, current - 1, current, current + 1, ELLIPSIS, total];
  }

  /**
   * The arrows are only marked with `aria-disabled`, which does not stop a click, so the limits
   * are enforced here: on page 1 the previous arrow asks for 0 and nothing happens.
   */
  changePage(page: number): void {
    if (page < 1 || page > this.total()) return;
    // The arrows count from `chosen`, so two quick presses on next from page 3 ask for 4 and then
    // 5, even if 4 has not loaded yet.
    this.chosen.set(page);
    this.currentChange.emit(page);
  }
}
