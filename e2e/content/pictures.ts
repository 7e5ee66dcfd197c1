/*
 * Takes pictures of the news, the legal pages and a closed feature. Before most pictures a text or
 * an address is awaited, so that the page has been reached.
 */
import { changeToSecondAccount } from '../home/steps';
import { expect, test } from '../support';

test('news and legal texts', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/news');
  await app.press('Un fonds de plus');
  await expect(page.getByText('Durée conseillée')).toBeVisible();
  await app.picture('news-detail');
  await app.press('Retour');
  await expect(page).toHaveURL('/news');
  await app.picture('news');

  await app.goTo('/about');
  await app.picture('about');
  await app.press('Mentions légales');
  await expect(app.heading('Éditeur')).toBeVisible();
  await app.picture('legal');
  await app.goTo('/about/tos');
  await expect(app.heading('2. Vos opérations')).toBeVisible();
  await app.picture('terms');
});

test('closed feature', async ({ app, page }) => {
  await app.enter();
  // The message about the funds belongs to the second account, so the change comes before the
  // press.
  await changeToSecondAccount(app);
  await app.press('Fonds');
  await expect(page.getByText('Vos fonds sont en cours de changement')).toBeVisible();
  await app.picture('closed-feature');
});
