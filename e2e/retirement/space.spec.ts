/*
 * Checks the retirement tab: declaring a retirement once, known dates, pages closed to an employee
 * without the rights, the guide, the life annuities and the partner's form in its frame. Many
 * steps look at the address after going back, since pages that are finished or were only passed
 * through must not turn up again. Requests are made to fail just before the step that needs them,
 * and are mended before the retry. Links are imitated by pushing an address on the page stack,
 * which goes past the buttons of the app.
 */
import { expect, test } from '../support';
import { GEORGES, INES, NOE } from '../support/employees';
import { fillNotice, openTile, partnerForm } from './space';

test('a retirement is declared once, and then shows as under review', async ({ app, page }) => {
  // Narrowed to POST, so that the failure below hits the sending of a declaration and not the
  // loading of the existing ones.
  const demands = app.api('retirement.retirementDemands', 'POST');
  await app.enter();
  await openTile(app, 'Déclarer ma retraite');
  await expect(page).toHaveURL('/retirement/notice');
  await app.press(/^Continuer$/);
  await expect(app.heading('Votre date de départ')).toBeVisible();
  // The form cannot be left before the date and the documents are given.
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeDisabled();
  await fillNotice(app);
  await app.isReadable();
  await app.press(/^Continuer$/);
  // The size follows from the content that the helper writes: "%PDF-1.4 proof" has 8 + 1 + 5 = 14
  // characters of one byte each.
  await expect(page.getByText('notification.pdf (14 Octet(s))')).toBeVisible();

  // The entry page is not in the stack, and a form that is built anew finds what was chosen.
  for (const address of ['/retirement/notice/form', '/retirement/notice', '/retirement']) {
    await page.goBack();
    await expect(page).toHaveURL(address);
  }
  await app.goTo('/retirement/notice/form');
  await expect(page.getByRole('textbox', { name: 'Date de départ' })).toHaveValue('01/03/2024');
  await app.press(/^Continuer$/);

  await demands.fail();
  await app.press('Envoyer ma déclaration');
  await app.notice.getByRole('button').click();
  await demands.mend();
  // The second attempt starts from the summary as the failure left it; nothing is filled in again.
  await app.sendWithoutScripts(async () => {
    await app.press('Envoyer ma déclaration');
    await expect(app.heading('Déclaration envoyée')).toBeVisible();
  });
  // The date was typed with the day first, so 01/03/2024 is the first of March and not the third
  // of January.
  expect(demands.requests.at(-1)?.postDataJSON()).toMatchObject({ retirementDate: '2024-03-01' });
  // Back from the end does not return to the form, whose declaration has already been sent.
  await page.goBack();
  await expect(page).toHaveURL('/saving');

  await openTile(app, 'Déclarer ma retraite');
  await expect(page.getByText('En cours de vérification')).toBeVisible();
  await expect(page.getByText('01/03/2024')).toBeVisible();
  await app.press('Télécharger mon justificatif');
  // The document is handed over some time after the press, so the count is polled until it is 1.
  await expect.poll(() => page.evaluate(() => window.simulatedPhone?.handedOver.files.length)).toBe(1);
});

test('a known retirement date shows even when the demands fail to load', async ({ app, page }) => {
  await app.enter(GEORGES);
  // Set to fail after the sign-in and before the tile is opened, so the page has to show the known
  // date without the demands.
  await app.api('retirement.retirementDemands').fail();
  await openTile(app, 'Déclarer ma retraite');
  await expect(page.getByText('Vous n’avez rien à déclarer')).toBeVisible();
});

test('links do not open what the rights hide', async ({ app, page }) => {
  await app.enter(NOE);
  await app.press('Retraite');
  // A single button is left on the home for this employee.
  await expect(page.locator('app-retirement-home-page').getByRole('button')).toHaveCount(1);
  for (const address of [
    'retirement/notice/form',
    'partners/pensevia/appointment',
    'partners/pensevia/home/SORVIK',
  ]) {
    // The buttons are hidden, but an address can still be pushed directly. Each one has to end in
    // a notice with the app still on the retirement tab, and the notice must be gone before the
    // next round, or it could pass for a new one.
    await page.evaluate((address) => window.pageStack?.forward(address), address);
    await app.notice.getByRole('button').click();
    await expect(app.notice).toBeHidden();
    await expect(page).toHaveURL('/retirement');
  }
});

