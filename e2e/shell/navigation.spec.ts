/*
 * Checks how the app moves between pages: by tabs, menu, back button, dialogs, links and double
 * taps, and when a page's script can't be loaded. The address bar is the main witness, backed by
 * titles, the marked tab and the number of pages alive. Links and menu ids go in as events or
 * through the simulated phone, whose record of exits shows when the app would close. Several tests
 * walk on from where the step before ended, so their steps can't be reordered.
 */
import { MenuIdRoutes } from '@core/navigation/menu-id-routes';
import { CAMILLE, expect, test } from '../support';

test('only going back shows a page again', async ({ app, page }) => {
  await app.enter();
  const home = page.locator('app-saving-dashboard-page');
  // The mark lives on the element itself, so it is found again only if the very same page is shown
  // and not a new one.
  await home.evaluate((element) => (element.dataset.seen = 'before'));

  await app.press(/^Fonds$/);
  await expect(page).toHaveURL('/funds');
  // A second tap on the open tab must not add a step to the history, or going back would end at
  // /funds.
  await app.press(/^Fonds$/);
  await page.goBack();
  await expect(page).toHaveURL('/saving');
  await expect(home, 'after going back').toHaveAttribute('data-seen', 'before');

  await app.press(/^Fonds$/);
  await expect(page).toHaveURL('/funds');
  await app.press(/^Épargne$/);
  await expect(page).toHaveURL('/saving');
  // The page left earlier may still be in the document, so the hidden one is excluded before
  // looking for the mark.
  const current = page.locator('app-saving-dashboard-page:not(.ion-page-hidden)');
  await expect(current, 'after opening it').not.toHaveAttribute('data-seen');
});

const TABS = [
  ['Fonds', '/funds'],
  ['Opérations', '/operations'],
  ['Retraite', '/retirement'],
] as const;
const MENU = [
  ['Informations', '/news'],
  ['Mon profil', '/profile'],
  ['Relevés et documents', '/documents'],
  ['Déblocage anticipé', '/early-release'],
  ['Besoin d’aide ?', '/help'],
  ['À propos', '/about'],
] as const;

test('a hundred taps on the tabs leave no more pages alive than there are tabs', async ({ app, page }) => {
  test.slow();
  await app.enter();
  const alive = page.locator('ion-router-outlet > .ion-page');
  // 25 rounds over four tabs, Épargne and the three of TABS, make the hundred taps.
  for (let round = 0; round < 25; round++) {
    for (const [name, address] of [['Épargne', '/saving'], ...TABS]) {
      await page.locator('app-page-menu').getByRole('button', { name }).click();
      await expect(page).toHaveURL(address);
    }
    // Checked after each round, so a page left alive shows up early. The check waits, which gives
    // a page just left the time to go.
    await expect(alive).toHaveCount(4);
  }
});

test('a page whose script fails to load leaves the current one its bars', async ({ app, page }) => {
  await app.enter();
  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  // The failing script may raise an error in the page. Listeners already attached for such errors
  // are taken off, so that the expected failure isn't reported through them.
  page.removeAllListeners('pageerror');
  // Blocked only once /funds is open, because the app itself needs its scripts to get there.
  await page.route('**/*.js', (route) => route.abort());
  // Its route is known already, so only the page's own chunk fails; and it has no bars.
  await app.publish('ERROR_POPUP_EVENT', { errorMessage: 'Vers la visite', redirectUrl: '/onboarding' });
  await app.press('J’ai compris');
  await expect(app.notice).toContainText('Un imprévu');
  await app.press('J’ai compris');
  await expect(page).toHaveURL('/funds');
  await expect(page.locator('app-page-breadcrumb .title')).toBeVisible();
  await expect(page.locator('[aria-current=page]')).toBeVisible();
});

test('a sign-in whose first page fails to load leads back to the sign-in', async ({ app, page }) => {
  page.removeAllListeners('pageerror');
  // The home page's script is recognised by its content, not by its file name. Every script is
  // fetched first; the ones that mention the page are aborted, the others passed on unchanged.
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    await ((await response.text()).includes('app-saving-dashboard-page')
      ? route.abort()
      : route.fulfill({ response }));
  });
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.signIn('camille');
  await expect(app.notice).toContainText('La connexion n’a pas abouti');
  await app.press('J’ai compris');
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  // Requests may still be in the handler when the test ends, and their errors no longer matter.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('every tab and menu entry opens its page, with its name in the header', async ({ app, page }) => {
  await app.enter();
  const title = page.locator('app-page-breadcrumb .title');
  const currentTab = page.locator('[aria-current=page]');
  for (const [name, address] of TABS) {
    await app.press(name);
    await expect(page).toHaveURL(address);
    await expect(title).toHaveText(name);
    await expect(currentTab).toContainText(name);
  }
  await app.press('Épargne');
  await expect(page).toHaveURL('/saving');
  // The home page has no title in its header, unlike the pages of the other tabs.
  await expect(title).toBeHidden();
  await expect(currentTab).toContainText('Épargne');

  for (const [name, address] of MENU) {
    await app.press('Plus');
    await app.press(name);
    await expect(page).toHaveURL(address);
    await expect(title).toHaveText(name);
    await expect(currentTab, 'tabs on a page of the menu').toBeHidden();
    // Each entry is left by "Retour", so the next one starts from the home page, where the tabs
    // are visible again.
    await app.press('Retour');
    await expect(page).toHaveURL('/saving');
  }
  await app.press('Plus');
  await app.isReadable();
});

