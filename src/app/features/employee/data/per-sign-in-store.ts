import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { ObservableStore } from '@core/store/observable-store';
import { filter } from 'rxjs';
import { EmployeeStore } from './employee-store';

/** A part of the employee's record that is kept out of the sign-in's bundle, and is reset with `EmployeeStore`. */
export abstract class PerSignInStore<S extends object> extends ObservableStore<S> {
  protected readonly user = inject(UserProvider);
  protected readonly employeeStore = inject(EmployeeStore);

  protected constructor(initialState: S) {
    super(initialState);
    this.employeeStore
      .select('mobileEmployeeAuthInfoLoadStatus')
      .pipe(
        filter((status) => status === 'NOT_LOADED'),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.setState(initialState));
  }

  protected get employeeId(): string {
    return this.user.requireEmployeeId();
  }
}
