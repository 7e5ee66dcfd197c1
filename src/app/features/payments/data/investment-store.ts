/*
 * Holds the state that the payment screens share and fills it from the investment service. The
 * public loads go through `load`, which sends the request and lets only the latest answer under a
 * name into the state. The setters and removers change the state at once, without a request.
 * Writes announced by `injectOutdated` start renewals of the recurring payments and of the
 * contribution figures. A catalogue answer also rebuilds the selected plan, and a refused one is
 * sorted into blocks and notices.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, defer, filter, map, Observable, of, retry, Subject, takeWhile, tap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { InvestmentService } from '@core/api/services/investment-service';
import { start } from '@core/api/started';
import { UserProvider } from '@core/context/user-provider';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { DateHelper } from '@core/helpers/date-helper';
import type { ItemsList } from '@core/models/common';
import type {
  EmployerContributionComputation,
  InvestmentProductList,
  Mandate,
  SavedBankCard,
  VoluntaryInvestmentProduct,
  WithdrawalInvestmentDemand,
} from '@core/models/payment';
import type { InvestmentDemandStatus } from '@core/models/payment-values';
import { PageStack } from '@core/navigation/page-stack';
import { fresh } from '@core/store/held';
import { latest } from '@core/store/latest';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import type { Alert } from '@design-system/alerts/alert';
import { ProductChoiceVM } from '../builders/product-choice-vm';
import type { CreateVoluntaryInvestmentDemand } from '../models/investment-demand';
import type { InvestmentProductVm } from '../models/investment-product';
import type { BankCardOption, PaymentModeSelection } from '../models/payment-mode';
import { InvestmentNotices } from './investment-notices';
import { INITIAL_STATE, type InvestmentState } from './investment-state';

/**
 * A null answer, or one without `items`, becomes an empty list, so the state never holds null for
 * these lists.
 */
const itemsOf = <T>(request: Observable<Partial<ItemsList<T>> | null>): Observable<T[]> =>
  request.pipe(map((answer) => answer?.items ?? []));

const without = <T extends { id: string }>(list: readonly T[], id: string): T[] =>
  list.filter((item) => item.id !== id);

/**
 * What the payment screens share. Loads go out on subscription. Only the failures of the catalogue and of the recurring
 * payments reach the caller; those of a renewal leave what is held.
 */
@Injectable({ providedIn: 'root' })
export class InvestmentStore extends ObservableStore<InvestmentState> {
  private readonly service = inject(InvestmentService);
  private readonly user = inject(UserProvider);
  private readonly productChoiceVM = inject(ProductChoiceVM);
  private readonly notices = inject(InvestmentNotices);
  private readonly pages = inject(PageStack);
  /**
   * The request last sent under each name. `load` compares with it to recognise an answer that
   * came too late.
   */
  private readonly lastRequests = new Map<string, object>();
  private readonly superseded = new Subject<'contribution'>();
  private readonly contributionOutdated$ = injectOutdated('employer contribution');

  constructor() {
    super(INITIAL_STATE);
    // Also when the answer was lost: the employee looks here whether the payment was recorded.
    injectOutdated('recurring payments').subscribe(() => {
      start(this.loadWithdrawalInvestmentDemands());
      // The old list stays in the state but no longer counts as known, until a load answers or a
      // local change sets the flag again.
      this.patchState({ withdrawalInvestmentDemandsLoaded: false });
    });
    // The contribution page lays these figures over its own, which are new by then.
    this.contributionOutdated$.subscribe(() => {
      // Null means that the figures were not asked for, or that a load failed; a failed one waits
      // for the next page by itself.
      if (this.state.employerContributionComputation) start(this.loadEmployerContributionComputation());
    });
  }

  loadVoluntaryProductInvestmentOptions(): Observable<InvestmentProductList | null> {
    return this.load<InvestmentProductList | null>(
      'catalogue',
      (id) => this.service.getVoluntaryProductInvestmentOptions(id),
      (answer) => this.setCatalogue(answer),
      (failure) => this.handleCatalogueFailure(failure),
    );
  }

  loadWithdrawalInvestmentDemands(): Observable<WithdrawalInvestmentDemand[]> {
    return this.load(
      'demands',
      (id) => itemsOf(this.service.getWithdrawalInvestmentDemands(id)),
      (withdrawalInvestmentDemands) =>
        this.patchState({ withdrawalInvestmentDemands, withdrawalInvestmentDemandsLoaded: true }),
      () => this.patchState({ withdrawalInvestmentDemandsLoaded: false }),
    );
  }

