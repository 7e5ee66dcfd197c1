/*
 * Checks the birth details form, both in the profile and as a step of the sign-in. A change in the
 * profile is refused at first, certified by an identity document and then sent again without
 * another press. Other tests cover refusals shown at a field or after the form was left, and the
 * sign-in step with a failed list, a double click or a lost answer. Counts of the recorded
 * requests guard against sending twice.
 */
import type { Page } from '@playwright/test';
import { AFTER_ANALYSIS } from '../controls/steps';
import { expect, NOE, test } from '../support';
import type { App } from '../support/app';
import { CONFIRM_BIRTH, fillBirthStep, passBirthStep } from './birth-step';
import { choose } from './choose';

const FORM = '/profile/update-birth-details';
const CERTIFICATION = '/profile/update-birth-details-certification';

const confirmButton = (page: Page) => page.getByRole('button', { name: CONFIRM_BIRTH });

/**
 * The content is the same few bytes for every call, so the file name is what tells a rejected
 * document from an accepted one.
 */
async function sendPassport(app: App, name: string): Promise<void> {
  await app.page.getByText('Passeport', { exact: true }).click();
  // Sending must be impossible until a file has been chosen.
  await expect(app.page.getByRole('button', { name: 'Envoyer mon document' })).toBeDisabled();
  await app.page
    .locator('app-identity-document-upload-page input[type=file]')
    .setInputFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  await app.press('Envoyer mon document');
}

test('a change is certified by a document and then goes out by itself', async ({ app, page }) => {
  const put = app.api('employee.birthInformation', 'PUT');
  await app.enter();
  await app.goTo(FORM);
  await choose(page, 'department', '03 Allier');
  // With the blank that a phone's keyboard puts behind a word that it suggests.
  await page.getByTestId('city').fill('montlucon ');
  // The spelling is corrected while the blank is still there; the blank goes once the field is
  // left.
  await expect(page.getByTestId('city')).toHaveValue('Montluçon ');
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('city')).toHaveValue('Montluçon');
  await app.press(CONFIRM_BIRTH);
  await expect(page).toHaveURL(CERTIFICATION);

  await sendPassport(app, 'flou.pdf');
  // The analysis takes its time, so this check gets its own options instead of the default wait.
  await expect(page.getByText('Nous n’avons pas pu valider')).toBeVisible(AFTER_ANALYSIS);
  await expect(page.getByRole('button', { name: 'Continuer quand même' })).toBeHidden();
  await app.press('Réessayer');
  await app.press('Fermer et continuer');
  await sendPassport(app, 'passeport.pdf');

  await expect(page).toHaveURL('/profile/personal-details', AFTER_ANALYSIS);
  await app.press('Fermer et continuer');
  // The first request is the one refused for lack of a document, the second the one sent after the
  // passport. Equal bodies show that the entries survived the upload unchanged.
  const [refused, certified] = put.requests;
  expect(put.requests).toHaveLength(2);
  expect(certified?.postDataJSON()).toEqual(refused?.postDataJSON());
  expect(certified?.postDataJSON()).toMatchObject({
    place: { city: { label: 'Montluçon', inseeCode: '03185' } },
  });

  // Opening the form again shows the saved town and must not trigger a third request.
  await app.goTo(FORM);
  await expect(page.getByTestId('city')).toHaveValue('Montluçon');
  await expect(confirmButton(page)).toBeEnabled();
  expect(put.requests).toHaveLength(2);
});

test('a refusal reaches who has left the form, and entries that were given up are gone', async ({
  app,
  page,
}) => {
  const city = page.getByTestId('city');
  const edit = () => app.press(/Modifier\s: Naissance/);
  await app.enter();
  await app.goTo('/profile/personal-details');
  await edit();
  await choose(page, 'department', '03 Allier');
  await city.fill('Vichy');
  // Held so that the form can be left before the refusal arrives; released at once, the notice
  // would appear over the form instead.
  const answer = await app.api('employee.birthInformation', 'PUT').hold();
  await app.press(CONFIRM_BIRTH);
  await answer.reached;
  await app.press('Retour');
  await expect(page).toHaveURL('/profile/personal-details');
  answer.release();
  await expect(app.notice).toContainText('pièce d’identité');
  await app.press('J’ai compris');

  // Going back kept the unsent town, whereas closing and confirming with 'Quitter' discards it,
  // and the recorded town returns.
  await edit();
  await expect(city).toHaveValue('Vichy');
  await app.press('Fermer');
  await app.press('Quitter');
  await edit();
  await expect(city).toHaveValue(/paris/i);
});

test('each refusal of the keeper shows at its field', async ({ app, page }) => {
  const number = page.getByTestId('social-security-number');
  const numberError = page.getByTestId('social-security-number-error');
  await app.enter();
  await app.goTo(FORM);
  await choose(page, 'country', 'Belgique');
  await app.press(CONFIRM_BIRTH);
  await expect(page.getByText('Indiquez votre ville de naissance.')).toBeVisible();
  await page.getByLabel('Ville de naissance').fill('Namur');

  // Compared with the accepted 2790499131042, the first number differs in its leading digit and
  // the second has 80 in place of 79. Typing clears the old error, and the new one appears on
  // confirming.
  for (const wrong of ['1790499131042', '2800499131042']) {
    await number.fill(wrong);
    await expect(numberError).toBeHidden();
    await app.press(CONFIRM_BIRTH);
    await expect(numberError).toBeVisible();
    await expect(confirmButton(page)).toBeDisabled();
  }
  await number.fill('2790499131042');

  // The code in the body, not the status alone, ties the refusal to the birth name, which must
  // then be open for correction.
  await app
    .api('employee.birthInformation', 'PUT')
    .fail(400, { body: { errors: [{ code: 'GIVEN_NAME_INVALID' }] } });
  await app.press(CONFIRM_BIRTH);
  await expect(page.getByText('Ce nom n’a pas été accepté.')).toBeVisible();
  await expect(page.getByTestId('birth-name')).toBeEditable();
  await expect(page.getByTestId('birth-name')).toHaveValue('Laurent');
  await app.isReadable();
  await app.fitsLargeText();
});

test('the sign-in step waits for its lists, and sends once', async ({ app, page }) => {
  await app.isKnownTo(NOE.id);
  await app.open('sensor=none');
  // Set before the sign-in, because the step loads its lists as soon as it appears.
  await app.api('setting.frenchDepartments').fail(500, { times: 1 });
  await app.signIn(NOE.name);
  await app.press('Réessayer');
  await expect(confirmButton(page)).toBeDisabled();
  await fillBirthStep(app);
  // The second click must not send the details again, as the count of one request shows.
  await confirmButton(page).dblclick();
  await expect(page).toHaveURL('/profile/update-rescue-mail-login');
  expect(app.api('employee.birthInformation', 'PUT').requests).toHaveLength(1);
});

test('the sign-in goes on when the details are saved but the answer is lost', async ({ app, page }) => {
  await app.isKnownTo(NOE.id);
  await app.open('sensor=none');
  // The answer is lost after the details are saved, so the sign-in must move on without a
  // confirmation.
  await app.api('employee.birthInformation', 'PUT').lose();
  await app.signIn(NOE.name);
  await passBirthStep(app);
  await expect(page).toHaveURL('/profile/update-rescue-mail-login');
});
