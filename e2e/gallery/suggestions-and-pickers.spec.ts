/*
 * Checks the fields that offer a choice: a list filtered while typing, a search by postal code, a
 * year picker and a select. Each test opens its family in the gallery and checks both what the
 * list offers and what the field holds afterwards.
 */
import { expect, test } from '../support';
import { openFamily } from '../support/gallery';

test('a filtered list: Enter takes the first match, clearing offers everything', async ({ page }) => {
  await openFamily(page, 'text-fields');
  const field = page.getByRole('combobox', { name: 'Pays de résidence' });
  // Found inside the words and regardless of case.
  await field.fill('LAND');
  await expect(page.getByRole('option')).toHaveText(['Finlande', 'Irlande']);
  // The pattern asks for any text at all: an option is already active without an arrow key, and
  // Enter takes it.
  await expect(field).toHaveAttribute('aria-activedescendant', /./);
  await field.press('Enter');
  await expect(field).toHaveValue('Finlande');
  await page.getByRole('button', { name: 'Effacer le texte' }).click();
  await expect(field).toBeFocused();
  // Six is more than the two matches: clearing the text lifts the filter.
  await expect(page.getByRole('option')).toHaveCount(6);
});

test('search results arrive after typing, and the page decides what a choice writes', async ({ page }) => {
  await openFamily(page, 'text-fields');
  const field = page.getByRole('combobox', { name: 'Code postal' });
  // The letter is dropped, which leaves 69 to search for. The choice then writes the code alone,
  // not the text of the option.
  await field.pressSequentially('6a9');
  await page.getByRole('option', { name: /Villeurbanne/ }).click();
  await expect(field).toHaveValue('69100');
  await expect(page.getByRole('listbox')).toBeHidden();

  await field.clear();
  // Arrives in one piece, like pasted text. Its digits are 440001, of which the field keeps the
  // first five.
  await page.keyboard.insertText('F-44 000 (cedex 1)');
  await expect(field).toHaveValue('44000');
  await field.press('Backspace');
  await field.selectText();
  // A refused letter must not wipe the selected text, so the 4400 left by Backspace stays.
  await field.press('x');
  await expect(field).toHaveValue('4400');
});

test('a year is picked within the bounds, and no month follows', async ({ page }) => {
  await openFamily(page, 'dates');
  const field = page.locator('app-year-picker input').first();
  await field.click();
  await expect(page.getByRole('button', { name: '2020', exact: true })).toBeDisabled();
  await page.getByRole('button', { name: '2021', exact: true }).click();
  // The dialog closes on the year itself; a calendar that went on to the months would still be
  // open.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(field).toHaveValue('2021');
  await expect(page.getByText('selected: 2021')).toBeVisible();
});

test('headings and disabled options of a select cannot be chosen', async ({ page }) => {
  await openFamily(page, 'pickers');
  const select = page.getByRole('button', { name: /^Origine/ });
  await select.click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('heading', { name: 'Versements volontaires' })).toBeVisible();
  // An option that cannot be chosen stays in the list, but disabled.
  await expect(sheet.getByRole('button', { name: 'Participation' })).toBeDisabled();
  await sheet.getByRole('button', { name: 'Non déductibles' }).click();
  await expect(select).toContainText('Non déductibles');
});
