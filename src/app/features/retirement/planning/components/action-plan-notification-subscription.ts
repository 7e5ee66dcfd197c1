/*
 * Keeps a checkbox and the notification choice of the facade's plan in step, in both directions.
 * An effect copies the plan's choice into the control, and a change by the user goes into the plan
 * and, with `autoSubmit`, on to the server. The pristine state of the control tells the two apart,
 * which prevents a loop.
 */
import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { defaultIfEmpty, map, tap } from 'rxjs';
import { WebLogFeatureCode } from '@core/analytics/log-feature-codes';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { EventBus } from '@core/events/event-bus';
import { createWrite } from '@core/page/create-write';
import { Checkbox } from '@design-system/inputs/checkbox';
import { RetirementPlanningFacade } from '../data/retirement-planning-facade';

/** Whether the employee wants e-mails about their plan. A new plan starts ticked. */
@Component({
  selector: 'app-action-plan-notification-subscription',
  imports: [Checkbox],
  host: { class: 'mx-1 block' },
  template: `<app-checkbox
    label="page.retirement.planning.action-plan.synthesis.notification-subscription"
    [control]="control"
    [isLocked]="isWriting()"
  />`,
})
export class ActionPlanNotificationSubscription {
  /** Sends each change at once. */
  readonly autoSubmit = input(false);

  private readonly bus = inject(EventBus);
  private readonly facade = inject(RetirementPlanningFacade);
  private readonly plan = toSignal(this.facade.actionPlan$);
  private readonly isPlanSubscribed = computed(() => this.plan()?.hasSubscribedToNotifications ?? true);

  protected readonly isWriting = inject(QueryProgressIndicator).isWriting;
  /**
   * Reads the plan at once, so it has to stay below the fields that derive from it.
   */
  protected readonly control = new FormControl(this.isPlanSubscribed(), { nonNullable: true });

  /**
   * An update that completes without a value counts as refused, and the opposite choice goes back
   * into the plan: after unticking, `!false` ticks the box again.
   */
  private readonly submit = createWrite((hasSubscribed: boolean) =>
    this.facade.updateActionPlanNotifications().pipe(
      map(() => hasSubscribed),
      defaultIfEmpty(!hasSubscribed),
      tap((accepted) => this.facade.setActionPlanNotifications(accepted)),
    ),
  );

  constructor() {
    // A later visit may load another choice: that of a request whose answer was lost.
    effect(() => {
      const isSubscribed = this.isPlanSubscribed();
      // Setting the value runs the subscription below synchronously; untracked, the signals read
      // there do not become dependencies of this effect.
      untracked(() => this.control.setValue(isSubscribed));
    });
    this.control.valueChanges.pipe(takeUntilDestroyed()).subscribe((hasSubscribed) => {
      // Putting a value back is no choice of the employee.
      if (this.control.pristine) return;
      // Otherwise the next value copied from the plan would pass for a choice of the user.
      this.control.markAsPristine();
      // Comes before the write, whose update call is given no value of its own.
      this.facade.setActionPlanNotifications(hasSubscribed);
      if (!this.autoSubmit()) return;
      this.submit.run(hasSubscribed);
      this.traceAction();
    });
  }

  hasSubscribed(): boolean {
    return this.control.value;
  }

  private traceAction(): void {
    const featureCode = WebLogFeatureCode.EP_OP_RT_EPARG_PA_SUIVI_MAIL;
    this.bus.publish('ACTION', { logData: { navigationLog: { featureCode } } });
  }
}
