/*
 * Moves a test through the amount part of a payment: from the payments home to the plans, into one
 * plan's funds and back, then past the amounts. The locators find the pages and their buttons, and
 * the async helpers chain on them in that order. Helpers that change page end by waiting for the
 * old page to go or the new one to show, so the next can start at once. payOnce runs the whole
 * chain for a single amount.
 */
import type { Locator, Page } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const PAYMENTS_HOME = '/operations/investments/home';
export const step = (name: string): string => `/operations/investments/voluntary/${name}`;

/** The start of each plan's title. */
export const PLAN = {
  pee: /^PEE /,
  peg: /^PEG /,
  pei: /^PEI /,
  per: /^PER /,
  perco: /^PERCO /,
  insured: /^PERO /,
};
export const FUND = { money: 'Monétaire', balance: 'Équilibre', shares: 'Actions Monde' };

export const plansPage = (page: Page): Locator => page.locator('app-voluntary-payment-product-choice-page');
export const placementPage = (page: Page): Locator =>
  page.locator('app-voluntary-payment-fund-placement-page');
export const amountField = (page: Page, fund: string): Locator =>
  placementPage(page).getByRole('textbox', { name: fund });
export const placeButton = (page: Page): Locator => placementPage(page).getByTestId('app-validate-button');
export const payButton = (page: Page): Locator => plansPage(page).getByTestId('validate-button');

export async function openPayments(app: App): Promise<void> {
  await app.goTo(PAYMENTS_HOME);
  // Waiting for the last payment method, not the first, lets the list fill before a caller presses
  // one.
  await expect(app.page.locator('app-investment-method').last()).toBeVisible();
}

/** From the payments home to the plans. */
export async function startOneTime(app: App): Promise<void> {
  // Whichever of the three one-time methods is offered will do, so an account with fewer rights
  // can use this helper too.
  await app.press(/^Par (carte|prélèvement|virement)/);
  await expect(plansPage(app.page)).toBeVisible();
}

/** From the periodicity step to the plans. */
export async function choosePeriod(app: App, period: string): Promise<void> {
  await app.page.locator('app-periodicity-choice label', { hasText: period }).click();
  await app.press('Continuer');
  await expect(plansPage(app.page)).toBeVisible();
}

/** From the payments home to the plans, for an employee without a recurring payment. */
export async function startRecurring(app: App, period: string): Promise<void> {
  await app.press('Programmer un versement');
  await choosePeriod(app, period);
}

/**
 * A pattern may fit several plans and the first is taken; a test that wants another must click it
 * itself. The space that ends the PLAN patterns keeps /^PER / from also matching a PERCO or PERO
 * title.
 */
export async function openFunds(app: App, plan: RegExp): Promise<void> {
  await plansPage(app.page).getByRole('button', { name: plan }).first().click();
  await expect(plansPage(app.page)).toBeHidden();
}

export async function validatePlacement(app: App): Promise<void> {
  await placeButton(app.page).click();
  // A count of zero is stricter than hidden: the page must have left the DOM, so a later
  // amountField cannot find the old one.
  await expect(placementPage(app.page)).toHaveCount(0);
}

/** From the plans and back to them. */
export async function placeAmounts(
  app: App,
  plan: RegExp,
  amounts: Record<string, number | string>,
): Promise<void> {
  await openFunds(app, plan);
  // Strings are typed as they stand, so '5000,01' keeps its decimal comma; a number such as 100
  // becomes '100'. Filling replaces what a field held, so a plan can be placed again with a new
  // amount.
  for (const [fund, amount] of Object.entries(amounts))
    await amountField(app.page, fund).fill(String(amount));
  await validatePlacement(app);
}

export async function confirmAmounts(app: App): Promise<void> {
  await payButton(app.page).click();
  await expect(plansPage(app.page)).toBeHidden();
}

/** From anywhere to the step that follows the amounts of a one-time payment. */
export async function payOnce(app: App, amount: number, plan = PLAN.pee, fund = FUND.money): Promise<void> {
  // The caller must have run app.enter or a like step before this.
  await openPayments(app);
  await startOneTime(app);
  await placeAmounts(app, plan, { [fund]: amount });
  await confirmAmounts(app);
}
