/*
 * Turns one media query into a yes or no that feeds both a signal, for callers that ask, and the
 * event bus, for those that listen. Creating the provider starts the announcements, and the first
 * ones go out during construction, so a later subscriber should ask for the current size instead
 * of waiting for an event.
 */
import { BreakpointObserver } from '@angular/cdk/layout';
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { distinctUntilChanged, map } from 'rxjs';
import { EventBus } from '../events/event-bus';
import { ContextProvider } from './context-provider';

const TABLET = '(min-width: 768px)';
const ORIENTATIONS = ['(orientation: portrait)', '(orientation: landscape)'];

/** The viewport's size class, backed by signals. */
@Injectable({ providedIn: 'root' })
export class MediaProvider {
  private readonly context = inject(ContextProvider);
  private readonly screen = inject(BreakpointObserver);
  private readonly tablet$ = this.screen.observe(TABLET).pipe(
    map(({ matches }) => matches),
    distinctUntilChanged(),
  );
  /**
   * `requireSync` holds because the observer emits the current state on subscription; without a
   * value at that moment toSignal would throw.
   */
  private readonly tablet = toSignal(this.tablet$, { requireSync: true });

  constructor() {
    const bus = inject(EventBus);
    this.tablet$.pipe(takeUntilDestroyed()).subscribe((tablet) => {
      // The two queries meet without overlap in whole pixels: 767 gives `xs`, 768 gives `md`.
      const active = tablet
        ? { mqAlias: 'md', mediaQuery: TABLET }
        : { mqAlias: 'xs', mediaQuery: '(max-width: 767px)' };
      bus.publish('MEDIA_CHANGE', [active]);
    });
    this.screen
      .observe(ORIENTATIONS)
      .pipe(takeUntilDestroyed())
      .subscribe((state) => bus.publish('ORIENTATION_CHANGE', state));
  }

  /** The app has no desktop layout, however wide the window; components shared with the web front check this. */
  isDesktop(): boolean {
    return false;
  }

  isTablet(): boolean {
    return this.tablet();
  }

  isMobile(): boolean {
    // The exact opposite of isTablet, so one of the two is true at each width.
    return !this.tablet();
  }

  isEdge(): boolean {
    return this.context.isEdge;
  }

  isAppMobile(): boolean {
    // Tells whether the code runs in the phone app, whatever the width; a tablet can answer yes
    // here and no to isMobile.
    return this.context.isAppMobile === true;
  }
}
