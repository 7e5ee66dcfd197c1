/*
 * Takes a picture of each family in French and in English, named after both.
 */
import { test } from '../support';
import { families, openFamily } from '../support/gallery';

for (const family of families)
  for (const language of ['fr', 'en'])
    test(`${family} in ${language}`, async ({ app, page }) => {
      await openFamily(page, family, language);
      await app.picture(`${family}-${language}`);
    });
