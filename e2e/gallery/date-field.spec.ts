import { expect, test } from '../support';
import { openFamily } from '../support/gallery';

test('a day is chosen in the calendar, which opens again on it, or typed', async ({ page }) => {
  await openFamily(page, 'dates');
  const field = page.getByRole('textbox', { name: 'Départ à la retraite' });
  await field.fill('3/2/2040');
  await field.blur();
  await expect(field).toHaveValue('03/02/2040');

  await field.click();
  await page.getByRole('button', { name: '15 février 2040' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(field).toHaveValue('15/02/2040');
  await expect(field).toBeFocused();

  await field.press('Alt+ArrowDown');
  await expect(page.getByRole('button', { name: '15 février 2040' })).toBeFocused();
  await page.keyboard.press('Escape');
  await field.fill('31/02/2040');
  await expect(field).toHaveAttribute('aria-invalid', 'true');
  await expect(field).toHaveValue('31/02/2040');
});
