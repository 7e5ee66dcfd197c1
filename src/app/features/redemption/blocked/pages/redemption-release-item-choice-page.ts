/*
 * Hosts the choice of a case within the selected family and maps the component's events to
 * navigation. The family is read from the facade and feeds both the component and the header
 * title. A stored case leads to the step that RedemptionSteps names, and a question leads to a web
 * page or to the reason page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { InAppBrowser } from '@core/bridge/ports';
import { AppEnvironment } from '@core/config/app-environment';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { Texts } from '@design-system/formatters/texts';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionReleaseItemChoiceComponent } from '../components/redemption-release-item-choice-component';

@Component({
  selector: 'app-redemption-release-item-choice-page',
  imports: [PageLayout, RedemptionReleaseItemChoiceComponent],
  template: `
    <app-page-layout>
      @if (family(); as family) {
        <app-redemption-release-item-choice-component
          [family]="family"
          (goToNextStep)="goToNextStep()"
          (goToReasonPage)="goToReasonPage($event)"
          (displayPageUnavailable)="notices.pageUnavailable()"
        />
      }
    </app-page-layout>
  `,
})
export class RedemptionReleaseItemChoicePage {
  private readonly facade = inject(RedemptionFacade);
  private readonly steps = inject(RedemptionSteps);
  private readonly pages = inject(PageStack);
  private readonly browser = inject(InAppBrowser);

  protected readonly notices = inject(PageNotificationHelper);
  /**
   * Undefined until a family has been emitted. The component is rendered only once there is one,
   * which its required input depends on.
   */
  protected readonly family = toSignal(this.facade.selectedEarlyReleaseFamily$);

  constructor() {
    const texts = inject(Texts);
    // Passed as a function so that the family is read when the title is needed, not when the page
    // is constructed. The optional access covers a family that is not there yet.
    showCourseHeader(() => ({
      title: texts.get('component.redemption.release-choice.item-breadcrumb', {
        familyName: this.family()?.label,
      }),
      back: RedemptionRoute.REDEMPTION_BLOCKED_RELEASE_FAMILY_CHOICE,
    }));
  }

  protected goToNextStep(): void {
    // The target is asked for at the moment of the move, after the component has stored the case
    // and loaded the savings.
    void this.pages.forward(this.steps.chooseManagerStep());
  }

  protected goToReasonPage(isExceptionalMeasure: boolean): void {
    // The exceptional measure is explained on an external page, opened through the in-app browser.
    // The page stack is not touched, so the employee is still on this step afterwards.
    if (isExceptionalMeasure)
      this.browser.open(AppEnvironment.config.links.aboutExceptionalMeasure, '_blank');
    else void this.pages.forward(EarlyReleaseRoute.REASON_LINK);
  }
}
