import type { PartnerContract } from '@core/models/employee-details';
import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { DocumentItem } from '@design-system/links/document-item';
import type { NavigationLink } from '@design-system/links/navigation-link';

export interface PartnerContractVM extends PartnerContract {
  isEligibleForBeneficiariesUpdate: boolean;
  /** To the beneficiaries clause on the website. */
  navigationLink: NavigationLink;
}

export interface PartnerContractDocumentVM {
  id: string;
  /** Translation key. */
  label: string;
  link: string;
  partnerContractLabel?: string;
}

/** The fields that tie a plan to its insurance contract. */
export interface InsuredProduct {
  code?: string | null;
  partnerContractId?: string | null;
  isInsurance?: boolean | null;
}

export interface CompulsoryPaymentVM {
  accountManagerCode: AccountManagerCompanyCode;
  productCode: string;
  contractReference?: string;
  /** Brevalt only, like `adhesionDocument`. */
  managementModeUpdateDocument?: DocumentItem;
  adhesionDocument?: DocumentItem | null;
}

export interface BeneficiariesClauseVM {
  partnerContractId: string;
  adhesionDocument: DocumentItem | null;
}
