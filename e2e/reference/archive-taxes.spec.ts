/*
 * Checks the page of past tax rates: the content of its two tables, then its loading, with a
 * refusal, a new try and a second visit. Both tests go straight to the address, and the second
 * arms its failure before doing so.
 */
import { expect, test } from '../support';

const ADDRESS = '/setting/archiveTaxes';

test('the rates page shows both tables with the marked row', async ({ app, page }) => {
  await app.enter();
  await app.goTo(ADDRESS);
  const social = page.getByRole('table', { name: 'Prélèvements sociaux' }).getByRole('row');
  // The star picks a single row, whose three cells must come in this order.
  await expect(social.filter({ hasText: '*' }).getByRole('cell')).toHaveText([
    '1er janvier 2006',
    '31 décembre 2008',
    '* 11,0 %',
  ]);
  await expect(page.getByRole('table', { name: 'Impôt sur le revenu' }).getByRole('cell')).toHaveText([
    'Jusqu’au 31 décembre 2017',
    'Aucun',
    'Depuis le 1er janvier 2018',
    '12,8 %',
  ]);
  await app.isReadable();
  await app.fitsLargeText();
});

test('a failed load can be tried again, and each visit asks anew', async ({ app, page }) => {
  const rates = app.api('setting.archiveTaxes', 'GET');
  await app.enter();
  await rates.fail(500, { times: 1 });
  await app.goTo(ADDRESS);
  await app.press('Réessayer');
  await expect(page.getByRole('table')).toHaveCount(2);

  await app.press('Retour');
  // The old page must have left the document, or its two tables could satisfy the count below
  // before the new visit has loaded any.
  await expect(page.locator('app-setting-archive-taxes-page')).toHaveCount(0);
  await app.goTo(ADDRESS);
  await expect(page.getByRole('table')).toHaveCount(2);
  // One request was refused, one came from "Réessayer" and one from the second visit, which must
  // not reuse the earlier answer.
  expect(rates.requests).toHaveLength(3);
});
