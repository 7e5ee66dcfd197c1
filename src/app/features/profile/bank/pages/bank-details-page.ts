/*
 * Shows the bank details in the page layout and reloads them on a visit. The record reaches the
 * child through the facade, so the load matters here only for its state, which the template shows
 * while no record is held. The child's output leads to the update page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { ProfileFacade } from '../../data/profile-facade';
import { BankDetailsComponent } from '../components/bank-details-component';

@Component({
  selector: 'app-bank-details-page',
  imports: [BankDetailsComponent, LoadState, PageLayout],
  template: `
    <app-page-layout>
      <app-bank-details-component (updateBankDetails)="goToUpdateBankDetails()" />
      @if (!heldDetails()) {
        <app-load-state [load]="load" />
      }
    </app-page-layout>
  `,
})
export class BankDetailsPage {
  private readonly facade = inject(ProfileFacade);
  private readonly pages = inject(PageStack);

  /** An earlier record stays on screen while the reload runs, and after it has failed. */
  protected readonly heldDetails = toSignal(this.facade.bankDetails$);
  protected readonly load = loadOnVisit(() => this.facade.loadBankDetails());

  /**
   * void drops the navigation's promise, as nothing here waits for the arrival.
   */
  protected goToUpdateBankDetails(): void {
    void this.pages.forward(ProfileRoute.UPDATE_BANK_DETAILS_LINK);
  }
}
