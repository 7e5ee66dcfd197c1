/*
 * Takes one picture per kind of demand or transfer, each from a fresh entry.
 */
import { expect, test } from '../support';
import { openHistory, openTransaction } from './history-list';

/**
 * The number picks among cards with the same title, 0 being the first and -1 the last.
 */
const DETAILS = [
  ['payment-demand', 'Déblocage anticipé', -1],
  ['payment-demand-no-plan', 'Paiement de l’intéressement', 0],
  ['transfer-fees', 'Arbitrage depuis Quillane Équilibre', 0],
  ['transfer-two-plans', /^Transfert$/, 0],
] as const;

for (const [name, title, nth] of DETAILS) {
  test(name, async ({ app, page }) => {
    await app.enter();
    await openHistory(app);
    await openTransaction(app, title, nth);
    await expect(page.locator('app-detail-card').first()).toBeVisible();
    await app.picture(name);
  });
}
