/*
 * Checks recurring payments from end to end: setting one up, changing one, and giving up on the
 * way. A test usually opens the list or a payment from it, goes through the period, the amounts
 * and the recap, then returns to the list to see what was really saved. openForChange brings a
 * test to the period step of an existing payment.
 */
import type { Page } from '@playwright/test';
import { expect, GEORGES, test } from '../support';
import type { App } from '../support/app';
import {
  choosePeriod,
  confirmAmounts,
  FUND,
  openPayments,
  payButton,
  PAYMENTS_HOME,
  placeAmounts,
  PLAN,
  plansPage,
  startOneTime,
  startRecurring,
  step,
} from './amounts';
import {
  choice,
  chooseMode,
  dismiss,
  fillMandate,
  IBAN,
  SAVED_MANDATE,
  SIGN,
  VALIDATE,
  validateRecap,
} from './means';
import { chooseAction, demandCard, listPage, openDemand, openRecurring } from './recurring';

const ending = (page: Page) => page.locator('app-investment-ending');

/**
 * The payment is found by its amount, and the period it was saved with must already be checked.
 * The helper stops there, so the caller goes on with choosePeriod or turns back.
 */
async function openForChange(app: App, euros: number, period = 'Tous les mois'): Promise<void> {
  await openRecurring(app);
  await openDemand(app, euros);
  await chooseAction(app, 'Modifier');
  await expect(app.page.getByRole('radio', { name: period })).toBeChecked();
}

test('a first recurring payment is set up, and the list counts it', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openPayments(app);
  // This account has no recurring payment yet, so the flow starts from the payments home and not
  // from the list.
  await startRecurring(app, 'Tous les 3 mois');
  await placeAmounts(app, PLAN.perco, { [FUND.money]: 100 });
  await confirmAmounts(app);
  await app.press('Continuer');
  // Without a saved mandate there is nothing to choose, so the mandate form comes at once.
  await fillMandate(app, IBAN);
  await choice(page, 'Je signe').click();
  await app.press(SIGN);
  await expect(page.locator('app-mandate-recap-component')).toBeHidden();

  // The new mandate makes a choice of modes, whose page was skipped on the way here.
  await app.press('Retour');
  await expect(page.locator('app-recap')).toHaveCount(0);
  // Attached, not visible: the plans lie hidden under the mode page.
  await expect(plansPage(page)).toBeAttached();
  await chooseMode(app, IBAN.slice(4));
  await app.press(VALIDATE);
  await expect(ending(page)).toContainText('enregistré');

  await openRecurring(app);
  await expect(listPage(page)).toContainText('1 versement programmé');
  // Every three months, as chosen at the start, reads as quarterly in the list.
  await expect(demandCard(page, 100)).toContainText('trimestriel');
});

test('when a new payment and its list get no answer, the list is read anew before another is set up', async ({
  app,
  page,
}) => {
  const demands = 'investment.withdrawalInvestmentDemands';
  await app.enter();
  await openRecurring(app);
  await expect(listPage(page)).toContainText('6 versements programmés');
  await app.press('Programmer un versement');
  await choosePeriod(app, 'Tous les mois');
  await placeAmounts(app, PLAN.pee, { [FUND.money]: 61 });
  await confirmAmounts(app);
  await chooseMode(app, SAVED_MANDATE);
  // With no limit of times, the list keeps failing until mend is called below.
  await app.api(demands, 'GET').fail();
  // The payment is recorded but its answer is lost, so the app cannot know whether it was made.
  await app.api(demands, 'POST').lose();
  await validateRecap(app);
  await dismiss(app, 'peut-être déjà enregistrée');
  // Back must retrace the steps one at a time, from the last to the first.
  for (const name of ['payment-mode', 'product-choice', 'periodicity-choice']) {
    await app.press('Retour');
    await expect(page).toHaveURL(step(name));
  }
  // The list is held while it is read again, to see what the page offers before the answer comes.
  const answer = await app.api(demands, 'GET').hold();
  await app.press('Retour');
  await answer.reached;
  // With the list unknown, a new payment could double the one whose answer was lost, so the button
  // must stay away.
  await expect(listPage(page).getByRole('button', { name: 'Programmer' })).toBeHidden();
  answer.release();
  await listPage(page).getByRole('button', { name: 'Réessayer' }).waitFor();
  await app.api(demands, 'GET').mend();
  await app.press('Réessayer');
  // Six payments and the one without an answer make seven, which shows that it had been saved.
  await expect(listPage(page)).toContainText('7 versements programmés');
});

