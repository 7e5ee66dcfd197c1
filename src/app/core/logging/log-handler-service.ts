/*
 * Posts the navigation log that a VIEW event carries, provided that an employee is known and the
 * previous route does not rule it out. Listening starts in the constructor, so the service has to
 * be injected before the first event.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { LogData } from '../analytics/trace';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { NavigationService } from '../navigation/navigation-service';
import { LogService } from './log-service';

/** Tells the keeper which pages the employee reaches. */
@Injectable({ providedIn: 'root' })
export class LogHandlerService {
  private readonly user = inject(UserProvider);
  private readonly navigation = inject(NavigationService);
  private readonly logService = inject(LogService);

  constructor() {
    inject(EventBus)
      .of('VIEW')
      .pipe(takeUntilDestroyed())
      .subscribe(({ logData }) => this.log(logData));
  }

  private log({ navigationLog, forceNavigationLog }: LogData = {}): void {
    const employeeId = this.user.getEmployeeId();
    if (!navigationLog || !employeeId) return;
    if (this.navigation.previousRouteIsStruts() && !forceNavigationLog) return;
    // The empty handler keeps a failed post from becoming an unhandled RxJS error, which the
    // logging setup would pass to the `ErrorHandler`.
    this.logService.postNavigationLog(employeeId, navigationLog).subscribe({ error: () => undefined });
  }
}
