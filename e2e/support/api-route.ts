import { expect, type Page, type Request } from '@playwright/test';
import { pathOf, routeOf, type Place } from '../../keeper/http/route-table';
import type { Fault } from '../../keeper/world/settings';

export interface HeldAnswers {
  /** Resolves once the keeper has answered the first request, which the app doesn't know yet. */
  reached: Promise<void>;
  /** Hands the app all held answers; later ones pass at once. */
  release(): void;
}

/** One route of the web API, as a journey disturbs and observes it. */
export class ApiRoute {
  private readonly path: RegExp;

  constructor(
    private readonly page: Page,
    private readonly allRequests: readonly Request[],
    private readonly place: Place,
    private readonly method?: string,
  ) {
    const path = pathOf(place).replace(/\?.*/, '');
    this.path = new RegExp(`^${path.replace(/:\w+/g, '[^/]+')}$`);
  }

  /** What the app has sent since the journey began, answered or not. */
  get requests(): Request[] {
    return this.allRequests.filter((request) => this.matches(request));
  }

  /** To look at a page while it waits, `hold` is the one that doesn't depend on the machine's speed. */
  slow(delay = 1500): Promise<void> {
    return this.disturb({ delay });
  }

  fail(status = 500, more: Pick<Fault, 'body' | 'times'> = {}): Promise<void> {
    return this.disturb({ status, ...more });
  }

  /** Answers 200 with a body that is no JSON. */
  rubbish(more: Pick<Fault, 'times'> = {}): Promise<void> {
    return this.disturb({ rubbish: true, ...more });
  }

  /** Ends `slow`, `fail` and `rubbish`. */
  async mend(): Promise<void> {
    await expect(await this.page.request.delete(`/__keeper/faults/${routeOf(this.place)}`)).toBeOK();
  }

  /** Keeps the answers back until they are released; with `times`, only those of the first requests. */
  async hold({ times = Infinity } = {}): Promise<HeldAnswers> {
    let reach = (): void => undefined;
    let release = (): void => undefined;
    const reached = new Promise<void>((resolve) => (reach = resolve));
    const released = new Promise<void>((resolve) => (release = resolve));
    await this.page.route(
      ({ pathname }) => this.path.test(pathname),
      async (route) => {
        if (!this.matches(route.request()) || times-- <= 0) return route.fallback();
        try {
          const response = await route.fetch();
          reach();
          await released;
          await route.fulfill({ response });
        } catch (error) {
          // A journey may end while a request is under way.
          if (!this.page.isClosed()) throw error;
        }
      },
    );
    return { reached, release };
  }

  /** The keeper does what the next request asks, but its answer gets lost. */
  async lose(): Promise<void> {
    let isLost = false;
    await this.page.route(
      ({ pathname }) => this.path.test(pathname),
      async (route) => {
        if (isLost || !this.matches(route.request())) return route.fallback();
        isLost = true;
        await route.fetch();
        await route.fulfill({ status: 504 });
      },
    );
  }

  /** Answers in the keeper's place whenever `applies` says so. */
  async replace(json: unknown, applies = (): boolean => true): Promise<void> {
    await this.page.route(
      ({ pathname }) => this.path.test(pathname),
      (route) => (this.matches(route.request()) && applies() ? route.fulfill({ json }) : route.fallback()),
    );
  }

  private matches(request: Request): boolean {
    const method = request.method();
    return (this.method ?? method) === method && this.path.test(new URL(request.url()).pathname);
  }

  private async disturb(how: Omit<Fault, 'route' | 'method'>): Promise<void> {
    const fault: Fault = { route: routeOf(this.place), method: this.method, ...how };
    await expect(await this.page.request.post('/__keeper/faults', { data: fault })).toBeOK();
  }
}
