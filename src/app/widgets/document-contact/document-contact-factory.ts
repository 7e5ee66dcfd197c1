/*
 * Turns a receiving company and what it receives into the contact that the card shows. There is
 * one builder for consolidations and one for life-annuity products. Both take the form from the
 * first item and the recipient from the company, and they differ in how they treat an empty list
 * and in when e-mail is offered.
 */
import { inject, Injectable } from '@angular/core';
import { uniq } from 'es-toolkit';
import type { TransactionTypeContact } from '@core/models/transaction';
import type { Consolidation } from '@core/models/transfer';
import { Texts } from '@design-system/formatters/texts';
import type { DocumentContact } from './document-contact';

export type ContactCompany = NonNullable<TransactionTypeContact['accountManagerCompanies']>[number];

/**
 * Just the fields the builder reads, so a caller or a test needn't supply a whole consolidation.
 */
export type ContactConsolidation = Pick<
  Consolidation,
  'formUrl' | 'demandChannels' | 'receiverProductPartnerContractIds'
>;

/** What the card reads of a life-annuity product. */
export interface ContactProduct {
  label: string;
  documentUrl: string | null;
  documentName: string;
  emailObject: string;
  /** Joined already. */
  partnerContractIds?: string;
}

@Injectable({ providedIn: 'root' })
export class DocumentContactFactory {
  private readonly texts = inject(Texts);

  /**
   * Uses the first address alone. Its lines come first, then one line joined from the parts that
   * are present: '26956', 'Valence' and 'France' give '26956 Valence France', and a missing
   * country leaves no space behind. Static, so that `recipientOf` can call it without an instance.
   */
  static getAccountManagerCompanyAddress({ addresses }: ContactCompany): string[] {
    const address = addresses?.[0];
    if (!address) return [];
    return [
      ...(address.lines ?? []),
      [address.zipCode, address.city, address.country].filter(Boolean).join(' '),
    ];
  }

  /** For the consolidations that one company receives. */
  buildAccountConsolidationDocumentContact(
    title: string,
    consolidations: readonly ContactConsolidation[],
    company: ContactCompany,
  ): DocumentContact | null {
    const [first] = consolidations;
    // Without a consolidation there is no form to offer, so the caller gets null instead of a
    // contact.
    if (!first) return null;
    const name = this.texts.get('component.account-consolidation.receiver.document-to-complete-label');
    // Collected from all consolidations, not just the first; `uniq` below then turns A, B, B, C
    // into 'A, B, C'.
    const contracts = consolidations.flatMap((each) => each.receiverProductPartnerContractIds ?? []);
    // The translated name serves as both the document's name and the e-mail's subject. E-mail is
    // hidden when the first consolidation has the channel 'SELF_SERVICE'; if its channels are
    // missing, e-mail is shown.
    return {
      ...recipientOf(company),
      label: title,
      documentUrl: first.formUrl,
      documentName: name,
      objectEMail: name,
      referenceContract: uniq(contracts).join(', '),
      isEmailShouldBeDisplayed: !first.demandChannels?.some(({ channel }) => channel === 'SELF_SERVICE'),
    };
  }

  /** For one group of products, which share the form of the first. */
  buildLifeAnnuityDocumentContact(
    products: readonly ContactProduct[],
    company: ContactCompany,
  ): DocumentContact {
    // May be undefined: an empty list still gives a contact, with an empty label and no document.
    const [first] = products;
    return {
      ...recipientOf(company),
      label: this.buildProductsLabel(uniq(products.map(({ label }) => label))),
      documentUrl: first?.documentUrl,
      documentName: first?.documentName ?? '',
      objectEMail: first?.emailObject,
      referenceContract: first?.partnerContractIds,
      isEmailShouldBeDisplayed: true,
    };
  }

  /**
   * The separator stands only between labels, so a single one comes back unchanged. In English,
   * 'PER' and 'PERCO' give 'PER and/or PERCO'.
   */
  buildProductsLabel(labels: readonly string[]): string {
    return labels.join(` ${this.texts.get('component.document-contact.contact-to-display-label-and-or')} `);
  }
}

/**
 * Shared by both builders. It takes the first e-mail address, and null if there is none, which the
 * card reads as having no e-mail. It may stand below the class because it is called only when a
 * builder runs.
 */
const recipientOf = (company: ContactCompany) => ({
  accountManagerCompany: company.code,
  email: company.emails?.[0] ?? null,
  address: DocumentContactFactory.getAccountManagerCompanyAddress(company),
});
