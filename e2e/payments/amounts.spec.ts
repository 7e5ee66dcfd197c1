/*
 * Follows a payment from the tiles of the payments home through plans, funds, tax question and
 * payment mode, and checks that amounts, buttons and notices agree at each step. The helpers move
 * the journey on in a fixed order: openPayments, startOneTime, placeAmounts, confirmAmounts. Some
 * tests hold or delay requests to place a second tap inside a wait, and others use employees whose
 * rights or controls stop them on the way.
 */
import { AFTER_ANALYSIS, answerWealth, attach, SEND } from '../controls/steps';
import { acceptConditions, chooseMode } from '../funds/scheme-screen';
import { expect, GEORGES, HUGO, LUCIE, test } from '../support';
import {
  amountField,
  choosePeriod,
  confirmAmounts,
  FUND,
  openFunds,
  openPayments,
  payButton,
  PAYMENTS_HOME,
  payOnce,
  placeAmounts,
  placeButton,
  placementPage,
  PLAN,
  plansPage,
  startOneTime,
  step,
  validatePlacement,
} from './amounts';

test('the contribution follows the amounts, and above the card maximum a warning shows', async ({
  app,
  page,
}) => {
  await app.enter();
  await openPayments(app);
  await expect(page.getByRole('button', { name: 'J’ai une autre question' })).toBeVisible();
  await app.isReadable();
  await startOneTime(app);
  // Nothing has been placed yet, so there is no amount to pay and no button.
  await expect(payButton(page)).toBeHidden();
  await placeAmounts(app, PLAN.per, { [FUND.money]: 200 });
  // The estimate for 200 is 100, the starting point for the comparison with the larger amount
  // below.
  await expect(plansPage(page)).toContainText(/estimé.*\+ 100,00\s€/);

  await openFunds(app, PLAN.per);
  // On reopening the plan its amounts are unchanged, so there is nothing to place until a field is
  // edited.
  await expect(placeButton(page)).toBeHidden();
  await amountField(page, FUND.shares).fill('5000');
  // The 200 placed before still counts: 200 + 5000 gives 5200 on two funds.
  await expect(placeButton(page)).toHaveText(/5\s200,00\s€ sur 2 fonds/);
  await app.isReadable();
  await app.fitsLargeText();
  await validatePlacement(app);
  // The estimate grows less than the amount: 26 times the payment brings 9 times the contribution,
  // from 100 to 900.
  await expect(plansPage(page)).toContainText(/estimé.*\+ 900,00\s€/);
  await expect(plansPage(page).getByRole('alert')).toContainText('se fera par prélèvement');
  await expect(payButton(page)).toHaveText(/5\s200,00\s€ sur 1 plan/);
  await app.isReadable();
  await app.fitsLargeText();
});

test('the tax question has no button before an answer, and the next payment asks again', async ({
  app,
  page,
}) => {
  const next = page.getByRole('button', { name: 'Continuer' });
  const ceiling = page.getByRole('button', { name: 'Plafond à utiliser' });
  await app.enter();
  await payOnce(app, 100, PLAN.per);
  await expect(ceiling).toBeDisabled();
  await expect(next).toBeHidden();
  await page.getByText('Oui, je le déduis').click();
  await ceiling.click();
  await app.press('travailleurs indépendants');
  await expect(ceiling).toContainText('Madelin');
  await app.isReadable();
  // Going back and confirming again stays within the same payment, so the ceiling chosen must
  // still be there.
  await app.press('Retour');
  await confirmAmounts(app);
  await expect(ceiling).toContainText('Madelin');
  await next.click();
  await expect(page).toHaveURL(step('payment-mode'));

  // A new payment starts with no answer, even for the same plan and amount.
  await payOnce(app, 100, PLAN.per);
  await expect(ceiling).toBeDisabled();
  await expect(next).toBeHidden();
});

test('a tile pressed while the page of another opens does not change its method', async ({ app, page }) => {
  await app.enter();
  await openPayments(app);
  // The promise runs its function at once, so open already releases the scripts by the time the
  // route is set.
  let open = (): void => undefined;
  const opened = new Promise<void>((resolve) => (open = resolve));
  // Holding each script keeps the first tile's page from loading, which leaves time to press the
  // second.
  await page.route(/\.js$/, async (route) => {
    await opened;
    await route.continue();
  });
  await app.press(/^Par carte/);
  await app.press(/^Gérer mes/);
  open();
  // The text about cards shows that the first tile pressed decided the method.
  await expect(plansPage(page)).toContainText('Par carte, vous pouvez verser');
});

