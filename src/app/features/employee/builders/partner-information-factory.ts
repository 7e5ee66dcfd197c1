/*
 * Derives view models from partner contracts and their documents: contract links, notice links,
 * the compulsory payment block and the beneficiaries clause. The functions hold no state and leave
 * their input as it is; missing lists are read as empty. Whether the contract's account manager
 * has the code BRQ decides the path in several places: such contracts are judged by their
 * affiliation status, while the compulsory payment of others depends on finding a document with a
 * suitable code.
 */
import { AppEnvironment } from '@core/config/app-environment';
import { DateHelper } from '@core/helpers/date-helper';
import type { PartnerContract, PartnerContractDocument } from '@core/models/employee-details';
import { type DocumentItem, PartnerDocumentType } from '@design-system/links/document-item';
import { NavigationLink } from '@design-system/links/navigation-link';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type {
  BeneficiariesClauseVM,
  CompulsoryPaymentVM,
  InsuredProduct,
  PartnerContractDocumentVM,
  PartnerContractVM,
} from '../models/partner-contract';

type Contracts = readonly PartnerContract[] | null | undefined;
type Documents = readonly PartnerContractDocument[] | null | undefined;

// These two lists are in order of priority.
const COMPULSORY_PAYMENT_CODES = ['AVAR', 'AVDT', 'A01A'];
const BENEFICIARIES_CLAUSE_CODES = ['AVBD', 'AVDT', 'A01A'];
/**
 * Used only for a membership test, so unlike in the two lists above the order has no effect here.
 */
const NOTICE_CODES = [
  'GE',
  'NI',
  'CADH',
  'FAQ',
  'WENR',
  'FADR',
  'BTRF',
  'FISC',
  'TOAD',
  'GEFI',
  'VTVV',
  'VTAR',
];

/**
 * A contract without an account manager company counts as held elsewhere.
 */
export const isHeldByBrq = (contract: PartnerContract): boolean =>
  contract.accountManagerCompany?.code === 'BRQ';

export const affiliationStatusOf = (contract: PartnerContract): string | undefined =>
  contract.affiliationForm?.status?.code;

function isEligibleForBeneficiariesUpdate(contract: PartnerContract): boolean {
  if (!isHeldByBrq(contract)) return true;
  // A contract without a form or status gets an undefined code here, and the next check then makes
  // it ineligible.
  const { code, lastUpdate } = contract.affiliationForm?.status ?? {};
  if (code !== 'NOT_COMPLETED') return code === 'COMPLETED' || code === 'DEFAULT_AFFILIATED';
  // An unfinished form blocks the update for three months: last updated on 10 January, the
  // contract becomes eligible only after 10 April. Without a date it stays ineligible.
  return !!lastUpdate && DateHelper.createDate().isAfter(DateHelper.createDate(lastUpdate).add(3, 'month'));
}

/** The documents of the first code that has any. */
const withBestCode = (documents: Documents, codes: readonly string[]): PartnerContractDocument[] =>
  codes.map((code) => (documents ?? []).filter((one) => one.code === code)).find(({ length }) => length) ??
  [];

function adhesionDocumentOf({ _links }: PartnerContractDocument): DocumentItem | null {
  const urlDocument = _links?.[0]?.downloadLink;
  // A missing link gives null rather than an error, so callers still return their result, only
  // without a document to open.
  if (!urlDocument) return null;
  return { typeDoc: PartnerDocumentType.MEMBERSHIP_CERTIFICATE_DOCUMENT, urlDocument, urlTarget: '_blank' };
}

const buildPartnerContracts = (contracts: Contracts): PartnerContractVM[] =>
  (contracts ?? []).map((contract) => ({
    ...contract,
    isEligibleForBeneficiariesUpdate: isEligibleForBeneficiariesUpdate(contract),
    navigationLink: new NavigationLink(
      ProductLabelHelper.getFundDetailProductLabel(contract),
      AppEnvironment.config.links.brqBeneficiariesClause + encodeURIComponent(contract.id),
      true,
    ),
  }));

const buildPartnerContractDocuments = (documents: Documents): PartnerContractDocumentVM[] =>
  (documents ?? []).flatMap(({ id, type, code, partnerContractLabel, _links }) => {
    const link = _links?.[0]?.downloadLink;
    // Returning an empty array makes flatMap drop the document, so filtering and mapping happen in
    // one pass. Only the first link counts; a notice without one is left out.
    if (type !== 'NOTICE' || !NOTICE_CODES.includes(code) || !link) return [];
    return {
      id,
      label: `component.contribution.documentation.documents.${code}`,
      link,
      partnerContractLabel,
    };
  });

function buildPartnerCompulsaryPayment(
  product: InsuredProduct | null | undefined,
  contracts: Contracts,
  documents: Documents,
): CompulsoryPaymentVM | null {
  // Both the product code and the contract id must match, because either alone could point to
  // another contract.
  const contract = contracts?.find(
    ({ compulsoryContributions, displayableProductCode, id }) =>
      compulsoryContributions && displayableProductCode === product?.code && id === product.partnerContractId,
  );
  if (!contract) return null;
  const productCode = contract.displayableProductCode;
  if (isHeldByBrq(contract))
    return { accountManagerCode: 'BRQ', productCode, contractReference: contract.id };

  // The earliest code in the list wins: given documents coded A01A and AVDT, the AVDT one is
  // taken. With none of the codes present there is nothing to show.
  const [document] = withBestCode(documents, COMPULSORY_PAYMENT_CODES);
  if (!document) return null;
  return {
    accountManagerCode: 'BRV',
    productCode,
    contractReference: document.partnerContractId,
    managementModeUpdateDocument: {
      typeDoc: PartnerDocumentType.COMPULSORY_PAYMENT_MANAGEMENT_MODE_MODIFICATION,
      urlDocument: AppEnvironment.config.partner.brevalt.documentsUrl.managementModeModification,
      urlTarget: '_blank',
    },
    adhesionDocument: adhesionDocumentOf(document),
  };
}

function buildBrevaltBeneficiariesClause(documents: Documents): BeneficiariesClauseVM | null {
  const candidates = withBestCode(documents, BENEFICIARIES_CLAUSE_CODES);
  // An undated document goes before any dated one. Otherwise the latest wins: the descending text
  // comparison puts 2024-02-01 before 2023-11-30, which holds only for dates written year first.
  // Sorting in place is harmless, since withBestCode returns a new array.
  const document =
    candidates.find(({ date }) => !date) ??
    candidates.sort((a, b) => (b.date ?? '').localeCompare(a.date ?? ''))[0];
  if (!document?.partnerContractId) return null;
  return { partnerContractId: document.partnerContractId, adhesionDocument: adhesionDocumentOf(document) };
}

function isBRQContract(contract: PartnerContract): boolean {
  const status = affiliationStatusOf(contract);
  // The status must be known: a BRQ contract without one is treated like an unaffiliated one.
  return isHeldByBrq(contract) && !!status && status !== 'UNAFFILIATED';
}

export const PartnerInformationFactory = {
  buildPartnerContracts,
  buildPartnerContractDocuments,
  buildPartnerCompulsaryPayment,
  buildBrevaltBeneficiariesClause,
  isBRQContract,
  hasBRQContract: (contracts: Contracts): boolean => contracts?.some(isBRQContract) ?? false,
};
