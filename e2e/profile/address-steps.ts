/*
 * Holds the locators and steps that the address tests and pictures share. They start on the
 * personal details page, where a card is found by its heading and edited in a form of its own.
 */
import type { Locator, Page } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const DETAILS = '/profile/personal-details';
export const SAVED = 'Vos informations sont enregistrées.';

/**
 * Hidden cards are filtered out, since a second match would make Playwright's strict actions fail.
 */
export const card = (page: Page, name: string): Locator =>
  page
    .locator('app-personal-detail-card', { has: page.getByRole('heading', { name }) })
    .filter({ visible: true });
export const field = (page: Page, name: string): Locator => page.getByRole('combobox', { name });
export const validateButton = (page: Page): Locator => page.getByRole('button', { name: 'Valider' });

export async function edit(app: App, name: string): Promise<void> {
  // The \s also matches a no-break space before the colon. The name goes into the pattern
  // unescaped, so it must hold no special characters.
  await app.press(new RegExp(`Modifier\\s: ${name}`));
  await expect(app.page.locator('app-personal-details-page')).toBeHidden();
}

/** The input lies hidden under its drawn box. */
export const toggleSameAddress = (page: Page): Promise<void> => page.locator('app-checkbox label').click();
