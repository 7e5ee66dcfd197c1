/*
 * Checks the reasons for an early release: the list, the page of one reason with its document, the
 * way to a demand, and a load that fails. Where no button leads to what is tested, the first test
 * reaches into the page through window, to move the page stack and to listen to the event bus.
 */
import { expect, HUGO, test } from '../support';

test('a reason is read with its video and document, and the page leads to a demand', async ({
  app,
  page,
}) => {
  await app.enter();
  await page.evaluate(() => window.pageStack?.forward('/early-release/reason'));
  await expect(page, 'no reason is chosen yet').toHaveURL('/early-release');
  const home = page.locator('app-early-release').filter({ hasText: 'Résidence principale' });
  // The \s before the colon also matches the no-break space of French typography.
  await expect(home).toContainText(/Possible\s:\s*PEE.*Possible\s:\s*\(1\)\s*PER/);
  await expect(page.getByText('(1) Sauf l’épargne issue des versements obligatoires')).toBeVisible();
  await app.isReadable();
  await app.fitsLargeText();

  await home.click();
  await expect(page.locator('app-page-breadcrumb .title')).toHaveText('Résidence principale');
  await expect(page.locator('app-reason-page iframe')).toHaveAttribute('height', '163');
  // The handle keeps the array alive in the page, where the subscription goes on filling it;
  // jsonValue copies it later. Subscribing after the press would miss its traces.
  const traces = await page.evaluateHandle(() => {
    const labels: unknown[] = [];
    window.eventBus?.of('ACTION').subscribe((trace) => labels.push(trace?.analyticsData?.clic?.libelle));
    return labels;
  });
  await app.press(/Attestation sur l’honneur/);
  // One press must give exactly these two labels, in this order.
  expect(await traces.jsonValue()).toEqual([
    expect.stringMatching(/^attestation sur/),
    expect.stringMatching(/^telecharger - attestation sur/),
  ]);

  await app.press(/^Retour$/);
  await app.press('Demander le déblocage');
  await expect(page).toHaveURL(/\/redemption/);
});

test('a failed load can be tried again; no demand is offered without the right', async ({ app, page }) => {
  await app.enter(HUGO);
  const cases = app.api('contribution.earlyReleases');
  // No number of times is given here, so the route has to be mended before the retry.
  await cases.fail();
  await app.goTo('/early-release');
  await expect(page.getByRole('button', { name: 'Réessayer' })).toBeVisible();
  await cases.mend();
  await app.press('Réessayer');
  await expect(page.locator('app-early-release').first()).toBeVisible();
  await expect(page.getByText('Demander le déblocage')).toHaveCount(0);
});
