import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** A refused request. The answer is the error body that the app knows: `{ errors: [{ code }] }`. */
export class Failure extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly code: string,
    /** What the caller did wrong; said on the console, never sent. */
    readonly detail?: string,
    readonly additionalInformation?: Readonly<Record<string, string>>,
  ) {
    super(detail ?? code);
  }

  get body(): object {
    const { code, additionalInformation } = this;
    return { errors: [additionalInformation ? { code, additionalInformation } : { code }] };
  }
}

export const malformed = (detail: string): Failure => new Failure(400, 'invalid_request', detail);
export const notFound = (detail: string): Failure => new Failure(404, 'not_found', detail);