  /** Without these figures nothing is promised, so after a failure each page that opens asks for them again. */
  loadEmployerContributionComputation(): Observable<EmployerContributionComputation> {
    const nextPage$ = this.pages.opening$.pipe(
      // Ends with the session: the logout opens a page too.
      takeWhile(() => this.user.getEmployeeId() !== null),
      // Without a network, each try would raise a notice.
      filter(() => navigator.onLine),
    );
    // `retry` has no limit and passes no failure on, so `reportBugs` has to stand before it to see
    // any. Each failure clears the figures and then waits for `nextPage$`. If that ends first, as
    // at logout, the request completes without a value or an error.
    const request = () =>
      this.load(
        'contribution',
        (id) => this.service.postGlobalMatchingEmployerContributionSimulations(id),
        (employerContributionComputation) => this.patchState({ employerContributionComputation }),
        () => this.patchState({ employerContributionComputation: null }),
      ).pipe(reportBugs, retry({ delay: () => nextPage$ }));
    return fresh(request, this.contributionOutdated$).pipe(latest('contribution', this.superseded));
  }

  /**
   * After a failure the caller gets a copy of the mandates held. `mandatesLoaded` keeps its value,
   * so an empty list given here may come with the flag still false.
   */
  loadMandates(): Observable<Mandate[]> {
    return this.renewMandates().pipe(catchError(() => of([...this.state.mandates])));
  }

  /** Like `loadMandates`, but a failure reaches the caller. */
  renewMandates(): Observable<Mandate[]> {
    return this.load(
      'mandates',
      (id) => itemsOf(this.service.getMandates(id)),
      (mandates) => this.setMandates(mandates),
    );
  }

  /**
   * A failure gives the caller a copy of the cards held and leaves the state as it was.
   */
  loadSavedBankCards(): Observable<SavedBankCard[]> {
    return this.load(
      'cards',
      (id) => itemsOf(this.service.getSavedBankCards(id)),
      (savedBankCards) => this.patchState({ savedBankCards }),
    ).pipe(catchError(() => of([...this.state.savedBankCards])));
  }

  /**
   * Changes the held demand without a request, so it belongs after the server has accepted the
   * change. An unknown id leaves the demands as they are.
   */
  suspendResumeWithdrawalInvestmentDemands(id: string, status: InvestmentDemandStatus): void {
    // Any other status writes undefined over an earlier date: a demand suspended before and now
    // `IN_PROGRESS` loses its suspension date.
    const suspensionDate = status === 'SUSPENDED' ? DateHelper.formatYYYYMMDD() : undefined;
    this.patchState({
      withdrawalInvestmentDemands: this.state.withdrawalInvestmentDemands.map((demand) =>
        demand.id === id ? { ...demand, status, suspensionDate } : demand,
      ),
      withdrawalInvestmentDemandsLoaded: true,
    });
  }

  removeWithdrawalInvestmentDemands(id: string): void {
    this.patchState({
      withdrawalInvestmentDemands: without(this.state.withdrawalInvestmentDemands, id),
      withdrawalInvestmentDemandsLoaded: true,
    });
  }

  removeSavedBankCard(id: string): void {
    this.patchState({ savedBankCards: without(this.state.savedBankCards, id) });
  }

  /**
   * Goes through `setMandates` so that `hasUsableMandate` is worked out again; removing the last
   * usable mandate turns it false.
   */
  removeSavedMandate(id: string): void {
    this.setMandates(without(this.state.mandates, id));
  }

  /**
   * The one place that writes the mandates, which keeps the list and its two flags in step. A
   * mandate without `unusableForInvestment` counts as usable; an empty list gives false.
   */
  setMandates(mandates: readonly Mandate[]): void {
    this.patchState({
      mandates,
      mandatesLoaded: true,
      hasUsableMandate: mandates.some(({ unusableForInvestment }) => !unusableForInvestment),
    });
  }

  setCreateVoluntaryInvestmentDemand(createVoluntaryInvestmentDemand: CreateVoluntaryInvestmentDemand): void {
    this.patchState({ createVoluntaryInvestmentDemand });
  }

  setPaymentMode(paymentMode: PaymentModeSelection | null): void {
    this.patchState({ paymentMode });
  }

