/*
 * Checks the history list itself: its filters, its failures, the return from an operation and the
 * messages that stand above it or close it. Counts are compared with the cards on screen or with
 * an earlier count, not with fixed numbers, so the tests bear changes in the sample operations.
 * The recorded requests tell whether the list was loaded again.
 */
import { expect, INES, NOE, test } from '../support';
import { cardsOf, chooseFilter, HISTORY, openHistory, openTransaction } from './history-list';

const UNAVAILABLE = 'Page indisponible';

test('the history is filtered by type, year and state, and keeps its filters', async ({ app, page }) => {
  const years = page.locator('app-transaction-history-container').getByRole('heading', { level: 2 });
  const count = page.locator('app-transaction-history-container').getByRole('status');
  // The announced count and the cards are read at two moments, so both are read again until they
  // agree. The space before the number keeps 12 from matching the end of 112.
  const expectCountOfCards = () =>
    expect(async () => expect(await count.innerText()).toMatch(` ${await cardsOf(app).count()}`)).toPass();
  const lastYear = String(new Date().getFullYear() - 1);

  await app.enter();
  await openHistory(app);
  await expectCountOfCards();
  const all = await cardsOf(app).count();
  // The year is taken from the last four characters of each heading.
  const listed = (await years.allInnerTexts()).map((text) => Number(text.slice(-4)));
  expect(listed.length).toBeGreaterThan(4);
  // A copy is sorted, because sorting works in place and the list would otherwise be compared with
  // itself.
  expect(listed).toEqual([...listed].sort((a, b) => b - a));
  await expect(cardsOf(app, /^Dividendes/), 'an amount of 0').toHaveCount(0);

  await chooseFilter(app, 'Type', 'Dividendes');
  await chooseFilter(app, 'Année', lastYear);
  await expect(years).toHaveText([new RegExp(lastYear)]);
  await expect(cardsOf(app).filter({ hasNotText: /dividendes/i })).toHaveCount(0);
  await expectCountOfCards();
  await app.isReadable();
  await app.fitsLargeText();

  await app.press('Épargne');
  await app.goTo(HISTORY);
  await expect(page.getByRole('button', { name: `Année, ${lastYear}` })).toBeVisible();
  await app.press('Type, Dividendes');
  // With a type and a year set, the dialog offers only these two entries.
  await expect(page.getByRole('dialog').getByRole('listitem')).toHaveText([/Tous les types/, /Dividendes/]);
  await page.getByRole('button', { name: 'Dividendes', exact: true }).click();

  await chooseFilter(app, 'Statut', 'En cours');
  await expect(count).toHaveText('Aucune opération ne correspond à ces filtres.');
  // The year filter has dropped back to its bare label, which is why only the state and the type
  // are cleared below.
  await expect(page.getByRole('button', { name: 'Année', exact: true })).toBeVisible();

  await chooseFilter(app, 'Statut', 'Toutes les opérations');
  await chooseFilter(app, 'Type', 'Tous les types');
  // The full count from the start proves that no filter is left.
  await expect(cardsOf(app)).toHaveCount(all);
});

test('a failed list goes back with a notice, unless the page was left', async ({ app, page }) => {
  const transactions = app.api('transaction.transactions');
  await app.enter();
  await transactions.fail();
  await app.goTo(HISTORY);
  await expect(app.notice).toContainText(UNAVAILABLE);
  await expect(page).toHaveURL('/saving');
  await app.notice.getByRole('button').click();

  const held = await transactions.hold();
  await app.goTo(HISTORY);
  // The request must be under way before the page is left, or there would be no late answer to
  // ignore.
  await held.reached;
  await app.goTo('/documents');
  held.release();
  // Waiting for a card first gives the late answer time to arrive; checked right after the
  // release, the absence of a notice would prove little.
  await expect(page.locator('app-document-card').first()).toBeVisible();
  await expect(app.notice).toBeHidden();
});

test('coming back from an operation shows the list at the same place', async ({ app, page }) => {
  await app.enter();
  await openHistory(app);
  // Compared at the end: an unchanged number means the list was kept and not asked for again.
  const asked = app.api('transaction.transactions').requests.length;

  await openTransaction(app, 'Ajustement de parts');
  await expect(page).toHaveURL('/operation/history/units-adjustment');
  await expect(page.locator('app-transaction-history')).toBeHidden();
  await app.press(/^Retour$/);
  await expect(page).toHaveURL(HISTORY);
  // The card that was opened is in view without scrolling, so the position was kept as well.
  await expect(cardsOf(app, 'Ajustement de parts')).toBeInViewport();
  expect(app.api('transaction.transactions').requests).toHaveLength(asked);
});

test('messages stand folded above the list', async ({ app, page }) => {
  const messages = page.locator('app-history-frame app-alerts:visible');
  await app.enter(INES);
  await openHistory(app);
  await expect(messages).toHaveCount(2);
  // Folded means that the text is not visible, though the message itself is counted above.
  await expect(page.getByText('demandez-nous une copie')).toBeHidden();
  await expect(page.getByText('Pour votre contrat géré par')).toHaveCount(2);
});

test('a blocking message closes the history', async ({ app, page }) => {
  await app.enter(NOE);
  // The history is asked for by a link from outside, and the message must still stand in its
  // place.
  await app.publish('EXTERNAL_LINKS_NAVIGATE', 'SC_EP_OP_HIS');
  await expect(page.getByText('Votre historique se prépare')).toBeVisible();
  await expect(page.locator('app-transaction-history')).toHaveCount(0);
});
