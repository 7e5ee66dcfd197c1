/*
 * Follows savings held with other providers: linking an account, renewing login details, deleting
 * accounts, and reading the amounts by company or by product. The tests switch between the app's
 * own page and the provider's page, which opens in a frame of the in-app browser. Faults set with
 * a count of one hit the first matching request, so the retry in the same test can succeed. Before
 * going back a second time, a test waits for the page it leaves to be gone, since two quick steps
 * back could overlap.
 */
import { band } from '../home/steps';
import { CAMILLE, expect, GEORGES, INES, LUCIE, NOE, test } from '../support';
import {
  agreeAndAdd,
  area,
  browser,
  companyCard,
  openOutsideTab,
  pressAtProvider,
  productCard,
  productCompany,
} from './steps';

test('Noé gives up at the provider, then links an account and sees it once it has synchronised', async ({
  app,
  page,
}) => {
  await app.enter(NOE);
  await openOutsideTab(page);
  // Narrower than area(): his tab shows two checkboxes, and agreeAndAdd() needs exactly one in
  // what it is given.
  const card = page.locator('app-aggregation-partner-add-account-card-component');
  // The button waits for the consent, which agreeAndAdd() ticks first.
  await expect(card.getByRole('button', { name: 'Ajouter un compte' })).toBeDisabled();
  await app.isReadable();
  await app.fitsLargeText();
  await agreeAndAdd(card);
  await pressAtProvider(page, 'Abandonner');
  await expect(browser(page)).toHaveCount(0);

  // check() leaves a ticked box ticked, so this step works whether or not the consent outlived the
  // abandoned attempt.
  await agreeAndAdd(card);
  await pressAtProvider(page, 'Natesta Épargne');
  await pressAtProvider(page, 'Ajouter mes comptes');
  await expect(area(page)).toContainText('Synchronisation en cours');
  await expect(area(page)).toContainText('Aucun montant ne nous a encore été transmis');
  // Lets running requests end before the keeper's data change, so that the new account shows
  // through "Actualiser" and not through a load still under way.
  await app.isAtRest();
  await app.tellKeeper('close-day');
  await app.press('Actualiser');
  await expect(area(page)).toContainText('Vous avez ajouté 1 compte.');
  // \s also matches the non-breaking spaces that French formatting puts between thousands.
  await expect(band(page).getByRole('heading')).toHaveText(/7\s603,68/);
});

test('after a failed load Georges tries again, and enrols the insurer’s contract', async ({ app, page }) => {
  // Set before signing in, so that the first load already meets the fault.
  await app.api('distribution.aggregators').fail(500, { times: 1 });
  await app.enter(GEORGES);
  await openOutsideTab(page);
  await area(page).getByRole('button', { name: 'Réessayer' }).click();
  await agreeAndAdd(area(page));
  // No provider page comes up here: agreeing is enough for the contract to appear.
  await expect(area(page).getByRole('button', { name: /Article 83/ })).toContainText(/12\s840,77/);
  await app.isReadable();
  await app.fitsLargeText();
});

test('Camille follows the warning, renews her login details and looks at her shares', async ({
  app,
  page,
}) => {
  await app.enter(CAMILLE);
  await app.press('Certains montants ne sont pas à jour');
  await app.press(/Mettre à jour mes identifiants Sorvalin/);
  await pressAtProvider(page, 'Enregistrer mes identifiants');
  await expect(browser(page)).toHaveCount(0);
  await expect(band(page)).toContainText('estimation au');

  await app.press(/actions gratuites/);
  await app.press('Voir mes fonds');
  // Any date fits the pattern, so the check does not depend on the day of the run.
  await expect(page.locator('app-shareholding-card-component').last()).toContainText(
    /À vous le\s*\d\d\/\d\d\/\d{4}/,
  );
});

