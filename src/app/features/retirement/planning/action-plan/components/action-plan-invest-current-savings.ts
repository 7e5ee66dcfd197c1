/*
 * Shows the current savings with their expected rate, and lets the saver enter the part that is to
 * stay out of the plan. The facade supplies the savings, the simulation and the stored deduction,
 * and gets back both the entered value and whether it is valid. The upper limit of the field
 * depends on the savings, so the constructor adds it once their amount is known. Until then the
 * template shows a loading block, or a retry link if the simulation has failed.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, take } from 'rxjs';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { FormValidators } from '@design-system/forms/form-validators';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { Link } from '@design-system/links/link';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';

const TEXTS = 'page.retirement.planning.action-plan.simulation.invest-current-savings';

/** Today's savings, what they will be worth, and the part of them that stays out of the plan. */
@Component({
  selector: 'app-action-plan-invest-current-savings',
  imports: [
    AmountContextUnitPipe,
    ContextUnitPipe,
    ControlError,
    ExternalLinks,
    Input,
    Link,
    ShimmerLoading,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <div class="mb-2 flex flex-wrap items-baseline justify-between gap-x-4">
      <h2 class="tq5-component-heading m-0" data-testid="title">
        {{ '${TEXTS}.title' | translate }}
      </h2>
      @if (simulation(); as simulation) {
        <p class="max-md:hidden" data-testid="allocable-amount">
          <span class="amount-lg mr-1">{{ simulation.savingAmount | amountContextUnit }}</span>
          {{ 'page.retirement.planning.action-plan.progress-bar.at-retirement' | translate }}
        </p>
      }
    </div>
    @if (savingAmount() !== null) {
      <p
        [appExternalLinks]="
          '${TEXTS}.info'
            | translate
              : {
                  savingAmount: savingAmount() | amountContextUnit,
                  performance: rate() | contextUnit: percent,
                }
        "
      ></p>
      <p class="soft mt-3 mb-4">{{ '${TEXTS}.deduction.info' | translate }}</p>
      <app-input
        class="md:max-w-sm"
        type="amount"
        label="${TEXTS}.deduction.label"
        placeHolder="0"
        suffix="component.common.devise"
        dataTestId="unallocable-amount-input"
        autocomplete="off"
        [control]="unallocableSavingFormControl"
      >
        <app-control-error [control]="unallocableSavingFormControl" [texts]="errors" />
      </app-input>
    } @else if (hasFailed()) {
      <p>{{ '${TEXTS}.unavailable' | translate }}</p>
      <app-link variant="p1" (click)="facade.toggleActionPlanSimulation(true)">{{
        '${TEXTS}.retry' | translate
      }}</app-link>
    } @else {
      <app-shimmer-loading class="block h-44" />
    }
  `,
})
export class ActionPlanInvestCurrentSavings {
  /**
   * Not private, because the retry link in the template calls the facade directly.
   */
  protected readonly facade = inject(RetirementPlanningFacade);
  /**
   * Must stay above the form control, whose initial value reads this signal while the fields are
   * being set up.
   */
  private readonly plan = toSignal(this.facade.actionPlan$);

  /**
   * With requireSync the stream has to emit at the moment of subscription, otherwise toSignal
   * throws. Null means that the amount is not known yet; savings of 0 are a known amount and do
   * show the field.
   */
  protected readonly savingAmount = toSignal(this.facade.currentSavingAmount$, { requireSync: true });
  protected readonly simulation = toSignal(this.facade.actionPlanSimulation$);
  protected readonly hasFailed = toSignal(this.facade.hasActionPlanSimulationFailed$);
  protected readonly rate = toSignal(this.facade.actionPlanEvolutionRate$);
  protected readonly percent = ContextUnit.PERCENT;
  /**
   * The keys are the error names that Validators.max and Validators.min set on the control.
   */
  protected readonly errors = {
    max: 'component.forms.common.errors.max',
    min: 'component.forms.common.errors.incorrect-input',
  };
  /**
   * The stored deduction is read once, so later changes of the plan do not overwrite what is being
   * typed. With nothing stored the field starts empty, which Validators.min accepts, so the
   * deduction is optional.
   */
  protected readonly unallocableSavingFormControl = new FormControl(
    this.plan()?.unallocableSavingAmount ?? null,
    [FormValidators.decimalValidator, Validators.min(0)],
  );

  constructor() {
    const control = this.unallocableSavingFormControl;
    // The first known amount sets the limit, and take(1) keeps a second max validator from being
    // added. With savings of 10000, a deduction of 10000 passes and 10001 gives the max error.
    this.facade.currentSavingAmount$
      .pipe(
        filter((amount) => amount !== null),
        take(1),
        takeUntilDestroyed(),
      )
      .subscribe((amount) => {
        control.addValidators(Validators.max(amount));
        // Adding a validator does not check the current value again, so this does. No event is
        // emitted, which keeps the arrival of the limit from writing the deduction back into the
        // plan; the validity is therefore reported by hand below.
        control.updateValueAndValidity({ emitEvent: false });
        // The savings may have shrunk since the plan was saved.
        if (control.invalid) control.markAsTouched();
        this.facade.setUnallocableSavingValidation(control.valid);
      });
    // The status is emitted at each new check, even if it stays the same, so a change from one
    // valid amount to another is stored too. An invalid amount is reported but not stored, and the
    // plan keeps the last valid one. A cleared field is stored as undefined.
    control.statusChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      if (control.valid) this.facade.setUnallocableSaving(control.value ?? undefined);
      this.facade.setUnallocableSavingValidation(control.valid);
    });
  }
}
