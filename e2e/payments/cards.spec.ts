/*
 * Checks paying by card, new or saved, through refusals, double taps, expired cards and deletions.
 * The tests reach the saved cards through reachSavedCards or, when the origin of the money is
 * asked, by hand. They then make chosen API calls fail or wait, and compare the bodies of the
 * demands sent with what the user should have caused.
 */
import { attach, tick } from '../controls/steps';
import { expect, test } from '../support';
import type { App } from '../support/app';
import { payOnce, step } from './amounts';
import { cardField, choice, dismiss, openCardForm, openSavedCards, payByNewCard } from './means';

const demands = (app: App) => app.api('investment.bankCardInvestmentDemand', 'POST');
/**
 * Refused requests are listed too, so a count here is of demands sent, not of demands accepted.
 */
const bodies = (app: App) => demands(app).requests.map((request) => request.postData() ?? '');

async function reachSavedCards(app: App): Promise<void> {
  await app.enter();
  await payOnce(app, 100);
  await openSavedCards(app);
}

test('a refused card keeps the form and says why; a second card pays once', async ({ app, page }) => {
  const payments: number[] = [];
  // The listener is set before the first payment, as responses that came earlier would be missed.
  page.on(
    'response',
    (answer) => answer.url().endsWith('/paynexa/payments') && payments.push(answer.status()),
  );
  await reachSavedCards(app);
  await openCardForm(app);
  await app.isReadable();
  await app.press('Payer 100,00');
  // One message must name both empty fields, the number before the expiry date.
  await dismiss(app, /numéro de votre carte.*date d’expiration/);
  await payByNewCard(app, '0002');
  await dismiss(app, 'Votre banque a refusé');
  await payByNewCard(app);
  await expect(page).toHaveURL(step('end'));
  // Two cards were tried, yet one answer came from the payments address and one demand was sent:
  // the demand goes out when the form opens, and the second card reuses it.
  expect(payments).toHaveLength(1);
  expect(bodies(app)).toHaveLength(1);
  // A single page left on the stack means that no step of the payment remains behind the ending.
  expect(await page.evaluate(() => window.pageStack?.pages.length)).toBe(1);
});

test('no token and an abandoned order lead back; a running order ends the flow', async ({ app, page }) => {
  await reachSavedCards(app);
  // Opening the card form posts the demand, so this failure hits the next press; with times at 1,
  // the later openings get through.
  await demands(app).fail(500, { times: 1 });
  await app.press('nouvelle carte');
  await dismiss(app, 'Un imprévu');
  await expect(page).toHaveURL(step('bank-card-selection'));
  await openCardForm(app);
  await payByNewCard(app, '0004');
  await dismiss(app, 'interrompu');
  await expect(page).toHaveURL(step('bank-card-selection'));
  await openCardForm(app);
  // Unlike the abandoned order, this one does not return to the cards: its outcome is still open,
  // and a second payment could double it.
  await payByNewCard(app, '0003');
  await expect(app.heading('en cours de vérification')).toBeVisible();
});

test('a saved card tapped twice pays once', async ({ app, page }) => {
  await reachSavedCards(app);
  const answer = await demands(app).hold();
  await page.getByRole('button', { name: 'X0055' }).dblclick();
  // Holding the answer keeps the first tap's request pending while the second tap lands, which is
  // when a double payment could slip out.
  await answer.reached;
  answer.release();
  await expect(page).toHaveURL(step('end'));
  expect(bodies(app)).toEqual([expect.stringContaining('card-1')]);
});

test('an expired card cannot be chosen; after a purged one, a new card pays', async ({ app, page }) => {
  await reachSavedCards(app);
  const expired = page.getByRole('button', { name: '0018' });
  // The text stops before the year, so the check does not depend on it.
  await expect(expired).toContainText('a expiré en 11/');
  await expect(expired).toBeDisabled();
  await demands(app).fail(400, { times: 1, body: { errors: [{ code: 'PAYMENT_TOKEN_PURGED' }] } });
  await app.press('0029');
  await dismiss(app, 'n’est plus enregistrée');
  await openCardForm(app);
  await payByNewCard(app);
  await expect(page).toHaveURL(step('end'));
  // The order matters: the refused demand names the saved card, and the one for the new card names
  // none.
  expect(bodies(app)).toEqual([expect.stringContaining('card-3'), expect.not.stringContaining('card-')]);
});

test('of two deletions one fails: the other card goes, and the failed one can be deleted again', async ({
  app,
  page,
}) => {
  await reachSavedCards(app);
  await app.press('Gérer mes cartes');
  // Two deletions are sent and one fails, so of the three cards two remain; the retry below brings
  // them to one.
  await app.api('investment.savedBankCard', 'DELETE').fail(500, { times: 1 });
  // This is the expired card: it cannot pay, but it can be deleted.
  await choice(page, '0018').click();
  await choice(page, '0029').click();
  await app.isReadable();
  await app.press('Supprimer 2 cartes');
  // The anchors pick the confirming button and not 'Supprimer 2 cartes', which starts with the
  // same word.
  await app.press(/^Supprimer$/);
  await dismiss(app, 'Un imprévu');
  await expect(choice(page, 'XXXX')).toHaveCount(2);

  await choice(page, 'XXXX').last().click();
  await app.press('Supprimer 1 carte');
  await expect(app.notice).toContainText('XXXXXX00');
  await app.press(/^Supprimer$/);
  await expect(page.getByText('Votre carte a été supprimée')).toBeVisible();
  await expect(choice(page, 'XXXX')).toHaveCount(1);
});

test('the origin of the money and its proof outlive a card form that was left', async ({ app, page }) => {
  await app.enter();
  await payOnce(app, 3000);
  await tick(page, 'Succession');
  await attach(page, 'Vos justificatifs', 'notaire.pdf');
  await tick(page, 'Je certifie');
  await app.press('Valider mes réponses');
  await openSavedCards(app);
  await openCardForm(app);
  await app.press('Retour');
  // The left form must be gone from the DOM, or the next openCardForm could take its field for the
  // new one.
  await expect(cardField(page)).toHaveCount(0);
  await openCardForm(app);
  await payByNewCard(app);
  await expect(page).toHaveURL(step('end'));
  // The form was opened twice, so two demands went out, and both must carry the answer given
  // before the first.
  expect(bodies(app)).toEqual(Array(2).fill(expect.stringContaining('INHERITANCE')));
});
