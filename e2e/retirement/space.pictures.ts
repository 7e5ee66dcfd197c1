/*
 * Takes the pictures of the retirement tab: its home and guide, the notice of a retirement in
 * several states, the life annuities and the pages of the partner. Each test signs in for itself
 * and is independent of the others, while the steps within a test build on one another. Employees
 * are chosen by the state that their data leads to. Most pictures wait for a text or an element
 * that belongs to the page, so that they do not show one that is still loading.
 */
import { expect, test } from '../support';
import { GEORGES, INES } from '../support/employees';
import { fillNotice, openTile, partnerForm } from './space';

test('space: the home and the guide', async ({ app, page }) => {
  await app.enter();
  await app.press('Retraite');
  await expect(page.getByText('Demander une rente')).toBeVisible();
  await app.picture('home');
  await app.press('M’informer');
  await expect(page.getByText('Comprendre ma pension')).toBeVisible();
  await app.picture('guide');
  // The anchors keep out longer labels that begin with the same word, such as that of the tile
  // "Épargner pour ma retraite".
  await app.press(/^Épargner$/);
  await expect(page.getByText('Comment ça marche')).toBeVisible();
  await app.picture('guide-theme');
  await app.press('Comment ça marche');
  await expect(app.heading('À retenir')).toBeVisible();
  await app.picture('guide-topic');
  await app.press('Choisir un autre plan');
  await app.press('Liens utiles');
  await expect(app.heading('À regarder')).toBeVisible();
  await app.picture('guide-links');
});

test('space: the notice', async ({ app, page }) => {
  await app.enter();
  await openTile(app, 'Déclarer ma retraite');
  await app.press('Continuer à épargner');
  await app.picture('notice');
  // Without the anchors this would also match "Continuer à épargner", which was pressed just
  // before and begins with the same word.
  await app.press(/^Continuer$/);
  await fillNotice(app);
  await app.picture('notice-form');
  await app.press(/^Continuer$/);
  await expect(app.heading('Votre déclaration')).toBeVisible();
  await app.picture('notice-summary');
  await app.press('Envoyer ma déclaration');
  // The end is reached only when the declaration has been sent, so the address is awaited before
  // the picture.
  await expect(page).toHaveURL(/end$/);
  await app.picture('notice-end');
});

test('space: a known date', async ({ app, page }) => {
  // The retirement date of this employee is already known, and the same tile therefore leads to a
  // page with nothing to declare.
  await app.enter(GEORGES);
  await openTile(app, 'Déclarer ma retraite');
  await expect(page.getByText('rien à déclarer')).toBeVisible();
  await app.picture('notice-known');
});

test('space: a notice under review, and life annuities', async ({ app, page }) => {
  await app.enter(INES);
  await openTile(app, 'Déclarer ma retraite');
  await expect(page.getByText('En cours de vérification')).toBeVisible();
  await app.picture('notice-under-review');
  await app.goTo('/retirement/life-annuity');
  // The addresses belong to the contacts, which are loaded after the page opens. Waiting for the
  // last one lets them appear first.
  await expect(page.locator('address').last()).toBeVisible();
  await app.picture('annuity');
  await app.press('Documents sur la rente');
  await expect(page.getByRole('button', { name: 'FISCALITE' })).toBeVisible();
  await app.picture('annuity-links');
});

test('space: the partners', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/partners/pensevia/home/SORVIK');
  await expect(page.getByText('Gratuit')).toBeVisible();
  await app.picture('partner-sorvik');
  await app.goTo('/partners/pensevia/menu');
  await app.picture('partner-menu');
  await app.press('Rencontrer un expert');
  await expect(page.getByText('Service payant')).toBeVisible();
  await app.picture('partner-home');
  await app.press('Prendre rendez-vous');
  // This button and the one for the payment are inside the partner's frame, so they are looked up
  // there and not in the page around it.
  await partnerForm(app).getByRole('button', { name: 'Jour et heure' }).click();
  await app.picture('partner-form');
  await partnerForm(app).getByRole('button', { name: 'Payer' }).click();
  await expect(page).toHaveURL(/end$/);
  await app.picture('partner-end');
});
