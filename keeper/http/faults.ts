/*
 * Decides whether a planned fault replaces a route's answer; undefined lets the real handler go
 * on.
 */
import type { World } from '../world/world';
import type { RouteName } from './route-table';

const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** The injected fault's response, after its delay. */
export const misbehave = async (
  { settings }: World,
  route: RouteName,
  method: string,
): Promise<Response | undefined> => {
  if (process.env.LATE) await wait(Math.random() * 2500);
  // The first match wins. No `method` matches all methods, and no `times` means without limit.
  const fault = settings.faults.find(
    (one) => one.route === route && (one.method ?? method) === method && one.times !== 0,
  );
  if (!fault) return undefined;
  if (fault.times !== undefined) fault.times -= 1;
  if (fault.delay) await wait(fault.delay);
  if (fault.rubbish) {
    return new Response('{"items": [{"id": ', { headers: { 'Content-Type': 'application/json' } });
  }
  // A fault with only a delay slows the real answer.
  if (!fault.status) return undefined;
  // `Response` throws when these statuses are given a body.
  if ([204, 205, 304].includes(fault.status)) return new Response(null, { status: fault.status });
  return Response.json(fault.body ?? { errors: [{ code: 'technical_error' }] }, { status: fault.status });
};
