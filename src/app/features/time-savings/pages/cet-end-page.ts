/*
 * Shows the end of the flow and answers its goBack event by opening the savings root as a new
 * navigation root, not the page before it.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { CetEndComponent } from '../components/recap/cet-end-component';

@Component({
  selector: 'app-cet-end-page',
  imports: [CetEndComponent],
  template: '<app-cet-end-component (goBack)="goHome()" />',
})
export class CetEndPage {
  private readonly pages = inject(PageStack);

  protected goHome(): void {
    void this.pages.root(SavingRoute.ROOT);
  }
}
