/*
 * Shows one plan as a labelled group: a line that opens it, the total placed on it, the amount of
 * each funded line and, for a directed scheme or an insurance plan, the retirement date. The plan
 * and its entry in the demand come in as separate inputs, and the computed values join them by
 * option id. The card changes nothing itself; clicks leave as outputs for the parent to act on.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DateButton } from '@design-system/buttons/date-button';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { PlanLine } from '@widgets/placement/plan-line';
import { InvestmentUtils } from '../../builders/investment-utils';
import { amountPlacedOn, type DemandProduct } from '../../models/investment-demand';
import type { InvestmentProductVm } from '../../models/investment-product';

/** One plan, with what the payment places on it. */
@Component({
  selector: 'app-product-card',
  imports: [ContextUnitPipe, DateButton, Icon, PlanLine, TranslatePipe],
  host: { class: 'grid gap-2', role: 'group', '[attr.aria-label]': 'investmentProduct().title' },
  template: `
    @let product = investmentProduct();
    <app-plan-line
      [name]="product.title"
      [note]="product.blockingPeriodLabel"
      [disabled]="!isProductClickable()"
      (openPlan)="openFundPlacementForProduct.emit()"
    >
      <span class="amount ml-auto font-semibold">{{ totalAmount() | contextUnit }}</span>
    </app-plan-line>
    @if (product.cardOnly || product.mandateOnly) {
      <p class="soft tq5-theme-p2 flex gap-1.5 px-2">
        <app-icon size="sm" [name]="product.cardOnly ? 'credit_card' : 'account_balance'" />
        <span class="min-w-0">{{
          (product.cardOnly
            ? 'component.investment.product-choice.alerts.method-card'
            : 'component.investment.product-choice.alerts.method-mandate'
          ) | translate
        }}</span>
      </p>
    }
    @if (placedLines().length) {
      <dl class="rows tq5-theme-p2 px-2">
        @for (line of placedLines(); track line.id) {
          <div>
            <dt>{{ line.title }}</dt>
            <dd class="amount">{{ line.amount | contextUnit }}</dd>
          </div>
        }
      </dl>
    }
    @if (product.directedSchemeId || product.isInsurance) {
      <app-date-button
        class="px-2"
        [directedSchemeId]="product.directedSchemeId ?? ''"
        [date]="product.retirementDate"
        [label]="product.retirementDateLabel ?? ''"
        [insurerSpecialDisplay]="product.isInsurance && product.specialDisplaySubtype"
        (navigateToDirectedScheme)="navigateToDirectedScheme.emit($event)"
      />
    }
  `,
})
export class ProductCard {
  /**
   * Comes from the catalogue and supplies titles, notes and the lines on offer. The amounts come
   * from the other input.
   */
  readonly investmentProduct = input.required<InvestmentProductVm>();
  /** The plan's entry in the demand, if anything is placed on it. */
  readonly createInvestmentProduct = input<DemandProduct>();
  /**
   * Carries no value, since the parent knows which plan it bound to this card.
   */
  readonly openFundPlacementForProduct = output();
  readonly navigateToDirectedScheme = output<string>();

  protected readonly totalAmount = computed(() =>
    InvestmentUtils.getInvestmentProductTotal(this.createInvestmentProduct()),
  );
  /**
   * Decides whether the line can be opened: the plan must not be disabled, and something in it
   * must still be able to take money.
   */
  protected readonly isProductClickable = computed(() => {
    const { investmentOptions: lines, productDisabled } = this.investmentProduct();
    // Only an explicit false counts as closed; a scheme whose `subscribed` is undefined does not
    // block the plan.
    const hasClosedScheme = lines.some(
      ({ isDirectedScheme, subscribed }) => isDirectedScheme && subscribed === false,
    );
    // A closed scheme blocks the plan only when there is no other kind of line. A closed scheme
    // alone gives false, a closed scheme beside an ordinary fund gives true, and a plan without
    // lines gives true unless it is disabled.
    return !productDisabled && (!hasClosedScheme || lines.some(({ isDirectedScheme }) => !isDirectedScheme));
  });
  /**
   * Walks the plan's lines, not the demand's, so the order and titles are those of the catalogue.
   * An amount on an option that the plan no longer lists does not appear here; `ProductChoice`
   * reports it among its closed products.
   */
  protected readonly placedLines = computed(() =>
    this.investmentProduct().investmentOptions.flatMap(
      ({ investmentOptionId: id, fundDetailByFcp: { title } }) => {
        // Lines without an amount are dropped: amounts of 30 and 0 give one row, and with no row
        // left the template omits the whole list.
        const amount = amountPlacedOn(this.createInvestmentProduct(), id);
        return amount ? [{ id, title, amount }] : [];
      },
    ),
  );
}
