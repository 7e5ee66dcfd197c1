/*
 * Shows what can be withdrawn for the chosen case and decides which way the course goes on. The
 * amounts in the facade drive the page: an amount of zero brings a warning and a button back to
 * the choice of family, and otherwise the button confirms and goes forward. The page also sets
 * where the header's back leads and asks for confirmation before the demand is cancelled.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { onCancelDemand, showCourseHeader } from '../../routes/course-header';
import { REDEMPTION_CANCEL_DEMAND } from '../../rules/constants';
import { RedemptionEligibleSavingsResultsComponent } from '../components/redemption-eligible-savings-results-component';

const TEXTS = 'component.redemption.eligible-savings-results';
const CANCEL = 'component.redemption.cancel-demand';

@Component({
  selector: 'app-redemption-eligible-savings-results-page',
  imports: [AlertComponent, PageLayout, RedemptionEligibleSavingsResultsComponent],
  template: `
    <app-page-layout [primaryAction]="isNothingEligible() ? chooseAnotherCase : next">
      <app-redemption-eligible-savings-results-component />
      @if (isNothingEligible()) {
        <app-alert
          class="mt-3"
          type="warning"
          text="component.redemption.errors.redeemableSaving.UNAUTHORIZED_EARLY_RELEASE"
        />
      }
    </app-page-layout>
  `,
})
export class RedemptionEligibleSavingsResultsPage {
  private readonly pages = inject(PageStack);
  private readonly amounts = toSignal(inject(RedemptionFacade).redeemableSavingsAmounts$);

  /**
   * Exactly zero counts as nothing. While no amounts have been emitted the comparison is undefined
   * === 0, which is false, so the warning does not flash up and the confirm button is shown.
   */
  protected readonly isNothingEligible = computed(() => this.amounts()?.amount === 0);
  protected readonly next = new ButtonConfig({
    label: `${TEXTS}.confirm-demand`,
    onClick: () => void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_CHOICE),
  });
  /**
   * Uses backTo rather than forward: the family choice is an earlier step of this course, not a
   * new one.
   */
  protected readonly chooseAnotherCase = new ButtonConfig({
    label: `${TEXTS}.choose-another-case`,
    onClick: () => void this.pages.backTo(RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_FAMILY_CHOICE),
  });

  constructor() {
    const bus = inject(EventBus);
    // The back target is named explicitly, and the header receives the cancel event as its exit
    // event.
    showCourseHeader(() => ({
      back: RedemptionRoute.REDEMPTION_BLOCKED_ELIGIBLE_SAVINGS,
      exitEvent: REDEMPTION_CANCEL_DEMAND,
    }));
    // Cancelling only opens a popup. Nothing is left or dropped until the employee confirms.
    onCancelDemand().subscribe(() =>
      bus.publish('MOBILE_CONFIRMATION_POPUP', {
        titleKey: `${CANCEL}.title`,
        messageKey: `${CANCEL}.info`,
        confirmButtonKey: `${CANCEL}.confirm-button`,
        cancelButtonKey: `${CANCEL}.cancel-button`,
        // Runs on confirmation alone, and returns to the redemption home page instead of opening
        // it as a further page.
        onConfirm: () => void this.pages.backTo(RedemptionRoute.REDEMPTION_HOME),
      }),
    );
  }
}
