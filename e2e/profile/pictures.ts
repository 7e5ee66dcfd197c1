import { expect, test } from '../support';

test('subscriptions', async ({ app, page }) => {
  const load = app.api('employee.preferences', 'GET');
  await app.enter();
  await load.fail(500, { times: 1 });
  const answer = await load.hold();
  await app.goTo('/profile/subscriptions');
  await answer.reached;
  await app.picture('subscriptions-loading');
  answer.release();
  await app.press('J’ai compris');
  await app.picture('subscriptions-failed');

  await app.press('Réessayer');
  await page.locator('app-checkbox').last().click();
  await app.picture('subscriptions');
  await app.press('Enregistrer mes choix');
  await expect(page.getByText('Vos choix sont enregistrés.')).toBeVisible();
  await app.picture('subscriptions-saved');
});
