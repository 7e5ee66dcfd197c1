/*
 * Sends files as multipart forms and hands back the record of what was stored. An upload takes two
 * steps when the caller has only a path: the path is first exchanged for an upload URL, which may
 * be null and has to be checked, and the files then go to that URL.
 */
import { Injectable } from '@angular/core';
import { map, Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { StoredFile } from '../../models/help';
import { Apis, BaseApiService } from '../base-api-service';

/** Uploads files to URLs that earlier responses gave. */
@Injectable({ providedIn: 'root' })
export class FileService extends BaseApiService<Apis['file']> {
  getConfigApi() {
    return AppEnvironment.config.apis.file;
  }

  postFile(uploadUrl: string, file: File): Observable<StoredFile> {
    return this.upload(uploadUrl, 'file', [file]);
  }

  /** All of them make one document. */
  postFiles(uploadUrl: string, files: readonly File[]): Observable<StoredFile> {
    return this.upload(uploadUrl, 'files', files);
  }

  /** Returns the upload URL. */
  postHateoas(path: string): Observable<string | null> {
    return this.postForLocation(this.getHateoasUrlForPost(path));
  }

  private upload(url: string, part: string, files: readonly File[]): Observable<StoredFile> {
    const form = new FormData();
    // Appending under the same name adds a part and replaces nothing, so three files give three
    // parts in the order of the list.
    for (const file of files) form.append(part, file, file.name);
    const { requestType } = AppEnvironment.config.headers;
    // The configuration gives the header's name, and only its value is fixed here.
    const options = this.getHttpOptionsWithExtraHeaders({ [requestType]: 'API_UPLOAD' });
    return this.post<StoredFile | null>(url, form, options).pipe(
      map((stored) => {
        // A demand would go out without its documents.
        if (!stored?.id) throw new Error('The API stored no file');
        return stored;
      }),
    );
  }
}
