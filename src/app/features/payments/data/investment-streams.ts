/*
 * Turns the state of `InvestmentStore` into the streams that the payment pages read. Simple fields
 * pass straight through `select`; values that depend on several fields go through `watch`, which
 * names those fields, and then through a view model builder. Nothing here loads or changes the
 * state, so a stream shows only what the store was asked to fetch. Some streams are built on
 * others at construction, which makes the order of the fields matter.
 */
import { inject } from '@angular/core';
import { distinctUntilChanged, map, Observable, skipWhile } from 'rxjs';
import type { InvestmentDemandStatus } from '@core/models/payment-values';
import { BankCardSelectionViewModel } from '../builders/bank-card-selection-view-model';
import { GlobalContributionViewModel } from '../builders/global-contribution-view-model';
import { GlobalSimulationViewModel } from '../builders/global-simulation-view-model';
import { InvestmentMethodViewModel } from '../builders/investment-method-view-model';
import { InvestmentUtils } from '../builders/investment-utils';
import { PaymentModeViewModel } from '../builders/payment-mode-view-model';
import { ProductChoiceVM } from '../builders/product-choice-vm';
import { RecapViewModel } from '../builders/recap-view-model';
import { RecurringInvestmentsViewModel } from '../builders/recurring-investments-view-model';
import { allowsWithdrawal } from '../models/investment-method';
import type { AvailablePaymentMode } from '../models/payment-mode';
import type { RecurringInvestmentVm } from '../models/recurring-investment';
import type { InvestmentState } from './investment-state';
import { InvestmentStore } from './investment-store';

/**
 * These constants keep their literal types, so `watch(CATALOGUE)` and `state[CATALOGUE]` are
 * checked against the fields of the state.
 */
const CATALOGUE = 'voluntaryInvestmentProducts';
const DEMAND = 'createVoluntaryInvestmentDemand';
const METHOD = 'investmentMethod';

/**
 * Holds values back only until the first truthy one: null, A, null comes out as A, null. Zero and
 * the empty string would be held back too.
 */
const untilPresent = <T>() => skipWhile<T>((value) => !value);
export const isRecurring = ({ type }: { type: string }): boolean => type === 'RECURRING';

/**
 * The streams of `InvestmentFacade`. Each emits when a field that it reads changes, so a late load does not rebuild
 * a form. One that waits for its record gives an empty value if the record goes away again.
 */
export abstract class InvestmentStreams {
  /**
   * Has to stand above the streams, whose initialisers call `select` and `watch` while the
   * instance is being built.
   */
  protected readonly store = inject(InvestmentStore);
  private readonly investmentMethodViewModel = inject(InvestmentMethodViewModel);
  private readonly productChoiceViewModel = inject(ProductChoiceVM);
  private readonly paymentModeViewModel = inject(PaymentModeViewModel);
  private readonly bankCardSelectionViewModel = inject(BankCardSelectionViewModel);
  private readonly recurringInvestmentsViewModel = inject(RecurringInvestmentsViewModel);
  private readonly globalContributionViewModel = inject(GlobalContributionViewModel);
  private readonly globalSimulationViewModel = inject(GlobalSimulationViewModel);
  private readonly recapViewModel = inject(RecapViewModel);

  // The catalogue
  readonly initPageDone$ = this.store.select('initPageDone');
  readonly initPageUnavailable$ = this.store.select('initPageUnavailable');
  readonly blockedForWealth$ = this.store.select('blockedForWealth');
  readonly blockedForKYC$ = this.store.select('blockedForKYC');
  readonly investmentAdditionalInformation$ = this.store.select(CATALOGUE).pipe(
    map(({ additionalInformation }) => additionalInformation),
    untilPresent(),
  );
  /**
   * The information can become undefined again after a renewed catalogue without it; the methods
   * are then an empty list.
   */
  readonly investmentMethods$ = this.investmentAdditionalInformation$.pipe(
    map((information) => information?.methods ?? []),
  );
  readonly investmentAdditionalInformationPeriodicities$ = this.investmentMethods$.pipe(
    map((methods) => this.investmentMethodViewModel.buildPeriodicities(methods)),
  );
  /**
   * A catalogue that arrives empty gives no value here, so a page cannot wait on this stream to
   * learn that there are no plans. `initPageDone$` tells that the answer came.
   */
  readonly voluntaryInvestmentProducts$ = this.watch(CATALOGUE).pipe(
    skipWhile((state) => !state[CATALOGUE].items.length),
    map((state) => state[CATALOGUE].items),
  );
  /**
   * Also watches the draft, so each change of an amount rebuilds the whole list. Only the
   * catalogue decides when the first value comes.
   */
  readonly investmentProductsForVoluntaryInvestment$ = this.watch(CATALOGUE, METHOD, DEMAND).pipe(
    skipWhile((state) => !state[CATALOGUE].items.length),
    map((state) =>
      this.productChoiceViewModel.buildInvestmentProducts(
        state[METHOD],
        state[CATALOGUE].items,
        state[DEMAND],
      ),
    ),
  );

