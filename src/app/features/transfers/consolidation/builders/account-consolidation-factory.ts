/*
 * Sorts the issuing families of the offers into three groups, then builds one contact for each
 * receiving company among the families chosen. The list builder filters the offers, groups them by
 * company code and hands each group on. The first offer of a group speaks for it in the id, the
 * documents and the self-service flag, while the title names the plans of all its offers.
 */
import { inject, Injectable } from '@angular/core';
import { uniq } from 'es-toolkit';
import type { Consolidation } from '@core/models/transfer';
import type { ConsolidationProductFamily } from '@core/models/transfer-values';
import { Texts } from '@design-system/formatters/texts';
import {
  type ContactCompany,
  DocumentContactFactory,
} from '@widgets/document-contact/document-contact-factory';
import {
  type AccountConsolidationVM,
  type ConsolidationContact,
  IDENTITY_DOCUMENT,
} from '../models/account-consolidation';

const TEXTS = 'component.document-contact.contact-to-display-label';

const SAVING_FAMILIES: readonly ConsolidationProductFamily[] = ['PER', 'PEE', 'PERCO'];
const ARTICLE_83_FAMILIES: readonly ConsolidationProductFamily[] = ['ART83'];
const OTHER_FAMILIES: readonly ConsolidationProductFamily[] = ['OTHER'];

const familyOf = ({ issuingProduct }: Consolidation) => issuingProduct?.family?.code;
const receiverOf = (consolidation: Consolidation) => consolidation.receiverProductAccountManagerCompany?.code;

@Injectable({ providedIn: 'root' })
export class AccountConsolidationFactory {
  private readonly documentContacts = inject(DocumentContactFactory);
  private readonly texts = inject(Texts);

  buildAccountConsolidationVM(consolidations: readonly Consolidation[]): AccountConsolidationVM {
    // The empty array makes flatMap drop offers without a family. A family that is in none of the
    // three constants passes here but ends up in no group.
    const families = uniq(consolidations.flatMap((one) => familyOf(one) ?? []));
    const among = (group: typeof SAVING_FAMILIES) => families.filter((family) => group.includes(family));
    return {
      savingProductFamiliesToTransfer: among(SAVING_FAMILIES),
      article83ProductFamiliesToTransfer: among(ARTICLE_83_FAMILIES),
      otherProductFamiliesToTransfer: among(OTHER_FAMILIES),
    };
  }

  /** A company without a contact record keeps its card, with the title and the form. */
  buildConsolidationContactList(
    families: readonly ConsolidationProductFamily[],
    consolidations: readonly Consolidation[],
    companies: readonly ContactCompany[],
  ): ConsolidationContact[] {
    const chosen = consolidations.filter((consolidation) =>
      families.some((family) => family === familyOf(consolidation)),
    );
    // Companies keep the order in which the chosen offers first name them; offers without a
    // company code are dropped, and so are groups that yield no contact.
    return uniq(chosen.flatMap((one) => receiverOf(one) ?? [])).flatMap((code) => {
      const group = chosen.filter((consolidation) => receiverOf(consolidation) === code);
      const company = companies.find((known) => known.code === code) ?? { code };
      return this.buildConsolidationContact(group, company) ?? [];
    });
  }

  /** Null for an empty group. */
  buildConsolidationContact(
    group: readonly Consolidation[],
    company: ContactCompany,
  ): ConsolidationContact | null {
    // Undefined for an empty group. Reordering a group can change the id and the flags, since they
    // are read from this element.
    const [first] = group;
    const codes = uniq(group.flatMap(({ receiverProduct }) => receiverProduct?.displayableCode ?? []));
    const title = this.buildConsolidationContactLabel(codes, company) ?? '';
    const documentContact = this.documentContacts.buildAccountConsolidationDocumentContact(
      title,
      group,
      company,
    );
    const accountManagerCompanyCode = first && receiverOf(first);
    if (!accountManagerCompanyCode || !documentContact) return null;

    // A Map keeps insertion order, which the next step depends on. A repeated context keeps its
    // first position but takes the later documents.
    const documentsByContext = new Map(
      first.requiredDocuments?.map(({ documentContext, documents }) => [
        documentContext,
        (documents ?? []).map(({ type }) => type),
      ]),
    );
    // The first context alone decides isKYCRequired: if A needs no document and B needs the
    // identity document, the order A, B gives false and B, A gives true. The default covers an
    // empty map.
    const [firstDocuments = []] = documentsByContext.values();
    return {
      consolidationId: first.id,
      isArt83Consolidation: ARTICLE_83_FAMILIES.some((family) => family === familyOf(first)),
      productsLabel: this.documentContacts.buildProductsLabel(codes),
      documentContact,
      documentsByContext,
      isSelfServiceAllowed: !!first.demandChannels?.some(({ channel }) => channel === 'SELF_SERVICE'),
      isKYCRequired: firstDocuments.includes(IDENTITY_DOCUMENT),
      accountManagerCompanyCode,
    };
  }

  /**
   * Expects distinct codes, because their number picks the wording: one code takes the singular
   * management text before the company label, two take the plural. Null when there are no codes.
   */
  buildConsolidationContactLabel(codes: readonly string[], { code, label }: ContactCompany): string | null {
    if (codes.length === 0) return null;
    const title = `${this.texts.get(TEXTS)} ${this.documentContacts.buildProductsLabel(codes)}`;
    // This code, like a company without a label, gets the title without the management part.
    if (code === 'KVO' || !label) return title;
    return `${title} ${this.texts.get(`${TEXTS}-management${codes.length > 1 ? '-plural' : ''}`)} ${label}`;
  }
}
