import { inject, Injectable, Type, ViewContainerRef } from '@angular/core';

/** The overlays that features keep above every page, from the first visit of a page that raises them until a restart. */
@Injectable({ providedIn: 'root' })
export class FeatureOverlays {
  private readonly mounted = new Set<Type<unknown>>();
  private host?: ViewContainerRef;

  /** Called by the root page, before the first navigation. */
  attachTo(host: ViewContainerRef): void {
    this.host = host;
  }

  mount(overlay: Type<unknown>): void {
    if (this.mounted.has(overlay)) return;
    if (!this.host) throw new Error('The root page has no outlet for overlays');
    this.host.createComponent(overlay);
    this.mounted.add(overlay);
  }
}

/**
 * A guard for the pages that raise an overlay, or for their parent route. It loads and mounts the overlay
 * before the page is created, so an overlay that subscribes in its constructor misses no event.
 */
export const mountOverlay = (load: () => Promise<Type<unknown>>) => async (): Promise<true> => {
  const overlays = inject(FeatureOverlays);
  overlays.mount(await load());
  return true;
};
