/*
 * Loads the tax documents of the current employee, turns them into years through the factory and
 * keeps them in one state shared by the whole application. The patch sits inside the returned
 * observable, so no years are stored until a caller subscribes. The same state also holds the
 * options for an error popup, which are stored first and published later on demand.
 */
import { inject, Injectable } from '@angular/core';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import type { ErrorPopupData } from '@core/events/api-events';
import { EventBus } from '@core/events/event-bus';
import { ObservableStore } from '@core/store/observable-store';
import { map, Observable, tap } from 'rxjs';
import { TaxInformationDocumentFactory } from '../builders/tax-information-document-factory';
import type { TaxInformationYear } from '../models/tax-information';

export interface TaxInformationState {
  taxInformationYears: readonly TaxInformationYear[];
  displayPopupErrorOptions?: ErrorPopupData;
}

@Injectable({ providedIn: 'root' })
export class TaxInformationStore extends ObservableStore<TaxInformationState> {
  private readonly service = inject(TransactionService);
  private readonly factory = inject(TaxInformationDocumentFactory);
  private readonly user = inject(UserProvider);
  private readonly bus = inject(EventBus);

  constructor() {
    super({ taxInformationYears: [] });
  }

  /**
   * The employee id is read at the call itself, not at subscription.
   */
  loadTaxInformationDocuments(): Observable<unknown> {
    return this.service.getTaxInformationDocuments(this.user.requireEmployeeId()).pipe(
      map(({ items, additionalInformation }) =>
        this.factory.buildTaxInformationYears(items, additionalInformation?.limitYear),
      ),
      tap((taxInformationYears) => this.patchState({ taxInformationYears })),
    );
  }

  setDisplayPopupErrorOptions(displayPopupErrorOptions: ErrorPopupData): void {
    this.patchState({ displayPopupErrorOptions });
  }

  /**
   * The initial state has no popup options, so without an earlier setDisplayPopupErrorOptions the
   * event carries undefined.
   */
  setPageInError(): void {
    this.bus.publish('ERROR_POPUP_EVENT', this.state.displayPopupErrorOptions);
  }
}
