import { test } from '../support';

const routes = ['/loginBiometricPrompt', '/onboarding', '/saving'];

const SIZES = [
  { width: 390, height: 844 },
  { width: 768, height: 1024 },
];

for (const viewport of SIZES)
  test(`every page at ${viewport.width}`, async ({ app, page }) => {
    test.setTimeout(15_000 + routes.length * 5_000);
    const take = async (name: string): Promise<void> => {
      await page.waitForLoadState('networkidle');
      await page.screenshot({ path: `pictures/${name}-${viewport.width}.png`, animations: 'disabled' });
    };
    await page.setViewportSize(viewport);
    await app.open();
    await app.press('Fermer');
    await take('notice');
    await app.press('J’ai compris');
    await take('login');

    await app.enter();
    for (const route of routes) {
      await app.goTo(route);
      await take(route.slice(1).replaceAll('/', '-'));
    }
  });
