/*
 * Gives the tests the steps of placing a profit-sharing reply by hand: splitting it, choosing a
 * unit, and filling the funds of a plan. Control moves from the split page to the placement page,
 * from there into the fund form and back. The helpers that change page end by waiting for the page
 * or field that the next one needs, so they can be chained without further waits.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

/** Camille's plans, by the start of their titles. Her first retirement plan has a namesake. */
export const PLAN = {
  company: /^PEE - /,
  group: /^PEG - /,
  interCompany: /^PEI - /,
  retirement: /^PER - /,
  blockedAccount: /^RSP - /,
};

/**
 * Used as keys of the amounts and then as names of text fields. Playwright looks for a name as a
 * part of the label, ignoring case, so the label may hold more than this.
 */
export const FUND = {
  money: 'Quillane Monétaire',
  bonds: 'Quillane Obligations',
  balance: 'Quillane Équilibre',
  shares: 'Quillane Actions Monde',
  company: 'Corvane Actionnariat',
};

/**
 * Fund name to amount, written as a person types it, with a decimal comma: '493,82'.
 */
type Amounts = Readonly<Record<string, string>>;

export const splitPage = ({ page }: App): Locator => page.locator('app-bo-response-mixed-page');
export const placementPage = ({ page }: App): Locator => page.locator('app-bo-response-place-product-page');
export const fundPage = ({ page }: App): Locator => page.locator('app-bo-response-place-fund-page');
/**
 * Takes the page because several pages can be in the document at once, each with its own button of
 * this name.
 */
export const continueOn = (page: Locator): Locator => page.getByRole('button', { name: 'Continuer' });

/** Every plan then opens its fund form. */
export const withoutAdvice = (app: App): Promise<void> =>
  app.api('advice.advisableProducts').replace({ items: [] });

export async function chooseUnit(app: App, on: Locator, unit: '€' | '%'): Promise<void> {
  await on.getByTestId('unit').click();
  // An exact match, since either sign can also stand inside a longer text.
  await app.page.getByRole('dialog').getByText(unit, { exact: true }).click();
  await expect(app.page.getByRole('dialog')).toHaveCount(0);
}

/** Types the paid-out part and leaves its field, which completes the invested part. */
export async function typeSplit(app: App, received: string): Promise<void> {
  const field = splitPage(app).getByRole('textbox', { name: 'Je perçois' });
  await field.fill(received);
  await field.blur();
}

/**
 * The full step, as opposed to typing alone: it goes on and returns once the placement page shows
 * its unit.
 */
export async function split(app: App, received: string): Promise<void> {
  await typeSplit(app, received);
  await continueOn(splitPage(app)).click();
  await expect(placementPage(app).getByTestId('unit')).toBeVisible();
}

export async function openFunds(app: App, plan: RegExp, nth = 0): Promise<void> {
  // Several plans can match one pattern; nth counts from 0 and takes the first unless told
  // otherwise.
  await placementPage(app).getByRole('button', { name: plan }).nth(nth).click();
  await expect(fundPage(app).getByRole('textbox').first()).toBeVisible();
}

export async function typeAmounts(app: App, amounts: Amounts): Promise<void> {
  // Filling replaces what a field held, so a second call corrects the first. Funds that are not
  // named keep their amounts.
  for (const [name, amount] of Object.entries(amounts))
    await fundPage(app).getByRole('textbox', { name }).fill(amount);
}

export async function keepAmounts(app: App): Promise<void> {
  await continueOn(fundPage(app)).click();
  // The form leaves the document once its amounts are accepted. If it stays open, the test stops
  // here rather than at a later step.
  await expect(fundPage(app)).toHaveCount(0);
}

/** From the placement page, and back to it. */
export async function placeOn(app: App, plan: RegExp, amounts: Amounts): Promise<void> {
  await openFunds(app, plan);
  await typeAmounts(app, amounts);
  await keepAmounts(app);
}
