/*
 * Fetches the maintenance flag from the configured address, with a new request for each
 * subscription.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';
import type { MaintenanceSwitch } from '../models/cms';

/** Reads the keeper's maintenance flag. */
@Injectable({ providedIn: 'root' })
export class SorryPageService {
  private readonly http = inject(HttpClient);

  getSorryPage(): Observable<MaintenanceSwitch | null> {
    const { headers, links } = AppEnvironment.config;
    // With no-cache, a stored answer must be checked with the server before it is used again;
    // otherwise the app could act on an old state of the flag.
    return this.http.get<MaintenanceSwitch | null>(links.sorry, {
      headers: { [headers.requestType]: 'SORRY', 'Cache-Control': 'no-cache' },
    });
  }
}
