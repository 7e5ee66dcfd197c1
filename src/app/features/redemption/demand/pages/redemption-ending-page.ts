/*
 * Shows the ending of a withdrawal. When its component asks for the operations, their address goes
 * to the page stack's root rather than to forward, and the outcome isn't awaited.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { RedemptionEndingComponent } from '../components/redemption-ending-component';

@Component({
  selector: 'app-redemption-ending-page',
  imports: [RedemptionEndingComponent],
  template: '<app-redemption-ending-component (goToOperations)="goToOperations()" />',
})
export class RedemptionEndingPage {
  private readonly pages = inject(PageStack);

  protected goToOperations(): void {
    void this.pages.root(OperationsRoute.ROOT);
  }
}
