/*
 * Checks fund alerts from creation to deletion, above all when taps, failures and late answers
 * cross each other. The tests go back and forth between the list and the form through Alerts.
 * Where timing matters, they hold an answer, move on in the app, and release it, which fixes an
 * order that would otherwise be left to chance.
 */
import { expect, HUGO, test, type App } from '../support';
import { Alerts } from './alert-form';
import { Sheet } from './sheet';

const SAVED = 'Votre alerte est enregistrée';

/**
 * Enters as the default employee and ends on the list of alerts, so the caller can use card and
 * manage at once.
 */
async function visitAlerts(app: App): Promise<Alerts> {
  const alerts = new Alerts(app);
  await app.enter();
  await app.goTo('/funds');
  await alerts.showList();
  return alerts;
}

test('wrong thresholds show their errors, and a double tap gives one alert and one confirmation', async ({
  app,
  page,
}) => {
  const alerts = new Alerts(app);
  const save = page.getByRole('button', { name: 'Créer l’alerte' });
  // Hidden copies of the text are left out, so that the count below is the number of confirmations
  // a reader sees.
  const confirmation = page.getByText(SAVED).filter({ visible: true });
  await app.enter();
  await app.goTo('/funds');
  await page
    .getByRole('group', { name: 'Actions Climat' })
    .getByRole('button', { name: /alerte/ })
    .click();
  // Each value breaks one rule: the upper threshold must stay below double, the lower one above 0.
  // The list of patterns below expects one error for each, in this order.
  await alerts.upper.fill('9999');
  await alerts.lower.fill('0');
  await alerts.chooseValidity('3 mois');
  await expect(alerts.form.locator('app-field-error')).toContainText([
    /inférieur au double/,
    /supérieur à 0/,
  ]);
  await expect(save).toBeHidden();
  await app.isReadable();
  await app.fitsLargeText();

  // Changing the unit empties the upper threshold, so the alert is then created with the lower one
  // alone.
  await alerts.form.locator('app-toggle-button-group').getByText('%').click();
  await expect(alerts.upper).toHaveValue('');
  await alerts.lower.fill('7,5');
  const creation = app.api('alert.fundAlerts', 'POST');
  // With the answer held, both taps fall while the first request is still open, which is when a
  // second alert could arise.
  const answer = await creation.hold();
  await save.dblclick();
  answer.release();
  await expect(confirmation).toHaveCount(1);
  // The array must have exactly one entry, so a second request would fail here. The typed '7,5'
  // has to leave as the number 7.5.
  expect(creation.requests.map((request): unknown => request.postDataJSON())).toMatchObject([
    { fundId: 3105, channel: 'EMAIL', condition: { lowerValue: 7.5, unit: 'PERCENTAGE' } },
  ]);

  await alerts.showList();
  await alerts.manage('Quillane Actions Climat');
  // Both '7,5' and '7,50' are accepted.
  await expect(alerts.lower).toHaveValue(/^7,50?$/);
  await app.press('Retour');
  await expect(alerts.form).toHaveCount(0);
  await expect(page.getByText(SAVED)).toHaveCount(0);
});

test('a change that fails keeps what was typed, and an expired alert is reactivated', async ({
  app,
  page,
}) => {
  const alerts = await visitAlerts(app);
  await expect(alerts.card('Quillane Obligations')).toContainText('Expirée');
  await app.isReadable();
  await app.fitsLargeText();

  await alerts.manage('Quillane Actions Monde');
  await alerts.lower.fill('12,34');
  // The first save fails and the second gets through. Nothing is typed in between, so the 12,34
  // found on the list is what the form had kept.
  await app.api('alert.fundAlerts/:alertId', 'PUT').fail(500, { times: 1 });
  await app.press('Enregistrer l’alerte');
  await app.press('J’ai compris');
  await app.press('Enregistrer l’alerte');
  await alerts.showList();
  await expect(alerts.card('Quillane Actions Monde')).toContainText('12,34');

  await alerts.manage('Quillane Obligations');
  // As long as no new duration is chosen, an expired alert can be neither reactivated nor deleted
  // from its form.
  await expect(page.getByRole('button', { name: /Réactiver|Supprimer/ })).toHaveCount(0);
  await alerts.chooseValidity('1 an');
  await app.press('Réactiver l’alerte');
  await alerts.showList();
  await expect(alerts.card('Quillane Obligations')).toContainText('Active');
});

