import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import type { DocumentRecord, DocumentRecords } from '@core/models/transaction';
import { TranslateService } from '@ngx-translate/core';
import type { TransactionDocument } from '../models/transaction-document';

@Injectable({ providedIn: 'root' })
export class TransactionDocumentFactory {
  private readonly translate = inject(TranslateService);

  /** An answer without items drops the earlier rows too. */
  buildTransactionDocuments(
    { items, additionalInformation }: Partial<DocumentRecords>,
    earlier: readonly TransactionDocument[] = [],
  ): TransactionDocument[] {
    if (!items?.length) return [];
    return [
      ...earlier,
      ...items.map((item) => this.buildRow(item, additionalInformation?.currentCompanyLabel)),
    ];
  }

  private buildRow(item: DocumentRecord, currentCompany?: string): TransactionDocument {
    const link = item._links?.[0];
    const name = this.label(item.type.toLowerCase());
    return {
      date: DateHelper.createDate(item.date),
      label: link?.memoHref ? `${name} + ${this.label('memo')}` : name,
      enterprise: (item.transferredAccountFrom?.company.label ?? currentCompany)?.trim(),
      emitter: item.accountManagerCompany?.label.trim(),
      partnerContractId: item.partnerContractId,
      type: item.type,
      downloadLink: link?.href ?? null,
      memoDownloadLink: link ? link.memoHref : null,
      downloadableFileName: name,
    };
  }

  /** The API may send types that the dictionary doesn't know yet. */
  private label(name: string): string {
    const key = `component.documents.labels.${name}`;
    const text = String(this.translate.instant(key));
    return text === key ? String(this.translate.instant('component.documents.labels.other')) : text;
  }
}
