import { expect, test as base } from '@playwright/test';
import { App } from './app';

/** Every test has its own world on the keeper, and fails on an error that nobody expected. */
export const test = base.extend<{ app: App }>({
  app: async ({ page, context, baseURL }, use, { testId, retry }) => {
    // As for people whom movement makes ill: every page is there at once.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await context.addCookies([{ name: 'keeper-world', value: `${testId}-${retry}`, url: baseURL }]);
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(error.message));
    await use(new App(page));
    expect(faults).toEqual([]);
  },
});
