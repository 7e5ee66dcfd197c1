/*
 * Checks that a date field takes a day from the calendar or from the keyboard, and that the
 * calendar stays usable on a small screen with doubled text.
 */
import { expect, test } from '../support';
import { openFamily } from '../support/gallery';

test('a day is chosen in the calendar, which opens again on it, or typed', async ({ page }) => {
  await openFamily(page, 'dates');
  const field = page.getByRole('textbox', { name: 'Départ à la retraite' });
  await field.fill('3/2/2040');
  // The short form is completed to 03/02/2040 only when the field is left.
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
  // February has no 31st: the field is marked invalid but keeps what was typed.
  await field.fill('31/02/2040');
  await expect(field).toHaveAttribute('aria-invalid', 'true');
  await expect(field).toHaveValue('31/02/2040');
});

test('with large text on a small phone, the last day of a month is in sight', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openFamily(page, 'dates');
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  const field = page.getByRole('textbox', { name: 'Départ à la retraite' });
  // 1 July 2040 is a Sunday, so in weeks that begin on Monday the month needs six rows and its
  // last day lies as low as possible.
  await field.fill('01/07/2040');
  await field.press('Alt+ArrowDown');
  await page.getByRole('button', { name: '31 juillet 2040' }).click();
  await expect(field).toHaveValue('31/07/2040');
});
