/*
 * Checks two refusals on Camille's second account. A page without its right answers with a notice
 * and leaves her at her savings, while a closed feature shows its message and lets her go back.
 */
import { expect, test } from '../support';

test('a closed feature shows the keeper’s message, and a link opens no page without its right', async ({
  app,
  page,
}) => {
  await app.enterSecondAccount();

  await page.evaluate(() => window.pageStack?.forward('/tax-information'));
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/saving');
  // The refusal comes before any load: no document list was requested.
  expect(app.api('transaction.taxInformationDocuments').requests).toEqual([]);

  await app.press(/^Fonds$/);
  await expect(page.getByText('Vos fonds sont en cours de changement')).toBeVisible();
  await app.isReadable();
  await app.press('Retour');
  await expect(page).toHaveURL('/saving');
  await app.press(/^Opérations$/);
  await expect(page).toHaveURL('/operations');
});
