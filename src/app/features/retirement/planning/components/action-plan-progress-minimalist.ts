/*
 * Shows the amount a retirement plan reaches, with a badge for its share of the objective. The
 * inputs choose the source: track mode reads the validated plan and its tracking, otherwise the
 * edited plan and its simulation are used. Facade streams become signals, and the computed values
 * chain from the plan to the amounts and from the amounts to the completion, so a change of state
 * or input reaches the template without manual subscriptions. While the simulation no longer
 * matches the edited plan, the last amount stays visible and the badge turns neutral.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { Badge } from '@design-system/text/badge';
import { buildPlanProgress, completionOf } from '../builders/plan-progress';
import { RetirementPlanningFacade } from '../data/retirement-planning-facade';
import { objectiveAmountOf, objectivePeriodicityOf, projectedAmountOf } from '../models/objective';

const TEXTS = 'page.retirement.planning.action-plan.progress-bar';

/** What the edited plan will reach or, in `trackMode`, what the validated one has reached, and its share of the objective. */
@Component({
  selector: 'app-action-plan-progress-minimalist',
  imports: [AmountContextUnitPipe, Badge, ContextUnitPipe, ExternalLinks, PeriodicPipe, TranslatePipe],
  host: { class: 'block', 'aria-live': 'polite' },
  template: `
    <div
      class="flex flex-wrap items-end justify-between gap-x-4 gap-y-1"
      [attr.aria-busy]="isOutdated() && !hasFailed()"
    >
      <p class="min-w-0">
        <span class="soft tq5-theme-p2 block">
          {{ '${TEXTS}.title-1' | translate }}
          {{ (trackMode() ? '${TEXTS}.today' : '${TEXTS}.at-retirement') | translate }}
        </span>
        @if (projectedAmount() === undefined) {
          <span class="soft text-xl">–</span>
        } @else if (trackMode() || editable()) {
          <span
            class="soft [&_strong]:font-(family-name:--app-font-primary) [&_strong]:text-[min(1.75rem,9vw)]/9 [&_strong]:mr-1 [&_strong]:whitespace-nowrap [&_strong]:text-grey-900"
            [appExternalLinks]="
              (objectiveAmount() ? '${TEXTS}.title-2' : '${TEXTS}.without-objective')
                | translate
                  : {
                      amount: projectedAmount() | amountContextUnit | periodic: amountPeriodicity(),
                      objective: objectiveAmount() | amountContextUnit | periodic: objectivePeriodicity(),
                    }
            "
          ></span>
        } @else {
          <strong class="text-xl" data-testid="projected-amount" [class.soft]="isOutdated()">
            {{ projectedAmount() | amountContextUnit | periodic: objectivePeriodicity() }}
          </strong>
        }
      </p>
      @if (projectedCompletion() !== undefined) {
        <div class="flex flex-wrap items-center gap-x-2">
          <app-badge
            data-testid="objective-badge"
            variant="solid"
            [color]="isOutdated() ? 'neutral' : 'secondary'"
            [size]="media.isMobile() ? 'md' : 'lg'"
            [text]="projectedCompletion() | contextUnit: percent"
          />
          <span class="soft tq5-theme-p2">{{ '${TEXTS}.objective' | translate }}</span>
        </div>
      }
    </div>
    @if (isOutdated() && hasFailed()) {
      <p class="tq5-theme-p2 mt-1 text-warning-700">{{ '${TEXTS}.outdated' | translate }}</p>
    }
  `,
})
export class ActionPlanProgressMinimalist {
  /**
   * Outside track mode, true shows the full sentence with amount and objective, and false the bare
   * amount. Track mode shows the sentence whatever this holds.
   */
  readonly editable = input(false);
  readonly trackMode = input(false);

  private readonly facade = inject(RetirementPlanningFacade);
  /**
   * `toSignal` without an initial value gives undefined until its stream emits, so the computed
   * values below have to cope with an absent plan, simulation or tracking.
   */
  private readonly editedPlan = toSignal(this.facade.actionPlan$);
  private readonly validatedPlan = toSignal(this.facade.validatedActionPlan$);
  private readonly simulation = toSignal(this.facade.actionPlanSimulation$);
  private readonly tracking = toSignal(this.facade.currentProjectTracking$);
  private readonly isCurrent = toSignal(this.facade.isActionPlanSimulationCurrent$);
  /**
   * Objective, periodicity and projected amount all read the plan through this signal, so the two
   * sides of the completion come from the same plan in either mode.
   */
  private readonly plan = computed(() => (this.trackMode() ? this.validatedPlan() : this.editedPlan()));

  protected readonly media = inject(MediaProvider);
  protected readonly percent = ContextUnit.PERCENT;
  protected readonly hasFailed = toSignal(this.facade.hasActionPlanSimulationFailed$);
  /**
   * Track mode depends on no simulation, so it is never outdated. An `isCurrent` that has not
   * emitted yet is undefined and counts as outdated. Without a failure this marks the block as
   * busy; with one, the template shows the warning instead.
   */
  protected readonly isOutdated = computed(() => !this.trackMode() && !this.isCurrent());
  /**
   * A falsy amount, 0 included, selects the text without objective and moves the period next to
   * the projected amount.
   */
  protected readonly objectiveAmount = computed(() => objectiveAmountOf(this.plan()));
  protected readonly objectivePeriodicity = computed(() => objectivePeriodicityOf(this.plan()));
  /** Beside an objective, the period is written once, after both amounts. */
  protected readonly amountPeriodicity = computed(() =>
    this.objectiveAmount() ? null : this.objectivePeriodicity(),
  );
  /**
   * Undefined means that there is nothing to show yet, and the template prints a dash for it. An
   * amount of 0 is a result and is displayed.
   */
  protected readonly projectedAmount = computed(() => {
    const [tracking, simulation] = [this.tracking(), this.simulation()];
    if (this.trackMode()) return tracking ? buildPlanProgress(this.plan(), tracking).current : undefined;
    return simulation ? projectedAmountOf(this.plan(), simulation) : undefined;
  });
  /**
   * When `completionOf` gives undefined, the badge and its label are left out; a completion of 0
   * still shows them.
   */
  protected readonly projectedCompletion = computed(() =>
    completionOf(this.projectedAmount(), this.objectiveAmount()),
  );
}
