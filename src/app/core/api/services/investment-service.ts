/*
 * Covers an employee's payments from end to end: the products open to them, demands paid by
 * withdrawal or by bank card, the saved cards and mandates behind these, simulations of the
 * employer's part, and regulatory controls. Each method makes one request and keeps nothing, so
 * the order of the steps is up to the caller. Withdrawal demands share one base address, which a
 * private helper builds.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type {
  BankCardInvestmentDemand,
  BankCardPayment,
  EmployerContributionRequest,
  EmployerContributionSimulation,
  EmployerContributionComputation,
  InvestmentDemandStatusChange,
  InvestmentProductList,
  Mandate,
  MandateRequest,
  RegulatoryControls,
  RegulatoryControlsRequest,
  SavedBankCard,
  VoluntaryInvestmentDemand,
  WithdrawalInvestmentDemand,
} from '../../models/payment';
import { Apis, BaseApiService } from '../base-api-service';

/** The employee's own payments into their plans. */
@Injectable({ providedIn: 'root' })
export class InvestmentService extends BaseApiService<Apis['investment']> {
  getConfigApi() {
    return AppEnvironment.config.apis.investment;
  }

  getVoluntaryProductInvestmentOptions(employeeId: string): Observable<InvestmentProductList> {
    return this.get(this.getRouteUrl('voluntaryProductInvestmentOptions', { employeeId }));
  }

  getWithdrawalInvestmentDemands(employeeId: string): Observable<ItemsList<WithdrawalInvestmentDemand>> {
    return this.get(this.demandsUrl(employeeId));
  }

  /**
   * Answers with the demand as the API recorded it. Later changes need its id, which is a separate
   * argument of the put, patch and delete calls.
   */
  postWithdrawalInvestmentDemands(
    employeeId: string,
    demand: VoluntaryInvestmentDemand,
  ): Observable<WithdrawalInvestmentDemand> {
    return this.post(this.demandsUrl(employeeId), demand);
  }

  /**
   * The body comes before the id here, whereas the patch below takes the id first.
   */
  putWithdrawalInvestmentDemands(
    employeeId: string,
    demand: VoluntaryInvestmentDemand,
    demandId: string,
  ): Observable<WithdrawalInvestmentDemand> {
    return this.put(`${this.demandsUrl(employeeId)}/${demandId}`, demand);
  }

  /**
   * Sends a change of status alone, where the put above sends the whole demand again.
   */
  patchWithdrawalInvestmentDemands(
    employeeId: string,
    demandId: string,
    change: InvestmentDemandStatusChange,
  ): Observable<unknown> {
    return this.patch(`${this.demandsUrl(employeeId)}/${demandId}`, change);
  }

  deleteInvestmentDemand(employeeId: string, demandId: string): Observable<unknown> {
    return this.remove(`${this.demandsUrl(employeeId)}/${demandId}`);
  }

  /**
   * Card payments have their own route and answer with a payment, not with a demand like the
   * withdrawal calls.
   */
  postBankCardInvestmentDemand(
    employeeId: string,
    demand: BankCardInvestmentDemand,
  ): Observable<BankCardPayment> {
    return this.post(this.getRouteUrl('bankCardInvestmentDemand', { employeeId }), demand);
  }

  getSavedBankCards(employeeId: string): Observable<ItemsList<SavedBankCard>> {
    return this.get(this.getRouteUrl('savedBankCards', { employeeId }));
  }

  deleteSavedBankCard(employeeId: string, bankCardId: string): Observable<unknown> {
    // This route takes the card id as a parameter, unlike mandates and demands, whose id is added
    // to the end of the list's address.
    return this.remove(this.getRouteUrl('savedBankCard', { employeeId, bankCardId }));
  }

  getMandates(employeeId: string): Observable<ItemsList<Mandate>> {
    // The flag asks for mandates that can't be used for investing as well, so a caller that offers
    // them for a payment has to tell the two kinds apart.
    return this.get(this.getRouteUrl('mandates', { employeeId }), { includeUnusableForInvestment: true });
  }

  postMandates(employeeId: string, mandate: MandateRequest): Observable<Mandate> {
    return this.post(this.getRouteUrl('mandates', { employeeId }), mandate);
  }

  putMandates(employeeId: string, mandateId: string, mandate: MandateRequest): Observable<Mandate> {
    // Mandate `M1` is written at the list's address followed by `/M1`, and deleted at the same
    // place.
    return this.put(`${this.getRouteUrl('mandates', { employeeId })}/${mandateId}`, mandate);
  }

  deleteMandate(employeeId: string, mandateId: string): Observable<unknown> {
    return this.remove(`${this.getRouteUrl('mandates', { employeeId })}/${mandateId}`);
  }

  /**
   * Simulates the employer's part and returns a result of another type than the global simulation
   * below, so the two can't stand in for each other.
   */
  postEmployerContribution(
    employeeId: string,
    request: EmployerContributionRequest,
  ): Observable<EmployerContributionSimulation> {
    return this.post(this.getRouteUrl('investmentEmployerContributionSimulations', { employeeId }), request);
  }

  /**
   * The request may be left out, in which case an empty object is posted.
   */
  postGlobalMatchingEmployerContributionSimulations(
    employeeId: string,
    request: EmployerContributionRequest = {},
  ): Observable<EmployerContributionComputation> {
    const route = 'investmentGlobalVoluntaryInvestmentEmployerContributionSimulations';
    return this.post(this.getRouteUrl(route, { employeeId }), request);
  }

  postPaymentsRegulatoryControls(
    employeeId: string,
    request: RegulatoryControlsRequest,
  ): Observable<RegulatoryControls> {
    return this.post(this.getRouteUrl('paymentRegulatoryControls', { employeeId }), request);
  }

  /** Returns the upload URL for proofs of the funds' origin. */
  getPaymentOriginFilesUploadUrl(employeeId: string): Observable<string | null> {
    // The result may be null, so it has to be checked before files are sent to it.
    return this.postForLocation(this.getRouteUrl('paymentOriginFiles', { employeeId }));
  }

  /** Cancels a payment. */
  postInvestmentDemand(employeeId: string, investmentDemandId: string): Observable<unknown> {
    const url = this.getRouteUrl('investmentDemandsRetraction', { employeeId, investmentDemandId });
    // The address names both the employee and the demand, so the body stays empty. This is a
    // separate route from the one that deletes a withdrawal demand.
    return this.post(url, {});
  }

  /**
   * Reading, creating, replacing, patching and deleting withdrawal demands all start here, so a
   * change to this route moves the five together.
   */
  private demandsUrl(employeeId: string): string {
    return this.getRouteUrl('withdrawalInvestmentDemands', { employeeId });
  }
}
