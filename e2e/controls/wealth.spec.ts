/*
 * Follows the wealth questionnaire and the identity check behind it through a failed save, a
 * failed load, postponing, a mandatory check and the branch before a payment. Progress is read
 * from two things: the address, which tells the page and its branch, and the session flags, which
 * are there once a page has been answered or postponed.
 */
import { CAMILLE, expect, test } from '../support';
import { answerWealth, button, enterWith, IDENTITY, LATER, sessionFlags } from './steps';

const CONFIRM = 'Valider mes réponses';

test('a failed save keeps the answers; the identity check follows and can be postponed', async ({
  app,
  page,
}) => {
  const save = app.api('employee.wealth');
  await enterWith(app, 'WEALTH', 'KYC');
  await expect(button(page, CONFIRM)).toBeDisabled();
  await answerWealth(page);
  await app.isReadable();
  await app.fitsLargeText();

  // Only the first press of the button meets the failure; the second one gets through.
  await save.fail(500, { times: 1 });
  await app.press(CONFIRM);
  await expect(app.notice).toContainText('Un imprévu est survenu');
  await app.press('J’ai compris');
  // Read before the second press, which may set a flag: the failed save alone must leave none.
  expect(await sessionFlags(page)).toEqual([]);
  await app.press(CONFIRM);
  await expect(page).toHaveURL(IDENTITY);
  const answers = {
    professionCode: 'MANAGER',
    overallWealthCodes: ['REAL_ESTATE', 'PROFESSIONAL_WEALTH'],
    grossAnnualProfessionalIncomeCode: 'FROM_25000_TO_50000',
    otherGrossAnnualIncomeCode: 'NONE',
    totalWealthAmountCode: 'LESS_THAN_100000',
  };
  // Two equal bodies prove that the second press sends the same answers without anyone typing them
  // again. The wealth codes are expected in this order although answerWealth ticks the
  // professional goods first.
  expect(save.requests.map((request) => request.postDataJSON() as unknown)).toEqual([answers, answers]);

  // The questionnaire has a button with the same label, so it must be gone before the press below,
  // which is meant for the identity check.
  await expect(page.locator('app-wealth-information-page')).toBeHidden();
  await app.press(LATER);
  await app.isAtHomeOf(CAMILLE);
  expect(await sessionFlags(page)).toEqual(['ngx_lcbft', 'ngx_kyc']);
});

test('answer lists that failed can be loaded again, and postponing leads to the identity check', async ({
  app,
  page,
}) => {
  // Set before entering, since the lists are loaded as the questionnaire opens.
  await app.api('employee.kycValues').fail(500, { times: 1 });
  await enterWith(app, 'WEALTH', 'KYC');
  await app.press('Réessayer');
  await expect(app.heading('Votre patrimoine')).toBeVisible();
  await app.press(LATER);
  await expect(page).toHaveURL(IDENTITY);
  expect(await sessionFlags(page)).toEqual(['ngx_lcbft']);
});

test('a mandatory check offers no "later", and comes back when it is left', async ({ app, page }) => {
  await app.switchKeeper('demandsIdentity');
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.signIn(CAMILLE.name);
  await expect(button(page, 'Passeport')).toBeVisible();
  await expect(button(page, LATER)).toBeHidden();

  // While the warnings are held, the home page can be seen; without the hold, the way back to the
  // check could come before the test has looked.
  const warnings = await app.api('employee.profileWarnings').hold();
  await app.press('Retour');
  await app.isAtHomeOf(CAMILLE);
  warnings.release();
  await expect(page).toHaveURL(IDENTITY);
});

test('before a payment, the questionnaire leads to the identity check of the same branch', async ({
  app,
  page,
}) => {
  await enterWith(app, 'WEALTH', 'KYC');
  await app.press('Retour');
  await expect(button(page, 'Passeport')).toBeVisible();
  await app.press(LATER);
  await app.isAtHomeOf(CAMILLE);
  await app.goTo('/controls/investment/wealth-information');
  await answerWealth(page);
  await app.press(CONFIRM);
  // enterWith started in the saving branch, so this address shows that the questionnaire goes on
  // in the branch it was opened in.
  await expect(page).toHaveURL('/controls/investment/identity-verification');
  await app.press('Retour');
  await expect(page).toHaveURL('/operations');
});
