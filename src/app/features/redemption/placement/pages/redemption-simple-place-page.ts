/*
 * Hosts the entry of a single amount. A press of the button calls the child, and the page moves on
 * when the child emits `goToRecap`, not at the press itself. The header comes from the route
 * entries, as nothing here sets one.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { RedemptionSteps } from '../../routes/redemption-steps';
import { RedemptionSimplePlaceComponent } from '../components/redemption-simple-place-component';

@Component({
  selector: 'app-redemption-simple-place-page',
  imports: [PageLayout, RedemptionSimplePlaceComponent],
  template: `
    <app-page-layout messagesFeatureCode="EC_EP_OP_DMD_RMB_DSP_RMB" [primaryAction]="primaryAction">
      <app-redemption-simple-place-component (goToRecap)="pages.forward(steps.afterPlacement())" />
    </app-page-layout>
  `,
})
export class RedemptionSimplePlacePage {
  protected readonly pages = inject(PageStack);
  protected readonly steps = inject(RedemptionSteps);
  private readonly place = viewChild.required(RedemptionSimplePlaceComponent);

  protected readonly primaryAction = new ButtonConfig({
    // A function instead of a fixed key, so the label can follow the child's state; it reads
    // `place()` when called, once the view exists.
    label: () => this.place().submitLabel(),
    icon: 'done',
    disabled: () => !this.place().isValid(),
    onClick: () => this.place().submitAmountAndGoToNextStep(),
  });
}
