/*
 * Fills in the birth step of the sign-in and, if wanted, confirms it; the country is chosen first,
 * then the department and the town.
 */
import type { App } from '../support/app';
import { choose } from './choose';

export const CONFIRM_BIRTH = 'Confirmer mes informations';

/** Enters the place and the number that Noé's record lacks. */
export async function fillBirthStep({ page }: App): Promise<void> {
  await choose(page, 'country', 'France');
  await choose(page, 'department', '03 Allier');
  await page.getByTestId('city').fill('Vichy');
  await page.getByRole('option', { name: 'Vichy' }).click();
  // The sixth and seventh digits, 03, agree with the department chosen above.
  await page.getByTestId('social-security-number').fill('1010203310042');
}

export async function passBirthStep(app: App): Promise<void> {
  await fillBirthStep(app);
  await app.press(CONFIRM_BIRTH);
}
