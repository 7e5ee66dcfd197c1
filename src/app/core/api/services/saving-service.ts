/*
 * Reads an employee's savings from several sides: today's assets, products and investments, the
 * state on a past day, and the evolution and movements over a period. Only the directed schemes
 * can be changed here. Documents are returned as a URL that may be null, and they are asked for
 * with a PDF header that two methods share. Dates pass through one conversion before they reach an
 * address or a query.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import { DateHelper, DateInput } from '../../helpers/date-helper';
import { EnvironmentHelper } from '../../helpers/environment-helper';
import type { ItemsList } from '../../models/common';
import type { SupervisoryBoardElection } from '../../models/dashboard';
import type {
  AggregatedSavings,
  ArchivedSavings,
  BcaDetailRecord,
  DirectedScheme,
  DirectedSchemeUpdate,
  FundSynthesis,
  InvestmentsPage,
  MovementsOfDay,
  Products,
  Savings,
  SavingsEvolutionPoint,
} from '../../models/saving';
import { Apis, BaseApiService } from '../base-api-service';

/**
 * Shared by the archive file and the advance information document, so that both ask for the same
 * format.
 */
const AS_PDF = { accept: 'application/pdf' };

/** What the employee has saved: today, on a day of the past, and on the way between. */
@Injectable({ providedIn: 'root' })
export class SavingService extends BaseApiService<Apis['saving']> {
  getConfigApi() {
    return AppEnvironment.config.apis.saving;
  }

  getSaving(employeeId: string, gainsOrLosses: boolean): Observable<Savings> {
    // The flag is sent even when it is false, which differs from the method below, where the
    // parameter is absent.
    return this.getRecord(this.getRouteUrl('assets', { employeeId }), { gainsOrLosses });
  }

  getSavingWithoutGainOrLoss(employeeId: string): Observable<Savings> {
    return this.getRecord(this.getRouteUrl('assets', { employeeId }));
  }

  getSupervisoryBoardElections(employeeId: string): Observable<Partial<ItemsList<SupervisoryBoardElection>>> {
    return this.get(this.getRouteUrl('supervisoryBoardElections', { employeeId }));
  }

  /**
   * Gains and losses are included unless the caller declines, while external accounts have to be
   * asked for.
   */
  getProducts(
    employeeId: string,
    includeGainsOrLosses = true,
    includeExternalAccounts = false,
  ): Observable<Products> {
    const query = { includeGainsOrLosses, includeExternalAccounts };
    return this.getList(this.getRouteUrl('products', { employeeId }), query);
  }

  getInvestments(
    employeeId: string,
    includeExternalAccounts = false,
    pageNumber = 1,
  ): Observable<InvestmentsPage> {
    // Asks for one page and doesn't go on to the next. Pages count from 1, so with 1500
    // investments the first call brings 1000 and the other 500 need a second call with
    // `pageNumber` 2.
    const query = { includeExternalAccounts, pageSize: 1000, pageNumber };
    return this.getList(this.getRouteUrl('investments', { employeeId }), query);
  }

  getArchivesSavings(employeeId: string, date: DateInput): Observable<ArchivedSavings> {
    return this.getList(this.archiveUrl(employeeId, date));
  }

  getArchivesSavingsFileUrl(employeeId: string, date: DateInput): Observable<string | null> {
    const url = this.archiveUrl(employeeId, date);
    // The address is the one that gives the archived savings as data; the header alone asks for
    // the document.
    return this.getAPIFileURL(url, this.getHttpOptionsWithExtraHeaders(AS_PDF));
  }

  getBcaDetail(employeeId: string): Observable<BcaDetailRecord> {
    return this.get(this.getRouteUrl('bcaDetails', { employeeId }));
  }

  getSavingEvolution(
    employeeId: string,
    start?: DateInput,
    end?: DateInput,
    productCode?: string,
  ): Observable<ItemsList<SavingsEvolutionPoint>> {
    // A start that is too early is moved forward and a missing one is passed on as null for the
    // helper to settle, while the end is converted as it stands. The product code narrows the
    // result to one product when it is given.
    const query = { ...periodOf(start, end), productCode };
    return this.get(this.getRouteUrl('savingEvolution', { employeeId }), query);
  }

  getMovements(
    employeeId: string,
    start?: DateInput,
    end?: DateInput,
  ): Observable<ItemsList<MovementsOfDay>> {
    // Uses the same limits as the evolution, so both cover the same days when they get the same
    // start and end.
    return this.get(this.getRouteUrl('movements', { employeeId }), periodOf(start, end));
  }

  getFundSynthesis(employeeId: string): Observable<FundSynthesis> {
    return this.getRecord(this.getRouteUrl('availableProducts', { employeeId }));
  }

  /**
   * Asks for gains and losses by default, whereas `getSaving` makes the caller decide.
   */
  getAggregatedSavings(employeeId: string, gainsOrLosses = true): Observable<AggregatedSavings> {
    return this.get(this.getRouteUrl('aggregatedSavings', { employeeId }), { gainsOrLosses });
  }

  getCurrentAdvanceInformationDocumentUrl(employeeId: string): Observable<string | null> {
    const url = this.getRouteUrl('advanceInformationDocument', { employeeId });
    return this.getAPIFileURL(url, this.getHttpOptionsWithExtraHeaders(AS_PDF));
  }

  getDirectedSchemes(employeeId: string): Observable<ItemsList<DirectedScheme>> {
    return this.getList(this.getRouteUrl('directedSchemes', { employeeId }));
  }

  updateDirectedScheme(
    employeeId: string,
    directedSchemeId: string,
    changes: DirectedSchemeUpdate,
  ): Observable<unknown> {
    // The scheme's id is part of a route of its own, in the singular, and is not added to the
    // list's address.
    return this.patch(this.getRouteUrl('directedScheme', { employeeId, directedSchemeId }), changes);
  }

  private archiveUrl(employeeId: string, date: DateInput): string {
    // The day is part of the path and has to be a string, so a date that converts to null or
    // undefined is replaced by an empty one.
    const day = BaseApiService.getApiDateParam(date) ?? '';
    return this.getRouteUrl('archivesSavings', { employeeId, date: day });
  }
}

/** The keeper's history does not reach back for ever: an earlier start becomes the first day that it knows. */
const periodOf = (start: DateInput, end: DateInput) => ({
  fromDate: BaseApiService.getApiDateParam(
    EnvironmentHelper.getSavingEvolutionMinDate(start ? DateHelper.createDate(start) : null),
  ),
  toDate: BaseApiService.getApiDateParam(end),
});
