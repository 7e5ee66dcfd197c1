/*
 * Checks the documents page at two widths: cards with search and further loading on a phone, a
 * sorted table with pages on a tablet. Both tests count the requests recorded for the same route,
 * which tells when the page asks again and when it works with what it has.
 */
import { expect, test } from '../support';

test('on a phone: search, load more, choose a period, download, and come back', async ({ app, page }) => {
  const cards = page.locator('app-document-card');
  const period = page.getByRole('button', { name: 'Période' });
  const search = page.getByLabel('Rechercher');
  const route = app.api('transaction.documents');
  await app.enter();
  await app.goTo('/documents');
  await expect(cards).toHaveCount(5);
  await app.isReadable();
  await app.fitsLargeText();

  await period.click();
  await app.press('5 dernières années');
  // The first request came with the page, the second comes with the new period. It is polled
  // because it may leave a moment after the press.
  await expect.poll(() => route.requests.length).toBe(2);
  // The capitals and the outer blanks must not spoil the search: ten cards are still expected
  // after loading more.
  await search.fill(' VELMORA ');
  await app.press('Afficher plus');
  await expect(cards).toHaveCount(10);
  await search.fill('versement');
  await app.press('Afficher plus');
  await expect.poll(() => route.requests.length).toBe(4);
  // A count of zero also holds for an empty or unfinished list, so the fourth answer has to be in
  // before the cards are checked.
  await expect(page.locator('app-page-spinner dialog')).toBeHidden();
  await expect(cards.filter({ hasNotText: 'versement' })).toHaveCount(0);
  await search.fill('introuvable');
  await expect(page.getByText('Aucun document à afficher')).toBeVisible();

  await search.fill('relevé');
  await cards.first().getByRole('button').click();
  // Sorted, because the order in which the two files are handed over does not matter here.
  const files = () =>
    page.evaluate(() => window.simulatedPhone?.handedOver.files.map(({ path }) => path).sort());
  await expect.poll(files).toEqual(['relevé_annuel.pdf', 'relevé_annuel_notice.pdf']);

  await app.press('Retour');
  await expect(page).toHaveURL('/saving');
  await app.goTo('/documents');
  await expect(period).toContainText('12 derniers mois');
  await expect.poll(() => route.requests.length).toBe(5);
  // Index 4 is the fifth request. Its address equals the first one, so the longer period of the
  // earlier visit is not sent again.
  expect(route.requests[4]?.url()).toBe(route.requests[0]?.url());
  await expect(cards).toHaveCount(5);
});

test('on a tablet: sort, go to page 2 and back without a new call, then turn to a phone', async ({
  app,
  page,
}) => {
  const rows = page.locator('app-document-table tbody tr');
  const route = app.api('transaction.documents');
  await page.setViewportSize({ width: 820, height: 1100 });
  await app.enter();
  await app.goTo('/documents');
  await expect(rows.first()).toBeVisible();
  await app.press('Période');
  await app.press('5 dernières années');
  // Pressed twice on purpose: the first row expected below is the one after the second change of
  // order.
  await app.press('Documents (20)');
  await app.press('Documents (20)');
  await expect(rows.first()).toContainText('Relevé annuel');
  await expect(
    rows.filter({ hasText: 'Avis de transfert' }).locator('td:first-child:not(:has(button))'),
  ).toBeVisible();
  await app.isReadable();

  // This reads the rows at once, without waiting, so the expectations above must have settled the
  // table.
  const firstPage = await rows.allTextContents();
  await app.press(/page 2/i);
  // Without this wait, the comparison after the return to page 1 could pass on rows that had never
  // changed.
  await expect(rows).not.toHaveText(firstPage);
  await app.press(/page 1/i);
  await expect(rows).toHaveText(firstPage);
  expect(route.requests).toHaveLength(3);

  await page.setViewportSize({ width: 390, height: 844 });
  await expect(page.locator('app-document-card')).toHaveCount(5);
});
