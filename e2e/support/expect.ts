import { expect as base, type Page } from '@playwright/test';

/** There while one page follows another: what both have would be found twice. */
export const PAGES_CHANGING =
  'ion-router-outlet:has(> .ion-page:not(.ion-page-hidden) ~ .ion-page:not(.ion-page-hidden))';

/** `toHaveURL` also waits until the page that was left has gone. */
export const expect = base.extend({
  async toHaveURL(page: Page, ...expected: Parameters<ReturnType<typeof base<Page>>['toHaveURL']>) {
    if (this.isNot) await base(page).not.toHaveURL(...expected);
    else {
      await base(page).toHaveURL(...expected);
      // Ionic begins with the change in the frame after the address.
      await page.evaluate(() => new Promise(requestAnimationFrame));
      await page.locator(PAGES_CHANGING).waitFor({ state: 'detached' });
    }
    return { pass: !this.isNot, message: () => '' };
  },
});
