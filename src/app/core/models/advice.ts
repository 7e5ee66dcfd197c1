import type { AdviceType } from './advice-values';
import type { Amount } from './common';

/** How the employee invests: their answers and what the keeper makes of them. */
export interface InvestorProfileRecord {
  id: string;
  status: string;
  answers?: ProfileAnswer[];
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

/** Its further fields are the questionnaire's. */
export interface ProfileQuestion {
  id: string;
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
  advisedOrders?: AdvisedProductOrders[];
  assetClassAllocations?: { code: string; rate: number }[];
}

export interface AdvisedProductOrders {
  product: { id: string };
  investmentOptions?: { rate: number; fund: { fundId: string; label: string } }[];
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
