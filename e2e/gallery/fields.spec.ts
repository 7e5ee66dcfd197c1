/*
 * Checks an amount field with real keys and caret, and the captions of a ring at two text sizes.
 */
import { expect, test } from '../support';
import { openFamily } from '../support/gallery';

test('an amount follows the keys and the selection of a real browser', async ({ page }) => {
  await openFamily(page, 'inputs', 'en');
  const field = page.locator('input#filled');
  await expect(field).toHaveValue('1,250.5');
  // A finger finds the whole height of the box.
  await page.locator('.box', { has: field }).click({ position: { x: 60, y: 4 } });
  await expect(field).toBeFocused();
  // The page is in English, yet a single comma is still taken as the decimal sign.
  await field.fill('1,5');
  await expect(field).toHaveValue('1.5');

  await field.clear();
  await field.pressSequentially('12€50');
  await expect(field).toHaveValue('12€50');
  await expect(field).toHaveAttribute('aria-invalid', 'true');

  // Two steps left put the caret behind the €, which Backspace removes. Two zeros and a comma then
  // make 1200,50, shown as 1,200.50.
  for (const key of ['ArrowLeft', 'ArrowLeft', 'Backspace', '0', '0', ',']) await page.keyboard.press(key);
  await expect(field).toHaveValue('1,200.50');
  await expect(page.getByText('the control holds 1200.5')).toBeVisible();
});

test('a small ring has captions on both sides on a phone, until large text leaves no room', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await openFamily(page, 'charts');
  const columns = page.locator('app-donut', { hasText: 'Impôt estimé' }).locator('app-donut-captions');
  await expect(columns).toHaveCount(2);
  // Doubled text takes the room of the second column, so one is left.
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await expect(columns).toHaveCount(1);
});
