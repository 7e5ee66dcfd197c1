/*
 * Follows employees with different savings and rights through home, comparing the band at the top
 * with the savings card below it. Amounts are read through centsOf as whole cents, so sums and
 * differences can be compared exactly. Several journeys replace, fail or hold the answer of an API
 * route, then leave home and come back, since the return is what makes home ask again. Lucie's
 * journeys begin with signInAsLucie and then skipSignInSteps, which expects to find her on a
 * profile page.
 */
import type { Products } from '@core/models/saving';
import { CAMILLE, expect, HUGO, INES, LUCIE, NOE, test } from '../support';
import { band, centsOf, changeToSecondAccount, savingCard, signInAsLucie, skipSignInSteps } from './steps';

const LATER = 'Je m’en occuperai plus tard';
const WEALTH = '/controls/saving/wealth-information';

test('band and card both follow the keeper at the next visit', async ({ app, page }) => {
  await app.enter();
  const total = band(page).getByRole('heading');
  const cardTotal = savingCard(page).locator('.amount-lg');
  // The s flag lets the dot cross line breaks, as the two phrases may stand in separate blocks.
  await expect(band(page)).toContainText(/plus-values estimées\s: \+ \d.*ne sont pas à jour/s);
  // A function and not a value, so that the poll at the end reads both amounts afresh on each try.
  const readTotals = () => Promise.all([total, cardTotal].map(centsOf));
  const before = await readTotals();
  const elsewhere = await centsOf(band(page).getByText('détenue ailleurs'));
  // Savings held elsewhere count in the band only: with 800,00 on the card and 200,00 elsewhere,
  // 80000 + 20000 must equal the 100000 of the band.
  expect((await centsOf(cardTotal)) + elsewhere).toBe(await centsOf(total));
  await expect(page.locator('app-distribution-card')).toBeHidden();
  await app.isReadable();
  await app.fitsLargeText();

  await app.press('Télécharger un relevé');
  await expect(page).toHaveURL('/saving/download-statement');
  const products = app.api('saving.products');
  // The real answer to the first request serves as the template, so the replaced one differs in
  // its amounts alone.
  const answer = (await (await products.requests[0]?.response())?.json()) as Products;
  const plan = answer.items.find(({ internalAccount }) => internalAccount);
  // The plan's own total and the global total rise together; raising one alone would make card and
  // band disagree.
  for (const amount of [plan?.amounts?.total, answer.additionalInformation?.globalAmounts?.total])
    if (amount?.value) amount.value += 100;
  // This must come before going back, as the return to home triggers the request that receives it.
  await products.replace(answer);
  await page.goBack();
  // The old totals may still show for a moment, hence the poll. Adding 100 to an amount adds 10
  // 000 cents: 250,00 is read as 25000 and 350,00 as 35000.
  await expect.poll(readTotals).toEqual(before.map((cents) => cents + 10_000));
});

test('on a tablet the distribution card opens the funds', async ({ app, page }) => {
  // The size is set before the app opens, so home is laid out for a tablet from the start.
  await page.setViewportSize({ width: 768, height: 1024 });
  await app.enter();
  await expect(page.locator('app-distribution-card app-donut')).toBeVisible();
  await app.isReadable();
  await app.press('Voir mes fonds');
  await expect(page).toHaveURL('/funds');
});

test('Hugo sees one total, his loss and the interest of his blocked account', async ({ app, page }) => {
  await app.enter(HUGO);
  await expect(band(page)).toContainText(/moins-values estimées\s: -\d.*estimation au\s+\d\d\/\d\d\/\d{4}/s);
  await expect(band(page)).not.toContainText('ailleurs');
  // With nothing held elsewhere, the card must repeat the very text of the band's heading.
  await expect(savingCard(page)).toContainText(await band(page).getByRole('heading').innerText());
  await expect(savingCard(page)).toContainText(/compte bloqué\s: [\d\s,]+€ arrêtés au \d\d\/\d\d\/\d{4}/);
  await expect(page.getByRole('button', { name: 'Changer de compte' })).toBeHidden();
});

test('Noé sees zero, no link, and what will appear', async ({ app, page }) => {
  await app.enter(NOE);
  await expect(app.heading('Votre épargne apparaîtra ici')).toBeVisible();
  await expect(band(page)).toHaveText('0,00 €');
  await expect(savingCard(page)).toHaveText('0,00 €');
});

test('a total that fails can be tried again, and then outlives a later failure', async ({ app, page }) => {
  const products = app.api('saving.products');
  // Only the first request fails, which leaves the retry below free to succeed.
  await products.fail(500, { times: 1 });
  await app.enter();
  await expect(band(page)).toContainText('ne peut pas être affiché');
  await expect(savingCard(page)).toBeHidden();
  await app.press('Réessayer');
  await expect(savingCard(page)).toContainText('€');
  await expect(band(page).getByRole('heading')).toContainText('€');

  await products.fail();
  await app.goTo('/about');
  await page.goBack();
  // The three requests are the failed one, the retry and the one sent on coming back.
  await expect.poll(() => products.requests.length).toBe(3);
  // Waiting until the last answer has ended puts the next check after the failure; earlier, the
  // old total would still be there whatever the app did with the error.
  await (await products.requests.at(-1)?.response())?.finished();
  await expect(band(page).getByRole('heading')).toContainText('€');
});

