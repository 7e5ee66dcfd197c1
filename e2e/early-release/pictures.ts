/*
 * Takes a picture of the list of reasons and of one reason, each after an element of its page has
 * appeared.
 */
import { expect, test } from '../support';

test('the reasons, and one of them', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/early-release');
  await expect(page.locator('app-early-release').first()).toBeVisible();
  await app.picture('reasons');
  await app.press(/Résidence principale/);
  await expect(page.locator('app-document')).toBeVisible();
  await app.picture('reason');
});
