/*
 * Checks the change of a bank account from the form to the masked number on the details page. A
 * change is sent, halted for a security code and then sent again, so most tests here depend on
 * which of the two requests they hold or fail. The later tests leave the form at different moments
 * and check that a late answer neither gets lost nor disturbs another page. Entries must survive a
 * cancelled code, a failed write and an unreachable code page.
 */
import type { Page } from '@playwright/test';
import { expect, HUGO, test } from '../support';
import type { App } from '../support/app';
import { choose } from './choose';
import { cancelCode, confirmCode } from './identity-code';

const DETAILS = '/profile/bank-details';
const UPDATE = '/profile/update-bank-details';
const SEND = 'Recevoir mon code de sécurité';
const SAVED = 'Votre nouveau compte bancaire est enregistré.';
const NEW_IBAN = 'FR76 3000 6000 0112 3456 7890 189';
const OLD_MASKED = 'FR73 **** **** **** **** ***7 843';

const sendButton = (page: Page) => page.getByRole('button', { name: SEND });

async function openForm(app: App): Promise<void> {
  await app.goTo(DETAILS);
  await app.press('Modifier mon compte bancaire');
}

test('a new IBAN is confirmed with the code, and its notice shows once', async ({ app, page }) => {
  // Taken before the form is used, so that its record holds both requests of the change.
  const put = app.api('employee.bankDetails', 'PUT');
  await app.enter();
  await openForm(app);
  await expect(page.getByTestId('iban')).toHaveValue('FR73 3000 4008 2500 0123 4567 843');
  await expect(sendButton(page)).toBeDisabled();

  // Lower case without blanks goes in; leaving the field turns it into capitals in groups of four.
  await page.getByTestId('iban').fill('fr7630006000011234567890189');
  await page.getByTestId('iban').blur();
  await expect(page.getByTestId('iban')).toHaveValue(NEW_IBAN);
  await app.press(SEND);
  await confirmCode(app);

  await expect(page).toHaveURL(DETAILS);
  await expect(page.getByText(SAVED)).toBeVisible();
  await expect(page.getByText('FR76 **** **** **** **** ***0 189')).toBeVisible();
  // The IBAN is sent in parts: FR, the key 76, and the remaining 23 characters without blanks.
  const body = {
    countryId: '001',
    type: 'IBAN',
    currency: 'EUR',
    ibanCountryCode: 'FR',
    ibanKey: '76',
    bban: '30006000011234567890189',
  };
  // The first request leads to the code and the second follows its confirmation. Both must carry
  // the same account, or the code would have confirmed something else.
  expect(put.requests.map((request): unknown => request.postDataJSON())).toEqual([body, body]);
  await app.isReadable();
  await app.fitsLargeText();

  // Reopening the form shows the new account, and returning without a change must not repeat the
  // notice.
  await app.press('Modifier mon compte bancaire');
  await expect(page.getByTestId('iban')).toHaveValue(NEW_IBAN);
  await app.press('Retour');
  await expect(page).toHaveURL(DETAILS);
  await expect(page.getByText(SAVED)).toBeHidden();
});

test('a German account needs German codes, and entries that were not sent change nothing', async ({
  app,
  page,
}) => {
  const [iban, bic] = [page.getByTestId('iban'), page.getByTestId('bic')];
  await app.enter();
  await openForm(app);
  await iban.fill(NEW_IBAN);
  await choose(page, 'bank-country', 'Allemagne');
  // The French number gives way to the bare prefix of the new country, without an error for a
  // field that nobody has touched yet.
  await expect(iban).toHaveValue('DE');
  await expect(page.locator('app-field-error')).toHaveCount(0);

  // A wrong country prefix in the IBAN is reported at once, whereas the BIC is judged when its
  // field is left. 'brvlfrpp' has the right length of 8 but holds FR where a German code holds DE.
  await iban.fill(NEW_IBAN);
  await bic.fill('brvlfrpp');
  await expect(page.getByText('Cet IBAN est celui d’un autre pays')).toBeVisible();
  await expect(page.getByText('8 ou 11 caractères')).toBeHidden();
  await bic.blur();
  await expect(page.getByText('8 ou 11 caractères')).toBeVisible();
  await expect(sendButton(page)).toBeDisabled();
  await app.isReadable();
  await app.fitsLargeText();
  await iban.fill('DE89 3704 0044 0532 0130 00');
  await bic.fill('brvldeff');
  await expect(sendButton(page)).toBeEnabled();

  // Returning to France restores the number entered before the switch and hides the BIC again.
  await choose(page, 'bank-country', 'France');
  await expect(iban).toHaveValue(NEW_IBAN);
  await expect(bic).toBeHidden();

  // The details can get no fresh answer while this is held, so the old account has to appear
  // without one, and the unsent entries must not show in it.
  await app.api('employee.bankDetails', 'GET').hold();
  await app.press('Retour');
  await expect(page.getByText(OLD_MASKED)).toBeVisible();
});

