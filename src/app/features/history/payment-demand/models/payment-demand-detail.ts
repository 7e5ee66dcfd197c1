/** The rows of a card, in euros. An absent value has no row; texts are translated. */
export interface PaymentDemandItemData {
  grossDisinvestedAmount?: number;
  costOnPurchaseFees?: number;
  socialContributionsFees?: number;
  mandatoryContributionsFees?: number;
  payrollDeductionFees?: number;
  folderFees?: number;
  phoneOrderFee?: number;
  faxOrderFee?: number;
  heldVat?: number;
  simpleInterest?: number;
  netAmount?: number;
  unitsNumber?: number;
  unitsValue?: number;
  containSingleStandardDebit?: boolean;
  hasSocialContributionsFeesTooltip?: boolean;
  socialContributionsFeesHeader?: string;
  socialContributionsFeesContent?: string;
  hasMandatoryContributionsFeesTooltip?: boolean;
  mandatoryContributionsFeesHeader?: string;
  mandatoryContributionsFeesContent?: string;
  unitsTooltipHeader?: string;
  unitsTooltipContent?: string;
  hasAmountTooltip?: boolean;
  netAmountToolTipHeader?: string;
  netAmountToolTipContent?: string;
  paymentDate?: string;
  paymentMethod?: string;
}

export interface PaymentDemandItemHeader {
  mobileTitleHeader: string;
}

export interface PaymentDemandItem {
  header: PaymentDemandItemHeader;
  datas: PaymentDemandItemData;
}

export interface PaymentDemandDetail {
  dataTitle: string;
  demandeDate?: string;
  detailStatus?: string;
  companyName?: string;
  paymentsItems: PaymentDemandItem[];
  hasNoProductAndNoFund: boolean;
  paymentProductInvestmentOptionNumber: string;
  /** All payments share one method, which stands in the header and not on the cards. */
  hasAlreadyDisplayedPaymentMethod: boolean;
  paymentMethod?: string;
  totalBlock?: PaymentDemandItem;
  /** The employee has asked to be exempt from the advance on the flat tax (PFU). */
  pfuInfo: boolean;
  pfuLabel?: string;
}
