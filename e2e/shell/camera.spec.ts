import { expect, test } from '../support';

test('the page lets the camera’s picture through, and covers it again afterwards', async ({ app, page }) => {
  const TRANSPARENT = 'rgba(0, 0, 0, 0)';
  await app.enter();
  await app.publish('TAKE_PICTURE_REQUIRED', 'an upload zone');
  await expect(page.locator('body')).toHaveClass(/camera-open/);
  for (const layer of ['html', 'body', 'ion-app', 'app-root'])
    await expect(page.locator(layer)).toHaveCSS('background-color', TRANSPARENT);

  await expect(page.locator('app-page-camera-pj-component dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.locator('body')).not.toHaveCSS('background-color', TRANSPARENT);
});
