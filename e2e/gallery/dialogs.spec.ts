/*
 * Checks that dialogs can be answered and closed, that the focus goes back to the opener, and that
 * long ones keep their buttons reachable.
 */
import { expect, test } from '../support';
import { openFamily } from '../support/gallery';

test('a question that comes up during a call can be answered, and the focus returns', async ({ page }) => {
  await openFamily(page, 'waiting');
  const opener = page.getByRole('button', { name: 'until a question is answered' });
  // Pressing a key focuses the button first, so there is a place for the focus to return to.
  await opener.press('Enter');
  await page.getByRole('button', { name: 'J’ai compris' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(opener).toBeFocused();
});

test('the actions of a dialog stay within reach, however long it is', async ({ page }) => {
  for (const [width, height] of [
    [390, 844],
    [844, 390],
    [768, 1024],
  ] as const) {
    await page.setViewportSize({ width, height });
    await openFamily(page, 'dialogs');
    await page.getByRole('button', { name: 'long' }).click();
    // The click itself is the check: it times out if the button cannot be reached in this format.
    await page.getByRole('dialog').getByRole('button', { name: 'Annuler' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  }
});
