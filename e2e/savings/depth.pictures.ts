/*
 * Takes the pictures of the savings detail pages: availability, origin, evolution, estimates,
 * statement and ways to fund. Each test signs in as an employee whose data shows the wanted state,
 * then walks from page to page. Before most pictures it waits for something that only the loaded
 * page has, since a picture taken earlier could show a half-filled page.
 */
import { expect, GEORGES, HUGO, NOE, test } from '../support';
import { chart, chooseLastYear, homeCard, tapLastMark } from './depth-steps';

test('availability and origin', async ({ app, page }) => {
  await app.enter();
  // The chart of this card stands for a loaded home; without the wait the picture could lack it.
  await homeCard(page, 'saving-evolution-component').getByRole('img').waitFor();
  await app.picture('depth-home');
  await homeCard(page, 'availability-card').click();
  await page.getByRole('tab').first().waitFor();
  await app.picture('availability');
  await page.getByRole('tab').last().click();
  await app.picture('availability-locked');
  await app.press(/à la retraite/);
  await expect(page).toHaveURL(/retirement/);
  await app.picture('availability-date');
  await app.goTo('/saving/origin');
  await page.getByTestId('origin-total').waitFor();
  await app.picture('origin');
  await app.press('Origine suivante');
  // Two presses lead from the first origin to the third, the voluntary payments.
  await app.press('Origine suivante');
  await app.picture('origin-voluntary');
});

test('evolution', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/saving/evolution');
  await page.getByText('5 ans').click();
  await app.picture('evolution');
  await chooseLastYear(page);
  await app.picture('evolution-range');
  await tapLastMark(page);
  await page.getByRole('dialog').waitFor();
  await app.picture('evolution-operations');
});

test('short history', async ({ app, page }) => {
  await app.enter(GEORGES);
  await homeCard(page, 'saving-evolution-component').getByRole('img').waitFor();
  await app.picture('depth-home-georges');
  // The same chart page as above, for an employee whose history is short.
  await app.goTo('/saving/evolution');
  await chart(page).waitFor();
  await app.picture('evolution-short');
});

test('estimate of a PER', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/saving/how-to-estimate');
  await page.locator('app-archive-taxes-note').waitFor();
  await app.picture('estimate');
  for (const type of ['residence', 'life-accident', 'rent']) {
    await app.goTo(`/saving/how-to-estimate/percol-${type}`);
    // Exactly one table also means that no table of an earlier turn is left beside the new one.
    await expect(page.getByRole('table')).toHaveCount(1);
    await app.press('Colonne suivante');
    await app.picture(`estimate-${type}`);
    await page.goBack();
    // The next turn counts tables again, so the one just left must be gone first.
    await expect(page.getByRole('table')).toHaveCount(0);
  }
});

test('net amount and statement', async ({ app, page }) => {
  await app.enter(HUGO);
  await app.goTo('/saving/how-to-estimate');
  await app.press(/^Retrait de/);
  await page.getByText('Épargne brute').waitFor();
  await app.picture('estimate-amounts');
  // The refusal is set before the statement page opens, so that the request sent by the button
  // below meets it. The code in the body is what leads to the message waited for.
  await app.api('saving.archivesSavings').fail(400, { body: { errors: [{ code: 'INVALID_DATE' }] } });
  await app.goTo('/saving/download-statement');
  await app.picture('statement');
  await app.press('Télécharger le relevé');
  await page.getByText('Aucun relevé').waitFor();
  await app.picture('statement-refused');
});

test('how to fund', async ({ app, page }) => {
  await app.enter(NOE);
  await page.getByText('Comment alimenter').waitFor();
  await app.picture('how-to-fund-card');
  await app.press(/Comment alimenter/);
  await app.heading(/Comment alimenter/).waitFor();
  await app.picture('how-to-fund');
});
