/*
 * Tests transfers and reblockings that are opened from the history instead of their own pages.
 * Each test first has the keeper add demands and then opens the history. Routes are then watched,
 * held or failed to see that the right demand is shown or deleted and that the list tells the
 * truth meanwhile.
 */
import { cardsOf, HISTORY, openHistory, openTransaction } from '../history/history-list';
import { expect, test } from '../support';
import { deleteAndLeave } from './deletion';
import { recapPage as reblockingRecap } from './reblocking';
import { recapPage } from './receiving';

test('of two transfers opened from the history, the second is shown and deleted', async ({ app, page }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await openHistory(app);
  const opened = app.api('transfer.transferV2', 'GET');
  await openTransaction(app, /^Arbitrage.*Actions/);
  await expect(recapPage(app)).toContainText('2,5');
  await page.goBack();
  // The first recap has to be gone before the second is opened, or the next expectations could
  // meet both.
  await expect(recapPage(app)).toHaveCount(0);

  await openTransaction(app, /^Arbitrage.*Équilibre/);
  await expect(recapPage(app)).toContainText('400,00');
  await app.press('Supprimer ma demande');
  await app.press('Supprimer la demande');
  await expect(page.getByText('a été supprimée')).toBeVisible();
  const idsOf = ({ requests }: typeof opened) => requests.map((one) => one.url().split('/').at(-1));
  // Two ids were loaded, the first demand's and the second's. Cutting off the first leaves the
  // only id that may have been deleted.
  expect(idsOf(app.api('transfer.transfers/:transferId', 'DELETE'))).toEqual(idsOf(opened).slice(1));
});

test('a reblocking deleted on a slow line leaves the history', async ({ app }) => {
  await app.tellKeeper('add-reblockings');
  await app.enter();
  await openHistory(app);
  const saved = cardsOf(app, /^Réinvestissement de l’épargne/).filter({ hasText: 'Enregistré' });
  await expect(saved).toHaveCount(1);
  await saved.getByRole('button').first().click();
  const deletion = await deleteAndLeave(app, reblockingRecap(app), 'transfer.relockingInvestment');
  // The keeper's answer is still held, so the entry must stay in the list. It may go only after
  // the release.
  await expect(saved).toHaveCount(1);
  deletion.release();
  await expect(saved).toHaveCount(0);
});

test('a pending transfer that cannot be loaded is told in the history, which stays', async ({
  app,
  page,
}) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await app.goTo('/operations');
  await openHistory(app);
  // Only the first load fails, so the same entry must open at the second try without a reload of
  // the history.
  await app.api('transfer.transferV2', 'GET').fail(500, { times: 1 });
  await openTransaction(app, /^Arbitrage.*Actions/);
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL(HISTORY);
  await openTransaction(app, /^Arbitrage.*Actions/);
  await expect(recapPage(app)).toContainText('2,5');
});
