/*
 * Checks the recap as the last gate before the money moves: its box, its errors, a double press,
 * and what back does once the payment has ended. One test pays by card and the other by a saved
 * mandate, and both finish on the savings page.
 */
import { homeCardOf } from '../employer-contribution/contribution';
import { expect, INES, test } from '../support';
import { payOnce, step } from './amounts';
import { choice, chooseMode, dismiss, payByNewCard, SAVED_MANDATE, VALIDATE, validateRecap } from './means';

test('the recap refuses until its box is ticked, and no way back leads to it after the ending', async ({
  app,
  page,
}) => {
  await app.enter(INES);
  await payOnce(app, 1700);
  await chooseMode(app, 'Carte bancaire');
  // Pressed on purpose without the tick: the recap must point to the box and stay where it is.
  await app.press(VALIDATE);
  await expect(page.getByText('pour valider votre versement')).toBeInViewport();
  await expect(page).toHaveURL(step('recap'));
  await choice(page, 'Je certifie').click();
  await expect(page.getByText('pour valider votre versement')).toHaveCount(0);
  await app.press('Total de votre versement');
  await app.isReadable();
  await app.fitsLargeText();

  await app.press(VALIDATE);
  // From this recap the card form opens directly, with no list of saved cards between, so
  // openSavedCards would not fit here.
  await payByNewCard(app);
  await expect(page.locator('app-investment-ending')).toContainText('@');
  await app.isReadable();
  await page.goBack();
  // The browser's back skips the whole payment; a return to the recap would invite a second one.
  await expect(page).toHaveURL('/saving');
  expect(await page.evaluate(() => window.pageStack?.pages.length)).toBe(1);
  await expect(homeCardOf(app)).toContainText('obtenu tout votre abondement');
  await expect(page.getByText('Profitez de l’abondement')).toHaveCount(0);
});

test('a refused withdrawal stays on the recap; the next, pressed twice, is sent once', async ({
  app,
  page,
}) => {
  const demands = app.api('investment.withdrawalInvestmentDemands', 'POST');
  await app.enter();
  await payOnce(app, 150);
  await chooseMode(app, SAVED_MANDATE);
  await app.press('Quand mon argent');
  await expect(page.locator('app-forcast-calendar')).toContainText('Par prélèvement');
  // The mandate is already chosen, so the calendar must leave out the dates for cards.
  await expect(page.locator('app-forcast-calendar')).not.toContainText('Par carte');
  await app.press('Retour');

  await demands.fail(500, { times: 1 });
  await validateRecap(app);
  await dismiss(app, 'Un imprévu');
  // The tick outlives the refusal, so the retry presses the button alone: validateRecap would
  // clear the box.
  await expect(choice(page, 'Je certifie').getByRole('checkbox')).toBeChecked();
  await app.sendWithoutScripts(async () => {
    await page.getByRole('button', { name: VALIDATE }).dblclick();
    await expect(page.locator('app-investment-ending')).toContainText(/Versement enregistré.*150,00\s€/);
  });
  // One request is the refused one, and the double press adds one more, not two.
  expect(demands.requests).toHaveLength(2);
  await app.fitsLargeText();
  await app.press('Fermer');
  await expect(page).toHaveURL('/saving');
});
