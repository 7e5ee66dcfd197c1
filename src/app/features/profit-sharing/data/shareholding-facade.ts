/*
 * Gives components the shareholding slice as streams and turns their calls into actions. The
 * methods return nothing: the effects do the requests, and results show up in the streams once the
 * reducer has stored them.
 */
import { Injectable } from '@angular/core';
import { injectStore } from '@core/store/inject-store';
import type { ShareholdingDocument } from '../models/shareholding';
import { ShareholdingEffects } from './shareholding-effects';
import { ShareholdingActions, shareholdingFeature } from './shareholding-slice';

/** The company's current share offer. */
@Injectable({ providedIn: 'root' })
export class ShareholdingFacade {
  /**
   * Hands over the slice and the effects together, since the actions dispatched below need both.
   */
  private readonly store = injectStore(shareholdingFeature, ShareholdingEffects);

  readonly currentOperation$ = this.store.select(shareholdingFeature.selectCurrentOperation);
  readonly profitSharings$ = this.store.select(shareholdingFeature.selectProfitSharings);
  readonly isDetailMissing$ = this.store.select(shareholdingFeature.selectIsDetailMissing);
  readonly contribution$ = this.store.select(shareholdingFeature.selectContribution);

  /** The contribution always follows; with detail, also the latest subscription and the allocations. */
  loadCurrentOperation(withDetail = false): void {
    this.store.dispatch(ShareholdingActions.currentOperationLoad({ withDetail }));
  }

  /**
   * The document's `url` travels as the file name, both to ask for the download address and to
   * name the file.
   */
  downloadDocument({ url: fileName }: ShareholdingDocument, operationId: string): void {
    this.store.dispatch(ShareholdingActions.currentOperationDocumentUrlLoad({ fileName, operationId }));
  }
}
