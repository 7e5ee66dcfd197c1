/*
 * Compares what is placed with the maximum and reports the result as all placed, as a warning or
 * as a remainder. The comparison happens once, in gauge, which gives the template plain numbers
 * and flags; the other computed values choose the digits, the second unit and the wording. The
 * remainder appears when neither flag is set, whereas a custom warning can stand beside the
 * message that all is placed.
 */
import { Component, computed, input } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { Decimal } from 'decimal.js';
import { placementDigits } from './placement-digits';

/**
 * Units that are not listed, euros among them, fall back to the general text in exceeded.
 */
const EXCEEDED: Readonly<Partial<Record<ContextUnit, string>>> = {
  [ContextUnit.PERCENT]: 'component.products-global-amount.percentage-maxed-out',
  [ContextUnit.PART]: 'component.products-global-amount.unit-maxed-out',
};

/** The tolerance for floating-point sums: smaller than any unit. */
const exact = (amount: number): Decimal => new Decimal(amount).toDecimalPlaces(8);

/** What is still to place, while the employee shares it out. */
@Component({
  selector: 'app-products-global-amount',
  imports: [ContextUnitPipe, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let place = gauge();
    <div
      role="status"
      class="tq5-component-products-global-amount-container flex-wrap"
      [class.justify-start]="!fullWidth()"
      [class.tq5-component-products-global-amount-all-placed-container]="place.isAllPlaced"
      [class.tq5-component-products-global-amount-max-out-container]="place.isWarning"
    >
      @if (place.isAllPlaced) {
        <p class="flex items-center gap-2 font-semibold text-success-700">
          <app-icon name="tq5:success" />
          {{ 'component.products-global-amount.all-placed' | translate }}
        </p>
      }
      @if (place.isWarning) {
        <p class="flex items-center gap-2">
          <app-icon name="tq5:warning" />
          @if (customWarning(); as warning) {
            <span class="min-w-0">{{ warning | translate }}</span>
          } @else {
            <span class="min-w-0">
              {{ exceeded() | translate }}
              <b class="inline-block font-semibold">{{
                -place.remaining | contextUnit: selectedUnit() : '' : digits()
              }}</b>
            </span>
          }
        </p>
      }
      @if (!place.isAllPlaced && !place.isWarning) {
        <p class="flex items-center gap-2">
          <app-icon name="tq5:remain" />
          <span class="min-w-0">
            {{ label() | translate: labelArgs() }}
            <b class="inline-block font-semibold">{{
              place.remaining | contextUnit: selectedUnit() : '' : digits()
            }}</b>
            @if (place.converted) {
              {{ 'component.common.or-also' | translate }}
              <span class="inline-block">{{ place.converted | contextUnit: otherUnit() }}</span>
            }
            @if (showMaximum() && place.isStarted) {
              &ngsp;<span class="inline-block">{{
                'component.products-global-amount.maximum'
                  | translate: { amount: (maximum() | contextUnit: selectedUnit() : '' : digits()).trim() }
              }}</span>
            }
          </span>
        </p>
      }
    </div>
  `,
})
export class ProductsGlobalAmount {
  readonly current = input(0);
  readonly maximum = input(0);
  /** Stands before what is left. */
  readonly label = input('');
  readonly labelArgs = input<Record<string, unknown>>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.EUR);
  /** Centres the text. */
  readonly fullWidth = input(false);
  /**
   * Turns a remainder of zero into the message that all is placed. Without it the label stays,
   * with an amount of zero.
   */
  readonly mustPlaceAll = input(false);
  /**
   * Takes effect once something is placed: 50 of 200 adds "(out of 200.00 EUR)", while 0 of 200
   * shows just the 200 that is left.
   */
  readonly showMaximum = input(false);
  /** The same maximum in units, when euros are typed; in euros otherwise. */
  readonly conversionMaximum = input<number | null>();
  /** Something else is wrong, and more important than the amounts. */
  readonly customWarning = input<string | null>();

  protected readonly digits = computed(() => placementDigits(this.selectedUnit()));
  /**
   * The unit of conversionMaximum, and so of the converted remainder. Percent, like units,
   * converts to euros.
   */
  protected readonly otherUnit = computed(() =>
    this.selectedUnit() === ContextUnit.EUR ? ContextUnit.PART : ContextUnit.EUR,
  );
  /**
   * Stands before the excess, which the template gets by negating the remainder: 260.5 of 250
   * leaves -10.5 and reads as 10.50. A custom warning takes the place of both.
   */
  protected readonly exceeded = computed(
    () => EXCEEDED[this.selectedUnit()] ?? 'component.products-global-amount.amount-maxed-out',
  );
  /**
   * Both amounts are rounded before they are compared. Otherwise 0.1 + 0.2 against a maximum of
   * 0.3 would leave a tiny negative remainder and raise the warning.
   */
  protected readonly gauge = computed(() => {
    const current = exact(this.current());
    const maximum = exact(this.maximum());
    const remaining = maximum.minus(current);
    // First half of a rule of three, completed below by dividing by the maximum: 150 left of 200
    // euros, with 10 units as the other maximum, is 150 × 10 / 200 = 7.5 units. A missing
    // conversion maximum gives zero, which hides the second amount. A maximum of zero is caught
    // before the division, as 0 / 0 would give NaN.
    const converted = remaining.times(this.conversionMaximum() ?? 0);
    // A maximum of zero with nothing placed also counts as all placed when mustPlaceAll is set.
    // The warning flag does not look at mustPlaceAll, so an excess or a custom warning shows
    // either way.
    return {
      remaining: remaining.toNumber(),
      converted: maximum.isZero() ? 0 : converted.div(maximum).toNumber(),
      isStarted: !current.isZero(),
      isAllPlaced: this.mustPlaceAll() && remaining.isZero(),
      isWarning: !!this.customWarning() || remaining.lessThan(0),
    };
  });
}
