/*
 * Lets the employee choose a tax year, by tab or in a bottom sheet, and opens the files of that
 * year. Both ways of choosing lead to the same handler, which sets the current year, selects the
 * matching tab and reports the change. The tabs are built from the first list of years read, while
 * the sheet and the lookup of a chosen year use the latest input. Files are opened through an
 * address resolved by the documents facade.
 */
import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  linkedSignal,
  output,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { Texts } from '@design-system/formatters/texts';
import { Link } from '@design-system/links/link';
import { BottomSheetOptions, BottomSheetOptionsData } from '@design-system/pickers/bottom-sheet-options';
import { LegacyTabsComponent } from '@design-system/tabs/legacy-tabs-component';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import { TransactionDocumentsFacade } from '../../data/transaction-documents-facade';
import { TaxInformationDocumentFactory } from '../builders/tax-information-document-factory';
import { documentsOf, TaxInformationFile, TaxInformationYear } from '../models/tax-information';
import { NoTaxTransaction } from './no-tax-transaction';
import { TaxYearDocuments } from './tax-year-documents';

/** The choice of a tax year, that year's documents, and where to read more. */
@Component({
  selector: 'app-tax-information-component',
  imports: [
    Heading,
    Icon,
    LegacyTabsComponent,
    Link,
    NoTaxTransaction,
    Paragraph,
    TaxYearDocuments,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './tax-information-component.html',
})
export class TaxInformationComponent {
  /** Newest first. */
  readonly taxInformationYears = input<readonly TaxInformationYear[]>([]);
  readonly documentsLink = input.required<string>();
  readonly documentationLink = input.required<string>();
  readonly traceDownloadDocument = output<string>();
  readonly traceYearChange = output();
  readonly navigationClick = output<string>();
  readonly openBrowserClick = output<string>();

  private readonly documents = inject(TransactionDocumentsFacade);
  private readonly factory = inject(TaxInformationDocumentFactory);
  private readonly pdfs = inject(PdfDownloads);
  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly texts = inject(Texts);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly media = inject(MediaProvider);

  protected readonly impotsGouvUrl = AppEnvironment.config.links.impotsGouv;
  protected readonly shouldDisplayDocumentationLink = inject(UserProvider).hasDocumentationAuthorization();

  /** A reload must not take away the year that the employee is reading. */
  private readonly firstYears = computed(() => untracked(this.taxInformationYears));
  /**
   * `firstYears` tracks no signal, so it is computed once and this tab object is built once too.
   * That lets a selection made on it last. The years must be set before the first read, or the
   * empty default is what stays.
   */
  protected readonly tabs = computed(() => this.factory.buildTaxInformationYearsTabs(this.firstYears()));
  /**
   * Starts on the first year, and is undefined when there are none. As its source does not change,
   * a year set later is not overwritten by a reload.
   */
  protected readonly currentYear = linkedSignal(() => this.firstYears().at(0));
  protected readonly hasDocuments = computed(() => documentsOf(this.currentYear()).length > 0);
  /**
   * Reads the live input, unlike the tabs, so documents that arrive with a reload are counted.
   */
  protected readonly noDocumentsForAllYears = computed(
    () => !this.taxInformationYears().flatMap(documentsOf).length,
  );

  /**
   * Closing the sheet without a choice passes undefined, which changes nothing and emits no trace.
   */
  protected onYearChange(value?: number): void {
    if (!value) return;
    // Looked up in the latest input, so a year chosen after a reload shows its reloaded documents.
    this.currentYear.set(this.taxInformationYears().find(({ year }) => year === value));
    // The tab strip takes over this year when the phone is turned.
    const tab = this.tabs().tabsData.find(({ eventValue }) => eventValue === value);
    // A year that came only with a reload has no tab, since the tabs keep the first list.
    if (tab) this.tabs().select(tab);
    this.traceYearChange.emit();
  }

  protected openBottomSheetYear(): void {
    const title = this.texts.get('component.tax-information.choose-year');
    const data: BottomSheetOptionsData<number> = {
      title,
      options: of(this.taxInformationYears().map(({ year, label }) => ({ value: year, label }))),
      isPresent: (year) => year === this.currentYear()?.year,
    };
    // `takeUntilDestroyed` is given the DestroyRef because this runs on a click, outside an
    // injection context, where it could not inject one itself.
    this.bottomSheet
      .open<BottomSheetOptions, typeof data, number>(BottomSheetOptions, { data, ariaLabel: title })
      .afterDismissed()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((year) => this.onYearChange(year));
  }

  /**
   * In the mobile app the address goes to the PDF service, elsewhere to a new tab that gets no
   * reference to this window. The trace does not wait for the address to be resolved.
   */
  protected onDownloadDocument({ url, label }: Required<TaxInformationFile>): void {
    this.documents.getFileURL(url).subscribe((address) => {
      if (this.media.isAppMobile()) this.pdfs.open(address, label);
      else window.open(address, '_blank', 'noopener');
    });
    this.traceDownloadDocument.emit(label);
  }
}
