/*
 * Fills a company card with the total, gain and available amount of one product, leaving out rows
 * that do not apply. The product code selects the wording and the product family decides how
 * availability is told: a retirement plan gets a note in place of the amount. The gain is compared
 * with undefined, so 0 has a row and null has none. The button depends on there being lines to
 * open, and a click on it is passed up as an event without a value.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { GainRow } from '@widgets/savings/gain-row';
import { CompanyCard } from '../../components/company-card';
import type { AggregatedCompanyAssetsComposition } from '../models/composition';

/**
 * Wording for every product code other than direct shares. The template reads the three keys by
 * name, so this object and the next need the same ones.
 */
const SAVINGS = {
  total: 'component.aggregator.assets-composition.card.savings-label',
  available: 'component.aggregator.assets-composition.card.available-label',
  button: 'component.aggregator.assets-composition.show-my-investments',
};
const SHARES = {
  total: 'component.aggregator.assets-composition.card.shareholding-label',
  available: 'component.aggregator.assets-composition.card.acquired-titles',
  button: 'component.aggregator.assets-composition.show-detail',
};

/** What the employee holds in one product through one company. */
@Component({
  selector: 'app-company-product-information-card-component',
  imports: [CompanyCard, ContextUnitPipe, GainRow, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let product = companyProduct();
    @let gain = product.amounts.gainsOrLosses?.value ?? undefined;
    @let available = product.amounts.available?.value | contextUnit;
    @let isForRetirement = product.productFamily === 'PER';
    <app-company-card
      class="h-full"
      [company]="product.company?.label"
      [plan]="product.planLabel"
      [accountManager]="product.accountManager?.label"
      [lastUpdate]="product.lastUpdate"
      [isAvailableAtRetirement]="!!available && isForRetirement"
      [buttonLabel]="hasLines() ? texts().button : undefined"
      (opened)="footerHasBeenClicked.emit()"
    >
      @if (product.amounts.total?.value | contextUnit; as total) {
        <div>
          <dt>{{ texts().total | translate }}</dt>
          <dd class="amount text-secondary-600">{{ total }}</dd>
        </div>
      }
      @if (gain !== undefined && product.productCode !== 'ARTICLE83') {
        <div [appGainRow]="gain"></div>
      }
      @if (available && !isForRetirement) {
        <div>
          <dt>{{ texts().available | translate }}</dt>
          <dd class="amount">{{ available }}</dd>
        </div>
      }
    </app-company-card>
  `,
})
export class CompanyProductInformationCardComponent {
  /**
   * Required, so the template and the computed values below can read the product without a check
   * for undefined.
   */
  readonly companyProduct = input.required<AggregatedCompanyAssetsComposition>();
  /**
   * Emits when the card reports that it was opened. The parent has to know which product this card
   * was given.
   */
  readonly footerHasBeenClicked = output();

  /**
   * Depends on the product code alone, so a new product with another code changes all three labels
   * together.
   */
  protected readonly texts = computed(() =>
    this.companyProduct().productCode === 'ACTIONNARIAT_DIRECT' ? SHARES : SAVINGS,
  );
  /** A blocked current account has none. */
  protected readonly hasLines = computed(() => {
    // One filled list out of three is enough: lengths of 0, 0 and 1 give true. If all are empty
    // the button label is undefined and the card shows no button.
    const { funds, availableShareHoldingFunds, blockedShareHoldingFunds } = this.companyProduct();
    return [funds, availableShareHoldingFunds, blockedShareHoldingFunds].some(({ length }) => length);
  });
}
