/*
 * Checks that opening the camera makes the page transparent, and that Escape or an answered notice
 * brings the page back. The camera is asked for by an event, and the class on the body tells
 * whether it is open.
 */
import { expect, test } from '../support';

test('the page lets the camera’s picture through, and covers it again afterwards', async ({ app, page }) => {
  const TRANSPARENT = 'rgba(0, 0, 0, 0)';
  await app.enter();
  await app.publish('TAKE_PICTURE_REQUIRED', 'an upload zone');
  await expect(page.locator('body')).toHaveClass(/camera-open/);
  // One opaque layer would be enough to hide the picture, so each of the nested ones is checked.
  for (const layer of ['html', 'body', 'ion-app', 'app-root'])
    await expect(page.locator(layer)).toHaveCSS('background-color', TRANSPARENT);

  await expect(page.locator('app-page-camera-pj-component dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.locator('body')).not.toHaveCSS('background-color', TRANSPARENT);
});

test('a notice that comes while the camera is open can be answered', async ({ app, page }) => {
  await app.enter();
  await app.publish('TAKE_PICTURE_REQUIRED', 'an upload zone');
  // Waiting for the focus makes sure that the notice comes to a camera already open.
  await expect(page.locator('app-page-camera-pj-component dialog')).toBeFocused();
  await app.publish('HTTP_UNAUTHORIZED');
  await app.notice.getByRole('button', { name: 'J’ai compris' }).click();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  await expect(page.locator('body')).not.toHaveClass(/camera-open/);
});
