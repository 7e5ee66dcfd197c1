import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

/** Camille's allocations, by the amounts on their cards. */
export const ALLOCATION = {
  incentive: /1\s840,35/,
  answered: /962,10/,
  supplement: /1\s234,56/,
};

export type Choice = 'Je place' | 'Je place et je perçois' | 'Je perçois';

export const startPage = ({ page }: App): Locator => page.locator('app-bo-response-init-page');
export const choicePage = ({ page }: App): Locator => page.locator('app-bo-response-choice-page');
export const modifyPage = ({ page }: App): Locator => page.locator('app-bo-modify-response-page');

/** On the page in front, home or the operations tab. */
export const allocationCard = ({ page }: App, text: string | RegExp): Locator =>
  page.locator('app-operations-cards-component:visible').last().getByRole('button').filter({ hasText: text });

/** By keyboard, which also reaches a card that the carousel keeps off the screen. */
export async function openAllocation(app: App, text: string | RegExp): Promise<void> {
  await allocationCard(app, text).press('Enter');
  await expect(app.page).toHaveURL(/profit-sharing\/response/);
}

export const choose = (app: App, name: Choice): Promise<void> =>
  choicePage(app).getByRole('button', { name, exact: true }).press('Enter');

/** From an allocation's card to the placement, the split or the recap; past the warning about receiving all. */
export async function openReply(app: App, card: string | RegExp, choice: Choice): Promise<void> {
  await openAllocation(app, card);
  await startPage(app).getByRole('button', { name: 'Répondre', exact: true }).click();
  await expect(choicePage(app).locator('app-bo-choice')).toBeVisible();
  const isWarned = choice === 'Je perçois' && (await choicePage(app).getByText('ne donne pas droit').count());
  await choose(app, choice);
  if (isWarned) await app.page.getByRole('dialog').getByRole('button', { name: choice }).click();
  await expect(app.page).toHaveURL(/response\/(place|mixed|synthesis)/);
}
