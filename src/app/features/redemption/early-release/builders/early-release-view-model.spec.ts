/*
 * Checks the view model through its public method: which columns a block gets, which cases become
 * rows, how documents are sorted and what a block without reasons yields. Most tests go through a
 * helper that creates a new view model, because an instance remembers products between calls. The
 * first test keeps one instance on purpose, to observe that memory.
 */
import type { EarlyReleaseBlock, EarlyReleaseReason } from '@core/models/cms';
import { EarlyReleaseViewModel } from './early-release-view-model';

const PEE = { code: 'PEE', displayableCode: 'PEE' };
const PER = { code: 'PER', displayableCode: 'PER' };
/**
 * Returns the first block's result, typed as possibly undefined, hence the optional chaining in
 * the tests.
 */
const build = (block: EarlyReleaseBlock) => new EarlyReleaseViewModel().buildEarlyReleaseItems([block])[0];

it('gives a block the columns of the products met so far, in this load and earlier ones', () => {
  const viewModel = new EarlyReleaseViewModel();
  // PER is listed by a block and becomes a column; UNLISTED is named by the reason alone and must
  // not appear.
  const reasons = [{ applicableProducts: [PER, { code: 'UNLISTED' }] }];
  const load = () =>
    viewModel
      .buildEarlyReleaseItems([
        { applicableProducts: [PEE], reasons },
        { applicableProducts: [PER, PEE], reasons },
      ])
      .map(({ tableData }) => tableData?.products.map((cell) => `${cell.code} ${cell.productChecked}`));
  expect(load()).toEqual([['PEE false'], ['PEE false', 'PER true']]);
  // The same input now gives the first block two columns, since the first load has already made
  // PER known.
  expect(load()[0]).toEqual(['PEE false', 'PER true']);
});

it.each([
  [1, ['Home'], false],
  [2, ['Home', 'Case', 'Case'], true],
])(
  'a reason with %d cases has the rows %j, and their exclusion counts: %s',
  (length, titles, isExcluding) => {
    const earlyReleaseCases = Array.from({ length }, () => ({
      longTitle: 'Case',
      applicableProducts: [{ ...PER, excludingMandatoryInvestment: true }],
    }));
    // The reason itself lists no products, so the exclusion can come only from the cases. With one
    // case there is no case row, and its exclusion goes unseen.
    const block = build({ applicableProducts: [PER], reasons: [{ longTitle: 'Home', earlyReleaseCases }] });
    expect([block?.tableData?.data.map(({ title }) => title), block?.hasProductWithExclusion]).toEqual([
      titles,
      isExcluding,
    ]);
  },
);

it('tells videos from documents by their format, and names the reason for traces', () => {
  const reason: EarlyReleaseReason = {
    shortTitle: 'Décès / Sur-endettement',
    documents: (['PDF', 'VIDEO', 'URL'] as const).map((format) => ({
      type: 'ATTESTATION',
      title: format,
      format,
      url: '/a',
    })),
  };
  // The label has two spaces: the slash is dropped, but the spaces around it stay.
  expect(build({ reasons: [reason] })?.earlyReleases).toMatchObject([
    {
      familyLabel: 'deces  sur-endettement',
      reason: { videos: [{ title: 'VIDEO' }], documents: [{ title: 'PDF' }, { title: 'URL' }] },
    },
  ]);
});

it('makes a bare item of each content of a block without reasons', () => {
  const block = build({ contents: [{ content: 'a' }, { content: 'b' }], reasons: [] });
  expect([block?.contents, block?.earlyReleases, block?.tableData?.data]).toEqual([['a', 'b'], [{}, {}], []]);
});
