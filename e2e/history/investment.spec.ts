/*
 * Follows voluntary payments through the history: their figures, their retraction with its
 * refusals and failures, and the closing of the day that invests them. Most tests open a payment
 * from the list, go to the retraction form, tick its boxes and confirm. Recorded requests show how
 * often a retraction was sent, while failures and held answers create the moments in which it
 * might be sent twice or lost.
 */
import { expect, GEORGES, HUGO, INES, LUCIE, test } from '../support';
import { payOnce } from '../payments/amounts';
import { chooseMode, SAVED_MANDATE, validateRecap } from '../payments/means';
import { cardsOf, HISTORY, openHistory, openTransaction } from './history-list';
import { agreeToAll, CONFIRM, openPayment, openRetraction, paymentsOf, RETRACT } from './investment';

const RETRACTIONS = 'investment.investmentDemandsRetraction';

test('a payment into two plans shows its figures and is retracted once', async ({ app, page }) => {
  const cards = page.locator('app-investment-card');
  const confirm = page.getByRole('button', { name: CONFIRM });
  await app.enter(INES);
  await openHistory(app);
  await openPayment(app);
  await expect(page.locator('app-history-frame app-alerts:visible button'), 'folded messages').toHaveCount(2);
  await expect(cards).toHaveText([
    /PEE.*300,00.*Abondement de votre entreprise/,
    /PERO.*À la retraite.*120,00/,
  ]);
  await expect(page.locator('app-investment-total-card')).toContainText(/Total des 2 fonds.*420,00/);
  await app.isReadable();
  await app.fitsLargeText();
  await cards.getByRole('button', { name: 'Valeur de la part' }).first().click();
  await expect(page.getByRole('dialog')).toContainText(/prix d’une part du fonds au \d\d\/\d\d\/\d{4}/);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();

  await app.press(RETRACT);
  await expect(page.locator('app-bank-account-component')).toBeVisible();
  const boxes = page.locator('app-checkbox label');
  // The count is awaited first, as the loop takes the boxes present at that moment and would pass
  // without a check if there were none.
  await expect(boxes).toHaveCount(3);
  await agreeToAll(app);
  // Each box is cleared and ticked again in turn, which proves that a single missing agreement is
  // enough to block the confirmation.
  for (const box of await boxes.all()) {
    await box.click();
    await expect(confirm).toBeDisabled();
    await box.click();
    await expect(confirm).toBeEnabled();
  }
  await app.isReadable();
  await app.fitsLargeText();
  await app.sendWithoutScripts(async () => {
    await confirm.dblclick();
    await expect(page.getByText(/Une confirmation vous sera envoyée à \S+@/)).toBeVisible();
  });
  await expect(page.locator('app-transaction-history-cancellation-page')).toHaveCount(0);
  // The double click above may give only one request.
  expect(app.api(RETRACTIONS, 'POST').requests).toHaveLength(1);

  await app.press('Fermer');
  // The same payment is now found under its new state, and must no longer offer a retraction.
  await openPayment(app, 'Annulé');
  await expect(page.getByText('rétractation est en cours de traitement')).toBeVisible();
  await expect(page.getByRole('button', { name: RETRACT })).toHaveCount(0);
});

// Both employees can open the form and confirm; the refusal comes only as the answer to that, in a
// notice.
for (const [employee, reason] of [
  [HUGO, 'Une opposition bloque'],
  [GEORGES, 'Une autre opération est en cours'],
] as const) {
  test(`${employee.firstName} is told why the retraction is refused`, async ({ app, page }) => {
    await app.enter(employee);
    await openRetraction(app);
    // Waits for the box to be there, since ticking does not wait and would do nothing on a form
    // still loading.
    await expect(page.getByRole('checkbox')).toHaveCount(1);
    await agreeToAll(app);
    await app.press(CONFIRM);
    await expect(app.notice).toContainText(reason);
  });
}

