import { inject, Injectable } from '@angular/core';
import { map, Observable, of } from 'rxjs';
import type { FundRecord } from '@core/models/fund';
import type { FundCode } from '@core/models/fund-values';
import { FundFacade } from '../../data/fund-facade';
import type { FundByFcp } from '../../models/fund-by-fcp';
import type { FundDetailDocuments } from '../models/fund-detail';

/** The video is not among them: it has its own block. */
const docTypes: readonly FundCode[] = [
  'FICHE',
  'RAPPORT',
  'NOTICE',
  'PRODUIT',
  'REGLEMENT',
  'PERF',
  'FICHE_EXTRA_FINANCIER',
];

@Injectable({ providedIn: 'root' })
export class FundDetailDocumentViewModel {
  private readonly fundFacade = inject(FundFacade);

  buildFundDetailDocuments({ documents }: Pick<FundRecord, 'documents'>): FundDetailDocuments {
    return {
      listeDocuments: (documents ?? [])
        .filter(({ type }) => docTypes.includes(type))
        .map(({ type, url }) => ({ typeDoc: type, urlDocument: url })),
    };
  }

  /** The document that a euro fund opens in place of the fund sheet; `null` means that the sheet opens. */
  downloadFundSheet({ id, assetsClass }: Pick<FundByFcp, 'id' | 'assetsClass'>): Observable<string | null> {
    if (assetsClass !== 'FONDS_EURO') return of(null);
    return this.fundFacade.getFundSheetUrl(id).pipe(map((url) => url || null));
  }
}
