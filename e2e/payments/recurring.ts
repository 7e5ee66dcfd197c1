/*
 * Moves the payment tests between the list of scheduled payments and the page of one of them. The
 * steps build on each other: the list must be open before a payment is opened, and a payment
 * before an action is chosen.
 */
import type { Locator, Page } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';
import { openPayments } from './amounts';

export const listPage = (page: Page): Locator => page.locator('app-investments-recurring-page');
export const detailPage = (page: Page): Locator => page.locator('app-investments-detail-page');
/** The card of the payment of this many euros. */
export const demandCard = (page: Page, euros: number): Locator =>
  listPage(page).getByRole('button', { name: new RegExp(`prélevé ${euros},00`) });

export async function openRecurring(app: App): Promise<void> {
  await openPayments(app);
  await app.press(/^Gérer m/);
  await expect(listPage(app.page)).toBeVisible();
}

/**
 * Waits for the list to go, so that the next press cannot land on it.
 */
export async function openDemand(app: App, euros: number): Promise<void> {
  await demandCard(app.page, euros).click();
  await expect(listPage(app.page)).toBeHidden();
}

export async function chooseAction(app: App, name: string): Promise<void> {
  await app.press('Gérer ce versement');
  await detailPage(app.page).getByRole('button', { name }).click();
}

/**
 * Requires the detail page to have left the document; a page that is merely hidden would still
 * count.
 */
export async function backToList(app: App): Promise<void> {
  await app.press('Retour');
  await expect(detailPage(app.page)).toHaveCount(0);
}
