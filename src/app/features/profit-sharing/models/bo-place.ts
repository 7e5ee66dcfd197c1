import type {
  ProfitSharingAllocationRule,
  ProfitSharingInvestmentOption,
  ProfitSharingOption,
} from '@core/models/profit-sharing';
import type { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { BcaInterestMode } from '@core/models/saving-values';
import type { FundByFcp } from '@features/funds/public';
import type { BoProductContribution } from './bo-contribution';
import type { BoAmount, BoPlaceReply, BoUnit } from './bo-reply';
import type { BoShareType } from './bo-values';

/** The id of the donation product. */
export const ID_CHARITIES = 'charities';

type OptionTerms = Pick<
  ProfitSharingOption,
  | 'allocationUnit'
  | 'maximumPayment'
  | 'mutuallyExclusiveProductCodes'
  | 'processing'
  | 'type'
  | 'validityDate'
>;

/** Where an allocation may be placed. Texts are translated unless said otherwise. */
export interface BoPlace extends Partial<OptionTerms> {
  id: string;
  profitSharingId: string;
  /** One group per product code; a group may be empty. */
  productsGroupByCode: readonly (readonly BoPlaceProduct[])[];
  shareHolding: boolean;
  /** Of the ceiling that all plans share. */
  contribution?: BoProductContribution;
  donationProduct?: BoPlaceProduct;
  /** Only in an earlier reply. */
  processingOperationName?: string;
}

/** A plan, or the donation product. */
export interface BoPlaceProduct {
  id: string;
  productCode?: string;
  displayableCode?: string;
  displayableLabel?: string;
  title: string;
  titleIcon?: string;
  /** How long the money stays blocked. */
  subtitle?: string;
  blockingPeriodRetirement?: boolean;
  blockingPeriodYears?: number;
  funds: readonly BoPlaceFund[];
  charities: readonly BoPlaceCharity[];
  isInsurance?: boolean;
  partnerContractId?: string;
  directedSchemeId?: string;
  directedScheme?: BoPlaceFund;
  /** Its directed scheme must be subscribed first. */
  disabled?: boolean;
  retirementDate?: string;
  retirementDateLabel?: string;
  specialDisplaySubtype?: boolean;
  contribution?: BoProductContribution;
  /** Absent when the advisable products were not asked for. */
  isAdvisable?: boolean;
  shareHolding: boolean;
  /** The ceiling over all shareholding funds of the allocation, and what is left of it. */
  shareHoldingGlobalAmount?: number;
  shareHoldingRemainingAmount?: number;
  /** Only on the selected product: the unit in which it is being filled. */
  unit?: BoUnit;
}

type SchemeTerms = Pick<
  ProfitSharingInvestmentOption,
  'retirementDate' | 'horizonType' | 'subtype' | 'managementType' | 'subscribed' | 'type' | 'directedSchemeId'
>;

/** A fund, a directed scheme or an interest-bearing account. */
export interface BoPlaceFund extends Partial<SchemeTerms> {
  investmentId: string;
  byFcp: FundByFcp;
  shareHolding?: boolean;
  shareValue?: number;
  shareType?: BoShareType;
  employerContribution?: boolean;
  allocationRule?: ProfitSharingAllocationRule;
  /** Bought by the piece. */
  allocationInShares?: boolean;
  isDirectedScheme: boolean;
  directedSchemeLabel?: string;
  interestDistribution: readonly BcaInterestMode[];
  /** Translation key. */
  employerContributionLabel?: string;
  employerContributionClass?: string;
  /** What is left of the fund's own ceiling, in euros; a bound only when above 0. */
  shareHoldingMaxValue?: number;
  hideFormInput?: boolean;
  hideFormInputMessage?: string;
}

export interface BoPlaceCharity {
  id: number;
  label: string;
  summary?: string;
  logo?: string;
  /** The API link of its full record. */
  associationUrl?: string;
}

/** An earlier reply, in the records that the recap reads. */
export interface BoPlaceEdit {
  boPlace: BoPlace;
  boAmount: BoAmount;
  boPlaceReply: BoPlaceReply;
  replyType: ProfitSharingReplyType;
  date: string;
}

export interface BoPlaceAllocationError {
  /** The fund's `investmentId`. */
  id: string;
  errorMessage: string;
}
