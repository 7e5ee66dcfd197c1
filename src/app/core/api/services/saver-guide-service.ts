/*
 * Gives access to the savers' guide in two forms from a single route: a list of guide records, and
 * the address of the current guide's file. The requested content type is what sets the second
 * apart.
 */
import { HttpHeaders } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { SaverGuide } from '../../models/cms';
import type { ItemsList } from '../../models/common';
import { Apis, BaseApiService } from '../base-api-service';

/** The keeper's guide for savers, published as a PDF and as a video. */
@Injectable({ providedIn: 'root' })
export class SaverGuideService extends BaseApiService<Apis['saverguide']> {
  getConfigApi() {
    return AppEnvironment.config.apis.saverguide;
  }

  getSaverGuides(employeeId: string): Observable<ItemsList<SaverGuide>> {
    return this.get(this.getRouteUrl('saverGuides', { employeeId }));
  }

  getCurrentSaverGuideFileUrl(employeeId: string): Observable<string | null> {
    // These headers are built from nothing, so they carry only `accept` and none of the service's
    // common ones.
    const headers = new HttpHeaders({ accept: 'application/pdf' });
    return this.getAPIFileURL(this.getRouteUrl('saverGuides', { employeeId }), { headers });
  }
}
