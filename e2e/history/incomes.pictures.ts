/*
 * Takes pictures of dividend and income details for two employees, who have different operations
 * in their histories. Both tests go through one helper.
 */
import { expect, HUGO, test } from '../support';
import type { App } from '../support/app';
import { openHistory, openTransaction } from './history-list';

/**
 * Starts from the list each time, so the pictures of a test can be taken in any order; nth counts
 * from 0 among equal titles.
 */
async function pictureOf(app: App, name: string, title: string, nth = 0): Promise<void> {
  await openHistory(app);
  await openTransaction(app, title, nth);
  await expect(app.page.locator('app-detail-header')).toBeVisible();
  await app.picture(name);
}

test('reinvested dividends and incomes', async ({ app }) => {
  await app.enter();
  await pictureOf(app, 'dividend-reinvested', 'Actions Monde');
  await pictureOf(app, 'incomes-paid', 'Paiement des intérêts', 2);
  await pictureOf(app, 'incomes-mixed', 'Paiement des intérêts', 1);
});

test('paid dividends', async ({ app }) => {
  await app.enter(HUGO);
  await pictureOf(app, 'dividend-paid', 'Paiement des dividendes');
  await pictureOf(app, 'dividend-by-company', 'Paiement des dividendes par l’entreprise');
});
