/*
 * Serves the routes of one world over Hono. Handlers are registered through `get`, `post` and the
 * like, and `on` wraps them all in the same steps: injected fault, credentials, body validation,
 * journal, handler, then conversion of the result into a response. Any step may throw a `Failure`,
 * which `fail` turns into the error body. `finish` has to come after the last registration,
 * because its fallbacks must stand behind the real routes.
 */
import { Hono, type Context, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { deployment } from '@core/config/deployment';
import type { Say } from '../world/cms';
import type { Employee } from '../world/employee';
import type { World } from '../world/world';
import { englishReplacer } from './english';
import { Failure, malformed } from './failure';
import { misbehave } from './faults';
import { authTypeOf, pathOf, routeOf, type Place } from './route-table';
import { nothing, type Shape } from './shape';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** A validated request, as a route handler sees it. */
export class Call<Body = undefined> {
  constructor(
    readonly context: Context,
    readonly world: World,
    private readonly caller: Employee | undefined,
    readonly body: Body,
  ) {}

  /** Whose token the request carries. */
  get employee(): Employee {
    // A plain `Error` and not a `Failure`: using this on a public route, or on an open one called
    // without a token, is a mistake in the handler and ends as a 500.
    if (!this.caller) throw new Error('This route is open to everybody: it knows no employee');
    return this.caller;
  }

  /** The text in the language that the app asks for. */
  readonly say: Say = (french, english) => (this.speaksFrench ? french : english);

  /**
   * "fr-FR" and "fr" select French, anything else English.
   */
  get speaksFrench(): boolean {
    return !!this.context.req.header('Accept-Language')?.startsWith('fr');
  }

  param(name: string): string {
    return this.context.req.param(name) ?? '';
  }

  /**
   * An empty parameter, as in "?from=", counts as absent, so `required` refuses it too.
   */
  query(name: string): string | undefined {
    return this.context.req.query(name) || undefined;
  }

  required(name: string): string {
    const value = this.query(name);
    if (value === undefined) throw malformed(`the query parameter "${name}" is missing`);
    return value;
  }

  /**
   * Only digits pass: "12" gives 12, while "-1", "1.5" and "1e3" are refused.
   */
  whole(name: string): number {
    const value = this.required(name);
    if (!/^\d+$/.test(value)) throw malformed(`the query parameter "${name}" must be a whole number`);
    return Number(value);
  }

  /** A comma-separated query parameter. */
  listed(name: string): string[] {
    return this.query(name)?.split(',') ?? [];
  }
}

/** A handler's result: an object sent as JSON, a `Response`, or nothing (204). */
type Answer = object | undefined;

interface Rules<Body> {
  /** The body's schema. Writes expect an empty object by default. */
  body?: Shape<Body>;
  /** The value that "X-REQUEST-TYPE" must have. */
  requestType?: string;
  /** Lets a private route be called without a token. */
  open?: boolean;
}

/**
 * A browser's preflight fails for a custom request header that is not listed here.
 */
const ALLOWED_HEADERS = [
  'Authorization',
  'X-Api-Key',
  'X-REQUEST-TYPE',
  'Accept-Language',
  'Cache-Control',
  'Content-Type',
  'Strong-Authentication',
  'X-Body-Certification',
];
/**
 * Scripts on another origin can read these response headers only because they are named here.
 */
const EXPOSED_HEADERS = ['Location', 'Content-Disposition', 'X-Correlation-ID', 'X-CorrelationID'];
/** The CORS origins of the native shells and the development server. */
const APP_ORIGINS = /^(capacitor|https?):\/\/(localhost|127\.0\.0\.1)(:\d+)?$/;

/** The web API of one world. Every route is named after the app's own table, which also says who may call it. */
export class Api {
  readonly app = new Hono();
  private readonly methods = new Map<string, Set<string>>();

  constructor(private readonly world: World) {
    this.app.use(
      cors({
        // Returning null leaves the origin unanswered, so the browser withholds the response from
        // the page.
        origin: (origin) => (APP_ORIGINS.test(origin) ? origin : null),
        allowHeaders: ALLOWED_HEADERS,
        exposeHeaders: EXPOSED_HEADERS,
      }),
    );
    // Hono runs handlers in the order of registration, so the middleware must be added before any
    // route.
    this.app.use(refuseBrokenMultipart);
    this.app.onError((error, context) => this.fail(error, context));
  }

  get(
    place: Place,
    answer: (call: Call) => Answer | Promise<Answer>,
    rules?: Pick<Rules<never>, 'requestType'>,
  ) {
    this.on('GET', place, answer, rules);
  }

  delete(place: Place, answer: (call: Call) => Answer | Promise<Answer>) {
    this.on('DELETE', place, answer);
  }

  post<B = Record<string, never>>(
    place: Place,
    answer: (call: Call<B>) => Answer | Promise<Answer>,
    rules?: Rules<B>,
  ) {
    // `rules` is spread last, so a route's own body shape replaces the empty one. Without one, the
    // caller still has to send `{}` as JSON.
    this.on('POST', place, answer, { body: nothing as Shape<B>, ...rules });
  }

  put<B>(place: Place, answer: (call: Call<B>) => Answer, rules: Rules<B>) {
    this.on('PUT', place, answer, rules);
  }

  patch<B>(place: Place, answer: (call: Call<B>) => Answer, rules: Rules<B>) {
    this.on('PATCH', place, answer, rules);
  }

  /** Adds the fallbacks: a known path with another method is refused, an unknown path is logged. */
  finish(): Hono {
    // Reached only when no handler for the method has answered. With GET and PATCH registered on a
    // path, a DELETE gets 405 and the detail "DELETE is not one of GET, PATCH".
    for (const [path, allowed] of this.methods) {
      this.app.all(path, ({ req }) => {
        throw new Failure(
          405,
          'method_not_allowed',
          `${req.method} is not one of ${[...allowed].join(', ')}`,
        );
      });
    }
    return this.app;
  }

  private on<B = undefined>(
    method: Method,
    place: Place,
    answer: (call: Call<B>) => Answer | Promise<Answer>,
    { body, ...rules }: Rules<B> = {},
  ): void {
    // Hono matches the path alone, so a query in the table's URL must be cut off.
    const path = pathOf(place).replace(/\?.*/, '');
    this.methods.set(path, (this.methods.get(path) ?? new Set()).add(method));
    this.app.on(method, path, async (context) => {
      // Faults come before every check, so a planned 503 is sent even to a call without a token,
      // and the journal does not record it.
      const planned = await misbehave(this.world, routeOf(place), method);
      if (planned) return planned;
      // Credentials are checked before the body is read: a call with both wrong gets the 401, not
      // the 400.
      const caller = this.admit(place, context, rules);
      // Without a shape the body stays untouched, which leaves a handler free to read a form
      // itself through `context`.
      const read = (body ? body(await readJson(context), 'body') : undefined) as B;
      // Refused requests are not recorded, but one whose handler fails afterwards is.
      this.world.journal.push({ route: routeOf(place), method, path: context.req.path, body: read });
      const call = new Call(context, this.world, caller, read);
      const result = await answer(call);
      // A handler that needs another status or content type returns a finished `Response`, which
      // skips the JSON step.
      if (result instanceof Response) return result;
      if (result === undefined) return context.body(null, 204);
      // For callers who don't ask for French, `englishReplacer` sees each value while it is
      // serialized; handlers need not care.
      const json = JSON.stringify(result, call.speaksFrench ? undefined : englishReplacer);
      return context.body(json, 200, { 'Content-Type': 'application/json' });
    });
  }

  /** Checks the credential that the route asks for, and that it comes with no other. */
  private admit(place: Place, { req }: Context, { requestType, open }: Rules<never>): Employee | undefined {
    if (!req.header('Accept-Language')) throw malformed('"Accept-Language" is missing');
    if (requestType && req.header('X-REQUEST-TYPE') !== requestType) {
      throw malformed(`"X-REQUEST-TYPE" must be "${requestType}"`);
    }
    const authorization = req.header('Authorization');
    const key = req.header('X-Api-Key');
    const type = authTypeOf(place);
    if (type === 'PRIVATE_KVO_API') {
      // The employee is looked up from the header before the `open` rule applies. An open route
      // admits a call without a token, yet one with an invalid token still gets 401.
      const employee = this.world.identity.employeeOf(authorization);
      if (open && !authorization) return undefined;
      if (!employee) throw new Failure(401, 'unauthorized', 'no valid access token');
      if (key) throw malformed('the API key was sent to a private route');
      // Only routes with an `employeeId` in their path are compared; on others the token alone
      // decides.
      const asked = req.param('employeeId');
      if (asked !== undefined && asked !== employee.id) {
        throw new Failure(403, 'forbidden', `the token is not that of employee ${asked}`);
      }
      return employee;
    }
    if (authorization) throw malformed('the access token was sent to a route that is not private');
    // Any other type that is not private passes without a key.
    if (type === 'PUBLIC_KVO_API_KEY' && key !== deployment.apiKey) {
      throw new Failure(401, 'invalid_api_key', '"X-Api-Key" is missing or wrong');
    }
    return undefined;
  }

  private fail(error: Error, context: Context): Response {
    const { method, path } = context.req;
    // An unexpected error is told in full on the console, whereas the caller learns only a general
    // code.
    if (!(error instanceof Failure)) {
      this.world.say(`500 ${method} ${path}: ${error.stack ?? error.message}`);
      return context.json({ errors: [{ code: 'technical_error' }] }, 500 as ContentfulStatusCode);
    }
    if (error.detail) this.world.say(`${error.status} ${method} ${path}: ${error.detail}`);
    return context.json(error.body, error.status);
  }
}

/** Checked once for all routes that read a form, where the parser's error would count as the keeper's own. */
const refuseBrokenMultipart: MiddlewareHandler = async ({ req }, next) => {
  if (req.header('Content-Type')?.toLowerCase().startsWith('multipart/form-data')) {
    // Hono keeps the body it has read, so a handler can parse the form again.
    await req.parseBody().catch(() => Promise.reject(malformed('the body is no readable multipart form')));
  }
  await next();
};

export const readJson = async ({ req }: Context): Promise<unknown> => {
  // A prefix test, so that "application/json; charset=utf-8" passes.
  if (!req.header('Content-Type')?.startsWith('application/json')) throw malformed('the body must be JSON');
  try {
    // The `await` matters: without it a parse error would escape this `catch` and end as a 500.
    return await req.json();
  } catch {
    throw malformed('the body is no readable JSON');
  }
};
