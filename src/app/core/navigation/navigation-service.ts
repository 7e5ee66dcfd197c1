import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '../events/event-bus';
import { PageStack } from './page-stack';

/** Where the employee has been since the sign-in, oldest first, each address once. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private routesHistory: string[] = [];
  private hasBaseRoute = true;

  constructor() {
    this.pages.opening$.pipe(takeUntilDestroyed()).subscribe(({ page }) => this.record(page.url));
  }

  back(): void {
    if (this.previousRouteIsStruts()) void this.pages.back();
    else this.bus.publish('BACK_EVENT');
  }

  /** Never a page that has left the stack, such as the sign-in or the recap before an ending page. */
  getPreviousRouteUrl(): string | undefined {
    return this.routesHistory.slice(0, -1).findLast((url) => this.pages.has(url));
  }

  getCurrentRouteUrl(): string | undefined {
    return this.routesHistory.at(-1);
  }

  /** The page before this one is none of the app's own: the first address is where the app was entered. */
  previousRouteIsStruts(): boolean {
    return this.routesHistory.length <= (this.hasBaseRoute ? 2 : 1);
  }

  clearHistory(): void {
    this.routesHistory = [];
  }

  removeLastRouteUrlFromHistory(): void {
    this.routesHistory.pop();
  }

  setHasBaseRoute(hasBaseRoute: boolean): void {
    this.hasBaseRoute = hasBaseRoute;
  }

  /** Coming back to an address forgets all that followed it. */
  private record(address: string): void {
    const url = address.replace(/\/$/, '');
    const known = this.routesHistory.indexOf(url);
    this.routesHistory = [...this.routesHistory.slice(0, known < 0 ? undefined : known), url];
  }
}
