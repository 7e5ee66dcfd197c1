/*
 * Lists the recurring payments in groups by status, below the CMS messages, a button for a new
 * payment and a line with the total. The lists come from the facade's streams, turned into
 * signals. Clicks leave as outputs, so the page that hosts the list does the navigation.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Button } from '@design-system/buttons/button';
import { Icon } from '@design-system/text/icon';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import { RecurringInvestmentCard } from './recurring-investment-card';

const TEXTS = 'component.investment.recurring-investments';

/** The recurring payments by status. */
@Component({
  selector: 'app-recurring-investments',
  imports: [Button, CmsMessages, Icon, RecurringInvestmentCard, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-cms-messages class="mb-4 empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
    <app-button
      class="block w-full *:w-full"
      icon="add"
      label="${TEXTS}.new-investment.mobile"
      (click)="addNewInvestmentAction()"
    />
    @if (demands()?.length; as n) {
      <p class="soft mt-6">
        {{
          (n === 1 ? '${TEXTS}.one-recurring-investment-planned' : '${TEXTS}.n-recurring-investments-planned')
            | translate: { n }
        }}
      </p>
    }
    @for (group of groups; track group) {
      @if (group.heading && group.demands()?.length) {
        <h2 class="tq5-component-heading mt-7 mb-0 flex items-center gap-2 text-lg">
          <app-icon name="query_builder" /><span class="min-w-0">{{ group.heading | translate }}</span>
        </h2>
      }
      @for (demand of group.demands(); track demand.id) {
        <app-recurring-investment-card
          class="mt-3"
          [voluntaryInvestmentDemandVM]="demand"
          (click)="goToDetail.emit(demand.id)"
        />
      }
    }
  `,
})
export class RecurringInvestments {
  private readonly facade = inject(InvestmentFacade);

  /**
   * Carries the id of the clicked payment.
   */
  readonly goToDetail = output<string>();
  readonly addNewInvestment = output();

  protected readonly messages = toSignal(
    inject(InvestmentMessageFacade).getMessages('RECURRING_INVESTMENTS'),
  );
  /**
   * Used only for the total. While it is undefined or empty the line is hidden; one payment picks
   * the "one" text, and three pick the "n" text with n = 3.
   */
  protected readonly demands = toSignal(this.facade.recurringWithdrawalInvestmentDemandsVM$);
  /**
   * The order here is the order on screen. The first group has no heading, so its cards follow the
   * total directly; the others show their heading only when they hold a payment. The array is
   * built once and only the signals inside it change, which keeps the identities that the template
   * tracks stable.
   */
  protected readonly groups = [
    { heading: null, demands: toSignal(this.facade.investmentDemandsInProgress$) },
    { heading: `${TEXTS}.suspended-investments`, demands: toSignal(this.facade.investmentDemandsSuspended$) },
    {
      heading: `${TEXTS}.under-review-investments`,
      demands: toSignal(this.facade.investmentDemandsUnderReview$),
    },
  ];

  protected addNewInvestmentAction(): void {
    // This comes before the emit because outputs are delivered synchronously, and the page answers
    // by opening the periodicity step at once.
    this.facade.razCreateVoluntaryInvestmentDemand();
    this.addNewInvestment.emit();
  }
}
