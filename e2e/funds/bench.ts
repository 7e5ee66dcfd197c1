/*
 * Measures what the sheet of a fund costs: the further script it loads, and its longest task over
 * ten years of values. Both benches share the visit to the funds, which ends before the measured
 * callback begins, so the cost of the list is not counted.
 */
import { benchSize, benchTime, longestTaskOf, weighFurtherScripts } from '../support/measures';
import type { App } from '../support';
import { Sheet } from './sheet';

/** Valued daily for more than ten years. */
const OLD_FUND = 'Quillane Actions Monde';

async function visitFunds(app: App): Promise<Sheet> {
  await app.enter();
  await app.goTo('/funds');
  await app.page.getByRole('group', { name: OLD_FUND }).waitFor();
  return new Sheet(app);
}

benchSize('further script for a fund’s sheet', { goal: 60 }, async (app) => {
  const sheet = await visitFunds(app);
  return weighFurtherScripts(app.page, async () => {
    await sheet.open(OLD_FUND);
    // The chart is awaited inside the callback, so that scripts arriving for it are still weighed.
    await sheet.chart.waitFor();
  });
});

benchTime('longest task of a sheet over ten years of values', { goal: 100 }, async (app) => {
  const sheet = await visitFunds(app);
  return longestTaskOf(app.page, async () => {
    await sheet.open(OLD_FUND);
    // From the first day of 2016 to the last of 2025, which makes ten full years.
    await sheet.chooseRange('01/01/2016', '31/12/2025');
    // The chip is the sign that the range has been applied; the measure must not end before it.
    await sheet.dialog.locator('app-removable-chip').waitFor();
  });
});
