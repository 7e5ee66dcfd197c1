/*
 * Shows the allocation with the messages that apply to it, and offers the ways on: the choice of a
 * reply, the employer contribution page or, where a donation is available, a dialog about it.
 * Creating the page starts the facade's loads, and the template then follows the allocation
 * through a signal, drawing nothing inside the messages block until there is one. The mandatory
 * flag selects both the message code and the address of the choice page.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { PageLayout } from '@design-system/page/page-layout';
import { ContributionStore } from '@features/content/public';
import { boAddress } from '../../builders/bo-address';
import { boMessageCode } from '../../builders/bo-message-codes';
import { BoFacade } from '../../data/bo-facade';
import { BoDonationIntro } from '../../donation/components/bo-donation-intro';
import { withSheetTraces } from '../builders/bo-start-traces';
import { BoInitContainer } from '../components/bo-init-container';

/** The first page of a new reply. */
@Component({
  selector: 'app-bo-response-init-page',
  imports: [BoDonationIntro, BoInitContainer, CmsMessages, PageLayout],
  template: `
    <app-page-layout>
      <app-cms-messages [contributionAlerts]="contributionAlerts()" [spacing]="true">
        @if (bo(); as allocation) {
          <app-bo-init-container
            [bo]="allocation"
            (answer)="goToChoice(allocation.mandatory)"
            (goToEmployerContributionPage)="goToEmployerContributionPage()"
          />
          @if (allocation.donationAvailable) {
            <app-bo-donation-intro
              class="-mt-1"
              [profitSharingId]="allocation.profitSharingId"
              (navigate)="openDonationInfo()"
            />
          }
        }
      </app-cms-messages>
    </app-page-layout>
  `,
})
export class BoResponseInitPage {
  private readonly dialogs = inject(DialogHelper);
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);
  /**
   * With requireSync, the store must emit at subscription, otherwise toSignal throws while the
   * page is created. In return the signal never holds undefined, and contributionAlerts can call
   * get on it directly.
   */
  private readonly messages = toSignal(inject(ContributionStore).select('messages'), { requireSync: true });

  protected readonly bo = toSignal(this.facade.getBo$);
  /**
   * Stays undefined when there is no message for the code. The code is worked out again when the
   * allocation arrives, since the flag counts as false before that.
   */
  protected readonly contributionAlerts = computed(() => {
    const mandatory = !!this.bo()?.mandatory;
    const alerts = this.messages().get(boMessageCode('JEREPONDS', mandatory));
    return alerts && withSheetTraces(alerts, mandatory, this.facade.getReplyType());
  });

  /**
   * Clearing the edit flag marks the reply as new, which makes the choice page point its back link
   * to 'INIT' rather than 'MODIFY'.
   */
  constructor() {
    this.facade.setFromEdit(false);
    this.facade.loadBoOption();
    this.facade.loadBoNoResponseData();
  }

  protected goToChoice(mandatory: boolean): void {
    void this.pages.forward(boAddress('CHOICE', mandatory));
  }

  /**
   * The dialog component is imported on demand, so its code is fetched only when the employee asks
   * to read more.
   */
  protected async openDonationInfo(): Promise<void> {
    const { BoDonationMoreComponent } = await import('../../donation/components/bo-donation-more-component');
    this.dialogs.showClosableFullScreenDialog({
      component: BoDonationMoreComponent,
      title: 'component.transaction.bo.title-read-more',
    });
  }

  protected goToEmployerContributionPage(): void {
    void this.pages.forward(EmployerContributionRoute.EMPLOYER_CONTRIBUTION);
  }
}
