/*
 * Lays out the start of a reply: the amount with its deadline and answer button, then a card for
 * the employer's contribution, then the lines that explain the calculation and the case of no
 * reply. The allocation arrives as an input, while the contribution and the no-reply data come
 * from `BoFacade`, and each card waits for its own data. Presses are published as traces on the
 * event bus and then emitted, so that the parent decides where they lead.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import * as TraceLabels from '@core/analytics/labels';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { BoFacade } from '../../data/bo-facade';
import { type BoModel, BoState } from '../../models/bo-model';
import { initClickTrace } from '../builders/bo-start-traces';
import { BoAmountCard } from './bo-amount-card';
import { BoDeadline } from './bo-deadline';
import { BoInfoCalculatedComponent } from './bo-info-calculated';
import { BoNoResponse } from './bo-no-response';

const { clic } = TraceLabels.mobile;

/** What was allocated, until when the employee may answer, and what to know before. */
@Component({
  selector: 'app-bo-init-container',
  imports: [
    BoAmountCard,
    BoDeadline,
    BoInfoCalculatedComponent,
    BoNoResponse,
    Button,
    Card,
    Icon,
    Link,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @let allocation = bo();
    <app-bo-amount-card [bo]="allocation">
      <app-bo-deadline label="component.transaction.common.deadline-answer-label" [bo]="allocation" />
      @if (isAnswerable()) {
        <app-button
          class="md:min-w-80 md:justify-self-center"
          label="component.common.answer"
          (click)="onAnswer()"
        />
      }
    </app-bo-amount-card>

    @if (hasEmployerContribution()) {
      <app-card>
        <div class="card-text flex items-center gap-3">
          <span class="ring-icon"><app-icon name="tq5:abondement" /></span>
          <div class="min-w-0">
            <p class="font-semibold">
              {{ 'component.transaction.bo.employee-contribution.title' | translate }}
            </p>
            @if (mayFollowContribution) {
              <app-link
                icon="tq5:link"
                [href]="employerContributionLink()"
                (click)="onEmployerContribution()"
              >
                {{ 'component.transaction.bo.employee-contribution.link' | translate }}
              </app-link>
            }
          </div>
        </div>
      </app-card>
    }

    @let info = allocation.boInfoCalculated;
    @if (info?.populated || hasNoResponseData()) {
      <app-card>
        <div class="divide-y divide-grey-50 px-2 md:px-0">
          @if (info?.populated) {
            <app-bo-info-calculated [mandatory]="allocation.mandatory" [boInfoCalculated]="info" />
          }
          @if (hasNoResponseData() && allocation.profitSharingType; as type) {
            <app-bo-no-response [profitSharingType]="type" />
          }
        </div>
      </app-card>
    }
  `,
})
export class BoInitContainer {
  /**
   * Its `boInfoCalculated` must be marked `populated` for the calculation line to show; its mere
   * presence is not enough.
   */
  readonly bo = input.required<BoModel>();
  /** Without one the link only reports its press. */
  readonly employerContributionLink = input<string>();
  /**
   * Can be emitted only while `isAnswerable` holds, since the button is not drawn otherwise.
   */
  readonly answer = output();
  readonly goToEmployerContributionPage = output();

  private readonly bus = inject(EventBus);
  private readonly facade = inject(BoFacade);
  /**
   * Both signals are undefined until the facade emits, so the cards that rest on them start hidden
   * and appear later.
   */
  private readonly contribution = toSignal(this.facade.globalContribution$);
  private readonly noResponse = toSignal(this.facade.getBoNoResponseData$);

  /**
   * An allocation in another state, such as one with a reply that can still be changed, shows its
   * amount and deadline but no button.
   */
  protected readonly isAnswerable = computed(() => this.bo().state === BoState.NOT_ANSWERED);
  /**
   * A plain value and not a signal: a right that changes later is not noticed by an existing
   * component. It hides only the link; the title of the card stays.
   */
  protected readonly mayFollowContribution = inject(UserProvider).isAuthorized('EP_AV_ABD');
  /**
   * A missing contribution or amount counts as 0 and hides the card. An amount of 210 shows it,
   * and exactly 0 does not.
   */
  protected readonly hasEmployerContribution = computed(
    () => (this.contribution()?.employerEstimatedAmount ?? 0) > 0,
  );
  /**
   * A single detail is told by its flag, so it counts even with an empty list. Otherwise at least
   * one detail is needed. Before the data arrives both sides are undefined and the result is
   * false.
   */
  protected readonly hasNoResponseData = computed(
    () => !!(this.noResponse()?.isMonoDetail || this.noResponse()?.noResponseDetails.length),
  );

  protected onAnswer(): void {
    // Published before the emit: an output calls its listeners at once, so the trace goes out
    // ahead of whatever the parent does in response.
    this.bus.publish('ACTION', initClickTrace(this.bo().mandatory, clic.jeReponds));
    this.answer.emit();
  }

  /**
   * Called on a press of the link whether or not it has an address. The order is the same as in
   * `onAnswer`, the trace first.
   */
  protected onEmployerContribution(): void {
    this.bus.publish('ACTION', initClickTrace(this.bo().mandatory, clic.consultationSuiviAbondement));
    this.goToEmployerContributionPage.emit();
  }
}
