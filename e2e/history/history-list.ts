import { expect, type Locator } from '@playwright/test';
import type { App } from '../support/app';

export const HISTORY = '/operations/history';

/** With a title, only the cards whose heading matches. */
export function cardsOf({ page }: App, title?: string | RegExp): Locator {
  const cards = page.locator('app-transaction-card');
  return title ? cards.filter({ has: page.getByRole('heading', { name: title }) }) : cards;
}

/** Waits for the page's own answer too, so that a fault set afterwards is for the next request. */
export async function openHistory(app: App): Promise<void> {
  const answered = app.page.waitForResponse(/\/transactions\?/);
  await app.goTo(HISTORY);
  await answered;
  await expect(cardsOf(app).first()).toBeVisible();
}

/** Counts only the cards that open something. */
export async function openTransaction(app: App, title: string | RegExp, nth = 0): Promise<void> {
  await cardsOf(app).getByRole('heading', { name: title }).getByRole('button').nth(nth).click();
}

export async function chooseFilter(
  app: App,
  filter: 'Statut' | 'Type' | 'Année',
  option: string,
): Promise<void> {
  await app.press(new RegExp(`^${filter}`));
  await app.page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
  await expect(app.page.getByRole('dialog')).toBeHidden();
}
