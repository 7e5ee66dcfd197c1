import { expect } from '../support';
import type { App } from '../support/app';

/** Gives a rescue e-mail at the sign-in step that asks for one, with an impatient double tap. */
export async function passRescueStep(app: App): Promise<void> {
  const step = app.page.locator('app-update-rescue-mail-login-page');
  await expect(app.heading('Mon e-mail de secours')).toBeVisible();
  await step.getByTestId('rescueEmail').fill('secours@exemple.fr');
  await step.getByTestId('confirmEmail').fill('secours@exemple.fr');
  await step.getByRole('button', { name: 'Valider' }).dblclick();
}
