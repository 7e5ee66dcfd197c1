/*
 * Drives the controls over HTTP, as the page and other tests do, with a new keeper for each test.
 * It covers refused settings, the names of switches and how long an unused world is kept.
 */
import { createControlledKeeper } from './control';
import { IDLE_LIMIT } from './worlds';

let keeper: ReturnType<typeof createControlledKeeper>;
beforeEach(() => {
  keeper = createControlledKeeper();
});
// Gives the real `Date` back even when a test fails halfway.
afterEach(() => vi.useRealTimers());

const send = (method: string, path: string, body?: unknown) =>
  keeper.request(`/__keeper/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
/**
 * An empty change alters nothing and is answered with the whole settings, which makes it a way to
 * read them. It also counts as a use of the world.
 */
const settingsOf = async (world = '') => (await send('PATCH', `settings?world=${world}`, {})).json();

const route = 'employee.getUserData';
it.each([
  [{ maintenence: { enabled: true } }, 'settings.maintenence'],
  [{ maintenance: true }, 'settings.maintenance'],
  [{ maintenance: { enabled: true }, tokenLifetime: -1 }, 'settings.tokenLifetime'],
  [{ update: { updateStatus: 'SOON' } }, 'settings.update.updateStatus'],
  [{ faults: route }, 'settings.faults'],
  [{ faults: [{ route: 'employee.nothing', status: 500 }] }, 'settings.faults[0].route'],
  [{ faults: [{ route, status: 42 }] }, 'settings.faults[0].status'],
  [{ faults: [{ route }] }, 'needs a delay'],
  [{ faults: [{ route, status: 500, rubbish: true }] }, 'both'],
  [undefined, 'no readable JSON'],
])('refuses the settings %j and changes nothing', async (settings, reason) => {
  const before = await settingsOf();
  // For the `undefined` case, `JSON.stringify` gives `undefined` and the request has no body.
  const answer = await send('PATCH', 'settings', settings);
  expect([answer.status, await answer.text()]).toEqual([400, expect.stringContaining(reason)]);
  // The third case holds a valid `maintenance` beside a bad `tokenLifetime`: not even the valid
  // half may be kept.
  expect(await settingsOf()).toEqual(before);
});

it('refuses an unknown switch', async () => {
  expect((await send('PUT', 'switches/letEverybodyIn')).status).toBe(204);
  expect((await send('PUT', 'switches/letNobodyIn')).status).toBe(400);
});

it('drops idle worlds, but never the common one', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const worlds = ['', 'busy', 'idle'];
  for (const world of worlds) await send('PATCH', `settings?world=${world}`, { tokenLifetime: 5 });
  vi.advanceTimersByTime(IDLE_LIMIT);
  await settingsOf('busy');
  // "idle" is now one millisecond over the limit, and "busy" was used one millisecond ago. The
  // common world is as old as "idle" and yet keeps its 5; "idle" is made anew and shows the
  // default of 7200.
  vi.advanceTimersByTime(1);
  const settings = await Promise.all(worlds.map((world) => settingsOf(world)));
  expect(settings.map(({ tokenLifetime }) => tokenLifetime)).toEqual([5, 5, 7200]);
});
