/*
 * Shows the outcome of the action plan: the investments, the estimated amount, the wished
 * retirement age and the pension that goes with it. The figures come from facade streams turned
 * into signals, and the estimated amount is derived from the plan and its simulation together. The
 * e-mail choice lives in a child component and is read only when the parent page calls for it to
 * be sent.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { YearsAndMonthsPipe } from '@design-system/formatters/years-and-months-pipe';
import { Badge } from '@design-system/text/badge';
import { ActionPlanNotificationSubscription } from '../../components/action-plan-notification-subscription';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { projectedAmountOf } from '../../models/objective';
import { ActionPlanInvestmentsSynthesis } from './action-plan-investments-synthesis';
import { ActionPlanProgressPerformance } from './action-plan-progress-performance';

const TEXTS = 'page.retirement.planning.action-plan.synthesis';

/** What the employee has committed to, and the question about e-mails. */
@Component({
  selector: 'app-retirement-planning-synthesis-component',
  imports: [
    ActionPlanInvestmentsSynthesis,
    ActionPlanNotificationSubscription,
    ActionPlanProgressPerformance,
    AmountContextUnitPipe,
    Badge,
    Card,
    PeriodicPipe,
    Tooltip,
    TranslatePipe,
    YearsAndMonthsPipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <div class="mx-1">
      <h2 class="tq5-component-heading mt-0 mb-2">{{ '${TEXTS}.title' | translate }}</h2>
      <p class="soft">{{ '${TEXTS}.information' | translate }}</p>
    </div>
    <app-action-plan-investments-synthesis />
    <hr class="divider my-0" />
    <app-card>
      <div class="card-text">
        <dl class="rows mb-2">
          <div>
            <dt>{{ '${TEXTS}.mobile-progress.estimated-capital' | translate }}</dt>
            <dd data-testid="estimated-capital">
              @if (estimatedAmount() !== undefined) {
                <app-badge
                  color="secondary"
                  variant="solid"
                  size="lg"
                  [text]="estimatedAmount() | amountContextUnit | periodic: periodicity()"
                />
              }
            </dd>
          </div>
          @if (chosen(); as chosen) {
            <div>
              <dt>
                {{
                  'page.retirement.planning.action-plan.simulation.objective.wished-retirement-age'
                    | translate
                }}
              </dt>
              <dd>{{ chosen.age | yearsAndMonths }}</dd>
            </div>
            <div>
              <dt>
                {{ '${TEXTS}.mobile-progress.your-pension' | translate }}
                <app-tooltip
                  title="${TEXTS}.mobile-progress.your-pension"
                  content="${TEXTS}.tooltip-pension"
                />
              </dt>
              <dd>
                {{ chosen.pension.amount.value | amountContextUnit | periodic: chosen.pension.periodicity }}
              </dd>
            </div>
          }
        </dl>
        <app-action-plan-progress-performance [editable]="false" />
      </div>
    </app-card>
    <app-action-plan-notification-subscription class="mt-2" />
  `,
})
export class RetirementPlanningSynthesisComponent {
  private readonly facade = inject(RetirementPlanningFacade);
  /**
   * Required, because the child stands outside any condition in the template. Reading it before
   * the view has been created throws, so it is read on demand and not in the constructor.
   */
  private readonly subscription = viewChild.required(ActionPlanNotificationSubscription);
  private readonly plan = toSignal(this.facade.actionPlan$);
  private readonly simulation = toSignal(this.facade.actionPlanSimulation$);

  /**
   * Its two rows, age and pension, appear together or not at all, depending on whether a
   * simulation has been chosen.
   */
  protected readonly chosen = toSignal(this.facade.selectedPensionSimulation$);
  /**
   * Given to the badge beside the amount, so a plan aiming at an income reads per period.
   */
  protected readonly periodicity = toSignal(this.facade.actionPlanObjectivePeriodicity$);
  /**
   * Recomputed when either the plan or its simulation changes. Without a simulation it is
   * undefined and the badge is left out; the template tests for undefined and not for a falsy
   * value, so an estimate of 0 is still shown.
   */
  protected readonly estimatedAmount = computed(() => {
    const simulation = this.simulation();
    return simulation ? projectedAmountOf(this.plan(), simulation) : undefined;
  });

  /** Sends the choice as it stands, also when it was never touched. */
  updateNotification(): Observable<void> {
    // The choice must be in the facade before the update is asked for, as the update takes no
    // argument. It is read from the child at each call, so a second attempt picks up a choice
    // changed in between.
    this.facade.setActionPlanNotifications(this.subscription().hasSubscribed());
    return this.facade.updateActionPlanNotifications();
  }
}
