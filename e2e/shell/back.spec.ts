/*
 * Checks what going back does, from the phone's button, the browser's and the one in the header.
 * Back closes what lies open over a page first, and only then leaves the page, one at a time. The
 * first tests are made once per button from the tables below; the later ones cover lists, logout,
 * dialogs and the waiting overlay. Where a test needs a special stack of pages, it works on
 * window.pageStack directly.
 */
import type { Page } from '@playwright/test';
import { CONTRIBUTION } from '../employer-contribution/contribution';
import { CAMILLE, expect, test } from '../support';

/**
 * The buttons outside the page. They still work when something covers it, which is why the tests
 * on open overlays use this table and not the one with the header.
 */
const SYSTEM_BUTTONS: Record<string, (page: Page) => Promise<unknown>> = {
  phone: (page) => page.evaluate(() => window.simulatedPhone?.pressBack()),
  browser: (page) => page.evaluate(() => history.back()),
};
const BUTTONS: typeof SYSTEM_BUTTONS = {
  ...SYSTEM_BUTTONS,
  header: (page) => page.getByRole('button', { name: 'Retour' }).click(),
};

for (const [button, pressBack] of Object.entries(BUTTONS))
  test(`the ${button}’s back button goes one page back, and home from a root page`, async ({ app, page }) => {
    await app.enter();
    for (const address of ['/funds', '/about/tos', '/help']) await app.goTo(address);
    // Takes the place of /help at the top of the stack. Going back must then give /about/tos and
    // /funds, without a stop at /help.
    await page.evaluate(() => window.pageStack?.replace('/about/legal'));
    for (const address of ['/about/tos', '/funds']) {
      await pressBack(page);
      await expect(page).toHaveURL(address);
    }

    await page.evaluate(() => window.pageStack?.root('/help'));
    // A root page has nothing beneath it. Waiting for a single page in the outlet makes sure the
    // others are gone before back is pressed.
    await expect(page.locator('ion-router-outlet > .ion-page')).toHaveCount(1);
    await pressBack(page);
    await app.isAtHomeOf(CAMILLE);
    // The browser still knows the page that was left; going forward must neither bring it back nor
    // leave home unusable.
    await page.evaluate(() => history.forward());
    await app.press('Plus');
    await expect(page, 'after the browser’s forward button').toHaveURL('/saving');
  });

for (const [button, pressBack] of Object.entries(SYSTEM_BUTTONS)) {
  test(`the ${button}’s back button first closes what is open`, async ({ app, page }) => {
    const openMenu = async (): Promise<void> => {
      await app.press('Plus');
      // Focus on the closing button shows that the menu is ready before back is pressed.
      await expect(page.getByRole('button', { name: 'Fermer le menu' })).toBeFocused();
    };
    const openNotice = () => app.publish('NOTIFICATION', { content: 'Bonjour', action: 'DEFAULT' });
    await app.enter();
    await app.goTo('/funds');
    await app.goTo('/operations');
    // Pairs the way to open something with what must then be visible. All three open over the same
    // page, so its address can be checked after each.
    for (const [open, opened] of [
      [() => app.takePhoto(), app.heading('Confirmer la photo')],
      [openMenu, page.getByRole('button', { name: 'Se déconnecter' })],
      [openNotice, app.notice],
    ] as const) {
      await open();
      await expect(opened).toBeVisible();
      await pressBack(page);
      await expect(opened).toBeHidden();
      // Only the thing on top was closed: had the page gone back too, the address would be /funds.
      await expect(page).toHaveURL('/operations');
    }
    await pressBack(page);
    await expect(page).toHaveURL('/funds');
  });

  test(`the ${button}’s back button skips no step of the sign-in`, async ({ app, page }) => {
    await app.open();
    await app.signIn('noe');
    await expect(page).toHaveURL('/loginBiometricPrompt');
    await pressBack(page);
    // Can only be pressed if back has left the prompt standing, so the step is still to be
    // answered.
    await app.press('Plus tard');
    await expect(page).toHaveURL('/profile/update-birth-details-login');
  });
}

test('back first closes a list or a menu over a page, and what was typed stays', async ({ app, page }) => {
  const pressBack = () => page.evaluate(() => window.simulatedPhone?.pressBack());
  const street = page.getByRole('combobox', { name: 'Numéro et rue' });
  const code = page.getByRole('combobox', { name: 'Code postal' });
  const list = page.getByRole('listbox');
  await app.enter();
  await app.goTo('/profile/personal-details');
  await app.press(/Modifier\s: Adresse postale/);
  await code.fill('');
  await street.fill('12 avenue du mar');
  await expect(list).toContainText('Tassigny');
  // The first press closes just the suggestions; the form and the typed street stay.
  await pressBack();
  await expect(list).toBeHidden();
  await expect(street).toHaveValue('12 avenue du mar');

  await code.fill('4400');
  await expect(list).toContainText('Nantes');
  // As the "next" of a phone's keyboard does, without a key or a tap that the page would hear of.
  await street.focus();
  await expect(list).toHaveText(/Tassigny/);

  // Two things are open here, the list and the form beneath it, so it takes two presses to hide
  // the street field.
  await pressBack();
  await pressBack();
  await expect(street).toBeHidden();

  await app.goTo(CONTRIBUTION);
  await app.press('Obtenir mon abondement');
  const shortcut = page.getByRole('button', { name: 'Je fais un versement' });
  await expect(shortcut).toBeVisible();
  // The menu of shortcuts counts as open too: back closes it and stays on the page.
  await pressBack();
  await expect(shortcut).toBeHidden();
  await expect(page).toHaveURL(CONTRIBUTION);
});

test('the browser’s back button after a logout leaves the next sign-in undisturbed', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo('/funds');
  await app.logOut();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  // Goes back into the session that has ended. The notice this brings is dismissed, and must not
  // come up again after the next sign-in.
  await page.goBack();
  await app.press('J’ai compris');
  await app.press(/mot de passe/i);
  await app.signIn('camille');
  await app.isAtHomeOf(CAMILLE);
  await expect(app.notice).toBeHidden();
});

test('the browser’s back button closes a dialog, which is not in the top layer, and skips no page', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo('/funds');
  await page.getByText('Voir la fiche du fonds').first().click();
  const sheet = page.locator('app-fund-dialog');
  await expect(sheet).toBeVisible();
  await expect(page.locator(':popover-open'), 'would cover the waiting overlay').toHaveCount(0);
  // The first step back is used up by the sheet. The second, below, must reach home at once, so
  // the sheet may leave no extra entry in the history.
  await page.goBack();
  await expect(sheet).toBeHidden();
  await expect(page).toHaveURL('/funds');
  await page.goBack();
  await expect(page).toHaveURL('/saving');
});

test('back closes no notice that the waiting overlay covers', async ({ app, page }) => {
  await app.enter();
  await app.publish('OPEN_EVENT');
  await expect(page.locator('app-page-spinner dialog')).toBeVisible();
  await app.publish('NOTIFICATION', { content: 'Bonjour', action: 'DEFAULT' });
  // Playwright calls an element visible even when another one covers it, so this holds under the
  // overlay.
  await expect(app.notice).toBeVisible();
  // Pressed while the overlay is up, when the employee cannot read the notice. It must still be
  // there once the overlay closes, and only the next press may close it.
  await page.evaluate(() => window.simulatedPhone?.pressBack());
  await app.publish('CLOSE_EVENT');
  await expect(app.notice).toContainText('Bonjour');
  await page.evaluate(() => window.simulatedPhone?.pressBack());
  await expect(app.notice).toBeHidden();
});