  // Recurring payments
  /** False until they are loaded, and again from a write whose outcome is not known until they are renewed. */
  readonly areRecurringInvestmentsKnown$ = this.store.select('withdrawalInvestmentDemandsLoaded');
  readonly withdrawalInvestmentDemands$ = this.store.select('withdrawalInvestmentDemands');
  readonly recurringWithdrawalInvestmentDemands$ = this.withdrawalInvestmentDemands$.pipe(
    map((demands) => demands.filter(isRecurring)),
  );
  /**
   * Emits again when the mandates arrive. Until then the payments are built with an empty list of
   * mandates.
   */
  readonly recurringWithdrawalInvestmentDemandsVM$ = this.watch(
    'withdrawalInvestmentDemands',
    'mandates',
  ).pipe(
    map(({ withdrawalInvestmentDemands: demands, mandates }) =>
      this.recurringInvestmentsViewModel.buildRecurringInvestments(demands.filter(isRecurring), mandates),
    ),
  );
  /**
   * `recurringWith` reads the stream above at once, so these three must stay below it.
   */
  readonly investmentDemandsInProgress$ = this.recurringWith('IN_PROGRESS');
  readonly investmentDemandsSuspended$ = this.recurringWith('SUSPENDED');
  readonly investmentDemandsUnderReview$ = this.recurringWith('UNDER_REVIEW');
  readonly availableInvestmentMethods$ = this.recurringWithdrawalInvestmentDemands$.pipe(
    map((demands) => this.investmentMethodViewModel.buildInvestmentMethods(demands)),
  );

