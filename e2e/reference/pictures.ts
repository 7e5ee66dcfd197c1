/*
 * Takes a picture of the archived rates once both tables of the page are there.
 */
import { expect, test } from '../support';

test('archived rates', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/setting/archiveTaxes');
  await expect(page.getByRole('table')).toHaveCount(2);
  await app.picture('archive-taxes');
});
