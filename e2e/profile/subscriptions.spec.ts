/*
 * Checks how the subscriptions page loads, compares and saves its choices. Each test toggles the
 * partner offers and watches the save button, which is enabled only while the choices differ from
 * the saved ones. Held answers open a gap in which a second press or a covering page can be tried,
 * and failures set for one request show that loading and saving can be repeated. Holds and
 * failures are set before the action that sends the request.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../support';

const ADDRESS = '/profile/subscriptions';
const SAVED = 'Vos choix sont enregistrés.';

const offers = (page: Page) => page.getByRole('checkbox', { name: 'offres de nos partenaires' });
const saveButton = (page: Page) => page.getByRole('button', { name: 'Enregistrer mes choix' });
/** The input lies hidden under its drawn box. */
const toggleOffers = (page: Page) => page.locator('label', { has: offers(page) }).click();

test('a change enables the button, undoing it disables it, and saving says so once', async ({
  app,
  page,
}) => {
  // Low enough for the page to scroll away from its top, where the success shows.
  await page.setViewportSize({ width: 390, height: 400 });
  await app.enter();
  await app.goTo(ADDRESS);
  await expect(page.getByRole('checkbox')).toHaveCount(4);
  await expect(saveButton(page)).toBeDisabled();
  await toggleOffers(page);
  await expect(saveButton(page)).toBeEnabled();
  // The second toggle restores the loaded state. The button must follow the difference from it,
  // not the mere fact that something was touched.
  await toggleOffers(page);
  await expect(saveButton(page)).toBeDisabled();

  await toggleOffers(page);
  // Moves away from the top first, otherwise the text would be in the viewport without the page
  // having scrolled back to it.
  await page.getByRole('checkbox').last().scrollIntoViewIfNeeded();
  await saveButton(page).click();
  await expect(page.getByText(SAVED)).toBeInViewport();
  await expect(offers(page)).toBeEnabled();
  await expect(saveButton(page)).toBeDisabled();
  await app.isReadable();
  await app.fitsLargeText();

  // Leaving and returning makes a new visit: the saved choice must come back, the success text
  // must not.
  await app.goTo('/saving');
  await app.goTo(ADDRESS);
  await expect(offers(page)).toBeChecked();
  await expect(page.getByText(SAVED)).toBeHidden();
});

test('a slow answer and two presses give one request, with every line', async ({ app, page }) => {
  await app.enter();
  // Only the PATCH is held. The GET under the same name is answered as usual, so the page can
  // load.
  const save = app.api('employee.preferences', 'PATCH');
  const answer = await save.hold();
  await app.goTo(ADDRESS);
  await toggleOffers(page);
  await saveButton(page).dblclick();
  await expect(saveButton(page)).toBeDisabled();
  // A plain click would wait for the disabled button to become enabled. Forcing skips that wait
  // and really presses it.
  await saveButton(page).click({ force: true });

  answer.release();
  await expect(page.getByText(SAVED)).toBeVisible();
  // One request carries all four lines although only the partner offers changed.
  expect(save.requests.map((request) => request.postDataJSON() as unknown)).toEqual([
    {
      items: [
        { id: 'NEWSLETTER', type: 'TOGGLE', enabled: true },
        { id: 'PARTNER_OFFERS', type: 'TOGGLE', enabled: true },
        { id: 'TESTS', type: 'TOGGLE', enabled: false },
        { id: 'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE', type: 'TOGGLE', enabled: false },
      ],
    },
  ]);
});

test('a covered page reacts to nothing, and its write still arrives', async ({ app, page }) => {
  await app.enter();
  const save = app.api('employee.preferences', 'PATCH');
  const answer = await save.hold();
  await app.goTo(ADDRESS);
  await toggleOffers(page);
  await saveButton(page).click();
  // The event opens another page on top. The subscriptions page stays in the document, hidden,
  // with its save still unanswered.
  await app.publish('UPDATE_BANK_DETAILS_EVENT');
  await expect(page.locator('app-subscriptions-page')).toHaveClass(/ion-page-hidden/);

  // Listens before the release, as the end of the request could otherwise pass unnoticed. The
  // filter leaves out requests of the page on top.
  const answered = page.waitForEvent('requestfinished', (request) => request.method() === 'PATCH');
  answer.release();
  await answered;
  await page.goBack();
  await expect(page.getByText(SAVED), 'kept for the next visit').toBeVisible();
  await expect(saveButton(page)).toBeDisabled();
  await expect(offers(page)).toBeChecked();
  // The first visit and the return make two; a third would come from the page while it was
  // covered.
  const loads = app.api('employee.preferences', 'GET').requests;
  expect(loads, 'one per visit, none while covered').toHaveLength(2);
});

test('a failed load can be tried again, and a failed save keeps the choices', async ({ app, page }) => {
  await app.enter();
  await app.api('employee.preferences', 'GET').fail(500, { times: 1 });
  await app.goTo(ADDRESS);
  await app.press('J’ai compris');
  await expect(app.heading('Le chargement n’a pas abouti')).toBeVisible();
  await app.isReadable();
  await app.press('Réessayer');

  await toggleOffers(page);
  await app.api('employee.preferences', 'PATCH').fail(500, { times: 1 });
  await saveButton(page).click();
  await expect(app.notice).toContainText('Un imprévu est survenu');
  await app.press('J’ai compris');
  await expect(offers(page)).toBeChecked();
  // Closing the notice gives the focus back to the button that caused it, so Enter alone sends the
  // choices again.
  await expect(saveButton(page)).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByText(SAVED)).toBeVisible();
});
