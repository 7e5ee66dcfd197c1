import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';

/** Remembers which pages of the app the employee has passed through; going back to one forgets those after it. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private routesHistory: readonly string[] = [];

  constructor() {
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(({ urlAfterRedirects }) => this.record(urlAfterRedirects.replace(/\/$/, '')));
  }

  /** The first route only leads into the app, so the page after it was not reached from within. */
  previousRouteIsStruts(): boolean {
    return this.routesHistory.length <= 2;
  }

  private record(url: string): void {
    const known = this.routesHistory.indexOf(url);
    const before = known < 0 ? this.routesHistory : this.routesHistory.slice(0, known);
    this.routesHistory = [...before, url];
  }
}