  setBankCardOptionToDelete(bankCardInvestmentOptionToDelete: readonly BankCardOption[]): void {
    this.patchState({ bankCardInvestmentOptionToDelete });
  }

  setBankCardDeleteAlert(bankCardDeleteAlert: Alert | null): void {
    this.patchState({ bankCardDeleteAlert });
  }

  /** The selected plan as a newer catalogue has it; null when it is gone. */
  buildInvestmentProduct(
    selected: InvestmentProductVm | null,
    items: readonly VoluntaryInvestmentProduct[],
  ): InvestmentProductVm | null {
    const plan = items.find(({ id }) => id === selected?.id);
    // The view is built anew from the current method and draft, not copied from `selected`, so it
    // follows what was filled in since.
    const { investmentMethod, createVoluntaryInvestmentDemand: demand } = this.state;
    return plan ? this.productChoiceVM.buildInvestmentProduct(investmentMethod, plan, demand) : null;
  }

  /**
   * An answer without methods is done and unavailable at once: null gives an empty list,
   * `initPageDone` true and `initPageUnavailable` true. Any answer lifts both blocks.
   */
  private setCatalogue(answer: Partial<InvestmentProductList> | null): void {
    const catalogue = { ...answer, items: answer?.items ?? [] };
    const { methods = [] } = catalogue.additionalInformation ?? {};
    this.patchState({
      initPageDone: true,
      initPageUnavailable: !methods.length,
      blockedForWealth: false,
      blockedForKYC: false,
      voluntaryInvestmentProducts: catalogue,
      selectedInvestmentProduct: this.buildInvestmentProduct(
        this.state.selectedInvestmentProduct,
        catalogue.items,
      ),
    });
  }

  /**
   * A 403 is examined even when a catalogue is held. Other failures count only while
   * `additionalInformation` is missing, which is so in the initial state; later ones leave the
   * page usable with the old catalogue.
   */
  private handleCatalogueFailure(failure: unknown): void {
    if (failure instanceof HttpErrorResponse && failure.status === 403)
      this.handleUnauthorizedResponse(failure);
    else if (!this.state.voluntaryInvestmentProducts.additionalInformation)
      this.patchState({ initPageUnavailable: true, blockedForWealth: false, blockedForKYC: false });
  }

  /** Each code that names no control raises its own notice; a refusal without codes counts as one. */
  private handleUnauthorizedResponse(failure: HttpErrorResponse): void {
    const codes = ApiErrorHelper.getErrorCodes(failure);
    const blocks = { blockedForWealth: false, blockedForKYC: false };
    for (const code of codes.length ? codes : ['']) {
      // The codes add up: one with `WEALTH` and one with `KYC` set both blocks. A single code that
      // contains both words sets only the first.
      if (code.includes('WEALTH')) blocks.blockedForWealth = true;
      else if (code.includes('KYC')) blocks.blockedForKYC = true;
      else this.notices.notifySectionUnavailable();
    }
    const isBlocked = blocks.blockedForWealth || blocks.blockedForKYC;
    // Without a block the spread of false adds nothing, so the two page flags keep their values
    // and only the blocks are cleared.
    this.patchState({ ...blocks, ...(isBlocked && { initPageDone: true, initPageUnavailable: false }) });
  }

  /** Of several requests under one name, only the outcome of the last one reaches the state. */
  private load<T>(
    name: string,
    request: (employeeId: string) => Observable<T>,
    onAnswer: (answer: T) => void,
    onFailure?: (failure: unknown) => void,
  ): Observable<T> {
    // Each subscription, and so each retry, reads the employee id and sends a request of its own.
    // What is thrown while the request is built reaches the subscriber as an error but skips
    // `onFailure`.
    return defer(() => {
      const sent = request(this.user.requireEmployeeId());
      // The observable itself is the mark of the request, so `request` has to return a new one
      // each time. If A is sent under `cards` and then B, a late answer to A finds B here and
      // leaves the state alone, though A's own subscriber still gets it.
      this.lastRequests.set(name, sent);
      const isLast = () => this.lastRequests.get(name) === sent;
      // `tap` runs before the subscriber, so a caller that receives the latest answer finds the
      // state already updated.
      return sent.pipe(
        tap({
          next: (answer) => {
            if (isLast()) onAnswer(answer);
          },
          error: (failure) => {
            if (isLast()) onFailure?.(failure);
          },
        }),
      );
    });
  }
}
