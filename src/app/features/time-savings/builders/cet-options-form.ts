/*
 * Keeps one control per option of a product and derives live totals from them. The constructor
 * measures the rest of the split once, without this product, and the getters add the current
 * controls to that fixed part on each read. Controls and product options share the same order, and
 * lookups by index rely on it.
 */
import { FormArray, FormControl, Validators } from '@angular/forms';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { InvestmentCode } from '@core/models/payment-values';
import { FormValidators } from '@design-system/forms/form-validators';
import { type PlacementSubmitText, placementSubmitText } from '@widgets/placement/placement-submit-text';
import type { CetInterrogationOptions, CetInterrogationProduct } from '../models/cet';
import { CetHelper } from './cet-helper';
import { canBeFilled } from './product-families';

export type ShareControl = FormControl<number | null>;

/**
 * An emptied field counts as zero.
 */
export const shareOf = ({ value }: ShareControl): number => value ?? 0;

/**
 * A share of 0 becomes null, so the field starts empty instead of showing a zero. The cap of 100
 * applies to percentages only; days and amounts have no upper bound here.
 */
const createControl = (share: number | null, unit: ContextUnit): ShareControl =>
  new FormControl(share || null, [
    Validators.min(0),
    ...(unit === ContextUnit.PERCENT
      ? [Validators.max(100), FormValidators.noDecimalValidator]
      : [FormValidators.decimalValidator]),
  ]);

/** The shares of one product while they are typed, beside the rest of the split as it stood when the form opened. */
export class CetOptionsForm {
  readonly group: FormArray<ShareControl>;
  /** Also true where there is no contribution at all. */
  readonly maxCeilingReached: boolean;
  private readonly enteredElsewhere: number;
  private readonly enteredElsewhereInFamily: number;

  /** @param former The form before the plan was renewed: what was typed stays on the lines that are still open. */
  constructor(
    readonly product: CetInterrogationProduct,
    readonly options: CetInterrogationOptions,
    readonly unit: ContextUnit,
    former?: CetOptionsForm,
  ) {
    this.group = new FormArray(
      product.options.map((option) => {
        // Undefined means there is nothing to carry over, so the recorded value is used. Null is
        // different: the field was emptied in the former form and has to stay empty.
        const typed = canBeFilled(option, product) ? former?.controlOf(option.id)?.value : undefined;
        return createControl(typed === undefined ? option.value : typed, unit);
      }),
    );
    const family = options.productFamilies.find((one) => one.family === product.family);
    const initialAmount = CetHelper.getTotalAmountProduct(product);
    // The initial amount of this product is taken out so that it is not counted twice. With 100
    // entered overall and 30 of it here, 70 remains; typing 50 then gives a total of 120.
    this.enteredElsewhere = AmountHelper.sum([CetHelper.getTotalEntered(options), -initialAmount]);
    this.enteredElsewhereInFamily = AmountHelper.sum([
      CetHelper.getTotalAmountFamily(family),
      -initialAmount,
    ]);

    // The split as a whole and the family can each carry an estimate, so both levels are looked
    // at; one reached ceiling among them is enough.
    const global = [options, family].map((one) => one?.globalEmployerContributionSimulation);
    const computed = [options, family].map((one) => one?.computedEmployerContributionSimulation);
    this.maxCeilingReached = !global.some(Boolean) || [...global, ...computed].some((one) => one?.maxReached);
  }

  /**
   * An unknown id gives index -1, which reads as undefined.
   */
  controlOf(optionId: string): ShareControl | undefined {
    return this.group.controls[this.product.options.findIndex(({ id }) => id === optionId)];
  }

  /** Invalid entries count too. */
  get currentAmount(): number {
    return AmountHelper.sum(this.group.controls.map(shareOf));
  }

  get totalEntered(): number {
    return AmountHelper.sum([this.enteredElsewhere, this.currentAmount]);
  }

  get familyTotal(): number {
    return AmountHelper.sum([this.enteredElsewhereInFamily, this.currentAmount]);
  }

  /**
   * A negative entry is compared as 0, so typing -5 on a line recorded at 0 is no update, and
   * neither is leaving it empty.
   */
  get hasUpdate(): boolean {
    return this.product.options.some(
      ({ value }, index) => value !== Math.max(0, shareOf(this.group.at(index))),
    );
  }

  /**
   * One filled ART83 line takes precedence and gives a text without counts, whatever else is
   * filled.
   */
  get submitText(): PlacementSubmitText {
    if (this.countFilled('ART83')) return { key: 'submit-art83-only', counts: {} };
    return placementSubmitText(this.countFilled('FUND'), this.countFilled('DIRECTED_SCHEME'));
  }

  /**
   * Unlike the totals, this leaves out invalid entries as well as empty and zero ones.
   */
  private countFilled(type: InvestmentCode): number {
    return this.group.controls.filter(
      (control, index) => this.product.options[index]?.type === type && control.valid && shareOf(control) > 0,
    ).length;
  }
}
