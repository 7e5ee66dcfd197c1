/*
 * Gives the payment pages one object to call, while the work is done by the injected command
 * classes and the inherited store. Commands of those classes are passed on as fields; the methods
 * here are short reads and writes of the shared state, or start a load. Results mostly come back
 * through the store: a page calls a command, the state changes, and the streams of the base class
 * tell the page. `loadInitialData` wipes that state, so it has to run before anything a page wants
 * to keep is written.
 */
import { inject, Injectable } from '@angular/core';
import { EMPTY, first, map, Observable, of, switchMap } from 'rxjs';
import { start } from '@core/api/started';
import type { InvestmentProductList, Mandate, SavedBankCard } from '@core/models/payment';
import type { Alert } from '@design-system/alerts/alert';
import { InvestmentUtils } from '../builders/investment-utils';
import type { DemandProduct } from '../models/investment-demand';
import type { InvestmentProductVm } from '../models/investment-product';
import type { BankCardOption, MandateFormData, PaymentModeSelection } from '../models/payment-mode';
import type { RecurringInvestmentVm } from '../models/recurring-investment';
import { DemandDraft } from './demand-draft';
import { DemandSender } from './demand-sender';
import { InvestmentNotices } from './investment-notices';
import { INITIAL_STATE, type InvestmentState } from './investment-state';
import { InvestmentStreams, isRecurring } from './investment-streams';
import { PaymentMeans } from './payment-means';
import { SavedDemands } from './saved-demands';

/** What every payment page talks to. Its streams stand in the base class, its longer commands in one class a topic. */
@Injectable({ providedIn: 'root' })
export class InvestmentFacade extends InvestmentStreams {
  /**
   * Field initialisers run from top to bottom, so these injections have to stay above the fields
   * that read from them.
   */
  private readonly draft = inject(DemandDraft);
  private readonly sender = inject(DemandSender);
  private readonly saved = inject(SavedDemands);
  private readonly means = inject(PaymentMeans);

  /**
   * These fields copy function references, so the source must be an arrow function held in a
   * field, as in `DemandSender`. A normal method copied this way would lose its `this`.
   */
  readonly updateInvestmentMethod = this.draft.updateInvestmentMethod;
  readonly updatePeriodicity = this.draft.updatePeriodicity;
  readonly updateTaxFreeOpportunity = this.draft.updateTaxFreeOpportunity;
  readonly addSelectedProduct = this.draft.addSelectedProduct;
  readonly addInvestmentOptionToSelectedProduct = this.draft.addInvestmentOptionToSelectedProduct;
  readonly removeInvestmentOptionFromSelectedProduct = this.draft.removeInvestmentOptionFromSelectedProduct;
  readonly removeInvestmentOptions = this.draft.removeInvestmentOptions;
  readonly removeEmptyInvestmentProduct = this.draft.removeEmptyInvestmentProduct;
  readonly deleteInvestment = this.draft.deleteInvestment;
  readonly deleteInvestmentProducts = this.draft.deleteInvestmentProducts;
  readonly razCreateVoluntaryInvestmentDemand = this.draft.razCreateVoluntaryInvestmentDemand;
  readonly loadInvestmentDemandForDemandModification = this.draft.loadInvestmentDemandForDemandModification;
  readonly waitForSchemes = this.draft.waitForSchemes;
  readonly postEmployerContributionCalculation = this.draft.postEmployerContributionCalculation;

  /**
   * Calling this sends nothing: the observable is deferred and reads the state on subscription, so
   * each subscription is a new request.
   */
  readonly postBankCardInvestmentDemand = this.sender.postBankCardInvestmentDemand;
  readonly cancelPostBankCardInvestmentDemand = this.sender.cancelPostBankCardInvestmentDemand;
  readonly resetFormToken = this.sender.resetFormToken;
  /**
   * Without an argument it sets the status to null, so an earlier status does not outlive the next
   * payment.
   */
  readonly completePayment = this.sender.completePayment;
  readonly saveWithdrawalInvestmentDemands = this.sender.saveWithdrawalInvestmentDemands;

  readonly patchWithdrawalInvestmentDemands = this.saved.patchWithdrawalInvestmentDemands;
  readonly deleteInvestmentDemand = this.saved.deleteInvestmentDemand;
  readonly postRetraction = this.saved.postRetraction;

  readonly postMandate = this.means.postMandate;
  readonly putMandate = this.means.putMandate;
  readonly loadMandateForMandateUpdate = this.means.loadMandateForMandateUpdate;
  readonly deleteMandate = this.means.deleteMandate;
  readonly deleteSavedBankCard = this.means.deleteSavedBankCard;
  readonly manageBankCardDeleteAlert = this.means.manageBankCardDeleteAlert;

  readonly notifySectionUnavailable = inject(InvestmentNotices).notifySectionUnavailable;

  getStateSnapshot(): InvestmentState {
    // This is the state at the moment of the call. A caller that has to follow changes needs the
    // streams instead.
    return this.store.state;
  }

