/*
 * Turns the chosen fund and period into a link that holds a CSV file. The two inputs are joined
 * into one request, the request is fetched from the history store, and the answer becomes a label,
 * a link and a file name. The link is absent while a request runs, after a failure, and when the
 * fund or the period is missing. The trace for the click is derived separately and does not wait
 * for the file.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FundSheetTraceBuilder } from '@core/analytics/catalogue/fund-sheet-traces';
import { TraceAction } from '@core/analytics/directives/trace-action';
import { reportBugs } from '@core/api/report-bugs';
import { MediaProvider } from '@core/context/media-provider';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import type { DateRange } from '@widgets/dates/date-range';
import { catchError, EMPTY, map, Observable, startWith, switchMap } from 'rxjs';
import { FundTexts } from '../../builders/fund-texts';
import { renameValueColumn, toDataLink } from '../builders/history-csv';
import { tracedSheet } from '../builders/traced-sheet';
import { FundHistoryStore } from '../data/fund-history-store';
import type { FundDetailEvolution } from '../models/fund-detail';
import type { FundDialogData } from '../models/fund-dialog-data';

interface CsvFile {
  label: string;
  /**
   * A data link that carries the content of the file itself.
   */
  url: string;
  fileName: string;
}

/** A link that saves the unit values of a period as a CSV file. It shows once the file is at hand. */
@Component({
  selector: 'app-fund-detail-download-vl',
  imports: [Icon, TraceAction],
  host: { class: 'block' },
  template: `
    @if (file(); as file) {
      <a
        class="tq5-component-link-native inline-flex min-h-12 items-center gap-2 text-sm"
        [href]="file.url"
        [download]="file.fileName"
        [appTraceAction]="trace()"
      >
        <app-icon class="rotate-180" name="tq5:download" size="sm" />
        <span class="min-w-0">{{ file.label }}</span>
      </a>
    }
  `,
})
export class FundDetailDownloadVl {
  private readonly historyStore = inject(FundHistoryStore);
  private readonly texts = inject(FundTexts);
  private readonly localDate = inject(LocalDateFormatPipe);
  private readonly media = inject(MediaProvider);

  readonly fundDetailEvolution = input<FundDetailEvolution>();
  readonly dateRange = input<DateRange>();
  readonly fundId = input<number>();
  readonly dialogDatas = input<FundDialogData>();

  /**
   * Both inputs travel as one value, so a fund and a period that change together lead to one
   * request. The object is new at each computation, so it counts as a change even when its fields
   * are equal.
   */
  private readonly request = computed(() => ({ fundId: this.fundId(), range: this.dateRange() }));
  /**
   * `switchMap` cancels the request of the previous period, so a late answer cannot replace a
   * newer file. `startWith(null)` hides the old link at once, and it is also the sole value when
   * there is nothing to fetch: a fund id of 0 counts as missing.
   */
  protected readonly file = toSignal(
    toObservable(this.request).pipe(
      switchMap(({ fundId, range }) =>
        (fundId && range ? this.fetch(fundId, range) : EMPTY).pipe(startWith(null)),
      ),
    ),
  );
  protected readonly trace = computed(() => {
    const sheet = tracedSheet(
      this.media.isAppMobile(),
      this.fundDetailEvolution(),
      this.dialogDatas()?.isBoMandatory,
    );
    return FundSheetTraceBuilder.createFundSheetDownloadTrace(sheet, 'HISTO');
  });

  /**
   * Completes without a file on failure, which leaves the `null` emitted before it in place. The
   * error is caught here, inside the inner stream: if it reached `file`, later periods would no
   * longer be fetched and reading the signal would throw.
   */
  private fetch(fundId: number, range: DateRange): Observable<CsvFile> {
    // The same formatted days fill both the label and the file name.
    const days = {
      start: this.localDate.transform(range.startDate),
      end: this.localDate.transform(range.endDate),
    };
    // The column is renamed while the CSV is still text, before it is turned into a link.
    // `reportBugs` has to precede `catchError`, which swallows the error.
    return this.historyStore.getFundHistoryCsv(fundId, range).pipe(
      map((csv) => ({
        label: this.texts.get('component.fund.download-vl', days),
        url: toDataLink(renameValueColumn(csv, this.texts.get('component.fund.csv.header.column2'))),
        fileName: `${this.texts.get('component.fund.csv.filename', days)}.csv`,
      })),
      reportBugs,
      catchError(() => EMPTY),
    );
  }
}
