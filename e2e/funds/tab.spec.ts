/*
 * Checks the funds tab: its filter by plan, its unit, the performances on a wide screen, the
 * information document, and what happens when funds cannot be loaded or the tab is not available.
 * Locators are small functions of the page, so the tests and the helper that makes a choice share
 * them. Most expectations are about what survives: a choice must outlast a late answer and a
 * change of tab, but not a new visit.
 */
import type { Page } from '@playwright/test';
import { CAMILLE, expect, HUGO, NOE, test, type App } from '../support';

const PEI = 'PEI - Plan d’épargne interentreprises';

const cards = (page: Page) => page.locator('app-fund-composition app-investment-option');
const card = (page: Page, name: string) => page.getByRole('group', { name });
const filter = (page: Page) => page.getByRole('button', { name: 'Fonds affichés' });
const unit = (page: Page) => page.getByRole('button', { name: 'Afficher en' });
const openTab = ({ page }: App) =>
  page.getByRole('navigation').getByRole('button', { name: 'Fonds' }).click();

/**
 * Takes the locator function itself, as the same button is first opened and then read. The choice
 * goes into the pattern unescaped, so it must not hold signs such as brackets or a plus.
 */
async function choose(page: Page, field: typeof filter, choice: string): Promise<void> {
  await field(page).click();
  await page.getByRole('dialog').getByText(choice).click();
  await expect(field(page)).toHaveText(new RegExp(choice));
}

test('a plan and a unit, once chosen, outlast a late answer but not the visit', async ({ app, page }) => {
  // Held until a plan and a unit are chosen, so that the late alerts get the chance to overwrite
  // both.
  const alerts = await app.api('alert.fundAlerts', 'GET').hold();
  await app.enter();
  await openTab(app);
  const world = card(page, 'Quillane Actions Monde');
  // Matches an amount such as 1 234,56 €, where \s also accepts no-break spaces. Parts are told
  // apart further down by five decimals, as in 12,34567 parts.
  await expect(world).toContainText(/Mon épargne\s*[\d\s]+,\d\d\s€/);
  // count does not wait. It is reliable here because the amount checked just before shows that the
  // list has been drawn.
  const all = await cards(page).count();
  await expect(page.getByText(`${all} fonds`)).toBeVisible();
  await expect(card(page, 'Compte courant bloqué').getByRole('button')).toHaveCount(0);
  await app.isReadable();
  await app.fitsLargeText();

  await choose(page, unit, 'Parts');
  await expect(world).toContainText(/Mon épargne\s*[\d\s]+,\d{5}\sparts/);
  await choose(page, filter, PEI);
  const ofPlan = await cards(page).count();
  expect(ofPlan).toBeLessThan(all);
  await expect(page.getByText(`${ofPlan} fonds`)).toBeVisible();

  alerts.release();
  await page.getByRole('tab', { name: 'Mes alertes' }).click();
  await expect(page.locator('app-fund-alerts-data-card').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Liste des fonds' }).click();
  // Both choices must still stand after the late answer and the way through the other tab.
  await expect(cards(page)).toHaveCount(ofPlan);
  await expect(unit(page)).toContainText('Parts');

  // Counted before leaving, to show that the return resets the filter and the unit without asking
  // for the products again.
  const loads = app.api('saving.availableProducts').requests.length;
  await app.goTo('/about/tos');
  await app.press('Retour');
  await expect(cards(page)).toHaveCount(all);
  await expect(filter(page)).toContainText('Tous les');
  await expect(unit(page)).toContainText('Euros');
  expect(app.api('saving.availableProducts').requests).toHaveLength(loads);
});

test('from 1280 px one performance button switches every line', async ({ app, page }) => {
  await app.enter();
  await openTab(app);
  const bonds = card(page, 'Quillane Obligations').locator('app-investment-option-fund-performances');
  await expect(cards(page).first()).toBeVisible();
  // Below 1280 pixels the line has no performances; they appear once the window is widened.
  await expect(bonds).toBeHidden();

  await page.setViewportSize({ width: 1280, height: 900 });
  const overOneYear = await bonds.innerText();
  // Clicked in one card and checked in another, since the period is shared by all lines. No line
  // may keep its 1 an checked.
  await card(page, 'Quillane Actions Monde').getByRole('radiogroup').getByText('5 ans').click();
  await expect(bonds.getByRole('radio', { name: '5 ans' })).toBeChecked();
  await expect(bonds).not.toHaveText(overOneYear, { useInnerText: true });
  await expect(page.getByRole('radio', { name: '1 an', checked: true })).toHaveCount(0);
  await app.isReadable();
});

test('the information document opens, also after a failure', async ({ app, page }) => {
  await app.enter(HUGO);
  await openTab(app);
  // Fails the first request only; the second press, after the notice, gets the document.
  await app.api('saving.advanceInformationDocument').fail(500, { times: 1 });
  await app.press('Document d’information');
  await app.press('J’ai compris');
  await app.press('Document d’information');
  // The list must hold exactly one file, so the failed attempt may not have handed anything over.
  await expect
    .poll(() => page.evaluate(() => window.simulatedPhone?.handedOver.files))
    .toEqual([expect.objectContaining({ mimeType: 'application/pdf' })]);
});

test('funds that fail to load give a notice, and the next visit works', async ({ app, page }) => {
  const products = app.api('saving.availableProducts');
  // Lasts until mend, so the first visit is sure to fail. The button of the notice then has to
  // lead home, from where the tab is opened again.
  await products.fail();
  await app.enter();
  await openTab(app);
  await app.notice.getByRole('button').click();
  await app.isAtHomeOf(CAMILLE);

  await products.mend();
  await openTab(app);
  await expect(cards(page).first()).toBeVisible();
  await expect(app.notice).toBeHidden();
});

test('without a plan the tab is unavailable', async ({ app }) => {
  await app.enter(NOE);
  await openTab(app);
  // The refusal comes as a notice, and the address must not change to that of the tab.
  await expect(app.notice).toContainText('disponible');
  await expect(app.page).not.toHaveURL('/funds');
});

test('a blocking message takes the place of the tab', async ({ app, page }) => {
  // Switched on before entering, so that it already holds when the tab is opened.
  await app.switchKeeper('blocksLISTEFONDSPROPOSES');
  await app.enter();
  await openTab(app);
  await expect(page).toHaveURL('/saving/blocking-messages');
  await expect(page.getByText('Nous mettons ce service à jour.')).toBeVisible();
});
