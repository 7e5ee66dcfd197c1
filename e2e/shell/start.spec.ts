/*
 * Covers what can stand between opening the app and the sign-in: no network, maintenance, a newer
 * version or a browser that is too old. Conditions are set before the app opens and, for the
 * network, maintenance and the old browser, lifted again to see that the sign-in then appears.
 * Retrying is expected to work within the same page, without a reload or leftover elements.
 */
import { expect, test } from '../support';

test('without a network the app says so, and tries again on request', async ({ app, page }) => {
  // Runs at each page load, before the app's own scripts. Frames run it too, so only the top
  // window is counted. A missing counter reads as 0, which makes the first load 1.
  await page.addInitScript(() => {
    if (window === window.top)
      sessionStorage.setItem('starts', String(Number(sessionStorage.getItem('starts')) + 1));
    // The getter looks into session storage at each read, so the test can bring the network back
    // later without reloading the page.
    Object.defineProperty(navigator, 'onLine', { get: () => sessionStorage.getItem('online') === 'yes' });
  });
  await app.open();
  await expect(app.notice).toContainText('pas connecté à Internet');
  await app.isReadable();

  const countNodes = () => page.evaluate(() => document.querySelectorAll('*').length);
  // Counted with the notice showing, as it is again after the loop; otherwise the two numbers
  // couldn't be compared.
  const before = await countNodes();
  for (let start = 0; start < 10; start++) {
    await app.press('J’ai compris');
    await expect(app.notice).toContainText('pas connecté à Internet');
  }
  expect(await countNodes(), 'nodes left behind by ten restarts').toBe(before);

  await page.evaluate(() => sessionStorage.setItem('online', 'yes'));
  await app.press('J’ai compris');
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  // Still 1 after eleven retries: the app starts over inside the page.
  expect(await page.evaluate(() => sessionStorage.getItem('starts')), 'page loads').toBe('1');
});

test('during maintenance nobody signs in', async ({ app }) => {
  await app.setKeeper({ maintenance: { enabled: true, label: 'Fermé jusqu’à 9 h.' } });
  await app.open();
  await expect(app.notice).toContainText('Fermé jusqu’à 9 h.');
  await app.setKeeper({ maintenance: { enabled: false } });
  await app.press('J’ai compris');
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
});

test('a newer version is offered', async ({ app, page }) => {
  await app.setKeeper({
    update: { updateStatus: 'OPTIONAL', messageFrench: 'Une nouvelle version est là.' },
  });
  await app.open('sensor=none');
  await app.press('Fermer');
  // Two notices are open here, the one about the closed sign-in and the one about the version, so
  // the last is read and cancelled first.
  await expect(app.notice.last()).toContainText('Une nouvelle version est là.');
  await app.press('Annuler');
  await app.press('J’ai compris');
  await expect(page.getByRole('button', { name: 'Se connecter avec mon mot de passe' })).toBeVisible();
});

test('a newer version that is required stands before the sign-in', async ({ app, page }) => {
  await app.setKeeper({
    update: { updateStatus: 'MANDATORY', messageFrench: 'Installez la nouvelle version.' },
  });
  await app.open();
  await expect(app.notice).toContainText('Installez la nouvelle version.');
  await expect(page.getByRole('button', { name: 'Annuler' })).toBeHidden();
  await app.press('OK');
  // Neither the button nor Escape may remove the notice. The single store page counted below shows
  // that the button did its work once.
  await page.keyboard.press('Escape');
  await expect(app.notice).toBeVisible();
  expect(await page.evaluate(() => window.simulatedPhone?.handedOver.storePages)).toHaveLength(1);
});

test.describe('on an Android phone that is too old', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 7.0; wv) Chrome/80.0' });

  test('the page says what to update, and nothing once the app starts', async ({ app, page }) => {
    const advice = page.getByText('mettez à jour');
    // The main script is replaced by an empty answer of the wrong type, so the app can't start and
    // the page's own advice stays in view.
    await page.route(/\/main-.*\.js$/, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
    await app.open();
    await expect(advice).toBeVisible();
    await expect(advice.getByRole('link')).toHaveText(['Android System WebView', 'Chrome']);

    await page.unrouteAll();
    await app.open();
    await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
    await expect(advice).toHaveCount(0);
  });
});
