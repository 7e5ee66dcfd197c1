/*
 * Checks the plans overview that opens from the saving card of home, with one or two views of
 * plans behind it. Amounts on the card, in the views and on the plan cards must agree, which the
 * first test follows from home to each view. The other tests sign in as employees with special
 * cases: an insurer, a loss, a single view, an empty plan or none. Failed loads are set before the
 * page that meets them is opened.
 */
import type { Locator, Page } from '@playwright/test';
import { centsOf, savingCard } from '../home/steps';
import { expect, GEORGES, HUGO, INES, LUCIE, NOE, test } from '../support';

const view = (page: Page): Locator => page.locator('app-plan-view');
const planCards = (page: Page): Locator => page.locator('app-saving-investments-mobile app-card');
/**
 * One link for each view the employee has, so their number also tells whether the overview will
 * have tabs.
 */
const links = (page: Page): Locator => savingCard(page).getByRole('navigation').getByRole('button');

test('the saving card is the sum of both plan views, and two plans of one title share a card', async ({
  app,
  page,
}) => {
  await app.enter();
  // Kept from home, because the sum of the two views is compared with it at the end.
  const total = await centsOf(savingCard(page).locator('.amount-lg'));
  await links(page).last().click();
  await expect(page).toHaveURL('/saving/detail/retired');
  // Home's own tabs may still be there.
  await expect(page.getByRole('tab', { name: /retraite/, selected: true })).toBeVisible();
  await expect(planCards(page)).toHaveCount(1);
  const retired = await centsOf(view(page).locator('.amount-lg'));
  // The only card must carry the whole amount of the view; if it stood for just one of the two
  // plans, it would show less.
  expect(await centsOf(planCards(page).locator('dd').first())).toBe(retired);
  await app.isReadable();
  await app.fitsLargeText();

  await planCards(page).click();
  // The identifier must fill exactly one part of the address: a bare slash inside it would fail
  // this pattern.
  await expect(page).toHaveURL(/\/saving\/investments\/PER\/[^/]+$/);
  await page.goBack();
  await page.getByRole('tab').first().click();
  // This text belongs to the company view. Waiting for it keeps the next line from reading the
  // amount of the retirement view again.
  await expect(view(page)).toContainText('compte bloqué');
  expect((await centsOf(view(page).locator('.amount-lg'))) + retired).toBe(total);
  await app.press('Estimer mon épargne nette');
  await expect(page).toHaveURL('/saving/how-to-estimate');
});

test('with a plan at an insurer, its gains are unknown and no net amount shows', async ({ app, page }) => {
  await app.enter(INES);
  await expect(links(page)).toHaveCount(2);
  await expect(savingCard(page)).not.toContainText('Épargne nette');
  await links(page).last().click();
  // The \s before the colon also matches the non-breaking space of French typography.
  await expect(planCards(page).filter({ hasText: /Assureur\s: Br/ })).toContainText('Inconnues');
  await expect(planCards(page).filter({ hasText: /Gestionnaire\s: Velmora/ })).toBeVisible();
  await expect(view(page)).not.toContainText('Épargne nette estimée');
  await view(page).getByRole('button', { name: 'Explication' }).click();
  await expect(page.getByText('ne nous communique pas')).toBeVisible();
});

test('a group plan at a loss, beside a blocked account', async ({ app, page }) => {
  // Clicking works without first() or last() only because Hugo has a single link; two matches
  // would make Playwright throw.
  await app.enter(HUGO);
  await links(page).click();
  await expect(planCards(page).filter({ hasText: 'Plan d’épargne groupe' })).toBeVisible();
  await expect(view(page)).toContainText('moins-values');
  await expect(view(page)).toContainText(/compte bloqué\s: [\d\s,]+€ arrêtés au \d/);
});

test('a single view has no tabs, and its name in the header', async ({ app, page }) => {
  await app.enter(GEORGES);
  // The name has to be read before the click, which leaves home.
  const name = (await links(page).innerText()).trim();
  await links(page).click();
  await expect(page.locator('app-page-breadcrumb .title')).toHaveText(name);
  await expect(view(page)).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('an empty plan shows its cash and opens nothing', async ({ app, page }) => {
  await app.enter(LUCIE);
  await app.goTo('/saving/detail/company');
  const empty = planCards(page).filter({ hasText: 'En cours de transfert' });
  await expect(empty.getByRole('button')).toHaveCount(0);
  // There is no button to press, so the click goes to the card itself, and the address must still
  // be the same afterwards.
  await empty.click();
  await app.isReadable();
  await expect(page).toHaveURL('/saving/detail/company');
});

test('savings that fail to load are told on home and on the plans, and the next try works', async ({
  app,
  page,
}) => {
  const interests = app.api('saving.bcaDetails');
  // Set without a number of times, the fault lasts until mend() is called, so it meets both home
  // and the plans page.
  await interests.fail();
  await app.enter();
  await expect(app.notice).toContainText('Page indisponible');
  await app.press('J’ai compris');
  // Starting from a page other than home shows that a failed load leaves the employee where they
  // were, and does not send them home.
  await app.goTo('/about');
  await app.goTo('/saving/detail/company');
  await expect(app.notice).toContainText('Page indisponible');
  await expect(page).toHaveURL('/about');
  await app.press('J’ai compris');

  // The same address is asked for again, so a failure that had been remembered would show here.
  await interests.mend();
  await app.goTo('/saving/detail/company');
  await expect(planCards(page).first()).toBeVisible();
});

test('without plans the page says so; an error address shows its message as text', async ({ app, page }) => {
  await app.enter(NOE);
  await app.goTo('/saving/detail/company');
  await expect(app.heading('Pas encore d’épargne')).toBeVisible();

  // A known key at the end of the address is replaced by its message, while other text, as in the
  // next address, is shown as it is.
  await app.goTo('/saving/origin/error/error.technical');
  await expect(page.getByText('Un problème technique est survenu')).toBeVisible();
  // Decodes to "<b>Appelez". The tag must be readable on the page: taken as markup, it would
  // vanish from the text.
  await app.goTo('/saving/availability/error/%3Cb%3EAppelez');
  await expect(page.getByText('<b>Appelez')).toBeVisible();
  await page.getByRole('button', { name: 'Retour à l’accueil' }).last().click();
  await app.isAtHomeOf(NOE);
});