test('the entries outlive a cancelled code and a failed write', async ({ app, page }) => {
  await app.enter();
  await openForm(app);
  await page.getByTestId('iban').fill(NEW_IBAN);
  await app.press(SEND);
  await cancelCode(app);
  await expect(page.locator('.in-app-browser[open]')).toBeHidden();

  await app.press(SEND);
  // Once the code field is there, the first request has been answered, so the single failure set
  // next hits the one that follows the code.
  await app.identity.getByLabel('Code reçu par SMS').waitFor();
  await app.api('employee.bankDetails', 'PUT').fail(500, { times: 1 });
  await confirmCode(app);
  await app.press('J’ai compris');
  await expect(page).toHaveURL(UPDATE);
  await expect(page.getByTestId('iban')).toHaveValue(NEW_IBAN);

  await app.press(SEND);
  await confirmCode(app);
  await expect(page.getByText(SAVED)).toBeVisible();
});

test('a code page that cannot be reached ends in a notice, and the entries stay', async ({ app, page }) => {
  await app.enter();
  await openForm(app);
  await page.getByTestId('iban').fill(NEW_IBAN);
  // Cuts off the code page itself, while the requests of the form still get through.
  await page.route(/strong-authentication/, (route) => route.abort());
  await app.press(SEND);
  await app.press('J’ai compris');
  await expect(page.locator('.in-app-browser')).toHaveCount(0);

  // Lifts the block, so that the same entries can be sent again and confirmed.
  await page.unrouteAll();
  await app.press(SEND);
  await confirmCode(app);
  await expect(page.getByText(SAVED)).toBeVisible();
  await expect(page.getByText('FR76 **** **** **** **** ***0 189')).toBeVisible();
});

test('a change that must go by post is refused with its reason', async ({ app, page }) => {
  await app.enter(HUGO);
  await openForm(app);
  await page.getByTestId('account-number').fill('012010361584999');
  await app.isReadable();
  await app.press(SEND);
  await expect(app.notice).toContainText('ne peut pas être modifié en ligne');
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL(DETAILS);
});

test('opened by another feature, the form loads by itself and can retry its lists', async ({ app, page }) => {
  await app.enter();
  await app.api('setting.currencies').fail(500, { times: 1 });
  // The event opens the form without a visit to the details page, so the form has to load the
  // account and its lists itself.
  await app.publish('UPDATE_BANK_DETAILS_EVENT');
  await app.press('Réessayer');
  await expect(page.getByTestId('iban')).toHaveValue(/^FR73/);
  await app.press('Retour');
  await expect(page).toHaveURL('/saving');
});

test('a refusal that comes once the form was left asks for no code over another form', async ({
  app,
  page,
}) => {
  await app.enter();
  await openForm(app);
  await page.getByTestId('iban').fill(NEW_IBAN);
  const put = app.api('employee.bankDetails', 'PUT');
  // Holds the first request, the one whose answer would ask for the code.
  const refusal = await put.hold({ times: 1 });
  await app.press(SEND);
  await refusal.reached;
  const form = page.locator('app-update-bank-details-component');
  await expect(form, 'nothing can be changed in what is being sent').toHaveJSProperty('inert', true);
  await app.press('Retour');
  await app.goTo('/profile/update-postal-details');
  const town = page.getByRole('combobox', { name: 'Ville' });
  await expect(town).toBeVisible();
  // The refusal arrives while the address form is open. The code confirmed below then belongs to
  // the address, and the bank request is not repeated, which the count of one shows.
  refusal.release();
  await town.fill('Lyon');
  await app.press('Valider');
  await confirmCode(app);
  await expect(page.getByText('Vos informations sont enregistrées.')).toBeVisible();
  expect(put.requests).toHaveLength(1);
});

/** The code is confirmed and the new account on its way when the employee goes back. */
async function leaveWhileSending(app: App) {
  await app.enter();
  await openForm(app);
  await app.page.getByTestId('iban').fill(NEW_IBAN);
  await app.press(SEND);
  // Waiting for the code field lets the first request pass, so that the hold set next catches the
  // second.
  await app.identity.getByLabel('Code reçu par SMS').waitFor();
  const put = app.api('employee.bankDetails', 'PUT');
  const answer = await put.hold();
  await confirmCode(app);
  // Goes back once the request has really been sent; earlier, the test would be about a change
  // that was never under way.
  await answer.reached;
  await app.press('Retour');
  return { put, answer };
}

test('a change whose page was left still arrives, and tells the page below', async ({ app, page }) => {
  const { answer } = await leaveWhileSending(app);
  await expect(page.locator('app-update-bank-details-page')).toHaveCount(0);

  // The subscription must exist before the answer is released, or the event could be missed. The
  // handle keeps the array in the page, so it can be read after events have been added to it.
  const told = await page.evaluateHandle(() => {
    const events: unknown[] = [];
    window.eventBus?.of('POST_UPDATE_BANK_DETAILS_EVENT').subscribe((event) => events.push(event));
    return events;
  });
  answer.release();
  await expect(page.getByText(SAVED)).toBeVisible();
  expect(await told.jsonValue()).toHaveLength(1);
});

test('a change that arrives over another page of the profile is announced beside the account', async ({
  app,
  page,
}) => {
  const { put, answer } = await leaveWhileSending(app);
  await app.goTo('/profile/personal-details');
  answer.release();
  // The last request must be answered and the app at rest before the absence of the notice is
  // checked; otherwise the check could pass because nothing had arrived yet.
  await (await put.requests.at(-1)?.response())?.finished();
  await app.isAtRest();
  await expect(page.getByText(SAVED)).toBeHidden();
  await app.goTo(DETAILS);
  await expect(page.getByText(SAVED)).toBeVisible();
});
