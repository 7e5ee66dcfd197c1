/*
 * Describes a document as data and finds the text that names it. A row passes its `DocumentItem`
 * to `documentLabel`, which prefers the item's own title, then the key listed for its type, then a
 * default key. The result may thus be a plain title or a translation key, and callers translate it
 * either way.
 */
import { FundCode } from '@core/models/fund-values';
import { ValueOf, valueSet } from '@core/models/value-set';

export const PartnerDocumentType = valueSet(
  'BENEFICIARIES_CLAUSES_MODIFICATION_DOCUMENT',
  'DIRECTED_SCHEME_DOCUMENT',
  'MEMBERSHIP_CERTIFICATE_DOCUMENT',
  'COMPULSORY_PAYMENT_MANAGEMENT_MODE_MODIFICATION',
);
/**
 * Shares its name with the constant above, so one import serves as both the value and the type.
 */
export type PartnerDocumentType = ValueOf<typeof PartnerDocumentType>;

export interface DocumentItem {
  /** A `FundCode`, a `PartnerDocumentType` or any other code. */
  typeDoc?: string;
  /**
   * In the phone app `DocumentRow` hands this on only if `isOutsideAddress` accepts it; without an
   * address nothing is opened there.
   */
  urlDocument?: string;
  urlTarget?: string;
  /** Without one the label follows from the type. */
  title?: string | null;
  /** Such as "PDF". */
  format?: string | null;
}

/**
 * Fund codes and partner document types share this one table, so a code must not mean different
 * things in the two sets. `Partial` makes a lookup possibly undefined, which is why
 * `documentLabel` needs its fallback: an unlisted code, or none at all, ends at
 * 'component.documentation.default'.
 */
const LABELS: Readonly<Partial<Record<string, string>>> = {
  [FundCode.FICHE]: 'component.documentation.fiche',
  [FundCode.RAPPORT]: 'component.documentation.rapport',
  [FundCode.NOTICE]: 'component.documentation.notice',
  [FundCode.PRODUIT]: 'component.documentation.produit',
  [FundCode.PERF]: 'component.documentation.perf',
  [FundCode.REGLEMENT]: 'component.documentation.reglement',
  [FundCode.FICHE_EXTRA_FINANCIER]: 'component.documentation.fiche-extra-financier',
  [PartnerDocumentType.BENEFICIARIES_CLAUSES_MODIFICATION_DOCUMENT]:
    'page.beneficiaries-clause.clauseModification',
  [PartnerDocumentType.MEMBERSHIP_CERTIFICATE_DOCUMENT]: 'page.beneficiaries-clause.membershipCertificate',
  [PartnerDocumentType.DIRECTED_SCHEME_DOCUMENT]: 'component.directed-scheme.document-type-label',
  [PartnerDocumentType.COMPULSORY_PAYMENT_MANAGEMENT_MODE_MODIFICATION]:
    'component.directed-scheme-compulsary-payment.management-mode-modification-label',
};

/** The title or the key of a text, which names the type as {{type}}. */
export const documentLabel = ({ title, typeDoc = '' }: DocumentItem): string =>
  title || (LABELS[typeDoc] ?? 'component.documentation.default');