test('a plan opened while the amounts are checked is not covered by that wait', async ({ app, page }) => {
  // Only the first check is held, and it is not released in this test; the second confirmation
  // gets its answer as usual.
  await app.api('investment.paymentRegulatoryControls').hold({ times: 1 });
  await app.enter();
  await openPayments(app);
  await startOneTime(app);
  await placeAmounts(app, PLAN.pee, { [FUND.money]: 100 });
  // The function in the browser needs the element itself, and a handle can be passed to it where a
  // locator cannot.
  const plan = await plansPage(page).getByRole('button', { name: PLAN.pee }).first().elementHandle();
  // Both taps at once: after a moment, the wait covers the plan.
  await payButton(page).evaluate((button: HTMLElement, plan) => {
    button.click();
    (plan as HTMLElement).click();
  }, plan);
  await amountField(page, FUND.money).fill('120');
  await validatePlacement(app);
  await confirmAmounts(app);
  await expect(page).toHaveURL(step('payment-mode'));
});

test('a period that is not offered is not selected', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openPayments(app);
  await app.press('Programmer un versement');
  await expect(page.getByRole('radio')).toHaveCount(2);
  // Neither period is selected in advance, so there is no way to continue until one is chosen.
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeHidden();
  await choosePeriod(app, 'Tous les 3 mois');
  await placeAmounts(app, PLAN.perco, { [FUND.money]: 100 });
  await confirmAmounts(app);
  // The plan offers one tax type only, so the question is settled.
  await app.press('Continuer');
  await expect(page).toHaveURL(step('mandate-selection'));
});

test('with the transfer right alone, the amounts lead to a notice and no recap', async ({ app, page }) => {
  await app.enter(HUGO);
  await openPayments(app);
  await startOneTime(app);
  await expect(plansPage(page).locator('app-product-card').first()).toBeVisible();
  // Without the right to pay by card, the plans must not mention one.
  await expect(plansPage(page)).not.toContainText('carte');
  await placeAmounts(app, PLAN.peg, { [FUND.money]: 100 });
  await payButton(page).click();
  await expect(app.notice).toContainText('Appelez-nous');
  await app.press('J’ai compris');
  // Closing the notice leaves the employee on the plans, with no step opened behind it.
  await expect(page).toHaveURL(step('product-choice'));
});

test('a refused employee passes the questionnaire and the identity check, then sees the tiles', async ({
  app,
  page,
}) => {
  await app.enter(LUCIE);
  // The void drops the promise of forward, so evaluate returns at once and the test can go on to
  // the questionnaire that opens instead.
  await page.evaluate((address) => void window.pageStack?.forward(address), PAYMENTS_HOME);
  await answerWealth(page);
  await app.press('Valider mes réponses');
  await app.press('Passeport');
  await attach(page, 'Page avec votre photo', 'passeport.pdf');
  await app.press(SEND);
  await page.getByRole('button', { name: 'Continuer' }).click(AFTER_ANALYSIS);
  // After both controls the employee arrives at the page first asked for, not at home.
  await expect(page).toHaveURL(PAYMENTS_HOME);
  await startOneTime(app);
  await expect(plansPage(page).locator('app-product-card').first()).toBeVisible();
});

test('after a change of managed allocation, fields, button and payment agree', async ({ app, page }) => {
  await app.enter();
  // Before a payment has started, its recap would offer to pay nothing.
  await app.goTo(step('recap'), PAYMENTS_HOME);
  await startOneTime(app);
  await placeAmounts(app, PLAN.pei, { 'Grille dynamique': 100 });
  await openFunds(app, PLAN.pei);
  await placementPage(page).getByRole('textbox').first().fill('60');
  // The managed allocation keeps its 100 and the single fund adds 60, hence 160.
  await expect(placeButton(page)).toHaveText(/Placer 160,00\s€/);
  await placementPage(page).getByRole('button', { name: 'Modifier' }).first().click();
  await chooseMode(page, 'Grille projet');
  await acceptConditions(page);
  await app.press('Valider');
  // Changing the allocation drops the 100 placed under the old one and leaves the 60 on one fund.
  await expect(placeButton(page)).toHaveText(/Placer 60,00\s€ sur 1 fonds/);
  await validatePlacement(app);
  // The plans page must offer to pay the same 60 that the placement showed, not the earlier 160.
  await expect(payButton(page)).toHaveText(/Verser 60,00\s€ sur 1 plan/);
});
