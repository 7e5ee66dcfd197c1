import { inject, Injectable } from '@angular/core';
import { BankDetailsFactory, type BankDetailsVM, EmployeeDetailsFacade } from '@features/employee/public';
import { SettingFacade } from '@features/reference/public';
import { combineLatest, distinctUntilChanged, EMPTY, map, Observable } from 'rxjs';
import { StrongAuthFacade } from '../strong-authentication/data/strong-auth-facade';
import { ProfileStore } from './profile-store';

/** The part of `ProfileFacade` for the bank account. */
@Injectable({ providedIn: 'root' })
export class ProfileBank {
  private readonly store = inject(ProfileStore);
  private readonly details = inject(EmployeeDetailsFacade);
  private readonly settings = inject(SettingFacade);
  private readonly strongAuth = inject(StrongAuthFacade);

  /** The recorded details, once the countries and currencies are there too; again only for a new record. */
  readonly bankDetailsData$ = combineLatest([
    this.details.bankDetails$,
    this.settings.countries$,
    this.settings.currencies$,
  ]).pipe(
    map(([bankDetails]) => bankDetails),
    distinctUntilChanged(),
  );

  /** Drops the details being edited. */
  readonly loadBankDetails = (): Observable<BankDetailsVM> => {
    this.store.patchState({ updateBankDetailsData: null });
    return this.details.loadBankDetails();
  };

  /** The dry request. Each of the two requests sends the details then being edited, and nothing without any. */
  readonly putBankDetails = (): Observable<unknown> => {
    this.strongAuth.init((headers) => {
      const body = BankDetailsFactory.buildBankDetailsUpdate(this.store.state.updateBankDetailsData);
      return body ? this.details.putBankDetails(body, headers) : EMPTY;
    });
    return this.strongAuth.doDryRequest();
  };
}
