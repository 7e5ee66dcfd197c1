/*
 * Shows the contribution details and, when there are actions to offer, a menu of them. The events
 * of the template end in three handlers: two navigate and publish a trace, the third only
 * publishes. `hasActions` decides on both the menu and the bottom padding of the content, so the
 * two come and go together.
 */
import { Component, computed, inject } from '@angular/core';
import { EmployerContributionTraceBuilder } from '@core/analytics/catalogue/employer-contribution-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import type { Trace } from '@core/analytics/trace';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { PageLayout } from '@design-system/page/page-layout';
import { ContainerComponent } from '../components/container-component';
import { DetailMenu } from '../components/detail-menu';
import { injectContributionActions } from '../data/contribution-actions';

/**
 * The action codes that lead somewhere from this page. `navigateAction` ignores a code that is not
 * listed, with neither navigation nor trace.
 */
const ACTION_ROUTES: Readonly<Partial<Record<string, string>>> = {
  EP_OP_BORSP: OperationsRoute.ROOT,
  EP_OP_DMDTRFJTF: CetRoute.ROOT,
  EP_OP_VLIB: InvestmentsRoute.HOME_FULL,
};

const logOf = (featureCode: MobileLogFeatureCode): Trace => ({ logData: { navigationLog: { featureCode } } });

@Component({
  selector: 'app-employer-contribution-page',
  imports: [ContainerComponent, DetailMenu, PageLayout],
  template: `
    <app-page-layout>
      <app-employer-contribution-container-component
        [class.pb-18]="hasActions()"
        (navigateToContributionRules)="navigateToContributionRules($event)"
        (traceActionClick)="traceClickRules()"
      />
    </app-page-layout>
    @if (hasActions() && contributionActions(); as actions) {
      <app-employer-contribution-detail-menu
        [actions]="actions"
        (navigateToSpecifiedAction)="navigateAction($event)"
      />
    }
  `,
})
export class EmployerContributionPage {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  protected readonly contributionActions = injectContributionActions();
  /**
   * Also false while no actions have come: undefined and an empty `links` both mean no menu.
   */
  protected readonly hasActions = computed(() => !!this.contributionActions()?.links.length);

  protected navigateAction(code: string): void {
    const route = ACTION_ROUTES[code];
    if (!route) return;
    // `void` drops the result, so the trace goes out without waiting for the navigation to end.
    void this.pages.forward(route);
    this.traceNavigateAction();
  }

  /**
   * The family goes into the trace alone; the rules page is opened without it.
   */
  protected navigateToContributionRules(family?: string): void {
    this.bus.publish(
      'VIEW',
      EmployerContributionTraceBuilder.createTrace(true, 'SHOW_CONTRIBUTION_RULES', family),
    );
    void this.pages.forward(EmployerContributionRoute.EMPLOYER_CONTRIBUTION_RULES);
  }

  protected traceClickRules(): void {
    // One click is published twice under the same code, as an action and as a view.
    this.bus.publish('ACTION', logOf(MobileLogFeatureCode.EP_AV_ABD_MOD));
    this.bus.publish('VIEW', logOf(MobileLogFeatureCode.EP_AV_ABD_MOD));
  }

  private traceNavigateAction(): void {
    this.bus.publish('VIEW', logOf(MobileLogFeatureCode.SC_EP_AV_ABD_INVEST_MOB));
  }
}
