/*
 * Takes the pictures of a plan's page in its main states, from today's figures to a past day, and
 * of the pages reached from it.
 */
import { expect, INES, test } from '../support';
import { chooseDay, openPlan, PLANS, yearsAgo } from './plan-pages';

test('company plan', async ({ app, page }) => {
  await app.enter();
  await openPlan(app, PLANS.company);
  await app.picture('plan-company');
  await app.press(/^Horizon/);
  await expect(page).toHaveURL(/adhesionFunds/);
  await app.picture('plan-scheme-funds');
  await app.press('Voir la répartition');
  await app.picture('plan-scheme-donut');
});

test('retirement plan', async ({ app, page }) => {
  await app.enter();
  await openPlan(app, PLANS.retirement);
  await app.picture('plan-retirement');
  await chooseDay(page, yearsAgo(2));
  // This button shows only for a past day, so waiting for it means the old figures have arrived.
  await page.getByRole('button', { name: 'Revenir à aujourd’hui' }).waitFor();
  await app.picture('plan-past-day');

  await app.goTo('/saving/composition/product');
  await app.picture('composition-by-plan');
  await page.getByRole('tab').last().click();
  await app.picture('composition-by-fund');

  // An identifier that no plan has leads to the page without investments, not to an error.
  await app.goTo('/saving/investments/PEE/unknown');
  await app.heading('Aucun placement à afficher').waitFor();
  await app.picture('plan-empty');
});

test('plan at an insurer', async ({ app }) => {
  await app.enter(INES);
  await openPlan(app, PLANS.insured);
  await app.picture('plan-insurer');
});