test('the menu counts the news that the employee has not read', async ({ app, page }) => {
  // Stored by an init script, so it is there before the app first reads which news have been read.
  await page.addInitScript(() => localStorage.setItem('ngx_news_read_318', 'true'));
  await app.enter();
  await app.press('Plus 2 à lire');
  await expect(page.getByRole('button', { name: 'Informations 2 à lire' })).toBeVisible();
});

test('a double tap skips no page', async ({ app, page }) => {
  await app.open();
  await app.signIn('camille');
  const tap = async (clickCount: number): Promise<void> => {
    // The click count tells the browser whether a press is the first or second of a double tap.
    // Pressing by hand allows the second one to land on a page that wasn't there at the first.
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
  };
  await page.getByRole('button', { name: 'Plus tard' }).hover();
  await tap(1);
  const lastStep = page.getByRole('button', { name: 'Étape 4 sur 4' });
  await lastStep.hover();
  // The first tap closed the offer, and this one counts as the second of the same double tap. It
  // falls on the button for step 4 and must leave the tour on its first slide.
  await tap(2);
  await expect(app.heading('Toute votre épargne au même endroit')).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Voir mon épargne' })).toBeHidden();
  // The same spot tapped as a new single tap does lead to the last step, so the button wasn't
  // simply dead.
  await tap(1);
  await expect(page.getByRole('button', { name: 'Voir mon épargne' })).toBeVisible();
});

test('the phone’s back button closes a dialog, then leaves the page, and at last the app', async ({
  app,
  page,
}) => {
  const dialog = app.heading('Confirmer la photo');
  const pressBack = () => page.evaluate(() => window.simulatedPhone?.pressBack());
  const countExits = () => page.evaluate(() => window.simulatedPhone?.handedOver.exits.length);
  await app.enter();
  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  // In the first round "back" closes the dialog on /funds and then returns to /saving. In the
  // second it closes the dialog on /saving, and the next press leaves the app while the address
  // stays. That gives no exit while a dialog is closed and exactly one at the end.
  for (const address of ['/funds', '/saving']) {
    await app.takePhoto();
    await expect(dialog).toBeVisible();
    await pressBack();
    await expect(dialog).toBeHidden();
    await expect(page).toHaveURL(address);
    expect(await countExits()).toBe(0);
    await pressBack();
    await expect(page).toHaveURL('/saving');
  }
  expect(await countExits()).toBe(1);
});

test('a link in a dialog opens its page, and from there "back" leads home', async ({ app, page }) => {
  await app.enter();
  await app.press('Fonds');
  await app.takePhoto();
  await expect(app.heading('Confirmer la photo')).toBeVisible();
  // The link comes while the dialog is open, so opening the page must also close the dialog.
  await app.publish('EXTERNAL_LINKS_NAVIGATE', 'SC_EP_CO');
  await expect(page).toHaveURL('/help');
  await expect(app.heading('Confirmer la photo')).toBeHidden();
  await app.press('Retour');
  await app.isAtHomeOf(CAMILLE);
});

test('every menu id of a CMS link opens its page, and unknown ids open nothing', async ({ app, page }) => {
  await app.enter();
  for (const [menuId, address] of Object.entries(MenuIdRoutes)) {
    await app.publish('EXTERNAL_LINKS_NAVIGATE', menuId);
    // Without a demand under way, the redemption's entry page gives way to its home.
    // With a retirement plan, the introduction gives way to its tracking.
    await expect(page).toHaveURL(
      address.replace('/in-progress-demand', '').replace('/planning/intro', '/planning/tracking'),
    );
  }
  // An id that opens nothing can only be told by an unchanged address, so the last one is kept for
  // comparison.
  const last = page.url();
  await app.publish('EXTERNAL_LINKS_NAVIGATE', 'SC_NOWHERE');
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
    // The link arrives while nobody is signed in. It must be remembered until the sign-in, after
    // which a known id leads to its page and an unknown one to the home page.
    await page.evaluate((url) => window.simulatedPhone?.openLink(url), `velmora://open?dfMenuId=${menuId}`);
    await app.signIn('camille');
    await expect(page).toHaveURL(address ?? '');
  });