test('a single payment after an abandoned change leaves the recurring payment untouched', async ({
  app,
  page,
}) => {
  await app.enter();
  await openForChange(app, 50);
  await app.press('Retour');
  // The first back must finish before the second is pressed, or both could act on the same page.
  await expect(page.locator('app-periodicity-choice')).toHaveCount(0);
  await app.press('Retour');
  await expect(page).toHaveURL(PAYMENTS_HOME);
  await startOneTime(app);
  // This payment must start afresh: if it still carried the abandoned change, it would alter the
  // payment of 50 in place of adding a single one.
  await placeAmounts(app, PLAN.pee, { [FUND.money]: 70 });
  await confirmAmounts(app);
  await chooseMode(app, SAVED_MANDATE);
  await page.getByRole('checkbox').check();
  await app.press(VALIDATE);
  await expect(ending(page)).toContainText('70,00');

  await openRecurring(app);
  await expect(listPage(page)).toContainText('6 versements programmés');
  // The old payment keeps its amount and its monthly rhythm, and the count above has not moved.
  await expect(demandCard(page, 50)).toContainText('mensuel');
});

test('the amount of a payment with a saved tax answer is changed, and the answer stays', async ({
  app,
  page,
}) => {
  await app.enter();
  await openForChange(app, 80);
  await choosePeriod(app, 'Tous les mois');
  // The plans open with the saved amount, not empty.
  await expect(plansPage(page)).toContainText('80,00');
  // The new amount replaces the 80 in the same fund, so the payment is found under 95 afterwards.
  await placeAmounts(app, PLAN.per, { [FUND.shares]: 95 });
  await confirmAmounts(app);
  // The tax question is passed without a choice, which works because the saved answer is already
  // there.
  await app.press('Continuer');
  await app.press(VALIDATE);
  await expect(ending(page)).toContainText('enregistré');

  await openRecurring(app);
  // Still six: the change replaced the payment and did not add another.
  await expect(listPage(page)).toContainText('6 versements programmés');
  await openDemand(app, 95);
  await expect(page.getByText('Non déduit de votre revenu imposable')).toBeVisible();
});

test('a plan that takes no more money is taken out of a payment before its change is sent', async ({
  app,
  page,
}) => {
  await app.enter();
  // The plans are closed before the payment is opened, so the app meets a saved payment that it
  // can no longer send as it is.
  await app.switchKeeper('closesRetirementPlans');
  await openForChange(app, 100, 'Tous les 2 mois');
  await choosePeriod(app, 'Tous les 2 mois');
  await expect(plansPage(page)).toContainText(/PER.*n’acceptent plus de versements/);
  // The way on is hidden until the closed plan has been dealt with.
  await expect(payButton(page)).toBeHidden();
  await app.isReadable();
  await app.fitsLargeText();
  await app.press('Retirer 60,00');
  // Taking 60 out of 100 leaves 40, the amount that the button and the ending must both show.
  await expect(payButton(page)).toHaveText(/40,00/);
  await confirmAmounts(app);
  await choice(page, 'Je certifie').click();
  await app.press(VALIDATE);
  await expect(ending(page)).toContainText('40,00');
});

test('a message that closes the amounts also holds back a change', async ({ app, page }) => {
  await app.enter();
  await app.switchKeeper('blocksEC_EP_OP_DMDVERS_SAISIE_REG');
  await openForChange(app, 50);
  await choosePeriod(app, 'Tous les mois');
  await expect(plansPage(page)).toContainText('Service momentanément fermé');
  // The button stays in view but disabled, unlike the closed plan above, which hides it.
  await expect(payButton(page)).toBeDisabled();
});
