import { openHistory, openTransaction } from '../history/history-list';
import { expect, test } from '../support';
import { recapPage } from './receiving';

test('of two transfers opened from the history, the second is shown and deleted', async ({ app, page }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await openHistory(app);
  const opened = app.api('transfer.transferV2', 'GET');
  await openTransaction(app, /^Arbitrage.*Actions/);
  await expect(recapPage(app)).toContainText('2,5');
  await page.goBack();
  await expect(recapPage(app)).toHaveCount(0);

  await openTransaction(app, /^Arbitrage.*Équilibre/);
  await expect(recapPage(app)).toContainText('400,00');
  await app.press('Supprimer ma demande');
  await app.press('Supprimer la demande');
  await expect(page.getByText('a été supprimée')).toBeVisible();
  const idsOf = ({ requests }: typeof opened) => requests.map((one) => one.url().split('/').at(-1));
  expect(idsOf(app.api('transfer.transfers/:transferId', 'DELETE'))).toEqual(idsOf(opened).slice(1));
});