  // The payment being built
  readonly investmentMethod$ = this.store.select(METHOD);
  readonly investmentAmount$ = this.store.select('investmentAmount');
  readonly status$ = this.store.select('status');
  readonly selectedInvestmentProduct$ = this.store.select('selectedInvestmentProduct');
  /**
   * Gives undefined when the selection is cleared after a plan with rules, as a new draft does.
   */
  readonly minimumInvestmentRules$ = this.selectedInvestmentProduct$.pipe(
    map((product) => product?.minimumInvestmentRules),
    untilPresent(),
  );
  /**
   * Does not wait for a plan: with none selected the helper is called with undefined rules. The
   * periodicity of the draft is watched because the minimum is judged with it.
   */
  readonly minimumInvestmentWarning$ = this.watch('selectedInvestmentProduct', DEMAND).pipe(
    map((state) =>
      InvestmentUtils.getMinimumInvestmentWarning(
        state.selectedInvestmentProduct?.minimumInvestmentRules,
        state[DEMAND].periodicity,
      ),
    ),
  );
  readonly createVoluntaryInvestmentDemand$ = this.store.select(DEMAND);
  readonly createVoluntaryInvestmentDemandProducts$ = this.createVoluntaryInvestmentDemand$.pipe(
    map(({ products }) => products),
  );
  readonly taxDeductibility$ = this.watch(CATALOGUE, DEMAND).pipe(
    map((state) => this.productChoiceViewModel.buildTaxDeductibility(state[CATALOGUE].items, state[DEMAND])),
  );
  readonly createVoluntaryInvestmentDemandTotal$ = this.createVoluntaryInvestmentDemand$.pipe(
    map((demand) => InvestmentUtils.getTotalInvestmentAmount(demand)),
  );
  readonly orderedAndGroupedProducts$ = this.watch(CATALOGUE, DEMAND).pipe(
    map((state) => this.recapViewModel.orderAndGroupProducts(state[CATALOGUE].items, state[DEMAND].products)),
  );
  readonly withdrawalDaysLabels$ = this.createVoluntaryInvestmentDemand$.pipe(
    map((demand) => this.recapViewModel.buildWithdrawalDaysLabels(demand)),
  );
  /**
   * The strict comparisons here and in `hasNonInsurerProduct$` leave a product without the flag
   * out of both. Products flagged true and undefined give true here and false there; a mixed draft
   * gives true twice, an empty one false twice.
   */
  readonly hasInsurerProduct$ = this.createVoluntaryInvestmentDemandProducts$.pipe(
    map((products) => products.some(({ isInsurance }) => isInsurance === true)),
  );
  readonly hasNonInsurerProduct$ = this.createVoluntaryInvestmentDemandProducts$.pipe(
    map((products) => products.some(({ isInsurance }) => isInsurance === false)),
  );
  /**
   * Passes null for the payment mode and does not watch it, so choosing a mode does not redraw
   * this calendar.
   */
  readonly forcastCalendar$ = this.watch(METHOD, DEMAND).pipe(
    map((state) =>
      this.investmentMethodViewModel.buildForcastCalendar(
        state[METHOD],
        state[DEMAND].products,
        null,
        'QUOTIDIENNE',
      ),
    ),
  );
  /**
   * Unlike `forcastCalendar$`, follows the chosen payment mode and gives the builder
   * `HEBDOMADAIRE` as a further argument.
   */
  readonly forcastCalendarRecap$ = this.watch(METHOD, DEMAND, 'paymentMode').pipe(
    map(({ [METHOD]: method, [DEMAND]: { products }, paymentMode }) =>
      this.investmentMethodViewModel.buildForcastCalendar(
        method,
        products,
        paymentMode,
        'QUOTIDIENNE',
        'HEBDOMADAIRE',
      ),
    ),
  );

  // Payment modes, mandates and cards
  readonly paymentMode$ = this.store.select('paymentMode');
  readonly hasUsableMandate$ = this.watch(METHOD, 'hasUsableMandate').pipe(map(canUseMandate));
  readonly availablePaymentMode$ = this.watch(METHOD, CATALOGUE, DEMAND).pipe(
    map((state) => this.availableModes(state)),
  );
  /**
   * Offers are worked out from method, catalogue and total; whether a mandate can be used is
   * passed beside them, so the builder can tell an offered mode from one that is ready.
   */
  readonly paymentModeOptions$ = this.watch(METHOD, CATALOGUE, DEMAND, 'hasUsableMandate').pipe(
    map((state) =>
      this.paymentModeViewModel.buildPaymentModeOptions(this.availableModes(state), canUseMandate(state)),
    ),
  );
  readonly mandates$ = this.store.select('mandates');
  readonly mandatesVM$ = this.mandates$.pipe(
    map((mandates) => this.paymentModeViewModel.buildMandates(mandates)),
  );
  readonly mandatesPaymentModeVM$ = this.mandatesVM$.pipe(
    map((mandates) => this.paymentModeViewModel.buildPaymentModes(mandates)),
  );
  readonly savedBankCards$ = this.store.select('savedBankCards');
  readonly bankCardVMs$ = this.savedBankCards$.pipe(
    map((cards) => this.bankCardSelectionViewModel.buildBankCards(cards)),
  );
  readonly bankCardPaymentFormToken$ = this.store.select('bankCardPaymentFormToken');
  readonly initCbFormTokenUnavailable$ = this.store.select('initCbFormTokenUnavailable');
  /**
   * Silent until the first alert; a later null does come through, so a page can take the alert
   * away.
   */
  readonly bankCardDeleteAlert$ = this.store.select('bankCardDeleteAlert').pipe(untilPresent());

