/*
 * Walks through the sign-in, the first-time tour and the side menu, and takes named pictures on
 * the way. The order matters: closing the identity page brings up the notice, and the choices are
 * pictured once that is dismissed.
 */
import { expect, test } from '../support';

test('sign-in', async ({ app }) => {
  await app.open();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  await app.picture('identity-service');
  await app.press('Fermer');
  await expect(app.notice).toBeVisible();
  await app.picture('notice');
  await app.press('J’ai compris');
  await app.picture('sign-in');
});

test('first sign-in', async ({ app }) => {
  await app.open();
  await app.signIn('camille');
  await expect(app.heading('Associer mon compte à cet appareil')).toBeVisible();
  await app.picture('biometric-offer');
  await app.press('Plus tard');
  for (const step of [1, 2, 3, 4]) {
    await app.press(`Étape ${step} sur 4`);
    await app.picture(`onboarding-${step}`);
  }
});

test('side menu', async ({ app, page }) => {
  await app.enter();
  await app.press('Plus');
  // A ratio of 1 waits until the button is wholly in the viewport, so that the picture doesn't
  // show a half-open menu.
  await expect(page.getByRole('button', { name: 'Se déconnecter' })).toBeInViewport({ ratio: 1 });
  await app.picture('side-menu');
});
