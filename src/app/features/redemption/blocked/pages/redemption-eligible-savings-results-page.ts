import { Component, inject } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { showCourseHeader } from '../../routes/course-header';
import { REDEMPTION_CANCEL_DEMAND } from '../../rules/constants';
import { RedemptionEligibleSavingsResultsComponent } from '../components/redemption-eligible-savings-results-component';

const CANCEL = 'component.redemption.cancel-demand';

@Component({
  selector: 'app-redemption-eligible-savings-results-page',
  imports: [PageLayout, RedemptionEligibleSavingsResultsComponent],
  template: `
    <app-page-layout [primaryAction]="next">
      <app-redemption-eligible-savings-results-component />
    </app-page-layout>
  `,
})
export class RedemptionEligibleSavingsResultsPage {
  private readonly pages = inject(PageStack);

  protected readonly next = new ButtonConfig({
    label: 'component.redemption.eligible-savings-results.confirm-demand',
    onClick: () => void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_CHOICE),
  });

  constructor() {
    const bus = inject(EventBus);
    showCourseHeader(() => ({
      back: RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS,
      exitEvent: REDEMPTION_CANCEL_DEMAND,
    }));
    onEachVisit(() => bus.of(REDEMPTION_CANCEL_DEMAND)).subscribe(() =>
      bus.publish('MOBILE_CONFIRMATION_POPUP', {
        titleKey: `${CANCEL}.title`,
        messageKey: `${CANCEL}.info`,
        confirmButtonKey: `${CANCEL}.confirm-button`,
        cancelButtonKey: `${CANCEL}.cancel-button`,
        onConfirm: () => void this.pages.backTo(RedemptionRoute.REDEMPTION_HOME),
      }),
    );
  }
}
