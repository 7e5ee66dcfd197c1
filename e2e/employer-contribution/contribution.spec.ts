/*
 * Checks the employer contribution from the home card to its page, the blocks of the plans and
 * their rules, for employees in different situations. Patterns such as /a.*b/ run over the text of
 * a whole card or page, so they check the order of the amounts as well as their presence.
 */
import { PAYMENTS_HOME } from '../payments/amounts';
import { expect, INES, LUCIE, NOE, test } from '../support';
import {
  blocksOf,
  CONTRIBUTION,
  contributionOf,
  homeCardOf,
  openContribution,
  rulesOf,
} from './contribution';

test('from home to what is left, to the rules of a family and back', async ({ app, page }) => {
  // Until the bonus in April, the company plans have earned nothing this year.
  await app.tellKeeper('use-up-contribution');
  await app.enter();
  await expect(homeCardOf(app)).toContainText(/à obtenir.*900,00.*Déjà obtenu.*600,00.*par prélèvement/);
  await openContribution(app);
  await expect(contributionOf(app)).toContainText(
    /approche.*par carte bancaire.*14.*PEE, PER.*1\s500,00.*limite par prélèvement.*limite par carte/,
  );
  // A list fixes the number and order of the blocks. PEE is used up; in PER, paying 1 800,00
  // brings 900,00, the amount the home card gives as still to be obtained.
  await expect(blocksOf(app)).toHaveText([/PEE.*obtenu tout/, /PER.*versez 1\s800,00.*ajoute 900,00/]);
  await app.isReadable();
  await app.fitsLargeText();

  const notices = app.api('employerContribution.employerContributionNotices');
  await blocksOf(app).last().getByRole('button').click();
  await expect(page.getByRole('tab', { name: 'PER', exact: true, selected: true })).toBeVisible();
  // The two amounts of 450,00 add up to the 900,00 at the start of the pattern.
  await expect(rulesOf(app)).toContainText(
    /900,00.*s’additionnent.*12,5\s%.*450,00.*450,00.*tranches successives/,
  );
  await page.getByRole('tab', { name: 'PEE' }).click();
  await expect(rulesOf(app)).toContainText(
    /monte à 800,00.*Si je place plus de 1\s000,00\sEUR\s: 600,00\sEUR/,
  );
  await app.press('Comprendre la tranche atteinte');
  // The natural width is 0 until a picture is loaded, so this proves that the image itself has
  // arrived and not just its alternative text.
  await expect(page.getByAltText('Image d’exemple')).toHaveJSProperty('naturalWidth', 300);
  await app.isReadable();
  await app.fitsLargeText();
  await page.getByRole('tab', { name: 'PER' }).click();
  await expect(rulesOf(app)).toContainText('tranches successives');
  // The tabs shown were PER, PEE and PER again: two requests mean that the third view used rules
  // already loaded.
  expect(notices.requests).toHaveLength(2);

  await app.press(/^Retour$/);
  await expect(page).toHaveURL(CONTRIBUTION);
  await app.press(/^Retour$/);
  await expect(page).toHaveURL('/saving');
  // The key is pressed on the button itself, which shows that the card also works without a
  // pointer.
  await page
    .locator('app-dashboard-card')
    .getByRole('button')
    .filter({ hasText: /prélèvement/i })
    .press('Enter');
  await expect(page).toHaveURL(PAYMENTS_HOME);
});

test('each shortcut leads where it says', async ({ app, page }) => {
  await app.enter();
  for (const [name, address] of [
    ['Je fais un versement', PAYMENTS_HOME],
    ['Je place ma participation', '/operations'],
    ['Je place mes jours de repos', '/operations/transferable-day-interrogation'],
  ] as const) {
    // Every shortcut leaves the page, so each round has to open it again.
    await app.goTo(CONTRIBUTION);
    await page.getByRole('button', { name: 'Obtenir mon abondement', expanded: false }).click();
    await contributionOf(app).getByRole('button', { name }).click();
    await expect(page).toHaveURL(address);
  }
});

test('plans that share a ceiling have one block, which leads to rules', async ({ app, page }) => {
  await app.enter(INES);
  await openContribution(app);
  await expect(blocksOf(app)).toHaveText([/Tous vos plans\s: PEE, PER.*Plafond de l’année.*Si vous versez/]);
  await app.press('Voir les règles des plans');
  await expect(page.getByRole('tab', { name: 'PEE', exact: true, selected: true })).toBeVisible();

  const simulations = app.api(
    'investment.investmentGlobalVoluntaryInvestmentEmployerContributionSimulations',
  );
  // No limit is given, so simulations go on failing until the end of the test.
  await simulations.fail();
  await app.press(/^Retour$/);
  // The second request is the one made on the way back from the rules, now that the route fails.
  await expect.poll(() => simulations.requests.length).toBe(2);
  // finished() waits for the end of the answer, so the failure has come in before the page is left
  // and opened again.
  await (await simulations.requests[1]?.response())?.finished();
  await app.press(/^Retour$/);
  await openContribution(app);
  // The block must still be shown although the simulation has failed in the meantime.
  await expect(blocksOf(app)).toHaveText([/Tous vos plans/]);
});

test('the last day still counts', async ({ app }) => {
  await app.enter(LUCIE);
  await expect(homeCardOf(app)).toContainText('Encore à obtenir');
  await openContribution(app);
  await expect(contributionOf(app)).toContainText(/C’est le dernier jour.*Si vous versez 1\s200,00/);
});

test('a link does not open the page without the right', async ({ app, page }) => {
  await app.enter(NOE);
  // The link is published as an event, the way the app learns of it while running; the refusal is
  // a notice, and the address stays on the home page.
  await app.publish('EXTERNAL_LINKS_NAVIGATE', 'SC_EP_AV_ABD');
  await expect(app.notice).toContainText('indisponible');
  await expect(page).toHaveURL('/saving');
});
