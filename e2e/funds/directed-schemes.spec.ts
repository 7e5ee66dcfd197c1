/*
 * Drives the scheme screen from a choice to the saved change and compares what is sent with what
 * was chosen. The tests share one retirement date, kept in the notation of the screen and in that
 * of the request, and read the recorded PATCH requests back as pairs of identifier and body. A
 * save counts as done once the app has landed on /saving, so the requests are compared after that.
 * Failures and held answers are set up before the step that triggers the request.
 */
import type { Page } from '@playwright/test';
import { savingCard } from '../home/steps';
import { PLANS } from '../savings/plan-pages';
import { expect, GEORGES, INES, test } from '../support';
import type { App } from '../support/app';
import { acceptConditions, chooseMode, modeRadio, openSchemes, typeRetirementDate } from './scheme-screen';

/**
 * Counted from the current year, so the date stays in the future whenever the tests run. A run in
 * 2030 types 01/06/2042 and expects 2042-06-01 in the request.
 */
const YEAR = new Date().getFullYear() + 12;
const DATE = `01/06/${YEAR}`;
const retirement = { date: `${YEAR}-06-01` };

const dateLink = (page: Page, scheme: string) =>
  page.getByRole('button', { name: `Changer la date de ${scheme}` });
/**
 * Keeps the order of sending. A PATCH to a URL ending in /1204-11-2 becomes the pair of
 * '1204-11-2' and its parsed body.
 */
const updates = (app: App) =>
  app
    .api('saving.directedScheme', 'PATCH')
    .requests.map((request): unknown[] => [request.url().split('/').at(-1), request.postDataJSON()]);

/**
 * The wait for /saving matters as much as the press: without it, a following openSchemes or a look
 * at the requests could come before the save is through.
 */
async function validate(app: App): Promise<void> {
  await app.press('Valider');
  await expect(app.page).toHaveURL('/saving');
}

test('a first date is saved alone; another scheme needs consent, and free management leaves it', async ({
  app,
  page,
}) => {
  await app.enter();
  await openSchemes(app, PLANS.company);
  await typeRetirementDate(page, DATE);
  // No consent is given here, because a date without a change of mode is saved without it.
  await validate(app);

  await openSchemes(app, PLANS.company);
  await expect(dateLink(page, 'Profil prudent')).toContainText(DATE);
  await chooseMode(page, 'Profil prudent');
  // Without consent this press must save nothing. It only brings the demand for consent into view,
  // and the list at the end has no entry for it.
  await app.press('Valider');
  await expect(page.getByText('Pour valider votre choix')).toBeInViewport();
  await app.isReadable();
  await app.fitsLargeText();
  await acceptConditions(page);
  await validate(app);

  await openSchemes(app, PLANS.company);
  await expect(modeRadio(page, 'Profil prudent')).toBeChecked();
  await chooseMode(page, 'Gestion libre');
  await acceptConditions(page);
  await validate(app);
  // The first save accounts for the first two entries, one for each scheme, and the later saves
  // for one each. Leaving for free management sends an empty retirement, not the old date.
  expect(updates(app)).toEqual([
    ['1204-11-1', { subscribed: true, retirement }],
    ['1204-11-2', { retirement }],
    ['1204-11-2', { subscribed: true, retirement }],
    ['1204-11-2', { subscribed: false, retirement: {} }],
  ]);
});

test('a choice and a date that were not validated are gone at the next visit', async ({ app, page }) => {
  await app.enter();
  await openSchemes(app, PLANS.interCompany);
  // Read as innerText, which is why the comparison at the second visit asks for useInnerText too.
  // The default, textContent, also counts hidden text and could differ.
  const stored = await dateLink(page, 'Grille projet').innerText();
  await chooseMode(page, 'Grille projet');
  await dateLink(page, 'Grille projet').click();
  await typeRetirementDate(page.getByRole('dialog'), DATE);
  // This hands the date to the screen only. Saving it would take Valider, which the test leaves
  // out on purpose.
  await app.press('Choisir cette date');
  await expect(dateLink(page, 'Grille projet')).toContainText(DATE);
  await app.press('Retour');
  // Without this wait, the second visit could find the old screen on its way out and read the
  // unsaved choice from it.
  await expect(page.locator('app-saving-directed-scheme-page')).toHaveCount(0);

  await openSchemes(app, PLANS.interCompany);
  await expect(modeRadio(page, 'Grille dynamique')).toBeChecked();
  await expect(dateLink(page, 'Grille projet')).toHaveText(stored, { useInnerText: true });
  await expect(page.getByRole('button', { name: 'Valider' })).toBeHidden();
});

