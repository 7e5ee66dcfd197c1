/*
 * Checks how the choice of a scheme fits into a placement: with the right to choose, the new
 * scheme takes money, and without it no button leads there. The steps for the scheme's own screen
 * and for the days come from other folders, as both roads share them.
 */
import { acceptConditions, chooseMode, typeRetirementDate } from '../funds/scheme-screen';
import { expect, test } from '../support';
import { fundPage, openFunds, placementPage, PLAN, withoutAdvice } from './placement';
import { chooseDays, DAYS_STEP, splitPage } from '../time-savings/steps';
import { ALLOCATION, choicePage, choose, openReply } from './reply';

test('a scheme chosen during the placement takes money, even after a failed reload', async ({
  app,
  page,
}) => {
  const option = app.api('profitsharing.profitSharingOption');
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await placementPage(app).getByRole('button', { name: 'Modifier' }).first().click();
  await typeRetirementDate(page, '01/06/2040');
  await chooseMode(page, 'Profil prudent');
  await acceptConditions(page);
  // Set just before Valider, so that the placement loads normally at first and fails when it is
  // read again after the choice.
  await option.fail();
  await app.press('Valider');
  await app.press('J’ai compris');
  await expect(placementPage(app).getByRole('button', { name: 'Réessayer' })).toBeVisible();

  await option.mend();
  await app.press('Retour');
  await expect(choicePage(app).locator('app-bo-choice')).toBeVisible();
  // Choosing again opens the placement afresh. The date typed earlier shows that the choice was
  // kept although the reload failed.
  await choose(app, 'Je place');
  await expect(placementPage(app)).toContainText('01/06/2040');
  await openFunds(app, PLAN.company);
  await expect(fundPage(app).getByRole('textbox', { name: 'Profil prudent' })).toBeEditable();
});

test('without the right, no placement leads to the schemes', async ({ app }) => {
  await app.tellKeeper('withdraw-scheme-right');
  await withoutAdvice(app);
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  // Waits for the plans to be drawn, since a count of zero would also hold on a page that is still
  // empty. The days step below does the same.
  await expect(placementPage(app).locator('app-date-button').first()).toBeVisible();
  await expect(placementPage(app).getByText('Modifier', { exact: true })).toHaveCount(0);
  await app.goTo(DAYS_STEP);
  await chooseDays(app, { RTT: '2' });
  await expect(splitPage(app).locator('app-date-button').first()).toBeVisible();
  await expect(splitPage(app).getByText('Modifier', { exact: true })).toHaveCount(0);
});
