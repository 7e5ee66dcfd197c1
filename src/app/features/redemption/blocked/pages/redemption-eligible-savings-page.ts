/*
 * Hosts the eligible-savings form and leads on to its results. Pressing the button feeds a
 * subject; the stream in the constructor validates the form, loads the savings with the argument
 * true, and moves to the results page once they have arrived. The page reaches the form through a
 * view query, both to enable the button and to validate.
 */
import { Component, inject, viewChild } from '@angular/core';
import { exhaustMap, Subject } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { waitVisibly } from '@core/page/wait-visibly';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionEligibleSavingsComponent } from '../components/redemption-eligible-savings-component';

@Component({
  selector: 'app-redemption-eligible-savings-page',
  imports: [PageLayout, RedemptionEligibleSavingsComponent],
  template: `
    <app-page-layout [primaryAction]="next">
      <app-redemption-eligible-savings-component />
    </app-page-layout>
  `,
})
export class RedemptionEligibleSavingsPage {
  private readonly form = viewChild(RedemptionEligibleSavingsComponent);
  private readonly presses = new Subject<void>();

  protected readonly next = new ButtonConfig({
    label: 'component.redemption.eligible-savings.go-to-next-page',
    icon: 'done',
    // The view query is undefined until the form has been rendered, and the button stays disabled
    // for that time.
    disabled: () => this.form()?.isButtonDisabled() ?? true,
    onClick: () => this.presses.next(),
  });

  constructor() {
    const facade = inject(RedemptionFacade);
    const pages = inject(PageStack);
    const bus = inject(EventBus);
    const loadSavings = () => {
      // The form is validated before the request is created. As this happens inside exhaustMap, a
      // second press during a load neither validates nor sends anything.
      this.form()?.validateForm();
      return facade
        .getRedeemableSavings(true)
        .pipe(waitVisibly(bus), facade.reportFailure(), pages.afterMove());
    };
    showCourseHeader();
    // Navigation follows an emitted result, so a load that ends without one leaves the employee on
    // the form.
    onEachVisit(() => this.presses.pipe(exhaustMap(loadSavings))).subscribe(
      () => void pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS_RESULTS),
    );
  }
}
