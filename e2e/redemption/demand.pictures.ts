/*
 * Takes the pictures of a withdrawal: the main road to its ending, the choice between two
 * managers, and the home page when something stands in the way. The steps come from the road
 * helpers, and each test enters as the employee whose account leads to its screen.
 */
import { expect, HUGO, INES, LUCIE, test } from '../support';
import { choosePart, openRedemption, openRedemptionHome, startAvailable, submitRecap } from './road';

test('the main road', async ({ app, page }) => {
  // This road crosses many screens in one test, so it gets 100 seconds.
  test.setTimeout(100_000);
  await app.enter();
  await openRedemptionHome(app);
  await app.press(/^Disponible/);
  await app.picture('home');
  await startAvailable(app);
  await app.picture('choice');
  await choosePart(app);
  await app.picture('mode-choice');
  // The part was chosen for its picture alone. The demand itself is made for the total.
  await page.goBack();
  await app.press('Toute mon épargne disponible');
  await app.picture('recap');
  await submitRecap(app);
  await app.picture('ending');
});

test('two managers', async ({ app, page }) => {
  await app.enter(INES);
  await openRedemption(app);
  await page.getByText('Modifier ma demande').click();
  await app.press(/^Mon épargne disponible/);
  await expect(page.locator('app-redemption-manager-choice-component')).toBeVisible();
  await app.picture('manager-choice');
});

test('an opposition', async ({ app }) => {
  await app.enter(HUGO);
  await openRedemptionHome(app);
  await app.picture('home-without-cards');
});

test('no way to be paid', async ({ app }) => {
  await app.enter(LUCIE);
  await openRedemptionHome(app);
  await app.press(/^Mon épargne bloquée/);
  await expect(app.notice).toBeVisible();
  await app.picture('home-missing-details');
});
