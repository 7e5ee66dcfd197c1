/*
 * Checks the page of one plan: its origins, units, past days, schemes, funds and alerts. Most
 * tests compare figures read from the page before and after a change, so each waits for a sign of
 * the change before it reads again. Requests are held or failed to bring answers in the wrong
 * order or after the page was left. Opening and choosing go through the steps of plan-pages.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, INES, LUCIE, test } from '../support';
import {
  chooseDay,
  chooseOrigin,
  chooseUnit,
  dayField,
  openPlan,
  planPage,
  PLANS,
  planTotal,
  yearsAgo,
} from './plan-pages';

const GAIN = /(plus|moins)-value/i;

/**
 * Adds up the euro amounts on show, in cents: "1 234,56 €" and "100,00 €" give 123456 + 10000 =
 * 133456. Signs are dropped with the other non-digits, and it does not wait: no match gives 0.
 */
const centsOf = async (amounts: Locator): Promise<number> =>
  (await amounts.allInnerTexts()).reduce((sum, text) => sum + Number(text.replace(/\D/g, '')), 0);
const holdings = (within: Locator): Locator => within.locator('app-fund-figures dl > :first-child dd');

/** With a finger: the sheet ignores a mouse. */
async function swipeLeft(page: Page): Promise<void> {
  // Touches are sent through the browser's debugging protocol, which Playwright offers for
  // Chromium only.
  const tools = await page.context().newCDPSession(page);
  const start = page.locator('app-fund-dialog .slide');
  // Hovering waits until the slide is visible and has stopped moving, so the box measured next is
  // its final place.
  await start.hover({ position: { x: 300, y: 30 } });
  const y = ((await start.boundingBox())?.y ?? 0) + 30;
  await tools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 300, y }] });
  // Three moves of 60 pixels, from 300 to 120, make it a drag and not a jump.
  for (const x of [240, 180, 120])
    await tools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] });
  await tools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('an origin shows only its money, and still holds after a fund alert was saved', async ({
  app,
  page,
}) => {
  // A locator is looked up at each use, so this one stands for whichever plan page is last, also
  // after another plan is opened.
  const plan = planPage(page);
  const fund = plan.getByRole('group', { name: 'Quillane Monétaire' });
  await app.enter();
  await openPlan(app, PLANS.retirement);
  expect(await centsOf(holdings(plan))).toBe(await centsOf(planTotal(page)));
  await app.press('Retour');
  // Until the retirement plan is gone, the locator could still find it and its total.
  await expect(plan).toHaveCount(0);

  await openPlan(app, PLANS.company);
  const total = await centsOf(planTotal(page));
  await expect(plan).toContainText(GAIN);

  await chooseOrigin(app, 'Versements volontaires');
  // Gains are shown for all origins together only. Their absence tells that the choice has taken
  // effect, so the total can now be read.
  await expect(plan).not.toContainText(GAIN);
  const part = await centsOf(planTotal(page));
  expect(part).toBeLessThan(total);
  // The holdings must have been narrowed to the origin as well, not just the total above them.
  expect(await centsOf(holdings(plan))).toBe(part);

  await fund.getByRole('button', { name: /Créer une alerte/ }).click();
  await page.getByRole('textbox', { name: 'Seuil bas' }).fill('100');
  await app.press('Durée de l’alerte');
  await page.getByRole('dialog').getByText('3 mois', { exact: true }).click();
  await app.press('Créer l’alerte');
  await expect(page.locator('app-fund-alert-form')).toHaveCount(0);
  await expect(plan).toContainText('Votre alerte est enregistrée');
  await expect(fund.getByRole('button', { name: /Modifier mon alerte/ })).toBeVisible();
  // Coming back from the alert form must not reset the origin: no gains, and the same partial
  // total as before.
  await expect(plan).not.toContainText(GAIN);
  expect(await centsOf(planTotal(page))).toBe(part);

  await chooseOrigin(app, 'Toutes les origines');
  await expect(plan).toContainText(GAIN);
});

test('units and past days: the day asked last stays, and a failed one is taken back', async ({
  app,
  page,
}) => {
  const plan = planPage(page);
  const archive = app.api('saving.archivesSavings');
  await app.enter();
  await openPlan(app, PLANS.company);
  // Kept as text, to see at the end that the way back to today restores it exactly.
  const today = await planTotal(page).innerText();
  await chooseUnit(page, 'Parts');
  await expect(holdings(plan).first()).toContainText('parts');
  await expect(plan).not.toContainText(GAIN);

  // Only the first request is held, so the answer for two years ago overtakes the one for four
  // years ago.
  const slow = await archive.hold({ times: 1 });
  await chooseDay(page, yearsAgo(4));
  await slow.reached;
  await chooseDay(page, yearsAgo(2));
  await expect(page.getByRole('button', { name: 'Revenir à aujourd’hui' })).toBeVisible();
  const past = await planTotal(page).innerText();
  // The two days must differ, or the comparisons below would prove nothing.
  expect(past).not.toBe(today);
  // Alerts, fund sheets and the scheme's link act on today's savings, so a past day offers none of
  // them.
  await expect(plan.getByRole('button', { name: /fiche du fonds|alerte|Horizon/ })).toHaveCount(0);
  slow.release();
  // Waits until the late answer has fully arrived; had it replaced the newer day, the checks on
  // the field and the total below would fail.
  await (await archive.requests[0]?.response())?.finished();

  await archive.fail(500, { times: 1 });
  await chooseDay(page, yearsAgo(1));
  await app.press('J’ai compris');
  // After the failure both the field and the figures go back to the last day that loaded, so they
  // never disagree.
  await expect(dayField(page)).toHaveValue(yearsAgo(2));
  await expect(planTotal(page)).toHaveText(past);
  // The fault was for one request, so asking for the same day again must now work.
  await chooseDay(page, yearsAgo(1));
  await expect(planTotal(page)).not.toHaveText(past);
  await app.press('Revenir à aujourd’hui');
  await expect(planTotal(page)).toHaveText(today);

  await openPlan(app, PLANS.blockedAccount);
  await chooseDay(page, yearsAgo(1));
  await expect(page.getByRole('button', { name: 'Revenir à aujourd’hui' })).toBeVisible();
  await expect(plan.getByRole('group', { name: 'Compte courant bloqué' })).toBeVisible();

  await archive.fail();
  // Held and failed together: the error is let through only after the page was left for another.
  const late = await archive.hold();
  await chooseDay(page, yearsAgo(3));
  await late.reached;
  await app.goTo('/about');
  late.release();
  await (await archive.requests.at(-1)?.response())?.finished();
  await app.press('Retour');
  // An error for a page that is no longer open must not be told, not even on the way back to it.
  await expect(app.notice).toBeHidden();
});

