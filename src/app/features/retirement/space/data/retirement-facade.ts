/*
 * Gives pages one entry to the retirement space: streams read from the store, and commands passed
 * on to the store, the life annuity facade or the event bus. Sending a notice takes three steps:
 * the form sets the date and the files, `postDemandWithDocuments` uploads the files and posts the
 * demand, and success empties both fields.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { distinctUntilChanged, map, type Observable, switchMap, tap } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { startWhen } from '@core/store/start-when';
import type { UploadedFile } from '@widgets/upload/uploaded-file';
import { LifeAnnuityFacade } from '../life-annuity/data/life-annuity-facade';
import type { RetirementDemand } from '../models/retirement-demand';
import { type RetirementState, RetirementStore } from './retirement-store';

/** What the pages of the retirement space call. A command that returns a stream runs when it is subscribed to. */
@Injectable({ providedIn: 'root' })
export class RetirementFacade {
  private readonly bus = inject(EventBus);
  private readonly lifeAnnuities = inject(LifeAnnuityFacade);
  /**
   * Must stay above the streams below: fields are initialised in order, and those call the store
   * at once.
   */
  private readonly store = inject(RetirementStore);

  /**
   * Gated by the guide's flag, as an empty theme list can mean either a guide not yet loaded or
   * one without themes.
   */
  readonly themesTabs$ = this.selectOnceSet('themesTabs', 'initRetirementGuide');
  readonly themesData$ = this.selectOnceSet('themesData', 'initRetirementGuide');
  readonly retirementDate$ = this.selectOnceSet('retirementDate');
  readonly uploadedFiles$ = this.selectOnceSet('uploadedFiles');
  readonly retirementDemands$ = this.store.select('retirementDemands');
  readonly initRetirementDemandsDone$ = this.selectOnceSet('initRetirementDemands');
  readonly lifeAnnuityProducts$ = this.lifeAnnuities.products$;

  /** Completes without a value after a failure, which shows the page-unavailable notice. */
  loadRetirementGuides(): Observable<void> {
    return this.store.loadRetirementGuides();
  }

  initializeLifeAnnuityProducts(): void {
    this.lifeAnnuities.loadProducts();
  }

  /** A failure keeps the date and the files, for another try. */
  postDemandWithDocuments(): Observable<null> {
    // The demand carries the id of the stored file, so it is posted only after the upload has
    // answered. An error in either step skips the `tap`.
    return this.store.uploadRetirementDeclareDocuments().pipe(
      switchMap((file) => this.store.postDeclareDemand(file)),
      tap(() => {
        this.setFilesToUpload(null);
        this.setRetirementDate(null);
      }),
    );
  }

  setFilesToUpload(files: readonly UploadedFile[] | null): void {
    this.store.setFilesToUpload(files);
  }

  setRetirementDate(date: Dayjs | null): void {
    this.store.setRetirementDate(date);
  }

  loadRetirementDemands(employeeId: string): Observable<readonly RetirementDemand[]> {
    return this.store.loadRetirementDemands(employeeId);
  }

  getFileURL(fileId: string): Observable<string> {
    return this.store.getFileURL(fileId);
  }

  downloadFile(url: string): void {
    this.bus.publish('DOWNLOAD_FROM_API', { url });
  }

  /** Silent until `gate` is set; a later reset gets through. */
  private selectOnceSet<K extends keyof RetirementState>(
    field: K,
    gate: keyof RetirementState = field,
  ): Observable<RetirementState[K]> {
    // The state also changes for other fields, so repeats of the same reference are dropped. The
    // gate matters only for the start: a date that is set and then cleared gives the date, then
    // null.
    return this.store.state$.pipe(
      startWhen((state) => state[gate]),
      map((state) => state[field]),
      distinctUntilChanged(),
    );
  }
}
