import { test } from '@playwright/test';
import { families, openFamily } from '../support/gallery';

const WIDTHS = [360, 390, 768];

for (const family of families)
  for (const language of ['fr', 'en'])
    test(`${family} in ${language}`, async ({ page }) => {
      await openFamily(page, family, language);
      for (const width of WIDTHS) {
        await page.setViewportSize({ width, height: 800 });
        const height = await page.evaluate(() => document.querySelector('app-gallery')?.scrollHeight ?? 0);
        await page.setViewportSize({ width, height });
        const path = `pictures/gallery/${family}-${width}-${language}.png`;
        await page.screenshot({ path, animations: 'disabled' });
      }
    });
