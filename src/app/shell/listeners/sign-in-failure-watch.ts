import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginHelper } from '@core/auth/login-helper';
import { LoggerService } from '@core/logging/logger-service';
import { EmployeeFacade } from '@features/employee/data/employee-facade';
import { filter } from 'rxjs';

/** An employee whose record does not load cannot use the app: the notice's button starts it again. */
@Injectable({ providedIn: 'root' })
export class SignInFailureWatch {
  constructor() {
    const employee = inject(EmployeeFacade);
    const login = inject(LoginHelper);
    const logger = inject(LoggerService);
    employee.mobileLogInStatus$
      .pipe(
        filter((status) => status === 'ERROR'),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        logger.error('Error during getting user me', employee.getLoadErrorMessage());
        login.failToLogIn();
      });
  }
}
