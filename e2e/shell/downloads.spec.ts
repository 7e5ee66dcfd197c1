/*
 * Follows documents from a download event to the simulated phone, which records the files handed
 * over to it. Responses are faked per address, so the headers alone decide the name and type. An
 * aborted request must end in a notice and hand over nothing.
 */
import { expect, test } from '../support';

/**
 * The expected names are in lower case with underscores for blanks; without a file name in the
 * header it is "document".
 */
const FILES = [
  ['application/pdf', 'inline; filename="Releve 2026.pdf"', 'releve_2026.pdf'],
  ['text/csv; charset=utf-8', 'attachment; filename=Operations.csv', 'operations.csv'],
  ['application/pdf', 'attachment', 'document'],
] as const;

test('documents open in the phone’s viewer under their names', async ({ app, page }) => {
  await app.enter();
  for (const [type, disposition, name] of FILES) {
    const url = `/files/${name}`;
    const headers = { 'Content-Type': type, 'Content-Disposition': disposition };
    await page.route(url, (route) => route.fulfill({ headers }));
    await app.publish('DOWNLOAD_FROM_API', { url });
    const opened = () => page.evaluate(() => window.simulatedPhone?.handedOver.files.at(-1));
    // Only the part before the semicolon is expected: "text/csv; charset=utf-8" arrives as
    // "text/csv".
    await expect.poll(opened).toEqual({ path: name, mimeType: type.split(';')[0] });
  }
  await expect(page.locator('app-page-spinner dialog')).toBeHidden();
});

test('an interrupted download shows a notice and unblocks the page', async ({ app, page }) => {
  await app.enter();
  await page.route('/a-file', (route) => route.abort());
  await app.publish('DOWNLOAD_FROM_API', { url: '/a-file' });
  await expect(app.notice).toContainText('Un imprévu est survenu');
  await app.press('J’ai compris');
  // Changing the tab proves that nothing covers the page any more.
  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');
  expect(await page.evaluate(() => window.simulatedPhone?.handedOver.files)).toEqual([]);
});
