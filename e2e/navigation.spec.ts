/*
 * Checks which page each way of moving leads to: tabs, menu entries, going back, menu ids
 * published on the event bus, and links that reach the phone before sign-in. Addresses tell where
 * the app is, while a mark on the page element tells whether it is the same page or a new one.
 */
import { MenuIdRoutes } from '@core/navigation/menu-id-routes';
import { CAMILLE, expect, test } from './app';

test('only going back shows a page again', async ({ app, page }) => {
  await app.enter();
  const home = page.locator('app-home-page');
  // The mark lives on the DOM element itself, so a page built anew cannot have it.
  await home.evaluate((element) => (element.dataset.seen = 'before'));

  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  await page.goBack();
  await expect(page).toHaveURL('/saving');
  await expect(home, 'after going back').toHaveAttribute('data-seen', 'before');

  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  await app.press('Épargne');
  await expect(page).toHaveURL('/saving');
  // Several home pages can be in the document at once, and the hidden ones must be left out for
  // the locator to match a single element.
  const current = page.locator('app-home-page:not(.ion-page-hidden)');
  await expect(current, 'after opening it').not.toHaveAttribute('data-seen');
  await page.goBack();
  // The first step back leads from the new home to the funds, the second to the first home, which
  // still has its mark.
  await page.goBack();
  await expect(current, 'after going back twice').toHaveAttribute('data-seen', 'before');
});

test('every tab and menu entry leads to its page', async ({ app, page }) => {
  await app.enter();
  for (const tab of ['Fonds', 'Opérations', 'Retraite', 'Épargne']) {
    await app.press(tab);
    await expect(page.getByRole('button', { name: tab })).toHaveAttribute('aria-current', 'page');
  }
  for (const entry of [
    /^Informations/,
    'Mon profil',
    'Relevés et documents',
    'Besoin d’aide ?',
    'À propos',
  ]) {
    // Each round ends on home, so the menu has to be opened again for the next entry.
    await app.press('Plus');
    await app.press(entry);
    await expect(app.heading('Bientôt ici')).toBeVisible();
    await app.press('Retour');
    await expect(page).toHaveURL('/saving');
  }
  await app.press('Plus');
  await app.isReadable();
});

test('every page that a text may name opens, and nothing else does', async ({ app, page }) => {
  await app.enter();
  for (const [menuId, address] of Object.entries(MenuIdRoutes)) {
    // The function runs in the browser and cannot see the test's variables, so the id is passed as
    // an argument.
    await page.evaluate((id) => window.eventBus?.publish('EXTERNAL_LINKS_NAVIGATE', id), menuId);
    await expect(page).toHaveURL(address);
  }
  const last = page.url();
  await page.evaluate(() => window.eventBus?.publish('EXTERNAL_LINKS_NAVIGATE', 'SC_NOWHERE'));
  await expect(page).toHaveURL(last);
});

const LINKS = [
  ['a known menu id', 'SC_EP_OP_HIS', '/operations/history'],
  ['an unknown menu id', 'SC_NOWHERE', '/saving'],
];
for (const [what, menuId, address] of LINKS)
  test(`a link with ${what} waits for the sign-in`, async ({ app, page }) => {
    await app.isKnownTo(CAMILLE.id);
    await app.open('sensor=none');
    await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
    // The link arrives while the identity page is still open, so its target has to be kept until
    // the sign-in is over. An unknown id falls back to home.
    await page.evaluate((url) => window.simulatedPhone?.openLink(url), `velmora://open?dfMenuId=${menuId}`);
    await app.signIn('camille');
    // The rows are typed as plain string arrays, hence the fallback for the type checker; both
    // rows do have an address.
    await expect(page).toHaveURL(address ?? '');
  });