  // The employer's contribution
  /** Only the figures can say so: without them there may be one. */
  readonly noContribution$ = this.store
    .select('employerContributionComputation')
    .pipe(map((figures) => figures?.ceilingType === 'NO_CONTRIBUTION'));
  /**
   * Of the selected plan; also while the figures are missing, since nothing may be promised then. What is used up this
   * year still waits for a recurring payment, which goes on next year.
   */
  readonly hasNoContributionLeft$ = this.watch(
    'employerContributionComputation',
    'selectedInvestmentProduct',
    METHOD,
  ).pipe(
    map(({ employerContributionComputation: figures, ...state }) => {
      const { code = '' } = state.selectedInvestmentProduct ?? {};
      const isOneTime = state[METHOD]?.type === 'ONE_TIME';
      // The order matters: `isUsedUp` is reached only with figures present. For a plan that is
      // used up, `ONE_TIME` gives true, while a recurring method, or none yet, gives false unless
      // the ceiling type rules a contribution out.
      return (
        !figures ||
        figures.ceilingType === 'NO_CONTRIBUTION' ||
        (isOneTime && this.globalContributionViewModel.isUsedUp(figures, code))
      );
    }),
  );
  readonly employerContributionSimulationResponse$ = this.store
    .select('employerContributionComputation')
    .pipe(untilPresent());
  /**
   * Null stands for a method that is not `ONE_TIME`, or not chosen. After the first figures a
   * failed renewal can bring null figures, which the builder then receives.
   */
  readonly globalEmployerContributionVM$ = this.watch(
    'employerContributionComputation',
    METHOD,
    CATALOGUE,
  ).pipe(
    skipWhile((state) => !state.employerContributionComputation),
    map((state) =>
      state[METHOD]?.type === 'ONE_TIME'
        ? this.globalContributionViewModel.buildGlobalEmployerContribution(
            state.employerContributionComputation,
            state[CATALOGUE],
          )
        : null,
    ),
  );
  readonly calculatedSimulationResponse$ = this.store.select('calculatedSimulation').pipe(untilPresent());
  /**
   * Here the wait comes after the builder, which therefore also gets a null simulation. What is
   * held back is an empty view, not an empty simulation.
   */
  readonly calculatedSimulationVM$ = this.watch('calculatedSimulation', CATALOGUE).pipe(
    map((state) =>
      this.globalSimulationViewModel.buildEmployerContributionSimulation(
        state.calculatedSimulation,
        state[CATALOGUE],
      ),
    ),
    untilPresent(),
  );

  /**
   * Compares the named fields by reference, so a patch of another field is dropped and a list
   * changed in place would go unnoticed; updates must put a new object in the state. At run time
   * the whole state is passed on, but the return type shows only the named fields. Reading one
   * that is not watched, and would go stale, therefore does not compile.
   */
  private watch<K extends keyof InvestmentState>(...fields: K[]): Observable<Pick<InvestmentState, K>> {
    return this.store.state$.pipe(
      distinctUntilChanged((a, b) => fields.every((field) => a[field] === b[field])),
    );
  }

  /**
   * Filters the built views by their own `status`, so a payment moves from one of the three
   * streams to another as soon as the store changes it.
   */
  private recurringWith(wanted: InvestmentDemandStatus): Observable<RecurringInvestmentVm[]> {
    return this.recurringWithdrawalInvestmentDemandsVM$.pipe(
      map((demands) => demands.filter(({ status }) => status === wanted)),
    );
  }

  /**
   * Shared by the two payment mode streams so that both judge the same total. Before the catalogue
   * arrives the builder gets undefined for the additional information.
   */
  private availableModes(
    state: Pick<InvestmentState, typeof METHOD | typeof CATALOGUE | typeof DEMAND>,
  ): AvailablePaymentMode {
    const total = InvestmentUtils.getTotalInvestmentAmount(state[DEMAND]);
    return this.paymentModeViewModel.buildAvailablePaymentMode(
      state[METHOD],
      state[CATALOGUE].additionalInformation,
      total,
    );
  }
}

/**
 * One usable mandate is not enough: the method has to allow withdrawal as well. `hasUsableMandate`
 * true with a method that does not allow it gives false. Both fields must be watched by the
 * streams that call this.
 */
function canUseMandate(state: Pick<InvestmentState, typeof METHOD | 'hasUsableMandate'>): boolean {
  return state.hasUsableMandate && allowsWithdrawal(state[METHOD]);
}
