/*
 * Presents one plan or the donation as a line that can be opened, followed by its badges, the
 * amounts placed on it and, where one is needed, the choice of interest distribution. The product
 * and its own reply come in as inputs, while the whole reply, the net amount and the share
 * operation come from the facades. Opening the line only emits an output, but a choice of interest
 * is written straight to the facade.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { BcaInterestMode } from '@core/models/saving-values';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Badge } from '@design-system/text/badge';
import { PlanLine } from '@widgets/placement/plan-line';
import { ProductAmount } from '@widgets/placement/product-amount';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import type { BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReplyProduct, BoUnit } from '../../models/bo-reply';
import { getInterestDistribution } from '../builders/bo-interest-choice';
import { BoPlaceProductInvestments } from './bo-place-product-investments';

const TEXTS = 'component.transaction.bo';

/** A plan or the donation, with what is placed on it so far. */
@Component({
  selector: 'app-bo-place-product-item',
  imports: [
    Badge,
    BoPlaceProductInvestments,
    ContextUnitPipe,
    MatRadioGroup,
    PlanLine,
    ProductAmount,
    RadioButton,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-2' },
  template: `
    <app-plan-line
      [name]="product().title"
      [nameIcon]="product().titleIcon"
      [note]="product().subtitle"
      [disabled]="!isOpen()"
      (openPlan)="selectProduct.emit()"
    >
      @if (solidaryAmount(); as amount) {
        <p class="soft min-w-0 flex-[1_1_40%]">
          {{
            '${TEXTS}.donation.solidary-amount' | translate: { amount: amount | contextUnit: amountUnit() }
          }}
        </p>
      }
      @if (isOpen()) {
        <app-product-amount class="ml-auto" weight="bold" [amount]="totalAmount()" [unit]="amountUnit()" />
      } @else if (product().disabled) {
        <p class="min-w-0 font-semibold text-secondary-600">
          {{ 'component.directed-scheme.accessible-on-directed-scheme' | translate }}
        </p>
      }
    </app-plan-line>
    <div class="flex flex-wrap gap-2 px-2 empty:hidden">
      @if (sharesBadge(); as text) {
        <app-badge variant="outline" color="tertiary" size="sm" [text]="text | translate" />
      }
      @if (reply()?.advised) {
        <app-badge color="secondary" size="sm" [text]="'${TEXTS}.advised-product-badge' | translate" />
      }
    </div>
    @if (reply(); as reply) {
      @if (reply.funds.length) {
        <app-bo-place-product-investments
          class="px-2"
          [product]="product()"
          [reply]="reply"
          [amountUnit]="amountUnit()"
        />
      }
      @if (interestModes().length) {
        @let question = '${TEXTS}.bca.title' | translate;
        <p class="mt-1 px-2 font-semibold">{{ question }}</p>
        @defer (on immediate) {
          <mat-radio-group
            class="grid gap-2"
            [attr.aria-label]="question"
            [value]="reply.selectedInterestDistribution"
            (change)="onInterestDistributionChange($event.value)"
          >
            @for (mode of interestModes(); track mode) {
              <app-radio-button [value]="mode" [label]="'${TEXTS}.bca.' + mode" [outline]="true" />
            }
          </mat-radio-group>
        }
      }
    }
  `,
})
export class BoPlaceProductItem {
  readonly product = input.required<BoPlaceProduct>();
  readonly reply = input<BoPlaceReplyProduct>();
  readonly amountUnit = input.required<BoUnit>();
  /**
   * Set for a product that takes euros only, as the container does for the donation. It closes the
   * line in any other unit.
   */
  readonly forceEuro = input(false);
  readonly selectProduct = output();

  private readonly facade = inject(BoFacade);
  /**
   * The reply for the whole placement, unlike the reply input, which covers this product alone.
   * The suggested gift needs what is placed everywhere.
   */
  private readonly boReply = toSignal(this.facade.getBoPlaceReply$);
  private readonly boAmount = toSignal(this.facade.boAmount$);
  private readonly operation = toSignal(inject(ShareholdingFacade).currentOperation$);

  /**
   * True only when both conditions hold: a product without forceEuro accepts each unit.
   */
  private readonly badAmountUnit = computed(() => this.forceEuro() && this.amountUnit() !== ContextUnit.EUR);
  /**
   * Closed for either of two reasons, but only a disabled product gets the notice about the
   * directed scheme; a line closed by its unit shows neither notice nor total.
   */
  protected readonly isOpen = computed(() => !this.product().disabled && !this.badAmountUnit());
  /**
   * Also serves as the test for a gift already entered, which ends the suggestion below.
   */
  protected readonly totalAmount = computed(() => BoPlaceUtils.getBoPlaceProductTotalEntered(this.reply()));
  /** Suggested until a gift is entered, and while something is left to give. */
  protected readonly solidaryAmount = computed(() => {
    // Charities are what marks a product as the donation; ordinary plans have none and stop at the
    // next line.
    const isDonationItem = this.product().charities.length > 0;
    // Zero means no suggestion, since the template hides a falsy amount. This exit covers a plan,
    // a unit other than euros where euros are required, and a gift already entered.
    if (!isDonationItem || this.badAmountUnit() || this.totalAmount()) return 0;
    const placed = BoPlaceUtils.getBoPlaceTotalEntered(this.boReply());
    // Net amount less everything placed: 1000 with 999.40 placed leaves 0.60.
    const remaining = AmountHelper.sum([this.boAmount()?.netPlacementAmount, -placed]);
    // Placing more than the net amount would give a negative remainder, for instance 1000 − 1010 =
    // −10, so it is raised to 0 before rounding.
    return BoPlaceUtils.calculateSolidaryRoundedAmount(Math.max(remaining, 0));
  });
  protected readonly sharesBadge = computed(() => {
    const operation = this.operation();
    // The badge needs both a share product and a loaded operation, because the operation decides
    // between its two wordings. The empty text hides it.
    if (!this.product().shareHolding || !operation) return '';
    return `${TEXTS}.fund.shareholding.${operation.hasSocialShares ? 'social-share' : 'stock-share'}`;
  });
  /**
   * An empty list hides the question together with its radio buttons.
   */
  protected readonly interestModes = computed(() => {
    const replyType = this.facade.getReplyType();
    // Interest is asked about only when something is invested: a missing reply type and the choice
    // to receive everything both give no modes.
    const invests = replyType && replyType !== ProfitSharingReplyType.RECEIVE_ALL;
    return invests ? getInterestDistribution(this.reply()) : [];
  });

  protected onInterestDistributionChange(selectedInterestDistribution: BcaInterestMode): void {
    // Sends only the changed field. The radio group takes its selection from the reply input, so
    // the new choice is confirmed when the updated reply comes back through the parent.
    this.facade.updateReplyProduct(this.product(), { selectedInterestDistribution });
  }
}
