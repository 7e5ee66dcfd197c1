/*
 * Shows the notice for a last check before it is sent. The validate button runs a write that posts
 * the demand with its documents and then makes the end page the root of the stack.
 */
import { Component, inject } from '@angular/core';
import { switchMap } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageStack } from '@core/navigation/page-stack';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RetirementFacade } from '../../data/retirement-facade';
import { RetirementNoticeSynthesisComponent } from '../components/retirement-notice-synthesis-component';

@Component({
  selector: 'app-retirement-notice-synthesis-page',
  imports: [PageLayout, RetirementNoticeSynthesisComponent],
  template: `
    <app-page-layout [primaryAction]="validate"
      ><app-retirement-notice-synthesis-component
    /></app-page-layout>
  `,
})
export class RetirementNoticeSynthesisPage {
  private readonly facade = inject(RetirementFacade);
  private readonly pages = inject(PageStack);
  private readonly requests = inject(Requests);
  /**
   * The move is chained with switchMap, so it happens only after the post has emitted; a failed
   * post leaves the user on this page. The overlay comes last in the pipe and therefore spans both
   * the post and the move.
   */
  private readonly send = createWrite(() =>
    this.facade.postDemandWithDocuments().pipe(
      switchMap(() => this.pages.root(RetirementRoute.RETIREMENT_NOTICE_END_FULL)),
      this.requests.underOverlay(),
    ),
  );

  protected readonly validate = new ButtonConfig({
    label: 'page.retirement.notice.synthesis.action.validate',
    onClick: () => this.onValidate(),
  });

  private onValidate(): void {
    this.send.run();
  }
}
