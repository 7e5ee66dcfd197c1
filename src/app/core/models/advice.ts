import type { AdviceType, AnswerType } from './advice-values';
import type { Amount } from './common';

/** How the employee invests: their answers and what the keeper makes of them. */
export interface InvestorProfileRecord {
  id: string;
  status: string;
  answers?: ProfileAnswer[] | null;
  profile?: ComputedProfile;
  previousProfile?: ComputedProfile;
  lastUpdateDate?: string;
}

export interface ProfileAnswer {
  questionId: string;
  value: unknown;
}

export interface ComputedProfile {
  type: string;
  situation?: string;
  risk?: string;
}

interface Indication {
  label: string;
}

/** The part of the questionnaire that a question belongs to. */
export interface ProfileTopic {
  code: string;
  label: string;
  indications?: Indication[];
  parent?: ProfileTopic;
}

export interface ProfileQuestion {
  id: string;
  code: string;
  label: string;
  indications?: Indication[];
  answerType: AnswerType;
  /** Bounds of a number. */
  minimum?: number;
  maximum?: number;
  choices?: { code: string; label: string; indications?: Indication[] }[];
  topic?: ProfileTopic;
}

/** A plan that the adviser knows. */
export interface AdvisableProductRecord {
  id: string;
  family?: { code: string };
  code: string;
  displayableCode: string;
  displayableLabel: string;
  amount?: Amount;
  alert?: { id: string; threshold: number; deactivationDate?: string };
}

export interface AdviceProjectRequest {
  productId: string;
  aim: string;
  horizon: number | string;
}

export interface AdviceProjectRecord extends Pick<AdviceProjectRequest, 'aim' | 'horizon'> {
  id: string;
  product?: { id?: string; displayableCode?: string };
}

export interface AdviceRequest {
  type?: AdviceType;
  projectId?: string;
  profitSharingId?: string;
  investmentAmount?: Amount;
}

export interface Advice {
  id: string;
  type?: AdviceType;
  profile?: { type: string };
  project?: AdviceProjectRecord;
  advisedOrders?: (AdvisedProductOrders | AdvisedArbitration)[];
  assetClassAllocations?: { code: string; rate: number }[];
}

/** A share of the money, 0.07 being seven percent. */
export interface AdvisedFund {
  rate: number;
  fund?: { fundId: string; label: string };
}

/** What to buy within a plan. */
export interface AdvisedProductOrders {
  product: { id: string };
  investmentOptions?: AdvisedFund[];
}

/** What to sell within a plan, and what to buy instead. */
export interface AdvisedArbitration {
  issuingOrder: AdvisedFund;
  receivingOrders?: AdvisedFund[];
}

export interface AdvisedOrders {
  adviceId: string;
  product: {
    id: string;
    investmentOptions: { id: string; fundId: string; label: string; amount: Amount }[];
  };
}

export interface AgreementDocument {
  id: string;
  signatureUrl: string;
}

export interface AdviceIframe {
  id: string;
  iframe: { url: string; body?: unknown };
}
