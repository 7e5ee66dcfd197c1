/*
 * Holds the steps that tests of the retirement plan share, from opening it to answering its
 * dialog. Steps that lead to another page mostly end with a check of the address, so that the
 * caller can go on at once. Opening the plan is the exception, because the page it ends on depends
 * on the employee.
 */
import type { Locator } from '@playwright/test';
import { type App, expect } from '../support';

export const PLAN = '/retirement/planning';

/**
 * One test id can match in several pages that are in the document together. Hidden matches are
 * left out, and the last of the others is taken.
 */
export const shown = ({ page }: App, testId: string): Locator =>
  page.getByTestId(testId).filter({ visible: true }).last();

export async function isAt(app: App, step: string): Promise<void> {
  await expect(app.page).toHaveURL(`${PLAN}/${step}`);
}

/** As the plan's tile does: the entry decides which page opens. */
export async function openPlan({ page }: App): Promise<void> {
  // The function runs in the browser and cannot see PLAN, so the address is handed over as an
  // argument.
  await page.evaluate((address) => window.pageStack?.forward(address), `${PLAN}/intro`);
}

/** From a saved estimate to the page of the current savings. */
export async function setObjective(
  app: App,
  type: 'Un capital' | 'Un revenu régulier',
  amount: string,
): Promise<void> {
  await app.page.getByText(type, { exact: true }).click();
  await shown(app, 'amount-input').fill(amount);
  await app.press('Valider');
  await isAt(app, 'action-plan/invest-savings');
}

export async function toPayments(app: App): Promise<void> {
  await app.press('Continuer');
  await isAt(app, 'action-plan/future-payments');
}

export async function addPayment(
  app: App,
  kind: 'une épargne d’entreprise' | 'un versement régulier',
  amount: string,
): Promise<void> {
  // The kind completes the label of the button, which is why its two values are the words shown on
  // the page. Only the amount is entered, so the frequency stays as the page proposes it.
  await app.press(`Prévoir ${kind}`);
  await isAt(app, 'action-plan/add-investment');
  await shown(app, 'amount-input').fill(amount);
  await app.press('Valider');
  await isAt(app, 'action-plan/future-payments');
}

/**
 * The name also matches as part of a longer label.
 */
export const answerDialog = ({ page }: App, name: string): Promise<void> =>
  page.getByRole('dialog').getByRole('button', { name }).click();
