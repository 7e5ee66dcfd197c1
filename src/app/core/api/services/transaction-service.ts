/*
 * Builds the calls for past operations, payment methods and related documents. There are two ways
 * to an address: getRouteUrl fills a named route with the employee's id, and getHateoasUrl takes a
 * route name with the href of a link found in an earlier answer. Either result goes to get, or to
 * getRecord for a redemption demand, and the observable is returned without being subscribed to.
 * The methods share no state.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { DateInput } from '../../helpers/date-helper';
import type { HateoasLink, ItemsList } from '../../models/common';
import type { AvailabilityResponse, PendingPayment } from '../../models/dashboard';
import type {
  BcaIncomesRecord,
  FundDividendRecord,
  InvestmentDemandRecord,
  PaymentDemandRecord,
  UnitsAdjustmentRecord,
} from '../../models/operation-records';
import type { RedemptionDemand } from '../../models/redemption';
import type { PaymentMethodsContext } from '../../models/redemption-values';
import type {
  DocumentRecords,
  DocumentsQuery,
  PaymentMethod,
  ShareholdingContributionRecord,
  ShareholdingOperationRecord,
  TaxInformationDocuments,
  TransactionRecord,
  TransactionTypeContact,
} from '../../models/transaction';
import type { DocumentContactContext, TransactionStatus } from '../../models/transaction-values';
import { Apis, BaseApiService } from '../base-api-service';

/** The history of operations and its documents. */
@Injectable({ providedIn: 'root' })
export class TransactionService extends BaseApiService<Apis['transaction']> {
  getConfigApi() {
    return AppEnvironment.config.apis.transaction;
  }

  getGatewayTime(employeeId: string): Observable<unknown> {
    return this.get(this.getRouteUrl('gatewayTime', { employeeId }));
  }

  getPaymentMethods(
    employeeId: string,
    amount: number,
    nature: PaymentMethodsContext,
  ): Observable<ItemsList<PaymentMethod>> {
    // The property names become the names of the query parameters, so renaming an argument here
    // changes the request. An amount of 0 is sent as amount=0.
    return this.get(this.getRouteUrl('paymentMethods', { employeeId }), { amount, nature });
  }

  /**
   * Link and href may both be missing, in which case undefined goes to getHateoasUrl along with
   * the route name. The other methods that take a link follow the same pattern.
   */
  getPaymentMethodsHateoas(link?: HateoasLink): Observable<ItemsList<PaymentMethod>> {
    return this.get(this.getHateoasUrl('paymentMethods', link?.href));
  }

  getTransactions(
    employeeId: string,
    start: DateInput,
    end: DateInput,
    ...status: TransactionStatus[]
  ): Observable<ItemsList<TransactionRecord>> {
    // With a start of 2025-01-01, a null end and no status, the query is
    // fromDate=2025-01-01&status=. The end date disappears, but the empty status list keeps its
    // parameter.
    return this.get(this.getRouteUrl('transactions', { employeeId }), {
      fromDate: BaseApiService.getApiDateParam(start),
      toDate: BaseApiService.getApiDateParam(end),
      status,
    });
  }

  /**
   * Partial makes items optional in the type, so callers have to allow for an answer without it.
   */
  getPayments(employeeId: string, status?: string): Observable<Partial<ItemsList<PendingPayment>>> {
    return this.get(this.getRouteUrl('payments', { employeeId }), { status });
  }

  getAvailabilityResponse(employeeId: string): Observable<Partial<ItemsList<AvailabilityResponse>>> {
    return this.get(this.getRouteUrl('availabilityResponse', { employeeId }));
  }

  getInvestmentDemand(link?: HateoasLink): Observable<InvestmentDemandRecord> {
    return this.get(this.getHateoasUrl('investmentDemands', link?.href));
  }

  getPaymentDemand(link?: HateoasLink): Observable<PaymentDemandRecord> {
    return this.get(this.getHateoasUrl('paymentDemands', link?.href));
  }

  getRedemptionDemand(link?: HateoasLink): Observable<RedemptionDemand> {
    return this.getRecord(this.getHateoasUrl('redemptionDemand', link?.href));
  }

  getFundDividend(link?: HateoasLink): Observable<FundDividendRecord> {
    return this.get(this.getHateoasUrl('fundDividends', link?.href));
  }

  getUnitsAdjustment(link?: HateoasLink): Observable<UnitsAdjustmentRecord> {
    return this.get(this.getHateoasUrl('unitsAdjustments', link?.href));
  }

  getBcaIncome(link?: HateoasLink): Observable<BcaIncomesRecord> {
    return this.get(this.getHateoasUrl('bcaIncomes', link?.href));
  }

  getDocuments(employeeId: string, query: DocumentsQuery): Observable<DocumentRecords> {
    // Spreads the query into a new object, so the caller's own is not handed on. A null startDate
    // with page 0 and size 5 gives pageNumber=0&pageSize=5.
    return this.get(this.getRouteUrl('documents', { employeeId }), { ...query });
  }

  getTransactionTypeContacts(
    transactionType: DocumentContactContext,
    companyNumber: number | null,
    managerCompanyCode?: string | null,
  ): Observable<ItemsList<TransactionTypeContact>> {
    // These keys are the parameter names of the request, so they must not be renamed for style
    // alone.
    const query = { transactionType, companyNumber, managerCompanyCode };
    return this.get(this.getRouteUrl('transactionTypeContacts'), query);
  }

  getTaxInformationDocuments(employeeId: string): Observable<TaxInformationDocuments> {
    return this.get(this.getRouteUrl('taxInformationDocuments', { employeeId }));
  }

  getShareholdingContribution(employeeId: string): Observable<ShareholdingContributionRecord> {
    return this.get(this.getRouteUrl('shareholdingContribution', { employeeId }));
  }

  getShareholdingOperation(employeeId: string): Observable<ShareholdingOperationRecord> {
    return this.get(this.getRouteUrl('shareholdingOperation', { employeeId }));
  }
}
