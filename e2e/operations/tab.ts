/*
 * Gives the way into the operations tab, which counts as open once the last entry of its menu is
 * visible.
 */
import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';

export const menuOf = ({ page }: App): Locator => page.locator('app-operations-page').getByRole('listitem');

export async function openOperations(app: App): Promise<void> {
  await app.press(/^Opérations$/);
  await expect(menuOf(app).last()).toBeVisible();
}
