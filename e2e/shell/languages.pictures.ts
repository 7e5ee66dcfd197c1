import { test } from '../support';

const PAGES = {
  home: '/saving',
  funds: '/funds',
  operations: '/operations',
  history: '/operations/history',
  retirement: '/retirement',
  profile: '/profile',
};

for (const locale of [
  'de-DE',
  'it-IT',
  'es-ES',
  'pt-PT',
  'zh-CN',
  'cs-CZ',
  'nl-NL',
  'hu-HU',
  'pl-PL',
  'sv-SE',
  'tr-TR',
  'ro-RO',
])
  test.describe(`in ${locale}`, () => {
    test.use({ locale });
    test('main pages', async ({ app }) => {
      await app.enter();
      for (const [name, address] of Object.entries(PAGES)) {
        await app.goTo(address);
        await app.picture(`${name}-${locale.slice(0, 2)}`);
      }
    });
  });
