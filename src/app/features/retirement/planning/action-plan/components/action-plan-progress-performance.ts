/*
 * Lets the saver choose the expected evolution rate of the savings, or just shows it when editing
 * is off. The plan in the facade is the source of truth: an effect copies its rate into the form
 * control, and a choice made in the control goes back to the facade and is traced. A comparison
 * with the plan's rate separates the two directions, so a copied value does not count as a choice.
 * Small screens get a select and others radio buttons, both bound to the same control.
 */
import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { RetirementPlanningTraces } from '@core/analytics/catalogue/retirement-planning-traces';
import { TraceService } from '@core/analytics/trace-service';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { EvolutionRate } from '@core/models/retirement-values';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Select } from '@design-system/pickers/select';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { SavingsEvolutionRates } from '../../models/retirement-values';

const TEXTS = 'page.retirement.planning.action-plan.progress-bar.performance';

/**
 * Counts the choosers created since the module was loaded, to keep their label ids apart when
 * several are in the page at once: performance-label-0, then performance-label-1. A shared id
 * would tie the aria-labelledby of one chooser to the label of another.
 */
let choosers = 0;

/** How well the savings are expected to do. */
@Component({
  selector: 'app-action-plan-progress-performance',
  imports: [Card, MatRadioGroup, RadioButton, ReactiveFormsModule, Select, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <div class="mb-2 flex items-center gap-1" [class.soft]="!editable()">
      <span class="min-w-0" [id]="labelId" [class.font-semibold]="editable()">{{
        '${TEXTS}.label' | translate
      }}</span>
      <app-tooltip title="${TEXTS}.label" content="${TEXTS}.tooltip" />
    </div>
    @if (!editable()) {
      <app-card backgroundColor="grey" shadow="none" data-testid="performance-card">
        <strong class="card-text block">{{ chosenLabel() }}</strong>
      </app-card>
    } @else if (media.isMobile()) {
      <app-select
        itemValueProperty="value"
        [ariaLabelledby]="labelId"
        [sheetTitle]="'${TEXTS}.label' | translate"
        [control]="performanceControl"
        [items]="performances"
      />
    } @else {
      <mat-radio-group
        class="grid grid-cols-3 gap-3"
        [attr.aria-labelledby]="labelId"
        [formControl]="performanceControl"
      >
        @for (performance of performances; track performance.value) {
          <app-radio-button
            dataTestId="radio-choice"
            [outline]="true"
            [value]="performance.value"
            [label]="performance.label"
          />
        }
      </mat-radio-group>
    }
  `,
})
export class ActionPlanProgressPerformance {
  readonly editable = input(true);

  private readonly facade = inject(RetirementPlanningFacade);
  private readonly traces = inject(TraceService);
  private readonly texts = inject(Texts);
  /**
   * The pipe is injected as an ordinary object because the labels are built in code, so an
   * injector has to provide it; listing it in the component's imports would not do that.
   */
  private readonly unit = inject(ContextUnitPipe);
  private readonly plan = toSignal(this.facade.actionPlan$);
  /**
   * LOW stands in while there is no plan, or when the plan has no rate yet.
   */
  private readonly rate = computed(() => this.plan()?.evolutionRate ?? EvolutionRate.LOW);

  protected readonly media = inject(MediaProvider);
  protected readonly labelId = `performance-label-${choosers++}`;
  /**
   * Starts from the plan's rate, so rate and plan have to be declared above. Being nonNullable, it
   * goes back to that first rate on a reset and not to null.
   */
  protected readonly performanceControl = new FormControl<EvolutionRate>(this.rate(), { nonNullable: true });
  /**
   * Built while the fields are set up, through labelOf, which needs texts and unit to be there
   * already. The labels are made once per component.
   */
  protected readonly performances = Object.values(EvolutionRate).map((value) => ({
    value,
    label: this.labelOf(value),
  }));
  protected readonly chosenLabel = computed(() => this.labelOf(this.rate()));

  constructor() {
    // Two pages in the stack each have a chooser: the covered one follows the other's choice.
    effect(() => {
      // Read outside untracked to make the rate the one signal this effect depends on. Setting the
      // control runs its subscribers at once, and untracked keeps signals read there from becoming
      // dependencies as well.
      const rate = this.rate();
      untracked(() => this.performanceControl.setValue(rate));
    });
    // The effect's setValue is emitted here too, but its value equals the plan's rate and is
    // filtered out. Without the filter, opening the page would already store a rate and trace a
    // click. If the plan is at LOW and the saver picks another rate, the two differ and the choice
    // goes through.
    this.performanceControl.valueChanges
      .pipe(
        filter((rate) => rate !== this.rate()),
        takeUntilDestroyed(),
      )
      .subscribe((rate) => this.choose(rate));
  }

  /**
   * Reached by the saver's own choices and not by values copied from the plan, so the trace counts
   * real changes.
   */
  private choose(performanceValue: EvolutionRate): void {
    this.facade.setActionPlanEvolutionRate(performanceValue);
    this.traces.trace({
      type: 'ACTION',
      analyticsData: RetirementPlanningTraces.RETIREMENT_PLANNING_ACTION_PLAN_SIMULATION_PERFORMANCE_CLICK,
      params: { performanceValue },
    });
  }

  /**
   * Looks up the number behind the rate, formats it as a percentage and puts it into the
   * translated text. The radio buttons, the select and the read-only card share it, so they show
   * the same wording.
   */
  private labelOf(rate: EvolutionRate): string {
    const value = this.unit.transform(SavingsEvolutionRates[rate], ContextUnit.PERCENT);
    return this.texts.get(`${TEXTS}.value`, { value });
  }
}
