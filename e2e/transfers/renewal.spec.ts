/*
 * Checks that the transfer and reblocking screens recover when the savings change under them: a
 * deletion that ends late, a refusal, a lost answer, a failed load. Each test puts the app on a
 * page with known figures, changes the data or the answer behind it, then goes on from the same
 * place. The moves come from the transfer and reblocking helpers; the moment of each `release`,
 * `tellKeeper` or `fail` is what the test is about.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from '../support';
import { typeRetirementDate } from '../funds/scheme-screen';
import { deleteAndLeave } from './deletion';
import { choosePlan, demandCards, fundCard, NEW_DEMAND, openTransfers, startTransfer } from './issuing';
import * as reblocking from './reblocking';
import {
  confirmShares,
  continueOf,
  endPage,
  openReceivingPlan,
  openRecap,
  plansPage,
  recapPage,
} from './receiving';

const TRANSFERS = 'transfer.transfers/:transferId';

/** The highest amount of a text such as "Répartissez vos 1 234,56 €", as it is typed. */
const amountIn = async (text: Locator): Promise<string> =>
  /[\d\s]+,\d\d/.exec(await text.innerText())?.[0].replace(/\s/g, '') ?? '';

test('a deletion that ends during a new transfer leaves no step without its savings', async ({ app }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await openTransfers(app);
  const deletable = demandCards(app).filter({ hasText: 'supprimer' });

  await deletable.first().click();
  // The deletion stays unanswered until `first.release()`, so that it ends while the list of plans
  // is on screen.
  const first = await deleteAndLeave(app, recapPage(app), TRANSFERS);
  await app.press(NEW_DEMAND);
  const plans = app.page.locator('app-issuing-product-entry');
  await expect(plans.first()).toBeVisible();
  first.release();
  // Waits for the loading that may follow the deletion to finish; the plan is then pressed on the
  // renewed list.
  await expect(app.page.getByRole('progressbar')).toHaveCount(0);
  await plans.getByRole('button', { name: /^PEE / }).first().click();
  await expect(fundCard(app, /Équilibre/)).toBeVisible();
});

test('a plan opens although a deletion has just ended', async ({ app }) => {
  await app.tellKeeper('add-transfers');
  await app.enter();
  await openTransfers(app);
  await demandCards(app).filter({ hasText: 'supprimer' }).first().click();
  const deletion = await deleteAndLeave(app, recapPage(app), TRANSFERS);
  await choosePlan(app, /^PEE /);
  await expect(fundCard(app, /Équilibre/)).toBeVisible();
  // Released only once the funds are showing, so the deletion ends one page further than in the
  // test above. Going back then checks that the plans can be opened afresh.
  deletion.release();
  await app.isAtRest();
  await app.page.goBack();
  // Not `choosePlan`, which starts by pressing the new demand button of the home page; going back
  // leads straight to the plans.
  await app.page.locator('app-issuing-product-entry').getByRole('button', { name: /^PEE / }).first().click();
  await expect(fundCard(app, /Équilibre/)).toBeVisible();
});

test('a demand that is opened again while it is being deleted closes with it', async ({ app }) => {
  await app.tellKeeper('add-transfers');
  await app.tellKeeper('add-reblockings');
  await app.enter();
  await openTransfers(app);
  // Looked up again at each click. The second click finds the same card because an unanswered
  // deletion leaves it in the list.
  const transfer = demandCards(app).filter({ hasText: 'supprimer' }).first();
  await transfer.click();
  const deletion = await deleteAndLeave(app, recapPage(app), TRANSFERS);
  await transfer.click();
  // The reopened demand must not offer a second deletion while the first is under way.
  await expect(recapPage(app).getByRole('button', { name: /^Supprimer/ })).toBeDisabled();
  deletion.release();
  // Nothing is pressed here: the recap has to close by itself when the deletion ends.
  await expect(recapPage(app)).toHaveCount(0);
  await expect(demandCards(app)).toHaveCount(3);

  // The same course for a reblocking, where two saved demands become one.
  await app.goTo(reblocking.REBLOCKING);
  const demand = reblocking.demandCards(app).first();
  await demand.click();
  const another = await deleteAndLeave(app, reblocking.recapPage(app), 'transfer.relockingInvestment');
  await demand.click();
  await expect(reblocking.recapPage(app)).toBeVisible();
  another.release();
  await expect(reblocking.recapPage(app)).toHaveCount(0);
  await expect(reblocking.demandCards(app)).toHaveCount(1);
});

