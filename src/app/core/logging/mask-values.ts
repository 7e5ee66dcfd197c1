// Its folder's index would bring the cloning that dialogs need into the first bundle.
import { mapValues } from 'es-toolkit/object/mapValues';
import { isRecord } from '../helpers/merge-deep';

/*
 * What employees own, earn and answer stays on the phone: a log tells the names of values, never the values.
 */

/** Hides the values in the queries of the addresses that a text holds. */
export const maskAddresses = (text: string): string => text.replace(/([?&][^=&#\s]+=)[^&#\s]+/g, '$1***');

/** The body of a request, with the type of each value in its place. */
export const maskBody = (body: unknown): unknown => {
  if (Array.isArray(body)) return body.map(maskBody);
  if (isRecord(body)) return mapValues(body, maskBody);
  return body === null || body === undefined ? body : typeof body;
};

/** The same for the body of a failure, whose codes say what went wrong. */
export const maskFailure = (body: unknown): unknown => {
  if (!isRecord(body) || !Array.isArray(body.errors)) return maskBody(body);
  const errors = body.errors.map((error: unknown) =>
    isRecord(error) ? { ...mapValues(error, maskBody), code: error.code } : maskBody(error),
  );
  return { ...mapValues(body, maskBody), errors };
};
