import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { ControlsStore } from '@features/controls/public';
import {
  type BirthInformationVM,
  type EmployeeCompanyVM,
  EmployeeDetailsStore,
} from '@features/employee/public';
import { type BirthCityVM, type BirthDepartmentVM, SettingStore } from '@features/reference/public';
import { catchError, defer, filter, forkJoin, Observable, of, tap } from 'rxjs';

export const needsCertification = (failure: unknown): failure is HttpErrorResponse =>
  failure instanceof HttpErrorResponse &&
  failure.status === 403 &&
  ApiErrorHelper.getFirstErrorCode(failure) === 'body_certification_required';

/** The birth information and the lists of its form. A load or write sends when it is subscribed. */
@Injectable({ providedIn: 'root' })
export class BirthInformationFacade {
  private readonly settings = inject(SettingStore);
  private readonly employee = inject(EmployeeDetailsStore);
  private readonly controls = inject(ControlsStore);

  readonly countries$ = this.settings.select('countries').pipe(filter(({ length }) => length > 0));
  readonly countryLoadingError$ = this.settings.select('countriesLoadingError');
  readonly frenchDepartments$ = this.settings.select('frenchDepartments');
  readonly departmentCities$ = this.settings.select('departmentCities');
  readonly birthInformation$ = this.employee.select('birthInformation').pipe(filter(Boolean));
  readonly birthInformationToCertify$ = this.employee.select('birthInformationToCertify');
  readonly controlsStoreCertificationToken$ = this.controls.select('KYCCertificationToken');
  readonly company$ = this.employee.select('company').pipe(filter(Boolean));

  hasBirthInformation(): boolean {
    return this.employee.state.birthInformation !== null;
  }

  /** A token alone may come from an identity check made for another purpose. */
  hasCertifiedInformation(): boolean {
    return !!this.controls.state.KYCCertificationToken && !!this.employee.state.birthInformationToCertify;
  }

  /** Fails without countries or departments. Dates are "YYYY-MM-DD". */
  loadInitialFormData(departmentCode?: string, birthDate?: string): Observable<unknown> {
    return defer(() => {
      this.settings.patchState({ countries: [], countriesLoaded: false, frenchDepartments: [] });
      return forkJoin([
        this.settings.loadCountries(),
        this.loadFrenchDepartments(birthDate),
        this.loadFrenchCitiesForDepartment(departmentCode, birthDate),
      ]);
    });
  }

  loadFrenchDepartments(date?: string): Observable<BirthDepartmentVM[]> {
    return this.settings.loadFrenchDepartments(date);
  }

  /**
   * Drops the held cities first: they would give a city the code of another department. A failure gives no cities,
   * since one that is not listed can still be typed.
   */
  loadFrenchCitiesForDepartment(departmentCode?: string, date?: string): Observable<BirthCityVM[]> {
    return defer(() => {
      this.settings.patchState({ departmentCities: [] });
      return departmentCode ? this.settings.loadFrenchCitiesForDepartment(departmentCode, date) : of([]);
    }).pipe(catchError(() => of([])));
  }

  loadBirthInformation(): Observable<BirthInformationVM> {
    return this.employee.loadBirthInformation();
  }

  loadCompany(): Observable<EmployeeCompanyVM> {
    return this.employee.loadCompanies();
  }

  /** Sends the held certification token along. It is kept for another try unless it was used or refused. */
  updateBirthInformation(information: BirthInformationVM): Observable<unknown> {
    const dropToken = () => this.controls.patchState({ KYCCertificationToken: null });
    return defer(() =>
      this.employee.updateBirthInformation(information, this.controls.state.KYCCertificationToken),
    ).pipe(
      tap({
        next: dropToken,
        error: (failure) => {
          if (needsCertification(failure)) dropToken();
        },
      }),
    );
  }

  updateBirthInformationToCertify(information: BirthInformationVM | null): void {
    this.employee.updateBirthInformationToCertify(information);
  }
}