test('a refused transfer of everything is made again from what is left', async ({ app, page }) => {
  await app.enter();
  await startTransfer(app, /^PEI /, 'Équilibre');
  const title = plansPage(app).getByRole('heading', { level: 2 }).first();
  // Read once, without spaces, ready to be typed: "1 234,56" gives "1234,56". A title without an
  // amount gives an empty string.
  const before = await amountIn(title);
  // Told only after the page has read its savings. The screen still offers the old amount while
  // the saved demands have used part of it, which is why sending everything is refused.
  await app.tellKeeper('add-transfers');
  await openReceivingPlan(app, /^PEI /);
  await confirmShares(app, { Obligations: before });
  await openRecap(app);
  await app.press('Valider ma demande');
  await app.notice.getByRole('button').click();
  await page.goBack();
  // The title writes thousands with a space, but `before` has none, so looking for all of it could
  // pass for the wrong reason. The last six characters avoid that: "1234,56" is looked for as
  // "234,56".
  await expect(title).not.toContainText(before.slice(-6));
  // The refused shares no longer count, so a plan has to be filled again from the new amount.
  await expect(continueOf(plansPage(app))).toBeDisabled();
  const left = await amountIn(title);
  await openReceivingPlan(app, /^PEI /);
  await confirmShares(app, { Obligations: left });
  await openRecap(app);
  await app.press('Valider ma demande');
  await expect(endPage(app)).toBeVisible();
});

test('a transfer whose answer was lost stands among the demands', async ({ app }) => {
  await app.enter();
  await startTransfer(app, /^PEE /, 'Équilibre');
  await openReceivingPlan(app, /^PEE /);
  await confirmShares(app, { Obligations: '200' });
  await openRecap(app);
  // The answer is lost but the demand is recorded, as the list at the end shows. `sendDemand`
  // would not do here, since it waits for an ending that does not come.
  await app.api('transfer.postTransfer', 'POST').lose();
  await app.press('Valider ma demande');
  await expect(app.notice).toContainText('peut-être déjà enregistrée');
  await app.notice.getByRole('button').click();
  await app.goTo('/operations');
  await openTransfers(app);
  await expect(demandCards(app)).toHaveText([/Équilibre/]);
});

test('a refused reblocking of everything is made again from what is left', async ({ app, page }) => {
  const plans = reblocking.plansPage(app);
  const title = page.getByRole('heading', { name: /^Réinvestir \d/ });
  // Stops at the press without looking at the outcome, because the first call is refused and the
  // second succeeds.
  const send = async () => {
    await reblocking.continueOn(plans);
    await reblocking.recapPage(app).getByText('Je certifie').click();
    await reblocking.continueOn(reblocking.recapPage(app));
  };
  await app.enter();
  await app.goTo(reblocking.REBLOCKING);
  await reblocking.continueOn(await reblocking.chooseFund(app, 'Équilibre'));
  // `amountIn` reads the title a single time and does not retry, so the page must be up before it
  // is called.
  await expect(plans.getByTestId('unit')).toBeVisible();
  const before = await amountIn(title);
  // As for the transfer: told after the amount was read, so that the amount on screen is out of
  // date when it is sent.
  await app.tellKeeper('add-reblockings');
  await reblocking.place(app, /^PEE /, 'Obligations', before);
  await send();
  await app.notice.getByRole('button').click();
  await page.goBack();
  await expect(plans.getByTestId('unit')).toBeVisible();
  await expect(title).not.toContainText(before.slice(-6));
  await reblocking.place(app, /^PEE /, 'Obligations', await amountIn(title));
  await send();
  await expect(app.heading('Votre réinvestissement est enregistré')).toBeVisible();
});

test('after a change of scheme, a failed load is tried again in place, and no figure is lost', async ({
  app,
  page,
}) => {
  await app.enter();
  await startTransfer(app, /^PEE /, 'Équilibre');
  await openReceivingPlan(app, /^PEE /);
  await confirmShares(app, { Obligations: '200' });
  await plansPage(app).getByText('Modifier', { exact: true }).nth(1).click();
  await app.press('Changer la date de Grille dynamique');
  // Counted from the current year so that it stays in the future: in 2030 it gives 01/06/2042.
  const date = `01/06/${new Date().getFullYear() + 12}`;
  await typeRetirementDate(page.getByRole('dialog'), date);
  await app.press('Choisir cette date');
  await expect(page.getByRole('dialog')).toBeHidden();
  // Fails one load only, the one that follows the change of scheme. 'Réessayer' then gets a real
  // answer without anything having to be mended.
  await app.api('transfer.transferableProducts').fail(500, { times: 1 });
  await app.press('Valider');
  await expect(page).toHaveURL(/receiving-product-choice$/);
  await expect(continueOf(plansPage(app))).toBeDisabled();
  await app.press('Réessayer');
  await expect(plansPage(app)).toContainText(date);
  await openRecap(app);
  // The 200 € were typed before the change and the failure, and are not typed again: this shows
  // they were kept.
  await expect(recapPage(app)).toContainText(/Total placé\s*200,00\s€/);
});
