/*
 * Checks the security page, the form of the rescue e-mail and the sign-in step that asks for this
 * address. The form tests make a request fail once and repeat the press, which shows that nothing
 * typed is lost and nothing is sent twice. The step tests go straight to the step's address and
 * wait for the response to the one request their answer should cause. Both use the same field pair
 * and the same two buttons, hence the helpers at the top.
 */
import type { Page } from '@playwright/test';
import { expect, LUCIE, NOE, test } from '../support';

const SECURITY = '/profile/connection-and-security-details';
const STEP = '/profile/update-rescue-mail-login';
const EDIT_RESCUE = 'Modifier : E-mail de secours';

const validate = (page: Page) => page.getByRole('button', { name: 'Valider' });
/**
 * Takes the last button of the banner. With a changed form it does not leave at once: the page
 * first asks whether to go on typing or quit.
 */
const close = (page: Page) => page.getByRole('banner').getByRole('button').last().click();

/**
 * Without a third argument both fields get the same address. The blur leaves the pair as a person
 * would, since filling alone keeps the focus in the last field.
 */
async function typePair(page: Page, address: string, confirmation = address): Promise<void> {
  await page.getByTestId('rescueEmail').fill(address);
  await page.getByTestId('confirmEmail').fill(confirmation);
  await page.getByTestId('confirmEmail').blur();
}

test('a new rescue e-mail survives a failed send and shows on its line', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/profile');
  await app.press('Connexion et sécurité');
  await expect(page.getByRole('listitem'), 'no line for a phone without a sensor').toHaveCount(5);
  await app.isReadable();
  await app.fitsLargeText();
  await app.press(EDIT_RESCUE);
  // The form opens with the present address in the confirmation too, so it can be validated before
  // anything is typed.
  await expect(page.getByTestId('confirmEmail')).toHaveValue('camille@secours.exemple.fr');
  await expect(validate(page)).toBeEnabled();
  // Clears the first field only. The confirmation keeps its address, so the two differ and the
  // button is disabled.
  await page.getByRole('button', { name: 'Effacer le texte' }).first().click();
  await expect(page.getByTestId('rescueEmail')).toBeFocused();
  await expect(page.getByText('Les deux adresses sont différentes')).toBeVisible();
  await expect(validate(page)).toBeDisabled();
  await app.isReadable();
  await app.fitsLargeText();

  await typePair(page, 'autre@exemple.fr');
  await close(page);
  await app.press('Continuer ma saisie');
  // The pair is not typed again after the notice, so the second click can only store the new
  // address if the form has kept it.
  await app.api('employee.updateData', 'PATCH').fail(500, { times: 1 });
  await validate(page).click();
  await app.press('J’ai compris');
  await validate(page).click();
  await expect(page.getByText('Votre e-mail de secours est enregistré.')).toBeVisible();
  await expect(page.getByRole('listitem').filter({ hasText: 'autre@exemple.fr' })).toBeVisible();
  await app.press('Retour');
  await expect(page).toHaveURL('/profile');
});

test('the rescue e-mail is deleted once, and the notice shows once', async ({ app, page }) => {
  const deletion = app.api('employee.emailsByType', 'DELETE');
  const deleted = page.getByText('Votre e-mail de secours est supprimé.');
  await app.enter();
  await app.goTo(SECURITY);
  await app.press(EDIT_RESCUE);
  await deletion.fail(500, { times: 1 });
  await app.press('Supprimer mon e-mail de secours');
  await app.press('Supprimer l’adresse');
  await expect(app.notice).toContainText('Un imprévu');
  await app.press('J’ai compris');

  // While the answer is held, the second click of the double click falls on a deletion still under
  // way.
  const answer = await deletion.hold();
  await app.press('Supprimer mon e-mail de secours');
  await page.getByRole('button', { name: 'Supprimer l’adresse' }).dblclick();
  await expect(page.getByRole('button', { name: 'Garder l’adresse' })).toBeDisabled();
  answer.release();
  await expect(deleted).toBeVisible();
  await expect(page.getByText('Ajoutez une seconde adresse')).toBeVisible();
  // The failed deletion and the held one make two. A third would mean that the double click was
  // sent twice.
  expect(deletion.requests).toHaveLength(2);

  await app.press(EDIT_RESCUE);
  await expect(page.getByTestId('rescueEmail')).toHaveValue('');
  await close(page);
  await app.press('Quitter');
  await expect(page).toHaveURL(SECURITY);
  // The notice belongs to the first return only; coming back from the form again must not repeat
  // it.
  await expect(deleted).toHaveCount(0);
});

