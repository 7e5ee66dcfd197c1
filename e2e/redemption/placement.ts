/*
 * Helpers for the placement pages, shared by the tests and the pictures. `openPlacement` chains
 * the steps of road.ts up to the chosen mode, and `isAt` should follow each change of step before
 * a locator is used. The locators are looked up on the current page at each use, so they can be
 * kept across steps.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';
import { choosePart, openRedemptionHome, startAvailable } from './road';

/** Takes Camille from any tab to a placement of her available savings. */
export async function openPlacement(app: App, mode: 'Un seul montant' | 'Fonds par fonds'): Promise<void> {
  await openRedemptionHome(app);
  await startAvailable(app);
  await choosePart(app, mode);
}

/** Waits until the step is the only page in sight. */
export async function isAt(app: App, step: 'simple' | 'product' | 'origin' | 'fund'): Promise<void> {
  await expect(app.page).toHaveURL(new RegExp(`/place/${step}$`));
  // Two layouts can be visible while one page replaces the other, and locators such as `askButton`
  // could then match on both.
  await expect(app.page.locator('app-page-layout:visible')).toHaveCount(1);
}

export const amountField = (app: App): Locator => app.page.getByRole('textbox', { name: /Combien/ });

/**
 * Only the start of the name is fixed, since the label goes on with the amount, as in "Demander
 * 300,00".
 */
export const askButton = (app: App): Locator => app.page.getByRole('button', { name: /^Demander/ });

export const fundCard = (app: App, name: string | RegExp): Locator => app.page.getByRole('group', { name });

export const placeCards = (app: App): Locator => app.page.locator('app-redemption-place-component:visible');

/**
 * Works as a toggle: a second call on the same page clears the selection.
 */
export async function selectAll(app: App): Promise<void> {
  await app.page
    .getByText(/Tout retirer de/)
    .filter({ visible: true })
    .click();
}
