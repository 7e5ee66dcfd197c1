import { expect, type Page } from '@playwright/test';

/** Picks an option of the select with this test id. */
export async function choose(page: Page, testId: string, option: string): Promise<void> {
  const sheet = page.locator('app-sheet-choices');
  await page.getByTestId(testId).click();
  await sheet.getByRole('button', { name: option, exact: true }).click();
  await expect(sheet).toBeHidden();
  await expect(page.getByTestId(testId)).toContainText(option);
}
