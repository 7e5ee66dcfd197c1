import { expect as base, type Page } from '@playwright/test';

/** `toHaveURL` also waits until the page that was left has gone: what both have would be found twice. */
export const expect = base.extend({
  async toHaveURL(page: Page, ...expected: Parameters<ReturnType<typeof base<Page>>['toHaveURL']>) {
    if (this.isNot) await base(page).not.toHaveURL(...expected);
    else {
      await base(page).toHaveURL(...expected);
      await page.waitForFunction(
        () =>
          document.querySelectorAll(
            'ion-router-outlet > .ion-page:not(.ion-page-hidden, .ion-page-invisible)',
          ).length < 2,
      );
    }
    return { pass: !this.isNot, message: () => '' };
  },
});
