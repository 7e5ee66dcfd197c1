/*
 * Holds back a write until its author has typed a six-digit code, then lets that same write
 * through once. A write without a proof is refused with a request id. The page opened with that id
 * shows the code and, when it is typed correctly, returns to the app with a proof, which has to
 * accompany the repeated write in a header. Requests and proofs are kept in memory, and a
 * confirmed request moves from the first map to the second.
 */
import { randomBytes, randomInt } from 'node:crypto';
import type { Context, Hono } from 'hono';
import { html } from 'hono/html';
import { Failure } from '../http/failure';
import type { Call } from '../http/api';
import type { Employee } from '../world/employee';
import type { World } from '../world/world';
import { field, icon, languageOf, leaveFor, originOf, page, refusePage } from './page';
import { texts } from './texts';

/**
 * The same object serves as request and later as proof, so the proof stays tied to the employee
 * and the write. Within this module the name hides the global Request type.
 */
interface Request {
  employee: Employee;
  code: string;
  /** Address and body of the write that was refused. */
  write: string;
}

/** Writes that await strong authentication, and the proofs issued for them. */
export class Confirmations {
  readonly requests = new Map<string, Request>();
  readonly proofs = new Map<string, Request>();

  ask(employee: Employee, write: string): string {
    const id = randomBytes(9).toString('hex');
    // The upper bound of randomInt is exclusive, so codes run from 100000 to 999999 and have six
    // digits without a leading zero.
    this.requests.set(id, { employee, write, code: String(randomInt(100_000, 1_000_000)) });
    return id;
  }

  /** Shaped like a JWT: the app reads from its payload whether the change is made at once or by post. */
  prove(id: string, request: Request): string {
    // Removing the request first means that one id yields one proof; opening the page with it
    // again is refused.
    this.requests.delete(id);
    const payload = {
      requestId: id,
      requestProcessingType: request.employee.changesByPost ? 'DIFFERED' : 'IMMEDIATE',
    };
    // The third part is random, not a signature. A proof is recognised by looking it up in the
    // map, and its payload is there for the app to read.
    const parts = [{ alg: 'none', typ: 'JWT' }, payload].map((part) =>
      Buffer.from(JSON.stringify(part)).toString('base64url'),
    );
    const proof = [...parts, randomBytes(12).toString('base64url')].join('.');
    this.proofs.set(proof, request);
    return proof;
  }
}

/** Lets a write pass only with a proof made for its author and for this very write; each proof serves once. */
export const requireProof = ({ context, world: { confirmations }, employee, body }: Call<unknown>): void => {
  // The comparison is by text, so the repeated body needs its keys in the same order:
  // {"a":1,"b":2} does not equal {"b":2,"a":1}.
  const write = JSON.stringify([context.req.path, body]);
  const proof = context.req.header('Strong-Authentication');
  if (proof === undefined) {
    throw new Failure(403, 'strong_authentication_required', undefined, {
      requestId: confirmations.ask(employee, write),
    });
  }
  const proved = confirmations.proofs.get(proof);
  // An unknown or used proof gives undefined, which differs from the employee too, so one test
  // covers these and a proof made for somebody else.
  if (proved?.employee !== employee) {
    throw new Failure(403, 'strong_authentication_invalid', 'the proof is unknown or was used before');
  }
  if (proved.write !== write) {
    throw new Failure(403, 'strong_authentication_invalid', 'the proof was made for another write');
  }
  // Deleted only after both checks, so a proof sent with the wrong write can still serve for the
  // right one.
  confirmations.proofs.delete(proof);
};

export const FINISH_PAGE = '/front/assets/html/finish.html';

/**
 * Keeps the first and last two digits: "0612345678" becomes "06 •• •• •• 78".
 */
const masked = (phone = ''): string => phone.replace(/^(\d{2})\d+(\d{2})$/, '$1 •• •• •• $2');

const codePage = (context: Context, { employee, code }: Request, wrong = false) => {
  const language = languageOf(context);
  const words = texts[language].code;
  const phone = employee.record.phones?.find(({ type }) => type === 'PERSONAL')?.value;
  return context.html(
    page(language, {
      title: words.title,
      content: html`<h1 class="tq5-component-heading">${words.title}</h1>
        <p class="soft">${words.intro(masked(phone))}</p>
        <div class="alert info">
          ${icon('info')}
          <p class="body">${words.local(code)}</p>
        </div>
        <form method="post">
          ${field({
            name: 'code',
            label: words.label,
            autocomplete: 'one-time-code',
            inputmode: 'numeric',
            error: wrong ? words.wrong : undefined,
          })}
          <button class="button solid wide">${words.submit}</button>
          <button class="button ghost wide" name="cancel" value="yes" formnovalidate>
            ${texts[language].change.cancel}
          </button>
        </form>`,
    }),
    wrong ? 422 : 200,
  );
};

export const addStrongAuthentication = (app: Hono, world: World): void => {
  app.on(['GET', 'POST'], '/auth/strong-authentication', async (context) => {
    const { requestId = '', redirect_uri: end } = context.req.query();
    const request = world.confirmations.requests.get(requestId);
    if (!request || end !== `${originOf(context)}${FINISH_PAGE}`) {
      world.say(`400 strong authentication: unknown request "${requestId}" or end "${end ?? ''}"`);
      return refusePage(context);
    }
    if (context.req.method === 'GET') return codePage(context, request);
    const { code, cancel } = await context.req.parseBody<{ code?: string; cancel?: string }>();
    // The request stays in the map, so the same id can be opened again after cancelling.
    if (cancel) return leaveFor(context, end);
    // Spaces are ignored, so "123 456" matches 123456. A wrong code leaves the request and its
    // code as they were.
    if (code?.replace(/\s/g, '') !== request.code) return codePage(context, request, true);
    const proof = world.confirmations.prove(requestId, request);
    return leaveFor(
      context,
      `${end}?${new URLSearchParams({ strongAuthenticationProof: proof }).toString()}`,
    );
  });
};
