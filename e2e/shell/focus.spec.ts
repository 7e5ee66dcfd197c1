/*
 * Checks that people who use a keyboard, a screen reader, large text or a mouse can follow the
 * app. The tests act through real keys, mouse moves and window sizes, then look at the focus, the
 * title and the measured layout. Where something moves or settles, they sample it frame by frame
 * or poll until it has the expected value.
 */
import { amountField, FUND, openFunds, openPayments, PLAN, startOneTime } from '../payments/amounts';
import { expect, test } from '../support';

test('the sign-in form comes with its title and the focus in the user name', async ({ app, page }) => {
  await app.open('sensor=none');
  await expect(app.identity.getByLabel('Identifiant')).toBeFocused();
  await expect(page.locator('.in-app-browser .title')).toContainText('Velmora');
  await page.keyboard.type('camille');
  await expect(app.identity.getByLabel('Identifiant')).toHaveValue('camille');
});

test('each page that opens is announced by the focus and the window’s title', async ({ app, page }) => {
  await app.enter();
  await app.press('Fonds');
  await expect(app.heading('Fonds')).toBeFocused();
  await expect(page).toHaveTitle('Fonds – Velmora');

  await app.press('Plus');
  await app.press('À propos');
  await expect(app.heading('À propos')).toBeFocused();
  await expect(page).toHaveTitle('À propos – Velmora');

  await app.goTo('/saving');
  // The anchors demand the whole heading, so a longer one that merely contains these words doesn't
  // match.
  await expect(app.heading(/^Mon épargne$/)).toBeFocused();
  await expect(page).toHaveTitle('Velmora');
});

test('of two pages that pass each other, only one can be read or found', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/profile');
  // Counts the pages not hidden from assistive technology in each drawn frame for 1.5 seconds
  // while another page opens. The set keeps the distinct counts, so [1] means that no sampled
  // frame had none or two.
  const readable = await page.evaluate(async () => {
    const counts = new Set<number>();
    const count = () => {
      counts.add(document.querySelectorAll('ion-router-outlet > :not([aria-hidden])').length);
    };
    const end = performance.now() + 1_500;
    window.pageStack?.forward('/about');
    while (performance.now() < end) {
      await new Promise(requestAnimationFrame);
      count();
    }
    return [...counts];
  });
  expect(readable).toEqual([1]);
});

test('Tab goes round the side menu, and Escape returns to its button', async ({ app, page }) => {
  await app.enter();
  const more = page.getByRole('navigation').getByRole('button', { name: 'Plus' });
  const logOut = page.getByRole('button', { name: 'Se déconnecter' });
  await more.press('Enter');
  const first = page.getByRole('button', { name: 'Fermer le menu' });
  await expect(first).toBeFocused();
  // From the first button of the menu, going backwards must wrap round to the last, and Tab from
  // there to the first again.
  await page.keyboard.press('Shift+Tab');
  await expect(logOut).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(first).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(more).toBeFocused();
});

test('the tabs’ labels double with the text size and stay whole', async ({ app, page }) => {
  await app.enter();
  const tab = page.getByRole('navigation').getByRole('button', { name: 'Opérations' });
  const measure = () =>
    tab.evaluate((button) => ({
      size: parseFloat(getComputedStyle(button).fontSize),
      isCut: button.scrollWidth > button.clientWidth,
    }));
  // The size is taken before the style is added, as the later one is compared with it: a label of
  // 11 px must reach 22 px.
  const { size } = await measure();
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  // A label is cut when its content is wider than its button.
  await expect.poll(measure).toEqual({ size: size * 2, isCut: false });
});

test('the slides of the tour follow a mouse', async ({ app, page }) => {
  await app.enter();
  await app.goTo('/onboarding');
  const slider = page.locator('app-onboarding-page main');
  await slider.hover();
  // Starting at slide 0, a drag of 100 px to the left leads to slide 1, one of 10 px is too short
  // and stays there, the next leads to 2, and a drag to the right returns to 1. The rows depend on
  // each other, so their order matters.
  for (const [from, to, slide] of [
    [300, 200, 1],
    [300, 290, 1],
    [300, 200, 2],
    [100, 200, 1],
  ] as const) {
    await page.mouse.move(from, 300);
    await page.mouse.down();
    await page.mouse.move(to, 300, { steps: 4 });
    // However long the slide is held, the journey must not take it for a page that is too wide.
    expect((await page.evaluate(() => window.findBlemishes?.())) ?? []).toEqual([]);
    await page.mouse.up();
    // The scroll position in units of the slider's width is a whole number only once a slide has
    // come to rest: at a width of 390, 195 gives 0.5 and 390 gives 1.
    await expect.poll(() => slider.evaluate((main) => main.scrollLeft / main.clientWidth)).toBe(slide);
  }
});

test('the field in which somebody types stays in sight when the keyboard opens or the phone is turned', async ({
  app,
  page,
}) => {
  await app.enter();
  await openPayments(app);
  await startOneTime(app);
  await openFunds(app, PLAN.pee);
  const field = amountField(page, FUND.balance);
  await field.fill('200');
  // The field keeps its focus while the window shrinks in height, in width, and to a low landscape
  // shape. A ratio of 1 demands that the whole field is visible.
  for (const [width, height] of [
    [390, 480],
    [320, 300],
    [844, 184],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect(field, `at ${width} × ${height}`).toBeInViewport({ ratio: 1 });
  }
});
