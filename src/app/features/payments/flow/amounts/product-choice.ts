/*
 * Lists the plans for the chosen method and judges whether the payment may continue. The method
 * and plans come from the facade, the demand and the bounds from the parent. From these, computed
 * signals derive the total, the check against the bounds, the plans under their own minimum and
 * the closed lines, and `isInvestmentValid` combines them. Nothing is edited here: opening a plan
 * or scheme is left to the parent, and removing closed lines goes to the facade, whose new demand
 * then comes back through the input.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { escapeHtml } from '@core/helpers/escape-html';
import type { InvestmentAdditionalInformation } from '@core/models/payment';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { CardHeader } from '@design-system/cards/card-header';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EmptyState } from '@design-system/feedback/empty-state';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { InvestmentUtils } from '../../builders/investment-utils';
import { ProductChoiceVM } from '../../builders/product-choice-vm';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { CreateVoluntaryInvestmentDemand, DemandProduct } from '../../models/investment-demand';
import type { InvestmentProductVm } from '../../models/investment-product';
import { MutualComputation } from '../contribution/mutual-computation';
import { ProductComputation } from '../contribution/product-computation';
import { ProductSimulation } from '../contribution/product-simulation';
import { checkTotal, type TotalCheck } from './check-total';
import { ProductCard } from './product-card';

const TEXTS = 'component.investment.product-choice';

/** The plans open to the chosen method, what is placed on each, and whether the total may go on. */
@Component({
  selector: 'app-product-choice',
  imports: [
    AlertComponent,
    Button,
    Card,
    CardHeader,
    CmsMessages,
    ContextUnitPipe,
    EmptyState,
    ExternalLinks,
    MutualComputation,
    ProductCard,
    ProductComputation,
    ProductSimulation,
    TranslatePipe,
  ],
  templateUrl: './product-choice.html',
})
export class ProductChoice {
  /**
   * Undefined until the parent has the information; the check then has no result and the
   * investment is not valid.
   */
  readonly investmentAdditionalInformation = input<InvestmentAdditionalInformation>();
  readonly createVoluntaryInvestmentDemand = input<CreateVoluntaryInvestmentDemand>();
  readonly openFundPlacementForProduct = output<InvestmentProductVm>();
  readonly navigateToDirectedScheme = output<InvestmentProductVm>();

  private readonly facade = inject(InvestmentFacade);
  private readonly messageFacade = inject(InvestmentMessageFacade);
  private readonly productChoiceViewModel = inject(ProductChoiceVM);
  private readonly texts = inject(Texts);

  private readonly method = toSignal(this.facade.investmentMethod$);
  private readonly productsByCode = toSignal(this.facade.investmentProductsForVoluntaryInvestment$);
  private readonly total = computed(() =>
    InvestmentUtils.getTotalInvestmentAmount(this.createVoluntaryInvestmentDemand()),
  );
  /**
   * Follows the present total at every change, including 0. Validity reads this signal and the
   * alerts read the one below, so an alert that lingers cannot make a valid payment invalid.
   */
  private readonly check = computed(() => {
    const [method, information] = [this.method(), this.investmentAdditionalInformation()];
    return method && information ? checkTotal(this.total(), method, information) : undefined;
  });
  /** At a total of 0 the alerts stay as they were. */
  private readonly alerts = linkedSignal<TotalCheck | undefined, TotalCheck | undefined>({
    // With a minimum of 50, a total of 20 raises an alert. Clearing the amount gives undefined
    // here, so the alert remains while the user types, and 60 then brings a new check that removes
    // it.
    source: () => (this.total() > 0 ? this.check() : undefined),
    // Before the first amount there is no previous value either, so an untouched page shows no
    // alert.
    computation: (check, previous) => check ?? previous?.value,
  });

