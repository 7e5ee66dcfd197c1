/*
 * Builds the calls for reference data such as countries, currencies and French places. A method
 * turns a route name, with path values where needed, into an address through getRouteUrl and
 * passes it to getList, or to get for the one answer that is not typed as a list. The methods keep
 * no state, need no order and return the observable without subscribing.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type {
  ArchiveTax,
  CountryRecord,
  Currency,
  FrenchPlace,
  IdentityDocument,
  LanguageRecord,
  Website,
} from '../../models/reference-data';
import { Apis, BaseApiService } from '../base-api-service';

/** The reference data, which is the same for everybody. Dates are written "YYYY-MM-DD". */
@Injectable({ providedIn: 'root' })
export class SettingService extends BaseApiService<Apis['setting']> {
  getConfigApi() {
    return AppEnvironment.config.apis.setting;
  }

  getArchiveTaxes(): Observable<ItemsList<ArchiveTax>> {
    return this.getList(this.getRouteUrl('archiveTaxes'));
  }

  getCountries(): Observable<ItemsList<CountryRecord>> {
    return this.getList(this.getRouteUrl('countries'));
  }

  getCurrencies(): Observable<ItemsList<Currency>> {
    return this.getList(this.getRouteUrl('currencies'));
  }

  /**
   * The country goes into the route's own parameters, not into the query.
   */
  getIdentityDocuments(countryId: string): Observable<ItemsList<IdentityDocument>> {
    return this.getList(this.getRouteUrl('identityDocuments', { countryId }));
  }

  retrieveWebsites(): Observable<ItemsList<Website>> {
    return this.getList(this.getRouteUrl('websites'));
  }

  retrieveLanguages(): Observable<ItemsList<LanguageRecord>> {
    return this.getList(this.getRouteUrl('languages'));
  }

  /** The current screen-sharing session. */
  findCobrowsing(): Observable<unknown> {
    return this.get(this.getRouteUrl('cobrowsing'));
  }

  /**
   * Both null and an empty string become undefined, so a blank date field counts as no date. With
   * ?? in place of ||, the empty string would be passed on.
   */
  getFrenchDepartments(date?: string | null): Observable<ItemsList<FrenchPlace>> {
    return this.getList(this.getRouteUrl('frenchDepartments'), { date: date || undefined });
  }

  getFrenchCitiesForDepartment(
    departmentId: string,
    date?: string | null,
  ): Observable<ItemsList<FrenchPlace>> {
    return this.getList(this.getRouteUrl('frenchCities', { departmentId }), { date: date || undefined });
  }
}
