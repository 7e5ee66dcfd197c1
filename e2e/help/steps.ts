/*
 * Finds the requests and the answer field for the help tests, and carries out the steps they
 * share. Opening a request or choosing an option returns once the screen has followed, while
 * picking a file leaves that check to the caller.
 */
import { expect, type Locator } from '@playwright/test';
import type { App } from '../support/app';

export const requestsOf = ({ page }: App): Locator => page.getByRole('radio');
export const answerField = ({ page }: App): Locator => page.getByRole('textbox', { name: 'Votre message' });

/**
 * The text must fit a single request, as a click on several matches fails.
 */
export async function openRequest(app: App, text: string | RegExp): Promise<void> {
  await requestsOf(app).filter({ hasText: text }).click();
  await expect(app.page.getByRole('log')).toBeVisible();
}

export async function choose(app: App, field: RegExp, option: string): Promise<void> {
  await app.press(field);
  await app.page.getByRole('dialog').getByRole('button', { name: option }).click();
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

/**
 * The content is zero bytes under one neutral type, so cases differ only by name and size.
 */
export const pickFile = ({ page }: App, name: string, size = 100): Promise<void> =>
  page
    .locator('app-help-messages-detail-page input[type=file]')
    .setInputFiles({ name, mimeType: 'application/octet-stream', buffer: Buffer.alloc(size) });

export const openedFiles = ({ page }: App): Promise<string[] | undefined> =>
  page.evaluate(() => window.simulatedPhone?.handedOver.files.map(({ path }) => path));

/** Closes the notice that is on screen. */
export async function acknowledge(app: App, text: string | RegExp): Promise<void> {
  await expect(app.notice).toContainText(text);
  await app.notice.getByRole('button').click();
}
