/*
 * Takes pictures of the payment mode, the mandate pages and the saved cards. Both tests pay 100 up
 * to the mode and then walk through the pages, with a picture at each stop.
 */
import { expect, test } from '../support';
import { payOnce } from './amounts';
import { choice, chooseMode, fillMandate, IBAN, NEW_MANDATE, openCardForm, openSavedCards } from './means';

test('payment mode and mandate', async ({ app, page }) => {
  test.slow();
  await app.enter();
  await payOnce(app, 100);
  await choice(page, 'Carte bancaire').click();
  await app.picture('mode');
  await app.press('Quand mon argent');
  // The heading shows that the calendar has opened; without this wait the picture could still show
  // the mode page.
  await expect(app.heading('Par prélèvement')).toBeVisible();
  await app.picture('calendar');
  await app.press('Retour');
  await chooseMode(app, NEW_MANDATE);
  await app.picture('mandate-form');
  await fillMandate(app, IBAN);
  await app.picture('mandate-recap');
});

test('cards', async ({ app, page }) => {
  test.slow();
  await app.enter();
  await payOnce(app, 100);
  await openSavedCards(app);
  await openCardForm(app);
  await app.picture('card-form');
  await app.press('Retour');
  // The form must be gone before the picture, or it could still cover the cards.
  await expect(page.locator('app-bank-card-payment')).toHaveCount(0);
  await app.picture('card-selection');
  await app.press('Gérer mes cartes');
  await choice(page, '0018').click();
  await app.picture('card-management');
  await app.press('Supprimer 1 carte');
  await expect(app.notice).toBeVisible();
  await app.picture('card-deletion');
});
