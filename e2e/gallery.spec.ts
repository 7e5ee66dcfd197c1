/*
 * Makes one test for each family of the gallery. Axe must find no fault inside main, and on a
 * narrow screen with doubled text nothing may stick out sideways.
 */
import AxeBuilder from '@axe-core/playwright';
import { expect, test } from '@playwright/test';
import { families, openFamily } from './gallery';

for (const family of families)
  test(`${family}: readable for everybody`, async ({ page }) => {
    await openFamily(page, family);
    // Frames hold the pages of others.
    const { violations } = await new AxeBuilder({ page }).include('main').exclude('iframe').analyze();
    // Joins rule and markup, so a failing test names the element at fault.
    const faults = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
    expect(faults).toEqual([]);

    // The narrowest phone with texts twice as large.
    await page.setViewportSize({ width: 360, height: 800 });
    await page.addStyleTag({ content: 'html { font-size: 200% }' });
    // A scrollWidth of 380 in a clientWidth of 360 gives 20. Without the gallery the result is
    // NaN, which fails the test instead of passing as no excess.
    const excess = await page.evaluate(() => {
      const gallery = document.querySelector('app-gallery');
      return gallery ? gallery.scrollWidth - gallery.clientWidth : NaN;
    });
    expect(excess, 'pixels beyond the edge').toBe(0);
  });
