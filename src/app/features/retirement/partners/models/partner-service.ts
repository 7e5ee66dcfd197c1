import type { PartnerServiceType } from '@core/models/choice-values';

/** Texts are translation keys; `content` and the steps' labels hold HTML. */
export interface PartnerServiceCard {
  type: PartnerServiceType;
  title: string;
  subtitle: string;
  picture: string;
  partnerIcon?: string;
  price: string;
  content: string;
  steps: PartnerServiceStep[];
  link: PartnerServiceLink;
}

export interface PartnerServiceStep {
  code: string;
  label: string;
  tooltip?: string;
}

export interface PartnerServiceLink {
  label: string;
  type: PartnerServiceType;
}
