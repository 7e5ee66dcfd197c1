/*
 * Shows the documents of the year it is given and passes a chosen file up to its parent, which
 * does the download. It holds no state: the notes and titles are derived from the year input and
 * follow it when another year is chosen.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { DownloadButton } from '@design-system/buttons/download-button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import {
  documentsOf,
  TaxInformationFile,
  TaxInformationTransactionType,
  TaxInformationYear,
} from '../models/tax-information';
import { TransactionTableComponent } from './transaction-table-component';

/**
 * Declared as plain strings so that `includes` accepts any transaction type, even one outside the
 * enum.
 */
const TIME_SAVINGS: readonly string[] = [
  TaxInformationTransactionType.GATEWAY_TIME_OR_EMPLOYER_CONTRIBUTION_INVESTMENT,
  TaxInformationTransactionType.GATEWAY_TIME_INVESTMENT,
];

/** The documents of one tax year, each with its amounts and its files. */
@Component({
  selector: 'app-tax-year-documents',
  imports: [
    AlertComponent,
    DownloadButton,
    ExternalLinks,
    FocusContent,
    Heading,
    NgTemplateOutlet,
    Paragraph,
    Tooltip,
    TransactionTableComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './tax-year-documents.html',
})
export class TaxYearDocuments {
  readonly year = input.required<TaxInformationYear>();
  /**
   * `Required` asks for every field, as the parent needs both the url and the label to open the
   * file.
   */
  readonly download = output<Required<TaxInformationFile>>();

  /** Whether days of the time-savings account were paid into the retirement plan. */
  protected readonly currentPercoTransactionHasCet = computed(() =>
    this.year().taxInformationDocumentPerco?.transactions.some(({ type }) => TIME_SAVINGS.includes(type)),
  );
  /**
   * Counts documents without looking at their type, so the "only" title is right just where the
   * year is known to have a PERCO document. That document plus an IFU makes 2 and gives the
   * general title.
   */
  protected readonly infoPercoTitle = computed(() =>
    documentsOf(this.year()).length === 1
      ? 'component.tax-information.info-perco.title-only-perco'
      : 'component.tax-information.info-perco.title',
  );
  /**
   * A year whose documents carry files but no amounts gives false.
   */
  protected readonly hasTransactions = computed(() =>
    documentsOf(this.year()).some(({ transactions }) => transactions.length > 0),
  );
}
