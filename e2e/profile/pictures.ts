/*
 * Walks through the profile pages and takes a named picture of their states. The three tests stand
 * alone: one with a finger sensor, one for a person with warnings, one that holds and fails a load
 * to catch states that pass quickly. An expectation placed before a picture waits for the new
 * page, so that the former one is not pictured.
 */
import { expect, LUCIE, test } from '../support';

test('home, security and rescue e-mail', async ({ app, page }) => {
  // Without a sensor the security page has no line for finger or face sign-in, and the press on it
  // below would find nothing.
  await app.enter(undefined, 'sensor=finger');
  await app.goTo('/profile');
  await expect(app.heading(/^Camille /)).toBeVisible();
  await app.picture('home');
  await app.press('Comment mes informations sont utilisées');
  await expect(app.heading('Vos droits')).toBeVisible();
  await app.picture('charter');
  await app.press('J’ai compris');
  await app.press('Connexion et sécurité');
  await app.press('Modifier : Connexion par empreinte ou visage');
  await expect(page.getByRole('switch')).toBeVisible();
  await app.picture('security-settings');
  await app.press('Retour');
  await app.press('Modifier : E-mail de secours');
  await expect(page.getByTestId('rescueEmail')).toBeVisible();
  await app.picture('rescue-email');
  await app.press('Supprimer mon e-mail de secours');
  await app.picture('rescue-email-delete');
  await app.press('Supprimer l’adresse');
  await expect(page.getByText('est supprimé.')).toBeVisible();
  await app.picture('security');
});

test('home and security with warnings', async ({ app, page }) => {
  await app.enter(LUCIE);
  await app.goTo('/profile');
  await expect(app.heading(/^Lucie /)).toBeVisible();
  await app.picture('home-warnings');
  await app.press('Connexion et sécurité');
  await expect(page.getByText('Saisir mon code')).toBeVisible();
  await app.picture('security-warnings');
  await app.goTo('/profile/update-rescue-mail-login');
  await page.getByTestId('rescueEmail').fill('lucie@exemple');
  await page.getByTestId('confirmEmail').focus();
  await app.picture('rescue-email-step');
});

test('subscriptions', async ({ app, page }) => {
  const load = app.api('employee.preferences', 'GET');
  await app.enter();
  await load.fail(500, { times: 1 });
  const answer = await load.hold();
  await app.goTo('/profile/subscriptions');
  // The request must have arrived, or the picture could precede the loading state. Its answer,
  // held until the release, is the failure set above.
  await answer.reached;
  await app.picture('subscriptions-loading');
  answer.release();
  await app.press('J’ai compris');
  await app.picture('subscriptions-failed');

  await app.press('Réessayer');
  // The save button stays disabled until a choice differs from the loaded ones.
  await page.locator('app-checkbox').last().click();
  await app.picture('subscriptions');
  await app.press('Enregistrer mes choix');
  await expect(page.getByText('Vos choix sont enregistrés.')).toBeVisible();
  await app.picture('subscriptions-saved');
});
