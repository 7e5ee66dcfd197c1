import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import {
  catchError,
  concat,
  EMPTY,
  type MonoTypeOperatorFunction,
  type Observable,
  tap,
  throwError,
} from 'rxjs';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceService } from '@core/analytics/trace-service';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { RedemptionService } from '@core/api/services/redemption-service';
import { UserProvider } from '@core/context/user-provider';
import type { ErrorPopupData } from '@core/events/api-events';
import { EventBus } from '@core/events/event-bus';
import type { DateInput } from '@core/helpers/date-helper';
import type { HateoasLink } from '@core/models/common';
import type { DemandAttachment } from '@core/models/demands';
import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { RedeemableSavings, RedemptionDemand } from '@core/models/redemption';
import type { RedemptionInputMode } from '@core/models/redemption-values';
import type { Alert } from '@design-system/alerts/alert';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import type { DemandAttachmentVm, NotReceivableDemandVm } from '../models/demand-views';
import type {
  EarlyReleaseDocGroup,
  EarlyReleaseFamily,
  EarlyReleaseItem,
  UploadedDocuments,
} from '../models/early-release-family';
import type {
  RedeemableSaving,
  RedeemableSavingCompartment,
  RedeemableSavingData,
  RedemptionHomeDonut,
} from '../models/redeemable-savings';
import { newDraft, type RedemptionState } from '../models/redemption-state';
import type { RedemptionMode, RedemptionType } from '../models/redemption-values';
import { hasEarlyReleaseRecapPage } from '../rules/case-rules';
import { REDEMPTION_AUTHORISATIONS } from '../rules/constants';
import { isTaxExemptionAvailable, requiresSocialSecurityNumber } from '../rules/recap-rules';
import {
  filterRedeemableSavingDataOnlyC1,
  filterRedeemableSavingDataWithoutVoluntaryPayments,
} from '../rules/savings-tree';
import { askedSavingDataOf } from './asked-savings';
import { DemandEditor } from './demand-editor';
import { DemandFollowUp } from './demand-follow-up';
import { DemandSender } from './demand-sender';
import { PayoutLoader } from './payout-loader';
import { RedemptionStreams } from './redemption-streams';
import { ReleaseCases } from './release-cases';
import { SavingsLoader } from './savings-loader';

/**
 * What every redemption page talks to. A command that returns a stream does nothing until it is subscribed to.
 * A load completes without a value when a later one, another course or case, or a reset has overtaken it.
 */
