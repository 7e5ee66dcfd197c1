/*
 * Keeps the state of the one tour that the whole app shares: the step and whether it runs. A page
 * calls `configure` before it starts the tour, and the items follow the two read-only signals.
 */
import { DOCUMENT, inject, Injectable, signal } from '@angular/core';
import { ValueOf, valueSet } from '@core/models/value-set';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';

export const UiTourPlacement = valueSet(
  'LEFT_START',
  'LEFT_END',
  'TOP_START',
  'TOP_END',
  'RIGHT_START',
  'RIGHT_END',
  'BOTTOM_START',
  'BOTTOM_END',
);
export type UiTourPlacement = ValueOf<typeof UiTourPlacement>;

/** Highlights the `app-ui-tour-item`s of a page one after the other. */
@Injectable({ providedIn: 'root' })
export class UiTour {
  private readonly document = inject(DOCUMENT);
  private readonly step = signal(0);
  private readonly isRunning = signal(false);
  /**
   * Until `configure` is called, `next` ends the tour at once, as 0 + 1 is not below 0.
   */
  private size = 0;

  readonly current = this.step.asReadonly();
  readonly active = this.isRunning.asReadonly();

  configure(items: readonly unknown[]): void {
    this.size = items.length;
  }

  start(): void {
    this.goTo(0);
  }

  startOnFirstVisit(route: string): void {
    const visited = StorageHelper.getJsonLocalStorage<Record<string, boolean>>(StorageKey.VISITED_ROUTE);
    if (visited[route] === true) return;
    // Saved before the start, so a tour left halfway does not come back; the spread keeps the
    // other routes.
    StorageHelper.setJsonLocalStorage(StorageKey.VISITED_ROUTE, { ...visited, [route]: true });
    this.start();
  }

  /**
   * Does not check the index; `next` and `prev` do so before they call.
   */
  goTo(index: number): void {
    this.step.set(index);
    this.resume();
  }

  next(): void {
    if (this.current() + 1 < this.size) this.goTo(this.current() + 1);
    else this.end();
  }

  prev(): void {
    if (this.current() > 0) this.goTo(this.current() - 1);
    else this.end();
  }

  resume(): void {
    this.isRunning.set(true);
    for (const bar of this.headerBars()) bar.setAttribute('style', 'z-index: 0 !important');
  }

  /**
   * Keeps the step, unlike `end`, so `resume` goes on from the same item.
   */
  pause(): void {
    this.isRunning.set(false);
    for (const bar of this.headerBars()) bar.removeAttribute('style');
  }

  end(): void {
    this.pause();
    this.step.set(0);
  }

  /** The web front's header and the bar after it, which would cover a highlighted item. */
  private headerBars(): Element[] {
    // Acts only on exactly one match; with none or several, no bar is touched. A header without a
    // next sibling is returned alone.
    const [header, ...others] = this.document.querySelectorAll('.header-kvo-top');
    return header && !others.length ? [header, header.nextElementSibling].filter((bar) => bar !== null) : [];
  }
}
