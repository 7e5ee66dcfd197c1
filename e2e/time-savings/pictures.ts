/*
 * Walks through the placing of days off in the browser and takes a named picture at each stop. The
 * longest test goes from the typed days through split, recap and end step to a closed entry of the
 * history; the others show a reply that is already recorded and then deleted, and the days page of
 * a user who can place none. Many pictures come after an expectation on the new view, because a
 * picture taken at once could still show the page before.
 */
import { expect, HUGO, INES, test } from '../support';
import {
  chooseDays,
  confirmShares,
  continueButton,
  DAYS_STEP,
  daysPage,
  openDaysCard,
  openPlan,
  place,
  recapOf,
  splitPage,
  typeDays,
  typeShare,
} from './steps';

test('from the days to the end', async ({ app, page }) => {
  await app.enter();
  await openDaysCard(app);
  await typeDays(app, { RTT: '6,5', ancienneté: '1' });
  await app.picture('days');
  await app.press(/c’est quoi/);
  await expect(daysPage(app)).toBeHidden();
  await app.picture('description');
  await app.press('Retour');
  await chooseDays(app);
  await openPlan(app, /^PEE /);
  // With 7.5 days chosen, 80 % would be 6 days, more than the 5 that the PEE takes. 40 % is 3 days
  // and can be confirmed.
  await typeShare(app, 'Équilibre', '80');
  await app.picture('options-over-limit');
  await typeShare(app, 'Équilibre', '40');
  await confirmShares(app);
  // openPlan takes the first button of a plan, so the last PER entry is opened by hand here. The
  // shares then add up as 40 + 10 + 50 = 100 %, without which the split could not be continued.
  await splitPage(app).getByRole('button', { name: /^PER / }).last().click();
  await expect(splitPage(app)).toBeHidden();
  await typeShare(app, 'Support prévu', '10');
  await app.picture('options');
  await confirmShares(app);
  await app.picture('split-begun');
  await place(app, /^PER /, 'Équilibre', '50');
  await expect(splitPage(app)).toContainText('Abondement brut estimé');
  await app.picture('split');
  await splitPage(app)
    .getByRole('group', { name: /^PERU / })
    .getByText('Modifier')
    .click();
  await expect(page.getByText('Pilotage équilibre').first()).toBeVisible();
  await app.picture('directed-scheme');
  await app.press('Retour');
  await continueButton(app).click();
  await expect(recapOf(app)).toBeVisible();
  await app.picture('recap');
  await app.press('Valider ma demande');
  await expect(app.heading('Félicitations')).toBeVisible();
  await app.picture('end');
  await app.goTo('/operation/history/cet/37/CLOSED');
  await expect(recapOf(app)).toContainText('Total placé');
  await app.picture('history-closed');
});

test('a recorded reply', async ({ app }) => {
  await app.enter(INES);
  await openDaysCard(app);
  await expect(recapOf(app)).toContainText('Total placé');
  await app.picture('recorded');
  await app.press('Supprimer la répartition');
  await app.notice.getByRole('button', { name: 'Confirmer la suppression' }).click();
  await expect(daysPage(app)).toContainText('supprimée');
  await app.picture('deleted');
});

test('no day left', async ({ app }) => {
  await app.enter(HUGO);
  await app.goTo(DAYS_STEP);
  await expect(daysPage(app)).toContainText('Vous ne pouvez plus');
  await app.picture('no-day-left');
});
