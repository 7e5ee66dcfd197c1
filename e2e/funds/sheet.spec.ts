/*
 * Checks the fund sheet on a touch screen: stepping through funds, choosing a period, recovering
 * from a failed load, opening documents and asking for alerts. Each test enters the app, goes to
 * the list of funds and gets a Sheet to act through. The names read from the list tell which fund
 * a step must reach. Swipes are sent as raw touch events, and the number of values drawn is read
 * from the ARIA attributes of the chart.
 */
import type { Locator } from '@playwright/test';
import { expect, INES, test, type App } from '../support';
import { Sheet } from './sheet';

// The tap inside swipe needs a context with touch and throws without it.
test.use({ hasTouch: true });

const visitFunds = async (app: App, employee?: typeof INES): Promise<Sheet> => {
  await app.enter(employee);
  await app.goTo('/funds');
  return new Sheet(app);
};

/** The names of the listed funds, in the order in which the sheet steps through them. */
const listedFunds = async ({ page }: App): Promise<string[]> => {
  const cards = page.locator('app-investment-option', { hasText: 'Voir la fiche du fonds' });
  // evaluateAll does not wait for elements: on a list that is still loading it would return no
  // names at all.
  await cards.first().waitFor();
  return cards.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel ?? ''));
};

/** A finger comes down in the middle of the element and moves sideways. */
async function swipe(app: App, from: Locator, distance: number): Promise<void> {
  // An answer that comes late would push the element away from under the finger.
  await app.isAtRest();
  // A trial tap scrolls the element into view and waits until it can be touched, but does not
  // touch it. The box measured next is then the one the finger will meet.
  await from.tap({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await from.boundingBox()) ?? {};
  // For a box at x 50 with a width of 200 and a distance of -120, the finger starts at 150 and
  // moves to 120, 90 and 30. The height never changes.
  const at = (share: number) => [{ x: x + width / 2 + distance * share, y: y + height / 2 }];
  // Playwright's touchscreen can only tap, so the moves go through the DevTools protocol, which
  // ties these tests to Chromium.
  const screen = await from.page().context().newCDPSession(from.page());
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (const share of [0.25, 0.5, 1])
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(share) });
  // The protocol wants an empty list of points when the last finger lifts.
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/**
 * The slider counts from 0, so five values give a maximum of 4. A missing attribute reads as 0 and
 * counts as one value, not as an error.
 */
const valuesIn = async (chart: Locator): Promise<number> =>
  Number(await chart.getAttribute('aria-valuemax')) + 1;

test('Camille steps through her funds by arrow and by swipe', async ({ app }) => {
  const sheet = await visitFunds(app);
  const [first = '', second = '', third = ''] = await listedFunds(app);
  const performances = sheet.dialog.locator('app-fund-detail-assets-perfs');
  await sheet.open(first);
  await expect(sheet.dialog.getByRole('button', { name: 'Fonds précédent' })).toBeDisabled();
  await app.press('Fonds suivant');
  await expect(sheet.title).toHaveText(second);
  // A swipe to the left steps forward, like the arrow, and one to the right steps back.
  await swipe(app, performances, -120);
  await expect(sheet.title).toHaveText(third);

  // Had one of these two stepped on, the last swipe would not end on the second fund.
  await swipe(app, sheet.chart, -120);
  await sheet.choose('Période');
  await swipe(app, sheet.dialog.locator('app-date-range-allow-days-picker'), -120);
  await swipe(app, sheet.dialog.locator('app-fund-detail-documentation h3'), 120);
  await expect(sheet.title).toHaveText(second);
  await expect(app.heading('Indicateurs')).toBeInViewport();
  // The period picked on the third fund does not follow to the second.
  await expect(sheet.dialog.getByRole('radio', { name: 'Période' })).not.toBeChecked();

  await sheet.close();
  await sheet.open(first);
  await expect(sheet.chart).toBeVisible();
  // One request for each of the three funds: stepping back to the second and opening the first
  // again load nothing anew.
  expect(app.api('fund.fund').requests).toHaveLength(3);
});

