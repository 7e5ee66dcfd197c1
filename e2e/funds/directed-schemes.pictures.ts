/*
 * Takes four pictures of the scheme screen: a chosen mode, the dialog that changes its date, a
 * saver who has no date yet, and the modes of an insurer. Each test enters and opens the schemes
 * of one plan first.
 */
import { PLANS } from '../savings/plan-pages';
import { expect, GEORGES, INES, test } from '../support';
import { chooseMode, openSchemes } from './scheme-screen';

test('directed schemes', async ({ app, page }) => {
  await app.enter();
  await openSchemes(app, PLANS.interCompany);
  await page.locator('summary').first().click();
  await chooseMode(page, 'Grille projet');
  // Pressed with no condition accepted, so the picture shows the screen still asking for consent
  // instead of a saved change.
  await app.press('Valider');
  await app.picture('schemes');
  await app.press('Changer la date de Grille projet');
  await page.getByRole('dialog').waitFor();
  await app.picture('schemes-date');
});

test('directed schemes without a date', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openSchemes(app, PLANS.oldRetirement);
  await expect(page.getByText('Génération prudente')).toBeVisible();
  await app.picture('schemes-first-date');
});

test('an insurer’s management modes', async ({ app, page }) => {
  await app.enter(INES);
  await openSchemes(app, PLANS.insured);
  await chooseMode(page, 'Profil équilibre');
  await expect(app.heading('Vos versements obligatoires')).toBeVisible();
  await app.picture('schemes-insurer');
});