test('Camille gives up changing account, then goes through', async ({ app, page }) => {
  await app.enter();
  const total = band(page).getByRole('heading');
  const first = await total.innerText();
  await app.press('Changer de compte');
  await expect(app.identity.getByRole('button', { name: /2210-/ })).toBeVisible();
  // Closing the browser without choosing an account is the way to give up, and must leave both the
  // session and the total as they were.
  await page.locator('.in-app-browser[open] button').click();
  await app.isAtHomeOf(CAMILLE);
  await expect(total).toHaveText(first);

  await changeToSecondAccount(app);
  await expect(total).not.toHaveText(first);
  await expect(savingCard(page)).not.toContainText('Épargne nette');
  // The plan's own page must follow the same wording as the card, so it is checked for the second
  // account too.
  await savingCard(page).getByRole('navigation').getByRole('button').first().click();
  await expect(page.locator('app-plan-view').first()).toContainText('Épargne totale');
  await expect(page.locator('app-plan-view').first()).not.toContainText(/épargne nette/i);
});

test('Lucie answers two consents and postpones two checks, which the next sign-in asks again', async ({
  app,
  page,
}) => {
  await signInAsLucie(app);
  await skipSignInSteps(page);
  await expect(app.notice).toContainText('Brenvick');
  await app.press('Refuser');
  await expect(page).toHaveURL(WEALTH);
  await app.press(LATER);
  await expect(page).toHaveURL('/controls/saving/identity-verification');
  // Both pages have a button with the same label. Waiting until the first page is hidden makes the
  // next press land on the second one.
  await expect(page.locator('app-wealth-information-page')).toBeHidden();
  await app.press(LATER);

  await expect(app.notice).toContainText('Brevalt');
  await app.press('Accepter');
  const { requests } = app.api('employee.ssoConsentPreferences');
  // The bodies are compared in order, so this also proves that each notice sent one answer and
  // that refusing is sent as well as accepting.
  expect(requests.map((request) => request.postDataJSON() as unknown)).toEqual([
    { partner: 'BRQ', enable: false },
    { partner: 'BREVALT', enable: true },
  ]);
  expect((await requests[1]?.response())?.ok()).toBe(true);
  await expect(app.notice).toContainText('Des réponses vous attendent');
  await app.press('Annuler');
  await app.isAtHomeOf(LUCIE);

  // A postponed check holds for one session only, while the answered consents are not asked again:
  // the new sign-in leads to the wealth page with no press in between.
  await app.logOut();
  await app.signIn(LUCIE.name);
  await skipSignInSteps(page);
  await expect(page).toHaveURL(WEALTH);
});

test('slow warnings open nothing over another tab', async ({ app, page }) => {
  await signInAsLucie(app);
  const warnings = await app.api('employee.profileWarnings').hold();
  await skipSignInSteps(page);
  // Once the request has arrived and is held, changing tab is sure to happen while the warnings
  // are still pending.
  await warnings.reached;
  await app.press('Retraite');
  await expect(page).toHaveURL('/retirement');
  // The answer now comes while the retirement tab is showing, where it must not open a notice.
  warnings.release();
  await app.isReadable();
  await expect(app.notice).toBeHidden();

  await page.goBack();
  await app.press('Refuser');
  await expect(page).toHaveURL(WEALTH);
  await expect(app.notice).toBeHidden();
  // The single request is the refusal just pressed, so the held warnings did not cause a second
  // answer.
  expect(app.api('employee.ssoConsentPreferences').requests).toHaveLength(1);
});

test('once the keeper has closed a day, home and plans show the same new savings', async ({ app, page }) => {
  await app.enter(INES);
  const cardTotal = savingCard(page).locator('.amount-lg');
  const before = await centsOf(cardTotal);
  await app.tellKeeper('close-day');
  // Leaving by one tab and returning by another gives home an occasion to load the savings of the
  // new day.
  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  await app.press('Épargne');
  await expect(page).toHaveURL('/saving');
  await expect.poll(() => centsOf(cardTotal)).not.toBe(before);
  const views = savingCard(page).getByRole('navigation').getByRole('button');
  let sum = 0;
  // The list is read once, and its locators find their button again by position, so they still
  // work after each return to home.
  for (const view of await views.all()) {
    await view.click();
    await expect(page).toHaveURL(/\/saving\/detail\//);
    sum += await centsOf(page.locator('app-plan-view .amount-lg'));
    await page.goBack();
  }
  // Whole cents add up without rounding: 100000 + 25050 gives exactly 125050, so strict equality
  // is enough.
  expect(sum).toBe(await centsOf(cardTotal));
});
