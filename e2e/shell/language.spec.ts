/*
 * Checks the app's languages: which one a device gets, whether longer texts fit, how French
 * amounts are written, and which texts the sign-in waits for. The device's language is set per
 * group with test.use, so the browser has it before the app starts.
 */
import { CAMILLE, expect, test } from '../support';
import { openFamily } from '../support/gallery';

/**
 * A device in Japanese, for which the app is expected to have no texts, gets English.
 */
const DEVICES = [
  ['fr-FR', 'fr', 'Se connecter avec mon mot de passe'],
  ['de-DE', 'de', 'Mit meinem Passwort anmelden'],
  ['ja-JP', 'en', 'Sign in with my password'],
];

for (const [locale, language = '', choice] of DEVICES)
  test.describe(`on a device set to ${locale}`, () => {
    test.use({ locale });
    test('the app speaks the nearest language it knows', async ({ app, page }) => {
      await app.open();
      await page.locator('.in-app-browser button').click();
      await app.notice.getByRole('button').click();
      await expect(page.getByRole('button', { name: choice })).toBeVisible();
      await expect(page.locator('html')).toHaveAttribute('lang', language);
    });
  });

/** The longest words, and none between blanks. */
for (const locale of ['de-DE', 'hu-HU', 'pl-PL', 'zh-CN'])
  test.describe(`in ${locale}`, () => {
    test.use({ locale });
    test('the main pages fit a phone', async ({ app }) => {
      await app.enter();
      await app.fitsLargeText();
      for (const address of [
        '/funds',
        '/operations',
        '/operations/history',
        '/retirement',
        '/profile',
        '/help',
      ])
        await app.goTo(address);
      await app.goTo('/saving');
    });
  });

test('French amounts have an ordinary space between the thousands', async ({ page }) => {
  await openFamily(page, 'formatters');
  const amounts = await page.locator('dd', { hasText: '234' }).allTextContents();
  // Without this an empty list would pass, as the loop below would check nothing.
  expect(amounts).not.toHaveLength(0);
  // The comparison is by character, so a no-break space, as Intl puts into French numbers, would
  // fail here.
  for (const amount of amounts) expect(amount).toContain('1 234,5');
});

test('the sign-in waits for its own texts only, and the home page for all', async ({ app, page }) => {
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => (release = resolve));
  // Requests for these texts are held until release is called. The sign-in must get as far as its
  // progress message without them, and the home page is expected only after they are let through.
  await page.route(/-i18n\/\w+\.json$/, (route) => released.then(() => route.continue()));
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.signIn(CAMILLE.name);
  await expect(page.getByText('Connexion en cours…')).toBeVisible();
  release();
  await app.isAtHomeOf(CAMILLE);
  await expect(page.getByRole('button', { name: 'Télécharger un relevé' })).toBeVisible();
});