test('the address of a check is confirmed, and a failed retraction is tried again', async ({ app, page }) => {
  const warning = page.getByText('Notre courrier n’arrive pas à cette adresse');
  const payouts = app.api('transaction.paymentMethods');
  await app.enter(LUCIE);
  await openHistory(app);
  await openPayment(app);
  // Set once the payment is open, so that it hits the payment methods the form asks for.
  await payouts.fail();
  await app.press(RETRACT);
  await page.getByRole('button', { name: 'Réessayer' }).waitFor();
  await agreeToAll(app);
  // With the boxes ticked, only the missing payment methods can still block the confirmation.
  await expect(page.getByRole('button', { name: CONFIRM })).toBeDisabled();
  await payouts.mend();
  await app.press('Réessayer');
  await expect(app.heading('Mode de paiement')).toBeVisible();
  // Both ways of changing the payout lead to the profile. The failure is set while the profile is
  // open, so the retry button on return proves that the payment methods were asked for again and
  // not taken from before.
  for (const change of ['Indiquer mes coordonnées bancaires', 'Modifier']) {
    await page.getByText(change, { exact: true }).click();
    await expect(page).toHaveURL(/profile/);
    await payouts.fail();
    await app.press(/^Retour$/);
    await expect(page).toHaveURL('/operation/history/retraction');
    await page.getByRole('button', { name: 'Réessayer' }).waitFor();
    await expect(page.getByRole('button', { name: CONFIRM })).toBeDisabled();
    await payouts.mend();
    await app.press('Réessayer');
  }
  await expect(warning).toBeVisible();
  await app.press('Cette adresse est correcte');
  await expect(warning).toBeHidden();

  await app.api(RETRACTIONS, 'POST').fail(500, { times: 1 });
  await app.press(CONFIRM);
  await expect(app.notice).toContainText('n’a pas pu être enregistrée');
  await app.notice.getByRole('button').click();
  // The agreement outlives the failure, so the next press can confirm without ticking again.
  await expect(page.getByRole('checkbox')).toBeChecked();
  // Any 2xx answer is a success.
  await app.api(RETRACTIONS, 'POST').rubbish();
  await app.press(CONFIRM);
  await expect(app.heading('Rétractation enregistrée')).toBeVisible();
});

test('a retraction that is still under way cannot be sent again', async ({ app, page }) => {
  const retractions = app.api(RETRACTIONS, 'POST');
  await app.enter(INES);
  await openRetraction(app);
  await agreeToAll(app);
  const held = await retractions.hold();
  await app.press(CONFIRM);
  // Going back before the request has reached the API would test a retraction that was perhaps
  // never sent.
  await held.reached;
  await page.goBack();
  await app.press(RETRACT);
  await expect(app.heading('Mode de paiement')).toBeVisible();
  await agreeToAll(app);
  // With no box left unticked, the disabled button can only come from the retraction under way.
  await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(0);
  await expect(page.getByRole('button', { name: CONFIRM })).toBeDisabled();
  // The answer to the first request also ends the form opened since, and the count shows that no
  // second one was sent.
  held.release();
  await expect(app.heading('Rétractation enregistrée')).toBeVisible();
  expect(retractions.requests).toHaveLength(1);
});

test('a units adjustment shows before and after; a missing detail leads back', async ({ app, page }) => {
  await app.enter();
  await openHistory(app);
  await openTransaction(app, 'Ajustement de parts');
  await expect(page.locator('app-transaction-history-units-adjustment-detail-item')).toHaveText([
    /Avant l’ajustement.*Coefficient d’ajustement\s*2/,
    /Après l’ajustement.*Nombre de parts\s*\d+,\d+/,
  ]);
  await app.isReadable();
  await app.press(/^Retour$/);

  // Set after the list has loaded, so it is the detail that fails; the user must land on the list
  // again with a notice.
  await app.api('transaction.investmentDemands/:operationId').fail(404);
  await paymentsOf(app, 'Investi').getByRole('heading').getByRole('button').first().click();
  await expect(app.notice).toContainText('Page indisponible');
  await expect(page).toHaveURL(HISTORY);
});

test('a new payment stands first in the history, and is invested when the day closes', async ({
  app,
  page,
}) => {
  await app.enter();
  // The amount serves to find this payment again among the others in the list.
  await payOnce(app, 137);
  await chooseMode(app, SAVED_MANDATE);
  await validateRecap(app);
  await expect(app.heading('Versement enregistré')).toBeVisible();
  await app.press('Fermer');
  await openHistory(app);
  await expect(cardsOf(app).first()).toContainText(/Versement volontaire.*137,00.*Enregistré/);

  await app.tellKeeper('close-day');
  // The list on screen dates from before the day was closed, so the history is left and opened
  // anew to show the new state.
  await app.press(/^Retour$/);
  await app.press(/^Historique de mes opérations/);
  await expect(cardsOf(app).first()).toContainText(/137,00.*Investi/);
  await openPayment(app, '137,00');
  await expect(page.locator('app-detail-header')).toContainText('Terminé');
  // Once invested, the payment can no longer be retracted.
  await expect(page.getByRole('button', { name: RETRACT })).toHaveCount(0);
});
