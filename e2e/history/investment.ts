/*
 * Leads the history tests from the list to a payment and on to its retraction form. Each opening
 * step waits for its page, so a caller can act on it at once.
 */
import { expect, type Locator } from '@playwright/test';
import type { App } from '../support/app';
import { cardsOf, openHistory } from './history-list';

export const RETRACT = 'Me rétracter de ce versement';
export const CONFIRM = 'Confirmer ma rétractation';

export const paymentsOf = (app: App, text: string | RegExp): Locator =>
  cardsOf(app, 'Versement volontaire').filter({ hasText: text });

/** From the list: the first payment whose card holds the text. */
export async function openPayment(app: App, text: string | RegExp = 'Enregistré'): Promise<void> {
  await paymentsOf(app, text).getByRole('heading').getByRole('button').first().click();
  await expect(app.page.locator('app-investment-card').first()).toBeVisible();
}

export async function openRetraction(app: App): Promise<void> {
  await openHistory(app);
  await openPayment(app);
  await app.press(RETRACT);
  await expect(app.heading('Mode de paiement')).toBeVisible();
}

/**
 * A click toggles a box, so a second call would untick them all. It takes the visible boxes of the
 * moment and does nothing if there are none.
 */
export async function agreeToAll({ page }: App): Promise<void> {
  for (const label of await page.locator('app-checkbox label:visible').all()) await label.click();
}
