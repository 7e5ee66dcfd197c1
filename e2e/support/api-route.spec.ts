/*
 * Takes one route through failure, repair and a held answer. While the answer is held the app must
 * stay on the login; releasing it leads home.
 */
import { CAMILLE, expect, test } from '.';

test('a route can fail, be mended, hold its answer and count its requests', async ({ app, page }) => {
  const record = app.api('employee.getUserData', 'GET');
  await record.fail(503);
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.signIn(CAMILLE.name);
  await expect(app.notice).toContainText('Un imprévu est survenu');

  await record.mend();
  const held = await record.hold();
  await page.context().clearCookies({ name: 'keeper-session' });
  await app.open();
  await app.signIn(CAMILLE.name);
  await held.reached;
  await expect(page).toHaveURL('/login');
  held.release();
  await app.isAtHomeOf(CAMILLE);
  // One request failed and one was held; both count.
  expect(record.requests).toHaveLength(2);
});
