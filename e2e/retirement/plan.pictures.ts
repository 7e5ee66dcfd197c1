/*
 * Walks through the retirement plan and takes a picture at its stops, first for a followed plan
 * that is changed up to its end, then for a followed annuity. Within the first test each page is
 * reached from the one before, so no step can be dropped or moved. The checks of an address or of
 * a visible element between the steps keep a picture from catching the page that is being left.
 */
import { expect, INES, test } from '../support';
import { addPayment, answerDialog, isAt, openPlan, shown, toPayments } from './plan';

test('a followed plan is changed', async ({ app, page }) => {
  await app.enter();
  await openPlan(app);
  await expect(shown(app, 'repartition-bar')).toBeVisible();
  await app.picture('tracking');
  for (const [card, name] of [
    [/^Mes actions/, 'actions'],
    [/face au plan/, 'situation'],
    [/^Mon projet/, 'project'],
  ] as const) {
    // The three cards stand on the tracking page, so each round has to return there before the
    // next card can be pressed.
    await app.press(card);
    await isAt(app, `tracking/${name}`);
    await app.picture(`tracking-${name}`);
    await app.press('Retour');
    await isAt(app, 'tracking');
  }
  await app.press('Modifier mon plan');
  await isAt(app, 'objective');
  await app.picture('objective');
  await app.press('Valider');
  await expect(shown(app, 'projected-amount')).toBeVisible();
  await isAt(app, 'action-plan/invest-savings');
  await app.picture('invest-savings');
  await toPayments(app);
  await addPayment(app, 'une épargne d’entreprise', '600');
  // Waits until nothing visible is marked as busy, or the picture could show a page that is still
  // loading.
  await expect(page.locator('[aria-busy=true]:visible')).toHaveCount(0);
  await app.picture('future-payments');
  await app.press(/^Versement régulier/);
  await isAt(app, 'action-plan/add-investment');
  await app.picture('payment');
  await app.press('Retour');
  await isAt(app, 'action-plan/future-payments');
  await app.press('Valider');
  await expect(page.getByRole('dialog')).toContainText('Ajuster');
  await app.picture('adjustment');
  await answerDialog(app, 'Continuer');
  await isAt(app, 'action-plan-synthesis');
  await shown(app, 'planned-payments').getByRole('button').click();
  await app.picture('plan-synthesis');
  await app.press('Valider');
  await isAt(app, 'end');
  await app.picture('plan-end');
});

test('a followed annuity', async ({ app }) => {
  await app.enter(INES);
  await openPlan(app);
  await expect(shown(app, 'expected-bar')).toBeVisible();
  await app.picture('tracking-annuity');
});
