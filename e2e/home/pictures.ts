/*
 * Brings home and the plans behind it into the states worth a picture: four employees with
 * savings, one without, loading, failure and consent. Each test waits for something visible that
 * belongs to the state before it calls app.picture, except for loading, where the held answer
 * keeps the page as it is.
 */
import { CAMILLE, expect, HUGO, INES, LUCIE, NOE, test } from '../support';
import { band, savingCard, signInAsLucie, skipSignInSteps } from './steps';

for (const employee of [CAMILLE, INES, HUGO, LUCIE])
  test(`home and plans of ${employee.firstName}`, async ({ app, page }) => {
    await app.enter(employee);
    const links = savingCard(page).getByRole('navigation').getByRole('button');
    await expect(links.first()).toBeVisible();
    await app.picture(`home-${employee.name}`);
    // Ines is pictured on her last plan, the others on their first.
    await (employee === INES ? links.last() : links.first()).click();
    await expect(page.locator('app-saving-investments-mobile')).toBeVisible();
    await app.picture(`plans-${employee.name}`);
  });

test('no savings', async ({ app }) => {
  await app.enter(NOE);
  await expect(app.heading('Votre épargne apparaîtra ici')).toBeVisible();
  await app.picture('home-empty');
  await app.goTo('/saving/origin/error/error.page.not-available');
  await expect(app.heading('Page indisponible')).toBeVisible();
  await app.picture('error');
});

test('loading and failed', async ({ app, page }) => {
  await app.api('saving.products').fail();
  // Failing and holding combine: the answer stays back while loading is pictured, and the release
  // then lets the failure through for the second picture.
  const products = await app.api('saving.products').hold();
  await app.enter();
  await app.picture('home-loading');
  products.release();
  await expect(band(page).getByRole('alert')).toBeVisible();
  await app.picture('home-failed');
});

test('consent', async ({ app, page }) => {
  await signInAsLucie(app);
  await skipSignInSteps(page);
  await expect(app.notice).toBeVisible();
  await app.picture('consent');
});
