/*
 * Pictures the keeper's page with one route slowed and maintenance ticked, once its status has
 * text to show.
 */
import { expect, test } from '../support';

test('controls', async ({ app, page }) => {
  await app.api('employee.getUserData').slow(3000);
  await page.goto('/__keeper');
  await page.getByText('Closed for maintenance').click();
  await expect(page.getByRole('status')).not.toBeEmpty();
  await app.picture('controls');
});
