/*
 * Holds the steps that the reblocking tests share: page locators, and moves from one page to the
 * next. The usual order is `chooseFund`, `continueOn`, then `place` for each receiving plan, and
 * `continueOn` again. Most moves wait for the page or dialog they leave to go, so that the next
 * step does not act on it.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const REBLOCKING = '/operations/investments/reblocking/issuing';

export const issuingPage = ({ page }: App): Locator => page.locator('app-reblocking-issuing-page');
export const plansPage = ({ page }: App): Locator => page.locator('app-reblocking-receiving-page');
export const fundsPage = ({ page }: App): Locator => page.locator('app-reblocking-receiving-options-page');
export const recapPage = ({ page }: App): Locator => page.locator('app-reblocking-synthesis-page');
export const demandCards = (app: App): Locator =>
  issuingPage(app).locator('app-reblocking-demand-list-component').getByRole('button');

/**
 * Searches inside the given page only, and does not wait for the next one; the caller's next step
 * has to do that.
 */
export const continueOn = (page: Locator): Promise<void> =>
  page.getByRole('button', { name: 'Continuer' }).click();

/** From the first page; stays on the choice of the fund. */
export async function chooseFund(app: App, fund: string): Promise<Locator> {
  // A locator is looked up at each use, so it can be made before the click below brings its page
  // up.
  const choice = app.page.locator('app-reblocking-issuing-product-page');
  await issuingPage(app)
    .getByText(/^\s*PEE - /)
    .click();
  await choice.getByRole('group', { name: fund }).getByText('Choisir ce fonds').click();
  return choice;
}

export async function openPlan(app: App, plan: RegExp): Promise<void> {
  await plansPage(app).getByRole('button', { name: plan }).first().click();
  await expect(plansPage(app)).toBeHidden();
}

/**
 * `fill` replaces what the field held, so a second call corrects the first amount and does not add
 * to it.
 */
export const typeAmount = (app: App, fund: string, text: string): Promise<void> =>
  fundsPage(app).getByRole('textbox', { name: fund }).first().fill(text);

export async function confirmAmounts(app: App): Promise<void> {
  await app.press(/^Valider /);
  await expect(fundsPage(app)).toHaveCount(0);
}

/** From the receiving plans and back to them. */
export async function place(app: App, plan: RegExp, fund: string, text: string): Promise<void> {
  await openPlan(app, plan);
  await typeAmount(app, fund, text);
  await confirmAmounts(app);
}

export async function chooseUnit(app: App, unit: '€' | '%' | 'parts'): Promise<void> {
  await plansPage(app).getByTestId('unit').click();
  // `exact` asks for the whole name; otherwise any button whose name contains the unit would
  // match.
  await app.page.getByRole('dialog').getByRole('button', { name: unit, exact: true }).click();
  await expect(app.page.getByRole('dialog')).toBeHidden();
}
