/*
 * Checks the retirement plan from the objective to the commitment and the tracking, for a capital
 * and for an annuity, with failing requests, a sign-out halfway and changes that are given up. The
 * pages are driven through shared helpers, and the recorded requests show what was really sent.
 * Each test is one long journey whose steps rely on the state that earlier steps left. Replies are
 * held back or made to fail at chosen moments, and are mended before the step that needs their
 * data.
 */
import { ALLOCATION, choicePage, openAllocation, startPage } from '../profit-sharing/reply';
import { type App, expect, HUGO, test } from '../support';
import { addPayment, answerDialog, isAt, openPlan, setObjective, shown, toPayments } from './plan';
import {
  chooseAge,
  chooseSimulation,
  estimatePage,
  formPage,
  incomeField,
  saveEstimate,
  validateButton,
} from './simulation';
import { openTile } from './space';

/**
 * Ends on the objective page. For this employee the plan's entry leads to the simulation
 * synthesis, and the objective is reached from there.
 */
async function beginAsHugo(app: App): Promise<void> {
  await app.enter(HUGO);
  await openPlan(app);
  await isAt(app, 'simulation-synthesis');
  await app.press('Définir mon objectif');
  await isAt(app, 'objective');
}

/**
 * Takes the last button, as a click on a locator that matches several buttons would be refused.
 */
const closeNotice = (app: App): Promise<void> => app.notice.getByRole('button').last().click();

test('a capital plan is committed at the figure of its last change, and then followed', async ({
  app,
  page,
}) => {
  await beginAsHugo(app);
  await setObjective(app, 'Un capital', '150000');
  await toPayments(app);
  // Kept to prove below that the dialog quotes a newer figure than this one.
  const before = await shown(app, 'projected-amount').innerText();
  // With the simulations held back, the new payment has no figure yet when the plan is validated.
  // The dialog therefore has to wait for the reply to that last change; if it quoted what was
  // known at the press, the comparison with the earlier amount would fail.
  const simulations = await app.api('retirement.actionPlanSimulations').hold();
  await addPayment(app, 'un versement régulier', '100');
  await app.press('Valider');
  simulations.release();
  const quoted = await page.getByRole('dialog').locator('strong').innerText();
  expect(quoted).not.toBe(before);
  await answerDialog(app, 'Continuer');

  await isAt(app, 'action-plan-synthesis');
  await expect(shown(app, 'estimated-capital')).toHaveText(quoted);
  await app.isReadable();
  await page.getByText('le suivi de mon plan par e-mail').click();
  await app.press('Valider');
  await isAt(app, 'end');
  await expect(shown(app, 'monthly-amount-text')).toContainText('100 € / mois');
  // Back from the end does not return into the steps of the plan, which is already committed, but
  // leads to the retirement tab.
  await page.goBack();
  await expect(page).toHaveURL('/retirement');

  await app.press('Épargner pour ma retraite');
  await isAt(app, 'tracking');
  await expect(page.getByText('Votre objectif est de')).toContainText(quoted);
  await expect(page.getByText('pas encore fait les versements')).toBeVisible();
  await app.api('retirement.actionPlanNotifications').fail();
  await page.getByText('le suivi de mon plan par e-mail').click();
  await closeNotice(app);
  // The change that failed is taken back, so the box shows the choice that was last accepted.
  await expect(page.getByRole('checkbox')).not.toBeChecked();
  // Two requests are expected, in this order: false for the choice made on the synthesis, then
  // true for the one on the tracking page, which is recorded although it failed.
  const choices = app.api('retirement.actionPlanNotifications').requests.map((sent) => sent.postData());
  expect(choices).toEqual([false, true].map((choice) => `{"hasSubscribedToNotifications":${choice}}`));
  await app.isReadable();
  await app.fitsLargeText();
});

