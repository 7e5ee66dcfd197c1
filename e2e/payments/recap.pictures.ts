/*
 * Takes pictures of the recap, closed and open, and of the endings of a withdrawal and a card
 * payment. The withdrawal spreads its money over two plans so that the recap has several lines.
 */
import { expect, test } from '../support';
import { confirmAmounts, FUND, openPayments, payOnce, placeAmounts, PLAN, startOneTime } from './amounts';
import { chooseMode, openSavedCards, SAVED_MANDATE, validateRecap } from './means';

test('recap and ending of a withdrawal', async ({ app, page }) => {
  test.slow();
  await app.enter();
  await openPayments(app);
  await startOneTime(app);
  // 200 and 100 here and 200 in the next plan make a total of 500.
  await placeAmounts(app, PLAN.pee, { [FUND.money]: 200, [FUND.shares]: 100 });
  await placeAmounts(app, PLAN.per, { [FUND.money]: 200 });
  await confirmAmounts(app);
  // The retirement plan brings a tax question, which has no answer yet and stands before the
  // payment mode.
  await page.getByText('Non, je ne le déduis pas').click();
  await app.press('Continuer');
  await chooseMode(app, SAVED_MANDATE);
  await app.picture('recap');
  await app.press('Total de votre versement');
  await app.picture('recap-open');
  await validateRecap(app);
  await expect(app.heading('Versement enregistré')).toBeVisible();
  await app.picture('ending');
});

test('ending of a card payment', async ({ app, page }) => {
  await app.enter();
  await payOnce(app, 100);
  await openSavedCards(app);
  await app.press('X0055');
  await expect(page.getByText('Merci, votre versement')).toBeVisible();
  await app.picture('ending-card');
});
