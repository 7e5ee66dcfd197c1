/*
 * Frames the advice component with two buttons: one places the advised amount, the other goes on
 * to a placement without advice. The first calls into the child, which emits once the funds are in
 * the reply, and only then does the page return to the placement.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { ProfitSharingAdviceComponent } from '../components/profit-sharing-advice-component';
import { injectAdvisedProduct } from '../data/advised-product';

@Component({
  selector: 'app-bo-response-advice-presenting-advice-page',
  imports: [PageLayout, ProfitSharingAdviceComponent],
  template: `
    <app-page-layout [primaryAction]="withAdvice" [secondaryAction]="withoutAdvice">
      <app-profit-sharing-advice-component (navigateToAdvisedBo)="goToPlacement()" />
    </app-page-layout>
  `,
})
export class BoResponseAdvicePresentingAdvicePage {
  private readonly pages = inject(PageStack);
  private readonly plan = injectAdvisedProduct();
  /**
   * Undefined until the child is rendered; the first button is then disabled, the second is not.
   */
  private readonly advice = viewChild(ProfitSharingAdviceComponent);

  protected readonly withAdvice = new ButtonConfig({
    label: 'component.common.i-continue',
    dataTestId: 'with-advice-button',
    disabled: () => !this.advice()?.canPlace(),
    onClick: () => this.advice()?.updateProfitSharingAdvice(),
  });
  protected readonly withoutAdvice = new ButtonConfig({
    label: 'page.transaction.bo.presenting-advice.without-advice-button',
    variant: 'outline',
    dataTestId: 'without-advice-button',
    // Needs no valid amount, only that the child is not busy, so no advice or placement call is
    // still running.
    disabled: () => !!this.advice()?.isBusy(),
    onClick: () => void this.pages.forward(this.plan.addressOf('PLACE_PRODUCT')),
  });

  protected goToPlacement(): void {
    // Goes back to the placement page where the other branch goes forward to the single product.
    void this.pages.backTo(this.plan.addressOf('PLACE'));
  }
}
