/*
 * Looks up streets and towns from free text. The public methods differ only in the filters they
 * hand to `search`, which encodes them and sends the request.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { AddressSearchAnswer } from '../../models/reference-data';
import { Apis, BaseApiService } from '../base-api-service';

/** The public search of French addresses. It takes texts as they were typed. */
@Injectable({ providedIn: 'root' })
export class AddressSearchService extends BaseApiService<Apis['dataGouv']> {
  getConfigApi() {
    return AppEnvironment.config.apis.dataGouv;
  }

  getStreets(text: string): Observable<AddressSearchAnswer> {
    return this.search({ q: text });
  }

  getStreetsByPostalCode(text: string, postalCode: string): Observable<AddressSearchAnswer> {
    return this.search({ q: text, postcode: postalCode });
  }

  getCities(text: string): Observable<AddressSearchAnswer> {
    return this.search({ q: text, type: 'municipality' });
  }

  private search(query: Record<string, string>): Observable<AddressSearchAnswer> {
    // `URLSearchParams` escapes what was typed, so an ampersand or accent cannot break the query:
    // the town "Orléans" gives `q=Orl%C3%A9ans&type=municipality&autocomplete=1`.
    const encoded = new URLSearchParams({ ...query, autocomplete: '1' }).toString();
    // The query string enters through the route's `address` value, question mark included.
    return this.get(this.getRouteUrl('search', { address: `?${encoded}` }));
  }
}
