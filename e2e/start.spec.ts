/*
 * Opens the root address and checks that the app's outlet and background colour are there. Errors
 * are collected from before the navigation, so those during start-up count too.
 */
import { expect, test } from '@playwright/test';

test('the app starts in the page, in its own colours', async ({ page }) => {
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));

  await page.goto('/');

  await expect(page.locator('ion-app ion-router-outlet')).toBeAttached();
  await expect(page.locator('body')).toHaveCSS('background-color', 'rgb(247, 244, 246)');
  expect(faults).toEqual([]);
});
