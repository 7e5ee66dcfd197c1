/*
 * Takes pictures of the app in twelve languages: the sign-in, the main pages, and a payment
 * followed by a withdrawal. Buttons are found by their French text, which readLanguage turns into
 * a pattern for the language at hand. Each picture's name ends with the language, which keeps the
 * series apart. Before many pictures a check waits for the page, so that none is taken halfway
 * through a change.
 */
import { dirname, join } from 'node:path';
import { escapeRegExp } from 'es-toolkit';
import { CAMILLE, expect, test } from '../support';
import { confirmAmounts, FUND, openPayments, PLAN, placeAmounts, plansPage } from '../payments/amounts';
import { choice, SAVED_MANDATE } from '../payments/means';
import { assets, readTexts, sourcesBelow } from '../../scripts/i18n/dictionaries.mjs';

const PAGES = {
  home: '/saving',
  funds: '/funds',
  operations: '/operations',
  history: '/operations/history',
  retirement: '/retirement',
  profile: '/profile',
};

/** The texts of a language by the French ones. */
async function readLanguage(language: string): Promise<(french: string) => RegExp> {
  // Each French source has its translation beside it under the same keys, and the map joins the
  // two by key. When a French text occurs under several keys, the translation read last counts.
  const texts = new Map<string, string>();
  for (const source of (await sourcesBelow(assets, { skip: [] })) as string[]) {
    const own = await readTexts(join(dirname(source), `${language}.json`));
    for (const [key, french] of await readTexts(source))
      texts.set(String(french).trim(), String(own.get(key)).trim());
  }
  // Escaping keeps question marks or brackets in a text from acting as pattern signs. Only the
  // beginning is fixed, so a button whose name goes on after the text still matches. A French text
  // that isn't in the map is looked for as it stands.
  return (french) => new RegExp(`^${escapeRegExp(texts.get(french) ?? french)}`);
}

for (const locale of [
  'de-DE',
  'it-IT',
  'es-ES',
  'pt-PT',
  'zh-CN',
  'cs-CZ',
  'nl-NL',
  'hu-HU',
  'pl-PL',
  'sv-SE',
  'tr-TR',
  'ro-RO',
])
  test.describe(`in ${locale}`, () => {
    // "de-DE" gives "de", which names both the dictionary and the pictures.
    const language = locale.slice(0, 2);
    test.use({ locale });

    test('sign-in', async ({ app, page }) => {
      await app.open();
      await page.locator('.in-app-browser[open] button').first().click();
      await app.picture(`notice-${language}`);
      await app.notice.getByRole('button').click();
      await app.picture(`sign-in-${language}`);
      await page.locator('app-login-page button.wide').click();
      await app.signIn(CAMILLE.name);
      // The form has to be gone before the picture of what follows it.
      await expect(app.identity.locator('[name=submit]')).toBeHidden();
      await app.picture(`biometric-offer-${language}`);
    });

    test('main pages', async ({ app }) => {
      await app.enter();
      for (const [name, address] of Object.entries(PAGES)) {
        await app.goTo(address);
        await app.picture(`${name}-${language}`);
      }
    });

    test('a payment and a withdrawal', async ({ app, page }) => {
      // The whole journey with its pictures runs as one test, hence the longer limit.
      test.setTimeout(100_000);
      const say = await readLanguage(language);
      await app.enter();
      await openPayments(app);
      await app.picture(`payments-${language}`);
      await page.locator('app-investment-method').getByRole('button').first().click();
      await expect(plansPage(page)).toBeVisible();
      await placeAmounts(app, PLAN.pee, { [FUND.money]: 137 });
      await app.picture(`payment-plans-${language}`);
      await confirmAmounts(app);
      await choice(page, SAVED_MANDATE).click();
      await app.picture(`payment-mode-${language}`);
      await app.press(say('Continuer'));
      await expect(page.locator('app-voluntary-payment-mode-page')).toBeHidden();
      await app.picture(`payment-recap-${language}`);
      // Pages left behind may still be in the document, so only visible choices count, and the
      // last of them is taken.
      await page.locator('label.choice').filter({ visible: true }).last().click();
      await app.press(say('Valider mon versement'));
      await app.picture(`payment-ending-${language}`);

      await app.goTo('/operations');
      await app.press(say('Retirer mon épargne'));
      await app.press(say('Mon épargne disponible'));
      await app.press(say('Toute mon épargne disponible'));
      // The recap is awaited because the picture would otherwise risk showing the page before it.
      await expect(page.locator('app-redemption-recap-component')).toBeVisible();
      await app.picture(`redemption-recap-${language}`);
    });
  });