test('Inès opens a company with a slash in its name, deletes its account and renews another', async ({
  app,
  page,
}) => {
  // Without them there is no way to manage the accounts, until the next visit of the home page.
  await app.api('distribution.aggregatedAccounts').fail(500, { times: 1 });
  await app.enter(INES);
  await openOutsideTab(page);
  await area(page)
    .getByRole('button', { name: /^PEE - / })
    .click();
  // The slash must not keep the name from finding its company when the next page opens.
  await companyCard(page, 'A/B Conseil').getByRole('button', { name: 'Voir mes fonds' }).click();
  const fund = page.locator('app-investment-summary-card-component');
  // The s flag lets the dot cross line breaks between the amount and the loss.
  await expect(fund).toContainText(/1\s500,00.*-84,20/s);
  await app.press('Afficher en');
  await page.getByRole('dialog').getByText(/parts/i).click();
  // The euro sign is looked for after the dialog has closed, when the card stands alone with its
  // number of shares.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(fund).not.toContainText('€');
  await page.goBack();
  await expect(fund).toHaveCount(0);

  // The home page's load of the aggregators answers late, and must not close the accounts page.
  const aggregators = await app.api('distribution.aggregators').hold({ times: 1 });
  await page.goBack();
  await app.press(/Gérer mes comptes/);
  const accounts = page.locator('app-aggregated-accounts-card-component');
  await expect(accounts).toHaveCount(10);
  // Released once the ten accounts show, so the answer surely arrives after the home page has been
  // left.
  aggregators.release();
  await app.press(/Supprimer le compte .*A\/B Conseil/);
  await app.press('Annuler');
  // Cancelling gives the focus back to the button that opened the dialog, so a keyboard user keeps
  // the place in the list.
  await expect(page.getByRole('button', { name: /Supprimer le compte .*A\/B Conseil/ })).toBeFocused();
  await app.press(/Supprimer le compte .*A\/B Conseil/);
  // Sought inside the dialog, because the buttons on the cards start with the same words.
  await page.getByRole('dialog').getByRole('button', { name: 'Supprimer le compte' }).click();
  await expect(page.getByText(/A\/B Conseil a été supprimé/)).toBeVisible();
  await expect(accounts).toHaveCount(9);
  await app.isReadable();
  await app.fitsLargeText();

  // The provider's return goes back to the home page, which must tell of a refused code.
  await app.api('distribution.aggregatorsTokens').fail(400, { times: 1 });
  // The first renewal meets the refused code and ends in a notice; the second, started again from
  // the home page, goes through.
  await accounts.getByRole('button', { name: /identifiants Natesta/ }).click();
  await pressAtProvider(page, 'Enregistrer mes identifiants');
  await app.notice.getByRole('button').click();
  await app.press(/Gérer mes comptes/);
  await accounts.getByRole('button', { name: /identifiants Natesta/ }).click();
  await pressAtProvider(page, 'Enregistrer mes identifiants');
  await expect(area(page).getByText('Vous avez ajouté 9 comptes.')).toBeVisible();
  // The tab no longer names the provider once its login details are renewed.
  await expect(area(page)).not.toContainText('Natesta');
  // One refused request and one accepted: nothing was sent again in between.
  expect(app.api('distribution.aggregatorsTokens').requests).toHaveLength(2);
});

test('Lucie deletes her only account and is back at the onboarding', async ({ app, page }) => {
  await app.enter(LUCIE);
  await openOutsideTab(page);
  await app.press(/Gérer mes comptes/);
  await app.press(/Supprimer le compte Brenvick/);
  await page.getByRole('dialog').getByRole('button', { name: 'Supprimer le compte' }).click();
  // With no account left, the tab changes its name and the total no longer speaks of savings
  // elsewhere.
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Ajouter des comptes');
  await expect(band(page)).not.toContainText('ailleurs');
});

test('Camille’s second account has no tabs', async ({ app, page }) => {
  await app.enterSecondAccount();
  // Wait for an amount first. On a page still loading, a count of no tabs would pass without
  // proving anything.
  await expect(band(page).getByRole('heading')).toContainText('€');
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('Inès sees all her savings, product by product, and follows the notice about an empty account', async ({
  app,
  page,
}) => {
  await app.enter(INES);
  // Opened without a choice, the page of a product leads to where one is made.
  await app.goTo('/aggregator/aggregated-product-companies', '/aggregator/aggregated-saving');
  await productCard(page, /^Plan d’épargne entreprise/).click();
  await app.isReadable();
  await app.fitsLargeText();
  await productCompany(page, 'A/B Conseil').getByRole('button', { name: 'Voir mes fonds' }).click();
  const fund = page.locator('app-investment-card-component');
  await expect(fund).toContainText(/1\s500,00.*-84,20/s);
  await app.isReadable();
  await app.fitsLargeText();
  await page.goBack();
  // The company list has to be back before the next step back.
  await expect(fund).toHaveCount(0);
  await page.goBack();
  await expect(productCompany(page, 'A/B Conseil')).toHaveCount(0);
  await app.isReadable();
  await app.fitsLargeText();

  // Moves the keeper's data on, so that the reload finds the synchronisation finished and its
  // notice gone.
  await app.tellKeeper('close-day');
  await app.press('Synchronisation en cours');
  await app.press('Actualiser la page');
  await expect(page.getByRole('button', { name: 'Synchronisation en cours' })).toHaveCount(0);

  await app.press('Informations sur vos comptes');
  // The notice does not delete anything by itself here: it leads to the page of added accounts.
  await app.press('Supprimer mon compte');
  await expect(app.heading('Vos comptes ajoutés')).toBeVisible();
});
