/*
 * Walks the reblocking screens and takes a named picture at each stop, once along the whole path
 * and once for someone with nothing to reinvest. The moves come from the reblocking helpers; each
 * test is one continuous session, so a step relies on the page the previous one left.
 */
import { expect, NOE, test } from '../support';
import {
  chooseFund,
  chooseUnit,
  confirmAmounts,
  continueOn,
  demandCards,
  issuingPage,
  openPlan,
  place,
  plansPage,
  REBLOCKING,
  recapPage,
  typeAmount,
} from './reblocking';

test('a reblocking from the first page to the end', async ({ app, page }) => {
  await app.tellKeeper('add-reblockings');
  await app.enter();
  await app.goTo(REBLOCKING);
  await expect(demandCards(app)).toHaveCount(2);
  await app.picture('reblocking-issuing');
  await demandCards(app).first().click();
  await expect(recapPage(app)).toContainText('Demande enregistrée');
  await app.picture('reblocking-saved');
  await app.press('Retour');
  const choice = await chooseFund(app, 'Équilibre');
  await app.picture('reblocking-fund');
  await continueOn(choice);
  await chooseUnit(app, '%');
  await place(app, /^PER /, 'Équilibre', '40');
  await openPlan(app, /^PEE /);
  // The PER already holds 40 %, so 70 here makes 110 % and shows the over-limit state. The later
  // 25 replaces the 70, for 65 % in all, which can be confirmed.
  await typeAmount(app, 'Actions', '70');
  await app.picture('reblocking-amounts-over-limit');
  await typeAmount(app, 'Actions', '25');
  await app.picture('reblocking-amounts');
  await confirmAmounts(app);
  await app.picture('reblocking-plans');
  await continueOn(plansPage(app));
  await page.getByText('Oui, je le déduis').click();
  await app.picture('reblocking-tax');
  // The tax page comes between the plans and the recap, and its question has to be answered before
  // going on.
  await continueOn(page.locator('app-reblocking-deductibility-page'));
  await expect(recapPage(app).locator('app-timeline')).toBeVisible();
  await app.picture('reblocking-recap');
  await recapPage(app).getByText('Je certifie').click();
  await continueOn(recapPage(app));
  await expect(app.heading('Félicitations')).toBeVisible();
  await app.picture('reblocking-end');
});

test('nothing to reblock', async ({ app }) => {
  await app.enter(NOE);
  await app.goTo(REBLOCKING);
  await expect(issuingPage(app)).toContainText('Rien à réinvestir');
  await app.picture('reblocking-nothing');
});
