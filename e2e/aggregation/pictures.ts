/*
 * Takes pictures of the outside-savings pages, from the first consent to the funds and shares of
 * one company. Noé stands for an employee without accounts, Camille for one who has several. Each
 * picture follows a check that its page or dialog is there, so none is taken of the screen before.
 * Where funds and shares go the same way, one loop serves both and builds the picture names from
 * its first column.
 */
import { CAMILLE, expect, NOE, test } from '../support';
import { area, companyCard, openOutsideTab, productCard, productCompany } from './steps';

test('onboarding', async ({ app, page }) => {
  await app.enter(NOE);
  await openOutsideTab(page);
  // Both consents must have appeared before the picture is taken.
  await expect(area(page).getByRole('checkbox')).toHaveCount(2);
  await app.picture('onboarding');
  await app.press('Voir les comptes compatibles');
  await expect(page.getByRole('dialog')).toContainText('Mutuelle des Trois Rives');
  await app.picture('managers');
  // The dialog has to close first, as it covers the link pressed next.
  await app.press('Fermer');
  await app.press('En savoir plus sur Powens');
  await expect(app.heading('Confidentialité')).toBeVisible();
  await app.picture('partnership');
});

test('savings and accounts', async ({ app, page }) => {
  await app.enter(CAMILLE);
  await app.press('Certains montants ne sont pas à jour');
  await expect(area(page).getByRole('button', { name: /Article 83/ })).toBeVisible();
  await app.picture('savings');
  await app.press(/Gérer mes comptes/);
  await expect(app.heading('Vos comptes ajoutés')).toBeVisible();
  await app.picture('accounts');
  await app.press(/Supprimer le compte Natesta/);
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('deletion');
});

// With "as const" each row keeps its own types by position. Otherwise every column would be typed
// as a string or a pattern, and a pattern could not serve as the test's title. The first row gives
// the pictures "product-funds" and "funds".
for (const [name, product, company] of [
  ['funds', /^PEE - Plan d’épargne/, 'Imprimerie Delorme'],
  ['shares', /actions gratuites/, 'Ateliers Corvane'],
] as const)
  test(name, async ({ app, page }) => {
    await app.enter(CAMILLE);
    await openOutsideTab(page);
    await area(page).getByRole('button', { name: product }).click();
    await expect(companyCard(page, company)).toBeVisible();
    await app.picture(`product-${name}`);
    await app.press('Voir mes fonds');
    await expect(page.locator('app-company-investments-container-component')).toContainText(company);
    await app.picture(name);
  });

test('composition', async ({ app, page }) => {
  await app.enter(CAMILLE);
  await app.goTo('/aggregator/aggregated-saving');
  await expect(productCard(page, /^Article 83/)).toBeVisible();
  await app.picture('composition');
  await app.press('Le montant de votre épargne n’est pas à jour');
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('composition-alerts');
  // Closes the dialog, so that the product cards can be clicked.
  await page.keyboard.press('Escape');
  for (const [name, product, company] of [
    ['funds', /^Plan d’épargne entreprise/, 'Imprimerie Delorme'],
    ['shares', /actions gratuites/, 'Ateliers Corvane'],
  ] as const) {
    await productCard(page, product).click();
    await expect(productCompany(page, company)).toBeVisible();
    await app.picture(`composition-companies-${name}`);
    // The name matches in part, so "Voir" also finds a longer label such as "Voir mes fonds".
    await productCompany(page, company).getByRole('button', { name: 'Voir' }).click();
    await expect(app.heading(company)).toBeVisible();
    await app.picture(`composition-${name}`);
    // Each round starts from the list of products, so the round before has to return to it.
    await app.goTo('/aggregator/aggregated-saving');
  }
});
