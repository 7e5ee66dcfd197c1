/*
 * Follows one person from sign-in to the home page, answering each step with a double tap or a
 * helper, then looks back over the whole run. A tap that reached the next step would skip a
 * heading awaited here, and a repeated write would lengthen the lists of requests compared at the
 * end.
 */
import { expect, NOE, test } from '../support';
import { passBirthStep } from './birth-step';
import { passRescueStep } from './rescue-step';

test('Noé passes his sign-in steps in order, and a double tap skips none', async ({ app, page }) => {
  await app.open();
  await app.signIn(NOE.name);
  await page.getByRole('button', { name: 'Plus tard' }).dblclick();
  await expect(app.heading('Vos informations de naissance')).toBeVisible();
  await app.isReadable();
  await passBirthStep(app);
  await passRescueStep(app);
  await expect(app.heading('Vérification de vos informations')).toBeVisible();
  await page.getByRole('button', { name: 'Mes informations sont à jour' }).dblclick();
  await app.isAtHomeOf(NOE);

  const writes = app.api('employee.updateData', 'PATCH').requests;
  expect(writes.map((request) => request.postDataJSON() as unknown)).toEqual([
    { rescueEmail: 'secours@exemple.fr' },
  ]);
  expect(app.api('employee.profileWarnings/:reason', 'DELETE').requests).toHaveLength(1);

  // Joined into one text, the tags can be checked for their order as well as their presence, and
  // searched at once for personal values.
  const tags = JSON.stringify(await page.evaluate(() => window.simulatedPhone?.handedOver.tags));
  expect(tags).toMatch(/je confirme mes informations.*je valide e-mail de recuperation/);
  expect(tags, 'no trace holds what he entered').not.toMatch(/petit|vichy|1010203|exemple\.fr/i);
});
