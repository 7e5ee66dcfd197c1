/*
 * Holds the state of the guide and of the notice, and makes the requests that fill or send it.
 * Loads write their answer to the state, while the upload and the demand read the files and the
 * date from it. The upload has to come first, since its answer gives `postDeclareDemand` the file
 * id. Most requests are for the current user's employee id, but the demands are loaded for the id
 * that the caller passes.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { defer, map, type Observable, of, switchMap, tap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { Requests } from '@core/api/requests';
import { ContributionService } from '@core/api/services/contribution-service';
import { EmployeeService } from '@core/api/services/employee-service';
import { FileService } from '@core/api/services/file-service';
import { MessageService } from '@core/api/services/message-service';
import { RetirementService } from '@core/api/services/retirement-service';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import type { StoredFile } from '@core/models/help';
import { ObservableStore } from '@core/store/observable-store';
import type { LegacyTabs } from '@design-system/tabs/legacy-tabs';
import type { UploadedFile } from '@widgets/upload/uploaded-file';
import { RetirementVmBuilder } from '../guide/builders/retirement-vm-builder';
import type { RetirementThemeVm } from '../guide/models/retirement-guide';
import { type RetirementDemand, toRetirementDemand } from '../models/retirement-demand';

export interface RetirementState {
  /**
   * True after any guide answer, even one without themes.
   */
  initRetirementGuide: boolean;
  themesTabs: LegacyTabs<string> | null;
  themesData: readonly RetirementThemeVm[];
  /** Of the notice being entered, or of the demand under review. */
  retirementDate: Dayjs | null;
  /** Chosen in the notice form; they are sent only with the demand. */
  uploadedFiles: readonly UploadedFile[] | null;
  /**
   * Set together with the list below, and not reset when the list is loaded again.
   */
  initRetirementDemands: boolean;
  /**
   * Null until an answer has come; an empty list means that the answer held no demands.
   */
  retirementDemands: readonly RetirementDemand[] | null;
}

/** The retirement space outside the plan: the guide and the notice of retirement. */
@Injectable({ providedIn: 'root' })
export class RetirementStore extends ObservableStore<RetirementState> {
  private readonly builder = inject(RetirementVmBuilder);
  private readonly cms = inject(ContributionService);
  private readonly employees = inject(EmployeeService);
  private readonly files = inject(FileService);
  private readonly messages = inject(MessageService);
  private readonly requests = inject(Requests);
  private readonly retirement = inject(RetirementService);
  private readonly user = inject(UserProvider);

  constructor() {
    super({
      initRetirementGuide: false,
      themesTabs: null,
      themesData: [],
      retirementDate: null,
      uploadedFiles: null,
      initRetirementDemands: false,
      retirementDemands: null,
    });
  }

  /** Emits once the guide is held; it is requested until an answer has brought a theme. */
  loadRetirementGuides(): Observable<void> {
    // The check runs at each subscription and not at the call, so a stream made before the guide
    // arrived still finds it.
    return defer(() => {
      // A guide without themes leaves the length at 0, so the next subscription asks again.
      if (this.state.themesData.length) return of(undefined);
      // Flag, tabs and themes go into one patch, so whoever waits for the flag finds the other two
      // filled.
      return this.cms.getCurrentRetirementGuides(this.user.requireEmployeeId()).pipe(
        map((guide) =>
          this.patchState({
            initRetirementGuide: true,
            themesTabs: this.builder.buildThemesTabsForRetirementInfoPage(guide),
            themesData: this.builder.buildThemesDataForRetirementInfoPage(guide),
          }),
        ),
        this.requests.reportFailure('unavailable'),
      );
    });
  }

  uploadRetirementDeclareDocuments(): Observable<StoredFile> {
    return this.employees.getPostFilesUrl(this.user.requireEmployeeId(), 'NOTICE_OF_RETIREMENT').pipe(
      switchMap((address) => {
        // Read once the address is there, so the files sent are those held at that moment. Only
        // the browser's `File` is taken out of each upload entry.
        const files = this.state.uploadedFiles?.map(({ file }) => file);
        // Errors thrown in here become errors of the stream, which stops the facade before it
        // posts a demand without a file.
        if (!address) throw new Error('There is no address for the files');
        if (!files?.length) throw new Error('There are no files to send');
        return this.files.postFiles(address, files);
      }),
    );
  }

  postDeclareDemand({ id }: StoredFile): Observable<null> {
    // Read at the call, which the facade makes after the upload; a date changed in the meantime is
    // the one sent.
    const { retirementDate } = this.state;
    // Without a date the key is left out and not sent as null. With 1 March 2024 the body is
    // `retirementDate: '2024-03-01'` plus the file id.
    const demand = {
      ...(retirementDate && { retirementDate: DateHelper.formatYYYYMMDD(retirementDate) }),
      fileId: id,
    };
    // A success whose body can't be read still counts. It has to emit a value, here null, because
    // the facade clears the notice on that value.
    return this.retirement.postDemand(this.user.requireEmployeeId(), demand).pipe(
      acceptUnreadableAnswer,
      map(() => null),
    );
  }

  loadRetirementDemands(employeeId: string): Observable<readonly RetirementDemand[]> {
    // List and flag are patched together before the caller gets the same list.
    return this.retirement.getDemands(employeeId).pipe(
      map(({ items }) => items.map(toRetirementDemand)),
      tap((retirementDemands) => this.patchState({ retirementDemands, initRetirementDemands: true })),
    );
  }

  setFilesToUpload(uploadedFiles: readonly UploadedFile[] | null): void {
    this.patchState({ uploadedFiles });
  }

  setRetirementDate(retirementDate: Dayjs | null): void {
    this.patchState({ retirementDate });
  }

  /** A demand names its file in Base64, while the service takes the plain id. */
  getFileURL(fileId: string): Observable<string> {
    // `atob` throws on text that isn't Base64; inside `defer` that reaches the subscriber as an
    // error of the stream and not as an exception at the call.
    return defer(() => this.messages.getFileURL(this.user.requireEmployeeId(), fromBase64(fileId))).pipe(
      map((url) => {
        // An empty address fails here, so callers receive only one they can use.
        if (!url) throw new Error('The file has no address');
        return url;
      }),
    );
  }
}

/**
 * `atob` gives one character per byte, so the bytes are decoded again as UTF-8. For example 'w6k='
 * gives the bytes C3 and A9, which are the one letter 'é'.
 */
const fromBase64 = (text: string): string =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (byte) => byte.charCodeAt(0)));