test('biometric sign-in is switched on and off', async ({ app, page }) => {
  // Read inside the browser, where local storage holds text: hence 'true' and 'false' in quotes
  // below, and null if nothing was ever stored.
  const stored = () => page.evaluate(() => localStorage.getItem('ngx_allowBiometrics'));
  await app.enter(undefined, 'sensor=face&phone=ios');
  await app.goTo(SECURITY);
  await app.press('Modifier : Connexion par empreinte ou visage');
  const toggle = page.getByRole('switch', { name: 'Activer Face ID' });
  await toggle.click();
  await expect(toggle).toBeChecked();
  await expect(page.getByText('Si vous n’êtes pas reconnu')).toBeVisible();
  expect(await stored()).toBe('true');
  await app.isReadable();
  await toggle.click();
  await expect(toggle).not.toBeChecked();
  await expect(page.getByText('configurez Face ID dans les réglages de votre smartphone')).toBeVisible();
  expect(await stored()).toBe('false');
});

test.describe('the sign-in step', () => {
  test('refuses the personal e-mail and an unequal pair, and takes "stop asking"', async ({ app, page }) => {
    await app.enter(NOE);
    await app.goTo(STEP);
    await typePair(page, 'noe.petit@exemple.fr');
    await expect(page.getByText('C’est déjà votre e-mail personnel')).toBeVisible();
    await typePair(page, 'noe@secours.fr', 'noe@secours.com');
    await expect(page.getByText('Les deux adresses sont différentes')).toBeVisible();
    await expect(validate(page)).toBeDisabled();
    await app.isReadable();
    // dispatchEvent gives false when a listener has cancelled the event, so false means that the
    // confirmation field refuses pasting. The event must be cancelable for this to work.
    const isPasted = await page
      .getByTestId('confirmEmail')
      .evaluate((field) => field.dispatchEvent(new Event('paste', { bubbles: true, cancelable: true })));
    expect(isPasted).toBe(false);

    await page.getByText('ne plus me le demander').click();
    await expect(page.getByTestId('rescueEmail')).toBeDisabled();
    // The wait starts before the click; started after it, a quick response could be missed.
    const sent = page.waitForResponse(/profileWarnings\/NO_RESCUE_EMAIL$/);
    await validate(page).click();
    expect((await sent).ok()).toBe(true);
  });

  test('deletes an invalid address that is not replaced', async ({ app, page }) => {
    await app.enter(LUCIE);
    await app.goTo(STEP);
    await expect(page.getByText('Nos messages n’arrivent plus à lucie@secours.exemple.fr')).toBeVisible();
    // No new address is typed: this choice alone turns the validation into a deletion.
    await page.getByText('Supprimer cette adresse').click();
    const sent = page.waitForResponse(/emails\/RESCUE$/);
    await validate(page).click();
    expect((await sent).ok()).toBe(true);
  });

  test('is closed onto the home page', async ({ app, page }) => {
    await app.enter(NOE);
    await app.goTo(STEP);
    // With a single button in the banner, the last one that the helper presses is certainly this
    // one.
    await expect(page.getByRole('banner').getByRole('button')).toHaveCount(1);
    await close(page);
    await app.isAtHomeOf(NOE);
  });
});
