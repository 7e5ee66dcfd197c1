/*
 * Checks how raw records become document rows and how these rows are searched and sorted. The same
 * two records feed the tests, each of which builds its rows afresh through the real factory.
 */
import { TestBed } from '@angular/core/testing';
import type { DocumentRecord } from '@core/models/transaction';
import { provideTestApp } from '@core/testing/test-app';
import { documentFieldsContainsResearch, sortDocuments } from './document-search';
import { TransactionDocumentFactory } from './transaction-document-factory';

/**
 * There is no entry for new_kind, so the second record has to fall back to other.
 */
const labels = { annual_statement: 'Statement', memo: 'Guide', other: 'Document' };
const items = [
  {
    date: '2025-12-31',
    type: 'ANNUAL_STATEMENT',
    accountManagerCompany: { label: ' Keeper ' },
    _links: [{ href: '/a', memoHref: '/m' }],
  },
  { date: '2026-01-02', type: 'NEW_KIND', transferredAccountFrom: { company: { label: ' Éole Corp ' } } },
] as DocumentRecord[];

function build() {
  TestBed.configureTestingModule({
    providers: [provideTestApp({ texts: [{ component: { documents: { labels } } }] })],
  });
  const additionalInformation = { currentCompanyLabel: 'Forges ' };
  return TestBed.inject(TransactionDocumentFactory).buildTransactionDocuments({
    items,
    additionalInformation,
  });
}

it('names the memo in the label only, and an unknown type by a general word', () => {
  expect(build()).toMatchObject([
    {
      label: 'Statement + Guide',
      downloadableFileName: 'Statement',
      enterprise: 'Forges',
      emitter: 'Keeper',
    },
    { label: 'Document', downloadableFileName: 'Document', enterprise: 'Éole Corp', downloadLink: null },
  ]);
});

// Blank text matches both rows, and undefined matches none although the second row has no emitter.
it.each([
  ['  ', [true, true]],
  [' CORP ', [false, true]],
  ['keep', [true, false]],
  ['guide', [true, false]],
  ['undefined', [false, false]],
])('searching for "%s"', (text, matches) => {
  expect(build().map((row) => documentFieldsContainsResearch(row, text))).toEqual(matches);
});

// É must sort before F, which a comparison by character code would reverse. The row without an
// emitter counts as an empty text and so comes last in descending order. Without a direction the
// given order stays, though Document would precede Statement.
it.each([
  ['date', 'asc', 'Forges'],
  ['date', 'desc', 'Éole Corp'],
  ['enterprise', 'asc', 'Éole Corp'],
  ['emitter', 'desc', 'Forges'],
  ['label', '', 'Forges'],
] as const)('sorting by %s %s starts with %s', (active, direction, first) => {
  expect(sortDocuments(build(), { active, direction })[0]?.enterprise).toBe(first);
});
