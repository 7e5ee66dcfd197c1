/*
 * Turns the records of an answer into the rows that the list shows, searches and downloads. New
 * rows go after the earlier ones, so a growing list keeps its order, and names are looked up in
 * the dictionary for each row.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import type { DocumentRecord, DocumentRecords } from '@core/models/transaction';
import { Texts } from '@design-system/formatters/texts';
import type { TransactionDocument } from '../models/transaction-document';

@Injectable({ providedIn: 'root' })
export class TransactionDocumentFactory {
  private readonly texts = inject(Texts);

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

  /**
   * The company on the record wins over the one shared by the whole answer. Only the first link
   * counts. A memo is added to the label, as in Statement + Guide, but not to the file name, since
   * it is downloaded as a file of its own.
   */
  private buildRow(item: DocumentRecord, currentCompany?: string): TransactionDocument {
    const link = item._links?.[0];
    // ANNUAL_STATEMENT is looked up as annual_statement.
    const name = this.label(item.type?.toLowerCase() ?? 'other');
    return {
      date: DateHelper.createDate(item.date),
      label: link?.memoHref ? `${name} + ${this.label('memo')}` : name,
      enterprise: (item.transferredAccountFrom?.company?.label ?? currentCompany)?.trim(),
      emitter: item.accountManagerCompany?.label?.trim(),
      partnerContractId: item.partnerContractId,
      type: item.type,
      downloadLink: link?.href ?? null,
      memoDownloadLink: link ? link.memoHref : null,
      downloadableFileName: name,
    };
  }

  /** The API may send types that the dictionary doesn't know yet. */
  private label(name: string): string {
    const labels = 'component.documents.labels';
    return this.texts.find(`${labels}.${name}`) ?? this.texts.get(`${labels}.other`);
  }
}
