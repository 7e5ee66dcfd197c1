import { inject, Injectable } from '@angular/core';
import {
  asapScheduler,
  EMPTY,
  filter,
  first,
  last,
  observeOn,
  Observable,
  retry,
  Subject,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { InvestmentQueryBuilder } from '@core/api/builders/investment-query-builder';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { InvestmentService } from '@core/api/services/investment-service';
import { start, type Started } from '@core/api/started';
import { UserProvider } from '@core/context/user-provider';
import type { VoluntaryInvestmentProduct } from '@core/models/payment';
import type { TaxDeductibility } from '@core/models/payment-values';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { CreateVoluntaryInvestmentDemandViewModel } from '../builders/create-voluntary-investment-demand-view-model';
import {
  type CreateVoluntaryInvestmentDemand,
  type DemandOption,
  type DemandProduct,
  toDemandOption,
} from '../models/investment-demand';
import type { InvestmentMethod } from '../models/investment-method';
import type { RecurringInvestmentVm } from '../models/recurring-investment';
import { type InvestmentState, NEW_DRAFT } from './investment-state';
import { InvestmentStore } from './investment-store';

const hasOptions = ({ investmentOptions }: DemandProduct): boolean => investmentOptions.length > 0;

/** Drops the lines that the plan no longer offers, and those of a scheme that is not subscribed. */
function keepOpenOptions(
  product: DemandProduct,
  plans: readonly VoluntaryInvestmentProduct[],
): DemandProduct {
  const plan = plans.find(({ id }) => id === product.id);
  if (!plan) return product;
  const open = plan.investmentOptions?.filter(
    ({ type, subscribed }) => type !== 'DIRECTED_SCHEME' || subscribed,
  );
  const investmentOptions = product.investmentOptions.filter((line) =>
    open?.some(({ id }) => id === line.investmentOptionId),
  );
  return investmentOptions.length === product.investmentOptions.length
    ? product
    : { ...product, investmentOptions };
}

/** The commands of `InvestmentFacade` that change the payment being built. */
@Injectable({ providedIn: 'root' })
export class DemandDraft {
  private readonly store = inject(InvestmentStore);
  private readonly service = inject(InvestmentService);
  private readonly requests = inject(Requests);
  private readonly user = inject(UserProvider);
  private readonly pages = inject(PageStack);
  private readonly demandViewModel = inject(CreateVoluntaryInvestmentDemandViewModel);
  private readonly simulationOutdated = new Subject<void>();
  private schemesUpdate: Started<unknown> = EMPTY;

  constructor() {
    // Only for a payment being made: the page where it starts loads the catalogue at each visit.
    injectOutdated('receiving plans')
      .pipe(filter(() => this.isPaying()))
      .subscribe(() => this.updateDirectedSchemes());
    // A payment whose answer was lost may have earned what the next try would promise again. The event comes before
    // the sender hears of the answer: wait, as a success opens the ending, and nothing is left to renew.
    injectOutdated('employer contribution')
      .pipe(
        observeOn(asapScheduler),
        this.pages.afterMove(),
        filter(() => this.isPaying() && this.demand.products.some(hasOptions)),
      )
      .subscribe(() => this.postEmployerContributionCalculation());
  }

  readonly updateInvestmentMethod = (investmentMethod: InvestmentMethod): void =>
    this.start({ investmentMethod });

  /** Starts another payment of the same method. */
  readonly razCreateVoluntaryInvestmentDemand = (): void => this.start();

  /** Empties the demand; a recurring payment opened for change stays open. */
  readonly deleteInvestment = (): void => {
    this.deleteInvestmentProducts();
    this.change({ periodicity: null, taxFreeOpportunity: null });
  };

  readonly deleteInvestmentProducts = (): void => {
    this.change({ products: [] });
    this.clearSimulation();
  };

  readonly loadInvestmentDemandForDemandModification = (recurring: RecurringInvestmentVm): void => {
    const { mandateId: id, bban, validityDate: validityStartDate, pdfurl } = recurring;
    this.start({
      createVoluntaryInvestmentDemand: this.demandViewModel.buildCreateVoluntaryInvestmentDemand(recurring),
      paymentMode: {
        mode: 'MANDATE',
        creation: false,
        mandate: { id, bban: bban ?? '', validityStartDate, bic: '', pdfUrl: pdfurl ?? undefined },
      },
    });
  };

  readonly updatePeriodicity = (periodicity: number | null): void => this.change({ periodicity });

  readonly updateTaxFreeOpportunity = (taxFreeOpportunity: TaxDeductibility | null): void =>
    this.change({ taxFreeOpportunity });

  /** Puts the selected plan into the demand, without lines, unless it is there. */
  readonly addSelectedProduct = (): void => {
    const selected = this.store.state.selectedInvestmentProduct;
    const { products } = this.demand;
    if (!selected || products.some(({ id }) => id === selected.id)) return;
    this.change({ products: [...products, { ...selected, investmentOptions: [] }] });
  };

  /** Stores a copy without the line's form control. */
  readonly addInvestmentOptionToSelectedProduct = (option: DemandOption): void =>
    this.changeSelectedLines((lines) => [...lines, toDemandOption(option)]);

  readonly removeInvestmentOptionFromSelectedProduct = (optionId: string): void =>
    this.changeSelectedLines((lines) =>
      lines.filter(({ investmentOptionId }) => investmentOptionId !== optionId),
    );

  /** Takes these lines of a plan out of the payment. */
  readonly removeInvestmentOptions = ({ id, investmentOptions }: DemandProduct): void => {
    this.changeLines(id, (lines) =>
      lines.filter((line) =>
        investmentOptions.every(({ investmentOptionId }) => investmentOptionId !== line.investmentOptionId),
      ),
    );
    this.removeEmptyInvestmentProduct();
    this.postEmployerContributionCalculation();
  };

  readonly removeEmptyInvestmentProduct = (): void =>
    this.change({ products: this.demand.products.filter(hasOptions) });

  /** Reloads the catalogue and drops what can no longer be paid into. */
  private readonly updateDirectedSchemes = (): void => {
    const dropClosedLines = (): void => {
      const before = this.demand.products;
      const after = before.map((product) =>
        keepOpenOptions(product, this.store.state.voluntaryInvestmentProducts.items),
      );
      if (after.every((product, index) => product === before[index])) return;
      this.change({ products: after.filter(hasOptions) });
      this.postEmployerContributionCalculation();
    };
    this.schemesUpdate = start(
      this.store
        .loadVoluntaryProductInvestmentOptions()
        .pipe(this.requests.reportFailure('notice'), tap(dropClosedLines)),
    );
  };

  /** Emits once no change of managed allocation can take amounts out any more. */
  readonly waitForSchemes = (): Observable<unknown> => this.schemesUpdate.pipe(last(null, null));

  /**
   * Until it answers there is no simulation: the former one was for other amounts. After a failure, the next page asks
   * again, for the amounts as they are then. For one-time payments only.
   */
  readonly postEmployerContributionCalculation = (): void => {
    this.clearSimulation();
    if (this.store.state.investmentMethod?.type !== 'ONE_TIME') return;
    this.store
      .select('employerContributionComputation')
      .pipe(
        // What the employer adds at all may still be loading.
        first((figures) => !!figures),
        filter((figures) => figures.ceilingType !== 'NO_CONTRIBUTION'),
        switchMap(() =>
          this.service.postEmployerContribution(
            this.user.requireEmployeeId(),
            InvestmentQueryBuilder.buildEmployerContributionSimulationRequest(this.demand),
          ),
        ),
        reportBugs,
        // Without a network, each try would raise a notice.
        retry({ delay: () => this.pages.opening$.pipe(filter(() => this.isPaying() && navigator.onLine)) }),
        takeUntil(this.simulationOutdated),
      )
      .subscribe((calculatedSimulation) => this.store.patchState({ calculatedSimulation }));
  };

  private isPaying(): boolean {
    return this.pages.has(VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL);
  }

  private get demand(): CreateVoluntaryInvestmentDemand {
    return this.store.state.createVoluntaryInvestmentDemand;
  }

  private start(changes?: Partial<InvestmentState>): void {
    this.simulationOutdated.next();
    this.store.patchState({ ...NEW_DRAFT, ...changes });
  }

  private change(changes: Partial<CreateVoluntaryInvestmentDemand>): void {
    this.store.setCreateVoluntaryInvestmentDemand({ ...this.demand, ...changes });
  }

  private changeSelectedLines(edit: (lines: readonly DemandOption[]) => DemandOption[]): void {
    this.changeLines(this.store.state.selectedInvestmentProduct?.id, edit);
  }

  private changeLines(
    productId: string | undefined,
    edit: (lines: readonly DemandOption[]) => DemandOption[],
  ): void {
    this.change({
      products: this.demand.products.map((product) =>
        product.id === productId
          ? { ...product, investmentOptions: edit(product.investmentOptions) }
          : product,
      ),
    });
  }

  private clearSimulation(): void {
    this.simulationOutdated.next();
    this.store.patchState({ calculatedSimulation: null });
  }
}
