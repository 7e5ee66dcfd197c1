import type { AssetClass, GraphPeriod } from '@core/models/fund-values';
import type { CompositionGroup } from '@core/models/saving-values';

/** How a scheme spreads the savings over its supports as the retirement date comes near. */
export interface BreakdownBoardVm {
  type: CompositionGroup;
  /** The length of one period. */
  unit: GraphPeriod;
  /** The support whose share falls fastest comes first. */
  supports: DirectedSchemeSupport[];
  /** Today's distribution; it does not move with a new date. */
  distributionAtDate: SchemeDistributionVm[];
  /** Periods until the retirement date. */
  unitsLeft?: number;
}

export interface SchemeDistributionVm {
  supportLabel: string;
  /** In percent. */
  distributionRate: number;
}

export class DirectedSchemeSupport {
  constructor(
    readonly id: string,
    readonly investmentSupport: { id: string; label: string; assetClass?: AssetClass },
    /** The n-th, counting from 1, applies when n periods are left. */
    readonly breakdowns: readonly { rate: number }[],
  ) {}

  /** How much the support's share grows with each period left. */
  breakdownLeadingCoefficient(): number {
    const [first, last] = [this.breakdowns[0], this.breakdowns.at(-1)];
    return first && last ? (last.rate - first.rate) / this.breakdowns.length : 0;
  }
}
