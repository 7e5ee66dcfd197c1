import { inject, Injectable } from '@angular/core';
import { ContributionStore } from '@features/content/public-sign-in';

/** What the keeper tells everybody before they sign in. */
@Injectable({ providedIn: 'root' })
export class LoginMessagesFacade {
  private readonly store = inject(ContributionStore);
  readonly authenticationMessages$ = this.store.select('authenticationMessages');

  /** Signing in does not depend on them: without an answer none are shown. */
  initMessages(): void {
    this.store.loadAuthenticationMessages().subscribe({ error: () => undefined });
  }
}
