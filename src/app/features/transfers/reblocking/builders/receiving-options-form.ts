import { FormArray } from '@angular/forms';
import { AmountHelper } from '@core/helpers/amount-helper';
import { InvestmentOptionType } from '@core/models/transfer-values';
import { placementSubmitText } from '@widgets/placement/placement-submit-text';
import { type AmountControl, amountOf, createAmountControl } from '../../builders/amount-control';
import { isFilled } from '../../builders/transfer-shares';
import type {
  ContributionCeiling,
  ReblockingReceivingOptionVM,
  ReblockingReceivingProductVM,
  ReblockingUnitVM,
} from '../models/reblocking';
import { totalOf } from './reblocking-products';

/** The demand as it stood when the form opened. */
export interface Placement {
  products: readonly ReblockingReceivingProductVM[];
  totalToTransfer: number;
  transferableUnit: ReblockingUnitVM;
  mutualCeiling: ContributionCeiling | null;
}

interface Line {
  option: ReblockingReceivingOptionVM;
  control: AmountControl;
  hasContribution: boolean;
}

/** Over all plans of a demand. */
const MAX_FILLED_OPTIONS = 7;

/** The amounts of one receiving plan while they are typed. */
export class ReceivingOptionsForm {
  /** One for every option, also a hidden one: the values go back by position. */
  readonly lines: readonly Line[];
  readonly formGroup: FormArray<AmountControl>;
  private readonly enteredElsewhere: number;
  private readonly initialOtherProductOptionCount: number;

  constructor(
    product: ReblockingReceivingProductVM,
    readonly placement: Placement,
  ) {
    const { products, mutualCeiling, transferableUnit } = placement;
    // The ceiling of a plan may have arrived since that plan was pressed.
    const ownCeiling = products.find(({ id }) => id === product.id)?.globalEmployerContribution;
    const maxCeilingReached = (mutualCeiling ?? ownCeiling)?.maxReached ?? true;
    this.lines = product.options.map((option) => ({
      option,
      control: createAmountControl(option.value, transferableUnit),
      hasContribution: !!option.employerContribution && !maxCeilingReached,
    }));
    this.formGroup = new FormArray(this.controls);

    const others = products.filter(({ id }) => id !== product.id);
    this.enteredElsewhere = totalOf(others);
    this.initialOtherProductOptionCount = others.flatMap(({ options }) => options).filter(isFilled).length;
  }

  get controls(): AmountControl[] {
    return this.lines.map(({ control }) => control);
  }

  /** Invalid entries count too. */
  get currentAmount(): number {
    return AmountHelper.sum(this.controls.map(amountOf));
  }

  get totalEntered(): number {
    return AmountHelper.sum([this.enteredElsewhere, this.currentAmount]);
  }

  /** Null lets pass. The empty text blocks, and leaves it to the gauge to say by how much the total is too high. */
  get blockingMessage(): string | null {
    if (this.initialOtherProductOptionCount + this.filled.length > MAX_FILLED_OPTIONS)
      return 'component.investment.reblocking.receiving.too-much-fields';
    return this.totalEntered > this.placement.totalToTransfer ? '' : null;
  }

  get isValid(): boolean {
    return this.formGroup.valid && this.blockingMessage === null;
  }

  get hasUpdate(): boolean {
    return this.lines.some(({ option, control }) => option.value !== Math.max(0, amountOf(control)));
  }

  get submitText() {
    const count = (type: InvestmentOptionType) =>
      this.filled.filter(({ option }) => option.type === type).length;
    return placementSubmitText(count(InvestmentOptionType.FUND), count(InvestmentOptionType.DIRECTED_SCHEME));
  }

  private get filled(): Line[] {
    return this.lines.filter(({ control }) => control.valid && amountOf(control) > 0);
  }
}
