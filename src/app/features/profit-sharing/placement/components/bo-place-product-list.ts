/*
 * Draws one card for a group of plans. What belongs to the group (contribution header, displayed
 * code, donation warning, employer figure) is read from the first plan, so the parent must pass
 * plans that share these values. Each plan then gets its own row, paired with its reply by id.
 * Clicks go up to the parent as outputs; changing a directed scheme is the one action here that
 * also writes to a facade before its event leaves.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { DateButton } from '@design-system/buttons/date-button';
import { Card } from '@design-system/cards/card';
import { CardHeader } from '@design-system/cards/card-header';
import { DirectedSchemeFacade } from '@features/funds/public';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoComputedContribution } from '../../models/bo-contribution';
import type { BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReplyProduct, BoUnit } from '../../models/bo-reply';
import { BoPlaceProductComputedContribution } from './bo-place-product-computed-contribution';
import { BoPlaceProductGlobalContribution } from './bo-place-product-global-contribution';
import { BoPlaceProductItem } from './bo-place-product-item';

/** The plans of one product code, which share the employer's ceiling; or the donation alone. */
@Component({
  selector: 'app-bo-place-product-list',
  imports: [
    BoPlaceProductComputedContribution,
    BoPlaceProductGlobalContribution,
    BoPlaceProductItem,
    Card,
    CardHeader,
    DateButton,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <app-card>
      @if (first()?.contribution; as contribution) {
        <app-card-header backgroundColor="blue">
          <app-bo-place-product-global-contribution
            [contribution]="contribution"
            [productCode]="shownCode()"
          />
        </app-card-header>
      }
      @if (needsEuros()) {
        <app-card-header backgroundColor="warning">
          <p class="card-text tq5-theme-p2">{{ 'component.transaction.bo.donation.not-euro' | translate }}</p>
        </app-card-header>
      }
      @for (product of products(); track product.id) {
        <app-bo-place-product-item
          [product]="product"
          [reply]="getReply(product)"
          [amountUnit]="amountUnit()"
          [forceEuro]="forceEuro()"
          (selectProduct)="selectProduct.emit(product)"
        />
        @if (product.directedSchemeId || product.isInsurance) {
          <app-date-button
            class="mt-2 px-2"
            [directedSchemeId]="product.directedSchemeId ?? ''"
            [label]="product.retirementDateLabel ?? ''"
            [date]="product.retirementDate"
            [insurerSpecialDisplay]="hasInsurerDisplay(product)"
            (navigateToDirectedScheme)="navigateToDirectedSchemeUpdate($event, product)"
          />
        }
        @if (!$last) {
          <hr class="divider my-4" />
        }
      }
      @if (employerContribution() !== undefined || shareHoldingContribution() !== undefined) {
        <hr class="divider mt-3" />
        <app-bo-place-product-computed-contribution
          class="px-2"
          [employerContribution]="employerContribution()"
          [shareHoldingContribution]="shareHoldingContribution()"
          [productCode]="shownCode()"
          (tooltipClick)="infoClick.emit()"
        />
      }
    </app-card>
  `,
})
export class BoPlaceProductList {
  readonly products = input.required<readonly BoPlaceProduct[]>();
  /**
   * May be absent while nothing has been answered; `getReply` then gives undefined for each plan,
   * and no plan counts as buying shares.
   */
  readonly replies = input<readonly BoPlaceReplyProduct[]>();
  readonly amountUnit = input.required<BoUnit>();
  /**
   * Both null and undefined mean that there is no simulation result: the optional chaining below
   * turns either into undefined, which hides the computed contribution block.
   */
  readonly computedContribution = input<BoComputedContribution | null>();
  /** The products can be opened in euros only. */
  readonly forceEuro = input(false);
  readonly selectProduct = output<BoPlaceProduct>();
  readonly infoClick = output();
  readonly navigateToDirectedScheme = output<string>();

  private readonly directedSchemes = inject(DirectedSchemeFacade);

  /**
   * Undefined for an empty list, which is why each reader below uses optional chaining or a guard.
   * An empty list thus gives a card without header or rows instead of an error.
   */
  protected readonly first = computed(() => this.products().at(0));
  protected readonly shownCode = computed(() => {
    const first = this.first();
    return first && BoPlaceUtils.getDisplayableProductCode(first);
  });
  /**
   * True when three things hold together: the first plan has at least one charity, the parent
   * forces euros, and the current unit is another one. With one charity and `forceEuro` true, a
   * percent entry shows the warning, and switching to euros removes it at once.
   */
  protected readonly needsEuros = computed(
    () => !!this.first()?.charities.length && this.forceEuro() && this.amountUnit() !== ContextUnit.EUR,
  );
  /** A 0 says that the ceiling is reached, which the card's header may have said already. */
  protected readonly employerContribution = computed(() => {
    // Looks the amount up by the raw `productCode`, the key of the map, and not by the code shown
    // on screen. A code without an entry gives undefined, which hides the line, whereas 0 is a
    // real figure.
    const amount = this.computedContribution()?.employerAmountByProduct?.get(this.first()?.productCode ?? '');
    // The strict comparison keeps "no figure" apart from "zero". An amount of 0 with
    // `employerCeilingReached` set becomes undefined; 0 without that flag stays 0 and is shown;
    // 120 is shown whatever the flag says.
    return amount === 0 && this.first()?.contribution?.employerCeilingReached ? undefined : amount;
  });
  /** The simulation gives one figure for all plans: it must not seem earned again on a plan that buys no share. */
  protected readonly shareHoldingContribution = computed(() =>
    this.products().some((product) => this.buysShares(product))
      ? this.computedContribution()?.shareHoldingAmount
      : undefined,
  );

  /**
   * Matches by plan id, not by product code, because several plans in the card can carry the same
   * code. Gives undefined when the plan has no reply yet.
   */
  protected getReply(product: BoPlaceProduct): BoPlaceReplyProduct | undefined {
    return this.replies()?.find(({ id }) => id === product.id);
  }

  /**
   * An insurance plan without a subtype keeps the ordinary date button, and so does a plan with a
   * subtype that is not an insurance. The double negation turns the optional fields into the
   * strict boolean that the button receives.
   */
  protected hasInsurerDisplay({ isInsurance, specialDisplaySubtype }: BoPlaceProduct): boolean {
    return !!isInsurance && !!specialDisplaySubtype;
  }

  /**
   * The plan is handed to the facade before the event is emitted, since output listeners run
   * synchronously: a parent that navigates at once finds the selection already made. Swapping the
   * two lines would let the next screen start with the previous plan.
   */
  protected navigateToDirectedSchemeUpdate(directedSchemeId: string, product: BoPlaceProduct): void {
    const { displayableCode: code, partnerContractId, isInsurance } = product;
    this.directedSchemes.selectProduct({ code, partnerContractId, isInsurance });
    this.navigateToDirectedScheme.emit(directedSchemeId);
  }

  /**
   * Looks for a shareholding fund of the plan among the funds held in its reply. Presence alone
   * counts, as the amount is not read. If the plan offers share fund A and ordinary fund B, a
   * reply with only B gives false, and one with A and B gives true. Without a reply the list is
   * empty and the result is false.
   */
  private buysShares(product: BoPlaceProduct): boolean {
    const entered = this.getReply(product)?.funds.map(({ investmentId }) => investmentId) ?? [];
    return product.funds.some(
      ({ shareHolding, investmentId }) => shareHolding && entered.includes(investmentId),
    );
  }
}
