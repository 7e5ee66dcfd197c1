import type { ContextUnit } from '@core/models/context-unit';
import type { BcaInterestMode } from '@core/models/saving-values';
import type { DonationType } from './bo-values';

/** Euros, or percents of the whole allocation: in a 40 / 60 split the funds add up to 60. */
export type BoUnit = typeof ContextUnit.EUR | typeof ContextUnit.PERCENT;

/** The split between what is invested (placement) and what is paid out (regulation). */
export interface BoAmount {
  readonly netPlacementAmount?: number;
  readonly placementRate?: number;
  readonly netRegulationAmount?: number;
  readonly regulationRate?: number;
}

/** Where the invested part goes. Never changed in place: `BoFacade` stores a new one. */
export interface BoPlaceReply {
  readonly products: readonly BoPlaceReplyProduct[];
  /** The terms of the share offer were accepted. */
  readonly shareHoldingAccept?: boolean;
}

export interface BoPlaceReplyProduct {
  /** Of the `BoPlaceProduct`. Two plans may share a code, never an id. */
  readonly id: string;
  readonly code?: string;
  readonly conventionNumber?: number;
  readonly unit?: BoUnit;
  readonly funds: readonly BoPlaceReplyFund[];
  readonly charities: readonly BoPlaceReplyCharity[];
  readonly advised?: boolean;
  readonly selectedInterestDistribution?: BcaInterestMode;
  readonly donationType?: DonationType;
}

export interface BoPlaceReplyFund {
  /** Of the fund. */
  readonly id?: number;
  readonly investmentId: string;
  /** In the unit of its product. */
  readonly amount: number;
  /** The interest modes on offer. */
  readonly interestDistribution?: readonly BcaInterestMode[];
  readonly adviceId?: string;
  readonly shareHolding?: boolean;
  readonly allocationInShares?: boolean;
  readonly shareValue?: number;
}

export interface BoPlaceReplyCharity {
  readonly id: number;
  /** Always euros. */
  readonly amount: number;
}

export const hasAdvisedBoPlaceProductReply = (reply: BoPlaceReply | null | undefined): boolean =>
  !!reply?.products.some(({ advised }) => advised);

/** The advices that the reply follows, each once. */
export const getAdviceIds = (reply: BoPlaceReply | null | undefined): string[] => [
  ...new Set(reply?.products.flatMap(({ funds }) => funds.flatMap(({ adviceId }) => adviceId ?? []))),
];
