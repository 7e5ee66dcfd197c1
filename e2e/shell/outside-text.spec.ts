/*
 * Checks that a link to another site opens in a page of its own while the app stays at `/saving`,
 * for a link in a published notice and for a bare anchor. Requests to that site are answered
 * locally before each test.
 */
import { expect, test } from '../support';

const SITE = 'https://site.example/';

test.beforeEach(async ({ app, context }) => {
  await context.route(`${SITE}**`, (route) => route.fulfill({ contentType: 'text/html', body: 'A site' }));
  await app.enter();
});

test('a link of a notice opens outside the app, by keyboard too, and covers nothing', async ({
  app,
  page,
  context,
}) => {
  // The link brings its own target and classes, which could lay it over the whole app if they took
  // effect.
  const content = `Lire <a href="${SITE}" target="_top" class="fixed inset-0 button">le guide</a>`;
  await app.publish('NOTIFICATION', { content, action: 'DEFAULT' });
  const link = app.notice.getByRole('link', { name: 'le guide' });
  await expect(link).toHaveCSS('position', 'static');
  await expect(link).not.toHaveAttribute('href');

  // The wait starts together with the key press; started afterwards, it could miss the new page.
  const [tab] = await Promise.all([context.waitForEvent('page'), link.press('Enter')]);
  await expect(tab).toHaveURL(SITE);
  expect(await tab.evaluate(() => window.opener === null)).toBe(true);
  await app.press('J’ai compris');
  await expect(page).toHaveURL('/saving');
});

test('an ordinary link to another site leaves the app where it is', async ({ page, context }) => {
  const [tab] = await Promise.all([
    context.waitForEvent('page'),
    page.evaluate(
      (href) => document.body.appendChild(Object.assign(document.createElement('a'), { href })).click(),
      SITE,
    ),
  ]);
  await expect(tab).toHaveURL(SITE);
  await expect(page).toHaveURL('/saving');
});
