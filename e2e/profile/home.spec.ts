/*
 * Checks the profile's start page: its links, the warning on a section with missing details, and a
 * feature closed by a message. The simulated record is switched before entering, so that the app
 * starts with the state in question.
 */
import { expect, test } from '../support';

const MISSING = 'Certaines informations manquent';

test('the profile names the employee and leads to its sections and the charter', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/profile');
  await expect(app.heading(/^Camille /)).toBeVisible();
  await expect(page.getByText(MISSING)).toBeHidden();
  await app.press('Mes abonnements');
  await expect(page).toHaveURL('/profile/subscriptions');
  await app.press('Retour');

  await app.press('Comment mes informations sont utilisées');
  await expect(app.heading('Vos droits')).toBeVisible();
  await app.isReadable();
  await app.press('J’ai compris');
  await expect(page).toHaveURL('/profile');
});

test('a card warns until what it misses is given', async ({ app, page }) => {
  await app.switchKeeper('noMobileNumber');
  await app.enter();
  await app.goTo('/profile');
  await expect(page.getByText(MISSING)).toBeVisible();
  await app.isReadable();
  await app.fitsLargeText();

  // The warning is part of the button's accessible name, so this press also proves that the card
  // is marked.
  await app.press('Connexion et sécurité À vérifier');
  await expect(page.getByText('Ajoutez votre numéro')).toBeVisible();
  await app.press('Modifier : Mobile personnel');
  // The number is changed in the identity pages, and the app must show it afterwards without a new
  // sign-in.
  await app.identity.getByLabel('Nouveau numéro').fill('07 11 22 33 44');
  await app.identity.getByRole('button', { name: 'Changer le numéro' }).click();
  await expect(page.getByText('0711223344')).toBeVisible();
  await expect(page).toHaveURL('/profile/connection-and-security-details');

  await app.press('Retour');
  // The exact name excludes the 'À vérifier' seen before, so a card that still warns would not
  // match.
  await expect(page.getByRole('button', { name: 'Connexion et sécurité', exact: true })).toBeVisible();
  await expect(page.getByText(MISSING)).toBeHidden();
});

test('a feature closed by a blocking message leads to that message', async ({ app, page }) => {
  await app.switchKeeper('blocksEP_OP_ADRMAILRECUP');
  await app.enter();
  await app.goTo('/profile/connection-and-security-details');
  // The press leads to the page of the blocking message in place of the form for the rescue
  // address.
  await app.press('Modifier : E-mail de secours');
  await expect(page).toHaveURL(/saving\/blocking-messages/);
  await expect(page.getByText('Nous mettons ce service à jour.')).toBeVisible();
});
