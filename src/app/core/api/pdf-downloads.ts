import { inject, Injectable } from '@angular/core';
import { filter, Observable, tap } from 'rxjs';
import { EventBus } from '../events/event-bus';
import { waitVisibly } from '../page/wait-visibly';
import { Requests } from './requests';

/** The two steps of a download from the web API: a link answers with the file's address, which the phone opens. */
@Injectable({ providedIn: 'root' })
export class PdfDownloads {
  private readonly bus = inject(EventBus);
  private readonly requests = inject(Requests);

  /** Takes a call of `getAPIFileURL`. A failure, or an answer without address, raises the try-later notice. */
  resolve(location$: Observable<string | null>): Observable<string> {
    return location$.pipe(
      waitVisibly(this.bus),
      this.requests.reportFailure('notice'),
      tap((url) => {
        if (!url) this.bus.publish('ERROR_POPUP_EVENT');
      }),
      filter(Boolean),
    );
  }

  /** @param name Without extension. */
  open(url: string, name: string): void {
    this.bus.publish('DOWNLOAD_FROM_API', { url, fileName: `${name}.pdf`, mimeType: 'application/pdf' });
  }
}
