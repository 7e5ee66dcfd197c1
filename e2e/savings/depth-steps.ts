/*
 * Steps on the savings detail pages that the pictures and the specs share: they find the cards and
 * the chart, and work the dialogs and the period fields.
 */
import type { Locator, Page } from '@playwright/test';
import { type App, expect } from '../support';

export const homeCard = (
  page: Page,
  name: 'availability-card' | 'saving-origin-card' | 'saving-evolution-component',
) => page.locator(`app-saving-dashboard-page app-${name}`);

export const chart = (page: Page): Locator => page.getByRole('slider');

export async function choose(app: App, field: RegExp, choice: string): Promise<void> {
  await app.press(field);
  await app.page.getByRole('dialog').getByText(choice, { exact: true }).click();
  // A dialog that is still closing would be found by the next step that looks for one.
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

/** Types the first and the last month of last year. */
export async function chooseLastYear(page: Page): Promise<void> {
  // In 2025 the fields get 01/2024 and 12/2024, so the range has always ended.
  const year = new Date().getFullYear() - 1;
  await page.getByText('Période', { exact: true }).click();
  const fields = page.locator('app-date-range-picker input');
  await fields.first().fill(`01/${year}`);
  await fields.last().fill(`12/${year}`);
  await fields.last().blur();
}

export async function tapLastMark(page: Page): Promise<void> {
  const mark = page.locator('app-evolution-page .mark').last();
  await chart(page).hover();
  // With force, Playwright clicks at the mark's place without checking that nothing lies over it.
  await mark.click({ force: true });
}
