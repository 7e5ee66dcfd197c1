/*
 * Fetches a PDF as a blob from a complete URL, with a header that marks the request as a download.
 */
import { HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';
import { BaseApiService } from './base-api-service';

/** Downloads files from URLs that earlier responses gave. */
@Injectable({ providedIn: 'root' })
export class DownloadService extends BaseApiService {
  /**
   * Without a group the options set no auth type, so the interceptor reads the default of
   * `ApiAuthTypeToken`.
   */
  getConfigApi(): undefined {
    return undefined;
  }

  downloadPdfFromUrl(url: string): Observable<HttpResponse<Blob>> {
    return this.getFile(url, { [AppEnvironment.config.headers.requestType]: 'API_DOWNLOAD' });
  }
}
