/*
 * Edits one planned payment, with the choices limited by what the other payments of the plan
 * already use. The form is filled from the input once, and from then on a change is checked, its
 * validity reported to the facade and, if valid, the payment stored there. The plan comes back as
 * a signal, from which the free types and periodicities are worked out again. The parent can
 * follow isValid to know whether the payment is complete.
 */
import { Component, computed, DestroyRef, inject, input, type OnInit, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import type { PaymentFrequency, PlannedPaymentType } from '@core/models/retirement-values';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { Texts } from '@design-system/formatters/texts';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { Select } from '@design-system/pickers/select';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import {
  freeCompanyTypes,
  freePeriodicities,
  isVoluntaryPayment,
  paymentsOf,
} from '../../models/planned-payment';
import type { PlannedPaymentVM } from '../../models/retirement-plan';
import { RequiredInvestment } from './required-investment';

const TEXTS = 'page.retirement.planning.action-plan.simulation.future-investments';

/** The form of one planned payment. Each valid change goes into the plan at once. */
@Component({
  selector: 'app-future-payment-row',
  imports: [ContextNumberPipe, ControlError, Input, PeriodicPipe, RequiredInvestment, Select, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <h2 class="tq5-component-heading m-0 md:sr-only" id="payment-title">
      {{
        (isVoluntary()
          ? '${TEXTS}.mobile.future-voluntary-payment'
          : '${TEXTS}.mobile.future-investment-type'
        ) | translate
      }}
    </h2>
    @if (isVoluntary()) {
      <p class="font-semibold text-purple-600">
        {{ '${TEXTS}.payment.RECURRING_VOLUNTARY_PAYMENT' | translate }}
      </p>
    } @else {
      <app-select
        ariaLabelledby="payment-title"
        itemValueProperty="value"
        dataTestId="type-select"
        [sheetTitle]="'${TEXTS}.mobile.future-investment-type' | translate"
        [control]="form.controls.type"
        [items]="availablePaymentTypes()"
      />
    }
    <div class="grid grid-cols-1 gap-2">
      <p class="tq5-theme-p2 font-semibold" id="payment-amount">
        {{ (media.isMobile() ? '${TEXTS}.mobile.amount-input-label' : '${TEXTS}.amount') | translate }}
      </p>
      <app-required-investment [periodicity]="periodicity()" />
      <app-input
        class="md:max-w-sm"
        type="amount"
        ariaLabelledby="payment-amount"
        [placeHolder]="1000 | contextNumber"
        dataTestId="amount-input"
        autocomplete="off"
        [control]="form.controls.amount"
        [suffix]="'EUR' | periodic: (canChoosePeriodicity() ? null : periodicity())"
      >
        <app-control-error
          [control]="form.controls.amount"
          [texts]="{ unreadable: null, required: 'component.retirement.planning.errors.required' }"
        />
      </app-input>
    </div>
    @if (canChoosePeriodicity()) {
      <app-select
        class="md:max-w-sm"
        itemValueProperty="value"
        dataTestId="periodicity-input"
        [label]="'${TEXTS}.mobile.periodicity' | translate"
        [control]="form.controls.periodicity"
        [items]="periodicities"
      />
    }
  `,
})
export class FuturePaymentRow implements OnInit {
  /**
   * Being a required input, it throws if it is read before Angular has set it. That is why the
   * form is filled in ngOnInit, and why the signals below read it lazily inside computed.
   */
  readonly payment = input.required<PlannedPaymentVM>();
  /** False until the first change. */
  readonly isValid = signal(false);

  private readonly destroyRef = inject(DestroyRef);
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly texts = inject(Texts);
  private readonly payments = toSignal(this.facade.actionPlan$.pipe(map(paymentsOf)), { initialValue: [] });
  /**
   * The payment's own type and periodicity must not count as taken, or the form could not offer
   * the values it already holds.
   */
  private readonly others = computed(() => this.payments().filter(({ id }) => id !== this.payment().id));

  protected readonly media = inject(MediaProvider);
  /**
   * The type and periodicity given here are placeholders until ngOnInit puts in the real ones. An
   * amount of 0 passes both validators, while an empty one fails as required.
   */
  protected readonly form = new FormGroup({
    type: new FormControl<PlannedPaymentType>('RECURRING_VOLUNTARY_PAYMENT', { nonNullable: true }),
    amount: new FormControl<number | null>(null, [Validators.required, Validators.min(0)]),
    periodicity: new FormControl<PaymentFrequency>('YEARLY', { nonNullable: true }),
  });
  /**
   * The initial value repeats the control's own default, because valueChanges says nothing until
   * the first change. The subscription exists before ngOnInit fills the form, so the payment's
   * real periodicity arrives through it.
   */
  protected readonly periodicity = toSignal(this.form.controls.periodicity.valueChanges, {
    initialValue: 'YEARLY',
  });
  /**
   * With no payment given, nothing is taken, so this lists the periodicities that can be chosen at
   * all. It calls choice, which needs texts to be set already.
   */
  protected readonly periodicities = freePeriodicities([]).map((value) =>
    this.choice(value, `component.common.period-unit.periodicity.${value}`),
  );
  protected readonly isVoluntary = computed(() => isVoluntaryPayment(this.payment()));
  /**
   * The select needs at least two options to be of use. With one periodicity left, or with a
   * payment whose periodicity is fixed, it is left out and the suffix of the amount field names
   * the periodicity instead.
   */
  protected readonly canChoosePeriodicity = computed(
    () => this.payment().isPeriodicityEditable && freePeriodicities(this.others()).length > 1,
  );
  /**
   * The current type comes first and is kept even if it is not among the free ones. It may also be
   * free with regard to the others, and the Set then removes the duplicate.
   */
  protected readonly availablePaymentTypes = computed(() =>
    [...new Set([this.payment().type, ...freeCompanyTypes(this.others())])].map((type) =>
      this.choice(type, `${TEXTS}.payment.${type}`),
    ),
  );

  /**
   * The form is filled before the subscription starts, so opening it neither stores the payment
   * nor sets isValid. Swapping the two steps would make the mere opening count as a change.
   */
  ngOnInit(): void {
    const { type, amount, periodicity } = this.payment();
    this.form.setValue({ type, amount: amount.value ?? null, periodicity });
    // This runs outside an injection context, so takeUntilDestroyed cannot find the DestroyRef by
    // itself and has to be given it.
    this.form.statusChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => this.store());
  }

  /**
   * Runs after each check of the form. For example, an amount of 1200 is stored at once; if the
   * field is then cleared, the payment is reported as invalid and the plan keeps 1200.
   */
  private store(): void {
    const { id } = this.payment();
    // A late change of a deleted payment would plan it anew.
    if (!this.payments().some((payment) => payment.id === id)) return;
    const { type, amount, periodicity } = this.form.getRawValue();
    this.isValid.set(this.form.valid);
    // Validity is reported in both cases, under the payment's id, which also replaces the false
    // set when the payment was added.
    this.facade.updateActionPlanValidation(id, this.form.valid);
    if (this.form.valid) this.facade.createOrUpdateActionPlanFuturePayment(id, type, amount, periodicity);
  }

  /**
   * The list of payments sets the periodicity texts right behind an amount with no space in
   * between, so a text may bring its own. As an option in a select it must stand without it.
   */
  private choice<T>(value: T, key: string): { value: T; label: string } {
    return { value, label: this.texts.get(key).trim() };
  }
}
