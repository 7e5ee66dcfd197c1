import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CanDeactivateFn, Route, Router, RoutesRecognized } from '@angular/router';
import { deepestOf } from '@core/navigation/page-stack';

/** Puts leave guards on every page, also on those of features that load later. */
@Injectable({ providedIn: 'root' })
export class GlobalRouteGuardService {
  private readonly events$ = inject(Router).events.pipe(takeUntilDestroyed());

  enableCanDeactivateGlobalGuards(guards: readonly CanDeactivateFn<unknown>[]): void {
    this.events$.subscribe((event) => {
      if (!(event instanceof RoutesRecognized)) return;
      const { routeConfig } = deepestOf(event.state.root);
      if (routeConfig) this.ensureCanDeactivateGuards(routeConfig, guards);
    });
  }

  /** Route objects outlive a restart of the app: no guard is added twice. */
  ensureCanDeactivateGuards(route: Route, guards: readonly CanDeactivateFn<unknown>[]): void {
    const present = (route.canDeactivate ??= []) as unknown[];
    present.push(...guards.filter((guard) => !present.includes(guard)));
  }
}
