import type { Locator, Page } from '@playwright/test';
import { openPlan } from '../savings/plan-pages';
import type { App } from '../support/app';

/** By the date link of the scheme that a plan holds. */
export async function openSchemes(app: App, plan: string): Promise<void> {
  await openPlan(app, plan);
  await app.press('Modifier ma date d’échéance');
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
