/*
 * Checks two decisions of the factory: which manager counts as the main one, and how products are
 * gathered into contact cards.
 */
import { TestBed } from '@angular/core/testing';
import type { LifeAnnuityProductRecord } from '@core/models/retirement';
import { provideTestApp } from '@core/testing/test-app';
import { LifeAnnuityFactory } from './life-annuity-factory';

/**
 * Leaves the annuity's manager out altogether when no code is given, as in a record that has none.
 */
const product = (label: string, account: string, annuity?: string): LifeAnnuityProductRecord => ({
  displayableProductCode: label,
  accountManagerCompany: { code: account },
  lifeAnnuityManagerCompany: annuity ? { code: annuity } : undefined,
});

let factory: LifeAnnuityFactory;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  factory = TestBed.inject(LifeAnnuityFactory);
});

// The order of the products must not matter, only the rank of the managers; unknown codes and an
// empty list both end in OTHER.
it.each([
  [['BRV', 'KVO'], 'KVO'],
  [['BRV', 'BRQ'], 'BRQ'],
  [['XYZ', 'BRV'], 'BRV'],
  [['XYZ'], 'OTHER'],
  [[], 'OTHER'],
])('among the managers %j the main one is %s', (codes, main) => {
  expect(factory.getMainAccountManagerCompany(codes.map((code) => product('PER', code)))).toBe(main);
});

it('gives each pair of managers one card, addressed to whoever is known', () => {
  const products = factory.buildProductModelList([
    {
      ...product('PER', 'KVO', 'BRV'),
      partnerContractIds: ['1', '2'],
      documents: [{ code: 'SIMULATION', url: 'form' }],
    },
    product('PERCO', 'KVO', 'XYZ'),
    product('PER', 'KVO', 'BRV'),
    product('Article 83', 'XYZ'),
  ]);
  // The first and third products share a pair and so a card. XYZ is not among the companies, so
  // PERCO falls back on KVO and Article 83 gets no card; a third card would fail the match.
  expect(factory.buildDocumentContactList([{ code: 'KVO' }, { code: 'BRV' }], products)).toMatchObject([
    { label: 'PER', accountManagerCompany: 'BRV', referenceContract: '1, 2', documentUrl: 'form' },
    { label: 'PERCO', accountManagerCompany: 'KVO', documentUrl: null },
  ]);
});
