/*
 * Covers the news with their unread badge, the consent link, and the legal texts when they load
 * and when they fail. Pages are opened by pressing, by address, or through the app's page stack.
 * Faults without a count last until they are replaced, while those with a count of one let the
 * next try succeed.
 */
import { CAMILLE, expect, test } from '../support';

test('the badge falls as news are opened, and stays so after signing in again', async ({ app, page }) => {
  // Matched by its start, because the badge may add its number to the button's name.
  const moreTab = page.getByRole('button', { name: /^Plus/ });
  const warning = page.getByRole('button', { name: 'Attention aux faux conseillers' });
  await app.enter();
  await expect(moreTab).toContainText('3');
  await app.press('Plus');
  await app.press('Informations');
  await expect(warning).toContainText('Non lue');
  await app.isReadable();
  await app.fitsLargeText();

  await warning.click();
  await expect(app.heading('Attention aux faux conseillers')).toBeFocused();
  await expect(page.getByText('Des personnes se font passer')).toBeVisible();
  await app.isReadable();
  await app.press('Retour');
  await expect(warning).not.toContainText('Non lue');
  await app.press('Retour');
  await app.isAtHomeOf(CAMILLE);
  // One of the three unread news was opened, so 3 becomes 2.
  await expect(moreTab).toContainText('2');

  await app.logOut();
  await app.enter(CAMILLE);
  // Still 2 after a new sign-in, so what was read is kept beyond the session.
  await expect(moreTab).toContainText('2');
});

test('without news the list says so, and the detail gives way to it', async ({ app, page }) => {
  const news = app.api('contribution.news');
  await news.fail();
  await app.enter();
  // The detail is asked for with no news loaded, so it has nothing to show and the list takes its
  // place.
  await page.evaluate(() => window.pageStack?.forward('/news/detail'));
  await expect(page).toHaveURL('/news');
  // Ends the lasting fault with an empty list, which must read as "none" and not as an error.
  await news.replace({ items: [] });
  await app.press('Réessayer');
  await expect(app.heading('Aucune information pour le moment')).toBeVisible();
});

test('the consent link opens the preferences, or says that it cannot', async ({ app, page }) => {
  const link = page.getByRole('link', { name: 'Choisir ce que l’application mesure' });
  await app.enter();
  await app.goTo('/about');
  await expect(page.getByText('Version 5.12.0').last()).toBeVisible();
  await app.press('Mentions légales');
  await link.click();
  await expect(app.heading('Mesure d’audience')).toBeVisible();
  await app.press('Refuser');
  await expect(page).toHaveURL('/about/legal');
  await app.isReadable();

  // Without this global the preferences cannot open, and the link must say so instead of doing
  // nothing.
  await page.evaluate(() => Reflect.deleteProperty(window, 'utag'));
  await link.press('Enter');
  await expect(app.notice).toContainText('Un imprévu est survenu');
});

test('legal notices that fail lead back; terms that fail can be tried again', async ({ app, page }) => {
  await app.enter();
  await app.api('contribution.legalNotices').fail();
  // The two faults differ on purpose: the notices keep failing and lead back, the terms fail once
  // and load on the retry.
  await app.api('contribution.TOSPublic').fail(500, { times: 1 });
  await app.goTo('/about');
  await app.press('Mentions légales');
  await app.notice.getByRole('button').click();
  await expect(page).toHaveURL('/about');

  await app.press('Conditions générales');
  await expect(app.notice).toContainText('Un imprévu est survenu');
  await app.press('J’ai compris');
  await app.press('Réessayer');
  await expect(app.heading('2. Vos opérations')).toBeVisible();
});
