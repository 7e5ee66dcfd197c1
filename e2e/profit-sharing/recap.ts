/*
 * Holds the steps that close a reply: opening the recap, sending it, and estimating the tax on the
 * way. Each step ends by waiting for the screen it leads to, so a caller can read that screen at
 * once.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';
import { continueOn, placementPage } from './placement';

export const recapPage = ({ page }: App): Locator => page.locator('app-bo-response-synthesis-page');
export const endingPage = ({ page }: App): Locator => page.locator('app-bo-response-ending-page');
export const sendButton = (app: App): Locator =>
  recapPage(app).getByRole('button', { name: 'Valider ma réponse' });

/** From a complete placement. */
export async function openRecap(app: App): Promise<void> {
  await continueOn(placementPage(app)).click();
  await expect(recapPage(app).locator('app-bo-synthesis-item').first()).toBeVisible();
}

export async function sendReply(app: App): Promise<void> {
  // The click waits for the button to be enabled, so conditions that need accepting must be
  // accepted before.
  await sendButton(app).click();
  await expect(endingPage(app)).toContainText('Votre réponse est enregistrée');
}

/** From the choice or the split, and back to it. */
export async function simulateTax(app: App, from: Locator, revenue: string, shares: string): Promise<void> {
  // The page may offer the button several times, and any of them will do. The key press needs no
  // pointer on it.
  await from.getByRole('button', { name: 'Estimer mon impôt' }).first().press('Enter');
  const form = app.page.locator('app-bo-tax-form-page');
  await form.getByRole('textbox', { name: 'Revenu' }).fill(revenue);
  await form.getByRole('textbox', { name: 'parts' }).fill(shares);
  await form.getByRole('button', { name: 'Estimer mon impôt' }).click();
  // The form leaves the page once the estimate is accepted, so the caller then reads the new
  // figures on the page it came from.
  await expect(form).toHaveCount(0);
}
