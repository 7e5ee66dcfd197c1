/*
 * Checks how offers become family groups and contacts: filtering, duplicates, order, titles and
 * the identity document rule. The translator is the one dependency replaced here, so the expected
 * titles also cover the injected factory that joins product names.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import type { Consolidation } from '@core/models/transfer';
import type { ConsolidationProductFamily } from '@core/models/transfer-values';
import { AccountConsolidationFactory } from './account-consolidation-factory';

/**
 * The id joins the three arguments, so an expected id tells which offer led its group. Overrides
 * come last and win over the defaults.
 */
const offer = (family: string, plan = 'PER', company = 'KVO', more: Partial<Consolidation> = {}) =>
  ({
    id: `${family}-${plan}-${company}`,
    issuingProduct: { family: { code: family } },
    receiverProduct: { displayableCode: plan },
    receiverProductAccountManagerCompany: { code: company },
    receiverProductPartnerContractIds: [],
    formUrl: 'https://forms.example/transfer.pdf',
    demandChannels: [],
    requiredDocuments: [],
    ...more,
  }) as Consolidation;

describe('AccountConsolidationFactory', () => {
  let factory: AccountConsolidationFactory;
  // BRQ has no entry in this list, which the test on missing records relies on.
  const contactsOf = (families: ConsolidationProductFamily[], ...offers: Consolidation[]) =>
    factory.buildConsolidationContactList(families, offers, [
      { code: 'KVO', label: 'Velmora' },
      { code: 'BRV', label: 'Brevalt' },
    ]);

  beforeEach(() => {
    // Strips the shared key prefix, so a title shows the rest of each key, such as label-and-or,
    // in place of a translation.
    const instant = (key: string) => key.replace('component.document-contact.contact-to-display-', '');
    TestBed.configureTestingModule({ providers: [{ provide: TranslateService, useValue: { instant } }] });
    factory = TestBed.inject(AccountConsolidationFactory);
  });

  it('sorts the known families, each once and in order of appearance', () => {
    // NEW belongs to no group and disappears. PERCO counts once and precedes PEE because the input
    // decides the order, not the constants.
    const offers = ['PERCO', 'PEE', 'NEW', 'PERCO', 'ART83'].map((family) => offer(family));
    expect(factory.buildAccountConsolidationVM(offers)).toEqual({
      savingProductFamiliesToTransfer: ['PERCO', 'PEE'],
      article83ProductFamiliesToTransfer: ['ART83'],
      otherProductFamiliesToTransfer: [],
    });
  });

  it('gives one contact for each receiving company, also without its record', () => {
    // The OTHER offer is filtered out, which puts BRV first. BRV collects PER and PERO, hence the
    // plural key; both KVO offers carry PEE, which is named once.
    const contacts = contactsOf(
      ['PEE', 'PER'],
      offer('OTHER', 'PERO'),
      offer('PER', 'PER', 'BRV'),
      offer('PEE', 'PEE'),
      offer('PER', 'PEE'),
      offer('PER', 'PERO', 'BRV'),
      offer('PER', 'PER', 'BRQ'),
    );
    expect(
      contacts.map((one) => [one.consolidationId, one.accountManagerCompanyCode, one.documentContact.label]),
    ).toEqual([
      ['PER-PER-BRV', 'BRV', 'label PER label-and-or PERO label-management-plural Brevalt'],
      ['PEE-PEE-KVO', 'KVO', 'label PEE'],
      ['PER-PER-BRQ', 'BRQ', 'label PER'],
    ]);
  });

  const withIdentity = {
    documentContext: 'ART83_TERMINATION_OF_EMPLOYMENT_CONTRACT',
    documents: [{ type: 'PROOF_OF_IDENTITY_DOCUMENT' }],
  } satisfies NonNullable<Consolidation['requiredDocuments']>[number];
  const without = { documentContext: 'ART83_TERMINATION_OF_COMPANY_CONTRACT' as const, documents: [] };

  // The last case pins down that an identity document in a later context does not count.
  it.each([
    ['no context', [], false],
    ['the first context', [withIdentity, without], true],
    ['the second context only', [without, withIdentity], false],
  ])('with an identity document in %s', (_, requiredDocuments, isKYCRequired) => {
    expect(contactsOf(['ART83'], offer('ART83', 'PER', 'KVO', { requiredDocuments }))).toMatchObject([
      { isArt83Consolidation: true, isKYCRequired },
    ]);
  });
});
