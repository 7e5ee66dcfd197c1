import type { Locator, Page } from '@playwright/test';
import { type App, expect, LUCIE } from '../support';

export const band = (page: Page): Locator => page.locator('app-saving-mobile-header-component');
export const savingCard = (page: Page): Locator => page.locator('app-saving-detail-mobile');
export const centsOf = async (amount: Locator): Promise<number> =>
  Number((await amount.innerText()).replace(/\D/g, ''));

/** Unlike `app.enter()`, it stops at her first sign-in step and leaves her questions to the journey. */
export async function signInAsLucie(app: App): Promise<void> {
  await app.isKnownTo(LUCIE.id);
  await app.open('sensor=none');
  await app.signIn(LUCIE.name);
  await isAtSignInSteps(app.page);
}

const isAtSignInSteps = (page: Page): Promise<void> => expect(page).toHaveURL(/\/profile\//);

/** Not by `app.goTo()`, which waits for an address that home may already have left. */
export async function skipSignInSteps(page: Page): Promise<void> {
  await isAtSignInSteps(page);
  await page.evaluate(() => window.pageStack?.root('/saving'));
}

/** From Camille's first account. */
export async function changeToSecondAccount(app: App): Promise<void> {
  await app.press('Changer de compte');
  await app.identity.getByRole('button', { name: /2210-/ }).click();
  await expect.poll(() => app.api('saving.products').requests.at(-1)?.url()).toContain('/2210-');
  await expect(savingCard(app.page).getByRole('navigation')).toBeVisible();
}
