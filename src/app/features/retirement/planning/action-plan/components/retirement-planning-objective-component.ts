/*
 * Lets the employee pick a capital or a monthly income and type its amount, and writes each valid
 * pair into the plan through the facade. One form group joins the two controls, and its validity
 * decides both the write and the signal the page reads. On each visit data flows the other way:
 * the stored plan is read once and put back into the controls. Above the form, a text sets the
 * chosen pension against the estimated last salary.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { map, take } from 'rxjs';
import { RetirementPlanningTraces } from '@core/analytics/catalogue/retirement-planning-traces';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { TraceService } from '@core/analytics/trace-service';
import { AppEnvironment } from '@core/config/app-environment';
import { AmountHelper } from '@core/helpers/amount-helper';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { Texts } from '@design-system/formatters/texts';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Link } from '@design-system/links/link';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { objectiveAmountOf } from '../../models/objective';
import type { RetirementObjectiveType } from '../../models/retirement-values';

const TEXTS = 'page.retirement.planning.action-plan.objective';

/** A capital or an income, and how much of it. Each valid change goes into the plan at once. */
@Component({
  selector: 'app-retirement-planning-objective-component',
  imports: [
    AlertComponent,
    Card,
    ContextNumberPipe,
    ControlError,
    Input,
    Link,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (infoAlertText(); as text) {
      <app-alert class="@container @xs:[&_strong]:whitespace-nowrap" type="info" [text]="text" />
    }
    <app-card>
      <div class="card-text">
        <h2 class="tq5-component-heading mt-0 mb-2" id="objective-title">
          {{ '${TEXTS}.title' | translate }}
        </h2>
        <p class="soft mb-4">{{ '${TEXTS}.info' | translate }}</p>
        <mat-radio-group
          class="grid grid-cols-1 gap-3 md:grid-cols-2"
          aria-labelledby="objective-title"
          [formControl]="typeControl"
          (change)="traceAction($event.value)"
        >
          <app-radio-button
            value="CAPITAL_OUTFLOW"
            label="${TEXTS}.type-saver-1-info"
            dataTestId="capital-outflow-radio"
            [outline]="true"
          />
          <app-radio-button
            value="LIFE_ANNUITY"
            label="${TEXTS}.type-saver-2-info"
            dataTestId="life-annuity-radio"
            [outline]="true"
          />
        </mat-radio-group>
        @if (type()) {
          <app-input
            class="mt-6 md:max-w-sm"
            type="amount"
            label="${TEXTS}.wish"
            [placeHolder]="100000 | contextNumber"
            dataTestId="amount-input"
            autocomplete="off"
            [control]="amountControl"
            [suffix]="getCurrencyCode()"
          >
            <app-control-error
              [control]="amountControl"
              [texts]="{ unreadable: null, required: 'component.retirement.planning.errors.required' }"
            />
          </app-input>
        }
        <app-link
          class="mt-4 block"
          variant="p1"
          icon="tq5:link"
          target="_blank"
          data-testid="information-link"
          [href]="downloadTaxInfoUrl"
          [trace]="taxInformationTrace"
        >
          {{ '${TEXTS}.info-fiscal' | translate }}
        </app-link>
      </div>
    </app-card>
  `,
})
export class RetirementPlanningObjectiveComponent {
  private readonly amount = inject(AmountContextUnitPipe);
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly periodic = inject(PeriodicPipe);
  private readonly traces = inject(TraceService);
  private readonly texts = inject(Texts);
  private readonly estimate = toSignal(this.facade.retirementSimulation$);
  private readonly chosen = toSignal(this.facade.selectedPensionSimulation$);

  protected readonly typeControl = new FormControl<RetirementObjectiveType | null>(null, Validators.required);
  /**
   * Zero and negative amounts are refused too, so the truthiness test on the amount in the
   * constructor drops no valid value.
   */
  protected readonly amountControl = new FormControl<number | null>(null, [
    Validators.required,
    Validators.min(1),
  ]);
  private readonly formGroup = new FormGroup({ type: this.typeControl, amount: this.amountControl });

  /**
   * Undefined until the form first reports a status, which the page's button reads as not valid.
   */
  readonly isValid = toSignal(this.formGroup.statusChanges.pipe(map((status) => status === 'VALID')));

  /**
   * Fed by changes alone, so the amount field stays hidden until a type is picked or restored from
   * the plan.
   */
  protected readonly type = toSignal(this.typeControl.valueChanges);
  protected readonly downloadTaxInfoUrl = AppEnvironment.config.links.downloadTaxInfo;
  protected readonly taxInformationTrace = TraceBuilder.createTrace({
    analyticsData: RetirementPlanningTraces.RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_TAX_INFO_CLICK,
  });
  /**
   * Null hides the alert while no pension amount is known; a pension of 0 is a number and still
   * gets its sentence. With a salary of 3000 and a pension of 1800 the gap is 1200 and both
   * sentences appear. With 1500 and 1800 it is -300, and only the pension sentence is left.
   */
  protected readonly infoAlertText = computed(() => {
    const pension = this.chosen()?.pension.amount.value;
    if (typeof pension !== 'number') return null;
    const gap = AmountHelper.sum([this.estimate()?.estimatedLastMonthSalary, -pension]);
    return `${this.sentence('pension-amount-info', pension)}<br/>${gap >= 0 ? this.sentence('revenue-gap-info', gap) : ''}`;
  });

  constructor() {
    // The control emits before its group recomputes, so clearing the amount here keeps the group
    // from pairing the new type with the old amount.
    this.typeControl.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.amountControl.reset());
    this.formGroup.valueChanges.pipe(takeUntilDestroyed()).subscribe(({ type, amount }) => {
      // The group's validity is already up to date when its value is emitted. After a change of
      // type the amount is null, so nothing is written and the former objective stays until a
      // valid amount is entered.
      if (this.formGroup.valid && type && amount) this.facade.setActionPlanObjective(type, amount);
    });
    // At each visit: a later page may have adjusted the objective.
    onEachVisit(() => this.facade.currentProject$.pipe(take(1))).subscribe((project) => {
      const plan = project?.actionPlan;
      if (!plan?.type) return;
      // Type goes first: setting it resets the amount, so the reverse order would wipe the
      // restored value. Setting a valid amount next writes the same objective back to the facade.
      this.typeControl.setValue(plan.type);
      this.amountControl.setValue(objectiveAmountOf(plan) ?? null);
    });
  }

  protected getCurrencyCode(): string {
    return this.periodic.transform('EUR', this.type() === 'LIFE_ANNUITY' ? 'MONTHLY' : null);
  }

  /**
   * Bound to the radio group's change event, which fires on the user's choice and not on setValue,
   * so restoring a plan sends no trace.
   */
  protected traceAction(type: RetirementObjectiveType): void {
    // The key is built from the type, so each type needs a catalogue entry with this exact
    // spelling around it.
    const analyticsData = RetirementPlanningTraces[`RETIREMENT_PLANNINIG_ACTION_PLAN_OBJECTIF_${type}_CLICK`];
    this.traces.trace({ type: 'ACTION', analyticsData });
  }

  /**
   * Serves both the pension and the gap, which are monthly: the amount is formatted first, then
   * given its period.
   */
  private sentence(key: string, monthly: number): string {
    const amount = this.periodic.transform(this.amount.transform(monthly), 'MONTHLY');
    return this.texts.get(`${TEXTS}.${key}`, { amount });
  }
}
