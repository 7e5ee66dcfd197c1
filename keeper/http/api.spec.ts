/*
 * Tests the rules that hold for the whole web API, through real calls of a signed-in visitor:
 * credentials, body validation, unknown routes and injected faults. Besides the status, several
 * tests check `complaints`, where the reason for a refusal must turn up although the answer
 * carries only a code.
 */
import { deployment } from '@core/config/deployment';
import { Visitor } from '../testing';

describe('the web API', () => {
  let camille: Visitor;
  // A new visitor for each test keeps the counts of complaints independent.
  beforeEach(async () => (camille = await new Visitor().signIn('camille')));

  // Each row spoils one thing in an otherwise valid call. An empty header counts as missing,
  // because the API tests headers for truth.
  it.each([
    ['no token', 401, { headers: { Authorization: '' } }],
    ['a made-up token', 401, { headers: { Authorization: 'Bearer x' } }],
    ['the API key as well', 400, { headers: { 'X-Api-Key': deployment.apiKey } }],
    ['the id of somebody else', 403, { values: { employeeId: '1204-9001-01' } }],
    ['no language', 400, { headers: { 'Accept-Language': '' } }],
  ])('refuses a private call with %s', async (_, status, options) => {
    const answer = await camille.call('GET', 'employee.getUserData', options);
    expect(answer.status).toBe(status);
    // The exact match also proves that no detail leaks into the answer.
    expect(await answer.json()).toEqual({ errors: [{ code: expect.any(String) as string }] });
    expect(camille.complaints).toHaveLength(1);
  });

  it('requires a bearer token', async () => {
    // Sends the token without the "Bearer" scheme in front.
    const headers = { Authorization: camille.token };
    expect((await camille.call('GET', 'employee.getUserData', { headers })).status).toBe(401);
  });

  it('requires the API key on public routes only', async () => {
    // The visitor's own token goes along unless `Authorization` is blanked, which is why the key
    // alone in the last call gives 400.
    const read = (headers: Record<string, string>) => camille.call('GET', 'setting.countries', { headers });
    const key = { 'X-Api-Key': deployment.apiKey };
    expect((await read({ ...key, Authorization: '' })).status).toBe(200);
    expect((await read({ Authorization: '' })).status).toBe(401);
    expect((await read(key)).status).toBe(400);
  });

  it.each([
    ['a missing field', { items: [{ id: 'TESTS', type: 'TOGGLE' }] }],
    ['an unknown field', { items: [], extra: 1 }],
    ['another type', { items: 'TESTS' }],
  ])('refuses a body with %s and says where', async (_, body) => {
    expect((await camille.call('PATCH', 'employee.preferences', { body })).status).toBe(400);
    // Paths start at "body", so the unknown field is reported as "body.extra".
    expect(camille.complaints[0]).toContain('"body.');
  });

  it('refuses unknown methods and paths', async () => {
    expect((await camille.call('DELETE', 'employee.getUserData')).status).toBe(405);
    expect((await camille.open('/employee/v9/nothing')).status).toBe(404);
    expect(camille.complaints).toHaveLength(2);
  });

  it('fails, is slow and answers rubbish when it is told to', async () => {
    const route = 'employee.getUserData';
    // Faults of one route are used up in this order: a fault whose `times` has reached 0 is
    // skipped and the next one applies. The last has no `times` and would go on for ever.
    camille.world.settings.faults = [
      { route, status: 503, times: 1 },
      { route, rubbish: true, times: 1 },
      { route, delay: 30 },
    ];
    expect((await camille.call('GET', route)).status).toBe(503);
    await expect((await camille.call('GET', route)).json()).rejects.toThrow();
    const start = Date.now();
    expect((await camille.call('GET', route)).status).toBe(200);
    // One millisecond of slack, since the timer and `Date.now` run on different clocks.
    expect(Date.now() - start).toBeGreaterThanOrEqual(29);
  });
});
