/*
 * Gives the tests the pages of the days form and the moves between them: days, split, options of
 * one plan, recap, end. The functions that change page wait until the old one is hidden or gone,
 * so calls can follow each other without waits of their own. They don't navigate to their starting
 * page: chooseDays needs the days page, place and chooseUnit the split, and sendReply a split that
 * is complete.
 */
import type { Locator } from '@playwright/test';
import { allocationCard } from '../profit-sharing/reply';
import { expect } from '../support';
import type { App } from '../support/app';

export const DAYS_STEP = '/operations/transferable-day-interrogation';
export const REPLIES = 'investment.transferableDaysInvestmentInterrogationReplies';

export const daysPage = ({ page }: App): Locator => page.locator('app-cet-home-page');
export const splitPage = ({ page }: App): Locator => page.locator('app-cet-products-page');
export const optionsPage = ({ page }: App): Locator => page.locator('app-cet-options-page');
export const recapOf = ({ page }: App): Locator => page.locator('app-cet-recap-component');
export const continueButton = (app: App): Locator =>
  splitPage(app).getByRole('button', { name: 'Continuer' });

export const daysCard = (app: App): Locator => allocationCard(app, 'jours de repos');

/** By keyboard, which also reaches a card that the carousel keeps off the screen. */
export const openDaysCard = (app: App): Promise<void> => daysCard(app).press('Enter');

export async function typeDays(app: App, days: Record<string, string>): Promise<void> {
  for (const [name, text] of Object.entries(days)) {
    // A name given as text matches any part of a label and ignores case, so a short word is enough
    // as long as it fits one field only.
    const field = daysPage(app).getByRole('textbox', { name });
    await field.fill(text);
    await field.press('Enter');
  }
}

/** From the days to the split. */
export async function chooseDays(app: App, days: Record<string, string> = {}): Promise<void> {
  // With no days given, nothing is typed and the days on the page go on as they are.
  await typeDays(app, days);
  await app.press(/^Répartir \d/);
  await expect(daysPage(app)).toBeHidden();
}

export async function chooseUnit(app: App, unit: '€' | '%' | 'jours'): Promise<void> {
  await splitPage(app).getByTestId('unit').click();
  // Without the exact match, a unit would also match longer button names that contain it.
  await app.page.getByRole('dialog').getByRole('button', { name: unit, exact: true }).click();
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

export async function openPlan(app: App, plan: RegExp): Promise<void> {
  // A plan can be listed more than once; the first is taken, so a test that wants another must
  // click it itself.
  await splitPage(app).getByRole('button', { name: plan }).first().click();
  await expect(splitPage(app)).toBeHidden();
}

export const typeShare = (app: App, option: string, share: string): Promise<void> =>
  optionsPage(app).getByRole('textbox', { name: option }).first().fill(share);

export async function confirmShares(app: App): Promise<void> {
  // The space after the word keeps this apart from the plain button that confirms a scheme.
  await app.press(/^Valider /);
  // Waits until the page is removed, not just hidden, so that the next plan's fields can't be
  // mixed up with these.
  await expect(optionsPage(app)).toHaveCount(0);
}

/** From the split and back to it. */
export async function place(app: App, plan: RegExp, option: string, share: string): Promise<void> {
  await openPlan(app, plan);
  await typeShare(app, option, share);
  await confirmShares(app);
}

/** From the split to the end step. Gives what was posted. */
export async function sendReply(app: App): Promise<unknown> {
  await continueButton(app).click();
  await app.press('Valider ma demande');
  await expect(app.heading('Félicitations')).toBeVisible();
  // The last post counts, since failed attempts may come before it. The result is undefined if
  // nothing was posted.
  return app.api(REPLIES, 'POST').requests.at(-1)?.postDataJSON();
}

export const pressBack = ({ page }: App): Promise<unknown> =>
  page.evaluate(() => window.simulatedPhone?.pressBack());
