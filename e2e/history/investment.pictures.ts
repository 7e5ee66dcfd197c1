/*
 * Takes pictures of a payment, its retraction and a units adjustment. The retraction is really
 * confirmed, so its three pictures follow one another in a fixed order.
 */
import { expect, INES, test } from '../support';
import { openHistory, openTransaction } from './history-list';
import { agreeToAll, CONFIRM, openPayment, RETRACT } from './investment';

test('a payment and its retraction', async ({ app }) => {
  await app.enter(INES);
  await openHistory(app);
  await openPayment(app);
  await app.picture('investment');
  await app.press(RETRACT);
  // The form has to be there before the boxes are ticked further down, because that step takes the
  // boxes it finds and does not wait for any.
  await expect(app.heading('Mode de paiement')).toBeVisible();
  await app.press('Remboursement estimé');
  await agreeToAll(app);
  await app.picture('retraction');
  await app.press(CONFIRM);
  await expect(app.heading('Rétractation enregistrée')).toBeVisible();
  await app.picture('retraction-ending');
});

test('a units adjustment', async ({ app }) => {
  await app.enter();
  await openHistory(app);
  await openTransaction(app, 'Ajustement de parts');
  await expect(app.heading('Après l’ajustement')).toBeVisible();
  await app.picture('units-adjustment');
});
