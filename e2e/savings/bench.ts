/*
 * Measures the longest task of two savings pages for a saver with heavy data, each against a goal
 * of 100. Signing in and waiting for a quiet network come before the measured callback, so that
 * the work of home is not counted.
 */
import type { App } from '../support/app';
import { benchTime, longestTaskOf } from '../support/measures';
import { chooseUnit, openPlan } from './plan-pages';

const HEAVY_PLAN = 'PEE/1204-101';

async function enterHeavy(app: App): Promise<void> {
  await app.tellKeeper('heavy-saver');
  await app.enter();
  await app.page.waitForLoadState('networkidle');
}

benchTime('heavy saver: longest task, the list of plans', { goal: 100 }, async (app) => {
  await enterHeavy(app);
  return longestTaskOf(app.page, async () => {
    await app.goTo('/saving/detail/company');
    await app.page.getByText('Plan d’épargne 12').waitFor();
  });
});

benchTime('heavy saver: longest task, a plan of 40 funds', { goal: 100 }, async (app) => {
  await enterHeavy(app);
  return longestTaskOf(app.page, async () => {
    // Opening the plan and switching its unit share one measure, so the longer of the two sets the
    // result.
    await openPlan(app, HEAVY_PLAN);
    await chooseUnit(app.page, 'Parts');
  });
});
