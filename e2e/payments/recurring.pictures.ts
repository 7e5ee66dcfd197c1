/*
 * Takes pictures of the recurring list, a payment's detail, its menu, and the notices that ask
 * before suspending or deleting.
 */
import { expect, test } from '../support';
import { chooseAction, openDemand, openRecurring } from './recurring';

test('recurring payments', async ({ app }) => {
  test.slow();
  await app.enter();
  await openRecurring(app);
  await app.picture('recurring-list');
  await openDemand(app, 100);
  await app.picture('recurring-detail');
  await app.press('Gérer ce versement');
  await app.picture('recurring-menu');
  await app.press('Suspendre');
  await expect(app.notice).toBeVisible();
  await app.picture('recurring-suspension');
  // Cancelling closes the suspension notice, so the next one pictured can only be the deletion's.
  await app.press('Annuler');
  await chooseAction(app, 'Supprimer');
  await expect(app.notice).toBeVisible();
  await app.picture('recurring-deletion');
});
