/*
 * Holds the parts of the employee's profile that are loaded on demand, each null until its load
 * succeeds. A load turns the answer into a view and passes it through one shared operator, which
 * rejects empty answers, asks again when a write has overtaken the request, stores the view and
 * reports failures. Writes go through the employee store's change method. For bank details and
 * addresses the caller must afterwards record what was sent; only the birth information update
 * does that itself.
 */
import type { HttpHeaders } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { acceptRecorded, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { Requests } from '@core/api/requests';
import { EmployeeService } from '@core/api/services/employee-service';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { AddressLines } from '@core/models/employee';
import type { BankDetailsUpdate, BirthInformation } from '@core/models/employee-details';
import { fresh } from '@core/store/held';
import { injectOutdated } from '@core/store/outdated-by-writes';
import type { CountryVM } from '@features/reference/public';
import { isEqual } from 'es-toolkit/predicate';
import { filter, map, Observable, OperatorFunction, pipe, tap, throwIfEmpty } from 'rxjs';
import { AddressFactory } from '../builders/address-factory';
import { BankDetailsFactory } from '../builders/bank-details-factory';
import { BirthInformationFactory } from '../builders/birth-information-factory';
import { CompanyFactory } from '../builders/company-factory';
import type { AddressVM } from '../models/address';
import type { BankDetailsVM } from '../models/bank-details';
import type { BirthInformationVM } from '../models/birth-information';
import type { EmployeeCompanyVM } from '../models/company';
import { PerSignInStore } from './per-sign-in-store';

export interface EmployeeDetailsState {
  bankDetails: BankDetailsVM | null;
  taxAddress: AddressVM | null;
  birthInformation: BirthInformationVM | null;
  /** Entered, and waiting for an identity document. */
  birthInformationToCertify: BirthInformationVM | null;
  company: EmployeeCompanyVM | null;
}

const INITIAL_STATE: EmployeeDetailsState = {
  bankDetails: null,
  taxAddress: null,
  birthInformation: null,
  birthInformationToCertify: null,
  company: null,
};

/**
 * What is loaded of the employee on demand. Nothing is sent before somebody subscribes. A failed load raises the
 * page-unavailable notice and completes without a value; a failed write reaches its caller.
 */
@Injectable({ providedIn: 'root' })
export class EmployeeDetailsStore extends PerSignInStore<EmployeeDetailsState> {
  private readonly service = inject(EmployeeService);
  private readonly addressFactory = inject(AddressFactory);
  private readonly requests = inject(Requests);
  /**
   * Shared by the loads: a signal here means that an answer still under way may be older than the
   * last write.
   */
  private readonly outdated$ = injectOutdated('profile');

  constructor() {
    super(INITIAL_STATE);
  }

  loadBankDetails(): Observable<BankDetailsVM> {
    return this.service
      .getBankDetails(this.employeeId)
      .pipe(map(BankDetailsFactory.buildBankDetailsVM), this.keep('bankDetails'));
  }

  putBankDetails(body: BankDetailsUpdate, headers?: HttpHeaders): Observable<unknown> {
    return this.employeeStore.change(this.service.putBankDetails(this.employeeId, body, headers));
  }

  /**
   * Builds on the view held so far, so call it only once the write has been accepted.
   */
  updateBankDetails(sent: BankDetailsUpdate, country?: CountryVM | null): void {
    this.patchState({
      bankDetails: BankDetailsFactory.updateBankDetailsVM(this.state.bankDetails, sent, country),
    });
  }

  putAddressData(body: AddressLines, headers?: HttpHeaders): Observable<unknown> {
    return this.employeeStore.change(this.service.putAddressesDetails(this.employeeId, body, headers));
  }

  loadTaxAddress(): Observable<AddressVM> {
    return this.service.getCurrentTaxAddress(this.employeeId).pipe(
      map((address) => this.addressFactory.buildAddressVMFromTaxAddress(address)),
      this.keep('taxAddress'),
    );
  }

  putTaxAddress(body: AddressLines): Observable<unknown> {
    return this.employeeStore.change(this.service.putTaxAddress(this.employeeId, body));
  }

  updateTaxAddress(sent: AddressLines, country?: CountryVM | null): void {
    // Unlike the bank details, the new view is made from the sent address and country alone;
    // nothing of the previous view is carried over.
    this.patchState({ taxAddress: this.addressFactory.updateTaxAddressVM(sent, country) });
  }

  loadBirthInformation(): Observable<BirthInformationVM> {
    // The order matters: the filter comes before the tap, so an unexpected empty answer never gets
    // into the user's record. It ends the stream without a value, which keep then turns into a
    // failure.
    return this.service.getCurrentBirthInformation(this.employeeId).pipe(
      // Only who is asked for their birth details may have none.
      filter((information) => this.user.hasMissingBirthInformation() || !ObjectUtils.isEmpty(information)),
      tap((information) => this.user.updateUserBirthInformation(information)),
      map(BirthInformationFactory.buildBirthInformationVM),
      this.keep('birthInformation'),
    );
  }

  updateBirthInformation(view: BirthInformationVM, certificationToken?: string | null): Observable<unknown> {
    // Built once, because the same body is sent and later compared with what is saved.
    const body = BirthInformationFactory.buildBirthInformationFromVM(view);
    // The lookup is passed as a function, so no second request is made unless it is called.
    const request = this.service.updateBirthInformation(this.employeeId, body, certificationToken).pipe(
      acceptUnreadableAnswer,
      acceptRecorded(() => this.findBirthInformation(body)),
    );
    return this.employeeStore.change(request).pipe(
      tap(() => {
        // Both steps wait for the accepted write: the view becomes the held one, and the warning
        // that asked for these details goes.
        this.patchState({ birthInformation: view });
        this.employeeStore.dropWarnings('MISSING_BIRTH_INFORMATION');
      }),
    );
  }

  /**
   * Passing null clears the waiting details. The confirmed birth information is a separate field
   * and stays untouched.
   */
  updateBirthInformationToCertify(birthInformationToCertify: BirthInformationVM | null): void {
    this.patchState({ birthInformationToCertify });
  }

  loadCompanies(): Observable<EmployeeCompanyVM> {
    return this.service
      .getCompaniesCurrent(this.employeeId)
      .pipe(map(CompanyFactory.buildCompanyVM), this.keep('company'));
  }

  /** Sent again, details that are already saved would have to be certified: the API takes them for a new change. */
  private findBirthInformation(sent: BirthInformation): Observable<unknown> {
    // Both sides go through the same builder, so differences that do not show in the view are
    // ignored. Emits only if the saved details equal the sent ones; otherwise it completes without
    // a value.
    const { buildBirthInformationVM: read } = BirthInformationFactory;
    return this.service
      .getCurrentBirthInformation(this.employeeId)
      .pipe(filter((saved) => isEqual(read(saved), read(sent))));
  }

  /** An empty answer counts as a failure. One that a change has overtaken is asked for anew. */
  private keep<K extends keyof EmployeeDetailsState>(
    field: K,
  ): OperatorFunction<EmployeeDetailsState[K], NonNullable<EmployeeDetailsState[K]>> {
    // A null view is filtered out, which leaves the stream empty, and an empty stream becomes an
    // error. A load that never emitted ends the same way.
    const requireView = pipe(
      filter((view: EmployeeDetailsState[K]) => view !== null),
      throwIfEmpty(() => new Error(`The answer for ${field} is empty`)),
    );
    // The check for an empty answer is inside the load that can be repeated, so it applies to each
    // attempt. The state is written only after that, and the failure report comes last so that it
    // covers every error above it.
    return (load) =>
      fresh(() => load.pipe(requireView), this.outdated$).pipe(
        tap((view) => this.patchState({ [field]: view })),
        this.requests.reportFailure('unavailable', 'error.page.not-available'),
      );
  }
}
