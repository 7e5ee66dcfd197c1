/*
 * Takes pictures of the questionnaire while Hugo goes through it, from the entry page to the
 * result and back. Two further tests picture the entry page of employees who already have a
 * profile. The steps between the pictures serve to reach the next screen, and the checks before
 * them keep a picture from showing the screen before.
 */
import { expect, GEORGES, HUGO, LUCIE, test } from '../support';
import { ENTRY, Questionnaire } from './questionnaire';

test('the questionnaire', async ({ app, page }) => {
  const form = new Questionnaire(app);
  await app.enter(HUGO);
  await app.goTo(ENTRY);
  await expect(form.card('Ma situation')).toBeVisible();
  await app.press('Pourquoi définir votre profil');
  await app.picture('begun');
  await form.open('Ma situation');
  await form.pass('children');
  await form.type('dependants', '3');
  await app.picture('number');
  await form.type('dependants', '1');
  // Works because both screens hold an answer by now; pass() could not click a disabled button.
  await form.pass('dependants', 'share');
  await form.type('since', '01/03/2015');
  await app.picture('date');
  await app.press('Voir toutes les étapes');
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.picture('menu');
  await app.press('Fermer le menu');
  await form.pass('since');
  await form.isAt('products');
  await app.picture('multiple-choice');
  await form.pass('products', 'loss');
  await form.choose('Un peu des deux');
  await app.picture('single-choice');
  await app.press('Découvrir mon profil');
  await form.endsWith('Équilibré');
  await app.picture('result');
  await app.press('Retour');
  await expect(form.card('Ma situation')).toBeVisible();
  await app.picture('scored');
});

// The key serves as part of the test's title and as the name of the picture: "completed" signs in
// as LUCIE, "outdated" as GEORGES.
for (const [name, employee] of Object.entries({ completed: LUCIE, outdated: GEORGES })) {
  test(`a profile that is ${name}`, async ({ app }) => {
    await app.enter(employee);
    await app.goTo(ENTRY);
    await expect(new Questionnaire(app).card('Ma situation')).toBeVisible();
    await app.picture(name);
  });
}