test('a scheme leads to its funds, their donut and their sheets, and back to the same choices', async ({
  app,
  page,
}) => {
  const funds = page.locator('app-saving-adhesion-funds-page');
  const sheet = page.getByRole('dialog');
  await app.enter();
  await openPlan(app, PLANS.company);
  // Given an array, toHaveText wants exactly these headings in this order, and no others.
  await expect(planPage(page).getByRole('heading', { level: 3 })).toHaveText([
    'Gestion pilotée',
    'Gestion profilée',
    'Gestion libre',
  ]);
  await app.isReadable();
  await app.fitsLargeText();

  await chooseUnit(page, 'Parts');
  await app.press(/^Horizon/);
  await expect(page).toHaveURL('/saving/adhesionFunds/1204-11-1/true/false');
  await funds.getByRole('button', { name: 'Voir la répartition' }).click();
  await expect(page.getByRole('dialog')).toContainText('QUILLANE ÉQUILIBRE');
  await app.press('Fermer');
  await funds.getByRole('group', { name: 'Quillane Équilibre' }).getByText('Voir la fiche du fonds').click();
  await expect(sheet.getByRole('button', { name: /alerte/ })).toBeVisible();
  await swipeLeft(page);
  // One swipe to the left leads from the fund that was opened to the next of the scheme.
  await expect(sheet.getByRole('heading', { level: 2 })).toHaveText('Quillane Actions Monde');
  await app.press('Fermer');
  await expect(sheet).toBeHidden();

  await app.press('Retour');
  await expect(funds).toHaveCount(0);
  // The unit was chosen before the visit to the funds, so the plan must have kept its state
  // meanwhile.
  await expect(page.getByRole('radio', { name: 'Parts' })).toBeChecked();
});

test('a changed date of a scheme shows in its plan, also after a failed try', async ({ app, page }) => {
  // Twelve years ahead, while the try that fails uses eleven: in 2025, 2037 against 2036. The date
  // found at the end can then only come from the second try.
  const date = `01/06/${new Date().getFullYear() + 12}`;
  const chooseDate = async (day: string) => {
    await app.press('Changer la date de Pilotage retraite');
    await page.getByRole('dialog').getByRole('textbox').fill(day);
    await app.press('Choisir cette date');
    await expect(page.getByRole('dialog')).toBeHidden();
  };
  await app.enter();
  await openPlan(app, PLANS.retirement);
  await app.press('Modifier ma date d’échéance');
  await app.api('saving.directedScheme', 'PATCH').fail(500, { times: 1 });
  await chooseDate(`01/06/${new Date().getFullYear() + 11}`);
  await app.press('Valider');
  await app.press('J’ai compris');
  await chooseDate(date);
  await expect(app.notice).toBeHidden();
  await app.press('Valider');
  await expect(page).toHaveURL('/saving');
  // The old page must be gone, so that the check below reads a plan that was loaded again.
  await expect(planPage(page)).toHaveCount(0);

  await openPlan(app, PLANS.retirement);
  await expect(page.getByRole('group', { name: 'Pilotage retraite' })).toContainText(date);
});

test('a failed load leads back and the next try works; an insurer’s plan shows cash and no gains', async ({
  app,
  page,
}) => {
  await app.api('saving.assets').fail();
  await app.enter(INES);
  // The plan is passed as an argument because the function runs in the browser, where PLANS does
  // not exist.
  await page.evaluate((plan) => window.pageStack?.forward(`/saving/investments/${plan}`), PLANS.insured);
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/saving');

  await app.api('saving.assets').mend();
  await openPlan(app, PLANS.insured);
  await expect(planPage(page).locator('app-cash-card')).toContainText('240,00');
  await expect(planPage(page)).not.toContainText(GAIN);
});

test('Lucie’s euro fund opens its document outside the app', async ({ app, page, context }) => {
  await app.enter(LUCIE);
  await openPlan(app, PLANS.retirement);
  // The wait starts before the press so that the request is not missed. It is set on the context,
  // which also hears the pages opened beside the app's own.
  await Promise.all([
    context.waitForEvent('request', (request) => /brevalt.*fiche/i.test(request.url())),
    app.press('Voir la fiche du fonds'),
  ]);
  await expect(planTotal(page)).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});
