/*
 * Composes the management page for linked accounts: a message after a deletion, a card for each
 * account, and the offers to link more. Every part depends on its own facade stream and appears or
 * disappears independently of the others. The cards trigger deletions themselves, and this
 * component merely reacts to the success that the facade reports.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { Alerts } from '@design-system/alerts/alerts';
import { AggregatedAccountsFactory } from '../builders/aggregated-accounts-factory';
import { AggregatorFacade } from '../data/aggregator-facade';
import { AggregatedAccountsCardComponent } from './aggregated-accounts-card-component';
import { AggregationPartnerAddAccountCardComponent } from './aggregation-partner-add-account-card-component';
import { BrqEnrollmentCardComponent } from './brq-enrollment-card-component';

/** The linked accounts, and the ways to add more. */
@Component({
  selector: 'app-aggregated-accounts-container-component',
  imports: [
    AggregatedAccountsCardComponent,
    AggregationPartnerAddAccountCardComponent,
    Alerts,
    BrqEnrollmentCardComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-7' },
  template: `
    @if (notification(); as notification) {
      <app-alerts [alerts]="notification" />
    }
    @if (accounts(); as accounts) {
      <section>
        <h2 class="tq5-component-heading mx-1 mt-0 mb-2.5 text-(length:--app-h4) leading-(--app-h4-line)">
          {{ 'component.aggregator.account-manager-list.title' | translate }}
        </h2>
        <div class="card-columns">
          @for (account of accounts; track account.id) {
            <app-aggregated-accounts-card-component [account]="account" />
          }
        </div>
      </section>
    }
    @if (showBrqEnrollment()) {
      <app-brq-enrollment-card-component />
    }
    @if (partnerUrl()) {
      <app-aggregation-partner-add-account-card-component />
    }
  `,
})
export class AggregatedAccountsContainerComponent {
  private readonly aggregator = inject(AggregatorFacade);
  private readonly factory = inject(AggregatedAccountsFactory);

  /**
   * The section is hidden while this is undefined or null. An empty array counts as true in the
   * template and would leave the heading standing alone.
   */
  protected readonly accounts = toSignal(this.aggregator.aggregatedExternalAccounts$);
  protected readonly showBrqEnrollment = toSignal(this.aggregator.showBrqEnrollment$);
  /**
   * Used only as a condition here; the add-account card gets no address from this template.
   */
  protected readonly partnerUrl = toSignal(this.aggregator.aggregationPartnerUrl$);
  /**
   * Undefined until a deletion succeeds, so no message shows at first. Each further success
   * replaces the alerts with ones naming the account just removed, whose labels travel with the
   * success event because the account itself may already be gone from the list.
   */
  protected readonly notification = toSignal(
    this.aggregator.deleteAggregatedAccountSuccess$.pipe(
      map(({ externalAccount: { accountManagerCompanyLabel, companyLabel } }) =>
        this.factory.buildAccountManagementNotificationAlerts(
          'ACCOUNT_DELETED',
          accountManagerCompanyLabel,
          companyLabel,
        ),
      ),
    ),
  );
}