test('an annuity plan outlives failures and a new sign-in, and is converted before it is committed', async ({
  app,
  page,
}) => {
  await beginAsHugo(app);
  const savings = app.api('saving.products');
  // Each of the next three steps meets the missing savings and raises a notice of its own. The
  // notice is closed every time, so that the next one can be told apart from it.
  await savings.fail();
  await setObjective(app, 'Un revenu régulier', '400');
  await closeNotice(app);
  await expect(page.getByText('votre épargne n’a pas pu être chargé')).toBeVisible();
  await toPayments(app);
  await closeNotice(app);
  await app.press('Valider');
  await expect(app.notice).toBeVisible();
  await closeNotice(app);
  await savings.mend();

  await addPayment(app, 'un versement régulier', '80');
  await addPayment(app, 'un versement régulier', '500');
  // The helper enters an amount but no frequency, and still the second payment becomes a yearly
  // one beside the monthly 80. The list also fixes the number and the order of the buttons. With
  // both frequencies in use, no further regular payment can be added.
  await expect(page.getByRole('button', { name: /Versement régulier/ })).toHaveText([
    /80\s€ par mois/,
    /500\s€ par an/,
  ]);
  await expect(shown(app, 'add-voluntary-payment-button')).toBeHidden();
  await app.press(/500\s€ par an/);
  await isAt(app, 'action-plan/add-investment');
  // A payment that was opened and not changed cannot be validated, but it can be removed, which
  // brings the add button back.
  await expect(shown(app, 'validate-button')).toBeDisabled();
  await app.press('Supprimer');
  await expect(shown(app, 'add-voluntary-payment-button')).toBeVisible();
  await isAt(app, 'action-plan/future-payments');
  await app.press('Enregistrer et finir plus tard');
  await expect(page).toHaveURL('/retirement');

  // A new sign-in shows that the unfinished plan was stored. The tile resumes at the savings page,
  // and the objective of 400 and the monthly 80 are found again further down.
  await app.logOut();
  await app.signIn(HUGO.name);
  await app.isAtHomeOf(HUGO);
  await openTile(app, 'Épargner pour ma retraite');
  await isAt(app, 'action-plan/invest-savings');
  // Objective and simulation are not below, and can be reached all the same.
  await app.press('Modifier mon objectif');
  await isAt(app, 'objective');
  await app.press('Mettre à jour ma simulation');
  await chooseSimulation(app, 'quick');
  await validateButton(formPage(app)).click();
  await chooseAge(app, 67);
  await saveEstimate(app);
  await app.press('Définir mon objectif');
  await isAt(app, 'objective');
  // The new simulation replaces the estimate but must leave the objective from before the sign-out
  // alone.
  await expect(shown(app, 'amount-input')).toHaveValue('400');
  await app.press('Valider');
  await isAt(app, 'action-plan/invest-savings');
  // An amount this large blocks the button. Emptying the field lifts the block, which the step to
  // the payments needs.
  await shown(app, 'unallocable-amount-input').fill('9000000');
  await expect(shown(app, 'validate-button')).toBeDisabled();
  await shown(app, 'unallocable-amount-input').fill('');
  await toPayments(app);
  await expect(page.getByRole('button', { name: /Versement régulier/ })).toHaveText([/80\s€ par mois/]);
  await app.press('Valider');
  await expect(page.getByRole('dialog')).toContainText('/ mois');
  await answerDialog(app, 'Continuer');
  await expect(shown(app, 'estimated-capital')).toContainText('/ mois');
  // The objective was entered as 400 per month, yet the plan is saved with a capital. The pattern
  // wants a value that starts with a digit from 1 to 9, so 0 or null would not pass, and the
  // validated status must come after it in the same body.
  const saved = app.api('retirement.retirementProject', 'PUT').requests.at(-1)?.postData();
  expect(saved).toMatch(/"goalCapital":\{"value":[1-9].*"status":"VALIDATED"/);
});

test('the plan gives a hint in the profit-sharing reply, which does not notice when it fails', async ({
  app,
  page,
}) => {
  const project = app.api('retirement.retirementProject', 'GET');
  const hint = choicePage(app).getByText('fait partie de votre plan');
  await app.enter();
  // Without the project the entry cannot tell which page to open, so after the notice the app is
  // still where it was.
  await project.fail();
  await openPlan(app);
  await closeNotice(app);
  await expect(page).toHaveURL('/saving');

  await openAllocation(app, ALLOCATION.supplement);
  // The wait is set up before the click, since the reply could otherwise arrive unseen. Only after
  // the failed reply does a count of zero hints prove anything; earlier, the hint might merely not
  // have been loaded.
  const failed = page.waitForResponse(/projects\/CURRENT/);
  await startPage(app).getByRole('button', { name: 'Répondre', exact: true }).click();
  await failed;
  await project.mend();
  await expect(hint).toHaveCount(0);
  await app.press('Retour');
  // The first choice page must be gone, so that the two hints counted below belong to the page
  // that is opened anew with a project that loads.
  await expect(choicePage(app)).toHaveCount(0);
  await startPage(app).getByRole('button', { name: 'Répondre', exact: true }).click();
  await expect(hint).toHaveCount(2);
});

test('an estimate and an objective that were given up leave nothing in the committed plan', async ({
  app,
  page,
}) => {
  await app.enter();
  await openPlan(app);
  await isAt(app, 'tracking');
  await app.press('Modifier mon plan');
  await isAt(app, 'objective');
  // Typed but not validated, so going back has to drop it. The same field shows 350 000 when it is
  // opened again below.
  await shown(app, 'amount-input').fill('999999');
  await page.goBack();
  await isAt(app, 'tracking');

  await app.press(/^Mon projet/);
  await isAt(app, 'tracking/project');
  // Remembered before the new estimate, to be compared once that estimate has been left without
  // saving.
  const pension = await page.getByText(/€ \/ mois/).innerText();
  await app.press('Mettre à jour ma simulation');
  await chooseSimulation(app, 'quick');
  await incomeField(app).fill('5000');
  await validateButton(formPage(app)).click();
  await expect(estimatePage(app)).toBeVisible();
  // Going back from the estimate passes the form and the choice of a simulation before it reaches
  // the project page again, one page at a time.
  for (const step of ['form', 'home', 'tracking/project']) {
    await page.goBack();
    await isAt(app, step);
  }
  await expect(page.getByText(/€ \/ mois/)).toHaveText(pension);
  await page.goBack();
  await isAt(app, 'tracking');

  await app.press('Modifier mon plan');
  await expect(shown(app, 'amount-input')).toHaveValue(/^350\s000$/);
  await app.press('Valider');
  await isAt(app, 'action-plan/invest-savings');
  await toPayments(app);
  await app.press('Valider');
  await answerDialog(app, 'Continuer');
  await isAt(app, 'action-plan-synthesis');
  // The 5000 typed into the abandoned estimate must not turn up here: the last project sent still
  // has the salary of 3840.
  const saved = app.api('retirement.retirementProject', 'PUT').requests.at(-1)?.postDataJSON();
  expect(saved).toMatchObject({
    careerInformation: { currentSalary: { amount: { value: 3840 } }, estimatedLastSalary: { type: 'NET' } },
  });
});
