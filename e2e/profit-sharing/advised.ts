import type { Locator } from '@playwright/test';
import { expect } from '../support';
import type { App } from '../support/app';
import { continueOn, placementPage } from './placement';

/** One of the pages of the advised placement, by the end of its selector. */
export const advicePage = (
  { page }: App,
  name: 'onboarding' | 'summary' | 'project' | 'presenting-advice' | 'consent-and-sign',
): Locator => page.locator(`app-bo-response-advice-${name}-page`);

export const adviceAmount = ({ page }: App): Locator =>
  page.getByRole('textbox', { name: 'Votre placement' });

/** From the placement page to the summary, for an employee with a profile. */
export async function askAdvice(app: App, plan: RegExp): Promise<void> {
  await placementPage(app).getByRole('button', { name: plan }).first().click();
  await app.press('Obtenir un conseil');
  await continueOn(advicePage(app, 'onboarding')).click();
}

export async function placeAdvised(app: App, amount: string): Promise<void> {
  await adviceAmount(app).fill(amount);
  await app.page.getByTestId('with-advice-button').dblclick();
  await expect(advicePage(app, 'presenting-advice')).toHaveCount(0);
}

export async function consent(app: App, text: string): Promise<void> {
  await advicePage(app, 'consent-and-sign').locator('label').filter({ hasText: text }).click();
}
