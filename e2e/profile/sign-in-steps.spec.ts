import { expect, NOE, test } from '../support';
import { passBirthStep } from './birth-step';
import { passRescueStep } from './rescue-step';

test('Noé passes his sign-in steps in order, and a double tap skips none', async ({ app, page }) => {
  await app.isKnownTo(NOE.id);
  await app.open('sensor=none');
  await app.signIn('noe');
  await expect(app.heading('Vos informations de naissance')).toBeVisible();
  await passBirthStep(app);
  await passRescueStep(app);
  await expect(app.heading('Vérification de vos informations')).toBeVisible();
  await expect(page).toHaveURL('/profile/periodic-control');
  const writes = app.api('employee.updateData', 'PATCH').requests;
  expect(writes.map((request) => request.postDataJSON() as unknown)).toEqual([
    { rescueEmail: 'secours@exemple.fr' },
  ]);
});
