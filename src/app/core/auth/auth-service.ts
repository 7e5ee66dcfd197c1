import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { Apis, BaseApiService } from '../api/base-api-service';
import { AppEnvironment } from '../config/app-environment';
import type { UserConnection } from '../models/employee';

/** An SSO response from the identity service, which signs the employee in at another site. */
export interface IdpSsoAnswer {
  /** Where it is posted. */
  serviceProviderUrl: string;
  encodedValue: string;
}

@Injectable({ providedIn: 'root' })
export class AuthService extends BaseApiService<Apis['auth']> {
  getConfigApi(): Apis['auth'] {
    return AppEnvironment.config.apis.auth;
  }

  /** Who has signed in. */
  me(): Observable<UserConnection> {
    return this.get(this.getRouteUrl('me'));
  }

  getAuthUrl(): string {
    return this.getRouteUrl('authorize');
  }

  initIdpSso(): Observable<IdpSsoAnswer> {
    return this.post(this.getRouteUrl('idpSso'), null);
  }
}
