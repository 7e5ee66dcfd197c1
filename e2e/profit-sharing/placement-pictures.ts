/*
 * Takes pictures of the placement without advice: plan lists, fund forms, schemes and the split
 * between investing and being paid. Each test enters as a person whose plans show the wanted case,
 * opens a reply and uses the shared placement helpers to reach the state to picture. Some amounts
 * are typed only for a picture and then replaced, while those kept with the form change what the
 * plan list shows next.
 */
import { changeToSecondAccount } from '../home/steps';
import { expect, HUGO, INES, test } from '../support';
import {
  chooseUnit,
  FUND,
  fundPage,
  keepAmounts,
  openFunds,
  placementPage,
  placeOn,
  PLAN,
  split,
  splitPage,
  typeAmounts,
  typeSplit,
  withoutAdvice,
} from './placement';
import { ALLOCATION, openReply } from './reply';

// Runs ahead of each test's own entry, so the empty list of advisable products is in place before
// the app can ask for it.
test.beforeEach(({ app }) => withoutAdvice(app));

test('plans with rules, and a blocked account', async ({ app, page }) => {
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await expect(placementPage(app).getByTestId('unit')).toBeVisible();
  await app.picture('plans');
  await openFunds(app, PLAN.interCompany);
  // For the picture only; these amounts are typed over before the form is kept.
  await typeAmounts(app, { [FUND.money]: '490', [FUND.bonds]: '20' });
  await app.picture('funds-rules');
  await app.isReadable();
  await app.fitsLargeText();
  await fundPage(app).getByRole('button', { name: 'Voir la fiche' }).first().click();
  await expect(page.getByRole('dialog')).toContainText('Niveau de risque');
  await app.picture('funds-sheet');
  await page.keyboard.press('Escape');
  // Together 1194,56, which leaves 40 of the 1234,56 for the blocked account filled next.
  await typeAmounts(app, { [FUND.money]: '493,82', [FUND.bonds]: '700,74' });
  await keepAmounts(app);
  await openFunds(app, PLAN.blockedAccount);
  await fundPage(app).getByRole('textbox').fill('40');
  await app.picture('funds-account');
  await keepAmounts(app);
  // The two choices are checked once the blocked account has its amount, so that the picture
  // includes them.
  await expect(placementPage(app).getByRole('radio')).toHaveCount(2);
  await app.picture('plans-interest');
  await app.isReadable();
  await app.fitsLargeText();
});

test('shares, and a directed scheme', async ({ app, page }) => {
  await app.enter();
  await openReply(app, ALLOCATION.incentive, 'Je place');
  await openFunds(app, PLAN.company);
  await typeAmounts(app, { [FUND.company]: '50' });
  await app.picture('funds-shares');
  await typeAmounts(app, { [FUND.company]: '61,20' });
  await keepAmounts(app);
  // Two plans have titles that start alike. Index 1 takes the second, as counting starts at 0.
  await openFunds(app, PLAN.retirement, 1);
  await app.picture('funds-scheme');
  await app.press('Retour');
  await app.picture('plans-shares');
  await placementPage(app).getByRole('button', { name: 'Modifier' }).first().click();
  await page.getByText('Voir la répartition').first().click();
  await app.picture('scheme');
});

test('a maximum payment and a mutual ceiling', async ({ app }) => {
  await app.enter(INES);
  await openReply(app, /2\s000,00/, 'Je place et je perçois');
  // Of 2 000,00, being paid 1500 leaves 500 to invest. After the picture, split types 1000 over it
  // and goes on with the other 1000.
  await typeSplit(app, '1500');
  await expect(splitPage(app)).toContainText('Abondement brut estimé');
  await app.picture('split-maximum');
  await split(app, '1000');
  await placeOn(app, PLAN.company, { [FUND.money]: '400' });
  await expect(placementPage(app)).toContainText('Abondement brut estimé');
  await app.picture('plans-mutual');
  await openFunds(app, PLAN.retirement);
  await app.picture('funds-scheme-not-chosen');
});

test('in percent', async ({ app }) => {
  await app.enter();
  await openReply(app, ALLOCATION.supplement, 'Je place');
  await chooseUnit(app, placementPage(app), '%');
  await placeOn(app, PLAN.company, { [FUND.money]: '120' });
  await app.picture('plans-percent');
});

test('without an amount', async ({ app }) => {
  await app.enter();
  // The account is changed first, since the reply opened next belongs to the second one.
  await changeToSecondAccount(app);
  await openReply(app, 'intéressement', 'Je place et je perçois');
  await typeSplit(app, '40');
  await app.picture('split-no-amount');
});

test('social shares without a price', async ({ app }) => {
  await app.enter(HUGO);
  await openReply(app, '614,80', 'Je place');
  await openFunds(app, PLAN.group);
  // The whole amount of the reply goes on one fund.
  await fundPage(app).getByRole('textbox').first().fill('614,80');
  await app.picture('funds-social-shares');
});
