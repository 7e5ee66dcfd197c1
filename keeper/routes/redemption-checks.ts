/*
 * Guards the redemption routes by throwing a Failure when a request may not go on, and returns
 * nothing otherwise. Part of the refusals are forced by switches on the world, the others follow
 * from the employee's savings and rights and from the papers and dates of an early release.
 * checkDemand runs the forced refusal first, then the right, then the details of the release, so
 * the first failing check decides the answer.
 */
import type { DemandAttachment, LockedPart } from '@core/models/demands';
import type { RedemptionDemandRequest } from '@core/models/redemption';
import type { Call } from '../http/api';
import { Failure, malformed } from '../http/failure';
import { addYears } from '../world/day';
import { earliestEventOf, lacksPapers, LEGAL_AGE_CASE, requireCase } from '../world/early-release';
import { overLimit } from '../world/savings/redemptions/redemptions';
import { defineSwitch } from '../world/switches';
import { requireRight } from './rights';

/** The app has no text for the last code. */
const CLOSED_DOORS = [
  'INVISIBLE_ASSETS',
  'NO_ASSETS',
  'NO_TRANSFERABLE_ASSETS',
  'RETRACTION',
  'FORBIDDEN',
].map((code) => ({
  code,
  isOn: defineSwitch(`refusesCurrentDemand${code}`, `Redemptions: closed with ${code}`),
}));

const REFUSALS = [
  new Failure(400, 'MULTIPLE_FLOOR_VALUES'),
  overLimit(150_050, 148_712),
  new Failure(400, 'NO_AVAILABLE_ASSETS'),
  new Failure(400, 'INVALID_NEW_NAME'),
].map((failure) => ({ failure, name: `refusesNextDemand${failure.code}` }));
// Only the registration matters here: checkDemand takes these switches off by name, so the
// returned readers are not kept.
for (const { name, failure } of REFUSALS)
  defineSwitch(name, `Redemptions: the next demand gets ${failure.code}`);

export const checkOpen = ({ world, employee }: Call<unknown>): void => {
  // With several switches on, the first code in the list is the one sent.
  const closed = CLOSED_DOORS.find(({ isOn }) => isOn(world));
  if (closed) throw new Failure(403, closed.code);
  if (!employee.redemptions.hasSavings) throw new Failure(403, 'NO_ASSETS');
};

export const checkFiles = (
  { world, employee }: Call<unknown>,
  attachments: readonly DemandAttachment[],
): void => {
  const unknown = attachments.find(({ fileId }) => !world.files.find(employee, fileId));
  if (unknown) throw malformed(`no file "${unknown.fileId}" has been sent`);
};

const checkRelease = (
  call: Call<unknown>,
  { earlyReleaseId, eventDate, attachments, newName }: LockedPart,
): void => {
  const { world, employee } = call;
  const release = requireCase(earlyReleaseId);
  if (release.provideDateOfEvent) {
    const earliest =
      release.id === LEGAL_AGE_CASE
        ? addYears(employee.person.born, employee.redemptions.terms.legalAge)
        : earliestEventOf(release, world.today);
    // Dates are compared as strings, which works for the year-month-day form. Without an earliest
    // date the lower bound is an empty string, and no date sorts before that. If the legal age
    // were 62, a birth on 1964-02-01 would allow dates from 2026-02-01 up to today, both included.
    if (!eventDate || eventDate < (earliest ?? '') || eventDate > world.today)
      throw malformed('the date of the event is missing or out of range');
  }
  if (lacksPapers(release, attachments)) throw malformed('a document is missing');
  checkFiles(call, attachments);
  if (/\d/.test(newName ?? '')) throw new Failure(400, 'INVALID_NEW_NAME');
};

/** What is checked before the amounts of a demand. */
export const checkDemand = (call: Call<RedemptionDemandRequest>): void => {
  const { type, locked } = call.body;
  // Such a switch holds for one demand.
  const refusal = REFUSALS.find(({ name }) => call.world.switches.delete(name));
  // The delete above is true only for a switch that was on, and find stops there. A second switch
  // that is on therefore stays for the demand after this one.
  if (refusal) throw refusal.failure;
  requireRight(call, type === 'LOCKED' ? 'EP_OP_RMB_DEBLO' : 'EP_OP_RMB_DSP');
  if (type === 'LOCKED' && locked) checkRelease(call, locked);
};
