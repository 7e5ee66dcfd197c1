/*
 * Takes pictures of the alert list, the form with its sheet and its deletion, then of the empty
 * list and the help page for Hugo, who has no alert.
 */
import { expect, HUGO, test } from '../support';
import { Alerts } from './alert-form';

test('alerts', async ({ app, page }) => {
  const alerts = new Alerts(app);
  await app.enter();
  await app.goTo('/funds');
  await alerts.showList();
  await alerts.card('Quillane Actions Monde').waitFor();
  await app.picture('alerts');

  await alerts.manage('Quillane Actions Monde');
  await app.picture('alert-update');
  // The lower threshold has to be above 0, so this value is a wrong one.
  await alerts.lower.fill('0');
  await app.press('Durée de l’alerte');
  await page.getByRole('dialog').waitFor();
  await app.picture('alert-validity');
  // The sheet has to close first, since the delete button belongs to the form beneath it.
  await page.keyboard.press('Escape');
  await app.press('Supprimer l’alerte');
  await app.notice.waitFor();
  await app.picture('alert-delete');
});

test('no alert yet', async ({ app, page }) => {
  await app.enter(HUGO);
  await app.goTo('/funds');
  await new Alerts(app).showList();
  await expect(page.getByText('Aucune alerte')).toBeVisible();
  await app.picture('alerts-none');
  await app.goTo('/alert/help');
  await app.picture('alert-help');
});
