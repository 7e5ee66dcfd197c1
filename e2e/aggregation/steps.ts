/*
 * Holds the locators and short steps that the outside-savings tests share. Some look at the app's
 * own page, others reach into the frame where the provider's page runs. The locators are functions
 * of the page, so each test builds them for its own.
 */
import type { FrameLocator, Locator, Page } from '@playwright/test';

export const area = (page: Page): Locator => page.locator('app-aggregator-mobile-root-component');
export const browser = (page: Page): Locator => page.locator('.in-app-browser');
/**
 * Locators on the page do not see into a frame, so the provider's buttons need this one.
 */
const provider = (page: Page): FrameLocator => page.frameLocator('.in-app-browser iframe');

/**
 * Matched by its ending, as the start of the tab's name changes with the accounts.
 */
export const openOutsideTab = (page: Page): Promise<void> =>
  page.getByRole('tab', { name: /comptes$/ }).click();

export const pressAtProvider = (page: Page, name: string): Promise<void> =>
  provider(page).getByRole('button', { name }).click();

export async function agreeAndAdd(card: Locator): Promise<void> {
  // Must come first: the button is disabled without the consent.
  await card.getByRole('checkbox').check();
  await card.getByRole('button', { name: 'Ajouter un compte' }).click();
}

export const companyCard = (page: Page, name: string): Locator =>
  page.locator('app-company-investments-summary-card-component', { hasText: name });

/** On the page of all savings. */
export const productCard = (page: Page, name: RegExp): Locator =>
  page.locator('app-total-and-gains-or-losses-card-component').getByRole('button', { name });

export const productCompany = (page: Page, name: string): Locator =>
  page.locator('app-company-product-information-card-component', { hasText: name });
