/*
 * Checks the two things the pages rely on: contents are cut into runs of neighbours with the same
 * template, and absent lists come out empty.
 */
import { RetirementVmBuilder } from './retirement-vm-builder';

const builder = new RetirementVmBuilder();

// The last row makes one run of four: the string '5' is not the number 5, so it falls back to FLAT
// like 0, 6 and undefined.
it.each<[unknown[], string[]]>([
  [[], []],
  [
    [1, 1, 5, 5, 2],
    ['FLAT FLAT', 'CARD_FORMAT CARD_FORMAT', 'TITLE_HIGHLIGHTED'],
  ],
  [
    [3, 4, 3],
    ['BORDER', 'FILLED', 'BORDER'],
  ],
  [[0, 6, '5', undefined], ['FLAT FLAT FLAT FLAT']],
])('cuts the templates %j into runs', (templates, runs) => {
  const contents = templates.map((template) => ({ content: '', template: template as number }));
  const [theme] = builder.buildThemesDataForRetirementInfoPage({
    themes: [{ title: 'Saving', products: [{ topics: [{ contents }] }] }],
  });
  const groups = theme?.products[0]?.topics[0]?.groupedContents;
  // Each run is written as its templates joined by spaces, so a wrong cut shows as well as a wrong
  // template.
  expect(
    groups?.map((group) => group.retirementProductTopicList.map(({ template }) => template).join(' ')),
  ).toEqual(runs);
});

it('takes absent lists as empty', () => {
  expect(builder.buildThemesTabsForRetirementInfoPage({}).tabsData).toEqual([]);
  const themes = [{ title: 'A' }, { title: 'B', products: [{}, { topics: [{}] }] }];
  expect(builder.buildThemesDataForRetirementInfoPage({ themes })).toMatchObject([
    { products: [] },
    { products: [{ topics: [], links: [] }, { topics: [{ contents: [], links: [], imageAsset: null }] }] },
  ]);
});
