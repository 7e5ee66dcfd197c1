import { DestroyRef, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NEVER, Observable } from 'rxjs';

export interface HostPage {
  /** False while another page covers it, and once the caller is destroyed. */
  isInFront: () => boolean;
  /** Emits whenever a page, this one or another, comes to the front. */
  stackChanges$: Observable<unknown>;
}

/** The page that the calling component is, or is part of. A component in no page, as in a dialog, is always in front. */
export function injectHostPage(): HostPage {
  const destroyRef = inject(DestroyRef);
  const outlet = inject(IonRouterOutlet, { optional: true });
  // Ionic gives each page an ActivatedRoute of its own for life. Unlike the DOM, it also finds the page of a
  // component that is not attached yet.
  const route = outlet && inject(ActivatedRoute);
  return {
    isInFront: () =>
      !destroyRef.destroyed &&
      (!outlet || outlet.activatedComponentRef?.injector.get(ActivatedRoute) === route),
    stackChanges$: outlet?.stackWillChange ?? NEVER,
  };
}
