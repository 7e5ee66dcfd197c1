/*
 * Loads reference data from the API, shapes it with the builders and holds the result in one
 * shared state. Archived rates, websites and languages are answered from the state when they are
 * held; the other loads ask again at each call. Countries and currencies also record success or
 * failure in flags. The loads that end in keepLatest store an answer only if no later load of the
 * same field has begun, as answers may arrive in another order than their requests.
 */
import { inject, Injectable } from '@angular/core';
import { EmployeeService } from '@core/api/services/employee-service';
import { SettingService } from '@core/api/services/setting-service';
import { ContextProvider } from '@core/context/context-provider';
import type { Currency, LanguageRecord } from '@core/models/reference-data';
import { ObservableStore } from '@core/store/observable-store';
import { defer, map, MonoTypeOperatorFunction, Observable, of, tap } from 'rxjs';
import { KycFactory } from '../builders/kyc-factory';
import {
  buildCity,
  buildCountry,
  buildDepartment,
  SettingViewModel,
  sortByLabel,
  withName,
} from '../builders/setting-view-model';
import { WebsiteFactory } from '../builders/website-factory';
import type {
  ArchiveTaxesVm,
  BirthCityVM,
  BirthDepartmentVM,
  CountryVM,
  CustomerKnowledgeRepositories,
  IdentityDocumentOption,
  WebsiteLinks,
} from '../models/setting';

export interface SettingState {
  archiveTaxes: ArchiveTaxesVm | null;
  initPageUnavailable: boolean;
  /** The archived rates have arrived once. */
  initPageDone: boolean;
  /** In alphabetical order. */
  countries: CountryVM[];
  /**
   * False again after a failed load, even though countries keeps the list of an earlier one.
   */
  countriesLoaded: boolean;
  countriesLoadingError: boolean;
  frenchDepartments: BirthDepartmentVM[];
  departmentCities: BirthCityVM[];
  customerKnowledgeRepositories: CustomerKnowledgeRepositories | null;
  /**
   * For the country asked for last; the state does not say which one that is.
   */
  selectedCountryIdentityDocuments: IdentityDocumentOption[];
  /** In alphabetical order. */
  currencies: Currency[];
  currenciesLoaded: boolean;
  currenciesLoadingError: boolean;
  websiteLinks: WebsiteLinks | null;
  languages: LanguageRecord[];
}

const INITIAL_STATE: SettingState = {
  archiveTaxes: null,
  initPageUnavailable: false,
  initPageDone: false,
  countries: [],
  countriesLoaded: false,
  countriesLoadingError: false,
  frenchDepartments: [],
  departmentCities: [],
  customerKnowledgeRepositories: null,
  selectedCountryIdentityDocuments: [],
  currencies: [],
  currenciesLoaded: false,
  currenciesLoadingError: false,
  websiteLinks: null,
  languages: [],
};

/** The reference data. A load sends when it is subscribed, gives what it built, and passes its failure on. */
@Injectable({ providedIn: 'root' })
export class SettingStore extends ObservableStore<SettingState> {
  private readonly service = inject(SettingService);
  private readonly employeeService = inject(EmployeeService);
  private readonly context = inject(ContextProvider);
  private readonly viewModel = inject(SettingViewModel);
  private readonly kycFactory = inject(KycFactory);
  /**
   * The token of the load subscribed last, by the field it fills. An entry is replaced by the next
   * load and not removed when a load ends.
   */
  private readonly latestLoads = new Map<keyof SettingState, symbol>();

  constructor() {
    super(INITIAL_STATE);
  }

  getArchiveTaxes(): Observable<ArchiveTaxesVm> {
    // Checked when the method is called. After clearCache the field is null and the API is asked
    // again, while initPageDone stays true.
    if (this.state.archiveTaxes) return of(this.state.archiveTaxes);
    return this.service.getArchiveTaxes().pipe(
      map(({ items }) => this.viewModel.buildArchiveTaxesVm(items)),
      tap((archiveTaxes) => this.patchState({ archiveTaxes, initPageDone: true })),
    );
  }

  loadCountries(): Observable<CountryVM[]> {
    // Records without a name are dropped before the sort, which compares labels. The language is
    // read when the answer arrives, so a later change of language does not reorder the held list.
    return this.service.getCountries().pipe(
      map(({ items }) => sortByLabel(withName(items).map(buildCountry), this.context.currentLanguage)),
      tap({
        next: (countries) =>
          this.patchState({ countries, countriesLoaded: true, countriesLoadingError: false }),
        // tap only watches, so the failure still reaches the subscriber. The flag set to false
        // makes the facade's next loadCountries send a new request.
        error: () => this.patchState({ countriesLoaded: false, countriesLoadingError: true }),
      }),
    );
  }

