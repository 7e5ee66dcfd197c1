/*
 * Waits for the employee's record to load, then fetches the messages and acts on them. `watch` has
 * to be called once to start this, and it stops with the injector that provides the service. A
 * blocking message ends the way in; otherwise the sign-in is announced and the login steps begin.
 */
import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ContributionService } from '@core/api/services/contribution-service';
import { LoginStepsService } from '@core/auth/login-steps-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { CmsMessage } from '@core/models/cms';
import { FeatureCode } from '@core/models/feature-code';
import { EmployeeFacade } from '@features/employee/public';
import { catchError, filter, map, Observable, of, switchMap } from 'rxjs';

/** What follows once the employee's record is there: a word of the keeper, then the steps on the way in. */
@Injectable()
export class EndOfSignIn {
  private readonly bus = inject(EventBus);
  private readonly contributions = inject(ContributionService);
  /**
   * Handed to `takeUntilDestroyed`, which can find it by itself only in an injection context;
   * `watch` may be called outside one.
   */
  private readonly destroyed = inject(DestroyRef);
  private readonly employee = inject(EmployeeFacade);
  private readonly steps = inject(LoginStepsService);
  private readonly user = inject(UserProvider);

  /**
   * Each SUCCESS starts the messages afresh and drops a request still open from the one before.
   */
  watch(): void {
    this.employee.mobileLogInStatus$
      .pipe(
        filter((status) => status === 'SUCCESS'),
        switchMap(() => this.getMessages()),
        takeUntilDestroyed(this.destroyed),
      )
      .subscribe((messages) => this.welcome(messages));
  }

  private getMessages(): Observable<CmsMessage[]> {
    // Caught inside the inner stream: a failed request gives an empty list, and the outer
    // subscription lives on for a later SUCCESS.
    return this.contributions.getMessages(this.user.requireEmployeeId(), null, FeatureCode.EP).pipe(
      map(({ items = [] }) => items),
      catchError(() => of([])),
    );
  }

  private welcome(messages: readonly CmsMessage[]): void {
    // Looked for first, whatever its place in the list: with an informative and a blocking
    // message, only the blocking one is shown.
    const blocking = messages.find(({ type }) => type === 'BLOCKING');
    if (blocking) {
      this.bus.publish('NOTIFICATION', { content: blocking.content, action: 'CLOSE_APP' });
      // Leaves before `USER_AUTHENTIFIED`, so the steps are neither set up nor opened.
      return;
    }
    const informative = messages.find(({ type }) => type === 'INFORMATIVE');
    if (informative) {
      this.bus.publish('NOTIFICATION', { content: informative.content, action: 'DEFAULT' });
    }
    this.bus.publish('USER_AUTHENTIFIED');
    // The steps have to be set up before the first of them can be opened.
    this.steps.initLoginSteps();
    this.steps.navigateToNextRoute();
  }
}
