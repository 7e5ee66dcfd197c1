/*
 * Takes pictures of the history list: plain, with the type dialog open, filtered, and with
 * messages and partners.
 */
import { expect, INES, test } from '../support';
import { chooseFilter, openHistory } from './history-list';

test('the list', async ({ app, page }) => {
  await app.enter();
  await openHistory(app);
  await app.picture('list');
  await app.press('Type');
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('list-types');
  // Chosen by hand because the dialog is already open for the picture, while the filter helper
  // would press the filter first.
  await page.getByRole('button', { name: 'Arbitrages et transferts' }).click();
  await chooseFilter(app, 'Statut', 'Terminées');
  await app.picture('list-filtered');
});

test('the list with messages and partners', async ({ app, page }) => {
  await app.enter(INES);
  await openHistory(app);
  await expect(page.getByText('Pour votre contrat géré par').first()).toBeVisible();
  await app.picture('list-partners');
});
