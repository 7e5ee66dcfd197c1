/*
 * Ends sessions in different ways (expiry, a refused request, a logout online, offline or with a
 * failing logout page, a reload) and checks that the employee has to sign in again. Several tests
 * also look for a euro sign, which stands for private amounts left in the page. The last test goes
 * further: it signs in two employees in turn and searches the page, the browser's storage and the
 * heap for traces of the first.
 */
import type { Page } from '@playwright/test';
import { CAMILLE, expect, HUGO, test } from '../support';

test('an expired session ends on the sign-in, with nothing private behind it', async ({ app, page }) => {
  // The clock has to be replaced before the app starts, so that the timers it sets are the ones
  // that jump two hours below.
  await page.clock.install();
  await app.enter();
  await app.hasFinishedLoading();
  await page.clock.fastForward('02:00:00');
  await expect(app.notice).toContainText('Votre session est terminée');
  await app.isReadable();
  await app.press('J’ai compris');

  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  await expect(page.getByText('€')).toHaveCount(0);
  // Going back must not restore the page that was left: the address stays on the login and no
  // amount returns.
  await page.goBack();
  await expect(page).toHaveURL('/login');
  await expect(page.getByText('€')).toHaveCount(0);
});

test('a session that ends during the sign-in leads to one new sign-in, not two', async ({ app, page }) => {
  await app.isKnownTo(CAMILLE.id);
  // With `times: 1` the fault hits the first sign-in and leaves the second one alone.
  await app.setKeeper({ faults: [{ route: 'employee.authorization', status: 401, times: 1 }] });
  let tokens = 0;
  // `Number` turns a match into 1 and anything else into 0, so the sum counts the token requests.
  page.on('request', (request) => (tokens += Number(request.url().endsWith('/oauth/token'))));
  await app.open();
  await app.signIn('camille');
  await expect(app.notice).toContainText('Votre session est terminée');
  await app.press('J’ai compris');
  await app.signIn('camille');
  await app.isAtHomeOf(CAMILLE);
  // One token request for the sign-in that was cut short and one for its repetition; a third would
  // mean that the app had started a sign-in of its own.
  expect(tokens).toBe(2);
});

test('an open dialog does not hold up a logout', async ({ app, page }) => {
  await app.enter();
  await app.takePhoto();
  await expect(app.heading('Confirmer la photo')).toBeVisible();
  await app.isReadable();

  await app.publish('HTTP_UNAUTHORIZED');
  await app.isReadable();
  // The button is looked up inside the notice because the photo dialog is still open at this
  // point.
  await app.notice.getByRole('button', { name: 'J’ai compris' }).click();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  await expect(page.getByText('€')).toHaveCount(0);
  // The overlay container itself has to be gone, not just hidden, so no dialog survives the
  // logout.
  await expect(page.locator('.cdk-overlay-container')).toHaveCount(0);
});

test('an error that comes with an expired session does not hide the way back', async ({ app, page }) => {
  await app.enter();
  await app.hasFinishedLoading();
  // The tokens expire just before the logout, so requests sent from here on can be refused while
  // the app is already leaving.
  await app.tellKeeper('expire-tokens');
  await app.logOut();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  await expect(page.getByText('€')).toHaveCount(0);
});

test('after an offline logout the password is still required', async ({ app, context }) => {
  await app.enter();
  await app.hasFinishedLoading();
  await context.setOffline(true);
  await app.logOut();
  await expect(app.notice).toContainText('pas connecté à Internet');
  // The network returns before the notice is dismissed, because the form that follows has to load.
  // That it asks for the identifier shows that the earlier session wasn't resumed.
  await context.setOffline(false);
  await app.press('J’ai compris');
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
});

test('a reload signs the employee out', async ({ app, page }) => {
  await app.enter();
  await page.reload();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
});

test('a logout page that answers with an error lets nobody back in', async ({ app, page }) => {
  await app.enter();
  await page.route('**/auth/logout', (route) =>
    route.fulfill({ status: 503, contentType: 'text/html', body: '<h1>Service Unavailable</h1>' }),
  );
  await app.logOut();
  await expect(app.notice).toContainText('La connexion n’a pas abouti');
  await expect(page).toHaveURL('/login');

  // The real logout page is reachable again from here. The form must still appear, although the
  // first logout got a 503.
  await page.unrouteAll();
  await app.press('J’ai compris');
  await app.press('Se connecter avec mon mot de passe');
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
});

/** Everything that the page still holds, as text. */
const readMemory = async (page: Page): Promise<string> => {
  const tools = await page.context().newCDPSession(page);
  const parts: string[] = [];
  // The snapshot arrives in chunks, as events sent while the command runs, so the listener has to
  // be in place before it.
  tools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => parts.push(chunk));
  await tools.send('HeapProfiler.takeHeapSnapshot');
  return parts.join('');
};

test('after a logout nothing is left for the next employee', async ({ app, page, context }) => {
  // The memory's snapshot takes long beside other journeys.
  test.slow();
  await app.isKnownTo(CAMILLE.id, HUGO.id);
  await app.open();
  await app.signIn('camille');
  await app.isAtHomeOf(CAMILLE);
  const total = app.heading(/€/).first();
  // The text is read before the logout because `total` is a locator: it is looked up anew at each
  // use and later finds the next employee's amount.
  const camillesTotal = await total.innerText();
  await app.logOut();

  await app.signIn('hugo');
  await app.isAtHomeOf(HUGO);
  await expect(total).toBeVisible();
  await expect(page.getByText(camillesTotal)).toHaveCount(0);
  const { origins } = await context.storageState();
  const kept = origins.flatMap(({ localStorage }) => localStorage);
  // Playwright's storage state covers local storage but not session storage, which is therefore
  // read in the page.
  const session = await page.evaluate(() => Object.entries(sessionStorage));
  const traces = JSON.stringify([kept.filter(({ name }) => name !== 'ngx_onBoardingDone'), session]);
  expect(traces).not.toContain(CAMILLE.id);
  // A vault that was never written counts as empty, like one that holds an empty object.
  expect(kept.find(({ name }) => name === 'simulated-phone.vault')?.value ?? '{}').toBe('{}');
  const memory = await readMemory(page);
  const lastNames = ['Delmas', 'Laurent'].filter((name) => memory.includes(name));
  // One name must be found and the other must not. The hit proves that the snapshot really holds
  // the page's data; an empty snapshot would fail here too.
  expect(lastNames, 'in memory').toEqual(['Delmas']);
});
