/*
 * Holds the steps that tests of the retirement tab share, among them the filling of the notice
 * with two small documents made in memory.
 */
import { expect } from '../support';
import type { App } from '../support/app';

const proof = (name: string) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.from('%PDF-1.4 proof'),
});

export async function openTile(app: App, name: string): Promise<void> {
  await app.press('Retraite');
  await app.press(name);
}

/** On the notice form: a date and two documents. */
export async function fillNotice({ page }: App): Promise<void> {
  await page.getByRole('textbox', { name: 'Date de départ' }).fill('01/03/2024');
  // Both files go in one call, because a second call would replace the first selection. One name
  // ends in capitals, so the form must accept either spelling.
  await page.locator('input[type=file]').setInputFiles([proof('notification.pdf'), proof('titre.PDF')]);
  await expect(page.getByRole('button', { name: 'Supprimer titre.PDF' })).toBeVisible();
}

/**
 * Calls on the result act inside the frame. It is looked up at each use, so it can be created
 * before the frame exists.
 */
export const partnerForm = ({ page }: App) => page.getByTestId('pensevia-iframe').contentFrame();
