/*
 * Gives the tests of the employer contribution their locators and the step from the home card to
 * the page. A locator looks for its element only when it is used, so it can be built before that
 * page is open.
 */
import type { Locator } from '@playwright/test';
import { type App, expect } from '../support';

export const CONTRIBUTION = '/employer-contribution';

export const homeCardOf = ({ page }: App): Locator =>
  page.locator('app-employer-contribution-overview-card-component');
export const contributionOf = ({ page }: App): Locator => page.locator('app-employer-contribution-page');
export const blocksOf = ({ page }: App): Locator =>
  page.locator('app-employer-contribution-detail-component');
export const rulesOf = ({ page }: App): Locator => page.locator('app-employer-contribution-rules-page');

/**
 * Must start on the home page. It waits for the address only, so callers still have to wait for
 * the content.
 */
export async function openContribution(app: App): Promise<void> {
  await homeCardOf(app).click();
  await expect(app.page).toHaveURL(CONTRIBUTION);
}
