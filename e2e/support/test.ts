import { expect, test as base } from '@playwright/test';
import { App } from './app';
import { PAGES_CHANGING } from './expect';

/** Every test has its own world on the keeper, and fails on an uncaught error or a blemish on any page. */
export const test = base.extend<{ app: App }>({
  app: [
    async ({ page, context, baseURL }, use, { testId, retry, repeatEachIndex }) => {
      // Without animations every page is there at once.
      await page.emulateMedia({ reducedMotion: 'reduce' });
      const world = `${testId}-${retry}-${repeatEachIndex}`;
      await context.addCookies([{ name: 'keeper-world', value: world, url: baseURL }]);
      const errors: string[] = [];
      page.on('pageerror', (error) => errors.push(error.message));
      // A page shows nothing in the place of a missing text, and local builds say so here.
      page.on('console', (line) => line.text().startsWith('No text for') && errors.push(line.text()));
      // Every action and every repeated check waits until this has gone.
      await page.addLocatorHandler(page.locator(PAGES_CHANGING), () => Promise.resolve());
      const app = new App(page);
      await app.blemishes.watch();

      await use(app);

      await app.blemishes.inspect();
      expect([...errors, ...app.blemishes.found], 'uncaught errors and blemishes').toEqual([]);
    },
    { auto: true },
  ],
});
