/*
 * Hosts the upload of supporting documents for the chosen case and guards the way to the recap.
 * The case comes from the facade, and nothing is rendered in the layout's body without one. The
 * documents component supplies both the hint in the sticky footer and the validity that enables
 * the button.
 */
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionFacade } from '../../data/redemption-facade';
import { showCourseHeader } from '../../routes/course-header';
import { RedemptionPjComponent } from '../components/redemption-pj-component';

@Component({
  selector: 'app-redemption-pj-page',
  imports: [PageLayout, RedemptionPjComponent],
  template: `
    <app-page-layout [stickyFooterContent]="documents()?.hint()" [primaryAction]="next">
      @if (release(); as release) {
        <app-redemption-pj-component
          [earlyReleaseItem]="release"
          [automatedValidationEnabled]="!hasDemandToComplete()"
        />
      }
    </app-page-layout>
  `,
})
export class RedemptionPjPage {
  private readonly facade = inject(RedemptionFacade);
  private readonly pages = inject(PageStack);

  protected readonly documents = viewChild(RedemptionPjComponent);
  protected readonly release = toSignal(this.facade.selectedEarlyRelease$);
  /**
   * Negated in the template: automatic checks are off when there is a demand to complete. Until
   * the stream has emitted, the value is undefined and the checks are on.
   */
  protected readonly hasDemandToComplete = toSignal(this.facade.inProgressDemandToBeCompleted$);
  protected readonly next = new ButtonConfig({
    label: 'component.common.i-continue',
    // Without a rendered documents component, for instance when no case is selected, the button is
    // disabled, so the recap cannot be reached from here without the documents.
    disabled: () => this.documents()?.isFormInvalid() ?? true,
    onClick: () => void this.pages.forward(RedemptionRoute.REDEMPTION_BLOCKED_RECAP),
  });

  constructor() {
    showCourseHeader(() => ({ title: 'component.redemption.early-release-upload.breadcrumb' }));
  }
}
