/*
 * Takes pictures of the documents page, filled and without a result, and of the tax page for the
 * year it opens on and two older ones.
 */
import { expect, INES, test } from '../support';

test('documents', async ({ app, page }) => {
  await app.enter(INES);
  await app.goTo('/documents');
  await expect(page.locator('app-document-card').first()).toBeVisible();
  await app.picture('documents');
  await page.getByLabel('Rechercher').fill('facture');
  await app.picture('documents-empty');
});

test('tax information', async ({ app, page }) => {
  // Years are counted from today: in 2030 this is 2029, and the ages 3 and 4 below press 2026 and
  // 2025.
  const lastYear = new Date().getFullYear() - 1;
  await app.enter();
  await app.goTo('/tax-information');
  await expect(app.heading('Pour aller plus loin')).toBeVisible();
  await app.picture('tax');
  for (const [age, name] of [
    [3, 'tax-retirement-only'],
    [4, 'tax-nothing'],
  ] as const) {
    await app.press('Année des revenus');
    await app.press(`Année ${lastYear - age}`);
    // The button names the chosen year, so the picture waits for the change.
    await expect(page.getByRole('button', { name: 'Année des revenus' })).toContainText(
      String(lastYear - age),
    );
    await app.picture(name);
  }
});
