/*
 * Takes pictures of the address forms in their notable states: errors, filled in, letter
 * announced, change pending, and tax address same as postal. The tests reach those states by real
 * entries, and wait for a telling element where a page has to load before its picture is taken.
 */
import { expect, HUGO, LUCIE, test } from '../support';
import { confirmCode } from './identity-code';
import { card, DETAILS, edit, field, toggleSameAddress, validateButton } from './address-steps';

test('postal address', async ({ app, page }) => {
  await app.enter(LUCIE);
  await app.goTo(DETAILS);
  await expect(card(page, 'Naissance')).toBeVisible();
  await app.picture('personal-details');
  await edit(app, 'Adresse postale');
  await field(page, 'Code postal').fill('440');
  await field(page, 'Ville').fill('');
  // A click on the heading takes the focus out of the town field, so that the errors of the
  // unfinished entries can show.
  await app.heading('Adresse postale').last().click();
  await app.picture('postal-address-errors');
  await field(page, 'Code postal').fill('');
  await field(page, 'Numéro et rue').fill('12 rue');
  // Choosing the suggestion completes the address, which lets the form be sent below.
  await page.getByRole('option', { name: 'Oberkampf' }).click();
  await app.picture('postal-address');
  await validateButton(page).click();
  await confirmCode(app);
  await expect(app.heading('Un courrier va vous parvenir')).toBeVisible();
  await app.picture('postal-address-ending');
});

test('pending change, tax address and periodic control', async ({ app, page }) => {
  await app.enter(HUGO);
  await app.goTo(DETAILS);
  await expect(card(page, 'Naissance')).toBeVisible();
  await app.picture('personal-details-pending');
  await app.press('Annuler ma demande');
  await app.picture('postal-address-cancel');
  await app.press('Garder ma demande');
  await edit(app, 'Adresse fiscale');
  await expect(field(page, 'Ville')).toBeVisible();
  await app.picture('tax-address');
  await toggleSameAddress(page);
  await app.picture('tax-address-same');
  await app.goTo('/profile/periodic-control');
  // Waits for the five cards, so that the picture does not catch a half-loaded page.
  await expect(page.getByTestId('card')).toHaveCount(5);
  await app.picture('periodic-control');
});
