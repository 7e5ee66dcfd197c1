/*
 * Checks the ways a payment can leave its straight path: a bank that stays silent, an upload that
 * fails, a total above the maximum, and plans that limit the means or the funds. The helpers for
 * amounts and means bring a test to the step in question. Network routes or API failures then
 * cause the trouble, and the tests look at both the message shown and what was really sent.
 */
import { attach, tick } from '../controls/steps';
import { acceptConditions, chooseMode as chooseScheme, typeRetirementDate } from '../funds/scheme-screen';
import { expect, INES, test } from '../support';
import {
  amountField,
  confirmAmounts,
  FUND,
  openFunds,
  openPayments,
  payButton,
  payOnce,
  placeAmounts,
  placementPage,
  PLAN,
  plansPage,
  startOneTime,
  step,
  validatePlacement,
} from './amounts';
import { dismiss, openCardForm, openSavedCards, payByNewCard } from './means';

test('while the bank has not answered, back only warns and a second tap pays nothing', async ({
  app,
  page,
}) => {
  // Each held request leaves a function here that lets it go on, so the length of the list is also
  // the number of payments tried.
  const held: (() => Promise<void>)[] = [];
  await page.route('**/paynexa/payments', (route) => void held.push(() => route.continue()));
  await app.enter();
  await payOnce(app, 100);
  await openSavedCards(app);
  await openCardForm(app);
  await payByNewCard(app);
  await expect(page.getByRole('button', { name: 'Payer 100' })).toBeDisabled();
  // The button is disabled, and a plain click would wait for it to be enabled; force sends the tap
  // anyway.
  await page.locator('.paynexa-pay').click({ force: true });
  // Two quick taps on back must still end in a warning on the same page, not in a warning and a
  // step back.
  await page.getByRole('button', { name: 'Retour' }).dblclick();
  await dismiss(app, 'Restez sur cette page');
  await expect(page).toHaveURL(step('bank-card-payment'));
  expect(held).toHaveLength(1);
  // Now the bank gets the one held request, and the flow must end as if nothing had happened.
  await held[0]?.();
  await expect(page).toHaveURL(step('end'));
});

test('a card payment without an answer may have been made: back warns first, and so does an error', async ({
  app,
  page,
}) => {
  const payments = '**/paynexa/payments';
  // A handler that neither continues, fulfils nor aborts leaves the request pending, so the page
  // never gets an answer.
  await page.route(payments, () => undefined);
  await app.enter();
  await payOnce(app, 100);
  await openSavedCards(app);
  await openCardForm(app);
  await payByNewCard(app);
  await app.press('Retour');
  await dismiss(app, 'vérifiez votre historique');
  // The warning was given once; the second press is taken as a decision and goes back.
  await app.press('Retour');
  await expect(page).toHaveURL(step('bank-card-selection'));

  // The route added last is tried first, so this one takes over from the silent one above.
  await page.route(payments, async (route) => {
    // The fetch lets the payment reach the server, and the abort then hides its answer: the page
    // sees a network error for a payment that was made.
    await route.fetch();
    await route.abort();
  });
  await openCardForm(app);
  await payByNewCard(app);
  await dismiss(app, 'peut-être déjà enregistrée');
  await expect(page).toHaveURL(step('bank-card-selection'));
});

test('nothing is paid when the proof fails to upload; the next try carries it', async ({ app, page }) => {
  const demands = app.api('investment.bankCardInvestmentDemand', 'POST');
  await app.enter();
  await payOnce(app, 3000);
  await tick(page, 'Succession');
  await attach(page, 'Vos justificatifs', 'notaire.pdf');
  await tick(page, 'Je certifie');
  await app.press('Valider mes réponses');
  await openSavedCards(app);
  // The proof is uploaded when a card is pressed, not when it is attached, so the failure can
  // still be set here.
  await app.api('investment.paymentOriginFiles').fail(500, { times: 1 });
  await app.press('X0055');
  await dismiss(app, 'Un imprévu');
  // The upload comes before the demand; the other order could take money without its proof.
  expect(demands.requests).toHaveLength(0);
  await app.press('X0055');
  await expect(page).toHaveURL(step('end'));
  // The dotted name is read as a path: idDocFNet inside paymentOrigin.
  expect(demands.requests[0]?.postDataJSON()).toHaveProperty('paymentOrigin.idDocFNet');
});

test('with the card right alone, a total above its maximum says why and leads nowhere', async ({
  app,
  page,
}) => {
  await app.enterSecondAccount();
  await openPayments(app);
  await startOneTime(app);
  await placeAmounts(app, /long terme/, { [FUND.shares]: '5000,01' });
  await expect(plansPage(page).getByRole('alert')).toContainText('ne peut pas dépasser');
  await expect(payButton(page)).toBeHidden();
  // The same field is filled again, so 15,5 replaces 5000,01 and is not added to it; the button
  // then shows 15,50.
  await placeAmounts(app, /long terme/, { [FUND.shares]: '15,5' });
  await expect(payButton(page)).toHaveText(/15,50\s€/);
  await confirmAmounts(app);
  // With a single right there is no mode to choose, so the amounts lead straight to the recap.
  await expect(page).toHaveURL(step('recap'));
});

test('a plan that only takes mandates locks the card', async ({ app, page }) => {
  await app.enter();
  await openPayments(app);
  await startOneTime(app);
  // Two plans match this pattern, and openFunds would take the first; the test needs the last.
  await plansPage(page).getByRole('button', { name: PLAN.per }).last().click();
  // Some funds of the plan may be locked, so the first field that accepts text is used.
  await placementPage(page).getByRole('textbox', { disabled: false }).first().fill('100');
  await validatePlacement(app);
  await confirmAmounts(app);
  // The other retirement plan leaves a choice; this one has a single type.
  await expect(page.getByRole('radio', { name: 'Oui, je le déduis' })).toBeChecked();
  await app.press('Continuer');
  await expect(page.getByText('n’accepte que le prélèvement')).toBeVisible();
  // The amounts are already confirmed, so the page explains the lock and offers no way on with the
  // card.
  await expect(page.getByRole('radio', { name: 'Carte bancaire' })).toBeDisabled();
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeHidden();
});

test('a plan that only holds a grid opens once the grid is chosen', async ({ app, page }) => {
  await app.enter(INES);
  await openPayments(app);
  await startOneTime(app);
  await plansPage(page)
    .locator('app-product-card', { hasText: 'PEI' })
    .getByRole('button', { name: 'Modifier' })
    .click();
  await typeRetirementDate(page, '01/06/2040');
  // The alias sets this helper apart from the chooseMode that picks a means of payment.
  await chooseScheme(page, 'Grille projet');
  await acceptConditions(page);
  await app.press('Valider');
  await expect(plansPage(page).getByText('01/06/2040')).toBeVisible();
  await openFunds(app, PLAN.pei);
  // The chosen grid takes the place of a fund, so its name finds the amount field.
  await expect(amountField(page, 'Grille projet')).toBeEnabled();
});