test('a first date for all schemes leaves Georges in free management', async ({ app, page }) => {
  await app.enter(GEORGES);
  // Comes in through the saving card and its investments, not through one plan, so a single save
  // has to cover three schemes.
  await savingCard(page).getByRole('navigation').getByRole('button').click();
  await page.locator('app-saving-investments-mobile').getByRole('button').click();
  await app.press('Modifier ma date d’échéance');
  // This lies 72 years ahead, 12 + 60, and leaves no mode to choose. The nearer date typed next
  // brings the modes back, or choosing Gestion libre would fail.
  await typeRetirementDate(page, `01/06/${YEAR + 60}`);
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(page.getByText('en choisissant une gestion pilotée')).toBeVisible();
  await typeRetirementDate(page, DATE);
  await chooseMode(page, 'Gestion libre');
  await validate(app);
  // Free management with a date sends the date alone: a subscribed key in one of the bodies would
  // break the comparison.
  expect(updates(app)).toEqual([
    ['2210-21-1', { retirement }],
    ['2210-21-2', { retirement }],
    ['2210-21-3', { retirement }],
  ]);

  await openSchemes(app, PLANS.oldRetirement);
  await expect(modeRadio(page, 'Gestion libre')).toBeChecked();
  await expect(dateLink(page, 'Génération prudente')).toContainText(DATE);
});

test('Inès finds her insurer’s documents and mail, and changes to the profiled mode', async ({
  app,
  page,
}) => {
  await app.enter(INES);
  await openSchemes(app, PLANS.insured);
  await app.press('Certificat d’adhésion');
  // The file is handed over some time after the press, hence the poll. Until then the expression
  // gives undefined and not an error.
  await expect
    .poll(() => page.evaluate(() => window.simulatedPhone?.handedOver.files.at(-1)?.mimeType))
    .toBe('application/pdf');

  // Set up before the press, since a request that leaves earlier than the wait begins would be
  // missed. Listening on the context also covers a document that opens in a new tab.
  const form = page
    .context()
    .waitForEvent('request', (request) => request.url().endsWith('Modif_Gestion_Fi.pdf'));
  await app.press('Formulaire de changement');
  await form;

  // Parsing the link as a URL decodes its parameters, so the patterns can check the plain text,
  // including the CRLF after the greeting.
  const mail = new URL((await page.getByRole('link', { name: '@brevalt' }).getAttribute('href')) ?? '');
  expect(mail.searchParams.get('subject')).toMatch(/^BRV-880214 - Changement .* obligatoires$/);
  expect(mail.searchParams.get('body')).toMatch(/^Bonjour,\r\n.*Cordialement,$/s);

  await chooseMode(page, 'Profil équilibre');
  await expect(page.getByRole('checkbox')).toHaveCount(3);
  await app.isReadable();
  await app.fitsLargeText();
  await acceptConditions(page);
  await validate(app);
  // The insurer's mode is saved without any retirement date, unlike the schemes of the other
  // savers.
  expect(updates(app)).toEqual([['3307-22-2', { subscribed: true }]]);
});

test('a failed load leads back, and a failed change is announced once', async ({ app, page }) => {
  await app.enter();
  // Fails one load only, so that the second visit below gets its schemes.
  await app.api('saving.directedSchemes', 'GET').fail(500, { times: 1 });
  await openSchemes(app, PLANS.interCompany);
  await app.notice.getByRole('button').click();
  await expect(page).not.toHaveURL(/directed-scheme/);

  await app.api('saving.directedScheme', 'PATCH').fail(500, { times: 1 });
  await openSchemes(app, PLANS.interCompany);
  await chooseMode(page, 'Grille projet');
  await acceptConditions(page);
  await app.press('Valider');
  await app.press('J’ai compris');
  // The mode and the conditions are given again after the failure, and the save then succeeds
  // because only one PATCH was set to fail.
  await chooseMode(page, 'Grille projet');
  await acceptConditions(page);
  await validate(app);
  await expect(app.notice).toBeHidden();
});

test('a change that fails after the screen was left is still announced', async ({ app, page }) => {
  await app.enter();
  const update = app.api('saving.directedScheme', 'PATCH');
  await update.fail();
  // Holding the answer decides the order: the failure may arrive only after the count of zero has
  // shown that the screen is gone.
  const answer = await update.hold();
  await openSchemes(app, PLANS.interCompany);
  await chooseMode(page, 'Grille projet');
  await acceptConditions(page);
  await app.press('Valider');
  await app.press('Retour');
  await expect(page.locator('app-saving-directed-scheme-page')).toHaveCount(0);
  answer.release();
  await expect(app.notice).toContainText('Un imprévu est survenu');
});
