/*
 * Pins down the rules for partner contracts and their documents: who may name beneficiaries, which
 * notices are listed, and which document backs a compulsory payment or a beneficiaries clause. The
 * helpers create a contract and a document that match each other and the product, so a test
 * changes only what it is about. Document choice depends on the code first, then on date or
 * position.
 */
import type { PartnerContract, PartnerContractDocument } from '@core/models/employee-details';
import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/help/fr.json';
import { PartnerInformationFactory as factory } from './partner-information-factory';

/**
 * Both values match the defaults of the contract helper, and its id also matches the document
 * helper.
 */
const PRODUCT = { code: 'PERO', partnerContractId: 'c1' };

/**
 * Without a status code the contract has no affiliation form at all, rather than a form with an
 * empty status.
 */
const contract = (
  insurer: AccountManagerCompanyCode,
  code?: string,
  lastUpdate?: string,
): PartnerContract => ({
  id: 'c1',
  accountManagerCompany: { code: insurer },
  displayableProductCode: 'PERO',
  displayableProductLabel: 'Retraite',
  compulsoryContributions: true,
  affiliationForm: code ? { status: { code, lastUpdate } } : undefined,
});

/**
 * The link is derived from the id, so an expected URL tells which document was picked.
 */
const paper = (
  id: string,
  code: string,
  more?: Partial<PartnerContractDocument>,
): PartnerContractDocument => ({
  id,
  code,
  type: 'NOTICE',
  partnerContractId: 'c1',
  _links: [{ downloadLink: `/files/${id}` }],
  ...more,
});

afterEach(() => vi.useRealTimers());

// At BRV no form is needed to name beneficiaries, yet it doesn't count as a BRQ contract. For
// NOT_COMPLETED the date decides: seen from 2026-06-15, an update on 2026-03-14 is old enough and
// one on 2026-03-16 is not. The very old date for PENDING_AFFILIATION shows that age doesn't help
// there.
it.each([
  ['BRV', undefined, undefined, true, false],
  ['BRQ', 'COMPLETED', undefined, true, true],
  ['BRQ', 'DEFAULT_AFFILIATED', undefined, true, true],
  ['BRQ', 'NOT_COMPLETED', '2026-03-14', true, true],
  ['BRQ', 'NOT_COMPLETED', '2026-03-16', false, true],
  ['BRQ', 'NOT_COMPLETED', undefined, false, true],
  ['BRQ', 'PENDING_AFFILIATION', '2020-01-01', false, true],
  ['BRQ', 'UNAFFILIATED', undefined, false, false],
  ['BRQ', undefined, undefined, false, false],
] as const)(
  '%s, %s since %s: may name beneficiaries %s, is affiliated %s',
  (insurer, status, since, may, is) => {
    vi.setSystemTime('2026-06-15T12:00:00');
    const contracts = [contract(insurer, status, since)];
    expect(factory.buildPartnerContracts(contracts)[0]?.isEligibleForBeneficiariesUpdate).toBe(may);
    expect(factory.hasBRQContract(contracts)).toBe(is);
  },
);

// Each rejected document fails for one reason: its code, its type or its missing link. The
// accepted ones keep their order.
it('lists only the supported notices that have a link', () => {
  const documents = factory.buildPartnerContractDocuments([
    paper('faq', 'FAQ'),
    paper('unknown code', 'AVAR'),
    paper('no notice', 'GE', { type: 'CERTIFICATE' }),
    paper('no link', 'GE', { _links: [] }),
    paper('guide', 'GE'),
  ]);
  expect(documents.map(({ link }) => link)).toEqual(['/files/faq', '/files/guide']);
});

// The last segment of each label must be the code and also exist as a key in the French texts, so
// a supported code without a translation fails here.
it('has a name for each notice', () => {
  const codes = 'GE NI CADH FAQ WENR FADR BTRF FISC TOAD GEFI VTVV VTAR'.split(' ');
  const notices = factory.buildPartnerContractDocuments(codes.map((code) => paper(code, code)));
  const names = Object.keys(texts.component.contribution.documentation.documents);
  expect(notices.map(({ label }) => label.split('.').at(-1))).toEqual(codes);
  expect(names).toEqual(expect.arrayContaining(codes));
});

describe('the compulsory payment', () => {
  // AVAR wins over A01A although it comes later, and b wins over c because it comes first.
  it('takes the document of the best code, and the first of them', () => {
    const documents = [paper('a', 'A01A'), paper('b', 'AVAR'), paper('c', 'AVAR')];
    expect(factory.buildPartnerCompulsaryPayment(PRODUCT, [contract('BRV')], documents)).toMatchObject({
      accountManagerCode: 'BRV',
      adhesionDocument: { urlDocument: '/files/b' },
    });
  });

  // The exact comparison also makes sure that no adhesion document is set.
  it('needs no document at the second insurer', () => {
    expect(factory.buildPartnerCompulsaryPayment(PRODUCT, [contract('BRQ')], [])).toEqual({
      accountManagerCode: 'BRQ',
      productCode: 'PERO',
      contractReference: 'c1',
    });
  });

  // Every row breaks a single condition of an otherwise valid payment, so each condition must lead
  // to null by itself.
  it.each([
    ['no fitting document', {}, 'AVBD'],
    ['another contract', { id: 'c2' }, 'AVAR'],
    ['another product', { displayableProductCode: 'PEE' }, 'AVAR'],
    ['no compulsory contributions', { compulsoryContributions: false }, 'AVAR'],
  ])('is absent with %s', (_, change, code) => {
    const contracts = [{ ...contract('BRV'), ...change }];
    expect(factory.buildPartnerCompulsaryPayment(PRODUCT, contracts, [paper('a', code)])).toBeNull();
  });
});

// The code outranks the date: AVBD wins over an undated A01A. Within one code an undated document
// comes before a dated one, and otherwise the latest date wins. A document without a contract id
// is ignored.
it.each([
  ['the best code', [paper('a', 'A01A'), paper('b', 'AVBD', { date: '2020-01-01' })], '/files/b'],
  ['an undated one first', [paper('a', 'AVDT', { date: '2025-01-01' }), paper('b', 'AVDT')], '/files/b'],
  [
    'the newest',
    [paper('a', 'AVDT', { date: '2024-12-31' }), paper('b', 'AVDT', { date: '2025-01-01' })],
    '/files/b',
  ],
  ['none without a contract', [paper('a', 'AVBD', { partnerContractId: undefined })], undefined],
  ['none of another code', [paper('a', 'AVAR')], undefined],
])('the beneficiaries clause takes %s', (_, documents, url) => {
  // The optional chaining lets a missing clause and a clause without a document both compare as
  // undefined.
  expect(factory.buildBrevaltBeneficiariesClause(documents)?.adhesionDocument?.urlDocument).toBe(url);
});