  protected readonly contribution = toSignal(this.facade.globalEmployerContributionVM$);
  protected readonly simulation = toSignal(this.facade.calculatedSimulationVM$);
  /**
   * `switchMap` drops the messages of the former method when it changes. A missing method gets the
   * same code as a recurring one. The page reads this signal as well, to disable its button.
   */
  readonly messages = toSignal(
    this.facade.investmentMethod$.pipe(
      switchMap((method) =>
        this.messageFacade.getMessages(
          method?.type === 'ONE_TIME' ? 'EC_EP_OP_DMDVERS_SAISIE' : 'EC_EP_OP_DMDVERS_SAISIE_REG',
        ),
      ),
    ),
  );
  /**
   * `Array.from` makes a new array, so sorting leaves the facade's value untouched. Ordering by
   * code keeps the groups in place whatever order the products arrive in.
   */
  protected readonly groups = computed(() =>
    Array.from(this.productsByCode() ?? [], ([code, products]) => ({ code, products })).sort((a, b) =>
      a.code < b.code ? -1 : 1,
    ),
  );
  protected readonly minAmountAlert = computed(() => {
    const minimum = this.alerts()?.missedMinimum;
    return minimum
      ? this.texts.get(`${TEXTS}.alerts.lt-min-investment`, { minInvestment: this.texts.euros(minimum) })
      : undefined;
  });
  protected readonly maxAmountAlert = computed(() => {
    const { exceededMaximum, isCardOnly } = this.alerts() ?? {};
    // Compared with undefined and not by truthiness, so a card maximum of 0 would still produce
    // the alert.
    if (exceededMaximum === undefined) return undefined;
    const hasCardPlan = this.createVoluntaryInvestmentDemand()?.products.some(({ cardOnly }) => cardOnly);
    // The wording depends on whether a withdrawal is possible. With a maximum of 5000 and a total
    // of 6000, the milder text shows only if withdrawals are offered and no plan in the demand is
    // card only.
    const key =
      isCardOnly || hasCardPlan
        ? `${TEXTS}.alerts.gt-max-card-blocking`
        : `${TEXTS}.alerts.gt-max-card-investment`;
    return this.texts.get(key, { cardMaxInvestment: this.texts.euros(exceededMaximum) });
  });
  /** Amounts that were enough for the period chosen before may miss the minimum of the present one. */
  protected readonly plansUnderMinimum = computed(() =>
    this.groups()
      .flatMap(({ products }) => products)
      .flatMap((plan) => {
        // Each plan is held against its own rules with its own total, apart from the bounds on the
        // whole payment. With rules of 20 a month and 60 a quarter, 20 passes at a periodicity of
        // 1 and misses 60 at 3.
        const missed = InvestmentUtils.getMissedMinimum(
          plan.minimumInvestmentRules,
          this.createVoluntaryInvestmentDemand()?.periodicity,
          InvestmentUtils.getInvestmentProductTotal(this.getCreateInvestment(plan)),
        );
        if (!missed) return [];
        const minInvestment = this.texts.euros(missed);
        const text = this.texts.get(`${TEXTS}.infos.investment-must-be-gt-min`, { minInvestment });
        // The title leaves here already escaped. Interpolating it as plain text would escape it a
        // second time and show the entities.
        return { id: plan.id, title: escapeHtml(plan.title), text };
      }),
  );
  /** A saved payment may hold what takes no more money: a plan, a fund, or a scheme that was left. */
  protected readonly closedProducts = computed(() => {
    const plans = this.groups().flatMap(({ products }) => products);
    return (this.createVoluntaryInvestmentDemand()?.products ?? []).flatMap((product) => {
      // Stays undefined when the plan is not among the groups, for instance because it is not open
      // to the chosen method. All its lines then count as closed.
      const open = plans
        .find(({ id }) => id === product.id)
        ?.investmentOptions.filter(({ isDirectedSchemeDisabled }) => !isDirectedSchemeDisabled);
      // Keeps what is in the demand but not open: with f1 and f2 paid and only f1 still offered,
      // f2 remains.
      const investmentOptions = product.investmentOptions.filter(
        ({ investmentOptionId }) => !open?.some((line) => line.investmentOptionId === investmentOptionId),
      );
      // The result is a copy of the demand's product that holds its closed lines only, so `remove`
      // hands over just these and the open lines keep their amounts.
      return investmentOptions.length ? [{ ...product, investmentOptions }] : [];
    });
  });
  protected readonly amountInfoLabel = computed(() => {
    const type = this.method()?.type;
    return (
      type &&
      this.productChoiceViewModel.buildAmountInfoLabel(type, null, this.investmentAdditionalInformation())
    );
  });

  /**
   * Three conditions must hold together: the total is within the bounds, no plan is under its own
   * minimum, and no money sits on a closed line. The page shows its footer on this value alone.
   */
  readonly isInvestmentValid = computed(
    () => !!this.check()?.isValid && !this.plansUnderMinimum().length && !this.closedProducts().length,
  );
  readonly getSubmitLabel = computed(() => {
    // Counts the products in the demand, not the plans on display. Both 0 and 1 take the singular
    // text.
    const valuedProducts = this.createVoluntaryInvestmentDemand()?.products.length ?? 0;
    const key = valuedProducts > 1 ? `${TEXTS}.submit-n-products` : `${TEXTS}.submit-one-product`;
    return this.texts.get(key, { totalAmount: this.texts.euros(this.total()), valuedProducts });
  });

  /**
   * Expects an entry of `closedProducts`. A full product from the demand would have its open lines
   * removed too.
   */
  protected remove(closed: DemandProduct): void {
    this.facade.removeInvestmentOptions(closed);
  }

  protected getTotal(product: DemandProduct): string {
    return this.texts.euros(InvestmentUtils.getInvestmentProductTotal(product));
  }

  /**
   * Matches by plan id and gives undefined when nothing is placed on the plan.
   */
  protected getCreateInvestment(plan: InvestmentProductVm): DemandProduct | undefined {
    return this.createVoluntaryInvestmentDemand()?.products.find(({ id }) => id === plan.id);
  }
}
