import { Directive, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type ActivatedRoute, NavigationSkipped, Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { pendingDirection } from './pending-direction';

/** The part of the kit's page stack that decides whether a page is shown again. */
interface KitStack {
  views: readonly unknown[];
  getActiveView(): unknown;
  getExistingView(route: ActivatedRoute): unknown;
}

/**
 * The kit shows a page again whenever its address is opened while it still lies in the stack: old lists, ticked
 * boxes and live submit buttons would come back. Here only going back does that, to the nearest such page; opening
 * an address always builds its page anew.
 */
@Directive({ selector: 'ion-router-outlet' })
export class FreshPages {
  constructor() {
    const { stackCtrl: stack } = inject(IonRouterOutlet) as unknown as { stackCtrl: KitStack };
    const kit = Object.getPrototypeOf(stack) as KitStack;
    const navigation = inject(NavController);

    // Opening the address that is open already leads nowhere, but the kit would lend its direction to the next one.
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (event instanceof NavigationSkipped) navigation.consumeTransition();
      });

    stack.getExistingView = (route) => {
      if (pendingDirection(navigation) !== 'back') return undefined;
      const below = stack.views.filter((view) => view !== stack.getActiveView()).reverse();
      return kit.getExistingView.call(Object.create(stack, { views: { value: below } }), route);
    };
  }
}
