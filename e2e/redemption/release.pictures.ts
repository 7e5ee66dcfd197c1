/*
 * Takes the pictures of the blocked course, of the pages for savings held at an insurer, and of
 * demands in progress, incomplete or declined. Each test enters with the account that has the
 * state to show, and release.ts and road.ts do the walking. Before many of the pictures, an
 * element of the new page is awaited, because a press alone does not prove that the page has
 * changed. The first test is one long walk, in which each picture depends on the steps before it.
 */
import dayjs from 'dayjs';
import { expect, GEORGES, INES, test } from '../support';
import {
  addFiles,
  documentBlock,
  giveHomeDetails,
  openCase,
  openDeclined,
  sendFiles,
  typeDate,
} from './release';
import { answerExclusion, openRedemption, openRedemptionHome, startBlocked } from './road';

test('an early release', async ({ app, page }) => {
  await app.enter();
  await openRedemptionHome(app);
  await startBlocked(app);
  await expect(page.getByRole('button', { name: 'Résidence principale' })).toBeVisible();
  await app.picture('release-family');
  await app.press('Résidence principale');
  await expect(page.getByRole('button', { name: 'En savoir plus sur ce motif' })).toBeVisible();
  await app.picture('release-case');
  await app.press('Achat de la résidence principale');
  await expect(page.locator('app-download-button')).toBeVisible();
  await app.picture('release-recap');
  await app.press('Continuer');
  // This amount is for the picture only: `giveHomeDetails` then types the date and replaces 2000
  // by its default of 12000.
  await page.getByTestId('personal-contribution').fill('2000');
  await app.picture('release-eligibility');
  await giveHomeDetails(app);
  await app.picture('release-results');
  await app.press('Continuer ma demande');
  await answerExclusion(app, 'include');
  await app.picture('release-choice');
  await app.press(/^Tout, épargne disponible comprise/);
  await sendFiles(documentBlock(app, 'Choisissez le document'), 'compromis.pdf');
  // The first block has sent its file, while this one only holds it, so a single picture shows
  // both states.
  await addFiles(documentBlock(app, 'Le plan de financement'), 'financement.pdf');
  await app.picture('release-documents');
});

test('another name', async ({ app, page }) => {
  await app.enter();
  // A plain string would match any button whose name contains it, whereas the anchored pattern
  // accepts "Mariage" alone.
  await openCase(app, 'Mariage ou Pacs', /^Mariage$/);
  await app.press('Continuer');
  await typeDate(app, dayjs().subtract(1, 'month'));
  await app.press('Calculer mon épargne éligible');
  await app.press('Continuer ma demande');
  await app.press(/^Tout, épargne disponible comprise/);
  // The name can be typed only after "Oui" has been chosen.
  await page.locator('app-redemption-other-name-component').getByText('Oui').click();
  await page.getByTestId('other-name').fill('Léger');
  await app.picture('release-other-name');
});

test('savings at Brevalt', async ({ app }) => {
  await app.enter(INES);
  await openRedemption(app);
  await app.press('Modifier ma demande');
  await app.press(/^Mon épargne disponible/);
  await app.press(/Brevalt/i);
  await expect(app.page.locator('#brv-redemption-form-file-download-button')).toBeVisible();
  await app.picture('insurer-brevalt');
});

test('savings at the other insurer', async ({ app, page }) => {
  await app.enterSecondAccount();
  // Family and case bear the same name here. `openCase` tells them apart, as it looks for the case
  // within its own component.
  await openCase(app, 'Surendettement', 'Surendettement');
  await page.locator('#go-to-insurer-manager-page-card-mobile').click();
  await expect(page.locator('address')).toBeVisible();
  await app.picture('insurer-forms');
});

test('a demand in progress', async ({ app, page }) => {
  await app.enter(INES);
  await openRedemption(app);
  await app.press(/^Montant estimé/);
  await app.picture('in-progress');
  await app.press('Supprimer des valeurs planchers');
  await page.getByRole('alertdialog').locator('label').first().click();
  await app.picture('in-progress-delete-floor-values');
  // Cancelling leaves the demand as it was, so that its deletion can be pictured next. That one is
  // not confirmed either.
  await app.press('Annuler');
  await app.press('Supprimer ma demande');
  await app.picture('in-progress-delete');
});

test('a demand that awaits documents', async ({ app }) => {
  await app.enter(GEORGES);
  await openRedemption(app);
  await expect(app.heading('Justificatifs à renvoyer')).toBeVisible();
  await app.picture('complete-info');
  await app.press('Renvoyer mes justificatifs');
  await expect(app.heading('Envoyez vos justificatifs')).toBeVisible();
  await app.picture('complete-documents');
});

test('a declined demand', async ({ app }) => {
  await app.enter();
  await openDeclined(app, 'Déblocage anticipé');
  await app.picture('declined');
});
