/*
 * Follows demands that exist before the test starts: one loses floor values and is then deleted,
 * one gets a new file for a rejected document, and a declined one is read from the history. Each
 * test enters with the account that holds the demand it needs, and checks the outcome by the texts
 * and the address that the employee ends on.
 */
import { expect, GEORGES, INES, test } from '../support';
import { documentBlock, openDeclined, openedFiles, sendFiles } from './release';
import { openRedemption } from './road';

test('two floor values are deleted, then the demand', async ({ app, page }) => {
  await app.enter(INES);
  await openRedemption(app);
  await app.press('Supprimer des valeurs planchers');
  const overlay = page.getByRole('alertdialog');
  // Nothing is ticked yet, and an empty selection must not be sent.
  await expect(overlay.getByRole('button', { name: 'Supprimer la sélection' })).toBeDisabled();
  await overlay.locator('label').nth(0).click();
  await overlay.locator('label').nth(1).click();
  await app.press('Supprimer la sélection');
  await expect(page.getByText('La suppression des valeurs planchers est enregistrée')).toBeInViewport();
  await expect(page.locator('app-redemption-deleted-floor-value-card-component')).toHaveCount(3);
  await app.isReadable();

  await app.press('Supprimer ma demande');
  await app.press('Supprimer la demande');
  await expect(page.getByText('Votre demande a été supprimée')).toBeVisible();
  // Going back must lead out to the operations, and not to the page of a demand that is gone.
  await page.goBack();
  await expect(page).toHaveURL('/operations');
});

test('a rejected document is read and sent again', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openRedemption(app);
  await expect(page.getByText('Le document est incomplet')).toBeVisible();
  await page.getByRole('button', { name: 'Voir le document' }).first().click();
  // The file is handed over some time after the click, and `openedFiles` reads the list only once,
  // so the reading is repeated until it matches.
  await expect.poll(() => openedFiles(app)).toEqual(['application/pdf']);

  await app.press('Renvoyer mes justificatifs');
  await sendFiles(documentBlock(app, 'Le certificat de travail'), 'certificat.pdf');
  await expect(documentBlock(app, 'Choisissez le document'), 'it was accepted').toBeHidden();
  await app.press('Compléter ma demande');
  await expect(page.getByText('Nous avons bien reçu vos justificatifs')).toBeVisible();
  await expect(app.heading('Votre demande est en cours')).toBeVisible();
});

test('the history leads to the reasons of a declined demand', async ({ app, page }) => {
  await app.enter();
  await openDeclined(app, 'Déblocage anticipé');
  await expect(page.getByText('La vente a été signée il y a plus de six mois.')).toBeVisible();
  await app.press('Voir les cas de déblocage anticipé');
  await expect(page).toHaveURL('/early-release');
});