  /** Forgets everything and starts all loads but the catalogue's. */
  loadInitialData(): void {
    // The reset comes before the loads; after them it could wipe what they had already written.
    this.store.setState(INITIAL_STATE);
    start(this.store.loadWithdrawalInvestmentDemands());
    this.loadEmployerContributionComputation();
    this.store.loadMandates().subscribe();
    this.store.loadSavedBankCards().subscribe();
  }

  /**
   * Emits once the recurring payments are known, and asks for them after a failed load or renewal: nobody may be led to
   * set up another one by mistake.
   */
  followRecurringInvestments(): Observable<unknown> {
    // When the payments are known this emits null at once; otherwise it emits what the load emits,
    // and a failed load reaches the caller as an error. If they become known while the load is
    // under way, `switchMap` leaves it and emits null.
    return this.areRecurringInvestmentsKnown$.pipe(
      switchMap((areKnown) => (areKnown ? of(null) : this.store.loadWithdrawalInvestmentDemands())),
    );
  }

  hasRecurringInvestment(): Observable<boolean> {
    return this.followRecurringInvestments().pipe(
      first(),
      map(() => this.store.state.withdrawalInvestmentDemands.some(isRecurring)),
    );
  }

  loadVoluntaryProductInvestmentOptions(): Observable<InvestmentProductList | null> {
    return this.store.loadVoluntaryProductInvestmentOptions();
  }

  loadSavedBankCards(): Observable<SavedBankCard[]> {
    return this.store.loadSavedBankCards();
  }

  loadMandates(): Observable<Mandate[]> {
    return this.store.loadMandates();
  }

  /** Recurring payments show the account of their mandate: after a failed load, the next page asks again. */
  loadMissingMandates(): Observable<unknown> {
    // Needs the recurring payments to be loaded: with an empty list nothing counts as missing.
    // With mandate m1 known and recurring payments on m1 and m2, m2 is missing and the whole list
    // is loaded again.
    const { mandates, withdrawalInvestmentDemands: demands } = this.store.state;
    const isMissing = demands.some(
      (demand) => isRecurring(demand) && !mandates.some(({ id }) => id === demand.mandateId),
    );
    // EMPTY completes without a value, so a caller must not wait for one to go on.
    return isMissing ? this.store.loadMandates() : EMPTY;
  }

  loadEmployerContributionComputation(): void {
    // Subscribed here, so the caller gets neither value nor error. The figures are read from the
    // store, where they are null after a failed first load.
    this.store.loadEmployerContributionComputation().subscribe();
  }

  /** An existing recurring payment is being changed. */
  isEditVoluntaryInvestmentDemand(): boolean {
    // The same id makes `DemandSender` replace the payment with a PUT and leave out proof and
    // origin.
    return !!this.store.state.createVoluntaryInvestmentDemand.id;
  }

  getTotalInvestmentAmount(): number {
    return InvestmentUtils.getTotalInvestmentAmount(this.store.state.createVoluntaryInvestmentDemand);
  }

  getTotalProductAmount(product?: DemandProduct | null): number {
    return InvestmentUtils.getInvestmentProductTotal(product);
  }

  hasTaxFreeOpportunityBeenSelected(): boolean {
    return this.store.state.hasTaxFreeOpportunityBeenSelected;
  }

  setHasTaxFreeOpportunityBeenSelected(hasTaxFreeOpportunityBeenSelected: boolean): void {
    this.store.patchState({ hasTaxFreeOpportunityBeenSelected });
  }

  updateSelectedInvestmentProduct(selectedInvestmentProduct: InvestmentProductVm | null): void {
    this.store.patchState({ selectedInvestmentProduct });
  }

  updatePaymentMode(selection: PaymentModeSelection | null): void {
    // The choice decides how sending works: with a saved card `postBankCardInvestmentDemand` pays,
    // without one it asks for a form token, and `saveWithdrawalInvestmentDemands` throws unless a
    // mandate is chosen.
    this.store.setPaymentMode(selection);
  }

  saveMandate(mandateWip: MandateFormData | null): void {
    // Holds the form's data until `postMandate` or `putMandate` sends it; both clear it once the
    // API has accepted. Null gives the entry up.
    this.store.patchState({ mandateWip });
  }

  /** Also forgets the outcome of the last deletion, which would pass for that of the next. */
  setBankCardOptionsToDelete(options: readonly BankCardOption[] = []): void {
    this.store.setBankCardDeleteAlert(null);
    this.store.setBankCardOptionToDelete(options);
  }

  updateSelectedInvestmentDemand(id: string | null): void {
    this.store.patchState({ selectedInvestmentDemand: id });
  }

  updateDemandToDelete(demandToDelete: RecurringInvestmentVm | null): void {
    this.store.patchState({ demandToDelete });
  }

  updateDemandToSuspendResume(demandToSuspendResume: RecurringInvestmentVm | null): void {
    this.store.patchState({ demandToSuspendResume });
  }

  updateSuccessAlert(successPutAlert: Alert | null): void {
    // A successful suspension puts its message here; null takes it away.
    this.store.patchState({ successPutAlert });
  }
}
