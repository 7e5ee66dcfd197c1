/*
 * Shows the reply already given and, while it may still be changed, offers to start again at the
 * choice. On a visit `enter` has the facade load the replies and then the details that depend on
 * them. The signals of this page read the results back from the same facade, so nothing is passed
 * along directly. The button appears only if the allocation is modifiable, the load is over and no
 * message blocks the page.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { type Observable, tap } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Alerts } from '@design-system/alerts/alerts';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { ContributionStore } from '@features/content/public';
import { injectProfileNotice } from '@features/profile/public';
import { boAddress } from '../../builders/bo-address';
import { boMessageCode } from '../../builders/bo-message-codes';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import { BoState } from '../../models/bo-model';
import { BoSynthesis } from '../../recap/components/bo-synthesis';
import { BoAmountCard } from '../components/bo-amount-card';
import { BoDeadline } from '../components/bo-deadline';

const MODIFY = 'component.transaction.bo.modify-response';

/** The reply in force. Changing it starts again at the choice. */
@Component({
  selector: 'app-bo-modify-response-page',
  imports: [
    Alerts,
    BoAmountCard,
    BoDeadline,
    BoSynthesis,
    CmsMessages,
    LoadState,
    PageLayout,
    TranslatePipe,
    ValidateButtonComponent,
  ],
  template: `
    @let showsButton = isModifiable() && replies.status() !== 'loading' && !contributionAlerts()?.isBlocking;
    <app-page-layout [stickyFooterContent]="showsButton ? footer : undefined">
      @if (alert(); as notice) {
        <app-alerts class="mb-4 block" [alerts]="notice" />
      }
      <app-cms-messages [contributionAlerts]="contributionAlerts()" [spacing]="true">
        @let sent = boPlaceEdit();
        @if (bo(); as allocation) {
          <app-bo-amount-card class="mb-3" [bo]="allocation">
            @if (!sent && replies.status() === 'ready') {
              <p class="text-center">
                {{ (isModifiable() ? '${MODIFY}.no-reply' : '${MODIFY}.payment-required') | translate }}
              </p>
            }
            @if (isModifiable()) {
              <app-bo-deadline label="${MODIFY}.deadline" [bo]="allocation" />
            }
          </app-bo-amount-card>
        }
        <app-load-state [load]="replies">
          @if (sent) {
            <app-bo-synthesis
              [boPlace]="sent.boPlace"
              [boAmount]="sent.boAmount"
              [boPlaceReply]="sent.boPlaceReply"
              [replyType]="sent.replyType"
              [computedContribution]="computedContribution()"
              [paymentSender]="paymentSender()"
              [selectedUnit]="selectedUnit()"
              [modifyMode]="true"
            />
          }
        </app-load-state>
      </app-cms-messages>
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component label="${MODIFY}.button" [disabled]="false" (validate)="modify()" />
    </ng-template>
  `,
})
export class BoModifyResponsePage {
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);
  /**
   * `requireSync` demands a value at subscription and throws without one. In return the signal is
   * never undefined, and `contributionAlerts` can call `get` on it directly.
   */
  private readonly messages = toSignal(inject(ContributionStore).select('messages'), { requireSync: true });

  protected readonly bo = toSignal(this.facade.getBo$);
  /**
   * Undefined stands for no reply to show. The template tells this from a reply still on its way
   * by the load status, and puts its sentence under the amount only when that is `ready`.
   */
  protected readonly boPlaceEdit = toSignal(this.facade.getBoPlaceEdit$);
  protected readonly computedContribution = toSignal(this.facade.computedContribution$);
  protected readonly paymentSender = toSignal(this.facade.getPaymentSender$);
  /**
   * The template reads its status twice: the button waits until it is no longer `loading`, and
   * `app-load-state` wraps the summary of the reply.
   */
  protected readonly replies = loadOnVisit(() => this.enter());
  protected readonly alert = injectProfileNotice();

  /**
   * False until the allocation is there, so the message code is first the one for a non-mandatory
   * allocation and is worked out again afterwards.
   */
  private readonly mandatory = computed(() => !!this.bo()?.mandatory);
  /**
   * Decides on the button, the deadline and which sentence stands in for a missing reply.
   */
  protected readonly isModifiable = computed(() => this.bo()?.state === BoState.ANSWERED_MODIFIABLE);
  /**
   * Undefined when there is no entry for the code. That does not hold the button back: only an
   * entry marked as blocking does.
   */
  protected readonly contributionAlerts = computed(() =>
    this.messages().get(boMessageCode('ENCOURS', this.mandatory())),
  );
  /**
   * Derived from the reply itself, so it changes along with it and is undefined while there is
   * none.
   */
  protected readonly selectedUnit = computed(() => {
    const sent = this.boPlaceEdit();
    return sent && BoPlaceUtils.getSelectedUnitByBoPlaceEdit(sent);
  });

  /**
   * Runs once per component, unlike `enter`, which belongs to the visits.
   */
  constructor() {
    this.facade.setFromEdit(true);
    this.facade.loadBoOption();
  }

  protected modify(): void {
    // Comes before the navigation, so the request to reset has already been made when the choice
    // page opens.
    this.facade.resetPaymentSender();
    // The address depends on the kind of allocation. The result of `forward` is deliberately not
    // awaited, as nothing follows it.
    void this.pages.forward(boAddress('CHOICE', this.mandatory()));
  }

  /**
   * Also after a change that was begun: given up, it has left its own type and amounts; sent without an answer, it may
   * be in force.
   */
  private enter(): Observable<unknown> {
    // The work in `tap` waits for the replies to arrive. If loading them fails, neither of the two
    // calls is made and the error goes on to `loadOnVisit`.
    return this.facade.loadReplies().pipe(
      tap(() => {
        // Has to come first of the two, since it selects the reply whose amount the next call
        // relies on.
        this.facade.loadBoPlaceReplyEdit();
        // The payout depends on the amount of the reply in force.
        this.facade.loadPaymentMethods();
      }),
    );
  }
}
