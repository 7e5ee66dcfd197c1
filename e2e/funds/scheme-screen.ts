import type { Locator, Page } from '@playwright/test';
import type { App } from '../support/app';

/** Opens the scheme screen of a plan, by its displayed code. */
export async function openSchemes(app: App, plan: 'PEE' | 'PEI' | 'PERCO' | 'PERO'): Promise<void> {
  const product = { code: plan, isInsurance: plan === 'PERO' };
  await app.page.evaluate((product) => window.selectSchemeProduct?.(product), product);
  await app.goTo('/saving/directed-scheme');
}

export const modeRadio = (page: Page, name: string): Locator => page.getByRole('radio', { name });

/** The inputs lie hidden under their drawn marks. */
export const chooseMode = (page: Page, name: string) =>
  page.locator('label', { has: modeRadio(page, name) }).click();

export async function acceptConditions(page: Page): Promise<void> {
  const boxes = page.locator('app-directed-scheme-update-conditions-form-component label');
  await boxes.first().waitFor();
  for (const box of await boxes.all()) await box.click();
}

export const typeRetirementDate = (within: Page | Locator, date: string) =>
  within.getByRole('textbox', { name: 'Date de départ à la retraite' }).fill(date);
