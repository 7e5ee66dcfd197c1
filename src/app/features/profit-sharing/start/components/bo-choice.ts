/*
 * Lists the replies that the allocation allows and passes the selected type to the parent. The
 * allocation comes in as an input, `allowedChoices` filters its choices by the maximum payment of
 * the option, and each remaining one becomes a card in the carousel. Above them stand two optional
 * messages from `BoChoiceTexts`, about the parts of the amount and about a share offer. The
 * facades supply what those messages need beyond the inputs, and each message appears once its
 * data has arrived.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { isEqual } from 'es-toolkit';
import { filter, switchMap, take } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import type { ProfitSharingOption } from '@core/models/profit-sharing';
import type { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Carousel } from '@design-system/carousel/carousel';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { RetirementPlanningFacade } from '@features/retirement/public';
import { BoFacade } from '../../data/bo-facade';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import type { BoModel } from '../../models/bo-model';
import { allowedChoices } from '../builders/bo-allowed-choices';
import { BoChoiceTexts } from '../builders/bo-choice-texts';
import { BoChoiceCard } from './bo-choice-card';

const CHOICE = 'component.transaction.bo.choice';

/** The ways to reply that the allocation allows, under what its amount is made of. */
@Component({
  selector: 'app-bo-choice',
  imports: [AlertComponent, BoChoiceCard, Carousel, ContextUnitPipe, ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let allocation = bo();
    <div class="mx-1 mb-4 grid grid-cols-1 gap-1">
      <h2 class="tq5-component-heading m-0">{{ '${CHOICE}.title' | translate }}</h2>
      @if (allocation.netAmount !== undefined) {
        <p>
          {{ '${CHOICE}.bonus-amount' | translate }}
          <strong class="amount">{{ allocation.netAmount | contextUnit }}</strong>
        </p>
      }
      @if (legalPartMessage(); as message) {
        <p class="soft tq5-theme-p2" [appExternalLinks]="message"></p>
      }
    </div>
    @if (shareholdingNotice(); as notice) {
      <app-alert class="mb-4" type="info" [text]="notice" />
    }

    @if (filteredChoices().length) {
      <app-carousel
        [items]="replyTypes()"
        [showCount]="showCount()"
        [pageRatio]="0.9"
        [disablePagination]="filteredChoices().length <= showCount()"
      >
        <ng-template>
          @for (choice of filteredChoices(); track choice.replyType) {
            <app-bo-choice-card
              [boChoice]="choice"
              [mandatory]="allocation.mandatory"
              [isOnlyChoice]="filteredChoices().length === 1"
              [donationMode]="!!allocation.donationAvailable"
              (boChoiceClick)="boChoiceSelection.emit(choice.replyType)"
              (updateSimulationNavigation)="updateSimulationNavigation.emit()"
            />
          }
        </ng-template>
      </app-carousel>
      <p class="soft tq5-theme-p2 mx-1 mt-3">{{ '${CHOICE}.invest-all.bo-choice-info' | translate }}</p>
    } @else {
      <app-alert type="warning" text="${CHOICE}.no-choice" />
    }
  `,
})
export class BoChoiceComponent {
  /**
   * Its `donationAvailable` is passed to every card, so that cards without a donation line keep
   * the same height of text above their explanations.
   */
  readonly bo = input.required<BoModel>();
  /**
   * Only its `maximumPayment` is read here.
   */
  readonly profitSharingOption = input.required<ProfitSharingOption>();
  /**
   * The card emits no value, so the reply type is added in the template's loop.
   */
  readonly boChoiceSelection = output<ProfitSharingReplyType>();
  readonly updateSimulationNavigation = output();

  private readonly facade = inject(BoFacade);
  private readonly shareholding = inject(ShareholdingFacade);
  private readonly texts = inject(BoChoiceTexts);
  private readonly media = inject(MediaProvider);

  /**
   * Undefined until the facade emits, which the notice has to cope with.
   */
  private readonly contribution = toSignal(this.facade.globalContribution$);
  /**
   * `take(1)` stands before the filter on purpose: the first answer counts. If it is false the
   * stream ends, no operation is loaded and the signal stays undefined. With the two swapped, it
   * would wait for a later true.
   */
  private readonly operation = toSignal(
    this.facade.hasShareholding$.pipe(
      take(1),
      filter(Boolean),
      switchMap(() => {
        this.shareholding.loadCurrentOperation();
        // Empty values are skipped, so the signal changes only for a real operation.
        return this.shareholding.currentOperation$.pipe(filter(Boolean));
      }),
    ),
  );

  /**
   * Also decides on paging. With two choices, a tablet has room for three and needs no pagination,
   * while elsewhere one is shown at a time and the second is reached by paging.
   */
  protected readonly showCount = computed(() => (this.media.isTablet() ? 3 : 1));
  /**
   * Runs again when either input changes. With a maximum amount of 1000, a net amount of 1000.01
   * loses the choice of receiving all. If nothing remains, the template shows a warning in place
   * of the carousel.
   */
  protected readonly filteredChoices = computed(() =>
    allowedChoices(this.bo(), this.profitSharingOption().maximumPayment),
  );
  /** The carousel turns back to its first page when its items change: a new tax rate must not count as a change. */
  protected readonly replyTypes = computed(() => this.filteredChoices().map(({ replyType }) => replyType), {
    equal: isEqual,
  });
  /**
   * An empty or undefined message leaves the paragraph out.
   */
  protected readonly legalPartMessage = computed(() => this.texts.buildLegalPartMessage(this.bo()));
  protected readonly shareholdingNotice = computed(() => {
    const operation = this.operation();
    const remaining = this.contribution()?.shareholdingRemainingAmount;
    // Without an operation there is no notice. The remaining amount may still be undefined at this
    // point; the notice is built again when the contribution arrives.
    return operation && this.texts.buildShareholdingNotice(this.bo(), operation, remaining);
  });

  constructor() {
    // Only for the hint on the choices that fit the retirement plan: a failed load goes unnoticed.
    const plan = inject(RetirementPlanningFacade);
    // The right is read once, at construction; without it no project is requested. The project is
    // not kept here but handed to the facade, and an empty one is dropped before that.
    if (inject(UserProvider).isAuthorized('EP_RT_EPARGNER'))
      onEachVisit(() => plan.loadCurrentProject().pipe(filter(Boolean))).subscribe((project) =>
        this.facade.appendRetirementInformation(project),
      );
  }
}