test('the guide keeps the chosen product, and leads into the app', async ({ app, page }) => {
  await app.enter();
  // The last part of the address names the product. It starts as PER, and after the choice below
  // it has to be PERCO on the pages that follow.
  await app.goTo('/retirement/info/useful-links/0/PER');
  await app.press('Choisir un autre plan');
  await page.getByRole('radiogroup').getByText('PERCO').click();
  await app.press('Ce qui change avec le PER');
  await expect(app.heading('Vos versements')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/retirement/info/theme/0/PERCO');
  await expect(app.heading('Épargner · PERCO')).toBeVisible();

  // This address leads to no topic, and the app falls back to the start of the guide.
  await page.evaluate(() => window.pageStack?.forward('retirement/info/topic/0/PERCO/7'));
  await expect(page).toHaveURL('/retirement/info');
  await app.press(/^Épargner$/);
  await app.press('Comment ça marche');
  await expect(app.heading('À retenir')).toBeVisible();
  await app.isReadable();
  await page.getByText('votre historique').click();
  await expect(page).toHaveURL('/operations/history');
  // All the pages of the guide visited above, those opened by address included, share one load of
  // its content.
  expect(app.api('contribution.retirementGuides').requests).toHaveLength(1);
});

test('life annuities opened by a link show whom to write to', async ({ app, page }) => {
  const contacts = app.api('transaction.transactionTypeContacts');
  await app.enter(INES);
  // The first load fails, so the page has to offer a retry, and the retry alone must bring the
  // contacts without the page being opened again.
  await contacts.fail();
  await app.goTo('/retirement/life-annuity');
  await expect(page.getByRole('button', { name: 'Réessayer' })).toBeVisible();
  await contacts.mend();
  await app.press('Réessayer');
  await expect(page.locator('address').last()).toContainText('67000 STRASBOURG');
  await expect(page.getByText('BRV-880214 Simulation de rente')).toBeVisible();
  await app.fitsLargeText();
  await app.isReadable();
  await app.press('Documents sur la rente');
  await expect(page.getByRole('button', { name: 'Notice d’information' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'FISCALITE' })).toBeVisible();
});

test('the app follows the partner’s form, and nobody else', async ({ app, page }) => {
  const form = partnerForm(app);
  const steps = page.locator('app-retirement-pensevia app-informative-stepper');
  await app.enter();
  await openTile(app, 'Mon bilan retraite');
  await app.press('Prendre rendez-vous');
  await expect(form.getByText(/prenom.: Camille.*civilite.: MME/)).toBeVisible();
  // The frame has no fixed size of its own here: the app must have given it a height in pixels.
  await expect(page.getByTestId('pensevia-iframe')).toHaveAttribute('style', /height: \d+px/);

  const paid = { event: 'STEP_INFO', step_type: 'CONFIRMATION', step_name: 'PAIEMENT_OK' };
  // The page posts this message to itself, so it does not come from the partner's frame. It claims
  // that the payment is done, and the app has to ignore it: the steps below still move to the day
  // and hour, not to the end.
  await page.evaluate((paid) => window.postMessage(paid, '*'), paid);
  await form.getByRole('button', { name: 'Jour et heure' }).click();
  await expect(steps.locator('[aria-current]')).toContainText('Jour et heure');
  // The wait for the new tab begins before the click, as the tab could otherwise open unnoticed.
  // It is awaited only after the click, which is what opens it.
  const opened = page.context().waitForEvent('page');
  await form.getByRole('button', { name: 'Conditions de vente' }).click();
  await expect(await opened).toHaveURL(/quenlow/);
  await expect(page).toHaveURL('/partners/pensevia/appointment');

  // This time the news of the payment comes from the form itself, and the app goes on to the end.
  await form.getByRole('button', { name: 'Payer' }).click();
  await expect(page.getByText('Votre rendez-vous est réservé')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/retirement');
});
