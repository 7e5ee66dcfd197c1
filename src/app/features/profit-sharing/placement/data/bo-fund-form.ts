/*
 * Gives each fund of a plan its own control, filled from the reply, and reads the controls back as
 * totals and reply funds. The starting amounts are kept apart so that the typed state can be
 * compared with them. `controls` and `group` share the same control objects, the first keyed by
 * fund in the plan's order, the second by `investmentId`.
 */
import { FormControl, FormRecord } from '@angular/forms';
import { AmountHelper } from '@core/helpers/amount-helper';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoPlaceFund, BoPlaceProduct } from '../../models/bo-place';
import type { BoAmount, BoPlaceReply, BoPlaceReplyFund } from '../../models/bo-reply';
import { fundValidators, isDirectedSchemeDisabled, toReplyFund } from '../builders/bo-fund-entry';

export type AmountControl = FormControl<number | null>;

/** The amounts being typed for one plan, starting from what the reply holds. Disabled lines count too. */
export class BoFundForm {
  readonly controls: ReadonlyMap<BoPlaceFund, AmountControl>;
  readonly group: FormRecord<AmountControl>;
  /** By `investmentId`. */
  private readonly initialControlState: ReadonlyMap<string, number>;
  private readonly initalTotalEntered: number;
  private readonly initialAmount: number;

  constructor(product: BoPlaceProduct, reply?: BoPlaceReply, boAmount?: BoAmount) {
    const replyProduct = BoPlaceUtils.getOrCreateReplyProduct(reply, product);
    // Must be set before the controls are built, because `initialValue` reads it.
    this.initialControlState = new Map(
      replyProduct.funds.map(({ investmentId, amount }) => [investmentId, amount]),
    );
    this.initialAmount = BoPlaceUtils.getBoPlaceProductTotalEntered(replyProduct);
    this.initalTotalEntered = AmountHelper.sum([
      BoPlaceUtils.getTotalEnteredElsewhere(reply, product.id),
      this.initialAmount,
    ]);
    this.controls = new Map(
      product.funds.map((fund) => {
        const disabled = fund.isDirectedScheme && isDirectedSchemeDisabled(product);
        const validators = fundValidators(fund, product.unit, boAmount);
        return [fund, new FormControl({ value: this.initialValue(fund), disabled }, validators)];
      }),
    );
    this.group = new FormRecord(
      Object.fromEntries([...this.controls].map(([{ investmentId }, control]) => [investmentId, control])),
    );
  }

  get wasFilled(): boolean {
    return this.initialAmount > 0;
  }

  /**
   * Compares values, so an amount typed and then put back is no change, although the control stays
   * dirty.
   */
  get isChanged(): boolean {
    return [...this.controls].some(([fund, { value }]) => value !== this.initialValue(fund));
  }

  /** Of the whole reply, with this plan as typed. */
  get totalEntered(): number {
    // Takes each control's own value, as `group.value` would leave out disabled ones. With 300
    // elsewhere and 200 here at the start, typing 150 and 100 gives 500 - 200 + 250 = 550.
    const typed = [...this.controls.values()].map(({ value }) => value);
    return AmountHelper.sum([this.initalTotalEntered, -this.initialAmount, ...typed]);
  }

  /**
   * Empty, zero and negative amounts are dropped.
   */
  get replyFunds(): BoPlaceReplyFund[] {
    return [...this.controls].flatMap(([fund, { value }]) =>
      value && value > 0 ? toReplyFund(fund, value) : [],
    );
  }

  private initialValue({ investmentId }: BoPlaceFund): number | null {
    return this.initialControlState.get(investmentId) ?? null;
  }
}
