import { CAMILLE, expect, test } from '../support';

const SECOND_ACCOUNT = { ...CAMILLE, id: '2210-0031-07' };

test('a closed feature shows the keeper’s message, and a link opens no page without its right', async ({
  app,
  page,
}) => {
  // Asks the identity service for the choice of account at the first sign-in.
  await page.route(/oauth\/authorize/, (route) => {
    const url = new URL(route.request().url());
    url.searchParams.set('additionalData', 'selectAccount=true');
    return route.continue({ url: url.href });
  });
  await app.isKnownTo(SECOND_ACCOUNT.id);
  await app.open('sensor=none');
  await app.signIn(CAMILLE.name);
  await app.identity.getByRole('button', { name: SECOND_ACCOUNT.id }).click();
  await app.isAtHomeOf(SECOND_ACCOUNT);

  await page.evaluate(() => window.pageStack?.forward('/tax-information'));
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/saving');
  expect(app.api('transaction.taxInformationDocuments').requests).toEqual([]);

  await app.press(/^Fonds$/);
  await expect(page.getByText('Vos fonds sont en cours de changement')).toBeVisible();
  await app.isReadable();
  await app.press('Retour');
  await expect(page).toHaveURL('/saving');
  await app.press(/^Opérations$/);
  await expect(page).toHaveURL('/operations');
});
