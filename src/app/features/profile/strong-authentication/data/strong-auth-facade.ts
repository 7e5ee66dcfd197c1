import { inject, Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { type ProtectedRequest, StrongAuthStore } from './strong-auth-store';

/**
 * Sends a write twice: first without a proof, which the API refuses with a request id, then with the proof that
 * `app-strong-authentication-manager-component` gets for that id.
 */
@Injectable({ providedIn: 'root' })
export class StrongAuthFacade {
  private readonly store = inject(StrongAuthStore);

  init(request: ProtectedRequest): void {
    this.store.setRequest(request);
  }

  /** Gives null when the API asks for a proof; any other refusal is a failure. */
  doDryRequest(): Observable<unknown> {
    return this.store.doDryRequest();
  }

  doFinalRequest(proof: string): Observable<unknown> {
    return this.store.doFinalRequest(proof);
  }
}
