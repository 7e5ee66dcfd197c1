/*
 * Follows one share offer from an empty total, through a payment at the service, to the start of a
 * reply about a bonus.
 */
import { expect, test } from '../support';
import { startPage } from './reply';

test('the share offer takes a payment at the service, and leads into a bonus', async ({ app, page }) => {
  const offer = page.locator('app-shareholding-operation-page');
  const total = offer.getByTestId('total-shareholding');
  await app.enter();
  await app.press('Je participe');
  await expect(total).toContainText(/:\s*0,00/);

  await app.press('Je verse');
  await app.identity.getByRole('button', { name: 'Télécharger mon bulletin' }).click();
  // Until a file is handed over, at(-1) gives undefined and the poll goes on.
  await expect
    .poll(() => page.evaluate(() => window.simulatedPhone?.handedOver.files.at(-1)?.mimeType))
    .toBe('application/pdf');
  await app.identity.getByRole('button', { name: /Verser 102/ }).click();
  await expect(app.identity.getByText('Votre versement est enregistré')).toBeVisible();
  await page.locator('.in-app-browser button').click();
  // The total is read after the service's page is closed: it has gone from 0,00 to the 102 just
  // paid, and the offer counts half of it, 51,00, against the 600,00.
  await expect(total).toContainText('102,00');
  await expect(offer.getByText('51,00 / 600,00')).toBeVisible();
  await expect(offer.getByRole('button', { name: 'Je modifie ma souscription' })).toBeVisible();

  await offer.getByRole('button', { name: 'Je participe' }).click();
  await expect(startPage(app)).toContainText(/1\s840,35/);
});
