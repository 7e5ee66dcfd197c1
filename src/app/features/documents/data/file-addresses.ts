import { inject, Injectable } from '@angular/core';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { TransactionService } from '@core/api/services/transaction-service';
import { defer, EMPTY, finalize, Observable } from 'rxjs';

/** Asks where the file behind a link is. A second tap while the answer is awaited downloads nothing more. */
@Injectable({ providedIn: 'root' })
export class FileAddresses {
  private readonly service = inject(TransactionService);
  private readonly pdfs = inject(PdfDownloads);
  private readonly awaited = new Set<string>();

  /** Without an address it raises the try-later notice and completes. */
  resolve(link: string): Observable<string> {
    return defer(() => {
      if (this.awaited.has(link)) return EMPTY;
      this.awaited.add(link);
      return this.pdfs
        .resolve(this.service.getAPIFileURL(link))
        .pipe(finalize(() => this.awaited.delete(link)));
    });
  }
}
