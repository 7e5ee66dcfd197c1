/*
 * Takes a full set of screenshots, one per route and viewport size, as separate tests, so that a
 * failing route does not stop the others.
 */
import { test } from '@playwright/test';
import { routes } from './routes';

const sizes = [
  { width: 390, height: 844 },
  { width: 768, height: 1024 },
];

for (const route of routes)
  for (const viewport of sizes)
    test(`${route} at ${viewport.width}`, async ({ page }) => {
      await page.setViewportSize(viewport);
      await page.goto(route);
      await page.waitForLoadState('networkidle');
      // '/profile/bank-details' becomes 'profile-bank-details', while '/' becomes empty and falls
      // back to 'start'.
      const name = route.replace(/^\//, '').replaceAll('/', '-') || 'start';
      await page.screenshot({ path: `pictures/${name}-${viewport.width}.png`, animations: 'disabled' });
    });
