import { Decimal } from 'decimal.js';

/** Tells the employee when a plan strays from its advice. */
export class AdvisableProductAlert {
  /** In whole percent, 1 to 10. */
  readonly threshold: number;
  /** The same as a ratio, which the API takes: 5 percent are 0.05. */
  readonly thresholdInPercent: number;

  /** @param threshold A ratio when below 1, else a percentage. */
  constructor(
    readonly id: string,
    readonly productId: string,
    threshold: number,
    readonly isActivated: boolean,
  ) {
    this.threshold = threshold < 1 ? Decimal.mul(threshold, 100).round().toNumber() : threshold;
    if (!(this.threshold >= 1 && this.threshold <= 10)) throw new Error('Threshold must be between 1 and 10');
    this.thresholdInPercent = Decimal.div(this.threshold, 100).toNumber();
  }
}
