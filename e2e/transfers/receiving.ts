/*
 * Holds the steps of a transfer from the choice of receiving plans to the ending. A test opens a
 * plan, confirms its shares, opens the recap and sends, in that order, since each step starts on
 * the page where the previous one stops. Locators are looked up at each use and can be kept across
 * pages.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const plansPage = ({ page }: App): Locator =>
  page.locator('app-transferable-products-receiving-product-choice-page');
export const fundsPage = ({ page }: App): Locator =>
  page.locator('app-transferable-products-receiving-option-choice-page');
export const recapPage = ({ page }: App): Locator => page.locator('app-transferable-products-synthesis-page');
export const endPage = ({ page }: App): Locator => page.locator('app-transferable-products-end-page');

export const continueOf = (host: Locator): Locator => host.getByRole('button', { name: 'Continuer' });
export const floorValueField = ({ page }: App): Locator =>
  page.getByRole('textbox', { name: 'Valeur plancher' });
export const shareField = (app: App, fund: string): Locator =>
  fundsPage(app).getByRole('textbox', { name: fund });

export async function openReceivingPlan(app: App, plan: RegExp): Promise<void> {
  await plansPage(app).getByRole('button', { name: plan }).first().click();
  await expect(plansPage(app)).toBeHidden();
}

/**
 * `host` is the page whose unit is changed, as both the plans and the funds of a plan have this
 * choice.
 */
export async function chooseUnit(app: App, host: Locator, unit: '€' | '%' | 'parts'): Promise<void> {
  await host.getByTestId('unit').click();
  await app.page.getByRole('dialog').getByRole('button', { name: unit, exact: true }).click();
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

/** From a plan's funds back to the plans. */
export async function confirmShares(app: App, shares: Record<string, string>): Promise<void> {
  // One field after the other, in the order given. Fields that are not named keep their content,
  // and a named one is overwritten.
  for (const [fund, share] of Object.entries(shares)) await shareField(app, fund).fill(share);
  await continueOf(fundsPage(app)).click();
  await expect(fundsPage(app)).toHaveCount(0);
}

export async function openRecap(app: App): Promise<void> {
  // Needs at least one confirmed plan; before that the button is disabled and the click would wait
  // in vain.
  await continueOf(plansPage(app)).click();
  await expect(recapPage(app)).toContainText('Le calendrier de mon opération');
  await expect(plansPage(app)).toBeHidden();
}

/** Resolves to the body that was posted. */
export async function sendDemand(app: App): Promise<unknown> {
  // The ending is awaited inside the callback, so the request has been made by the time the last
  // one is read below.
  await app.sendWithoutScripts(async () => {
    await app.press('Valider ma demande');
    await expect(endPage(app)).toBeVisible();
  });
  return app.api('transfer.postTransfer', 'POST').requests.at(-1)?.postDataJSON();
}
