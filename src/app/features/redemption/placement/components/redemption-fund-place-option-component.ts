/*
 * Derives what one fund displays from the OptionForm given by the parent. The form's current
 * option is the single source: the state of the box, the number format and the figures quoted in
 * the error texts are recomputed when it changes. The class itself writes nothing to the facade,
 * so edits stay with the form.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import {
  isPartOfAvailableSavingsForOptionPlaced,
  isTotalOfAvailableSavingsForOptionPlaced,
} from '../../rules/placement-rules';
import { amountErrors, FLOOR_VALUE_ERRORS, unitsErrors } from '../data/error-texts';
import type { OptionForm } from '../data/option-form';
import { isRedeemable } from '../data/whole-selection';
import { SelectionBox } from './selection-box';

/** One fund: what it holds, and what is asked of it in euros or in units. */
@Component({
  selector: 'app-redemption-fund-place-option-component',
  imports: [
    AlertComponent,
    AmountContextUnitPipe,
    ContextUnitPipe,
    ControlError,
    GainOrLossClass,
    Input,
    LocalDateFormatPipe,
    InSentencePipe,
    SelectionBox,
    TranslatePipe,
  ],
  host: {
    class: 'tq5-theme-layer-xs block px-4 pt-1 pb-4',
    role: 'group',
    '[attr.aria-label]': 'investmentOption().title',
  },
  templateUrl: './redemption-fund-place-option-component.html',
})
export class RedemptionFundPlaceOptionComponent {
  readonly form = input.required<OptionForm>();
  readonly hasFloorValues = input.required<boolean>();

  private readonly texts = inject(Texts);
  private readonly contextUnit = inject(ContextUnitPipe);

  /**
   * Exposed under its own name because a template cannot reach an imported enum.
   */
  protected readonly ContextUnit = ContextUnit;
  protected readonly investmentOption = computed(() => this.form().option());
  protected readonly isAll = computed(() =>
    isTotalOfAvailableSavingsForOptionPlaced(this.investmentOption()),
  );
  protected readonly isPart = computed(() =>
    isPartOfAvailableSavingsForOptionPlaced(this.investmentOption()),
  );
  /**
   * Either reason is enough to lock the box: the form has disabled the amount, or the fund has
   * nothing that can be redeemed.
   */
  protected readonly isBoxDisabled = computed(
    () => this.form().isAmountDisabled() || !isRedeemable(this.investmentOption()),
  );
  protected readonly unitValueDigits = computed(() => {
    // Builds the digits format of Angular's number pipes. With 4 the result is 1.4-4, at least one
    // integer digit and exactly four decimals. A missing value gives 1.2-2, while an explicit 0 is
    // kept and gives 1.0-0.
    const decimals = this.investmentOption().numberDecimalToDisplay ?? 2;
    return `1.${decimals}-${decimals}`;
  });
  /** With all its decimals, so that it can be typed. */
  protected readonly referenceUnits = computed(() =>
    this.contextUnit.transform(this.investmentOption().referenceUnits ?? 0, ContextUnit.PART, '', '1.0-10'),
  );

  /**
   * Tied to the reference amount of this fund, so the texts follow when the option changes.
   */
  protected readonly amountErrors = computed(() =>
    amountErrors(this.texts, this.investmentOption().referenceAmount),
  );
  /**
   * Takes the formatted text and not the number, so the message can quote up to ten decimals, as
   * in the value prepared for typing.
   */
  protected readonly unitsErrors = computed(() => unitsErrors(this.texts, this.referenceUnits()));
  /**
   * Does not depend on the fund, hence a plain constant and not a computed.
   */
  protected readonly floorValueErrors = FLOOR_VALUE_ERRORS;
}
