/*
 * Maps an employee's transfers, consolidations and relocking demands onto the routes configured
 * under `apis.transfer`. Most methods fill a named route with ids and hand the URL to an inherited
 * helper that reads, posts or removes; two follow a link's `href` instead. No state is kept and no
 * error is handled here, so the returned observable carries the outcome to the caller. A
 * consolidation with documents takes two steps: each document type gets its upload URL, then the
 * ids of the stored files go into the demand.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { HateoasLink, ItemsList } from '../../models/common';
import type { AccountManagerCompanyCode } from '../../models/profile-values';
import type {
  Consolidation,
  ConsolidationDemandRequest,
  CreatedTransfer,
  RelockableIssuingOptions,
  RelockableReceivingOption,
  RelockingDemandRequest,
  TransferableProducts,
  TransferDemandRequest,
  TransferRecord,
  TransferSimulation,
  TransferSimulationRequest,
} from '../../models/transfer';
import type {
  ConsolidationDocumentContext,
  ConsolidationDocumentType,
  TransferCode,
  TransferStatus,
} from '../../models/transfer-values';
import { Apis, BaseApiService } from '../base-api-service';

/** Transfers between funds, plans and employers, and reblocking. */
@Injectable({ providedIn: 'root' })
export class TransferService extends BaseApiService<Apis['transfer']> {
  getConfigApi() {
    return AppEnvironment.config.apis.transfer;
  }

  /**
   * `Extract` narrows `TransferCode` to these three codes, so another one fails to compile;
   * nothing checks it at run time.
   */
  getTransferableProducts(
    employeeId: string,
    type: Extract<TransferCode, 'INTERNAL' | 'EXTERNAL' | 'BOTH'>,
  ): Observable<TransferableProducts> {
    return this.getList(this.getRouteUrl('transferableProducts', { employeeId }), { type });
  }

  /**
   * The rest parameter is an array in every case: a call without a status passes `status: []`, not
   * `undefined`.
   */
  getTransfersV2(employeeId: string, ...status: TransferStatus[]): Observable<ItemsList<TransferRecord>> {
    return this.getList(this.getRouteUrl('transfersV2', { employeeId }), { status });
  }

  /**
   * The link may be missing; `getHateoasUrl` then receives `undefined` beside the route name.
   */
  getTransfer(link?: HateoasLink): Observable<TransferRecord> {
    return this.get(this.getHateoasUrl('transferV2', link?.href));
  }

  postTransfer(employeeId: string, demand: TransferDemandRequest): Observable<CreatedTransfer> {
    return this.post(this.getRouteUrl('postTransfer', { employeeId }), demand);
  }

  deleteTransfer(employeeId: string, transferId: string): Observable<unknown> {
    // The id is appended to the collection's route by hand, so it must already be fit for a path:
    // id `42` gives a URL that ends in `/42`.
    return this.remove(`${this.getRouteUrl('transfers', { employeeId })}/${transferId}`);
  }

  postTransferEventSimulation(
    employeeId: string,
    request: TransferSimulationRequest,
  ): Observable<TransferSimulation> {
    return this.post(this.getRouteUrl('postTransferEventSimulations', { employeeId }), request);
  }

  getConsolidations(employeeId: string): Observable<ItemsList<Consolidation>> {
    return this.getList(this.getRouteUrl('consolidations', { employeeId }));
  }

  /** Returns the upload URL for documents of that type. */
  getConsolidationFilesUploadUrl(
    employeeId: string,
    documentType: ConsolidationDocumentType,
  ): Observable<string | null> {
    // The result may be null, so a caller has to check it before uploading.
    return this.postForLocation(this.getRouteUrl('consolidationDocuments', { employeeId, documentType }));
  }

  /** `uploadedFiles`: the id of the stored file by document type. */
  postConsolidationDemand(
    employeeId: string,
    consolidationId: string,
    documentContext: ConsolidationDocumentContext,
    uploadedFiles: ReadonlyMap<ConsolidationDocumentType, string>,
    receiverAccountManagerCompanyCode: AccountManagerCompanyCode,
  ): Observable<unknown> {
    // A map holds one file per document type, and its entries keep their insertion order: a map
    // from `A` to `7` gives `[{ type: 'A', fileId: '7' }]`, an empty one gives `[]`.
    const demand: ConsolidationDemandRequest = {
      attachmentDocuments: Array.from(uploadedFiles, ([type, fileId]) => ({ type, fileId })),
      documentContext,
      receiverAccountManagerCompanyCode,
    };
    return this.post(this.getRouteUrl('postConsolidationDemand', { employeeId, consolidationId }), demand);
  }

  getRelockableIssuingInvestmentOptions(employeeId: string): Observable<RelockableIssuingOptions> {
    return this.getList(this.getRouteUrl('relockableIssuingInvestmentOptions', { employeeId }));
  }

  getRelockableReceivingInvestmentOptions(
    employeeId: string,
    relockableIssuingInvestmentOptionId: string,
  ): Observable<ItemsList<RelockableReceivingOption>> {
    const values = { employeeId, relockableIssuingInvestmentOptionId };
    return this.getList(this.getRouteUrl('relockableReceivingInvestmentOptions', values));
  }

  getRelockingInvestments(employeeId: string): Observable<ItemsList<TransferRecord>> {
    return this.getList(this.getRouteUrl('relockingInvestments', { employeeId }));
  }

  getRelockingInvestment(link?: HateoasLink): Observable<TransferRecord> {
    return this.get(this.getHateoasUrl('relockingInvestment', link?.href));
  }

  postRelockingInvestment(employeeId: string, demand: RelockingDemandRequest): Observable<TransferRecord> {
    // Shares its route with the list above; only the verb differs. Unlike `postTransfer`, it
    // answers with a full `TransferRecord`.
    return this.post(this.getRouteUrl('relockingInvestments', { employeeId }), demand);
  }

  deleteRelockingInvestment(employeeId: string, relockingInvestmentId: string): Observable<unknown> {
    // Here the id is a value of the singular route, not a suffix as in `deleteTransfer`.
    return this.remove(this.getRouteUrl('relockingInvestment', { employeeId, relockingInvestmentId }));
  }
}