test('she picks five years, then a period of her own, removes it, and opens a document', async ({
  app,
  context,
}) => {
  const sheet = await visitFunds(app);
  await sheet.open('Quillane Solidaire');
  await sheet.choose('5 ans');
  // Polled because the chart redraws after the click; a single look could still count the values
  // of the former period.
  await expect.poll(() => valuesIn(sheet.chart)).toBeGreaterThan(1250);
  await app.isReadable();
  await app.fitsLargeText();

  await sheet.chooseRange('02/01/2023', '06/01/2023');
  await expect(sheet.dialog.getByText('Du 02 janv. 2023 au 06 janv. 2023')).toBeVisible();
  // 2 January 2023 is a Monday and the 6th a Friday; with both ends included that makes five
  // values.
  await expect.poll(() => valuesIn(sheet.chart)).toBe(5);
  await app.fitsLargeText();

  // Removing the chip must undo the whole period: focus goes to the radio button, the start is
  // emptied and the chart returns to a far longer span than five values.
  await sheet.dialog.locator('app-removable-chip').getByRole('button').click();
  await expect(sheet.dialog.getByRole('radio', { name: 'Période' })).toBeFocused();
  await expect(sheet.dialog.getByRole('textbox', { name: 'Début' })).toHaveValue('');
  await expect.poll(() => valuesIn(sheet.chart)).toBeGreaterThan(250);

  // The wait is listed before the press, so it is already listening when the request leaves.
  const [document] = await Promise.all([
    context.waitForEvent('request', (request) => /solidaire.*reglement/i.test(request.url())),
    app.press('Règlement du fonds'),
  ]);
  expect((await document.response())?.ok()).toBe(true);
});

test('a fund that fails to load says so, and the sheet can still be used', async ({ app }) => {
  const sheet = await visitFunds(app);
  const [first = '', second = ''] = await listedFunds(app);
  await sheet.open(first);
  await expect(sheet.chart).toBeVisible();

  // Stays in force until mend is called, which is why stepping on a second time fails as well.
  await app.api('fund.fund').rubbish();
  await app.press('Fonds suivant');
  await expect(sheet.dialog.getByRole('alert')).toContainText('n’a pas pu être chargé');
  await app.press('Revenir au dernier fonds affiché');
  await expect(sheet.chart).toBeVisible();
  await app.press('Fonds suivant');
  await expect(sheet.dialog.getByRole('alert')).toBeVisible();

  await app.api('fund.fund').mend();
  // Retrying loads the fund that failed, not the one shown before it, as the title then proves.
  await app.press('Réessayer');
  await expect(sheet.title).toHaveText(second);
  await expect(sheet.chart).toBeVisible();
});

test('Inès’s euro fund opens its document in place of the sheet', async ({ app, context }) => {
  const sheet = await visitFunds(app, INES);
  // Held so that the waiting sign can be seen before the answer makes the app open the document.
  const fund = await app.api('fund.fund').hold();
  await sheet.open('Brevalt Euro');
  await expect(app.page.locator('app-waiting-treatment-component')).toBeVisible();
  await Promise.all([
    context.waitForEvent('request', (request) => /brevalt.*fiche/i.test(request.url())),
    fund.release(),
  ]);
  await expect(sheet.dialog).toBeHidden();
});

test('an alert asked for after a step is for the fund on screen', async ({ app, page }) => {
  const sheet = await visitFunds(app);
  const funds = await listedFunds(app);
  // The neighbour before the wanted fund, so that a single step lands on it. With the wanted fund
  // at index 1, the fund at index 0 is opened.
  const before = funds[funds.indexOf('Quillane Actions Climat') - 1] ?? '';
  await sheet.open(before);
  // Waiting for the button here makes sure it was drawn for the first fund. Only then does the
  // step show that it follows to the next one.
  await expect(sheet.dialog.getByRole('button', { name: /alerte/ })).toBeVisible();
  await app.press('Fonds suivant');
  await expect(sheet.title).toHaveText('Quillane Actions Climat');
  await sheet.dialog.getByRole('button', { name: 'Créer une alerte' }).click();

  await expect(page).toHaveURL('/alert/create');
  await expect(sheet.dialog).toBeHidden();
  await expect(page.getByText('Votre alerte')).toContainText(['Quillane Actions Climat']);
  await page.goBack();
  await expect(page).toHaveURL('/funds');

  // This fund already has an alert, so its button leads to the update and not to a new one.
  await sheet.open('Quillane Actions Monde');
  await sheet.dialog.getByRole('button', { name: 'Modifier mon alerte' }).click();
  await expect(page).toHaveURL('/alert/update');
});
