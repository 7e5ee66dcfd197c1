/*
 * Turns the API's contracts and documents into the view models, cards and flags of one state. The
 * loads map a missing list to an empty one, patch the state in a `tap` and pass the answer or the
 * error on to the subscriber. Both contract loads share `loaded`, and both document loads share
 * `loadDocuments`. The base class supplies the employee id and puts the initial state back when
 * the sign-in state is reset.
 */
import { inject, Injectable } from '@angular/core';
import { EmployeeService } from '@core/api/services/employee-service';
import type { ItemsList } from '@core/models/common';
import type { PartnerContract } from '@core/models/employee-details';
import type { LoadStatus } from '@core/models/load-status';
import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { forkJoin, map, Observable, of, tap } from 'rxjs';
import { PartnerBiaCardBuilder } from '../builders/partner-bia-card-builder';
import {
  affiliationStatusOf,
  isHeldByBrq,
  PartnerInformationFactory,
} from '../builders/partner-information-factory';
import type {
  BeneficiariesClauseVM,
  CompulsoryPaymentVM,
  InsuredProduct,
  PartnerContractDocumentVM,
  PartnerContractVM,
} from '../models/partner-contract';
import { PerSignInStore } from './per-sign-in-store';

export interface PartnerContractState {
  partnerContracts: PartnerContractVM[];
  partnerContractsLoadStatus: LoadStatus;
  /**
   * Belongs to the product last loaded with success; a failed load for another product leaves it
   * standing.
   */
  partnerCompulsaryPayment: CompulsoryPaymentVM | null;
  /** Product codes. */
  brqPartnerContractsNotCompleted: string[];
  brevaltBeneficiariesClause: BeneficiariesClauseVM | null;
  /**
   * Filled by `loadAllPartnerContractsDocuments` alone; the other document loads keep just the
   * beneficiaries clause.
   */
  partnerContractDocuments: PartnerContractDocumentVM[];
  /** Also true for an employee without contracts. */
  partnerContractsLoadingError: boolean;
  partnerContractsDocumentsLoadingError: boolean;
  /** The insurer of the first contract that the keeper doesn't hold itself. */
  partnerContractCode: AccountManagerCompanyCode | null;
  biaCards: DashboardCard[];
  /** `loadPartnerContracts` has ended once, well or not. */
  biaCardsLoaded: boolean;
}

/**
 * Also the state that `PerSignInStore` returns to, so a value that belongs to one employee must
 * start out empty here.
 */
const INITIAL_STATE: PartnerContractState = {
  partnerContracts: [],
  partnerContractsLoadStatus: 'NOT_LOADED',
  partnerCompulsaryPayment: null,
  brqPartnerContractsNotCompleted: [],
  brevaltBeneficiariesClause: null,
  partnerContractDocuments: [],
  partnerContractsLoadingError: false,
  partnerContractsDocumentsLoadingError: false,
  partnerContractCode: null,
  biaCards: [],
  biaCardsLoaded: false,
};

/** The API leaves `items` out when there are none. */
const itemsOf = <T>(answer: Partial<ItemsList<T>>): T[] => answer.items ?? [];

/** The employee's contracts with the partner insurers. A load sends when it is subscribed and passes its failure on. */
@Injectable({ providedIn: 'root' })
export class PartnerContractStore extends PerSignInStore<PartnerContractState> {
  private readonly service = inject(EmployeeService);
  private readonly cardBuilder = inject(PartnerBiaCardBuilder);

  constructor() {
    super(INITIAL_STATE);
  }

  /**
   * An empty answer raises the error flag although the status becomes 'SUCCESS'. For the insurer
   * code, contracts without a company code drop out and the first code other than 'KVO' wins:
   * 'KVO', 'BRV' gives 'BRV', and 'KVO' alone gives null.
   */
  loadPartnerContracts(): Observable<PartnerContract[]> {
    return this.service.getPartnerContracts(this.employeeId).pipe(
      map(itemsOf),
      tap((contracts) =>
        this.patchState({
          ...this.loaded(contracts),
          partnerContractsLoadingError: contracts.length === 0,
          biaCardsLoaded: true,
          partnerContractCode:
            contracts
              .flatMap(({ accountManagerCompany }) => accountManagerCompany?.code ?? [])
              .find((code) => code !== 'KVO') ?? null,
        }),
      ),
      tap({
        // A separate `tap` after the first, so it also catches an error thrown while the answer is
        // being turned into state. The 'ERROR' status lets the facade load again, and
        // `biaCardsLoaded` releases the card stream after a failure as well.
        error: () =>
          this.patchState({
            partnerContracts: [],
            partnerContractsLoadStatus: 'ERROR',
            biaCardsLoaded: true,
            partnerContractsLoadingError: true,
          }),
      }),
    );
  }

