/*
 * Lets the user pick a day, asks for the address of that day's statement and publishes it for
 * download. A click passes the day into a subject, and one stream subscribed in the constructor
 * runs the requests. Signals made from the form control feed the template with the error state and
 * the last valid day. Failures end in an alert, an event for the host or the error page, depending
 * on status and code.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component, computed, inject, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { EMPTY, catchError, exhaustMap, map, type Observable, Subject, tap } from 'rxjs';
import { DownloadStatementTraces } from '@core/analytics/catalogue/download-statement-traces';
import { TraceService } from '@core/analytics/trace-service';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { ExternalLinks } from '@design-system/directives/external-links';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { Texts } from '@design-system/formatters/texts';
import { FieldError } from '@design-system/inputs/field-error';
import { Icon } from '@design-system/text/icon';
import { DateField } from '@widgets/dates/date-field';
import { SavingFacade } from '../../data/saving-facade';
import { archiveBounds } from '../../investments/builders/archive-bounds';

const INVALID_DATE = 'INVALID_DATE';

/** Chooses a day of the last five years and hands its statement to the download handler. */
@Component({
  selector: 'app-saving-download-statement-component',
  imports: [
    AlertComponent,
    Button,
    DateField,
    DisableAfterClick,
    ExternalLinks,
    FieldError,
    Icon,
    TranslatePipe,
  ],
  providers: [provideDatePicker(DayDateFormats)],
  host: { class: 'block' },
  templateUrl: './saving-download-statement-component.html',
})
export class SavingDownloadStatementComponent {
  readonly downloadDone = output();
  /**
   * Raised when the server answers 404 for the chosen day.
   */
  readonly noSavingsAtDateEvent = output();

  private readonly bus = inject(EventBus);
  private readonly requests = inject(Requests);
  private readonly savings = inject(SavingFacade);
  private readonly traces = inject(TraceService);
  private readonly texts = inject(Texts);
  protected readonly media = inject(MediaProvider);

  private readonly askedDays = new Subject<Dayjs>();
  /**
   * Must stay above the control and `date`, which both start from its `maxDate`; fields are set in
   * the order they are written.
   */
  protected readonly bounds = archiveBounds();
  protected readonly archiveDateControl = new FormControl<Dayjs | null>(this.bounds.maxDate, (control) =>
    Validators.required(control),
  );
  private readonly date = toSignal(this.archiveDateControl.valueChanges, {
    initialValue: this.bounds.maxDate,
  });
  /**
   * Undefined until the status first changes, which reads as valid; that fits, as the control
   * starts with a date.
   */
  private readonly errors = toSignal(
    this.archiveDateControl.statusChanges.pipe(map(() => this.archiveDateControl.errors)),
  );

  protected readonly isInvalid = computed(() => !!this.errors());
  /**
   * Text that cannot be read as a date leaves the control null, so `required` fails as well. The
   * parse error tells such text from a field that is truly empty.
   */
  protected readonly isEmpty = computed(
    () => !!this.errors()?.required && !this.errors()?.matDatepickerParse,
  );
  /**
   * Set by `report`, and back to false as soon as another date arrives, so the alert never
   * outlives the day it was about.
   */
  protected readonly showAlert = linkedSignal({ source: this.date, computation: () => false });
  /** Keeps the last readable day. */
  protected readonly selectedDate = linkedSignal<Dayjs | null, string>({
    source: this.date,
    // After a valid day, clearing the field gives null and the former text stays; an empty string
    // appears only if there was no valid day before.
    computation: (date, previous) => (date?.isValid() ? date.format('L') : (previous?.value ?? '')),
  });

  constructor() {
    // `exhaustMap` ignores further clicks while a download runs. `download` catches its own
    // errors, since one that got through would end this stream and leave the button dead.
    onEachVisit(() => this.askedDays.pipe(exhaustMap((day) => this.download(day)))).subscribe();
  }

  protected downloadStatement(): void {
    const { value, invalid } = this.archiveDateControl;
    // An empty or invalid field sends nothing, so `download` can rely on a real day.
    if (value && !invalid) this.askedDays.next(value);
  }

  private download(day: Dayjs): Observable<unknown> {
    // The reports count this click as a view.
    this.traces.trace({ analyticsData: DownloadStatementTraces.DOWNLOAD_ARCHIVE_SAVINGS_CLICK_ACTION });
    // An answer without an address counts as a failure, though one with no HTTP error to pass on.
    // Errors thrown while handing over land in `catchError` too.
    return this.savings.getArchivesSavingsFileUrl(day).pipe(
      this.requests.underOverlay(),
      tap((url) => (url ? this.handOver(url, day) : this.report())),
      reportBugs,
      catchError((failure: unknown) => {
        // Anything but an HTTP error is passed as undefined and so leads to the error page.
        this.report(failure instanceof HttpErrorResponse ? failure : undefined);
        return EMPTY;
      }),
    );
  }

  private handOver(url: string, day: Dayjs): void {
    const date = DateHelper.formatYYYYMMDD(day);
    const fileName = this.texts.get('component.saving-download-statement.pdf-title', { date });
    this.bus.publish('DOWNLOAD_FROM_API', { url, fileName, mimeType: 'application/pdf' });
    // Follows the publishing at once and does not wait for the file.
    this.downloadDone.emit();
  }

  private report(failure?: HttpErrorResponse): void {
    const error = ApiErrorHelper.getFirstErrorCode(failure);
    this.traces.trace({
      analyticsData: DownloadStatementTraces.DOWNLOAD_ARCHIVE_SAVINGS_ERROR,
      params: { error },
    });
    // A 400 with the code `INVALID_DATE` shows the alert beside the field and a 404 tells the
    // host. The rest, such as a 500, a 400 with another code or a missing address, puts the page
    // in error.
    if (failure?.status === 400 && error === INVALID_DATE) this.showAlert.set(true);
    else if (failure?.status === 404) this.noSavingsAtDateEvent.emit();
    else this.savings.setPageInError();
  }
}
