/*
 * Turns the product records of the API into what the life annuity screens show: the main manager,
 * the useful links, the product models and the contact cards. The first three are computed from
 * the same records. The cards are built later, from the product models and a separately loaded
 * list of companies.
 */
import { inject, Injectable } from '@angular/core';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { LifeAnnuityProductRecord } from '@core/models/retirement';
import { LifeAnnuityAccountManager } from '@core/models/retirement-values';
import { Texts } from '@design-system/formatters/texts';
import type { DocumentItem } from '@design-system/links/document-item';
import type { DocumentContact } from '@widgets/document-contact/document-contact';
import {
  type ContactCompany,
  DocumentContactFactory,
} from '@widgets/document-contact/document-contact-factory';
import type { LifeAnnuityProduct } from '../models/life-annuity';

const TEXTS = 'component.retirement.life-annuity';
/**
 * Splits the documents in two: this code feeds the documentUrl of a product, the other codes
 * become useful links.
 */
const SIMULATION_DOCUMENT_CODE = 'SIMULATION';
const { KVO, BRQ, BRV, OTHER } = LifeAnnuityAccountManager;

@Injectable({ providedIn: 'root' })
export class LifeAnnuityFactory {
  private readonly contacts = inject(DocumentContactFactory);
  private readonly texts = inject(Texts);

  /**
   * The array gives the ranking, not the order of the items: BRV followed by KVO gives KVO. Items
   * without a manager match nothing, and an empty list gives OTHER.
   */
  getMainAccountManagerCompany(items: readonly LifeAnnuityProductRecord[]): LifeAnnuityAccountManager {
    const codes = items.map(({ accountManagerCompany }) => accountManagerCompany?.code);
    return [KVO, BRQ, BRV].find((code) => codes.includes(code)) ?? OTHER;
  }

  /**
   * Links follow the order of the products and are not merged, so a document attached to two
   * products appears twice. A code without a text of its own is shown as it is.
   */
  getUsefulLinks(items: readonly LifeAnnuityProductRecord[]): DocumentItem[] {
    return items
      .flatMap(({ documents }) => documents ?? [])
      .filter(({ code }) => code !== SIMULATION_DOCUMENT_CODE)
      .map(({ code, url }) => ({
        title: this.texts.find(`${TEXTS}.useful-links.document-label.${code}`) ?? code,
        urlDocument: url,
        urlTarget: '_blank',
      }));
  }

  /**
   * An empty form url becomes null just like a missing one. Contract ids 1 and 2 become "1, 2".
   */
  buildProductModelList(items: readonly LifeAnnuityProductRecord[]): LifeAnnuityProduct[] {
    return items.map((item) => ({
      label: item.displayableProductCode,
      displayableCode: item.displayableProductCode,
      accountManagerCompanyCode: item.accountManagerCompany?.code,
      lifeAnnuityManagerCompanyCode: item.lifeAnnuityManagerCompany?.code,
      partnerContractIds: item.partnerContractIds?.join(', '),
      documentUrl: item.documents?.find(({ code }) => code === SIMULATION_DOCUMENT_CODE)?.url || null,
      documentName: this.texts.get(`${TEXTS}.document-label`),
      emailObject: this.texts.get(`${TEXTS}.objectEmail`),
    }));
  }

  /** One card for each pair of managers. The annuity's manager receives the form, or else the account's. */
  buildDocumentContactList(
    companies: readonly ContactCompany[],
    products: readonly LifeAnnuityProduct[],
  ): DocumentContact[] {
    // The pair is serialised because two arrays with the same content would not be equal as keys.
    // A missing code becomes null, as in [null,"XYZ"], so products lacking the same code still
    // meet.
    const groups = ObjectUtils.groupBy(products, (product) =>
      JSON.stringify([product.lifeAnnuityManagerCompanyCode, product.accountManagerCompanyCode]),
    );
    return [...groups.values()].flatMap((group) => {
      // The codes are the same throughout a group, so its first product can speak for it.
      const company =
        findAccountManagerCompanyByCode(companies, group[0].lifeAnnuityManagerCompanyCode) ??
        findAccountManagerCompanyByCode(companies, group[0].accountManagerCompanyCode);
      // A group whose managers are both unknown yields nothing, and flatMap leaves no gap in the
      // list.
      return company ? [this.contacts.buildLifeAnnuityDocumentContact(group, company)] : [];
    });
  }
}

const findAccountManagerCompanyByCode = (companies: readonly ContactCompany[], code?: string) =>
  companies.find((company) => company.code === code);
