/*
 * Checks how the area chart answers a mouse, one finger, two fingers and a tap near a mark.
 * Positions are given as shares of the plot's width, and the zoom is read as the span between the
 * ARIA bounds of the slider.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from '../support';
import { openFamily } from '../support/gallery';

/**
 * A plot at x 100 with a width of 400 and a share of 0.6 gives x 340, at half its height.
 */
async function at(plot: Locator, share: number): Promise<{ x: number; y: number }> {
  const { x = 0, y = 0, width = 0, height = 0 } = (await plot.boundingBox()) ?? {};
  return { x: x + width * share, y: y + height / 2 };
}
const daysInView = async (plot: Locator): Promise<number> =>
  Number(await plot.getAttribute('aria-valuemax')) - Number(await plot.getAttribute('aria-valuemin'));

test.beforeEach(({ page }) => openFamily(page, 'area-chart'));

test('a mouse drag zooms in, and a button shows the whole period again', async ({ page }) => {
  const plot = page.getByRole('slider', { name: 'Valeur de part' });
  const [from, to] = [await at(plot, 0.5), await at(plot, 0.6)];
  await page.mouse.move(from.x, from.y);
  await expect(page.locator('.tooltip')).toContainText('2021');
  await page.mouse.down();
  await page.mouse.move(to.x, to.y);
  await page.mouse.up();
  // The drag covers a tenth of 3652 days, about 365. A precision of -2 allows a difference of less
  // than 50 days, which leaves room for rounding to pixels.
  await expect.poll(() => daysInView(plot)).toBeCloseTo(365, -2);
  await page.getByRole('button', { name: 'Voir toute la période' }).click();
  await expect.poll(() => daysInView(plot)).toBe(3652);
  await expect(plot).toBeFocused();
});

test('one finger reads a value, two fingers zoom', async ({ page, context }) => {
  const plot = page.getByRole('slider', { name: 'Valeur de part' });
  const screen = await context.newCDPSession(page);
  // Called without shares it sends no points, as touchEnd requires.
  const touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', ...shares: number[]) => {
    const touchPoints = await Promise.all(shares.map((share) => at(plot, share)));
    await screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  };
  await touch('touchStart', 0.1);
  await touch('touchMove', 0.5);
  await touch('touchEnd');
  await expect(page.locator('.tooltip')).toContainText('2021');
  expect(await daysInView(plot)).toBe(3652);

  await touch('touchStart', 0.4, 0.6);
  await touch('touchMove', 0.1, 0.9);
  await touch('touchEnd');
  // The fingers spread from 0.2 of the width to 0.8, four times as far, so a quarter of the days
  // stays in view: 913, give or take 50.
  await expect.poll(() => daysInView(plot)).toBeCloseTo(3652 / 4, -2);
});

test('a tap selects a mark only when it is near', async ({ page }) => {
  const chart = page.locator('app-gallery-state', { hasText: 'marked points' });
  await chart.getByRole('slider').click();
  await expect(chart.locator('.tooltip')).toBeVisible();
  await expect(chart).toContainText('selected: none');
  const mark = await at(chart.locator('.mark').last(), 0.5);
  // Eight pixels off in both directions is about 11 from the mark, which still counts as near.
  await page.mouse.click(mark.x + 8, mark.y + 8);
  await expect(chart).toContainText('selected: Versement');
});
