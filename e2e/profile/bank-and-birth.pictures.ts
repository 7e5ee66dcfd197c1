/*
 * Takes pictures of the bank and birth pages for employees whose records differ, both as first
 * shown and with errors. The forms are reached by their paths, except for the birth step at
 * sign-in, which needs a device that knows the employee and a sign-in by name. Each picture waits
 * for an element of its page or follows an entry made there.
 */
import { CAMILLE, expect, HUGO, LUCIE, NOE, test } from '../support';
import { CONFIRM_BIRTH, fillBirthStep } from './birth-step';
import { choose } from './choose';

// The key names the test and its picture files; the employee decides which kind of account the
// pages show.
for (const [name, employee] of Object.entries({ iban: CAMILLE, number: HUGO, none: LUCIE })) {
  test(`bank details: ${name}`, async ({ app, page }) => {
    await app.enter(employee);
    await app.goTo('/profile/bank-details');
    await expect(page.locator('app-bank-details-component h3')).toBeVisible();
    await app.picture(`bank-${name}`);
    await app.goTo('/profile/update-bank-details');
    await expect(page.getByTestId('currency')).toBeVisible();
    await app.picture(`bank-form-${name}`);
  });
}

test('bank form with errors', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/profile/update-bank-details');
  await choose(page, 'bank-country', 'Suisse');
  // The IBAN is cut short, and the BIC carries the letters FR although Switzerland is chosen, so
  // both fields are at fault.
  await page.getByTestId('iban').fill('CH93 0076');
  await page.getByTestId('bic').fill('BRVLFRPP');
  // Leaving the field brings out an error that is held back while the BIC is being typed.
  await page.getByTestId('bic').blur();
  await app.picture('bank-form-errors');
});

test('birth details', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/profile/update-birth-details');
  await expect(page.getByTestId('city')).toBeVisible();
  await app.picture('birth-form');
  await app.press(CONFIRM_BIRTH);
  await expect(page.getByText('Passeport')).toBeVisible();
  await app.picture('birth-certification');
});

test('birth details at sign-in', async ({ app, page }) => {
  await app.isKnownTo(NOE.id);
  await app.open('sensor=none');
  await app.signIn(NOE.name);
  await expect(page.getByTestId('country')).toBeVisible();
  await app.picture('birth-step');
  await fillBirthStep(app);
  // The year is replaced after the step has been filled in, so the other fields are not empty when
  // the errors are pictured.
  await page.getByTestId('birth-date').fill('01/01/1890');
  await page.getByTestId('birth-date').blur();
  await app.picture('birth-step-errors');
});
