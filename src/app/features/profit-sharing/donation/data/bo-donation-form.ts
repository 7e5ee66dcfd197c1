/*
 * Holds the state of a donation entry: one amount control per charity, the mode and the selected
 * charity. The constructor works out the solidary amount from what the other products leave, then
 * fills the controls from the reply. Later changes of mode or charity go through `select`, which
 * clears the controls before it sets one. The getters read the controls afresh on each call, for
 * the change check, the total and the reply.
 */
import { signal } from '@angular/core';
import { FormControl, FormRecord, Validators } from '@angular/forms';
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { FormValidators } from '@design-system/forms/form-validators';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoPlaceCharity, BoPlaceProduct } from '../../models/bo-place';
import type { BoAmount, BoPlaceReply, BoPlaceReplyCharity } from '../../models/bo-reply';
import { DonationType } from '../../models/bo-values';
import type { AmountControl } from '../../placement/data/bo-fund-form';

export interface DonationLine {
  readonly charity: BoPlaceCharity;
  readonly control: AmountControl;
  /** What the reply holds for this charity. */
  readonly stored: number | null;
}

/** The donation being entered, starting from what the reply holds. At most one charity has an amount. */
export class BoDonationForm {
  readonly lines: readonly DonationLine[];
  readonly group: FormRecord<AmountControl>;
  readonly solidaryRoundedAmount: number;
  readonly remainingBonus: number;
  readonly donationType = signal<DonationType>(DonationType.FREE);
  readonly selectedDonation = signal<BoPlaceCharity | undefined>(undefined);
  private readonly enteredElsewhere: number;

  constructor(product: BoPlaceProduct, reply?: BoPlaceReply, boAmount?: BoAmount) {
    const entry = BoPlaceUtils.getOrCreateReplyProduct(reply, product);
    // Must be set before the lines are built, because `readonly` reads it there.
    this.donationType.set(entry.donationType ?? DonationType.FREE);
    this.enteredElsewhere = BoPlaceUtils.getTotalEnteredElsewhere(reply, product.id);
    // With 100 net and 120 placed elsewhere this is 0, not -20.
    const available = Math.max(0, AmountHelper.sum([boAmount?.netPlacementAmount, -this.enteredElsewhere]));
    const solidary = new Decimal(BoPlaceUtils.calculateSolidaryRoundedAmount(available)).toDecimalPlaces(2);
    this.solidaryRoundedAmount = solidary.toNumber();
    this.remainingBonus = Decimal.sub(available, solidary).toNumber();

    this.lines = product.charities.map((charity) => {
      const stored = entry.charities.find(({ id }) => id === charity.id)?.amount ?? null;
      // In solidary mode a stored amount gives way to the one computed now; charities without a
      // stored amount stay empty.
      const amount = stored !== null && this.readonly ? this.solidaryRoundedAmount : stored;
      const control = new FormControl(amount, [Validators.min(0), FormValidators.decimalValidator]);
      return { charity, control, stored };
    });
    this.group = new FormRecord(
      Object.fromEntries(this.lines.map((line) => [line.charity.id, line.control])),
    );
    this.selectedDonation.set((this.lines.find(({ stored }) => stored !== null) ?? this.onlyLine)?.charity);
  }

  get readonly(): boolean {
    return this.donationType() === DonationType.SOLIDARY_ROUNDED;
  }

  /** Against the reply, so that a solidary amount recomputed on opening can be confirmed. */
  get isChanged(): boolean {
    return this.lines.some(({ control, stored }) => control.value !== stored);
  }

  /** Of the whole reply, with the donation as typed. */
  get totalEntered(): number {
    return AmountHelper.sum([this.enteredElsewhere, ...this.lines.map(({ control }) => control.value)]);
  }

  get replyCharities(): BoPlaceReplyCharity[] {
    // Empty and zero amounts are left out of the reply.
    return this.lines.flatMap(({ charity: { id }, control: { value } }) =>
      value && value > 0 ? { id, amount: value } : [],
    );
  }

  /**
   * The mode comes first, since `select` depends on it. With several charities `onlyLine` is
   * undefined, so nothing stays selected.
   */
  changeType(donationType: DonationType): void {
    this.donationType.set(donationType);
    this.select(this.onlyLine);
  }

  select(line: DonationLine | undefined): void {
    // Sets the controls to null, which keeps the amount to a single charity.
    this.group.reset();
    if (this.readonly) line?.control.setValue(this.solidaryRoundedAmount);
    this.selectedDonation.set(line?.charity);
  }

  private get onlyLine(): DonationLine | undefined {
    return this.lines.length === 1 ? this.lines[0] : undefined;
  }
}
