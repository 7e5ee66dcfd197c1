import AxeBuilder from '@axe-core/playwright';
import { expect, test } from '@playwright/test';
import { families, openFamily } from '../support/gallery';

for (const family of families)
  test(`${family}: readable for everybody`, async ({ page }) => {
    await openFamily(page, family);
    // Frames hold the pages of others.
    const { violations } = await new AxeBuilder({ page }).include('main').exclude('iframe').analyze();
    const faults = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
    expect(faults).toEqual([]);

    // The narrowest phone with texts twice as large.
    await page.setViewportSize({ width: 360, height: 800 });
    await page.addStyleTag({ content: 'html { font-size: 200% }' });
    // Cards cut off what is too wide for them.
    const excess = await page.evaluate(() =>
      Array.from(
        document.querySelectorAll('app-gallery, .tq5-component-card'),
        ({ scrollWidth, clientWidth }) => scrollWidth - clientWidth,
      ),
    );
    expect(Math.max(...excess), 'pixels beyond the edge').toBe(0);
  });
