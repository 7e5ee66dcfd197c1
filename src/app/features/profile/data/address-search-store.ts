/*
 * Holds the street and city suggestions for an address being typed. Each load maps the answer to
 * plain results and patches its own half of the state, so streets and cities can be searched side
 * by side without cancelling each other. The loads return nothing; callers follow the state
 * instead.
 */
import { inject, Injectable } from '@angular/core';
import { reportBugs } from '@core/api/report-bugs';
import { AddressSearchService } from '@core/api/services/address-search-service';
import type { AddressSearchAnswer } from '@core/models/reference-data';
import { ObservableStore } from '@core/store/observable-store';
import { map, Observable, Subscription } from 'rxjs';
import type { AddressSearchResult } from '../models/address-search-result';

export interface AddressSearchState {
  streets: AddressSearchResult[];
  streetsLoaded: boolean;
  streetsLoadingError: boolean;
  cities: AddressSearchResult[];
  citiesLoaded: boolean;
  citiesLoadingError: boolean;
}

const INITIAL_STATE: AddressSearchState = {
  streets: [],
  streetsLoaded: false,
  streetsLoadingError: false,
  cities: [],
  citiesLoaded: false,
  citiesLoadingError: false,
};

/**
 * An answer without `features` gives an empty list. `||` turns an empty string as well as a
 * missing value into null, so readers have one case for "no street" and one for "no house number".
 */
const streetsOf = ({ features }: AddressSearchAnswer): AddressSearchResult[] =>
  (features ?? []).map(({ properties: { label, name, postcode, city, context, street, housenumber } }) => ({
    label,
    name,
    postcode,
    city,
    context,
    street: street || null,
    housenumber: housenumber || null,
  }));

/**
 * Results are mapped one to one, so two hits with the same city and postcode stay two entries.
 */
const citiesOf = ({ features }: AddressSearchAnswer): AddressSearchResult[] =>
  (features ?? []).map(({ properties: { postcode, city } }) => ({ postcode, city }));

/** The suggestions of the address form. A newer search cancels the older; a failed one keeps the last list. */
@Injectable({ providedIn: 'root' })
export class AddressSearchStore extends ObservableStore<AddressSearchState> {
  private readonly service = inject(AddressSearchService);
  private streetSearch?: Subscription;
  private citySearch?: Subscription;

  constructor() {
    super(INITIAL_STATE);
  }

  loadStreets(text: string): void {
    this.searchStreets(this.service.getStreets(text));
  }

  loadStreetsForPostalCode(text: string, postalCode: string): void {
    this.searchStreets(this.service.getStreetsByPostalCode(text, postalCode));
  }

  loadCities(text: string): void {
    // Without this, a slow answer for "Na" could arrive after the one for "Nantes" and replace its
    // list.
    this.citySearch?.unsubscribe();
    this.citySearch = this.service
      .getCities(text)
      .pipe(map(citiesOf), reportBugs)
      .subscribe({
        next: (cities) => this.patchState({ cities, citiesLoaded: true, citiesLoadingError: false }),
        // `cities` is left out of the patch, which is what keeps the earlier list. `citiesLoaded`
        // turns false all the same, so it tells of the last search and not of whether a list is
        // held.
        error: () => this.patchState({ citiesLoaded: false, citiesLoadingError: true }),
      });
  }

  resetDatas(): void {
    // Both searches are stopped before the state is reset, since a late answer would otherwise
    // fill the emptied lists again.
    this.streetSearch?.unsubscribe();
    this.citySearch?.unsubscribe();
    this.setState(INITIAL_STATE);
  }

  /**
   * Both kinds of street search share this one subscription, so a search within a postal code also
   * cancels one without, and the other way round.
   */
  private searchStreets(search: Observable<AddressSearchAnswer>): void {
    this.streetSearch?.unsubscribe();
    this.streetSearch = search.pipe(map(streetsOf), reportBugs).subscribe({
      next: (streets) => this.patchState({ streets, streetsLoaded: true, streetsLoadingError: false }),
      error: () => this.patchState({ streetsLoaded: false, streetsLoadingError: true }),
    });
  }
}
