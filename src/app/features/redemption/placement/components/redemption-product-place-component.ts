/*
 * Adds up the demand over the listed plans and decides whether it may go on. The plans give the
 * total and the amount asked; the total, the savings amounts and the redemption type give the
 * ceiling; comparing the two and checking the option limit gives the validity. Choosing a plan
 * stores it as the selected one and opens its origins or directly its funds. What is entered there
 * returns through the facade's streams.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceService } from '@core/analytics/trace-service';
import { AmountHelper } from '@core/helpers/amount-helper';
import { AlertFactory } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Texts } from '@design-system/formatters/texts';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { RedeemableSaving } from '../../models/redeemable-savings';
import * as rules from '../../rules/placement-rules';
import { getMaximumAmount } from '../data/maximum';
import { isRedeemable } from '../data/whole-selection';
import { MaximumAlert } from './maximum-alert';
import { OptionLimitAlert } from './option-limit-alert';
import { RedemptionPlaceComponent } from './redemption-place-component';

const TEXTS = 'component.redemption.product-place';

/** The plans of a detailed demand. It enters nothing itself, but decides whether the whole may go on. */
@Component({
  selector: 'app-redemption-product-place-component',
  imports: [
    Alerts,
    MaximumAlert,
    OptionLimitAlert,
    RedemptionPlaceComponent,
    RedemptionStepTitleComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-redemption-option-limit-alert [filledOptionCount]="filledOptionCount()" />
    <app-redemption-step-title-component [title]="earlyRelease()?.label" />
    <p class="px-1">{{ '${TEXTS}.info' | translate }}</p>
    <h2 class="tq5-component-heading my-0 px-1">
      {{
        (plans().length === 1 ? '${TEXTS}.one-product' : '${TEXTS}.n-products')
          | translate: { count: plans().length }
      }}
    </h2>
    <app-redemption-maximum-alert [totalAmount]="totalAmount()" [maximumAmount]="maximumAmount()" />
    @if (askedGreaterThanMaximumAlerts(); as alerts) {
      <app-alerts [alerts]="alerts" />
    }
    @for (plan of plans(); track plan.id) {
      <app-redemption-place-component
        [title]="plan.title"
        [availableAmount]="plan.referenceAmount"
        [filledOptionCount]="rules.getFilledOptionCountForRedeemableSaving(plan)"
        [totalOptionCount]="rules.getTotalOptionCountForRedeemableSaving(plan)"
        [askedAmount]="rules.getAskedAmountForRedeemableSaving(plan)"
        (click)="selectRedeemableSavingAndGoToNextStep(plan)"
      />
    }
  `,
})
export class RedemptionProductPlaceComponent {
  readonly goToOriginPlace = output();
  readonly goToFundPlace = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly texts = inject(Texts);
  private readonly traces = inject(TraceService);

  /**
   * The list, the total and the amount asked derive from this one value, so they cover the same
   * plans.
   */
  private readonly redeemableSavingData = toSignal(this.facade.askedSavingData$);
  private readonly amounts = toSignal(this.facade.redeemableSavingsAmounts$);
  private readonly redemptionType = toSignal(this.facade.redemptionType$);
  protected readonly earlyRelease = toSignal(this.facade.selectedEarlyRelease$);
  /**
   * Undefined until the facade emits; the limit check takes that as 0, so the page does not start
   * out refused.
   */
  protected readonly filledOptionCount = toSignal(this.facade.filledOptionCountForRedeemableSavings$);

  protected readonly rules = rules;
  protected readonly plans = computed(() => this.redeemableSavingData()?.redeemableSavings ?? []);
  protected readonly totalAmount = computed(() =>
    AmountHelper.sum(this.plans().map(({ referenceAmount }) => referenceAmount)),
  );
  /**
   * The ceiling depends on the redemption type as well as on the amounts, so it is recomputed when
   * either changes.
   */
  protected readonly maximumAmount = computed(() =>
    getMaximumAmount(this.totalAmount(), this.amounts(), this.redemptionType()),
  );
  private readonly askedAmount = computed(() => rules.getAskedAmountForRedeemableSavings(this.plans()));
  /**
   * The comparison is strict: with a ceiling of 300, asking 300 passes and 300.01 does not.
   */
  private readonly isTotalGreaterThanMaximum = computed(() => this.askedAmount() > this.maximumAmount());
  protected readonly askedGreaterThanMaximumAlerts = computed(() => {
    if (!this.isTotalGreaterThanMaximum()) return undefined;
    return AlertFactory.error([
      this.texts.get(`${TEXTS}.asked-greater-than-maximum`, {
        askedAmount: this.texts.euros(this.askedAmount()),
        maximumAmount: this.texts.euros(this.maximumAmount()),
      }),
    ]);
  });

  /** An alert at the top of the list says why. */
  readonly isRefused = computed(
    () => this.isTotalGreaterThanMaximum() || rules.isFilledOptionLimitReached(this.filledOptionCount() ?? 0),
  );
  /**
   * Asking nothing is invalid without being refused. Keeping the two apart lets a caller tell a
   * demand not yet filled in from one that breaks a rule.
   */
  readonly isPlacementValid = computed(() => this.askedAmount() > 0 && !this.isRefused());

  /**
   * Stores the plan first, since both following steps work on the selected plan.
   */
  protected selectRedeemableSavingAndGoToNextStep(plan: RedeemableSaving): void {
    this.facade.updateSelectedRedeemableSaving(plan);
    // Prefers the first origin with something to redeem. If none has, the first origin is used, so
    // the result is undefined just when the plan has no origins.
    const origin = plan.compartments.find(isRedeemable) ?? plan.compartments[0];
    // A plan without origins also goes to the origin page, which copes with an empty list, whereas
    // the fund page needs a compartment to build its form.
    if (plan.requireOriginSelectionStep || !origin) {
      this.goToOriginPlace.emit();
    } else {
      // Takes the place of the choice the user would make on the origin page, and must precede the
      // emit for the fund page to find it.
      this.facade.updateSelectedCompartment(origin);
      this.goToFundPlace.emit();
    }
    // Placed after the branches so that both routes are traced.
    this.traces.trace({ analyticsData: RedemptionTraces.REDEMPTION_DETAILED_PRODUCTS_CHOICE_LOAD });
  }
}
