import { inject, Injectable } from '@angular/core';
import { reportBugs } from '@core/api/report-bugs';
import type { ErrorPopupData } from '@core/events/api-events';
import { catchError, EMPTY, filter, Observable } from 'rxjs';
import { TaxInformationStore } from './tax-information-store';

@Injectable({ providedIn: 'root' })
export class TaxInformationFacade {
  private readonly store = inject(TaxInformationStore);

  /** Newest first. Silent while there is no year. */
  readonly taxInformationYears$ = this.store
    .select('taxInformationYears')
    .pipe(filter((years) => years.length > 0));

  /** Emits when the years are stored; after a failure it raises the notice and completes. */
  loadTaxInformationDocuments(): Observable<unknown> {
    return this.store.loadTaxInformationDocuments().pipe(
      reportBugs,
      catchError(() => {
        this.setPageInError();
        return EMPTY;
      }),
    );
  }

  setDisplayPopupErrorOptions(options: ErrorPopupData): void {
    this.store.setDisplayPopupErrorOptions(options);
  }

  setPageInError(): void {
    this.store.setPageInError();
  }
}
