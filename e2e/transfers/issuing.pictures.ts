/*
 * Takes pictures of the transfers between funds and of the consolidation, one test for each path.
 * The tests move with the helpers of issuing.ts and consolidation.ts and wait for a text or
 * heading of most new pages before a picture. The demands, the user or a refused route set up
 * before the pages are opened decide which state is shown.
 */
import { expect, GEORGES, INES, test } from '../support';
import { attachPapers, openContacts, SEND } from './consolidation';
import { chooseFund, chooseGroup, demandCards, NEW_DEMAND, openTransfers } from './issuing';

test('home and issuing side', async ({ app, page }) => {
  // Triples the time limit, as this one test passes through many pages and pictures.
  test.slow();
  await app.tellKeeper('add-transfers');
  await app.enter();
  await openTransfers(app);
  await expect(demandCards(app)).toHaveCount(4);
  await app.picture('home');
  await app.press(NEW_DEMAND);
  await expect(page.getByText('Durée de blocage').first()).toBeVisible();
  await app.picture('issuing-plans');
  await app.press(/PEE/);
  await chooseFund(app, /Équilibre/);
  await app.picture('issuing-funds');
  await page.getByRole('tab', { name: /^Par / }).click();
  await app.picture('issuing-groups');
  await chooseGroup(app, 'Disponible');
  await app.picture('issuing-parts');
});

test('a plan at an insurer', async ({ app, page }) => {
  await app.enter(INES);
  await openTransfers(app);
  await app.press(NEW_DEMAND);
  await page
    .locator('app-issuing-product-entry')
    .filter({ hasNotText: 'Épargne à déplacer' })
    .getByRole('button')
    .click();
  await expect(page.getByText('Indiquez votre numéro')).toBeVisible();
  await app.picture('issuing-insurer');
});

test('consolidation', async ({ app, page }) => {
  test.slow();
  await app.enter(GEORGES);
  await openContacts(app, /PEE, PER/);
  await app.picture('consolidation-contacts');
  await app.press('Faire ma demande');
  await expect(page.getByRole('button', { name: 'Passeport' })).toBeVisible();
  await app.picture('consolidation-identity-types');
  await app.press('Passeport');
  await expect(app.heading('Ajoutez votre pièce d’identité')).toBeVisible();
  await app.picture('consolidation-identity');
  // Leaves the identity step unfinished and starts again at the kinds of contract, because the
  // article 83 path has pages of its own.
  await app.goTo('/operations/account-consolidation/emitter');
  await expect(app.heading('Que voulez-vous transférer')).toBeVisible();
  await app.picture('consolidation-families');
  await app.press(/article 83/);
  await app.press('Faire ma demande');
  await expect(app.heading('Quelle est votre situation')).toBeVisible();
  await app.picture('consolidation-article-83');
  // No reason is picked here; going on as the page stands leads to the papers, which attachPapers
  // needs.
  await app.press('Continuer');
  await attachPapers(app);
  await app.picture('consolidation-documents');
  await app.press(SEND);
  await expect(page.getByText('Nous avons reçu votre demande')).toBeVisible();
  await app.picture('consolidation-ending');
});

test('nothing left to move', async ({ app, page }) => {
  await app.enter();
  // Set before the transfers are opened, since they read this route. The code in the body makes it
  // an answer, that nothing can be moved: the page stays and only its button is disabled, whereas
  // a plain failure brings up a notice.
  await app
    .api('transfer.transferableProducts')
    .fail(403, { body: { errors: [{ code: 'TRANSFER_NOT_AVAILABLE' }] } });
  await openTransfers(app);
  await expect(page.getByRole('button', { name: NEW_DEMAND })).toBeDisabled();
  await app.picture('home-nothing-left');
});