@Injectable({ providedIn: 'root' })
export class RedemptionFacade extends RedemptionStreams {
  private readonly savings = inject(SavingsLoader);
  private readonly payouts = inject(PayoutLoader);
  private readonly editor = inject(DemandEditor);
  private readonly cases = inject(ReleaseCases);
  private readonly sender = inject(DemandSender);
  private readonly followUp = inject(DemandFollowUp);
  private readonly service = inject(RedemptionService);
  private readonly user = inject(UserProvider);
  private readonly traces = inject(TraceService);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);

  getStateSnapshot(): RedemptionState {
    return this.store.state;
  }

  // Entry and home

  /** Forgets everything and loads anew. */
  loadInitialMobileData(): void {
    this.store.reset();
    // A course that has begun loads what it lacks.
    const closeFeature = () => {
      if (!this.store.state.redemptionType) this.setPageUnavailable(true);
    };
    if (!this.user.isAuthorizedOrInOppositionForAnyOf(REDEMPTION_AUTHORISATIONS)) closeFeature();
    this.payouts.loadPaymentMethods(0).pipe(reportBugs).subscribe({ error: closeFeature });
    this.followUp.loadCurrentRedemptionDemand();
    this.savings.loadDatasForHomeDonut().pipe(reportBugs).subscribe({ error: closeFeature });
  }

  /** For the home page to wait for its summary and to try again; a failure passes through. */
  loadHomeDonut(): Observable<RedemptionHomeDonut> {
    return this.savings.loadDatasForHomeDonut();
  }

  /** Begins a new demand, with nothing of an earlier one: its savings may have been refused as out of date. */
  startCourse(redemptionType: RedemptionType): void {
    this.store.drop('savings', 'attestations', 'simulation');
    this.store.patchState({ ...newDraft(), redemptionType });
  }

  isRedemptionTypeAvailable(): boolean {
    return this.store.state.redemptionType === 'AVAILABLE';
  }

  setRedemptionHomeAlerts(value: Alert | null): void {
    this.store.patchState({ redemptionHomeAlert: value ?? undefined });
  }

  /** Fails only while there are no methods: those of an earlier answer stay. */
  loadPaymentMethods(amount: number): Observable<void> {
    return this.payouts.loadPaymentMethods(amount);
  }

  /** After a change of the profile: for the amount asked about last, which is the recap's while it is open. */
  reloadPaymentMethods(): void {
    this.payouts.forgetPaymentMethods();
    this.loadPaymentMethods(this.store.state.payoutAmount)
      .pipe(catchError(() => EMPTY))
      .subscribe();
  }

  // Savings and choices

  /**
   * Keeps the held savings and their entries, unless manager, case or course have changed. `force` always loads,
   * with the date of event and the contribution. A refusal that has a text raises its own notice and completes
   * without a value; any other failure passes through.
   */
  getRedeemableSavings(force: boolean): Observable<RedeemableSavings> {
    return this.savings.loadRedeemableSavings(force);
  }

  setAccountManagerCompany(value: AccountManagerCompanyCode | null): void {
    this.store.patchState({ accountManagerCompany: value ?? undefined });
  }

  /** Chooses the keeper and loads its savings alone, so that no amount holds the insurer's money. */
  restrictToKeeper(): Observable<RedeemableSavings> {
    this.setAccountManagerCompany('KVO');
    return this.getRedeemableSavings(false).pipe(this.reportFailure());
  }

  isInputModeAvailable(modes: readonly RedemptionInputMode[], mode: RedemptionInputMode): boolean {
    return modes.includes(mode);
  }

  isInputModePartialDisplayed(modes: readonly RedemptionInputMode[]): boolean {
    return modes.includes('PARTIAL') || modes.includes('QUALIFIED');
  }

  updateRedemptionChoice(redemptionInputMode: RedemptionInputMode): void {
    this.store.patchState({ redemptionInputMode });
  }

  updateRedemptionMode(redemptionMode: RedemptionMode): void {
    this.store.patchState({ redemptionMode });
  }

  updateSimplePlaceAmount(simplePlaceAmount: number): void {
    this.store.patchState({ simplePlaceAmount });
  }

  updateExcludeDeductibleVoluntaryPayments(excludeDeductibleVoluntaryPayments: boolean): void {
    // "Everything without them" may have been pressed just before, and its page not have opened yet.
    this.restoreRedeemableSavingData();
    this.store.patchState({ excludeDeductibleVoluntaryPayments });
  }

  /** "Everything" while the deductible payments are excluded. The tree is that selection until it is restored. */
  selectAllWithoutVoluntaryPayments(): void {
    this.editor.selectAllWithoutVoluntaryPayments();
  }

  /** Each time the choice page shows. */
  restoreRedeemableSavingData(): void {
    this.editor.restoreRedeemableSavingData();
  }

  getRedeemableSavingWithoutVoluntaryPayments(): RedeemableSavingData | undefined {
    const data = this.store.state.redeemableSavingData;
    return data && filterRedeemableSavingDataWithoutVoluntaryPayments(data);
  }

  getRedeemableSavingOnlyC1(): RedeemableSavingData | undefined {
    const data = this.store.state.redeemableSavingData;
    return data && filterRedeemableSavingDataOnlyC1(data);
  }

  // Placement. Every record is copied on its way in.

  updateSelectedRedeemableSaving(saving: RedeemableSaving): void {
    this.store.patchState({ selectedRedeemableSaving: structuredClone(saving) });
  }

  updateSelectedCompartment(compartment: RedeemableSavingCompartment): void {
    this.store.patchState({ selectedCompartment: structuredClone(compartment) });
  }

  updateCompartmentOnSelectedRedeemableSaving(compartment: RedeemableSavingCompartment): void {
    this.editor.updateCompartmentOnSelectedRedeemableSaving(compartment);
  }

  /** Writes a working copy back into the tree. */
  updateRedeemableSaving({ id, compartments }: RedeemableSaving): void {
    this.editor.writeOrigins(id, compartments);
  }

  updateCompartment(compartment: RedeemableSavingCompartment): void {
    this.editor.writeOrigins(compartment.redeemableSavingId, [compartment]);
  }

  toggleFloorValueManagement(): void {
    this.store.patchState({ enableFloorValue: !this.store.state.enableFloorValue });
  }

  // Early release

  /** A failure raises the error notice and completes without a value. */
  loadEarlyReleaseFamilies(): Observable<EarlyReleaseFamily[]> {
    return this.cases.loadEarlyReleaseFamilies();
  }

  updateRedemptionEarlyReleaseFamily(value: EarlyReleaseFamily | null): void {
    this.store.patchState({ selectedRedemptionEarlyReleaseFamily: value ?? undefined });
  }

  getSelectedEarlyReleaseFamily(): EarlyReleaseFamily | undefined {
    return this.store.state.selectedRedemptionEarlyReleaseFamily;
  }

  /** Also clears the manager, the date of event, the contribution, the files and the other name. */
  updateRedemptionEarlyReleaseItem(item: EarlyReleaseItem | null): void {
    this.cases.setSelectedEarlyReleaseItem(item ?? undefined);
  }

  /** Prepares the reason page for this family. */
  buildReasonEarlyReleaseItem(family: EarlyReleaseFamily): Observable<void> {
    return this.cases.buildReasonEarlyReleaseItem(family);
  }

  /** Whether the chosen case has a page that lists its required documents. */
  displayRecapPage(): boolean {
    return hasEarlyReleaseRecapPage(this.store.state.selectedRedemptionEarlyRelease);
  }

  setEarlyReleaseDateOfEvent(earlyReleaseDateOfEvent: DateInput): void {
    this.store.patchState({ earlyReleaseDateOfEvent });
  }

  setEarlyReleasePersonalContribution(earlyReleasePersonalContribution: number): void {
    this.store.patchState({ earlyReleasePersonalContribution });
  }

  /** An emptied field leaves the last name; only `clearOtherName` removes it. */
  updateOtherName(otherName?: string | null): void {
    if (otherName) this.store.patchState({ otherName });
  }

  clearOtherName(): void {
    this.store.patchState({ otherName: undefined });
  }

  /** Replaces the group's files; an empty list removes the group. */
  addFilesToUpload(group: EarlyReleaseDocGroup, documentId: number, files: readonly UploadedFile[]): void {
    this.cases.pushAttachement(group, documentId, files);
  }

  getUploadedFiles(): UploadedDocuments {
    return this.store.state.documents;
  }

  getAssociatedFiles(group: EarlyReleaseDocGroup): UploadedFile[] {
    return (this.getUploadedFiles().get(group) ?? []).map(
      ({ file, fileId }) => new UploadedFile(file, true, fileId),
    );
  }

  resetDocuments(): void {
    this.store.patchState({ documents: new Map() });
  }

  validateDocument(fileId: string, documentId: number): Observable<void> {
    return this.cases.validateDocument(fileId, documentId);
  }

  // Recap

  setTaxExemptionAvailability(): void {
    const { state } = this.store;
    this.store.patchState({
      taxExemptionAvailable: isTaxExemptionAvailable(
        state.redemptionInputMode,
        askedSavingDataOf(state),
        state.redemptionType,
      ),
    });
  }

  setSocialSecurityNumberRequired(): void {
    const { state } = this.store;
    this.store.patchState({
      socialSecurityNumberRequired: requiresSocialSecurityNumber(
        state.redemptionInputMode,
        askedSavingDataOf(state),
      ),
    });
  }

  setTaxExemptionDemand(taxExemptionDemand: boolean): void {
    this.store.patchState({ taxExemptionDemand });
  }

  setSocialSecurityNumber(value: string | null): void {
    this.store.patchState({ socialSecurityNumber: value ?? undefined });
  }

  updateImportantNoteAboutTax(note: string | null): void {
    this.editor.updateImportantNoteAboutTax(note);
  }

  resetTimelineSimulations(): void {
    this.store.drop('simulation');
    this.store.patchState({ timelineRecapDatas: undefined });
  }

  /** The previous timeline goes at once. A failure passes through. */
  postRedemptionSimulation(): Observable<void> {
    this.resetTimelineSimulations();
    return this.sender.postRedemptionTimelineSimulation();
  }

  /** A refusal about amounts or floor values raises its own notice and completes without a value. */
  postRedemptionDemand(): Observable<RedemptionDemand | null> {
    return this.sender.postRedemptionDemand();
  }

  // Follow-up. An accepted write emits after the demand's reload, also when that fails.

  /** A failure passes through. */
  patchAttachments(attachments: readonly DemandAttachment[]): Observable<void> {
    return this.followUp.patchAttachments(attachments);
  }

  /** A failure raises the error notice and completes without a value. */
  deleteInvestmentOptionFloorValues(optionIds: readonly string[]): Observable<void> {
    return this.followUp.deleteInvestmentOptionFloorValues(optionIds).pipe(this.reportFailure());
  }

  /** A failure raises the error notice and completes without a value. */
  deleteInProgressDemand(): Observable<void> {
    return this.followUp.deleteInProgressDemand().pipe(this.reportFailure());
  }

  /** Raises the overlay, which deletes the demand itself. */
  askToDeleteDemand(): void {
    this.traces.trace({
      analyticsData: RedemptionTraces.REDEMPTION_IN_PROGRESS_DEMAND_DELETE_DEMAND_POPUP_LOAD,
      type: 'POPIN_LOAD',
    });
    this.setShowMobileDeleteRedemptionDemand(true);
  }

  setShowMobileDeleteRedemptionDemand(showMobileDeleteRedemptionDemand: boolean): void {
    this.store.patchState({ showMobileDeleteRedemptionDemand });
  }

  setShowMobileDeleteFloorValuesDialog(showMobileDeleteFloorValuesDialog: boolean): void {
    this.store.patchState({ showMobileDeleteFloorValuesDialog });
  }

  setInvestmentOptionIdsWithFloorValueToDelete(
    investmentOptionIdsWithFloorValueToDelete: readonly string[],
  ): void {
    this.store.patchState({ investmentOptionIdsWithFloorValueToDelete });
  }

  setInProgressDemandAlertMessage(value: string | null): void {
    this.store.patchState({ inProgressDemandAlertMessage: value ?? undefined });
  }

  /** A confirmation that outlives the next `loadInitialMobileData`, and only that one. */
  setNextEntryAlertMessage(nextEntryAlertMessage: string): void {
    this.store.patchState({ nextEntryAlertMessage });
  }

  /** A declined demand. A failure passes through; without a link it completes without a value. */
  loadRedemptionNotCompletableDemand(link?: HateoasLink): Observable<NotReceivableDemandVm> {
    return this.followUp.loadRedemptionNotCompletableDemand(link);
  }

  getDownloadAttachmentURL({ downloadLink }: DemandAttachmentVm): Observable<string | null> {
    return downloadLink
      ? this.service.getDownloadAttachmentURL(downloadLink)
      : throwError(() => new Error('The attachment has no download link'));
  }

  // Errors

  setPageUnavailable(isUnavailable: boolean): void {
    this.store.setPageUnavailable(isUnavailable);
  }

  setPageInError(options?: ErrorPopupData): void {
    this.bus.publish('ERROR_POPUP_EVENT', options);
    this.store.traceError();
  }

  /** Answers a failure with the error notice, and completes without a value. The page stays, with what was entered. */
  reportFailure<T>(): MonoTypeOperatorFunction<T> {
    return (request) =>
      request.pipe(tap({ error: () => this.store.traceError() }), this.requests.reportFailure('notice'));
  }

  /** For a demand or its documents. Emits if the keeper has recorded them all the same, as after a lost answer. */
  reportFailedSending(failure: HttpErrorResponse): Observable<void> {
    const hasLeftPhone = failure.status !== 0 || failure instanceof LostAnswer;
    return concat(
      throwError(() => failure).pipe(this.reportFailure<never>()),
      hasLeftPhone ? this.followUp.findRecordedSending() : EMPTY,
    );
  }
}
