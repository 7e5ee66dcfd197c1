/*
 * Lets the employee choose between the keeper and the insurer as manager of the savings to
 * withdraw. Each visit first clears the earlier choice of company and loads the savings, and the
 * load state wraps the choice. The insurer leads directly to its step, whereas the keeper may need
 * a write before the move.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionManagerChoiceComponent } from '../components/redemption-manager-choice-component';

@Component({
  selector: 'app-redemption-manager-choice-page',
  imports: [LoadState, PageLayout, RedemptionManagerChoiceComponent],
  template: `
    <app-page-layout>
      <app-load-state [load]="savings">
        <app-redemption-manager-choice-component
          (goToKvoManager)="goToKvoManager()"
          (goToInsurerManager)="pages.forward(steps.addressOf('INSURER'))"
        />
      </app-load-state>
    </app-page-layout>
  `,
})
export class RedemptionManagerChoicePage {
  private readonly facade = inject(RedemptionFacade);
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);

  protected readonly savings = loadOnVisit(() => {
    // Cleared before the request, so that a choice made on an earlier visit is gone by the time
    // the savings are asked for.
    this.facade.setAccountManagerCompany(null);
    return this.facade.getRedeemableSavings(false);
  });
  /**
   * The next step is worked out in the second callback, after the restriction has gone through,
   * and so from the state that it left behind.
   */
  private readonly keeperSavings = createWrite(
    () => this.facade.restrictToKeeper(),
    () => this.pages.forward(this.steps.afterKeeperChosen()),
  );

  constructor() {
    showCourseHeader();
  }

  /** The blocked course loads the keeper's savings later, at its eligibility step. */
  protected goToKvoManager(): void {
    // Both branches end at the same step; they differ in whether restrictToKeeper runs first.
    if (this.facade.isRedemptionTypeAvailable()) this.keeperSavings.run();
    else void this.pages.forward(this.steps.afterKeeperChosen());
  }
}
