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
import { Icon } from '@design-system/text/icon';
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
    Icon,
    MatRadioGroup,
    ProductAmount,
    RadioButton,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-2' },
  template: `
    <div class="line">
      <div class="grid min-w-0 flex-[1_1_50%] grid-cols-1 gap-1">
        <h4 class="tq5-component-heading m-0">
          <button type="button" [disabled]="!isOpen()" (click)="selectProduct.emit()">
            {{ product().title }}
            @if (product().titleIcon; as icon) {
              <app-icon size="sm" [name]="icon" />
            }
          </button>
        </h4>
        @if (product().subtitle; as subtitle) {
          <p class="soft tq5-theme-p2">{{ subtitle }}</p>
        }
        @if (solidaryAmount(); as amount) {
          <p class="soft tq5-theme-p2">
            {{
              '${TEXTS}.donation.solidary-amount' | translate: { amount: amount | contextUnit: amountUnit() }
            }}
          </p>
        }
        <div class="flex flex-wrap gap-2 empty:hidden">
          @if (sharesBadge(); as text) {
            <app-badge variant="outline" color="tertiary" size="sm" [text]="text | translate" />
          }
          @if (reply()?.advised) {
            <app-badge color="secondary" size="sm" [text]="'${TEXTS}.advised-product-badge' | translate" />
          }
        </div>
      </div>
      @if (isOpen()) {
        <div class="ml-auto flex items-center gap-1">
          <app-product-amount color="purple" weight="bold" [amount]="totalAmount()" [unit]="amountUnit()" />
          <app-icon name="tq5:link" color="primary" />
        </div>
      } @else if (product().disabled) {
        <p class="tq5-theme-p2-bold ml-auto flex-[1_1_30%] text-right">
          {{ 'component.directed-scheme.accessible-on-directed-scheme' | translate }}
        </p>
      }
    </div>
    @if (reply(); as reply) {
      @if (reply.funds.length) {
        <app-bo-place-product-investments [product]="product()" [reply]="reply" [amountUnit]="amountUnit()" />
      }
      @if (interestModes().length) {
        @let question = '${TEXTS}.bca.title' | translate;
        <p class="mt-1 font-semibold">{{ question }}</p>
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
  styles: `
    .line {
      position: relative;
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0.25rem 0.75rem;
      min-height: 3rem;
      border-radius: var(--radius-sm);
    }
    .line:has(:focus-visible) {
      box-shadow: var(--app-focus-ring);
    }
    button {
      max-width: 100%;
      text-align: left;
      text-wrap: pretty;
      color: var(--color-purple-600);
    }
    button:disabled {
      color: var(--color-grey-400);
      cursor: default;
    }
    button:focus-visible {
      box-shadow: none;
    }
    /* A press anywhere on the line counts. */
    button::after {
      position: absolute;
      inset: 0;
      z-index: 1;
      content: '';
    }
  `,
})
export class BoPlaceProductItem {
  readonly product = input.required<BoPlaceProduct>();
  readonly reply = input<BoPlaceReplyProduct>();
  readonly amountUnit = input.required<BoUnit>();
  readonly forceEuro = input(false);
  readonly selectProduct = output();

  private readonly facade = inject(BoFacade);
  private readonly boReply = toSignal(this.facade.getBoPlaceReply$);
  private readonly boAmount = toSignal(this.facade.boAmount$);
  private readonly operation = toSignal(inject(ShareholdingFacade).currentOperation$);

  private readonly badAmountUnit = computed(() => this.forceEuro() && this.amountUnit() !== ContextUnit.EUR);
  protected readonly isOpen = computed(() => !this.product().disabled && !this.badAmountUnit());
  protected readonly totalAmount = computed(() => BoPlaceUtils.getBoPlaceProductTotalEntered(this.reply()));
  /** Suggested until a gift is entered, and while something is left to give. */
  protected readonly solidaryAmount = computed(() => {
    const isDonationItem = this.product().charities.length > 0;
    if (!isDonationItem || this.badAmountUnit() || this.totalAmount()) return 0;
    const placed = BoPlaceUtils.getBoPlaceTotalEntered(this.boReply());
    const remaining = AmountHelper.sum([this.boAmount()?.netPlacementAmount, -placed]);
    return BoPlaceUtils.calculateSolidaryRoundedAmount(Math.max(remaining, 0));
  });
  protected readonly sharesBadge = computed(() => {
    const operation = this.operation();
    if (!this.product().shareHolding || !operation) return '';
    return `${TEXTS}.fund.shareholding.${operation.hasSocialShares ? 'social-share' : 'stock-share'}`;
  });
  protected readonly interestModes = computed(() => {
    const replyType = this.facade.getReplyType();
    const invests = replyType && replyType !== ProfitSharingReplyType.RECEIVE_ALL;
    return invests ? getInterestDistribution(this.reply()) : [];
  });

  protected onInterestDistributionChange(selectedInterestDistribution: BcaInterestMode): void {
    this.facade.updateReplyProduct(this.product(), { selectedInterestDistribution });
  }
}
