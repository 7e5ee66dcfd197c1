/*
 * Gathers the follow-up of a validated plan: the progress at the top, then cards that open the
 * actions, the situation and the project, and a notification subscription. The page reads project
 * tracking for one question, whether a voluntary payment is still at zero, and the answer sets the
 * colours and the text of the footer on the actions card. The cards and the primary button all
 * navigate through open. Loading is left to the inner tracking component.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { ActionPlanNotificationSubscription } from '../../components/action-plan-notification-subscription';
import { RetirementPlanningActionPlanDisclaimer } from '../../components/retirement-planning-action-plan-disclaimer';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { getActionOfType } from '../../models/retirement-plan';
import { RetirementPlanningTracking } from '../components/retirement-planning-tracking';

/**
 * Root of the translation keys. It is inserted into the template string, inside quoted labels and
 * expressions alike, so it must hold no quote.
 */
const TEXTS = 'component.retirement.planning.tracking';

/** What has happened since the plan was validated. */
@Component({
  selector: 'app-retirement-planning-tracking-page',
  imports: [
    ActionPlanNotificationSubscription,
    Icon,
    NavigationCard,
    PageLayout,
    RetirementPlanningActionPlanDisclaimer,
    RetirementPlanningTracking,
    TranslatePipe,
  ],
  template: `
    <app-page-layout messagesFeatureCode="EP_RT_EPARGNER_SUIVI_PA" [primaryAction]="primaryAction">
      <div class="grid grid-cols-1 gap-3">
        <app-retirement-planning-tracking />
        <app-navigation-card
          [card]="{
            isDisplayed: true,
            icon: 'checklist',
            label: 'page.retirement.planning.tracking.my-actions',
          }"
          [footerBackgroundColor]="hasPaidNothing() ? 'warning' : 'info'"
          [footerContent]="actionsFooter"
          (navClick)="open(routes.TRACKING_ACTIONS_FULL)"
        />
        <app-navigation-card
          [card]="{ isDisplayed: true, icon: 'trending_up', label: '${TEXTS}.situation.title' }"
          (navClick)="open(routes.TRACKING_SITUATION_FULL)"
        />
        <app-navigation-card
          [card]="{ isDisplayed: true, icon: 'flag', label: '${TEXTS}.project.title' }"
          (navClick)="open(routes.TRACKING_PROJECT_FULL)"
        />
        <app-action-plan-notification-subscription class="mt-2" [autoSubmit]="true" />
      </div>
      <app-retirement-planning-action-plan-disclaimer />
    </app-page-layout>
    <ng-template #actionsFooter>
      <p
        class="tq5-theme-p2 flex items-center gap-2 px-2 md:px-0"
        [class]="hasPaidNothing() ? 'text-warning-700' : 'text-info-700'"
      >
        <app-icon class="flex-none" name="info" size="sm" />
        <span class="min-w-0">
          {{
            (hasPaidNothing() ? '${TEXTS}.actions.alerts.no-payment' : '${TEXTS}.actions.alerts.see')
              | translate
          }}
        </span>
      </p>
    </ng-template>
  `,
})
export class RetirementPlanningTrackingPage {
  private readonly pages = inject(PageStack);
  /**
   * The facade is needed for this one stream, so it is injected in place and not kept as a field.
   */
  private readonly tracking = toSignal(inject(RetirementPlanningFacade).currentProjectTracking$);

  /**
   * Makes the routes readable in the template, which cannot see what the module imports.
   */
  protected readonly routes = RetirementPlanningRoute;
  /**
   * True when a VOLUNTARY_PAYMENT action exists and its amount is exactly 0. With 300 paid it is
   * false, and so it is while tracking is missing, when there is no such action, or when its
   * amount is unknown: undefined === 0 is false. The footer then keeps its neutral info look, so
   * no warning flashes up during loading.
   */
  protected readonly hasPaidNothing = computed(() => {
    const tracking = this.tracking();
    return !!tracking && getActionOfType(tracking, 'VOLUNTARY_PAYMENT')?.currentAmount === 0;
  });
  /**
   * Changing the plan starts again from the objective, whereas the link on the actions page enters
   * it at the savings.
   */
  protected readonly primaryAction = new ButtonConfig({
    label: 'page.retirement.planning.tracking.i-change-my-action-plan',
    dataTestId: 'update-button',
    onClick: () => this.open(RetirementPlanningRoute.OBJECTIVE_FULL),
  });

  /**
   * Shared by the cards and the primary button; the result of the move is dropped, as nothing here
   * depends on it.
   */
  protected open(address: string): void {
    void this.pages.forward(address);
  }
}
