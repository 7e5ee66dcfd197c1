/*
 * Makes one test for each family: axe must find no fault inside main, frames left out, and the
 * page must also fit with large text.
 */
import AxeBuilder from '@axe-core/playwright';
import { expect, test } from '../support';
import { families, openFamily } from '../support/gallery';

for (const family of families)
  test(`${family}: readable for everybody`, async ({ app, page }) => {
    await openFamily(page, family);
    // Frames hold the pages of others.
    const { violations } = await new AxeBuilder({ page }).include('main').exclude('iframe').analyze();
    const faults = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
    expect(faults).toEqual([]);
    await app.fitsLargeText();
  });
