import type { ProductCompartmentType } from '@design-system/links/product-compartment-type';

/** A fund that savings left or went into, a total, or what the employer has added. In euros; fees are negative. */
export interface TransferLineVm {
  title?: string;
  productLabel?: string;
  /** False for totals. */
  hasProductLabel: boolean;
  id?: string;
  productId?: string;
  rate?: number;
  /** Gross. */
  amount?: number;
  redemptionFee?: number;
  entranceFee?: number;
  arbitrationFeeLabel?: string;
  arbitrationFee?: number;
  /** Social levies. */
  csgGrds?: number;
  totalNetAmount?: number;
  isBca?: boolean;
  sharesDivestedNumber?: number;
  sharesDivestedValue?: number;
  sharesInvestedNumber?: number;
  sharesInvestedValue?: number;
  sharesValueTooltipTitle?: string;
  sharesValueTooltipContent?: string;
  floorValue?: number;
  availabilityDate?: string;
  isAvailable?: boolean;
  compartmentType?: ProductCompartmentType;
  /** The employer's contribution. */
  additionalInvestmentOptions?: TransferLineVm;
  /** The fund received the employer's contribution alone: the line has no figures of its own. */
  isAdditionalOnly?: boolean;
}

export interface TransferDetailVm {
  dataTitle: string;
  detailStatus?: string;
  demandeDate?: string;
  initiator?: string;
  companyName?: string;
  issuingOptions: TransferLineVm[];
  issuingProductFundsNumber: string;
  totalIssuingBlock?: TransferLineVm;
  receivingOptions: TransferLineVm[];
  receivingProductFundsNumber: string;
  totalBlock?: TransferLineVm;
}
