/*
 * Checks what the operations tab offers to employees with different rights and what its history
 * entry does when the history is full, empty or failing. The tests change the transactions route
 * around openOperations and then press the entry, which asks for the transactions before it opens
 * the list. The last test reaches the same history from home.
 */
import { cardsOf, HISTORY } from '../history/history-list';
import { PAYMENTS_HOME } from '../payments/amounts';
import { BRUNO, expect, HUGO, NOE, test } from '../support';
import { menuOf, openOperations } from './tab';

const HISTORY_ENTRY = /^Historique de mes opérations/;
const COUNTED = /\d+ opérations/;

test('the tab leads to the payments and, once for two taps, to the history', async ({ app, page }) => {
  await app.enter();
  await openOperations(app);
  // Given a list, toContainText wants these texts in this order but accepts further entries
  // between them.
  await expect(menuOf(app)).toContainText([
    'versement',
    'Modifier mes placements',
    'Retirer',
    'jours de repos',
    'Regrouper',
    COUNTED,
  ]);
  await expect(page.locator('app-operations-page app-operations-cards-component')).toContainText(
    '5 opérations en cours',
  );
  await app.isReadable();
  await app.fitsLargeText();

  const transactions = app.api('transaction.transactions');
  // Requests sent so far are counted first, as the tab has its own; only those caused by the taps
  // matter below.
  const asked = transactions.requests.length;
  const held = await transactions.hold();
  await app.press(HISTORY_ENTRY);
  await held.reached;
  // The second tap falls while the first is still waiting for its answer, and must start nothing.
  await app.press(HISTORY_ENTRY);
  held.release();
  await expect(page).toHaveURL(HISTORY);
  await expect(cardsOf(app).first()).toBeVisible();
  // One request checks that there is something to show and one fills the list. From 1 request
  // before, the count goes to 3; a second tap that counted would add more.
  await expect.poll(() => transactions.requests.length, 'the check and the list').toBe(asked + 2);

  await app.press(/^Retour$/);
  await expect(page).toHaveURL('/operations');
  await app.press(/^Faire un versement/);
  await expect(page).toHaveURL(PAYMENTS_HOME);
});

test('an empty history says so and the tab stays; no transfers without the right', async ({ app, page }) => {
  await app.api('transaction.transactions').replace({ items: [] });
  await app.enter(NOE);
  await openOperations(app);
  // Unlike toContainText, toHaveText with a list also fixes the number of entries, which proves
  // that transfers and regrouping are absent.
  await expect(menuOf(app)).toHaveText([/versement/, /Retirer/, /jours de repos/, /Historique/]);
  await app.press(HISTORY_ENTRY);
  await expect(app.notice).toContainText('Vous n’avez pas d’opération');
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/operations');
});

test('with nothing to answer the tab has neither cards nor an entry for days off', async ({ app, page }) => {
  await app.enter(BRUNO);
  await openOperations(app);
  await expect(menuOf(app).filter({ hasText: 'jours de repos' })).toHaveCount(0);
  // The cards' element stays in the page even when it has nothing to show, so its display is
  // checked and not its presence.
  await expect(page.locator('app-operations-page app-operations-cards-component')).toHaveCSS(
    'display',
    'none',
  );
});

test('the redemption stays on the tab under an opposition', async ({ app }) => {
  await app.enter(HUGO);
  await openOperations(app);
  await expect(menuOf(app).filter({ hasText: 'Retirer mon épargne' })).toBeVisible();
});

test('a failing history is told only when it is asked for', async ({ app, page }) => {
  await app.enter();
  // The failure begins before the tab opens, yet openOperations must still succeed; the notice
  // comes with the press on the entry.
  await app.api('transaction.transactions').fail();
  await openOperations(app);
  await app.press(HISTORY_ENTRY);
  await expect(app.notice).toContainText('Page indisponible');
  await expect(page).toHaveURL('/saving');
});

test('home counts the allocations, and its last card opens the history on what is under way', async ({
  app,
  page,
}) => {
  await app.enter();
  const cards = page.locator('app-dashboard-card').getByRole('button');
  await expect(app.heading('5 opérations en cours')).toBeVisible();
  await expect(cards.nth(5)).toContainText('Suivi de mes opérations');
  // The match turns into its text and then into a number: "3 opérations" gives 3. Without digits
  // the match is null and the result 0.
  const open = Number(/\d+/.exec(await cards.nth(5).innerText()));
  // Opened with the keyboard, so the card has to react to Enter as a button does.
  await cards.nth(5).press('Enter');
  await expect(page.getByRole('button', { name: /^Statut/ })).toContainText('En cours');
  // The filter on what is under way must leave as many entries as the card announced.
  await expect(cardsOf(app)).toHaveCount(open);
});
