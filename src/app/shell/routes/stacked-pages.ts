import { Directive, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageStack, type StackedPage } from '@core/navigation/page-stack';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

interface View {
  element: HTMLElement;
}

/** The members of Ionic's private `StackController` that decide how views are animated, reused and destroyed. */
interface IonicStack {
  navCtrl: { setDirection(direction: 'forward' | 'back', animated: boolean): void };
  views: View[];
  activeView?: View;
  getExistingView(): View | undefined;
  insertView(view: View): View[];
}

/** While an earlier page still slides in, Ionic leaves a new one in sight and to screen readers, beside the others. */
function hideUntilItsTurn(page: HTMLElement): void {
  page.classList.add('ion-page', 'ion-page-invisible');
  page.setAttribute('aria-hidden', 'true');
}

/**
 * Makes Ionic's outlet hold exactly the pages of `PageStack`. Left to itself it reuses a page whenever its address is
 * opened again: old lists, ticked boxes and live submit buttons would come back.
 */
@Directive({ selector: 'ion-router-outlet' })
export class StackedPages {
  constructor() {
    const { stackCtrl: ionic } = inject(IonRouterOutlet) as unknown as { stackCtrl: IonicStack };
    const stack = inject(PageStack);
    const views = new WeakMap<StackedPage, View>();

    stack.opening$.pipe(takeUntilDestroyed()).subscribe(({ page, move, animated }) => {
      ionic.navCtrl.setDirection(move === 'back' ? 'back' : 'forward', animated);
      ionic.getExistingView = () => views.get(page);
      ionic.insertView = (view) => {
        if (!views.has(page)) hideUntilItsTurn(view.element);
        views.set(page, view);
        ionic.activeView = view;
        ionic.views = stack.pages.flatMap((stacked) => views.get(stacked) ?? []);
        return [...ionic.views];
      };
    });
  }
}
