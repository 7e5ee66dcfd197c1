import type { HateoasLink, ItemsList } from './common';

/** A bonus that the employee may take or invest; its further fields are the feature's own. */
export interface ProfitSharing {
  id: string;
}

export interface ProfitSharings extends ItemsList<ProfitSharing> {
  additionalInformation?: { isSeizure?: boolean };
}

export interface ProfitSharingReply {
  profitSharingId: string;
}

export interface ProfitSharingOption {
  profitSharingId: string;
  products: { id: string; investmentOptions?: unknown[] }[];
  charities?: { id: string; _links?: Record<string, HateoasLink> }[];
}

export interface ProfitSharingTimeline {
  _links?: { paymentMethods?: HateoasLink; defaultInvestments?: HateoasLink };
}
