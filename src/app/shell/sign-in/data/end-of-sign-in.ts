/*
 * Decides whether a loaded employee may enter. `run` prepares home and fetches the messages; a
 * blocking one is published and ends the stream, otherwise `ask` is awaited and `welcome`
 * announces the sign-in and opens the next step. The caller must subscribe, or nothing after the
 * preparation happens.
 */
import { inject, Injectable } from '@angular/core';
import { ContributionService } from '@core/api/services/contribution-service';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { CmsMessage } from '@core/models/cms';
import { FeatureCode } from '@core/models/feature-code';
import { START_TIMEOUT } from '@core/startup/start-timeout';
import { catchError, EMPTY, from, map, Observable, of, switchMap, timeout } from 'rxjs';

/** What follows once the employee's record has loaded: the keeper's messages, then the login steps. */
@Injectable()
export class EndOfSignIn {
  private readonly bus = inject(EventBus);
  private readonly contributions = inject(ContributionService);
  private readonly steps = inject(LoginStepsService);
  private readonly user = inject(UserProvider);

  /** `ask` runs only for a sign-in that no message blocks, and is answered before any notice or page shows. */
  run(ask: () => Promise<void>): Observable<void> {
    this.steps.prepareHome();
    return this.getMessages().pipe(
      switchMap((messages) => {
        const blocking = messages.find(({ type }) => type === 'BLOCKING');
        if (!blocking) return from(ask()).pipe(map(() => this.welcome(messages)));
        this.bus.publish('NOTIFICATION', { content: blocking.content, action: 'CLOSE_APP' });
        // Completes without a value, so neither `ask` nor `welcome` runs and the employee stays
        // where they are.
        return EMPTY;
      }),
    );
  }

  private getMessages(): Observable<CmsMessage[]> {
    // A failure, a late answer or a missing list all end as an empty list: the sign-in then goes
    // on as if there were no message.
    return this.contributions.getMessages(this.user.requireEmployeeId(), null, FeatureCode.EP).pipe(
      timeout(START_TIMEOUT),
      map(({ items }) => items ?? []),
      catchError(() => of([])),
    );
  }

  private welcome(messages: readonly CmsMessage[]): void {
    const informative = messages.find(({ type }) => type === 'INFORMATIVE');
    if (informative) {
      this.bus.publish('NOTIFICATION', { content: informative.content, action: 'DEFAULT' });
    }
    // Published before the steps are set up and the first one opens, and not at all when a message
    // blocks.
    this.bus.publish('USER_AUTHENTIFIED');
    this.steps.initLoginSteps();
    void this.steps.navigateToNextRoute();
  }
}
