import { Component, inject, output, signal } from '@angular/core';
import { LoginHelper } from '@core/auth/login-helper';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import { onEachVisit } from '@core/page/on-each-visit';
import { filter, finalize, map, Observable, switchMap, take, takeLast, tap } from 'rxjs';

/** Opens the identity service's page when a write of its page needs a proof, and hands the proof back. */
@Component({ selector: 'app-strong-authentication-manager-component', template: '', host: { hidden: '' } })
export class StrongAuthenticationManagerComponent {
  private readonly bus = inject(EventBus);
  private readonly login = inject(LoginHelper);

  readonly strongAuthenticationSuccess = output<string>();
  /** The identity service's page is loading or on screen. */
  readonly pending = signal(false);

  constructor() {
    // Only in the page in front: a covered one would open a second window and send the write twice.
    onEachVisit(() =>
      this.bus
        .of('STRONG_AUTHENTICATION_REQUIRED')
        .pipe(switchMap((requestId) => this.askForProof(requestId))),
    ).subscribe((proof) => this.strongAuthenticationSuccess.emit(proof));
  }

  /** Completes without a value when the employee gives up. */
  private askForProof(requestId: string): Observable<string> {
    const { auth, links } = AppEnvironment.config;
    // The identity service expects both values without encoding.
    const address = `${auth.strongAuthenticationUri}?requestId=${requestId}&redirect_uri=${links.finishPage}`;
    const page = this.login.openInAppBrowser(address, '_blank', 'location=no,toolbar=no');
    this.pending.set(true);
    return page.loadStart$.pipe(
      filter(({ url }) => url.startsWith(links.finishPage)),
      take(1),
      // Closing ends `loadStart$`, which must not end this stream before the proof has passed.
      takeLast(1),
      tap(() => page.close()),
      map(({ url }) => new URL(url).searchParams.get('strongAuthenticationProof') ?? ''),
      filter(Boolean),
      finalize(() => this.pending.set(false)),
    );
  }
}
