/*
 * Checks that a notice of retirement is refused with status 400: as an invalid request when its
 * date is missing or after today, and for its unknown file once the date passes.
 */
import { Visitor } from '../testing';

it.each([
  [undefined, 'invalid_request'],
  ['2026-03-11', 'invalid_request'],
  ['2026-03-10', 'FILE_NOT_FOUND'],
])('refuses a notice of retirement dated %s with an unknown file as %s', async (retirementDate, code) => {
  const camille = await new Visitor({ today: '2026-03-10' }).signIn('camille');
  const body = { retirementDate, fileId: 'unknown' };
  const answer = await camille.call('POST', 'retirement.retirementDemands', { body });
  expect([answer.status, await answer.json()]).toEqual([400, { errors: [{ code }] }]);
});
