/*
 * Checks how postal and tax addresses are confirmed, changed and cancelled, including retries
 * after a failed request. Changes start at a card of the personal details page, pass through the
 * form and, for a postal address, through the security code, and are then read back on the card.
 * The requests recorded by the simulated interface show what was sent and how often.
 */
import { expect, HUGO, LUCIE, test } from '../support';
import { cancelCode, confirmCode } from './identity-code';
import { card, DETAILS, edit, field, SAVED, toggleSameAddress, validateButton } from './address-steps';

const CANCEL = 'Annuler ma demande';
const TRY_LATER = 'Un imprévu est survenu';

test('an invalid address is confirmed, changed by letter, and the request cancelled', async ({
  app,
  page,
}) => {
  await app.enter(LUCIE);
  await app.goTo(DETAILS);
  const postal = card(page, 'Adresse postale');
  // The failure applies to one request, so the same button works when it is pressed again below.
  await app.api('employee.updateData', 'PATCH').fail(500, { times: 1 });
  await app.press('Confirmer cette adresse');
  await expect(app.notice).toContainText(TRY_LATER);
  await app.press('J’ai compris');
  await app.press('Confirmer cette adresse');
  await expect(postal.getByRole('alert')).toBeHidden();

  await edit(app, 'Adresse postale');
  const street = field(page, 'Numéro et rue');
  await expect(street).toHaveValue('3 IMPASSE DU PUITS');
  await expect(validateButton(page)).toBeDisabled();
  // The wait starts before the text is entered, or the request could go out unnoticed. Reading the
  // parameter back checks the encoding too: an unescaped ampersand would cut the value to '12 rue
  // A'.
  const search = page.waitForRequest(
    (request) => new URL(request.url()).searchParams.get('q') === '12 rue A&B',
  );
  await street.fill('12 rue A&B');
  await search;
  // The postal code of the old address is emptied before the street of another town is searched.
  await field(page, 'Code postal').fill('');
  await street.fill('12 avenue du mar');
  await page.getByRole('option', { name: 'Tassigny' }).click();
  // The suggested street is split over two fields: the first ends after 'de', and the second takes
  // the rest with its leading blank. Number, code and town are filled from the same choice.
  await expect(street).toHaveValue('12 Avenue du Maréchal de');
  await expect(page.getByLabel('Complément d’adresse')).toHaveValue(' Lattre de Tassigny');
  await expect(field(page, 'Code postal')).toHaveValue('44000');
  await expect(field(page, 'Ville')).toHaveValue('Nantes');
  await app.isReadable();
  await app.fitsLargeText();
  await validateButton(page).click();
  await confirmCode(app);
  await expect(app.heading('Un courrier va vous parvenir')).toBeVisible();
  await app.isReadable();
  await app.fitsLargeText();
  await app.press('J’ai compris');
  await expect(page).toHaveURL('/profile');

  await app.goTo(DETAILS);
  await expect(postal).toContainText('Lattre de Tassigny');
  await expect(postal).toContainText(/le \d\d\/\d\d\/\d{4}\. Nous préparons le courrier/);
  await app.isReadable();
  await app.fitsLargeText();
  const cancellation = app.api('employee.securePostalMail');
  await cancellation.fail(500, { times: 1 });
  await app.press(CANCEL);
  await app.notice.getByRole('button', { name: CANCEL }).click();
  await expect(page.getByText(TRY_LATER)).toBeVisible();
  await app.press('J’ai compris');
  await app.press(CANCEL);
  // The double click tries to send the cancellation twice; the count below shows that it went out
  // once.
  await app.notice.getByRole('button', { name: CANCEL }).dblclick();
  await expect(page.getByText('changement d’adresse est annulée')).toBeVisible();
  await expect(postal).toContainText('3 IMPASSE DU PUITS');
  // One request failed and one came from the double click, which makes two.
  expect(cancellation.requests).toHaveLength(2);
});

test('the tax address becomes the postal one, then its own again', async ({ app, page }) => {
  await app.enter(HUGO);
  await app.goTo(DETAILS);
  const tax = card(page, 'Adresse fiscale');
  await edit(app, 'Adresse fiscale');
  await expect(field(page, 'Numéro et rue')).toHaveValue('8 COURS VOLTAIRE');
  await toggleSameAddress(page);
  await validateButton(page).click();
  await expect(page.getByText(SAVED)).toBeVisible();
  await expect(tax).toContainText('Identique à votre adresse postale');
  // The tax address is sent as a flag with no lines, so the postal address is not copied into the
  // request.
  expect(app.api('employee.currentTaxAddress', 'PUT').requests[0]?.postDataJSON()).toEqual({
    lines: [],
    taxAddressSameAsAddress: true,
  });

  await edit(app, 'Adresse fiscale');
  // Undoing the choice leaves a form that cannot be sent until an address of its own is entered.
  await toggleSameAddress(page);
  await expect(validateButton(page)).toBeDisabled();
  await field(page, 'Numéro et rue').fill('4 rue du Port');
  // Typed key by key, as a person would, with a stray letter in the middle. The option for 13002
  // must still be offered, as it would be for '130'.
  await field(page, 'Code postal').pressSequentially('13a0');
  await page.getByRole('option', { name: '13002, Marseille' }).click();
  await validateButton(page).click();
  await expect(tax).toContainText(/4 rue du Port.*13002.*Marseille.*France/);
});

test('an employee without an address enters one, and keeps the entries when the code is cancelled', async ({
  app,
  page,
}) => {
  // The simulated record is changed before entering, so that the app loads it without an address.
  await app.switchKeeper('noPostalAddress');
  await app.enter();
  await app.goTo(DETAILS);
  const postal = card(page, 'Adresse postale');
  await expect(postal).toContainText('Vous n’avez pas encore indiqué d’adresse postale.');
  // The list of countries fails once as the form opens, and the retry button has to bring it back.
  await app.api('setting.countries').fail(500, { times: 1 });
  await edit(app, 'Adresse postale');
  await app.press('Réessayer');
  await page.getByTestId('country').click();
  await page.locator('app-bottom-sheet-options').getByText('Allemagne').click();
  await expect(page.getByTestId('country')).toContainText('Allemagne');
  await field(page, 'Numéro et rue').fill('Lindenweg 4');
  await field(page, 'Code postal').fill('10115');
  await field(page, 'Ville').fill('Berlin');
  await validateButton(page).click();
  await cancelCode(app);
  // The code page must be closed before the form beneath it is checked.
  await expect(page.locator('.in-app-browser[open]')).toHaveCount(0);
  await expect(field(page, 'Ville')).toHaveValue('Berlin');
  // Leaving for another section and returning by the form's own path shows that the entries
  // outlive the page, not just the cancelled code.
  await app.goTo('/saving');
  await app.goTo('/profile/update-postal-details');
  await expect(field(page, 'Ville'), 'the unfinished change is restored').toHaveValue('Berlin');
  await validateButton(page).click();
  await confirmCode(app);
  await expect(page.getByText(SAVED)).toBeVisible();
  await expect(postal).toContainText(/Lindenweg 4.*10115.*Berlin.*Allemagne/i);

  // Opening the form and going back without a change must not announce the earlier success again.
  await edit(app, 'Adresse postale');
  await app.press('Retour');
  await expect(postal).toBeVisible();
  await expect(page.getByText(SAVED)).toBeHidden();
});
