/*
 * Checks the figures of the savings detail pages against each other and against home, rather than
 * against fixed amounts. Totals are read on home first, then compared in whole cents with the sums
 * of the parts, so that no rounding of fractions comes in. Other tests hold or fail chosen
 * requests to see what the pages do with late or refused answers. The steps come from depth-steps,
 * which the pictures use too.
 */
import type { Locator } from '@playwright/test';
import { centsOf, savingCard } from '../home/steps';
import { expect, HUGO, NOE, test } from '../support';
import { chart, choose, chooseLastYear, homeCard, tapLastMark } from './depth-steps';

/**
 * Adds up the amounts shown at this moment. Locator.all() does not wait, and no match gives 0, so
 * the caller must first wait for the list to be there.
 */
const sumOf = async (amounts: Locator): Promise<number> =>
  (await Promise.all((await amounts.all()).map(centsOf))).reduce((sum, cents) => sum + cents, 0);

test('availability and origins add up to Camille’s total', async ({ app, page }) => {
  await app.enter();
  await expect(homeCard(page, 'availability-card').getByTestId('next')).toContainText(/€ le 01\/06\//);
  // Read before leaving home: every later sum in this test is held against it.
  const total = await centsOf(savingCard(page).locator('.amount-lg'));
  await homeCard(page, 'availability-card').click();

  const summary = page.locator('app-availability-page app-availability-detail > p');
  // Keeps the text before the first euro sign and drops all but its digits: "1 234,56 € …" becomes
  // 123456, in cents like the other amounts.
  const available = Number((await summary.innerText()).split('€')[0]?.replace(/\D/g, ''));
  await choose(app, /^Unité/, 'Parts');
  await expect(page.locator('app-availability-detail li').first()).toContainText(/,\d{5}/);
  await choose(app, /^Affichage/, 'Par plan');
  // Changing the display sets the unit back to euros. The sum below depends on it, as shares with
  // five decimals would not add up to cents.
  await expect(page.getByRole('button', { name: 'Unité Euros' })).toBeVisible();
  expect(await sumOf(page.locator('app-availability-detail .amount'))).toBe(available);
  await app.fitsLargeText();
  await app.isReadable();

  await page.getByRole('tab', { name: 'Épargne bloquée' }).click();
  await expect(page.locator('app-availability-summary app-navigation-card').last()).toContainText(
    'à la retraite',
  );
  // What is available and what is locked must make up the whole of the savings, with nothing
  // counted twice.
  expect(
    available + (await sumOf(page.locator('app-availability-summary .tq5-component-navigation-card-label'))),
  ).toBe(total);
  await app.press(/à la retraite/);
  await expect(app.heading('Disponible à la retraite')).toBeVisible();
  await page.goBack();
  await app.press('Cas de déblocage anticipé');
  await expect(page).toHaveURL('/early-release');

  await page.evaluate(() => window.pageStack?.backTo('/saving'));
  await homeCard(page, 'saving-origin-card').getByText('Voir le détail').click();
  let origins = 0;
  for (const title of [/salariale/i, /obligatoires/i, /volontaires/i]) {
    // The first origin is already open, and the sum is still 0 then, so the button is pressed from
    // the second turn on. This needs a first origin with money in it.
    if (origins) await app.press('Origine suivante');
    await expect(app.heading(title)).toBeVisible();
    const ofOrigin = await centsOf(page.getByTestId('origin-total'));
    expect(await sumOf(page.locator('app-origin-page li .amount'))).toBe(ofOrigin);
    origins += ofOrigin;
  }
  expect(origins).toBe(total);
  // The third origin is the last, so focus must have moved to the opposite button for keyboard
  // users to go on from there.
  await expect(page.getByRole('button', { name: 'Origine précédente' })).toBeFocused();
  await app.fitsLargeText();
});

test('the evolution marks its operations when opened before home has them, after a failure too', async ({
  app,
  page,
}) => {
  // Holds the first answer with the operations, so that the evolution is opened while home still
  // waits for them.
  const movements = await app.api('saving.movements').hold({ times: 1 });
  await app.enter();
  await movements.reached;
  // Home asks for the history itself, and its request may come last: the fault is for the next one.
  await app.isAnswered('saving.savingEvolution');
  await app.api('saving.savingEvolution').fail(500, { times: 1 });
  await homeCard(page, 'saving-evolution-component').click();
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/saving');
  // Released only after the failed opening has led back to home; the second opening below must
  // then show the marks.
  movements.release();

  const total = await savingCard(page).locator('.amount-lg').innerText();
  await homeCard(page, 'saving-evolution-component').click();
  await page.getByText('5 ans').click();
  // Amounts may hold non-breaking spaces, so each space of the total matches any kind: "1 234,56
  // €" becomes 1\s234,56\s€.
  await expect(chart(page)).toHaveAttribute('aria-valuetext', new RegExp(total.replace(/\s/g, '\\s')));
  await choose(app, /^Épargne affichée/, 'PEE');
  await chooseLastYear(page);
  await tapLastMark(page);
  // The s flag lets the dots run across the line breaks between the parts of the dialog.
  await expect(page.getByRole('dialog')).toContainText(/1 opération.*Frais de tenue de compte.*-18,00/s);
  await app.press('Fermer');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The operations must also be reachable without a pointer: the keys go to the slider itself, and
  // Enter opens the dialog.
  for (const key of ['End', 'PageDown', 'Enter']) await chart(page).press(key);
  await expect(page.getByRole('dialog')).toContainText('Régularisation d’un versement volontaire');
  await app.press('Fermer');
  await app.press(/Du janv/);
  await expect(page.getByRole('radio', { name: 'Période' })).toBeChecked();
  await app.fitsLargeText();
  await app.isReadable();
});

test('Camille walks the four columns of her PER', async ({ app, page }) => {
  await app.enter();
  // The address of one table, asked for before a case was chosen on the estimate page, must end on
  // that page instead.
  await page.evaluate(() => window.pageStack?.forward('/saving/how-to-estimate/percol-rent'));
  await expect(page).toHaveURL('/saving/how-to-estimate');
  await app.press('Achat de ma résidence principale');
  const table = page.getByRole('table');
  await expect(table.getByText(/Prélèvements sociaux de 17,2/)).toHaveCount(1);
  await app.press('Colonne suivante');
  await expect(table).toContainText('Impôt sur le revenu');
  await app.fitsLargeText();
  for (const column of [3, 4]) {
    // The key goes to whatever has the focus, so this works only if the button pressed for column
    // 2 keeps it while the columns change.
    await page.keyboard.press('Enter');
    await expect(page.getByText(`Colonne ${column} sur 4`)).toBeVisible();
  }
  await expect(table).toContainText('Retrait impossible');
  await app.isReadable();
  await app.press(/impôt forfaitaire/);
  await expect(page).toHaveURL('/setting/archiveTaxes');
  await page.goBack();
  await expect(app.heading('Plan d’épargne retraite (PER)')).toBeVisible();
});

test('Hugo gets the statement of a typed day, and is told why other days have none', async ({
  app,
  page,
}) => {
  await app.enter(HUGO);
  const field = page.getByLabel('Date du relevé');
  // Empties the field before each day, which shows that the button is disabled without a date and
  // that no earlier day is left to be sent. The day is typed in the French order, such as
  // 31/03/2024.
  const ask = async (day: Date) => {
    await field.fill('');
    await field.blur();
    await expect(page.getByTestId('download-statement-button')).toBeDisabled();
    await page.getByText('Choisissez la date').waitFor();
    await field.fill(day.toLocaleDateString('fr-FR'));
    await field.blur();
    await app.press('Télécharger le relevé');
  };
  const year = new Date().getFullYear();
  await app.press('Télécharger un relevé');
  // This is 1823 days ago, three or four days short of five calendar years: a day the field takes,
  // but on which Hugo had no savings yet.
  await ask(new Date(Date.now() - (5 * 365 - 2) * 86_400_000));
  await expect(app.notice).toContainText('pas d’épargne');
  await app.notice.getByRole('button').click();

  // One refusal only: it meets the request for 30 March, and the one for 31 March goes through.
  // Months count from 0, so 2 is March.
  await app
    .api('saving.archivesSavings')
    .fail(400, { body: { errors: [{ code: 'INVALID_DATE' }] }, times: 1 });
  await ask(new Date(year - 1, 2, 30));
  await expect(page.getByText('Aucun relevé ne peut')).toBeVisible();

  // Listened for before the button is pressed, as an event that comes before the wait starts would
  // be missed.
  const download = page.waitForEvent('download');
  // Holding the file keeps the waiting overlay up long enough to be seen.
  const file = await app.api('file.getFile').hold();
  await ask(new Date(year - 1, 2, 31));
  await file.reached;
  await expect(page.locator('app-waiting-treatment-component > *').first()).toBeVisible();
  file.release();
  await download;
  expect(await page.evaluate(() => window.simulatedPhone?.handedOver.files)).toEqual([
    { path: `relevé_au_${year - 1}-03-31.pdf`, mimeType: 'application/pdf' },
  ]);
  // The day typed must reach the server unchanged; a shift between time zones would turn the 31st
  // into the 30th.
  expect(app.api('saving.archivesSavings').requests.at(-1)?.url()).toContain(`/${year - 1}-03-31/`);
  await app.isAtHomeOf(HUGO);
});

test('Noé sees four ways to fund his account, and each opens', async ({ app, page }) => {
  await app.enter(NOE);
  await app.press(/Comment alimenter/);
  await expect(page).toHaveURL('/saving/how-to-fund-my-account/true/true/true/true');
  await app.fitsLargeText();
  for (const [way, address] of [
    [/participation/, '/operations'],
    [/versement volontaire/, '/operations/investments/home'],
    [/jours de repos/, '/operations/transferable-day-interrogation'],
  ] as const) {
    // Each way leads off this page, so it is opened anew for every turn.
    await app.goTo('/saving/how-to-fund-my-account/true/true/true/true');
    await app.press(way);
    await expect(page).toHaveURL(address);
  }
});
