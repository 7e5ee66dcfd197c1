/*
 * Hosts the closing message of the notice; when that component emits goBack, the savings root
 * becomes the root of the page stack instead of the previous notice step.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { RetirementNoticeEndComponent } from '../components/retirement-notice-end-component';

@Component({
  selector: 'app-retirement-notice-end-page',
  imports: [RetirementNoticeEndComponent],
  template: '<app-retirement-notice-end-component (goBack)="onNavigateBack()" />',
})
export class RetirementNoticeEndPage {
  private readonly pages = inject(PageStack);

  protected onNavigateBack(): void {
    void this.pages.root(SavingRoute.ROOT);
  }
}