  areCountriesLoaded(): boolean {
    return this.state.countriesLoaded;
  }

  /** Null while no country is held. */
  getCountryFromId(countryId: string | null | undefined): CountryVM | null | undefined {
    const { countries } = this.state;
    // An id that matches none of the held countries gives undefined, which a caller can tell from
    // null.
    return countries.length ? countries.find(({ id }) => id === countryId) : null;
  }

  loadCurrencies(): Observable<Currency[]> {
    return this.service.getCurrencies().pipe(
      map(({ items }) => sortByLabel(withName(items), this.context.currentLanguage)),
      tap({
        next: (currencies) =>
          this.patchState({ currencies, currenciesLoaded: true, currenciesLoadingError: false }),
        // The list is not touched, so currencies from an earlier load stay in the state beside the
        // error flag.
        error: () => this.patchState({ currenciesLoaded: false, currenciesLoadingError: true }),
      }),
    );
  }

  loadCustomerKnowledgeRepositories(): Observable<CustomerKnowledgeRepositories> {
    return this.employeeService.getKycValues().pipe(
      map((answer) => this.viewModel.buildCustomerKnowledgeRepositories(answer)),
      this.keepLatest('customerKnowledgeRepositories'),
    );
  }

  loadCountryIdentityDocuments(countryId: string): Observable<IdentityDocumentOption[]> {
    return this.service.getIdentityDocuments(countryId).pipe(
      map(({ items }) => this.kycFactory.buildIdentityDocuments(items)),
      this.keepLatest('selectedCountryIdentityDocuments'),
    );
  }

  /** Those that existed at the date, "YYYY-MM-DD". */
  loadFrenchDepartments(date?: string | null): Observable<BirthDepartmentVM[]> {
    return this.service.getFrenchDepartments(date).pipe(
      map(({ items }) => withName(items).map(buildDepartment)),
      this.keepLatest('frenchDepartments'),
    );
  }

  loadFrenchCitiesForDepartment(departmentId: string, date?: string | null): Observable<BirthCityVM[]> {
    // If 44 is asked for and then 69, a late answer for 44 must not replace the cities of 69. The
    // field holds no department id to check that by, so keepLatest goes by the order of the loads.
    return this.service.getFrenchCitiesForDepartment(departmentId, date).pipe(
      map(({ items }) => withName(items).map(buildCity)),
      this.keepLatest('departmentCities'),
    );
  }

  loadWebsites(): Observable<WebsiteLinks> {
    // The stored object counts as held even if none of its links was found, so later calls do not
    // ask again.
    if (this.state.websiteLinks) return of(this.state.websiteLinks);
    return this.service.retrieveWebsites().pipe(
      map(({ items }) => WebsiteFactory.buildWebsiteLinks(items)),
      this.keepLatest('websiteLinks'),
    );
  }

  loadLanguages(): Observable<LanguageRecord[]> {
    // An empty list does not count as held, so after an empty answer the next call asks again.
    if (this.state.languages.length) return of(this.state.languages);
    return this.service.retrieveLanguages().pipe(
      map(({ items }) => items),
      this.keepLatest('languages'),
    );
  }

  /** Drops the archived rates and the answer lists. Readers of `SettingFacade` keep the lists that they have. */
  clearCache(): void {
    // Null, not an empty object, is what getArchiveTaxes takes as a reason to ask again. The other
    // fields keep their data.
    this.patchState({ archiveTaxes: null, customerKnowledgeRepositories: null });
  }

  /** Stores the answer unless a later load of the same field has started. */
  private keepLatest<K extends keyof SettingState, T extends SettingState[K]>(
    field: K,
  ): MonoTypeOperatorFunction<T> {
    // defer runs its function at each subscription, so a load counts as started when it is
    // subscribed and not when its method is called.
    return (load) =>
      defer(() => {
        // Two symbols with the same description still differ, so subscriptions to the same field
        // cannot be mistaken for each other.
        const own = Symbol(field);
        this.latestLoads.set(field, own);
        return load.pipe(
          tap((value) => {
            // An overtaken load skips the patch but still gives its value to its own subscriber.
            // The token outlives a failure, so an older answer stays out of the state even if the
            // newer load has failed.
            if (this.latestLoads.get(field) === own) this.patchState({ [field]: value });
          }),
        );
      });
  }
}
