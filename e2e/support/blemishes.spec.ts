/*
 * Plants faulty or harmless HTML in the home page that `enter` has opened, then lets the page's
 * own timer or `inspect` judge it. What they find gathers in `app.blemishes.found`.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '.';

const show = (page: Page, html: string): Promise<void> =>
  page.locator('app-saving-dashboard-page main').evaluate((main, html) => void (main.innerHTML = html), html);

const BLEMISHES = [
  ['<p>Voir page.funds.list.title</p>', 'page.funds.list.title'],
  ['<button aria-label="component.common.close">×</button>', 'component.common.close'],
  ['<p>Bonjour undefined</p>', 'undefined'],
  ['<input value="NaN €">', 'NaN'],
  ['<p>[object Object]</p>', '[object Object]'],
  ['<p>Avant le {{ date }}</p>', '{{ date }}'],
  ['<p style="width: 500px">Trop large</p>', 'scrolls sideways in <main> at 390 px'],
] as const;

test('every kind of blemish is found', async ({ app, page }) => {
  await app.enter();
  await show(page, BLEMISHES.map(([html]) => html).join(''));
  // The set keeps its order of insertion, texts in document order and then scrolls, so the wide
  // paragraph must stay last in `BLEMISHES`.
  await expect
    .poll(() => [...app.blemishes.found])
    .toEqual(BLEMISHES.map(([, words]) => expect.stringContaining(words)));
  // Leaving comes first: the page's timer could fill the set again after `clear`.
  await page.goto('/__keeper');
  app.blemishes.found.clear();
});

test('expected to fail: a journey that has passed a blemish', async ({ app, page }) => {
  await app.enter();
  await show(page, '<p>NaN €</p>');
  await expect.poll(() => app.blemishes.found.size).toBe(1);
  await page.goto('/__keeper');
  // Comes last, so that a failure of the steps above still counts as one.
  test.fail();
});

test('addresses, hidden texts, wide tables and a page that still loads raise no alarm', async ({
  app,
  page,
}) => {
  await app.enter();
  await page.route('/late', () => undefined);
  await page.evaluate(() => void fetch('/late').catch(() => null));
  await show(page, '<p>undefined</p>');
  // The unanswered request keeps `findBlemishes` undefined: all 20 attempts pass without a
  // sighting, and nothing is added.
  await app.blemishes.inspect();
  await page.goto('/__keeper');
  await app.tellKeeper('reset');

  await app.enter();
  await show(
    page,
    `<p>page.jean.luc@exemple.fr, https://exemple.fr/page.fr.html, en bas de la page. Nantes.</p>
     <p hidden>undefined</p>
     <div style="overflow-x: auto"><p style="width: 900px">Un tableau</p></div>`,
  );
});
