/*
 * Checks the dashboard records of two sample employees and the confirmation of a profile warning,
 * by calling the routes as the app would.
 */
import type { ItemsList } from '@core/models/common';
import type { ProfileWarning } from '@core/models/employee';
import { Visitor } from '../testing';

it.each([
  'saving.supervisoryBoardElections',
  'transaction.availabilityResponse',
  'transaction.payments',
] as const)('%s has a record for Inès only', async (route) => {
  // Creates a new visitor for each count, so the two sign-ins do not share a session.
  const countFor = async (name: string) =>
    (await (await new Visitor().signIn(name)).get<ItemsList<unknown>>(route)).items.length;
  expect([await countFor('ines'), await countFor('camille')]).toEqual([1, 0]);
});

it('lifts a warning whose data the employee confirms', async () => {
  const noe = await new Visitor().signIn('noe');
  const reason = 'REQUIRED_PERIODIC_CONTROL';
  const warnings = async () =>
    (await noe.get<ItemsList<ProfileWarning>>('employee.profileWarnings')).items.map((one) => one.reason);
  // Without this first check the test would also pass if the warning had not been there at all.
  expect(await warnings()).toContain(reason);
  await noe.answer('PUT', 'employee.profileWarnings/:reason', { values: { reason }, body: {} });
  expect(await warnings()).not.toContain(reason);
});