  /**
   * `forkJoin` emits once both requests have completed, because the compulsory payment is built
   * from contracts and documents together. If one fails, the other is cancelled and nothing of
   * either is stored. An empty contract list does not count as an error here, unlike in
   * `loadPartnerContracts`.
   */
  loadPartnerContractsWithDocuments(product: InsuredProduct | null | undefined): Observable<unknown> {
    return forkJoin([
      this.service.getPartnerContracts(this.employeeId).pipe(map(itemsOf)),
      this.service.getPartnerContractDocuments(this.employeeId).pipe(map(itemsOf)),
    ]).pipe(
      tap(([contracts, documents]) =>
        this.patchState({
          ...this.loaded(contracts),
          partnerCompulsaryPayment: PartnerInformationFactory.buildPartnerCompulsaryPayment(
            product,
            contracts,
            documents,
          ),
          brevaltBeneficiariesClause: PartnerInformationFactory.buildBrevaltBeneficiariesClause(documents),
          partnerContractsLoadingError: false,
          partnerContractsDocumentsLoadingError: false,
        }),
      ),
      tap({
        // Raises both flags, as the failed request is not told apart. Contracts, payment and
        // clause from an earlier load remain.
        error: () =>
          this.patchState({
            partnerContractsLoadingError: true,
            partnerContractsDocumentsLoadingError: true,
          }),
      }),
    );
  }

  /** The notices, which are loaded once. */
  loadAllPartnerContractsDocuments(): Observable<PartnerContractDocumentVM[]> {
    // Looks at the state when called, not on subscription. An empty list does not count as held,
    // so an employee without notices causes a new request each time.
    if (this.state.partnerContractDocuments.length) return of(this.state.partnerContractDocuments);
    return this.loadDocuments().pipe(
      map(PartnerInformationFactory.buildPartnerContractDocuments),
      tap((partnerContractDocuments) => this.patchState({ partnerContractDocuments })),
    );
  }

  /**
   * Keeps no earlier result: each subscription asks again and replaces the clause, with null if
   * the builder finds none.
   */
  loadPartnerContractsDocuments(): Observable<BeneficiariesClauseVM | null> {
    return this.loadDocuments().pipe(
      map(PartnerInformationFactory.buildBrevaltBeneficiariesClause),
      tap((brevaltBeneficiariesClause) => this.patchState({ brevaltBeneficiariesClause })),
    );
  }

  /** Gives the address of the file. */
  downloadDocument(url: string): Observable<string | null> {
    return this.service.getPartnerContractDocumentURL(url);
  }

  /**
   * Maintains the error flag for both callers: an answer clears it before the caller's own mapping
   * runs, and a failed request sets it.
   */
  private loadDocuments() {
    return this.service.getPartnerContractDocuments(this.employeeId).pipe(
      map(itemsOf),
      tap({
        next: () => this.patchState({ partnerContractsDocumentsLoadingError: false }),
        error: () => this.patchState({ partnerContractsDocumentsLoadingError: true }),
      }),
    );
  }

  /**
   * The part of the state that follows from the contracts alone. It is spread into a single patch
   * with the caller's own fields, so subscribers do not see new contracts beside old flags. A
   * product code enters `brqPartnerContractsNotCompleted` only if the contract passes both tests,
   * `isHeldByBrq` and the status 'NOT_COMPLETED'.
   */
  private loaded(contracts: readonly PartnerContract[]): Partial<PartnerContractState> {
    return {
      partnerContracts: PartnerInformationFactory.buildPartnerContracts(contracts),
      partnerContractsLoadStatus: 'SUCCESS',
      biaCards: this.cardBuilder.buildCards(contracts),
      brqPartnerContractsNotCompleted: contracts
        .filter((contract) => isHeldByBrq(contract) && affiliationStatusOf(contract) === 'NOT_COMPLETED')
        .map(({ displayableProductCode }) => displayableProductCode),
    };
  }
}
