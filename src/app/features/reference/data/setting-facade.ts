/*
 * Gives pages a narrower view of SettingStore: streams of the parts they read, and the loads that
 * fill them. The two are separate: subscribing to a stream sends no request, so a load must be
 * subscribed as well. The state itself stays in the store.
 */
import { inject, Injectable } from '@angular/core';
import type { Currency } from '@core/models/reference-data';
import { startWhen } from '@core/store/start-when';
import { distinctUntilChanged, filter, map, Observable, of } from 'rxjs';
import type { CountryVM, CustomerKnowledgeRepositories } from '../models/setting';
import { SettingStore } from './setting-store';

/** The reference data for pages. A load sends when it is subscribed and passes its failure on, for `loadOnVisit`. */
@Injectable({ providedIn: 'root' })
export class SettingFacade {
  private readonly store = inject(SettingStore);

  /**
   * clearCache sets this field to null; the filter holds that back, so readers go on with their
   * last lists.
   */
  readonly customerKnowledgeRepositories$ = this.store
    .select('customerKnowledgeRepositories')
    .pipe(filter((lists) => lists !== null));

  /**
   * distinctUntilChanged compares references, so a patch of another field does not give the same
   * list again.
   */
  readonly countries$ = this.store.state$.pipe(
    startWhen(({ countriesLoaded }) => countriesLoaded),
    map(({ countries }) => countries),
    distinctUntilChanged(),
  );

  readonly currencies$ = this.store.state$.pipe(
    startWhen(({ currenciesLoaded }) => currenciesLoaded),
    map(({ currencies }) => currencies),
    distinctUntilChanged(),
  );

  readonly countriesLoaded$ = this.store.select('countriesLoaded').pipe(filter((isLoaded) => isLoaded));

  loadCustomerKnowledgeRepositories(): Observable<CustomerKnowledgeRepositories> {
    return this.store.loadCustomerKnowledgeRepositories();
  }

  /** Gives the held countries once a load has succeeded. */
  loadCountries(): Observable<CountryVM[]> {
    // Decided at the call, not at the subscription. A failed load sets the flag to false, so the
    // next call asks the API again.
    return this.store.areCountriesLoaded() ? of(this.store.state.countries) : this.store.loadCountries();
  }

  /**
   * Unlike the countries, the currencies are asked for again even when they are held.
   */
  loadCurrencies(): Observable<Currency[]> {
    return this.store.loadCurrencies();
  }

  getCountryFromId(countryId: string | null | undefined): CountryVM | null | undefined {
    return this.store.getCountryFromId(countryId);
  }
}
