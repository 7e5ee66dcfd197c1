/*
 * Compares the traces that the app leaves with what it may send. View tags are read from the
 * simulated phone inside the page, navigation logs from the keeper's journal. Both are polled,
 * because traces can arrive after the page they belong to is shown. The tests check their order,
 * that personal details are absent, and that consent is respected.
 */
import type { UserData } from '@core/models/employee';
import { CAMILLE, expect, test, type App } from '../support';

/**
 * Without a simulated phone, or before it exists, the list is empty, so polling can start early.
 */
const readTags = (app: App): Promise<{ kind: string; record: unknown }[]> =>
  app.page.evaluate(() => window.simulatedPhone?.handedOver.tags ?? []);

const readViews = async (app: App): Promise<unknown[]> =>
  (await readTags(app))
    .filter(({ kind }) => kind === 'view')
    .map(({ record }) => (record as Record<string, unknown>)['page.pageName']);

const readNavigationLogs = async (app: App): Promise<unknown[]> => {
  const answer = await app.page.request.get('/__keeper/journal');
  return ((await answer.json()) as { route: string; body?: unknown }[])
    .filter(({ route }) => route === 'log.navigationLogs')
    .map(({ body }) => body);
};

test('the sign-in pages send view traces without identifying the employee', async ({ app, page }) => {
  // The wait begins before the app opens, so the answer can't be missed; it is awaited further
  // down. The pattern asks for an address that ends in digits and hyphens, which leaves out the
  // routes below an employee.
  const record = page.waitForResponse(/\/employees\/[\d-]+$/).then((answer) => answer.json());
  await app.open();
  await app.signIn('camille');
  await app.press('Plus tard');
  await app.press('Étape 4 sur 4');
  await app.press('Voir mon épargne');
  await app.press('Fonds');
  await expect(page).toHaveURL('/funds');

  await expect
    .poll(() => readViews(app))
    .toEqual([
      '03_authentification',
      'onboarding etape 1',
      'onboarding etape 4',
      'votre epargne',
      'tous les fonds',
    ]);
  // No log is posted until more than two pages have been shown, so none for the tour.
  await expect
    .poll(() => readNavigationLogs(app))
    .toEqual(['DASHBOARD', 'MENU_FONDS', 'FONDS_SYNTH'].map((featureCode) => ({ featureCode })));

  const { lastName, birthDate, emails = [], phones = [], address } = (await record) as UserData;
  const contacts = [...emails, ...phones].map(({ value }) => value);
  // Missing details are dropped, since an absent value can't be searched for.
  const personal = [lastName, birthDate, ...contacts, ...(address?.lines ?? [])].filter(Boolean);
  // Guards the loop below, which would prove nothing if the record held hardly any details.
  expect(personal.length).toBeGreaterThan(3);
  // Both sides are put in lower case, so a name is found however it is written.
  const sent = JSON.stringify(await readTags(app)).toLowerCase();
  for (const detail of personal) expect(sent).not.toContain(detail?.toLowerCase());
});

test('a tap on the saver guide’s video is logged, although it goes into the player’s frame', async ({
  app,
  page,
}) => {
  await app.enter();
  await app.goTo('/help/documentation');
  // The click lands in the frame's own document, where the app's page receives no click event.
  await page.locator('app-saver-guide-component iframe').click();
  await expect.poll(() => readNavigationLogs(app)).toContainEqual({ featureCode: 'EP_GP_DOC_GUIDE_VIDEO' });
});

// Each row becomes a test of its own: the word for its title, the refused permission for the
// phone, and the views expected.
for (const [answer, refused, views] of [
  ['agrees', '', ['03_authentification', 'votre epargne']],
  ['refuses', 'tracking', []],
] as const)
  test(`an iPhone whose owner ${answer} sends only the traces they consented to`, async ({ app }) => {
    await app.enter(CAMILLE, `phone=ios&sensor=none&refused=${refused}`);
    await expect.poll(() => readViews(app)).toEqual(views);
  });