test('the form deletes its own alert, and back does not lead to it afterwards', async ({ app, page }) => {
  const alerts = await visitAlerts(app);
  const sheet = new Sheet(app);
  // Another fund's sheet is opened first, so that a form which took its fund from there would name
  // or delete the wrong alert.
  await alerts.card('Quillane Obligations').getByText('Voir la fiche du fonds').click();
  await sheet.chart.waitFor();
  await sheet.close();
  await alerts.manage('Quillane Actions Monde');
  // A link from outside covers the form, which hands the store back to the sheet's fund.
  await app.goTo('/alert/help');
  await page.goBack();
  await app.press('Supprimer l’alerte');
  await expect(app.notice).toContainText('Quillane Actions Monde');
  await app.press('Garder l’alerte');
  await app.press('Supprimer l’alerte');
  // The form and the notice have buttons with the same label; this one is looked for in the
  // notice, where it confirms.
  await app.notice.getByRole('button', { name: 'Supprimer l’alerte' }).click();

  await alerts.showList();
  await expect(page.getByText('Votre alerte est supprimée').filter({ visible: true })).toHaveCount(1);
  await expect(alerts.card('Quillane Obligations')).toBeVisible();
  await expect(alerts.card('Quillane Actions Monde')).toHaveCount(0);
  // The deletion was asked for twice and declined once, so a single request shows that declining
  // sends nothing.
  expect(app.api('alert.fundAlerts/:alertId', 'DELETE').requests).toHaveLength(1);
  // Going back from the list must pass over the form of the deleted alert and reach the page
  // before the funds.
  await page.goBack();
  await expect(page).toHaveURL('/saving');
});

test('answers that come after their form was left are told on the list, and close no other form', async ({
  app,
  page,
}) => {
  const alerts = await visitAlerts(app);
  await alerts.manage('Quillane Actions Monde');
  await alerts.lower.fill('12,34');
  const change = await app.api('alert.fundAlerts/:alertId', 'PUT').hold();
  await app.press('Enregistrer l’alerte');
  // The request must be on its way before the form is left, or this would test a change that was
  // never sent.
  await change.reached;
  await page.goBack();
  await alerts.showList();
  change.release();
  await expect(page.getByText(SAVED)).toBeVisible();

  await alerts.manage('Quillane Actions Monde');
  const deletion = await app.api('alert.fundAlerts/:alertId', 'DELETE').hold();
  await app.press('Supprimer l’alerte');
  await app.notice.getByRole('button', { name: 'Supprimer l’alerte' }).click();
  await deletion.reached;
  await page.goBack();
  await alerts.showList();
  // A second form is opened while the first alert's deletion is unanswered; the late answer must
  // neither close it nor empty it.
  await alerts.manage('Quillane Obligations');
  await alerts.lower.fill('3,5');
  deletion.release();
  // The value is right even before the answer has any effect, so the check below means something
  // only once the app has settled.
  await app.isAtRest();
  await expect(alerts.lower).toHaveValue('3,5');
  await app.press('Retour');
  await alerts.showList();
  await expect(alerts.card('Quillane Actions Monde')).toHaveCount(0);
});

test('Hugo, who has no alert, is offered the help; the form does not open without a fund', async ({
  app,
  page,
}) => {
  await app.enter(HUGO);
  // Moves the page stack to the form without choosing a fund. showList then expects the funds
  // address and no form, so it does the checking itself.
  await page.evaluate(() => window.pageStack?.forward('/alert/create'));
  await new Alerts(app).showList();
  await app.press('Comprendre les alertes');
  await expect(page.getByRole('dialog')).toContainText('Choisissez un fonds');
});
