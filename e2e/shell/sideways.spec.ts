/*
 * Turns the viewport on its side, gives it safe-area insets left and right, and looks for buttons,
 * links, headings and amounts that reach into them. The measuring runs inside the page, so the
 * width of the covered strip is passed in as an argument. A second part measures the side menu's
 * close button the same way.
 */
import { expect, test } from '../support';

test('on a phone on its side, nothing lies under the notch or the system’s buttons', async ({
  app,
  page,
}) => {
  const COVERED = 48;
  const findCovered = (): Promise<string[]> =>
    page.evaluate(
      (covered) =>
        Array.from(document.querySelectorAll<HTMLElement>('button, a, h2, .amount'))
          .filter((element) => element.checkVisibility() && !element.closest('.ion-page-hidden, [inert]'))
          .filter((element) => {
            // With a width of 740 and 48 covered on either side, an element has to lie between 48
            // and 692. Elements without a width are skipped.
            const { left, right, width } = element.getBoundingClientRect();
            return width && (left < covered || right > innerWidth - covered);
          })
          .map(({ textContent }) => textContent.trim()),
      COVERED,
    );
  await page.setViewportSize({ width: 740, height: 360 });
  const tools = await page.context().newCDPSession(page);
  const insets = { top: 0, left: COVERED, bottom: 0, right: COVERED };
  await tools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  await app.enter();
  await app.goTo('/operations/investments/home');
  await expect(app.heading('Verser une fois')).toBeVisible();
  // Polling gives the layout time to settle; on failure the list shows the texts of the elements
  // that are covered.
  await expect.poll(findCovered).toEqual([]);

  await app.goTo('/operations');
  await app.press('Plus');
  await expect(page.getByRole('button', { name: 'Fermer le menu' })).toBeFocused();
  const { x = 0, width = 0 } =
    (await page.getByRole('button', { name: 'Fermer le menu' }).boundingBox()) ?? {};
  expect(x + width).toBeLessThanOrEqual(740 - COVERED);
});
