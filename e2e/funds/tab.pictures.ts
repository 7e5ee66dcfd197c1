/*
 * Takes pictures of the funds tab while its products load, which the held answer prolongs, then
 * with its cards, and with the filter open.
 */
import { expect, test } from '../support';

test('funds tab', async ({ app, page }) => {
  const answer = await app.api('saving.availableProducts').hold();
  await app.enter();
  await app.goTo('/funds');
  await answer.reached;
  await app.picture('tab-loading');
  answer.release();
  await expect(page.locator('app-investment-option').first()).toBeVisible();
  await app.picture('tab');
  await app.press('Fonds affichés');
  await app.picture('tab-filter');
});
