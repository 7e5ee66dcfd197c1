/*
 * Takes the pictures of the placement steps, by single amount, by fund and by origin, and of the
 * detailed recap. Each test walks to its step with the shared helpers and fills in amounts, so
 * that the pictures show pages in use. Between two steps, `isAt` waits for the former page to go,
 * which keeps it out of the picture and out of the locators' reach.
 */
import { expect, test } from '../support';
import { amountField, askButton, fundCard, isAt, openPlacement, placeCards, selectAll } from './placement';
import { openBlockedChoice } from './release';
import { answerExclusion, choosePart } from './road';

test('one amount', async ({ app }) => {
  await app.enter();
  await openPlacement(app, 'Un seul montant');
  await amountField(app).fill('300');
  await app.picture('place-simple');
});

test('fund by fund', async ({ app, page }) => {
  await app.enter();
  await openPlacement(app, 'Fonds par fonds');
  await isAt(app, 'product');
  await app.press(/^PEE /);
  await isAt(app, 'fund');
  await fundCard(app, 'Équilibre').getByLabel('Montant à retirer').fill('120,5');
  await app.picture('place-funds');
  await app.press('Ajouter des valeurs planchers');
  const floorValue = fundCard(app, 'Corvane').getByLabel('Valeur plancher');
  await floorValue.fill('999');
  // Leaves the field, so that the page treats the value as a finished entry before the picture is
  // taken.
  await floorValue.blur();
  await fundCard(app, 'Corvane').getByLabel('Parts à retirer').fill('9999');
  await app.picture('place-floor-value');
  await app.press(/^Les valeurs planchers/);
  await page.getByText('Comprendre la valeur plancher').click();
  await expect(app.heading('Combien de temps')).toBeVisible();
  await app.picture('place-floor-value-about');
  await app.press('Retour');
  await isAt(app, 'fund');
  // Asks for the whole plan before validating it, so the list of plans is pictured with a choice
  // on its card.
  await selectAll(app);
  await askButton(app).click();
  await isAt(app, 'product');
  await app.picture('place-plans');
});

test('the recap of one fund', async ({ app, page }) => {
  await app.enter();
  await openPlacement(app, 'Fonds par fonds');
  await app.press(/^PEE /);
  await isAt(app, 'fund');
  await fundCard(app, 'Équilibre').getByLabel('Montant à retirer').fill('120,5');
  await askButton(app).click();
  // The two presses use the same locator on two pages: the first validates the funds and returns
  // to the plans, the second goes on to the recap. Without this wait, the second could hit the
  // page that is being left.
  await isAt(app, 'product');
  await askButton(app).click();
  await page.locator('app-redemption-recap-amount').getByRole('button').click();
  await app.picture('recap-detailed');
});

test('by origin', async ({ app }) => {
  await app.enter();
  await openBlockedChoice(app);
  await answerExclusion(app, 'include');
  await choosePart(app, 'Fonds par fonds');
  await isAt(app, 'product');
  await placeCards(app)
    .filter({ hasText: /^\s*PER/ })
    .first()
    .click();
  await isAt(app, 'origin');
  await selectAll(app);
  await app.picture('place-origins');
});
