import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { SavingRoute } from './routes/saving-route';

const HOME = `/${SavingRoute.ROOT}`;

/** The pages that lie under the one on screen. */
@Injectable({ providedIn: 'root' })
export class PageStack {
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** Shows the page below as it was left. Under the first page of a sign-in lies nothing: then the home page opens. */
  async back({ animated = true } = {}): Promise<void> {
    const leaving = this.navigation.pop();
    // pop() has its navigation under way by now, but cannot be told how it should look.
    if (!animated) this.navigation.setDirection('back', false);
    if (await leaving) return;
    this.navigation.consumeTransition();
    if (this.router.url !== HOME) {
      await this.navigation.navigateRoot(HOME, { animated, replaceUrl: true });
    }
  }
}
