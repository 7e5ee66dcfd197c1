/*
 * Walks through the payment steps and stops for a picture at each state that looks different. The
 * pages keep the amounts entered before, so the order matters: each picture shows what the steps
 * above it have built up. The other tests use employees whose plans offer periods, share one
 * contribution, are closed or do not exist.
 */
import { expect, GEORGES, INES, NOE, test } from '../support';
import {
  amountField,
  choosePeriod,
  confirmAmounts,
  FUND,
  openFunds,
  openPayments,
  placeAmounts,
  PLAN,
  plansPage,
  startOneTime,
  validatePlacement,
} from './amounts';

test('from the payments home to the tax question', async ({ app, page }) => {
  await app.enter();
  await openPayments(app);
  await app.picture('home');
  await startOneTime(app);
  await app.picture('plans');
  await openFunds(app, PLAN.pee);
  // An amount of 30 is below the fund's minimum and brings up that state; the 300 filled in next
  // replaces it.
  await amountField(page, FUND.shares).fill('30');
  await app.picture('placement-under-minimum');
  await amountField(page, FUND.shares).fill('300');
  await amountField(page, FUND.money).fill('200');
  await app.picture('placement');
  await validatePlacement(app);
  // A second plan is filled so that the picture of the plans shows amounts on more than one.
  await openFunds(app, PLAN.per);
  await amountField(page, FUND.shares).fill('5000');
  await validatePlacement(app);
  // The estimate has to be there before the picture, or the page would be caught without it.
  await expect(plansPage(page)).toContainText('Abondement brut estimé');
  await app.picture('plans-with-amounts');
  await confirmAmounts(app);
  await page.getByText('Oui, je le déduis').click();
  await app.picture('tax-question');
});

test('periods, and one contribution for all plans', async ({ app, page }) => {
  await app.enter(GEORGES);
  await openPayments(app);
  await app.press('Programmer un versement');
  await page.getByText('Tous les ans').click();
  // Pictured between the choice and its confirmation, while the period is selected and the page
  // still open.
  await app.picture('periodicity');
  await choosePeriod(app, 'Tous les ans');
  await openPayments(app);
  await startOneTime(app);
  await placeAmounts(app, PLAN.perco, { [FUND.money]: 200 });
  await expect(plansPage(page)).toContainText('Abondement brut estimé');
  await app.picture('plans-mutual');
});

// The keys become part of the picture names, so each must stay unique.
for (const [name, employee] of Object.entries({ closed: INES, none: NOE })) {
  test(`plans: ${name}`, async ({ app }) => {
    await app.enter(employee);
    await openPayments(app);
    await startOneTime(app);
    await app.picture(`plans-${name}`);
  });
}
